/*
 * Takes a match from its result to the next one. HandleMatchEnd records the result, informs the
 * listener and reports a win, and StartEndGameAnimations queues the celebration, after which the
 * results screen appears. OnRematchRequested and OnRematchQuit lead on from there. An early win is
 * held back until the game itself calls StartEndGameAnimations. The stage is darkened for the
 * celebration and must be lit again on each way out.
 */
using Game.Goals;
using Game.Winning;
using static Game.UI.KDRMessageBoxController;

namespace Game.Competition;

// From the end of a match through its show to the next match, or out.
public abstract partial class KDRMultiplayerGhostMatchReplayer
{
    private const float QuickVictorySeconds = 5;

    /// <summary>
    /// Set only for a quick celebration that has experience to show. It is also a step in the
    /// queue, but is held here so that it can be cancelled by itself.
    /// </summary>
    private KDRIWinningSequence? victorySequenceInstance;

    public KDRWinningSequenceQueue endGameSequences { get; } = new();

    public bool IsShowPlaying => endGameSequences.IsSequencePlaying();

    public void SkipAnimationSequence()
    {
        if (!IsShowPlaying) return;
        CancelVictorySequence();
        endGameSequences.SkipSequence();
    }

    public virtual void OnRematchRequested()
    {
        gameLogic.OnEndGameFlowFinished();
        // A missing manager counts as unreachable. The match mode is left only when the message is
        // closed.
        if (KDRMultiplayerManager.instance?.IsServerReachable != true) UI.ShowNetworkNotAvailableMessageBox(OnMultiplayerEnd);
        else if (ghostMatches.numMatchesRemaining > 0) DealNextMatch();
        else gameLogic.RequestMultiplayerMatch();
    }

    public virtual void OnRematchQuit()
    {
        gameLogic.OnEndGameFlowFinished();
        OnMultiplayerEnd();
    }

    /// <summary>
    /// Goes straight out, without celebration or results. The game logic calls this first, then
    /// counts the loss and drops the replayer.
    /// </summary>
    public virtual void OnMultiplayerMatchForfeited() => OnMultiplayerEnd();

    public virtual void DisplayDisconnectedMessage(Action? closeAction) => UI.ShowMessageBox(UI.CreateMessageBox()
        .SetTitle(KDRLocalization.Get(LocKey.KDR.MULTIPLAYER_DISCONNECTED_TITLE))
        .SetMainText(KDRLocalization.Get(LocKey.KDR.MULTIPLAYER_DISCONNECTED_MESSAGE, KDRLocalization.Get(LocKey.KDR.OPPONENT)))
        .SetImage(MessageBoxPictures.Sorry)
        .First(LocKey.KDR.OK, ButtonColor.Blue, closeAction));

    /// <summary>Null for none.</summary>
    protected abstract KDRWinningAnimationBase? GetPlayerWonAnimation();

    protected abstract void ShowResultsScreen();

    protected virtual void HandleMatchTimedOut() => HandleMatchEnd();

    /// <summary>A game that ends a match early while the player leads calls <see cref="StartEndGameAnimations"/> itself.</summary>
    protected virtual void HandleMatchEnd()
    {
        // Recorded before the listener is called, so that it can already read the result.
        ghostMatch.matchResult = GetPlayerState();
        // A lead of 60:40 with time left is an early win and waits for the game's own animations.
        // The same lead when time is up, a tie or a loss starts the show at once.
        bool isWonEarly = ghostMatch.matchResult == KDRMultiplayerPlayerState.PlayerWinning && !HasMatchTimedOut();
        currentMatchState = isWonEarly ? MultiplayerMatchState.MatchEndedWaitingForAnimations : MultiplayerMatchState.MatchEnded;
        OnMultiplayerMatchEnded();
        if (!isWonEarly) StartEndGameAnimations();
        // Not tied to the show, so an early win is reported while its celebration is still
        // waiting.
        ReportMatchToServer();
    }

    protected virtual void OnMultiplayerMatchEnded()
    {
        UI.DismissAllViewsImmediately();
        onMatchEnded?.Invoke();
    }

    /// <summary>A player who has lost sees his results at once.</summary>
    protected virtual void StartEndGameAnimations()
    {
        // Repeats the state for most endings, but moves an early win on from waiting for its
        // animations.
        currentMatchState = MultiplayerMatchState.MatchEnded;
        // Steps left from before are dropped without completion, or their end would bring up the
        // results screen as well.
        endGameSequences.CancelAllSequences(performComplete: false);
        // A tie is celebrated like a win.
        if (GetPlayerState() != KDRMultiplayerPlayerState.PlayerLosing) EnqueueCelebration(GetExperienceResult());
        endGameSequences.BeginSequences(OnCelebrationEnded, onEnd: step =>
        {
            // Once the cards have finished, the quick victory step is forgotten, so a later cancel
            // no longer touches it.
            if (step is KDRWinningAnimationBase) victorySequenceInstance = null;
        });
    }

    /// <summary>What the match has paid; null when it has paid nothing.</summary>
    protected virtual KDRGameWonExpResult? GetExperienceResult() => gameLogic.gameWonResultBase?.expResult;

    /// <summary>Only a game that has won is worth playing against.</summary>
    protected virtual void ReportMatchToServer()
    {
        // Without a deal there is no recording, and nothing is sent.
        if (GetPlayerState() == KDRMultiplayerPlayerState.PlayerWinning && GetGhostMatchFromPlayer() is { } own)
            KDRMultiplayerManager.instance?.ReportMultiplayerResults(own);
    }

    protected virtual KDRMultiplayerGhostMatch? GetGhostMatchFromPlayer() => gameLogic.GetGhostMatchFromCurrentGame();

    protected virtual void OnMultiplayerEnd()
    {
        // Cancelled without completion, or the results screen would open after the player has
        // left.
        endGameSequences.CancelAllSequences(performComplete: false);
        CancelVictorySequence();
        // The cancelled show can't light the stage itself any more, as OnCelebrationEnded doesn't
        // run.
        UI.rewardStage.LightUp();
        gameLogic.StopAutoComplete();
        onMultiplayerEnded?.Invoke();
    }

    private void OnCelebrationEnded()
    {
        UI.rewardStage.LightUp();
        ShowResultsScreen();
    }

    private void EnqueueCelebration(KDRGameWonExpResult? experience)
    {
        UI.rewardStage.Darken();
        UI.HidePlayfieldBannerAds(collapseSpace: true);
        bool isQuick = UI.ShouldUseQuickVictoryAnimation();
        victorySequenceInstance = !isQuick || experience is null ? null : UI.CreateQuickVictorySequence(
            experience.HasExtraBonus() ? KDRVictoryExperienceAnimation.GetBonusXPString(experience) : "",
            KDRLocalization.Get(LocKey.KDR.ADD_XP, experience.GetTotalExpApplied()), gotNewRecord: false, animationName: "", collectionDelay: 0);
        KDRWinningAnimationBase? cards = GetPlayerWonAnimation();
        cards?.Initialize(gameLogic.GetShowTable());
        // Only the quick form is cut short; otherwise the animation keeps its own time limit.
        if (isQuick && cards is not null) cards.timeLimit = QuickVictorySeconds;
        // The order here is the order of the show: victory, cards, then experience and goals.
        // Either of the first two may be null. The awards also receive the victory step, so it has
        // to be created before them.
        endGameSequences.Enqueue([victorySequenceInstance, cards, .. gameLogic.GetAwardSequences(experience, victorySequenceInstance)]);
    }

    private void CancelVictorySequence()
    {
        // Ends at once and without its callback, because the callers decide themselves what comes
        // next.
        victorySequenceInstance?.CancelSequence(performCallback: false, immediate: true);
        victorySequenceInstance = null;
    }
}
