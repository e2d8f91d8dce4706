namespace Game.App;

/// <summary>Tells players of the older edition, once, that the privacy policy has changed.</summary>
public sealed class KDRPrivacyPolicy : KDRISaveable
{
    public const string SHOWN_KEY = "PrivacyPolicyMessageShown_1";

    private bool hasShown;

    public bool ShouldShowPrivacyPolicyMessageBox() => !hasShown;

    public void ShowPrivacyPolicyMessageBox(Action? onDismissedCallback)
    {
        Notice.Create(KDRLocalization.Get(LocKey.KDR.PRIVACY_POLICY_TITLE), KDRLocalization.Get(LocKey.KDR.PRIVACY_POLICY_MAIN_TEXT),
            MessageBoxPictures.Privacy, () => OnRead(onDismissedCallback)).Show();
        ShellAnalytics.LegalNoticeShown();
    }

    public void SaveMyData(KDRIStorageWriter writer) => writer.SetBool(SHOWN_KEY, hasShown);

    /// <summary>Whoever began with this edition has never known another policy, and its first release didn't write the key.</summary>
    public void LoadMyData(KDRIStorageReader reader) => hasShown =
        KDRGameManagerBase.instance is not { isFreshInstall: false } game || reader.GetBool(SHOWN_KEY, !game.isMigratedNativeUser);

    private void OnRead(Action? onDismissedCallback)
    {
        KDRAdManager.instance?.EnableDemographicAds(true);
        ShellAnalytics.LegalNoticeAccepted();
        hasShown = true;
        onDismissedCallback?.Invoke();
    }
}
