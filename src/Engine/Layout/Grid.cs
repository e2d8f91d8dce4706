/*
 * Measures and places equal cells, whatever the children themselves wish. The number of rows
 * follows from the columns that the width holds, so the height wish and the placing both read
 * Width first.
 */
using System.Numerics;
using Engine.Scene;

namespace Engine.Layout;

/// <summary>Cells of one size, filled row by row from the top left.</summary>
public class Grid : Group
{
    private Vector2 cell = new(100), spacing;
    private int columns;

    public Vector2 Cell { get => cell; set => Set(ref cell, value, Change.Size); }

    public Vector2 Spacing { get => spacing; set => Set(ref spacing, value, Change.Size); }

    /// <summary>0 takes as many as fit.</summary>
    public int Columns { get => columns; set => Set(ref columns, value, Change.Size); }

    protected override Wish Measure(int axis)
    {
        if (axis == 0)
        {
            // Without a fixed count, one column is the least and a single row of all children is
            // preferred.
            int wanted = columns > 0 ? columns : Math.Max(1, Placed.Count);
            return new(Length(0, columns > 0 ? columns : 1), Length(0, wanted));
        }
        int perRow = ColumnsIn(Width);
        // Rounds up: 7 children at 3 per row give (7 + 2) / 3 = 3 rows.
        return new(Length(1, (Placed.Count + perRow - 1) / perRow));
    }

    protected override void Arrange(int axis)
    {
        int perRow = ColumnsIn(Width);
        int rows = (Placed.Count + perRow - 1) / perRow;
        float unused = axis == 0
            ? Width - Length(0, Math.Min(perRow, Math.Max(1, Placed.Count)))
            : Height - Length(1, rows);
        for (int i = 0; i < Placed.Count; i++)
        {
            float start = axis == 0
                ? Padding.Left + unused * Align.Middle.X + i % perRow * (cell.X + spacing.X)
                : Height - Padding.Top - unused * (1 - Align.Middle.Y) - i / perRow * (cell.Y + spacing.Y) - cell.Y;
            Place(Placed[i], axis, start, cell[axis]);
        }
    }

    /// <summary>
    /// The last column has no spacing after it, so one is added first: width 320 without padding,
    /// cells of 100 and spacing 10 give 330 / 110 = 3. The small extra absorbs rounding.
    /// </summary>
    private int ColumnsIn(float width) => columns > 0 ? columns
        : Math.Max(1, (int)((width - Padding.Both(0) + spacing.X + 0.001f) / (cell.X + spacing.X)));

    private float Length(int axis, int cells) => Padding.Both(axis) + Math.Max(0, cells * (cell[axis] + spacing[axis]) - spacing[axis]);
}
