/*
 * Builds a leaderboard row from a gold background and three columns, and switches its look and its
 * way of showing the name. The middle column stacks a text label and an alias picture in the same
 * space. SetEntryName picks one of the two, while SetHiglighted colours both, so the calls can
 * come in either order.
 */
namespace Game.Competition;

/// <summary>One line of a leaderboard: rank, name and value.</summary>
public sealed class KDRLeaderboardEntryElements : Element
{
    public const float RowHeight = 120, NameWidth = 720;

    private const float RankWidth = 120;

    private static readonly KDRStateColors textColors = new(Tones.Text, Tones.GoldText, Tones.DisabledText);

    private readonly Box highlightedBackground;
    private readonly KDRWinningDealLeaderboardAliasRenderer aliasRenderer;

    public KDRLeaderboardEntryElements()
    {
        PreferredHeight = RowHeight;
        highlightedBackground = Add(new Box { Anchor = Anchor.Fill, Radius = Metrics.SegmentCorner, Tone = Tones.GoldField });
        Add(new Row
        {
            Anchor = Anchor.Fill, Align = Anchor.Left, Padding = new(Metrics.RowPadding, 0), Spacing = Metrics.TextGap,
            Children =
            [
                leftLabel = new Label { Style = Typography.RowValue, PreferredWidth = RankWidth },
                new Element
                {
                    PreferredWidth = 0, FlexibleWidth = 1, PreferredHeight = RowHeight,
                    Children =
                    [
                        middleLabel = new Label { Anchor = Anchor.Fill, Style = Typography.RowTitle, Align = Anchor.Left, ReadsTags = false },
                        aliasRenderer = new KDRWinningDealLeaderboardAliasRenderer { Anchor = Anchor.Left },
                    ],
                },
                rightLabel = new Label { Style = Typography.StatValue, Align = Anchor.Right },
            ],
        });
    }

    public Label leftLabel { get; }

    /// <summary>Holds the name also while its picture is shown instead.</summary>
    public Label middleLabel { get; }

    public Label rightLabel { get; }

    /// <summary>
    /// The background's visibility is the state itself; there is no separate flag to keep in step.
    /// </summary>
    public bool isHighlighted => highlightedBackground.Active;

    public void SetHiglighted(bool highlighted)
    {
        highlightedBackground.Active = highlighted;
        Tone tone = highlighted ? textColors.highlightedColor : textColors.normalColor;
        // Only the rank differs from the other columns: in a plain row it is softer than the name
        // and value, in a highlighted one it shares their tone.
        leftLabel.Tone = highlighted ? tone : Tones.TextSoft;
        middleLabel.Tone = tone;
        middleLabel.Style = highlighted ? Typography.StatValue : Typography.RowTitle;
        aliasRenderer.Tone = tone;
        rightLabel.Tone = tone;
    }

    public void SetEntryName(string name, KDRNativeTextAtlas? atlas)
    {
        (middleLabel.Text, middleLabel.Active, aliasRenderer.Active) = (name, atlas is null, false);
        // With an atlas the label is already hidden, so a name that the atlas lacks leaves the
        // column blank and only the log tells of it. The label still holds the text.
        if (atlas is not null && !aliasRenderer.Show(name, atlas))
            KDRLogger.LogWarning($"The leaderboard username alias atlas does not contain expected sprite: {name}");
    }
}
