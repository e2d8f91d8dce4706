namespace Game.CardGame;

/// <summary>What the player's games have led to: records by key, and four counters for the whole life of the game.</summary>
public abstract partial class KDRStatistics : KDRISaveable
{
    /// <summary>Counts the rewarded videos in the whole life of the game.</summary>
    public const string STAT_LIFETIME_RV_WATCHED = "LifetimeRVWatched";

    private const int ManyGames = 5000;

    private readonly Dictionary<string, Record> recordsByKey = [];

    protected KDRStatistics() => Add(new CumulativeRecord(STAT_LIFETIME_RV_WATCHED));

    public IReadOnlyDictionary<string, Record> records => recordsByKey;

    public int numGamesEverStarted { get; protected set; }

    public int numGamesEverWon { get; protected set; }

    public int numGamesEverLost { get; protected set; }

    public long numGamesReplayed { get; protected set; }

    /// <summary>Null when there is no such record, or when it is of another kind.</summary>
    public T? GetRecord<T>(string key) where T : Record => recordsByKey.GetValueOrDefault(key) as T;

    public CumulativeRecord? GetCumulativeRecord(string key) => GetRecord<CumulativeRecord>(key);

    /// <summary>How many decimals players see: the share is more exact when there are many games.</summary>
    public static int GetWinPercentagePrecisionForGames(int games) => games < ManyGames ? 2 : 4;

    /// <summary>Forgets everything but the counters.</summary>
    public void ResetAllRecords() => ResetAllRecordsWithExceptions(null);

    public virtual void ResetAllRecordsWithExceptions(IReadOnlySet<string>? keysToKeep)
    {
        foreach (Record record in recordsByKey.Values)
            if (keysToKeep?.Contains(record.key) != true) record.Reset();
    }

    public virtual void ResetGamesPlayed() => numGamesEverStarted = 0;

    public virtual void CopyRecord(string fromKey, string toKey)
    {
        if (GetRecord<Record>(fromKey) is { } from && GetRecord<Record>(toKey) is { } to) to.Copy(from);
        else KDRLogger.LogError($"****** Failed to copy stat from [{fromKey}] to [{toKey}]");
    }

    public virtual void UpdateGameStartedStatistics(KDRDealBase deal, bool isReplay) => numGamesEverStarted++;

    public abstract void UpdateGameLostStatistics(KDRDealBase deal, KDRGameLogicState game);

    public abstract KDRGameWonResult UpdateGameWonStatistics(KDRDealBase deal, KDRGameLogicState game, int score);

    /// <summary>The columns that go with every event to the warehouse.</summary>
    public virtual void AddPlayerStatsToDictionary(Dictionary<string, object?> columns) =>
        columns.TryAdd("stat_RV_watched", GetCumulativeRecord(STAT_LIFETIME_RV_WATCHED)?.value ?? 0);

    public virtual void SaveMyData(KDRIStorageWriter writer)
    {
        foreach (Record record in recordsByKey.Values) record.SaveMyData(writer);
        writer.SetInt("NumGamesEverPlayed", numGamesEverStarted);
        writer.SetInt("NumGamesEverWon", numGamesEverWon);
        writer.SetInt("NumGamesEverLost", numGamesEverLost);
        writer.SetLong("NumGamesReplayed", numGamesReplayed);
    }

    public virtual void LoadMyData(KDRIStorageReader reader)
    {
        foreach (Record record in recordsByKey.Values) record.LoadMyData(reader);
        numGamesEverStarted = reader.GetInt("NumGamesEverPlayed", 0);
        numGamesEverWon = reader.GetInt("NumGamesEverWon", 0);
        numGamesEverLost = reader.GetInt("NumGamesEverLost", 0);
        numGamesReplayed = reader.GetLong("NumGamesReplayed", 0);
    }

    protected void Add(Record record) => recordsByKey.Add(record.key, record);
}
