namespace Game.CardGame;

// A card flies from stack to stack, and slides when the cards of its stack move together or apart. A flight always ends
// at its goal; a slide gives way to whatever comes next.
public partial class KDRCard
{
    private const float SlideSeconds = 0.25f;
    private const int NUMBER_OF_TIMES_TO_SHAKE = 2;
    private const float SHAKE_DURATION = 0.175f;
    private const float SHAKE_DISTANCE_PHONE = 0.075f, SHAKE_DISTANCE_TABLET = 0.065f; // shares of the card's height
    private const float ShakeZ = 5, ShakeZStep = 0.1f; // in front of all stacks

    private const float LiftedShadowScale = 1.04f;
    private static readonly Vector3 LiftedShadowPlace = new(0, -0.04f, 0);

    private KDRTweenerBase? flight, slide, landing;
    private bool isReturning;
    private Vector3 takeOff; // where it lay before its flight

    /// <summary>On its way to another stack, or back from the player's hand.</summary>
    public bool IsMoving() => flight is { tweenCompleted: false };

    /// <summary>On its way to another stack.</summary>
    public bool IsChangingStack() => IsMoving() && !isReturning;

    /// <summary>Flies already, and no longer waits for its turn.</summary>
    public bool HasTakenOff() => IsMoving() && LocalPosition != takeOff;

    /// <summary>The player holds the card above the table.</summary>
    public bool isLifted { get; private set; }

    /// <summary>The card's shadow lies further away, until the card has landed.</summary>
    public void Lift() => SetHeight(1);

    /// <param name="flight">Moves the card, and is started here. Then the card settles in its stack, which may have changed meanwhile.</param>
    /// <param name="isReturning">It belongs where it flies to already.</param>
    public void Fly(KDRTweenerBase flight, bool isReturning = false)
    {
        StopSliding();
        (this.flight, this.isReturning, takeOff) = (flight, isReturning, LocalPosition);
        flight.onTweenCompleted += () => Slide(GetLocalPositionAfterAnimationCompletes());
        flight.Start();
        if (!isLifted) return;
        landing = new KDRGenericTweener(factor => SetHeight(1 - factor), flight.duration);
        landing.Start();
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

    /// <summary>The answer to a move that the rules refuse. The card ends where it belongs.</summary>
    /// <param name="bringToFront">Of its neighbours, and of the card below it if that one shakes too.</param>
    public void DoInvalidMoveShake(bool bringToFront = true)
    {
        StopSliding();
        LocalPosition = GetLocalPositionAfterAnimationCompletes();
        KDRCard below = myStack?[myStack.GetCardIndex(this) - 1] ?? this;
        if (bringToFront) LocalPosition = LocalPosition with { Z = Math.Min(below.LocalPosition.Z, ShakeZ) - ShakeZStep };

        float distance = (KDRUtil.IsDeviceTablet() ? SHAKE_DISTANCE_TABLET : SHAKE_DISTANCE_PHONE) * normalScale;
        slide = new KDRShakeTween(NUMBER_OF_TIMES_TO_SHAKE, new(distance, 0, 0), this, SHAKE_DURATION);
        slide.onTweenCompleted += () => LocalPosition = GetLocalPositionAfterAnimationCompletes();
        slide.Start();
    }

    private void PutDown()
    {
        landing?.Remove(tweenValueToEnd: false, callOnComplete: false);
        landing = null;
        SetHeight(0);
    }

    /// <param name="height">From 0 on the table to 1 in the player's hand.</param>
    private void SetHeight(float height)
    {
        isLifted = height > 0;
        shadow.LocalPosition = LiftedShadowPlace * height;
        shadow.Scale = 1 + (LiftedShadowScale - 1) * height;
    }

    private void StopSliding()
    {
        slide?.Remove(tweenValueToEnd: false, callOnComplete: false);
        slide = null;
    }
}
