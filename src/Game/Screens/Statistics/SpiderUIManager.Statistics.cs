using static Game.UI.KDRMessageBoxController;

namespace Game.Screens;

public sealed partial class SpiderUIManager
{
    private KDRListViewController? statisticsMenu;

    /// <summary>Opens the statistics of the game that the player saw last.</summary>
    public void ShowStatisticsMenu(bool animate)
    {
        SpiderStatistics stats = GameLogic.stats;
        statisticsMenu = CreateSettingsMenu(KDRLocalization.Get(LocKey.KDR.STATISTICS),
            new StatisticsEntries(stats, Settings).GetEntriesForStatisticsMenu(), DismissStatisticsMenu, destroyOnDismiss: true);
        statisticsMenu.ForEachLayout(layout =>
        {
            var summary = new StatisticsSummary(stats.isSpiderette, isSpiderette =>
            {
                stats.isSpiderette = isSpiderette;
                ReloadStatisticsMenu();
            });
            summary.Show(stats);
            layout.AttachUIAtBottomOfHeader(summary);
        });
        statisticsMenu.ConfigureResetButton(KDRLocalization.Get(LocKey.KDR.RESET), OnResetStatistics);
        ShowView(statisticsMenu, argAddTweenIfMissing: animate);
    }

    public void DismissStatisticsMenu() => DismissASettingsMenu(statisticsMenu);

    /// <summary>The same screen with other numbers.</summary>
    private void ReloadStatisticsMenu()
    {
        KDRListViewController before = statisticsMenu!;
        ShowStatisticsMenu(animate: false);
        DismissViewImmediately(before);
    }

    private void OnResetStatistics() => ShowMessageBox(CreateMessageBox()
        .SetTitle(KDRLocalization.Get(LocKey.KDR.RESET))
        .SetMainText(KDRLocalization.Get(LocKey.KDR.RESET_WARNING))
        .SetImage(MessageBoxPictures.Warning)
        .SetButton1(KDRLocalization.Get(LocKey.KDR.YES), () =>
        {
            GameLogic.stats.ResetAllRecords();
            ReloadStatisticsMenu();
        }, ButtonColor.Red)
        .SetButton2(KDRLocalization.Get(LocKey.KDR.NO), null, ButtonColor.Blue));
}
