/*
 * Builds the popups of the consent question from texts and buttons handed to their base,
 * ConsentPopup. None of them stores an answer: what a button does comes in as an Action from the
 * caller, which also decides what is shown next. The revoked popup serves both sets of rules and
 * reads IsGDPR while it is constructed, so the designation has to be settled before.
 */
using static Game.EngineServices.LocKey.KDR;

namespace Game.Services;

public sealed class KDRUserDataRightsGDPRConsentPopup(Action accept, Action decline) : ConsentPopup(
    GDPR_CONSENT_TITLE, GDPR_CONSENT_BODY,
    Button(GDPR_CONSENT_BUTTON_DECLINE, ButtonLook.Grey, decline), Button(GDPR_CONSENT_BUTTON_ACCEPT, ButtonLook.Green, accept));

/// <summary>After the player has declined.</summary>
public sealed class KDRUserDataRightsConsentRevokedPopup(Action goBack) : ConsentPopup(
    KDRUserDataRightsFlags.IsGDPR ? GDPR_CONSENT_TITLE : CCPA_CONSENT_REVOKED_TITLE,
    KDRUserDataRightsFlags.IsGDPR ? GDPR_CONSENT_REVOKED_BODY : CCPA_CONSENT_REVOKED_BODY,
    Button(GDPR_CONSENT_REVOKED_BUTTON, ButtonLook.Blue, goBack));

public sealed class KDRUserDataRightsOptOutPopup(Action goBack, Action accept) : ConsentPopup(
    CCPA_OPT_OUT_TITLE, CCPA_OPT_OUT_BODY,
    Button(GDPR_CONSENT_REVOKED_BUTTON, ButtonLook.Grey, goBack), Button(CCPA_OPT_OUT_BUTTON, ButtonLook.Green, accept));

/// <summary>In variant A a short text with two buttons for the pages, in variant B the whole disclosure with its links.</summary>
public sealed class KDRUserDataRightsCCPAConsentPopup : ConsentPopup
{
    private const string TEXT_LINK_CCPA = "CCPA";

    private readonly Action ccpaOptOutAction;

    public KDRUserDataRightsCCPAConsentPopup(Action accept, Action optOut) : this(accept, optOut, KDRCCPAABTest.GetBucket() == KDRCCPAABTest.BUCKET_A_ID) { }

    public KDRUserDataRightsCCPAConsentPopup(Action accept, Action optOut, bool useVariantA)
        : base(CCPA_DISCLOSURE_TITLE, useVariantA ? CCPA_NEW_DISCLOSURE_BODY_A : CCPA_NEW_DISCLOSURE_BODY_B, Button(ACCEPT, ButtonLook.Green, accept))
    {
        ccpaOptOutAction = optOut;
        if (!useVariantA) return;
        // Inserting at Count - 1 puts the row before the child that is last once the base
        // constructor has run, not at the end.
        Content.Insert(Content.Children.Count - 1, new ButtonRow
        {
            Children = [Button(TERMS_OF_SERVICE, ButtonLook.Quiet, OnTermsOfServiceClicked), Button(PRIVACY_POLICY, ButtonLook.Quiet, OnPrivacyPolicyClicked)],
        });
    }

    protected override void FollowLink(string? link)
    {
        // No button here runs the opt-out; it is reached through a link whose target is exactly
        // "CCPA", so the localized text has to keep that target.
        if (link == TEXT_LINK_CCPA) ccpaOptOutAction();
        else base.FollowLink(link);
    }
}

/// <summary>The test of the two disclosures is decided.</summary>
public static class KDRCCPAABTest
{
    public const string BUCKET_A_ID = "A", BUCKET_B_ID = "B";

    /// <summary>
    /// The two-argument constructor compares this with BUCKET_A_ID and so takes variant B; variant
    /// A needs useVariantA passed as true.
    /// </summary>
    public static string GetBucket() => BUCKET_B_ID;
}
