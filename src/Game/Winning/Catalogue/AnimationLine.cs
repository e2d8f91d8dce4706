/*
 * Turns a line such as "STAR = 10 PATH_SHAPE 5 2" into the record from which an animation is later
 * built. Read checks the head of the line and looks for the kind first among the families, whose
 * settings WithSettings checks, and then among the hard-coded kinds. No asset is opened here, so a
 * wrong asset name shows up only when the animation is created.
 */
using static Game.Winning.KDRWinningAnimationObject;

namespace Game.Winning;

/// <summary>Reads one line of the list of animations; the head of that file explains them.</summary>
internal static class AnimationLine
{
    /// <summary>
    /// Matches no member, so the factory logs it; the default value 0 would be PATH_Z and hide the
    /// mistake.
    /// </summary>
    private const HardCodedAnimType UnknownKind = (HardCodedAnimType)(-1);

    /// <summary>Null for a line that makes no sense.</summary>
    public static KDRWinningAnimationObject? Read(string line)
    {
        string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // The "=" must stand between spaces as a word of its own. The negated comparison also
        // refuses a weight that is no number, which "< 0" would let through.
        if (words is not [var name, "=", var weight, var kind, .. var settings] || !(Number(weight) >= 0)) return null;
        var animation = new KDRWinningAnimationObject(name) { weight = (int)Number(weight) };
        if (Enum.TryParse(kind, out AnimType family)) return WithSettings(animation with { animType = family }, settings);
        return animation with
        {
            hardCodedAnimType = Enum.TryParse(kind, out HardCodedAnimType known) ? known : UnknownKind,
            shrinkAtEnd = settings is ["shrink"],
        };
    }

    /// <summary>
    /// Words and their numbers are matched side by side: a pattern checks the count and the ranges,
    /// while "_" lets text pass. "SVG_PATH heart 2 along" gives NaN, 2, NaN, so two laps with
    /// aligned cards. HARD_CODED has no case and yields null.
    /// </summary>
    private static KDRWinningAnimationObject? WithSettings(KDRWinningAnimationObject animation, string[] words) =>
        (animation.animType, Array.ConvertAll(words, Number)) switch
        {
            (AnimType.PATH_SHAPE, [>= 1 and var sides, >= 1 and var step]) => animation with { sideCount = (int)sides, skipCount = (int)step },
            (AnimType.SVG or AnimType.MODEL_3D, [_]) => animation with { asset = words[0] },
            (AnimType.SVG_PATH, [_, >= 0 and var laps, ..]) =>
                animation with { asset = words[0], stepSpeedFactor = laps, cardsAlignWithPath = words[^1] == "along" },
            (AnimType.PARTICLES, [_, > 0 and var seconds, >= 0 and var fading, ..]) => animation with
            {
                asset = words[0],
                particleDuration = seconds,
                particleCancelDuration = fading,
                ignoreAnimationDelay = words[^1] == "at-once",
            },
            (AnimType.RIGGED_3D_MODEL, [_, _, >= 0 and var seconds, >= -360 and var turn]) =>
                animation with { asset = words[0], animationToPlay = words[1], loopAnimationForTime = seconds, modelYRotation = turn },
            (AnimType.MULTIPLE_RIGGED_3D_MODELS, [_, _, _, _, _, _, _, _, > 0 and var view]) => animation with
            {
                leftWinningAnimationObject = WithSettings(animation with { animType = AnimType.RIGGED_3D_MODEL }, words[..4]),
                rightWinningAnimationObject = WithSettings(animation with { animType = AnimType.RIGGED_3D_MODEL }, words[4..8]),
                cameraSensorSize = view,
            },
            _ => null,
        };

    /// <summary>What is no number fails every comparison.</summary>
    private static float Number(string word) => float.TryParse(word, out float number) ? number : float.NaN;
}
