namespace Game.App;

// How the table looks.
public partial class SpiderGameManager
{
    /// <summary>Takes another table, card face or card back. The dark mode ends with it.</summary>
    public void ChangeLook(KDRResourceDefinition choice)
    {
        SetDarkModeOption(false);
        if (choice is KDRBackgroundDefinition background) gameLogic.ChangeBackground(background);
        else gameLogic.ChangeCardVisuals(
            choice as KDRCardFaceDefinition ?? gameLogic.currentCardFace, choice as KDRCardBackDefinition ?? gameLogic.currentCardBack);
        UpdateSettingsMenu();
        SavePreferences(ignoreMinTimeBetweenSavesRule: true);
    }

    /// <summary>The player's own choice in the settings.</summary>
    public void ChooseDarkMode(bool isDark)
    {
        SetDarkModeOption(isDark);
        ShellAnalytics.DarkModeChosen(isDark);
    }

    /// <summary>Darkens the interface and the table, or gives the table its last look by day back.</summary>
    public void SetDarkModeOption(bool isDark)
    {
        if (isDark == gameSettings.isDarkModeEnabled) return;
        gameSettings.isDarkModeEnabled = isDark;
        KDRUIManager.instance!.settingsMenu?.ForEachEntryWithID("DarkMode", row => row.RemoveBadgeFromButton());
        Theme.Current.Switch(isDark);
        KDRCustomizationOptions options = gameLogic.playCustomizationOptions;
        if (isDark)
        {
            gameLogic.CacheCurrentCustomizationOptions();
            gameLogic.ChangeBackground(options.GetDarkModeBackgroundDefinition());
            gameLogic.ChangeCardVisuals(options.GetDarkModeCardFaceDefinition(), options.GetDarkModeCardBackDefinition());
        }
        else
        {
            gameLogic.ChangeBackground(gameLogic.lastSavedBackground);
            gameLogic.ChangeCardVisuals(gameLogic.lastSavedCardFace, gameLogic.lastSavedCardBack);
        }
        gameLogic.hintManager.SetupTableauGroups(); // darkens cards by another amount
        UpdateSettingsMenu();
    }
}
