/*
 * Tracks where the player stands on the ladder and answers questions about tiers, ranks and
 * points. The tier is a zero-based index into the configured tier definitions, and the tier
 * queries start from it; the points are kept in the player's participant data. DoFirstUpdate
 * registers the restore handler and builds the interface if leagues are available. The deals for a
 * new player are kept apart, with an index of their own.
 */
namespace Game.Competition;

/// <summary>A ladder of tiers against bots. The player is in one tier; each game's places bring points, and who has enough
/// leaves the tier upward. A game registers it with its <see cref="ZRKGameManager"/>.</summary>
public partial class ZRKLeaguesManager(ZRKLeaguesConfiguration leaguesConfiguration) : KDRSingletonManagerBehaviour<ZRKLeaguesManager>
{
    internal const string PlayerName = "YOU";

    private const int PlayerId = 1, TierSize = 10, TopTierSize = 20;

    /// <summary>
    /// Must stay between 0 and Tiers.Count - 1, because GetCurrentLeagueTier indexes with it
    /// unchecked.
    /// </summary>
    private int humanPlayerCurrentLeagueTier;
    private int humanPlayerHighestRatingEarned;

    public ZRKLeaguesConfiguration leaguesConfiguration { get; } = leaguesConfiguration;

    public ZRKLeaguesUIManager uiManager { get; } = new();

    public ZRKLeaguesParticipantData humanPlayerParticipantData { get; private set; } = GenerateHumanParticipant();

    /// <summary>The player among them, the best first.</summary>
    public List<ZRKLeaguesParticipantData> sortedParticipantsInTier { get; private set; } = [];

    /// <summary>Bots that the player has left behind; the latest last.</summary>
    public List<ZRKLeaguesParticipantDefinition> botsSeenByPlayer { get; private set; } = [];

    /// <summary>Bots that went up before the player; the latest last.</summary>
    public List<ZRKLeaguesParticipantDefinition> botsPromotedSeenByPlayer { get; private set; } = [];

    public int NUM_PARTICIPANTS_IN_LEAGUE_TIER => GetNumParticipantsInLeagueTier(humanPlayerCurrentLeagueTier);

    internal static ZRKIAvatarManager? Avatars => ZRKGameManager.zrkInstance?.GetSubManager<ZRKIAvatarManager>();

    private IReadOnlyList<ZRKLeaguesTierDefinition> Tiers => leaguesConfiguration.tierDefinitions;

    /// <summary>
    /// Filtered anew at each enumeration, so it follows changes to the list; adding or removing
    /// participants while looping over it throws.
    /// </summary>
    private IEnumerable<ZRKLeaguesParticipantData> Bots => sortedParticipantsInTier.Where(one => !one.isHumanPlayer);

    /// <summary>
    /// Without an instance the comparison with true gives false, so callers need no null check of
    /// their own.
    /// </summary>
    public static bool IsLeaguesEnabled() => instance?.IsLeaguesAvailable() == true;

    public static ZRKLeaguesParticipantData GenerateHumanParticipant() => new(new(PlayerId, PlayerName), isHumanPlayer: true);

    public virtual bool IsLeaguesAvailable() => true;

    /// <summary>For a game that opens its leagues only later: a restore needs them now.</summary>
    public virtual void AttemptToMakeLeaguesAvailable()
    {
        // The base can only check and complain. A game whose IsLeaguesAvailable may return false
        // has to override this method too.
        if (!IsLeaguesEnabled()) KDRLogger.LogError("Leagues can not be enabled. Please override the method to support.");
    }

    public override void DoFirstUpdate()
    {
        // Registered even while leagues are closed, since a restore may arrive before the game has
        // opened them.
        TierRestore.Register(AttemptLeaguesRestoreFromUrl);
        if (IsLeaguesEnabled()) uiManager.InitUI();
    }

    /// <summary>
    /// With five tiers, index 4 is the top one, as 4 + 1 equals the count.
    /// </summary>
    public bool IsTierMaxLeague(int tier) => tier + 1 == Tiers.Count;

    public int GetNumParticipantsInLeagueTier(int tier) => IsTierMaxLeague(tier) ? TopTierSize : TierSize;

    public bool IsAtMinLeagueTier() => humanPlayerCurrentLeagueTier == 0;

    public bool IsAtMaxLeagueTier() => IsTierMaxLeague(humanPlayerCurrentLeagueTier);

    public int GetCurrentLeagueTierId() => humanPlayerCurrentLeagueTier;

    public ZRKLeaguesTierDefinition GetCurrentLeagueTier() => Tiers[humanPlayerCurrentLeagueTier];

    /// <summary>
    /// The lowest tier has nothing below it, so there the clamp returns tier 0 itself.
    /// </summary>
    public ZRKLeaguesTierDefinition GetPreviousLeagueTier() => Tiers[Math.Max(0, humanPlayerCurrentLeagueTier - 1)];

    /// <summary>
    /// During a promotion the index already points to the new tier, so the one that the player last
    /// saw is one lower.
    /// </summary>
    public ZRKLeaguesTierDefinition GetLastSeenLeagueTier() => humanPlayerParticipantData.isPromoting ? GetPreviousLeagueTier() : GetCurrentLeagueTier();

    public string GetCurrentLeagueTierName() => GetCurrentLeagueTier().tierTitle.Get();

    /// <summary>The points with which the player's tier is entered.</summary>
    public int GetPreviousPointsToCompleteTier() => GetPointsRequiredToReachTier(humanPlayerCurrentLeagueTier);

    /// <summary>
    /// A tier is entered with the points that complete the one below. If tiers 0 and 1 complete at
    /// 100 and 250, tier 0 needs 0, tier 1 needs 100 and tier 2 needs 250. A number equal to the
    /// count is accepted and gives the points that complete the top tier; a higher one is logged
    /// and gives the same.
    /// </summary>
    public int GetPointsRequiredToReachTier(int tierNumber)
    {
        if (tierNumber > Tiers.Count) KDRLogger.LogError($"Requesting a tier that does not exist: {tierNumber}.");
        return tierNumber < 1 ? 0 : Tiers[Math.Min(tierNumber, Tiers.Count) - 1].pointsToCompleteTier;
    }

    /// <summary>
    /// The progress share divides by this and gives 0 when it isn't positive. If 400 are needed,
    /// 100 points give 0.25, and 500 are clamped to 1.
    /// </summary>
    public int GetRequiredProgressForNextTier() => GetCurrentLeagueTier().pointsToCompleteTier;

    /// <summary>From 0 to 1, measured from no points at all.</summary>
    public float GetPercentageProgressForNextTier() =>
        GetRequiredProgressForNextTier() is > 0 and var needed ? Math.Clamp(GetPlayerCurrentPoints(), 0, needed) / (float)needed : 0;

    public string GetProgressForNextTierFormattedText() => IsAtMaxLeagueTier()
        ? leaguesConfiguration.hubNextTierFinalTierText.Get()
        : leaguesConfiguration.hubNextTierRequiredPointsText.Get(GetRequiredProgressForNextTier().ToDelimitedString());

    public int GetPlayerCurrentPoints() => humanPlayerParticipantData.currentPoints;

    public int GetPlayersHighestEarnedRating() => humanPlayerHighestRatingEarned;

    public void ResetPlayersHighestEarnedRating() => humanPlayerHighestRatingEarned = 0;

    /// <summary>
    /// Call it after the points have changed. A drop leaves the record alone: with a record of 300
    /// and 250 points now, it stays 300.
    /// </summary>
    public void UpdateHumanPlayerHighestRatingIfNeeded() => humanPlayerHighestRatingEarned = Math.Max(humanPlayerHighestRatingEarned, GetPlayerCurrentPoints());

    /// <param name="position">A rank, from 1.</param>
    public ZRKLeaguesParticipantData GetActiveParticipant(int position) => sortedParticipantsInTier[position - 1];

    /// <summary>
    /// The general bots are searched before the special ones of the tiers, so they win if an id
    /// occurs twice. Null when no bot has the id.
    /// </summary>
    public ZRKLeaguesParticipantDefinition? FindParticipantDefinitionFromConfig(int id) =>
        leaguesConfiguration.participantDefinitions.Concat(Tiers.SelectMany(tier => tier.specialBotDefinitions)).FirstOrDefault(bot => bot.uniqueId == id);
}
