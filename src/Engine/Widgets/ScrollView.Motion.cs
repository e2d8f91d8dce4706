using System.Numerics;
using Engine.Layout;

namespace Engine.Widgets;

public partial class ScrollView
{
    private const float FastSpeed = 400;

    private ScrollAxis across, down;
    private Vector2 grip, exactOffset, shownOffset, offsetBefore, positionBefore = new(0, 1);
    private bool dragging;

    public ScrollMovement Movement { get; set; } = ScrollMovement.Elastic;

    /// <summary>Goes on moving after a drag.</summary>
    public bool HasInertia { get; set; } = true;

    /// <summary>Units for one notch of the wheel.</summary>
    public float WheelStep { get; set; } = 240;

    /// <summary>Units a second of <see cref="Offset"/>.</summary>
    public Vector2 Velocity => new(across.Velocity, down.Velocity);

    public bool IsMoving => dragging || across.IsMoving || down.IsMoving;

    protected internal override PointerInterest Interest =>
        base.Interest | PointerInterest.Drag | (TakesWheel ? PointerInterest.Wheel : PointerInterest.None);

    // a list that can't move up or down leaves the wheel to the one around it
    private bool TakesWheel => Hidden.Y > 0 || Parent?.FindAbove<ScrollView>() is null;

    /// <summary>While it moves, the content is shown in steps of whole pixels: its texts and boxes, which all lie on whole
    /// pixels, would tremble against each other otherwise.</summary>
    private Vector2 ExactOffset
    {
        get => Offset == shownOffset ? exactOffset : Offset;
        set
        {
            if (value == ExactOffset) return;
            Vector2 hidden = Hidden;
            Vector3 pixels = WorldScale;
            exactOffset = value;
            Offset = new(ToPixel(value.X, hidden.X, pixels.X), ToPixel(value.Y, hidden.Y, pixels.Y));
            shownOffset = Offset;
        }
    }

    private static float ToPixel(float offset, float hidden, float pixels) =>
        offset == 0 || offset == hidden || pixels <= 0 ? offset : MathF.Round(offset * pixels) / pixels;

    public void Stop()
    {
        across.Stop();
        down.Stop();
    }

    /// <summary>For hands and scroll bars.</summary>
    internal void MoveTo(Vector2 offset)
    {
        Stop();
        ExactOffset = offset;
    }

    protected internal override bool TakesDrag(Vector2 direction)
    {
        Vector2 hidden = Hidden;
        return Math.Abs(direction.X) > Math.Abs(direction.Y) ? hidden.X > 0 : hidden.Y > 0;
    }

    /// <summary>A press that stops a fast content isn't meant for what happens to be under it.</summary>
    protected internal override bool OnHeld(PointerEvent pointer)
    {
        bool fast = Velocity.Length() > FastSpeed;
        Stop();
        return fast;
    }

    protected internal override void OnDragBegan(PointerEvent pointer)
    {
        dragging = true;
        grip = ScreenToLocal(pointer.Position);
        base.OnDragBegan(pointer);
    }

    protected internal override void OnDragged(PointerEvent pointer)
    {
        Vector2 point = ScreenToLocal(pointer.Position), moved = grip - point, offset = ExactOffset, hidden = Hidden;
        grip = point;
        if (hidden.X > 0) offset.X = ScrollAxis.Pull(offset.X, moved.X, hidden.X, Width, Movement);
        if (hidden.Y > 0) offset.Y = ScrollAxis.Pull(offset.Y, -moved.Y, hidden.Y, Height, Movement);
        ExactOffset = offset;
        base.OnDragged(pointer);
    }

    protected internal override void OnDragEnded(PointerEvent pointer)
    {
        dragging = false;
        if (!HasInertia) Stop();
        base.OnDragEnded(pointer);
    }

    protected internal override void OnWheel(PointerEvent pointer)
    {
        Vector2 notches = pointer.Movement;
        if (!vertical && notches.X == 0) notches.X = -notches.Y;
        if (horizontal) across.Turn(notches.X * WheelStep);
        if (vertical) down.Turn(-notches.Y * WheelStep);
        base.OnWheel(pointer);
    }

    protected override void LateUpdate(float seconds)
    {
        Vector2 offset = ExactOffset, hidden = Hidden;
        if (dragging)
        {
            across.Measure(offset.X - offsetBefore.X, seconds);
            down.Measure(offset.Y - offsetBefore.Y, seconds);
        }
        else
        {
            ExactOffset = offset = new(across.Move(offset.X, hidden.X, Movement, seconds), down.Move(offset.Y, hidden.Y, Movement, seconds));
        }
        offsetBefore = offset;

        Vector2 position = Position;
        if (position == positionBefore) return;
        positionBefore = position;
        Scrolled?.Invoke(position);
    }

    protected override void Disabled()
    {
        dragging = false;
        Stop();
    }
}
