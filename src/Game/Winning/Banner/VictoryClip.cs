/*
 * Builds a clip of three seconds in which the vignette and both lines fade in and leave together,
 * while the header swells from 0.6 to 1.06 of its size and settles at 1 after 0.45 s.
 */
namespace Game.Winning;

/// <summary>How the banner comes, stays and goes.</summary>
internal static class VictoryClip
{
    public const float Length = 3;

    private const float In = 0.45f, Out = 0.3f;
    private const float SecondLineDelay = 0.25f, SparksDelay = 0.15f, SmallestScale = 0.6f, Overshoot = 1.06f;

    public static AnimationClip Create(string vignette, string sparks, string header, string subheader) => new("Victory", Length,
        ClipTrack.Opacity(vignette, ComeAndGo(0, 0.25f)),
        ClipTrack.Active(sparks, SparksDelay, Length),
        ClipTrack.Opacity(header, ComeAndGo(0, 0.2f)),
        ClipTrack.Scale(header, new(new(0, SmallestScale, 0, 1.6f), new(In * 0.7f, Overshoot), new(In, 1))),
        ClipTrack.Opacity(subheader, ComeAndGo(SecondLineDelay, 0.25f)));

    /// <summary>
    /// For the subheader the keys are 0 at 0.25 s, 1 at 0.5 s, 1 at 2.7 s and 0 at 3 s.
    /// </summary>
    private static Curve ComeAndGo(float from, float seconds) =>
        new(new(from, 0), new(from + seconds, 1), new(Length - Out, 1), new(Length, 0));
}
