/*
 * Connects the list of packs to the preview and to the screen's life cycle. Init fills each layout
 * and hands StartAnimationPreview to the tiles; showing or resizing the screen scrolls to the
 * current pack. Resizing and dismissal first end a running preview without a fade, and dismissal
 * then returns the table.
 */
namespace Game.Winning;

/// <summary>The player's collection. A click on a collected animation lets the screen fade and plays it on the table.</summary>
public sealed partial class KDRAnimationCollectionMenuController() : ScreenController<KDRAnimationCollectionMenuElements>(() => new())
{
    /// <summary>
    /// Shared with the UI manager, which finds the settings row by it to add or remove the badge.
    /// </summary>
    public const string SETTINGS_MENU_ENTRY_ID = "WINNING_ANIMATION_COLLECTION";

    public Action? onDoneButtonPressed { get; set; }

    private static KDRGameLogic Logic => KDRGameManagerBase.instance!.gameLogicBase;

    private static KDRUIManager UI => KDRUIManager.instance!;

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(elements => elements.SetAnimationCollectionPacks(Logic.winningAnimations, StartAnimationPreview));
    }

    public override void ViewWillBeShown()
    {
        base.ViewWillBeShown();
        ScrollToCurrentPack();
    }

    public override void HandleScreenSizeChanged(KDRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        // Ended at once, so the list is visible again before it is scrolled.
        StopAnimationPreview(withTransition: false);
        ScrollToCurrentPack();
    }

    /// <summary>During a preview the back key leads back to the list.</summary>
    public override void OnDoneButtonPressed()
    {
        if (previewAnimationRunning)
        {
            SkipAnimationPreview();
            return;
        }
        // Reached only from the list, so the callback runs when the player really leaves, not when
        // a preview ends.
        Dismiss();
        onDoneButtonPressed?.Invoke();
    }

    public override void ViewWillBeDismissed()
    {
        // The sequence has to stop before the cards are reset, or it would go on moving cards that
        // the game has taken back.
        StopAnimationPreview(withTransition: false);
        GiveTableBack();
    }

    private void ScrollToCurrentPack() => currentlyDisplayedElement.SetScrollToPackIndex(Logic.winningAnimations.GetCurrentWinningAnimationPackIndex());
}
