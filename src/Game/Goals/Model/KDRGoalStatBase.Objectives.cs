namespace Game.Goals;

// As part of an event's objective, a statistic takes its target from the level and may have a say in the play.
public abstract partial class KDRGoalStatBase
{
    public virtual void ImportStatValueFromDealObjective(int value) { }

    public virtual void ImportStatValueFromDealObjective(int value, int secondaryValue, string textValue) =>
        ImportStatValueFromDealObjective(value);

    public virtual void ImportStatValueFromDealObjective(int value, int secondaryValue, string textValue, int objectiveType) =>
        ImportStatValueFromDealObjective(value, secondaryValue, textValue);

    public virtual bool CanBeAchievedThisDeal(KDRGameLogic game) => true;

    public virtual bool IsCardEligibleForQuickPlay(KDRGameLogic game, KDRCard card) => CanBeAchievedThisDeal(game);

    /// <summary>True takes the tap away from the ordinary rule.</summary>
    public virtual bool AttemptOverrideTapToMoveLogic(KDRGameLogic game, KDRTouchCardGroup tapped) => false;

    /// <summary>Null without a suggestion.</summary>
    public virtual List<KDRMoveData>? GetUsefulObjectiveMoves(KDRGameLogic game, List<KDRMoveData> usefulMoves) => null;

    /// <summary>Answers whether the statistic has reacted.</summary>
    public virtual bool OnCardRevealed(KDRGameLogic game, KDRCard card) => false;
}
