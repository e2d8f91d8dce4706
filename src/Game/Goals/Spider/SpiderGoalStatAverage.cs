/*
 * Goals to beat an average that is frozen when the goal is given. RequirementsForAllowingGoalMet
 * decides whether there is enough history, DetermineDynamicGoalInfo copies the average into
 * averageToBeat, and IsAchieved compares a won game with that copy, so later games don't move the
 * target. Saving and loading carry the copy along. It has to be set by one of these two ways
 * before the goal is described or checked.
 */
namespace Game.Goals;

/// <summary>Win better than the player's own average, as it was when he got the goal.</summary>
/// <param name="mode">The game whose average it is, and that has to be won.</param>
public abstract class SpiderGoalStatAverage(SpiderGoalStatAverage.AverageRecordType recordType, SpiderGoalStatAverage.Mode mode)
    : KDRGoalStatBase
{
    private float averageToBeat;

    public enum AverageRecordType { Moves, Score, Time }

    /// <summary>A goal for either game measures against Spider's average. It can be saved and won, but is never offered.</summary>
    public enum Mode { Either, Spider, Spiderette }

    /// <summary>An average of fewer games says too little.</summary>
    public int requiredAverageRecordNumber { get; set; } = 5;

    /// <summary>
    /// Spiderette and Time give GoalAverageSpideretteTime. The names of the enum members are part
    /// of the key, so renaming one loses the averages saved under it.
    /// </summary>
    private string StorageKey => $"GoalAverage{(mode == Mode.Either ? "" : mode)}{recordType}";

    private string RecordName => recordType switch
    {
        AverageRecordType.Moves => "averageMoves",
        AverageRecordType.Score => "averageScore",
        _ => "avgTime",
    };

    private static SpiderUserSettings? Settings => SpiderGameManager.AsGM?.gameSettings;

    public override bool RequirementsForAllowingGoalMet()
    {
        if (mode == Mode.Spiderette && !(SpiderGoal.IsSpideretteOffered && Settings is { selectedGameModeIsSpiderette: true })) return false;
        // A missing record makes the count null, and the comparison false. With the default of 5,
        // four games are too few and five are enough.
        return mode != Mode.Either && FindRecord()?.count >= requiredAverageRecordNumber;
    }

    public override void DetermineDynamicGoalInfo()
    {
        saveGoalStatData = true;
        // Rounded to a whole number, so that the goal is checked against the same figure that its
        // description shows. Without a record the old value stays.
        if (FindRecord() is { } record) averageToBeat = MathF.Round(record.value);
    }

    public override bool IsAchieved()
    {
        if (RunningGame is not { gameWonResultBase: { } result, currDealBase.IsEventLevel: false } game) return false; // no average counts levels
        // A deal that is no SpiderDeal gives null, which differs from both true and false, so it
        // fails for either named mode.
        if (mode != Mode.Either && (game.currDealBase as SpiderDeal)?.isSpiderette != (mode == Mode.Spiderette)) return false;
        // Equalling the average isn't enough: against 120 moves, 119 wins and 120 doesn't. For the
        // score, higher is better.
        return recordType switch
        {
            AverageRecordType.Moves => result.moves < averageToBeat,
            AverageRecordType.Score => result.score > averageToBeat,
            _ => result.time < averageToBeat,
        };
    }

    /// <summary>
    /// A time of 125 seconds reads 2:05. An unrounded 119.6 would read 1:60, which the rounding in
    /// DetermineDynamicGoalInfo prevents.
    /// </summary>
    public override void GetDescriptionFormatParams(List<string> parameters) => parameters.Add(recordType switch
    {
        AverageRecordType.Moves => averageToBeat.ToString(KDRLocalization.currentCulture),
        AverageRecordType.Score => averageToBeat.ToString("N0", KDRLocalization.currentCulture),
        _ => $"{MathF.Floor(averageToBeat / 60)}:{averageToBeat % 60:00}",
    });

    public override void SaveMyData(KDRIStorageWriter writer) => writer.SetFloat(StorageKey, averageToBeat);

    /// <summary>Older saves hold a whole number.</summary>
    public override void LoadMyData(KDRIStorageReader reader)
    {
        if (!reader.HasKey(StorageKey)) return;
        // A negative answer means that no usable float was found, and the whole number is tried
        // next. If both fail, averageToBeat keeps its value.
        if (reader.GetFloat(StorageKey, -1) is >= 0 and var average) averageToBeat = average;
        else if (reader.GetInt(StorageKey, -1) is >= 0 and var whole) averageToBeat = whole;
        else KDRLogger.LogError($"Both int & float retrieval of goal {StorageKey} failed. Exception: it is no average");
    }

    /// <summary>
    /// Only a Spiderette goal asks for a deal of its own, with the number of suits the player has
    /// set.
    /// </summary>
    protected override KDRDealDescription? GetRequiredDeal() =>
        mode == Mode.Spiderette && Settings is { } settings ? WonDealStat.RandomDealWith(settings.numSuitsOptionDesired) : null;

    private KDRStatistics.AverageRecord? FindRecord()
    {
        if (Settings is not { } settings) return null;
        // The record depends on the number of suits set at this moment. Either and Spider lead to
        // the same key.
        string key = SpiderStatistics.GetStatKeyForSuitNumAndGameMode(settings.numSuitsOptionDesired, RecordName, mode == Mode.Spiderette);
        return RunningGame?.statisticsBase.GetRecord<KDRStatistics.AverageRecord>(key);
    }
}

/// <summary>
/// Each class stands for one pair of record type and mode. The pair makes the storage key, so two
/// classes with the same pair would overwrite each other's average.
/// </summary>
public class SpiderGoalStatAverageMoves() : SpiderGoalStatAverage(AverageRecordType.Moves, Mode.Either);

public class SpiderGoalStatAverageMovesSpider() : SpiderGoalStatAverage(AverageRecordType.Moves, Mode.Spider);

public class SpiderGoalStatAverageMovesSpiderette() : SpiderGoalStatAverage(AverageRecordType.Moves, Mode.Spiderette);

public class SpiderGoalStatAverageScore() : SpiderGoalStatAverage(AverageRecordType.Score, Mode.Either);

public class SpiderGoalStatAverageScoreSpider() : SpiderGoalStatAverage(AverageRecordType.Score, Mode.Spider);

public class SpiderGoalStatAverageScoreSpiderette() : SpiderGoalStatAverage(AverageRecordType.Score, Mode.Spiderette);

public class SpiderGoalStatAverageTime() : SpiderGoalStatAverage(AverageRecordType.Time, Mode.Either);

public class SpiderGoalStatAverageTimeSpider() : SpiderGoalStatAverage(AverageRecordType.Time, Mode.Spider);

public class SpiderGoalStatAverageTimeSpiderette() : SpiderGoalStatAverage(AverageRecordType.Time, Mode.Spiderette);
