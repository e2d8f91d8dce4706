namespace Game.UI;

/// <summary>The thin bar at the right edge of everything that scrolls.</summary>
public sealed class KDRFadingScrollbar : ScrollBar
{
    [System.Diagnostics.CodeAnalysis.SetsRequiredMembers]
    public KDRFadingScrollbar()
    {
        Width = 3 * Metrics.ScrollBar; // easier to catch than to see
        Thumb = new Box
        {
            AnchorMin = new(0.5f, 0), AnchorMax = new(0.5f, 1), SizeDelta = new(Metrics.ScrollBar, 0), Radius = Metrics.ScrollBar,
            Tone = Tones.TextSoft.Fade(0.4f),
        };
    }

    protected override void Started()
    {
        if (FindAbove<ScrollView>() is { } view) KDRGameManagerBase.instance?.FrameRateLimiterObserveScrollRect(view);
    }
}
