/*
 * Opens the daily challenges calendar and carries out what its buttons ask. The menu is built at
 * the first opening, once the wait for the server's time is over, and kept in dailyChallengesMenu
 * for later ones. A press on play records the entry point and asks before another game is left,
 * then either replays the deal on the table or makes sure that the selected one can be had. The
 * date is checked once more right before dealing. The button handlers read the selected day from
 * the menu, so they need it to exist.
 */
using Game.Daily;
using static Game.Daily.KDRDailyChallengesManager;

namespace Game.UI;

// The calendar, and where its buttons lead.
public abstract partial class KDRUIManager
{
    public KDRDailyChallengesController? dailyChallengesMenu { get; private set; }

    /// <summary>
    /// The exclamation mark only quiets the compiler: the manager must exist before this is used.
    /// </summary>
    private static KDRDailyChallengesManager Challenges => KDRDailyChallengesManager.instance!;

    private DateTime SelectedChallenge => dailyChallengesMenu!.selectedDay; // only its own buttons ask

    /// <summary>Also without the server's time. Null when the calendar is still to be built.</summary>
    public KDRDailyChallengesController? ShowDailyChallengesUI(Action? onTweenInComplete = null)
    {
        PauseGameplayTimer();
        WaitForServerTime(_ =>
        {
            dailyChallengesMenu ??= CreateDailyChallengesMenu();
            // The menu is kept between openings, so its selection is set afresh at each one
            // instead of staying where the player left it.
            dailyChallengesMenu.SelectDay(GetBestDailyChallengeSelection());
            ShowView(dailyChallengesMenu, onTweenInComplete);
            Challenges.OnUIShown();
        }, delaysSpinner: true);
        DailyAnalytics.Log(KDRAnalyticsKeys.SHOW_DAILY_DEALS);
        return dailyChallengesMenu;
    }

    public bool IsDailyChallengesUIShowing() => dailyChallengesMenu is not null && IsViewDisplayed(dailyChallengesMenu);

    public void DismissDailyChallengesUI()
    {
        if (dailyChallengesMenu is not null) DismissView(dailyChallengesMenu, () =>
        {
            // Play dismisses the calendar and deals directly afterwards, so cards may be moving by
            // the time this runs; the toast is left out then.
            if (GameLogic.gameState != KDRGameLogic.State.Dealing) ShowDailyChallengeToast();
        });
    }

    public void RefreshDailyChallengesView() => GetShowingUI<KDRDailyChallengesController>()?.ForEachLayout(layout => layout.RefreshChallengeDetails());

    public virtual void ShowDailyChallengeFTUE(bool openToLastPage)
    {
        DailyAnalytics.IntroductionShown();
        KDRDailyChallengeFTUEController pages = InstantiateMultiLayoutUI(() => new KDRDailyChallengeFTUEController());
        // Pages count from zero, so the last of 4 is page 3.
        pages.ShowPage(openToLastPage ? pages.GetPageCount() - 1 : 0);
        pages.SetOnCloseButtonPressed(pages.Dismiss);
        ShowView(pages);
        PauseGameplayTimer();
    }

    protected virtual void OnDailyChallengesMenuPlayPressed()
    {
        KDRServerTimeManager clock = KDRServerTimeManager.instance!;
        // Comparing with false also rules out a missing deal, for which the call gives null. A
        // deal that no longer fits the settings isn't replayed but goes the way of a new one.
        if (IsChallengeInProgress(SelectedChallenge) && GameLogic.currDealBase?.IsOutOfSyncWithSettings() == false)
        {
            DismissDailyChallengesUI();
            GameLogic.DealReplay();
        }
        else if (clock.lastRequestSucceeded) Continue(Challenges.CacheContainsDate(SelectedChallenge) || DealServerAddresses.Current.IsReachable);
        else WaitForServerTime(Continue);

        void Continue(bool canBeHad)
        {
            // The clock is read here, after any waiting, so that the day is judged by the newest
            // time.
            if (canBeHad) AttemptDealSelectedDailyChallenge(clock.currentTime.Date, SelectedChallenge);
            else ShowNetworkNotAvailableMessageBox(null);
        }
    }

    /// <summary>Only the challenge on the table offers its solution.</summary>
    protected virtual void OnDailyChallengesMenuLeaderboardPressed()
    {
        if (GameLogic.currDealBase is { type: KDRDealBase.Type.Daily } inPlay && inPlay.date == SelectedChallenge.Date)
        {
            OnWinningDealsLeaderboardButtonPressed(inPlay, showSMHTWButton: true);
            return;
        }
        // Another day's deal comes from the cache or the server, and is null when neither has it.
        WaitFor<KDRDealBase?>(answer => Challenges.GetChallengeForDay(SelectedChallenge, answer.Invoke), deal =>
        {
            if (deal is null) ShowNetworkNotAvailableMessageBox(null);
            else OnWinningDealsLeaderboardButtonPressed(deal, showSMHTWButton: false);
        }, delaysSpinner: true);
    }

    private KDRDailyChallengesController CreateDailyChallengesMenu()
    {
        KDRDailyChallengesController menu = InstantiateMultiLayoutUI(() => new KDRDailyChallengesController());
        menu.Init(KDRServerTimeManager.instance!, Challenges.archives);
        // This handler and not the virtual one, which neither records the entry point nor asks
        // before a game is left.
        menu.SetPlayButtonCallback(OnDailyChallengePlayPressed);
        menu.SetLeaderboardButtonCallback(OnDailyChallengesMenuLeaderboardPressed);
        menu.SetHelpButtonCallback(() => ShowDailyChallengeFTUE(openToLastPage: false));
        menu.SetTrophyMeterButtonCallback(() => ShowTrophyRoom(Challenges.archives));
        menu.SetDoneButtonCallback(DismissDailyChallengesUI);
        return menu;
    }

    private static DateTime GetBestDailyChallengeSelection()
    {
        DateTime now = KDRServerTimeManager.Now;
        // A challenge on the table comes first, so that the calendar opens on the game being
        // played.
        DateTime day = IsChallengeInProgress() ? GameLogic.currDealBase!.date : Challenges.archives.GetNextAvailableDailyChallengeDate(now, now);
        // That day's month may no longer be open, such as when a game from a campaign's extra
        // months outlasts the campaign. Today is selected then.
        return CanViewMonth(day, now) ? day : now;
    }

    private void OnDailyChallengePlayPressed()
    {
        DateTime day = SelectedChallenge;
        // The order matters: a day of the coming week that is already won or being played counts
        // as a redeal, not as a future day.
        GameLogic.SetLastKnownEntryPoint(
            Challenges.archives.HasChallengeBeenCompleted(day) || Challenges.DateIsValidReplay(day) ? DealEntryPoint.CalendarRedealDC
            : IsDateInFutureWindow(day, KDRServerTimeManager.Now) ? DealEntryPoint.CalendarPlayFutureDC
            : DealEntryPoint.CalendarPlayDC);
        DailyAnalytics.CalendarPlayPressed(day);
        if (Challenges.DateIsValidReplay(day)) OnDailyChallengesMenuPlayPressed(); // the button says that it starts over
        else AskToLeaveGame(() =>
        {
            dailyChallengesMenu!.SelectDay(day); // at midnight the calendar moves on under the question
            OnDailyChallengesMenuPlayPressed();
        });
    }

    /// <summary>The day may have closed while the calendar was open.</summary>
    private void AttemptDealSelectedDailyChallenge(DateTime today, DateTime selectedDate)
    {
        // When the day has closed, nothing is dealt and the calendar is filled again, so that it
        // shows which days are open now.
        if (CanPlayChallenge(selectedDate, today))
        {
            GameLogic.DealDailyChallenge(selectedDate);
            return;
        }
        dailyChallengesMenu?.ClearAndRepopulateCalendar();
        dailyChallengesMenu?.PopulateCalendar(today);
    }
}
