/*
 * Sets or clears the badge on the daily challenge button, and tells the manager only when a badge
 * was really set.
 */
using Game.Daily;

namespace Game.Screens;

public partial class KDRPlayMenuController
{
    private void HandleDailyChallengeButtonBadging()
    {
        if (KDRDailyChallengesManager.instance is not { } challenges) return;
        bool isBadged = challenges.ShouldBadgeFeature();
        SetPlayMenuButtonBadge(PlayMenuButtons.DailyChallenge, isBadged ? KDRBadge.DEFAULT_BADGE_TEXT : "");
        if (isBadged) challenges.MarkFeatureBadged();
    }
}
