namespace Game.UI;

/// <summary>How the kinds of views come and go. They are posed from 0 to 1, so a view that leaves early fades from
/// where it stands.</summary>
public static class Presentations
{
    /// <summary>A panel rises a little and appears.</summary>
    public static readonly KDRPresentationParams Panel = new()
    {
        presentParameters = new(new AnimationClip("Panel in", Motion.PanelIn, Rise, Appear), TweenEasing.CubeOut),
        dismissParameters = new(new AnimationClip("Panel out", Motion.PanelOut, Vanish(Motion.PanelOut)), TweenEasing.SineInOut),
    };

    /// <summary>Explanations leave slowly: the table that they were about comes back behind them.</summary>
    public static readonly KDRPresentationParams Explanation = new()
    {
        presentParameters = Panel.presentParameters,
        dismissParameters = new(
            new AnimationClip("Explanation out", Motion.ExplanationOut, Vanish(Motion.ExplanationOut)), TweenEasing.IOSEaseIn),
    };

    /// <summary>A screen of its own appears where it stands.</summary>
    public static readonly KDRPresentationParams Screen = new()
    {
        presentParameters = new(new AnimationClip("Screen in", Motion.PanelIn, Appear), TweenEasing.CubeOut),
        dismissParameters = Panel.dismissParameters,
    };

    /// <summary>A screen that lies at once below a picture of what was there before, and lets that fade.</summary>
    public static readonly KDRPresentationParams Uncovered = new()
    {
        presentParameters = new(new AnimationClip("Screen below a picture", Motion.PanelIn), TweenEasing.Linear),
        dismissParameters = Panel.dismissParameters,
    };

    /// <summary>A panel of a view that fades out by itself.</summary>
    public static readonly KDRPresentationParams RisingPanel = new()
    {
        presentParameters = Panel.presentParameters,
        dismissParameters = new(new AnimationClip("Panel stays", Motion.PanelIn), TweenEasing.Linear),
    };

    /// <summary>A toast slides up from the toolbar and back.</summary>
    public static readonly KDRPresentationParams Toast = new()
    {
        presentParameters = new(new AnimationClip("Toast in", Motion.Toast, Slide(0, 1)), TweenEasing.CubeOut),
        dismissParameters = new(new AnimationClip("Toast out", Motion.Toast, Slide(1, 0)), TweenEasing.CubeOut),
    };

    private static ClipTrack Slide(float from, float to) => new("", (node, seconds) =>
    {
        float shown = float.Lerp(from, to, seconds / Motion.Toast);
        ((Element)node).AnchoredPosition = new(0, Metrics.ToastHeight * (shown - 1));
        ((Element)node).Opacity = shown;
    });

    // for players who want fewer animations it only fades
    private static ClipTrack Rise => new("", static (node, seconds) =>
    {
        float height = KDRGameManagerBase.instance?.baseSettings.isReducedAnimationsEnabled == true ? 0 : Motion.PanelRise;
        ((Element)node).AnchoredPosition = new(0, -height * (1 - seconds / Motion.PanelIn));
    });

    private static ClipTrack Appear => new("", static (node, seconds) => ((Element)node).Opacity = seconds / Motion.PanelIn);

    private static ClipTrack Vanish(float duration) => new("", (node, seconds) =>
        ((Element)node).Opacity = Math.Min(((Element)node).Opacity, 1 - seconds / duration));
}
