namespace Game.UI;

// It follows a drag, the wheel and orders, and each of these ends on a cell.
public partial class KDRCarouselScroller
{
    private const float SnapSeconds = 0.25f;
    private const float CoastSeconds = 0.12f; // a thrown row goes on as far as it would in this time
    private const float SpeedMemorySeconds = 0.024f; // in which an earlier speed loses most of its weight

    private KDRTweenerBase? snapTweener;
    private float goal, positionBefore, speed, notches;

    public Action? onDragEndedAction { get; set; }

    public Action<PointerEvent>? onPointerClickAction { get; set; }

    /// <summary>With the entry on which it has come to rest.</summary>
    public Action<int>? scrollerSnapped { get; set; }

    public bool IsDragging { get; private set; }

    public bool IsTweening => snapTweener is not null;

    protected override PointerInterest Interest => PointerInterest.Click | PointerInterest.Drag | PointerInterest.Wheel;

    /// <summary>Brings an entry to the middle, the shorter way round.</summary>
    public void JumpToDataIndex(int dataIndex, float seconds = 0, TweenEasing easing = TweenEasing.QuadOut)
    {
        if (Count > 0) MoveTo(dataIndex + Count * MathF.Round((Position - dataIndex) / Count), seconds, easing);
    }

    /// <summary>Comes to rest on the nearest cell, or on the one to which it is on its way.</summary>
    public void Snap(float seconds = SnapSeconds) => MoveTo(NextRest, seconds, TweenEasing.CubeOut);

    protected virtual void OnSnapTweenEnded()
    {
        snapTweener = null;
        Position = goal;
        scrollerSnapped?.Invoke(CenteredDataIndex);
    }

    protected override void OnDragBegan(PointerEvent pointer)
    {
        StopSnapping();
        IsDragging = true;
    }

    protected override void OnDragged(PointerEvent pointer) => Position -= Vector2.Dot(pointer.Movement, Direction) / WorldScale.X / CellSize;

    protected override void OnDragEnded(PointerEvent pointer)
    {
        IsDragging = false;
        MoveTo(MathF.Round(Position + speed * CoastSeconds), SnapSeconds, TweenEasing.CubeOut);
        onDragEndedAction?.Invoke();
    }

    protected override void OnClicked(PointerEvent pointer)
    {
        if (!IsDragging) onPointerClickAction?.Invoke(pointer);
    }

    protected override void OnWheel(PointerEvent pointer)
    {
        notches += pointer.Movement.X - pointer.Movement.Y; // touch pads send parts of a notch
        float whole = MathF.Truncate(notches);
        notches -= whole;
        if (whole != 0 && !IsDragging) MoveTo(NextRest + whole, SnapSeconds, TweenEasing.CubeOut);
    }

    protected override void Disabled()
    {
        if (IsDragging || IsTweening) Snap(seconds: 0);
        IsDragging = false;
    }

    private float NextRest => IsTweening ? goal : MathF.Round(Position);

    private void MoveTo(float place, float seconds, TweenEasing easing)
    {
        StopSnapping();
        goal = place;
        if (seconds <= 0)
        {
            OnSnapTweenEnded();
            return;
        }
        float start = Position;
        snapTweener = new KDRGenericTweener(share => Position = float.Lerp(start, place, share), seconds, easing: easing, onComplete: OnSnapTweenEnded);
        snapTweener.Start();
    }

    private void StopSnapping()
    {
        snapTweener?.Remove(tweenValueToEnd: false, callOnComplete: false);
        snapTweener = null;
    }

    private void MeasureSpeed(float seconds)
    {
        speed = IsDragging && seconds > 0 ? float.Lerp((Position - positionBefore) / seconds, speed, MathF.Exp(-seconds / SpeedMemorySeconds)) : 0;
        positionBefore = Position;
    }
}
