/*
 * Checks the statistics menu: its numbers for Spider and Spiderette, the share of won games above
 * the sections, resetting, folding and the tabs. The tests write wins and losses straight into the
 * statistics instead of playing, then open the menu and read it either from the screen or through
 * Values, which asks the row models. Menu looks up the list that is showing at each use, so it
 * still holds after a tab has changed the game.
 */
using Game.Screens;
using Game.Tests.Spider;
using Game.UI;

namespace Game.Tests.Screens;

public class StatisticsTests
{
    [Fact]
    public void Each_game_has_its_own_numbers_until_they_are_reset()
    {
        using TableGame game = new TableGame().Deal(suits: 1);
        // Scores of 1000, 1001 and 1002 average 1,001, and three wins against the one loss below
        // make 75.00%.
        for (int i = 0; i < 3; i++) game.Logic.stats.UpdateGameWonStatistics(game.Logic.currDeal!, game.Logic.logicStateBase, 1000 + i);
        game.Logic.stats.UpdateGameLostStatistics(game.Logic.currDeal!, game.Logic.logicStateBase);
        // so that the button below them is seen
        game.Settings.statistics1SuitHeaderCollapsed = game.Settings.statistics2SuitHeaderCollapsed = true;
        game.Settings.statistics3SuitHeaderCollapsed = game.Settings.statistics4SuitHeaderCollapsed = true;
        SpiderUIManager.gameInstance.ShowStatisticsMenu(animate: true);
        game.Program.Play(0.5f);
        // One value for each section, from one suit to four; only the first was played.
        Assert.Equal(["3 (75.00%)", "0", "0", "0"], Values("WonGames"));
        Assert.Equal(["1,001", "0", "0", "0"], Values("AvgScore"));
        Assert.NotNull(game.Program.FindShown("75%"));

        game.Program.Click("Spiderette").Play(0.5f);
        Assert.Equal(["0", "0", "0", "0"], Values("WonGames"));

        game.Program.Click("Spider").Play(0.5f).Click("Reset").Play(0.5f).Click("No").Play(0.5f);
        Assert.Equal("3 (75.00%)", Values("WonGames")[0]);
        game.Program.Click("Reset").Play(0.5f).Click("Yes").Play(0.5f);
        Assert.Equal("0", Values("WonGames")[0]);
        Assert.Null(game.Program.FindShown("75%"));
        game.Program.Click("Done").Play(0.5f);
        // Closing the statistics leads to the settings, although here they were opened without
        // them.
        Assert.Same(KDRUIManager.instance!.settingsMenu, KDRUIManager.instance.GetTopmostUI());
        game.Program.Click("Done").Play(0.5f);
        Assert.False(KDRUIManager.instance!.IsViewDisplayed());
    }

    /// <summary>
    /// Plain rounding would mislead at both ends: 199 of 200 is 99.5% but must read 99%, and 1 of
    /// 301 is about 0.3% but must read 1%. 100% and 0% are kept for players without a loss or
    /// without a win.
    /// </summary>
    [Theory]
    [InlineData(199, 1, "99%")]
    [InlineData(200, 0, "100%")]
    [InlineData(1, 300, "1%")]
    [InlineData(0, 300, "0%")]
    public void Only_who_has_won_all_games_or_none_reads_so_above_the_sections(int wins, int losses, string share)
    {
        using var game = new TableGame();
        game.Logic.stats.GetRecord<KDRStatistics.CumulativeRecord>("wins_spider")!.Update(wins);
        game.Logic.stats.GetRecord<KDRStatistics.CumulativeRecord>("losses_spider")!.Update(losses);
        SpiderUIManager.gameInstance.ShowStatisticsMenu(animate: false);
        Assert.NotNull(game.Program.Play(0.1f).FindShown(share));
    }

    [Fact]
    public void A_folded_section_is_folded_in_both_games()
    {
        using var game = new TableGame();
        SpiderUIManager.gameInstance.ShowStatisticsMenu(animate: false);
        game.Program.Play(0.1f).Click("1 suit").Play(0.5f);
        Assert.True(game.Settings.statistics1SuitHeaderCollapsed);
        game.Program.Click("Spiderette").Play(0.1f);
        // Read from the row's model after the switch to Spiderette, while the click was made in
        // Spider.
        Assert.True(((KDRListViewEntryModelHeader)Menu.GetAllListViewEntriesForID("Suit_1_Statistics")[0].dataModel!).isCollapsed);
    }

    [Fact]
    public void The_statistics_take_the_place_of_the_settings_and_their_tabs_stay_while_they_scroll()
    {
        using var game = new TableGame();
        game.Program.Click("Settings").Play(0.5f).Click("Statistics").Play(0.5f);
        Assert.False(KDRUIManager.instance!.IsViewDisplayed(KDRUIManager.instance.settingsMenu!));
        foreach (string tab in (string[])["Spiderette", "Spider", "Spiderette"])
        {
            // Sets the scroll position before the click, which needs the tab to be in reach
            // wherever the list stands.
            Menu.currentlyDisplayedElement.scrollRect.Position = Vector2.Zero;
            game.Program.Play(0.5f).Click(tab).Play(0.5f);
            Assert.Equal($"{tab.ToUpperInvariant()}_STATISTICS_MENU", Menu.Name);
        }
        Assert.NoErrors(game.Program.Log.Errors);
    }

    private static KDRListViewController Menu => KDRUIManager.instance!.GetShowingUI<KDRListViewController>()!;

    private static string[] Values(string id) =>
        [.. Menu.GetAllListViewEntriesForID(id).Select(view => ((KDRListViewEntryModelStat)view.dataModel!).stat())];
}
