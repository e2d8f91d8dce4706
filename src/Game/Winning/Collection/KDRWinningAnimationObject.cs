using System.Globalization;

namespace Game.Winning;

/// <summary>One animation with which a won game can end.</summary>
/// <param name="name">Stands in the saved collections of players.</param>
/// <param name="weight">How often it is chosen, compared with others.</param>
public sealed record KDRWinningAnimationObject(string name, int weight, Func<KDRWinningAnimationBase> GetWinningAnimation)
    : KDRIWeightedItem
{
    /// <summary>Null for a kind that the program can't show, or not with these settings.</summary>
    public static Func<KDRWinningAnimationBase>? FindKind(string kind, string[] settings) => (kind, ReadNumbers(settings)) switch
    {
        ("FANS", _) => () => new KDRWinningAnimationFans(),
        ("FLAG", _) => () => new KDRWinningAnimationFlag(),
        ("GEARS", _) => () => new KDRWinningAnimationGears(),
        ("PATH_Z", _) => () => new KDRWinningAnimationPathZ(),
        ("PATH_EIGHT", _) => () => new KDRWinningAnimationPathEight(),
        ("PATH_SQUARE", _) => () => new KDRWinningAnimationPathSquare(),
        ("PATH_SHAPE", [> 0 and var sides, > 0 and var step]) => () => new KDRWinningAnimationPathShape(sides, step),
        _ => null,
    };

    /// <summary>0 for what is no number.</summary>
    private static int[] ReadNumbers(string[] settings) =>
        Array.ConvertAll(settings, word => int.TryParse(word, CultureInfo.InvariantCulture, out int number) ? number : 0);
}
