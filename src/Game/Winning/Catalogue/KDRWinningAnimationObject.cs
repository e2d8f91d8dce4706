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

    /// <summary>The drawing that stands for it in the collection.</summary>
    public string winningAnimationIcon => $"animations/{name}";

    /// <summary>The corners of a shape.</summary>
    public int sideCount { get; init; }

    /// <summary>To which next corner of a shape the cards go.</summary>
    public int skipCount { get; init; } = 1;

    /// <summary>The name of its picture, path, model or effect, without folder and ending.</summary>
    public string asset { get; init; } = "";

    /// <summary>Laps along a path.</summary>
    public float stepSpeedFactor { get; init; }

    public bool cardsAlignWithPath { get; init; }

    public float particleDuration { get; init; }

    public float particleCancelDuration { get; init; }

    public bool ignoreAnimationDelay { get; init; }

    /// <summary>A swarm shrinks away instead of fading.</summary>
    public bool shrinkAtEnd { get; init; }

    /// <summary>The clip of a rigged model.</summary>
    public string animationToPlay { get; init; } = "";

    public float loopAnimationForTime { get; init; }

    public float modelYRotation { get; init; }

    public KDRWinningAnimationObject? leftWinningAnimationObject { get; init; }

    public KDRWinningAnimationObject? rightWinningAnimationObject { get; init; }

    /// <summary>How much more the camera takes in for two rigged models than for one.</summary>
    public float cameraSensorSize { get; init; } = 1.8f;
}
