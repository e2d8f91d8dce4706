/*
 * Stores the goals, their counters and settings under flat string keys, and restores them. A goal
 * is saved as the name of its template plus its own progress; loading makes a fresh copy of that
 * template and lays the progress over it. The counters, starter positions and remembered offers
 * have to be read before the goals, because a slot whose goal can't be restored is rolled at once,
 * and the roll depends on them. Renaming a key or a template cuts off what players have saved
 * under it.
 */
namespace Game.Goals;

public partial class KDRGoalsManager
{
    private const string Prefix = "KDRGoalsManager.";
    private const string NotificationsKey = Prefix + "GoalNotificationsEnabled", AnimationsKey = Prefix + "GoalAnimationsEnabled";
    private const string HasSkippedKey = Prefix + "HasEverSkippedGoal", DealFromGoalsKey = Prefix + "IsCurrDealFromGoals";
    private const string RefreshDateKey = Prefix + "RefreshDate", HasOldGoalsKey = Prefix + "HasOldGoals";
    private const string StarterGoalsPrefix = Prefix + "StarterGoals.", SkippedGoalKey = Prefix + "SkippedGoals.Skip";
    private const string BonusCountKey = "numTimesBonusEarned", ExperienceKey = "totalXPEarnedFromGoals";
    private const string TutorialKey = "HasEverShownGoalsTutorial", TemplateKey = "TypeID";
    private const string NOTIFICATION_PROMPT_KEY_PREFIX = "KDRDailyGoalsNotificationPrompt";

    /// <summary>
    /// Indexed by slot, and part of the saved keys: slot 0 gives numEasyGoalsSkipped and
    /// numEasyGoalsWon. The order must match the indexes of both counter arrays.
    /// </summary>
    private static readonly string[] SlotNames = ["Easy", "Medium", "Hard", "Extra"];

    /// <summary>
    /// These statistics belong to the templates, not to the player's copies, because CanBeOffered
    /// asks the templates. Their memory is therefore saved apart from the current goals, under the
    /// name of the goal. The pattern also passes over missing statistics.
    /// </summary>
    private IEnumerable<(KDRGoalStatBase Stat, string Prefix)> RememberedOffers =>
        from goal in goalLibrary.allGoals from stat in goal.stats where stat is { RemembersOffers: true } select (stat, $"{Prefix}Offers.{goal.name}.");

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        // Writes nothing at all while goals are unavailable, whereas loading has no such
        // condition.
        if (!AreGoalsAvailable()) return;
        writer.SetBool(NotificationsKey, goalNotificationsEnabled);
        writer.SetBool(AnimationsKey, goalAnimationsEnabled);
        writer.SetBool(HasSkippedKey, hasEverSkippedGoal);
        foreach ((int slot, string name) in SlotNames.Index())
        {
            writer.SetInt($"num{name}GoalsSkipped", numGoalsSkipped[slot]);
            writer.SetInt($"num{name}GoalsWon", numGoalsWon[slot]);
        }
        writer.SetInt(BonusCountKey, numTimesBonusEarned);
        writer.SetInt(ExperienceKey, totalXPEarnedFromGoals);
        writer.SetBool(TutorialKey, hasEverShownGoalsTutorial);
        writer.SetBool(DealFromGoalsKey, isCurrDealFromGoals);
        writer.SaveMyDataWithPrefix(starterGoals, StarterGoalsPrefix);
        writer.SaveMyDataWithPrefix(notificationPrompt, NOTIFICATION_PROMPT_KEY_PREFIX);
        foreach ((KDRGoalStatBase stat, string prefix) in RememberedOffers) writer.SaveMyDataWithPrefix(stat, prefix);
        SaveGoals(writer);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        // The defaults here, notifications off and animations on, are the ones that ResetToFTUE
        // sets.
        goalNotificationsEnabled = reader.GetBool(NotificationsKey, false);
        goalAnimationsEnabled = reader.GetBool(AnimationsKey, true);
        hasEverSkippedGoal = reader.GetBool(HasSkippedKey, false);
        foreach ((int slot, string name) in SlotNames.Index())
        {
            numGoalsSkipped[slot] = reader.GetCount($"num{name}GoalsSkipped");
            numGoalsWon[slot] = reader.GetCount($"num{name}GoalsWon");
        }
        numTimesBonusEarned = reader.GetInt(BonusCountKey, 0);
        totalXPEarnedFromGoals = reader.GetInt(ExperienceKey, 0);
        hasEverShownGoalsTutorial = reader.GetBool(TutorialKey, false);
        isCurrDealFromGoals = reader.GetBool(DealFromGoalsKey, false);
        reader.LoadMyDataWithPrefix(starterGoals, StarterGoalsPrefix);
        reader.LoadMyDataWithPrefix(notificationPrompt, NOTIFICATION_PROMPT_KEY_PREFIX);
        // Must stay ahead of LoadGoals, whose rolls ask these statistics whether a goal may be
        // offered.
        foreach ((KDRGoalStatBase stat, string prefix) in RememberedOffers) reader.LoadMyDataWithPrefix(stat, prefix);
        LoadGoals(reader);
    }

    /// <summary>Goals themselves stay with their device.</summary>
    public virtual void MergeNewDataFromCloud(KDRIStorageReader newData, KDRIStorageReader? previousData) =>
        hasEverShownGoalsTutorial |= newData.GetBool(TutorialKey, false);

    /// <summary>A goal whose template is gone is rolled anew; an old one takes all old ones with it.</summary>
    protected virtual void LoadGoals(KDRIStorageReader reader)
    {
        long ticks = reader.GetLong(RefreshDateKey, -1);
        // A missing date reads as -1. The upper limit matters because the DateTime constructor
        // throws on ticks beyond its range.
        bool hasGoals = ticks > 0 && ticks <= DateTime.MaxValue.Ticks;
        // Without a valid date the refresh is due immediately, so the next RefreshGoalsIfNeeded
        // deals out a first set.
        nextGoalRefreshTime = hasGoals ? new(ticks) : KDRDateTime.Now;
        // Takes off the whole hours and leaves minutes and seconds: 02:00 becomes 00:00 of the
        // same day, and midnight stays as it is.
        if (hasGoals) nextGoalRefreshTime = nextGoalRefreshTime.AddHours(-nextGoalRefreshTime.Hour);
        for (int i = 0; i < skippedGoals.Length; i++) skippedGoals[i] = reader.GetInt(SkippedGoalKey + i, 0);

        if (reader.GetBool(HasOldGoalsKey, false))
            for (int slot = 0; slot < numGoalSlots; slot++) oldGoals[slot] = LoadGoal(reader, SlotPrefix("Old", slot));
        // Looks only at the slots in use, so an extra slot that is switched off doesn't count as a
        // gap.
        if (oldGoals.Take(numGoalSlots).Contains(null)) ClearOldGoals();
        if (!hasGoals) return;

        // Place keeps the state that was loaded; Assign would put an achieved or paid goal back in
        // progress.
        for (int slot = 0; slot < numGoalSlots; slot++) Place(slot, LoadGoal(reader, SlotPrefix("Current", slot)));
        // A second loop, so that the goals restored in all slots are already in place and the roll
        // can exclude them.
        for (int slot = 0; slot < numGoalSlots; slot++)
            if (currentGoals[slot] is null) Assign(slot, RollGoalForIndex(slot));
    }

    private static string SlotPrefix(string day, int slot) => $"{Prefix}{day}Goals.Slot{slot}.";

    private void SaveGoals(KDRIStorageWriter writer)
    {
        writer.SetLong(RefreshDateKey, nextGoalRefreshTime.Ticks);
        writer.SetBool(HasOldGoalsKey, hasOldGoals);
        for (int slot = 0; slot < numGoalSlots; slot++)
        {
            if (currentGoals[slot] is { } goal) SaveGoal(writer, goal, SlotPrefix("Current", slot));
            if (oldGoals[slot] is { } old) SaveGoal(writer, old, SlotPrefix("Old", slot));
            else if (hasOldGoals) KDRLogger.LogError($"GoalManager - SaveMyData() - OldGoal[{slot}] is null");
        }
        // Without a skip today the ring holds only zeros, and a missing entry is read as 0 too.
        if (numTotalGoalsSkipped == 0) return;
        for (int i = 0; i < skippedGoals.Length; i++) writer.SetInt(SkippedGoalKey + i, skippedGoals[i]);
    }

    private static void SaveGoal(KDRIStorageWriter writer, KDRGoal goal, string prefix)
    {
        // Written beside the goal's own data, because loading needs the name before there is a
        // goal to load into.
        writer.SetString(prefix + TemplateKey, goal.name);
        writer.SaveMyDataWithPrefix(goal, prefix);
    }

    private KDRGoal? LoadGoal(KDRIStorageReader reader, string prefix)
    {
        KDRGoal? goal = goalLibrary.CreateGoalInstanceForName(reader.GetString(prefix + TemplateKey, ""));
        // The copy arrives with its statistics reset, and the saved progress then replaces those
        // values. The goal isn't in a slot yet, so nobody is told of its state.
        if (goal is not null) reader.LoadMyDataWithPrefix(goal, prefix);
        return goal;
    }
}
