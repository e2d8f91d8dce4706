namespace Game.EventArt;

/// <summary>The pictures of an event, put together from its theme.</summary>
public static class EventPictures
{
    public const int HighestRank = 5;

    /// <summary>How much of a badge's width lies within its frame.</summary>
    public const float MedallionInBadge = 0.63f;

    private const float Side = 200;

    private static readonly Vector2 Square = new(Side), Card = new(200, 280);

    /// <summary>Every small icon of an event.</summary>
    public static EventPicture Medallion(this EventTheme theme) => new(Square,
        Part("disc", Side, theme["field"]),
        theme.IsTravel ? Part("horizon", Side, theme[theme.IsAfloat ? "water" : "ground"]) : Part("rays", Side, theme["rays"]),
        Motif(theme.Emblem, Side * (theme.IsTravel ? 0.94f : 0.88f)));

    /// <summary>The medallion, as large as it lies under a <see cref="Frame"/> of the same size.</summary>
    public static EventPicture BadgeFace(this EventTheme theme) => new(Square, [.. theme.Medallion().At(default, Side * MedallionInBadge)]);

    /// <summary>The face of a badge that is not won yet.</summary>
    public static EventPicture LockedBadgeFace(this EventTheme theme) => new(Square,
        Part("disc", Side * MedallionInBadge, theme["lockedField"]),
        Motif(theme.Emblem, Side * 0.55f) with { IsSilhouette = true, Tint = theme["silhouette"] });

    /// <param name="badge">1 for the first badge of the event: a holiday has five, a journey three. 0 for none.</param>
    public static EventPicture Frame(this EventTheme theme, int badge) => EventPicture.Of(badge switch
    {
        < 1 => "parts/frame-locked",
        >= 3 when theme.IsTravel => $"parts/frame-{HighestRank}",
        _ => $"parts/frame-{Math.Min(badge, HighestRank)}",
    });

    /// <summary>Face and frame in one.</summary>
    public static EventPicture Badge(this EventTheme theme, int badge, bool isWon = true) =>
        new(Square, [.. (isWon ? theme.BadgeFace() : theme.LockedBadgeFace()).Layers, .. theme.Frame(badge).At(default, Side)]);

    /// <summary>The pin on the level to play; its point is the middle of the lower edge.</summary>
    public static EventPicture Marker(this EventTheme theme) => new(new(180, 234),
    [
        new("parts/marker", default, new Vector2(180, 234)) { Tint = theme[theme.IsTravel ? "travelOpen" : "paper"] },
        .. theme.Medallion().At(new(0, 27), 146),
    ]);

    /// <summary>The face of one of a holiday's cards.</summary>
    /// <param name="index">From 0; after the last card they begin again.</param>
    public static EventPicture Decoration(this EventTheme theme, int index)
    {
        string motif = theme.Decorations[index % theme.Decorations.Count];
        return new(Card,
            new("parts/card", new(0, -10), Card) { Tint = Color.Black.Fade(0.2f) },
            new("parts/card", default, Card) { Tint = theme["cardEdge"] },
            new("parts/card-window", default, Card) { Tint = theme.CardField(motif) },
            Motif(motif, 176) with { Centre = new(0, -6) });
    }

    public static EventPicture DecorationBack(this EventTheme theme, Color back, Color edge) => new(Card,
        new("parts/card", new(0, -10), Card) { Tint = Color.Black.Fade(0.2f) },
        new("parts/card", default, Card) { Tint = edge },
        new("parts/card-back", default, Card) { Tint = back },
        new("parts/web", default, new Vector2(170, 240)) { Tint = Color.White.Fade(0.5f) },
        Part("sparkle", 64, theme["bright"]));

    /// <summary>The closed gate of a map, for the question that it asks.</summary>
    public static EventPicture Gate(this EventTheme theme) => new(new(400, 240),
        new("parts/blocker-wing", new(-96, 0), new Vector2(200, 240)) { Tint = theme.GateColor() },
        new("parts/blocker-wing", new(96, 0), new Vector2(200, 240)) { Tint = theme.GateColor(), IsMirrored = true },
        Part("disc", 150, theme["deep"]), Part("web", 140, Color.White.Fade(0.45f)),
        Part("lock-shackle", 84, theme["paper"]), Part("lock-body", 84, theme["paper"]));

    /// <summary>Bright against a holiday's hills, dark against the daylight of a journey.</summary>
    public static Color GateColor(this EventTheme theme) => theme[theme.IsTravel ? "silhouette" : "blocker"];

    internal static PictureLayer Motif(string motif, float width) => new($"motifs/{motif}", default, width);

    private static PictureLayer Part(string part, float width, Color tint) => new($"parts/{part}", default, width) { Tint = tint };
}
