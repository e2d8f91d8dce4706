namespace Game.Winning;

/// <summary>The place of one card in a figure.</summary>
public sealed class KDRWinningAnimationCardDestination
{
    public required KDRCard card { get; init; }

    public string name { get; init; } = "";

    /// <summary>As the figure is laid out, like the rotation and the scale. What moves it later moves the node.</summary>
    public Vector3 position { get; set; }

    public Quaternion rotation { get; set; } = Quaternion.Identity;

    public Vector3 scale { get; set; } = Vector3.One;

    /// <summary>Carries the card from the start of the animation on.</summary>
    public Node destination { get; } = new();

    /// <summary>Turns the card outwards, and keeps its depth.</summary>
    /// <param name="angleDeg">0 is the top; anticlockwise.</param>
    public KDRWinningAnimationCardDestination PlaceOnCircle(Vector2 center, float radius, float angleDeg)
    {
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(angleDeg + 90));
        position = new(center + new Vector2(cos, sin) * radius, position.Z);
        rotation = Angles.FromEuler(new(0, 0, angleDeg));
        return this;
    }

    /// <summary>Brings the node to the place.</summary>
    public void MoveNode() => (destination.LocalPosition, destination.LocalRotation, destination.LocalScale) = (position, rotation, scale);
}
