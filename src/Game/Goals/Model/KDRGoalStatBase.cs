namespace Game.Goals;

/// <summary>Measures one side of the play for a goal, and says whether its own condition is met.</summary>
public abstract partial class KDRGoalStatBase : KDRISaveable
{
    /// <summary>Which of the values of an event's level the statistic takes.</summary>
    public enum StatValueSelection { Primary, Secondary, Both }

    /// <summary>The same in a template and in its copies.</summary>
    public string name
    {
        get => field ?? GetType().Name;
        set;
    }

    /// <summary>What a game has reached carries over into the next one.</summary>
    public bool isProgressive { get; set; }

    /// <summary>Drives the goal's progress bar although it isn't progressive.</summary>
    public bool useStatProgress { get; set; }

    public StatValueSelection statValueToUse { get; set; } = StatValueSelection.Both;

    /// <summary>Is saved although it isn't progressive.</summary>
    public bool saveGoalStatData { get; set; }

    public bool RuntimeInstance { get; private set; }

    public virtual int progressMaxVal => 0;

    public virtual int progressCurVal => 0;

    public virtual bool requiresPostMoveEvaluation => false;

    public virtual bool canEvaluateAtAnyPoint => !requiresPostMoveEvaluation;

    /// <summary>For statistics that are asked without being handed the game.</summary>
    protected static KDRGameLogic? RunningGame => KDRGameManagerBase.instance?.gameLogicBase;

    public bool HasSaveData() => saveGoalStatData || isProgressive;

    public bool ShouldUseForGoalProgress() => isProgressive || useStatProgress;

    /// <summary>The template itself is saved, too: whether its goal may be offered depends on when it was.</summary>
    public virtual bool RemembersOffers => false;

    /// <summary>Asked of the template: false keeps its goal from being offered.</summary>
    public virtual bool RequirementsForAllowingGoalMet() => true;

    /// <summary>Once for each new copy: fixes what depends on the player or on chance.</summary>
    public virtual void DetermineDynamicGoalInfo() { }

    public virtual void ResetGoalStatProgress() { }

    public virtual void EvaluateGameDealt() { }

    /// <summary>Measures, then answers whether the condition is met.</summary>
    public virtual bool Evaluate(KDRGameLogic game) => IsAchieved();

    public virtual bool EvaluateGameWin(KDRGameLogic game) => Evaluate(game);

    public virtual bool EvaluateGameLoss(KDRGameLogic game, bool isReplayingSameDeal) => EvaluateGameLoss(game);

    public virtual bool EvaluateGameLoss(KDRGameLogic game) => Evaluate(game);

    /// <summary>A game has ended without achieving the goal.</summary>
    public virtual void GameOver() { }

    public virtual bool IsAchieved() => false;

    public virtual bool IsFailed() => false;

    public virtual void SuspendGoalProgressIfNeeded() { }

    public virtual void ResumeSuspendedGoalProgressIfNeeded() { }

    public virtual int GetGoalStatCurrentProgress() => progressCurVal;

    public virtual int GetGoalStatMaxProgress() => progressMaxVal;

    /// <summary>Appends what fills the placeholders of the goal's text: nothing, one value or several.</summary>
    public virtual void GetDescriptionFormatParams(List<string> parameters) { }

    public virtual void GetDescriptionFormatParamsForAnalytics(List<string> parameters) => GetDescriptionFormatParams(parameters);

    public bool GetRequiredDealDescription(out KDRDealDescription description)
    {
        description = GetRequiredDeal() ?? new(KDRDealBase.Type.Invalid, "");
        return description.dealType != KDRDealBase.Type.Invalid;
    }

    public virtual void LoadMyData(KDRIStorageReader reader) => WarnOfMissingOverride(nameof(LoadMyData));

    public virtual void SaveMyData(KDRIStorageWriter writer) => WarnOfMissingOverride(nameof(SaveMyData));

    internal virtual KDRGoalStatBase CopyForPlayer()
    {
        var copy = (KDRGoalStatBase)MemberwiseClone();
        copy.RuntimeInstance = true;
        return copy;
    }

    /// <summary>Null when any deal will do.</summary>
    protected virtual KDRDealDescription? GetRequiredDeal() => null;

    private static void WarnOfMissingOverride(string operation) =>
        KDRLogger.LogWarning($"KDRStatBase.{operation}() - empty base class implementation called. The stat should override the "
            + "KDRISaveable interface and not call the base class");
}
