/*
 * Adds points, a score bar and a countdown to the replay of a ghost match. InitializeReplayer
 * creates the bar, and DealNextMatch lets an advert pass before DoDealNextMatch resets the bar and
 * starts the countdown, at whose end the match waits for its deal. From then on the opponent's
 * moves refresh the scores, and OnMultiplayerEnd removes the bar. A subclass supplies the scoring,
 * the colours, the avatars and the views.
 */
using Game.Daily;
using static Game.Competition.KDRMultiplayerPlayerState;

namespace Game.Competition;

/// <summary>A match for points: a countdown begins it, and a bar shows both scores.</summary>
public abstract class KDRMultiplayerBarGhostMatchReplayer : KDRMultiplayerGhostMatchReplayer
{
    private const int CountdownSeconds = 3;

    private KDRMultiplayerPlayerState playerStateLastMove = PlayerTied;
    private KDRCountdownView? countDownView;

    /// <summary>Null outside matches.</summary>
    public KDRMultiplayerBarController? multiplayerBar { get; private set; }

    public override void InitializeReplayer(KDRMultiplayerGhostMatches matches, Action? matchEnded, Action? ended)
    {
        base.InitializeReplayer(matches, matchEnded, ended);
        // A further batch of matches keeps the bar that is already there; only OnMultiplayerEnd
        // clears it.
        multiplayerBar ??= CreateMultiplayerBar();
        // Fills the bar at once, since an advert may come before the deal. DoDealNextMatch fills
        // it again for the match that is really played.
        if (matches.PeekMatch() is { } first) InitializeMultiplayerBar(first);
    }

    /// <summary>An advert that came when the last match was left does for this one, too, which waits for its end.</summary>
    public override void DealNextMatch()
    {
        KDRAdManager? ads = KDRAdManager.instance;
        // True means that the deal has been handed over and follows the advert; going on here
        // would deal twice.
        if (ads?.PutOffUntilAdEnds(DoDealNextMatch) == true) return;
        // DoDealNextMatch follows in every case: directly, after the advert, or when none could be
        // shown.
        if (ads is null || !ShouldShowAdForMultiplayerMatch()) DoDealNextMatch();
        else ads.DisplayAd(onStart: KDRUIManager.instance!.DismissAllViewsImmediately, onFinish: DoDealNextMatch, onNoAd: DoDealNextMatch);
    }

    /// <summary>
    /// The game and the multiplayer manager must both agree; without a manager there is no advert.
    /// </summary>
    public bool ShouldShowAdForMultiplayerMatch() =>
        gameLogic.ShouldShowNextInterstitial() && KDRMultiplayerManager.instance is { shouldShowNextInterstitialAd: true };

    public override KDRMultiplayerPlayerState GetPlayerState() =>
        GetPlayersScore().CompareTo(GetOpponentsScore()) switch { > 0 => PlayerWinning, 0 => PlayerTied, _ => PlayerLosing };

    public abstract int GetPlayersScore();

    public abstract int GetOpponentsScore();

    /// <summary>Fills a side of the bar; above 0.</summary>
    protected abstract int GetMaxScore();

    protected abstract Tone GetBarColorForScore(int score, int otherScore);

    protected abstract KDRAvatarDefinition? GetAvatarForPlayer();

    protected abstract KDRAvatarDefinition? GetAvatarForOpponent(KDRMultiplayerGhostMatch match);

    protected abstract KDRMultiplayerBarController CreateMultiplayerBar();

    /// <summary>Below the interface's root; it is shown here.</summary>
    protected abstract KDRCountdownView CreateCountdownView();

    protected override void DoDealNextMatch()
    {
        base.DoDealNextMatch();
        gameLogic.playfieldBase.SetCardVisibility(false);
        InitializeMultiplayerBar(ghostMatch);
        // If the last match ended with the player ahead, his first lead in this one would
        // otherwise look like no change and bring no sparks.
        playerStateLastMove = PlayerTied;
        UI.ShowView(countDownView = CreateCountdownView());
        countDownView.StartCountdown(CountdownSeconds, OnCountDownComplete);
    }

    protected virtual void OnCountDownComplete()
    {
        if (countDownView is not null) UI.DismissView(countDownView);
        countDownView = null;
        KDRMultiplayerManager.instance?.HandleMultiplayerMatchDealt();
        currentMatchState = MultiplayerMatchState.WaitingForMatchDeal;
    }

    protected virtual void InitializeMultiplayerBar(KDRMultiplayerGhostMatch match)
    {
        multiplayerBar?.UpdatePlayerNames(ShownName(KDRGameManagerBase.instance!.nicknameManager.nickname), ShownName(match.opponentDisplayName));
        // Clears the last match's scores, which would otherwise stay until the first update.
        ShowScores(0, 0);
        multiplayerBar?.UpdatePlayerAvatars(GetAvatarForPlayer(), GetAvatarForOpponent(match));
    }

    /// <summary>
    /// The move itself isn't read: both scores are asked for afresh, so GetOpponentsScore must
    /// already include it.
    /// </summary>
    protected override void HandleOpponentMove(KDRMoveData move) => UpdateMultiplayerBarScores(GetPlayersScore(), GetOpponentsScore());

    protected virtual void UpdateMultiplayerBarScores(int playerScore, int opponentScore)
    {
        ShowScores(playerScore, opponentScore);
        KDRMultiplayerPlayerState standing = GetPlayerState();
        // A tie brings no sparks but is remembered. From 50:40 through 50:50 to 60:50 the player
        // takes the lead twice, and both times are celebrated.
        if (standing != playerStateLastMove && standing != PlayerTied) multiplayerBar?.FireCenterParticles();
        playerStateLastMove = standing;
    }

    protected override void OnMultiplayerEnd()
    {
        // Removed before the base announces the end. With the field null, later updates of the bar
        // do nothing.
        multiplayerBar?.CleanupBar();
        multiplayerBar = null;
        base.OnMultiplayerEnd();
    }

    /// <summary>
    /// The cast comes before the division, as whole numbers would give 0 for 30 of 120 instead of
    /// 0.25.
    /// </summary>
    private void ShowScores(int player, int opponent) => multiplayerBar?.UpdatePlayerScores(
        new(player, (float)player / GetMaxScore(), GetBarColorForScore(player, opponent)),
        new(opponent, (float)opponent / GetMaxScore(), GetBarColorForScore(opponent, player)));

    /// <summary>
    /// A name that is empty after cleaning, or equal to the anonymous alias, is shown as the
    /// translated word for anonymous.
    /// </summary>
    private static string ShownName(string? name) =>
        KDRWinDealLeaderboardEntry.GetSanitizedNicknameString(name) is { Length: > 0 } clean && clean != KDRGameManagerBase.instance!.GetAnonymousAlias()
            ? clean
            : KDRLocalization.Get(LocKey.KDR.ANONYMOUS);
}
