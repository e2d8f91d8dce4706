namespace Game.Online;

public partial class KDRAnalyticsManager
{
    private Action? onAdvertisingInfoReady;
    private bool isAdvertisingIDReady;

    public string advertisingID { get; private set; } = "";

    /// <summary>One of zeros is everybody's.</summary>
    public bool HasAdvertisingID => advertisingID.Trim('0', '-').Length > 0;

    public bool advertisingTrackingLimited { get; private set; }

    /// <summary>Asks again; who waited for an earlier answer isn't called any more.</summary>
    public void RefreshAdvertisingIDAsync(Action? callback)
    {
        onAdvertisingInfoReady = null;
        RequestAdvertisingID(callback);
    }

    public void AddCallbackForAdvertisingIdFetched(Action? callback)
    {
        if (isAdvertisingIDReady) callback?.Invoke();
        else onSDKsInitialized += callback;
    }

    // a computer has no such id, and lets nobody track
    private void RequestAdvertisingID(Action? callback)
    {
        onAdvertisingInfoReady = onAdvertisingInfoReady - callback + callback;
        Stage.Post(() => OnDeviceAdvertisingId("", isTrackingLimited: true));
    }

    private void OnDeviceAdvertisingId(string id, bool isTrackingLimited)
    {
        advertisingID = id.Length > 0 ? id : Guid.Empty.ToString();
        advertisingTrackingLimited = isTrackingLimited;
        isAdvertisingIDReady = true;
        Action? listeners = onAdvertisingInfoReady;
        onAdvertisingInfoReady = null;
        listeners?.Invoke();
    }
}
