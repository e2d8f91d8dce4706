namespace Game.App;

public abstract partial class KDRGameManagerBase
{
    /// <summary>Without one, nothing on the screen leads there.</summary>
    public static bool HasAppStorePage => GetAppStoreLaunchUrlFormatString().Length > 0;

    /// <summary>The address of a program's page in the store, with {0} for its id.</summary>
    public static string GetAppStoreLaunchUrlFormatString() => new KDRPlatformStrings("AppStorePageUrl").platformValue;

    public virtual string GetAppStoreID() => new KDRPlatformStrings("AppStoreID").platformValue;

    public void LaunchAppStorePage()
    {
        if (HasAppStorePage)
            Stage.Platform.Window.OpenAddress(GetAppStoreLaunchUrlFormatString().Replace("{0}", Uri.EscapeDataString(GetAppStoreID())));
    }
}
