namespace Game.App;

public abstract partial class KDRGameManagerBase
{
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

    /// <summary>A desktop always has the setting.</summary>
    public string GetAndroidFullscreenSettingAnalyticDescription() => GetAndroidFullscreenSetting() ? "On" : "Off";

    private void RestoreAndroidFullscreenSetting()
    {
        if (Stage.Platform.Window.FullScreen != baseSettings.androidFullscreenSetting)
            Stage.Platform.Window.FullScreen = baseSettings.androidFullscreenSetting;
    }

    private void FollowFullScreenKey()
    {
        if (!Stage.Keyboard.WentDown(Key.F11)) return;
        SetAndroidFullscreenSetting(!GetAndroidFullscreenSetting());
        KDRUIManager.instance?.settingsMenu?.RefreshEntry("AndroidFullscreen");
    }
}
