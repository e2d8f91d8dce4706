namespace Game.CardGame;

// One game counts in several records. Each update takes their keys and answers for each of them; a key without a record of
// the right kind is skipped.
public partial class KDRStatistics
{
    /// <summary>The records of a name in which this deal counts.</summary>
    public virtual string[] GetKeysForDeal(KDRDealBase deal, string name) =>
        [name, GetStatKeyForDealType(isWinning: deal.CanViewShowMeHowToWin(), name), $"{name}_layout_{deal.layoutId}"];

    /// <summary>Answers the new totals.</summary>
    public int[] UpdateCumulativeRecord(int amount, string[] keys) => Array.ConvertAll(keys, key => GetCumulativeRecord(key)?.Update(amount) ?? 0);

    /// <summary>Answers where the value is a new best.</summary>
    public bool[] UpdateMinMaxRecord(int value, string[] keys) => Array.ConvertAll(keys, key => GetRecord<MinMaxRecord>(key)?.Update(value) ?? false);

    /// <summary>Answers the new averages.</summary>
    public float[] UpdateAverageRecord(int value, string[] keys) => Array.ConvertAll(keys, key => GetRecord<AverageRecord>(key)?.Update(value) ?? 0);

    /// <summary>Answers the new sums.</summary>
    public int[] UpdateRecentValuesRecord(int value, string[] keys) =>
        Array.ConvertAll(keys, key => GetRecord<RecentValuesRecord>(key)?.Update(value) ?? 0);

    public void UpdateIntRecord(int value, string[] keys)
    {
        foreach (string key in keys) GetRecord<IntRecord>(key)?.SetValue(value);
    }

    public void IncrementAllRecentValuesRecord(int delta, string[] keys)
    {
        foreach (string key in keys) GetRecord<RecentValuesRecord>(key)?.IncrementAll(delta);
    }

    public void RemoveLastRecentValuesRecord(string[] keys)
    {
        foreach (string key in keys) GetRecord<RecentValuesRecord>(key)?.RemoveLast();
    }

    protected static string GetStatKeyForDealType(bool isWinning, string key) => $"{key}_deal_{(isWinning ? "winning" : "random")}";
}
