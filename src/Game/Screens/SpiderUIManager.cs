namespace Game.Screens;

/// <summary>Ties the screens around the table to the Spider game. Each feature adds what it needs in its own folder.</summary>
public sealed partial class SpiderUIManager : KDRUIManager
{
    public SpiderUIManager()
    {
        inGameHeader = InstantiateMultiLayoutUI(() => new KDRHeaderController());
        toolBar = InstantiateMultiLayoutUI(() => new KDRToolbarController());
        hintBanner = InstantiateMultiLayoutUI(() => new KDRHintsBannerController());
        gameNumberText = InstantiateMultiLayoutUI(() => new SpiderNumberedDealLabelController());
        emphasizedHintsArrow = uiRoot.Add(new HintArrow { Active = false });
    }

    /// <summary>Every game of Spider has one.</summary>
    public static SpiderUIManager gameInstance => (SpiderUIManager)instance!;

    public KDRHeaderController inGameHeader { get; }

    public KDRToolbarController toolBar { get; }

    private static SpiderGameLogic GameLogic => SpiderGameManager.AsGM!.gameLogic;

    private static SpiderUserSettings Settings => SpiderGameManager.AsGM!.gameSettings;

    public override void DoFirstUpdate()
    {
        base.DoFirstUpdate();
        SetupToolbar();
        UpdateHeaderValues();
        inGameHeader.SetScoreVisibility(Settings.showScoreText);
        inGameHeader.SetTimeVisibility(Settings.showTimeMovesText);
        inGameHeader.SetMovesVisibility(Settings.showTimeMovesText);
        persistentViews.UnionWith([toolBar, inGameHeader, gameNumberText]);
        toolBar.Active = inGameHeader.Active = gameNumberText.Active = true;
        TurnToHand(Settings.handedness);
        Settings.handedness.onValueChanged.Subscribe(HandleHandednessChanged);
    }

    public override void DoUpdate(KDRTimeVals argTimeVals)
    {
        base.DoUpdate(argTimeVals);
        UpdateHeaderValues();
        FollowUndoKey();
        UpdateToolbarButtons();
        UpdateDealNumber();
        FollowReplay();
    }

    public override void HandleScreenResize()
    {
        base.HandleScreenResize();
        foreach (KDRIPersistentUI view in persistentViews) (view as KDRIMultiLayoutUI)?.HandleScreenSizeChanged(currentLayout);
        PositionHintBanner();
        UpdateGameNumberToggleVisibility(animate: false);
        ShowLandscapeToolbarFTUEIfNeeded();
    }

    public override void HandleHandednessChanged(KDRHandedness handedness)
    {
        base.HandleHandednessChanged(handedness);
        TurnToHand(handedness);
        GameLogic.HandleScreenSizeChanged();
    }

    public override string GetCurrentDeviceAndOrientationString() => isPortrait ? "portrait" : "landscape";

    /// <summary>The play time stands still until the player is back at the table.</summary>
    protected override void HandleFirstViewPushed() => GameLogic.PauseGameplayTimerIfNeeded();

    private void TurnToHand(KDRHandedness handedness)
    {
        toolBar.HandleHandednessChanged(handedness);
        inGameHeader.HandleHandednessChanged(handedness);
        gameNumberText.HandleHandednessChanged(handedness);
    }
}
