namespace Game.Goals;

/// <summary>A tick on a disc. When something is checked off it fades in, and then pops.</summary>
internal sealed class CheckMark : Box
{
    public const float FadeSeconds = 0.33f, HalfPopSeconds = 0.16f, CheckOffSeconds = FadeSeconds + 2 * HalfPopSeconds;

    private const float PopScale = 1.5f;

    public CheckMark(float size, Tone tone)
    {
        (Size, Radius, Opacity) = (new(size), size, 0);
        this.Tone = tone;
        Add(new Icon { Anchor = Anchor.Fill, Inset = new(size / 6), Art = "icons/check", Tone = Tones.OnAccent });
    }

    public void PoseCheckOff(float seconds)
    {
        Opacity = Timeline.Share(seconds, 0, FadeSeconds);
        PosePop(seconds - FadeSeconds);
    }

    public void PosePop(float seconds) => Scale = float.Lerp(PopScale, 1, Math.Min(1, Math.Abs(seconds / HalfPopSeconds - 1)));
}
