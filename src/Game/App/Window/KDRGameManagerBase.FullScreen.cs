/*
 * Keeps three things in step: the stored full screen setting, the window and the row in the
 * settings menu. Both the key F11 and a change made by the desktop end in TakeFullScreen, which
 * lets SetAndroidFullscreenSetting store and apply the choice and then refreshes the row.
 */
namespace Game.App;

public abstract partial class KDRGameManagerBase
{
    public bool ShouldShowAndroidFullscreenSetting() => DoesAppSupportAndroidFullscreenSetting() && KDRUtil.IsAndroidSoftNavigationBar();

    public bool GetAndroidFullscreenSetting() => baseSettings.androidFullscreenSetting;

    /// <summary>The choice holds for the next starts, too.</summary>
    public void SetAndroidFullscreenSetting(bool isFullScreen)
    {
        baseSettings.androidFullscreenSetting = isFullScreen;
        baseSettings.SaveEnginePreferenceValues();
        RestoreAndroidFullscreenSetting();
        if (!isFullScreen) RestoreScreenToSupportedOrientation(); // it may have been chosen meanwhile
        ShellAnalytics.FullscreenChosen();
    }

    public string GetAndroidFullscreenSettingAnalyticDescription() =>
        !ShouldShowAndroidFullscreenSetting() ? "Unavailable" : GetAndroidFullscreenSetting() ? "On" : "Off";

    /// <summary>
    /// An app has to opt in by overriding this, as SpiderGameManager does.
    /// </summary>
    protected virtual bool DoesAppSupportAndroidFullscreenSetting() => false;

    private void RestoreAndroidFullscreenSetting()
    {
        // Sets the window only if it differs. After a change by the desktop it matches already and
        // is left alone.
        if (ShouldShowAndroidFullscreenSetting() && Stage.Platform.Window.FullScreen != baseSettings.androidFullscreenSetting)
            Stage.Platform.Window.FullScreen = baseSettings.androidFullscreenSetting;
    }

    private void FollowFullScreenKey()
    {
        // Turns over what the window really is, not what the setting says.
        if (Stage.Keyboard.WentDown(Key.F11)) TakeFullScreen(!Stage.Platform.Window.FullScreen);
    }

    /// <summary>The desktop has a key of its own for it.</summary>
    private void FollowFullScreenOfDesktop()
    {
        // Compares the window with the setting. Taking over the change makes them equal, so the
        // next call finds nothing to do.
        if (ShouldShowAndroidFullscreenSetting() && Stage.Platform.Window.FullScreen is var isFullScreen && isFullScreen != GetAndroidFullscreenSetting())
            TakeFullScreen(isFullScreen);
    }

    private void TakeFullScreen(bool isFullScreen)
    {
        SetAndroidFullscreenSetting(isFullScreen);
        KDRUIManager.instance?.settingsMenu?.RefreshEntry("AndroidFullscreen");
    }
}
