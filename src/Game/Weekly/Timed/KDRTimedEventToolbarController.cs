/*
 * Runs the strip that carries a timed event's button above the toolbar. RefreshVisibility asks the
 * library whether the strip is wanted and has the table laid out anew when the answer changes.
 * DoUpdate then keeps placing the displayed layout, using the share that OnToolbarToggled
 * animates, and offers the event's message once, when nothing is in the way.
 */
namespace Game.Weekly;

/// <summary>The strip above the toolbar while a timed event is active: its button, and once in each run a message.</summary>
public class KDRTimedEventToolbarController(string art) : KDRMultiLayoutUI<KDRTimedEventToolbarElements>(() => new(art)), KDRIPersistentUI, IToolbarCompanion
{
    private const float TOGGLE_ANIMATION_DURATION = 0.25f;

    private KDRTweenerBase? toggleAnimation;
    private float lowered; // 0 on the toolbar, 1 in its place
    private bool isWanted, shown;

    public float HeightAboveToolbar => isWanted ? KDRTimedEventToolbarElements.offsetFromTopOfToolbar + KDRTimedEventToolbarElements.BarHeight : 0;

    private static KDRUIManager UI => KDRUIManager.instance!;

    private static KDRTimedEventLibraryManager? Library => KDRTimedEventLibraryManager.instance;

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(elements => elements.SetupTimedEventPlayfieldButton(() => Library?.HandleToolbarButtonClicked()));
        KDRGameManagerBase.instance!.baseSettings.handedness.onValueChanged.Subscribe(HandleHandednessChanged);
    }

    public void RefreshVisibility()
    {
        bool wasWanted = isWanted;
        isWanted = Library?.ShouldShowToolbar() == true;
        // The HUD decides only whether the strip is seen. HeightAboveToolbar follows isWanted
        // alone, so hiding the HUD keeps the strip's room and needs no new layout.
        UI.UpdateTimedEventToolbarVisibility(isWanted && UI.IsHUDSetToShow);
        if (isWanted == wasWanted) return;
        UI.OnBottomBarHeightChanged();
        KDRGameManagerBase.instance!.gameLogicBase.UpdateLayout();
    }

    public void SetButtonsInteraction(bool canInteract) => ForEachLayout(elements => elements.SetButtonsInteraction(canInteract));

    public void OnToolbarToggled(bool isShowing)
    {
        (float from, float to) = (lowered, isShowing ? 0 : 1);
        // The old tweener has to go first, as both would write lowered. The new one starts from
        // the value reached so far, so a toggle halfway turns round without a jump.
        toggleAnimation?.Remove(tweenValueToEnd: false, callOnComplete: false);
        toggleAnimation = from == to ? null
            : new KDRGenericTweener(share => lowered = float.Lerp(from, to, share), TOGGLE_ANIMATION_DURATION, easing: TweenEasing.IOSEaseInOut);
        toggleAnimation?.Start();
    }

    public override void HandleScreenSizeChanged(KDRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        currentlyDisplayedElement.UpdateButtonPosition();
    }

    /// <summary>It stands above whatever else is on the toolbar, and goes down with the toolbar in an upright window.</summary>
    public override void DoUpdate(KDRTimeVals timeVals)
    {
        if (!Active) return;
        // Only an upright window lets the strip sink. With a travel of 200 and lowered at 0.5 it
        // stands 100 lower than on the toolbar; otherwise travel is 0 and lowered has no effect.
        float travel = KDRUIManager.isPortrait ? UI.toolBar.GetHeight() - KDRUIManager.safeAreaBottomOffset : 0;
        currentlyDisplayedElement.StandAt(UI.GetBottomBarHeight() - KDRTimedEventToolbarElements.BarHeight - lowered * travel);
        if (shown || !CanShowPlayfieldMessageToast()) return;
        // Set before the text is looked up, so an event without a message uses up the one chance
        // too. Until the way is clear it stays false, and the next update tries again.
        shown = true;
        if (Library?.GetActiveManager()?.GetToolbarMessageText() is { Length: > 0 } text) currentlyDisplayedElement.DoSlideAnimation(text);
    }

    protected virtual bool CanShowPlayfieldMessageToast() => !UI.WillAnyViewBeShowing() && !KDRLoadingScreenController.isLoadingScreenVisible;

    private void HandleHandednessChanged(KDRHandedness handedness) => ForEachLayout(elements => elements.UpdateButtonPosition());
}
