namespace Game.App;

/// <summary>What the two offers about the dark mode have in common.</summary>
internal static class DarkModeQuestion
{
    private const string DARK_MODE_SETTINGS_ID = "DarkMode";
    private const int Morning = 6, Evening = 20;

    public static bool IsNight => KDRDateTime.Now.Hour is < Morning or >= Evening;

    public static void Show(LocKey.KDR title, LocKey.KDR text, string image)
    {
        KDRUIManager ui = KDRUIManager.instance!;
        ui.ShowMessageBox(ui.CreateMessageBox()
            .SetTitle(KDRLocalization.Get(title))
            .SetMainText(KDRLocalization.Get(text))
            .SetImage(image)
            .SetButton1(KDRLocalization.Get(LocKey.KDR.CLOSE), null, KDRMessageBoxController.ButtonColor.Grey)
            .SetButton2(KDRLocalization.Get(LocKey.KDR.SETTINGS), () => PointToSetting(ui), KDRMessageBoxController.ButtonColor.Blue)
            .SetCancelable(false));
    }

    private static void PointToSetting(KDRUIManager ui)
    {
        ui.ShowSettingsMenu();
        ui.settingsMenu?.ForEachEntryWithID(DARK_MODE_SETTINGS_ID, row => row.AddBadgeToButton(0));
    }
}
