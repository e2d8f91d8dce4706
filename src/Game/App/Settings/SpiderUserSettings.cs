/*
 * Holds the player's choices as plain fields, whose initial values are the defaults, and ties them
 * to storage. KeepValues pairs fields with storage keys and passes them by reference, so that a
 * stored value can take the place of the default. LoadMyData prepares one default before the base
 * class loads and corrects one value afterwards. A new choice that is to last needs a field and a
 * line in KeepValues.
 */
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
    /// <summary>
    /// IsCurrentGameModeOrGameSettingSpiderette asks this only while no deal is on the table, so a
    /// change here doesn't alter its answer about a game in play.
    /// </summary>
    public bool selectedGameModeIsSpiderette;

    /// <summary>The share of new games that are known to be winnable; 0 leaves the choice to the player each time.</summary>
    public float winningDealsAmount;

    // what is shown
    public bool cardHighlightingEnabled = true;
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

    /// <summary>
    /// Follows from the share and so isn't kept itself. Exactly 0 makes it true; a share of 0.5
    /// makes it false.
    /// </summary>
    public bool selectDealTypeEveryTime => winningDealsAmount == 0;

    public override void LoadMyData(KDRIStorageReader reader)
    {
        // Must come before the base call, so that a stored share can still replace it. On a fresh
        // install half of the new games are to be winnable; otherwise, or without a game manager,
        // the field stays at 0 until loading.
        if (KDRGameManagerBase.instance is { isFreshInstall: true }) winningDealsAmount = 0.5f;
        base.LoadMyData(reader);
        // Storage may hold a number out of range, so it is pulled to the nearest end once loaded:
        // 0 becomes 1, and 7 becomes 4.
        numSuitsOptionDesired = Math.Clamp(numSuitsOptionDesired, 1, 4);
    }

    protected override void KeepValues(KeptValues values)
    {
        base.KeepValues(values);
        values.Keep("cardHighlightingEnabled", ref cardHighlightingEnabled);
        values.Keep("landscapeOffset", ref landscapeOffsetEnabled);
        // Some keys differ from their fields, as here, in "landscapeOffset" and in the last one.
        // Renaming a field is harmless, but with another key the stored choice would no longer be
        // found.
        values.Keep("numSuitsDesiredOption", ref numSuitsOptionDesired);
        values.Keep("unrestrictedDealOption", ref unrestrictedDealOption);
        values.Keep("unrestrictedUndoOption", ref unrestrictedUndoOption);
        values.Keep("showTimeMovesText", ref showTimeMovesText);
        values.Keep("doubleTableauRowEnabled", ref doubleTableauRowEnabled);
        values.Keep("showScoreText", ref showScoreText);
        values.Keep("winningDealsAmount", ref winningDealsAmount);
        values.Keep("goalsHeaderCollapsed", ref goalsHeaderCollapsed);
        values.Keep("statistics1SuitHeaderCollapsed", ref statistics1SuitHeaderCollapsed);
        values.Keep("statistics2SuitHeaderCollapsed", ref statistics2SuitHeaderCollapsed);
        values.Keep("statistics3SuitHeaderCollapsed", ref statistics3SuitHeaderCollapsed);
        values.Keep("statistics4SuitHeaderCollapsed", ref statistics4SuitHeaderCollapsed);
        values.Keep("statisticsDailyChallengeHeaderCollapsed", ref statisticsDailyChallengeHeaderCollapsed);
        values.Keep("statisticsHolidayEventsHeaderCollapsed", ref statisticsHolidayEventsHeaderCollapsed);
        values.Keep("statisticsTravelEventsHeaderCollapsed", ref statisticsTravelEventsHeaderCollapsed);
        values.Keep("statisticsLevelingHeaderCollapsed", ref statisticsLevelingHeaderCollapsed);
        values.Keep("SELECTED_GAME_MODE_IS_SPIDERETTE", ref selectedGameModeIsSpiderette);
    }
}
