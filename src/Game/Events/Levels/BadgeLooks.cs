using Game.EventArt;
using Game.LevelMap;

namespace Game.Events;

[Flags]
public enum BadgeRecolorMode { NoRecolor = 0, RecolorLocked = 1, RecolorUnlocked = 2, RecolorBoth = 3 }

/// <param name="badgeStatus">1 for the first badge of an event.</param>
public record BadgeLook(int badgeStatus, EventPicture mapBadgeBorderSprite)
{
    /// <summary>Lies over a badge that is won. The shipped ones have none, nor a shadow: both are part of their frames.</summary>
    public EventPicture? mapBadgePathFillSprite { get; init; }

    /// <summary>Lies below the badge.</summary>
    public EventPicture? mapBadgeBorderShadow { get; init; }

    /// <summary>Null shows the outline of the event's emblem.</summary>
    public EventPicture? mapBadgeLockedSprite { get; init; }

    public Color badgeColor { get; init; } = Color.White;

    public BadgeRecolorMode badgeRecolorMode { get; init; }

    public bool shouldRecolorBorder { get; init; }
}

/// <summary>How the badges of one kind of event differ. The shipped ones have a frame each, and keep their own colours.
/// A status is the number of badges earned.</summary>
public abstract class BadgeLooks
{
    protected const int FirstBadge = 1, FifthBadge = 5;

    /// <summary>It must hold the first badge, which stands in for any that is missing.</summary>
    public List<BadgeLook> sagaMapBadgeConfigs { get; init; } = [];

    /// <summary>The times and measures with which a badge is earned; what it shows is filled in.</summary>
    public BadgeEarnedAnimation earnedAnimation { get; init; } = new(BadgeSprite: null, BorderSprite: null, Year: "", EventCompleted: false);

    public BadgeLook? GetBadgeConfigForBadgeStatus(int status)
    {
        BadgeLook? look = sagaMapBadgeConfigs.Find(one => one.badgeStatus == status);
        if (look is null && status != 0)
            KDRLogger.LogErrorFormat("Badge Config could not be found for badge status: {0}. Did you forget to assign it in the inspector?", NameOf(status));
        return look;
    }

    public EventPicture GetBadgeBorderSpriteForStatus(int status) => LookOrFirst(status).mapBadgeBorderSprite;

    public EventPicture? GetBadgeBorderShadowForStatus(int status) => LookOrFirst(status).mapBadgeBorderShadow;

    public EventPicture? GetBadgePathFillOutlineForStatus(int status) =>
        (GetBadgeConfigForBadgeStatus(status) ?? sagaMapBadgeConfigs.Find(one => one.badgeStatus == PathFillStandIn))?.mapBadgePathFillSprite;

    public EventPicture? GetBadgeLockedImageForStatus(int status) => LookOrFirst(status).mapBadgeLockedSprite;

    public bool ShouldRecolorBadge(int status, bool locked) =>
        GetBadgeConfigForBadgeStatus(status)?.badgeRecolorMode.HasFlag(locked ? BadgeRecolorMode.RecolorLocked : BadgeRecolorMode.RecolorUnlocked) == true;

    public bool ShouldRecolorBorder(int status) => GetBadgeConfigForBadgeStatus(status)?.shouldRecolorBorder == true;

    public Color GetBadgeColorForStatus(int status, bool locked) => ShouldRecolorBadge(status, locked) ? LookOrFirst(status).badgeColor : Color.White;

    public Color GetBorderColorForStatus(int status) => ShouldRecolorBorder(status) ? LookOrFirst(status).badgeColor : Color.White;

    /// <summary>Gives the map's badge at a level the look of a status.</summary>
    public void Dress(KDREventsHubSagaMapConfigData map, int level, LevelEventDefinition definition, int status) =>
        map.badgeNodeLevelConfigData[level] = Dress(map.badgeNodeLevelConfigData[level], status) with { badgeSprite = definition.GetBadgeFace(status) };

    public KDREventsHubSagaMapBadgeNodeConfigData Dress(KDREventsHubSagaMapBadgeNodeConfigData node, int status) => node with
    {
        borderSprite = GetBadgeBorderSpriteForStatus(status),
        shadowSprite = GetBadgeBorderShadowForStatus(status),
        badgeFillSprite = GetBadgePathFillOutlineForStatus(status),
        badgeLockedSprite = GetBadgeLockedImageForStatus(status) ?? node.badgeLockedSprite,
        badgeLockedColor = GetBadgeColorForStatus(status, locked: true),
        badgeUnlockedColor = GetBadgeColorForStatus(status, locked: false),
        borderColor = GetBorderColorForStatus(status),
    };

    public BadgeEarnedAnimation CreateEarnedAnimation(
        KDRIEventBadgeRewardDefinition badge, KDRIEventDefinition definition, KDRIEventRewardsStatus status, int year, bool eventCompleted) => earnedAnimation with
        {
            BadgeSprite = badge.GetBadgeSprite(definition, status),
            BorderSprite = badge.GetBadgeBorderSprite(definition, status),
            BadgeColor = badge.GetBadgeColor(definition, status),
            BorderColor = badge.GetBadgeBorderColor(definition, status),
            Year = $"{year}",
            EventCompleted = eventCompleted,
        };

    /// <summary>The badge whose outline any missing one gets.</summary>
    protected virtual int PathFillStandIn => FifthBadge;

    protected abstract Enum NameOf(int status);

    private BadgeLook LookOrFirst(int status) => GetBadgeConfigForBadgeStatus(status) ?? sagaMapBadgeConfigs.First(one => one.badgeStatus == FirstBadge);
}
