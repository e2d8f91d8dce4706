/*
 * Builds all its parts once, in the constructor, and afterwards only recolours and rearranges
 * them. FitToWindow chooses between two layouts: one row that holds progress, name and time side
 * by side, or a name row with a facts row below it on the subheader. It must be called again when
 * the window's orientation or its covered edges change, because nothing here watches them.
 */
namespace Game.LevelMap;

/// <summary>The event's name between the player's progress and the time left; in an upright window those two stand below it.</summary>
public sealed class MapHeader : Element
{
    private const float NameShare = 0.3f; // of a wide header

    private readonly Box headerImage, subheaderImage, dividerImage;
    private readonly Element nameRow, factsRow;

    public MapHeader()
    {
        (Anchor, TakesInput) = (Anchor.FillTop, true);
        headerImage = Add(new Box { Anchor = Anchor.Fill });
        subheaderImage = Add(new Box { Anchor = Anchor.FillBottom, Height = MapMetrics.SubheaderHeight });
        dividerImage = subheaderImage.Add(new Box { Anchor = Anchor.FillTop, Height = Metrics.LineWidth });
        nameRow = Add(new Element { Anchor = Anchor.FillBottom });
        sagaMapNameText = nameRow.Add(new Label { Style = Typography.ScreenTitle, Tone = Tones.OnFelt, Align = Anchor.Centre });
        factsRow = Add(new Element
        {
            Anchor = Anchor.FillBottom,
            Children =
            [
                progressionElement = new KDRSagaMapProgressionElement(),
                timeLeft = new Row
                {
                    Align = Anchor.Right, Spacing = Metrics.RowInset,
                    Children =
                    [
                        new Icon { Art = "icons/clock", Size = new(Metrics.Icon), Tone = Tones.OnFelt },
                        textCountdownTimer = new Label { Style = Typography.RowTitle, Tone = Tones.OnFelt },
                    ],
                },
            ],
        });
    }

    public Label sagaMapNameText { get; }
    public Label textCountdownTimer { get; }
    public KDRSagaMapProgressionElement progressionElement { get; }

    private Row timeLeft { get; }

    public void UpdateElementTheming(KDREventsHubSagaMapScreenThemeConfig theme)
    {
        (headerImage.Color, subheaderImage.Color, dividerImage.Color) = (theme.headerColor, theme.subHeaderColor, theme.dividerColor);
        // Only the track follows the theme; the filled part keeps the gold it was made with.
        progressionElement.sliderXP.TrackTone = new(theme.progressionBarColor, theme.progressionBarColor);
    }

    /// <summary>
    /// The covered strip at the top is added to the height, and both rows are placed from the
    /// bottom edge, so the texts stay clear of it.
    /// </summary>
    public void FitToWindow(Insets covered)
    {
        // The divider is a child of the subheader and comes and goes with it.
        bool isUpright = subheaderImage.Active = KDRUIManager.isPortrait;
        // The share of the width at which the progress ends. In a wide header it is (1 - 0.3) / 2
        // = 0.35, so the name gets 0.35 to 0.65 and the time 0.65 to 1.
        float below = isUpright ? MapMetrics.SubheaderHeight : 0, side = isUpright ? 0.64f : (1 - NameShare) / 2;
        (float left, float right) = (covered.Left + Metrics.RowPadding, covered.Right + Metrics.RowPadding);
        Height = covered.Top + MapMetrics.HeaderHeight + below;
        // The name's row begins above the subheader, if there is one, and is as high as the header
        // proper. In a wide window it covers the same strip as the facts row.
        nameRow.Inset = new(left, below, right, -below - MapMetrics.HeaderHeight);
        factsRow.Inset = new(left, 0, right, isUpright ? -below : -MapMetrics.HeaderHeight);
        Span(sagaMapNameText, isUpright ? 0 : side, isUpright ? 1 : 1 - side);
        Span(progressionElement, 0, side);
        Span(timeLeft, isUpright ? side : 1 - side, 1);
    }

    /// <summary>
    /// Takes shares of the parent's width, from 0 to 1, over its full height.
    /// </summary>
    private static void Span(Element part, float from, float to) => part.Anchor = new(new(from, 0), new(to, 1));
}
