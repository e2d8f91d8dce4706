namespace Game.Screens;

public sealed partial class SpiderUIManager
{
    private const float ShareAboveToggleArea = 0.55f; // the table reacts below its middle

    /// <summary>For players who know the game, but not this toolbar.</summary>
    private void ShowLandscapeToolbarFTUEIfNeeded()
    {
        if (!GameLogic.shouldShowFTUEToolbarLandscape || isPortrait) return;
        if (GameLogic.IsGameBeingReplayed() || WillAnyViewBeShowing()) return;
        KDRToolbarFTUEController tutorial = InstantiateMultiLayoutUI(() => new KDRToolbarFTUEController());
        tutorial.SetScreenDarkeningHeight(GetCanvasSize().Y * ShareAboveToggleArea);
        tutorial.advanceCallback = () => GameLogic.shouldShowFTUEToolbarLandscape = false;
        ShowView(tutorial);
    }
}
