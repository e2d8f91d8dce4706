/*
 * Puts the weekly map on screen and connects it with the rest of the game's interface. Configure
 * must come first, as it hands over the map that the other methods work on. Moves of map and
 * marker are passed on to that map and do nothing while there is none.
 */
namespace Game.LevelMap;

public sealed class KDRSagaMapScreenElements : KDREventsHubSagaMapScreenElements;

/// <summary>The screen of the weekly map. It takes name and colours from the map, and Home leads back to the table.</summary>
public sealed class KDRSagaMapScreenController() : KDREventsHubSagaMapScreenController(() => new KDRSagaMapScreenElements())
{
    public void Configure(KDRSagaMapWorldSpaceController map, Action? onDismissed)
    {
        if (map.GetSagaMapTheme() is { } theme)
        {
            Configure(map, map.GetSagaMapTitle(), new(theme), onDismissed);
            return;
        }
        // The exception is only logged, not thrown: the screen still opens, but without title and
        // colours of the theme.
        KDRLogger.LogException(new InvalidOperationException("Unable to configure KDRSagaMapScreenController - KDREventMapTheme is null."));
        Configure(map, onDismissed, dress: null);
    }

    public void SetSagaMapToLevel(int level) => sagaMapWorldSpaceController?.SetSagaMapToLevel(level);

    public void SetSagaMapLevelMarkerToLevel(int markerLevel) => sagaMapWorldSpaceController?.SetSagaMapLevelMarkerToLevel(markerLevel);

    /// <param name="onComplete">With whether the level had a badge to show.</param>
    public void AttemptShowBadgeEarnedAnimation(int levelWon, BadgeEarnedAnimation animation, Action<bool> onComplete)
    {
        // Level 2 is the earliest displayed level with a win behind it. A missing map, scroller or
        // node, or a node without a badge, ends in the else branch, so the caller gets its answer
        // there at once.
        if (sagaMapWorldSpaceController is { currentDisplayedLevel: >= 2, scroller: { } scroller }
            && scroller.GetNodeForLevel(levelWon) is KDRSagaMapLevelNode { buttonType: KDRSagaMapLevelNodeButton.NodeType.Badge })
            animation.Play(this, onLanded: null, () => onComplete(true));
        else onComplete(false);
    }

    protected override void OnHomeButtonClicked()
    {
        UISounds.Play(hooks => hooks.sagaMapHomeButton);
        KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, KDRAnalyticsKeys.WEEKLY_EVENT_MAP_MENU_CLICK);
        Dismiss();
        // Under the map a deal may still be running; dismissing the screen is then enough to
        // return to it. Without a game or a deal in progress, the player is led to the play menu.
        if (KDRGameManagerBase.instance?.gameLogicBase is { currDealBase: not null } game && game.IsGameInProgress()) return;
        UI.SetUIForAfterGame();
        UI.ShowPlayMenu();
    }

    protected override void ShowRewardsScreen()
    {
        base.ShowRewardsScreen();
        KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, KDRAnalyticsKeys.WEEKLY_EVENT_BADGES_BUTTON_CLICK);
    }

    protected override void LogShown() => KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, KDRAnalyticsKeys.WEEKLY_EVENT_MAP_SHOWN);
}
