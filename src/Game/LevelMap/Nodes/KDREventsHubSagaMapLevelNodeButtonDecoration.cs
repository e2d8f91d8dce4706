/*
 * Adds a card to a level's button, lying at a spot that the map element provides, with its back up
 * until the level is reached. UpdateVisualState places the two resting sides and chooses which one
 * shows. PlayUnlockAnimation leaves them lying and sends a temporary card from the node to the
 * spot, through Reveal; when that lands, it is destroyed and the resting face takes its place.
 * Sounds, movements and completion all start from the same time constants.
 */
using Engine.Drawing.Particles;
using Game.EventArt;

namespace Game.LevelMap;

/// <summary>Where a decoration card rests, seen from the middle of its element.</summary>
public readonly record struct DecorationSpot(Vector2 Place, float Degrees);

/// <summary>A level with a card beside it. When the level is reached, the card's face springs from the node and flies there.</summary>
public class KDREventsHubSagaMapLevelNodeButtonDecoration : KDRHolidayEventsSagaMapLevelNodeButton
{
    private const float cardExpandScale = 1.5f, cardFrontDefaultScale = 1.2f, slingRotationDegree = 4;

    // seconds
    private const float cardExpandDelay = 0.3f, cardExpandDuration = 0.2f, cardShrinkDuration = 0.2f;
    /// <summary>
    /// The negative audio delay lets the landing sound begin 0.2 s before the card lands.
    /// </summary>
    private const float slingTweenDelay = 0.4f, slingTweenDuration = 0.7f, cardToSpotTweenDuration = 0.7f, cardToSpotAudioDelay = -0.2f;
    /// <summary>
    /// Counted from the start of the animation: shrinking at 0.5, sling at 0.5 + 0.2 + 0.4 = 1.1,
    /// flight to the spot at 1.8, landing at 2.5.
    /// </summary>
    private const float ShrinkAt = cardExpandDelay + cardExpandDuration, SlingAt = ShrinkAt + cardShrinkDuration + slingTweenDelay;
    private const float ToSpotAt = SlingAt + slingTweenDuration, LandedAt = ToSpotAt + cardToSpotTweenDuration;

    private readonly EventImage icon, cardBack, cardFront;

    public KDREventsHubSagaMapLevelNodeButtonDecoration()
    {
        icon = body.Add(new EventImage("parts/node-card", 70) { AnchoredPosition = new(-64, 52) });
        // Both go to the first place, the back last, so the order is back, front, then the
        // button's body.
        Insert(0, cardFront = Card());
        Insert(0, cardBack = Card());
    }

    public override NodeType type => NodeType.Decoration;

    /// <summary>
    /// Null with another kind of configuration or a level without an entry; UpdateVisualState then
    /// changes nothing.
    /// </summary>
    protected override SagaMapDecorationNodeConfigData? Look =>
        (sagaMapConfigData as KDRHolidayEventsSagaMapConfigData)?.decorationNodeLevelConfigData.GetValueOrDefault(displayedLevelNumber);

    /// <summary>Seen from the node.</summary>
    private DecorationSpot? Spot =>
        Parent is KDREventsHubSagaMapLevelNode { Parent: KDREventsHubSagaMapScrollerElement element } node
        && element.GetDecorationTransformForNode(node) is var spot ? spot with { Place = spot.Place - node.AnchoredPosition } : null;

    public override void PlayUnlockAnimation(float onCompleteDelay, Action? onComplete)
    {
        // Without a spot or a scroller there is nowhere to fly, so the unlocking completes at once
        // and is not held up.
        if (Spot is not { } spot || FindAbove<KDREventsHubSagaMapProceduralVerticalScroller>() is not { } scroller)
        {
            onComplete?.Invoke();
            return;
        }
        UISounds.Play(hooks => hooks.sagaMapDecorationNodeUnlock);
        Element above = scroller.foreground.Add(new Element());
        // Starts on the node, so that the spot, which is seen from the node, can be used unchanged
        // for the flying card.
        above.WorldPosition = WorldPosition;
        Reveal(above, spot);
        MapTweens.After(LandedAt + cardToSpotAudioDelay, () => UISounds.Play(hooks => hooks.sagaMapDecorationCardLand));
        // Not chained to the last movement but timed beside it: with a pause of 0.5 it comes at
        // 3.0 s. A movement's length should therefore be changed in the constants only.
        MapTweens.After(LandedAt + onCompleteDelay, onComplete);
    }

    protected override void UpdateVisualState(NodeState state)
    {
        if (Look is not { } look) return;
        base.UpdateVisualState(state);
        icon.Color = state == NodeState.Locked ? look.nodeInCompleteIconColor : look.nodeCompleteIconColor;
        (cardFront.Picture, cardBack.Picture) = (look.cardFrontSprite, look.cardBackSprite);
        ShowFace(state is NodeState.Unlocked or NodeState.Achieved);
        // Picture and side are already set here; only the placing needs a spot.
        if (Spot is not { } spot) return;
        cardBack.AnchoredPosition = cardFront.AnchoredPosition = spot.Place;
        cardBack.LocalEuler = cardFront.LocalEuler = new(0, 0, spot.Degrees);
        cardFront.Scale = cardFrontDefaultScale;
    }

    /// <summary>A second card flies, over everything else on the map.</summary>
    private void Reveal(Element above, DecorationSpot spot)
    {
        Emitter burst = above.Add(Sparkles());
        EventImage card = above.Add(Card());
        (card.Picture, card.Scale) = (cardFront.Picture, 0);
        // Leans against the resting angle first: a spot at -10 degrees gives a tilt of +4.
        float tilt = spot.Degrees < 0 ? slingRotationDegree : -slingRotationDegree;

        MapTweens.Play(share => card.Scale = share * cardExpandScale, cardExpandDuration, cardExpandDelay, onComplete: () =>
        {
            burst.Play();
            UISounds.Play(hooks => hooks.sagaMapDecorationReveal);
        });
        MapTweens.Play(share => card.Scale = float.Lerp(cardExpandScale, cardFrontDefaultScale, share), cardShrinkDuration, ShrinkAt);
        // BackIn goes below 0 at first, so the card draws back from the spot before it shoots
        // forward. It ends halfway there.
        MapTweens.Play(share => card.AnchoredPosition = spot.Place * share / 2, slingTweenDuration, SlingAt, TweenEasing.BackIn,
            onBegan: () => UISounds.Play(hooks => hooks.sagaMapDecorationMovement));
        MapTweens.Play(share => card.LocalEuler = new(0, 0, tilt * share), slingTweenDuration, SlingAt, TweenEasing.ExpoOut);
        MapTweens.Play(share =>
        {
            // Takes over at the halfway point: for a spot at (200, 80) it runs from (100, 40) to
            // (200, 80).
            card.AnchoredPosition = spot.Place * (1 + share) / 2;
            card.LocalEuler = new(0, 0, spot.Degrees * share);
        }, cardToSpotTweenDuration, ToSpotAt, TweenEasing.ExpoOut, onComplete: () =>
        {
            // Takes the flying card and the sparkles away together. The resting face has the same
            // picture, place, angle and scale of 1.2, so the exchange does not show.
            above.Destroy();
            ShowFace(true);
        });
    }

    /// <summary>
    /// Exactly one side is active at a time.
    /// </summary>
    private void ShowFace(bool isShown) => (cardFront.Active, cardBack.Active) = (isShown, !isShown);

    private static EventImage Card() => new() { Size = new(MapMetrics.CardWidth, MapMetrics.CardHeight) };

    private static Emitter Sparkles() => new()
    {
        Art = ["events/parts/sparkle"], StartColor = Tones.Glow.Now, Burst = 24, Lifetime = new(0.6f, 1.1f), Size = new(30, 70),
        Speed = new(500, 1100), ShapeRadius = 100, Drag = 2.4f, EndSize = 0.5f,
    };
}
