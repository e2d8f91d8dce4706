namespace Game.UI;

/// <summary>Calls for a press on the element it lies behind: a light that comes and goes.</summary>
public sealed class BreathingGlow : GlowBox
{
    private const float Breath = 1.5f, Brightest = 0.3f, Dark = 0.6f;

    private float seconds;

    private BreathingGlow() { }

    /// <summary>An element has one light at most.</summary>
    public static void Start(Element target, Tone tone)
    {
        if (Find(target) is not null) return;
        var glow = new BreathingGlow { Opacity = 0 };
        glow.Show(tone);
        target.Insert(0, glow);
    }

    public static void Stop(Element target) => Find(target)?.DestroyNow();

    protected override void Update(float frameSeconds)
    {
        seconds = (seconds + frameSeconds) % Breath;
        Opacity = seconds < Brightest ? seconds / Brightest : Math.Max(0, (Dark - seconds) / (Dark - Brightest));
    }

    private static BreathingGlow? Find(Element target) => target.Children.OfType<BreathingGlow>().FirstOrDefault();
}
