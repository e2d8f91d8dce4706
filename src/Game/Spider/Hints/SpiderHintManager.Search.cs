namespace Game.Spider;

public sealed partial class SpiderHintManager
{
    private readonly SpiderMove[] found = new SpiderMove[SpiderHintSearch.MostMoves];
    private readonly List<KDRMoveData> moves = [];

    public bool HasUsefulMoves => FindUsefulMoves() > 0;

    /// <summary>Best first; deals from the stock are not among them. The list is valid until the next call.</summary>
    public override List<KDRMoveData> GetUsefulMovesList()
    {
        moves.Clear();
        int count = FindUsefulMoves();
        for (int i = 0; i < count; i++) moves.Add(AsMoveData(found[i], 0));
        return moves;
    }

    /// <summary>Where a tapped card goes, with all cards on it; null when it has no place to go.</summary>
    public KDRMoveData? GetBestMove(KDRCard tapped)
    {
        if (!gameLogic.IsGameInProgress() || tapped.myStack is not SpiderTableauCardStack column) return null;
        int cardIndex = column.GetCardIndex(tapped);
        SpiderBoard board = ReadTable();
        return SpiderHintSearch.TryFindBestMove(in board, column.stackIndex, cardIndex, out SpiderMove best)
            ? AsMoveData(best, gameLogic.gameplayTime) : null;
    }

    /// <summary>Tells every column where its movable run begins, and marks it.</summary>
    public void SetupTableauGroups()
    {
        foreach (SpiderTableauCardStack column in gameLogic.tableaus) SetSingleTableauHighlights(column);
    }

    public void SetSingleTableauHighlights(SpiderTableauCardStack column)
    {
        SetSingleTableauGroup(column);
        ColorTableauCards(column);
    }

    public static void SetSingleTableauGroup(SpiderTableauCardStack column)
    {
        int start = Math.Max(0, column.cards.Count - 1);
        while (start > 0 && column.CanRemove(column.cards[start - 1])) start--;
        column.SetCardGroupStartIndex(start);
    }

    private int FindUsefulMoves()
    {
        if (!gameLogic.IsGameInProgress()) return 0;
        SetupTableauGroups();
        SpiderBoard board = ReadTable();
        return SpiderGuide.FindUsefulMoves(in board, LatestMoves, gameLogic.HasCardsToDeal, found);
    }

    /// <summary>What was played since the last row, turned card or completed run, the newest move first.</summary>
    private IEnumerable<SpiderMove> LatestMoves => gameLogic.logicStateBase.moveDataStack
        .TakeWhile(move => move.fromStackIdx != move.toStackIdx && Math.Max(move.fromStackIdx, move.toStackIdx) < gameLogic.tableaus.Length)
        .Select(move => new SpiderMove(move.fromStackIdx, move.toStackIdx, move.numCards));

    private SpiderBoard ReadTable() => SpiderBoard.Read(gameLogic.tableaus, gameLogic.stock);

    private static KDRMoveData AsMoveData(SpiderMove move, float timestamp) => new(move.From, move.To, move.Cards, timestamp);
}
