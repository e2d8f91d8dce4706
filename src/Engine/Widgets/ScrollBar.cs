using Engine.Layout;

namespace Engine.Widgets;

/// <summary>Shows which part of a <see cref="ScrollView"/> around it is seen, and moves it. It is there only while the
/// content moves or the pointer is over the bar.</summary>
public class ScrollBar : Element
{
    private const float SecondsAtRest = 0.6f, FadeSeconds = 0.2f;

    private ScrollView? view;
    private Element? thumb;
    private float rest = SecondsAtRest, grip;
    private bool over, held;

    public ScrollBar()
    {
        Anchor = Anchor.FillRight;
        TakesInput = true;
        Opacity = 0;
    }

    /// <summary>Becomes a child; the bar moves its upper and lower end.</summary>
    public required Element Thumb
    {
        get => thumb!;
        init => thumb = Add(value);
    }

    /// <summary>Shows itself for a moment whenever it becomes active, as a sign that there is more to see.</summary>
    public bool ShowsAtFirst { get; init; }

    /// <summary>How long that moment lasts, unless the content is moved before.</summary>
    public float SecondsAtFirst { get; init; } = SecondsAtRest;

    public float ShortestThumb { get; set; } = 104;

    // a thumb at the edge of a tablet doesn't see the bar, and means the content
    protected internal override PointerInterest Interest =>
        Stage.Pointer.IsFinger ? PointerInterest.None : PointerInterest.Press | PointerInterest.Drag;

    protected override void Enabled()
    {
        view = Parent?.FindAbove<ScrollView>();
        (Opacity, rest) = (0, SecondsAtRest - (ShowsAtFirst ? SecondsAtFirst : 0));
    }

    protected override void LateUpdate(float seconds)
    {
        if (view is null || Height <= 0) return;
        bool needed = view.Hidden.Y > 0;
        rest = needed && (view.IsMoving || over || held) ? 0 : rest + seconds;
        bool seen = needed && rest < SecondsAtRest;
        Opacity = Math.Clamp(Opacity + (seen ? seconds : -seconds) / FadeSeconds, 0, 1);

        float bottom = Math.Clamp(view.Position.Y, 0, 1) * (1 - Share);
        Thumb.AnchorMin = Thumb.AnchorMin with { Y = bottom };
        Thumb.AnchorMax = Thumb.AnchorMax with { Y = bottom + Share };
    }

    protected internal override void OnEntered(PointerEvent pointer) => over = true;

    protected internal override void OnExited(PointerEvent pointer) => over = false;

    protected internal override void OnPressed(PointerEvent pointer)
    {
        held = true;
        grip = Thumb.ContainsScreenPoint(pointer.Position) ? Thumb.ScreenToLocal(pointer.Position).Y - Thumb.Rect.Bottom : Thumb.Height / 2;
        Follow(pointer);
    }

    protected internal override void OnDragged(PointerEvent pointer) => Follow(pointer);

    protected internal override void OnReleased(PointerEvent pointer) => held = false;

    /// <summary>The thumb's part of the bar.</summary>
    private float Share => Math.Clamp(Math.Max(view!.Height / (view.Height + view.Hidden.Y), ShortestThumb / Height), 0, 1);

    private void Follow(PointerEvent pointer)
    {
        float way = Height * (1 - Share);
        if (view is null || way <= 0) return;
        float bottom = ScreenToLocal(pointer.Position).Y - grip - Rect.Bottom;
        view.MoveTo(view.Offset with { Y = (1 - Math.Clamp(bottom / way, 0, 1)) * view.Hidden.Y });
    }
}
