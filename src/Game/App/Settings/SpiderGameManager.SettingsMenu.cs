namespace Game.App;

public sealed partial class SpiderGameManager
{
    /// <summary>For whoever has changed something that the open menu shows.</summary>
    public static void UpdateSettingsMenu() => KDRUIManager.instance?.settingsMenu?.Refresh();

    public void DismissSettingsMenu()
    {
        KDRUIManager.instance!.DismissSettingsMenu();
        SavePreferences();
    }

    // Spiderette always deals with empty columns
    public static string GetDealRestrictionSettingName() =>
        $"{KDRLocalization.Get(LocKey.Game.UNRESTRICTED_DEAL)} - {KDRLocalization.Get(LocKey.Game.SPIDER_GAME_MODE_NAME)}";

    public static string GetLayoutSettingName() =>
        $"{KDRLocalization.Get(LocKey.Game.SPIDER_GAME_MODE_NAME)} {KDRLocalization.Get(LocKey.Game.NUM_ROWS_LAYOUT_SETTING)}";
}
