using Engine.Files;

namespace Game.Services;

/// <summary>A page of the makers' site, and the shipped text that stands for it where there is no site.</summary>
public sealed record LegalPage(LocKey.KDR Title, string WebPath, string File)
{
    public static readonly LegalPage PrivacyPolicy = new(LocKey.KDR.PRIVACY_POLICY, "/privacy", "privacy.txt");
    public static readonly LegalPage TermsOfService = new(LocKey.KDR.TERMS_OF_SERVICE, "/terms-and-service", "terms.txt");

    /// <summary>What this installation really does with the player's data. Texts about that have {1} in its place.</summary>
    public static LocKey.KDR DataUse => SettingsFile.Current switch
    {
        { HasAdvertising: true } => LocKey.KDR.PRIVACY_DATA_IS_SENT_ALSO_FOR_ADVERTISING,
        { HasServices: true } => LocKey.KDR.PRIVACY_DATA_IS_SENT,
        _ => LocKey.KDR.PRIVACY_DATA_STAYS,
    };

    /// <summary>For a text in the player's language.</summary>
    public static string WithDataUse(string text) => text.Replace("{1}", KDRLocalization.Get(DataUse));

    /// <summary>In the running game.</summary>
    public void Open() => Open((title, text) => KDRUIManager.instance!.ShowTextBlockMenu(title, text));

    /// <param name="showShipped">Gets the title and the text.</param>
    public void Open(Action<string, string> showShipped)
    {
        if (KDRGameManagerBase.HasHomePage) KDRGameManagerBase.OpenPage(WebPath);
        else showShipped(KDRLocalization.Get(Title), WithDataUse(ReadShipped()).Trim());
    }

    private string ReadShipped() => ContentFiles.Load<string>($"legal/{KDRLocalization.currentLoadedLanguage}/{File}")
        ?? ContentFiles.Load<string>($"legal/{KDRLocalization.ENGLISH_LANGUAGE_CODE}/{File}") ?? "";
}
