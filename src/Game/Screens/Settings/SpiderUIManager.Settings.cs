namespace Game.Screens;

public sealed partial class SpiderUIManager
{
    /// <summary>The menu is built when it is first opened, and kept. Meanwhile the play time stands still.</summary>
    public override void ShowSettingsMenu()
    {
        settingsMenu ??= CreateSettingsMenu(KDRLocalization.Get(LocKey.KDR.SETTINGS), new SettingsEntries(SpiderGameManager.AsGM!).List(),
            SpiderGameManager.AsGM!.DismissSettingsMenu);
        ShowView(settingsMenu);
        GameLogic.PauseGameplayTimerIfNeeded();
    }

    /// <summary>The pictures among which the player can choose the look of the table.</summary>
    public void ShowThemesPickerMenu(KDRCustomizePickerController.CustomizationType type)
    {
        if (IsShowingUI<KDRCustomizePickerController>()) return;
        KDRCustomizePickerController picker = InstantiateMultiLayoutUI(() => new KDRCustomizePickerController());
        picker.Configure(type);
        ShowView(picker);
    }
}
