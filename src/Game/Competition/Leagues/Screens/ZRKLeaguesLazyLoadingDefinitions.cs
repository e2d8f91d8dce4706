namespace Game.Competition;

/// <summary>How a game builds the leagues' screens. One that it sets to null isn't shown.</summary>
public sealed record ZRKLeaguesLazyLoadingDefinitions
{
    public Func<ZRKLeaguesHubController>? leaguesHubControllerTemplate { get; init; } = () => new();

    public IReadOnlyList<KDRLayoutPrefab<ZRKLeaguesHubNextGameView>> leaguesHubFooterTemplates { get; init; } = [new(new(), () => new())];

    /// <summary>Its first page needs an <see cref="Icon"/> for the configured picture.</summary>
    public required Func<KDRFTUEHelpController> leaguesInfoPopupTemplate { get; init; }

    public Func<ZRKLeaguesPromotionController> leaguesPromotedTemplate { get; init; } = () => new();

    public Func<ZRKLeaguesPointsTallyBadge>? leaguesTallyBadgeTemplate { get; init; } = () => new();

    /// <summary>The first that fits.</summary>
    public Func<ZRKLeaguesHubNextGameView>? GetHubFooterForLayout(KDRLayout layout) =>
        leaguesHubFooterTemplates.FirstOrDefault(footer => KDRLayout.IsMatch(footer.LayoutType, layout))?.Build;
}
