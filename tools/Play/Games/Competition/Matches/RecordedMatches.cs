using Game.CardGame;
using Game.Competition;
using Game.Spider;

namespace Play;

/// <summary>Makes opponents out of the shipped solutions of one-suit Spider: each plays his deal's solution at his own pace.</summary>
/// <param name="book">The text of the file with those deals.</param>
public sealed class RecordedMatches(string book)
{
    public static readonly string BookFile = SpiderWinnableDeal.GetFileName(SpiderRules.Spider, numSuits: 1);

    private const int MatchesInReply = 3;
    private const float ShortestThinking = 2.5f, LongestThinking = 5;

    private static readonly string[] Names = ["Mirela", "Osk", "Tamsin", "Jory", "", "Noor", "Pell"];

    // the first lines are kept for the daily challenges
    private readonly string[] deals = book.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)[Game.Daily.DealBook.Challenges..];
    private int served;

    public KDRMultiplayerGhostMatches Next() => new() { matches = [.. Enumerable.Range(0, MatchesInReply).Select(_ => Record(Interlocked.Increment(ref served)))] };

    private KDRMultiplayerGhostMatch Record(int id)
    {
        SpiderRules rules = SpiderRules.Spider;
        SpiderWinnableDeal deal = SpiderWinnableDeal.TryParse(deals[id % deals.Length])!;
        List<KDRDealBase.CardRankSuit> order = SpiderDeal.CreateOrder(deal.seed, numSuits: 1, isSpiderette: false);
        List<KDRMoveData> moves = [.. Play(SpiderSolution.Read(SpiderSolution.Write(SpiderBoard.Deal(rules, order), deal.moves), rules)!, new Random(id))];
        return new()
        {
            matchId = id,
            opponentDisplayName = Names[id % Names.Length],
            deckString = string.Concat(order.Select(card => card.ToEncodedString())),
            playTime = moves[^1].gameplayTimestamp,
            source = "winning",
            platform = "android",
            opponentMiniMoves = KDRMoveData.ToMiniMoveData(moves),
        };
    }

    /// <summary>Adds what a played game records and a solution doesn't: times, and each turned card as a move onto its own column.</summary>
    private static IEnumerable<KDRMoveData> Play(List<KDRMoveData> solution, Random random)
    {
        SpiderRules rules = SpiderRules.Spider;
        int[] cards = new int[rules.StockIndex + 1], faceDown = new int[rules.StockIndex + 1];
        foreach ((int column, bool isFaceUp) in Enumerable.Range(0, rules.CardsInColumns).Select(rules.PlaceOf))
        {
            cards[column]++;
            if (!isFaceUp) faceDown[column]++;
        }
        float seconds = 0;
        foreach (KDRMoveData move in solution)
        {
            (int from, int to) = (move.fromStackIdx, move.toStackIdx);
            bool isDecision = to < rules.Columns && (from < rules.Columns || to == 0);
            if (isDecision) seconds += float.Lerp(ShortestThinking, LongestThinking, random.NextSingle());
            yield return new(from, to, move.numCards, seconds);
            cards[from] -= move.numCards;
            cards[to] += move.numCards;
            if (faceDown[from] == 0 || cards[from] > faceDown[from]) continue;
            faceDown[from]--;
            yield return new(from, from, 1, seconds);
        }
    }
}
