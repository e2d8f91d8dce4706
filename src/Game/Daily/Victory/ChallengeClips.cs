using Game.Winning;

namespace Game.Daily;

/// <summary>How crowns and trophies come, stay and go.</summary>
internal static class ChallengeClips
{
    public const string Picture = "picture";

    private const float Grow = 0.5f, Out = 0.3f, PulseSeconds = 0.4f;

    public static readonly AnimationClip Full = Whole("Anim_Victory", seconds: 3.2f);

    public static readonly AnimationClip GoldTrophy = Whole("Anim_Victory_GoldTrophy", seconds: 4.5f);

    public static readonly AnimationClip HalfA = new("Anim_Victory_A", 1.1f, [.. VictoryClips.Full.Tracks.Where(track => track.Child == VictoryClips.Vignette), Appear]);

    public static readonly AnimationClip HalfB = new("Anim_Victory_B", Out, FadeOut(Out));

    public static readonly AnimationClip CrownPulse = Pulse("anim_calendar_crown_pulse", largest: 1.7f);

    public static readonly AnimationClip CrownAtMeter = Pulse("anim_calendar_crown_trophy_bar", largest: 1.4f);

    private static ClipTrack Appear => ClipTrack.Scale(Picture, new(new(0, 0, 0, 4), new(Grow * 0.7f, 1.06f), new(Grow, 1)));

    // the words come as those of every banner
    private static AnimationClip Whole(string name, float seconds) =>
        new(name, seconds, [.. VictoryClips.Full.Tracks.Where(track => track.Child.Length > 0), Appear, FadeOut(seconds)]);

    private static ClipTrack FadeOut(float end) => ClipTrack.Opacity("", new(new(end - Out, 1), new(end, 0)));

    private static AnimationClip Pulse(string name, float largest) =>
        new(name, PulseSeconds, ClipTrack.Scale(Picture, new(new(0, 1), new(PulseSeconds / 2, largest), new(PulseSeconds, 1))));
}
