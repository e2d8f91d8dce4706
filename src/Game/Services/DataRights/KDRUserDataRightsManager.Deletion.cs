/*
 * Leads the player from a warning through a typed confirmation to the deletion of his data. Both
 * public flows differ only in the texts they hand to ShowDeletionPrompt. With a service, the
 * consent is reported first, then the deletion is requested, and FinishDeletion runs when that has
 * succeeded; without one, FinishDeletion follows the confirmation directly.
 */
using static Game.EngineServices.LocKey.KDR;
using static Game.UI.KDRMessageBoxController;

namespace Game.Services;

// Deleting the data and taking the consent back are the same but for their words.
public partial class KDRUserDataRightsManager
{
    public void StartDeleteMyDataFlow() => StartGDPRServiceFlow(() => ShowDeletionPrompt(
        GDPR_RTBF_HEADER, HasService ? GDPR_RTBF_BODY : GDPR_RTBF_BODY_LOCAL,
        new(GDPR_SETTINGS_RTBF, GDPR_CONFIRMATION_RTBF_CODE, GDPR_RTBF_FINAL_BODY)));

    public void StartRevocationFlow() => StartGDPRServiceFlow(() => ShowDeletionPrompt(
        GDPR_SETTINGS_REVOKE_CONSENT_TITLE, GDPR_REVOKE_WARNING_BODY,
        new(GDPR_SETTINGS_REVOKE_CONSENT_TITLE, GDPR_SETTINGS_REVOKE_CONSENT, GDPR_REVOKED_FINAL_BODY)));

    private void ShowDeletionPrompt(LocKey.KDR title, LocKey.KDR text, DeletionWords words) => Ask(title, text, MessageBoxPictures.Warning)
        .First(GDPR_RTBF_GO_BACK, ButtonColor.Grey)
        .Second(GDPR_RTBF_CONTINUE, ButtonColor.Blue, () => ShowDeletionConfirmation(words))
        .Show();

    private void ShowDeletionConfirmation(DeletionWords words)
    {
        KDRUserDataRightsConfirmationController screen = CreateConfirmation(words.Title, GDPR_CONFIRMATION_RTBF_BODY, words.Code);
        screen.SetDeleteConfirmButton(KDRLocalization.Get(words.Title), () =>
        {
            if (HasService) GiveGDPRConsent(() => MakeDeletionRequest(words));
            else FinishDeletion(words);
        });
        UI.ShowView(screen);
    }

    /// <summary>
    /// When the request fails, the player sees the error and FinishDeletion isn't reached, so the
    /// consent isn't revoked here either.
    /// </summary>
    private void MakeDeletionRequest(DeletionWords words) =>
        MakeGDPRServerAPICall(KDRRESTMethod.POST, revokeURL.platformValue, new(isAwaited: true, _ => FinishDeletion(words)));

    private static void FinishDeletion(DeletionWords words)
    {
        KDRUserDataRightsRevokedController screen = UI.CreateUserDataRightsRevokedPopup();
        screen.SetTitleText(KDRLocalization.Get(words.Title));
        screen.SetMainText(KDRLocalization.Get(words.Farewell));
        UI.ShowView(screen);
        KDRUserDataRightsFlags.UserConsentRevoked();
        // Has to stay below UserConsentRevoked, so that it reports what is left afterwards. Its
        // text then replaces the farewell on the screen already shown.
        if (PersonalFiles.AreSomeLeft) screen.SetMainText(KDRLocalization.Get(GDPR_RTBF_FINAL_BODY_FILES_LEFT));
    }

    /// <summary>
    /// Title is used twice, as the heading of the screens and as the label of the red button.
    /// </summary>
    private sealed record DeletionWords(LocKey.KDR Title, LocKey.KDR Code, LocKey.KDR Farewell);
}
