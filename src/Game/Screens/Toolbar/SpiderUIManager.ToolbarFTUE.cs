/*
 * Brings up the toolbar tutorial, either on request or by itself in landscape while its flag is
 * set and no replay, multiplayer match or other view is in the way.
 */
namespace Game.Screens;

public partial class SpiderUIManager
{
    private const float DarkBelowToggleLine = 0.05f; // of the window's height

    public KDRToolbarFTUEController ShowVXToolbarFTUE()
    {
        KDRToolbarFTUEController tutorial = InstantiateMultiLayoutUI(() => new KDRToolbarFTUEController());
        ShowView(tutorial);
        return tutorial;
    }

    /// <summary>For players who know the game, but not this toolbar.</summary>
    private void ShowLandscapeToolbarFTUEIfNeeded()
    {
        if (!GameLogic.shouldShowFTUEToolbarLandscape || isPortrait) return;
        if (GameLogic.IsGameBeingReplayed() || GameLogic.IsPlayingMultiplayerMatch() || WillAnyViewBeShowing()) return;
        KDRToolbarFTUEController tutorial = ShowVXToolbarFTUE();
        tutorial.advanceCallback = () => GameLogic.shouldShowFTUEToolbarLandscape = false;
        float toggleLine = WorldToUISpace(new(0, GameLogic.playfield.GetWorldYToolbarTogglePosition(), 0)).Y;
        // On a canvas 1000 high with the toggle line at -300, the height is 1000 * 0.55 + 300 =
        // 850.
        tutorial.SetScreenDarkeningHeight(GetCanvasSize().Y * (0.5f + DarkBelowToggleLine) - toggleLine);
    }
}
