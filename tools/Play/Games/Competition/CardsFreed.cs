using Game.Spider;

namespace Play;

/// <summary>What the games against others are scored by.</summary>
public static class CardsFreed
{
    private const int FaceDownAtFirst = 44, AllCards = 104;

    /// <summary>The cards that were turned, and those that have left for the foundations.</summary>
    public static int In(SpiderBoard board)
    {
        int freed = FaceDownAtFirst + AllCards - board.StockCount;
        for (int column = 0; column < board.Columns; column++)
            foreach (BoardCard card in board.Column(column)) freed -= card.IsFaceDown ? 2 : 1;
        return freed;
    }
}
