namespace Game.UI;

/// <summary>A grid whose cells share the room that it has. With a number of columns it is filled row by row, else column by
/// column.</summary>
public sealed class KDRDynamicGridGroupLayout : Group
{
    public enum Corner { UpperLeft, UpperRight, LowerLeft, LowerRight }

    public Corner startCorner { get; set => Set(ref field, value, Change.Size); }

    public Vector2 spacing { get; set => Set(ref field, value, Change.Size); }

    /// <summary>0 for as many as it takes; one of the two has to be a number.</summary>
    public int columnConstraint { get; set => Set(ref field, value, Change.Size); } = 3;

    public int rowConstraint { get; set => Set(ref field, value, Change.Size); }

    /// <summary>-1 when there is no limit.</summary>
    public int maxNumElements => columnConstraint > 0 && rowConstraint > 0 ? columnConstraint * rowConstraint : -1;

    public int GetNumColumns() => CountLines(columnConstraint, rowConstraint);

    public int GetNumRows() => CountLines(rowConstraint, columnConstraint);

    public Vector2 CalculateCellSize() => new(CellLength(0), CellLength(1));

    /// <summary>All cells are equal, so each needs as much as the largest child.</summary>
    protected override Wish Measure(int axis)
    {
        (float least, float best) = (0, 0);
        for (int i = 0; i < Placed.Count; i++)
        {
            Wish wish = Placed[i].WishOn(axis);
            (least, best) = (Math.Max(least, wish.Min), Math.Max(best, wish.Preferred));
        }
        return new(least * Cells(axis) + Gaps(axis), best * Cells(axis) + Gaps(axis));
    }

    protected override void Arrange(int axis)
    {
        (int columns, int rows, float length) = (GetNumColumns(), GetNumRows(), CellLength(axis));
        for (int i = 0; i < Placed.Count; i++)
        {
            (int column, int row) = columnConstraint > 0 ? (i % columns, i / columns) : (i / rows, i % rows);
            if (startCorner is Corner.UpperRight or Corner.LowerRight) column = columns - 1 - column;
            if (startCorner is Corner.LowerLeft or Corner.LowerRight) row = rows - 1 - row;
            float step = length + spacing[axis];
            Place(Placed[i], axis, axis == 0 ? Padding.Left + step * column : Height - Padding.Top - step * row - length, length);
        }
    }

    private int CountLines(int own, int other) => own > 0 ? Math.Min(own, Placed.Count)
        : other > 0 ? (Placed.Count + other - 1) / other
        : throw new InvalidOperationException($"'{Name}' has neither a number of columns nor one of rows");

    private int Cells(int axis) => Math.Max(1, axis == 0 ? GetNumColumns() : GetNumRows());

    private float Gaps(int axis) => (axis == 0 ? Padding.Left + Padding.Right : Padding.Bottom + Padding.Top) + spacing[axis] * (Cells(axis) - 1);

    private float CellLength(int axis) => MathF.Ceiling((SizeOn(axis) - Gaps(axis)) / Cells(axis));
}
