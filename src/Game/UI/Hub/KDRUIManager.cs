/*
 * Ties the toolbar, header, toasts, loading indicator and banners to the views that come and go
 * over the table. The constructor builds the lasting parts, DoFirstUpdate connects them to the
 * game, DoUpdate drives them each frame and HandleScreenResize lays them out again. Pushing the
 * first view and popping the last one mark leaving the table and coming back to it, which is when
 * banners are hidden or tried again.
 */
namespace Game.UI;

/// <summary>The one place through which every feature shows something on the screen. The game derives its own manager
/// from it.</summary>
public abstract partial class KDRUIManager : KDRUIManagerBase<KDRUIManager>
{
    protected KDRUIManager()
    {
        toolBar = InstantiateMultiLayoutUI(() => new KDRToolbarController());
        inGameHeader = InstantiateMultiLayoutUI(() => new KDRHeaderController());
        // Starts inactive; the indicator is given SetLoadingIndicatorVisibility, through which it
        // is shown and dismissed as a view.
        loadingIndicator = uiRoot.Add(new KDRLoadingIndicator { Active = false, setVisibilityDelegate = SetLoadingIndicatorVisibility });
    }

    public KDRLoadingIndicator loadingIndicator { get; }

    public KDRToastManager toastManager { get; } = new();

    /// <summary>
    /// Needs a running game manager: unlike the members here that test the instance with "?.", this
    /// one throws when there is none.
    /// </summary>
    private static KDRGameLogic GameLogic => KDRGameManagerBase.instance!.gameLogicBase;

    public override void DoFirstUpdate()
    {
        base.DoFirstUpdate();
        KDRGameManagerBase.instance?.AddFrameRateLimiterBlocker(loadingIndicator.LoadingFrameRateBlocker);
        SetUpGoals();
        SetUpPromotion();
        if (KDRPlayMenuHeaderManager.FeatureIsSupported()) KDRPlayMenuHeaderManager.instance!.DoFirstUpdate();
        // A banner depends on the ad parameters, so the first try is left to this callback instead
        // of being made here.
        KDRAdManager.RegisterOnAdParamsReadyCB(TryToShowPlayfieldBannerAd);
    }

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        base.DoUpdate(timeVals);
        toastManager.DoUpdate(timeVals);
        LayOutTableForBanners();
        UpdatePromotionTrays(timeVals);
        builtProgressionBar?.DoUpdate(timeVals);
        // Counted by index because a foreach over a List throws once the list changes, as it would
        // if a companion were added or removed during an update.
        for (int i = 0; i < toolbarCompanions.Count; i++) toolbarCompanions[i].DoUpdate(timeVals);
    }

    public override void HandleScreenResize()
    {
        base.HandleScreenResize();
        // Persistent views without several layouts fail the cast and are passed over.
        foreach (KDRIPersistentUI view in persistentViews) (view as KDRIMultiLayoutUI)?.HandleScreenSizeChanged(currentLayout);
        foreach (IToolbarCompanion companion in toolbarCompanions) companion.HandleScreenSizeChanged(currentLayout);
        toastManager.HandleScreenSizeChanged();
        builtProgressionBar?.HandleScreenSizeChanged(currentLayout);
        FitBannersToWindow();
        toolBar.UpdateCrossPromoTrayOpenedPosition();
        ScreenFit.Current.TellScreenSizeChanged();
    }

    /// <summary>Keeps all clicks and the back key from the interface.</summary>
    public void DisableInput() => Stage.Pointer.Enabled = false;

    public void EnableInput() => Stage.Pointer.Enabled = true;

    /// <summary>From canvas units to pixels.</summary>
    public Vector2 UIToScreenSpace(Vector2 size) => size * GetCanvasScaleFactor();

    /// <summary>From a point of the table to canvas units from the window's middle.</summary>
    public Vector2 WorldToUISpace(Vector3 point) =>
        (GameLogic.playfieldBase.gameCamera.WorldToViewport(point).AsVector2() - new Vector2(0.5f)) * GetCanvasSize();

    /// <summary>Something of the interface takes the presses there, so the table gets none.</summary>
    public virtual bool IsScreenPointBlockedByUI(Vector2 screenPoint) => Stage.Pointer.Hit(screenPoint) is not null;

    protected override void UpdateUIForPlayfieldChange()
    {
        // Without a game manager or a table there is no place to derive the button's position
        // from, so it stays where it is.
        if (KDRGameManagerBase.instance?.gameLogicBase.playfieldBase is not { } table) return;
        inGameHeader.SetFloatingButtonPosition(Stage.WorldToScreen(new(table.GetUIButtonPlayfieldPosition(), 0)), table.GetUIButtonPlayfieldPivot());
    }

    /// <summary>
    /// All three must agree: the base class, an indicator that isn't blocking the screen, and the
    /// ads. Comparing with "!= true" lets a missing ad manager count as no objection.
    /// </summary>
    protected override bool TakesBackKey => base.TakesBackKey && !loadingIndicator.BlocksTheScreen && KDRAdManager.instance?.ShouldIgnoreInputBelowAd() != true;

    /// <summary>
    /// Waits while the table reports that its new look is late; with no game manager there is
    /// nothing to wait for.
    /// </summary>
    protected override bool IsReadyToBeSeen() => KDRGameManagerBase.instance?.gameLogicBase.playfieldBase.IsNewLookLate != true;

    protected static void PauseGameplayTimer() => KDRGameManagerBase.instance?.PauseGameplayTimer();

    protected override void HandlePushedView(KDRIPresentableUIView view, bool forceInstantDim)
    {
        // Asked before the base class pushes the view, which would itself count afterwards. A
        // message box opened over the settings finds a view there already, so neither the banners
        // nor the first-view hook are touched again.
        bool isFirst = !WillAnyViewBeShowing();
        if (isFirst) HidePlayfieldBannerAds(collapseSpace: false);
        base.HandlePushedView(view, forceInstantDim);
        if (isFirst) HandleFirstViewPushed();
    }

    protected override void HandlePoppedView(KDRIPresentableUIView view)
    {
        base.HandlePoppedView(view);
        // Asked after the base class has popped the view, so that it no longer counts. Closing a
        // box over the settings leaves one view, and the table isn't returned to yet.
        if (!WillAnyViewBeShowing()) HandleLastViewPopped();
    }

    /// <summary>A covering screen hides the table, too.</summary>
    protected override bool CheckForUIVisibility()
    {
        bool visible = base.CheckForUIVisibility();
        isTableCovered = !visible;
        // The table's activity follows the base class's answer, so a screen that hides the
        // interface also switches the table off, and it comes back with the interface.
        if (KDRGameManagerBase.instance is { } game) game.gameLogicBase.playfieldBase.Active = visible;
        return visible;
    }

    /// <summary>The table is left for a screen.</summary>
    protected virtual void HandleFirstViewPushed() => StopPlayButtonGlow();

    /// <summary>The player is back at the table.</summary>
    protected virtual void HandleLastViewPopped()
    {
        TryToShowPlayfieldBannerAd();
        KDRGameManagerBase.instance?.OnBlockingViewDismissed();
    }
}
