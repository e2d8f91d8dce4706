/*
 * Stacks the images of a badge and a padlock on a disc, and on each change of state fills them
 * from the level's badge configuration, while the padlock itself plays the unlocking.
 */
using Game.EventArt;

namespace Game.LevelMap;

/// <summary>A level that gives a badge: its outline in the frame to be won, and the badge itself afterwards.</summary>
public class KDREventsHubSagaMapLevelNodeButtonBadge : KDREventsHubSagaMapNodeButtonBase
{
    private readonly EventImage shadow, face, outline, frame, lockParent;
    private readonly Padlock padlock;

    public KDREventsHubSagaMapLevelNodeButtonBadge() : base(MapMetrics.Badge * 0.8f)
    {
        (selectedNodeScale, markerHeight) = (1.1f, 112);
        highestUnlockLevelEffect.Scale = 1.5f;
        // The order counts: each layer is appended to the body, from the shadow up to the frame,
        // and the lock comes last.
        shadow = AddLayer();
        face = AddLayer();
        outline = AddLayer();
        frame = AddLayer();
        lockParent = body.Add(new EventImage("parts/disc", 84) { AnchoredPosition = new(84, -76) });
        // A child of the disc, so that hiding lockParent hides the padlock with it.
        padlock = lockParent.Add(new Padlock(54) { Color = Color.White });
    }

    public override NodeType type => NodeType.Badge;

    public override void PlayUnlockAnimation(float onCompleteDelay, Action? onComplete) => padlock.PlayOpening(onCompleteDelay, onComplete);

    protected override void UpdateVisualState(NodeState state)
    {
        // A level without a badge configuration leaves all layers as they are.
        if (sagaMapConfigData?.GetBadgeNodeConfigIfAny(displayedLevelNumber) is not { } look) return;
        bool isWon = state == NodeState.Achieved;
        (face.Picture, face.Color) = isWon ? (look.badgeSprite, look.badgeUnlockedColor) : (look.badgeLockedSprite, look.badgeLockedColor);
        (frame.Picture, frame.Color) = (look.borderSprite, look.borderColor);
        (shadow.Picture, outline.Picture) = (look.shadowSprite, isWon ? look.badgeFillSprite : null);
        (lockParent.Active, lockParent.Color) = (!isWon, look.lockGroundColor);
        // The level to play keeps its lock, but open. A won badge gets 0 as well, unseen because
        // its lock is hidden.
        padlock.Opening = state == NodeState.Unlocked ? 1 : 0;
    }

    private EventImage AddLayer() => body.Add(new EventImage { Size = new(MapMetrics.Badge) });
}
