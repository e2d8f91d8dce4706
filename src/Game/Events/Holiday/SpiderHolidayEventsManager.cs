namespace Game.Events;

/// <summary>The holidays of Spider, with their shipped levels for one suit and for two.</summary>
public class SpiderHolidayEventsManager() : KDRHolidayEventsManager(new()
{
    goalsFilePath = GoalsFile,
    objectivesFilePaths = [GetLevelsFile(numSuits: 1), GetLevelsFile(numSuits: 2)],
})
{
    public const string GoalsFile = "events/objectives.json";

    /// <summary>The goal whose limit of time follows the player's own average.</summary>
    public const int WinInTimeGoalId = 5012;

    public static SpiderHolidayEventsManager? gameInstance => instance as SpiderHolidayEventsManager;

    public static string GetLevelsFile(int numSuits) => $"events/holiday-{numSuits}.txt";

    protected override ListedObjectiveFlow<KDRHolidayEventDealObjective> CreateObjectiveFlow() =>
        new SpiderListedObjectiveFlow<KDRHolidayEventDealObjective>(this, KDRDealBase.Type.HolidayEvent, holidayEventsData, FindListedObjective)
        {
            averageTimeBasedObjective = WinInTimeGoalId,
        };
}
