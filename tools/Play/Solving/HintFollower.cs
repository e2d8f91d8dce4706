using Game.Spider;

namespace Play;

/// <summary>Always does what the first hint says, and deals when no other is left.</summary>
/// <param name="isRestricted">No row may be dealt while a column is empty: he fills it with any card.</param>
/// <param name="takesAnyCard">Also where the hint has a certain one in mind, but says that any will do.</param>
public sealed class HintFollower(bool isRestricted, Random random, bool takesAnyCard = false)
{
    private readonly SpiderMove[] hints = new SpiderMove[SpiderHintSearch.MostMoves], legal = new SpiderMove[SpiderLegalMoves.Most];
    private readonly HashSet<ulong> seen = [];
    private readonly Stack<SpiderMove> latest = [];

    /// <summary>To a table that he had before, which would go on for ever.</summary>
    public bool HasComeBack { get; private set; }

    /// <summary>Until the game is won, he is told that there are no useful moves left, or he has come back.</summary>
    public SpiderBoard Play(SpiderBoard board)
    {
        seen.Clear();
        latest.Clear();
        HasComeBack = false;
        while (!board.IsWon && ChooseMove(in board) is { } move)
        {
            int runs = board.RunsCompleted;
            bool isForGood = move.IsDeal || board.TurnsCard(move);
            seen.Add(board.Fingerprint);
            board.Play(move);
            HasComeBack = seen.Contains(board.Fingerprint);
            if (HasComeBack) break;
            if (isForGood || board.RunsCompleted > runs) latest.Clear();
            else latest.Push(move);
        }
        return board;
    }

    private SpiderMove? ChooseMove(in SpiderBoard board)
    {
        bool canDeal = board.StockCount > 0;
        if (SpiderGuide.FindUsefulMoves(in board, latest, canDeal, hints) > 0)
            return takesAnyCard && canDeal && board.Column(hints[0].To).IsEmpty ? FillColumn(board) ?? hints[0] : hints[0];
        if (!canDeal) return null;
        return isRestricted ? FillColumn(board) ?? SpiderMove.Deal : SpiderMove.Deal;
    }

    /// <summary>Not with a card that has just left the column.</summary>
    private SpiderMove? FillColumn(SpiderBoard board)
    {
        SpiderMove[] fillings =
        [
            .. legal[..SpiderLegalMoves.Find(in board, legal)].Where(move =>
            {
                SpiderBoard next = board;
                next.Play(move);
                return board.Column(move.To).IsEmpty && !seen.Contains(next.Fingerprint);
            }),
        ];
        return fillings.Length == 0 ? null : fillings[random.Next(fillings.Length)];
    }
}
