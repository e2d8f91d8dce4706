/*
 * Binds the generic level event, its archive and the archive collection to the types of a journey.
 */
namespace Game.Events;

public sealed class KDRTravelEventInstance : LevelEventInstance<KDRTravelEventDefinition, KDRTravelEventRewards, KDRTravelEventRewardsStatus>
{
    public KDRTravelEventInstance(KDRTravelEventDefinition definition) : base(definition) { }

    /// <summary>
    /// The definition is found by its id, so no number of nodes is known yet and it starts at 0.
    /// </summary>
    public KDRTravelEventInstance(Func<int, KDRTravelEventDefinition?> getDefinitionById) : base(getDefinitionById, numberOfNodes: 0) { }
}

public sealed class KDRTravelEventArchive : LevelEventArchive<KDRTravelEventInstance>
{
    public KDRTravelEventRewardsStatus? rewardsStatusTyped => rewardsStatus as KDRTravelEventRewardsStatus;

    /// <summary>
    /// Must stay the type that rewardsStatusTyped casts to, or that property gives null.
    /// </summary>
    protected override KDRIEventRewardsStatus CreateEventRewardStatus() => new KDRTravelEventRewardsStatus();
}

public sealed class KDRTravelEventArchiveCollection(string prefix) : KDREventArchiveCollection<KDRTravelEventArchive, KDRTravelEventInstance>(prefix)
{
    public override KDRTravelEventArchive CreatEventArchive() => new();
}
