using Game.Ads;

namespace Game.UI;

/// <summary>A screen of its own: a title with a button that closes it, and below it a column that scrolls.
/// A subclass puts its parts into the column:
/// <code>
/// public StatisticsElements()
/// {
///     titleLabel.Text = KDRLocalization.Get(LocKey.KDR.STATISTICS);
///     Content = [Tabs = new KDRToggleGroup(asTabs: true), Table = new Column()];
/// }
/// </code></summary>
public abstract class ScreenElements : KDRMultiLayoutElementBase
{
    private readonly TextColumn column;

    protected ScreenElements()
    {
        isCovering = true;
        presentationParams = Presentations.Screen;
        Add(new Image { Anchor = Anchor.Fill, Tone = Tones.Surface, TakesInput = true });
        Element safe = Add(new KDRSafeAreaOffset(KDRSafeAreaOffset.OffsetOptions.All));
        safe.Add(new Column
        {
            Anchor = Anchor.Fill,
            Children =
            [
                bannerAd = new KDRBannerAd(),
                headerArea = new ScreenHeader(),
                new Column
                {
                    Align = Anchor.Top, StretchesAcross = false, Padding = new(Metrics.ScreenMargin, 0), FlexibleHeight = 0,
                    Children = [FixedColumn = new TextColumn()],
                },
                scrollRect = new ScrollView
                {
                    PreferredHeight = 0, FlexibleHeight = 1,
                    Content = new Column
                    {
                        Align = Anchor.Top, StretchesAcross = false,
                        Padding = new(Metrics.ScreenMargin, Metrics.ScreenMargin, Metrics.ScreenMargin, Metrics.ScreenTop),
                        Children = [column = new TextColumn()],
                    },
                    Children = [new ScrollFade { Tone = Tones.Surface }, new KDRFadingScrollbar()],
                },
            ],
        });
    }

    public ScreenHeader headerArea { get; }
    public Label titleLabel => headerArea.titleLabel;
    public KDRTMPButton doneButton => headerArea.doneButton;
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
