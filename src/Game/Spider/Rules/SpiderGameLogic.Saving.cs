/*
 * Stores what Spider adds to the saved data of the base class. Flags and counters that belong to
 * the player or the deal go through SaveMyData and LoadMyData, while the score travels with the
 * game in progress. Each pair lets the base do its part first and must use the same keys on both
 * sides, because a key that isn't found quietly yields its default.
 */
namespace Game.Spider;

public partial class SpiderGameLogic
{
    /// <summary>
    /// Existing saves are found by these exact strings: renaming one loses the stored value, and
    /// the default takes its place.
    /// </summary>
    private const string
        NextTutorialDealIndexKey = "NextTutorialDealIndex",
        LeaderboardOverlayKey = "FTUE_OVERLAY_LEADERBOARD",
        CalendarOverlayKey = "FTUE_OVERLAY_CALENDAR",
        ToolbarTutorialKey = "FTUE_OVERLAY_TOOLBAR",
        DealingRuleChangedKey = "UnrestrictedDealChangedThisDeal",
        SpideretteDealtKey = "SpideretteGameDealt",
        WinPercentageKey = "DEAL_WIN_PERCENTAGE",
        SpideretteDisabledKey = "SpideretteDisabled",
        TableBannerKey = "shouldPlayFieldBannerAdsBeEnabled";

    private bool didDisableSpiderette; // only kept for the saves that have it

    /// <summary>Players who have known the table without a banner keep it so.</summary>
    public bool shouldPlayFieldBannerAdsBeEnabled { get; private set; }

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetInt(NextTutorialDealIndexKey, nextTutorialDealIndex);
        writer.SetBool(LeaderboardOverlayKey, shouldShowFTUELeaderboardOverlay);
        writer.SetBool(CalendarOverlayKey, shouldShowFTUECalendarOverlay);
        writer.SetBool(ToolbarTutorialKey, shouldShowFTUEToolbarLandscape);
        writer.SetBool(DealingRuleChangedKey, unrestrictedDealWasChangedThisDeal);
        SaveTwoSuitInvitation(writer);
        writer.SetBool(SpideretteDealtKey, hasBeenDealtSpideretteGame);
        writer.SetFloat(WinPercentageKey, lastKnownWinPercentage);
        writer.SetBool(SpideretteDisabledKey, didDisableSpiderette);
        writer.SetBool(TableBannerKey, shouldPlayFieldBannerAdsBeEnabled);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        base.LoadMyData(reader);
        // Serves only as the default for the three overlay flags: a migrated player whose save
        // lacks them gets true, anyone else false, and a stored value wins over both.
        bool isImported = GameManager.isMigratedNativeUser;
        // A negative stored index is raised to 0, so the next tutorial deal is never looked up
        // below the first.
        nextTutorialDealIndex = Math.Max(0, reader.GetInt(NextTutorialDealIndexKey, 0));
        shouldShowFTUELeaderboardOverlay = reader.GetBool(LeaderboardOverlayKey, isImported);
        shouldShowFTUECalendarOverlay = reader.GetBool(CalendarOverlayKey, isImported);
        shouldShowFTUEToolbarLandscape = reader.GetBool(ToolbarTutorialKey, isImported);
        unrestrictedDealWasChangedThisDeal = reader.GetBool(DealingRuleChangedKey, false);
        LoadTwoSuitInvitation(reader);
        hasBeenDealtSpideretteGame = reader.GetBool(SpideretteDealtKey, false);
        lastKnownWinPercentage = reader.GetFloat(WinPercentageKey, 0);
        didDisableSpiderette = reader.GetBool(SpideretteDisabledKey, false);
        // The install decides only while the key is missing. SaveMyData then writes the answer,
        // which holds on later starts whatever isFreshInstall says by then.
        shouldPlayFieldBannerAdsBeEnabled = reader.GetBool(TableBannerKey, GameManager.isFreshInstall);
    }

    protected override void SaveGameInProgress(KDRIStorageWriter writer)
    {
        base.SaveGameInProgress(writer);
        score.SaveMyData(writer);
    }

    protected override void LoadGameInProgress(KDRIStorageReader reader)
    {
        base.LoadGameInProgress(reader);
        score.LoadMyData(reader);
    }

    /// <summary>
    /// SpiderGameLogicState.currDeal is null for a deal of any other type.
    /// </summary>
    protected override KDRDealBase CreateEmptyDeal() => new SpiderDeal();

    /// <summary>
    /// Brings in Spider's own check that the saved moves can be taken back, and the saving of each
    /// card's side.
    /// </summary>
    protected override KDRGameState CreateEmptyGameState() => new SpiderGameState();
}
