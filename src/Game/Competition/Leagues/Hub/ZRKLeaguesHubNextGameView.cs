/*
 * Shows the opponents' avatars, a status text and the play button, which either starts a new game
 * or resumes one. Populate decides which and ends in SetIsWaiting(false), the state in which the
 * button works and the opponents are in full view. SetIsWaiting(true) takes both back until it is
 * called with false or Populate runs again. The leagues manager must exist before this is built,
 * since the number of avatars comes from its configuration.
 */
namespace Game.Competition;

/// <summary>The foot of the hub: against whom the next game is played, and the button that starts it.</summary>
public class ZRKLeaguesHubNextGameView : Row
{
    protected const float AvatarSize = 120;

    private const float PlayWidth = 400, PlayGlow = 0.8f;

    private readonly Label leagueGameStatusLabel;
    private readonly KDRImageFlasher nextDealFlasher = new(ButtonLook.Green.Normal);
    private readonly List<ZRKLeaguesHubAvatarView> leagueOpponents = [];
    /// <summary>
    /// Set by Populate alone; the status text and the play button go by it until the next call.
    /// </summary>
    private bool isResuming;

    public ZRKLeaguesHubNextGameView()
    {
        (Align, Spacing) = (Anchor.Bottom, Metrics.RowGap);
        Add(new Column
        {
            PreferredWidth = 0, FlexibleWidth = 1, Spacing = Metrics.TextGap,
            Children =
            [
                leagueGameStatusLabel = new Label { Style = Typography.SectionTitle, Tone = Tones.AccentText },
                avatars = new Row { Align = Anchor.Left, Spacing = Metrics.RowGap },
            ],
        });
        buttonPlay = Add(new KDRTMPButton { Look = ButtonLook.Green, IsMain = true, MinWidth = PlayWidth, Clicked = OnPlayButtonPressed });
        buttonPlay.Insert(0, nextDealFlasher);
        // Starts at 1 because the player gets no avatar here: 4 per game make 3 opponents.
        // UpdateAvatars asks for the same seats, 1 to 3.
        for (int seat = 1; seat < Leagues.leaguesConfiguration.NUM_PLAYERS_PER_LEAGUE_GAME; seat++)
            leagueOpponents.Add(avatars.Add(new ZRKLeaguesHubAvatarView(AvatarSize)));
    }

    public KDRTMPButton buttonPlay { get; }

    /// <summary>Closes the hub.</summary>
    public Action? dismissRootViewAction { get; set; }

    protected Row avatars { get; }

    protected static ZRKLeaguesManager Leagues => ZRKLeaguesManager.instance!;

    public void Populate()
    {
        isResuming = Leagues.IsLeaguesGameActive() || Leagues.HasSuspendedLeaguesGameSaved();
        buttonPlay.Text = isResuming ? Leagues.leaguesConfiguration.nextGameResumeButtonText.Get() : KDRLocalization.Get(LocKey.KDR.PLAY);
        UpdateAvatars();
        SetIsWaiting(false);
    }

    /// <summary>While it waits, the opponents aren't known yet.</summary>
    public void SetIsWaiting(bool waiting)
    {
        ZRKLeaguesConfiguration texts = Leagues.leaguesConfiguration;
        leagueGameStatusLabel.Text = (waiting ? texts.nextGameWaitingStatusText : isResuming ? texts.nextGameResumeStatusText : texts.nextGameReadyStatusText).Get();
        buttonPlay.Interactable = !waiting;
        // A view outside the tree doesn't start to flash; Enabled makes up for it, going by
        // whether the button can be pressed.
        nextDealFlasher.SetFlashing(!waiting && ActiveInTree, PlayGlow);
        ShowOpponentsArriving(waiting ? 0 : 1);
    }

    /// <param name="share">From 0 to 1: they come one after the other.</param>
    public void ShowOpponentsArriving(float share)
    {
        for (int i = 0; i < leagueOpponents.Count; i++)
        {
            // Each avatar has an equal part of the share to itself. With 3 of them and a share of
            // 0.5 the product is 1.5: the first is fully there, the second half faded in at scale
            // 0.75, the third still invisible.
            float own = Math.Clamp(share * leagueOpponents.Count - i, 0, 1);
            (leagueOpponents[i].Opacity, leagueOpponents[i].Scale) = (own, float.Lerp(0.5f, 1, own));
        }
    }

    protected virtual void UpdateAvatars()
    {
        for (int i = 0; i < leagueOpponents.Count; i++) leagueOpponents[i].Show(Leagues.GetActiveLeaguesPlayer(i + 1));
    }

    protected override void Enabled() => nextDealFlasher.SetFlashing(buttonPlay.Interactable, PlayGlow);

    protected override void Disabled() => nextDealFlasher.SetFlashing(false);

    private void OnPlayButtonPressed()
    {
        dismissRootViewAction?.Invoke();
        // If the game is running and shows the results of a round, closing the hub is enough and
        // nothing is resumed. The running game is asked only when there is one, so a suspended
        // game goes straight to ResumeGame.
        if (!isResuming) Leagues.StartGame();
        else if (!Leagues.IsLeaguesGameActive() || !ZRKLeaguesManager.Game.IsRoundResultsShowing()) Leagues.ResumeGame();
        Leagues.MarkStandingsAsSeen();
    }
}
