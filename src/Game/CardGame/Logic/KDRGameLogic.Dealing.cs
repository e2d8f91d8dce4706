namespace Game.CardGame;

public abstract partial class KDRGameLogic
{
    private const float LongestShuffleSeconds = 2;

    private string pendingDealEntryPoint = "";
    private bool cardsWaitingToAnimate; // below the window
    private bool animateDealNextUpdate;
    private KDRTimerBase? shuffleTimer;
    private KDRTimerBase? dealAnimationFailSafeTimer;

    /// <summary>Each deal and whether it is played again; not for solutions that are shown.</summary>
    public KDREvent<KDRDealBase, bool> onNewDeal { get; } = new();

    /// <summary>A prompt that opened with the deal holds the cards back. It clears this and calls <see cref="ResumeDeal"/>.</summary>
    public bool delayResumeDeal { get; set; }

    /// <summary>After this many seconds a deal ends even if a card never arrived.</summary>
    protected virtual float GetDealAnimationFailSafeDuration() => 2;

    /// <summary>Says where the player starts the next deal from.</summary>
    public void SetLastKnownEntryPoint(string entryPoint) => pendingDealEntryPoint = entryPoint;

    /// <summary>Every game starts here. A deal that can't be dealt leaves the game in play as it is.</summary>
    public virtual void DealGame(KDRDealBase? deal, bool isReplay)
    {
        if (deal is null || !deal.IsValidDeal())
        {
            KDRLogger.LogError("Attempting to deal a game with an invalid deal; exiting early.");
            return;
        }
        if (!CanNewGameBeDealt(deal))
        {
            KDRLogger.LogError("Could not deal the requested deal");
            return;
        }
        bool isForReplayer = replayer.currentState == KDRDealReplayer.ReplayState.WaitingForDeal && gameState == State.Normal;
        if (!isForReplayer) replayer.EndReplay();
        FinishDealAnimationImmediately();
        CancelOutOfMovesCheckTimer();
        if (IsWaitingOnAnimationForGameWon()) OnGameWon(); // else it would count as lost
        EndShow();
        CheckForLostGame(isReplay);

        PrepareGameLogicForNewDeal(deal, isReplay);
        deal.SetDealEntryPoint(pendingDealEntryPoint);
        deal.PrepareForNewDeal(isReplay);
        pendingDealEntryPoint = "";
        PrepareUIForNewDeal();
        PreparePlayfieldForNewDeal(deal);
        if (!IsGameBeingReplayed())
        {
            statisticsBase.UpdateGameStartedStatistics(deal, isReplay);
            onNewDeal.Trigger(deal, isReplay);
            GameManager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
        }
        if (!delayResumeDeal) ResumeDeal();
    }

    /// <summary>Deals the same cards again.</summary>
    public void DealReplay() => DealGame(currDealBase, isReplay: true);

    /// <summary>The cards begin to move when they have been shuffled.</summary>
    public void ResumeDeal()
    {
        if (gameState == State.Dealing) PlayShuffleSound(onComplete: () => animateDealNextUpdate = true);
    }

    /// <summary>Whether the table has the cards that the deal asks for.</summary>
    protected virtual bool CanNewGameBeDealt(KDRDealBase deal) => true;

    protected virtual void PrepareGameLogicForNewDeal(KDRDealBase deal, bool isReplay)
    {
        gameState = State.Dealing;
        cardsWaitingToAnimate = true;
        logicStateBase.PrepareForNewDeal(deal, isReplay);
        animateDealNextUpdate = false;
        gameWonResult = null;
    }

    /// <summary>Shows what the player needs for a new game.</summary>
    protected abstract void PrepareUIForNewDeal();

    /// <summary>Lays the cards into their stacks.</summary>
    protected abstract void PreparePlayfieldForNewDeal(KDRDealBase deal);

    /// <summary>Moves the cards to their places; the last one that lands calls <see cref="HandleDealFinished"/>.</summary>
    protected virtual void AnimateCardsIntoDealPosition()
    {
        dealAnimationFailSafeTimer = new KDRCountdownTimer(GetDealAnimationFailSafeDuration(), _ => HandleDealFinished()).Start();
        if (IsGameBeingReplayed()) UI.DismissAllViewsImmediately(); // whoever asked for the solution wants to see it
    }

    protected virtual void HandleDealFinished()
    {
        if (gameState != State.Dealing) return;
        gameState = State.Normal;
        cardsWaitingToAnimate = animateDealNextUpdate = false;
        shuffleTimer?.Stop();
        dealAnimationFailSafeTimer?.Stop();
        hintManagerBase.ScheduleAutoHints();
        CacheWinningAnimation();
    }

    private void PlayShuffleSound(Action onComplete)
    {
        if (logicStateBase.isCurrGameReplay || KDRAudioManager.instance is not { isAudioEnabled: true } audio)
        {
            onComplete();
            return;
        }
        KDRAudioHook shuffle = audio.coreAudioHooks.shuffleSound;
        audio.PlayAudioHook(shuffle);
        audio.PlayAudioHook(audio.coreAudioHooks.playGameFlourish);
        float seconds = Math.Min(shuffle.clip?.Seconds ?? 0, LongestShuffleSeconds);
        shuffleTimer = new KDRCountdownTimer(seconds, _ => onComplete()).Start();
    }

    private void FinishDealAnimationImmediately()
    {
        if (gameState != State.Dealing) return;
        HandleDealFinished();
        playfieldBase.PositionAllCards();
    }
}
