/*
 * Lays out a month with its themed picture, title, calendar and trophy meter for the victory
 * banner. The crown's step fills it through SelectDay. As no view stack dismisses it, that step
 * also has to call ViewWasDismissed itself, which unloads the theme in each layout.
 */
namespace Game.Daily;

/// <summary>The month of a challenge that has just been won, only to look at.</summary>
public sealed class KDRDailyChallengesEndGameCalendarElements : PanelElements
{
    private const float PictureHeight = 320;

    private readonly KDRThemedDailyChallengeUI themedElements;
    private readonly Label headerLabel;

    public KDRDailyChallengesEndGameCalendarElements()
    {
        BlocksInput = false;
        Panel = new()
        {
            Padding = default,
            Children =
            [
                themedElements = new() { PreferredHeight = PictureHeight, TopCorner = Metrics.PanelCorner },
                headerLabel = DailyPieces.Title(),
                calendar = new() { Padding = new(Metrics.RowPadding, 0) },
                trophyMeter = new(hasTrophyRoomButton: false),
            ],
        };
    }

    public KDRDailyChallengesCalendarView calendar { get; }

    public KDRTrophyMeterView trophyMeter { get; }

    /// <summary>
    /// Calendar, title and picture are set from one date so that they can't show different months;
    /// a day in March sets theme 3.
    /// </summary>
    public void SelectDay(DateTime date)
    {
        calendar.SelectDay(date);
        headerLabel.Text = DailyPieces.MonthAndYear(date);
        themedElements.SetTheme(date.Month);
    }

    public void UnloadResources() => themedElements.UnloadCurrentTheme();
}

/// <summary>It is never on the view stack: the crown's step shows and hides it.</summary>
public sealed class KDRDailyChallengesEndGameCalendarController() : ViewController<KDRDailyChallengesEndGameCalendarElements>(() => new())
{
    public override void ViewWasDismissed() => ForEachLayout(layout => layout.UnloadResources());
}
