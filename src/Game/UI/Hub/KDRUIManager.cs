namespace Game.UI;

/// <summary>The one place through which every feature shows something on the screen. The game derives its own manager
/// from it.</summary>
public abstract partial class KDRUIManager : KDRUIManagerBase<KDRUIManager>
{
    protected KDRUIManager()
    {
        loadingIndicator = uiRoot.Add(new KDRLoadingIndicator { Active = false, setVisibilityDelegate = SetLoadingIndicatorVisibility });
    }

    public KDRLoadingIndicator loadingIndicator { get; }

    public KDRToastManager toastManager { get; } = new();

    public override void DoFirstUpdate()
    {
        base.DoFirstUpdate();
        KDRGameManagerBase.instance?.AddFrameRateLimiterBlocker(loadingIndicator.LoadingFrameRateBlocker);
    }

    public override void DoUpdate(KDRTimeVals argTimeVals)
    {
        base.DoUpdate(argTimeVals);
        toastManager.DoUpdate(argTimeVals);
    }

    public override void HandleScreenResize()
    {
        base.HandleScreenResize();
        toastManager.HandleScreenSizeChanged();
        ScreenFit.Current.TellScreenSizeChanged();
    }

    /// <summary>Off keeps all taps from the interface.</summary>
    public void DisableInput() => Stage.Pointer.Enabled = false;

    public void EnableInput() => Stage.Pointer.Enabled = true;

    /// <summary>From canvas units to pixels.</summary>
    public Vector2 UIToScreenSpace(Vector2 size) => size * GetCanvasScaleFactor();

    protected override void HandlePushedView(KDRIPresentableUIView view)
    {
        bool isFirst = !WillAnyViewBeShowing();
        base.HandlePushedView(view);
        if (isFirst) HandleFirstViewPushed();
    }

    /// <summary>A covering screen hides the table, too.</summary>
    protected override bool CheckForUIVisibility()
    {
        bool visible = base.CheckForUIVisibility();
        if (KDRGameManagerBase.instance is { } game) game.gameLogicBase.playfieldBase.Active = visible;
        return visible;
    }

    /// <summary>The table is left for a screen.</summary>
    protected virtual void HandleFirstViewPushed() { }
}
