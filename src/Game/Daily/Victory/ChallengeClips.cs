/*
 * Builds the clips that make the picture in the laurel grow, pulse or fade. A whole clip runs the
 * banner from start to end, while HalfA and HalfB are its beginning and end, so that a sequence
 * can put steps of its own between them. Tracks find their element by the name in Picture, which
 * the banner gives to the element it wants moved.
 */
using Game.Winning;

namespace Game.Daily;

/// <summary>How crowns and trophies come, stay and go.</summary>
internal static class ChallengeClips
{
    public const string Picture = "picture";

    private const float Out = 0.3f, PulseSeconds = 0.4f;

    public static readonly AnimationClip Full = Whole("Anim_Victory", seconds: 3.2f);

    public static readonly AnimationClip GoldTrophy = Whole("Anim_Victory_GoldTrophy", seconds: 4.5f);

    public static readonly AnimationClip HalfA = new("Anim_Victory_A", 1.1f, VictoryClips.Grow(VictoryClips.Emblem), VictoryClips.Grow(Picture));

    public static readonly AnimationClip HalfB = new("Anim_Victory_B", Out, VictoryClips.FadeOut(Out));

    public static readonly AnimationClip CrownPulse = Pulse("anim_calendar_crown_pulse", largest: 1.7f);

    public static readonly AnimationClip CrownAtMeter = Pulse("anim_calendar_crown_trophy_bar", largest: 1.4f);

    private static AnimationClip Whole(string name, float seconds) =>
        new(name, seconds, [.. VictoryClips.Banner(name, seconds).Tracks, VictoryClips.Grow(Picture)]);

    /// <summary>
    /// The peak lies at half time: for the calendar the scale is 1 at 0 s, 1.7 at 0.2 s and 1 again
    /// at 0.4 s, so the picture ends as it began.
    /// </summary>
    private static AnimationClip Pulse(string name, float largest) =>
        new(name, PulseSeconds, ClipTrack.Scale(Picture, new(new(0, 1), new(PulseSeconds / 2, largest), new(PulseSeconds, 1))));
}
