namespace Game.Winning;

public sealed partial record KDRWinningAnimationObject
{
    /// <summary>The program has the code for its kind.</summary>
    public bool CanBeShown => animType == AnimType.PATH_SHAPE || animType == AnimType.HARD_CODED && CreateHardCoded() is not null;

    /// <summary>A new one, which plays once. A kind that doesn't exist is logged, and the Z plays in its place.</summary>
    public KDRWinningAnimationBase GetWinningAnimation() => animType switch
    {
        AnimType.HARD_CODED => CreateHardCoded() ?? Invalid("Invalid HardCodedAnimType ({0})", (int)hardCodedAnimType),
        AnimType.PATH_SHAPE => new KDRWinningAnimationPathShape(sideCount, skipCount),
        _ => Invalid("Invalid AnimType ({0})", (int)animType),
    };

    private KDRWinningAnimationBase? CreateHardCoded() => hardCodedAnimType switch
    {
        HardCodedAnimType.PATH_Z => new KDRWinningAnimationPathZ(),
        HardCodedAnimType.PATH_EIGHT => new KDRWinningAnimationPathEight(),
        HardCodedAnimType.PATH_SQUARE => new KDRWinningAnimationPathSquare(),
        HardCodedAnimType.FLAG => new KDRWinningAnimationFlag(),
        HardCodedAnimType.GEARS => new KDRWinningAnimationGears(),
        HardCodedAnimType.FANS => new KDRWinningAnimationFans(),
        _ => null,
    };

    private static KDRWinningAnimationPathZ Invalid(string message, int value)
    {
        KDRLogger.LogErrorFormat(message, value);
        return new();
    }
}
