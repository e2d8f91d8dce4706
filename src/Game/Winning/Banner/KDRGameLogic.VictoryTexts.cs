/*
 * Picks the banner's header and the line below it from the result of a won game, in a full and a
 * quick form, with a rank going before a personal best in both.
 */
using Game.Goals;

namespace Game.CardGame;

// What the banner says after a won game.
public abstract partial class KDRGameLogic
{
    /// <summary>Names what the player did best in the game.</summary>
    public abstract string GetGameWonMessage(bool forCongratsScreen, KDRGameWonResult result);

    /// <summary>
    /// An empty list is required here, and a null one does not match. The header thus promises a
    /// new best only when the line below is GetGameWonMessage and not a rank.
    /// </summary>
    protected static bool ShouldShowPersonalBest(KDRGameWonResult result) =>
        result is { newPersonalBest: true, IsRankedAmongOthers: false, localLeaderboardResults: [] };

    protected virtual bool ShouldUseAlternateVictoryColor(KDRGameWonResult result) => ShouldShowPersonalBest(result);

    protected virtual string GetVictoryHeader(KDRGameWonResult result) =>
        KDRLocalization.Get(ShouldShowPersonalBest(result) ? LocKey.KDR.NEW_BEST_ANIM_HEADER : LocKey.KDR.CONGRATULATIONS_HEADER);

    /// <summary>
    /// A null or empty local list falls through to the message about the game.
    /// </summary>
    protected virtual string GetVictorySubHeader(KDRDealBase deal, KDRGameWonResult result) =>
        result.IsRankedAmongOthers ? GetLeaderboardRankMessage(result, deal)
        : result.localLeaderboardResults is [_, ..] ? GetLocalLeaderboardRankMessage(result.localLeaderboardResults)
        : GetGameWonMessage(forCongratsScreen: false, result);

    protected virtual string GetQuickVictoryHeader(KDRDealBase deal, KDRGameWonResult result)
    {
        // The order is the priority: an event level hides even a rank.
        if (deal.IsEventLevel) return KDRLocalization.Get(LocKey.KDR.HOLIDAY_EVENTS_CONGRATULATIONS_YOU_WON);
        if (result.IsRankedAmongOthers) return GetLeaderboardRankMessage(result, deal);
        if (result.localLeaderboardResults is [_, ..]) return GetLocalLeaderboardRankMessage(result.localLeaderboardResults);
        // Both kinds of rank have returned by now, so the flag alone is enough.
        if (result.newPersonalBest) return GetGameWonMessage(forCongratsScreen: true, result);
        // Without experience the comparison with true fails, and the plain congratulation follows.
        if (result.expResult?.HasExtraBonus() == true) return KDRVictoryExperienceAnimation.GetBonusXPString(result.expResult);
        return KDRLocalization.Get(LocKey.KDR.CONGRATULATIONS_YOU_WON);
    }

    /// <summary>Empty for a win that brought no experience.</summary>
    protected virtual string GetQuickVictorySubHeader(KDRDealBase deal, KDRGameWonResult result) =>
        result.expResult is { } experience ? KDRLocalization.Get(LocKey.KDR.ADD_XP, experience.GetTotalExpApplied()) : "";
}
