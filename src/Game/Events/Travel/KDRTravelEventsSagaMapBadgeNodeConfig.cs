/*
 * Chooses the border, locked picture and tints for each badge on the map, and Dress applies them
 * to a node. All lookups go through GetBadgeConfigForBadgeStatus. When a status has no config,
 * pictures fall back on the first badge through LookOrFirst, but the questions about recolouring
 * answer no, so that badge stays untinted.
 */
using Game.EventArt;
using Game.LevelMap;
using static Game.Events.KDRTravelEventBadgeStatus;

namespace Game.Events;

/// <summary>How the three badges of a journey differ. The shipped ones have a frame each, and keep their own colours.</summary>
public sealed class KDRTravelEventsSagaMapBadgeNodeConfig
{
    /// <summary>
    /// The values are bits: RecolorBoth is 1 + 2, so HasFlag finds either one in it.
    /// </summary>
    [Flags]
    public enum BadgeRecolorMode { NoRecolor = 0, RecolorLocked = 1, RecolorUnlocked = 2, RecolorBoth = 3 }

    /// <summary>It must hold the first badge, which stands in for any that is missing.</summary>
    public List<TravelEventsSagaMapBadgeConfig> sagaMapBadgeConfigs { get; init; } =
        [.. new[] { FirstBadge, SecondBadge, ThirdBadge }.Select(status => new TravelEventsSagaMapBadgeConfig(status, EventThemes.Travel(1).Frame((int)status)))];

    /// <summary>
    /// NONE gives null quietly, as no badge is a normal state. For other statuses a missing config
    /// is logged as an error.
    /// </summary>
    public TravelEventsSagaMapBadgeConfig? GetBadgeConfigForBadgeStatus(KDRTravelEventBadgeStatus status)
    {
        TravelEventsSagaMapBadgeConfig? look = sagaMapBadgeConfigs.Find(one => one.badgeStatus == status);
        if (look is null && status != NONE)
            KDRLogger.LogErrorFormat("Badge Config could not be found for badge status: {0}. Did you forget to assign it in the inspector?", status);
        return look;
    }

    public EventPicture GetBadgeBorderSpriteForStatus(KDRTravelEventBadgeStatus status) => LookOrFirst(status).mapBadgeBorderSprite;

    /// <summary>
    /// Only a missing config falls back on the first badge. A config without a locked picture gives
    /// null, and Dress then keeps the node's own.
    /// </summary>
    public EventPicture? GetBadgeLockedImageForStatus(KDRTravelEventBadgeStatus status) => LookOrFirst(status).mapBadgeLockedSprite;

    /// <summary>
    /// A missing config makes the left side null, and comparing with true turns that into false.
    /// With RecolorLocked, a locked badge gives true and an unlocked one false.
    /// </summary>
    public bool ShouldRecolorBadge(KDRTravelEventBadgeStatus status, bool locked) =>
        GetBadgeConfigForBadgeStatus(status)?.badgeRecolorMode.HasFlag(locked ? BadgeRecolorMode.RecolorLocked : BadgeRecolorMode.RecolorUnlocked) == true;

    public bool ShouldRecolorBorder(KDRTravelEventBadgeStatus status) => GetBadgeConfigForBadgeStatus(status)?.shouldRecolorBorder == true;

    /// <summary>
    /// White is the answer for no tint. The fallback colour of the first badge is never reached
    /// here, since a missing config has already answered no.
    /// </summary>
    public Color GetBadgeColorForStatus(KDRTravelEventBadgeStatus status, bool locked) =>
        ShouldRecolorBadge(status, locked) ? LookOrFirst(status).badgeColor : Color.White;

    public Color GetBorderColorForStatus(KDRTravelEventBadgeStatus status) => ShouldRecolorBorder(status) ? LookOrFirst(status).badgeColor : Color.White;

    /// <summary>
    /// Returns a changed copy; the given node stays as it is.
    /// </summary>
    public KDREventsHubSagaMapBadgeNodeConfigData Dress(KDREventsHubSagaMapBadgeNodeConfigData node, KDRTravelEventBadgeStatus status) => node with
    {
        borderSprite = GetBadgeBorderSpriteForStatus(status),
        badgeLockedSprite = GetBadgeLockedImageForStatus(status) ?? node.badgeLockedSprite,
        badgeLockedColor = GetBadgeColorForStatus(status, locked: true),
        badgeUnlockedColor = GetBadgeColorForStatus(status, locked: false),
        borderColor = GetBorderColorForStatus(status),
    };

    /// <summary>
    /// Throws when the list lacks the first badge, also for NONE.
    /// </summary>
    private TravelEventsSagaMapBadgeConfig LookOrFirst(KDRTravelEventBadgeStatus status) =>
        GetBadgeConfigForBadgeStatus(status) ?? sagaMapBadgeConfigs.First(one => one.badgeStatus == FirstBadge);

    public sealed record TravelEventsSagaMapBadgeConfig(KDRTravelEventBadgeStatus badgeStatus, EventPicture mapBadgeBorderSprite)
    {
        /// <summary>Null shows the outline of the journey's emblem.</summary>
        public EventPicture? mapBadgeLockedSprite { get; init; }

        public Color badgeColor { get; init; } = Color.White;

        public BadgeRecolorMode badgeRecolorMode { get; init; }

        public bool shouldRecolorBorder { get; init; }
    }
}
