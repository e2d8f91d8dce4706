/*
 * Warns, near the end of a month, that the previous month's challenges are closing, and offers to
 * play one of them. AttemptToShow checks the conditions, marks the warning as shown for this run
 * and opens the box; accepting leads through the question about leaving the game to PlayDayOf. Two
 * memories keep it rare: hasShown lasts for the run, while lastDayShown is saved and spaces
 * warnings across runs.
 */
using static Game.Daily.DailyPrompt;
using static Game.UI.KDRMessageBoxController;

namespace Game.Daily;

/// <summary>In a month's last week: the challenges of the month before are about to close.</summary>
public sealed class KDRDailyChallengeMonthExpirationNotification : KDRISaveable
{
    private const int MINIMUM_COMPLETED_CHALLENGES_FOR_WARNING = 5, MostDaysLeft = 7, DaysBetweenWarnings = 10;
    private const string LAST_DAY_SHOWN_KEY = "DAILY_CHALLENGE_EXPIRATION_NOTIFICATION_LAST_SHOWN";

    /// <summary>
    /// Default until the first warning, which makes the ten days between warnings count as long
    /// past.
    /// </summary>
    private DateTime lastDayShown;

    /// <summary>In this run of the program.</summary>
    public bool hasShown { get; private set; }

    public bool AttemptToShow() => AttemptToShow(KDRDateTime.Now);

    public bool AttemptToShow(DateTime now)
    {
        if (!ShouldShow(now)) return false;
        // Only this path sets the flag; calling Show directly leaves it as it was.
        hasShown = true;
        Show();
        return true;
    }

    /// <summary>
    /// In a month of 30 days the warning can come from the 23rd on, when 30 - 23 = 7 days are left.
    /// Someone who already has the gold trophy for the closing month has nothing more to win there
    /// and is not asked.
    /// </summary>
    public bool ShouldShow(DateTime now) =>
        !hasShown && !KDRGameManagerBase.instance!.isFreshInstall
        && Manager.archives.totalChallengesCompleted >= MINIMUM_COMPLETED_CHALLENGES_FOR_WARNING
        && DateTime.DaysInMonth(now.Year, now.Month) - now.Day <= MostDaysLeft
        && (!Hub.IsShowingUI<KDRIPopup>() || Hub.GetTopDisplayedView() is KDRResultsController or KDRPlayMenuController) // it is asked after a game, too
        && (now - lastDayShown).TotalDays >= DaysBetweenWarnings
        && Manager.archives.GetCurrentTrophyForMonth(now.AddMonths(-1)) != KDRDailyChallengeTrophyType.Gold;

    public void Show()
    {
        // AddMonths shortens the day where it must: from 31 March it gives the last day of
        // February, so closing does lie in the month before.
        DateTime now = lastDayShown = KDRDateTime.Now, closing = now.AddMonths(-1);
        Hub.CreateMessageBox()
            .SetTitle(KDRLocalization.Get(LocKey.KDR.DAILY_CHALLENGES_EXPIRATION_HEADER))
            .SetMainText(KDRLocalization.Get(LocKey.KDR.DAILY_CHALLENGES_EXPIRATION_MESSAGE,
                KDRLocalization.GetMonthName(closing.Month, titleCase: false), KDRLocalization.GetMonthName(now.AddMonths(1).Month, titleCase: false)))
            .SetImage(MessageBoxPictures.Warning)
            .First(LocKey.KDR.DAILY_CHALLENGES_EXPIRATION_DISMISS_BUTTON, ButtonColor.Grey)
            .Second(LocKey.KDR.DAILY_CHALLENGES_EXPIRATION_AFFIRM_BUTTON, ButtonColor.Green, () => Hub.AskToLeaveGame(() => PlayDayOf(closing)))
            .Show();
        // Keeps the offer of reminders from following this box on the same day.
        Manager.notificationPrompt.ForbidPromptUntilDate(now.AddDays(1));
    }

    public void SaveMyData(KDRIStorageWriter writer) => writer.SetDateTime(LAST_DAY_SHOWN_KEY, lastDayShown);

    public void LoadMyData(KDRIStorageReader reader) => lastDayShown = reader.GetDateTime(LAST_DAY_SHOWN_KEY, default);

    private static void PlayDayOf(DateTime month)
    {
        if (!KDRDailyChallengesManager.CanViewMonth(month, KDRServerTimeManager.Now)) return; // it has closed while the player was thinking
        // Without an open day left in that month nothing happens, and the menus stay as they are.
        if (Manager.archives.GetNextAvailableDailyChallengeDateInMonth(month) is not { } day) return;
        Hub.DequeueNextToast();
        // The results or menus are left and the entry point is set before the deal begins.
        LeaveMenusForChallenge();
        Logic.DealDailyChallenge(day);
    }
}
