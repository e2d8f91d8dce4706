/*
 * Lays out the hub: the player's tier, the standings, a footer for the next game, and the help and
 * close buttons. Refresh fills these parts from the leagues manager. The footer is built from a
 * template that depends on the layout, and is replaced during a refresh when the template has
 * changed.
 */
namespace Game.Competition;

public sealed partial class ZRKLeaguesHubElements : PanelElements
{
    /// <summary>
    /// Remembers which template built the current footer. As a field initializer it runs before the
    /// constructor body, where CreateFooter needs it.
    /// </summary>
    private Func<ZRKLeaguesHubNextGameView>? footerTemplate = GetFooterTemplate();

    public ZRKLeaguesHubElements() => Panel = new()
    {
        Children =
        [
            playerTier = new ZRKLeaguesHubPlayerTierView { Padding = new(0, 0, Metrics.QuietButtonHeight + Metrics.PanelPadding, 0) },
            leaderboard = new ZRKLeaguesHubLeaderboardListView(),
            nextGame = CreateFooter(),
            buttonHelp = new KDRButton
            {
                Name = "Help", IgnoresLayout = true, Anchor = Anchor.TopRight, Size = new(Metrics.QuietButtonHeight),
                AnchoredPosition = new(-Metrics.CloseInset - Metrics.QuietButtonHeight, -Metrics.CloseInset),
                Children = [new Icon { Art = "icons/help", Size = new(Metrics.Icon), Tone = Tones.TextSoft }],
            },
            buttonClose = new CloseButton(),
        ],
    };

    public ZRKLeaguesHubPlayerTierView playerTier { get; }
    public ZRKLeaguesHubLeaderboardListView leaderboard { get; }
    /// <summary>
    /// Can be replaced by Refresh, so read it anew instead of keeping a reference.
    /// </summary>
    public ZRKLeaguesHubNextGameView nextGame { get; private set; }
    public KDRButton buttonHelp { get; }
    public CloseButton buttonClose { get; }

    private static ZRKLeaguesManager Leagues => ZRKLeaguesManager.instance!;

    /// <param name="playRankAnimation">The lines stand as before the last game.</param>
    public void Refresh(bool scrollToPlayer, bool playRankAnimation)
    {
        // Comes first, so that a new footer is in place when nextGame is filled below.
        FitFooterToLayout();
        playerTier.Populate(Leagues);
        leaderboard.Populate(Leagues, playRankAnimation);
        nextGame.Populate();
        // Scrolling comes after the list has been filled, as it depends on where the player's line
        // now stands.
        if (scrollToPlayer) leaderboard.ScrollToPlayer();
    }

    public void SetAllButtonsInteractable(bool interactable) =>
        buttonClose.Interactable = buttonHelp.Interactable = leaderboard.player.editButton.Interactable = nextGame.buttonPlay.Interactable = interactable;

    /// <summary>
    /// Null when there are no template definitions or they have none for the current layout.
    /// </summary>
    private static Func<ZRKLeaguesHubNextGameView>? GetFooterTemplate() =>
        ZRKLeaguesUIManager.GetTemplateDefinitions()?.GetHubFooterForLayout(KDRUIManager.currentLayout);

    private void FitFooterToLayout()
    {
        // Without a template the old footer stays, and with the same one there is nothing to
        // rebuild.
        if (GetFooterTemplate() is not { } template || template == footerTemplate) return;
        ZRKLeaguesHubNextGameView old = nextGame;
        (footerTemplate, nextGame) = (template, template());
        // The controller sets this action only once, in Init, so a new footer would lose its way
        // to close the hub.
        nextGame.dismissRootViewAction = old.dismissRootViewAction;
        // The new footer takes the old one's place among its siblings, which must be read before
        // the old one is destroyed.
        old.Parent!.Insert(old.SiblingIndex, nextGame);
        old.DestroyNow();
    }

    private ZRKLeaguesHubNextGameView CreateFooter()
    {
        if (footerTemplate is { } build) return build();
        KDRLogger.LogError($"The leagues hub has no next-game footer template for this layout: see {nameof(ZRKLeaguesLazyLoadingDefinitions)}.");
        // A plain base view keeps nextGame from being null, so the rest of the hub works without a
        // template.
        return new();
    }
}
