namespace Game.UI;

public abstract partial class KDRUIManager
{
    private const float DEBUG_NEXT_LOW_MEMORY_DELAY = 5;

    private double nextLowMemoryTimestamp = -1;

    /// <summary>For developers: a shortage of memory is told in a toast.</summary>
    public bool debugShowLowMemoryWarnings { get; set; }

    public virtual bool EnqueueToast(KDRToastManager.ToastType type, KDRToastConfig config) => toastManager.EnqueueToast(type, config);

    /// <summary>One that answers no press leaves it to the card below, such as the end of a long column. The bare table there isn't meant.</summary>
    public virtual bool IsMessageAt(Vector2 screenPoint) => toastManager.IsToastAt(screenPoint);

    public void DismissCurrentToast(bool forceEarlyDismissal = false) => toastManager.DismissCurrentToast(forceEarlyDismissal);

    public void DismissToastsOfType(KDRToastManager.ToastType type) => toastManager.DismissToastsOfType(type);

    public void DequeueNextToast() => toastManager.DequeueNextToast();

    public void DequeueAllPendingToasts() => toastManager.DequeueAllPendingToasts();

    /// <param name="dealNumber">A negative one stands for the seed of the deal in play.</param>
    public void ShowDealNumberToast(int dealNumber)
    {
        if (dealNumber < 0 && KDRGameManagerBase.instance?.gameLogicBase.currDealBase is { } deal) dealNumber = deal.randomSeed;
        EnqueueToast(KDRToastManager.ToastType.DealInfo, new(KDRLocalization.Get(LocKey.KDR.DEAL_NUMBER, dealNumber)));
    }

    public virtual void HandleLowMemoryCallback()
    {
        if (!debugShowLowMemoryWarnings || Stage.Time.RealSeconds <= nextLowMemoryTimestamp) return;
        nextLowMemoryTimestamp = Stage.Time.RealSeconds + DEBUG_NEXT_LOW_MEMORY_DELAY;
        EnqueueToast(KDRToastManager.ToastType.DealInfo, new("LOW MEMORY WARNING"));
    }
}
