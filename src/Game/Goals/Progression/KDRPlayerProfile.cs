/*
 * Holds the player's level, experience and title, saves them under fixed keys and merges progress
 * from the cloud. The level's setter reports a rise; loading and resetting write its field
 * directly and stay silent. The merge loads the cloud's states into temporary profiles, adds the
 * difference through the progression manager, and settles the title and its gender afterwards.
 */
namespace Game.Goals;

/// <summary>Where the progression manager keeps what the player has reached.</summary>
public interface KDRIProgressionProfile
{
    uint progressionLevel { get; set; }

    /// <summary>Within the level.</summary>
    uint progressionExp { get; set; }

    int progressionTitleID { get; set; }

    KDRGender progressionTitleGender { get; set; }

    void ResetProgression();
}

public sealed class KDRPlayerProfile : KDRIProgressionProfile, KDRISaveable
{
    /// <summary>
    /// These names are in the saves: under another key, an existing value would be read as the
    /// default.
    /// </summary>
    private const string PROGRESSION_LEVEL_KEY = "Profile_Progression_Level";
    private const string PROGRESSION_EXP_KEY = "Profile_Progression_Exp";
    private const string PROGRESSION_TITLE_ID_KEY = "Profile_Progression_Title_ID";
    private const string PROGRESSION_TITLE_GENDER_KEY = "Profile_Progression_Title_Gender";

    private uint level = 1;

    public uint progressionLevel
    {
        get => level;
        set
        {
            if (value > level) GoalAnalytics.LevelReached(value);
            level = value;
        }
    }

    public uint progressionExp { get; set; }

    public int progressionTitleID { get; set; }

    public KDRGender progressionTitleGender { get; set; }

    public void ResetProgression() => (level, progressionExp, progressionTitleID, progressionTitleGender) = (1, 0, 0, KDRGender.Unknown);

    public void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetUInt(PROGRESSION_LEVEL_KEY, level);
        writer.SetUInt(PROGRESSION_EXP_KEY, progressionExp);
        // The manager may name another title to save; when it names none, or there is no manager,
        // the profile's own is written.
        writer.SetInt(PROGRESSION_TITLE_ID_KEY, KDRProgressionManager.instance?.GetTitleIDToSave(this) ?? progressionTitleID);
        writer.SetInt(PROGRESSION_TITLE_GENDER_KEY, (int)progressionTitleGender);
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        level = reader.GetUInt(PROGRESSION_LEVEL_KEY, 1);
        progressionExp = reader.GetUInt(PROGRESSION_EXP_KEY, 0);
        progressionTitleID = reader.GetInt(PROGRESSION_TITLE_ID_KEY, 0);
        progressionTitleGender = (KDRGender)reader.GetInt(PROGRESSION_TITLE_GENDER_KEY, 0);
    }

    /// <summary>Adds what the player has gained on another device since the last merge, and takes over what he chose there.</summary>
    public void MergeNewDataFromCloud(KDRIStorageReader newData, KDRIStorageReader? previousData)
    {
        KDRProgressionManager progression = KDRProgressionManager.instance!;
        // The second profile is the state at the last merge. Without such data it stays at level 1
        // with no experience and title -1, so the whole total from the cloud counts as gained.
        KDRPlayerProfile there = new(), before = new() { progressionTitleID = -1 };
        there.LoadMyData(newData);
        if (previousData is not null) before.LoadMyData(previousData);

        long gained = Total(there) - Total(before);
        // A total of 540 after 480 adds 60. A fallen total gives a negative gain, which becomes 0,
        // so nothing is taken away.
        progression.AddExpToPlayer(uint.CreateSaturating(gained), doQueueDelta: false, allowUpdateNewTitleList: false);
        // Follows the adding of experience, because whoever wore the newest title there gets the
        // newest one for the level reached here.
        if (there.progressionTitleID != before.progressionTitleID)
            progressionTitleID = there.progressionTitleID == NewestTitle(there) ? NewestTitle(this) ?? 0 : there.progressionTitleID;
        if (there.progressionTitleGender != KDRGender.Unknown) progressionTitleGender = there.progressionTitleGender;

        // In long, since the sum of two uint amounts could overflow and the difference of two
        // totals can be negative.
        long Total(KDRPlayerProfile one) => (long)progression.levelData.GetTotalExperiencePointsNeededForLevel(one.level) + one.progressionExp;

        int? NewestTitle(KDRPlayerProfile one) => progression.titles.GetNewestTitleForLevel(one.level)?.titleID;
    }
}
