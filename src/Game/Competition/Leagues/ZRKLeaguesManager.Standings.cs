/*
 * Ranks the tier, awards points and moves bots and the player up. For a finished game the old
 * points and ranks are stored first, then points are awarded by placement and the list is sorted
 * again, so both states can be compared. PromoteBots removes bots that have reached the limit and
 * refills the tier. The player's own promotion raises the tier, builds a new roster and chooses
 * new seats before the popup appears.
 */
namespace Game.Competition;

// Points, ranks and promotions.
public partial class ZRKLeaguesManager
{
    public void UpdateRanking()
    {
        sortedParticipantsInTier.Sort(ZRKLeaguesParticipantData.ComparisonCurrentPoints);
        for (int i = 0; i < sortedParticipantsInTier.Count; i++) sortedParticipantsInTier[i].currentRankInTier = i + 1;
    }

    /// <summary>The player has seen all changes.</summary>
    public void MarkStandingsAsSeen()
    {
        RefreshPointsAndRanks();
        RefreshIsPromoting();
    }

    public void RefreshPointsAndRanks()
    {
        UpdatePreviousPoints();
        UpdatePreviousRanks();
    }

    /// <summary>
    /// To be called before points are awarded, or the previous values would equal the new ones.
    /// </summary>
    public void UpdatePreviousPoints() => sortedParticipantsInTier.ForEach(one => (one.previousPoints, one.pointsReceivedInLastGame) = (one.currentPoints, 0));

    public void UpdatePreviousRanks() => sortedParticipantsInTier.ForEach(one => one.previousRankInTier = one.currentRankInTier);

    public void RefreshIsPromoting() => sortedParticipantsInTier.ForEach(one => one.isPromoting = false);

    /// <param name="ranked">The winner first.</param>
    public void AssignPointsToRankedParticipants(List<ZRKLeaguesParticipantData> ranked)
    {
        // The placement is asked for rather than counted, so an override can change it, say for
        // ties.
        foreach (ZRKLeaguesParticipantData one in ranked)
            one.ReceivePoints(GetPointsForGameResultPlacement(GetPlacementByPlayerFromRankedLeaguesPlayers(one, ranked)));
    }

    /// <summary>0 for the winner.</summary>
    public virtual int GetPlacementByPlayerFromRankedLeaguesPlayers(ZRKLeaguesParticipantData participant, List<ZRKLeaguesParticipantData> ranked) =>
        ranked.IndexOf(participant);

    public int GetPointsForGameResultPlacement(int placement)
    {
        // A participant who isn't in the ranked list has placement -1 and gets 0 points, like one
        // beyond the table.
        IReadOnlyList<int> points = leaguesConfiguration.pointsForGamePlacement;
        if (placement >= 0 && placement < points.Count) return points[placement];
        KDRLogger.LogError("Placement exceeds number of placements set by game points. It is likely that you need to override the placement settings.");
        return 0;
    }

    /// <summary>
    /// Reaching the limit exactly is enough; in the top tier nobody qualifies.
    /// </summary>
    public bool ShouldPromoteParticipant(ZRKLeaguesParticipantData participant) =>
        !IsAtMaxLeagueTier() && participant.currentPoints >= GetRequiredProgressForNextTier();

    /// <summary>Bots that have enough points leave, and others take their places.</summary>
    public void PromoteBots()
    {
        // Reverse copies the matches first, so removing from the list inside the loop doesn't
        // break the enumeration.
        foreach (ZRKLeaguesParticipantData bot in Bots.Where(ShouldPromoteParticipant).Reverse())
        {
            botsPromotedSeenByPlayer.Add(bot.participantDefinition);
            sortedParticipantsInTier.Remove(bot);
        }
        AddBotsToLeaguesParticipantsUntilFull();
    }

    /// <summary>For a promotion that the player has earned and never seen.</summary>
    public void CheckForMissedPromotionFlow()
    {
        // A game under way or suspended still uses the present seats, which a promotion would
        // replace.
        if (humanPlayerParticipantData.ShouldPromote() && !IsLeaguesGameActive() && !HasSuspendedLeaguesGameSaved()) UpdateLeaguesPromotionDataAndDisplayPopup();
    }

    public void UpdateLeaguesPromotionDataAndDisplayPopup()
    {
        UpdateLeaguesPromotionParticipantLogic();
        uiManager.ShowLeaguesPromotedPopup();
        PlayAudio(ZRKLeaguesAudioType.NewTierPopupSound);
    }

    public void UpdateLeaguesPromotionParticipantLogic()
    {
        PromoteLeaguesTier();
        // The new roster may hold bots that already reach the next limit; they leave here, so the
        // seats are chosen once more.
        PromoteBots();
        SetActivePlayers(GetNewActiveLeaguesPlayers());
    }

    /// <summary>As many tiers as the player's points reach. He keeps them.</summary>
    protected virtual void PromoteLeaguesTier()
    {
        while (humanPlayerParticipantData.ShouldPromote())
        {
            // Points beyond two limits raise him two tiers, with an event for each, but one roster
            // is made, after the loop.
            humanPlayerCurrentLeagueTier++;
            LogLeaguesTierReachedEvent();
        }
        GenerateNewActiveParticipantsForTierPromotion();
        if (IsAtMaxLeagueTier())
        {
            uiManager.RefreshHubUI(scrollToPlayer: false, playRankAnimation: false);
            ScheduleWeeklyGrandMasterBotReplacement();
        }
        LeaguesAnalytics.Advanced();
    }

    protected virtual void LogLeaguesTierReachedEvent() => LeaguesAnalytics.TierReached(humanPlayerCurrentLeagueTier, GetCurrentLeagueTier());
}
