namespace Game.Competition;

/// <param name="uniqueId">Saved in its place. 1 is the player's.</param>
/// <param name="avatar">A drawing; the player's comes from the avatar manager.</param>
public sealed record ZRKLeaguesParticipantDefinition(int uniqueId, string name, string avatar = "");

/// <summary>What a game's designers say about its leagues.</summary>
public sealed record ZRKLeaguesConfiguration
{
    /// <summary>The bots that any tier may get.</summary>
    public required IReadOnlyList<ZRKLeaguesParticipantDefinition> participantDefinitions { get; init; }

    /// <summary>From the lowest up.</summary>
    public required IReadOnlyList<ZRKLeaguesTierDefinition> tierDefinitions { get; init; }

    /// <summary>The player included.</summary>
    public int NUM_PLAYERS_PER_LEAGUE_GAME { get; init; } = 4;

    /// <summary>The winner's first. They may be negative.</summary>
    public required IReadOnlyList<int> pointsForGamePlacement { get; init; }

    public bool doesLowestScoreWin { get; init; }

    /// <summary>The drawing on the first page of the help.</summary>
    public required string ftueImageDefault { get; init; }

    /// <summary>Another one for wide windows.</summary>
    public string? ftueImageLS { get; init; }

    public required LocString nextGameWaitingStatusText { get; init; }
    public required LocString nextGameReadyStatusText { get; init; }
    public required LocString nextGameResumeStatusText { get; init; }
    public required LocString nextGameResumeButtonText { get; init; }
    public required LocString hubNextTierFinalTierText { get; init; }

    /// <summary>{0} is the number of points.</summary>
    public required LocString hubNextTierRequiredPointsText { get; init; }

    public required LocString tryLeaguesTitle { get; init; }
    public required LocString tryLeaguesMessage { get; init; }
    public required LocString tryLeaguesNoButton { get; init; }
    public required LocString tryLeaguesYesButton { get; init; }
    public required LocString tryLeaguesFollowUpTitle { get; init; }
    public required LocString tryLeaguesFollowUpMessage { get; init; }
    public required LocString tryLeaguesFollowUpButton { get; init; }
}
