/*
 * Holds a reply's contents on their way from the parser to the deal that is built from them. The
 * parser passes single values to UpdateWithKeyValue as text and adds entries directly to the
 * boards that GetLeaderboardForKey returns. DealReplyWriter goes the other way and reads the same
 * members to write a reply.
 */
using System.Globalization;
using System.Text;
using static Game.Daily.KDRWinDealLeaderboard;

namespace Game.Daily;

/// <summary>One deal as the server has told it.</summary>
public class KDRWinDealParserResult
{
    /// <summary>
    /// These are the names on the wire, which the parser and the writer share; a server must use
    /// the same ones.
    /// </summary>
    public const string ScoresKey = "scores", MovesKey = "bestmoves", FirstPlaysKey = "firstplayscores";

    /// <summary>
    /// Stays -1 until an "id" is read, which is how the parser notices that there was none.
    /// </summary>
    public int gameId { get; set; } = -1;

    /// <summary>An encoded order, with the server's numbers for the suits.</summary>
    public string deck { get; set; } = "";

    public int layout { get; set; }

    public string solution { get; set; } = "";

    public KDRWinDealLeaderboard scoreLeaderboard { get; init; } = new(LeaderboardType.BestScore);

    public KDRWinDealLeaderboard movesLeaderboard { get; init; } = new(LeaderboardType.BestMoves);

    public KDRWinDealLeaderboard firstPlayLeaderboard { get; init; } = new(LeaderboardType.FirstPlay);

    /// <summary>
    /// Takes each key that UpdateWithKeyValue doesn't know, such as the "win_rate" that SpiderDeal
    /// reads for Spiderette.
    /// </summary>
    public Dictionary<string, string> extraKeyValues { get; } = [];

    /// <summary>The deal-type index. It isn't in the reply: whoever has asked sets it.</summary>
    public int gameTypeId { get; set; } = -1;

    public virtual void UpdateWithKeyValue(string key, string value)
    {
        // Keys are case-sensitive, so "Deck" would end up among the extras. If a key comes twice,
        // the later value replaces the earlier one.
        switch (key)
        {
            case "id": gameId = NumberOrZero(value); break;
            case "layout": layout = NumberOrZero(value); break;
            case "deck": deck = value; break;
            case "solution": solution = value; break;
            default: extraKeyValues[key] = value; break;
        }
    }

    /// <summary>
    /// Returns the board itself, so entries added to it belong to this result. Null also tells the
    /// parser that an element is not a board.
    /// </summary>
    public KDRWinDealLeaderboard? GetLeaderboardForKey(string key) => key switch
    {
        ScoresKey => scoreLeaderboard,
        MovesKey => movesLeaderboard,
        FirstPlaysKey => firstPlayLeaderboard,
        _ => null,
    };

    public override string ToString()
    {
        var text = new StringBuilder($"[KDRWinDealParserResult\n  Id = {gameId}\n  Deck = {deck}\n  Solution = {solution}");
        AppendBoard("\n  Best scores", scoreLeaderboard);
        AppendBoard("\n  Best moves", movesLeaderboard);
        AppendBoard("\n  Best firstplays", firstPlayLeaderboard);
        text.Append("\n  Extras =").AppendJoin("", extraKeyValues.Select(extra => $"\n    {extra.Key} = {extra.Value}"));
        return text.Append(']').ToString();

        void AppendBoard(string title, KDRWinDealLeaderboard board) => text.Append(title).AppendJoin("",
            board.entries.Select(entry => $"\n    Name:{entry.name} Score:{entry.score} Time:{entry.time} Moves:{entry.moves}"));
    }

    /// <summary>
    /// Too large a number counts as unreadable: "3000000000" gives 0.
    /// </summary>
    private static int NumberOrZero(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : 0;
}
