namespace Game.Winning;

/// <summary>One animation with which a won game can end: its kind, and what that kind needs to know.</summary>
/// <param name="name">Stands in the saved collections of players.</param>
public sealed partial record KDRWinningAnimationObject(string name) : KDRIWeightedItem
{
    public enum AnimType { HARD_CODED, PATH_SHAPE, SVG, MODEL_3D, SVG_PATH, PARTICLES, RIGGED_3D_MODEL, MULTIPLE_RIGGED_3D_MODELS }

    public enum HardCodedAnimType
    {
        PATH_Z, PATH_EIGHT, PATH_SQUARE, OUTSIDE_CYLINDER, INSIDE_CYLINDER, BOUNCE_TRAILS_SEPARATE, BOUNCE_TRAILS, FLAG,
        BOUNCING_BALLS, GEARS, NESTED_CIRCLES, HOUSE_OF_CARDS, FALL_DOWN, FALL_ZIGZAG, FANS, SQUARE_ZOOM_IN, BOUNCE,
        RANDOM_POINTS, RANDOM_ZOOM_OUT, SPIDER, SIMPLE_CASTLE, CASTLE_COLLAPSE, SPACE_INVADERS, PACMAN, BREAKOUT,
    }

    public AnimType animType { get; init; }

    public HardCodedAnimType hardCodedAnimType { get; init; }

    /// <summary>How often it is chosen, compared with others.</summary>
    public int weight { get; set; } = 10;

    public bool requiresFoundationStack => animType == AnimType.HARD_CODED
        && hardCodedAnimType is HardCodedAnimType.BOUNCE or HardCodedAnimType.BOUNCE_TRAILS or HardCodedAnimType.BOUNCE_TRAILS_SEPARATE;

    /// <summary>The corners of a shape.</summary>
    public int sideCount { get; init; }

    /// <summary>To which next corner of a shape the cards go.</summary>
    public int skipCount { get; init; } = 1;
}
