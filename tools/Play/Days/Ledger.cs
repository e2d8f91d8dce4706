/*
 * Checks the game's rewards against a second set of books. AuditAfterFrame watches for a new win
 * and then remembers the goals and events of that frame, so that the next win can be judged by
 * what stood before it. Audit compares the current balance with the last one, and BookWin works
 * out the most that a win may add. Whatever has been paid for is kept as text in one set for as
 * long as the ledger lives, across restarts of the program. Breaches go to the diary as faults and
 * don't stop the run.
 */
using Game.App;
using Game.CardGame;
using Game.Daily;
using Game.Events;
using Game.Foundation;
using Game.Goals;
using Game.Spider;
using static Game.Goals.KDRGameWonExpResult;

namespace Play.Days;

/// <summary>Keeps the books of the player's rewards beside the game: none may fall, none may rise without a win, and a win
/// pays only what it hasn't been paid for before.</summary>
public sealed class Ledger(Diary diary)
{
    /// <summary>
    /// These names are both the keys of the balance and the words in the reports of faults.
    /// </summary>
    public const string Experience = "experience", Crowns = "crowns", Trophies = "trophies", Goals = "goals", GoalExperience = "experience from goals",
        HolidayLevels = "holiday levels", JourneyLevels = "journey levels", Badges = "badges", Animations = "animations";

    /// <summary>
    /// Add returns false for an entry that is already there, so one call both checks a claim and
    /// records it.
    /// </summary>
    private readonly HashSet<string> paidFor = [];
    private KDRGameWonResult? lastWin;
    private DateTime latestDayWon;

    // a win and midnight may fall into one frame
    private GoalsOfADay? goalsBefore;
    private (ILevelEventInstance? Holiday, ILevelEventInstance? Journey) eventsBefore;

    /// <summary>
    /// Both counts are part of the entries in paidFor. Raising one makes the old entries stop
    /// matching, so that the same goal or bonus may be paid again.
    /// </summary>
    private int numClockResets, numWrongClocks;
    private bool wasLeftWon;

    /// <summary>
    /// Empty at first, so the first audit takes everything the player owns for a gain. The books
    /// therefore have to begin with a player who has nothing.
    /// </summary>
    public Dictionary<string, long> Balance { get; private set; } = [];

    private static SpiderGameLogic Logic => SpiderGameManager.AsGM!.gameLogic;

    private static KDRGoalsManager GoalsManager => KDRGoalsManager.instance!;

    private static (ILevelEventInstance? Holiday, ILevelEventInstance? Journey) EventsNow =>
        (KDRHolidayEventsManager.instance!.activeEvent, KDRTravelEventsManager.instance!.activeEvent);

    /// <summary>
    /// Compares the objects and not their contents: two wins with equal results still count as two.
    /// It stays true until BookWin stores the result.
    /// </summary>
    private bool HasNewWin => Logic.gameWonResultBase is { } win && !ReferenceEquals(win, lastWin);

    private GoalsOfADay GoalsNow => new(GoalsManager.nextGoalRefreshTime.Date, numClockResets, GoalsManager.GetActiveGoals());

    public void AuditAfterFrame()
    {
        // On the first call there is nothing to compare with, and a comparison with null is false.
        if (GoalsManager.nextGoalRefreshTime.Date < goalsBefore?.End) numClockResets++; // the game gives new goals once it notices that the clock has gone back
        if (HasNewWin) Audit();
        (goalsBefore, eventsBefore) = (GoalsNow, EventsNow);
    }

    public void NoteEndOfProgram()
    {
        wasLeftWon = lastWin is not null && ReferenceEquals(Logic.gameWonResultBase, lastWin);
        eventsBefore = default; // the next run has them anew
    }

    public void AuditAfterStart()
    {
        // A finished game that comes back as running, with moves already made, could bring its
        // rewards a second time.
        if (wasLeftWon && Logic.IsGameInProgress() && Logic.playerLogicState.movesMade > 0) diary.Fault("A game that was paid for can be won again");
        wasLeftWon = false;
        Audit();
    }

    /// <summary>
    /// The new balance is kept even after a fault, so that a wrong payment is reported once and not
    /// again at each later audit.
    /// </summary>
    public void Audit()
    {
        Dictionary<string, long> now = ReadBalance();
        Dictionary<string, long> gains = now.ToDictionary(entry => entry.Key, entry => entry.Value - Balance.GetValueOrDefault(entry.Key));
        // Without a new win nothing is due, and any rise is a fault. A gain of 120 where 100 was
        // due is reported as "120, not 100"; gaining less than the limit passes here.
        Dictionary<string, long> due = HasNewWin ? BookWin(gains) : [];
        foreach ((string reward, long gain) in gains)
        {
            if (gain < 0) diary.Fault($"The {reward} fell", $"by {-gain} to {now[reward]}");
            else if (gain > due.GetValueOrDefault(reward)) diary.Fault($"Too much was paid in {reward}", $"{gain}, not {due.GetValueOrDefault(reward)}");
        }
        Balance = now;
    }

    /// <summary>The most that this win may bring.</summary>
    private Dictionary<string, long> BookWin(Dictionary<string, long> gains)
    {
        lastWin = Logic.gameWonResultBase!;
        SpiderDeal deal = Logic.currDeal!;
        diary.Did($"won: {(deal.isSpiderette ? "Spiderette" : deal.type)}, suits {deal.numSuits}");
        // If the latest win was on 10 June and today is the 12th, the result is -2 and the day
        // moves on. If today is the 9th, it is 1, and the win still counts for the 10th as long as
        // the limit allows one day.
        int daysBack = (latestDayWon - KDRDateTime.Today).Days;
        if (daysBack is < 0 or > CalendarClock.MostDaysAhead) latestDayWon = KDRDateTime.Today; // wins on a clock that was set back count for that day
        if (daysBack > CalendarClock.MostDaysAhead) numWrongClocks++; // unless the other one was wrong: then the game pays anew
        KDRGameWonExpResult experience = lastWin.expResult ?? new(0);
        if (gains[Experience] == 0) diary.Fault("A win brought no experience");
        foreach (BonusType bonus in (BonusType[])[BonusType.FirstWinOfTheDay, BonusType.FifthWinOfTheDay, BonusType.TenthWinOfTheDay])
            if (experience.HasBonusType(bonus) && !paidFor.Add($"{bonus} of {latestDayWon:d}, {numWrongClocks}")) diary.Fault($"{bonus} was paid twice");

        (int goals, int forGoals) = BookGoals(GoalsNow);
        // Today's goals yielded nothing new, so the win may belong to the set that was replaced in
        // this very frame.
        if (goals == 0 && goalsBefore is not null) (goals, forGoals) = BookGoals(goalsBefore);
        // The entry is made only for daily challenges, and winning the same one again yields 0.
        int crown = deal.type == KDRDealBase.Type.Daily && paidFor.Add($"challenge {deal.gameId}") ? 1 : 0;
        if (gains[Crowns] < crown) diary.Fault("A challenge brought no crown", $"{deal.date:s}");
        // The event from before the win goes first, as it may have ended in the meantime. Right
        // after a start none is remembered, and the current one serves.
        int holiday = deal.type == KDRDealBase.Type.HolidayEvent ? BookLevel("holiday", eventsBefore.Holiday ?? EventsNow.Holiday) : 0;
        int journey = deal.type == KDRDealBase.Type.TravelEvent ? BookLevel("journey", eventsBefore.Journey ?? EventsNow.Journey) : 0;
        // These are upper limits: a win may well bring no badge or animation. Experience from
        // goals appears twice, within the total and under its own name.
        return new()
        {
            [Experience] = experience.GetTotalExpApplied() + forGoals, [Goals] = goals, [GoalExperience] = forGoals,
            [Crowns] = crown, [Trophies] = crown, [HolidayLevels] = holiday, [JourneyLevels] = journey, [Badges] = holiday + journey, [Animations] = 1,
        };
    }

    private (int Goals, int Experience) BookGoals(GoalsOfADay day)
    {
        // The state is tested before the entry is made, so a goal still open isn't marked as paid.
        KDRGoal[] won = [.. day.Goals.Where((goal, slot) => IsWon(goal) && paidFor.Add($"goal {slot} until {day.End:d}, {day.ClockResets}"))];
        // The bonus needs a goal newly won as well as all of them done. If the last two goals are
        // won together for 50 and 70, the sum is 120 plus the bonus; asking again yields 0.
        bool isDayDone = won.Length > 0 && day.Goals.TrueForAll(IsWon);
        return (won.Length, won.Sum(goal => goal.Reward) + (isDayDone ? GoalsManager.bonusExperience : 0));

        static bool IsWon(KDRGoal goal) => goal.currentGoalState >= KDRGoal.GoalState.Awarded;
    }

    private int BookLevel(string kind, ILevelEventInstance? running)
    {
        if (running is null) return 1; // won as its event ended
        if (running.IsEventCompleted()) diary.Count($"{kind}s won to the last level");
        // Adding half a day absorbs shifts of less than twelve hours. Midnight at the start of day
        // 20000 gives week 2857, and so does a start five hours earlier.
        int week = (running.GetEventStartTime().AddHours(12) - DateTime.UnixEpoch).Days / 7; // should a flight move its start
        return paidFor.Add($"{kind} of week {week}, level {running.GetEventProgress()}") ? 1 : 0;
    }

    private static Dictionary<string, long> ReadBalance()
    {
        KDRDailyChallengesArchives challenges = KDRDailyChallengesManager.instance!.archives;
        (KDRHolidayEventsManager holidays, KDRTravelEventsManager journeys) = (KDRHolidayEventsManager.instance!, KDRTravelEventsManager.instance!);
        long trophies = 0;
        // Without any month on record the comparison with null is false, and the sum stays 0.
        // Subtracting None turns a trophy into a number.
        for (DateTime? month = challenges.oldestMonthOnRecord; month <= challenges.newestMonthOnRecord; month = month.Value.AddMonths(1))
            trophies += challenges.GetCurrentTrophyForMonth(month.Value) - KDRDailyChallengeTrophyType.None;
        return new()
        {
            [Experience] = (long)KDRProgressionManager.instance!.GetTotalPlayerExp(),
            [Goals] = GoalsManager.numTotalGoalsWon,
            [GoalExperience] = GoalsManager.totalXPEarnedFromGoals,
            [Crowns] = challenges.GetTotalNumberOfCrownsEarned(),
            [Trophies] = trophies,
            [HolidayLevels] = holidays.GetNumDealsCompleted(),
            [JourneyLevels] = journeys.GetNumDealsCompleted(),
            [Badges] = CountBadges(holidays) + CountBadges(journeys),
            [Animations] = Logic.winningAnimations.winningAnimationPacks.SelectMany(pack => pack.winningAnimations)
                .Count(animation => Logic.winningAnimations.HasWinningAnimationBeenCollected(animation.name)),
        };
    }

    /// <summary>
    /// Counts running and archived events alike, so that a rank isn't lost from the sum when its
    /// event moves to the archive.
    /// </summary>
    private static int CountBadges(KDRIEventManager events) => events.GetActiveEvents().Sum(running => running.GetRewardsStatus().Rank)
        + events.eventArchiveCollection.GetEventArchives().Sum(archive => archive.rewardsStatus.Rank);

    private sealed record GoalsOfADay(DateTime End, int ClockResets, List<KDRGoal> Goals);
}
