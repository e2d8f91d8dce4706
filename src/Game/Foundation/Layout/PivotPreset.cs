namespace Game.Foundation;

/// <summary>A corner, the middle of an edge, or the middle of an element.</summary>
public enum PivotPreset
{
    TopLeft, TopCenter, TopRight,
    MiddleLeft, MiddleCenter, MiddleRight,
    BottomLeft, BottomCenter, BottomRight,
}
