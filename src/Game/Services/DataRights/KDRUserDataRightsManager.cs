/*
 * Holds the entry points, the saved state and the shared screens of the data-rights flows.
 * DoFirstUpdate subscribes to the launch sign-in; when that is over, identifiers may be collected,
 * and a consent the service hasn't acknowledged yet is reported. The claim code and date of an
 * export request are kept through SaveMyData and LoadMyData.
 */
using static Game.Services.KDRUserDataRightsFlags;
using static Game.UI.KDRMessageBoxController;

namespace Game.Services;

/// <summary>The player's rights to his data: a copy of it, its deletion, taking his consent back. With a data-rights service every
/// request goes there first; without one, all there is to delete lies on this computer.</summary>
public partial class KDRUserDataRightsManager : KDRSingletonManagerBehaviour<KDRUserDataRightsManager>
{
    public const string PREFS_KEY_PORTABILITY_REQUEST_CLAIM_CODE = "PortabilityRequestClaimCode";
    public const string PREFS_KEY_PORTABILITY_REQUEST_DATE_TIME = "PortabilityRequestDateTime";

    public bool HasService => GDPRBaseURL.IsSet;

    private static KDRUIManager UI => KDRUIManager.instance!;

    /// <summary>The sign-in of this start is over, whatever came of it: from now on the player's identifiers are known.</summary>
    public void UserAuthenticatedFromSocialManager(bool isSignedIn)
    {
        // Must come before the report below, which would otherwise find no identifiers and fail
        // without a request.
        canCollectUserIdentifiers = true;
        // Until the id is handed over, crossAppId is empty and is left out of the identifiers.
        AnalyticsPlayer.Current.WhenCrossAppIdIsKnown(id => crossAppId = id);
        // Nobody waits for this report, so it shows neither an indicator nor an error.
        if (HasUserConsented() && !HasUserConsentBeenAcknowledged()) GiveGDPRConsent(followUp: null);
    }

    public void ShowCaliforniaRightsPopup() => UI.ShowView(UI.CreateUserDataRightsCaliforniaRightsPopup());

    public void OnCaliforniaRightsSettingChanged()
    {
        DataRightsAnalytics.OptOutChanged();
        // The reset goes before the report, since afterwards it could undo the acknowledgement
        // which the reply has brought.
        CCPA_ResetServerConsentAcknowledgement();
        GiveGDPRConsent(followUp: null);
        Ask(LocKey.KDR.CCPA_CALIFORNIA_RIGHTS_TITLE, LocKey.KDR.CCPA_CALIFORNIA_NEXT_LAUNCH_BODY)
            .SetButton1(KDRLocalization.GetEnglishString(LocKey.KDR.OK), null, ButtonColor.Grey)
            .Show();
    }

    public override void DoFirstUpdate() => KDRGameManagerBase.instance!.onLaunchAuthentication.Subscribe(UserAuthenticatedFromSocialManager);

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetString(PREFS_KEY_PORTABILITY_REQUEST_CLAIM_CODE, portabilityRequestClaimCode);
        writer.SetDateTime(PREFS_KEY_PORTABILITY_REQUEST_DATE_TIME, portabilityRequestDateTime);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        // The second fallback covers a null from the reader, as HasClaimCode trims the string
        // without a test.
        portabilityRequestClaimCode = reader.GetString(PREFS_KEY_PORTABILITY_REQUEST_CLAIM_CODE, "") ?? "";
        portabilityRequestDateTime = reader.GetDateTime(PREFS_KEY_PORTABILITY_REQUEST_DATE_TIME, DateTime.MinValue);
    }

    /// <summary>
    /// The screen comes back neither shown nor with an action on its confirm button; the caller has
    /// to set that and then show it.
    /// </summary>
    private static KDRUserDataRightsConfirmationController CreateConfirmation(LocKey.KDR title, LocKey.KDR text, LocKey.KDR code)
    {
        KDRUserDataRightsConfirmationController screen = UI.CreateUserDataRightsConfirmationPopup();
        screen.SetTitleText(KDRLocalization.Get(title));
        screen.SetMainText(KDRLocalization.Get(text));
        screen.SetConfirmationCode(KDRLocalization.Get(code));
        return screen;
    }

    private static void ShowProcessError() => Ask(LocKey.KDR.GDPR_ERROR_HEADER, LocKey.KDR.GDPR_ERROR_BODY)
        .First(LocKey.KDR.OK, ButtonColor.Blue)
        .Show();
}
