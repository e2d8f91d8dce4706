/*
 * Stacks the badge, the tier's title and a smaller line of text. Populate fills the first two from
 * the manager, SetHeaderLabel the last, and neither touches the other's part, so they may come in
 * either order.
 */
namespace Game.Competition;

/// <summary>The tier above the results of a leagues game.</summary>
public sealed class ZRKLeaguesResultsHeaderContentView : Column
{
    private const float BadgeSize = 280;

    private readonly ZRKLeaguesBadge badge;
    private readonly Label leaguesHeaderLabel, leaguesSubHeaderLabel;

    public ZRKLeaguesResultsHeaderContentView()
    {
        (Align, StretchesAcross) = (Anchor.Top, false);
        badge = Add(new ZRKLeaguesBadge(BadgeSize));
        leaguesHeaderLabel = Add(new Label { Style = Typography.PanelTitle, Tone = Tones.Text });
        leaguesSubHeaderLabel = Add(new Label { Style = Typography.Body, Tone = Tones.TextSoft });
    }

    public void Populate()
    {
        badge.SetUpLeagueBadgeIcon(ZRKLeaguesManager.instance);
        leaguesHeaderLabel.Text = ZRKLeaguesManager.instance!.GetLastSeenLeagueTier().tierTitle.Get();
    }

    /// <summary>
    /// Despite its name this sets the small line; the large one belongs to Populate.
    /// </summary>
    public void SetHeaderLabel(string text) => leaguesSubHeaderLabel.Text = text;
}
