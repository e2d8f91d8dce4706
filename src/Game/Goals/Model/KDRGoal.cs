using System.Text.Json.Serialization;

namespace Game.Goals;

/// <summary>A small task that is judged against the player's deals. It is achieved when all its statistics are.
/// Templates come from the content; the player only ever holds copies of them.</summary>
public partial class KDRGoal : KDRISaveable, KDRIWeightedItem
{
    private const string GOAL_STATUS = "Status";
    private const string NUM_GAMES_COMPLETED_WHILE_IN_PROGRESS_KEY = "NumGamesWhileInProg";
    private const string GOAL_EASED = "GoalEased";
    private const string IS_EXTRA_GOAL = "IsExtraGoal";

    private GoalState state;

    /// <summary>The numbers are stored.</summary>
    public enum GoalState
    {
        New,
        InProgress,

        /// <summary>Every statistic is met; the next won game pays it.</summary>
        Achieved,

        /// <summary>Paid, but the player hasn't seen that yet.</summary>
        Awarded,
        AwardedAndSeen,
    }

    public enum GoalDifficulty { Easy, Medium, Hard }

    /// <summary>A saved goal finds its template by it, so it never changes.</summary>
    public string name { get; set; } = "";

    public int goalID { get; set; }

    /// <summary>Its placeholders are filled by the statistics, in their order.</summary>
    public LocString locDisplayFormatString { get; set; } = new(LocKey.Game.INVALID_KEY);

    /// <summary>In the order in which they are judged and saved.</summary>
    public List<KDRGoalStatBase> stats { get; set; } = [];

    public GoalDifficulty difficulty { get; set; }

    /// <summary>Games that the player must have won before the goal is offered.</summary>
    public int gamesUntilAvailable { get; set; }

    public int minExpRequired { get; set; }

    /// <summary>Below 1 for a goal that is offered with any experience.</summary>
    public int maxExpRequired { get; set; }

    public virtual int weight { get; set; } = 100;

    public int xpAwarded { get; set; }

    public int extraXpBonus { get; set; }

    /// <summary>Judged when a move's cards have moved, instead of when the move is recorded.</summary>
    public bool onlyEvaluatePostMovePerformed { get; set; }

    public bool onlyEvaluateOnGameOver { get; set; }

    public bool showProgressBar { get; set; }

    public bool canBeExtraGoal { get; set; }

    public bool isExtraGoal { get; set; }

    /// <summary>Easier than its slot, because the player has skipped goals.</summary>
    public bool isEased { get; set; }

    public int numGamesCompletedWhileInProgress { get; set; }

    /// <summary>False for templates.</summary>
    public bool RuntimeInstance { get; private set; }

    [JsonIgnore]
    public KDREvent<KDRGoal> onGoalStateChanged { get; private set; } = new();

    public GoalState currentGoalState
    {
        get => state;
        set
        {
            if (state == value) return;
            state = value;
            onGoalStateChanged.Trigger(this);
        }
    }

    public bool isProgressive => stats.Exists(stat => stat.isProgressive);

    /// <summary>The experience that the goal pays in the slot it sits in.</summary>
    public int Reward => xpAwarded + (isExtraGoal ? extraXpBonus : 0);

    public virtual bool IsGoalValidForSettings() => true;

    public bool MarkGoalAsExtra()
    {
        isExtraGoal |= canBeExtraGoal;
        return canBeExtraGoal;
    }

    public T? GetGoalStatOfType<T>() where T : KDRGoalStatBase => stats.OfType<T>().FirstOrDefault();

    public virtual void SaveMyData(KDRIStorageWriter writer)
    {
        if (!IsRuntimeInstanceFor(nameof(SaveMyData))) return;
        writer.SetInt(GOAL_STATUS, (int)state);
        writer.SetBool(GOAL_EASED, isEased);
        writer.SetInt(NUM_GAMES_COMPLETED_WHILE_IN_PROGRESS_KEY, numGamesCompletedWhileInProgress);
        writer.SetBool(IS_EXTRA_GOAL, isExtraGoal);
        foreach ((int index, KDRGoalStatBase stat) in stats.Index())
            if (stat.HasSaveData()) writer.SaveMyDataWithPrefix(stat, StatPrefix(index));
    }

    /// <summary>Raises no event.</summary>
    public virtual void LoadMyData(KDRIStorageReader reader)
    {
        if (!IsRuntimeInstanceFor(nameof(LoadMyData))) return;
        state = (GoalState)reader.GetInt(GOAL_STATUS, (int)GoalState.InProgress);
        isEased = reader.GetBool(GOAL_EASED, false);
        numGamesCompletedWhileInProgress = reader.GetInt(NUM_GAMES_COMPLETED_WHILE_IN_PROGRESS_KEY, 0);
        isExtraGoal = reader.GetBool(IS_EXTRA_GOAL, false);
        foreach ((int index, KDRGoalStatBase stat) in stats.Index())
            if (stat.HasSaveData()) reader.LoadMyDataWithPrefix(stat, StatPrefix(index));
    }

    public override string ToString() => $"KDRGoal Name: {name} RuntimeInstance: {RuntimeInstance} Status: {state}";

    /// <summary>With copies of the statistics, and without listeners.</summary>
    internal KDRGoal CopyForPlayer()
    {
        var copy = (KDRGoal)MemberwiseClone();
        copy.RuntimeInstance = true;
        copy.onGoalStateChanged = new();
        copy.stats = [];
        foreach ((int index, KDRGoalStatBase? stat) in stats.Index())
        {
            if (stat is not null) copy.stats.Add(stat.CopyForPlayer());
            else
                KDRLogger.LogError($"Goal Stat MISSING! stat[{index}] on goal \"{name}\" - please make sure the object is "
                    + "configured correctly and is not missing any references.");
        }
        return copy;
    }

    private static string StatPrefix(int index) => $"STAT{index}.";

    private bool IsRuntimeInstanceFor(string operation)
    {
        if (!RuntimeInstance)
            KDRLogger.LogWarning($"{operation} was called on a Goal asset ({name}) and not on a runtime instance. This is not allowed.");
        return RuntimeInstance;
    }
}
