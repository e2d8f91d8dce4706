namespace Game.Competition;

public partial class ZRKLeaguesManager
{
    private const string TierKey = "CurrentTierIndex", ParticipantPrefix = "CurrentTierParticipantData_", SeatKey = "CurrentLeaguesGamePlayerIDs_";
    private const string SeenKey = "BotsSeenByPlayer", PromotedKey = "BotsPromotedAbovePlayer";
    private const string StartingDealKey = "LeaguesStartingDealsIndex", BotProgressKey = "LeaguesDailyBotProgressDate";
    private const string ReplacementKey = "LeaguesWeeklyGrandMasterReplacementDate", GamesKey = "LeaguesGamesPlayedSinceLastDailyUpdate";
    private const string HighestRatingKey = "LeaguesPlayerHighestRatingEarned", InfoPopupKey = "LeaguesAutoShowLeaguesInfoPopup";

    public override void SaveMyData(KDRIStorageWriter argWriter)
    {
        argWriter.SetInt(TierKey, humanPlayerCurrentLeagueTier);
        for (int i = 0; i < sortedParticipantsInTier.Count; i++) argWriter.SaveMyDataWithPrefix(sortedParticipantsInTier[i], ParticipantPrefix + i);
        for (int i = 0; i < activeLeaguesPlayers.Count; i++) argWriter.SetInt(SeatKey + i, activeLeaguesPlayers[i].participantDefinition.uniqueId);
        SaveBots(argWriter, SeenKey, botsSeenByPlayer);
        SaveBots(argWriter, PromotedKey, botsPromotedSeenByPlayer);
        argWriter.SetInt(StartingDealKey, nextLeaguesStartingDealsIndex);
        argWriter.SetDateTime(BotProgressKey, lastDailyBotProgressDateTime);
        argWriter.SetDateTime(ReplacementKey, scheduledWeeklyGrandMasterBotReplacementDateTime);
        argWriter.SetInt(GamesKey, numGamesPlayedSinceLastDailyBotProgression);
        argWriter.SetInt(HighestRatingKey, humanPlayerHighestRatingEarned);
        argWriter.SetBool(InfoPopupKey, autoShowLeaguesInfoPopup);
        suspendedGame?.SaveMyData(argWriter);
    }

    public override void LoadMyData(KDRIStorageReader argReader)
    {
        nextLeaguesStartingDealsIndex = argReader.GetInt(StartingDealKey, 0);
        lastDailyBotProgressDateTime = argReader.GetDateTime(BotProgressKey, default);
        scheduledWeeklyGrandMasterBotReplacementDateTime = argReader.GetDateTime(ReplacementKey, default);
        numGamesPlayedSinceLastDailyBotProgression = argReader.GetInt(GamesKey, 0);
        humanPlayerHighestRatingEarned = argReader.GetInt(HighestRatingKey, 0);
        autoShowLeaguesInfoPopup = argReader.GetBool(InfoPopupKey, true);
        ClearStandings();
        humanPlayerCurrentLeagueTier = Math.Clamp(argReader.GetInt(TierKey, 0), 0, Tiers.Count - 1); // the ladder may have become shorter
        humanPlayerParticipantData = GenerateHumanParticipant();
        if (argReader.HasKey(TierKey)) LoadAllParticipantData(argReader);
        else GenerateNewActiveParticipantsForTierPromotion();
        RepairStandings();
        UpdateDailyBotProgressIfNeeded();
        MarkStandingsAsSeen();
        suspendedGame?.LoadMyData(argReader);
    }

    private void ClearStandings() => (sortedParticipantsInTier, activeLeaguesPlayers, botsSeenByPlayer, botsPromotedSeenByPlayer) = ([], [], [], []);

    private void LoadAllParticipantData(KDRIStorageReader reader)
    {
        for (int i = 0; i < NUM_PARTICIPANTS_IN_LEAGUE_TIER; i++)
        {
            var participant = new ZRKLeaguesParticipantData();
            reader.LoadMyDataWithPrefix(participant, ParticipantPrefix + i);
            if (participant.HasDefinition) sortedParticipantsInTier.Add(participant);
            else KDRLogger.LogError("Participant was unusable. Unable to add to sorted participants in tier.");
            if (participant.isHumanPlayer) humanPlayerParticipantData = participant;
        }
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
                activeLeaguesPlayers.Clear();
                return;
            }
            activeLeaguesPlayers.AddRange(FindInTier(id));
            if (FindInTier(id).Any()) continue;
            KDRLogger.LogError($"Loaded Active Player wasn't in current tier data: playerID={id}");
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
            sortedParticipantsInTier = [player, .. Bots.Take(NUM_PARTICIPANTS_IN_LEAGUE_TIER - 1)];
            AddBotsToLeaguesParticipantsUntilFull();
        }
        if (player.currentRankInTier == 0) UpdateRanking();
        if (activeLeaguesPlayers.Count != SeatsInGame) SetActivePlayers(GetNewActiveLeaguesPlayers());
    }

    private static void SaveBots(KDRIStorageWriter writer, string key, List<ZRKLeaguesParticipantDefinition> bots)
    {
        writer.SetInt(key + "Count", bots.Count);
        for (int i = 0; i < bots.Count; i++) writer.SetInt($"{key}List_{i}", bots[i].uniqueId);
    }

    private List<ZRKLeaguesParticipantDefinition> LoadBots(KDRIStorageReader reader, string key) =>
    [
        .. Enumerable.Range(0, reader.GetLength(key + "Count", i => $"{key}List_{i}"))
            .Select(i => FindParticipantDefinitionFromConfig(reader.GetInt($"{key}List_{i}", 0))).OfType<ZRKLeaguesParticipantDefinition>(),
    ];
}
