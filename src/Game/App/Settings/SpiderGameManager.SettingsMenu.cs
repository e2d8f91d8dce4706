/*
 * Builds the settings menu and carries out what its rows lead to, such as the how-to-play pages,
 * more games, the social page and the picker for looks. PreCacheSettingsMenu stores the finished
 * list in KDRUIManager.settingsMenu, and UpdateSettingsMenu refreshes that same list, or does
 * nothing while there is none. The list is given DismissSettingsMenu to call, which is where the
 * choices made meanwhile get saved.
 */
using Game.Ads;
using Game.Customize;

namespace Game.App;

public partial class SpiderGameManager
{
    /// <summary>Without one, the menu has no row for it.</summary>
    public static bool HasSocialPage => SocialPage.IsSet;

    private static KDRPlatformStrings SocialPage => new("SocialPage");

    /// <summary>Builds the menu, which is kept from then on.</summary>
    public KDRListViewController PreCacheSettingsMenu()
    {
        KDRUIManager ui = KDRUIManager.instance!;
        KDRListViewController menu = ui.CreateSettingsMenu(KDRLocalization.Get(LocKey.KDR.SETTINGS), new SettingsEntries(this).List(), DismissSettingsMenu);
        menu.bannerTrackingName = KDRBannerAdTrackingNames.SETTINGS;
        ui.AddInteractionAnalyticsEventsToSettingsMenu(menu, "Settings");
        menu.Name = "SETTINGS_MENU";
        // Assigns and returns in one step. Refreshes by other methods go through this field, so a
        // menu that isn't stored here wouldn't follow their changes.
        return ui.settingsMenu = menu;
    }

    public override void UpdateSettingsMenu()
    {
        base.UpdateSettingsMenu();
        KDRUIManager.instance!.settingsMenu?.Refresh();
    }

    public void DismissSettingsMenu()
    {
        KDRUIManager.instance!.DismissSettingsMenu();
        // Setters such as SetSoundOption change gameSettings in memory without saving, so the
        // choices are handed on here, when the menu goes.
        SavePreferences();
    }

    /// <summary>The play time stands still meanwhile.</summary>
    public void ShowHowToPlay(int startPage = 0) => SpiderUIManager.gameInstance.ShowTutorialView(startPage);

    public void ShowHowToPlayFromSettings()
    {
        ShowHowToPlay();
        ShellAnalytics.HowToPlayShownFromSettings();
    }

    public static void ShowMoreGamesPageFromSettings()
    {
        ShellAnalytics.MoreGames();
        ShowMoreGamesStorePage();
    }

    public static void ShowLikeUsOnFacebookPageFromSettings()
    {
        string page = SocialPage.platformValue;
        // The page may have a query already: "page?id=1" goes on with "&", a plain "page" with
        // "?".
        Stage.Current.Platform.Window.OpenAddress($"{page}{(page.Contains('?') ? '&' : '?')}campaign_name=inhouse&site_id=facebook&creative_id=likeus");
    }

    public static void ShowCustomizationFromSettings(KDRCustomizePickerController.CustomizationType type) =>
        SpiderUIManager.gameInstance.ShowThemesPickerMenu(KDRCustomizePickerController.CustomizationPage.BasicCustomization, type);

    public override void SetDarkModeOption(bool isDark)
    {
        base.SetDarkModeOption(isDark);
        // Comes after the base call, so that the groups are set up under the new mode.
        gameLogic.hintManager.SetupTableauGroups(); // darkens cards by another amount
    }

    // Spiderette always deals with empty columns
    public static string GetDealRestrictionSettingName() =>
        KDRLocalization.Get(LocKey.Game.SETTING_OF_GAME, KDRLocalization.Get(LocKey.Game.UNRESTRICTED_DEAL), KDRLocalization.Get(LocKey.Game.SPIDER_GAME_MODE_NAME));

    public static string GetLayoutSettingName() =>
        KDRLocalization.Get(LocKey.Game.NUM_ROWS_LAYOUT_SETTING, KDRLocalization.Get(LocKey.Game.SPIDER_GAME_MODE_NAME));
}
