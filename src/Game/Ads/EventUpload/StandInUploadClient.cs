/*
 * Collects events in memory and writes them to a file in batches, in place of an upload. InitZQES
 * must come first with a database name, as AddEvent and UploadEvents do nothing before it.
 * AddEvent starts an upload by itself once enough events wait, and the listener hears how each
 * attempt ended.
 */
using System.Text.Json.Nodes;

namespace Game.Ads;

/// <summary>Writes into the player's folder what the service would have uploaded.</summary>
public sealed class StandInUploadClient : IZQES_Client
{
    private readonly EventFile file = new("uploads");
    private readonly List<JsonObject> waiting = [];
    private IZQES_Listener? listener;
    private string endpoint = "";
    private string? database; // null before the start
    private int maxCacheSize;

    public void SetEndpoint(string endpoint) => this.endpoint = endpoint;

    public void EnableAutoUploadEvents(int maxCacheSize) => this.maxCacheSize = maxCacheSize;

    public bool IsAutoUploadEventsEnabled() => maxCacheSize > 0;

    public void InitZQES(string database, string table, string appName)
    {
        // An empty name leaves the earlier state, so a client that wasn't started stays inactive.
        if (database.Length == 0) KDRLogger.LogError("ZQES: InitZQES() FAILED");
        else this.database = database;
    }

    public void SetCallback(IZQES_Listener listener) => this.listener = listener;

    public void AddEvent(IReadOnlyDictionary<string, object> values, string table)
    {
        if (database is null) return;
        foreach ((string key, object value) in values)
        {
            // Checks all values before anything is queued, so a refused event leaves no half
            // record behind.
            if (value is not (string or int or long or float or double or bool))
                throw new ArgumentException($"\"{key}\" is a {value.GetType().Name}, which can't be uploaded", nameof(values));
        }
        waiting.Add(EventFile.Record(("endpoint", endpoint), ("database", database), ("table", table), ("values", values.ToDictionary())));
        // With a size of 3 the third event starts the upload. If that fails, the events stay, and
        // each further one tries again.
        if (IsAutoUploadEventsEnabled() && waiting.Count >= maxCacheSize) UploadEvents();
    }

    public void StartSession(string table) => AddEvent(new Dictionary<string, object> { ["session"] = "start" }, table.ToLowerInvariant());

    public void EndSession(string table) => AddEvent(new Dictionary<string, object> { ["session"] = "end" }, table.ToLowerInvariant());

    public void UploadEvents()
    {
        if (database is null) return;
        if (!file.WriteAll(waiting))
        {
            listener?.FireEventDidFail();
            return;
        }
        // Emptied only after a successful write, and before the listener is told, so that an
        // upload started from the callback doesn't write the same events twice.
        waiting.Clear();
        listener?.FireEventDidSuccess();
    }
}
