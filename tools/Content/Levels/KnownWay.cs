using Game.Spider;

namespace Content.Levels;

/// <summary>What lies on the table after each move of a deal's known solution.</summary>
internal sealed class KnownWay
{
    private readonly List<TableCount> tables = [];
    private readonly int movesBeforeRow;

    public KnownWay(SpiderWinnableDeal deal, int suits)
    {
        SpiderBoard board = Start = SpiderBoard.Deal(SpiderRules.Spider, SpiderDeal.CreateOrder(deal.seed, suits, isSpiderette: false));
        movesBeforeRow = deal.moves.TakeWhile(move => !move.IsDeal).Count();
        foreach (SpiderMove move in deal.moves)
        {
            board.Play(move);
            tables.Add(TableCount.Of(board));
        }
    }

    public SpiderBoard Start { get; }

    /// <summary>Infinite when the solution never gets there.</summary>
    public double MovesUntil(Aim aim, int wanted)
    {
        int index = tables.FindIndex(table => aim.Count(table) >= wanted);
        return index >= 0 && (aim.UsesStock || index < movesBeforeRow) ? index + 1 : double.PositiveInfinity;
    }
}
