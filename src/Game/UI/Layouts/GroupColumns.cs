namespace Game.UI;

/// <summary>The groups of a screen, in their order. In a wide window they stand in two columns, each below the column that
/// is shorter so far. A flexible group takes what its column has left.</summary>
public sealed class GroupColumns : Group
{
    private const float WideWindow = 1.4f;

    private readonly List<int> sides = [];
    private float columnWidth = Metrics.ListWidth, spacing;
    private bool isSingle;

    public float ColumnWidth { get => columnWidth; set => Set(ref columnWidth, value, Change.Size); }

    public float Spacing { get => spacing; set => Set(ref spacing, value, Change.Size); }

    /// <summary>One column in every window.</summary>
    public bool IsSingle { get => isSingle; set => Set(ref isSingle, value, Change.Size); }

    /// <summary>Of all groups together, with those unfolded that can be folded.</summary>
    public float OpenHeight => Placed.Sum(OpenHeightOf) + Math.Max(0, Placed.Count - 1) * spacing;

    /// <summary>Two columns have room.</summary>
    public static bool IsWindowWide => Stage.Current.WindowSize.X >= WideWindow * Stage.Current.WindowSize.Y;

    public bool AreBesideEachOther => Columns > 1;

    private int Columns => !isSingle && Placed.Count > 1 && IsWindowWide ? 2 : 1;

    protected override Wish Measure(int axis)
    {
        if (axis == 0)
        {
            float columns = Columns * columnWidth * Stage.Shared<Fonts>().Enlargement + (Columns - 1) * Metrics.ColumnGap;
            return new(0, columns + Padding.Left + Padding.Right);
        }
        ChooseSides();
        return new(Math.Max(HeightOf(0).Length, HeightOf(1).Length) + Padding.Top + Padding.Bottom);
    }

    protected override void Arrange(int axis)
    {
        if (axis == 0)
        {
            ArrangeAcross();
            return;
        }
        ChooseSides(); // a height may be read first, right after a group has come or gone
        for (int side = 0; side < Columns; side++) ArrangeColumn(side);
    }

    private void ArrangeAcross()
    {
        float width = (Width - Padding.Left - Padding.Right - (Columns - 1) * Metrics.ColumnGap) / Columns;
        for (int i = 0; i < Placed.Count; i++) Place(Placed[i], 0, Padding.Left, width);
        ChooseSides(); // heights follow from the width, which is known now
        for (int i = 0; i < Placed.Count; i++) Place(Placed[i], 0, Padding.Left + sides[i] * (width + Metrics.ColumnGap), width);
    }

    private void ArrangeColumn(int side)
    {
        (float length, float flexible) = HeightOf(side);
        float place = Height - Padding.Top, left = Math.Max(0, place - Padding.Bottom - length);
        for (int i = 0; i < Placed.Count; i++)
        {
            if (sides[i] != side) continue;
            Wish wish = Placed[i].WishOn(1);
            float height = wish.Preferred + (flexible > 0 ? left * wish.Flexible / flexible : 0);
            Place(Placed[i], 1, place - height, height);
            place -= height + spacing;
        }
    }

    /// <summary>Folded groups count as open, so that nothing changes sides.</summary>
    private void ChooseSides()
    {
        sides.Clear();
        (float left, float right) = (0, 0);
        for (int i = 0; i < Placed.Count; i++)
        {
            bool isLeft = Columns == 1 || left <= right;
            sides.Add(isLeft ? 0 : 1);
            (isLeft ? ref left : ref right) += OpenHeightOf(Placed[i]) + spacing;
        }
    }

    private (float Length, float Flexible) HeightOf(int side)
    {
        (float length, float flexible) = (-spacing, 0);
        for (int i = 0; i < Placed.Count; i++)
        {
            if (sides[i] != side) continue;
            Wish wish = Placed[i].WishOn(1);
            (length, flexible) = (length + wish.Preferred + spacing, flexible + wish.Flexible);
        }
        return (Math.Max(0, length), flexible);
    }

    private static float OpenHeightOf(Element group) => group is ListSection section ? section.OpenHeight : group.WishOn(1).Preferred;
}
