/*
 * Defines the attribution service and the receiver of its answers, with a local implementation
 * that writes to files. Configure and SetCustomerUserId come before Start if their values are to
 * be on the first events, and SendEvent takes events only between Start and Stop.
 */
namespace Game.Online;

/// <summary>The service that tells where an installation came from.</summary>
public interface IAttributionClient
{
    string Id { get; }

    void Configure(string devKey, string storeAppId, string[] partnersLeftOut, int minSecondsBetweenSessions);

    void SetCustomerUserId(string id);

    void Start(IAttributionReceiver receiver);

    void Stop();

    void SendEvent(string name, EventParameters parameters);

    /// <summary>Into the service's own log.</summary>
    void Log(string tag, string text);
}

/// <summary>Hears where the installation, or one start of it, came from.</summary>
public interface IAttributionReceiver
{
    void OnConversionDataSuccess(string conversionData);

    void OnConversionDataFail(string error);

    void OnAppOpenAttribution(string attributionData);

    void OnAppOpenAttributionFailure(string error);
}

public sealed class LocalAttributionClient : IAttributionClient
{
    private readonly EventFile file = new("attribution"), log = new("attribution-log");
    private string[] partnersLeftOut = [];
    /// <summary>
    /// Null until it is set, and events sent before then are written that way.
    /// </summary>
    private string? customerUserId;
    private bool isRunning;

    public string Id => KDRUtil.CalcMD5("attribution" + KDRUtil.GetAndroidID());

    public void Configure(string devKey, string storeAppId, string[] partnersLeftOut, int minSecondsBetweenSessions) =>
        this.partnersLeftOut = partnersLeftOut;

    public void SetCustomerUserId(string id) => customerUserId = id;

    public void Start(IAttributionReceiver receiver)
    {
        // Set before the receiver is called, so that an event it sends from its callback is
        // already taken. That callback runs before Start returns.
        isRunning = true;
        receiver.OnConversionDataSuccess("organic"); // no campaign leads here
    }

    public void Stop() => isRunning = false;

    public void SendEvent(string name, EventParameters parameters)
    {
        // Events outside a run are dropped, not kept for the next Start.
        if (!isRunning) return;
        file.Write(("name", name), ("parameters", parameters), ("time", KDRDateTime.UtcNow),
            ("customerUserId", customerUserId), ("partnersLeftOut", partnersLeftOut));
    }

    /// <summary>
    /// Works whether or not the service is running, and has a file of its own.
    /// </summary>
    public void Log(string tag, string text) => log.Write(("tag", tag), ("text", text));
}
