/*
 * Opens the makers' pages and the store's list of their games in the system's browser. The
 * addresses come from the platform strings, and an empty one means that there is no such page,
 * which the two Has properties report to the screens. The popup only asks, and its second button
 * leads on to the store.
 */
using Game.Services;
using static Game.UI.KDRMessageBoxController;

namespace Game.App;

public abstract partial class KDRGameManagerBase
{
    /// <summary>Without one, nothing on the screen leads there.</summary>
    public static bool HasHomePage => HomePage.Length > 0;

    public static bool HasMoreGamesPage => MoreGamesPage.Length > 0;

    private static string MoreGamesPage => new KDRPlatformStrings("MoreGamesPage").platformValue;

    /// <summary>
    /// The closing slash is cut because OpenPage appends the path directly, so a path has to be
    /// empty or bring its own leading slash.
    /// </summary>
    private static string HomePage => new KDRPlatformStrings("HomePage").platformValue.TrimEnd('/');

    /// <summary>The makers' home page.</summary>
    public static void ShowQuorvaneWebpage() => OpenPage("");

    public static void ShowPrivacyPolicy() => LegalPage.PrivacyPolicy.Open();

    public static void ShowQuorvaneTermsOfService() => LegalPage.TermsOfService.Open();

    /// <summary>The store's list of the makers' games.</summary>
    public static void ShowMoreGamesStorePage() => Stage.Current.Platform.Window.OpenAddress(MoreGamesPage);

    /// <summary>Asks before it leads there.</summary>
    public static void ShowMoreGamesPopup() => Ask(LocKey.KDR.MORE_GAMES, LocKey.KDR.MORE_GAMES_POPUP_MESSAGE, MessageBoxPictures.NewFeatures)
        .First(LocKey.KDR.CLOSE, ButtonColor.Grey)
        .Second(LocKey.KDR.MORE_GAMES_POPUP_CONFIRM, ButtonColor.Blue, ShowMoreGamesStorePage)
        .Show();

    /// <summary>
    /// Does nothing without a home page, as the path alone would be no address.
    /// </summary>
    internal static void OpenPage(string path)
    {
        if (HasHomePage) Stage.Current.Platform.Window.OpenAddress(HomePage + path);
    }
}
