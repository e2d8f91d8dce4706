namespace Game.Winning;

/// <summary>A card that goes from place to place. Time that is left when it arrives belongs to its next way: so cards keep
/// their distances, whatever the frame rate does.</summary>
/// <param name="scale">What it shrinks to on its first way.</param>
/// <param name="depth">From its second way on. Before, it lies above or below the others of its pile as it did.</param>
internal sealed class CardOnPath(KDRCard card, float scale, float depth)
{
    private Vector2 start, goal = new(card.LocalPosition.X, card.LocalPosition.Y);
    private float passed = 1, duration = 1;
    private bool hasLeft;
    private int ways; // that it has begun

    /// <summary>The one that it goes to, or has reached.</summary>
    public int Corner { get; private set; }

    public bool HasArrived => passed >= duration;

    public Vector2 Place => Vector2.Lerp(start, goal, Math.Clamp(passed / duration, 0, 1));

    public void Go(int corner, Vector2 to, float seconds, float delay)
    {
        float left = passed - duration;
        ways++;
        (start, goal, Corner) = (Place, to, corner);
        (passed, duration) = (left - delay, seconds);
    }

    public void Leave(Vector2 to, float seconds) => (start, goal, passed, duration) = (Place, to, 0, seconds);

    public void Advance(float seconds) => passed += seconds;

    /// <summary>Brings the card to its place, once it has left.</summary>
    public void Show()
    {
        if (passed <= 0) return;
        if (!hasLeft) card.FlipToSideRotationOnly(KDRCard.Side.Front);
        hasLeft = true;
        card.LocalPosition = new(Place, ways > 1 ? depth : card.LocalPosition.Z);
        float size = ways > 1 ? scale : float.Lerp(1, scale, Math.Min(1, passed / duration));
        card.LocalScale = card.GetNormalScale() * new Vector3(size, size, 1);
    }
}
