namespace Game.Winning;

/// <summary>A dance of the cards after a won game. It takes them from where they lie and hands them back hidden. It may be
/// built long before it plays, so all that depends on the table waits for <see cref="Initialize"/>.</summary>
public abstract partial class KDRWinningAnimationBase : KDRIWinningSequence
{
    private const float TapToSkipDelay = 0.25f;
    private const float SignHeight = 120; // with the gap below it, in canvas units

    private Action? delOnAnimationDone;
    private KDRTimerBase? animTimer, animTimeLimitTimer;
    private KDRAudioRequest? tune;

    public bool canBeSkipped { get; set; } = true;

    public bool canBeAutoSkipped => true;

    public bool isRunning { get; protected set; }

    /// <summary>What it was created from. Null for one that can't begin again in a window of another size.</summary>
    public KDRWinningAnimationObject? origin { get; internal set; }

    /// <summary>In seconds; 0 for none.</summary>
    public float timeLimit { get; set; }

    /// <summary>Plays in the collection, perhaps in the middle of a game.</summary>
    public virtual bool isDisplayingPreview { get; set; }

    /// <summary>Begins together with the quick banner instead of a moment later.</summary>
    public bool ignoreAnimationDelay { get; protected init; }

    /// <summary>With the cards as large as this animation shows them.</summary>
    protected ShowTable table { get; private set; }

    protected KDRDeck deck => table.deck;

    /// <summary>Every figure stands in here, clear of the window's edges and of the sign at the lower one.</summary>
    protected Rect playfieldRect => table.playfieldRect;

    protected Rect screenRect => table.screenRect;

    protected Rect cardRect => table.cardRect;

    /// <summary>Whether cards set out from the piles in which the game has left them.</summary>
    protected virtual bool StartsFromPiles => true;

    protected bool isPortrait => screenRect.Width < screenRect.Height;

    /// <summary>Compared with the table's cards.</summary>
    protected float cardScale { get; private set; } = 1;

    /// <summary>Beyond the window's upper left corner, where the cards leave to.</summary>
    protected Vector2 Outside => new(table.OutOfSight.Left, table.OutOfSight.Top);

    /// <summary>The time limit takes something away.</summary>
    protected bool IsLimited => HasTimeLimit() && timeLimit < GetDuration();

    protected static Random Random => Stage.Current.Random;

    protected static KDRGameLogic Logic => KDRGameManagerBase.instance!.gameLogicBase;

    private static SpiderUIManager UI => SpiderUIManager.gameInstance;

    /// <summary>Fits the animation to the table. Comes before the start.</summary>
    public virtual void Initialize(ShowTable table)
    {
        float unit = table.screenRect.SmallerDimension() / Canvas.ShortSide;
        Rect inner = table.playfieldRect.Grow(-Metrics.PanelMargin * unit);
        this.table = table with { playfieldRect = Rect.FromEdges(inner.Left, table.playfieldRect.Bottom + SignHeight * unit, inner.Right, inner.Top) };
        cardScale = ChooseCardScale();
        this.table = this.table with { cardRect = Rect.Centred(table.cardRect.Centre, table.cardRect.Size * cardScale) };
        deck.GatherPiles(table.foundations);
        UseCards(deck.myCards.Where(card => card.myStack?.type != KDRCardStack.StackType.DEFAULT));
    }

    /// <summary>Whether a card stays on the table until it is its turn. All others leave it before the dance.</summary>
    public bool TakesFromPile(KDRCard card) => StartsFromPiles && LiesInPile(card) && Uses(card);

    public virtual void StartSequence(Action? onComplete)
    {
        KDRGameManagerBase.instance!.AddFrameRateLimiterBlocker(WinningAnimationFrameRateBlocker);
        delOnAnimationDone = onComplete;
        foreach (KDRCard card in deck.myCards)
        {
            card.CancelAllAnimations(tweenValueToEnd: true, callOnComplete: true); // the last run may still fly
            card.SetVertexColor(Color.White);
            if (StartsFromPiles && !LiesInPile(card)) card.LocalPosition = new(screenRect.Centre.X, screenRect.Bottom - cardRect.Height, card.LocalPosition.Z);
        }
        SetAllCardsVisibility(true, shadowVisible: false);
        ResetAllCardsRotation();
        if (!isDisplayingPreview)
        {
            UI.rewardStage.LightCards();
            tune = PlayTune();
        }
        StartAnimationTimeLimitTimer();
        if (UI.tapToSkipEnabled) UI.SetTapToSkipVisibility(true, forceTopLayer: true, TapToSkipDelay);
    }

    /// <summary>The cards leave, or they are gone at once.</summary>
    public abstract void CancelSequence(bool performCallback, bool immediate);

    public void SkipSequence() => SetAllCardsVisibility(false, shadowVisible: false);

    public virtual void DoUpdate(KDRTimeVals timeVals) { }

    public abstract float GetDuration();

    /// <summary>Seconds that the cards need to leave.</summary>
    public virtual float GetCancelDuration() => 0;

    public virtual bool HasTimeLimit() => timeLimit > 0;

    /// <summary>What was drawn by lot for this one run.</summary>
    public virtual string GetAdditionalDescription() => "";

    protected virtual KDRAudioRequest? PlayTune() => SpiderAudioManager.gameInstance?.audioHooks.cardsDanceSound.Play();

    /// <summary>Called once, when all sizes of the table are known. A figure with fine lines needs smaller cards. None may be
    /// larger than on the table, or it would be blurred.</summary>
    protected virtual float ChooseCardScale() => 1;

    protected virtual bool Uses(KDRCard card) => cards.Contains(card);

    protected static float Between(float one, float other) => float.Lerp(one, other, Random.NextSingle());

    protected static Vector2 Somewhere(Rect area) => new(Between(area.Left, area.Right), Between(area.Bottom, area.Top));

    /// <summary>Ends the animation after so many seconds, whatever it does.</summary>
    protected void StartAnimationTimer(float duration) =>
        animTimer = new KDRCountdownTimer(duration, _ => Cleanup(performCallback: true)).Start();

    /// <summary>Every animation ends here. The next step begins before the table is tidied.</summary>
    protected virtual void Cleanup(bool performCallback)
    {
        isRunning = false;
        ReturnCards();
        Action? onAnimationDone = delOnAnimationDone;
        delOnAnimationDone = null;
        if (performCallback) onAnimationDone?.Invoke();
        else KDRAudioManager.instance?.StopRequest(tune); // cut short: otherwise it may ring out
        animTimer?.Stop();
        animTimeLimitTimer?.Stop();
        SetAllCardsVisibility(false, shadowVisible: false);
        KDRGameManagerBase.instance!.RemoveFrameRateLimiterBlocker(WinningAnimationFrameRateBlocker);
    }

    private bool LiesInPile(KDRCard card) => !isDisplayingPreview && card.myStack is { } stack && table.foundations.Contains(stack);

    /// <summary>The cards leave early enough to be gone when the time is over.</summary>
    private void StartAnimationTimeLimitTimer()
    {
        if (!HasTimeLimit()) return;
        animTimeLimitTimer = new KDRCountdownTimer(
            timeLimit - GetCancelDuration(), _ => CancelSequence(performCallback: true, immediate: false)).Start();
    }

    // not static: when one animation follows another, the end of the first must not take away that of the second
    private bool WinningAnimationFrameRateBlocker() => true;
}
