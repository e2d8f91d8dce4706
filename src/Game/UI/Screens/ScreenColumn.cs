namespace Game.UI;

/// <summary>As wide as the groups of its screen: over one column or both.</summary>
public sealed class ScreenColumn(GroupColumns groups) : Column
{
    protected override Wish Measure(int axis) => axis == 0 ? groups.WishOn(0) with { Flexible = 0 } : base.Measure(axis);
}
