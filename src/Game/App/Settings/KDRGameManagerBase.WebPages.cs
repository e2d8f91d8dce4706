using Game.Services;

namespace Game.App;

public abstract partial class KDRGameManagerBase
{
    /// <summary>Without one, nothing on the screen leads there.</summary>
    public static bool HasHomePage => HomePage.Length > 0;

    public static bool HasMoreGamesPage => MoreGamesPage.Length > 0;

    private static string MoreGamesPage => new KDRPlatformStrings("MoreGamesPage").platformValue;

    private static string HomePage => new KDRPlatformStrings("HomePage").platformValue.TrimEnd('/');

    /// <summary>The makers' home page.</summary>
    public static void ShowQuorvaneWebpage() => OpenPage("");

    public static void ShowPrivacyPolicy() => LegalPage.PrivacyPolicy.Open();

    public static void ShowQuorvaneTermsOfService() => LegalPage.TermsOfService.Open();

    /// <summary>The store's list of the makers' games.</summary>
    public static void ShowMoreGamesStorePage() => Stage.Current.Platform.Window.OpenAddress(MoreGamesPage);

    /// <summary>Asks before it leads there.</summary>
    public static void ShowMoreGamesPopup() => KDRUIManager.instance!.CreateMessageBox()
        .SetTitle(KDRLocalization.Get(LocKey.KDR.MORE_GAMES))
        .SetMainText(KDRLocalization.Get(LocKey.KDR.MORE_GAMES_POPUP_MESSAGE))
        .SetImage(MessageBoxPictures.NewFeatures)
        .SetButton1(KDRLocalization.Get(LocKey.KDR.CLOSE), null, KDRMessageBoxController.ButtonColor.Grey)
        .SetButton2(KDRLocalization.Get(LocKey.KDR.MORE_GAMES_POPUP_CONFIRM), ShowMoreGamesStorePage, KDRMessageBoxController.ButtonColor.Blue)
        .Show();

    internal static void OpenPage(string path)
    {
        if (HasHomePage) Stage.Current.Platform.Window.OpenAddress(HomePage + path);
    }
}
