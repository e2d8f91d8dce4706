/*
 * Builds the translated texts that name a deal by its number or day, its suits and its dealing
 * rule. The static methods need no deal, and the properties feed them this deal's own values,
 * looking the text up anew at each read.
 */
using Game.Daily;

namespace Game.Spider;

// How players read about a deal.
public sealed partial class SpiderDeal
{
    public string userFacingNumSuits => GetUserFacingSuitNumber(numSuits);

    public string userFacingRestrictedStatus => GetUserFacingRestrictedStatus(isUnrestricted);

    /// <summary>
    /// Only 2, 3 and 4 have a case of their own; 1 and any number out of range read as one suit.
    /// </summary>
    public static string GetUserFacingSuitNumber(int numSuits) => KDRLocalization.GetTranslatedValue(numSuits switch
    {
        2 => LocKey.Game.TWO_SUIT,
        3 => LocKey.Game.THREE_SUIT,
        4 => LocKey.Game.FOUR_SUIT,
        _ => LocKey.Game.ONE_SUIT,
    });

    public static string GetUserFacingRestrictedStatus(bool isUnrestricted) => KDRLocalization.GetTranslatedValue(
        isUnrestricted ? LocKey.Game.UNRESTRICTED_LEADERBOARD_ENTRY : LocKey.Game.RESTRICTED_LEADERBOARD_ENTRY);

    /// <summary>The number with suits and dealing rule.</summary>
    public string GetUserFacingGameId() =>
        KDRLocalization.Get(LocKey.Game.LEADERBOARD_DEAL_FORMAT, gameId, userFacingNumSuits, userFacingRestrictedStatus);

    /// <summary>The day with suits and dealing rule.</summary>
    public string GetUserFacingDailyChallengeGameId() => KDRLocalization.Get(LocKey.Game.DC_DEAL_NUMBER_FORMAT,
        KDRDailyChallengesManager.FormatDailyChallengeDateRegionAware(spiderDealDate), userFacingNumSuits, userFacingRestrictedStatus);
}
