/*
 * Stacks three icons whose sizes are shares of the one given, and takes their drawings from the
 * manager's current tier.
 */
namespace Game.Competition;

/// <summary>The emblem of a tier: a ground, a prize on it, and a laurel around both.</summary>
public sealed class ZRKLeaguesBadge : Element
{
    /// <summary>
    /// Of the whole size: a badge of 220 has a ground of 154 and a prize of 92.4.
    /// </summary>
    private const float BaseShare = 0.7f, PrizeShare = 0.42f;

    private readonly Icon leagueTierBadgeBase, leagueTierBadgePrize, leagueTierBadgeLaurel;

    public ZRKLeaguesBadge(float size)
    {
        Size = new(size);
        leagueTierBadgeBase = Add(new Icon { Size = new(size * BaseShare), Tone = Tones.GoldField });
        leagueTierBadgePrize = Add(new Icon { Size = new(size * PrizeShare) });
        leagueTierBadgeLaurel = Add(new Icon { Size = new(size) });
    }

    public void SetUpLeagueBadgeIcon(ZRKLeaguesManager? leagues)
    {
        // Without a manager or a tier the old drawings stay. A tier lacking a prize or laurel
        // still overwrites the one before.
        if (leagues?.GetCurrentLeagueTier() is { } tier)
            (leagueTierBadgeBase.Art, leagueTierBadgePrize.Art, leagueTierBadgeLaurel.Art) = (tier.baseSprite, tier.prizeSprite ?? "", tier.laurelSprite ?? "");
    }
}
