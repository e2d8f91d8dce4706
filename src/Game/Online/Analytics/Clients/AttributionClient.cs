namespace Game.Online;

/// <summary>The service that tells where an installation came from.</summary>
public interface IAttributionClient
{
    string Id { get; }

    void Configure(string devKey, string storeAppId, string[] partnersLeftOut, int minSecondsBetweenSessions);

    void SetCustomerUserId(string id);

    void Start();

    void Stop();

    void SendEvent(string name, EventParameters parameters);
}

public sealed class LocalAttributionClient : IAttributionClient
{
    private readonly EventFile file = new("attribution");
    private string[] partnersLeftOut = [];
    private string? customerUserId;
    private bool isRunning;

    public string Id => KDRUtil.CalcMD5("attribution" + KDRUtil.GetAndroidID());

    public void Configure(string devKey, string storeAppId, string[] partnersLeftOut, int minSecondsBetweenSessions) =>
        this.partnersLeftOut = partnersLeftOut;

    public void SetCustomerUserId(string id) => customerUserId = id;

    public void Start() => isRunning = true;

    public void Stop() => isRunning = false;

    public void SendEvent(string name, EventParameters parameters)
    {
        if (!isRunning) return;
        file.Write(("name", name), ("parameters", parameters), ("time", KDRDateTime.UtcNow),
            ("customerUserId", customerUserId), ("partnersLeftOut", partnersLeftOut));
    }
}
