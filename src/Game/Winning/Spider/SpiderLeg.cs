namespace Game.Winning;

/// <summary>An eighth of the spider: the first card is the root of a leg, the second a piece of the body, and the others are
/// the leg itself. Even legs are on the right.</summary>
internal sealed class SpiderLeg
{
    private const float SPIDER_LEG_RETRACT_SPEED = 0.05f, SPIDER_LEG_RETRACT_STAGGER = 0.01f; // shares of the walking time
    private const float SPIDER_LEG_RETRACT_MIN_PATH_LENGTH = 0.65f;
    private const float ShareUntilGrown = 0.4f; // of the time in which the body forms, and of a leg's way
    private const float WidthAtRoot = 0.7f, WidthAtFoot = 0.4f; // in cards: the legs would touch each other at full width

    // for the right leg of each pair, in widths and heights of a card: its root, and from there its knee and its foot
    private static readonly (Vector2 Root, Vector2 Knee, Vector2 Foot)[] Pairs =
    [
        (new(2, 0), new(1, 1.5f), new(3.5f, -2.25f)),
        (new(1.5f, -1), new(1, 1.5f), new(2.75f, -2)),
        (new(1, -2), new(1, 1.5f), new(2, -1.75f)),
        (new(0.5f, -3), new(0.5f, 1.5f), new(1.5f, -1.25f)),
    ];

    private static readonly Vector2[] SPIDER_BODY_OFFSET =
        [new(0, -2), new(0, -2), new(-0.5f, -1), new(0.5f, -1), new(-1, 0), new(0, 0), new(1, 0), new(1, 0)];

    private static readonly int[] SPIDER_LEG_RETRACT_STAGGER_ORDER = [6, 7, 4, 5, 2, 3, 0, 1];

    private readonly KDRCard[] cards;
    private readonly int number, side;
    private readonly float cardScale;
    private readonly Vector2 root, bodyPiece;
    private readonly KDRBezierCurve legCurve;

    /// <param name="cardSize">As the spider shows them.</param>
    /// <param name="cardScale">Compared with the table's cards.</param>
    /// <param name="height">Of the spider's hindmost cards above the window's middle, before it walks.</param>
    public SpiderLeg(int number, KDRCard[] cards, Vector2 cardSize, float cardScale, float height)
    {
        (this.number, this.cards, this.cardScale, side) = (number, cards, cardScale, number % 2 == 0 ? 1 : -1);
        Vector2 unit = cardSize with { X = side * cardSize.X };
        (Vector2 start, Vector2 knee, Vector2 foot) = Pairs[number / 2];
        root = start * unit + new Vector2(0, height);
        bodyPiece = SPIDER_BODY_OFFSET[number] * cardSize + new Vector2(0, height);
        legCurve = new(Vector3.Zero, new(knee * unit, 0), new(foot * unit, 0));
    }

    /// <summary>How far the leg is stretched, as it pulls in and reaches out again; the front legs go first.</summary>
    public float GetLegPercentage(float walkingTime)
    {
        float halves = Math.Max(walkingTime - SPIDER_LEG_RETRACT_STAGGER_ORDER[number] * SPIDER_LEG_RETRACT_STAGGER, 0) / SPIDER_LEG_RETRACT_SPEED;
        return float.Lerp(SPIDER_LEG_RETRACT_MIN_PATH_LENGTH, 1, Math.Abs(halves % 2 - 1));
    }

    /// <param name="share">Of the way from the window's middle.</param>
    public void Form(float share)
    {
        float depth = -0.1f * number - 1;
        cards[0].LocalPosition = new(root * share, depth);
        cards[1].LocalPosition = new(bodyPiece * share, depth);
        float width = Math.Min(1, share / ShareUntilGrown);
        SetWidth(cards[0], width);
        SetWidth(cards[1], width);
    }

    /// <param name="reach">The share of its curve that the leg covers.</param>
    public void Stand(float walked, float reach)
    {
        Vector2 down = new(0, -walked);
        float grown = Math.Min(1, reach / ShareUntilGrown);
        cards[0].LocalPosition = new(root + down, 0.5f * number);
        cards[1].LocalPosition = new(bodyPiece + down, 0.6f * number);
        for (int i = 2; i < cards.Length; i++)
        {
            float along = reach * (i - 1) / (cards.Length - 1);
            Vector3 way = legCurve.GetTangentAlongCurve(along);
            cards[i].LocalPosition = new Vector3(root + down, -0.3f * (i - 1)) + legCurve[along];
            SetWidth(cards[i], grown * float.Lerp(WidthAtRoot, WidthAtFoot, i / (cards.Length - 1f)));
            cards[i].SetRotation(Angles.FromEuler(new(0, 0, side * 90 + float.RadiansToDegrees(MathF.Atan(way.Y / way.X)))));
        }
    }

    private void SetWidth(KDRCard card, float width) => card.LocalScale = card.GetNormalScale() * new Vector3(width * cardScale, width * cardScale, 1);
}
