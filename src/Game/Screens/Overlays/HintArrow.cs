namespace Game.Screens;

/// <summary>Points up at a card or an empty column.</summary>
public sealed class HintArrow : Box
{
    private const float Diameter = 132, Bob = 100, FadeSeconds = 0.5f;

    public HintArrow()
    {
        (Size, Radius) = (new(Diameter), Diameter);
        this.Tone = ButtonLook.Gold.Normal;
        Add(new Icon
        {
            Art = "icons/arrow-down", Size = new(Metrics.ToolbarIcon), Tone = ButtonLook.Gold.Text, LocalEuler = new(0, 0, 180),
        });
    }

    /// <summary>Stands a card's height below the middle of its target, unseen until the tweeners are started.</summary>
    /// <param name="runtime">Seconds after which it fades away.</param>
    public (KDRTweenerBase Fade, KDRTweenerBase Bounce) ShowHintArrow(Node target, float duration, float delay, float runtime)
    {
        Vector3 place = ((Element)Parent!).ToLocal(target.WorldPosition - new Vector3(0, target.LocalScale.Y, 0));
        (Active, Opacity, AnchoredPosition) = (true, 0, new(place.X, place.Y));
        var up = new Vector2(0, Bob);
        var bounce = new KDRAnchoredPositionTweener(AnchoredPosition, AnchoredPosition + up, this, duration, delay,
            TweenEasing.IOSEaseInOut, FadeOut, PlayStyle.PingPong)
        {
            runtimeLimit = runtime,
        };
        return (new KDRCanvasGroupAlphaTweener(0, 1, this, FadeSeconds, delay), bounce);
    }

    private void FadeOut() => KDRCanvasGroupAlphaTweener.GetPooledTween(1, 0, this, FadeSeconds).Start();
}
