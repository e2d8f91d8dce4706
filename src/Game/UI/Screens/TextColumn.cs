namespace Game.UI;

/// <summary>A column of a good width for reading. In small windows texts are enlarged, and the column grows with them as far
/// as there is room.</summary>
public class TextColumn : Column
{
    private float bestWidth = Metrics.ListWidth;

    public TextColumn() => FlexibleWidth = 0;

    public float BestWidth { get => bestWidth; set => Set(ref bestWidth, value, Change.Size); }

    protected override Wish Measure(int axis) =>
        axis == 0 ? new(0, bestWidth * Stage.Shared<Fonts>().Enlargement) : base.Measure(axis);
}
