/*
 * Holds the clips of the banners, put together from tracks that name the part they move. The full
 * banner comes, stays and goes within one clip. The quick one has a clip for coming and another
 * for going, so its sequence decides when the band leaves.
 */
namespace Game.Winning;

/// <summary>How the banners come, stay and go.</summary>
internal static class VictoryClips
{
    // the names of the parts that move
    public const string Emblem = "emblem", Band = "band", Header = "header", Subheader = "subheader";

    private const float Length = 3, EmblemIn = 0.45f, LineIn = 0.25f, Out = 0.3f;
    private const float FirstLineDelay = 0.15f, SecondLineDelay = 0.25f, Overshoot = 1.06f;

    private static readonly Curve EmblemSize = new(new(0, 0, 0, 4), new(EmblemIn * 0.7f, Overshoot), new(EmblemIn, 1));

    public static readonly AnimationClip Full = Banner("Victory", Length);

    /// <summary>
    /// Ends at 0.5 s, when the second line has fully come, and has no fade-out.
    /// </summary>
    public static readonly AnimationClip QuickIntro = new("Anim_Quick_Victory_Intro", SecondLineDelay + LineIn, [FadeIn(Band, 0), .. Words()]);

    public static readonly AnimationClip QuickOutro = new("Anim_Quick_Victory_Outro", Out, FadeOut(Out));

    public static AnimationClip Banner(string name, float seconds) => new(name, seconds, [Grow(Emblem), .. Words(), FadeOut(seconds)]);

    /// <summary>An emblem jumps out of the table; for players who want fewer animations it only appears.</summary>
    public static ClipTrack Grow(string part) => new(part, static (node, time) =>
    {
        // Asked at each evaluation, and scale and opacity are set in both cases, so neither way
        // leaves traces of the other.
        bool isCalm = KDRGameManagerBase.instance!.baseSettings.isReducedAnimationsEnabled;
        node.Scale = isCalm ? 1 : EmblemSize.Evaluate(time);
        ((Element)node).Opacity = isCalm ? Math.Min(1, time / LineIn) : 1;
    });

    /// <summary>
    /// The fade ends with the clip: for an end of 3 s it starts at 2.7 s, and in QuickOutro at 0.
    /// </summary>
    public static ClipTrack FadeOut(float end) => ClipTrack.Opacity("", new(new(end - Out, 1), new(end, 0)));

    private static ClipTrack[] Words() => [FadeIn(Header, FirstLineDelay), FadeIn(Subheader, SecondLineDelay)];

    private static ClipTrack FadeIn(string part, float from) => ClipTrack.Opacity(part, new(new(from, 0), new(from + LineIn, 1)));
}
