namespace Game.UI;

/// <summary>Something of the world that stands at a point of the window, at its own depth.</summary>
public sealed class KDRAnchorWorldObjectToScreen(Camera cameraReference) : Node
{
    /// <summary>From (0, 0) at the window's lower left to (1, 1).</summary>
    public Vector2 position { get; set; }

    /// <summary>In pixels.</summary>
    public Vector2 offset { get; set; }

    public void PositionElement()
    {
        float depth = WorldPosition.Z;
        Vector3 point = new(position * Stage.WindowSize + offset, depth - cameraReference.WorldPosition.Z);
        WorldPosition = cameraReference.ScreenToWorld(point) with { Z = depth };
    }

    protected override void Enabled()
    {
        Stage.Resized += PositionElement;
        PositionElement();
    }

    protected override void Disabled() => Stage.Resized -= PositionElement;
}
