using Game.Weekly;

namespace Game.Screens;

// Before the player sees the week, it is fitted to his number of suits.
public partial class SpiderUIManager
{
    public override bool ShowWeeklyEventsNewEventPrompt()
    {
        SpiderWeeklyEventsManager.gameInstance?.OnNumberOfSuitsOptionChanged();
        return base.ShowWeeklyEventsNewEventPrompt();
    }

    public override void ShowWeeklyEventsPopup()
    {
        SpiderWeeklyEventsManager.gameInstance?.OnNumberOfSuitsOptionChanged();
        base.ShowWeeklyEventsPopup();
    }

    private void ShowWeeklyEventFromPlayMenu()
    {
        ShowWeeklyEventsPopup();
        WeeklyAnalytics.MenuButtonClicked();
    }
}
