namespace Game.Goals;

/// <summary>What a level of an event asks for besides winning its deal. The events own it and have it judged; its statistics may
/// also have a say in the play.</summary>
public partial class KDRObjectiveGoal : KDRGoal
{
    private const int NoValue = -1;

    /// <summary>What the header calls the number that it shows.</summary>
    public LocString? trackedStatDisplayName { get; set; }

    public string? GetTrackedStatDisplayName() => trackedStatDisplayName?.IsValid() == true ? trackedStatDisplayName.Get() : null;

    /// <summary>Gives a level's values to the statistics that show its progress.</summary>
    public void ImportStatValues(int value, int secondaryValue, string textValue, int objectiveType)
    {
        foreach (KDRGoalStatBase stat in stats.Where(stat => stat.ShouldUseForGoalProgress()))
        {
            (int first, int second) = stat.statValueToUse switch
            {
                KDRGoalStatBase.StatValueSelection.Primary => (value, NoValue),
                KDRGoalStatBase.StatValueSelection.Secondary => (secondaryValue, NoValue),
                _ => (value, secondaryValue),
            };
            stat.ImportStatValueFromDealObjective(first, second, textValue, objectiveType);
        }
    }

    /// <summary>True uses the tap up: the cards aren't moved by the ordinary rule.</summary>
    public virtual bool AttemptOverrideTapToMoveLogic(KDRGameLogic game, KDRTouchCardGroup tapped) =>
        stats.Exists(stat => stat.AttemptOverrideTapToMoveLogic(game, tapped));

    /// <summary>Asked in every frame of a level with a limit of time.</summary>
    public bool CanBeAchievedThisDeal(KDRGameLogic game)
    {
        foreach (KDRGoalStatBase stat in stats)
            if (!stat.CanBeAchievedThisDeal(game)) return false;
        return true;
    }

    public bool IsCardEligibleForQuickPlay(KDRGameLogic game, KDRCard card) =>
        stats.TrueForAll(stat => stat.IsCardEligibleForQuickPlay(game, card));

    /// <summary>Tells every statistic; true when one has reacted.</summary>
    public virtual bool OnCardRevealed(KDRGameLogic game, KDRCard card)
    {
        bool hasReacted = false;
        foreach (KDRGoalStatBase stat in stats) hasReacted |= stat.OnCardRevealed(game, card);
        return hasReacted;
    }

    public virtual List<KDRMoveData>? GetUsefulObjectiveMoves(KDRGameLogic game, List<KDRMoveData> usefulMoves) =>
        stats.Select(stat => stat.GetUsefulObjectiveMoves(game, usefulMoves)).FirstOrDefault(moves => moves is not null);
}

public class SpiderObjectiveGoal : KDRObjectiveGoal;
