using System.Text;
using Game.Spider;

namespace Content.Deals;

/// <summary>The three tables of numbered deals, taken from the book of winnable ones. Every column of a table holds deals of
/// its own difficulty: the easiest, the middle and the hardest of the book, as <see cref="HintPlayer"/> finds them. A number
/// gives the same cards under both dealing rules.</summary>
internal static class NumberedDeals
{
    private const int Rows = 1000;
    private const int GamesForMeasure = 50;
    private const string Header = "game,1 suit unrestricted,1 suit restricted,2 suits unrestricted,2 suits restricted,"
        + "3 suits unrestricted,3 suits restricted,4 suits unrestricted,4 suits restricted";

    public static void Write()
    {
        int[][] bySuits = [.. Enumerable.Range(1, 4).Select(SortByDifficulty)];
        WriteTable("easy", firstGame: 1, [.. bySuits.Select(seeds => seeds[..Rows])]);
        WriteTable("normal", firstGame: Rows + 1, [.. bySuits.Select(seeds => seeds.AsSpan((seeds.Length - Rows) / 2, Rows).ToArray())]);
        WriteTable("hard", firstGame: 2 * Rows + 1, [.. bySuits.Select(seeds => seeds[^Rows..])]);
    }

    /// <summary>The seeds of all winnable deals, the easiest first.</summary>
    private static int[] SortByDifficulty(int suits)
    {
        int[] seeds = [.. new WinnableDeals(SpiderRules.Spider, suits).Deals.Select(deal => deal.seed)];
        if (seeds.Length < 3 * Rows) throw new InvalidOperationException($"{3 * Rows} winnable deals with {suits} suits are needed first");
        var player = new HintPlayer(isRestricted: true);
        return [.. seeds.OrderByDescending(seed => player.AverageOrder(DealOf(seed, suits), GamesForMeasure, new Random(seed)))];
    }

    private static SpiderBoard DealOf(int seed, int suits) =>
        SpiderBoard.Deal(SpiderRules.Spider, SpiderDeal.CreateOrder(seed, suits, isSpiderette: false));

    private static void WriteTable(string name, int firstGame, int[][] bySuits)
    {
        foreach (int[] seeds in bySuits) Array.Sort(seeds); // a table doesn't get harder from row to row
        var text = new StringBuilder(Header).Append("\r\n");
        for (int row = 0; row < Rows; row++)
            text.Append(firstGame + row).Append(',').AppendJoin(',', bySuits.Select(seeds => $"{seeds[row]},{seeds[row]}")).Append("\r\n");
        File.WriteAllText($"content/deals/{name}.csv", text.ToString());
    }
}
