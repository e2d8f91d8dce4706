using System.Text.Json;
using Game.Goals;

namespace Game.Events;

/// <summary>The objective of a level whose first moves are made for the player, before the cards fly in. Nothing records or
/// counts them.</summary>
public sealed class SpiderDealObjectivePartialSolveGoal : KDRObjectiveGoal
{
    private const int FoundationsHeadStart = 5; // in cards, before the stock

    private static SpiderGameLogic GameLogic => SpiderGameManager.AsGM!.gameLogic;

    /// <summary>A solution that can't be read, or doesn't fit the cards, leaves the deal at its start.</summary>
    public void SkipMoves(string solution, float percentageToSkip)
    {
        if (ReadChecked(solution) is not { } moves) return;
        KDRCardStack[] stacks = GameLogic.playfield.allStacks;
        foreach (KDRMiniMoveData move in moves.Take(TravelSolution.CountMovesToSkip(moves, percentageToSkip))) PerformMove(stacks[move.f], stacks[move.o], move.c);
    }

    /// <summary>The completed runs follow the columns; times in seconds.</summary>
    public void AnimateCardsIntoPosition(float cardTravelTime, float timeBetweenCards, float stockStartDelay)
    {
        float seconds = SpiderGameManager.AsGM!.gameSettings.isReducedAnimationsEnabled ? 0 : cardTravelTime;
        float delay = Math.Max(0, stockStartDelay - FoundationsHeadStart * timeBetweenCards);
        foreach (SpiderFoundationCardStack foundation in GameLogic.foundations)
        {
            foreach (KDRCard card in foundation.cards) GameLogic.AnimateCardIntoPosition(card, showFront: false, seconds, delay);
            foundation.SetMaxCardsVisible();
            delay += timeBetweenCards;
        }
    }

    private static List<KDRMiniMoveData>? ReadChecked(string solution)
    {
        try
        {
            List<KDRMiniMoveData> moves = TravelSolution.Read(solution);
            return TravelSolution.Check(SpiderBoard.Read(GameLogic.tableaus, GameLogic.stock), moves) is null
                ? throw new JsonException("A move doesn't fit the cards.")
                : moves;
        }
        catch (JsonException error)
        {
            KDRLogger.LogError($"Win Partial Deal Objective Error: Failed to parse solution. Reason: {error.Message}");
            return null;
        }
    }

    private static void PerformMove(KDRCardStack from, KDRCardStack to, int numCards)
    {
        MoveCards(from, to, numCards);
        if (SpiderGameLogic.SpiderRunIsPossible(to))
        {
            KDRCardStack foundation = GameLogic.foundations[GameLogic.currentEmptyFoundationIdx];
            for (int i = 0; i < SpiderRules.NUM_CARDS_IN_RUN; i++) MoveCards(to, foundation, 1);
            GameLogic.UpdateCurrentFoundationIndex();
        }
    }

    private static void MoveCards(KDRCardStack from, KDRCardStack to, int numCards)
    {
        foreach (KDRCard card in from.cards[^numCards..])
        {
            from.RemoveAlways(card, handleCardVisibility: false);
            to.AddAlways(card, handleCardVisibility: false);
        }
        AttemptToRevealTopCardInStack(from is SpiderStockCardStack ? to : from);
    }

    // the cards still wait outside the window, where nobody would see them turn
    private static void AttemptToRevealTopCardInStack(KDRCardStack stack) => stack.GetTopCard()?.FlipToSide(KDRCard.Side.Front, animate: false);
}
