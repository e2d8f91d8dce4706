/*
 * Opens a settings menu with four rows, which is created at the first call and shown again at
 * later ones. The rows read and write Settings through functions, so the kept menu needs no new
 * models when a value changes. Dark mode alone goes through SetDarkMode, which also changes the
 * look of the table.
 */
namespace Game.Screens;

public sealed partial class SpiderUIManager
{
    public void ShowSettingsMenu()
    {
        // Selections are positions from 0: three suits are position 2, and Spiderette is position
        // 1.
        settingsMenu ??= CreateSettingsMenu(KDRLocalization.Get(LocKey.KDR.SETTINGS),
        [
            new KDRListViewEntryModelToggleGroup
            {
                name = "Suits", icon = "icons/cards", multiSelectionOptions = ["1", "2", "3", "4"],
                getSelection = () => Settings.numSuitsOptionDesired - 1, setSelection = index => Settings.numSuitsOptionDesired = index + 1,
            },
            new KDRListViewEntryModelToggleGroup
            {
                name = "Game", icon = "icons/spider", multiSelectionOptions = ["Spider", "Spiderette"],
                getSelection = () => Settings.selectedGameModeIsSpiderette ? 1 : 0, setSelection = index => Settings.selectedGameModeIsSpiderette = index == 1,
            },
            new KDRListViewEntryModelToggle
            {
                name = "Left-handed", icon = "icons/left-hand", getCheckBoxValue = () => Settings.handedness.value == KDRHandedness.Left,
                setCheckBoxValue = on => Settings.handedness.value = on ? KDRHandedness.Left : KDRHandedness.Right,
            },
            new KDRListViewEntryModelToggle
            {
                name = "Dark mode", icon = "icons/dark-mode", getCheckBoxValue = () => Settings.isDarkModeEnabled, setCheckBoxValue = SetDarkMode,
            },
        ], onClose: DismissSettingsMenu);
        ShowView(settingsMenu);
    }

    private static void SetDarkMode(bool on)
    {
        Settings.isDarkModeEnabled = on;
        Theme.Current.Switch(on);
        KDRCustomizationOptions options = GameLogic.playCustomizationOptions;
        // Dark mode brings its own background and cards; switching it off goes back to the ones
        // last saved, not to fixed defaults.
        GameLogic.ChangeBackground(on ? options.GetDarkModeBackgroundDefinition() : GameLogic.lastSavedBackground);
        GameLogic.ChangeCardVisuals(on ? options.GetDarkModeCardFaceDefinition() : GameLogic.lastSavedCardFace,
            on ? options.GetDarkModeCardBackDefinition() : GameLogic.lastSavedCardBack);
    }
}
