using System.Text;

namespace Game.Spider;

/// <summary>The text form of a known way to win. Every three characters are one move: from, to, number of cards. A row
/// from the stock is one move for each column, a completed run thirteen single ones to a foundation.</summary>
public static class SpiderSolution
{
    private const int CharactersPerMove = 3;
    private const char Stock = 'M';

    /// <summary>The moves, or null when the text is empty or names something that this game doesn't have.</summary>
    public static List<KDRMoveData>? Read(string text, SpiderRules rules)
    {
        if (text.Length == 0 || text.Length % CharactersPerMove != 0) return null;
        var moves = new List<KDRMoveData>(text.Length / CharactersPerMove);
        for (int i = 0; i < text.Length; i += CharactersPerMove)
        {
            int from = StackCharToIndex(text[i], rules), to = StackCharToIndex(text[i + 1], rules), cards = CardNumCharToIndex(text[i + 2]);
            if (from < 0 || to < 0 || cards < 0) return null;
            moves.Add(new(from, to, cards, timestamp: -1));
        }
        return moves;
    }

    /// <summary>Plays the moves on the board, which must allow them, and writes them down.</summary>
    public static string Write(SpiderBoard board, IEnumerable<SpiderMove> moves)
    {
        var text = new StringBuilder();
        foreach (SpiderMove move in moves)
        {
            int runsBefore = board.RunsCompleted;
            if (move.IsDeal)
            {
                for (int column = 0; column < Math.Min(board.Columns, board.StockCount); column++)
                    text.Append(Stock).Append(column).Append(1);
            }
            else text.Append(move.From).Append(move.To).Append(CharacterOf(move.Cards));

            SpiderBoard before = board;
            board.Play(move);
            for (int run = runsBefore; run < board.RunsCompleted; run++)
            {
                int column = ColumnOfRun(before, board, move, run - runsBefore);
                for (int card = 0; card < SpiderRules.NUM_CARDS_IN_RUN; card++)
                    text.Append(column).Append((char)('A' + run)).Append(1);
            }
        }
        return text.ToString();
    }

    // after a move the run left the column moved to; after a deal each column that got shorter gave one
    private static int ColumnOfRun(in SpiderBoard before, in SpiderBoard after, SpiderMove move, int number)
    {
        if (!move.IsDeal) return move.To;
        int column = 0;
        while (after.Column(column).Length >= before.Column(column).Length || number-- > 0) column++;
        return column;
    }

    private static int StackCharToIndex(char character, SpiderRules rules) => character switch
    {
        >= '0' and <= '9' when character - '0' < rules.Columns => character - '0',
        >= 'A' and <= 'H' when character - 'A' < rules.Foundations => rules.FirstFoundationIndex + character - 'A',
        Stock => rules.StockIndex,
        _ => -1,
    };

    internal static int CardNumCharToIndex(char character) => character switch
    {
        >= '0' and <= '9' => character - '0',
        >= 'A' and <= 'H' => character - 'A' + 10,
        _ => -1,
    };

    internal static char CharacterOf(int number) => (char)(number < 10 ? '0' + number : 'A' + number - 10);
}
