namespace Game.Ads;

/// <summary>A service that collects events and uploads them in batches. What a client leaves out does nothing.</summary>
public interface IZQES_Client
{
    void SetEndpoint(string endpoint) { }
    void SetLogging(bool isOn) { }
    void EnableAutoUploadEvents(int maxCacheSize) { }
    bool IsAutoUploadEventsEnabled() => false;
    void InitZQES(string database, string table, string appName) { }
    void SetCallback(IZQES_Listener listener) { }
    void AddEvent(IReadOnlyDictionary<string, object> values, string table) { }
    void StartSession(string table) { }
    void EndSession(string table) { }
    void UploadEvents() { }
}

/// <summary>May be called on any thread.</summary>
public interface IZQES_Listener
{
    void FireEventDidSuccess();
    void FireEventDidFail();
}

public sealed class InactiveZqes_Client : IZQES_Client;
