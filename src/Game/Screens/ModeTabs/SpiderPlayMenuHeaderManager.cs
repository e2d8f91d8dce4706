/*
 * Supplies the Spider and Spiderette tabs and writes the player's choice to where the header's
 * location keeps it: the statistics or the game settings. GetButtons reads the same two places, so
 * a newly attached header opens on the current choice.
 */
namespace Game.Screens;

/// <summary>Spider or Spiderette: whose statistics are shown, or which of them is dealt next.</summary>
public sealed class SpiderPlayMenuHeaderManager : KDRPlayMenuHeaderManager
{
    public const string STATISTICS_MENU_HEADER = "StatisticsMenuHeader";
    public const string SPIDER_BUTTON_NAME = "SpiderDeal", SPIDERETTE_BUTTON_NAME = "SpideretteDeal";

    private static SpiderGameManager Game => SpiderGameManager.AsGM!;

    public override void DoFirstUpdate()
    {
        base.DoFirstUpdate();
        // Only ever turns the feature off here; headers asked for afterwards come back as null.
        if (!Game.gameLogic.SpideretteAvailable()) featureSupported = false;
    }

    protected override IEnumerable<KDRPlayMenuButtonHeaderData> GetButtons(string attachLocation)
    {
        // Any location other than the statistics starts from the game settings.
        bool isSpiderette = attachLocation == STATISTICS_MENU_HEADER
            ? Game.gameLogic.stats.isSpiderette : Game.gameSettings.selectedGameModeIsSpiderette;
        return
        [
            new(SPIDER_BUTTON_NAME, KDRLocalization.Get(LocKey.Game.SPIDER_GAME_MODE_NAME), !isSpiderette),
            new(SPIDERETTE_BUTTON_NAME, KDRLocalization.Get(LocKey.Game.SPIDERETTE_GAME_MODE_NAME), isSpiderette),
        ];
    }

    protected override void OnButtonClick(KDRPlayMenuButtonHeaderData data, string attachLocation)
    {
        UISounds.Play(hooks => hooks.defaultButtonTapSound);
        // Brings the other headers of this location to the same tab before the choice is stored.
        base.OnButtonClick(data, attachLocation);
        bool isSpiderette = data.buttonName == SPIDERETTE_BUTTON_NAME;
        switch (attachLocation)
        {
            case PLAY_MENU_HEADER:
                Game.gameSettings.selectedGameModeIsSpiderette = isSpiderette;
                // Comes after the setting has changed. Without a cache the choice still counts,
                // and only the filling is skipped.
                Game.gameLogic.winningDealCache?.FillCache();
                break;
            case STATISTICS_MENU_HEADER:
                Game.gameLogic.stats.isSpiderette = isSpiderette;
                // The choice is stored before the reload, so that the menu can be built from the
                // new one.
                SpiderUIManager.gameInstance.ReloadStatisticsMenu();
                break;
            default:
                KDRLogger.LogError($"Cannot configure button from a Play Menu Header with attachLocation {attachLocation}.\n"
                    + "Please ensure all attach location cases are handled.");
                break;
        }
    }
}
