/*
 * Opens, fills and closes the hub and the badge book, and leads from a chosen event to its map or
 * game. Both screens stay null until first opened, and the methods that refresh or dismiss them do
 * nothing before that. ShowAgain is the common way to show either of them. The mark on the rewards
 * button follows shouldShowRewardsCollectionIconBadge, which a new reward sets and opening the
 * book clears.
 */
using static Game.Online.KDRAnalyticsKeys;

namespace Game.Events;

// The list of events and the badge book. Both are built when they are first opened, and kept.
public partial class KDREventsHubManager
{
    public KDREventsHubController? eventsHubController { get; private set; }

    public KDREventsRewardCollectionController? eventsRewardCollectionController { get; private set; }

    public KDREventsRewardCollectionTemplatesSO eventsRewardCollectionTemplates { get; init; } = new();

    public KDREventsHubController ShowEventsHub(bool showInstantly)
    {
        // The callbacks are set only when the hub is built, as the same controller is used at each
        // later opening.
        if (eventsHubController is null)
        {
            eventsHubController = UI.InstantiateMultiLayoutUI(() => new KDREventsHubController());
            eventsHubController.SetUpEventsHubButtonCallback(HandleEventsHubCloseButtonPressed, () => ShowEventsRewardCollection(), HandleEventSelected);
        }
        // The list is brought up to date before the hub is shown, since events may have begun or
        // ended while it was closed.
        ConfigureEventsHubEvents();
        Log(EVENTS_HUB_SHOWN);
        ShowAgain(eventsHubController, animated: !showInstantly);
        UpdateRewardsCollectionIconBadge();
        return eventsHubController;
    }

    public void ConfigureEventsHubEvents()
    {
        // Expired events are cleared away first, and then the sorted list is put in.
        eventsHubController?.CleanUpExpiredEvents(GetExpiredEvents());
        eventsHubController?.ConfigureEventInstances(GetSortedListOfEventsForEventsHub());
    }

    public void DismissEventsHub(bool shouldPlayDismissAnimation)
    {
        if (eventsHubController is not null) UI.DismissView(eventsHubController, addTweenIfMissing: shouldPlayDismissAnimation);
    }

    /// <summary>An event was planned, has begun or has ended.</summary>
    public void HandleEventsHubEventsUpdated()
    {
        ConfigureEventsHubEvents();
        UpdatePlayfieldButton();
    }

    public void HandleEventsHubCloseButtonPressed()
    {
        DismissEventsHub(shouldPlayDismissAnimation: true);
        // With no game to go back to, closing the hub would leave the player without a next step,
        // so the play menu is brought up.
        if (!GameLogic.IsGameInProgress())
        {
            UI.SetUIForAfterGame();
            UI.ShowPlayMenu();
        }
        Log(EVENTS_HUB_CLOSE_BUTTON_CLICKED);
    }

    /// <summary>An event that was played before opens its map; a new one deals at once.</summary>
    public void HandleEventSelected(KDRIEventInstance eventInstance)
    {
        // An event not yet attempted leads to a new deal, which would cost the player the present
        // game. Open is therefore handed to AskToLeaveGame and doesn't run here.
        if (eventInstance.HasEventBeenAttempted()) Open();
        else UI.AskToLeaveGame(Open);

        void Open()
        {
            foreach (KDRIEventManager manager in eventManagers) manager.HandleEventSelected(eventInstance);
            // The fade starts from what is on the screen, so it has to come before the hub goes.
            // The hub then leaves without an animation of its own, as the fade covers the change.
            UI.FadeFromPresentPicture(Motion.PanelOut);
            DismissEventsHub(shouldPlayDismissAnimation: false);
        }
    }

    public void UpdateRewardsCollectionIconBadge() => eventsHubController?.ForEachLayout(elements =>
    {
        if (shouldShowRewardsCollectionIconBadge) KDRBadge.Attach(elements.GetRewardsButton());
        else KDRBadge.Remove(elements.GetRewardsButton());
    });

    public virtual List<KDREventsRewardCollectionData> GetEventsRewardCollectionData() =>
        [.. eventManagers.SelectMany(manager => manager.GetEventsRewardCollectionData())];

    public KDREventsRewardCollectionController ShowEventsRewardCollection()
    {
        eventsRewardCollectionController ??= UI.InstantiateMultiLayoutUI(() => new KDREventsRewardCollectionController(this));
        ShowAgain(eventsRewardCollectionController, animated: true);
        // Opening the book counts as having seen the new rewards. The flag is cleared before the
        // update, which reads it to take the mark off.
        shouldShowRewardsCollectionIconBadge = false;
        UpdateRewardsCollectionIconBadge();
        Log(EVENTS_HUB_REWARDS_COLLECTION_BUTTON_CLICKED);
        return eventsRewardCollectionController;
    }

    public void DismissEventsRewardCollection()
    {
        if (eventsRewardCollectionController is not null) UI.DismissView(eventsRewardCollectionController);
    }

    /// <summary>
    /// Clears the marks on the single badges. The mark on the hub's button has a flag of its own
    /// and isn't touched.
    /// </summary>
    public void ResetBadgeNewlyEarnedIndicators()
    {
        foreach (KDREventsRewardCollectionData entry in GetEventsRewardCollectionData()) entry.rewardsStatus.SetNewlyEarned(false);
    }

    public RewardTileTemplate? GetRewardCollectionTemplateForRewardType(KDREventRewards? rewards) =>
        eventsRewardCollectionTemplates.GetTemplateForRewardType(rewards);

    /// <summary>
    /// Sets just the flag. The mark itself appears at the next UpdateRewardsCollectionIconBadge,
    /// such as when the hub is shown.
    /// </summary>
    public void OnNewRewardEarned() => shouldShowRewardsCollectionIconBadge = true;

    private static void ShowAgain<T>(ViewController<T> screen, bool animated) where T : KDRMultiLayoutElementBase
    {
        if (!UI.IsViewDisplayed(screen)) UI.DismissViewImmediately(screen); // it may still be leaving
        // The screen is kept while hidden, and the layout may have changed since, so it is fitted
        // to the present one before it is shown.
        screen.HandleScreenSizeChanged(KDRUIManager.currentLayout);
        UI.ShowView(screen);
        // Ends the animation that ShowView has begun, so it has to come after that call.
        if (!animated) UI.FinishShowAnimation();
    }
}
