/*
 * Collects table rows in memory and writes them out in one batch when Upload is called. Configure
 * goes first, as it names the upload column and fills the automatic columns that AddEvent copies
 * into each row. StartSession and EndSession add rows of their own, and rows between them carry
 * the session's id.
 */
namespace Game.Online;

/// <summary>The service of tables with typed columns, which takes its rows in batches.</summary>
public interface IWarehouseClient
{
    string DeviceId { get; }

    void Configure(string key, string uploadTimeColumn, bool appendModelInformation, bool appendLocaleInformation);

    /// <summary>Answers the new session's id.</summary>
    string StartSession(string database, string table);

    void EndSession(string database, string table);

    void AddEvent(WarehouseEvent row);

    /// <summary>What fails stays for the next time.</summary>
    void Upload();

    void DropBuffer();
}

/// <param name="onErrorCB">Takes a code and a message.</param>
public sealed record WarehouseEvent(
    string dbName, string tableName, Dictionary<string, object?> eventParams, Action? onSuccessCB = null, Action<string, string>? onErrorCB = null);

public sealed class LocalWarehouseClient : IWarehouseClient
{
    /// <summary>
    /// Bounds the memory used while uploads fail or aren't called.
    /// </summary>
    private const int MostRows = 1000;

    private readonly EventFile file = new("warehouse");
    private readonly List<WarehouseEvent> buffer = [];
    private readonly Dictionary<string, object?> automaticColumns = [];
    private string uploadTimeColumn = "";
    private string? sessionId;

    public string DeviceId => KDRUtil.GetAndroidID();

    public void Configure(string key, string uploadTimeColumn, bool appendModelInformation, bool appendLocaleInformation)
    {
        this.uploadTimeColumn = uploadTimeColumn;
        automaticColumns["td_uuid"] = DeviceId;
        automaticColumns["td_app_ver"] = KDRUtil.versionFull;
        if (appendModelInformation) automaticColumns["td_model"] = KDRUtil.GetDeviceModel();
        if (appendLocaleInformation) automaticColumns["td_locale"] = Stage.Current.Platform.Facts.Language;
    }

    public string StartSession(string database, string table)
    {
        // Set before the row is added, so that the start row carries the new id; EndSession clears
        // it only after adding its row, for the same reason.
        sessionId = Guid.NewGuid().ToString();
        AddEvent(new(database, table, new() { [KDRAnalyticsManager.EventNameColumn] = "start" }));
        return sessionId;
    }

    public void EndSession(string database, string table)
    {
        AddEvent(new(database, table, new() { [KDRAnalyticsManager.EventNameColumn] = "end" }));
        sessionId = null;
    }

    public void AddEvent(WarehouseEvent row)
    {
        // The columns go into the caller's own dictionary, so each row needs a separate one.
        // TryAdd lets a value from the caller win over the automatic one.
        foreach ((string column, object? value) in automaticColumns) row.eventParams.TryAdd(column, value);
        row.eventParams["record_uuid"] = Guid.NewGuid();
        if (sessionId is not null) row.eventParams["td_session_id"] = sessionId;
        // With 1000 rows waiting, the next pushes out the oldest and the count stays at 1000. The
        // lost row's callbacks aren't called.
        if (buffer.Count == MostRows) buffer.RemoveAt(0);
        buffer.Add(row);
    }

    public void Upload()
    {
        if (buffer.Count == 0) return;
        // A copy, because a callback below may add rows, which would break a loop over the buffer
        // itself.
        WarehouseEvent[] rows = [.. buffer];
        // Stamped anew at each attempt, so a row that failed before carries the time of the upload
        // that succeeds.
        foreach (WarehouseEvent row in rows) row.eventParams[uploadTimeColumn] = KDRDateTime.UtcNow.SecondsSinceEpoch();
        bool isWritten = file.WriteAll(
            rows.Select(row => EventFile.Record(("database", row.dbName), ("table", row.tableName), ("columns", row.eventParams))));
        // Cleared before the callbacks run; otherwise a row added by one of them would be lost.
        // After a failure the rows stay, and onErrorCB is called again for each failed attempt.
        if (isWritten) buffer.Clear();
        foreach (WarehouseEvent row in rows)
        {
            if (isWritten) row.onSuccessCB?.Invoke();
            else row.onErrorCB?.Invoke("storage_error", "The rows can't be written");
        }
    }

    /// <summary>
    /// Rows dropped here get neither callback.
    /// </summary>
    public void DropBuffer() => buffer.Clear();
}
