namespace Game.Goals;

/// <summary>What a record of Spider's undo stack stands for.</summary>
internal enum MoveKind { ColumnMove, TurnOver, RowMarker, RowCard, RunMarker, RunCard }

/// <summary>The moves that haven't been taken back, newest first. A marker stands before the cards of its row or run, so the walk
/// meets it after them.</summary>
internal struct MoveHistory(SpiderGameLogic game)
{
    private readonly int firstFoundation = game.Rules.FirstFoundationIndex, stock = game.Rules.StockIndex;
    private Stack<KDRMoveData>.Enumerator records = game.logicStateBase.moveDataStack.GetEnumerator();

    public (MoveKind Kind, int Cards) Current { get; private set; }

    public static int Count(SpiderGameLogic game, MoveKind wanted)
    {
        int count = 0;
        foreach ((MoveKind kind, _) in new MoveHistory(game))
            if (kind == wanted) count++;
        return count;
    }

    public readonly MoveHistory GetEnumerator() => this;

    public bool MoveNext()
    {
        if (!records.MoveNext()) return false;
        Current = (KindOf(records.Current), records.Current.numCards);
        return true;
    }

    private readonly MoveKind KindOf(KDRMoveData move)
    {
        bool isMarker = move.type == SpiderGameLogic.CHAINED_MOVE_TYPE;
        if (move.fromStackIdx == stock) return isMarker ? MoveKind.RowMarker : MoveKind.RowCard;
        if (move.toStackIdx >= firstFoundation) return isMarker ? MoveKind.RunMarker : MoveKind.RunCard;
        return move.fromStackIdx == move.toStackIdx ? MoveKind.TurnOver : MoveKind.ColumnMove;
    }
}
