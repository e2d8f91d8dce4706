/*
 * Checks the boards that list a player's own wins for the week, the month and all time, and the
 * screens that show them. Win hands a finished result straight to the manager instead of playing a
 * deal, while the screen tests click their way through a running game. The manager is reached
 * through a static instance, so an OnlineGame has to be started before Boards is used.
 */
using Game.Competition;
using Game.Screens;
using Game.Tests.Online;
using Game.UI;
using static Game.Competition.KDRLocalLeaderboard;

namespace Game.Tests.Competition;

public class PersonalBoardTests
{
    private static KDRLocalLeaderboardsManager Boards => KDRLocalLeaderboardsManager.instance!;

    [Fact]
    public void Only_a_place_on_a_full_board_is_news_and_the_boards_outlast_a_restart()
    {
        using var game = new OnlineGame();
        // Ten wins only fill the board, so none of them is news, not even the best. The 400 that
        // follows comes in eleventh and is no news either.
        for (int i = 0; i < 10; i++) Assert.Empty(Win(game, 500));
        Assert.Empty(Win(game, 400));
        Assert.False(Boards.hasUnviewedEntries);
        List<KDRLocalLeaderboardResult> places = Win(game, 500);
        // The new 500 equals ten older ones and still takes place 1: among equal scores the latest
        // stands first.
        Assert.Equal([new(1, 5, TimeScope.Week), new(1, 5, TimeScope.Month), new(1, 5, TimeScope.AllTime)], places);
        Assert.Equal("Your number 1 score of all time", KDRGameLogic.GetLocalLeaderboardRankMessage(places));

        var save = new KDRDictionaryStorage();
        Boards.SaveMyData(save);
        // Twelve wins have been entered by now. The board of the week keeps eleven of them and
        // that of all time ten; on the month's board the entry numbered 10 is still the 400.
        Assert.Equal((11, 10), (save.GetInt("WeeklyLeaderboard_5_NumEntries", 0), save.GetInt("AllTimeLeaderboard_5_NumEntries", 0)));
        Assert.Equal(400, save.GetInt("MonthlyLeaderboard_5_10.Score", 0));
        game.Manager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
        game.Dispose();

        using var later = new OnlineGame(files: game.Files);
        Boards.LoadMyData(save);
        Assert.True(Boards.hasUnviewedEntries);
        Assert.Equal(11, Boards.GetLeaderboard(5, TimeScope.Week)!.entries.Count);
    }

    /// <summary>
    /// The limit itself is already too old: 6.99 days stay and 7 go. A month counts as 30 days,
    /// whatever the calendar says.
    /// </summary>
    [Theory]
    [InlineData(TimeScope.Week, 6.99, 1)]
    [InlineData(TimeScope.Week, 7, 0)]
    [InlineData(TimeScope.Month, 29.99, 1)]
    [InlineData(TimeScope.Month, 30, 0)]
    [InlineData(TimeScope.AllTime, 9000, 1)]
    public void Entries_grow_too_old(TimeScope scope, double days, int kept)
    {
        using var game = new OnlineGame();
        var board = new KDRLocalLeaderboard(scope);
        board.InsertNewEntry(new(KDRDateTime.Now.AddDays(-days), 500, 60, 90));
        board.ClearExtraEntries();
        Assert.Equal(kept, board.entries.Count);
    }

    [Fact]
    public void The_list_leads_to_the_boards_of_each_type()
    {
        using var game = new OnlineGame();
        Win(game, 1234);
        // Eight days put the win outside the week but inside the month, so the score is found at
        // first and the list for this week is empty.
        game.Program.Clock.Now += TimeSpan.FromDays(8);
        game.Program.Play(2); // the events that have ended meanwhile close all screens
        SpiderUIManager.gameInstance.ShowLocalLeaderboardsSettings();
        game.Program.Play(1).Click("1 suit - columns must be filled").Play(1);
        Assert.NotNull(game.Program.FindShown("1,234"));
        Assert.Null(game.Program.FindShown("Nickname"));
        Assert.NotNull(game.Program.Click("This week").Play(1).FindShown("No games are listed here."));
        game.Program.Click("Close").Play(1).Click("Done").Play(1);
        Assert.False(KDRUIManager.instance!.IsShowingUI<KDRLeaderboardController>());
        Assert.NoErrors(game.Errors);
    }

    [Theory]
    [InlineData(1, false, "1 suit - columns must be filled")]
    [InlineData(4, true, "4 suits - empty columns allowed")]
    public void The_button_for_the_own_boards_opens_those_of_the_deal_on_the_table(int suits, bool isUnrestricted, string boards)
    {
        using var game = new OnlineGame();
        SpiderUserSettings settings = game.Manager.gameSettings;
        (settings.numSuitsOptionDesired, settings.unrestrictedDealOption) = (suits, isUnrestricted);
        // The deal takes the options set just above. They are then turned to 2 suits and the
        // opposite rule, so the right heading can come only from the deal on the table, not from
        // the current settings.
        game.Manager.gameLogic.DealNewRandomGame();
        game.Program.Play(5);
        (settings.numSuitsOptionDesired, settings.unrestrictedDealOption) = (2, !isUnrestricted);

        KDRUIManager.instance!.OnLocalLeaderboardButtonPressed();

        game.Program.Play(1);
        Assert.Equal(boards, KDRUIManager.instance.GetShowingUI<KDRLeaderboardController>()!.currentlyDisplayedElement.subHeaderLabel.Text);
    }

    private static List<KDRLocalLeaderboardResult> Win(OnlineGame game, int score)
    {
        // A minute passes before each win, so that no two entries bear the same time.
        game.Program.Clock.Now += TimeSpan.FromMinutes(1);
        // The 5 is the type of game that the list calls "1 suit - columns must be filled".
        return Boards.UpdateLeaderboardsForGameWonResult(5, new(false, score, 60, 90, 0, 0, false, false, false));
    }
}
