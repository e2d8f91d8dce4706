/*
 * Lets the bots gain points once a day and swaps one bot of the top tier weekly.
 * UpdateDailyBotProgressIfNeeded is the entry: it turns the games counted since the last round
 * into simulated games between unseated bots, ranks the tier, tries the swap, then stores the date
 * and resets the counter. LoadMyData calls it after repairing the standings, because the swap
 * reads the last entry of the list.
 */
namespace Game.Competition;

// The bots play among themselves overnight, but only as much as the player has played: who stays away loses nothing.
public partial class ZRKLeaguesManager
{
    private const int ChasedRanks = 3, DaysInWeek = 7;

    // the zero date is "never"
    private DateTime lastDailyBotProgressDateTime, scheduledWeeklyGrandMasterBotReplacementDateTime;
    private int numGamesPlayedSinceLastDailyBotProgression;

    public void MarkBotUpdateAsHavingHappenedToday() => lastDailyBotProgressDateTime = KDRDateTime.Today;

    public void UpdateDailyBotProgressIfNeeded()
    {
        if (lastDailyBotProgressDateTime.Date == KDRDateTime.Today || ShouldGiveStartingDeal() || numGamesPlayedSinceLastDailyBotProgression < 1) return;
        ZRKLeaguesTierDefinition tier = GetCurrentLeagueTier();
        // With 3 games, a modifier of 2 and a maximum of 5 this gives 6, cut to 5; a modifier of 0
        // still gives one game.
        int games = numGamesPlayedSinceLastDailyBotProgression * (int)tier.botDailyProgressionGamesModifier;
        int count = games < 1 ? 1 : Math.Min(games, tier.botDailyProgressionGamesMax);
        if (!IsAtMaxLeagueTier() || humanPlayerParticipantData.currentRankInTier <= ChasedRanks)
            for (int i = 0; i < count; i++) SimulateDailyBotProgressGame();
        UpdateRanking();
        CheckForWeeklyGrandMasterTierBotReplacement();
        MarkBotUpdateAsHavingHappenedToday();
        numGamesPlayedSinceLastDailyBotProgression = 0;
    }

    private void SimulateDailyBotProgressGame()
    {
        // The shuffled order is the result, as the first in the list counts as the winner.
        AssignPointsToRankedParticipants([.. Bots.Where(bot => !IsSeated(bot)).Shuffled().Take(SeatsInGame)]);
        PromoteBots();
    }

    /// <summary>Nobody leaves the top tier, so its last bot becomes somebody else once a week.</summary>
    private void CheckForWeeklyGrandMasterTierBotReplacement()
    {
        ZRKLeaguesParticipantData last = sortedParticipantsInTier[^1];
        if (!IsAtMaxLeagueTier() || last.isHumanPlayer || IsSeated(last) || KDRDateTime.Today < scheduledWeeklyGrandMasterBotReplacementDateTime) return;
        ZRKLeaguesParticipantDefinition? newcomer = GetUnseenBots().Shuffled().FirstOrDefault()
            ?? botsPromotedSeenByPlayer.TakeNewest(1).FirstOrDefault() ?? botsSeenByPlayer.TakeNewest(1).FirstOrDefault();
        if (newcomer is null) return;
        // The newcomer is chosen before this, or the leaving bot could be drawn straight back.
        botsSeenByPlayer.Insert(0, last.participantDefinition);
        last.participantDefinition = newcomer;
        // Scheduling acts on an unset date alone, so the old one is cleared first.
        scheduledWeeklyGrandMasterBotReplacementDateTime = default;
        ScheduleWeeklyGrandMasterBotReplacement();
    }

    /// <summary>For the next Sunday after today, unless a day is set.</summary>
    private void ScheduleWeeklyGrandMasterBotReplacement()
    {
        // From Wednesday (3) this adds 4 days, from Sunday (0) a full 7.
        DateTime today = KDRDateTime.Today;
        if (scheduledWeeklyGrandMasterBotReplacementDateTime == default)
            scheduledWeeklyGrandMasterBotReplacementDateTime = today.AddDays(DaysInWeek - (int)today.DayOfWeek);
    }
}
