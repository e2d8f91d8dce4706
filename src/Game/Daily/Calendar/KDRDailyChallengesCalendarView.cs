/*
 * Lays out one month on 31 day icons that are created once and reused. SelectDay stores the day
 * and calls Populate only when the month differs; Populate places the icons and sets their flags,
 * then Refresh gives them dates and crowns. After Init the next SelectDay always populates. A
 * click goes from the icon to newDaySelectedCallback, and the selection moves only when the owner
 * answers with SelectDay.
 */
namespace Game.Daily;

/// <summary>The days of the selected day's month, in weeks from Sunday. Every month is as high as six weeks, so that nothing below it jumps.</summary>
public class KDRDailyChallengesCalendarView : Column
{
    private const int MAX_DAYS_PER_MONTH = 31, DaysInWeek = 7, MostWeeks = 6;
    private const float WeekHeight = 158;

    private static readonly LocKey.KDR[] Weekdays =
    [
        LocKey.KDR.SUNDAY_ABBREVIATION, LocKey.KDR.MONDAY_ABBREVIATION, LocKey.KDR.TUESDAY_ABBREVIATION, LocKey.KDR.WEDNESDAY_ABBREVIATION,
        LocKey.KDR.THURSDAY_ABBREVIATION, LocKey.KDR.FRIDAY_ABBREVIATION, LocKey.KDR.SATURDAY_ABBREVIATION,
    ];

    private readonly KDRDailyChallengeDayIcon[] cells;
    private KDRITimeProvider? timeProvider;
    private KDRDailyChallengesArchives? dailyChallengeArchives;

    public KDRDailyChallengesCalendarView()
    {
        Spacing = Metrics.GroupInset;
        Add(new Row { Children = [.. Weekdays.Select(WeekdayLabel)] });
        // Six weeks of 158 make 948, whatever the month; a month with fewer weeks gets taller
        // rows.
        Element grid = Add(new Element { PreferredHeight = MostWeeks * WeekHeight, MinHeight = MostWeeks * WeekHeight });
        cells = [.. Enumerable.Range(0, MAX_DAYS_PER_MONTH).Select(_ => grid.Add(new KDRDailyChallengeDayIcon { Active = false }))];
        foreach (KDRDailyChallengeDayIcon cell in cells) cell.onToggledOn.Subscribe(OnDayButtonToggledOn);
    }

    /// <summary>The zero date while there is none.</summary>
    public DateTime selectedDay { get; private set; }

    /// <summary>The player has chosen another day.</summary>
    public Action<DateTime>? newDaySelectedCallback { get; set; }

    /// <summary>Forgets what was shown.</summary>
    public void Init(KDRITimeProvider? clock, KDRDailyChallengesArchives? archives) => (timeProvider, dailyChallengeArchives, selectedDay) = (clock, archives, default);

    public virtual void SelectDay(DateTime date)
    {
        // The zero date left by Init counts as another month, so the first selection lays the
        // icons out.
        bool isOtherMonth = selectedDay == default || KDRUtil.GetMonthDifference(date, selectedDay) != 0;
        selectedDay = date.Date;
        // Populate reads selectedDay, so this has to follow the assignment.
        if (isOtherMonth) Populate();
        // Sets all icons, because a clicked one has switched itself on while the old one is still
        // on. Icon 0 is day 1.
        for (int index = 0; index < cells.Length; index++) cells[index].SetSilently(index + 1 == date.Day);
    }

    /// <summary>Lays the month out as it is today.</summary>
    public void Populate()
    {
        // A missing clock, or one that still gives year 1, has no usable time; the selected day
        // then stands in for today.
        DateTime now = timeProvider?.currentTime is { Year: > 1 } time ? time : selectedDay, first = KDRUtil.GetFirstDayOfMonth(selectedDay);
        // Rounds up to whole weeks: 31 days from a Saturday give (6 + 31 - 1) / 7 + 1 = 6, and 28
        // days from a Sunday give 27 / 7 + 1 = 4.
        int weeks = ((int)first.DayOfWeek + DateTime.DaysInMonth(first.Year, first.Month) - 1) / DaysInWeek + 1;
        foreach ((int index, KDRDailyChallengeDayIcon cell) in cells.Index())
        {
            DateTime day = first.AddDays(index);
            (int week, int weekday) = Math.DivRem((int)first.DayOfWeek + index, DaysInWeek);
            // Anchors count from the bottom while weeks count from the top, hence the subtraction:
            // in a month of five weeks, week 0 spans 4/5 to 5/5 of the height.
            cell.AnchorMin = new Vector2(weekday, weeks - week - 1) / new Vector2(DaysInWeek, weeks);
            cell.AnchorMax = new Vector2(weekday + 1, weeks - week) / new Vector2(DaysInWeek, weeks);
            // Icons past the month's end fall into the next month and are hidden, such as the 29th
            // icon in a February of 28 days.
            cell.Active = day.Month == first.Month;
            cell.IsFutureDay = KDRDailyChallengesManager.IsDateInFutureWindow(day, now);
            cell.IsCurrentDay = day == now.Date;
            // Past days and today are open, since a day begins at midnight; later ones only inside
            // the coming window.
            cell.Interactable = cell.IsFutureDay || day <= now;
        }
        // After the loop, because SetData redraws each icon from the flags set above.
        Refresh();
    }

    /// <summary>Shows the crowns that have been won meanwhile.</summary>
    public void Refresh()
    {
        DateTime first = KDRUtil.GetFirstDayOfMonth(selectedDay);
        foreach ((int index, KDRDailyChallengeDayIcon cell) in cells.Index())
            cell.SetData(first.AddDays(index), dailyChallengeArchives?.GetStatusForDay(first.AddDays(index)) ?? default);
    }

    /// <summary>Of the month that is shown.</summary>
    public KDRDailyChallengeDayIcon GetDayIconForDate(DateTime date) => cells[date.Day - 1];

    // up and down scrolls the screen
    protected override bool TakesDrag(Vector2 direction) => Math.Abs(direction.X) >= Math.Abs(direction.Y);

    private void OnDayButtonToggledOn(DateTime date)
    {
        // Both dates are without time of day, so a click on the selected day is recognised and
        // dropped.
        if (date != selectedDay) newDaySelectedCallback?.Invoke(date);
    }

    private static Label WeekdayLabel(LocKey.KDR name) => new()
    {
        Text = KDRLocalization.Get(name), Style = Typography.CaptionBold, Tone = Tones.TextSoft, Align = Anchor.Centre, PreferredWidth = 0, FlexibleWidth = 1,
    };
}
