/*
 * Works out the experience for a won game and keeps the count of the day's wins. AddExpForGameWon
 * takes the base amount, counts the win, adds the bonuses that depend on that count, and passes
 * the total to AddExpToPlayer. The count and the time of the day's first win belong together: the
 * time decides whether the count still holds.
 */
using static Game.Goals.KDRGameWonExpResult;

namespace Game.Goals;

// What a won game pays. Days follow the computer's clock.
public partial class KDRProgressionManager
{
    private const string LAST_FIRST_WIN_OF_THE_DAY_TIME_KEY = "LastFirstWinOfTheDayTime";
    private const string NUM_WINS_FOR_CURRENT_DAY = "numWinsForCurrentDay";

    private DateTime lastFirstWinOfTheDayTime;
    private int winsSinceFirstWin; // outlasts its day: the clock may come back to it

    public int numWinsForCurrentDay => QualifiesForFirstWinOfTheDay() ? 0 : winsSinceFirstWin;

    public virtual KDRGameWonExpResult AddExpForGameWon(KDRDealBase? deal)
    {
        var result = new KDRGameWonExpResult(GetExpEarnedOnGameWon(deal));
        // Has to come before the bonuses, which expect the count to include this win: the day's
        // first win is 1, not 0.
        UpdateNumberOfWinsToday();
        AddBonusExpForGameWon(deal, result);
        AddExpToPlayer(result.GetTotalExpApplied());
        return result;
    }

    /// <summary>Without the bonuses.</summary>
    public virtual uint GetExpEarnedOnGameWon(KDRDealBase? deal) => levelData.GetExpEarnedOnGameWon();

    /// <summary>
    /// A stored day before today starts a new day. One slightly ahead still counts as today, so
    /// turning the clock back a little earns no second first win; one further ahead than
    /// MostDaysAhead is disregarded.
    /// </summary>
    public bool QualifiesForFirstWinOfTheDay() =>
        (lastFirstWinOfTheDayTime.Date - KDRDateTime.Today).Days is < 0 or > CalendarClock.MostDaysAhead;

    protected virtual void AddBonusExpForGameWon(KDRDealBase? deal, KDRGameWonExpResult result)
    {
        BonusType nthWin = numWinsForCurrentDay switch
        {
            1 => BonusType.FirstWinOfTheDay,
            5 => BonusType.FifthWinOfTheDay,
            10 => BonusType.TenthWinOfTheDay,
            _ => BonusType.None,
        };
        if (nthWin != BonusType.None) result.AddBonus(nthWin, levelData.GetNthWinOfTheDayBonusXp(nthWin));
        result.AddBonus(BonusType.FlatWinBonus, levelData.flatWinExpBonus);
    }

    private void UpdateNumberOfWinsToday()
    {
        if (QualifiesForFirstWinOfTheDay()) (winsSinceFirstWin, lastFirstWinOfTheDayTime) = (0, KDRDateTime.Now);
        winsSinceFirstWin++;
    }

    private void SaveWinsOfTheDay(KDRIStorageWriter writer)
    {
        writer.SetCalendarTime(LAST_FIRST_WIN_OF_THE_DAY_TIME_KEY, lastFirstWinOfTheDayTime);
        writer.SetInt(NUM_WINS_FOR_CURRENT_DAY, winsSinceFirstWin);
    }

    private void LoadWinsOfTheDay(KDRIStorageReader reader)
    {
        lastFirstWinOfTheDayTime = reader.GetDateTime(LAST_FIRST_WIN_OF_THE_DAY_TIME_KEY, default);
        winsSinceFirstWin = reader.GetInt(NUM_WINS_FOR_CURRENT_DAY, 0);
    }
}
