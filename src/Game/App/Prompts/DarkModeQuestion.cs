/*
 * Builds the message box that both dark mode prompts show, and tells them whether it is night; its
 * Settings button opens the settings menu and marks the dark mode entry there.
 */
using static Game.UI.KDRMessageBoxController;

namespace Game.App;

/// <summary>What the two offers about the dark mode have in common.</summary>
internal static class DarkModeQuestion
{
    private const string DARK_MODE_SETTINGS_ID = "DarkMode";
    private const int Morning = 6, Evening = 20;

    /// <summary>
    /// The night runs over midnight, hence the "or": 20:00 and 5:59 are night, 6:00 and 19:59 are
    /// day.
    /// </summary>
    public static bool IsNight => KDRDateTime.Now.Hour is < Morning or >= Evening;

    public static void Show(LocKey.KDR title, LocKey.KDR text, string image, string popupName)
    {
        KDRUIManager ui = KDRUIManager.instance!;
        ui.ShowMessageBox(Ask(title, text, image)
            .SetButton1(KDRLocalization.Get(LocKey.KDR.CLOSE), popupName, "Close", null, ButtonColor.Grey)
            .SetButton2(KDRLocalization.Get(LocKey.KDR.SETTINGS), popupName, "Settings", () => PointToSetting(ui), ButtonColor.Blue)
            .SetCancelable(false), popupName);
    }

    private static void PointToSetting(KDRUIManager ui)
    {
        ui.ShowSettingsMenu();
        ui.settingsMenu?.ForEachEntryWithID(DARK_MODE_SETTINGS_ID, row => row.AddBadgeToButton(0));
    }
}
