/*
 * Wraps an upload client and turns its callbacks into .NET events. Calls go straight through to
 * the client; results come back through IZQES_Listener and are raised as eventSentSuccess or
 * eventSentFail. InitZQES has to be called for that, as it registers this object as the listener.
 */
namespace Game.Ads;

/// <summary>The way to the mediator's own upload of events, for whoever wants it. The game's analytics don't use it.</summary>
public sealed class ZQESControl : IZQES_Listener
{
    private readonly IZQES_Client _ctrl;

    public ZQESControl(IZQES_Client? client = null)
    {
        _ctrl = client ?? new StandInUploadClient();
        // Making a control has a side effect: it replaces the one that GetInstance returns.
        Stage.Current.Shared<Latest>().Control = this;
    }

    public event EventHandler? eventSentSuccess, eventSentFail;

    /// <summary>The one that was made last.</summary>
    public static ZQESControl? GetInstance() => Stage.Current.Shared<Latest>().Control;

    public void InitZQES(string database, string table, string appName)
    {
        _ctrl.InitZQES(database, table, appName);
        // Uploads that end before this line raise no event here.
        _ctrl.SetCallback(this);
    }

    public void SetEndpoint(string endpoint) => _ctrl.SetEndpoint(endpoint);
    public void SetLogging(bool isOn) => _ctrl.SetLogging(isOn);
    public void EnableAutoUploadEvents(int maxCacheSize) => _ctrl.EnableAutoUploadEvents(maxCacheSize);
    public bool IsAutoUploadEventsEnabled() => _ctrl.IsAutoUploadEventsEnabled();
    public void AddEvent(IReadOnlyDictionary<string, object> values, string table) => _ctrl.AddEvent(values, table);
    public void StartSession(string table) => _ctrl.StartSession(table);
    public void EndSession(string table) => _ctrl.EndSession(table);
    public void UploadEvents() => _ctrl.UploadEvents();

    /// <summary>
    /// Runs on whatever thread the client calls from, so subscribers can't count on the main one.
    /// </summary>
    public void FireEventDidSuccess() => eventSentSuccess?.Invoke(this, EventArgs.Empty);
    public void FireEventDidFail() => eventSentFail?.Invoke(this, EventArgs.Empty);

    private sealed class Latest
    {
        /// <summary>
        /// Null until the first control is made, so GetInstance can return null.
        /// </summary>
        public ZQESControl? Control;
    }
}
