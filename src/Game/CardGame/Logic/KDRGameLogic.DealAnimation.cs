namespace Game.CardGame;

// From the shuffling until the last card of a deal lies.
public abstract partial class KDRGameLogic
{
    private const float FAIL_SAFE_TIMER_DURATION = 2;
    private const float LongestShuffleSeconds = 2;

    private bool cardsWaitingToAnimate; // below the window
    private bool animateDealNextUpdate;
    private KDRTimerBase? shuffleTimer;
    private KDRTimerBase? dealAnimationFailSafeTimer;

    /// <summary>A prompt that opened with the deal holds the cards back. It clears this and calls <see cref="ResumeDeal"/>.</summary>
    public bool delayResumeDeal { get; set; }

    /// <summary>The cards begin to move when they have been shuffled.</summary>
    public virtual void ResumeDeal()
    {
        if (gameState == State.Dealing) PlayShuffleSound(onComplete: () => animateDealNextUpdate = cardsWaitingToAnimate);
    }

    public void FinishDealAnimationImmediately()
    {
        if (gameState != State.Dealing) return;
        HandleDealFinished();
        playfieldBase.PositionAllCards();
    }

    /// <summary>After this many seconds a deal ends even if a card never arrived.</summary>
    protected virtual float GetDealAnimationFailSafeDuration() => FAIL_SAFE_TIMER_DURATION;

    /// <summary>Moves the cards to their places; the last one that lands calls <see cref="HandleDealFinished"/>.</summary>
    protected virtual void AnimateCardsIntoDealPosition()
    {
        dealAnimationFailSafeTimer = new KDRCountdownTimer(GetDealAnimationFailSafeDuration(), _ => HandleDealFinished()).Start();
        if (IsGameBeingReplayed()) UI.DismissAllViewsImmediately(); // whoever asked for the solution wants to see it
    }

    protected virtual void HandleDealFinished()
    {
        if (gameState != State.Dealing) return;
        SetGameState(State.Normal);
        cardsWaitingToAnimate = animateDealNextUpdate = false;
        shuffleTimer?.Stop();
        dealAnimationFailSafeTimer?.Stop();
        KDRAnalyticsManager.instance?.SendExpensiveEventsImmediate();
        if (!IsPlayingMultiplayerMatch())
        {
            CacheWinningAnimation();
            GameManager.ScheduleMemoryCleanup(numFrames: 1);
        }
        hintManagerBase.ScheduleAutoHints();
        PlayObjectiveIntro();
    }

    private void StartWaitingDealAnimation()
    {
        if (!animateDealNextUpdate) return;
        cardsWaitingToAnimate = animateDealNextUpdate = false;
        AnimateCardsIntoDealPosition();
    }

    private void PlayShuffleSound(Action onComplete)
    {
        if (IsCurrGameReplay() || KDRAudioManager.instance is not { isAudioEnabled: true } audio)
        {
            onComplete();
            return;
        }
        KDRAudioHook shuffle = audio.coreAudioHooks.shuffleSound;
        audio.PlayAudioHook(shuffle);
        audio.PlayAudioHook(audio.coreAudioHooks.playGameFlourish);
        float seconds = Math.Min(shuffle.clip?.Seconds ?? 0, LongestShuffleSeconds);
        shuffleTimer?.Stop();
        shuffleTimer = new KDRCountdownTimer(seconds, _ => onComplete()).Start();
    }
}
