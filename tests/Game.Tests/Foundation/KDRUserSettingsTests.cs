/*
 * Checks the player's settings against an empty storage and across a restart. Two stores take
 * part: the dictionary that SaveMyData fills and the in-memory files that both games share.
 * LoadEnginePreferenceValues isn't given the dictionary, so the orientation it restores must have
 * travelled through the files.
 */
using Engine.Files;

namespace Game.Tests.Foundation;

public class KDRUserSettingsTests
{
    [Fact]
    public void Without_a_save_the_defaults_hold()
    {
        using var game = new HeadlessGame();
        var settings = new KDRUserSettings();
        settings.LoadMyData(new KDRDictionaryStorage());
        Assert.True(settings.isAudioEnabled && settings.cardDraggingEnabled && settings.eventsEnabled && settings.isAutoHintsEnabled
            && settings.showResultsScreen && settings.outOfMovesDetectionEnabled);
        Assert.False(settings.isDarkModeEnabled || settings.isReducedAnimationsEnabled || settings.emphasizedHints);
        Assert.Equal((KDRHandedness.Right, KDRTapToMoveOption.Auto), (settings.handedness.value, settings.tapToMoveOption));
    }

    [Fact]
    public void What_the_player_chose_comes_back_and_the_window_knows_its_part_before_the_save_is_loaded()
    {
        var files = new MemoryFiles();
        var storage = new KDRDictionaryStorage();
        using (new HeadlessGame(files: files))
        {
            var chosen = new KDRUserSettings { isDarkModeEnabled = true, supportedOrientation = KDRScreenOrientation.Landscape };
            chosen.handedness.value = KDRHandedness.Left;
            chosen.SaveMyData(storage);
        }

        // A second game on the same files plays the part of the restarted program.
        using var game = new HeadlessGame(files: files);
        var settings = new KDRUserSettings();
        settings.LoadEnginePreferenceValues();
        Assert.Equal(KDRScreenOrientation.Landscape, settings.supportedOrientation);

        var heard = new List<KDRHandedness>();
        // Subscribing comes before loading, so that the change from the default Right to Left is
        // heard, and heard once.
        settings.handedness.onValueChanged.Subscribe(heard.Add);
        settings.LoadMyData(storage);
        Assert.True(settings.isDarkModeEnabled);
        Assert.Equal([KDRHandedness.Left], heard);
    }
}
