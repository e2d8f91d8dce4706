namespace Game.UI;

/// <summary>How the kinds of views come and go. What leaves is gone at once, below a picture that fades for so long.</summary>
public static class Presentations
{
    /// <summary>A panel rises a little and appears.</summary>
    public static readonly KDRPresentationParams Panel = new()
    {
        presentParameters = new(new AnimationClip("Panel in", Motion.PanelIn, Rise, Appear(TweenEasing.CubeOut)), TweenEasing.Linear),
        dismissParameters = Leave(Motion.PanelOut),
    };

    public static readonly KDRPresentationParams MessageBox = new()
    {
        presentParameters = new(new AnimationClip("Box in", Motion.PanelIn, Rise, Appear(TweenEasing.Linear)), TweenEasing.Linear),
        dismissParameters = Leave(KDRMessageBoxController.DIM_ALPHA_OUT_DURATION),
    };

    /// <summary>Explanations leave slowly: the table that they were about comes back behind them.</summary>
    public static readonly KDRPresentationParams Explanation = new()
    {
        presentParameters = Panel.presentParameters,
        dismissParameters = Leave(Motion.ExplanationOut),
    };

    /// <summary>A screen of its own is there at once, below a picture of what was there before.</summary>
    public static readonly KDRPresentationParams Screen = new()
    {
        presentParameters = new(new AnimationClip("Screen in", Motion.PanelIn, Stand(opacity: 1)), TweenEasing.Linear),
        dismissParameters = Leave(Motion.PanelOut),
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
        ((Element)node).AnchoredPosition = new(0, -height * (1 - KDRTweenerBase.CubeOut(seconds / Motion.PanelIn)));
    });

    private static ClipTrack Appear(TweenEasing easing) => new("", (node, seconds) =>
        ((Element)node).Opacity = KDRTweenerBase.EaseValue(easing, seconds / Motion.PanelIn));

    private static ClipTrack Stand(float opacity) => new("", (node, _) => (((Element)node).AnchoredPosition, ((Element)node).Opacity) = (default, opacity));

    private static KDRPresentationParameter Leave(float seconds) => new(new AnimationClip("Out", seconds, Stand(opacity: 0)), TweenEasing.Linear);
}
