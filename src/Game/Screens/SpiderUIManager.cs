/*
 * Connects the header, toolbar, deal number and hints with the running Spider game. The
 * constructor creates the parts, DoFirstUpdate gives them their first state, and DoUpdate then
 * refreshes them from the game at each call. Changes of screen size or handedness arrive through
 * their own handlers, which let the base class react and then adjust the parts added here.
 */
namespace Game.Screens;

/// <summary>Ties the screens around the table to the Spider game. Each feature adds what it needs in its own folder.</summary>
public partial class SpiderUIManager : KDRUIManager
{
    public SpiderUIManager()
    {
        hintBanner = InstantiateMultiLayoutUI(() => new KDRHintsBannerController());
        gameNumberText = InstantiateMultiLayoutUI(() => new SpiderNumberedDealLabelController());
        Add(new SpiderPlayMenuHeaderManager());
        emphasizedHintsArrow = uiRoot.Add(new HintArrow { Active = false });
    }

    /// <summary>Every game of Spider has one.</summary>
    public static SpiderUIManager gameInstance => (SpiderUIManager)instance!;

    /// <summary>
    /// Looked up at each use and not checked for null, so this and Settings need a game manager
    /// that already exists; the constructor uses neither.
    /// </summary>
    private static SpiderGameLogic GameLogic => SpiderGameManager.AsGM!.gameLogic;

    private static SpiderUserSettings Settings => SpiderGameManager.AsGM!.gameSettings;

    public override void DoFirstUpdate()
    {
        base.DoFirstUpdate();
        SetupToolbar();
        SetUpGoalsButton();
        UpdateHeaderValues();
        inGameHeader.SetScoreVisibility(Settings.showScoreText);
        inGameHeader.SetTimeVisibility(Settings.showTimeMovesText);
        inGameHeader.SetMovesVisibility(Settings.showTimeMovesText);
        SetHUDActive(true);
        persistentViews.Add(gameNumberText);
        gameNumberText.Active = true;
        // Applies the present hand directly; the subscription below takes care of later changes.
        TurnToHand(Settings.handedness);
        Settings.handedness.onValueChanged.Subscribe(HandleHandednessChanged);
    }

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        base.DoUpdate(timeVals);
        FollowShowWithKeys();
        UpdateHeaderValues();
        UpdateToolbarButtons();
        UpdateDealNumber();
        FollowReplay();
    }

    public override void HandleScreenResize()
    {
        // During the deal of an event level that needs the room for its objective, the toolbar is
        // sent away before the base class handles the new size.
        if (GameLogic is { gameState: KDRGameLogic.State.Dealing, eventLevel: { } level } && level.ShouldHideToolbarToShowHeaderObjective())
            SetToolbarShowing(false);
        base.HandleScreenResize();
        PositionHintBanner();
        UpdateGameNumberToggleVisibility(animate: false);
        ShowLandscapeToolbarFTUEIfNeeded();
    }

    public override void HandleHandednessChanged(KDRHandedness handedness)
    {
        base.HandleHandednessChanged(handedness);
        TurnToHand(handedness);
        // The table is laid out again only on a change, not at the first update, which calls
        // TurnToHand alone.
        GameLogic.HandleScreenSizeChanged();
    }

    public override string GetCurrentDeviceAndOrientationString() => isPortrait ? "portrait" : "landscape";

    /// <summary>The play time stands still until the player is back at the table.</summary>
    protected override void HandleFirstViewPushed()
    {
        base.HandleFirstViewPushed();
        PauseGameplayTimer();
    }

    private void TurnToHand(KDRHandedness handedness)
    {
        toolBar.HandleHandednessChanged(handedness);
        inGameHeader.HandleHandednessChanged(handedness);
        gameNumberText.HandleHandednessChanged(handedness);
    }
}
