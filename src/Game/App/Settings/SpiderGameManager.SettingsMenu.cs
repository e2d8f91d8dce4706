namespace Game.App;

public partial class SpiderGameManager
{
    public override void UpdateSettingsMenu() => KDRUIManager.instance!.settingsMenu?.Refresh();

    public void DismissSettingsMenu()
    {
        KDRUIManager.instance!.DismissSettingsMenu();
        SavePreferences();
    }

    /// <summary>The play time stands still meanwhile.</summary>
    public void ShowHowToPlay(int startPage = 0) => SpiderUIManager.gameInstance.ShowTutorialView(startPage);

    // Spiderette always deals with empty columns
    public static string GetDealRestrictionSettingName() =>
        $"{KDRLocalization.Get(LocKey.Game.UNRESTRICTED_DEAL)} - {KDRLocalization.Get(LocKey.Game.SPIDER_GAME_MODE_NAME)}";

    public static string GetLayoutSettingName() =>
        $"{KDRLocalization.Get(LocKey.Game.SPIDER_GAME_MODE_NAME)} {KDRLocalization.Get(LocKey.Game.NUM_ROWS_LAYOUT_SETTING)}";
}
