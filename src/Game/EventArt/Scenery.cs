namespace Game.EventArt;

/// <summary>What stands on one plot beside the path. Places are counted from the path's middle, at the height of the plot's row.</summary>
/// <param name="Flat">Lies below everything that stands, on this plot or another.</param>
public sealed record Plot(int Column, PictureLayer[] Specks, PictureLayer[] Flat, PictureLayer[] Shadows, StandingThing[] Standing);

/// <param name="Foot">Of two things the one with the lower foot is in front.</param>
public sealed record StandingThing(float Foot, params PictureLayer[] Layers);

/// <summary>The landscape of a theme: a grid of plots on both sides of the path.</summary>
public sealed class Scenery(EventTheme theme)
{
    public const int Rows = 6, Columns = 6;
    public const float PlotWidth = 640, PlotHeight = 660, PathRoom = 460;

    private const int SpecksInPlot = 7;
    private const float OutToSea = 210;

    private readonly Dictionary<(int, int, int), Plot> plots = [];

    public EventTheme Theme => theme;

    /// <summary>-1 with the sea at the left, 1 at the right, 0 inland.</summary>
    public int SeaSide { get; } = !theme.IsByTheSea ? 0 : theme.Id % 2 == 1 ? -1 : 1;

    /// <summary>From the land outwards: the beach, shallow and deep water.</summary>
    public Color[] SeaColors => field ??= theme.IsTravel ? [theme["shore"], theme["shallows"], Water] : [theme["ridge1"], theme["duskShallows"], Water];

    private Color Water => theme[theme.IsTravel ? "water" : "duskWater"];

    /// <summary>A prop whose foot stands at a place.</summary>
    public static PictureLayer Prop(string name, Vector2 foot, float size) => new($"props/{name}", foot + new Vector2(0, size * 0.47f), size);

    /// <param name="variant">Each has the same plan, with other props and sizes.</param>
    public Plot PlotAt(int row, int column, int variant = 0)
    {
        if (!plots.TryGetValue((row, column, variant), out Plot? plot)) plots[(row, column, variant)] = plot = Lay(row, column, variant);
        return plot;
    }

    private Plot Lay(int row, int column, int variant)
    {
        var dice = new SceneryDice(((theme.Id * Rows + row) * Columns + column) * 16 + variant);
        int side = column < Columns / 2 ? -1 : 1;
        bool isLower = (column + theme.Id) % 2 == 1; // an odd week has the grid mirrored
        var middle = new Vector2((column - (Columns - 1) / 2f) * PlotWidth + side * PathRoom, isLower ? -PlotHeight / 2 : 0);
        bool isAtSea = side == SeaSide, isMirrored = isAtSea ? side < 0 : dice.Next(2) == 0;
        if (isAtSea) middle.X += side * OutToSea;
        PictureLayer[] specks = isAtSea ? [] : [.. Specks(middle, dice)];
        List<PictureLayer> flat = [], shadows = [];
        List<StandingThing> standing = [];
        foreach ((string what, Vector2 place, float size) in theme.Plot(row, column, isAtSea))
        {
            Vector2 foot = middle + place with { X = isMirrored ? -place.X : place.X };
            if (Ground(what, foot, size) is { } ground)
                flat.AddRange(ground.Select(layer => layer with { IsMirrored = isMirrored }));
            else standing.Add(what == "emblem" ? Emblem(foot, size) : Stand(what, foot, size, dice));

            if (what is "tree" or "house" or "small") shadows.Add(Shadow(foot, size));
            if (what == "emblem" && theme.IsAfloat && !isAtSea) flat.AddRange(Pond(foot + new Vector2(0, 40), size));
        }
        return new(column, specks, [.. flat], [.. shadows], [.. standing]);
    }

    /// <summary>Null for what stands.</summary>
    private PictureLayer[]? Ground(string what, Vector2 place, float size) => what switch
    {
        "patchLight" or "patchDark" => theme.IsTravel ? [Flat("patch", place, size, theme[what])] : [],
        "square" => [Flat("square", place, size, theme.IsTravel ? theme["paving"] : Color.White.Fade(0.12f))],
        "field" => [Flat("field", place, size, theme["crop"])],
        "pond" => Pond(place, size),
        "ripples" => [Ripples(place, size)],
        "emblemIsland" when theme.IsAfloat || !theme.IsTravel => [Ripples(place, size)],
        "island" or "emblemIsland" =>
        [
            Flat("patch", place, size + 70, SeaColors[1]),
            Flat("patch", place, size, theme[theme.IsTravel ? "ground" : "ridge1"]),
        ],
        _ => null,
    };

    private PictureLayer[] Pond(Vector2 place, float size) =>
    [
        Flat("pond", place, size, theme[theme.IsTravel ? "shore" : "ridge1"]) with { Size = new(size + 50, size * 0.6f + 50) },
        Flat("pond", place, size, Water),
        Ripples(place, size),
    ];

    private StandingThing Emblem(Vector2 foot, float size)
    {
        Vector2 centre = foot + new Vector2(0, size * 0.3f);
        if (theme.IsTravel) return new(foot.Y, EventPictures.Motif(theme.Emblem, size) with { Centre = centre });
        return new(foot.Y,
            new("parts/disc", centre, size * 0.84f) { Tint = Color.White.Fade(0.1f) },
            new("parts/disc", centre, size * 0.7f) { Tint = theme["rays"].Fade(0.8f) },
            EventPictures.Motif(theme.Emblem, size * 0.62f) with { Centre = centre });
    }

    private StandingThing Stand(string what, Vector2 foot, float size, SceneryDice dice)
    {
        size *= dice.Between(0.92f, 1.08f) * (theme.IsTravel ? 1 : 0.88f);
        PictureLayer prop = Prop(theme.Props(what).SelectRandom(dice), foot, size) with { Tint = theme.IsTravel ? Color.White : theme["dusk"] };
        return new(foot.Y, prop);
    }

    private static PictureLayer Shadow(Vector2 foot, float size) =>
        new("parts/disc", foot + new Vector2(size * 0.045f, 0), new Vector2(0.56f, 0.11f) * size) { Tint = Color.Black.Fade(0.1f) };

    /// <summary>Tufts of grass by day, sparkles on a holiday.</summary>
    private IEnumerable<PictureLayer> Specks(Vector2 middle, SceneryDice dice)
    {
        for (int i = 0; i < SpecksInPlot; i++)
        {
            Vector2 place = middle + new Vector2(dice.Between(-0.5f, 0.5f) * PlotWidth, dice.Between(-0.5f, 0.5f) * PlotHeight);
            if (i < 2 && Math.Abs(middle.X) < PathRoom + PlotWidth) place.X = Math.Sign(middle.X) * dice.Between(0, PathRoom);
            yield return theme.IsTravel
                ? new("parts/tuft", place, 44) { Tint = theme["tuft"] }
                : new("parts/sparkle", place, dice.Between(20, 44)) { Tint = Color.White.Fade(0.5f) };
        }
    }

    private static PictureLayer Ripples(Vector2 place, float size) => Flat("ripples", place, size, Color.White.Fade(0.5f));

    private static PictureLayer Flat(string part, Vector2 place, float width, Color tint) =>
        new($"parts/{part}", place, new Vector2(width, width * 0.6f)) { Tint = tint };
}
