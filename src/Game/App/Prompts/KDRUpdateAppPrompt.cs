/*
 * Offers an update when the ad parameters name a higher version code than the installed one.
 * ShouldShow compares the codes and starts a new count for each newer version, and the answer in
 * the box then sets the count and the earliest time for the next prompt. These two values belong
 * to the stored version, so the three are saved, loaded and reset together.
 */
using static Game.UI.KDRMessageBoxController;

namespace Game.App;

/// <summary>Invites players to get a newer version of the game: a few times for each, and never twice on a day. The makers'
/// settings name the version by its code, and the store has it.</summary>
public sealed class KDRUpdateAppPrompt : KDRISaveable
{
    private const int MAX_PROMPT_COUNT = 3;
    private const string VersionKey = "UpdatePromptVersionNumber", CountKey = "UpdatePromptCount", DateKey = "UpdatePromptFutureDate";

    private Version currentUpdatePromptVersion = new(0, 0);
    private int timesPrompted;
    private DateTime scheduledTime;

    public bool AttemptToShow()
    {
        // Without a store page ShouldShow isn't called, so the stored count and date stay as they
        // are.
        if (!KDRGameManagerBase.HasAppStorePage || !ShouldShow()) return false;
        Show();
        ShellAnalytics.UpdatePromptShown();
        return true;
    }

    public void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetString(VersionKey, currentUpdatePromptVersion.ToString());
        writer.SetInt(CountKey, timesPrompted);
        writer.SetDateTime(DateKey, scheduledTime);
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        // An empty or unreadable text gives 0.0, which is below any version that can be offered,
        // so the count starts afresh.
        currentUpdatePromptVersion = Version.TryParse(reader.GetString(VersionKey, ""), out Version? stored) ? stored : new(0, 0);
        timesPrompted = reader.GetInt(CountKey, 0);
        scheduledTime = reader.GetDateTime(DateKey, default);
    }

    private bool ShouldShow()
    {
        Version newest = GetUpdateVersion();
        // Without the parameter the newest version is 0.0, which is never above the installed one,
        // so nothing is shown.
        if (GetCurrentVersion() >= newest) return false;
        // With 41.0 stored after three prompts and 42 named, this stores 42.0 with a count of 0
        // and the earliest possible date, so the prompt is due at once.
        if (currentUpdatePromptVersion < newest) (currentUpdatePromptVersion, timesPrompted, scheduledTime) = (newest, 0, default);
        return timesPrompted < MAX_PROMPT_COUNT && scheduledTime <= KDRDateTime.Now;
    }

    private void Show()
    {
        Ask(LocKey.KDR.UPDATE_APP_PROMPT_TITLE, LocKey.Game.UPDATE_APP_PROMPT_MESSAGE, MessageBoxPictures.App)
            .First(LocKey.KDR.UPDATE_APP_PROMPT_NO_BUTTON, ButtonColor.Grey, AskAgainTomorrow)
            .Second(LocKey.KDR.UPDATE_APP_PROMPT_YES_BUTTON, ButtonColor.Green, GetUpdate)
            .SetCancelAction(AskAgainTomorrow)
            .Show();
    }

    /// <summary>
    /// Counts a refusal, not the showing itself. The date is the next midnight, so after a refusal
    /// at 23:50 the prompt may return ten minutes later.
    /// </summary>
    private void AskAgainTomorrow() => (timesPrompted, scheduledTime) = (timesPrompted + 1, KDRDateTime.Today.AddDays(1));

    /// <summary>
    /// Sets the count to its limit, so this version isn't offered again, whether or not the player
    /// installs it. Only a newer version resets the count.
    /// </summary>
    private void GetUpdate()
    {
        ShellAnalytics.UpdatePromptConfirmed();
        KDRGameManagerBase.instance!.LaunchAppStorePage();
        (timesPrompted, scheduledTime) = (MAX_PROMPT_COUNT, default);
    }

    private static Version GetCurrentVersion() => new(KDRUtil.AndroidGetVersionCode(), 0);

    /// <summary>
    /// Version's constructor throws on negative numbers, hence the lower bound of 0.
    /// </summary>
    private static Version GetUpdateVersion() => new(Math.Max(0, KDRAdManager.GetAdParamInt(VersionKey, 0)), 0);
}
