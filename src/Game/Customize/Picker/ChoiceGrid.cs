namespace Game.Customize;

/// <summary>Pictures in rows, which are as wide as the grid: the pictures grow or shrink a little for it.</summary>
public sealed class ChoiceGrid : Group
{
    private const float BestWidth = 240; // of one column

    private float spacing = 32;
    private int columns, span = 1;

    public float Spacing { get => spacing; set => Set(ref spacing, value, Change.Size); }

    /// <summary>0 takes as many as fit.</summary>
    public int Columns { get => columns; set => Set(ref columns, value, Change.Size); }

    /// <summary>So many columns belong to each picture.</summary>
    public int Span { get => span; set => Set(ref span, value, Change.Size); }

    /// <summary>The height of a picture of a width.</summary>
    public Func<float, float> HeightOf { get; set; } = width => width;

    private int PerRow => columns > 0 ? columns
        : Math.Max(1, (int)MathF.Round((Room + spacing) / (BestWidth * Stage.Shared<Fonts>().Enlargement + spacing) / span));

    private float Room => Width - Padding.Left - Padding.Right;

    protected override Wish Measure(int axis)
    {
        if (axis == 0) return new(0);
        int rows = (Placed.Count + PerRow - 1) / PerRow;
        return new(Padding.Top + Padding.Bottom + Math.Max(0, rows * (HeightOf(CellWidth(PerRow)) + spacing) - spacing));
    }

    protected override void Arrange(int axis)
    {
        int perRow = PerRow;
        float width = CellWidth(perRow), height = HeightOf(width);
        for (int i = 0; i < Placed.Count; i++)
        {
            if (axis == 0) Place(Placed[i], 0, Padding.Left + i % perRow * (width + spacing), width);
            else Place(Placed[i], 1, Height - Padding.Top - i / perRow * (height + spacing) - height, height);
        }
    }

    private float CellWidth(int perRow) => (Room - (perRow - 1) * spacing) / perRow;
}
