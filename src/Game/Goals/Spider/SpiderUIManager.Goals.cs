using Game.Goals;

namespace Game.Screens;

// In Spider the goals live in the header.
public partial class SpiderUIManager
{
    protected override bool isGoalButtonInHeader => true;

    public override void OnGoalsButtonPressed()
    {
        if (!IsToolbarButtonsActive() || IsShowingUI<KDRGoalsController>()) return;
        ShowGoalsUI();
        GoalAnalytics.GoalsButtonPressed();
        toolBar.ForceAllCrossPromoTraysClosed();
    }

    /// <summary>The toast of the new goals brings the badge itself.</summary>
    public override void BadgeGoalsButton(bool visible)
    {
        base.BadgeGoalsButton(visible);
        if (!visible) inGameHeader.SetBadgeVisibleForSettingsButton(false);
    }

    private void SetUpGoalsButton()
    {
        inGameHeader.SetSettingsButtonVisible(KDRGoalsManager.IsGoalsEnabled());
        inGameHeader.SetSettingsButtonCallback(OnGoalsButtonPressed);
        inGameHeader.GetSettingsButton().Name = "Goals button";
    }
}
