namespace Game.Winning;

/// <summary>The eight runs become a spider, which grows out of the middle, stretches its legs and walks down out of the window.</summary>
public sealed class KDRWinningAnimationSpider : KDRWinningAnimationBase
{
    /// <summary>Its name in the collection.</summary>
    public const string Name = "KDR_WA_Spider";

    private const float SPIDER_BODY_FORM_TIME = 0.75f, SPIDER_LEG_GROWTH_TIME = 1.1f, SPIDER_LEG_WALKING_TIME = 5;
    private const int SPIDER_SUPPORTED_FOUNDATIONS = 8, NUM_CARDS_IN_SUIT = 13;
    private const float WidthInCards = 11.6f, HeightInCards = 5.2f, HeightAboveRoots = 0.75f;

    private SpiderLeg[] spiderLegs = [];
    private float elapsedTime;

    public override void Initialize(ShowTable table)
    {
        base.Initialize(table);
        UseCards(deck.myCards);
        spiderLegs = [.. BuildCardList().Select((suit, i) => new SpiderLeg(i, suit, cardRect.Size, cardScale, playfieldRect.Top - HeightAboveRoots * cardRect.Height))];
    }

    protected override bool StartsFromPiles => false;

    /// <summary>For the window's height. Under a time limit it hurries, or it would vanish on its way.</summary>
    private float WalkingSeconds => IsLimited ? timeLimit - SPIDER_BODY_FORM_TIME - SPIDER_LEG_GROWTH_TIME : SPIDER_LEG_WALKING_TIME;

    /// <summary>All of it is seen before it walks.</summary>
    protected override float ChooseCardScale() =>
        Math.Min(1, Math.Min(playfieldRect.Width / (WidthInCards * cardRect.Width), playfieldRect.Height / (HeightInCards * cardRect.Height)));

    public override void StartSequence(Action? onComplete)
    {
        if (isRunning) return;
        base.StartSequence(onComplete);
        (isRunning, elapsedTime) = (true, 0);
        SetAllCardsVisibility(true, shadowVisible: true);
        FlipAllCardsToFront();
        // out of sight, until the legs grow
        foreach (KDRCard card in cards) card.LocalPosition = new(screenRect.Width + cardRect.Width / 2, 0, 1);
    }

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        if (!isRunning) return;
        elapsedTime += timeVals.deltaGameTime;
        float growth = (elapsedTime - SPIDER_BODY_FORM_TIME) / SPIDER_LEG_GROWTH_TIME;
        float walkingTime = elapsedTime - SPIDER_BODY_FORM_TIME - SPIDER_LEG_GROWTH_TIME; // from 0 on: it sets out with stretched legs
        float walked = screenRect.Height * walkingTime / WalkingSeconds;
        foreach (SpiderLeg leg in spiderLegs)
        {
            if (growth < 0) leg.Form(elapsedTime / SPIDER_BODY_FORM_TIME);
            else if (growth < 1) leg.Stand(walked: 0, growth);
            else leg.Stand(walked, leg.GetLegPercentage(walkingTime / SPIDER_LEG_WALKING_TIME));
        }
        if (walked > playfieldRect.Top - screenRect.Bottom) CancelSequence(performCallback: true, immediate: true);
    }

    public override void CancelSequence(bool performCallback, bool immediate) => Cleanup(performCallback);

    public override float GetDuration() => SPIDER_BODY_FORM_TIME + SPIDER_LEG_GROWTH_TIME + SPIDER_LEG_WALKING_TIME;

    /// <summary>The completed runs, and where there are fewer than eight, the other cards in the deck's order.</summary>
    private IEnumerable<KDRCard[]> BuildCardList()
    {
        KDRCard[][] runs = [.. table.foundations.Where(pile => pile.cards.Count == NUM_CARDS_IN_SUIT).Select(pile => pile.cards.ToArray())];
        return runs.Concat(cards.Except(runs.SelectMany(run => run)).Chunk(NUM_CARDS_IN_SUIT))
            .Where(suit => suit.Length >= 2).Take(SPIDER_SUPPORTED_FOUNDATIONS);
    }
}
