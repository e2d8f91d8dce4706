using Game.Events;
using Game.Goals;

namespace Game.Weekly;

public class KDRGoalStatWinWeeklyEventGame() : WinEventGameStat(KDRDealBase.Type.WeeklyEvent)
{
    /// <summary>A player who has won all levels couldn't reach the goal.</summary>
    protected override int? CurrentWeekIndex =>
        KDRWeeklyEventsManager.IfEnabled is { eventCompleted: false } weekly ? weekly.GetCurrentWeekIndex() : null;
}

/// <summary>A limit of time that follows the player's own average. A game says which of its records that is.</summary>
public abstract class KDRDealObjectiveStatAverageTime : KDRGoalStatTime
{
    private const string GoalTimeKey = "GoalTime";
    private const int LimitStep = 5;

    /// <summary>All in seconds.</summary>
    public readonly record struct AverageTimeValues(int defaultAverageTime, int globalAverageTime, int minimumTime);

    /// <summary>Games that an average needs before it is trusted.</summary>
    public int minimumRecords { get; set; } = 10;

    /// <summary>By objective type.</summary>
    public List<AverageTimeValues> timeConfigs { get; set; } = [];

    public override void ImportStatValueFromDealObjective(int value, int secondaryValue, string textValue, int objectiveType)
    {
        saveGoalStatData = true; // the average moves on, the limit must not
        if (RunningGame?.statisticsBase is not { } statistics) return;
        AverageTimeValues config = timeConfigs[objectiveType];
        KDRStatistics.AverageRecord? record = statistics.GetRecord<KDRStatistics.AverageRecord>(GetRecordKey(objectiveType));
        int average = record is { intValue: > 0 } && record.count >= minimumRecords ? record.intValue : config.defaultAverageTime;
        int limit = Math.Max(CalculateGoalTime(config, value, average), config.minimumTime);
        backingLogicalOp.storedRhs = (limit - 1) / LimitStep * LimitStep + LimitStep;
    }

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetInt(GoalTimeKey, Target);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        base.LoadMyData(reader);
        backingLogicalOp.storedRhs = reader.GetInt(GoalTimeKey, 0);
    }

    protected abstract string GetRecordKey(int objectiveType);

    protected virtual int CalculateGoalTime(AverageTimeValues timeConfig, int statValue, int usersAverageTime) =>
        statValue + usersAverageTime - timeConfig.globalAverageTime;
}
