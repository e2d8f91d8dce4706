/*
 * Builds the hub and the tally badge once, in InitUI, and keeps them, while the help and the
 * promotion popup are built anew each time they are opened. What it builds comes from the game's
 * templates; without them, or without a hub, the methods concerned do nothing. After a game the
 * hub is opened with the lines at their old ranks, and SetupLeaguesHubUIAnimation then sets them
 * moving. The two invitation boxes are static and need only the leagues manager and the UI.
 */
using static Game.Online.ZRKAnalyticsKeys;
using static Game.UI.KDRMessageBoxController;

namespace Game.Competition;

/// <summary>Owns the leagues' screens and opens them.</summary>
public sealed class ZRKLeaguesUIManager
{
    public ZRKLeaguesHubController? leaguesHubController { get; private set; }

    public ZRKLeaguesPointsTallyBadge? leaguesPointsTallyBadge { get; private set; }

    public ZRKLeaguesPromotionController? leaguesPromotedController { get; private set; }

    private static KDRUIManager UI => KDRUIManager.instance!;

    private static ZRKLeaguesManager Leagues => ZRKLeaguesManager.instance!;

    public static ZRKLeaguesLazyLoadingDefinitions? GetTemplateDefinitions() => ZRKUIManager.ZRKInstance?.leaguesDefinitions;

    public void InitUI()
    {
        // May be called again: what already exists is kept, and what was still missing is built.
        if (GetTemplateDefinitions() is not { } templates) return;
        if (templates.leaguesHubControllerTemplate is { } hub) leaguesHubController ??= UI.InstantiateMultiLayoutUI(hub);
        if (templates.leaguesTallyBadgeTemplate is { } badge) leaguesPointsTallyBadge ??= UI.overlayCanvas.Add(badge());
    }

    /// <summary>The hub hears of it on the view stack.</summary>
    public void HandleScreenResize() => leaguesPointsTallyBadge?.CancelTransitionAnimation();

    /// <param name="endOfGameAnimations">The lines stand as before the game: <see cref="SetupLeaguesHubUIAnimation"/> must follow.</param>
    public void ShowLeaguesHubUI(bool endOfGameAnimations = false)
    {
        // Leaves before the timer is paused, so a hub that can't be shown doesn't stop the game's
        // clock.
        if (!ZRKLeaguesManager.IsLeaguesEnabled() || leaguesHubController is not { } hub) return;
        KDRGameManagerBase.instance!.PauseGameplayTimer();
        UI.FinishCurrOutTweener(); // it may still be leaving
        // Before ShowView, so that the hub appears with its lines already filled and placed.
        RefreshHubUI(scrollToPlayer: false, endOfGameAnimations);
        UI.ShowView(hub);
        LeaguesAnalytics.Log(LEAGUES_HUB_SHOW);
        ZRKLeaguesManager.PlayAudio(ZRKLeaguesAudioType.HubWindowAppear);
        // Not after a game: the lines still stand at the old ranks then, and their animation is
        // yet to come.
        if (!endOfGameAnimations) Leagues.CheckForMissedPromotionFlow();
    }

    public void RefreshHubUI(bool scrollToPlayer, bool playRankAnimation) => leaguesHubController?.RefreshHub(scrollToPlayer, playRankAnimation);

    public void SetupLeaguesHubUIAnimation() => leaguesHubController?.HandleEndGameLeaguesHubAnimation();

    public void UpdateLeaguesAvatarUINickname(string nickname) => leaguesHubController?.UpdatePlayersNicknameInHubs(nickname);

    public void ShowLeaguesInfoPopup()
    {
        if (GetTemplateDefinitions() is not { } templates) return;
        ZRKLeaguesConfiguration configuration = Leagues.leaguesConfiguration;
        KDRFTUEHelpController help = UI.InstantiateMultiLayoutUI(templates.leaguesInfoPopupTemplate);
        // Each layout has its own pages and so its own picture. In landscape the wide drawing is
        // used if there is one, else the default. A first page without an Icon, or no page at all,
        // is logged, and the help opens all the same.
        help.ForEachLayout(elements =>
        {
            if (elements.GetPages() is [var first, ..] && first.Find<Icon>() is { } picture)
                picture.Art = (KDRUIManager.isLandscape ? configuration.ftueImageLS : null) ?? configuration.ftueImageDefault;
            else KDRLogger.LogError("ZRK - Leagues - Invalid configuration for Leagues FTUE Page.");
        });
        help.SetKeepOpenUntilEnd(false);
        help.ShowPage(0);
        help.SetOnCloseButtonPressed(help.Dismiss);
        UI.ShowView(help);
        LeaguesAnalytics.Log(LEAGUES_FTUE_SHOW);
    }

    public void ShowLeaguesPromotedPopup()
    {
        if (GetTemplateDefinitions() is not { } templates) return;
        // The field holds one controller, and DismissLeaguesPromotedPopup reaches no other, so an
        // open popup has to go before it is replaced.
        if (leaguesPromotedController.Live()) UI.DismissViewImmediately(leaguesPromotedController);
        LeaguesAnalytics.Log(LEAGUES_LEVEL_UP_SHOWN);
        // The field is assigned before ShowView runs, so whatever the showing sets off already
        // finds the new controller there.
        UI.ShowView(leaguesPromotedController = UI.InstantiateMultiLayoutUI(templates.leaguesPromotedTemplate));
    }

    public void DismissLeaguesPromotedPopup() => leaguesPromotedController?.Dismiss();

    /// <summary>Invites the player to try the leagues. The game says when.</summary>
    public static void ShowLeagueModePopup(Action? onDenied)
    {
        // Declining opens the second box and hands onDenied on to it, so that action runs when the
        // second box is answered, not here.
        ZRKLeaguesConfiguration texts = Leagues.leaguesConfiguration;
        UI.ShowMessageBox(CreateBox(texts.tryLeaguesTitle, texts.tryLeaguesMessage)
            .First(texts.tryLeaguesNoButton, ButtonColor.Grey, Logged(() => ShowLeagueModeDonePopup(onDenied), LEAGUES_NO_THANKS_CLICK))
            .Second(texts.tryLeaguesYesButton, ButtonColor.Blue, Logged(Leagues.StartGame, LEAGUES_LETS_GO_CLICK)));
        LeaguesAnalytics.Log(LEAGUES_PROMPT);
    }

    /// <summary>Tells who has declined where to find them later.</summary>
    public static void ShowLeagueModeDonePopup(Action? onDenied)
    {
        ZRKLeaguesConfiguration texts = Leagues.leaguesConfiguration;
        // It can't be cancelled, which leaves the button, and with it onDenied, as the way out.
        UI.ShowMessageBox(CreateBox(texts.tryLeaguesFollowUpTitle, texts.tryLeaguesFollowUpMessage)
            .First(texts.tryLeaguesFollowUpButton, ButtonColor.Blue, Logged(onDenied, LEAGUES_ANY_TIME_AWESOME_CLICK))
            .SetCancelable(false));
        LeaguesAnalytics.Log(LEAGUES_ANY_TIME_PROMPT);
    }

    private static KDRMessageBoxController CreateBox(LocString title, LocString message) =>
        Ask(title, message, MessageBoxPictures.Opponent);

    /// <summary>
    /// The action runs first, the event is logged after it, and a null action leaves just the
    /// logging. So after a "no" the prompt of the second box is logged before the click that opened
    /// it.
    /// </summary>
    private static Action Logged(Action? action, string eventName) => action + (() => LeaguesAnalytics.Log(eventName));
}
