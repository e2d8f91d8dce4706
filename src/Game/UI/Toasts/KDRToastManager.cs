namespace Game.UI;

/// <summary>Shows short messages one after the other, while no screen covers the game.</summary>
public partial class KDRToastManager : KDRIUpdatable
{
    public enum ToastType
    {
        DailyChallenge = 0,
        NewGoals = 2,
        GoalProgress = 3,
        DealInfo = 4,
    }

    private readonly Dictionary<ToastType, KDRToastController> toastInstances = [];
    private readonly Queue<ToastDisplayInfo> toastQueue = new();
    private ToastDisplayInfo? currentToastInfo;

    public sealed record ToastDisplayInfo(ToastType type, KDRToastConfig config);

    /// <summary>How the toasts of a type are made; each is made once, when it is first needed.</summary>
    public Dictionary<ToastType, Func<KDRToastController>> templates { get; } = new()
    {
        [ToastType.DailyChallenge] = () => new(),
        [ToastType.DealInfo] = () => new(),
    };

    /// <summary>False when the same toast is on screen already.</summary>
    public bool EnqueueToast(ToastType type, KDRToastConfig config)
    {
        if (ShouldIgnoreToast(type) || config == currentToastInfo?.config) return false;
        toastQueue.Enqueue(new(type, config));
        return true;
    }

    /// <summary>A game that finishes itself would pile them up.</summary>
    public bool ShouldIgnoreToast(ToastType toastType) =>
        toastType == ToastType.GoalProgress && KDRGameManagerBase.instance?.gameLogicBase.isAutoCompleteRunning == true;

    /// <summary>Drops the oldest waiting toast.</summary>
    public void DequeueNextToast() => toastQueue.TryDequeue(out _);

    /// <summary>The toast on screen stays.</summary>
    public void DequeueAllPendingToasts() => toastQueue.Clear();

    public void DismissToastsOfType(ToastType toastTypeToDismiss, bool forceEarlyDismissal = false)
    {
        ToastDisplayInfo[] staying = [.. toastQueue.Where(toast => toast.type != toastTypeToDismiss)];
        toastQueue.Clear();
        foreach (ToastDisplayInfo toast in staying) toastQueue.Enqueue(toast);
        if (currentToastInfo?.type == toastTypeToDismiss) DismissCurrentToast(forceEarlyDismissal);
    }
}
