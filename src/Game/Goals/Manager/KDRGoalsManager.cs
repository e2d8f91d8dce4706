using static Game.Goals.KDRGoal;

namespace Game.Goals;

/// <summary>The player's daily goals: an easy, a medium and a hard one, and where it is switched on an extra one. They are
/// renewed at midnight.</summary>
public partial class KDRGoalsManager : KDRSingletonManagerBehaviour<KDRGoalsManager>
{
    public const int BASE_GOAL_SLOTS = 3, MAX_NUM_GOAL_SLOTS = 4, EXTRA_GOAL_INDEX = 3;

    private readonly KDRGoal?[] currentGoals = new KDRGoal?[MAX_NUM_GOAL_SLOTS];
    private readonly KDRGoal?[] oldGoals = new KDRGoal?[MAX_NUM_GOAL_SLOTS]; // yesterday's, until the player has seen them go
    private RefreshCountdown countdown = new();

    public KDRGoalsManager()
    {
        onNewGoalsReady.Subscribe(AttemptShowNewGoalsToast);
        onGoalWasAchieved.Subscribe(ShowGoalsProgressToast);
    }

    public KDRGoalLibrary goalLibrary
    {
        get => field ??= KDRGoalLibrary.ReadShipped();
        init;
    }

    public bool isExtraGoalEnabled { get; init; }

    /// <summary>For all three regular goals of a day.</summary>
    public int bonusExperience { get; init; } = 300;

    public DateTime nextGoalRefreshTime { get; private set; }

    public bool hasEverShownGoalsTutorial { get; private set; }

    public KDREvent onNewGoalsReady { get; } = new();

    public KDREvent<KDRGoal> onGoalWasAchieved { get; } = new();

    public int numGoalSlots => isExtraGoalEnabled ? MAX_NUM_GOAL_SLOTS : BASE_GOAL_SLOTS;

    public bool hasOldGoals => Array.Exists(oldGoals, goal => goal is not null);

    /// <summary>The manager, for as long as goals are enabled.</summary>
    public static KDRGoalsManager? IfEnabled => instance is { } goals && goals.AreGoalsAvailable() ? goals : null;

    protected static KDRGameLogic GameLogic => KDRGameManagerBase.instance!.gameLogicBase;

    private static KDRUIManager UI => KDRUIManager.instance!;

    public static bool IsGoalsEnabled() => IfEnabled is not null;

    public virtual bool AreGoalsAvailable() => true;

    public KDRGoal? GetActiveGoalAtIndex(int slot) => currentGoals.GetIndexOrDefault(slot);

    public KDRGoal? GetOldGoalAtIndex(int slot) => oldGoals.GetIndexOrDefault(slot);

    public List<KDRGoal> GetActiveGoals() => [.. currentGoals.OfType<KDRGoal>()];

    public void ClearOldGoals() => Array.Clear(oldGoals);

    public void OnGoalsTutorialWasShown() => hasEverShownGoalsTutorial = true;

    public void ShowGoals() => UI.ShowGoalsUI();

    public override void DoFirstUpdate()
    {
        RefreshGoalsIfNeeded();
        if (AreGoalsAvailable()) EvaluateGoals();
        KDRNotificationManager.instance!.RegisterNotificationProvider(this);
        VerifyNotificationsEligibility();
        MarkAllAwardedGoalsAsShown(); // what was paid in the last run isn't celebrated any more
    }

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        // more than a day is left when the clock was set back to an earlier one, and at the beginning of a day of 25 hours
        if (countdown.Advance(timeVals.deltaRealTime, nextGoalRefreshTime) is <= 0 or > TimeSpan.SecondsPerDay) RefreshGoalsIfNeeded();
    }

    public void OnAppResume()
    {
        RefreshGoalsIfNeeded();
        VerifyNotificationsEligibility();
    }

    /// <summary>The coming midnight.</summary>
    public virtual DateTime GetNextRefreshDate() => KDRDateTime.Today.AddDays(1);

    /// <summary>Also renews the goals when the clock was set back to an earlier day.</summary>
    public void RefreshGoalsIfNeeded(bool force = false)
    {
        bool isDue = force || KDRDateTime.Now >= nextGoalRefreshTime || nextGoalRefreshTime > GetNextRefreshDate();
        if (!isDue || !AreGoalsAvailable()) return;

        DismissGoalToasts();
        currentGoals.CopyTo(oldGoals, 0);
        GoalAnalytics.GoalsReset(completed: currentGoals.Count(goal => goal?.currentGoalState >= GoalState.Awarded));
        ResetGoalSkipTracking();
        for (int slot = 0; slot < numGoalSlots; slot++)
        {
            KDRGoal? goal = RollGoalForIndex(slot) ?? goalLibrary.CreateGoalInstanceForName(oldGoals[slot]?.name);
            Assign(slot, goal);
            if (goal is not null) GoalAnalytics.Assigned(goal);
        }
        nextGoalRefreshTime = GetNextRefreshDate();
        onNewGoalsReady.Trigger();
    }

    public void ResetToStarterGoals()
    {
        starterGoals.ResetNextGoalIndexes();
        RefreshGoalsIfNeeded(force: true);
    }

    /// <summary>As for a player who has never had a goal.</summary>
    public void ResetToFTUE()
    {
        ClearOldGoals();
        Array.Clear(numGoalsWon);
        hasEverSkippedGoal = hasEverShownGoalsTutorial = goalNotificationsEnabled = false;
        totalXPEarnedFromGoals = numTimesBonusEarned = 0;
        goalAnimationsEnabled = true;
        countdown = new();
        ResetToStarterGoals();
    }

    private void Assign(int slot, KDRGoal? goal)
    {
        goal?.currentGoalState = GoalState.InProgress;
        goal?.isExtraGoal = slot == EXTRA_GOAL_INDEX;
        Place(slot, goal);
    }

    private void Place(int slot, KDRGoal? goal)
    {
        currentGoals[slot]?.onGoalStateChanged.Unsubscribe(HandleGoalStateChanged);
        currentGoals[slot] = goal;
        goal?.onGoalStateChanged.Subscribe(HandleGoalStateChanged);
    }

    private void HandleGoalStateChanged(KDRGoal goal)
    {
        if (goal.currentGoalState == GoalState.Achieved) onGoalWasAchieved.Trigger(goal);
    }
}
