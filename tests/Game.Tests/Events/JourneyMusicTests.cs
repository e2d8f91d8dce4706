/*
 * Checks the music of the journey map: when it plays, pauses and stops, how loud it is, and
 * whether its tunes can be used from all their starting points. The first two tests open the map
 * and follow KDRMusicManager.instance while screens come and go. The others read the clips named
 * by the journeys' themes, and the last one decodes the files themselves.
 */
using Game.Events;
using NVorbis;

namespace Game.Tests.Events;

public sealed class JourneyMusicTests
{
    [Fact]
    public void The_music_plays_on_the_map_and_waits_behind_other_screens()
    {
        using var player = new Traveller();
        player.Manager.gameSettings.isAudioEnabled = true;
        KDRMusicManager music = KDRMusicManager.instance!;

        player.Journeys.ShowSagaMap(shouldUnlockNextLevel: false);
        player.Wait(1.5f);
        Assert.Equal(KDRMusicManager.MusicState.Playing, music.currentState);
        foreach (string screen in (string[])["Settings", "Badges"])
        {
            player.Click(screen);
            // Settings and badges lie over the map, so the music only pauses; going home leaves
            // the map and stops it.
            Assert.Equal(KDRMusicManager.MusicState.Paused, music.currentState);
            player.Click("Done").Wait(0.5f);
            Assert.Equal(KDRMusicManager.MusicState.Playing, music.currentState);
        }
        player.Click("Home").Wait(0.5f);
        Assert.Equal(KDRMusicManager.MusicState.Stopped, music.currentState);
        Assert.NoErrors(player.Program.Log.Errors);
    }

    [Fact]
    public void The_music_is_quiet_for_who_wants_fewer_sounds()
    {
        using var player = new Traveller();
        player.Manager.SetSoundOption(1);
        player.Journeys.ShowSagaMap(shouldUnlockNextLevel: false);
        player.Wait(1.5f);
        Assert.Equal((true, 0.4f), (KDRMusicManager.instance!.isPlaying, KDRMusicManager.instance.musicVolume));
        // The option changes while the music is paused, and the new volume has to hold when it
        // resumes.
        player.Click("Settings").Manager.SetSoundOption(2);
        player.Click("Done").Wait(0.5f);
        Assert.Equal((true, 1), (KDRMusicManager.instance.isPlaying, KDRMusicManager.instance.musicVolume));
    }

    [Fact]
    public void A_year_of_journeys_holds_each_tune_in_memory_only_once()
    {
        using var player = new Traveller();
        var clips = player.Journeys.GetEventDefinitionsTyped().Select(journey => journey.GetMapTheme().GetMapThemeMusic().audioClip);
        // Journeys with the same tune must share one clip, or there would be more distinct clips
        // than tunes.
        Assert.Equal(KDRTravelEventMapTheme.Tunes.Count, clips.Distinct().Count());
    }

    [Fact]
    public void Every_tune_is_heard_from_every_starting_point()
    {
        using var player = new Traveller();
        foreach (KDRTravelEventDefinition journey in player.Journeys.GetEventDefinitionsTyped().Take(KDRTravelEventMapTheme.Tunes.Count))
        {
            using var tune = new VorbisReader(new MemoryStream(player.Program.Files.ReadContent(journey.GetMapTheme().GetMapThemeMusic().audioClip.Path)!));
            var samples = new float[tune.SampleRate];
            // Taken in reverse, so the reader has to seek backwards too if the values ascend.
            foreach (int seconds in player.Journeys.musicStartValues.Reverse())
            {
                tune.SeekTo((long)seconds * tune.SampleRate);
                // A full buffer proves that the tune does not end right after the starting point.
                Assert.Equal(samples.Length, tune.ReadSamples(samples));
                // The peak must lie above silence and at no more than half of full scale.
                Assert.InRange(samples.Max(), 0.01f, 0.5f);
            }
        }
    }
}
