namespace Game.App;

public abstract partial class KDRGameManagerBase
{
    private readonly KDRTermsOfServiceUpdatePrompt termsOfServicePrompt = new();
    private readonly KDRDarkModePrompt darkModePrompt = new();
    private readonly KDRDisableDarkModePrompt disableDarkModePrompt = new();
    private readonly KDRUpdateAppPrompt updateAppPrompt = new();

    private KDRISaveable[] Prompts => [termsOfServicePrompt, darkModePrompt, disableDarkModePrompt, updateAppPrompt];

    /// <summary>The player sees the table for the first time in this run.</summary>
    public void HandleLoadingScreenDismissed()
    {
        KDRTextHintsLoader.KeepForNextStart(KDRAdManager.GetAdParamString("Hints", ""));
        ShowStartupPrompts();
    }

    /// <summary>Shows the first prompt that has a reason; true when there is one.</summary>
    protected virtual bool ShowStartupPrompts() =>
        !isFreshInstall && (termsOfServicePrompt.AttemptToShow() || AttemptToShowDarkModePopup()
            || AttemptToShowDisableDarkModePopup() || updateAppPrompt.AttemptToShow());

    private bool AttemptToShowDarkModePopup() => darkModePrompt.AttemptToShowDarkModeMessageBox(isExistingUser);

    private bool AttemptToShowDisableDarkModePopup() => disableDarkModePrompt.AttemptShowDisableDarkModeMessageBox(
        darkModePrompt.hasShownDarkModePrompt, baseSettings.isDarkModeEnabled);
}
