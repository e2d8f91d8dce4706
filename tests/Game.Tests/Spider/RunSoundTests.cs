/*
 * These tests compare the sound of a completed run with the flight of its cards. Listen replaces
 * the program's audio manager with a Listener, which notes each request and then plays it as
 * usual. It needs a running program, so it is called after the PlayedGame is built and before the
 * deal.
 */
namespace Game.Tests.Spider;

public class RunSoundTests
{
    [Fact]
    public void A_finished_run_sounds_as_long_as_its_cards_fly()
    {
        using var game = new PlayedGame(prepare: _ => Stage.Current.Random = new(0));
        Listener audio = Listen();
        game.Deal(KnownGame.Seed);

        var flights = new List<(KDRAudioHook Sound, bool IsLong)>();
        // The last move is left out, which leaves seven of the eight runs.
        foreach (SpiderMove move in KnownGame.Moves[..^1])
        {
            audio.Heard.Clear();
            game.Logic.Make(move);
            for (float waited = 0; waited < 2; waited += 0.1f)
            {
                game.Wait(0.1f);
                if (audio.Heard.Find(hook => hook == audio.audioHooks.foundationSound || hook == audio.audioHooks.gatheringFoundationSound) is not { } sound) continue;
                // Cleared so that the same sound isn't counted again. Whether a foundation still
                // moves one second later tells a long flight from a short one.
                audio.Heard.Clear();
                game.Wait(1);
                flights.Add((sound, game.Logic.foundations.Any(foundation => foundation.isAnimating)));
            }
        }
        Assert.Equal(7, flights.Count);
        // Both kinds must occur: with two distinct pairs, the next check can only hold if one
        // sound goes with long flights and the other with short ones.
        Assert.Equal(2, flights.Distinct().Count());
        Assert.All(flights, flight => Assert.Equal(flight.IsLong, flight.Sound == audio.audioHooks.foundationSound));
    }

    [Fact]
    public void A_run_that_is_taken_back_in_its_flight_falls_silent()
    {
        using var game = new PlayedGame();
        Listener audio = Listen();
        game.Deal(KnownGame.Seed);
        SpiderFoundationCardStack foundation = game.Logic.foundations[0];
        for (int i = 0; !foundation.isAnimating; i++)
        {
            game.Logic.Make(KnownGame.Moves[i]);
            for (int wait = 0; wait < 10 && !foundation.isAnimating; wait++) game.Wait(0.1f);
        }
        // The request is kept, not its hook, because the request loses its hook when the sound
        // ends.
        KDRAudioRequest knocks = audio.Latest!;
        game.Wait(0.2f);
        Assert.NotNull(knocks.requestedHook);
        game.Logic.PerformUndo();
        Assert.Null(knocks.requestedHook);
    }

    private static Listener Listen()
    {
        KDRAudioManager.instance!.DestroyNow();
        return Stage.Current.Root.Add(new Listener { settings = new() });
    }

    private sealed class Listener : SpiderAudioManager
    {
        public List<KDRAudioHook> Heard { get; } = [];

        /// <summary>Empty when it has ended.</summary>
        public KDRAudioRequest? Latest { get; private set; }

        protected override void DoPlayRequest(KDRAudioRequest request)
        {
            // The hook is noted by itself, since the request won't keep it.
            Heard.Add(request.requestedHook!);
            Latest = request;
            base.DoPlayRequest(request);
        }
    }
}
