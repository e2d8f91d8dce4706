namespace Game.Goals;

/// <summary>A number that only a game of Spider has; any other game leaves it as it is.</summary>
public abstract class SpiderCounterStat : KDRGoalStatInt
{
    protected sealed override int? Measure(KDRGameLogic game) => game is SpiderGameLogic spider ? Measure(spider) : null;

    protected abstract int? Measure(SpiderGameLogic game);

    /// <summary>The word that goes with the target: "run" or "runs".</summary>
    protected string GetNoun(LocKey.Game one, LocKey.Game many) => KDRLocalization.ChooseForm(Math.Max(1, Target), KDRLocalization.Get(one), KDRLocalization.Get(many));
}

public class SpiderGoalStatMoves : KDRGoalStatMoves
{
    public override bool IsFailed() => IsUpperLimit && !IsAchieved();
}

public class SpiderGoalStatTime : KDRGoalStatTime
{
    public bool displayInSeconds { get; set; }
}
