/*
 * Creates the records, builds their keys and answers questions about them. The constructor crosses
 * the table of kinds with deal types, modes and numbers of suits, so that the updates and repairs
 * find a record for each key they build. Loading fills the records first and then repairs them.
 * The getters read single records by key, without adding anything up.
 */
namespace Game.Spider;

/// <summary>Each number is kept for all games together, and for each kind of deal, number of suits and game mode.</summary>
public sealed partial class SpiderStatistics : KDRStatistics
{
    /// <summary>
    /// Bounds both the records created here and the sums made in RecalculateGlobalStatistics. A
    /// deal with more suits would have keys without records.
    /// </summary>
    private const int MostSuits = 4;

    /// <summary>
    /// The type made here must fit the one that the updates ask GetRecord for. It also decides
    /// which extreme is kept: the worst score is a minimum, the worst time a maximum. The names
    /// become part of the stored keys, so a renamed one no longer matches older saves.
    /// </summary>
    private static readonly (string Name, Func<string, Record> Create)[] Kinds =
    [
        ("wins", key => new CumulativeRecord(key)),
        ("losses", key => new CumulativeRecord(key)),
        ("replays", key => new CumulativeRecord(key)),
        ("gamesDealt", key => new CumulativeRecord(key)),
        ("bestTime", key => new MinimumTimeRecord(key)),
        ("avgTime", key => new AverageTimeRecord(key)),
        ("fewestMoves", key => new MinimumRecord(key)),
        ("winsNoUndo", key => new CumulativeRecord(key)),
        ("currWinStreak", key => new IntRecord(key)),
        ("bestWinStreak", key => new MaximumRecord(key)),
        ("winsNoHints", key => new CumulativeRecord(key)),
        ("worstTime", key => new MaximumTimeRecord(key)),
        ("mostMoves", key => new MaximumRecord(key)),
        ("worstScore", key => new MinimumRecord(key)),
        ("averageHints", key => new AverageRecord(key)),
        ("averageUndos", key => new AverageRecord(key)),
        ("averageMoves", key => new AverageRecord(key)),
        ("totalTime", key => new CumulativeTimeRecord(key)),
        ("bestScore", key => new MaximumRecord(key)),
        ("averageScore", key => new AverageRecord(key)),
    ];

    /// <summary>Which game's statistics the player saw last.</summary>
    public bool isSpiderette { get; set; }

    public SpiderStatistics()
    {
        Add(new IntRecord("1Thru4Streak")); // comes with statistics of older editions
        // Seventeen records for each kind: the total, two deal types, two modes, and four numbers
        // of suits for each mode and for both together.
        foreach ((string name, Func<string, Record> create) in Kinds)
        {
            Add(create(name));
            Add(create(GetStatKeyForDealType(isWinning: false, name)));
            Add(create(GetStatKeyForDealType(isWinning: true, name)));
            foreach (string mode in new[] { name, GetStatKeyForGameMode(name, false), GetStatKeyForGameMode(name, true) })
            {
                // The plain name was added above; here it only serves to build the keys by number
                // of suits.
                if (mode != name) Add(create(mode));
                for (int suits = 1; suits <= MostSuits; suits++) Add(create(GetStatKeyForSuitNum(suits, mode)));
            }
        }
    }

    public static string GetStatKeyForSuitNum(int numSuits, string key) => $"{key}_{numSuits}_suit";

    /// <summary>
    /// "_spiderette" contains "_spider", so a search for the shorter suffix finds both modes. The
    /// repair therefore looks for the longer one.
    /// </summary>
    public static string GetStatKeyForGameMode(string key, bool isSpiderette) => key + (isSpiderette ? "_spiderette" : "_spider");

    /// <summary>
    /// The mode comes before the suits, as in the constructor: bestScore_spiderette_4_suit. The
    /// other way round there would be no such record.
    /// </summary>
    public static string GetStatKeyForSuitNumAndGameMode(int numSuits, string key, bool isSpiderette) =>
        GetStatKeyForSuitNum(numSuits, GetStatKeyForGameMode(key, isSpiderette));

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        SaveRepairs(writer);
        writer.SetBool("StatisticsMenuIsSpiderette", isSpiderette);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        base.LoadMyData(reader);
        isSpiderette = reader.GetBool("StatisticsMenuIsSpiderette", false);
        // Must follow the base call, because the repair works on loaded values. Without a game
        // manager the pattern is false, and the save is not treated as imported.
        Repair(reader, isImported: KDRGameManagerBase.instance is { isMigratedNativeUser: true });
    }

    /// <summary>For the deal's mode and number of suits; 0 before the first win.</summary>
    public int GetBestScore(SpiderDeal deal) => ValueFor(deal, "bestScore");

    public int GetBestTime(SpiderDeal deal) => ValueFor(deal, "bestTime");

    public int GetBestMoves(SpiderDeal deal) => ValueFor(deal, "fewestMoves");

    /// <summary>In both modes together.</summary>
    public int GetNumGamesWonByNumSuits(int numSuits) => ValueOf(GetStatKeyForSuitNum(numSuits, "wins"));

    public int GetNumGamesLostByNumSuits(int numSuits) => ValueOf(GetStatKeyForSuitNum(numSuits, "losses"));

    /// <summary>
    /// Narrower than the new-best flags of a won game, which cover both modes: a win can beat the
    /// best score shown here without being flagged.
    /// </summary>
    private int ValueFor(SpiderDeal deal, string name) =>
        ValueOf(GetStatKeyForSuitNumAndGameMode(deal.numSuits, name, deal.isSpiderette));

    /// <summary>
    /// A key without a record counts as 0 instead of failing.
    /// </summary>
    private int ValueOf(string key) => GetRecord<SingleIntRecord>(key)?.value ?? 0;
}
