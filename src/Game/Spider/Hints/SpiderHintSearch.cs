using System.Runtime.CompilerServices;

namespace Game.Spider;

/// <summary>Finds the moves worth showing. A run always moves whole, except where a part of it completes another run.
/// Works on the stack alone, so that a solver can ask it millions of times.</summary>
public ref struct SpiderHintSearch
{
    /// <summary>More moves than any position has.</summary>
    public const int MostMoves = 128;

    private const int MostExtraMoves = 5;

    private readonly ref readonly SpiderBoard board;
    private readonly Span<SpiderMove> moves;
    private readonly TopCards topCards; // no card for an empty column
    private int completions; // they stand first in the list, the last one found at the front
    private int bestMoves;
    private ExtraMoves sameSuit;
    private ExtraMoves otherSuit;
    private ExtraMoves otherSuitRest;

    private SpiderHintSearch(ref readonly SpiderBoard board, Span<SpiderMove> moves)
    {
        this.board = ref board;
        this.moves = moves;
        for (int column = 0; column < board.Columns; column++)
            if (board.Column(column) is [.., var top]) topCards[column] = top;
    }

    /// <summary>Fills in the useful moves, best first, and says how many there are. Deals from the stock don't count.</summary>
    public static int FindUsefulMoves(in SpiderBoard board, Span<SpiderMove> moves)
    {
        var search = new SpiderHintSearch(in board, moves);
        int covered = 0;
        for (int column = 0; column < board.Columns; column++)
        {
            ReadOnlySpan<BoardCard> pile = board.Column(column);
            int run = RunLength(pile);
            if (run < pile.Length) covered++;
            if (run == 0) continue;
            search.FindBestHintMoves(column, run, offersOtherSuits: !RestsOnParent(pile, run), isTapped: false);
        }
        search.AddAdditionalHints();
        if (search.Count == 0 && covered > 0) search.CheckForEmptyStackMove();
        return search.Count;
    }

    /// <summary>The best move for a card that the player tapped, with all cards on it.</summary>
    public static bool TryFindBestMove(in SpiderBoard board, int column, int cardIndex, out SpiderMove best)
    {
        Span<SpiderMove> moves = stackalloc SpiderMove[MostMoves];
        var search = new SpiderHintSearch(in board, moves);
        int group = board.Column(column).Length - cardIndex;
        if (RunLength(board.Column(column)) >= group) search.FindBestHintMoves(column, group, offersOtherSuits: true, isTapped: true);
        search.AddAdditionalHints();
        search.AddMoveToEmptyColumn(column, group);
        best = moves[0];
        return search.Count > 0;
    }

    /// <summary>How many cards at the top of a column can be picked up together.</summary>
    public static int RunLength(ReadOnlySpan<BoardCard> pile)
    {
        if (pile.IsEmpty) return 0;
        int length = 1;
        while (length < pile.Length && !pile[^(length + 1)].IsFaceDown && pile[^length].Continues(pile[^(length + 1)])) length++;
        return length;
    }

    /// <summary>The run lies on a card one rank higher already, of another suit.</summary>
    private static bool RestsOnParent(ReadOnlySpan<BoardCard> pile, int run) =>
        run < pile.Length && !pile[^(run + 1)].IsFaceDown && pile[^(run + 1)].Rank == pile[^run].Rank + 1;

    private readonly int Count => completions + bestMoves;

    private void FindBestHintMoves(int source, int group, bool offersOtherSuits, bool isTapped)
    {
        ReadOnlySpan<BoardCard> pile = board.Column(source);
        BoardCard deepest = pile[^group];
        bool endsWithAce = pile[^1].Rank == (int)KDRCard.Rank.Ace;
        var sameSuitTargets = new Targets();
        var otherSuitTargets = new Targets();

        for (int step = 1, target = source; step < board.Columns; step++)
        {
            if (++target == board.Columns) target = 0;
            BoardCard top = topCards[target];
            bool isParent = top.Rank == deepest.Rank + 1;
            if (top.Suit != deepest.Suit)
            {
                if (isParent && offersOtherSuits) otherSuitTargets.Add(Measure(target), preferBroken: true);
            }
            else if (endsWithAce && StartsWithKing(target))
            {
                int missing = top.Rank - 1;
                bool fits = isTapped ? deepest.Rank == missing : deepest.Rank >= missing;
                if (fits && missing > 0) AddCompletion(new(source, target, missing));
            }
            else if (isParent) sameSuitTargets.Add(Measure(target), preferBroken: false);
        }

        for (int i = 0; i < sameSuitTargets.Count; i++)
        {
            var move = new SpiderMove(source, sameSuitTargets[i].Column, group);
            if (i == sameSuitTargets.Best) Append(move);
            else sameSuit.Add(move);
        }
        for (int i = 0; i < otherSuitTargets.Count; i++)
        {
            var move = new SpiderMove(source, otherSuitTargets[i].Column, group);
            if (i == otherSuitTargets.Best) otherSuit.Add(move);
            else otherSuitRest.Add(move);
        }
    }

    private readonly TargetMeasure Measure(int column) => TargetMeasure.Of(column, board.Column(column));

    private readonly bool StartsWithKing(int column)
    {
        ReadOnlySpan<BoardCard> pile = board.Column(column);
        return pile[^RunLength(pile)].Rank == (int)KDRCard.Rank.King;
    }

    private void AddCompletion(SpiderMove move)
    {
        moves[..Count].CopyTo(moves[1..]);
        moves[0] = move;
        completions++;
    }

    private void Append(SpiderMove move)
    {
        moves[Count] = move;
        bestMoves++;
    }

    private void AddAdditionalHints()
    {
        for (int i = 0; i < sameSuit.Count; i++) Append(sameSuit[i]);
        for (int i = 0; i < otherSuit.Count; i++) Append(otherSuit[i]);
        for (int i = 0; i < otherSuitRest.Count; i++) Append(otherSuitRest[i]);
    }

    /// <summary>A run that rests on its parent would only be sent back there.</summary>
    private void CheckForEmptyStackMove()
    {
        for (int column = 0; column < board.Columns; column++)
        {
            ReadOnlySpan<BoardCard> pile = board.Column(column);
            int run = RunLength(pile);
            if (run == pile.Length || RestsOnParent(pile, run)) continue;
            AddMoveToEmptyColumn(column, run);
            return;
        }
    }

    private void AddMoveToEmptyColumn(int source, int group)
    {
        for (int column = 0; column < board.Columns; column++)
        {
            if (!board.Column(column).IsEmpty) continue;
            Append(new(source, column, group));
            return;
        }
    }

    [InlineArray(10)]
    private struct TopCards
    {
        private BoardCard first;
    }

    /// <summary>What lies in a column that could take a run.</summary>
    private readonly record struct TargetMeasure(int Column, int RunLength, int Groups, int FaceDown)
    {
        public static TargetMeasure Of(int column, ReadOnlySpan<BoardCard> pile)
        {
            int run = SpiderHintSearch.RunLength(pile), groups = 1, faceDown = 0;
            BoardCard previous = pile[^run];
            for (int i = pile.Length - run - 1; i >= 0; i--)
            {
                BoardCard card = pile[i];
                if (card.IsFaceDown)
                {
                    faceDown++;
                    continue;
                }
                if (!previous.Continues(card)) groups++;
                previous = card;
            }
            return new(column, run, groups, faceDown);
        }

        /// <summary>Longer runs on tidier columns are better.</summary>
        public bool IsTidierThan(TargetMeasure other) =>
            RunLength != other.RunLength ? RunLength > other.RunLength
            : Groups != other.Groups ? Groups < other.Groups
            : FaceDown < other.FaceDown;
    }

    private struct Targets
    {
        private Items items;

        public int Count { get; private set; }

        public int Best { get; private set; }

        public readonly TargetMeasure this[int index] => items[index];

        /// <summary>Cards of another suit go where they do the least harm: onto short, broken, deep columns.</summary>
        public void Add(TargetMeasure target, bool preferBroken)
        {
            items[Count] = target;
            if (Count > 0 && (preferBroken ? items[Best].IsTidierThan(target) : target.IsTidierThan(items[Best]))) Best = Count;
            Count++;
        }

        [InlineArray(10)]
        private struct Items
        {
            private TargetMeasure first;
        }
    }

    /// <summary>Moves of lower priority; what finds no room is dropped.</summary>
    private struct ExtraMoves
    {
        private Items items;

        public int Count { get; private set; }

        public readonly SpiderMove this[int index] => items[index];

        public void Add(SpiderMove move)
        {
            if (Count < MostExtraMoves) items[Count++] = move;
        }

        [InlineArray(MostExtraMoves)]
        private struct Items
        {
            private SpiderMove first;
        }
    }
}
