/*
 * Tracks achievement progress by id and reports it to the platform when it has grown or was never
 * reported. The public setters turn values into percentages and end in Report, which decides
 * whether anything is sent. Progress from an earlier run arrives as text through LoadMyData,
 * becomes achievement objects in ProcessSavedAchievements, and is compared with the service's own
 * list once a sign-in has led to LoadAchievements. WriteActiveAchievements produces the text for
 * the next save.
 */
using System.Globalization;

namespace Game.Competition;

/// <summary>
/// With smallIsBetter the target is an upper limit: for a target of 120, a value of 110 completes
/// the achievement, while without it 120 or more is needed.
/// </summary>
public readonly record struct KDRSocialAchievementDefinition(string achievementID, int achievementTarget, bool smallIsBetter = false);

// Progress is kept here too, so that the service gets what it has missed.
public partial class KDRSocialManager
{
    private const string ACTIVE_ACHIEVEMENTS_KEY = "SOCIAL_MANAGER_ACTIVE_ACHIEVEMENTS";
    /// <summary>
    /// A record is id, UnitSeparator, percentage, RecordSeparator. WriteActiveAchievements and
    /// ProcessSavedAchievements must agree on this, or saved progress can't be read back.
    /// </summary>
    private const char UnitSeparator = '\u001F', RecordSeparator = '\u001E';
    private const double Complete = 100;

    /// <summary>
    /// A null value records that the platform could not create an achievement for that id, so
    /// GetAchievement doesn't ask again.
    /// </summary>
    private readonly Dictionary<string, IAchievement?> achievements = [];
    /// <summary>
    /// Holds the saved text between LoadMyData and the first update, which turns it into objects.
    /// </summary>
    private string? pendingActiveAchievementsString;
    private bool achievementsRequested;

    private IEnumerable<IAchievement> StartedAchievements => achievements.Values.OfType<IAchievement>().Where(one => one.percentCompleted > 0);

    /// <summary>
    /// Creates the achievement on first use and then returns the same object. Null means that the
    /// player isn't signed in or that the platform created nothing.
    /// </summary>
    public virtual IAchievement? GetAchievement(string id)
    {
        if (!AreSocialFeaturesAvailable()) return null;
        if (achievements.TryGetValue(id, out IAchievement? known)) return known;
        IAchievement? created = achievements[id] = currentPlatform.CreateAchievement();
        created?.id = id;
        return created;
    }

    public bool IsAchievementCompleted(string id) => GetAchievement(id) is { completed: true };

    public bool IsAchievementCompleted(KDRSocialAchievementDefinition definition) => IsAchievementCompleted(definition.achievementID);

    public virtual void SetAchievementsCompleted(int value, IEnumerable<KDRSocialAchievementDefinition> definitions)
    {
        foreach ((string id, int target, bool smallIsBetter) in definitions)
            if (!string.IsNullOrEmpty(id)) SetAchievementCompleted(id, value, target, smallIsBetter);
    }

    public virtual void SetAchievementCompleted(string id, int value, int target, bool smallerIsBetter)
    {
        if (smallerIsBetter ? value <= target : value >= target) SetAchievementCompleted(id);
    }

    public virtual void SetAchievementCompleted(KDRSocialAchievementDefinition definition) => SetAchievementCompleted(definition.achievementID);

    public virtual void SetAchievementCompleted(string id) => SetAchievementProgress(id, Complete);

    public virtual void SetAchievementsProgress(int value, IEnumerable<KDRSocialAchievementDefinition> definitions)
    {
        foreach ((string id, int target, _) in definitions)
            if (!string.IsNullOrEmpty(id)) SetAchievementProgress(id, value, target);
    }

    /// <summary>
    /// The cast comes before the division, or whole numbers would lose the fraction: 3 of 4 gives
    /// 75, not 0.
    /// </summary>
    public virtual void SetAchievementProgress(string id, int value, int limit) => SetAchievementProgress(id, (double)value / limit * Complete);

    public virtual void SetAchievementProgress(string id, double percentage) => Report(GetAchievement(id), percentage);

    /// <summary>
    /// Adds percentage points, not a count: 30 with an increment of 5 is reported as 35.
    /// </summary>
    public virtual void IncrementAchievementProgress(string id, double increment)
    {
        if (GetAchievement(id) is { } achievement) Report(achievement, achievement.percentCompleted + increment);
    }

    /// <summary>
    /// The local objects are dropped only after the platform confirms. Otherwise
    /// OnInProgressAchievementsLoaded could send the old progress back.
    /// </summary>
    public virtual void ResetAllAchievements() => currentPlatform.ResetAllAchievements(success =>
    {
        if (!success) return;
        pendingActiveAchievementsString = null;
        achievements.Clear();
    });

    /// <summary>Once in a run.</summary>
    public void LoadAchievements()
    {
        if (achievementsRequested || !AreSocialFeaturesAvailable()) return;
        achievementsRequested = true;
        currentPlatform.LoadAchievements(OnInProgressAchievementsLoaded);
    }

    /// <summary>
    /// Needs LoadMyData to have run. It asks currentPlatform directly, because GetAchievement
    /// returns null until a sign-in has succeeded.
    /// </summary>
    public void ProcessSavedAchievements()
    {
        foreach (string record in pendingActiveAchievementsString?.Split(RecordSeparator) ?? [])
        {
            // Each record ends with a separator, so the split leaves an empty last piece; the
            // pattern drops it along with records that lack an id or a percentage.
            if (record.Split(UnitSeparator) is not [{ Length: > 0 } id, { Length: > 0 } percentage, ..]) continue;
            if (currentPlatform.CreateAchievement() is not { } achievement) continue;
            achievement.id = id;
            // An unreadable percentage becomes 0, which StartedAchievements leaves out of the next
            // save.
            achievement.percentCompleted = double.TryParse(percentage, CultureInfo.InvariantCulture, out double value) ? value : 0;
            achievements[id] = achievement;
        }
        pendingActiveAchievementsString = null;
    }

    /// <summary>
    /// The service's object replaces the local one for the same id. With 60 here and 40 there, 60
    /// is first reported on the service's object, so the higher figure survives. A null list counts
    /// as empty.
    /// </summary>
    protected virtual void OnInProgressAchievementsLoaded(IAchievement[]? loaded)
    {
        foreach (IAchievement theirs in loaded ?? [])
        {
            if (achievements.GetValueOrDefault(theirs.id) is { } ours && ours.percentCompleted > theirs.percentCompleted) Report(theirs, ours.percentCompleted);
            achievements[theirs.id] = theirs;
        }
        // What still has no report date was never sent, such as progress restored from a save that
        // the service didn't list.
        foreach (IAchievement missed in StartedAchievements.Where(one => one.lastReportedDate == default)) Report(missed, missed.percentCompleted);
    }

    /// <summary>
    /// The invariant culture writes a decimal point whatever the player's language, which is how
    /// ProcessSavedAchievements reads it.
    /// </summary>
    private string WriteActiveAchievements() => string.Concat(StartedAchievements.Select(one =>
        string.Create(CultureInfo.InvariantCulture, $"{one.id}{UnitSeparator}{one.percentCompleted}{RecordSeparator}")));

    private void Report(IAchievement? achievement, double percentage)
    {
        if (achievement is null) return;
        // A first report is due at whatever percentage; later ones only when they raise it and it
        // was below 100. After a report of 40, another 40 is ignored and 55 is sent.
        bool isDue = achievement.lastReportedDate == default || percentage > achievement.percentCompleted && achievement.percentCompleted < Complete;
        if (!isDue || !AreSocialFeaturesAvailable() || !KDRUtil.IsInternetAvailable()) return;
        // ReportProgress takes no percentage, so the new one must be on the achievement before the
        // call.
        achievement.percentCompleted = percentage;
        achievement.ReportProgress(null);
        if (percentage >= Complete)
            KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, KDRAnalyticsKeys.ACHIEVEMENT_EARNED, ("achievement_ID", achievement.id));
    }
}
