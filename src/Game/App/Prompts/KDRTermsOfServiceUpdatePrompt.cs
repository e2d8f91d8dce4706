/*
 * Stores the version of the terms that the player last accepted and shows a notice when the ad
 * parameters name a different one. AttemptToShow compares the two, and only the notice's button
 * stores the new version, so a notice left unanswered is due again at the next attempt. A fresh
 * install takes the present version unasked. If that version isn't known yet, a marker is stored
 * in its place, which OnAdParamsReady or ShouldShow later replaces.
 */
namespace Game.App;

/// <summary>Asks players who know older terms of service to accept the present ones. The makers' settings name them.</summary>
public sealed class KDRTermsOfServiceUpdatePrompt : KDRISaveable
{
    /// <summary>
    /// Stands both for a player with nothing stored and for parameters that name no version, so
    /// neither case alone brings up the notice.
    /// </summary>
    private const string DEFAULT_UPDATE_PROMPT_VERSION = "CCPA_2020"; // accepted by everybody
    private const string FRESH_INSTALL_UPDATE_PROMPT_VERSION = "FreshInstall"; // whichever turns out to be the present one
    /// <summary>
    /// {0} is the game's title, {1} the link to the terms and {2} the link to the policy. A text
    /// from the parameters may leave any of them out.
    /// </summary>
    private const string DEFAULT_UPDATE_PROMPT_MAIN_TEXT =
        "We've updated our {1} and {2} for {0}! Please review and \"Accept\" to continue";
    private const string TEXT_LINK_TOS = "TOS", TEXT_LINK_PP = "PP";
    private const string TEXT_LINK_TOS_STRING = "<link=\"TOS\"><color=blue><u>Terms of Service</u></color></link>";
    private const string TEXT_LINK_PP_STRING = "<link=\"PP\"><color=blue><u>Privacy Policy</u></color></link>";

    private string currentUpdatePromptVersion = DEFAULT_UPDATE_PROMPT_VERSION;

    /// <summary>Who starts with the present terms never sees the notice about them, however late their version is known.</summary>
    public void OnFreshInstall() => currentUpdatePromptVersion = GetLatestVersion(FRESH_INSTALL_UPDATE_PROMPT_VERSION);

    public void OnAdParamsReady()
    {
        if (KDRGameManagerBase.instance!.isFreshInstall) currentUpdatePromptVersion = GetLatestVersion();
    }

    public bool AttemptToShow()
    {
        if (!ShouldShow()) return false;
        // The version is fixed here and handed on to the button, so the player accepts the one
        // that the notice was shown for, even if the parameters change while it is open.
        Show(GetLatestVersion());
        return true;
    }

    public void SaveMyData(KDRIStorageWriter writer) => writer.SetString("CurrentUpdatePromptVersion", currentUpdatePromptVersion);

    public void LoadMyData(KDRIStorageReader reader) => currentUpdatePromptVersion =
        reader.GetString("CurrentUpdatePromptVersion", DEFAULT_UPDATE_PROMPT_VERSION) ?? DEFAULT_UPDATE_PROMPT_VERSION;

    private bool ShouldShow()
    {
        string latest = GetLatestVersion();
        // The marker has to go before the comparison, or it would differ from the named version
        // and bring the notice to a newcomer. With "FreshInstall" stored and "V2" named, "V2" is
        // stored and the result is false.
        if (currentUpdatePromptVersion == FRESH_INSTALL_UPDATE_PROMPT_VERSION) currentUpdatePromptVersion = latest;
        // Versions are plain texts without an order, so any difference counts, not just a later
        // version.
        return latest != currentUpdatePromptVersion && latest != DEFAULT_UPDATE_PROMPT_VERSION;
    }

    private void Show(string version)
    {
        KDRMessageBoxController box = Notice.Create(
            KDRGameManagerBase.instance!.GetAppTitle(), GetMainText(), MessageBoxPictures.Kings, () => Accept(version), LocKey.KDR.ACCEPT);
        box.EnableTouchOnTextLinks(GetTextLinkActions());
        box.Show();
        ShellAnalytics.LegalNoticeShown();
    }

    private void Accept(string version)
    {
        ShellAnalytics.LegalNoticeAccepted();
        currentUpdatePromptVersion = version;
    }

    private static string GetLatestVersion(string whenUnknown = DEFAULT_UPDATE_PROMPT_VERSION) =>
        KDRAdManager.GetAdParamString("TermsOfServiceUpdatePromptVersion", whenUnknown);

    /// <summary>
    /// The keys must equal the ids in the link tags of the two link strings, as a touched link is
    /// looked up by its id.
    /// </summary>
    private static Dictionary<string, Action> GetTextLinkActions() => new()
    {
        [TEXT_LINK_TOS] = KDRGameManagerBase.ShowQuorvaneTermsOfService,
        [TEXT_LINK_PP] = KDRGameManagerBase.ShowPrivacyPolicy,
    };

    // the text comes from outside: a stray brace in it must do no harm
    private static string GetMainText() => KDRAdManager.GetAdParamString("TermsOfServiceUpdatePromptMainText", DEFAULT_UPDATE_PROMPT_MAIN_TEXT)
        .Replace("{0}", KDRGameManagerBase.instance!.GetAppTitle()).Replace("{1}", TEXT_LINK_TOS_STRING).Replace("{2}", TEXT_LINK_PP_STRING);
}
