using System.Globalization;
using System.Text;

namespace Game.Spider;

/// <summary>A deal with a known way to win, which holds under every dealing rule. As text it is one line: the seed, a
/// space, then the moves in the notation of <see cref="SpiderSolution"/>, but with a single M for a row from the stock and
/// without the completed runs.</summary>
public sealed record SpiderWinnableDeal(int seed, IReadOnlyList<SpiderMove> moves)
{
    private const char Row = 'M';

    /// <summary>The shipped file with all deals of one kind, one in each line.</summary>
    public static string GetFileName(SpiderRules rules, int numSuits) =>
        $"deals/winnable/{(rules == SpiderRules.Spiderette ? "spiderette" : "spider")}-{numSuits}.txt";

    /// <summary>Null for a line that holds no deal.</summary>
    public static SpiderWinnableDeal? TryParse(string line)
    {
        int space = line.IndexOf(' ');
        if (space < 0 || !int.TryParse(line.AsSpan(0, space), CultureInfo.InvariantCulture, out int seed)) return null;
        var moves = new List<SpiderMove>();
        for (int i = space + 1; i < line.Length; i++)
        {
            if (line[i] == Row) moves.Add(SpiderMove.Deal);
            else if (i + 2 < line.Length && TryParseMove(line.AsSpan(i, 3)) is { } move)
            {
                moves.Add(move);
                i += 2;
            }
            else return null;
        }
        return new(seed, moves);
    }

    public override string ToString()
    {
        var text = new StringBuilder().Append(seed).Append(' ');
        foreach (SpiderMove move in moves)
        {
            if (move.IsDeal) text.Append(Row);
            else text.Append(move.From).Append(move.To).Append(SpiderSolution.CharacterOf(move.Cards));
        }
        return text.ToString();
    }

    private static SpiderMove? TryParseMove(ReadOnlySpan<char> text)
    {
        int cards = SpiderSolution.CardNumCharToIndex(text[2]);
        return char.IsAsciiDigit(text[0]) && char.IsAsciiDigit(text[1]) && cards > 0 ? new(text[0] - '0', text[1] - '0', cards) : null;
    }

    /// <summary>The deal with its solution, ready to be played or shown.</summary>
    public SpiderDeal CreateDeal(KDRDealBase.Type type, DateTime date, SpiderRules rules, int numSuits, bool isUnrestricted)
    {
        var deal = new SpiderDeal(type, date, rules.LayoutId, numSuits, isUnrestricted) { gameId = seed };
        deal.cardOrderList.AddRange(SpiderDeal.CreateOrder(seed, numSuits, deal.isSpiderette));
        deal.solution = SpiderSolution.Write(SpiderBoard.Deal(rules, deal.cardOrderList), moves);
        return deal;
    }
}
