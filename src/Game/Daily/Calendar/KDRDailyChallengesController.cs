/*
 * Runs the calendar screen by passing each choice to all its layouts, so that they agree when the
 * displayed one changes. Init wires the layouts' own controls to this class, while the
 * Set...Callback methods let the owner decide what the main buttons do. Selected day and month are
 * read from the displayed layout. Each showing repopulates the calendar, then greets the player
 * through AddressPlayer; each dismissal undoes the frame rate blocker and unloads the layouts'
 * resources.
 */
using Game.Ads;

namespace Game.Daily;

/// <summary>The calendar, where the player picks a challenge. It is kept from one showing to the next.</summary>
public sealed partial class KDRDailyChallengesController() : ScreenController<KDRDailyChallengesElements>(() => new()), KDRIDealPreferenceUI,
    KDRIBannerAdDisplayer, IDayChangedHandler
{
    /// <summary>
    /// Looked up at the moment of the press, so they may be set or replaced after Init; until then
    /// a press does nothing.
    /// </summary>
    private Action? delOnDoneButtonPressed, delOnHelpButtonPressed;

    /// <summary>The player has turned to another month.</summary>
    public KDREvent<DateTime> onMonthSelected { get; } = new();

    public DateTime selectedDay => currentlyDisplayedElement.selectedDay;

    private static KDRDailyChallengesManager Manager => KDRDailyChallengesManager.instance!;

    private static KDRGameManagerBase GameManager => KDRGameManagerBase.instance!;

    public void Init(KDRITimeProvider timeProvider, KDRDailyChallengesArchives archives) => ForEachLayout(layout =>
    {
        layout.Init(timeProvider, archives);
        layout.previousMonthButtonCallback = () => TurnMonth(static each => each.SelectPreviousMonth());
        layout.nextMonthButtonCallback = () => TurnMonth(static each => each.SelectNextMonth());
        layout.calendar.newDaySelectedCallback = OnDayButtonPressed;
        layout.helpButton.Clicked = () => delOnHelpButtonPressed?.Invoke();
        layout.notificationsToggle.Changed = OnReminderSwitched;
    });

    public void SelectDay(DateTime date) => ForEachLayout(layout => layout.SelectDay(date));

    public void PopulateCalendar(DateTime month) => ForEachLayout(layout => layout.SelectMonth(month));

    public void ClearAndRepopulateCalendar() => ForEachLayout(layout => layout.ClearAndRepopulateCalendar());

    public void RefreshCalendar() => ForEachLayout(layout => layout.Refresh());

    public void SetDoneButtonCallback(Action action) => delOnDoneButtonPressed = action;

    public void SetHelpButtonCallback(Action action) => delOnHelpButtonPressed = action;

    public void SetPlayButtonCallback(Action action) => ForEachLayout(layout => layout.details.playButton.Clicked = action);

    public void SetLeaderboardButtonCallback(Action action) => ForEachLayout(layout => layout.details.leaderboardButton.Clicked = action);

    /// <summary>
    /// The badge is updated after the action and in all layouts, not just in the one that was
    /// pressed.
    /// </summary>
    public void SetTrophyMeterButtonCallback(Action action) => ForEachLayout(layout => layout.trophyMeter.SetInteractionCallback(() =>
    {
        action();
        ForEachLayout(static each => each.trophyMeter.UpdateButtonBadge());
    }));

    /// <summary>
    /// Answers true whatever the deal call does.
    /// </summary>
    public bool DealDefaultGameForScreen()
    {
        GameManager.gameLogicBase.DealDailyChallengeBasedOnDescriptionDate(new(KDRDealBase.Type.Daily, ""), replayLatestIfAllComplete: true);
        return true;
    }

    public string GetBannerTrackingName() => KDRBannerAdTrackingNames.DAILY_CHALLENGES_CALENDAR;

    /// <summary>
    /// DailyBanner leaves room on a tablet only in portrait, and on a phone unless it is in
    /// portrait with a screen ratio below 1.66: 1.78 passes, 1.5 doesn't.
    /// </summary>
    public override bool ShouldShowBannerAd() => base.ShouldShowBannerAd() && DailyBanner.HasRoom;

    public override void OnDoneButtonPressed() => delOnDoneButtonPressed?.Invoke();

    public override void HandleScreenSizeChanged(KDRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        ForEachLayout(layout => layout.FitToWindow());
    }

    /// <summary>An older day that the player has chosen stays selected, and so does the one in play.</summary>
    public void HandleDayChanged()
    {
        DateTime now = KDRServerTimeManager.Now;
        // Both conditions are needed to move on: the selected day has passed, and its challenge
        // isn't being played.
        bool goesOn = currentlyDisplayedElement.HasSelectedDayPassed && !KDRDailyChallengesManager.IsChallengeInProgress(selectedDay);
        SelectDay(goesOn ? Manager.archives.GetNextAvailableDailyChallengeDate(now, now) : selectedDay);
        // The calendar itself lays out anew only for another month, so without this the mark for
        // today could stay on yesterday.
        ClearAndRepopulateCalendar();
    }

    public override void ViewWillBeShown()
    {
        ClearAndRepopulateCalendar(); // it may have been shown on another day
        ForEachLayout(layout => layout.FitToWindow());
        // Paired with the removal in ViewWillBeDismissed, which must name the same method to find
        // it.
        GameManager.AddFrameRateLimiterBlocker(DailyChallengesFrameRateBlocker);
        Stage.Post(AddressPlayer); // before the calendar is seen, which would only flash up
    }

    public override void ViewWasShown() => Manager.ResetCalendarViewedTimer();

    public override void ViewWillBeDismissed() => GameManager.RemoveFrameRateLimiterBlocker(DailyChallengesFrameRateBlocker);

    public override void ViewWasDismissed() => ForEachLayout(layout => layout.UnloadResources());

    /// <summary>Waits for another visit when something else has come first.</summary>
    private void AddressPlayer()
    {
        // Leaves before the visit is noted, so the help for a first visit isn't lost when another
        // view is on top.
        if (KDRUIManager.instance!.GetTopDisplayedView() != this) return;
        // Read before the next line sets it. A visit brings either the help or the attempt at the
        // expiration popup, not both.
        bool isFirstVisit = !Manager.hasViewedDailyChallengeMenu;
        Manager.hasViewedDailyChallengeMenu = true;
        if (isFirstVisit) delOnHelpButtonPressed?.Invoke();
        else GameManager.AttemptDisplayDailyChallengeMonthExpirationPopup();
    }

    /// <summary>
    /// Reads the selected day at each call, so choosing another day needs no new registration.
    /// </summary>
    private bool DailyChallengesFrameRateBlocker() => KDRDailyChallengesManager.IsDateInFutureWindow(selectedDay, KDRDateTime.Now);

    private void OnDayButtonPressed(DateTime date)
    {
        // Answers the calendar's callback: this moves the selection, in the layout that was
        // clicked as well as in the others.
        SelectDay(date);
        DailyPieces.PlayTap();
    }

    private void TurnMonth(Action<KDRDailyChallengesElements> turn)
    {
        // Kept for comparison, because the turn may leave the month as it was; then the tap is
        // heard but onMonthSelected stays silent.
        DateTime before = currentlyDisplayedElement.selectedMonth;
        // Has to come before the turn, while the old month is still the present picture.
        KDRUIManager.instance!.FadeFromPresentPicture(Motion.PanelOut);
        ForEachLayout(turn);
        if (currentlyDisplayedElement.selectedMonth != before) onMonthSelected.Trigger(currentlyDisplayedElement.selectedMonth);
        DailyPieces.PlayTap();
    }
}
