/*
 * Moves the daily challenge screen between days and months. The calendar view alone holds the
 * selected day; the month, the header, the trophy meter, the theme and the details are derived
 * from it. The arrows' callbacks and drags can end in SelectMonth, which picks a good day of an
 * open month and hands it to SelectDay. SelectDay updates the view first and then whatever depends
 * on it. Init supplies the clock and the archives, without which Refresh does nothing.
 */
using static Game.UI.KDRMessageBoxController;

namespace Game.Daily;

// Which day and month are shown.
public sealed partial class KDRDailyChallengesElements
{
    /// <summary>
    /// A distance for a screen of 160 dpi, scaled to the real one so that the finger travels
    /// equally far: at 320 dpi it becomes 80.
    /// </summary>
    private const float changeMonthDragThreshold = 40, ThresholdDpi = 160;

    private KDRITimeProvider? timeProvider;
    private KDRDailyChallengesArchives? dailyChallengeArchives;
    /// <summary>
    /// Set when a drag has turned the month and cleared when the drag ends, so that one drag turns
    /// one month at most.
    /// </summary>
    private bool changedMonthOnDrag;

    public DateTime selectedDay => calendar.selectedDay;

    public DateTime selectedMonth => KDRUtil.GetFirstDayOfMonth(selectedDay);

    /// <summary>When the month was laid out it was today, or a day to come that lies behind by now.</summary>
    public bool HasSelectedDayPassed => calendar.GetDayIconForDate(selectedDay) is var cell
        && (cell.IsCurrentDay && selectedDay != Now.Date || cell.IsFutureDay && selectedDay < Now.Date);

    public Action? previousMonthButtonCallback { get; set; }

    public Action? nextMonthButtonCallback { get; set; }

    /// <summary>
    /// Without a clock the selected day itself counts as now.
    /// </summary>
    private DateTime Now => timeProvider?.currentTime ?? selectedDay;

    public void Init(KDRITimeProvider? clock, KDRDailyChallengesArchives? archives)
    {
        (timeProvider, dailyChallengeArchives) = (clock, archives);
        calendar.Init(clock, archives);
        trophyMeter.Init(archives);
    }

    public void SelectDay(DateTime date)
    {
        // Compared before the calendar takes the new day, since selectedMonth is read from the
        // calendar and would match afterwards.
        bool isOtherMonth = KDRUtil.GetFirstDayOfMonth(date) != selectedMonth;
        calendar.SelectDay(date);
        if (isOtherMonth) ShowMonth();
        previousMonthButton.showDisabled = !KDRDailyChallengesManager.CanViewMonth(date.AddMonths(-1), Now);
        nextMonthButton.showDisabled = !KDRDailyChallengesManager.CanViewMonth(date.AddMonths(1), Now);
        RefreshChallengeDetails();
    }

    /// <summary>Nothing for a month that isn't open.</summary>
    public void SelectMonth(DateTime month)
    {
        if (KDRDailyChallengesManager.CanViewMonth(month, Now)) SelectDay(GetBestDayForMonth(month));
    }

    public void SelectPreviousMonth() => SelectMonth(selectedDay.AddMonths(-1));

    public void SelectNextMonth() => SelectMonth(selectedDay.AddMonths(1));

    public void ClearAndRepopulateCalendar()
    {
        calendar.Populate();
        Refresh();
    }

    public void Refresh()
    {
        if (dailyChallengeArchives is null) return;
        calendar.Refresh();
        ShowMonth();
        trophyMeter.ShowTotal(KDRLocalization.Get(LocKey.KDR.CROWNS_COUNT, dailyChallengeArchives.totalChallengesCompleted.ToDelimitedString()));
        // A missing manager counts as notifications switched off.
        notificationsToggle.SetSilently(KDRDailyChallengesManager.instance?.notificationsEnabled == true);
    }

    public void RefreshChallengeDetails() => details.UpdateChallengeDetails(selectedDay, Now.Date, dailyChallengeArchives?.GetStatusForDay(selectedDay) ?? default);

    public void UnloadResources()
    {
        themedElements.UnloadCurrentTheme();
        details.StopFlashing();
    }

    private void ShowMonth()
    {
        headerLabel.Text = DailyPieces.MonthAndYear(selectedDay);
        trophyMeter.SetStateImmediate(selectedDay, progressModifier: 0);
        themedElements.SetTheme(selectedDay.Month);
    }

    /// <summary>The last open day up to today, or a coming month's first.</summary>
    private DateTime GetBestDayForMonth(DateTime month)
    {
        DateTime first = KDRUtil.GetFirstDayOfMonth(month), last = KDRUtil.GetLastDayOfMonth(month), today = Now.Date;
        // Today, held within the month: on 15 May this gives 30 April for April, 15 May for May
        // and 1 June for June.
        DateTime start = today < first ? first : today > last ? last : today;
        // The archives may answer with a day of an earlier month. That is refused, or choosing a
        // finished April could land in March.
        return dailyChallengeArchives?.GetMostRecentIncompleteDate(start) is { } open && open >= first ? open : start;
    }

    // by the whole way since the press: a mouse moves in small steps
    private void OnCalendarDrag(PointerEvent pointer)
    {
        Vector2 way = pointer.Position - pointer.PressPosition;
        // The sideways way must reach the threshold and be no shorter than the way up or down. At
        // 160 dpi, 70 across and 60 down turns the month, while 60 across and 70 down doesn't.
        if (changedMonthOnDrag || Math.Abs(way.X) < Math.Max(changeMonthDragThreshold * KDRUtil.GetScreenDPI() / ThresholdDpi, Math.Abs(way.Y))) return;
        changedMonthOnDrag = true;
        (way.X >= 0 ? previousMonthButton : nextMonthButton).Clicked?.Invoke();
    }

    /// <summary>
    /// A greyed arrow still takes clicks and says why it can't turn. Drags come through here too,
    /// as they invoke the arrow's Clicked.
    /// </summary>
    private static void Turn(KDRTMPButton arrow, Action? turn, LocKey.KDR whyNot)
    {
        if (arrow.showDisabled) Ask(LocKey.KDR.DAILY_CHALLENGES, whyNot, MessageBoxPictures.Challenges).First(LocKey.KDR.OK, ButtonColor.Blue).Show();
        else turn?.Invoke();
    }
}
