namespace Game.Screens;

public sealed partial class SpiderUIManager
{
    /// <summary>The menu is built when it is first opened, and kept. Meanwhile the play time stands still.</summary>
    public void ShowSettingsMenu()
    {
        settingsMenu ??= CreateSettingsMenu(KDRLocalization.Get(LocKey.KDR.SETTINGS), SettingsEntries.List(SpiderGameManager.AsGM!),
            SpiderGameManager.AsGM!.DismissSettingsMenu);
        ShowView(settingsMenu);
        GameLogic.PauseGameplayTimerIfNeeded();
    }
}
