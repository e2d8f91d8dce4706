/*
 * Takes the cards' places from an SVG text and plays a beginning, a performance and an ending,
 * each picked at random unless an initialiser sets it. PositionCardsForBeginning and
 * BeginAnimation prepare the cards, and AnimateCardToDestination brings each to its place, or
 * first to a scattered one if the picture is to reassemble. MoveCardToEndPosition finally sends
 * each card away as endType demands.
 */
namespace Game.Winning;

/// <summary>The cards form a picture. How they come, what the picture does and how they go is drawn by lot.</summary>
public sealed partial class KDRWinningAnimationSVG(string svgText) : KDRWinningAnimationCascade
{
    /// <summary>
    /// Filled only for REASSEMBLE, in the space of each card's destination. A place without an
    /// entry yields zero, which is the destination itself.
    /// </summary>
    private readonly Dictionary<KDRWinningAnimationCardDestination, (Vector3 Position, float Angle)> scattered = [];

    public enum BeginType { BASIC_DEAL, DEAL_CORNERS, PINPOINT }

    /// <summary>
    /// The WAVE_ values must stay together and in order, because DoPerformanceUpdate tests for them
    /// as a range.
    /// </summary>
    public enum PerformanceType { THROB, WAVE_SCALE, WAVE_ROTATE, WAVE_FLIP, WAVE_FLIP_3D, TRAVEL_SPIRAL, TRAVEL_BOUNCE, REASSEMBLE, TILT, SWING }

    public enum WaveScanType { SCAN_HORIZONTAL, SCAN_VERTICAL, SCAN_ORDERING }

    public enum EndType { SPLIT_HORIZONTAL, SPLIT_VERTICAL, SPLIT_FOUR_WAYS, EXPLODE_CENTER, RAIN, VANISHING_POINT, MOVE_TO_CORNERS }

    public BeginType beginType { get; init; } = KDRUtil.GetRandomEnumValue<BeginType>();

    public PerformanceType performanceType { get; init; } = KDRUtil.GetRandomEnumValue<PerformanceType>();

    public EndType endType { get; init; } = KDRUtil.GetRandomEnumValue<EndType>();

    public WaveScanType waveScanType { get; init; } = KDRUtil.GetRandomEnumValue<WaveScanType>();

    protected override bool StartsFromPiles => beginType == BeginType.BASIC_DEAL;

    public override string GetAdditionalDescription() =>
        $"(beginType={beginType},performType={performanceType},endType={endType},waveType={waveScanType})";

    /// <summary>
    /// A deck that lacks cards gives null, and so no destinations.
    /// </summary>
    protected override void AddDestinations() => cardDestinations.AddRange(KDRWinningAnimationSVGParser.ParseShape(svgText, deck, cardRect) ?? []);

    protected override void PositionCardsForBeginning()
    {
        foreach (KDRWinningAnimationCardDestination place in cardDestinations)
        {
            KDRCard card = place.card;
            if (beginType == BeginType.DEAL_CORNERS) card.LocalPosition = new(CornerOf(card.suit), card.LocalPosition.Z);
            // Width and height of zero hide the card until it grows on its way; its depth is kept.
            if (beginType == BeginType.PINPOINT) (card.LocalPosition, card.LocalScale) = (new(0, 0, card.LocalPosition.Z), Vector3.UnitZ);
        }
    }

    protected override void BeginAnimation()
    {
        foreach (KDRWinningAnimationCardDestination place in cardDestinations)
        {
            if (beginType == BeginType.DEAL_CORNERS) (place.card.LocalRotation, place.card.LocalScale) = (Quaternion.Identity, place.card.GetNormalScale());
            if (performanceType == PerformanceType.REASSEMBLE)
                scattered[place] = (place.destination.ToLocal(new(Somewhere(table.InSight), place.destination.WorldPosition.Z)), Between(0, 360));
        }
        // Comes after the loop, so that any deal it starts finds the scattered places filled in.
        base.BeginAnimation();
    }

    /// <summary>A picture that is to assemble itself is first strewn over the table.</summary>
    protected override void AnimateCardToDestination(KDRWinningAnimationCardDestination place, float duration, float delay)
    {
        (Vector3 position, float angle) = beginAnimationComplete ? default : scattered.GetValueOrDefault(place);
        // Once beginAnimationComplete is set, position and angle are zero, so the call that
        // strewed a card now brings it home.
        AnimateCard(place.card, position, new(0, 0, angle), duration, delay);
    }

    protected override void MoveCardToEndPosition(KDRWinningAnimationCardDestination place, int index)
    {
        const float SpareSeconds = 0.05f, RainSeconds = 0.4f;
        KDRCard card = place.card;
        float seconds = endDuration - SpareSeconds;
        Vector2 beyond = 1.4f * screenRect.Size, here = card.LocalPosition.AsVector2(), middle = nodeHierarchy.LocalPosition.AsVector2();
        switch (endType)
        {
            case EndType.SPLIT_HORIZONTAL or EndType.SPLIT_VERTICAL or EndType.SPLIT_FOUR_WAYS:
                // For four ways, indices 0 and 1 of each four go sideways, 2 and 3 up or down;
                // Alternate picks the sign.
                bool isSideways = endType == EndType.SPLIT_FOUR_WAYS ? index % 4 < 2 : endType == EndType.SPLIT_HORIZONTAL;
                MoveBy(card, Alternate(index) * beyond * (isSideways ? Vector2.UnitX : Vector2.UnitY), seconds);
                break;
            case EndType.EXPLODE_CENTER:
                // A card exactly in the middle has no direction, and normalizing zero would give
                // NaN, so it goes right.
                MoveBy(card, (here == middle ? Vector2.UnitX : Vector2.Normalize(here - middle)) * beyond.Length(), seconds);
                break;
            case EndType.RAIN:
                // The longest delay is taken off the fall, so that even the last card is down in
                // time.
                MoveBy(card, new(0, -beyond.Y), seconds - RainSeconds, Between(0, RainSeconds));
                break;
            case EndType.VANISHING_POINT:
                // A bouncing picture can end anywhere, so it shrinks into its own middle and not
                // the table's.
                MoveBy(card, (performanceType == PerformanceType.TRAVEL_BOUNCE ? middle : playfieldRect.Centre) - here, seconds);
                AnimateToScale(card.LocalScale, Vector3.UnitZ, card, seconds);
                break;
            case EndType.MOVE_TO_CORNERS:
                MoveBy(card, CornerOf(card.suit) - here, seconds);
                break;
            default:
                base.MoveCardToEndPosition(place, index);
                break;
        }
    }

    /// <summary>
    /// Spades go to the upper left, diamonds upper right, clubs lower left, hearts lower right.
    /// </summary>
    private Vector2 CornerOf(KDRCard.Suit suit) => BeyondCorner() * new Vector2(
        suit is KDRCard.Suit.Spades or KDRCard.Suit.Clubs ? -1 : 1, suit is KDRCard.Suit.Spades or KDRCard.Suit.Diamonds ? 1 : -1);
}
