namespace Game.Winning;

/// <summary>How the banners come, stay and go.</summary>
internal static class VictoryClips
{
    // the names of the parts that move
    public const string Vignette = "vignette", Sparks = "sparks", Header = "header", Subheader = "subheader";

    private const float Length = 3, In = 0.45f, Out = 0.3f;
    private const float SecondLineDelay = 0.25f, SparksDelay = 0.15f, SmallestScale = 0.6f, Overshoot = 1.06f;

    public static readonly AnimationClip Full = new("Victory", Length,
    [
        .. ComeIn(),
        ClipTrack.Active(Sparks, SparksDelay, Length),
        FadeOut(Length),
    ]);

    public static readonly AnimationClip QuickIntro = new("Anim_Quick_Victory_Intro", 2 * SecondLineDelay, ComeIn());

    public static readonly AnimationClip QuickOutro = new("Anim_Quick_Victory_Outro", Out, ClipTrack.Opacity("", new(new(0, 1), new(Out, 0))));

    /// <summary>Without the sparks.</summary>
    public static AnimationClip Words(string name, float seconds) => new(name, seconds, [.. ComeIn(), FadeOut(seconds)]);

    private static ClipTrack FadeOut(float end) => ClipTrack.Opacity("", new(new(end - Out, 1), new(end, 0)));

    private static ClipTrack[] ComeIn() =>
    [
        ClipTrack.Opacity(Vignette, FadeIn(0, 0.25f)),
        ClipTrack.Opacity(Header, FadeIn(0, 0.2f)),
        ClipTrack.Scale(Header, new(new(0, SmallestScale, 0, 1.6f), new(In * 0.7f, Overshoot), new(In, 1))),
        ClipTrack.Opacity(Subheader, FadeIn(SecondLineDelay, 0.25f)),
    ];

    private static Curve FadeIn(float from, float seconds) => new(new(from, 0), new(from + seconds, 1));
}
