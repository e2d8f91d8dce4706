/*
 * Finds the seed behind a deal's number and picks random numbers by difficulty. DoFirstUpdate
 * starts reading one file per difficulty in the background, and every lookup goes through tables,
 * which waits for that reading to end. Before DoFirstUpdate there are no tables, so lookups fail
 * with their fallback values.
 */
using System.Text;

namespace Game.Spider;

/// <summary>The deals that players know by number, in three tables by difficulty.</summary>
public sealed class SpiderNumberedDealsManager : KDRSingletonManagerBehaviour<SpiderNumberedDealsManager>
{
    private const int NoGameId = -1;

    // in the order in which a number is looked for; each table in the order of its file
    private Task<OrderedDictionary<int, SpiderDealCollectionInformation>[]>? reading;

    /// <summary>
    /// The values serve as indexes into the tables, and their names in lower case as file names:
    /// Easy reads deals/easy.csv.
    /// </summary>
    public enum DealDifficulty { Easy, Normal, Hard }

    /// <summary>
    /// Result blocks the caller until all files are read, and throws if reading failed.
    /// </summary>
    private OrderedDictionary<int, SpiderDealCollectionInformation>[] tables => reading?.Result ?? [];

    public override void DoFirstUpdate() => reading = Stage.Platform.InBackground(() => Array.ConvertAll(Enum.GetValues<DealDifficulty>(), ReadTable));

    public int GetSeedForGameId(int gameId, int numSuits, bool unrestrictedDeal)
    {
        if (GetDealCollectionInformationForGameId(gameId) is { } deal) return deal.GetSeed(numSuits, unrestrictedDeal);
        KDRLogger.LogError($"Unable to find seed for argGameId={gameId}. Using random seed instead.");
        return Stage.Random.Next();
    }

    public SpiderDealCollectionInformation? GetDealCollectionInformationForGameId(int gameId)
    {
        // A number found in several tables counts for the first, so Easy goes before Hard.
        foreach (var table in tables)
            if (table.TryGetValue(gameId, out SpiderDealCollectionInformation? deal)) return deal;
        return null;
    }

    /// <summary>-1 when there is no such difficulty, or its table has no deals.</summary>
    public int GetRandomGameId(DealDifficulty difficulty)
    {
        // The pattern also rules out an empty table, where GetAt would have no entry to return.
        if (tables.GetIndexOrDefault((int)difficulty) is { Count: > 0 } table) return table.GetAt(Stage.Random.Next(table.Count)).Key;
        KDRLogger.LogError($"Unable to get a game id due to bad configuration. Using gameId={NoGameId} instead.");
        return NoGameId;
    }

    private OrderedDictionary<int, SpiderDealCollectionInformation> ReadTable(DealDifficulty difficulty)
    {
        OrderedDictionary<int, SpiderDealCollectionInformation> table = [];
        byte[]? file = Stage.Platform.Files.ReadContent($"deals/{difficulty.ToString().ToLowerInvariant()}.csv");
        if (file is null or { Length: 0 })
        {
            KDRLogger.LogError("SpiderNumberedDealsManager csv asset is either missing or empty");
            return table;
        }
        // Lines must end in "\r\n", otherwise the whole text counts as the header. Lines that
        // don't parse are passed over, and of a repeated number the first stays.
        foreach (string line in Encoding.UTF8.GetString(file).Split("\r\n").Skip(1)) // after the header
            if (SpiderDealCollectionInformation.TryParse(line) is { } deal) table.TryAdd(deal.gameId, deal);
        return table;
    }
}
