namespace Game.Winning;

/// <summary>A dance of all cards after a won game. It takes them from where they lie and hands them back hidden.</summary>
public abstract class KDRWinningAnimationBase : KDRIWinningSequence
{
    private const float TapToSkipDelay = 0.25f;
    private const float FarthestDepth = 50, DepthStep = 0.1f;

    private static readonly Func<bool> WinningAnimationFrameRateBlocker = static () => true;

    private Action? delOnAnimationDone;
    private KDRTimerBase? animTimeLimitTimer;

    public bool canBeSkipped => true;

    public bool canBeAutoSkipped => true;

    /// <summary>In seconds; 0 for none.</summary>
    public float timeLimit { get; set; }

    // known since Initialize
    protected KDRDeck deck { get; private set; } = null!;

    /// <summary>Those of the game, in the deck's order. Spiderette leaves half of the deck aside.</summary>
    protected List<KDRCard> cards { get; } = [];

    /// <summary>Where the show plays.</summary>
    protected Rect playfieldRect { get; private set; }

    /// <summary>A card's size, around the origin.</summary>
    protected Rect cardRect { get; private set; }

    protected bool isPortrait => playfieldRect.Width < playfieldRect.Height;

    /// <summary>Beyond the table's upper left corner, where the cards leave to.</summary>
    protected Vector2 Outside => new Vector2(-playfieldRect.Width - cardRect.Width, playfieldRect.Height + cardRect.Height) * 0.53f;

    protected bool isRunning { get; set; }

    private static SpiderUIManager UI => SpiderUIManager.gameInstance;

    /// <summary>Fits the animation to the table. Comes before the start.</summary>
    public virtual void Initialize(KDRDeck deck, Rect playfieldRect, Rect cardRect)
    {
        (this.deck, this.playfieldRect, this.cardRect) = (deck, playfieldRect, cardRect);
        cards.Clear();
        cards.AddRange(deck.myCards.Where(card => card.myStack?.type != KDRCardStack.StackType.DEFAULT));
    }

    public virtual void StartSequence(Action? onComplete)
    {
        delOnAnimationDone = onComplete;
        KDRGameManagerBase.instance!.AddFrameRateLimiterBlocker(WinningAnimationFrameRateBlocker);
        // the last run may still fly
        foreach (KDRCard card in cards) card.CancelAllAnimations(tweenValueToEnd: true, callOnComplete: true);
        UI.ShowHUD(false);
        UI.SetTapToSkipVisibility(true, TapToSkipDelay);
        StartAnimationTimeLimitTimer();
    }

    /// <summary>The cards leave, or they are gone at once.</summary>
    public abstract void CancelSequence(bool performCallback, bool immediate);

    public void SkipSequence()
    {
        deck.SetCardsVisiblity(false);
        UI.ShowHUD(true);
    }

    public abstract float GetDuration();

    public virtual void DoUpdate(KDRTimeVals timeVals) { }

    /// <summary>Seconds that the cards need to leave.</summary>
    protected virtual float GetCancelDuration() => 0;

    /// <summary>Kings first; within a rank suit by suit.</summary>
    protected void SortCardsByRank()
    {
        KDRCard[] sorted = [.. cards.OrderByDescending(card => card.rank).ThenBy(card => card.suit)];
        cards.Clear();
        cards.AddRange(sorted);
    }

    /// <summary>In front of all cards that rest; the first one is the nearest.</summary>
    protected float GetDepth(int place) => FarthestDepth - DepthStep * (cards.Count - 1 - place);

    /// <summary>Every animation ends here.</summary>
    protected virtual void Cleanup(bool performCallback)
    {
        isRunning = false;
        animTimeLimitTimer?.Stop();
        deck.SetCardsVisiblity(false);
        KDRGameManagerBase.instance!.RemoveFrameRateLimiterBlocker(WinningAnimationFrameRateBlocker);
        UI.SetTapToSkipVisibility(false);
        UI.ShowHUD(true);
        Action? onAnimationDone = delOnAnimationDone;
        delOnAnimationDone = null;
        if (performCallback) onAnimationDone?.Invoke();
    }

    /// <summary>The cards leave early enough to be gone when the time is over.</summary>
    private void StartAnimationTimeLimitTimer()
    {
        if (timeLimit <= 0) return;
        animTimeLimitTimer = new KDRCountdownTimer(
            timeLimit - GetCancelDuration(), _ => CancelSequence(performCallback: true, immediate: false)).Start();
    }
}
