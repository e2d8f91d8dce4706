namespace Game.Tests.Spider;

public class RunSoundTests
{
    [Fact]
    public void A_finished_run_sounds_as_long_as_its_cards_fly()
    {
        using var game = new PlayedGame(prepare: _ => Stage.Current.Random = new(0));
        KDRAudioManager.instance!.DestroyNow();
        var audio = new Listener { settings = new() };
        Stage.Current.Root.Add(audio);
        game.Deal(KnownGame.Seed);

        var flights = new List<(KDRAudioHook Sound, bool IsLong)>();
        foreach (SpiderMove move in KnownGame.Moves[..^1])
        {
            audio.Heard.Clear();
            game.Logic.Make(move);
            for (float waited = 0; waited < 2; waited += 0.1f)
            {
                game.Wait(0.1f);
                if (audio.Heard.Find(hook => hook == audio.audioHooks.foundationSound || hook == audio.audioHooks.gatheringFoundationSound) is not { } sound) continue;
                audio.Heard.Clear();
                game.Wait(1);
                flights.Add((sound, game.Logic.foundations.Any(foundation => foundation.isAnimating)));
            }
        }
        Assert.Equal(7, flights.Count);
        Assert.Equal(2, flights.Distinct().Count());
        Assert.All(flights, flight => Assert.Equal(flight.IsLong, flight.Sound == audio.audioHooks.foundationSound));
    }

    private sealed class Listener : SpiderAudioManager
    {
        public List<KDRAudioHook> Heard { get; } = [];

        protected override void DoPlayRequest(KDRAudioRequest request) => Heard.Add(request.requestedHook!);
    }
}
