/*
 * Feeds goals from numbers that the game already keeps: Measure reads moves, undos, hints or play
 * time, while the score is taken from the result of a win. These classes keep no count of their
 * own; the target and the check against it come from KDRGoalStatInt.
 */
namespace Game.Goals;

// Statistics that read one of the counters that every card game has.

public class KDRGoalStatMoves : KDRGoalStatInt
{
    public bool countUndosAsMoves { get; set; } = true;

    /// <summary>
    /// With an upper limit of, say, 100 moves, the goal stays possible only while it is achieved.
    /// Otherwise further moves can still reach the target.
    /// </summary>
    public override bool CanBeAchievedThisDeal(KDRGameLogic game) => !IsUpperLimit || IsAchieved();

    protected override int? Measure(KDRGameLogic game) =>
        countUndosAsMoves ? game.GetLogicStateForGoal().movesMade : game.totalMovesMadeNoUndos;
}

/// <summary>Help that the player has used. "Without undo" needs no number in its text.</summary>
public abstract class HelpUsedStat : KDRGoalStatInt
{
    public bool ignoreDescriptionFormatParameter { get; set; }

    public override void GetDescriptionFormatParams(List<string> parameters)
    {
        if (!ignoreDescriptionFormatParameter) base.GetDescriptionFormatParams(parameters);
    }
}

public class KDRGoalStatUndos : HelpUsedStat
{
    protected override int? Measure(KDRGameLogic game) => game.GetLogicStateForGoal().undosUsed;
}

public class KDRGoalStatHints : HelpUsedStat
{
    protected override int? Measure(KDRGameLogic game) => game.GetLogicStateForGoal().hintsUsed;
}

/// <summary>The target is in seconds.</summary>
public class KDRGoalStatTime : KDRGoalStatInt
{
    public bool displayInMinutes { get; set; }

    public bool displayAsTimeSpan { get; set; }

    public override bool IsFailed() => IsUpperLimit && !IsAchieved();

    public override void GetDescriptionFormatParams(List<string> parameters)
    {
        // Whole minutes only: a target of 90 gives 1. displayAsTimeSpan takes precedence and
        // formats the full seconds.
        int number = displayInMinutes ? Target / (int)TimeSpan.SecondsPerMinute : Target;
        parameters.Add(displayAsTimeSpan ? KDRLocalization.ToTimeString(Target)
            : useWrittenOutNumber ? KDRLocalization.GetWrittenOutFormForInt(number, lowerCase: true)
            : number.ToString(KDRLocalization.currentCulture));
    }

    /// <summary>
    /// The fraction is cut off: 59.9 seconds measure as 59.
    /// </summary>
    protected override int? Measure(KDRGameLogic game) => (int)game.gameplayTime;
}

/// <summary>Only the score of a won game counts.</summary>
public class KDRGoalStatScore : KDRGoalStatInt
{
    public override bool EvaluateGameWin(KDRGameLogic game)
    {
        // Set before the base call, so that the score is already pending when the win is
        // evaluated. Without a result nothing is set.
        if (game.gameWonResultBase is { } result) SetPendingValue(result.score);
        return base.EvaluateGameWin(game);
    }
}
