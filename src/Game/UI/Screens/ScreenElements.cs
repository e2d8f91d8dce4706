namespace Game.UI;

/// <summary>A screen with groups that scroll below its title. A subclass only says which groups there are:
/// <code>
/// public StatisticsElements()
/// {
///     titleLabel.Text = KDRLocalization.Get(LocKey.KDR.STATISTICS);
///     FixedColumn.Add(Tabs = new KDRToggleGroup(asTabs: true));
///     Content = [Games = new Column(), Records = new Column()];
/// }
/// </code></summary>
public abstract class ScreenElements : FullScreenElements
{
    private readonly Column fixedPlace, scrolled;
    private float side = Metrics.ScreenSide;
    private bool hasStayingGroup;

    protected ScreenElements()
    {
        Groups = new GroupColumns { Spacing = Metrics.RowGap };
        fixedPlace = Body.Add(new Column
        {
            Align = Anchor.Top, StretchesAcross = false, FlexibleHeight = 0,
            Children = [FixedColumn = new ScreenColumn(Groups)],
        });
        scrolled = new Column
        {
            Align = Anchor.Top, StretchesAcross = false,
            Children = [ContentColumn = new ScreenColumn(Groups) { Children = [Groups] }],
        };
        scrollRect = Body.Add(new FittingScrollView(scrolled, barStays: false));
        Fit(onPanel: false);
    }

    public ScrollView scrollRect { get; }

    /// <summary>The groups, from top to bottom.</summary>
    protected IReadOnlyList<Node> Content
    {
        init
        {
            foreach (Node group in value) Groups.Add(group);
        }
    }

    protected GroupColumns Groups { get; }

    /// <summary>All that scrolls: what is added before or after the groups spans both columns.</summary>
    protected Column ContentColumn { get; }

    /// <summary>Between the title and what scrolls.</summary>
    protected Column FixedColumn { get; }

    /// <summary>A last group that stays where it is while the others scroll: beside them, or below them in a narrow window.</summary>
    protected Element StayingGroup
    {
        init
        {
            hasStayingGroup = true;
            side = Metrics.FrameRoom;
            var groups = new GroupColumns
            {
                FlexibleHeight = 1, Spacing = Metrics.RowGap, Padding = new(Metrics.ScreenSide, 0, Metrics.ScreenSide, Metrics.TitleTop),
                Children = [new Column { FlexibleHeight = 1, Padding = new(-Metrics.FrameRoom, 0), Children = [fixedPlace, scrollRect] }, value],
            };
            Body.Add(new Column { Align = Anchor.Top, StretchesAcross = false, FlexibleHeight = 1, Children = [groups] });
        }
    }

    /// <summary>The first group has a title of its own, which needs less room above it.</summary>
    protected bool BeginsWithTitle { get; set; }

    /// <summary>There is too little to fill a window.</summary>
    protected virtual bool HasFewRows => !hasStayingGroup && Groups.OpenHeight < Metrics.FewRowsHeight;

    public override void FitToContent() => Fit(onPanel: HasFewRows);

    private void Fit(bool onPanel)
    {
        LieOnPanel(onPanel);
        Groups.IsSingle = onPanel;
        (scrollRect.PreferredHeight, scrollRect.FlexibleHeight) = onPanel ? (-1, 0) : (0, 1);
        bool hasTabs = FixedColumn.Children.Count > 0;
        fixedPlace.Padding = new(side, 0, side, hasTabs && !hasStayingGroup ? Metrics.TitleTop : 0);
        float above = hasTabs ? Metrics.BelowTabs : hasStayingGroup ? 0 : BeginsWithTitle ? Metrics.TitleTop : Metrics.ScreenMargin;
        scrolled.Padding = new(side, onPanel ? 0 : Metrics.ScreenMargin, side, above);
    }
}
