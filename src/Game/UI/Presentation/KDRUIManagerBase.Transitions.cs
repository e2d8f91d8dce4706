namespace Game.UI;

public abstract partial class KDRUIManagerBase<T>
{
    /// <summary>A place beyond the edge lies this part of the view's size outside.</summary>
    public const float GAP_FROM_ANCHOR_FACTOR = 1.5f;

    private WindowPicture? pictureBefore;

    private bool IsFadingFromPicture => pictureBefore is { Destroyed: false, IsNew: true };

    /// <summary>Whatever changes in this frame, the player sees the picture of before fade away.</summary>
    public void FadeFromPresentPicture(float seconds)
    {
        if (!IsFadingFromPicture)
        {
            WindowPicture? last = pictureBefore.OrNull();
            pictureBefore = overlayCanvas.Add(new WindowPicture { IsReady = IsReadyToBeSeen });
            last?.DestroyNow(); // the new one shows what was left of it
        }
        pictureBefore!.FadeAway(seconds);
    }

    /// <summary>Until then the picture of before stays as it is.</summary>
    protected virtual bool IsReadyToBeSeen() => true;

    /// <summary>What slides keeps its own way to come, as does a panel over the bare table. Others are there at once, below a picture:
    /// layers that are half transparent at the same time would pale each other, and let the table flash up.</summary>
    private KDRPresentationParameter? ChooseEntrance(KDRIPresentableUIView view)
    {
        if (view.GetPresentationParams() is not { } own) return null;
        bool isAlone = !displayedViews.Exists(other => other != view && other is Element { ActiveInTree: true, Opacity: > 0 });
        if (Slides(own.presentParameters) || (own != Presentations.Screen && isAlone && !IsFadingFromPicture)) return own.presentParameters;
        FadeFromPresentPicture(Motion.PanelIn);
        return Presentations.Screen.presentParameters;
    }

    private KDRPresentationParameter? ChooseExit(KDRIPresentableUIView view)
    {
        if (view.GetPresentationParams() is not { dismissParameters: var own }) return null;
        if (!Slides(own)) FadeFromPresentPicture(own.GetDuration());
        return own;
    }

    private static bool Slides(KDRPresentationParameter way) => way.animationType == KDRPresentationParameter.AnimationType.Position;

    /// <summary>Moves a view's presentation target, or any other element itself. The caller starts it, or only samples its
    /// end to place something where it would leave it.</summary>
    public KDRTweenerBase? CreateTweener(Element target, KDRPresentationParameter parameter,
        bool useCurrentValues = false, KDRTweenerBase.OnTweenCompletedCallback? completion = null)
    {
        Element moved = (target as KDRIPresentableUIView)?.GetPresentationTarget() ?? target;
        Curve? curve = parameter.easingStyle == KDRPresentationParameter.EasingStyle.Curve ? parameter.tweenCurve : null;
        return parameter.animationType == KDRPresentationParameter.AnimationType.AnimationClip
            ? CreateClipAnimationTweener(moved, parameter.animClip, completion, parameter.tweenEasing, curve)
            : CreateUIMovementTweener(moved, parameter.fromDirection, parameter.toDirection, useCurrentValues,
                parameter.tweenDuration, completion, parameter.tweenEasing, curve);
    }

    public KDRTweenerBase CreateUIMovementTweener(Element target, KDRAnchor from, KDRAnchor to, bool useCurrentPosition, float duration,
        KDRTweenerBase.OnTweenCompletedCallback? completion, TweenEasing easing, Curve? curve)
    {
        Vector2 offset = CalculateViewSize(target) / GAP_FROM_ANCHOR_FACTOR;
        Vector3 start = useCurrentPosition ? target.LocalPosition : new(GetCanvasPosition(from, offset), 0);
        return KDRPositionTweener.GetPooledTween(start, new(GetCanvasPosition(to, offset), 0), target, false, duration, 0,
            easing, completion, PlayStyle.Once, curve);
    }

    public KDRTweenerBase? CreateClipAnimationTweener(Element target, AnimationClip? clip,
        KDRTweenerBase.OnTweenCompletedCallback? completion, TweenEasing easing, Curve? curve) =>
        KDRClipAnimationTweener.GetPooledTween(
            target.Children.OfType<ClipPlayer>().FirstOrDefault() ?? target.Add(new ClipPlayer()),
            clip, 0, easing, completion, PlayStyle.Once, curve);

    /// <summary>The point of an anchor, from the canvas's middle; off-centre ones lie outside by the offset.</summary>
    public Vector2 GetCanvasPosition(KDRAnchor anchor, Vector2 offset = default)
    {
        Vector2 edge = GetCanvasSize() / 2 + offset;
        float x = anchor.HasFlag(KDRAnchor.Left) ? -edge.X : anchor.HasFlag(KDRAnchor.Right) ? edge.X : 0;
        float y = anchor.HasFlag(KDRAnchor.Bottom) ? -edge.Y : anchor.HasFlag(KDRAnchor.Top) ? edge.Y : 0;
        return new(x, y);
    }

    /// <summary>In canvas units, with all that lies below the element.</summary>
    public Vector2 CalculateViewSize(Element target, Element? relativeTo = null) => CalculateViewBounds(target, relativeTo).Size;

    public Rect CalculateViewBounds(Element target, Element? relativeTo = null) => target.BoxIn(relativeTo ?? uiRoot);
}
