/*
 * Adds the journeys' badges to the hub's reward collection and restore while the journeys' manager
 * exists but is not registered with the hub.
 */
namespace Game.Events;

/// <summary>Badges of journeys stay in the book, and can be restored, while journeys are switched off.</summary>
public sealed class SpiderEventsHubManager : KDREventsHubManager
{
    public static SpiderEventsHubManager? gameInstance => instance as SpiderEventsHubManager;

    /// <summary>
    /// Null when there is no journeys manager or when it is registered; both overrides then add
    /// nothing to the base's work.
    /// </summary>
    private KDRTravelEventsManager? UnregisteredJourneys => KDRTravelEventsManager.instance is { } journeys && !EventManagers.Contains(journeys) ? journeys : null;

    public override List<KDREventsRewardCollectionData> GetEventsRewardCollectionData() =>
        [.. base.GetEventsRewardCollectionData(), .. UnregisteredJourneys?.GetEventsRewardCollectionData() ?? []];

    public override void AttemptRewardCollectionRestore(string eventName, int value)
    {
        base.AttemptRewardCollectionRestore(eventName, value);
        UnregisteredJourneys?.AttemptRewardCollectionRestore(eventName, value);
    }
}
