/*
 * Builds the legal menu and the data-rights menu, opens and closes them, and creates the popups
 * which the data-rights flows fill in. The legal menu stands in for the settings, and its
 * user-data entry leads to the second menu, whose entries start the flows of
 * KDRUserDataRightsManager. The two fields hold the menu last built of each kind, so that the
 * dismiss methods can find it.
 */
using Game.Services;
using static Game.Services.KDRUserDataRightsFlags;

namespace Game.UI;

// The legal menu and the one for the player's data. Both are in English in every language.
public abstract partial class KDRUIManager
{
    private KDRListViewController? legalSettings, userDataRightsSettings;

    public KDRUserDataRightsConfirmationController CreateUserDataRightsConfirmationPopup() =>
        InstantiateMultiLayoutUI(() => new KDRUserDataRightsConfirmationController());

    public KDRUserDataRightsRequestStatusController CreateUserDataRightsRequestStatusPopup() =>
        InstantiateMultiLayoutUI(() => new KDRUserDataRightsRequestStatusController());

    public KDRUserDataRightsRevokedController CreateUserDataRightsRevokedPopup() => InstantiateMultiLayoutUI(() => new KDRUserDataRightsRevokedController());

    public KDRUserDataRightsOptOutController CreateUserDataRightsCaliforniaRightsPopup() => InstantiateMultiLayoutUI(() => new KDRUserDataRightsOptOutController());

    public void ShowLegalSettings() => ShowInPlaceOfSettings(CreateLegalSettings());

    public void DismissLegalSettings() => ReturnToSettingsFrom(legalSettings);

    /// <summary>On tablets it takes the place of the legal menu.</summary>
    public virtual void ShowUserDataRightsSettings()
    {
        if (KDRUserDataRightsManager.instance is not { } rights) return;
        List<KDRListViewEntryModelBase> entries = [];
        // An export needs the service, while a deletion can also be done on this computer alone,
        // so only the first entry depends on HasService.
        if (rights.HasService) entries.Add(LegalLink("userDataPortability", LocKey.KDR.GDPR_SETTINGS_PORTABILITY, "folder", rights.StartPortabilityRequestFlow));
        entries.Add(LegalLink("userDataDeleteMyData", LocKey.KDR.GDPR_SETTINGS_RTBF, "reset", rights.StartDeleteMyDataFlow));
        if (IsCCPA) entries.Add(LegalLink("californiaRights", LocKey.KDR.CCPA_CALIFORNIA_RIGHTS_TITLE, "privacy", rights.ShowCaliforniaRightsPopup));
        if (IsGDPR) entries.Add(LegalLink("userDataRevocation", LocKey.KDR.GDPR_SETTINGS_REVOKE_CONSENT_TITLE, "undo", rights.StartRevocationFlow));
        userDataRightsSettings = CreateLegalMenu(LocKey.KDR.GDPR_SETTINGS_DATA, "UserDataRights", entries, DismissUserDataRightsSettings);
        if (isTablet && legalSettings is not null) DismissView(legalSettings);
        ShowView(userDataRightsSettings);
    }

    public void DismissUserDataRightsSettings()
    {
        if (userDataRightsSettings is not { } menu) return;
        DismissView(menu);
        // The legal menu was dismissed when this one opened, and its kind is destroyed on
        // dismissal, so a new one is built.
        if (isTablet) ShowView(CreateLegalSettings());
    }

    private KDRListViewController CreateLegalSettings()
    {
        List<KDRListViewEntryModelBase> entries =
        [
            LegalLink("PrivacyPolicy", LocKey.KDR.PRIVACY_POLICY, "privacy", KDRGameManagerBase.ShowPrivacyPolicy),
            LegalLink("TermsOfService", LocKey.KDR.TERMS_OF_SERVICE, "info", KDRGameManagerBase.ShowQuorvaneTermsOfService),
        ];
        // The entry needs a manager as well as a designation, since ShowUserDataRightsSettings
        // does nothing without one.
        if (currentUserDataRightsDesignation != UserDataRightsDesignation.NONE && KDRUserDataRightsManager.instance is not null)
            entries.Add(LegalLink("UserData", LocKey.KDR.GDPR_SETTINGS_DATA, "person", ShowUserDataRightsSettings));
        // The field is set here, so that DismissLegalSettings and the tablet branch act on the
        // latest menu, whichever caller had it built.
        return legalSettings = CreateLegalMenu(LocKey.KDR.GDPR_SETTINGS_LEGAL, "LegalSettings", entries, DismissLegalSettings);
    }

    private KDRListViewController CreateLegalMenu(LocKey.KDR title, string analyticsName, List<KDRListViewEntryModelBase> entries, Action onDone)
    {
        // The entries are fixed when a menu is built. Building it afresh for each opening has the
        // service, the law and the designation looked up again.
        KDRListViewController menu = CreateSettingsMenu(KDRLocalization.GetEnglishString(title), entries, onDone, destroyOnDismiss: true);
        AddInteractionAnalyticsEventsToSettingsMenu(menu, analyticsName);
        return menu;
    }

    private static KDRListViewEntryModelLink LegalLink(string id, LocKey.KDR name, string icon, Action open) =>
        new() { ID = id, name = KDRLocalization.GetEnglishString(name), icon = $"icons/{icon}", onSelected = open };
}
