namespace Game.UI;

/// <summary>A place on the canvas, or just beyond its edge. Combined values are corners.</summary>
[Flags]
public enum KDRAnchor
{
    Center = 1,
    Top = 2,
    Right = 4,
    Bottom = 8,
    Left = 16,
}
