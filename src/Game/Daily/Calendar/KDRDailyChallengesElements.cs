/*
 * Builds the screen as one tree of cards in the constructor and exposes the parts that others fill
 * or listen to. The parts are assigned inside the tree expression itself, so the click handlers
 * are attached after it. Clicks on the arrows go to Turn, which either calls the matching month
 * callback or explains the refusal, and drags over the calendar reach the same handlers.
 * FitToWindow then adapts the details to the arrangement of the groups.
 */
using static Game.Daily.DailyPieces;

namespace Game.Daily;

/// <summary>The month, and beside or below it the selected day, the way to the trophy, and the reminders.</summary>
public sealed partial class KDRDailyChallengesElements : ScreenElements
{
    private const float PictureHeight = 400;

    private readonly KDRThemedDailyChallengeUI themedElements;
    private readonly Label headerLabel;

    public KDRDailyChallengesElements()
    {
        titleLabel.Text = KDRLocalization.Get(LocKey.KDR.DAILY_CHALLENGES);
        doneButton.Text = KDRLocalization.Get(LocKey.KDR.DONE);
        helpButton = headerArea.AddHelpButton();
        // Declared ahead because it is assigned within the tree and needed again below it.
        Box trophies;
        Content =
        [
            Card(new Column
            {
                Children =
                [
                    themedElements = new() { PreferredHeight = PictureHeight, TopCorner = Metrics.GroupCorner },
                    new Column
                    {
                        Padding = new(Metrics.RowPadding, Metrics.RowGap), Spacing = Metrics.RowInset,
                        Children =
                        [
                            Pager(previousMonthButton = IconButton("previous"), headerLabel = Title(), nextMonthButton = IconButton("next")),
                            calendar = new() { TakesInput = true, Dragged = OnCalendarDrag, DragEnded = _ => changedMonthOnDrag = false },
                        ],
                    },
                ],
            }),
            Card(details = new()),
            trophies = Card(trophyMeter = new(hasTrophyRoomButton: true)),
            Card(new Row
            {
                Align = Anchor.Centre, Padding = new(Metrics.RowPadding, Metrics.RowGap), Spacing = Metrics.RowSpacing,
                Children =
                [
                    new Icon { Art = "icons/reminder", Size = new(Metrics.Icon), Tone = Tones.TextSoft },
                    new Label { Text = KDRLocalization.Get(LocKey.KDR.DAILY_CHALLENGE_NOTIFICATIONS), Style = Typography.RowTitle, Tone = Tones.Text, FlexibleWidth = 1 },
                    notificationsToggle = new Switch(),
                ],
            }),
        ];
        trophies.FlexibleHeight = 1; // both columns end together
        // The callback is read at the click, not here, so it can be set or changed after
        // construction. The button's text of refusal differs for each direction.
        previousMonthButton.Clicked = () => Turn(previousMonthButton, previousMonthButtonCallback, LocKey.KDR.DAILY_CHALLENGE_NO_PAST_MONTH);
        nextMonthButton.Clicked = () => Turn(nextMonthButton, nextMonthButtonCallback, LocKey.KDR.DAILY_CHALLENGE_NO_FUTURE_MONTH);
        FitToWindow();
    }

    public KDRTMPButton helpButton { get; }
    public KDRTMPButton previousMonthButton { get; }
    public KDRTMPButton nextMonthButton { get; }
    public KDRDailyChallengesCalendarView calendar { get; }
    public ChallengeDetails details { get; }
    public KDRTrophyMeterView trophyMeter { get; }
    public Switch notificationsToggle { get; }

    /// <summary>
    /// Beside each other, the groups leave the details less width. The value is taken at the call,
    /// so a changed arrangement needs another one.
    /// </summary>
    public void FitToWindow() => details.IsNarrow = Groups.AreBesideEachOther;
}
