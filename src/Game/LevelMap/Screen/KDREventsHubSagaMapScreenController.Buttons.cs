/*
 * Connects the footer's buttons to callbacks that the owner of the screen supplies, while settings
 * and goals go straight to the UI manager. Configure hands these methods to each layout's buttons,
 * and they look the callbacks up at the click, so the callbacks may be set or replaced afterwards.
 * A null callback makes its button do nothing.
 */
namespace Game.LevelMap;

// What the footer's buttons do, and what analytics hear of the screen.
public partial class KDREventsHubSagaMapScreenController
{
    private Action? playButtonClickedCallback, homeButtonClickedCallback, rewardsButtonClickedCallback;

    /// <param name="rewards">Opens the badge book.</param>
    public void SetSagaMapUIButtonCallback(Action? play, Action? home, Action? rewards) =>
        (playButtonClickedCallback, homeButtonClickedCallback, rewardsButtonClickedCallback) = (play, home, rewards);

    /// <param name="hasUnseenReward">The badge book holds something that the player hasn't looked at.</param>
    public void UpdateRewardsCollectionIconBadge(bool hasUnseenReward)
    {
        // False doesn't remove a mark; that happens when the rewards button is clicked.
        if (hasUnseenReward) ForEachLayout(elements => elements.MarkNewReward());
    }

    /// <summary>
    /// Goes through the overridable method, so a subclass that changes Home changes the back key
    /// too.
    /// </summary>
    public override void ViewDismissedByClickingDimmer() => OnHomeButtonClicked();

    protected virtual void OnPlayButtonClicked() => playButtonClickedCallback?.Invoke();

    protected virtual void OnHomeButtonClicked() => homeButtonClickedCallback?.Invoke();

    protected virtual void ShowSettings()
    {
        // Without a map or its configuration the event is still logged, with an empty entry point.
        string entryPoint = sagaMapWorldSpaceController?.sagaMapConfigData?.GetSettingsEntryPoint() ?? "";
        KDRAnalyticsManager.LogEvent(AnalyticsServices.TreasureData, KDRAnalyticsKeys.SETTINGS_ENTER, (KDRAnalyticsKeys.SETTINGS_ENTRY_POINT, entryPoint));
        UI.ShowSettingsMenu();
    }

    protected virtual void ShowRewardsScreen() => rewardsButtonClickedCallback?.Invoke();

    protected virtual void ShowGoals() => UI.OnGoalsButtonPressed();

    protected virtual void LogShown() => KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, KDRAnalyticsKeys.EVENT_SAGA_MAP_SHOWN);
}
