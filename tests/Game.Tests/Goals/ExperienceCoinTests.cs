/*
 * Checks the shower of coins that KDRProgressionParticles sends when experience is added: how many
 * coins fly, how many of them sound, and at which pitches. A ListeningGame variant puts a
 * ListeningAudio in place of the game's audio manager, so each play request is recorded on its way
 * to the real playback. The test steps the particles and the game by hand, then reads the two
 * recordings.
 */
using Game.Goals;
using Game.Tests.Online;
using Game.UI;

namespace Game.Tests.Goals;

public class ExperienceCoinTests
{
    [Theory]
    [InlineData(0, false, 3, 3)]
    [InlineData(60, false, 5, 5)]
    [InlineData(5000, false, 28, 7)]
    [InlineData(5000, true, 28, 1)]
    public void More_experience_sends_more_coins_of_which_a_few_are_heard(uint experience, bool isSoundLooped, int coins, int sounds)
    {
        using var game = new OnlineGame(variant: new ListeningGame());
        // The cast holds only because ListeningGame creates the audio manager of this game.
        var audio = (ListeningAudio)KDRAudioManager.instance!;
        audio.audioHooks.shouldProgressionBarXpAddedLoop = isSoundLooped;
        Element root = KDRUIManager.instance!.uiRoot;
        var particles = root.Add(new KDRProgressionParticles { destination = root, particleLifetime = 1, animationSpawnDuration = 0.9f });
        int firstHits = 0, ends = 0;
        particles.StartUp(root, experience, () => firstHits++, () => ends++);

        particles.ParticleUpdate(new(0.95f, 0.95f)); // one long frame, after which all are on their way
        Assert.Equal((coins, 0), (particles.Children.Count(coin => coin.Active), firstHits));
        // Thirty frames of 0.1 make three seconds against a lifetime of 1, so the coins have
        // landed by the end.
        for (int frame = 0; frame < 30; frame++)
        {
            particles.ParticleUpdate(new(0.1f, 0.1f));
            game.Program.RunFrame(0.1f);
        }
        Assert.Equal((1, 1, 0), (firstHits, ends, particles.Children.Count(coin => coin.Active)));
        Assert.Equal(sounds, audio.Heard.Count(hook => hook == audio.audioHooks.progressionBarXpAdded));
        Assert.Equal(isSoundLooped, audio.Heard.Contains(audio.audioHooks.progressionBarXpAddDone));
        if (isSoundLooped) return;
        // Twelve times the binary logarithm gives semitones, so a pitch of 2 becomes 1200 cents.
        // Rounding hides float noise.
        int[] steps = [.. audio.CoinPitches.Select(pitch => (int)MathF.Round(12 * MathF.Log2(pitch) * 100))]; // in cents
        Assert.Equal(new[] { 0, 200, 400, 700, 900, 1200, 1400 }.Take(sounds), steps);
    }

    private sealed class ListeningGame : GameVariant
    {
        public override SpiderAudioManager CreateAudioManager(SpiderUserSettings settings) => new ListeningAudio { settings = settings };
    }

    private sealed class ListeningAudio : SpiderAudioManager
    {
        public List<KDRAudioHook?> Heard { get; } = [];

        public List<float> CoinPitches { get; } = [];

        protected override void DoPlayRequest(KDRAudioRequest request)
        {
            Heard.Add(request.requestedHook);
            base.DoPlayRequest(request);
            // Read only after the base call, because the request must have its audio source by
            // then.
            if (request.requestedHook == audioHooks.progressionBarXpAdded) CoinPitches.Add(request.usedAudioSource!.Pitch);
        }
    }
}
