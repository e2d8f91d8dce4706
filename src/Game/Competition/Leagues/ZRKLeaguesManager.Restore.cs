/*
 * Puts a player into a higher tier from a support link and spares him one ad.
 * AttemptLeaguesRestoreFromUrl checks the link's hash, makes the leagues available if needed and
 * passes on a tier above the current one. RestoreTier then drops the old game and standings, sets
 * the points, promotes and deals a new game. The ad flag set there lasts until ShouldShowAdForDeal
 * reads it.
 */
using System.Globalization;

namespace Game.Competition;

// A link from the support puts a player back into the tier that he has lost.
public partial class ZRKLeaguesManager
{
    private static readonly RestoreLink TierRestore = new("lrst", "LeaguesRestoreSecret");

    private bool willDisableNextAdDueToRestore;

    /// <summary>No for the first deal after a restore.</summary>
    public bool ShouldShowAdForDeal()
    {
        // Reading the flag clears it, so ask once for each deal.
        bool isSpared = willDisableNextAdDueToRestore;
        willDisableNextAdDueToRestore = false;
        return !isSpared;
    }

    public void AttemptLeaguesRestoreFromUrl(string tierText, string hash)
    {
        if (!TierRestore.IsGenuine(tierText, hash))
        {
            KDRLogger.LogError($"Leagues restore hash code does not match. Leagues restore tier = {tierText}, restore hash = {hash}.");
            return;
        }
        if (!IsLeaguesAvailable()) AttemptToMakeLeaguesAvailable();
        // Text that is no number becomes -1 and fails the range check below.
        int tier = int.TryParse(tierText, CultureInfo.InvariantCulture, out int number) ? number : -1;
        if (IsAtMaxLeagueTier()) KDRLogger.LogError("Skipping Leagues Restore: user is already at the max league tier.");
        else if (tier < 0 || tier >= Tiers.Count) KDRLogger.LogError($"Skipping Leagues Restore: Tier restore index invalid. Restore tier = {tier}.");
        else if (tier > humanPlayerCurrentLeagueTier) RestoreTier(tier);
    }

    private void RestoreTier(int tier)
    {
        if (IsCurrentDealLeaguesGame()) Logic<ZRKILeaguesSuspendGameLogic>().CleanGameLogicBeforeResumingSuspendedLeaguesGame();
        suspendedGame?.DeleteData();
        ClearStandings();
        EndStartingDeals();
        // PromoteLeaguesTier climbs by points, so they must be set first.
        humanPlayerParticipantData.SetPoints(GetPointsRequiredToReachTier(tier));
        PromoteLeaguesTier();
        MarkStandingsAsSeen();
        uiManager.RefreshHubUI(scrollToPlayer: true, playRankAnimation: false); // it may be open
        (autoShowLeaguesInfoPopup, willDisableNextAdDueToRestore) = (false, true);
        StartGame();
    }
}
