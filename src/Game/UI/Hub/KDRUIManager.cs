namespace Game.UI;

/// <summary>The one place through which every feature shows something on the screen.</summary>
public abstract partial class KDRUIManager : KDRUIManagerBase<KDRUIManager>
{
    protected KDRUIManager()
    {
        loadingIndicator = uiRoot.Add(new KDRLoadingIndicator { Active = false, setVisibilityDelegate = SetLoadingIndicatorVisibility });
    }

    public KDRLoadingIndicator loadingIndicator { get; }

    public KDRToastManager toastManager { get; } = new();

    public override void DoUpdate(KDRTimeVals argTimeVals)
    {
        base.DoUpdate(argTimeVals);
        toastManager.DoUpdate(argTimeVals);
    }

    public override void HandleScreenResize()
    {
        base.HandleScreenResize();
        toastManager.HandleScreenSizeChanged();
        ScreenFit.Current.TellChanged();
    }

    /// <summary>How much higher than usual toasts must lie, in canvas units.</summary>
    public virtual float GetToastVerticalOffset() => 0;

    public uint StartLoading(KDRLoadingIndicator.OnLoadingCancelled? cancellationCallback = null,
        float showDelay = KDRLoadingIndicator.DEFAULT_DISPLAY_DELAY, bool argCancelable = true, bool isAdPlacement = true) =>
        loadingIndicator.StartLoading(cancellationCallback, showDelay, argCancelable, isAdPlacement);

    public void StopLoading(uint operationId) => loadingIndicator.StopLoading(operationId);

    public virtual bool EnqueueToast(KDRToastManager.ToastType type, KDRToastConfig config) => toastManager.EnqueueToast(type, config);

    public void DismissCurrentToast(bool forceEarlyDismissal = false) => toastManager.DismissCurrentToast(forceEarlyDismissal);

    public void DismissToastsOfType(KDRToastManager.ToastType type) => toastManager.DismissToastsOfType(type);

    public void DequeueNextToast() => toastManager.DequeueNextToast();

    public void DequeueAllPendingToasts() => toastManager.DequeueAllPendingToasts();

    private void SetLoadingIndicatorVisibility(bool visible)
    {
        if (visible) ShowView(loadingIndicator);
        else DismissView(loadingIndicator);
    }

    /// <summary>A new message box, to be configured and shown.</summary>
    public KDRMessageBoxController CreateMessageBox() => InstantiateMultiLayoutUI(() => new KDRMessageBoxController());

    public void ShowMessageBox(KDRMessageBoxController box) => ShowView(box);

    public void DismissMessageBox(KDRMessageBoxController box) => DismissView(box);
}
