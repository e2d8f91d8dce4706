namespace Game.Spider;

/// <summary>A game of Spider in progress: each card also has its side, and the moves must fit the rules of undoing.</summary>
public sealed class SpiderGameState : KDRGameState
{
    protected override bool KeepsSides => true;

    /// <summary>The stored form of cards that lie on no table.</summary>
    public static string CreateSaveDataCardsString(GameStateCard[] cards) => new SpiderGameState { cards = cards }.CreateSaveDataCardsString();

    /// <summary>Takes all moves back, counting only how many cards each stack has.</summary>
    public override bool CanMovesBeUndone(KDRPlayfield table)
    {
        if (!base.CanMovesBeUndone(table)) return false;
        int[] sizes = Array.ConvertAll(table.allStacks, stack => stack.cards.Count);
        int runs = table.allStacks.Count(stack => stack is SpiderFoundationCardStack && !stack.IsEmpty());
        for (int i = movesStack.Length - 1; i >= 0; i--)
        {
            KDRMoveData move = movesStack[i];
            KDRCardStack from = table.allStacks[move.fromStackIdx], to = table.allStacks[move.toStackIdx];
            bool fits = (move.type == SpiderGameLogic.CHAINED_MOVE_TYPE, from, to) switch
            {
                (true, SpiderStockCardStack, SpiderStockCardStack) => true,
                (true, SpiderFoundationCardStack, SpiderFoundationCardStack) => --runs >= 0,
                (false, SpiderTableauCardStack or SpiderStockCardStack, SpiderTableauCardStack) => TakeBack(move),
                (false, SpiderTableauCardStack, SpiderFoundationCardStack) => TakeBack(move),
                _ => false,
            };
            if (!fits) return false;
        }
        int cardsInRuns = table.allStacks.OfType<SpiderFoundationCardStack>().Sum(foundation => sizes[foundation.stackIndex]);
        return cardsInRuns == runs * SpiderRules.NUM_CARDS_IN_RUN;

        bool TakeBack(KDRMoveData move)
        {
            if (move.numCards < 1 || move.numCards > sizes[move.toStackIdx]) return false;
            sizes[move.toStackIdx] -= move.numCards;
            sizes[move.fromStackIdx] += move.numCards;
            return true;
        }
    }
}
