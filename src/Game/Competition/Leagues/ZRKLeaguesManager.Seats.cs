/*
 * Chooses and keeps the participants of the next game. GetNewActiveLeaguesPlayers takes the fixed
 * bots while a starting deal is due; otherwise it hands the ideal opponents and then the rest to
 * AssignLeaguesPlayers, which draws at random within each group. The caller stores the result with
 * SetActivePlayers. Ranks must be up to date before, because in the lower tiers opponents are
 * picked by their distance from the player's rank.
 */
namespace Game.Competition;

// Who plays the next game.
public partial class ZRKLeaguesManager
{
    /// <summary>
    /// Rank differences, where negative means ahead: a player ranked 10 ideally meets ranks 5 to 7
    /// and 11 to 15.
    /// </summary>
    private const int IDEAL_RANK_ABOVE_MIN = -5, IDEAL_RANK_ABOVE_MAX = -3, IDEAL_RANK_BELOW_MIN = 1, IDEAL_RANK_BELOW_MAX = 5;
    /// <summary>
    /// Tiers count from 0, so 0 to 3 use the rank window, and above that every bot is ideal.
    /// </summary>
    private const int LastTierWithIdealOpponents = 3;

    /// <summary>By their seats; the first is the player.</summary>
    public List<ZRKLeaguesParticipantData> activeLeaguesPlayers { get; private set; } = [];

    private int SeatsInGame => leaguesConfiguration.NUM_PLAYERS_PER_LEAGUE_GAME;

    public ZRKLeaguesParticipantData? GetActiveLeaguesPlayer(int seat) => activeLeaguesPlayers.GetIndexOrDefault(seat);

    public void SetActivePlayers(IEnumerable<ZRKLeaguesParticipantData> players) => activeLeaguesPlayers = [.. players];

    public ZRKLeaguesParticipantData[] GetNewActiveLeaguesPlayers()
    {
        if (ShouldGiveStartingDeal())
        {
            ZRKLeaguesParticipantData[] wanted = [humanPlayerParticipantData, .. GetLeaguesFTUEBotDefinitions().SelectMany(bot => FindInTier(bot.GetUniqueId()))];
            // A starting bot missing from the tier makes the list too short, and the usual choice
            // takes over.
            if (wanted.Length == SeatsInGame) return wanted;
            KDRLogger.LogError("FTUE players invalid, must use typical bot choices.");
        }
        List<ZRKLeaguesParticipantData> seats = [humanPlayerParticipantData];
        AssignLeaguesPlayers(seats, [Bots.Where(IsIdealPlayerForNextGame), Bots.Where(bot => !IsIdealPlayerForNextGame(bot))]);
        return [.. seats];
    }

    /// <summary>In the lower tiers the player meets those who are well ahead or a little behind.</summary>
    public bool IsIdealPlayerForNextGame(ZRKLeaguesParticipantData participant) =>
        humanPlayerCurrentLeagueTier > LastTierWithIdealOpponents
        || participant.currentRankInTier - humanPlayerParticipantData.currentRankInTier
            is >= IDEAL_RANK_ABOVE_MIN and <= IDEAL_RANK_ABOVE_MAX or >= IDEAL_RANK_BELOW_MIN and <= IDEAL_RANK_BELOW_MAX;

    /// <summary>One for each seat after the player's.</summary>
    public ZRKIBotParameters?[] GetBotsForNewGame() => ShouldGiveStartingDeal()
        ? [.. GetLeaguesFTUEBotDefinitions().Select(bot => bot.GetBotParameters())]
        : GetCurrentLeagueTier().GetRandomBotParameters(SeatsInGame - 1);

    /// <summary>Fills the seats at random from one group after the other.</summary>
    /// <param name="invalidated">Passed over.</param>
    protected virtual void AssignLeaguesPlayers(List<ZRKLeaguesParticipantData> seats, IEnumerable<ZRKLeaguesParticipantData>[] candidates,
        IReadOnlyList<ZRKLeaguesParticipantData>? invalidated = null)
    {
        // With 3 free seats and 2 ideal bots, both are seated and one other joins them. Except
        // also drops duplicates.
        seats.AddRange(candidates.SelectMany(group => group.Shuffled()).Except(invalidated ?? []).Take(SeatsInGame - seats.Count));
        if (seats.Count < SeatsInGame) KDRLogger.LogError("Ran out of players while assigning the new leagues game.");
    }

    private IEnumerable<ZRKLeaguesParticipantData> FindInTier(int id) => sortedParticipantsInTier.Where(one => one.participantDefinition.uniqueId == id);

    /// <summary>
    /// Compared by id, since a seat loaded from the save may hold a record other than the one in
    /// the tier.
    /// </summary>
    private bool IsSeated(ZRKLeaguesParticipantData bot) =>
        activeLeaguesPlayers.Exists(seat => seat.participantDefinition.uniqueId == bot.participantDefinition.uniqueId);
}
