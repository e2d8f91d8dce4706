/*
 * Draws one earned badge of the badge book as a tile: the badge itself, the event's name and its
 * start date. The base class fixes the size and frame and leaves the content to Init and SetLarge.
 * KDREventsRewardCollectionElements keeps its tiles and fills them again for other entries,
 * calling SetLarge before Init, so neither may rely on the other having run.
 */
namespace Game.Events;

/// <summary>A tile of the badge book.</summary>
public abstract class KDREventsRewardCollectionRewardBase : Box
{
    public static readonly Vector2 TileSize = new(512, 572);

    /// <summary>Of a tile that has few beside it.</summary>
    public const float LargeScale = 1.5f;

    protected KDREventsRewardCollectionRewardBase()
    {
        (Radius, BorderWidth) = (Metrics.GroupCorner, Metrics.LineWidth);
        (this.Tone, this.BorderTone) = (Tones.Raised, Tones.Line);
    }

    /// <summary>
    /// Runs again whenever a spare tile is reused, so it must overwrite everything that the last
    /// entry set.
    /// </summary>
    public abstract void Init(KDREventsRewardCollectionData entry);

    public abstract void SetLarge(bool isLarge);
}

public class KDREventsRewardCollectionBadgeReward : KDREventsRewardCollectionRewardBase
{
    protected const float BadgeSize = 380;

    public KDREventsRewardCollectionBadgeReward() : this(new(BadgeSize)) { }

    protected KDREventsRewardCollectionBadgeReward(KDREventHubBadgeWidget badge)
    {
        badgeWidget = badge;
        Add(new Column
        {
            Anchor = Anchor.Fill, Padding = new(Metrics.RowGap, Metrics.RowGap, Metrics.RowGap, 0),
            Children =
            [
                new Element { FlexibleHeight = 1, Children = [badge] },
                eventNameText = new Label { Style = Typography.RowTitle, Tone = Tones.Text, Align = Anchor.Centre },
                dateText = new Label { Style = Typography.Caption, Tone = Tones.TextSoft, Align = Anchor.Centre },
            ],
        });
    }

    public KDREventHubBadgeWidget badgeWidget { get; }

    public Label eventNameText { get; }

    public Label dateText { get; }

    public override void Init(KDREventsRewardCollectionData entry)
    {
        // The pattern needs both the flag and a badge that isn't null; otherwise it returns before
        // any child is touched.
        if (entry.rewards is not { hasBadgeReward: true, badgeReward: { } badge }) return;
        (KDRIEventDefinition definition, KDRIEventRewardsStatus status) = (entry.eventDefinition, entry.rewardsStatus);
        badgeWidget.SetEvent(badge.GetBadgeSprite(definition, status), badge.GetBadgeBorderSprite(definition, status),
            badge.GetBadgeColor(definition, status), badge.GetBadgeBorderColor(definition, status), $"{entry.startTime.Year}");
        // Set for false too, since a reused tile may still bear the mark of another badge.
        badgeWidget.SetNewlyEarned(status.IsNewlyEarned());
        eventNameText.Text = definition.GetEventName().Get();
        dateText.Text = KDRUtil.GetCultureAppropriateDateTimeString(entry.startTime);
    }

    public override void SetLarge(bool isLarge)
    {
        // At 1.5 the badge of 380 grows to 570, in a tile that is then 768 wide.
        badgeWidget.Scale = isLarge ? LargeScale : 1;
        (eventNameText.Style, dateText.Style) = isLarge ? (Typography.ScreenTitle, Typography.RowValue) : (Typography.RowTitle, Typography.Caption);
    }
}
