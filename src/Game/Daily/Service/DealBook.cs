using System.Collections.Concurrent;
using System.Globalization;
using System.Text;

namespace Game.Daily;

/// <summary>The shipped winnable deals. The first lines of Spider's files are kept for the daily challenges, so that ordinary
/// play gives none away and a longer book changes no day. A file is read when it is first needed.</summary>
/// <param name="readContent">Answers a shipped file, or null.</param>
public sealed class DealBook(Func<string, byte[]?> readContent)
{
    /// <summary>A little more than five years.</summary>
    public const int Challenges = 1830;

    /// <summary>Ordinary deals are numbered from 1, challenges from here.</summary>
    public const int FirstChallengeId = 1_000_000;

    private readonly ConcurrentDictionary<string, (byte[] Text, Range[] Lines)> files = [];

    /// <summary>Each line has the share of its tries in which a simple player wins the deal in the same line of the book.</summary>
    public static string GetWinRatesFileName(int numSuits) => $"deals/winnable/spiderette-{numSuits}-rates.txt";

    public static int GetChallengeId(DateOnly day) => FirstChallengeId + day.DayNumber % Challenges;

    public int CountOrdinaryDeals(SpiderRules rules, int numSuits) =>
        Math.Max(0, Read(SpiderWinnableDeal.GetFileName(rules, numSuits)).Lines.Length - KeptLines(rules));

    /// <summary>Null for a number that the book doesn't have.</summary>
    public KDRWinDealParserResult? GetDeal(SpiderRules rules, int numSuits, int gameId)
    {
        int line = gameId >= FirstChallengeId ? gameId - FirstChallengeId : KeptLines(rules) + gameId - 1;
        if (gameId < 1 || SpiderWinnableDeal.TryParse(GetLine(SpiderWinnableDeal.GetFileName(rules, numSuits), line)) is not { } entry) return null;

        bool isSpiderette = rules == SpiderRules.Spiderette;
        List<KDRDealBase.CardRankSuit> order = SpiderDeal.CreateOrder(entry.seed, numSuits, isSpiderette);
        var deal = new KDRWinDealParserResult
        {
            gameId = gameId,
            layout = rules.LayoutId,
            deck = string.Concat(order.Take(rules.CardsInColumns + rules.StockCards).Select(ToServerText)),
            solution = SpiderSolution.Write(SpiderBoard.Deal(rules, order), entry.moves),
        };
        if (isSpiderette && float.TryParse(GetLine(GetWinRatesFileName(numSuits), line), CultureInfo.InvariantCulture, out float rate))
            deal.extraKeyValues["win_rate"] = rate.ToString(CultureInfo.InvariantCulture);
        return deal;
    }

    private static int KeptLines(SpiderRules rules) => rules == SpiderRules.Spider ? Challenges : 0;

    // the exchange of two suits is its own reverse
    private static string ToServerText(KDRDealBase.CardRankSuit card) =>
        (card with { suit = SpiderDeal.ConvertSuitFromServer((int)card.suit) }).ToEncodedString();

    private string GetLine(string path, int line)
    {
        (byte[] text, Range[] lines) = Read(path);
        return line < lines.Length ? Encoding.ASCII.GetString(text.AsSpan(lines[line])).TrimEnd() : "";
    }

    private (byte[] Text, Range[] Lines) Read(string path) => files.GetOrAdd(path, _ =>
    {
        byte[] text = readContent(path) ?? [];
        List<Range> lines = [];
        foreach (Range line in text.AsSpan().Split((byte)'\n'))
            if (line.Start.Value < line.End.Value) lines.Add(line);
        return (text, [.. lines]);
    });
}
