/*
 * Pays experience once per server date and counts the days in a row. AwardLoginBonusIfAvailable
 * compares the date of the last award with today, moves the streak on and passes the amount to
 * AddExpToPlayer, so the bonus joins the queue like other experience. The date and the streak are
 * saved and loaded together, because the next streak is worked out from both.
 */
namespace Game.Goals;

// Experience for coming every day, by the server's date. Spider doesn't offer it.
public partial class KDRProgressionManager
{
    private const string PROGRESSION_LOGIN_BONUS_DATE_SAVE_KEY = "Progression_LastLoginDate";
    private const string PROGRESSION_LOGIN_BONUS_CONSECUTIVE_DAYS_SAVE_KEY = "Progression_ConsecutiveDays";

    private DateTime lastDateLoginBonusAwarded;

    public int numConsecutiveDaysLoggedIn { get; private set; }

    private KDRDailyLoginBonusData? dailyLoginBonuses => field ??= GoalFiles.Read("goals/login-bonuses.json", GoalFiles.Json.Default.KDRDailyLoginBonusData);

    private int DaysSinceLoginBonus => (KDRServerTimeManager.Now.Date - lastDateLoginBonusAwarded.Date).Days;

    public bool DoesUserHaveLoginBonusAvailable() => DaysSinceLoginBonus >= 1;

    public KDRProgressionDelta? AwardLoginBonusIfAvailable()
    {
        // Without bonus data it leaves before the date and the streak change, so the day isn't
        // used up.
        if (!DoesUserHaveLoginBonusAvailable() || dailyLoginBonuses is not { } bonuses) return null;
        // Must run before the date is overwritten. A gap of one day turns 3 into 4; a longer gap,
        // or no award yet, gives 1.
        numConsecutiveDaysLoggedIn = DaysSinceLoginBonus > 1 ? 1 : numConsecutiveDaysLoggedIn + 1;
        lastDateLoginBonusAwarded = KDRServerTimeManager.Now;
        return AddExpToPlayer(bonuses.GetBonusExperienceForDaysLoggedIn(numConsecutiveDaysLoggedIn));
    }

    private void SaveLoginBonus(KDRIStorageWriter writer)
    {
        writer.SetDateTime(PROGRESSION_LOGIN_BONUS_DATE_SAVE_KEY, lastDateLoginBonusAwarded);
        writer.SetInt(PROGRESSION_LOGIN_BONUS_CONSECUTIVE_DAYS_SAVE_KEY, numConsecutiveDaysLoggedIn);
    }

    private void LoadLoginBonus(KDRIStorageReader reader)
    {
        lastDateLoginBonusAwarded = reader.GetDateTime(PROGRESSION_LOGIN_BONUS_DATE_SAVE_KEY, default);
        numConsecutiveDaysLoggedIn = reader.GetInt(PROGRESSION_LOGIN_BONUS_CONSECUTIVE_DAYS_SAVE_KEY, 0);
    }
}
