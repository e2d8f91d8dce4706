/*
 * Asks the player for consent at the start and calls back once he has given it. AttemptToShow
 * settles which rules hold, then either returns false or adds this canvas and opens the first
 * popup. The popups' buttons lead to methods here, which store the answer through
 * KDRUserDataRightsFlags and either show another panel or end in ConsentApproved. Replace makes
 * each change of panel and keeps shown and goBack in step. After the approval Update fades the
 * canvas out and destroys it.
 */
using static Game.Services.KDRUserDataRightsFlags;

namespace Game.Services;

/// <summary>The question before the first game: one panel at a time on the felt, over the boot screen.</summary>
public sealed class KDRUserDataRightsConsentHandler : Canvas
{
    private readonly Action consentApproveAction;
    private readonly Element panels;
    private Element? shown;
    /// <summary>
    /// What Escape does for the panel now shown; null on the first question, where Escape does
    /// nothing.
    /// </summary>
    private Action? goBack;
    private bool isLeaving;

    private KDRUserDataRightsConsentHandler(Action onConsent)
    {
        (consentApproveAction, Order) = (onConsent, KDRLoadingScreenController.CanvasOrder + 1);
        Add(new LampFelt());
        panels = Add(new Element { Anchor = Anchor.Fill });
    }

    public static bool ShouldShowUserDataRightsConsent() =>
        currentUserDataRightsDesignation != UserDataRightsDesignation.NONE && !HasUserConsented();

    /// <summary>False when the player has consented already; otherwise the action runs when he does.</summary>
    public static bool AttemptToShow(Action onConsent)
    {
        // Has to come first: the check below reads the designation, which also picks the key under
        // which consent is looked up.
        SettleDesignation();
        if (!ShouldShowUserDataRightsConsent())
        {
            SetIABUSPrivacyString(flush: true);
            return false;
        }
        Stage.Current.Root.Add(new KDRUserDataRightsConsentHandler(onConsent)).ShowConsentPopup();
        return true;
    }

    protected override void Update(float seconds)
    {
        Insets covered = Stage.Platform.Window.SafeInsets;
        panels.OffsetMin = new Vector2(covered.Left, covered.Bottom) / PixelsPerUnit;
        panels.OffsetMax = -new Vector2(covered.Right, covered.Top) / PixelsPerUnit;
        if (isLeaving) FadeOut(seconds);
        else if (Stage.Keyboard.WentDown(Key.Escape)) goBack?.Invoke();
    }

    /// <summary>Before the game is built, which holds up the frames.</summary>
    private void FadeOut(float seconds)
    {
        Opacity -= seconds / KDRLoadingScreenController.PauseAfterConsent;
        if (Opacity <= 0) Destroy();
    }

    private void ShowConsentPopup() => Show(
        IsGDPR
            ? new KDRUserDataRightsGDPRConsentPopup(accept: ConsentApproved, decline: ConsentRevoked)
            : new KDRUserDataRightsCCPAConsentPopup(accept: CCPA_ConsentAndOptIn, optOut: CCPA_ShowOptOutPopup),
        again: ShowConsentPopup, back: null);

    private void ShowRevokedPopup()
    {
        didShowInitialRevokePopup = true;
        Show(new KDRUserDataRightsConsentRevokedPopup(goBack: ShowConsentPopup), again: ShowRevokedPopup, back: ShowConsentPopup);
    }

    private void CCPA_ShowOptOutPopup() =>
        Show(new KDRUserDataRightsOptOutPopup(goBack: ShowConsentPopup, accept: CCPA_ConsentAndOptOut), again: CCPA_ShowOptOutPopup, back: ShowConsentPopup);

    private void ConsentApproved()
    {
        // The answer is stored before the action runs, so the action already finds the consent.
        UserConsentApproved();
        consentApproveAction();
        (isLeaving, Interactable) = (true, false);
    }

    private void ConsentRevoked()
    {
        UserConsentRevoked();
        ShowRevokedPopup();
    }

    private void CCPA_ConsentAndOptIn()
    {
        // The choice about data sale goes in before the approval, since ConsentApproved runs the
        // caller's action at once, and until a choice is stored CCPA_HasUserOptedOut counts the
        // player as opted out.
        CCPA_UserOptIn();
        ConsentApproved();
    }

    private void CCPA_ConsentAndOptOut()
    {
        CCPA_UserOptOut();
        ConsentApproved();
    }

    /// <param name="again">Brings the popup back after a page that it has led to.</param>
    private void Show(ConsentPopup popup, Action again, Action? back)
    {
        // Where there is a home page, Open goes there and this popup stays. Otherwise the shipped
        // text replaces it, and again has to build a new popup, as Replace destroys the old one.
        popup.PageWanted = page => page.Open((title, text) => ShowPage(title, text, again));
        Replace(popup, back);
    }

    private void ShowPage(string title, string text, Action back)
    {
        var page = new KDRTextBlockMenuElements();
        (page.titleLabel.Text, page.descriptionLabel.Text, page.doneButton.Clicked) = (title, text, back);
        Replace(page, back);
    }

    private void Replace(Element panel, Action? back)
    {
        if (shown is not null) Add(new WindowPicture()).FadeAway(Motion.PanelOut);
        shown?.Active = false;
        shown?.Destroy();
        (shown, goBack) = (panels.Add(panel), back);
    }
}
