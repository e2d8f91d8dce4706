namespace Game.UI;

/// <summary>A ring of light around a button, behind it.</summary>
public class GlowBox : Box
{
    public const float Ring = 8;

    private const float Blur = 34, RingStrength = 0.22f, BlurStrength = 0.6f;

    public GlowBox()
    {
        Anchor = Anchor.Fill;
        OffsetMin = new(-Ring);
        OffsetMax = new(Ring);
        Radius = Metrics.ButtonCorner + Ring;
    }

    public void Show(Tone tone)
    {
        this.Tone = tone.Fade(RingStrength);
        // the shadow is drawn in the strength of the box
        Shadow = new(0, Blur, tone.Now.Fade(BlurStrength / RingStrength));
    }
}
