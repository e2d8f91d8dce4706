using System.Numerics;
using Engine.Drawing;
using Engine.Machine;
using Engine.Scene;

namespace Engine.Layout;

/// <summary>Brings the pointer's events to the elements: the topmost one first, then its parents until one wants them.</summary>
public sealed partial class Pointer(Stage stage)
{
    private const int NotHovering = 0;

    private readonly PointerEvent now = new();
    private readonly List<Element> hovered = [];
    private readonly List<Element> hoveredBefore = [];
    private Element? pressed, clickable, draggable;
    private int dragThreshold = 8;
    private int hoverVersion = NotHovering; // of the picture in which the hovered elements were looked for

    /// <summary>Off keeps all events from the elements; <see cref="Phase"/> and position go on.</summary>
    public bool Enabled { get; set; } = true;

    /// <summary>A press becomes a drag when it moved further than this many pixels.</summary>
    public int DragThreshold { get => dragThreshold; set => dragThreshold = Math.Max(1, value); }

    public PointerPhase Phase { get; private set; }

    public Vector2 Position => now.Position;

    /// <summary>Where the pointer went down last; it may have moved on in the same frame.</summary>
    public Vector2 PressPosition => now.PressPosition;

    /// <summary>The widget that was pressed last; a press beside all widgets changes nothing. It gets the keys if it wants them.</summary>
    public Element? Selected { get; private set; }

    public void Select(Element? element)
    {
        if (element == Selected) return;
        Element? before = Selected;
        Selected = element;
        before?.OnDeselected();
        if (Selected == element) element?.OnSelected();
    }

    /// <summary>The topmost element that takes input at a screen point.</summary>
    public Element? Hit(Vector2 point)
    {
        ReadOnlySpan<PaintItem> items = stage.Painter.Collect();
        for (int i = items.Length - 1; i >= 0; i--)
        {
            if (!items[i].TakesInput || items[i].Node is not Element element || !element.Live()) continue;
            if (items[i].Clip is { } clip && !clip.Contains(point)) continue;
            if (element.ContainsScreenPoint(point)) return element;
        }
        return null;
    }

    internal Element? FindClickable(Vector2 point) => Wanting(Hit(point), PointerInterest.Click);

    internal void NextFrame()
    {
        Phase = Phase is PointerPhase.Began or PointerPhase.Held ? PointerPhase.Held : PointerPhase.None;
        now.Movement = Vector2.Zero;
        NoteScreenSeen();
        if (!Enabled || hoverVersion == NotHovering || hoverVersion == stage.LookVersion) return;
        try
        {
            Hover(Hit(now.Position)); // what lies under a resting pointer changes with the picture
        }
        catch (Exception error)
        {
            stage.Report(error);
        }
    }

    /// <summary>True when the event must wait for the next frame, so that nobody misses a short tap, and a release is seen
    /// in the place where it happened.</summary>
    internal bool MustWait(InputEvent input) =>
        input is { Pointer: 0, Kind: InputKind.PointerUp or InputKind.PointerCancel } && Phase == PointerPhase.Began
        || input is { Pointer: 0, Kind: InputKind.PointerDown or InputKind.PointerMove } && Phase is PointerPhase.Ended or PointerPhase.Cancelled;

    internal void Handle(InputEvent input)
    {
        if (input.Pointer != 0)
        {
            FollowSecondFinger(input);
            return;
        }
        if (input.Kind == InputKind.Wheel)
        {
            Turn(input.Position);
            return;
        }
        now.Movement = input.Position - now.Position;
        now.Position = input.Position;
        switch (input.Kind)
        {
            case InputKind.PointerDown:
                Phase = PointerPhase.Began;
                now.PressPosition = now.Position;
                IsFinger = input.IsTouch;
                NotePress();
                if (Enabled) Press();
                break;
            case InputKind.PointerMove:
                if (Enabled) Move();
                break;
            case InputKind.PointerUp when Phase != PointerPhase.None: // else its press was for nothing
                Phase = PointerPhase.Ended;
                Release(click: Enabled);
                break;
            case InputKind.PointerCancel:
                Phase = PointerPhase.Cancelled;
                secondFinger = null; // the window may have been left, and miss that it is lifted
                Release(click: false);
                break;
        }
        if (!input.IsTouch || input.Kind is not (InputKind.PointerUp or InputKind.PointerCancel)) return;
        Hover(null);
        hoverVersion = NotHovering;
    }

    internal void Forget(Node node)
    {
        if (node is not Element element) return;
        if (pressed == element) pressed = null;
        if (clickable == element) clickable = null;
        if (draggable == element) draggable = null;
        if (Selected == element) Selected = null;
        if (lastClicked == element) lastClicked = null;
        hovered.Remove(element);
    }

    private void Press()
    {
        now.IsDragging = false;
        Element? top = Hit(now.Position);
        Hover(top);
        clickable = Wanting(top, PointerInterest.Click);
        pressed = Wanting(top, PointerInterest.Press) ?? clickable;
        draggable = Wanting(top, PointerInterest.Drag);
        if (draggable?.OnHeld(now) == true) pressed = clickable = null;
        if (pressed is not null && IsMeant(clickable) && Wanting(top, PointerInterest.Selection) is { } widget) Select(widget);
        pressed?.OnPressed(now);
    }

    private void Move()
    {
        Hover(Hit(now.Position));
        if (Phase is not (PointerPhase.Began or PointerPhase.Held) || draggable is null || TryPinch()) return;
        if (!now.IsDragging)
        {
            if (Vector2.DistanceSquared(now.Position, now.PressPosition) <= DragThreshold * DragThreshold) return;
            now.IsDragging = true;
            draggable = ChooseDraggable(draggable, now.Position - now.PressPosition);
            if (pressed != draggable)
            {
                pressed?.OnReleased(now);
                pressed = clickable = null;
            }
            draggable.OnDragBegan(now);
        }
        draggable?.OnDragged(now);
    }

    /// <summary>The first that takes this direction, or else the first of all.</summary>
    private static Element ChooseDraggable(Element first, Vector2 direction)
    {
        for (Element? next = first; next is not null; next = Wanting(next.Parent, PointerInterest.Drag))
            if (next.TakesDrag(direction)) return next;
        return first;
    }

    private void Release(bool click)
    {
        (Element? released, Element? clicked, Element? dragged) = (pressed, clickable, now.IsDragging ? draggable : null);
        pressed = clickable = draggable = null;
        released?.OnReleased(now);
        if (click && clicked.Live() && FindClickable(now.Position) == clicked) Click(clicked);
        if (dragged.Live()) dragged.OnDragEnded(now);
        now.IsDragging = false;
    }

    private void Turn(Vector2 notches)
    {
        if (!Enabled) return;
        now.Movement = notches;
        Wanting(Hit(now.Position), PointerInterest.Wheel)?.OnWheel(now);
    }

    /// <summary>An element counts as entered with all its parents. Null is a pointer that is nowhere.</summary>
    private void Hover(Element? top)
    {
        hoverVersion = stage.LookVersion;
        hoveredBefore.Clear();
        hoveredBefore.AddRange(hovered);
        hovered.Clear();
        for (Node? node = top; node is not null; node = node.Parent)
            if (node is Element element) hovered.Add(element);

        foreach (Element element in hoveredBefore)
            if (!hovered.Contains(element) && element.Live()) element.OnExited(now);
        for (int i = hovered.Count - 1; i >= 0; i--)
            if (i < hovered.Count && !hoveredBefore.Contains(hovered[i])) hovered[i].OnEntered(now); // hooks may destroy some
    }

    private static Element? Wanting(Node? node, PointerInterest interest)
    {
        for (; node is not null; node = node.Parent)
            if (node is Element element && (element.Interest & interest) == interest) return element;
        return null;
    }
}
