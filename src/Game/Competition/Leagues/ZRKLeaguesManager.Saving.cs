/*
 * Writes the standings to the save and brings them back in a playable state. LoadMyData reads the
 * plain values, empties the lists, sets the tier and a new player record, then either loads the
 * saved participants or, without a saved tier, builds a first roster. RepairStandings fills
 * whatever is missing before the daily bot round runs, since that round needs a filled list. Bots
 * in the seats and in the two history lists are stored by id and looked up again, so an id that
 * can't be found drops out.
 */
namespace Game.Competition;

public partial class ZRKLeaguesManager
{
    /// <summary>
    /// These names are part of the save: after a rename the old value isn't found and the default
    /// is used.
    /// </summary>
    private const string TierKey = "CurrentTierIndex", ParticipantPrefix = "CurrentTierParticipantData_", SeatKey = "CurrentLeaguesGamePlayerIDs_";
    private const string SeenKey = "BotsSeenByPlayer", PromotedKey = "BotsPromotedAbovePlayer";
    private const string StartingDealKey = "LeaguesStartingDealsIndex", BotProgressKey = "LeaguesDailyBotProgressDate";
    private const string ReplacementKey = "LeaguesWeeklyGrandMasterReplacementDate", GamesKey = "LeaguesGamesPlayedSinceLastDailyUpdate";
    private const string HighestRatingKey = "LeaguesPlayerHighestRatingEarned", InfoPopupKey = "LeaguesAutoShowLeaguesInfoPopup";

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetInt(TierKey, humanPlayerCurrentLeagueTier);
        for (int i = 0; i < sortedParticipantsInTier.Count; i++) writer.SaveMyDataWithPrefix(sortedParticipantsInTier[i], ParticipantPrefix + i);
        for (int i = 0; i < activeLeaguesPlayers.Count; i++) writer.SetInt(SeatKey + i, activeLeaguesPlayers[i].participantDefinition.uniqueId);
        SaveBots(writer, SeenKey, botsSeenByPlayer);
        SaveBots(writer, PromotedKey, botsPromotedSeenByPlayer);
        writer.SetInt(StartingDealKey, nextLeaguesStartingDealsIndex);
        writer.SetDateTime(BotProgressKey, lastDailyBotProgressDateTime);
        writer.SetDateTime(ReplacementKey, scheduledWeeklyGrandMasterBotReplacementDateTime);
        writer.SetInt(GamesKey, numGamesPlayedSinceLastDailyBotProgression);
        writer.SetInt(HighestRatingKey, humanPlayerHighestRatingEarned);
        writer.SetBool(InfoPopupKey, autoShowLeaguesInfoPopup);
        suspendedGame?.SaveMyData(writer);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        nextLeaguesStartingDealsIndex = reader.GetInt(StartingDealKey, 0);
        lastDailyBotProgressDateTime = reader.GetDateTime(BotProgressKey, default);
        scheduledWeeklyGrandMasterBotReplacementDateTime = reader.GetDateTime(ReplacementKey, default);
        numGamesPlayedSinceLastDailyBotProgression = reader.GetInt(GamesKey, 0);
        humanPlayerHighestRatingEarned = reader.GetInt(HighestRatingKey, 0);
        autoShowLeaguesInfoPopup = reader.GetBool(InfoPopupKey, true);
        ClearStandings();
        // Saved tier 9 on a ladder of 8 becomes 7. At least one tier must exist, as Math.Clamp
        // throws when the upper limit is below the lower.
        humanPlayerCurrentLeagueTier = Math.Clamp(reader.GetInt(TierKey, 0), 0, Tiers.Count - 1); // the ladder may have become shorter
        // A fallback that the saved player replaces if one is found.
        humanPlayerParticipantData = GenerateHumanParticipant();
        if (reader.HasKey(TierKey)) LoadAllParticipantData(reader);
        else GenerateNewActiveParticipantsForTierPromotion();
        RepairStandings();
        UpdateDailyBotProgressIfNeeded();
        // Previous points and ranks take the values after the bots' round, so that round doesn't
        // count as a change from the next game.
        MarkStandingsAsSeen();
        suspendedGame?.LoadMyData(reader);
    }

    private void ClearStandings() => (sortedParticipantsInTier, activeLeaguesPlayers, botsSeenByPlayer, botsPromotedSeenByPlayer) = ([], [], [], []);

    private void LoadAllParticipantData(KDRIStorageReader reader)
    {
        // The configured size sets how many slots are read; an unusable one is logged and its gap
        // is filled by RepairStandings.
        for (int i = 0; i < NUM_PARTICIPANTS_IN_LEAGUE_TIER; i++)
        {
            var participant = new ZRKLeaguesParticipantData();
            reader.LoadMyDataWithPrefix(participant, ParticipantPrefix + i);
            if (participant.HasDefinition) sortedParticipantsInTier.Add(participant);
            else KDRLogger.LogError("Participant was unusable. Unable to add to sorted participants in tier.");
            if (participant.isHumanPlayer) humanPlayerParticipantData = participant;
        }
        // Seats are looked up in the tier's list, so it must be loaded by now.
        LoadSeats(reader);
        botsSeenByPlayer = LoadBots(reader, SeenKey);
        botsPromotedSeenByPlayer = LoadBots(reader, PromotedKey);
    }

    private void LoadSeats(KDRIStorageReader reader)
    {
        for (int seat = 0; seat < SeatsInGame; seat++)
        {
            int id = reader.GetInt(SeatKey + seat, -1);
            if (id == -1)
            {
                KDRLogger.LogError("Loaded Active Player was invalid (-1)");
                // One missing seat discards all, and RepairStandings then picks new ones because
                // the count is wrong.
                activeLeaguesPlayers.Clear();
                return;
            }
            activeLeaguesPlayers.AddRange(FindInTier(id));
            if (FindInTier(id).Any()) continue;
            KDRLogger.LogError($"Loaded Active Player wasn't in current tier data: playerID={id}");
            // A bot that has left the tier still gets a record of its own for this game; an
            // unknown id leaves the seat out, which leads to new seats.
            if (FindParticipantDefinitionFromConfig(id) is { } bot) activeLeaguesPlayers.Add(new(bot));
        }
    }

    /// <summary>Whatever was saved, the player ends up in a tier with a game to play.</summary>
    private void RepairStandings()
    {
        ZRKLeaguesParticipantData player = humanPlayerParticipantData;
        if (!sortedParticipantsInTier.Contains(player))
        {
            KDRLogger.LogError("Leagues data was unplayable. Generating new human player.");
            player.SetPoints(GetPreviousPointsToCompleteTier());
            KDRLogger.LogError("Leagues data was unplayable. Adding human player to sorted participants in tier.");
            sortedParticipantsInTier.Insert(0, player);
        }
        if (sortedParticipantsInTier.Count != NUM_PARTICIPANTS_IN_LEAGUE_TIER)
        {
            KDRLogger.LogError("Leagues data was unplayable. Generating new participants for tier and next game.");
            // With 20 places and 17 usable records, 3 bots are added; with 21, after the player
            // was inserted, the last bot is cut.
            sortedParticipantsInTier = [player, .. Bots.Take(NUM_PARTICIPANTS_IN_LEAGUE_TIER - 1)];
            AddBotsToLeaguesParticipantsUntilFull();
        }
        // Ranks start at 1, so 0 means not ranked yet. The choice of seats below can depend on
        // them.
        if (player.currentRankInTier == 0) UpdateRanking();
        if (activeLeaguesPlayers.Count != SeatsInGame) SetActivePlayers(GetNewActiveLeaguesPlayers());
    }

    private static void SaveBots(KDRIStorageWriter writer, string key, List<ZRKLeaguesParticipantDefinition> bots)
    {
        writer.SetInt(key + "Count", bots.Count);
        for (int i = 0; i < bots.Count; i++) writer.SetInt($"{key}List_{i}", bots[i].uniqueId);
    }

    /// <summary>
    /// Bots gone from the configuration come back as null, and OfType leaves them out.
    /// </summary>
    private List<ZRKLeaguesParticipantDefinition> LoadBots(KDRIStorageReader reader, string key) =>
    [
        .. Enumerable.Range(0, reader.GetLength(key + "Count", i => $"{key}List_{i}"))
            .Select(i => FindParticipantDefinitionFromConfig(reader.GetInt($"{key}List_{i}", 0))).OfType<ZRKLeaguesParticipantDefinition>(),
    ];
}
