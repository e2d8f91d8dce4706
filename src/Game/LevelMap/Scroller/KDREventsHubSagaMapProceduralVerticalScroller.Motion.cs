namespace Game.LevelMap;

// The map moves in sixty steps a second on every display. Speeds are world units a step; a positive one moves the levels up.
public partial class KDREventsHubSagaMapProceduralVerticalScroller
{
    private const float StepSeconds = 1 / 60f;
    private const float scrollMaxSpeed = 1, scrollDeceleration = 0.1f;
    private const float autoScrollMaxSpeed = 0.14f, autoScrollTime = 0.2f, AutoScrollEndSpeed = 0.01f;

    // of the way that is left after a turn of the wheel, in each step
    private const float GlideShare = 0.2f, ShortestGlide = 0.002f;

    private float currentScrollSpeed, currentScrollVelocity, glide, secondsOwed;
    private int? autoScrollTargetElementIndex;
    private Action? OnAutoScrollCompleted;

    /// <summary>With the distance, in every step in which the map moves.</summary>
    public event Action<float>? onScrolling;

    public void DoUpdate(KDRTimeVals timeVals)
    {
        if (!ActiveInTree)
        {
            Halt();
            return;
        }
        // half a step may be taken in advance: frames of about one step then never make none or two
        int steps = 0;
        for (secondsOwed += timeVals.deltaGameTime; secondsOwed > StepSeconds / 2; secondsOwed -= StepSeconds) steps++;
        // a slow frame's steps share the finger's way, but a map that is let go keeps the finger's speed: 25 ms are one step or two
        float dragged = receivingInput && steps > 0 ? TakeDragDistance() / steps : 0;
        for (int step = 0; step < steps; step++) Step(dragged);
        if (receivingInput && steps > 0) currentScrollSpeed *= steps * StepSeconds / Math.Max(timeVals.deltaGameTime, StepSeconds);
        levelBlocker?.UpdateTimer();
    }

    /// <summary>Scrolls until the element of the node is the current one. The completion always comes, whatever ends the scroll.</summary>
    public void SetUpAutoScrollToNodeIndex(int nodeIndex, Action? onComplete)
    {
        Halt();
        int target = GetElementIndexBasedOnNodeIndex(nodeIndex);
        (autoScrollTargetElementIndex, OnAutoScrollCompleted) = (target, onComplete);
        currentScrollSpeed = Math.Sign(currentElementIndex - target) * autoScrollMaxSpeed;
        if (target == currentElementIndex) EndAutoScroll();
    }

    private void Step(float dragged)
    {
        if (receivingInput) currentScrollSpeed = Math.Clamp(dragged, -scrollMaxSpeed, scrollMaxSpeed);
        else if (autoScrollTargetElementIndex is null) currentScrollSpeed = Slowed(currentScrollSpeed, scrollDeceleration * StepSeconds);

        float glided = Math.Abs(glide) < ShortestGlide ? glide : glide * GlideShare;
        glide -= glided;
        if (currentScrollSpeed + glided != 0) UpdateElementPositions(currentScrollSpeed + glided);
        SmoothSpeed();

        if (autoScrollTargetElementIndex is not { } target) return;
        bool hasArrived = currentScrollSpeed < AutoScrollEndSpeed && currentElementIndex >= target
            || currentScrollSpeed > -AutoScrollEndSpeed && currentElementIndex <= target;
        if (!hasArrived) return;
        (glide, currentScrollSpeed) = (currentScrollSpeed / GlideShare, 0); // no sudden stop
        EndAutoScroll();
    }

    private void UpdateElementPositions(float distance)
    {
        float before = ViewHeight, wanted = before - distance * MapMetrics.WorldUnit;
        MoveView(wanted, isManualScroll: true);
        if (ViewHeight != wanted) currentScrollSpeed = glide = 0; // an end of the map
        if (ViewHeight != before) onScrolling?.Invoke((before - ViewHeight) / MapMetrics.WorldUnit);
    }

    /// <summary>A critically damped spring pulls the speed to 0, never faster than a limit.</summary>
    private void SmoothSpeed()
    {
        const float Stiffness = 2 / autoScrollTime, MostStretch = autoScrollMaxSpeed * autoScrollTime;
        float stretch = Math.Clamp(currentScrollSpeed, -MostStretch, MostStretch), decay = MathF.Exp(-Stiffness * StepSeconds);
        float pull = (currentScrollVelocity + Stiffness * stretch) * StepSeconds;
        float smoothed = currentScrollSpeed - stretch + (stretch + pull) * decay;
        currentScrollVelocity = (currentScrollVelocity - Stiffness * pull) * decay;
        (currentScrollSpeed, currentScrollVelocity) = smoothed * currentScrollSpeed > 0 ? (smoothed, currentScrollVelocity) : (0, 0);
    }

    private static float Slowed(float speed, float by) => Math.Sign(speed) * Math.Max(0, Math.Abs(speed) - by);

    private void Halt()
    {
        currentScrollSpeed = currentScrollVelocity = glide = 0;
        EndAutoScroll();
    }

    private void EndAutoScroll()
    {
        Action? completed = OnAutoScrollCompleted;
        (autoScrollTargetElementIndex, OnAutoScrollCompleted) = (null, null);
        completed?.Invoke();
    }
}
