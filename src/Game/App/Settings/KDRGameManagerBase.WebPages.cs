namespace Game.App;

public abstract partial class KDRGameManagerBase
{
    /// <summary>The makers' home page; empty while they have none.</summary>
    private static string HomePage => LocalParameters.GetString("HomePage", "").TrimEnd('/');

    public static void ShowPrivacyPolicy() => OpenPage("/privacy");

    public static void ShowQuorvaneTermsOfService() => OpenPage("/terms-and-service");

    private static void OpenPage(string path)
    {
        if (HomePage.Length > 0) Stage.Current.Platform.Window.OpenAddress(HomePage + path);
    }
}
