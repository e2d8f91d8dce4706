namespace Game.Winning;

/// <summary>The cards fly one after another to their places in a figure; the figure moves; the cards leave. The kinds say
/// what the figure is and how it moves.</summary>
public abstract partial class KDRWinningAnimationCascade : KDRWinningAnimationBase
{
    protected const float DEFAULT_BEGIN_DURATION = 1.5f, DEFAULT_PERFORMANCE_DURATION = 5.5f, DEFAULT_END_DURATION = 1;

    private const float LeavingSeconds = 0.7f, SpareSeconds = 1;

    private float elapsedTime;
    private bool endAnimationStarted;
    private KDRTimerBase? exitTimer;

    protected float beginInBetweenCardDelay { get; set; } = 0.019f;

    /// <summary>For one card.</summary>
    protected float beginCardDuration { get; set; } = 0.6f;

    protected float beginDuration { get; set; } = DEFAULT_BEGIN_DURATION;

    protected float performanceDuration { get; set; } = DEFAULT_PERFORMANCE_DURATION;

    protected float endDuration { get; set; } = DEFAULT_END_DURATION;

    protected bool beginAnimationComplete { get; private set; }

    /// <summary>What the time limit leaves of the performance.</summary>
    protected float availablePerformanceDuration => IsLimited ? timeLimit - beginDuration - endDuration : performanceDuration;

    private float totalDuration => beginDuration + performanceDuration + endDuration;

    protected override bool StartsFromPiles => !animationIs3D;

    public override void Initialize(ShowTable table)
    {
        base.Initialize(table);
        cardDestinations.Clear();
        AddDestinations();
    }

    public override void StartSequence(Action? onComplete)
    {
        if (isRunning) return;
        base.StartSequence(onComplete);
        (isRunning, beginAnimationComplete, endAnimationStarted, elapsedTime) = (true, false, false, 0);
        StartAnimationTimer(totalDuration + SpareSeconds);
        ShowCardsOfFigure();
        PositionCardsForBeginning();
        BuildNodeHierarchy();
        BeginAnimation();
    }

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        if (!isRunning) return;
        elapsedTime += timeVals.deltaGameTime;
        float performing = elapsedTime - beginDuration;
        if (performing >= 0 && !beginAnimationComplete)
        {
            beginAnimationComplete = true;
            DoPerformanceAnimation();
        }
        if (performing >= 0 && performing < performanceDuration) DoPerformanceUpdate(timeVals.deltaGameTime, performing);
        if (performing >= performanceDuration) StartEnd();
        if (elapsedTime >= totalDuration) CancelSequence(performCallback: true, immediate: false);
    }

    public override void CancelSequence(bool performCallback, bool immediate)
    {
        if (immediate || isRunning && endAnimationStarted)
        {
            Cleanup(performCallback);
        }
        else if (isRunning)
        {
            isRunning = false;
            StartEnd();
            exitTimer = new KDRCountdownTimer(endDuration, _ => Cleanup(performCallback)).Start();
        }
    }

    public override float GetDuration() => totalDuration;

    public override float GetCancelDuration() => endDuration;

    protected override bool Uses(KDRCard card) => cardDestinations.Exists(place => place.card == card);

    /// <summary>Fills <see cref="cardDestinations"/>.</summary>
    protected abstract void AddDestinations();

    /// <summary>Without it the cards start where the table left them.</summary>
    protected virtual void PositionCardsForBeginning() { }

    /// <summary>The cards hang on their nodes by now, but still lie where they were.</summary>
    protected virtual void BeginAnimation()
    {
        for (int i = 0; i < cardDestinations.Count; i++)
            AnimateCardToDestination(cardDestinations[i], beginCardDuration, beginInBetweenCardDelay * i);
    }

    protected virtual void AnimateCardToDestination(KDRWinningAnimationCardDestination place, float duration, float delay) =>
        AnimateCard(place.card, Vector3.Zero, Vector3.Zero, duration, delay);

    /// <summary>Once, when the beginning is over.</summary>
    protected virtual void DoPerformanceAnimation() { }

    /// <summary>Moves the nodes of the figure, in every frame of the performance.</summary>
    protected virtual void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime) { }

    protected virtual void DoEndAnimation()
    {
        RemoveTweeners();
        foreach (KDRWinningAnimationCardDestination place in cardDestinations) place.card.SetParent(deck, keepWorldPlace: true);
        for (int i = 0; i < cardDestinations.Count; i++) MoveCardToEndPosition(cardDestinations[i], i);
    }

    /// <summary>How a card leaves. It no longer hangs on its node.</summary>
    /// <param name="index">In the list of destinations.</param>
    protected virtual void MoveCardToEndPosition(KDRWinningAnimationCardDestination place, int index) =>
        AnimateToPosition(place.card.LocalPosition, new(Outside, place.card.LocalPosition.Z), place.card, LeavingSeconds, 0, TweenEasing.QuadIn);

    protected override void Cleanup(bool performCallback)
    {
        exitTimer?.Stop();
        RemoveTweeners(tweenValueToEnd: true);
        DestroyNodeHierarchy();
        base.Cleanup(performCallback);
    }

    private void StartEnd()
    {
        if (endAnimationStarted) return;
        endAnimationStarted = true;
        DoEndAnimation();
    }
}
