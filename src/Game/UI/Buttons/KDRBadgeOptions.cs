namespace Game.UI;

/// <summary>A child of an element that says where badges sit on it.</summary>
public sealed class KDRBadgeOptions(KDRButtonBadgeOptions badgeOptions) : Node
{
    public KDRButtonBadgeOptions badgeOptions { get; } = badgeOptions;
}

/// <param name="badgeLocation">The point of the element.</param>
/// <param name="pivot">The point of the badge that lies there.</param>
public readonly record struct KDRButtonBadgeOptions(Anchor badgeLocation, PivotPreset pivot, Vector2 offset = default, float scale = 1)
{
    /// <summary>With its middle on the lower right corner.</summary>
    public KDRButtonBadgeOptions(Vector2 offset, float scale = 1) : this(Anchor.BottomRight, PivotPreset.MiddleCenter, offset, scale) { }
}
