/*
 * Lays out the badge beside two labels and fills them from the manager that Populate is given.
 * Nothing here follows later changes, so Populate must run again once the points or the tier have
 * changed.
 */
namespace Game.Competition;

/// <summary>The head of the hub: the player's tier, and what the next one takes.</summary>
public sealed class ZRKLeaguesHubPlayerTierView : Row
{
    private const float BadgeSize = 220;

    private readonly ZRKLeaguesBadge badge;
    private readonly Label leagueTierLabel, leagueTierProgressLabel;

    public ZRKLeaguesHubPlayerTierView()
    {
        (Align, Spacing) = (Anchor.Left, Metrics.RowGap);
        badge = Add(new ZRKLeaguesBadge(BadgeSize));
        Add(new Column
        {
            PreferredWidth = 0, FlexibleWidth = 1,
            Children =
            [
                leagueTierLabel = new Label { Style = Typography.PanelTitle, Tone = Tones.Text },
                leagueTierProgressLabel = new Label { Style = Typography.RowValue, Tone = Tones.TextSoft },
            ],
        });
    }

    public void Populate(ZRKLeaguesManager leagues)
    {
        // The badge picks its drawings from the current tier itself; both texts come ready made
        // from the manager.
        badge.SetUpLeagueBadgeIcon(leagues);
        leagueTierLabel.Text = leagues.GetCurrentLeagueTierName();
        leagueTierProgressLabel.Text = leagues.GetProgressForNextTierFormattedText();
    }
}
