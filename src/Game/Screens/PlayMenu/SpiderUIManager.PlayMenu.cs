namespace Game.Screens;

// what the play menu starts
public sealed partial class SpiderUIManager
{
    private static readonly LocKey.Game[] SuitTexts =
        [LocKey.Game.ONE_SUIT, LocKey.Game.TWO_SUIT, LocKey.Game.THREE_SUIT, LocKey.Game.FOUR_SUIT];

    public override void ShowPlayMenu(Action? onShown = null)
    {
        if (IsShowingUI<KDRPlayMenuController>()) return;
        KDRPlayMenuController menu = InstantiateMultiLayoutUI(() => new KDRPlayMenuController());
        menu.SetSuitsChoice([.. SuitTexts.Select(KDRLocalization.GetTranslatedValue)], Settings.numSuitsOptionDesired,
            suits => SpiderGameManager.AsGM!.SetNumSuitsOption(suits, userInitiated: false));
        menu.SetPlayMenuButtonVisible(PlayMenuButtons.ReplayDeal, GameLogic.currDeal is not null);
        menu.SetPlayMenuButtonCallback(PlayMenuButtons.RandomDeal, OnPlayMenuRandomDealPressed);
        menu.SetPlayMenuButtonCallback(PlayMenuButtons.Multiplayer, OnPlayMenuSpideretteButtonPressed);
        menu.SetPlayMenuButtonCallback(PlayMenuButtons.ReplayDeal, OnPlayMenuReplayPressed);
        menu.SetPlayMenuButtonCallback(PlayMenuButtons.Close, DismissPlayMenu);
        ShowView(menu, onViewTweenComplete: onShown);
    }

    public void DismissPlayMenu()
    {
        if (GetShowingUI<KDRPlayMenuController>() is { } menu) DismissView(menu);
    }

    private void OnPlayMenuRandomDealPressed() => Deal(isSpiderette: false);

    private void OnPlayMenuSpideretteButtonPressed() => Deal(isSpiderette: true);

    private void OnPlayMenuReplayPressed()
    {
        DismissPlayMenu();
        GameLogic.SetLastKnownEntryPoint(DealEntryPoint.PlayMenu);
        GameLogic.DealReplay();
    }

    private void Deal(bool isSpiderette)
    {
        DismissPlayMenu();
        Settings.selectedGameModeIsSpiderette = isSpiderette;
        GameLogic.SetLastKnownEntryPoint(DealEntryPoint.PlayMenu);
        GameLogic.DealNewRandomGame();
    }
}
