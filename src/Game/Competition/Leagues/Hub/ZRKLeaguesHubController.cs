/*
 * Runs the leagues hub as a popup with one set of elements per layout. Data, nicknames and button
 * handlers go to every layout, while animations run only on the displayed one. After a game,
 * HandleEndGameLeaguesHubAnimation starts the show, and the elements carry it on from step to
 * step. Dismissal or a change of screen size cancels it.
 */
namespace Game.Competition;

/// <summary>The standings of the player's tier, and the way into his next game. It is built once and kept.</summary>
public class ZRKLeaguesHubController() : PopupController<ZRKLeaguesHubElements>(() => new())
{
    /// <summary>
    /// A show also hides the close button, so the player can leave by neither way until it ends.
    /// </summary>
    public override bool clickingDimmerDismissesView => !currentlyDisplayedElement.IsShowRunning;

    private static ZRKLeaguesManager Leagues => ZRKLeaguesManager.instance!;

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(elements =>
        {
            // The footer gets the same action as the close button, so both mark the standings as
            // seen.
            elements.buttonClose.Clicked = elements.nextGame.dismissRootViewAction = HandleCloseButtonClicked;
            elements.buttonHelp.Clicked = () => Leagues.uiManager.ShowLeaguesInfoPopup();
        });
        Active = false;
    }

    public void RefreshHub(bool scrollToPlayer, bool playRankAnimation) => ForEachLayout(elements => elements.Refresh(scrollToPlayer, playRankAnimation));

    public void HandleEndGameLeaguesHubAnimation()
    {
        if (ZRKLeaguesManager.IsLeaguesEnabled()) currentlyDisplayedElement.StartEndGameShow();
    }

    public void SetupCurrentLayoutNextGameAnimation() => currentlyDisplayedElement.SetupNextGameContentAnimation();

    public void TriggerAnimateParticipantsNewRankPositions() => currentlyDisplayedElement.AnimateParticipantsNewRankPositions();

    public void UpdatePlayersNicknameInHubs(string nickname) => ForEachLayout(elements => elements.leaderboard.player.SetNickname(nickname));

    public override void ViewWillBeShown()
    {
        ForEachLayout(elements => elements.leaderboard.ScrollToPlayer());
    }

    /// <summary>After a game the help waits for the end of the show.</summary>
    public override void ViewWasShown()
    {
        // When a leagues deal has been finished both conditions are false, and the call at the end
        // of the show takes over.
        if (!Leagues.IsCurrentDealLeaguesGame() || Leagues.IsLeaguesGameActive()) Leagues.ShowLeaguesInfoPopupIfNeeded();
    }

    public override void ViewDismissedByClickingDimmer() => HandleCloseButtonClicked();

    public override void ViewWillBeDismissed()
    {
        // The travelling badge belongs to the UI manager, not to the hub's list of tweeners, so it
        // has to be cancelled separately.
        Leagues.uiManager.leaguesPointsTallyBadge?.CancelTransitionAnimation();
        currentlyDisplayedElement.CancelAllLeaderboardHubAnimations();
    }

    public override void ViewWasDismissed() { }

    /// <summary>A show is cut short, but its promotion or the first help still follows.</summary>
    public override void HandleScreenSizeChanged(KDRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        if (!ZRKLeaguesManager.IsLeaguesEnabled() || !Active) return;
        // Read before the cancelling, which brings back the close button and thereby makes
        // IsShowRunning false.
        bool wasShowRunning = currentlyDisplayedElement.IsShowRunning;
        currentlyDisplayedElement.CancelAllLeaderboardHubAnimations();
        // Cancelled tweens stop midway; the refresh puts positions, points and opacities right.
        RefreshHub(scrollToPlayer: false, playRankAnimation: false);
        if (!wasShowRunning) return;
        // Cancelling has dropped the callback that would have opened the promotion, so it is
        // checked for here.
        Leagues.CheckForMissedPromotionFlow();
        // If another view now lies on top, the help is not asked for.
        if (ReferenceEquals(KDRUIManager.instance!.GetTopmostUI(), this)) Leagues.ShowLeaguesInfoPopupIfNeeded();
    }

    private void HandleCloseButtonClicked()
    {
        Leagues.MarkStandingsAsSeen();
        Dismiss();
    }
}
