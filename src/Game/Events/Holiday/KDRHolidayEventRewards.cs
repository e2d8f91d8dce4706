/*
 * Ties the badges of a holiday event to their looks on the map and to what is saved of them. The
 * status keeps its rank as a plain number, which is cast to KDRHolidayEventBadgeStatus and also
 * picks the frame of the picture. The order of the enum therefore binds saved ranks, map and art
 * together.
 */
using Game.EventArt;

namespace Game.Events;

/// <summary>The number of badges earned in an event; it is stored.</summary>
public enum KDRHolidayEventBadgeStatus { NONE, FirstBadge, SecondBadge, ThirdBadge, FourthBadge, FifthBadge }

public sealed class KDRHolidayEventRewards : KDREventRewards
{
    public override bool hasBadgeReward => true;

    public override KDRHolidayEventBadgeRewardDefinition badgeReward { get; } = new();
}

public sealed class KDRHolidayEventBadgeRewardDefinition : ThemedBadgeReward<KDRHolidayEventDefinition, KDRHolidayEventRewardsStatus>
{
    /// <summary>
    /// Read through the manager at each call, so this definition can be built before the manager
    /// exists, but its looks can't be asked for until then.
    /// </summary>
    protected override BadgeLooks Looks => KDRHolidayEventsManager.instance!.sagaMapBadgeNodeConfig;
}

public sealed class HolidayEventsSagaMapBadgeNodeConfig : BadgeLooks
{
    /// <summary>
    /// The range [1..] leaves out NONE, so index 0 holds FirstBadge and the look of rank 3 is at
    /// index 2.
    /// </summary>
    public HolidayEventsSagaMapBadgeNodeConfig() =>
        sagaMapBadgeConfigs = [.. Enum.GetValues<KDRHolidayEventBadgeStatus>()[1..].Select(status => new HolidayEventsSagaMapBadgeConfig(status))];

    protected override Enum NameOf(int status) => (KDRHolidayEventBadgeStatus)status;

    public sealed record HolidayEventsSagaMapBadgeConfig(KDRHolidayEventBadgeStatus Status) : BadgeLook((int)Status, EventThemes.Holiday(1).Frame((int)Status));
}

public sealed class KDRHolidayEventRewardsStatus : BadgeRewardsStatus
{
    private const string LegacyTravelKey = "LegacyTravelBadge";

    public KDRHolidayEventBadgeStatus badgeStatus => (KDRHolidayEventBadgeStatus)Rank;

    /// <summary>It was earned in a travel week of the weekly event.</summary>
    public bool useLegacyTravelBadge { get; set; }

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetBool(LegacyTravelKey, useLegacyTravelBadge);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        base.LoadMyData(reader);
        // A save without this key counts as an ordinary badge.
        useLegacyTravelBadge = reader.GetBool(LegacyTravelKey, false);
    }
}
