namespace Game.Winning;

/// <summary>The cards fly one after another to their places in a figure; the figure moves; the cards leave. The kinds say
/// what the figure is and how it moves.</summary>
public abstract partial class KDRWinningAnimationCascade : KDRWinningAnimationBase
{
    private const float LeavingSeconds = 0.3f;
    private const float DepthOfOthers = 60; // behind the figure

    private readonly List<CardFlight> flights = [];
    private float elapsedTime;
    private bool endAnimationStarted, callsBackAtEnd = true;

    protected float beginInBetweenCardDelay { get; init; } = 0.019f;

    /// <summary>For one card.</summary>
    protected float beginCardDuration { get; init; } = 0.6f;

    protected float beginDuration { get; init; } = 1.5f;

    protected float performanceDuration { get; init; } = 5.5f;

    protected float endDuration { get; init; } = 1;

    /// <summary>Makes the figure as large as the table allows.</summary>
    protected bool autoAdjustCoordScale { get; init; } = true;

    /// <summary>Those of the figure. A smaller z lies in front.</summary>
    protected List<KDRWinningAnimationCardDestination> cardDestinations { get; } = [];

    private float totalDuration => beginDuration + performanceDuration + endDuration;

    public override void Initialize(KDRDeck deck, Rect playfieldRect, Rect cardRect)
    {
        base.Initialize(deck, playfieldRect, cardRect);
        cardDestinations.Clear();
        AddDestinations();
    }

    public override void StartSequence(Action? onComplete)
    {
        if (isRunning) return;
        base.StartSequence(onComplete);
        isRunning = true;
        BuildNodeHierarchy();
        BeginAnimation();
    }

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        if (!isRunning) return;
        elapsedTime += timeVals.deltaGameTime;
        float performing = elapsedTime - beginDuration, ending = performing - performanceDuration;
        if (ending >= 0 && !endAnimationStarted) DoEndAnimation();
        if (performing >= 0 && !endAnimationStarted) DoPerformanceUpdate(timeVals.deltaGameTime, performing);
        foreach (CardFlight flight in flights) flight.Move(endAnimationStarted ? ending : elapsedTime);
        if (ending >= endDuration) Cleanup(callsBackAtEnd);
    }

    public override void CancelSequence(bool performCallback, bool immediate)
    {
        if (immediate || endAnimationStarted)
        {
            Cleanup(performCallback);
            return;
        }
        callsBackAtEnd = performCallback;
        elapsedTime = beginDuration + performanceDuration;
        DoEndAnimation();
    }

    public override float GetDuration() => totalDuration;

    protected override float GetCancelDuration() => endDuration;

    /// <summary>Fills <see cref="cardDestinations"/>.</summary>
    protected abstract void AddDestinations();

    /// <summary>Moves the nodes of the figure, in every frame from the end of the beginning on.</summary>
    protected virtual void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime) { }

    /// <summary>How a card leaves the figure.</summary>
    /// <param name="index">In the list of destinations.</param>
    protected virtual CardFlight MoveCardToEndPosition(KDRCard card, int index) =>
        FlyOut(card, (endDuration - LeavingSeconds) * index / cardDestinations.Count);

    protected override void Cleanup(bool performCallback)
    {
        flights.Clear();
        foreach (KDRCard card in cards) card.SetParent(deck);
        deck.ReorderCardsInHierarchy();
        nodeHierarchy?.DestroyNow();
        base.Cleanup(performCallback);
    }

    /// <summary>The top cards of all piles go first. Those that the figure doesn't need leave the table.</summary>
    private void BeginAnimation()
    {
        var places = cardDestinations.ToDictionary(place => place.card);
        foreach (KDRCard card in cards.OrderByDescending(card => card.HeightInPile()))
        {
            float delay = beginInBetweenCardDelay * flights.Count;
            flights.Add(places.TryGetValue(card, out KDRWinningAnimationCardDestination? place)
                ? new(card, place.destination, Vector3.Zero, delay, beginCardDuration) : FlyOut(card, delay));
        }
    }

    private void DoEndAnimation()
    {
        endAnimationStarted = true;
        flights.Clear();
        for (int i = 0; i < cardDestinations.Count; i++) flights.Add(MoveCardToEndPosition(cardDestinations[i].card, i));
        IEnumerable<KDRCard> others = cards.Except(cardDestinations.Select(place => place.card));
        flights.AddRange(others.Select(card => FlyOut(card, delay: 0)));
    }

    private CardFlight FlyOut(KDRCard card, float delay) =>
        new(card, deck, new(Outside, DepthOfOthers), delay, LeavingSeconds) { KeepsPose = true };
}
