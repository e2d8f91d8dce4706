/*
 * Keeps one data object per definition in eventList and at most one of them as activeEvent.
 * Loading rebuilds the list from the library; after that AttemptToActivateEvent picks an event
 * that can begin, and AttemptToDeactivateEvent lets it go when it is over for this player. Wins go
 * to the active event and on to the server manager. Status is refreshed at these steps, since
 * nearly all decisions rest on it.
 */
using static Game.Weekly.KDRTimedEventStatus;

namespace Game.Weekly;

/// <summary>Chooses the community event that is active, and counts the player's wins for it.</summary>
public partial class KDRCommunityEventManager : KDRTimedEventManagerBase<KDRCommunityEventData>
{
    /// <summary>
    /// The server manager gets a function, not the event, so it sees whichever event is active when
    /// it asks.
    /// </summary>
    public KDRCommunityEventManager(KDRCommunityEventDefinitionLibrary library, KDRCommunityEventServerConfiguration? serverConfig = null) =>
        (communityEventLibrary, serverManager) = (library, new(serverConfig ?? new(), () => activeEvent));

    public KDRCommunityEventDefinitionLibrary communityEventLibrary { get; }

    public KDRCommunityEventServerManager serverManager { get; }

    private bool IsCurrentlyParticipatingInPlayableEvent => activeEvent is { currentEventStatus: Playable, hasParticipatedInEvent: true };

    public override void LoadMyData(KDRIStorageReader reader)
    {
        // The library loads first because the loop below builds one data object from each of its
        // definitions. Clearing the list keeps a second load from doubling them.
        communityEventLibrary.LoadMyData(reader);
        DeactivateActiveEvent();
        eventList.Clear();
        foreach (KDRCommunityEventDefinition definition in communityEventLibrary.eventDefinitions.Values)
        {
            KDRCommunityEventData data = BuildEventDataForDefinition(definition);
            reader.LoadMyDataWithPrefix(data, definition.GetSaveLoadPrefix());
            if (data.ShouldIgnoreEvent()) definition.ClearAdParamsCache();
            // If several come back marked as active, the first one met is activated.
            if (data.isActiveEvent && activeEvent is null) ActivateEvent(data);
        }
    }

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        communityEventLibrary.SaveMyData(writer);
        foreach (KDRCommunityEventData data in eventList) writer.SaveMyDataWithPrefix(data, data.eventDefinition.GetSaveLoadPrefix());
    }

    public override void DoUpdate(KDRTimeVals timeVals) => serverManager.DoUpdate(timeVals);

    public override void HandleAdParamsReady()
    {
        base.HandleAdParamsReady();
        // An event's data may have taken an updated definition, so the library's entry is brought
        // in line before it is asked for new events.
        foreach (KDRCommunityEventData data in eventList) communityEventLibrary.eventDefinitions[data.eventDefinition.eventId] = data.eventDefinition;
        foreach (KDRCommunityEventDefinition definition in communityEventLibrary.HandleAdParamsAndReturnNewEvents())
            BuildEventDataForDefinition(definition).SetTimedEventStatus();
    }

    public override KDRITimedEventData? AttemptToActivateEvent()
    {
        if (activeEvent is null && eventList.Find(CanBegin) is { } next) ActivateEvent(next);
        return activeEvent;

        static bool CanBegin(KDRCommunityEventData data)
        {
            // Must come first, as both ShouldIgnoreEvent and the last test read the status.
            data.SetTimedEventStatus();
            return !data.ShouldIgnoreEvent() && data.IsEligibleForCurrentVersion() && data.IsEligibleForCurrentBucket()
                && data.currentEventStatus is BeforePlayable or Playable;
        }
    }

    /// <summary>For a player who has taken part, an event stays until he has seen its end.</summary>
    public override bool AttemptToDeactivateEvent()
    {
        if (activeEvent is not { } data) return false;
        data.SetTimedEventStatus();
        // A player who took part keeps the event through AfterPlayable, and through Elapsed until
        // the end popup has been seen. One who didn't loses it as soon as play is over.
        bool isOver = data.currentEventStatus switch
        {
            NotStarted => true,
            AfterPlayable => !data.hasParticipatedInEvent,
            Elapsed => data.hasShownEventEndPopup || !data.hasParticipatedInEvent,
            _ => false,
        };
        if (!isOver) return false;
        if (data.currentEventStatus != NotStarted) // else the clock was set back, and the event is still to come
        {
            // From here on ShouldIgnoreEvent is true, so the event can't be activated again and
            // its progress is no longer saved.
            data.hasCompletedEvent = true;
            data.eventDefinition.ClearAdParamsCache();
        }
        DeactivateActiveEvent();
        return true;
    }

    public override bool ShouldShowToolbar()
    {
        activeEvent?.SetTimedEventStatus();
        // Without an active event the comparison with null gives false.
        return activeEvent?.currentEventStatus > NotStarted;
    }

    /// <summary>
    /// Asking uses the message up, so call this only when the text will be shown.
    /// </summary>
    public override string? GetToolbarMessageText() => activeEvent?.TakeToolbarMessage();

    public override void OnGameWon()
    {
        // Only the status is tested, so wins count even before a variant is chosen.
        if (activeEvent is not { currentEventStatus: Playable } data) return;
        data.playerWins++;
        serverManager.PostStatsToCommunity(data, statIncrease: 1);
    }

    public override void PopulatePlayerData(Dictionary<string, object?> columns) => KDRCommunityEventAnalytics.PopulatePlayerData(this, columns);

    public void OnVariantChosen(string? variantId) => activeEvent?.ChooseVariant(variantId);

    public static void MarkDidSeeEventEndPopupForEvent(KDRCommunityEventData data)
    {
        // Has to be set before the rewards are unlocked: UnlockRewardsIfNeeded reads it and then
        // gives those of all variants, not just the chosen one.
        data.hasShownEventEndPopup = true;
        data.ForceAllRewardsUnlocked();
        // Applies when the tiers were all reached early; the event then stops being playable ahead
        // of its end date.
        if (data.currentEventStatus <= Playable) data.SetTimedEventStatus(AfterPlayable);
        KDRTimedEventLibraryManager.instance?.UpdateActiveEventStatusIfNeeded();
    }

    private KDRCommunityEventData BuildEventDataForDefinition(KDRCommunityEventDefinition definition)
    {
        // The new object is already in eventList when it is returned, so callers must not add it
        // again.
        eventList.Add(new(definition));
        return eventList[^1];
    }
}
