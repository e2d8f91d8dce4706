/*
 * Leads from an optional explanation to the system's tracking question and then back to the
 * caller. ShowPrePopup opens ShowPopup once its box has gone, the ad manager reports the end to
 * OnPopupCompleted, and that runs the callback kept by AttemptToShow. Since ShouldShow answers
 * false, AttemptToShow stops before either box.
 */
namespace Game.App;

/// <summary>Comes before a system's own question whether adverts may track the player. No desktop asks that, so it is never due.</summary>
public sealed class KDRUserTrackingPopup : KDRISaveable
{
    private const string SHOWN_KEY = "UserTrackingPrePopupShown";

    private Action? popupDismissedCallback;

    public bool hasShownPopup { get; private set; }

    public bool ShouldShow() => false;

    public bool AttemptToShow(Action? onPopupDismissed, bool shouldShowPrePopup)
    {
        // Kept even when nothing is shown, but not run in that case: on false the caller has to go
        // on by itself.
        popupDismissedCallback = onPopupDismissed;
        if (!ShouldShow()) return false;
        if (shouldShowPrePopup) ShowPrePopup();
        else ShowPopup();
        return true;
    }

    /// <summary>Explains the question that follows.</summary>
    public void ShowPrePopup()
    {
        Notice.Create(KDRLocalization.Get(LocKey.KDR.USER_TRACKING_PRE_POPUP_TITLE), GetPrePopupBody(),
                MessageBoxPictures.App, ShellAnalytics.TrackingPrePromptClicked)
            .SetOnDismissedCompleteAction(ShowPopup)
            .Show();
        ShellAnalytics.TrackingPrePromptShown();
    }

    /// <summary>The system's own question.</summary>
    public void ShowPopup()
    {
        // Registered before the question is shown, so that an answer reported at once isn't
        // missed.
        KDRAdManager.instance!.RegisterOnTrackingPopupCompleteCB(OnPopupCompleted);
        KDRAdManager.instance.ShowTrackingPopup();
    }

    public void SaveMyData(KDRIStorageWriter writer) => writer.SetBool(SHOWN_KEY, hasShownPopup);

    public void LoadMyData(KDRIStorageReader reader) => hasShownPopup = reader.GetBool(SHOWN_KEY, false);

    private void OnPopupCompleted()
    {
        hasShownPopup = true;
        KDRAnalyticsManager.instance!.RefreshAdvertisingIDAsync(ShellAnalytics.TrackingPromptCompleted);
        // The field is cleared before the call, so the callback runs only once, and a new one that
        // it may register through AttemptToShow isn't wiped afterwards.
        Action? callback = popupDismissedCallback;
        popupDismissedCallback = null;
        callback?.Invoke();
    }

    /// <summary>
    /// The parameters can replace the text. Otherwise the localized default is used, with the
    /// game's title filled in.
    /// </summary>
    private static string GetPrePopupBody() => KDRAdManager.GetAdParamString("UserTrackingPrePopupBody",
        KDRLocalization.Get(LocKey.KDR.USER_TRACKING_PRE_POPUP_DEFAULT_BODY, KDRGameManagerBase.instance!.GetAppTitle()));
}
