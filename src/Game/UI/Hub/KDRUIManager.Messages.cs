namespace Game.UI;

// message boxes, toasts and the waiting sign
public abstract partial class KDRUIManager
{
    /// <summary>A new message box, to be configured and shown.</summary>
    public KDRMessageBoxController CreateMessageBox() => InstantiateMultiLayoutUI(() => new KDRMessageBoxController());

    /// <summary>The play time stands still from now on.</summary>
    public void ShowMessageBox(KDRMessageBoxController box)
    {
        ShowView(box);
        PauseGameplayTimer();
    }

    public void ShowMessageBox(KDRMessageBoxController box, string analyticsPopupName)
    {
        ShowMessageBox(box);
        KDRAnalyticsManager.FirePopupShownEvent(analyticsPopupName);
    }

    public void DismissMessageBox(KDRMessageBoxController box)
    {
        DismissView(box);
        HandleStartupPopupDismissed();
    }

    /// <summary>A question has been answered: whoever waits with the next one may go on.</summary>
    public virtual void HandleStartupPopupDismissed() { }

    public KDRTextBlockMenuController ShowTextBlockMenu(string title, string description)
    {
        KDRTextBlockMenuController menu = InstantiateMultiLayoutUI(() => new KDRTextBlockMenuController());
        menu.PopulateText(title, description);
        ShowView(menu);
        return menu;
    }

    /// <summary>Answers the operation's id, by which it must be stopped.</summary>
    public uint StartLoading(KDRLoadingIndicator.OnLoadingCancelled? cancellationCallback = null,
        float showDelay = KDRLoadingIndicator.DEFAULT_DISPLAY_DELAY, bool argCancelable = true, bool isAdPlacement = true) =>
        loadingIndicator.StartLoading(cancellationCallback, showDelay, argCancelable, isAdPlacement);

    public void StopLoading(uint operationId) => loadingIndicator.StopLoading(operationId);

    public bool EnqueueToast(KDRToastManager.ToastType type, KDRToastConfig config) => toastManager.EnqueueToast(type, config);

    public void DismissCurrentToast(bool forceEarlyDismissal = false) => toastManager.DismissCurrentToast(forceEarlyDismissal);

    public void DismissToastsOfType(KDRToastManager.ToastType type) => toastManager.DismissToastsOfType(type);

    public void DequeueNextToast() => toastManager.DequeueNextToast();

    public void DequeueAllPendingToasts() => toastManager.DequeueAllPendingToasts();

    private void SetLoadingIndicatorVisibility(bool visible)
    {
        if (visible) ShowView(loadingIndicator);
        else DismissView(loadingIndicator);
    }
}
