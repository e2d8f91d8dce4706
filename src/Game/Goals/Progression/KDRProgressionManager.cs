/*
 * Keeps the player's level and experience in the attached profile and records each gain as a
 * change to be shown. AddExpToPlayer is where gains arrive: it raises the level as often as the
 * experience allows, then queues a KDRProgressionDelta. A display peeks at the oldest change
 * through the GetDelta methods and dequeues it when done, which is also when the title follows.
 * SetProgressionProfile must come before most other calls, as Profile throws until then.
 */
namespace Game.Goals;

/// <summary>The player's experience, level and title. Experience counts at once; each change also waits in a queue until the
/// experience bar has shown it.</summary>
public partial class KDRProgressionManager : KDRSingletonManagerBehaviour<KDRProgressionManager>
{
    private const string PROGRESSION_EVENT_KEY_PREFIX = "ProgressionEvent";

    /// <summary>
    /// Oldest first. The start of the first entry is what the player has last seen; the profile is
    /// already at the end of the last.
    /// </summary>
    private readonly Queue<KDRProgressionDelta> progressionDeltaQueue = new();
    private KDRIProgressionProfile? progressionProfile;

    public KDRProgressionLevelData levelData
    {
        get => field ??= GoalFiles.Read("goals/levels.json", GoalFiles.Json.Default.KDRProgressionLevelData) ?? new();
        set;
    }

    public KDRProgressionEvent progressionEvent { get; } = new();

    /// <summary>The last change has crossed a level.</summary>
    public bool newLevelGained { get; private set; }

    /// <summary>The manager, for as long as progression is enabled.</summary>
    public static KDRProgressionManager? IfEnabled => IsProgressionEnabled() ? instance : null;

    private KDRIProgressionProfile Profile => progressionProfile ?? throw new InvalidOperationException("No profile is attached yet");

    public static bool IsInitialized() => instance?.progressionProfile is not null;

    /// <summary>
    /// The instance can be used without a check because IsInitialized has just found it.
    /// </summary>
    public static bool IsProgressionEnabled() => IsInitialized() && instance!.IsProgressionAvailable();

    public virtual bool IsProgressionAvailable() => true;

    public override void DoFirstUpdate()
    {
        progressionEvent.DoFirstUpdate();
        LevelLink.Register(AttemptRestoreFromUrl);
    }

    public void SetProgressionProfile(KDRIProgressionProfile profile) => progressionProfile = profile;

    /// <summary>0 until there is a profile.</summary>
    public uint GetPlayerLevel() => progressionProfile?.progressionLevel ?? 0;

    public uint GetExpForCurrentPlayerLevel() => Profile.progressionExp;

    /// <summary>
    /// The cost of reaching this level from the one below, not a total from the start.
    /// </summary>
    public uint GetExpThresholdForLevel(uint level) => levelData.GetExperiencePointsNeededForLevel(level);

    public uint GetExpThresholdForNextPlayerLevel() => GetExpThresholdForLevel(GetPlayerLevel() + 1);

    /// <summary>
    /// Subtracts as long and saturates, so experience above the threshold, say 120 of 100, gives 0
    /// instead of wrapping round.
    /// </summary>
    public uint GetRemainingExpThresholdForNextPlayerLevel() =>
        uint.CreateSaturating((long)GetExpThresholdForNextPlayerLevel() - Profile.progressionExp);

    /// <summary>
    /// With costs of 100 for level 2 and 200 for level 3, a player at level 3 with 50 has 100 + 200
    /// + 50 = 350.
    /// </summary>
    public ulong GetTotalPlayerExp() => levelData.GetTotalExperiencePointsNeededForLevel(GetPlayerLevel()) + Profile.progressionExp;

    /// <summary>
    /// Level 0 also counts as significant. The interval must not be 0, as the remainder would
    /// throw.
    /// </summary>
    public bool GetIsOnSignificantLevel() => GetPlayerLevel() % levelData.significantLevelUpInterval == 0;

    /// <summary>One change, however many levels it crosses.</summary>
    /// <param name="doQueueDelta">The change will be shown, and the title follows the level only then.</param>
    public KDRProgressionDelta AddExpToPlayer(uint xp, bool doQueueDelta = true, bool allowUpdateNewTitleList = true)
    {
        uint startingLevel = Profile.progressionLevel, startingExp = Profile.progressionExp;
        // The sum is a ulong because two large uint values could overflow.
        ulong exp = (ulong)startingExp + xp;
        // With costs of 100 for level 2 and 200 for levels 3 and 4, level 1 with 50 plus 300 goes
        // 350, 250, 50 and ends at level 3. The last cost in levelData repeats for later levels,
        // so it must be above 0 for the loop to end.
        while (exp >= GetExpThresholdForNextPlayerLevel())
        {
            uint level = Profile.progressionLevel;
            exp -= GetExpThresholdForNextPlayerLevel();
            if (allowUpdateNewTitleList) NoteNewTitle(level + 1);
            // An unqueued change is never dequeued, so the title has to follow here, level by
            // level.
            if (!doQueueDelta) AutoLevelTitleIfNeeded(level, level + 1);
            Profile.progressionLevel = level + 1;
        }
        // The cast loses nothing, since the loop leaves less than one uint threshold.
        Profile.progressionExp = (uint)exp;
        newLevelGained = Profile.progressionLevel > startingLevel;

        var delta = new KDRProgressionDelta(xp, startingLevel, startingExp, Profile.progressionLevel, Profile.progressionExp);
        if (doQueueDelta) progressionDeltaQueue.Enqueue(delta);
        ReportProgressionLeaderboardData();
        return delta;
    }

    /// <summary>The oldest change that hasn't been shown.</summary>
    public KDRProgressionDelta? PeekProgressionDeltaQueue() => progressionDeltaQueue.TryPeek(out KDRProgressionDelta? delta) ? delta : null;

    /// <summary>The oldest change has been shown.</summary>
    public KDRProgressionDelta? DequeueProgressionDeltaQueue()
    {
        // Uses the levels stored in the change, not the player's current one, so the title
        // advances in step with what has been shown. An empty queue gives null and leaves the
        // title alone.
        if (progressionDeltaQueue.TryDequeue(out KDRProgressionDelta? delta)) AutoLevelTitleIfNeeded(delta.startingLevel, delta.endingLevel);
        return delta;
    }

    public void ClearProgressionDeltaQueue() => progressionDeltaQueue.Clear();

    /// <summary>As the player has last seen it.</summary>
    public uint GetDeltaExpSinceLevel() => PeekProgressionDeltaQueue()?.startingExp ?? Profile.progressionExp;

    public uint GetDeltaCurrentLevel() => PeekProgressionDeltaQueue()?.startingLevel ?? GetPlayerLevel();

    public uint GetDeltaNextLevel() => PeekProgressionDeltaQueue()?.endingLevel ?? GetPlayerLevel() + 1;

    public bool GetDeltaWillLevel() => PeekProgressionDeltaQueue() is { } delta && delta.startingLevel != delta.endingLevel;

    public void ResetAllProgression()
    {
        Profile.ResetProgression();
        winsSinceFirstWin = 0;
        lastFirstWinOfTheDayTime = default;
        newLevelGained = false;
        // Waiting changes hold levels from before the reset, and the GetDelta methods would go on
        // reporting them.
        ClearProgressionDeltaQueue();
        MarkAllTitlesAsSeen();
    }

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        // Level, experience and chosen title aren't written here; they belong to the profile.
        SaveNewTitles(writer);
        SaveWinsOfTheDay(writer);
        SaveLoginBonus(writer);
        writer.SaveMyDataWithPrefix(progressionEvent, PROGRESSION_EVENT_KEY_PREFIX);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        LoadNewTitles(reader);
        LoadWinsOfTheDay(reader);
        LoadLoginBonus(reader);
        reader.LoadMyDataWithPrefix(progressionEvent, PROGRESSION_EVENT_KEY_PREFIX);
    }

    /// <summary>After each change, for a game that has a leaderboard of experience.</summary>
    protected virtual void ReportProgressionLeaderboardData() { }
}
