/*
 * Drives the trophy room in all its layouts at once. Init connects the buttons and calls
 * ResetTrophyRoom, which notes the time and picks the year and month to open on. Taps go through
 * SetYear and SelectMonth, which add the sound to ShowYear and ShowMonth. ShowYear always selects
 * a month too, and ShowMonth refreshes the tiles and the overview. Between resets every range
 * check uses the same noted time.
 */
using Game.Ads;

namespace Game.Daily;

/// <summary>All trophies, year by year, as they were when the room was opened or the month began.</summary>
public sealed class KDRTrophyRoomPopupController(KDRDailyChallengesArchives archives) : ScreenController<KDRTrophyRoomPopupElement>(() => new()),
    KDRIBannerAdDisplayer, IDayChangedHandler
{
    private DateTime currDateTime;
    private int currDisplayedYear;

    public string GetBannerTrackingName() => KDRBannerAdTrackingNames.DAILY_CHALLENGES_CALENDAR;

    public override bool ShouldShowBannerAd() => base.ShouldShowBannerAd() && DailyBanner.HasRoom;

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(layout =>
        {
            // The year is read at the click, not when the button is connected, so each click
            // starts from the year then shown.
            layout.previousYearButton.Clicked = () => SetYear(currDisplayedYear - 1);
            layout.nextYearButton.Clicked = () => SetYear(currDisplayedYear + 1);
            foreach (KDRTrophyMonthButton tile in layout.trophyMonthButtons) tile.Clicked = () => SelectMonth(tile.month);
        });
        ResetTrophyRoom();
    }

    public override void HandleScreenSizeChanged(KDRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        ForEachLayout(layout => layout.FitToWindow());
    }

    public void SetHelpButtonCallback(Action action) => ForEachLayout(layout => layout.helpButton.Clicked = action);

    /// <summary>To the current month, or to the first trophy while that is still to be seen.</summary>
    public void ResetTrophyRoom()
    {
        currDateTime = KDRServerTimeManager.Now;
        bool isFirstToSee = KDRDailyChallengesManager.instance?.hasViewedFirstTrophy == false;
        DateTime shown = (isFirstToSee ? archives.GetLatestMonthWithTrophy(currDateTime) : null) ?? currDateTime;
        // The year goes first, because ShowMonth builds its dates from currDisplayedYear. ShowYear
        // selects a month of its own, which the next call replaces.
        ShowYear(shown.Year);
        ShowMonth(shown.Month);
    }

    public void HandleDayChanged()
    {
        // Compares months, so midnight within a month leaves the player's selection alone.
        if (KDRUtil.GetMonthDifference(currDateTime, KDRServerTimeManager.Now) != 0) ResetTrophyRoom();
    }

    public void SetYear(int year)
    {
        DailyPieces.PlayTap();
        ShowYear(year);
    }

    public void SelectMonth(int month)
    {
        DailyPieces.PlayTap();
        ShowMonth(month);
    }

    private void ShowYear(int year)
    {
        currDisplayedYear = year;
        // Another year opens on its first viewable month: September, if the player's range begins
        // there. The fallback of 1 keeps the month valid for a date, where FirstOrDefault would
        // otherwise give 0.
        ShowMonth(year == currDateTime.Year
            ? currDateTime.Month
            : Enumerable.Range(1, 12).FirstOrDefault(month => KDRTrophyMonthButton.IsViewable(new(year, month, 1), archives, currDateTime), 1));
        ForEachLayout(layout =>
        {
            layout.yearText.Text = $"{year}";
            // Turning the pages stops at the years of the oldest and the newest viewable month,
            // because the buttons go dead there.
            layout.previousYearButton.Interactable = archives.GetOldestViewableMonth(currDateTime).Year < year;
            layout.nextYearButton.Interactable = year < KDRDailyChallengesArchives.GetNewestViewableMonth(currDateTime).Year;
            layout.scrollRect.ResetToTop();
        });
    }

    private void ShowMonth(int month) => ForEachLayout(layout =>
    {
        // All tiles are renewed, not just the chosen one: the former one has to lose its mark, and
        // the year may be new.
        foreach (KDRTrophyMonthButton tile in layout.trophyMonthButtons) tile.SetYear(currDisplayedYear, tile.month == month, archives, currDateTime);
        layout.selectedTrophyOverview.SetSelectedMonth(new(currDisplayedYear, month, 1), archives, currDateTime);
    });
}
