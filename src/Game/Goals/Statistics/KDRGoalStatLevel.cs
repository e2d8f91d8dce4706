namespace Game.Goals;

/// <summary>Reach a level, counted from the one that the player had when he got the goal.</summary>
public class KDRGoalStatLevel : KDRGoalStatBase
{
    private const string LEVEL_GOAL = "LEVEL GOAL";

    private int? fixedLevel; // goals are loaded before the player's level is known

    public int numberOfLevelsToEarn { get; set; }

    public int levelGoal => (fixedLevel ??= LevelFromHere) ?? 1;

    public override int progressMaxVal => 1;

    public override int progressCurVal => IsOverGoalLevel() ? 1 : 0;

    private static int? PlayerLevel => KDRProgressionManager.IsInitialized() ? (int)KDRProgressionManager.instance!.GetPlayerLevel() : null;

    private int? LevelFromHere => PlayerLevel + numberOfLevelsToEarn;

    public bool IsOverGoalLevel() => PlayerLevel >= levelGoal;

    public override bool IsAchieved() => IsOverGoalLevel();

    public override void DetermineDynamicGoalInfo()
    {
        saveGoalStatData = true;
        fixedLevel = LevelFromHere;
    }

    public override void GetDescriptionFormatParams(List<string> parameters) => parameters.Add($"{levelGoal}");

    public override void SaveMyData(KDRIStorageWriter writer) => writer.SetInt(LEVEL_GOAL, levelGoal);

    public override void LoadMyData(KDRIStorageReader reader) =>
        fixedLevel = reader.GetInt(LEVEL_GOAL, 0) is > 0 and var level ? level : null;
}
