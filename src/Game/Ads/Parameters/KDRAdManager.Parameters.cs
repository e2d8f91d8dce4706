namespace Game.Ads;

// The parameters by which the makers tune every feature. Until they have arrived, each read answers its default.
public partial class KDRAdManager
{
    private KDRAdParamsProvider? adParamsProvider;
    private Action? onAdParamsReadyCB;
    private DateTime timeAtInitializeStart;

    public static bool adParamsReceived => Provider is { adParamsReceived: true };

    private static KDRAdParamsProvider? Provider => instance?.adParamsProvider;

    public static string GetAdParamString(string key, string defaultValue = "") => Provider?.GetString(key, defaultValue) ?? defaultValue;

    public static int GetAdParamInt(string key, int defaultValue = 0) => Provider?.GetInt(key, defaultValue) ?? defaultValue;

    public static bool GetAdParamBool(string key, bool defaultValue = false) => Provider?.GetBool(key, defaultValue) ?? defaultValue;

    public static string[] GetAdParamArray(string key) => Provider?.GetArray(key) ?? [];

    /// <summary>Calls back once: at once when the parameters are there, otherwise when they arrive.</summary>
    public static void RegisterOnAdParamsReadyCB(Action callback)
    {
        if (adParamsReceived) callback();
        else if (instance is { } manager) manager.onAdParamsReadyCB = manager.onAdParamsReadyCB - callback + callback;
    }

    /// <summary>From now on the parameters come from this provider; callbacks wait for its signal.</summary>
    public void UseAdParamsProvider(KDRAdParamsProvider provider)
    {
        timeAtInitializeStart = KDRDateTime.Now;
        adParamsProvider = provider;
        provider.SetOnAdParamsReadyCB(OnAdParamsReady);
    }

    /// <summary>May be called on any thread.</summary>
    protected virtual void OnAdParamsReady() => KDRThreadManager.ExecuteOnMainThread(() =>
    {
        minAdTimeAfterRV = GetAdParamInt(MinAdTimeAfterRVKey, minAdTimeAfterRV);
        CallWaitingCallbacks();
        KDRAnalyticsManager.LogEvent(AnalyticsServices.TreasureData, KDRAnalyticsKeys.AD_PARAMS_LOADED,
            ("adParamsLoadTimeSeconds", (KDRDateTime.Now - timeAtInitializeStart).TotalSeconds));
        if (requestNativeAdAfterAdParamsReady) RequestNativeAd();
    });

    private void CallWaitingCallbacks()
    {
        Action? waiting = onAdParamsReadyCB;
        onAdParamsReadyCB = null;
        foreach (Action callback in Delegate.EnumerateInvocationList(waiting))
        {
            try
            {
                callback();
            }
            catch (Exception error) // a value that one feature can't take must not keep the others waiting
            {
                KDRLogger.LogException(error);
            }
        }
    }
}
