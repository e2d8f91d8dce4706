/*
 * Feeds rows to the warehouse client and decides when they are uploaded. Rows logged before
 * Initialize wait in cachedEvents; Initialize starts a session and releases them, and later rows
 * go straight to the client. Update counts down to the next upload, and each upload through
 * SendQueuedEvents restarts the count. The ids and dates of sessions are kept in the engine's
 * preferences, so LoadData must run before Initialize for the first session date to survive.
 */
namespace Game.Online;

/// <summary>Adds the player's properties to each row for the warehouse, keeps its sessions, and has the rows uploaded now and
/// then. While it isn't active, the time to the next upload stands still.</summary>
public sealed class TreasureDataManager(IWarehouseClient client, string treasureDataAPIKey) : Node
{
    private const string FirstDateKey = "treasureDataFirstSessionDate";
    private const string PreviousIdKey = "treasureDataPreviousSessionID", PreviousDateKey = "treasureDataPreviousSessionDate";
    private const float eventFlushInterval = 15, FirstUploadSeconds = 3;

    private readonly Queue<WarehouseEvent> cachedEvents = new();
    private Action<Dictionary<string, object?>>? dataPopulator;
    private float eventFlushTimer;

    public bool isInitialized { get; private set; }

    public string treasureDataUUID => client.DeviceId;

    public DateTime firstSessionDate { get; private set; }

    public string? currentSessionID { get; private set; }

    public DateTime currentSessionDate { get; private set; }

    public string? previousSessionID { get; private set; }

    public DateTime previousSessionDate { get; private set; }

    public void Initialize(
        string database, string table, Action<Dictionary<string, object?>> populator, bool appendModelInformation, bool appendLocaleInformation)
    {
        // Only reported; the start goes on without a key.
        if (treasureDataAPIKey.Length == 0) KDRLogger.LogError("Treasure Data API key is not set!");
        dataPopulator = populator;
        client.Configure(treasureDataAPIKey, "server_upload_time", appendModelInformation, appendLocaleInformation);
        // Must be set before the loop below, where LogEvent would otherwise put each row back and
        // the loop would never end. StartSession would also return without doing anything.
        isInitialized = true;
        StartSession(database, table);
        while (cachedEvents.TryDequeue(out WarehouseEvent? held)) LogEvent(held);
        SendQueuedEvents();
        // Comes after SendQueuedEvents, which has just set the timer to 15 seconds, so the second
        // upload follows after 3.
        eventFlushTimer = FirstUploadSeconds;
    }

    public void LogEvent(WarehouseEvent row)
    {
        if (!isInitialized)
        {
            cachedEvents.Enqueue(row);
            return;
        }
        // Runs after the event's own columns are in place, so a player column of the same name
        // replaces them.
        dataPopulator?.Invoke(row.eventParams);
        // Covers nulls from the event and from the populator alike. A Dictionary in current .NET
        // allows Remove during its own enumeration, but adding a column here would throw.
        foreach ((string column, object? value) in row.eventParams)
            if (value is null) row.eventParams.Remove(column);
        client.AddEvent(row);
    }

    public void StartSession(string database, string table)
    {
        if (!isInitialized) return;
        string id = client.StartSession(database, table);
        // The first session of a run finds no current id, so the previous session stays the one
        // that LoadData read. If the client returns the same id, the previous session also stays,
        // and only the current date moves on.
        if (currentSessionID is not null && currentSessionID != id) (previousSessionID, previousSessionDate) = (currentSessionID, currentSessionDate);
        (currentSessionID, currentSessionDate) = (id, KDRDateTime.Now);
        // Set once: a date that was loaded is kept.
        if (firstSessionDate == default) firstSessionDate = currentSessionDate;
    }

    public void EndSession(string database, string table)
    {
        if (isInitialized) client.EndSession(database, table);
    }

    public void SendQueuedEvents()
    {
        client.Upload();
        RestartFlushTimer();
    }

    public void RestartFlushTimer() => eventFlushTimer = eventFlushInterval;

    /// <summary>
    /// Can lengthen the wait but never shorten it.
    /// </summary>
    public void ResetFlushTimeTo(float seconds) => eventFlushTimer = Math.Max(eventFlushTimer, seconds);

    /// <summary>The player has taken the consent back.</summary>
    public void Stop()
    {
        isInitialized = false;
        cachedEvents.Clear();
        client.DropBuffer();
    }

    /// <summary>What is current now is previous at the next start.</summary>
    public void SaveData()
    {
        if (currentSessionID is null) return;
        EnginePreferences preferences = EnginePreferences.Current;
        // The stored id shows that this session has been saved already. It is written last, after
        // the dates, so that it isn't there without them.
        if (preferences.GetString(PreviousIdKey) == currentSessionID) return;
        preferences.SetString(FirstDateKey, $"{firstSessionDate.Ticks}");
        preferences.SetString(PreviousDateKey, $"{currentSessionDate.Ticks}");
        preferences.SetString(PreviousIdKey, currentSessionID);
    }

    public void LoadData()
    {
        (firstSessionDate, previousSessionDate) = (ReadDate(FirstDateKey), ReadDate(PreviousDateKey));
        // From here until a session replaces another, this is the last session saved by an earlier
        // run.
        previousSessionID = EnginePreferences.Current.GetString(PreviousIdKey);
    }

    protected override void Update(float seconds)
    {
        // A timer at 0 is at rest, as it is before Initialize. With 0.01 left, a step of 0.02
        // makes it negative, which uploads and sets it to 15 again.
        if (eventFlushTimer > 0 && (eventFlushTimer -= seconds) <= 0) SendQueuedEvents();
    }

    /// <summary>
    /// Hands over what has gathered since the last upload, as no further Update will.
    /// </summary>
    protected override void Destroying() => client.Upload();

    /// <summary>
    /// DateTime throws on ticks outside its range, hence the clamp. Ticks of 0 give the default
    /// date, which StartSession takes as no first session yet and AddSession leaves out of the row.
    /// </summary>
    private static DateTime ReadDate(string key) =>
        new(Math.Clamp(EnginePreferences.Current.GetString(key).ToLong(), 0, DateTime.MaxValue.Ticks));
}
