using Game.CardGame;
using Game.Spider;

namespace Play;

/// <summary>Brings a game to its end but for one move.</summary>
public static class AlmostWonGame
{
    private static readonly KDRMoveData LastMove = new(1, 0, 1, 0);

    /// <summary>The last ace lies beside the run that it completes.</summary>
    public static void Lay(SpiderGameLogic logic)
    {
        SpiderPlayfield table = logic.playfield;
        table.ClearAllStacks();
        KDRCard[][] runs = [.. table.deck.myCards.Chunk(SpiderRules.NUM_CARDS_IN_RUN)]; // each from the ace to the king
        int home = logic.foundations.Length - 1;
        for (int i = 0; i < runs.Length; i++)
        {
            KDRCardStack place = i < home ? logic.foundations[i] : i == home ? logic.tableaus[0] : table.unusedCards;
            foreach (KDRCard card in i == home ? runs[i].Reverse() : runs[i])
            {
                card.FlipToSide(KDRCard.Side.Front, animate: false);
                bool isLastAce = i == home && card.rank == KDRCard.Rank.Ace;
                (isLastAce ? logic.tableaus[1] : place).AddAlways(card, handleCardVisibility: false);
            }
        }
        table.PositionAllCards();
    }

    public static void Win(SpiderGameLogic logic) => logic.HandleMoveMade(LastMove);
}
