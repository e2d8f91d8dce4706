namespace Game.Screens;

public partial class SpiderUIManager
{
    /// <summary>The menu is built when it is first opened, and kept. Meanwhile the play time stands still.</summary>
    public override void ShowSettingsMenu()
    {
        SpiderGameManager game = SpiderGameManager.AsGM!;
        ShowView(settingsMenu ?? game.PreCacheSettingsMenu());
        StopPlayButtonGlow();
        game.PauseGameplayTimer();
        game.IsCustomerServiceResponseWaiting(PointToSupportReply);
    }

    /// <summary>The menu was opened from the toolbar.</summary>
    public void HandleSettingsAnalytics() => ShellAnalytics.SettingsEntered(GameLogic.currDeal);

    /// <summary>An answer from support is waiting.</summary>
    public void UpdateSettingsMenuBadging(bool show) => settingsMenu?.ForEachEntryWithID("Support", row =>
    {
        if (show) row.AddBadgeToButton(1);
        else row.RemoveBadgeFromButton();
    });
}
