/*
 * Loads a save and preferences kept as test data into a fresh in-memory store and compares the
 * game, statistics and settings with expected values. PathOf finds the files next to the test
 * program, SavedByFirstRelease copies them, and Describe turns the statistics into text that can
 * be compared with a file.
 */
using Engine.Files;
using Game.Tests.Spider;
using Game.UI;

namespace Game.Tests.App;

/// <summary>The files in the folder FirstRelease were written by the first release. They are never made anew: every later
/// version has to read them.</summary>
public class FirstReleaseSaveTests
{
    [Fact]
    public void Game_statistics_and_settings_are_intact_at_the_first_start_and_at_the_next()
    {
        MemoryFiles files = SavedByFirstRelease();
        // The second round reads what the first has written on closing, so it also shows that the
        // converted save keeps everything.
        for (int start = 0; start < 2; start++)
        {
            using var game = new PlayedGame(files);
            Assert.NoErrors(game.Errors);
            Assert.Equal(Expected("cards.txt"), game.Cards());
            Assert.Equal((21, 275, 43f), (game.Logic.logicStateBase.movesMade, game.Logic.CalculateGameScore(), game.Logic.gameplayTime));
            Assert.True(game.Logic.CanPerformUndo());

            SpiderStatistics stats = game.Logic.stats;
            Assert.Equal((7, 2, 2), (stats.numGamesEverStarted, stats.numGamesEverWon, stats.numGamesEverLost));
            Assert.Equal(Expected("statistics.txt"), Describe(stats));

            SpiderUserSettings settings = game.Settings;
            Assert.Equal((3, false, false), (settings.numSuitsOptionDesired, settings.unrestrictedUndoOption, settings.showScoreText));
            Assert.False(game.Manager.IsRightHandMode());
            Assert.Equal(2, game.Logic.currentCardBack.UniqueId);
        }
    }

    [Fact]
    public void Its_owner_goes_on_playing_without_a_notice()
    {
        using var game = new PlayedGame(SavedByFirstRelease());
        game.Manager.HandleLoadingScreenDismissed();
        game.Wait(2);

        Assert.False(game.Manager.isFreshInstall);
        Assert.False(KDRUIManager.instance!.WillAnyViewBeShowing());
    }

    private static MemoryFiles SavedByFirstRelease()
    {
        MemoryFiles files = PlayedGame.NewFiles();
        // Only these two files are laid over the new store; the data on the disk is read and never
        // written, so tests can't spoil it for each other.
        foreach (string name in new[] { "KDRPlayerPrefsA.txt", "preferences.json" }) files.Write(name, File.ReadAllBytes(PathOf(name)));
        return files;
    }

    /// <summary>
    /// Records without data or with a zero value are left out, so a record added later doesn't
    /// change the text while it is empty. The ordinal order makes it independent of the language of
    /// the machine.
    /// </summary>
    private static string Describe(SpiderStatistics stats) => string.Concat(stats.records.Values
        .Where(record => record.hasValidData && record.ValueString() is not ("0" or "0:00" or "0.00"))
        .OrderBy(record => record.key, StringComparer.Ordinal)
        .Select(record => $"{record.key} {record.ValueString()}\n"));

    private static string Expected(string name) => File.ReadAllText(PathOf(name));

    private static string PathOf(string name) => Path.Combine(AppContext.BaseDirectory, "App", "FirstRelease", name);
}
