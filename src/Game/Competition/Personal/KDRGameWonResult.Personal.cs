using Game.Competition;

namespace Game.CardGame;

public sealed partial record KDRGameWonResult
{
    /// <summary>Empty in a game that doesn't enter its wins into the personal boards.</summary>
    public IReadOnlyList<KDRLocalLeaderboardResult> localLeaderboardResults { get; set; } = [];
}
