using Game.Weekly;

namespace Game.App;

public partial class SpiderGameManager
{
    private const string NEW_FEATURES_PROMPT_VERSION = "6.8.0", NoVersion = "0.0.0";

    private string lastSeenNewFeaturesPromptVersion = NoVersion;

    /// <summary>This run began with a prompt, so none comes with a deal.</summary>
    public bool startupPromptShown { get; private set; }

    private bool WasEventLevelDealtLast =>
        gameLogic.currDeal?.type is KDRDealBase.Type.WeeklyEvent or KDRDealBase.Type.HolidayEvent or KDRDealBase.Type.TravelEvent;

    /// <summary>For a version that has new features to announce; this one has none.</summary>
    public bool ShouldShowNewFeaturesPopup()
    {
        if (Version.TryParse(lastSeenNewFeaturesPromptVersion, out Version? seen)) return isExistingUser && seen < new Version(NEW_FEATURES_PROMPT_VERSION);
        KDRLogger.LogError("Invalid version detected. Unable to determine whether the new features prompt should show");
        return false;
    }

    /// <summary>Without a game to go on with, the player chooses one: below any prompt after an event level, else only without one.</summary>
    protected override bool ShowStartupPrompts()
    {
        bool isTableEmpty = !gameLogic.IsGameInProgress() && !gameLogic.IsDoingWinningSequence();
        if (isTableEmpty && WasEventLevelDealtLast) KDRUIManager.instance!.ShowPlayMenu();
        startupPromptShown = base.ShowStartupPrompts();
        if (startupPromptShown || KDRWeeklyEventsManager.IfEnabled?.AttemptToShowWeeklyEventsEndingSoonPopup() == true) return true;
        startupPromptShown = gameLogic.AttemptToShowAutoCompletePopUp();
        if (startupPromptShown) return true;
        if (isTableEmpty && !WasEventLevelDealtLast) KDRUIManager.instance!.ShowPlayMenu();
        return false;
    }
}
