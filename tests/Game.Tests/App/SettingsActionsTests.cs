/*
 * Works the settings screen as a player would, by clicking rows by their text, and then compares
 * the stored settings with what is shown. The tests cover the dealing rule and its question, the
 * rows that need a web address, and the share of winnable deals. Every click is followed by some
 * play time before the result is read. A tall window is used where a row is clicked without
 * scrolling.
 */
using Game.Screens;
using Game.Tests.Spider;
using Game.UI;

namespace Game.Tests.App;

public class SettingsActionsTests
{
    private const string Rule = "Deal while columns are empty - Spider";

    /// <summary>
    /// The rule is on at the start. A random deal lets it go off at once, while the others ask
    /// first: Cancel keeps it on, Change turns it off.
    /// </summary>
    [Theory]
    [InlineData(KDRDealBase.Type.Random, null, false)]
    [InlineData(KDRDealBase.Type.Winning, "Cancel", true)]
    [InlineData(KDRDealBase.Type.Daily, "Change", false)]
    public void The_dealing_rule_of_a_ranked_deal_changes_only_after_a_question(KDRDealBase.Type type, string? answer, bool isOnAfterwards)
    {
        using TableGame game = new TableGame(height: 2000).Deal();
        // Thirteen cards of two characters each, eight times over, make the 104 cards of a game.
        string deck = string.Concat(Enumerable.Repeat("112131415161718191T1J1Q1K1", 8));
        // The random case keeps the deal made when the table was set up.
        if (type != KDRDealBase.Type.Random) game.Logic.DealGame(SpiderDeal.CreateServerDeal(type, KDRDateTime.Today, 4, deck, 1, ""), isReplay: false);
        game.Program.Play(3).Click("Settings").Play(1).Click(Rule).Play(1);
        if (answer is not null) game.Program.Click(answer).Play(1);
        // The two values are opposites, because the deal counts as changed exactly when the rule
        // went off.
        Assert.Equal((isOnAfterwards, !isOnAfterwards), (game.Settings.unrestrictedDealOption, game.Logic.unrestrictedDealWasChangedThisDeal));

        // the switch shows the truth, and only a rule that still holds is asked about again
        game.Program.Click(Rule).Play(1);
        // True in each case for different reasons. A rule that was off goes on at once; one that
        // was on stays on while the new question is still unanswered.
        Assert.True(game.Settings.unrestrictedDealOption);
        Assert.Equal(isOnAfterwards, KDRUIManager.instance!.IsShowingUI<KDRMessageBoxController>());
    }

    /// <summary>
    /// The address already has a query, so the parameters added for the second row must follow with
    /// an ampersand.
    /// </summary>
    [Theory]
    [InlineData("MoreGamesPage", "More games", "https://example.org/?a=1")]
    [InlineData("SocialPage", "Follow us", "https://example.org/?a=1&campaign_name=inhouse&site_id=facebook&creative_id=likeus")]
    public void A_row_that_leads_to_a_page_is_there_only_with_its_address(string setting, string row, string opened)
    {
        using var program = new StartedProgram();
        Assert.Null(OpenSettings([]).FindShown(row));

        HeadlessGame game = OpenSettings(new() { [setting] = "https://example.org/?a=1", ["WarehouseKey"] = "key" });
        // The pointer is placed over the list first, so that the wheel scrolls down to the row
        // before it is clicked.
        Assert.Equal([opened], game.Move(640, 400).Wheel(-100).Play(2).Click(row).Window.OpenedAddresses);
        // Events that are held back are sent now, so that the next line can find them.
        KDRAnalyticsManager.instance!.SendExpensiveEventsImmediate();
        Assert.Contains("SettingsEnter", program.Events("warehouse"));

        // Each call starts the program anew with its own settings, so the first check has no
        // address from the second.
        HeadlessGame OpenSettings(Dictionary<string, string> settings) => program.Start(settings).Press(Key.Escape).Play(1).Click("Settings").Play(1);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void With_winnable_deals_their_share_can_be_set_and_other_rules_ask_for_other_deals(bool isTablet)
    {
        using TableGame game = new TableGame(height: 2000, isTablet: isTablet).Deal();
        var cache = new EmptyCache();
        game.Logic.winningDealCache = cache;
        game.Manager.SetNumSuitsOption(2, userInitiated: false);
        game.Manager.SetUnrestrictedDeal(false);
        // One filling for the number of suits and one for the dealing rule, since deals kept for
        // other rules no longer fit.
        Assert.Equal(2, cache.TimesFilled);

        game.Program.Click("Settings").Play(1).Click("Winnable deals").Play(1);
        // Moving the slider changes the setting at once; Done only leads back to the row, which
        // must show 0.3 as 30%.
        KDRUIManager.instance!.GetShowingUI<KDRWinningDealsSettingMenuController>()!.currentlyDisplayedElement.slider.Value = 0.3f;
        Assert.Equal(0.3f, game.Settings.winningDealsAmount);
        Assert.NotNull(game.Program.Click("Done").Play(1).FindShown("30%"));
    }

    /// <summary>
    /// Never has a deal to give and only counts how often it is asked to fill itself.
    /// </summary>
    private sealed class EmptyCache : IWinningDealCache
    {
        public int TimesFilled { get; private set; }

        public bool HasCachedWinningDeals() => false;

        public KDRDealBase? DequeueWinningDeal() => null;

        public void FillCache() => TimesFilled++;
    }
}
