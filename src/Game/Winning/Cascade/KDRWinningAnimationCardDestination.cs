namespace Game.Winning;

/// <summary>The place of one card in a figure.</summary>
public sealed class KDRWinningAnimationCardDestination
{
    public required KDRCard card { get; init; }

    /// <summary>Whatever moves it, or a node above it, moves the card.</summary>
    public Node destination { get; } = new();

    public Vector3 position { get => destination.LocalPosition; set => destination.LocalPosition = value; }

    public Quaternion rotation { get => destination.LocalRotation; set => destination.LocalRotation = value; }

    /// <summary>Turns the card outwards.</summary>
    /// <param name="angleDeg">0 is the top; anticlockwise.</param>
    public void PlaceOnCircle(Vector2 center, float radius, float angleDeg)
    {
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(angleDeg + 90));
        position = new(center + new Vector2(cos, sin) * radius, position.Z);
        rotation = Angles.FromEuler(new(0, 0, angleDeg));
    }
}
