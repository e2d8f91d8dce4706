namespace Game.App;

public abstract partial class KDRGameManagerBase
{
    /// <summary>Without one, nothing on the screen leads there.</summary>
    public static bool HasHomePage => HomePage.Length > 0;

    private static string HomePage => new KDRPlatformStrings("HomePage").platformValue.TrimEnd('/');

    /// <summary>The makers' home page.</summary>
    public static void ShowQuorvaneWebpage() => OpenPage("");

    public static void ShowPrivacyPolicy() => OpenPage("/privacy");

    public static void ShowQuorvaneTermsOfService() => OpenPage("/terms-and-service");

    private static void OpenPage(string path)
    {
        if (HasHomePage) Stage.Current.Platform.Window.OpenAddress(HomePage + path);
    }
}
