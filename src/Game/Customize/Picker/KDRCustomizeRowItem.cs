/*
 * Draws a tile with a sunk ground, a grid of cells and a title over its lower edge, and passes the
 * tile's clicks and pointer state on to itemInRow. The owner fills cells and sets itemInRow after
 * construction; while that is null, the tile reacts with its colour alone.
 */
namespace Game.Customize;

/// <summary>A tile that holds the cells of one choice above its name. A click anywhere on it counts for the last cell.</summary>
public sealed class KDRCustomizeRowItem : Button
{
    public const float Edge = 25;

    private const float TitleHeight = 62;

    private readonly Box ground;
    private readonly Label title;

    public KDRCustomizeRowItem(CustomizationLayoutParams layout)
    {
        Children =
        [
            ground = new Box { Anchor = Anchor.Fill, Radius = Metrics.PictureCorner, Tone = Tones.Sunk },
            cells = new ChoiceGrid { Anchor = Anchor.Fill, Padding = new(Edge), Spacing = Edge, Columns = layout.columnCount, HeightOf = layout.HeightOf },
            title = new Label
            {
                Anchor = Anchor.FillBottom, Height = TitleHeight + Edge, Margins = new(Edge, 0), Style = Typography.RowTitle, Tone = Tones.Text, Align = Anchor.Centre,
            },
        ];
        Clicked = () => itemInRow?.OnPointerClick();
    }

    public ChoiceGrid cells { get; }

    public KDRCustomizeItem? itemInRow { get; set; }

    public string Title { set => title.Text = value; }

    /// <summary>
    /// One row of n cells has n + 1 edges across. At a width of 400 with 3 columns, each cell gets
    /// (400 - 4 * 25) / 3 = 100; below and above it come 62 + 2 * 25 = 112.
    /// </summary>
    public static float HeightOf(CustomizationLayoutParams layout, float width) =>
        layout.HeightOf((width - (layout.columnCount + 1) * Edge) / layout.columnCount) + TitleHeight + 2 * Edge;

    protected override void ShowState(ControlState state, bool instantly)
    {
        ground.Tone = Tones.Ground(state, Tones.Sunk);
        // Pressed counts as pointed at too, so pressing the tile doesn't end the pointing.
        itemInRow?.pointedAt?.Invoke(itemInRow, state is ControlState.Highlighted or ControlState.Pressed);
    }
}
