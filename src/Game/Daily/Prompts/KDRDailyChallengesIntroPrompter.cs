/*
 * Decides whether to invite the player to the daily challenges, and starts a new waiting time with
 * each invitation. AttemptToShowDailyChallengeIntroPrompt checks the conditions, while
 * ShowDailyChallengeIntroPrompt shows the box without them. The next permitted time is the only
 * state, and it is saved in universal time, as it is compared.
 */
using static Game.Daily.DailyPrompt;
using static Game.Online.KDRAnalyticsKeys;
using static Game.UI.KDRMessageBoxController;

namespace Game.Daily;

/// <summary>Invites a player who has won a few games to his first challenge, once a week.</summary>
public sealed class KDRDailyChallengesIntroPrompter : KDRISaveable
{
    private const int NORMAL_GAMES_WON_REQ = 3, DAYS_BETWEEN_PROMPTS = 7;
    private const string NextShowKey = "DailyChallengeIntro_StartDate";

    private DateTime nextShowDateTime; // universal time

    public bool AttemptToShowDailyChallengeIntroPrompt()
    {
        // A missing manager gives null and counts as locked. The next line reads the manager's
        // archives, so this test has to come first.
        if (KDRDailyChallengesManager.instance?.AreDailyChallengesUnlocked() != true) return false;
        if (Logic.statisticsBase.numGamesEverWon < NORMAL_GAMES_WON_REQ || Manager.archives.hasPlayedAnyChallenges || KDRDateTime.UtcNow < nextShowDateTime) return false;
        ShowDailyChallengeIntroPrompt();
        return true;
    }

    public void ShowDailyChallengeIntroPrompt()
    {
        // Set before the box and not in its answers, so the wait begins whichever button is
        // pressed.
        SetNextShowDateTime();
        DailyAnalytics.Log(DAILY_PROMPT_FIRST_TIME);
        Ask(LocKey.KDR.DAILY_CHALLENGE_INTRO_TITLE, LocKey.KDR.DAILY_CHALLENGE_INTRO_BODY, MessageBoxPictures.Challenges)
            .First(LocKey.KDR.DAILY_CHALLENGE_INTRO_NO, ButtonColor.Grey, () => DailyAnalytics.Log(DAILY_PROMPT_DISMISSED))
            .Second(LocKey.KDR.DAILY_CHALLENGE_INTRO_YES, ButtonColor.Green, () => Hub.AskToLeaveGame(PlayDailyChallenge))
            .Show();
    }

    /// <summary>
    /// Shown on the 1st at 10:00, the prompt is possible again from the 8th at 10:00, since the
    /// comparison lets the exact time pass.
    /// </summary>
    public void SetNextShowDateTime() => nextShowDateTime = KDRDateTime.UtcNow.AddDays(DAYS_BETWEEN_PROMPTS);

    public void SaveMyData(KDRIStorageWriter writer) => writer.SetDateTime(NextShowKey, nextShowDateTime);

    /// <summary>
    /// Without a saved date the current time is taken, which has been reached at the next check, so
    /// a new player doesn't wait.
    /// </summary>
    public void LoadMyData(KDRIStorageReader reader) => nextShowDateTime = reader.GetDateTime(NextShowKey, KDRDateTime.UtcNow);

    private static void PlayDailyChallenge()
    {
        DailyAnalytics.Log(DAILY_PROMPT_PLAYED);
        LeaveMenusForChallenge();
        Hub.DealCurrentDailyChallenge(daysOffset: 0);
    }
}
