/*
 * Measure and Arrange both choose between row and column through IsStacked, so the height wished
 * for belongs to the arrangement that follows; as that choice compares with Width, the width must
 * be settled before the height is measured.
 */
namespace Game.UI;

/// <summary>Children side by side, each as wide as it wishes and a share of what is left; or one below the other, where they would
/// be squeezed.</summary>
public sealed class StackingRow : Group
{
    private float spacing;

    public float Spacing { get => spacing; set => Set(ref spacing, value, Change.Size); }

    private float Gaps => spacing * Math.Max(0, Placed.Count - 1);

    private float Wanted => Placed.Sum(child => child.WishOn(0).Preferred) + Gaps;

    private bool IsStacked => Wanted > Width;

    protected override Wish Measure(int axis)
    {
        if (Placed.Count == 0) return default;
        // The widest child alone sets the minimum, because the row can stack when it gets less
        // than Wanted.
        if (axis == 0) return new(Placed.Max(child => child.WishOn(0).Min), Wanted);
        return new(IsStacked ? Placed.Sum(child => child.WishOn(1).Preferred) + Gaps : Placed.Max(child => child.WishOn(1).Preferred));
    }

    protected override void Arrange(int axis)
    {
        bool isStacked = IsStacked;
        // Two children of 100 and 200 with a spacing of 20 want 320; in a width of 500 each gets
        // (500 - 320) / 2 = 90 more.
        float share = (Width - Wanted) / Math.Max(1, Placed.Count);
        float place = axis == 0 ? 0 : Height;
        foreach (Element child in Placed)
        {
            float length = child.WishOn(axis).Preferred;
            if (axis == 0 && isStacked) Place(child, axis, 0, Width);
            else if (axis == 0)
            {
                Place(child, axis, place, length + share);
                place += length + share + spacing;
            }
            else if (isStacked)
            {
                Place(child, axis, place - length, length);
                place -= length + spacing;
            }
            else Place(child, axis, 0, Height);
        }
    }
}
