using Game.Events;
using Game.Screens;
using Game.Tests.Online;
using Game.UI;

namespace Game.Tests.Screens;

public class NoticeAndBadgeTests
{
    [Fact]
    public void The_introduction_of_the_events_leads_to_their_hub()
    {
        using var game = new OnlineGame();
        SpiderUIManager.gameInstance.ShowNewFeaturesPopup();
        game.Program.Play(1).Click(KDRLocalization.Get(LocKey.KDR.GENERAL_TRY_NOW)).Play(1);
        Assert.True(SpiderUIManager.gameInstance.IsShowingUI<KDREventsHubController>());
    }

    [Fact]
    public void An_answer_from_support_marks_the_settings_and_not_the_goals()
    {
        using var game = new OnlineGame();
        SpiderUIManager ui = SpiderUIManager.gameInstance;
        ui.UpdateCustomerServiceBadging(true);
        Assert.NotNull(ui.toolBar.GetToolbarButton(KDRToolbarButtons.Settings)!.Badge);
        Assert.Null(ui.inGameHeader.GetSettingsButton().Find<KDRBadge>());
    }
}
