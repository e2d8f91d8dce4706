using Game.EventArt;
using Game.Events;
using Game.Goals;

namespace Game.Weekly;

public sealed class KDRDealObjective : ListedObjective;

public sealed class KDRWeeklyEventsObjectives : DealObjectiveSet<KDRDealObjective>;

/// <summary>For the designers, who sort the goals of a week's levels by what they ask for. The running game doesn't read them.</summary>
public sealed record KDRWeeklyEventsObjectiveGroups(List<KDRWeeklyEventsObjectiveGroup> objectiveGroups)
{
    /// <param name="path">Of a file like that of the objectives, with a list of goals for each group.</param>
    public static KDRWeeklyEventsObjectiveGroups Read(string path) =>
        new([.. GoalFiles.ReadObjectiveGroups(path).Select(goals => new KDRWeeklyEventsObjectiveGroup([.. goals]))]);
}

public sealed record KDRWeeklyEventsObjectiveGroup(List<KDRGoal> objectives);

/// <summary>The themes of the weeks, and the levels that are played in them.</summary>
public class KDRWeeklyEventsData() : ListedObjectivesData<KDRDealObjective>("Weekly")
{
    /// <summary>By week index.</summary>
    public IReadOnlyList<KDRWeeklyEventDefinition> eventDefinitions
    {
        get => field ??= KDRWeeklyEventDefinition.ForAllWeeks(EventKind.Holiday);
        init;
    }

    public WeeklyEventsSagaMapBadgeNodeConfig sagaMapBadgeNodeConfig
    {
        get => field ??= new();
        init;
    }

    public virtual WeeklyEventsSagaMapBadgeNodeConfig GetSagaMapBadgeNodeConfig() => sagaMapBadgeNodeConfig;

    protected override DealObjectiveSet<KDRDealObjective> CreateSet() => new KDRWeeklyEventsObjectives();
}

/// <summary>The levels of the holidays, for the number of suits that the week is played with.</summary>
public sealed class SpiderWeeklyEventsData : KDRWeeklyEventsData
{
    public SpiderWeeklyEventsData()
    {
        goalsFilePath = SpiderHolidayEventsManager.GoalsFile;
        objectivesFilePaths = [SpiderHolidayEventsManager.GetLevelsFile(numSuits: 1), SpiderHolidayEventsManager.GetLevelsFile(numSuits: 2)];
    }

    public override DealObjectiveSet<KDRDealObjective>? GetEventObjectives(int type)
    {
        int suits = SpiderWeeklyEventsManager.gameInstance?.GetNumberOfSuitsForEvent() ?? 1;
        DealObjectiveSet<KDRDealObjective>? set = eventObjectives.ElementAtOrDefault(suits - 1);
        if (set is null) KDRLogger.LogError($"GetEventObjectives() failed with {suits} suits.");
        return set;
    }
}
