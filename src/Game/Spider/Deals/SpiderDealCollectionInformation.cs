using System.Globalization;

namespace Game.Spider;

/// <summary>A numbered deal: its number and the seed for every number of suits, each unrestricted and restricted.</summary>
public sealed record SpiderDealCollectionInformation(int gameId, int[] seeds)
{
    private const int CSV_FIELD_COUNT = 9;

    /// <summary>Null for a line that is no deal.</summary>
    public static SpiderDealCollectionInformation? TryParse(string line)
    {
        string[] fields = line.Split(',');
        if (fields.Length != CSV_FIELD_COUNT) return null;
        var numbers = new int[CSV_FIELD_COUNT];
        for (int i = 0; i < numbers.Length; i++)
            if (!int.TryParse(fields[i], NumberStyles.Integer, CultureInfo.InvariantCulture, out numbers[i])) return null;
        return new(numbers[0], numbers[1..]);
    }

    public int GetSeed(int numSuits, bool unrestrictedDeal)
    {
        int index = 2 * (numSuits - 1) + (unrestrictedDeal ? 0 : 1);
        if (index >= 0 && index < seeds.Length) return seeds[index];
        KDRLogger.LogError("Invalid number of suits");
        return seeds[0];
    }
}
