namespace Game.App;

/// <summary>What the player has chosen for Spider.</summary>
public sealed class SpiderUserSettings : KDRUserSettings
{
    // a game on a desktop begins as a window among others
    public SpiderUserSettings() => androidFullscreenSetting = false;

    // the rules
    public int numSuitsOptionDesired = 1;
    public bool unrestrictedDealOption = true;
    public bool unrestrictedUndoOption = true;
    public bool selectedGameModeIsSpiderette;

    /// <summary>The share of new games that are known to be winnable; 0 leaves the choice to the player each time.</summary>
    public float winningDealsAmount;

    // what is shown
    public bool cardHighlightingEnabled;
    public bool landscapeOffsetEnabled;
    public bool doubleTableauRowEnabled;
    public bool showTimeMovesText = true;
    public bool showScoreText = true;

    // folded parts of the menus
    public bool goalsHeaderCollapsed;
    public bool statistics1SuitHeaderCollapsed;
    public bool statistics2SuitHeaderCollapsed;
    public bool statistics3SuitHeaderCollapsed;
    public bool statistics4SuitHeaderCollapsed;
    public bool statisticsDailyChallengeHeaderCollapsed;
    public bool statisticsHolidayEventsHeaderCollapsed;
    public bool statisticsTravelEventsHeaderCollapsed;
    public bool statisticsLevelingHeaderCollapsed;

    public bool selectDealTypeEveryTime => winningDealsAmount == 0;

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetBool("cardHighlightingEnabled", cardHighlightingEnabled);
        writer.SetBool("landscapeOffset", landscapeOffsetEnabled);
        writer.SetInt("numSuitsDesiredOption", numSuitsOptionDesired);
        writer.SetBool("unrestrictedDealOption", unrestrictedDealOption);
        writer.SetBool("unrestrictedUndoOption", unrestrictedUndoOption);
        writer.SetBool("showTimeMovesText", showTimeMovesText);
        writer.SetBool("doubleTableauRowEnabled", doubleTableauRowEnabled);
        writer.SetBool("showScoreText", showScoreText);
        writer.SetFloat("winningDealsAmount", winningDealsAmount);
        writer.SetBool("goalsHeaderCollapsed", goalsHeaderCollapsed);
        writer.SetBool("statistics1SuitHeaderCollapsed", statistics1SuitHeaderCollapsed);
        writer.SetBool("statistics2SuitHeaderCollapsed", statistics2SuitHeaderCollapsed);
        writer.SetBool("statistics3SuitHeaderCollapsed", statistics3SuitHeaderCollapsed);
        writer.SetBool("statistics4SuitHeaderCollapsed", statistics4SuitHeaderCollapsed);
        writer.SetBool("statisticsDailyChallengeHeaderCollapsed", statisticsDailyChallengeHeaderCollapsed);
        writer.SetBool("statisticsHolidayEventsHeaderCollapsed", statisticsHolidayEventsHeaderCollapsed);
        writer.SetBool("statisticsTravelEventsHeaderCollapsed", statisticsTravelEventsHeaderCollapsed);
        writer.SetBool("statisticsLevelingHeaderCollapsed", statisticsLevelingHeaderCollapsed);
        writer.SetBool("SELECTED_GAME_MODE_IS_SPIDERETTE", selectedGameModeIsSpiderette);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        base.LoadMyData(reader);
        cardHighlightingEnabled = reader.GetBool("cardHighlightingEnabled", true);
        landscapeOffsetEnabled = reader.GetBool("landscapeOffset", false);
        numSuitsOptionDesired = Math.Clamp(reader.GetInt("numSuitsDesiredOption", 1), 1, 4);
        unrestrictedDealOption = reader.GetBool("unrestrictedDealOption", true);
        unrestrictedUndoOption = reader.GetBool("unrestrictedUndoOption", true);
        showTimeMovesText = reader.GetBool("showTimeMovesText", true);
        doubleTableauRowEnabled = reader.GetBool("doubleTableauRowEnabled", false);
        showScoreText = reader.GetBool("showScoreText", true);
        bool isNewPlayer = KDRGameManagerBase.instance is { isFreshInstall: true };
        winningDealsAmount = reader.GetFloat("winningDealsAmount", isNewPlayer ? 0.5f : 0);
        goalsHeaderCollapsed = reader.GetBool("goalsHeaderCollapsed", false);
        statistics1SuitHeaderCollapsed = reader.GetBool("statistics1SuitHeaderCollapsed", false);
        statistics2SuitHeaderCollapsed = reader.GetBool("statistics2SuitHeaderCollapsed", false);
        statistics3SuitHeaderCollapsed = reader.GetBool("statistics3SuitHeaderCollapsed", false);
        statistics4SuitHeaderCollapsed = reader.GetBool("statistics4SuitHeaderCollapsed", false);
        statisticsDailyChallengeHeaderCollapsed = reader.GetBool("statisticsDailyChallengeHeaderCollapsed", false);
        statisticsHolidayEventsHeaderCollapsed = reader.GetBool("statisticsHolidayEventsHeaderCollapsed", false);
        statisticsTravelEventsHeaderCollapsed = reader.GetBool("statisticsTravelEventsHeaderCollapsed", false);
        statisticsLevelingHeaderCollapsed = reader.GetBool("statisticsLevelingHeaderCollapsed", false);
        selectedGameModeIsSpiderette = reader.GetBool("SELECTED_GAME_MODE_IS_SPIDERETTE", false);
    }
}
