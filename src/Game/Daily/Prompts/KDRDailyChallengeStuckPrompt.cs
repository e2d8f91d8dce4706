/*
 * Decides whether to offer the solution to the current deal, shows the offer and remembers when it
 * did. AttemptToShow joins ShouldShow, which only reads state, with Show, which displays the box
 * and records the showing without asking ShouldShow. Whether a showing is possible depends on the
 * deal, on Manager.hasShownStuckPromptThisDeal and on a rule for each trigger. The saved fields
 * carry these rules from one session to the next, while the flag for the deal lives in the
 * manager.
 */
using static Game.Daily.DailyPrompt;
using static Game.Online.KDRAnalyticsKeys;
using static Game.UI.KDRMessageBoxController;

namespace Game.Daily;

/// <summary>Offers the solution to a player who doesn't get on with a challenge.</summary>
public sealed class KDRDailyChallengeStuckPrompt : KDRISaveable
{
    private const int MAX_TIMES_SHOWN_IN_TIMESPAN = 3, TIMESPAN_DAYS = 30, MIN_HOURS_BETWEEN_PROMPTS = 24;
    /// <summary>
    /// These and the keys made from an index name saved values; a renamed key makes LoadMyData fall
    /// back to its defaults.
    /// </summary>
    private const string ShownForReplaysKey = "HasShownForReplays", DismissedKey = "HasBeenDismissed";

    /// <summary>
    /// The length is fixed at three, so the last entry is the third latest showing. An unused entry
    /// holds the default date in year 1, which is long past and therefore never holds a prompt
    /// back.
    /// </summary>
    private DateTime[] shownForHintTimes = new DateTime[MAX_TIMES_SHOWN_IN_TIMESPAN]; // the latest first
    private bool hasShownForReplays, hasBeenDismissed;

    /// <summary>
    /// Starts at 1, so that an unset value of 0 is no trigger and ends in the default case of
    /// ShouldShow.
    /// </summary>
    public enum Trigger { Replay = 1, Hint, HintOverride, Debug }

    public static string GetShownForHintTimeSerializationKey(int index) => $"LastTimeShown{index}";

    public bool AttemptToShow(Trigger trigger)
    {
        if (!ShouldShow(trigger)) return false;
        Show(trigger);
        return true;
    }

    public bool ShouldShow(Trigger trigger)
    {
        // A missing deal gives null, which is not true and so refuses. This test stands before the
        // switch and therefore binds HintOverride too: a deal has at most one prompt through
        // AttemptToShow.
        if (Logic.currDealBase?.CanViewShowMeHowToWin() != true || Manager.hasShownStuckPromptThisDeal) return false;
        switch (trigger)
        {
            // Passes over an earlier refusal and the time limits. Show doesn't enter such a
            // showing in the hint times either, so it uses up none of the three places.
            case Trigger.HintOverride: return true;
            case Trigger.Hint: return ShouldShowForHintTrigger();
            case Trigger.Replay: return !hasShownForReplays;
            default:
                KDRLogger.LogErrorFormat("KDRDailyChallengeStuckPrompt.ShouldShow tried to handle an unknown Trigger: {0}.", trigger);
                return false;
        }
    }

    public void Show(Trigger trigger)
    {
        Ask(LocKey.KDR.DAILY_CHALLENGE_STUCK_PROMPT_TITLE, LocKey.KDR.DAILY_CHALLENGE_STUCK_PROMPT_TEXT, MessageBoxPictures.Stuck)
            .First(LocKey.KDR.DAILY_CHALLENGE_STUCK_PROMPT_NO, ButtonColor.Grey, Decline)
            .Second(LocKey.KDR.DAILY_CHALLENGE_STUCK_PROMPT_YES, ButtonColor.Blue, () => Hub.AskToShowSolution(ShowSolution))
            .SetMustBeRead()
            .Show();
        DailyAnalytics.Log(DAILY_STUCK_PROMPT);
        // The showing is recorded here and not in the answers, so it counts whichever button is
        // pressed. Only the answer No changes hasBeenDismissed.
        if (trigger == Trigger.Hint) AddShownForHintTime(KDRDateTime.Now);
        // The |= keeps a true value when a later showing has another trigger.
        hasShownForReplays |= trigger == Trigger.Replay;
        Manager.hasShownStuckPromptThisDeal = true;
    }

    /// <summary>
    /// Puts the new time in front and drops the oldest: [C, B, A] becomes [D, C, B]. After a
    /// refusal the next hint prompt needs D to be 24 hours old and B to be 30 days old.
    /// </summary>
    public void AddShownForHintTime(DateTime time) => shownForHintTimes = [time, .. shownForHintTimes[..^1]];

    public void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetBool(ShownForReplaysKey, hasShownForReplays);
        writer.SetBool(DismissedKey, hasBeenDismissed);
        for (int i = 0; i < shownForHintTimes.Length; i++) writer.SetDateTime(GetShownForHintTimeSerializationKey(i), shownForHintTimes[i]);
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        hasShownForReplays = reader.GetBool(ShownForReplaysKey, false);
        hasBeenDismissed = reader.GetBool(DismissedKey, false);
        // Fills the array in place, so its length stays that of the constant. Entries absent from
        // the save become the default date and count as long past.
        for (int i = 0; i < shownForHintTimes.Length; i++) shownForHintTimes[i] = reader.GetDateTime(GetShownForHintTimeSerializationKey(i), default);
    }

    /// <summary>Who has declined once is asked rarely.</summary>
    private bool ShouldShowForHintTrigger() => !hasBeenDismissed
        || (KDRDateTime.Now - shownForHintTimes[0]).TotalHours >= MIN_HOURS_BETWEEN_PROMPTS && (KDRDateTime.Now - shownForHintTimes[^1]).TotalDays >= TIMESPAN_DAYS;

    private void Decline()
    {
        DailyAnalytics.Log(DAILY_STUCK_PROMPT_REPLAY);
        hasBeenDismissed = true;
    }

    private static void ShowSolution()
    {
        DailyAnalytics.Log(DAILY_STUCK_PROMPT_SHOWHOW);
        Hub.DequeueNextToast();
        Logic.FinishDealAnimationImmediately(); // the question may have come with the deal
        Logic.ReplaySolutionForCurentDeal();
    }
}
