/*
 * Turns pointer events into values that the steps of the motion use up. A press stops the map and
 * records where it began, a drag only updates the current position, and TakeDragDistance later
 * hands over the way since it was last asked. The wheel bypasses this and adds to the glide.
 * Presses on nodes arrive at the same public methods through the pointer hooks.
 */
namespace Game.LevelMap;

// Dragging, on the ground or on a node, and the wheel.
public partial class KDREventsHubSagaMapProceduralVerticalScroller
{
    private const float minDragDistanceToCancelButtons = 12; // pixels
    private const float WheelStep = 1.5f; // world units for a notch: one level

    private readonly MapPointerHooks pointerHooks;
    /// <summary>
    /// The first stays where the press began, for telling a drag from a click; the second moves
    /// along with every distance taken.
    /// </summary>
    private Vector2 originalInputStartPosition, currentInputStartPosition, currentInputPosition;
    private bool receivingInput;

    public bool IsInteractable
    {
        get;
        set
        {
            field = value;
            // Switching off ends a running drag; switching on doesn't start one.
            receivingInput &= value;
        }
    }

    protected override PointerInterest Interest => base.Interest | PointerInterest.Press | PointerInterest.Drag | PointerInterest.Wheel;

    public void OnPointerDown(Vector2 position)
    {
        // A press that isn't accepted still stops the map, and an auto scroll then completes.
        receivingInput = Accepts(position);
        originalInputStartPosition = currentInputStartPosition = currentInputPosition = position;
        Halt();
    }

    public void OnDrag(Vector2 position)
    {
        if (Vector2.Distance(position, originalInputStartPosition) > minDragDistanceToCancelButtons)
            foreach (KDREventsHubSagaMapScrollerElement element in spawnedElements) element.CancelPossibleButtonClicks();
        // A finger that leaves the safe area ends the drag, and coming back doesn't resume it
        // without a new press.
        if (receivingInput && Accepts(position)) currentInputPosition = position;
        else StopScrollerInput();
    }

    public void OnPointerUp(Vector2 position) => StopScrollerInput();

    /// <summary>The map keeps its speed and coasts.</summary>
    public void StopScrollerInput() => receivingInput = false;

    protected override void OnPressed(PointerEvent pointer) => OnPointerDown(pointer.Position);

    protected override void OnDragged(PointerEvent pointer) => OnDrag(pointer.Position);

    protected override void OnReleased(PointerEvent pointer) => OnPointerUp(pointer.Position);

    protected override void OnWheel(PointerEvent pointer)
    {
        if (!IsInteractable) return;
        // An auto scroll with speed 0 counts as arrived in the next step, so its completion still
        // comes.
        currentScrollSpeed = 0;
        // Notches add up. A movement of -1 adds 1.5, of which the next step takes a fifth, 0.3,
        // and the one after it 0.24.
        glide -= pointer.Movement.Y * WheelStep;
    }

    private bool Accepts(Vector2 position) => IsInteractable && KDRUtil.GetSafeAreaRect().Contains(position);

    /// <summary>World units since the step before.</summary>
    private float TakeDragDistance()
    {
        float distance = ScreenToLocal(currentInputPosition).Y - ScreenToLocal(currentInputStartPosition).Y;
        // The next call then counts only new movement, and a finger at rest gives 0.
        currentInputStartPosition = currentInputPosition;
        return distance / MapMetrics.WorldUnit;
    }
}
