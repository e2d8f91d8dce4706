/*
 * Switches the setting, the theme and the table's look together, then refreshes the settings menu.
 * The look by day is kept in the game logic while it is dark.
 */
namespace Game.App;

public sealed partial class SpiderGameManager
{
    /// <summary>Darkens the interface and the table, or gives the table its last look by day back.</summary>
    public void SetDarkModeOption(bool isDark)
    {
        // Without this, a second call for dark would store the dark look as the one by day.
        if (isDark == gameSettings.isDarkModeEnabled) return;
        gameSettings.isDarkModeEnabled = isDark;
        Theme.Current.Switch(isDark);
        KDRCustomizationOptions options = gameLogic.playCustomizationOptions;
        if (isDark)
        {
            // Must come before the changes below, which replace the look that is to be kept.
            gameLogic.CacheCurrentCustomizationOptions();
            gameLogic.ChangeBackground(options.GetDarkModeBackgroundDefinition());
            gameLogic.ChangeCardVisuals(options.GetDarkModeCardFaceDefinition(), options.GetDarkModeCardBackDefinition());
        }
        else
        {
            gameLogic.ChangeBackground(gameLogic.lastSavedBackground);
            gameLogic.ChangeCardVisuals(gameLogic.lastSavedCardFace, gameLogic.lastSavedCardBack);
        }
        UpdateSettingsMenu();
    }
}
