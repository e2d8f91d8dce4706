using static Game.UI.KDRMessageBoxController;

namespace Game.App;

/// <summary>Asks players who know older terms of service to accept the present ones. The makers' settings name them.</summary>
public sealed class KDRTermsOfServiceUpdatePrompt : KDRISaveable
{
    private const string DEFAULT_UPDATE_PROMPT_VERSION = "CCPA_2020"; // accepted by everybody
    private const string DEFAULT_UPDATE_PROMPT_MAIN_TEXT =
        "We've updated our {1} and {2} for {0}! Please review and \"Accept\" to continue";
    private const string TEXT_LINK_TOS = "TOS", TEXT_LINK_PP = "PP";
    private const string TEXT_LINK_TOS_STRING = "<link=\"TOS\"><color=blue><u>Terms of Service</u></color></link>";
    private const string TEXT_LINK_PP_STRING = "<link=\"PP\"><color=blue><u>Privacy Policy</u></color></link>";

    private string currentUpdatePromptVersion = DEFAULT_UPDATE_PROMPT_VERSION;

    private static string LatestVersion => KDRAdManager.GetAdParamString("TermsOfServiceUpdatePromptVersion", DEFAULT_UPDATE_PROMPT_VERSION);

    /// <summary>Who starts with the present terms never sees the notice about them.</summary>
    public void OnFreshInstall() => currentUpdatePromptVersion = LatestVersion;

    public bool AttemptToShow()
    {
        string latest = LatestVersion;
        if (latest == currentUpdatePromptVersion || latest == DEFAULT_UPDATE_PROMPT_VERSION) return false;
        Show(latest);
        return true;
    }

    public void SaveMyData(KDRIStorageWriter writer) => writer.SetString("CurrentUpdatePromptVersion", currentUpdatePromptVersion);

    public void LoadMyData(KDRIStorageReader reader) => currentUpdatePromptVersion =
        reader.GetString("CurrentUpdatePromptVersion", DEFAULT_UPDATE_PROMPT_VERSION) ?? DEFAULT_UPDATE_PROMPT_VERSION;

    private void Show(string version)
    {
        KDRUIManager ui = KDRUIManager.instance!;
        KDRMessageBoxController box = ui.CreateMessageBox()
            .SetTitle(KDRGameManagerBase.GetAppTitle())
            .SetMainText(GetMainText())
            .SetImage(MessageBoxPictures.Kings)
            .SetButton1(KDRLocalization.Get(LocKey.KDR.ACCEPT), () => currentUpdatePromptVersion = version, ButtonColor.Blue)
            .SetCancelable(false);
        box.EnableTouchOnTextLinks(GetTextLinkActions());
        ui.ShowMessageBox(box);
    }

    private static Dictionary<string, Action> GetTextLinkActions() => new()
    {
        [TEXT_LINK_TOS] = KDRGameManagerBase.ShowQuorvaneTermsOfService,
        [TEXT_LINK_PP] = KDRGameManagerBase.ShowPrivacyPolicy,
    };

    // the text comes from outside: a stray brace in it must do no harm
    private static string GetMainText() => KDRAdManager.GetAdParamString("TermsOfServiceUpdatePromptMainText", DEFAULT_UPDATE_PROMPT_MAIN_TEXT)
        .Replace("{0}", KDRGameManagerBase.GetAppTitle()).Replace("{1}", TEXT_LINK_TOS_STRING).Replace("{2}", TEXT_LINK_PP_STRING);
}
