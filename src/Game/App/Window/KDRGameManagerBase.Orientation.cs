namespace Game.App;

public abstract partial class KDRGameManagerBase
{
    public KDRScreenOrientation GetSupportedScreenOrientation() => baseSettings.supportedOrientation;

    /// <summary>The choice holds for the next starts, too.</summary>
    public void SetSupportedScreenOrientation(KDRScreenOrientation orientation)
    {
        baseSettings.supportedOrientation = orientation;
        baseSettings.SaveEnginePreferenceValues();
        RestoreScreenToSupportedOrientation();
    }

    private void RestoreScreenToSupportedOrientation() => Stage.Platform.Window.Shape = baseSettings.supportedOrientation switch
    {
        KDRScreenOrientation.Portrait => WindowShape.Upright,
        KDRScreenOrientation.Landscape => WindowShape.Wide,
        _ => WindowShape.Any,
    };
}
