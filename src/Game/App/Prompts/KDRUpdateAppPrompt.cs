using static Game.UI.KDRMessageBoxController;

namespace Game.App;

/// <summary>Invites players to get a newer version of the game: a few times for each, and never twice on a day. The makers'
/// settings name the version, and the store has it.</summary>
public sealed class KDRUpdateAppPrompt : KDRISaveable
{
    private const int MAX_PROMPT_COUNT = 3;
    private const string VersionKey = "UpdatePromptVersionNumber", CountKey = "UpdatePromptCount", DateKey = "UpdatePromptFutureDate";

    private Version currentUpdatePromptVersion = new(0, 0);
    private int timesPrompted;
    private DateTime scheduledTime;

    public bool AttemptToShow()
    {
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
        currentUpdatePromptVersion = ReadVersion(reader.GetString(VersionKey, ""));
        timesPrompted = reader.GetInt(CountKey, 0);
        scheduledTime = reader.GetDateTime(DateKey, default);
    }

    private bool ShouldShow()
    {
        Version newest = GetUpdateVersion();
        if (GetCurrentVersion() >= newest) return false;
        if (currentUpdatePromptVersion < newest) (currentUpdatePromptVersion, timesPrompted, scheduledTime) = (newest, 0, default);
        return timesPrompted < MAX_PROMPT_COUNT && scheduledTime <= KDRDateTime.Now;
    }

    private void Show()
    {
        KDRUIManager ui = KDRUIManager.instance!;
        ui.ShowMessageBox(ui.CreateMessageBox()
            .SetTitle(KDRLocalization.Get(LocKey.KDR.UPDATE_APP_PROMPT_TITLE))
            .SetMainText(KDRLocalization.Get(LocKey.Game.UPDATE_APP_PROMPT_MESSAGE))
            .SetImage(MessageBoxPictures.App)
            .SetButton1(KDRLocalization.Get(LocKey.KDR.UPDATE_APP_PROMPT_NO_BUTTON), AskAgainTomorrow, ButtonColor.Blue)
            .SetButton2(KDRLocalization.Get(LocKey.KDR.UPDATE_APP_PROMPT_YES_BUTTON), GetUpdate, ButtonColor.Green)
            .SetCancelAction(AskAgainTomorrow));
    }

    private void AskAgainTomorrow() => (timesPrompted, scheduledTime) = (timesPrompted + 1, KDRDateTime.Today.AddDays(1));

    private void GetUpdate()
    {
        ShellAnalytics.UpdatePromptConfirmed();
        KDRGameManagerBase.instance!.LaunchAppStorePage();
        (timesPrompted, scheduledTime) = (MAX_PROMPT_COUNT, default);
    }

    private static Version GetCurrentVersion() => ReadVersion(KDRUtil.versionFull);

    private static Version GetUpdateVersion() => ReadVersion(KDRAdManager.GetAdParamString(VersionKey, ""));

    /// <summary>A single number stands for the first one; what is no version is older than all.</summary>
    private static Version ReadVersion(string? text) =>
        Version.TryParse(text?.Contains('.') == true ? text : text + ".0", out Version? version) ? version : new(0, 0);
}
