namespace Game.Spider;

// The bare table shows and hides the toolbar: with a tap, or with a swipe for players who prefer that.
public sealed partial class SpiderInputManager
{
    private const float SWIPE_TOGGLE_DISTANCE = 0.4601227f; // in inches

    protected override void OnTouchEndedOnPlayfield(Vector2 worldPoint)
    {
        if (CanToolbarBeToggledRightNow() && !Settings.swipeToToggleToolbar && ShouldTouchPointToggleTooblar(worldPoint))
            SpiderUIManager.gameInstance.ToggleToolbar();
    }

    protected override void OnDragEndedOnPlayfield(Vector2 startScreenPoint, Vector2 endScreenPoint)
    {
        if (!CanToolbarBeToggledRightNow() || !Settings.swipeToToggleToolbar) return;
        float way = endScreenPoint.Y - startScreenPoint.Y;
        if (KDRUtil.GetScreenVectorLengthInches(new(0, way)) >= SWIPE_TOGGLE_DISTANCE)
            SpiderUIManager.gameInstance.SetToolbarShowing(way > 0);
    }

    private bool CanToolbarBeToggledRightNow() =>
        !SpiderUIManager.gameInstance.IsViewDisplayed() && gameLogic.gameState == KDRGameLogic.State.Normal
        && !gameLogic.IsGameBeingReplayed() && !gameLogic.IsDoingWinningSequence() && !gameLogic.isAutoCompleteRunning
        && (gameLogic.IsGameInProgress() || !TableEdges.Current.IsToolbarShowing); // an empty table keeps its Play button

    /// <summary>A tap that missed a card, or a button of the toolbar, must not change anything.</summary>
    private bool ShouldTouchPointToggleTooblar(Vector2 worldPoint) =>
        !gameLogic.IsGameInProgress() || worldPoint.Y < playfield.GetCameraRect().Centre.Y && !IsJustBesideToolbar(worldPoint);

    /// <summary>As near as the toolbar is to the window's edge. While it is away, it lies beyond that edge, and nothing is near it.</summary>
    private bool IsJustBesideToolbar(Vector2 worldPoint)
    {
        Rect bar = SpiderUIManager.gameInstance.toolBar.currentlyDisplayedElement.toolbarContainerRect.ScreenBox;
        return bar.Grow(bar.Bottom).Contains(Stage.WorldToScreen(new(worldPoint, 0)));
    }
}
