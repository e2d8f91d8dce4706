namespace Game.Competition;

/// <summary>The player has reached a new tier. When he closes it, the standings behind it are those of that tier.</summary>
public class ZRKLeaguesPromotionController() : PopupController<ZRKLeaguesPromotionElement>(() => new())
{
    public override bool clickingDimmerDismissesView => true;

    private static ZRKLeaguesUIManager Screens => ZRKLeaguesManager.instance!.uiManager;

    public override void ViewWillBeShown()
    {
        base.ViewWillBeShown();
        ForEachLayout(element => element.Init());
        currentlyDisplayedElement.EmitCelebrationConfettiParticles();
    }

    public override void ViewWillBeDismissed()
    {
        Screens.RefreshHubUI(scrollToPlayer: true, playRankAnimation: false);
        Screens.leaguesHubController?.SetupCurrentLayoutNextGameAnimation();
        KDRUIManager.instance!.SetToolBarButtonInteraction(KDRToolbarButtons.MoreGames, true);
    }

    public override void ViewWasDismissed()
    {
        Screens.leaguesHubController?.TriggerAnimateParticipantsNewRankPositions();
        base.ViewWasDismissed();
    }
}
