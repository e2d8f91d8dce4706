namespace Game.UI;

/// <summary>A screen with a column that scrolls below its title. A subclass puts its parts into it:
/// <code>
/// public StatisticsElements()
/// {
///     titleLabel.Text = KDRLocalization.Get(LocKey.KDR.STATISTICS);
///     Content = [Tabs = new KDRToggleGroup(asTabs: true), Table = new Column()];
/// }
/// </code></summary>
public abstract class ScreenElements : FullScreenElements
{
    private readonly TextColumn column;

    protected ScreenElements()
    {
        Body.Add(new Column
        {
            Align = Anchor.Top, StretchesAcross = false, Padding = new(Metrics.ScreenMargin, 0), FlexibleHeight = 0,
            Children = [FixedColumn = new TextColumn()],
        });
        scrollRect = Body.Add(new ScrollView
        {
            PreferredHeight = 0, FlexibleHeight = 1,
            Content = new Column
            {
                Align = Anchor.Top, StretchesAcross = false,
                Padding = new(Metrics.ScreenMargin, Metrics.ScreenMargin, Metrics.ScreenMargin, Metrics.ScreenTop),
                Children = [column = new TextColumn()],
            },
            Children = [new ScrollFade { Tone = Tones.Surface }, new KDRFadingScrollbar()],
        });
    }

    public ScrollView scrollRect { get; }

    /// <summary>What scrolls, from top to bottom.</summary>
    protected IReadOnlyList<Node> Content
    {
        init
        {
            foreach (Node part in value) column.Add(part);
        }
    }

    protected TextColumn ContentColumn => column;

    /// <summary>Between the title and what scrolls.</summary>
    protected Column FixedColumn { get; }
}
