using System.Text;
using Game.Spider;

namespace Content.Deals;

/// <summary>The three tables of numbered deals. Every column of a table holds deals of its own difficulty: the easiest,
/// the middle and the hardest of many, as <see cref="HintPlayer"/> finds them.</summary>
internal static class NumberedDeals
{
    private const int Rows = 1000;
    private const int SeedsToMeasure = 4 * Rows;
    private const int GamesForMeasure = 50;
    private const string Header = "game,1 suit unrestricted,1 suit restricted,2 suits unrestricted,2 suits restricted,"
        + "3 suits unrestricted,3 suits restricted,4 suits unrestricted,4 suits restricted";

    public static void Write()
    {
        var columns = new List<int[]>(); // seeds from the easiest to the hardest
        for (int suits = 1; suits <= 4; suits++)
            foreach (bool isRestricted in new[] { false, true }) columns.Add(SortByDifficulty(suits, isRestricted));

        WriteTable("easy", 0, columns, firstPlace: 0);
        WriteTable("normal", 1, columns, firstPlace: (SeedsToMeasure - Rows) / 2);
        WriteTable("hard", 2, columns, firstPlace: SeedsToMeasure - Rows);
    }

    private static int[] SortByDifficulty(int suits, bool isRestricted)
    {
        var player = new HintPlayer(isRestricted);
        var measures = new double[SeedsToMeasure];
        for (int seed = 0; seed < measures.Length; seed++)
        {
            SpiderBoard deal = SpiderBoard.Deal(SpiderRules.Spider, SpiderDeal.CreateOrder(seed, suits, isSpiderette: false));
            measures[seed] = player.AverageOrder(deal, GamesForMeasure, new Random(seed));
        }
        return [.. Enumerable.Range(0, SeedsToMeasure).OrderByDescending(seed => measures[seed])];
    }

    private static void WriteTable(string name, int number, List<int[]> columns, int firstPlace)
    {
        int[][] seeds = [.. columns.Select(column => column[firstPlace..(firstPlace + Rows)].Order().ToArray())];
        var text = new StringBuilder(Header).Append("\r\n");
        for (int row = 0; row < Rows; row++)
            text.Append(number * Rows + row + 1).Append(',').AppendJoin(',', seeds.Select(column => column[row])).Append("\r\n");
        File.WriteAllText($"content/deals/{name}.csv", text.ToString());
    }
}
