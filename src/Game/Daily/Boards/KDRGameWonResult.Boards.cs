using Game.Daily;

namespace Game.CardGame;

public sealed partial record KDRGameWonResult
{
    /// <summary>Null for a deal without boards.</summary>
    public KDRWinningDealLeaderboardResults? winningDealLeaderboardResults { get; set; }

    public bool IsNewBestOnLeaderboards => winningDealLeaderboardResults is { newBestOnLeaderboards: true };

    /// <summary>Without a deal server the boards hold nobody else's wins, and a place on them is nothing to praise.</summary>
    public bool isAloneOnLeaderboards { get; set; }

    public bool IsRankedAmongOthers => IsNewBestOnLeaderboards && !isAloneOnLeaderboards;
}
