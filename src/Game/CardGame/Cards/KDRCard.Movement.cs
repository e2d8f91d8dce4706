namespace Game.CardGame;

// A card flies from stack to stack, and slides when the cards of its stack move together or apart. A flight always ends
// at its goal; a slide gives way to whatever comes next.
public partial class KDRCard
{
    private const float SlideSeconds = 0.25f;

    private KDRTweenerBase? flight, slide;

    /// <summary>On its way to another stack.</summary>
    public bool IsMoving() => flight is { tweenCompleted: false };

    /// <param name="flight">Moves the card, and is started here.</param>
    public void Fly(KDRTweenerBase flight)
    {
        StopSliding();
        this.flight = flight;
        flight.Start();
    }

    /// <summary>Goes to its place within the stack, unless it is flying: then it settles when it lands.</summary>
    public void Slide(Vector3 slot)
    {
        if (IsMoving()) return;
        StopSliding();
        Vector3 from = LocalPosition with { Z = slot.Z };
        if (Vector3.DistanceSquared(from, slot) < 1e-4f)
        {
            LocalPosition = slot;
            return;
        }
        slide = new KDRPositionTweener(from, slot, this, tweenInWorldSpace: false, SlideSeconds, easing: TweenEasing.CubeOut);
        slide.Start();
    }

    private void StopSliding()
    {
        slide?.Remove(tweenValueToEnd: false, callOnComplete: false);
        slide = null;
    }
}
