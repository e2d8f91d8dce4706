using static Game.Winning.KDRWinningAnimationObject;

namespace Game.Winning;

/// <summary>Reads one line of the list of animations; the head of that file explains them.</summary>
internal static class AnimationLine
{
    private const HardCodedAnimType UnknownKind = (HardCodedAnimType)(-1);

    /// <summary>Null for a line that makes no sense.</summary>
    public static KDRWinningAnimationObject? Read(string line)
    {
        string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words is not [var name, "=", var weight, var kind, .. var settings] || !(Number(weight) >= 0)) return null;
        var animation = new KDRWinningAnimationObject(name) { weight = (int)Number(weight) };
        return Enum.TryParse(kind, out AnimType family)
            ? WithSettings(animation with { animType = family }, settings)
            : animation with { hardCodedAnimType = Enum.TryParse(kind, out HardCodedAnimType known) ? known : UnknownKind };
    }

    private static KDRWinningAnimationObject? WithSettings(KDRWinningAnimationObject animation, string[] words) =>
        (animation.animType, Array.ConvertAll(words, Number)) switch
        {
            (AnimType.PATH_SHAPE, [>= 1 and var sides, >= 1 and var step]) => animation with { sideCount = (int)sides, skipCount = (int)step },
            (AnimType.PATH_SHAPE, _) => null,
            _ => animation,
        };

    /// <summary>What is no number fails every comparison.</summary>
    private static float Number(string word) => float.TryParse(word, out float number) ? number : float.NaN;
}
