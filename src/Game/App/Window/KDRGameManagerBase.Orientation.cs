namespace Game.App;

// A window is upright or wide, and has no sides to be turned over to.
public abstract partial class KDRGameManagerBase
{
    private KDRScreenOrientation restoreOrientation = KDRScreenOrientation.Auto;

    public KDRScreenOrientation GetSupportedScreenOrientation() => baseSettings.supportedOrientation;

    /// <summary>The choice holds for the next starts, too.</summary>
    public void SetSupportedScreenOrientation(KDRScreenOrientation orientation)
    {
        baseSettings.supportedOrientation = orientation;
        baseSettings.SaveEnginePreferenceValues();
        RestoreScreenToSupportedOrientation();
    }

    /// <summary>Before a passing lock.</summary>
    public void RememberRestoreOrientation() =>
        restoreOrientation = KDRScreen.height > KDRScreen.width ? KDRScreenOrientation.Portrait : KDRScreenOrientation.Landscape;

    /// <summary>Ends a passing lock: the player's choice holds again.</summary>
    public void RestoreScreenToSupportedOrientation(bool useRestoreOrientation = false) =>
        LockScreenOrientation(baseSettings.supportedOrientation, useRestoreOrientation);

    /// <param name="useRestoreOrientation">A window that is set free first turns back to how it was remembered.
    /// One that was free all along keeps the shape that the player has given it.</param>
    public void LockScreenOrientation(KDRScreenOrientation orientation, bool useRestoreOrientation = false)
    {
        bool isSetFree = Stage.Platform.Window.Shape != WindowShape.Any && ShapeOf(orientation) == WindowShape.Any;
        if (useRestoreOrientation && isSetFree) Stage.Platform.Window.Shape = ShapeOf(restoreOrientation);
        Stage.Platform.Window.Shape = ShapeOf(orientation);
    }

    private static WindowShape ShapeOf(KDRScreenOrientation orientation) => orientation switch
    {
        KDRScreenOrientation.Portrait => WindowShape.Upright,
        KDRScreenOrientation.Landscape => WindowShape.Wide,
        _ => WindowShape.Any,
    };
}
