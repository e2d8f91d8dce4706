namespace Game.Competition;

/// <summary>One step of the ladder.</summary>
public sealed record ZRKLeaguesTierDefinition
{
    public required LocString tierTitle { get; init; }

    /// <summary>Counted over the whole ladder: who has so many leaves the tier upward.</summary>
    public required int pointsToCompleteTier { get; init; }

    /// <summary>The bots play so many games for each one of the player's. Only its whole part counts.</summary>
    public float botDailyProgressionGamesModifier { get; init; } = 1;

    public int botDailyProgressionGamesMax { get; init; } = 1;

    public IReadOnlyList<ZRKBotParametersAsset> botsParameters { get; init; } = [];

    // the layers of the badge, as drawings
    public required string baseSprite { get; init; }
    public string? prizeSprite { get; init; }
    public string? laurelSprite { get; init; }

    /// <summary>A white drawing behind the points of a game.</summary>
    public required string pointsBadgeSprite { get; init; }

    /// <summary>They always join when the player enters the tier.</summary>
    public IReadOnlyList<ZRKLeaguesParticipantDefinition> specialBotDefinitions { get; init; } = [];

    /// <summary>None comes twice before all were used. A tier that has none gives empty entries.</summary>
    public ZRKIBotParameters?[] GetRandomBotParameters(int num)
    {
        if (botsParameters.Count == 0)
        {
            KDRLogger.LogError("Leagues: No bot parameters to pull from, unable to build game.");
            return new ZRKIBotParameters?[num];
        }
        List<ZRKBotParametersAsset> shuffled = botsParameters.Shuffled();
        return [.. Enumerable.Range(0, num).Select(i => shuffled[i % shuffled.Count].GetBotParameters())];
    }
}
