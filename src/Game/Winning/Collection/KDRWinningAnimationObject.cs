namespace Game.Winning;

/// <summary>One animation with which a won game can end.</summary>
/// <param name="name">Stands in the saved collections of players.</param>
/// <param name="weight">How often it is chosen, compared with others.</param>
public sealed record KDRWinningAnimationObject(string name, int weight, Func<KDRWinningAnimationBase> GetWinningAnimation) : KDRIWeightedItem
{
    /// <summary>Null for a kind that the program can't show, or not with these settings.</summary>
    public static Func<KDRWinningAnimationBase>? FindKind(string kind, string[] settings) => kind switch
    {
        "FANS" => () => new KDRWinningAnimationFans(),
        "FLAG" => () => new KDRWinningAnimationFlag(),
        "GEARS" => () => new KDRWinningAnimationGears(),
        "PATH_Z" => () => new KDRWinningAnimationPathZ(),
        "PATH_EIGHT" => () => new KDRWinningAnimationPathEight(),
        "PATH_SQUARE" => () => new KDRWinningAnimationPathSquare(),
        "PATH_SHAPE" when settings is [var corners, var step] && int.TryParse(corners, out int sideCount) && int.TryParse(step, out int skipCount)
            && sideCount > 0 => () => new KDRWinningAnimationPathShape(sideCount, skipCount),
        _ => null,
    };
}
