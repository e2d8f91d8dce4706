namespace Game.Competition;

/// <summary>The player or a bot in the player's tier. "Previous" is what the player saw last; ranks count from 1.</summary>
public sealed class ZRKLeaguesParticipantData(ZRKLeaguesParticipantDefinition? definition = null, bool isHumanPlayer = false) : KDRISaveable
{
    private ZRKLeaguesParticipantDefinition? known = definition;

    public bool isHumanPlayer { get; private set; } = isHumanPlayer;

    /// <summary>False for a saved bot that the game no longer has.</summary>
    public bool HasDefinition => known is not null;

    public ZRKLeaguesParticipantDefinition participantDefinition
    {
        get => known ?? throw new InvalidOperationException("The participant has no definition");
        set => known = value;
    }

    public int previousRankInTier { get; set; }

    public int currentRankInTier { get; set; }

    public int previousPoints { get; set; }

    /// <summary>Never below 0.</summary>
    public int currentPoints { get; private set; }

    public int pointsReceivedInLastGame { get; set; }

    /// <summary>Has just come up together with the player. Not saved.</summary>
    public bool isPromoting { get; set; }

    private static ZRKLeaguesManager? Leagues => ZRKLeaguesManager.instance;

    /// <summary>The order of a tier. The player wins every tie but that at 0; of two bots the one who was ahead stays ahead.</summary>
    public static int ComparisonCurrentPoints(ZRKLeaguesParticipantData a, ZRKLeaguesParticipantData b)
    {
        if (a.currentPoints != b.currentPoints) return b.currentPoints.CompareTo(a.currentPoints);
        if (a.isHumanPlayer == b.isHumanPlayer) return a.previousRankInTier.CompareTo(b.previousRankInTier);
        return a.isHumanPlayer == (a.currentPoints != 0) ? -1 : 1;
    }

    /// <summary>As if it had always been so.</summary>
    public void SetPoints(int points)
    {
        (previousPoints, pointsReceivedInLastGame) = (points, 0);
        SetCurrentPoints(points);
    }

    public void SetRanks(int rank) => previousRankInTier = currentRankInTier = rank;

    public void ReceivePoints(int points)
    {
        pointsReceivedInLastGame = points;
        SetCurrentPoints(Math.Max(0, currentPoints + points));
    }

    public bool ShouldPromote() => Leagues?.ShouldPromoteParticipant(this) == true;

    public void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetBool("IsHumanPlayer", isHumanPlayer);
        writer.SetInt("PreviousRank", previousRankInTier);
        writer.SetInt("CurrentRank", currentRankInTier);
        writer.SetInt("PreviousPoints", previousPoints);
        writer.SetInt("CurrentPoints", currentPoints);
        writer.SetInt("ParticipantID", participantDefinition.uniqueId);
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        isHumanPlayer = reader.GetBool("IsHumanPlayer", false);
        previousRankInTier = reader.GetInt("PreviousRank", 0);
        currentRankInTier = reader.GetInt("CurrentRank", 0);
        previousPoints = reader.GetInt("PreviousPoints", 0);
        currentPoints = reader.GetInt("CurrentPoints", 0);
        int id = reader.GetInt("ParticipantID", 0);
        known = isHumanPlayer
            ? new(id, ZRKLeaguesManager.Avatars?.GetUsersCurrentName() ?? ZRKLeaguesManager.PlayerName)
            : Leagues?.FindParticipantDefinitionFromConfig(id);
    }

    private void SetCurrentPoints(int points)
    {
        currentPoints = points;
        if (isHumanPlayer) Leagues?.UpdateHumanPlayerHighestRatingIfNeeded();
    }
}
