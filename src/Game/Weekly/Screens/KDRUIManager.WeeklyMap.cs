/*
 * Opens and closes the weekly map and leads the player from a won level to the next.
 * ShowWeeklyEventSagaMap makes a new screen over the manager's one map. Without a win it places
 * the marker and enables play at once. After a win it holds the input, runs the badge animation,
 * then moves on to the next level or, in a completed week, opens the badge book.
 * OnWeeklyEventSagaMapLevelTransitionCompleted ends the hold, called by the animations or by the
 * guard timer.
 */
using Game.LevelMap;
using Game.Weekly;

namespace Game.UI;

// The weekly event's map, the way to its next level after a win, its badge book and its button.
public abstract partial class KDRUIManager
{
    /// <summary>Far longer than badge, path and card take together.</summary>
    private const float MostSecondsWithoutMapInput = 12;

    /// <summary>
    /// Only one guard runs at a time, since a new hold stops the one before.
    /// </summary>
    private KDRTimerBase? mapInputGuard;

    /// <summary>Null while the map is closed.</summary>
    public KDRSagaMapScreenController? sagaMapController { get; private set; }

    public KDRWeeklyEventsBadgesScreenController? weeklyEventsBadgesScreenController { get; private set; }

    public KDRWeeklyEventsPlayfieldButtonController? weeklyEventsPlayfieldButton { get; private set; }

    public bool IsSagaMapEnabled() => sagaMapController is not null;

    public void CreateWeeklyEventsPlayfieldButton()
    {
        if (KDRWeeklyEventsManager.IfEnabled is { } weekly)
            weeklyEventsPlayfieldButton ??= InstantiateMultiLayoutUI(() => new KDRWeeklyEventsPlayfieldButtonController(weekly), UIBackgroundCanvas);
    }

    public virtual void ShowWeeklyEventsBadgeScreen()
    {
        // Built once and shown again later, unlike the map screen, which is new at each opening.
        weeklyEventsBadgesScreenController ??= InstantiateMultiLayoutUI(() => new KDRWeeklyEventsBadgesScreenController(WeeklyEvent));
        ShowView(weeklyEventsBadgesScreenController);
    }

    public bool ShowWeeklyEventsGameWonPopup() => ShowWeeklyEventSagaMap(unlockNextLevel: true);

    /// <summary>False for a week without a definition.</summary>
    public virtual bool ShowWeeklyEventSagaMap(bool unlockNextLevel)
    {
        if (WeeklyEvent.GetCurrentEventDefinition() is not { } week) return false;
        // An open map has to go first, because the field below is about to be overwritten and its
        // old screen could no longer be dismissed through it.
        DismissSagaMap();
        // This object belongs to the manager and outlasts the screens, so the flag and marker set
        // here replace those of the last opening.
        KDRSagaMapWorldSpaceController map = WeeklyEvent.sagaMapWorldSpaceController;
        map.isUnlockNextLevelTransitionInProgress = unlockNextLevel;
        KDRSagaMapScreenController screen = sagaMapController = InstantiateMultiLayoutUI(() => new KDRSagaMapScreenController());
        screen.Configure(map, onDismissed: () =>
        {
            // An older screen may report its dismissal after a new map has opened; the comparison
            // keeps it from clearing the new one.
            if (sagaMapController == screen) sagaMapController = null;
        });
        screen.SetSagaMapUIButtonCallback(OnWeeklyEventSagaMapPlayButtonClicked, home: null, ShowWeeklyEventsBadgeScreen);
        map.UpdateMarkerSprite(week.eventResources.markerSprite);
        DismissPlayMenu();
        UISounds.Play(hooks => hooks.sagaMapOpen);
        ShowView(screen, playDefaultSound: false);
        if (unlockNextLevel) UnlockNextWeeklyLevel(screen, week);
        else
        {
            PlaceWeeklyMap(screen, WeeklyEvent.highestUnlockedLevel, markerLevel: WeeklyEvent.highestUnlockedLevel);
            // The button stays usable in a completed week but no longer gleams.
            screen.SetPlayButtonEnabled(true, shouldGleam: !WeeklyEvent.eventCompleted);
        }
        return true;
    }

    public virtual void DismissSagaMap()
    {
        if (sagaMapController is not { } screen) return;
        // Cleared before the view is dismissed, so that IsSagaMapEnabled is already false and
        // callbacks that compare their screen with the field do nothing.
        sagaMapController = null;
        mapInputGuard?.Stop();
        DismissView(screen, playDefaultSound: false);
    }

    /// <summary>Until <see cref="OnWeeklyEventSagaMapLevelTransitionCompleted"/>, which comes by itself when nobody calls it.</summary>
    public void HoldSagaMapInput()
    {
        DisableInput();
        sagaMapController?.SetPlayButtonEnabled(false, shouldGleam: false);
        mapInputGuard?.Stop();
        mapInputGuard = new KDRCountdownTimer(MostSecondsWithoutMapInput, _ => OnWeeklyEventSagaMapLevelTransitionCompleted()).Start();
    }

    public void OnWeeklyEventSagaMapLevelTransitionCompleted()
    {
        // Without this the guard would fire later and end a hold that is already over.
        mapInputGuard?.Stop();
        sagaMapController?.SetPlayButtonEnabled(true, shouldGleam: !WeeklyEvent.eventCompleted);
        EnableInput();
    }

    protected virtual void OnWeeklyEventSagaMapPlayButtonClicked()
    {
        // Read once before the level is started, so that the analytics and the entry point agree.
        bool isBlocked = WeeklyEvent.IsNextLevelBlocked;
        WeeklyAnalytics.PlayClicked(isBlocked);
        KDRGameManagerBase.instance!.gameLogicBase.SetLastKnownEntryPoint(
            isBlocked ? DealEntryPoint.PlayLevelXButtonHasRVIcon : DealEntryPoint.PlayLevelXButtonNoRVIcon);
        WeeklyEvent.PlayNextLevelOnSagaMap(playFromBlockerPrompt: false);
    }

    private void UnlockNextWeeklyLevel(KDRSagaMapScreenController screen, KDRWeeklyEventDefinition week)
    {
        (int won, int next) = (WeeklyEvent.dealsCompleted, WeeklyEvent.highestUnlockedLevel);
        // Input is held before the first animation starts, and the steps that follow the badge
        // animation release it.
        HoldSagaMapInput();
        // The marker stays on the won level so that the transition can start from there. With
        // level 7 won and a card on 8, the map is placed at 8 and the marker at 7; without a card
        // both are at 7.
        PlaceWeeklyMap(screen, WeeklyEvent.IsDecorationLevel(next) ? next : won, markerLevel: won); // a card is seen whole while it turns over
        WeeklyEvent.sagaMapWorldSpaceController.ShowPathToHighestLevelLocked();
        WeeklyAnalytics.LevelUnlocked(WeeklyEvent.eventCompleted);
        var status = new WeeklyBadgeStatus { Rank = (int)WeeklyEvent.GetBadgeStatusForLevel(won) };
        BadgeEarnedAnimation badge = WeeklyEvent.weeklyEventsData.GetSagaMapBadgeNodeConfig()
            .CreateEarnedAnimation(week.rewards.badgeReward, week, status, WeeklyEvent.currentEventStartDate.Year, WeeklyEvent.eventCompleted);
        screen.AttemptShowBadgeEarnedAnimation(won, badge, _ =>
        {
            if (sagaMapController == screen) OnWeeklyEventSagaMapEarnBadgeAnimationCompleted(); // else the week has ended meanwhile
        });
    }

    private void OnWeeklyEventSagaMapEarnBadgeAnimationCompleted()
    {
        if (!WeeklyEvent.eventCompleted)
        {
            // The hold lasts until the marker's transition calls back.
            WeeklyEvent.sagaMapWorldSpaceController.TransitionFromLastLevelToCurrentLevel(OnWeeklyEventSagaMapLevelTransitionCompleted);
            return;
        }
        // After the last level there is no transition to end the hold, so it is ended here before
        // the badge book opens.
        OnWeeklyEventSagaMapLevelTransitionCompleted();
        sagaMapController?.currentlyDisplayedElement.UnmarkNewReward();
        ShowWeeklyEventsBadgeScreen();
    }

    private static void PlaceWeeklyMap(KDRSagaMapScreenController screen, int level, int markerLevel)
    {
        // After the last win the next level lies one past the end: with 20 of 20 won it is 21,
        // which is cut to 20.
        screen.SetSagaMapToLevel(Math.Min(level, WeeklyEvent.dealsInCurrentEvent));
        screen.SetSagaMapLevelMarkerToLevel(Math.Min(markerLevel, WeeklyEvent.dealsInCurrentEvent));
    }
}
