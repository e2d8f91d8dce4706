/*
 * Chooses the level to play from the active set of lists, lets ad parameters replace it, and fits
 * its values before its goal receives them. A level is found by its index, which is the number of
 * levels won, and is copied before anything is changed, so the lists stay as they were read. With
 * PreparesNextObjective on, the following level is chosen early and kept in nextDealObjective
 * until GetNextDealObjective hands it over. Subclasses adapt the choice through the type name, the
 * replacement keys and the three Update methods.
 */
using Game.Goals;

namespace Game.Events;

/// <summary>Levels that come from lists, the same for every player. The makers can replace any of them without an update.</summary>
/// <param name="findListed">The designers' own entry of a set for a level, counted from 0.</param>
public class ListedObjectiveFlow<T>(
    IObjectiveEvent owner, KDRDealBase.Type dealType, ListedObjectivesData<T> data, Func<DealObjectiveSet<T>, int, T?> findListed)
    : ObjectiveFlow(owner, dealType) where T : ListedObjective, new()
{
    /// <summary>Whether the objective of the following level is fixed when a level is dealt.</summary>
    public bool PreparesNextObjective { get; set; }

    /// <summary>
    /// Null when nothing is prepared: preparing is off, the level on the table is the last, or the
    /// list had no entry.
    /// </summary>
    public T? nextDealObjective { get; set; }

    public override void AssignNextDealObjective()
    {
        // A change of the objective type makes both levels invalid, since they came from the set
        // used before.
        if (UpdateActiveObjectiveType()) currentDealObjective = nextDealObjective = null;
        // A prepared level counts only as the successor of a current one.
        if (currentDealObjective is null) nextDealObjective = null;
        base.AssignNextDealObjective();
        // Indexes start at 0, so LevelsWon + 1 is the level after the one being dealt. With 6 of 7
        // levels won, 7 >= 7 and nothing is prepared.
        if (!PreparesNextObjective || nextDealObjective is not null || owner.LevelsWon + 1 >= owner.NumberOfLevels) return;
        nextDealObjective = GetDealObjective(owner.LevelsWon + 1);
        if (nextDealObjective is { } next) RetrieveBackingGoal(next, updateStatValue: true);
    }

    public string GetNextDealObjectiveText() => nextDealObjective?.backingGoal?.GetGoalDisplayDescription() ?? GetDealObjectiveText();

    /// <summary>
    /// An unknown type yields an empty set instead of null, so findListed must cope with empty
    /// lists.
    /// </summary>
    public virtual DealObjectiveSet<T> GetActiveObjectives() => data.GetEventObjectives(activeDealObjectiveSetIndex) ?? new();

    /// <summary>A new object for a level, counted from 0.</summary>
    public T? GetDealObjective(int index) => findListed(GetActiveObjectives(), index) is { } listed ? ReplaceDealObjectiveIfNeeded(listed, out _) : null;

    /// <summary>A new object in every case.</summary>
    public virtual T ReplaceDealObjectiveIfNeeded(T objective, out bool found)
    {
        var copy = (T)objective.Copy();
        // A JSON parameter takes precedence: once there is one, the parameter for the deal number
        // is not looked at, even if the JSON turns out to be unusable.
        string json = KDRAdManager.GetAdParamString(GetReplacementKeyForObjectiveJSON(objective, GetObjectiveTypeName()), "");
        if (json == "")
        {
            found = ReplaceDealNumberIfNeeded(copy);
            return copy;
        }
        T? read = ListedObjective.FromJson<T>(json);
        // A level whose goal is not in the library could not be played, so it is treated like
        // unreadable JSON.
        if (read is not null && GetObjectiveGoalFromGoalID(read.goalId) is null) read = null;
        if (read is null) KDRLogger.LogError("Attempted to parse invalid deal objective from adparams");
        // Equality goes by the designers' values, so a level that was merely fitted to the player
        // is not taken for a different one. Unusable JSON gives false as well, and the caller gets
        // the plain copy.
        found = read?.Equals(objective) == false;
        return found ? read! : copy;
    }

    public override void RetrieveBackingGoal(EventDealObjective objective, bool updateStatValue)
    {
        // A goal that is already there has had its values; fitting them again could move the
        // target during play.
        if (objective.backingGoal is not null) return;
        base.RetrieveBackingGoal(objective, updateStatValue);
        // Ends here if no goal was found, or if the level has no value to give it.
        if (objective is not T { backingGoal: { } goal, statValue: not ListedObjective.NoValue } listed) return;
        if (updateStatValue)
        {
            // Skipped when updateStatValue is false, so the values the level already holds, such
            // as those from a save, reach the goal unchanged.
            listed.FitValues(designed => new(UpdateDealObjectiveStatValue(goal, designed.Value),
                UpdateDealObjectiveSecondaryStatValue(goal, designed.SecondaryValue), UpdateDealObjectiveStringValue(goal, designed.Text)));
        }
        goal.ImportStatValues(listed.statValue, listed.statSecondaryValue, listed.statStringValue ?? "", activeDealObjectiveSetIndex);
    }

    /// <summary>
    /// Without a goal the answer is true. With one, it must be achievable in this deal and its id
    /// must not be among the excluded ones.
    /// </summary>
    public override bool ShouldAutoCompleteForCurrDealObjective() =>
        Goal is not { } goal || goal.CanBeAchievedThisDeal(GameLogic) && !data.objectiveGoalsWithoutAutoComplete.Contains(goal.goalID);

    public static string FormatSuitToHeaderLabel(KDRCard.Suit suit) => KDRCard.FormatSuitToGoldTMPLabel(suit);

    protected override EventDealObjective? GetNextDealObjective()
    {
        if (nextDealObjective is not { } prepared) return GetDealObjective(owner.LevelsWon);
        // Cleared so that AssignNextDealObjective can prepare another; it leaves an existing one
        // alone.
        nextDealObjective = null;
        // Parameters may have changed since the level was prepared, so they are asked again.
        // Without a replacement the prepared object itself is returned, because it already has its
        // goal and fitted values, which a copy would lack.
        T replacement = ReplaceDealObjectiveIfNeeded(prepared, out bool found);
        return found ? replacement : prepared;
    }

    protected override EventDealObjective CreateEmptyObjective() => new T();

    protected override KDRObjectiveGoal? GetObjectiveGoalFromGoalID(int goalId) => data.GetObjectiveGoalFromGoalID(goalId);

    protected override void PrepareToPlayAgain()
    {
        AttemptToReplaceCurrent();
        base.PrepareToPlayAgain();
    }

    /// <summary>
    /// Deals anew only after a replacement, and reports success only if that deal came about too.
    /// </summary>
    protected override bool AttemptReplaceDealObjectiveInProgress() => AttemptToReplaceCurrent() && GameLogic.DealEventGame(dealType);

    /// <summary>With a deal that no level of the running event has.</summary>
    protected override EventDealObjective? GetEasyDealObjective()
    {
        if (UpdateActiveObjectiveType()) currentDealObjective = nextDealObjective = null;
        // Without easy levels the player gets the regular one.
        if (data.GetEasyDealObjectives(activeDealObjectiveSetIndex) is not { } easy) return GetDealObjective(owner.LevelsWon);
        // Numbers are compared after replacement, as the player would meet them. A level that is
        // missing adds null, which matches no candidate.
        HashSet<int?> taken = [.. Enumerable.Range(0, owner.NumberOfLevels).Select(level => GetDealObjective(level)?.dealNumber)];
        // Draws are random and may repeat, so the length of the list serves only to bound the
        // attempts. After that a deal already in use is accepted.
        for (int attempt = 0; attempt < easy.Count; attempt++)
            if (Draw() is var candidate && !taken.Contains(candidate.dealNumber)) return candidate;
        KDRLogger.LogError("No unique easy deals found! Make sure the objective lists contain unique deals.");
        return Draw();

        T Draw() => ReplaceDealObjectiveIfNeeded(easy.SelectRandom(Stage.Current.Random), out _);
    }

    /// <summary>
    /// Changes the object it is given, so it must receive a copy and never an entry of the lists.
    /// </summary>
    protected virtual bool ReplaceDealNumberIfNeeded(T objective)
    {
        int number = GetReplacementDealNumber(objective);
        if (number < 0 || number == objective.dealNumber) return false;
        objective.dealNumber = number;
        return true;
    }

    /// <summary>Negative without one.</summary>
    protected int GetReplacementDealNumber(T objective) =>
        KDRAdManager.GetAdParamInt(GetReplacementKeyForObjectiveDealNumber(objective, GetObjectiveTypeName()), -1);

    protected virtual string GetObjectiveTypeName() => "";

    /// <summary>
    /// With the type name "1Suit", deal 12 is looked up as replaceObjectiveDealJSON1Suit_12.
    /// </summary>
    protected virtual string GetReplacementKeyForObjectiveJSON(T objective, string typeName) => $"replaceObjectiveDealJSON{typeName}_{objective.dealNumber}";

    protected virtual string GetReplacementKeyForObjectiveDealNumber(T objective, string typeName) =>
        $"replaceObjectiveDealNumber{typeName}_{objective.dealNumber}";

    /// <summary>
    /// This and the next two methods receive the designers' value, not an earlier result, so an
    /// override may add to it without the sum growing from call to call.
    /// </summary>
    protected virtual int UpdateDealObjectiveStatValue(KDRObjectiveGoal goal, int value) => value;

    protected virtual int UpdateDealObjectiveSecondaryStatValue(KDRObjectiveGoal goal, int value) => value;

    protected virtual string UpdateDealObjectiveStringValue(KDRObjectiveGoal goal, string text) => text;

    private bool AttemptToReplaceCurrent()
    {
        if (currentDealObjective is not T current) return false;
        T replacement = ReplaceDealObjectiveIfNeeded(current, out bool found);
        if (found) MakeCurrent(replacement);
        return found;
    }
}
