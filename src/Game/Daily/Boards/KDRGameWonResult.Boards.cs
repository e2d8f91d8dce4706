using Game.Daily;

namespace Game.CardGame;

public sealed partial record KDRGameWonResult
{
    /// <summary>Null for a deal without boards.</summary>
    public KDRWinningDealLeaderboardResults? winningDealLeaderboardResults { get; set; }

    public bool IsNewBestOnLeaderboards => winningDealLeaderboardResults is { newBestOnLeaderboards: true };
}
