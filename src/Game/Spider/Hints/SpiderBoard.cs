using System.Buffers.Binary;
using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Game.Spider;

/// <summary>A whole position as a small value that is copied instead of undone. It plays by the rules of the table:
/// completed runs leave by themselves and uncovered cards turn over.</summary>
public struct SpiderBoard
{
    private const int AllCards = 104;
    private const int MostColumns = 10;

    private CardArray cards; // column after column, each from its bottom card; then the stock with its top card last
    private EndArray ends; // where each column ends; the stock lies between the last column and stockEnd
    private byte stockEnd;

    private SpiderBoard(int columns) => Columns = (byte)columns;

    public byte Columns { get; }

    public byte RunsCompleted { get; private set; }

    public readonly int StockCount => stockEnd - ends[Columns - 1];

    /// <summary>Every card has left for the foundations.</summary>
    public readonly bool IsWon => stockEnd == 0;

    /// <summary>Equal positions have equal ones, and others practically never.</summary>
    public readonly ulong Fingerprint
    {
        get
        {
            const ulong Mixer = 0x9E3779B97F4A7C15;
            ReadOnlySpan<byte> columnEnds = ends;
            ulong hash = Mix(Mix(0, BinaryPrimitives.ReadUInt16LittleEndian(columnEnds[8..])), BinaryPrimitives.ReadUInt64LittleEndian(columnEnds));
            foreach (ulong eightCards in MemoryMarshal.Cast<BoardCard, ulong>((ReadOnlySpan<BoardCard>)cards)) hash = Mix(hash, eightCards);
            return hash;

            static ulong Mix(ulong hash, ulong next)
            {
                hash = (hash ^ next) * Mixer;
                return hash ^ hash >> 32;
            }
        }
    }

    /// <summary>A deal as it lies on the table before the first move. The order must hold all cards of the game.</summary>
    public static SpiderBoard Deal(SpiderRules rules, IReadOnlyList<KDRDealBase.CardRankSuit> order)
    {
        var board = new SpiderBoard(rules.Columns);
        for (int column = 0; column < rules.Columns; column++)
        {
            for (int i = 0; i < rules.CardsInColumns; i++)
            {
                (int target, bool isFaceUp) = rules.PlaceOf(i);
                if (target == column) board.cards[board.stockEnd++] = new(order[i].rank, order[i].suit, !isFaceUp);
            }
            board.ends[column] = board.stockEnd;
        }
        for (int i = rules.CardsInColumns + rules.StockCards - 1; i >= rules.CardsInColumns; i--)
            board.cards[board.stockEnd++] = new(order[i].rank, order[i].suit, isFaceDown: true);
        return board;
    }

    /// <summary>The position that lies in the given stacks.</summary>
    public static SpiderBoard Read(ReadOnlySpan<SpiderTableauCardStack> columns, KDRCardStack stock)
    {
        var board = new SpiderBoard(columns.Length);
        for (int column = 0; column < columns.Length; column++)
        {
            board.Append(columns[column].cards);
            board.ends[column] = board.stockEnd;
        }
        board.Append(stock.cards);
        return board;
    }

    /// <summary>From the bottom card to the top one.</summary>
    [UnscopedRef]
    public readonly ReadOnlySpan<BoardCard> Column(int column) => ((ReadOnlySpan<BoardCard>)cards)[StartOf(column)..ends[column]];

    public readonly bool HasEmptyColumn()
    {
        for (int column = 0; column < Columns; column++)
            if (StartOf(column) == ends[column]) return true;
        return false;
    }

    /// <summary>How many cards lie on their neighbour of the same suit.</summary>
    public readonly int CountJoinedCards()
    {
        int joined = 0;
        for (int column = 0; column < Columns; column++)
        {
            ReadOnlySpan<BoardCard> pile = Column(column);
            for (int i = 1; i < pile.Length; i++)
                if (!pile[i - 1].IsFaceDown && pile[i].Continues(pile[i - 1])) joined++;
        }
        return joined;
    }

    /// <summary>Whether the top cards form one run that the other column takes.</summary>
    public readonly bool CanMove(SpiderMove move)
    {
        if (move.From == move.To || move.From >= Columns || move.To >= Columns) return false;
        ReadOnlySpan<BoardCard> from = Column(move.From), to = Column(move.To);
        if (move.Cards == 0 || move.Cards > from.Length) return false;

        ReadOnlySpan<BoardCard> group = from[^move.Cards..];
        if (group[0].IsFaceDown) return false;
        for (int i = 1; i < group.Length; i++)
            if (!group[i].Continues(group[i - 1])) return false;
        return to.IsEmpty || to[^1].Rank == group[0].Rank + 1;
    }

    /// <summary>Whether the move shows the face of a hidden card.</summary>
    public readonly bool TurnsCard(SpiderMove move) => Column(move.From)[..^move.Cards] is [.., { IsFaceDown: true }];

    /// <summary>The move must be allowed.</summary>
    public void Play(SpiderMove move)
    {
        if (move.IsDeal) DealRow();
        else Move(move);
    }

    private void Move(SpiderMove move)
    {
        Span<BoardCard> all = cards;
        Span<BoardCard> moved = stackalloc BoardCard[move.Cards];
        int from = ends[move.From], to = ends[move.To], count = move.Cards;
        all[(from - count)..from].CopyTo(moved);
        if (move.From < move.To)
        {
            all[from..to].CopyTo(all[(from - count)..]);
            moved.CopyTo(all[(to - count)..]);
            for (int column = move.From; column < move.To; column++) ends[column] -= move.Cards;
        }
        else
        {
            all[to..(from - count)].CopyTo(all[(to + count)..]);
            moved.CopyTo(all[to..]);
            for (int column = move.To; column < move.From; column++) ends[column] += move.Cards;
        }
        TurnTopCard(move.From);
        CompleteRun(move.To);
    }

    private void DealRow()
    {
        int dealt = Math.Min(Columns, StockCount);
        SpiderBoard before = this;
        ReadOnlySpan<BoardCard> old = before.cards;
        Span<BoardCard> all = cards;
        for (int column = dealt - 1; column >= 0; column--)
        {
            // the cards that follow this column's new top card make room for those dealt up to here
            int start = before.StartOf(column), end = before.ends[column];
            old[start..end].CopyTo(all[(start + column)..]);
            all[end + column] = old[before.stockEnd - 1 - column].FaceUp;
            ends[column] = (byte)(end + column + 1);
        }
        int rest = before.ends[dealt - 1];
        old[rest..(before.stockEnd - dealt)].CopyTo(all[(rest + dealt)..]);
        for (int column = dealt; column < Columns; column++) ends[column] += (byte)dealt;
        for (int column = 0; column < dealt; column++) CompleteRun(column);
    }

    private void CompleteRun(int column)
    {
        ReadOnlySpan<BoardCard> pile = Column(column);
        if (pile.Length < SpiderRules.NUM_CARDS_IN_RUN || pile[^1].Rank != (int)KDRCard.Rank.Ace) return;
        for (int i = 2; i <= SpiderRules.NUM_CARDS_IN_RUN; i++)
            if (pile[^i].IsFaceDown || !pile[^(i - 1)].Continues(pile[^i])) return;

        Span<BoardCard> all = cards;
        all[ends[column]..stockEnd].CopyTo(all[(ends[column] - SpiderRules.NUM_CARDS_IN_RUN)..]);
        for (int i = column; i < Columns; i++) ends[i] -= SpiderRules.NUM_CARDS_IN_RUN;
        stockEnd -= SpiderRules.NUM_CARDS_IN_RUN;
        all[stockEnd..].Clear(); // equal positions are equal in every byte
        RunsCompleted++;
        TurnTopCard(column);
    }

    private void TurnTopCard(int column)
    {
        int top = ends[column] - 1;
        if (top >= StartOf(column)) cards[top] = cards[top].FaceUp;
    }

    private void Append(List<KDRCard> pile)
    {
        foreach (KDRCard card in pile) cards[stockEnd++] = new(card.rank, card.suit, card.sideShown == KDRCard.Side.Back);
    }

    private readonly int StartOf(int column) => column == 0 ? 0 : ends[column - 1];

    [InlineArray(AllCards)]
    private struct CardArray
    {
        private BoardCard first;
    }

    [InlineArray(MostColumns)]
    private struct EndArray
    {
        private byte first;
    }
}
