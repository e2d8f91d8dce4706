/*
 * Gives the badge book one shape for running and archived events: each constructor takes status
 * and times from its source, and the definition from the caller, who has already made sure that it
 * isn't null.
 */
namespace Game.Events;

/// <summary>One entry of the badge book.</summary>
public sealed record KDREventsRewardCollectionData(
    KDRIEventDefinition eventDefinition, KDRIEventRewardsStatus rewardsStatus, DateTime startTime, DateTime endTime)
{
    public KDREventsRewardCollectionData(KDRIEventInstance instance, KDRIEventDefinition definition)
        : this(definition, instance.GetRewardsStatus(), instance.GetEventStartTime(), instance.GetEventEndTime()) { }

    public KDREventsRewardCollectionData(KDRIEventArchive archive, KDRIEventDefinition definition)
        : this(definition, archive.rewardsStatus, archive.startTime, archive.endTime) { }

    public KDREventRewards? rewards => eventDefinition.rewards;
}
