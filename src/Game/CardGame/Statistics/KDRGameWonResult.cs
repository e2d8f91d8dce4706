namespace Game.CardGame;

/// <summary>What a won game has brought. Time is in whole seconds. A feature that adds to a win keeps its share in a part
/// of this record, in its own folder.</summary>
public sealed partial record KDRGameWonResult(bool wasReplay, int score, int time, int moves, int undosUsed, int hintsUsed,
    bool newBestScore, bool newBestTime, bool newBestMoves)
{
    public bool newPersonalBest => newBestScore || newBestTime || newBestMoves;

    /// <summary>The player has opened the leaderboard from the results.</summary>
    public bool hasViewedLeaderboard { get; private set; }

    public void MarkLeaderboardViewed() => hasViewedLeaderboard = true;
}
