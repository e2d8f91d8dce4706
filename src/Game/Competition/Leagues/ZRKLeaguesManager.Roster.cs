/*
 * Builds and refills the list of participants in the player's tier.
 * GenerateNewActiveParticipantsForTierPromotion makes a whole new roster after a rise in tier or
 * for a new save, while AddBotsToLeaguesParticipantsUntilFull fills gaps left by promoted bots or
 * a damaged save. Both draw on the unseen bots and on two lists, botsSeenByPlayer for those left
 * behind and botsPromotedSeenByPlayer for those who went ahead. Points and ranks are settled
 * before the seats, which can depend on rank.
 */
namespace Game.Competition;

// Who is in the player's tier. Bots come back: those who went ahead are met again above, those left behind follow later.
public partial class ZRKLeaguesManager
{
    private const float POINTS_VARIANCE_RATIO = 0.5f;

    private int NUM_PROMOTED_BOTS_ADDED => IsAtMaxLeagueTier() ? 8 : 4;

    /// <summary>Those whom the player has never met.</summary>
    public IEnumerable<ZRKLeaguesParticipantDefinition> GetUnseenBots() => leaguesConfiguration.participantDefinitions
        .Except([.. botsSeenByPlayer, .. botsPromotedSeenByPlayer, .. sortedParticipantsInTier.Select(one => one.participantDefinition)]);

    /// <summary>One value for each place of the roster, rising from the tier's entry towards its end.</summary>
    public int[] GetPointDistributionForCurrentTier()
    {
        int entry = GetPreviousPointsToCompleteTier(), size = NUM_PARTICIPANTS_IN_LEAGUE_TIER;
        // Entry 100, next limit 300 and 20 places give a step of 10 and a jitter of 5, so place 1
        // lands around 105 to 115. The jitter is rounded up to at least 1 for a positive step, so
        // with tiny steps near 0 a value could turn negative without the lower bound.
        float step = (GetRequiredProgressForNextTier() - entry) / (float)size, jitter = MathF.Ceiling(step * POINTS_VARIANCE_RATIO);
        return [entry, .. Enumerable.Range(1, size - 1).Select(place =>
            Math.Max(0, (int)MathF.Floor(step * place + entry + float.Lerp(-jitter, jitter, Stage.Random.NextSingle()))))];
    }

    /// <summary>The tier may stay short when the game has too few bots.</summary>
    public void AddBotsToLeaguesParticipantsUntilFull()
    {
        int size = NUM_PARTICIPANTS_IN_LEAGUE_TIER;
        // Missing() is counted anew for each group, so a later one gets just what the earlier ones
        // left open.
        Join(botsSeenByPlayer.TakeNewest(Missing()));
        Join(GetUnseenBots().Shuffled().Take(Missing()));
        Join(botsPromotedSeenByPlayer.TakeOldest(Missing()));
        UpdateRanking();

        int Missing() => size - sortedParticipantsInTier.Count;

        void Join(IEnumerable<ZRKLeaguesParticipantDefinition> bots)
        {
            foreach (ZRKLeaguesParticipantData bot in CreateRecords(bots))
            {
                // One place below the last, so a newcomer counts as having risen from outside the
                // tier.
                bot.previousRankInTier = size + 1;
                bot.SetPoints(GetPreviousPointsToCompleteTier());
                sortedParticipantsInTier.Add(bot);
            }
        }
    }

    /// <summary>The tier's number is the new one already, its list still the old one.</summary>
    private void GenerateNewActiveParticipantsForTierPromotion()
    {
        humanPlayerParticipantData.isPromoting = !IsAtMinLeagueTier();
        List<ZRKLeaguesParticipantDefinition> unseen = GetUnseenBots().Shuffled();
        // With the tier number already raised, this limit is the new tier's entry, and bots that
        // reach it move up with the player.
        List<ZRKLeaguesParticipantData> promoting = [.. Bots.Where(bot => bot.currentPoints >= GetPreviousPointsToCompleteTier())];
        promoting.ForEach(bot => bot.isPromoting = true);
        UpdateRanking();
        // Ranked first and then reversed, the best of those left behind are added last.
        botsSeenByPlayer.AddRange([.. Bots.Reverse().Where(bot => !bot.isPromoting).Select(bot => bot.participantDefinition).Except(botsSeenByPlayer)]);

        List<ZRKLeaguesParticipantData> roster = GetNewOrderedLeaguesParticipants(unseen, promoting);
        int[] points = GetPointDistributionForCurrentTier();
        // Index 0 is the player, who keeps his points as the promoting bots do.
        for (int i = 1; i < roster.Count; i++)
            if (!roster[i].isPromoting) roster[i].SetPoints(points[i]);

        sortedParticipantsInTier = roster;
        UpdateRanking();
        UpdatePreviousRanks();
        SetActivePlayers(GetNewActiveLeaguesPlayers());
    }

    /// <summary>The player first. Later places start with more points.</summary>
    private List<ZRKLeaguesParticipantData> GetNewOrderedLeaguesParticipants(List<ZRKLeaguesParticipantDefinition> unseen, List<ZRKLeaguesParticipantData> promoting)
    {
        IReadOnlyList<ZRKLeaguesParticipantDefinition> special = GetCurrentLeagueTier().specialBotDefinitions;
        int size = NUM_PARTICIPANTS_IN_LEAGUE_TIER, room = size - special.Count;
        // With room for 20 and 10 unseen bots the shortfall is 9, which beats the usual 4; with 30
        // unseen it stays 4.
        int fromAbove = Math.Max(NUM_PROMOTED_BOTS_ADDED, room - 1 - unseen.Count);

        List<ZRKLeaguesParticipantData> roster = [humanPlayerParticipantData, .. promoting];
        roster.AddRange(CreateRecords(botsPromotedSeenByPlayer.TakeNewest(fromAbove - promoting.Count)));
        roster.AddRange(CreateRecords(unseen.Take(room - roster.Count)));
        roster.AddRange(CreateRecords(botsSeenByPlayer.TakeOldest(room - roster.Count)));
        // The special bots go last, since later places get more points.
        roster.AddRange(CreateRecords(special));
        while (roster.Count > size)
        {
            KDRLogger.LogError("Generation of leagues participants resulted in extraneous players. Could be due to improperly calling the method.");
            roster.RemoveAt(roster.Count - 1);
        }
        return roster;
    }

    private static List<ZRKLeaguesParticipantData> CreateRecords(IEnumerable<ZRKLeaguesParticipantDefinition> bots) =>
        [.. bots.Select(bot => new ZRKLeaguesParticipantData(bot))];
}
