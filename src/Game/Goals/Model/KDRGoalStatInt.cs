using static Game.Foundation.KDRLogicOperatorBase<int>;

namespace Game.Goals;

/// <summary>A whole number that is compared with a target: what earlier games have locked in, plus the game in play.</summary>
public abstract class KDRGoalStatInt : KDRGoalStatBase
{
    private const string STORED_VALUE_KEY = "StoredValue";
    private const string PENDING_MAX_KEY = "PendingMax";

    private int storedValue;
    private int pendingMaxValue;

    /// <summary>The comparison and the target.</summary>
    public KDRLogicOperatorInt backingLogicalOp { get; set; } = new() { logicOp = LogicalOperators.GreaterThanOrEqual, storedRhs = 1 };

    /// <summary>"three" instead of "3".</summary>
    public bool useWrittenOutNumber { get; set; }

    /// <summary>The latest value of the game counts, not its highest.</summary>
    public bool ignoreMaxValue { get; set; }

    public override int progressMaxVal => Target;

    public override int progressCurVal => GetTotalTrackedValues();

    protected int Target => backingLogicalOp.storedRhs;

    /// <summary>The target is a limit that the player has to stay below.</summary>
    protected bool IsUpperLimit => backingLogicalOp.logicOp is LogicalOperators.LessThan or LogicalOperators.LessThanOrEqual;

    public int GetTotalTrackedValues() => storedValue + pendingMaxValue;

    public void SetPendingValue(int value) => pendingMaxValue = ignoreMaxValue ? value : Math.Max(pendingMaxValue, value);

    public void ResetPendingProgress() => pendingMaxValue = 0;

    public void LockInMaxValueIntoStored()
    {
        storedValue += pendingMaxValue;
        ResetPendingProgress();
    }

    public override bool Evaluate(KDRGameLogic game)
    {
        if (Measure(game) is { } value) SetPendingValue(value);
        return IsAchieved();
    }

    public override bool IsAchieved() => backingLogicalOp.Evaluate(GetTotalTrackedValues());

    public override void ResetGoalStatProgress() => storedValue = pendingMaxValue = 0;

    public override void EvaluateGameDealt() => ResetPendingProgress();

    public override void GameOver()
    {
        if (isProgressive) LockInMaxValueIntoStored();
        else ResetGoalStatProgress();
    }

    public override void SuspendGoalProgressIfNeeded() => GameOver();

    /// <summary>The game in play was locked in when it was suspended, and must not count twice.</summary>
    public override void ResumeSuspendedGoalProgressIfNeeded()
    {
        if (!isProgressive)
        {
            ResetGoalStatProgress();
            return;
        }
        ResetPendingProgress();
        if (RunningGame is { } game) Evaluate(game);
        storedValue = Math.Max(0, storedValue - pendingMaxValue);
    }

    public override void ImportStatValueFromDealObjective(int value) => backingLogicalOp.storedRhs = value;

    public override void GetDescriptionFormatParams(List<string> parameters) =>
        parameters.Add(useWrittenOutNumber ? KDRLocalization.GetWrittenOutFormForInt(Target, lowerCase: true) : Target.ToDelimitedString());

    public override void LoadMyData(KDRIStorageReader reader)
    {
        storedValue = reader.GetInt(STORED_VALUE_KEY, 0);
        pendingMaxValue = reader.GetInt(PENDING_MAX_KEY, 0);
    }

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetInt(STORED_VALUE_KEY, storedValue);
        writer.SetInt(PENDING_MAX_KEY, pendingMaxValue);
    }

    internal override KDRGoalStatBase CopyForPlayer()
    {
        var copy = (KDRGoalStatInt)base.CopyForPlayer();
        copy.backingLogicalOp = new() { logicOp = backingLogicalOp.logicOp, storedRhs = Target };
        return copy;
    }

    /// <summary>The value of the game in play; null leaves the last one. It runs at every move and allocates nothing.</summary>
    protected virtual int? Measure(KDRGameLogic game) => null;
}
