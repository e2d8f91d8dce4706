/*
 * Shows the statistics of Spider and Spiderette in two separate menus, each created on first use
 * and then kept. The flag stats.isSpiderette decides which one is shown, so it must be set before
 * ShowStatisticsMenu or ReloadStatisticsMenu is called. Closing and resetting work on
 * lastShownStatisticsMenu, while folding a section is passed on to the other menu.
 */
using Game.Ads;
using Game.Competition;
using static Game.UI.KDRMessageBoxController;

namespace Game.Screens;

// Each game has a menu of its own, built when it is first opened.
public partial class SpiderUIManager
{
    public KDRListViewController? spiderStatisticsMenu { get; private set; }

    public KDRListViewController? spideretteStatisticsMenu { get; private set; }

    public KDRListViewController? lastShownStatisticsMenu { get; private set; }

    /// <summary>
    /// Follows the current flag and is null until that other menu has been opened once, which is
    /// why its users check for null.
    /// </summary>
    private KDRListViewController? InactiveStatisticsMenu => GameLogic.stats.isSpiderette ? spiderStatisticsMenu : spideretteStatisticsMenu;

    /// <summary>Opens the statistics of the game that the player saw last. On tablets they take the place of the settings.</summary>
    public void ShowStatisticsMenu(bool animate)
    {
        lastShownStatisticsMenu = GameLogic.stats.isSpiderette
            ? spideretteStatisticsMenu ??= CreateStatisticsMenu("SPIDERETTE_STATISTICS_MENU")
            : spiderStatisticsMenu ??= CreateStatisticsMenu("SPIDER_STATISTICS_MENU");
        ShowInPlaceOfSettings(lastShownStatisticsMenu, animate);
        KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, KDRAnalyticsKeys.SETTINGS_STATS);
    }

    /// <summary>The other tab was chosen.</summary>
    public void ReloadStatisticsMenu()
    {
        // The new menu is shown without animation before the other one is removed.
        ShowStatisticsMenu(animate: false);
        if (InactiveStatisticsMenu is { } other) DismissViewImmediately(other);
    }

    public void DismissStatisticsMenu() => ReturnToSettingsFrom(lastShownStatisticsMenu);

    /// <summary>A section is folded in the menus of both games.</summary>
    public void UpdateCollapsedHeaderStateForInactiveMenu(string headerId, bool isCollapsed) =>
        InactiveStatisticsMenu?.SetHeaderCollapseState(headerId, isCollapsed);

    private KDRListViewController CreateStatisticsMenu(string name)
    {
        // The entries and the summary are given the kind of game at creation, so a menu can't be
        // reused for the other game.
        SpiderStatistics stats = GameLogic.stats;
        KDRListViewController menu = CreateSettingsMenu(KDRLocalization.Get(LocKey.KDR.STATISTICS),
            new StatisticsEntries(stats, Settings, stats.isSpiderette).GetEntriesForStatisticsMenu(), DismissStatisticsMenu);
        menu.bannerTrackingName = KDRBannerAdTrackingNames.SETTINGS;
        menu.Name = name;
        menu.ForEachLayout(layout =>
        {
            layout.AttachUIAboveEntries(new StatisticsSummary(stats, stats.isSpiderette));
            if (KDRPlayMenuHeaderManager.instance?.AttachPlayMenuHeaderButtonIfNeeded(layout, SpiderPlayMenuHeaderManager.STATISTICS_MENU_HEADER) is { } tabs)
                layout.AttachUIAtBottomOfHeader(tabs);
        });
        AddInteractionAnalyticsEventsToSettingsMenu(menu, "Statistics");
        menu.ConfigureResetButton(KDRLocalization.Get(LocKey.KDR.RESET), OnResetStatistics);
        return menu;
    }

    /// <summary>
    /// Nothing is deleted until the player confirms; the second button has no action.
    /// </summary>
    private void OnResetStatistics() => Ask(LocKey.KDR.RESET, LocKey.KDR.RESET_WARNING, MessageBoxPictures.Warning)
        .First(LocKey.KDR.YES, ButtonColor.Red, ResetStatistics)
        .Second(LocKey.KDR.NO, ButtonColor.Blue)
        .Show();

    private void ResetStatistics()
    {
        GameLogic.stats.ResetAllRecords();
        KDRLocalLeaderboardsManager.instance?.ClearAllEntries();
        KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, KDRAnalyticsKeys.PLAYER_RESET_STATS);
        // Only a menu that has been shown offers the reset button, so the field is set by now.
        lastShownStatisticsMenu!.Refresh(); // the other one reads its numbers when it is shown
        // The summary is attached above the entries and gets a refresh of its own.
        lastShownStatisticsMenu.Find<StatisticsSummary>()!.Refresh();
    }
}
