namespace Game.Customize;

/// <summary>A tile that holds the cells of one choice above its name. A click anywhere on it counts for the last cell.</summary>
public sealed class KDRCustomizeRowItem : Button
{
    private const float Edge = 28, CellGap = 16, TitleHeight = 84;

    private readonly Box ground;
    private readonly Label title;

    public KDRCustomizeRowItem()
    {
        Children =
        [
            ground = new Box { Anchor = Anchor.Fill, Radius = Metrics.PictureCorner, Tone = Tones.Sunk },
            cells = new Grid { Anchor = Anchor.Fill, Align = Anchor.Top, Padding = new(Edge), Spacing = new(CellGap) },
            title = new Label
            {
                Anchor = Anchor.FillBottom, Height = TitleHeight + Edge, Margins = new(Edge, 0), Style = Typography.RowTitle, Tone = Tones.Text, Align = Anchor.Centre,
            },
        ];
        Clicked = () => itemInRow?.OnPointerClick();
    }

    public Grid cells { get; }

    public KDRCustomizeItem? itemInRow { get; set; }

    public string Title { set => title.Text = value; }

    public static Vector2 SizeFor(CustomizationLayoutParams layout) =>
        new Vector2(layout.columnCount * (layout.gridCellSize.X + CellGap) - CellGap, layout.gridCellSize.Y + TitleHeight) + new Vector2(2 * Edge);

    protected override void ShowState(ControlState state, bool instantly) => ground.Tone = Tones.Ground(state, Tones.Sunk);
}
