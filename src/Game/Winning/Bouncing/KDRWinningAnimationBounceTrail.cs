/*
 * Throws the cards one by one from their piles and lets a camera keep pictures of their flight.
 * Initialize chooses piles and cards and must run before StartSequence, which works out places and
 * speeds. DoUpdate first gathers the cards, then moves those in flight and pops new ones. Cards,
 * projectiles and ways share one order, so an index means the same card in each. The show ends in
 * Cleanup, when the last card has left or when it is cancelled.
 */
namespace Game.Winning;

/// <summary>The cards spring from their piles and bounce out of the window, and each leaves a trail of pictures of itself.</summary>
public sealed class KDRWinningAnimationBounceTrail(KDRWinningAnimationBounceTrail.BounceTrailMode curMode) : KDRWinningAnimationBase
{
    /// <summary>
    /// 52 cards need 51 pauses, 6.63 s, so the last one springs about 7 s after the start, within
    /// both durations.
    /// </summary>
    private const float TIME_BETWEEN_PROJECTILES = 0.13f, TIME_BETWEEN_SNAPSHOTS = 0.04f;
    private const float DURATION_SPLIT = 9, DURATION_FOUNDATION = 12, GatheringSeconds = 0.3f;
    private const int MostCards = KDRDeck.NUM_CARDS_IN_STANDARD_DECK; // the trails of more would hide each other

    // in heights and widths of the window
    private const float GRAVITY_HEIGHT_MODIFIER = 3, VELOCITY_X_MODIFIER = 5 / 6f, SlowestSideways = 1 / 6f, NearSide = 1 / 8f;

    private readonly List<Projectile> activeProjectiles = [];
    private Projectile[] allProjectiles = [];
    private KDRCard[][] piles = [];
    private (Vector3 From, Vector3 To)[] ways = []; // of the cards, to the places from which they spring
    private KDRWinningAnimationBounceTrailCamera? trailCamera;
    private int numCardsPopped;
    private float timeUntilNextPop, runningSeconds;

    public enum BounceTrailMode
    {
        /// <summary>From where the piles are, downwards.</summary>
        NORMAL,

        /// <summary>From the middle, up and to both sides, like a fountain.</summary>
        SPLIT,
    }

    /// <summary>
    /// Whether the piles on the table can be used as they lie; otherwise SuitPiles makes them from
    /// the deck. A missing deal counts as no event level.
    /// </summary>
    private bool HasFullPiles => table.foundations.Count > 0 && !isDisplayingPreview && Logic.currDealBase is not { IsEventLevel: true };

    protected override float ChooseCardScale() => 0.6f;

    public override void Initialize(ShowTable table)
    {
        base.Initialize(table);
        piles = HasFullPiles ? [.. table.foundations.Select(pile => pile.cards.ToArray())] : SuitPiles.Of(deck);
        UseCards(SuitPiles.FromTheTop(piles).Take(MostCards));
    }

    public override void StartSequence(Action? onComplete)
    {
        // A second start while the cards fly is ignored, together with its callback.
        if (isRunning) return;
        base.StartSequence(onComplete);
        isRunning = true;
        FlipAllCardsToFront();
        Vector3[] lying = [.. cards.Select(card => card.LocalPosition)];
        if (!HasFullPiles) SuitPiles.Lay(piles, table);
        if (curMode == BounceTrailMode.SPLIT && piles.Length % 2 == 0) LayInV();
        // The speeds depend on where a card stands, so they are worked out while the cards lie in
        // their piles. Only after the ways are noted too does Gather(0) put the cards back where
        // they were seen last.
        allProjectiles = [.. cards.Select(card => new Projectile(card, new(GetXVelocityForCard(card), GetYVelocityForCard())))];
        ways = [.. cards.Select((card, i) => (lying[i], card.LocalPosition))];
        Gather(share: 0);
        activeProjectiles.Capacity = cards.Count;
        trailCamera = deck.Parent!.Add(new KDRWinningAnimationBounceTrailCamera(TIME_BETWEEN_SNAPSHOTS));
        StartAnimationTimer(GetDuration());
    }

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        if (!isRunning) return;
        if (runningSeconds < GatheringSeconds)
        {
            // The share stops at 1, so that a long frame can't carry a card past its pile: 0.29 s
            // and 0.02 s more give 1, not 1.03.
            Gather(Math.Min(1, (runningSeconds += timeVals.deltaGameTime) / GatheringSeconds));
            return;
        }
        // Backwards, because RemoveAt moves up only the projectiles that have had their turn.
        for (int i = activeProjectiles.Count - 1; i >= 0; i--)
        {
            activeProjectiles[i].BounceAway(timeVals.deltaGameTime, GRAVITY_HEIGHT_MODIFIER * screenRect.Height, table.InSight.Bottom);
            var card = (KDRCard)activeProjectiles[i].Node;
            // Only the sides count: a card that is merely too high or too low is still in flight.
            if (card.WorldPosition.X >= table.OutOfSight.Left && card.WorldPosition.X <= table.OutOfSight.Right) continue;
            card.SetVisibility(false, alsoSetShadowVisibility: true);
            activeProjectiles.RemoveAt(i);
        }
        // What is left of the time is carried over, so slow frames don't thin out the stream. With
        // 0.03 s to wait, a frame of 0.3 s pops three cards and leaves 0.12 s.
        for (timeUntilNextPop -= timeVals.deltaGameTime; timeUntilNextPop <= 0 && numCardsPopped < cards.Count;) Pop();
        if (numCardsPopped == cards.Count && activeProjectiles.Count == 0) Cleanup(performCallback: true);
    }

    public override void CancelSequence(bool performCallback, bool immediate) => Cleanup(performCallback);

    public override float GetDuration() => curMode == BounceTrailMode.SPLIT ? DURATION_SPLIT : DURATION_FOUNDATION;

    protected override void Cleanup(bool performCallback)
    {
        // the trails are still there, and would vanish all at once
        if (performCallback) KDRUIManager.instance!.FadeFromPresentPicture(Motion.PanelOut);
        // Null if the show is cancelled before it has started.
        trailCamera?.DestroyNow();
        ReorderZValues(ascending: true);
        base.Cleanup(performCallback);
    }

    private void Gather(float share)
    {
        ResizeCards(share);
        for (int i = 0; i < cards.Count; i++) cards[i].LocalPosition = Vector3.Lerp(ways[i].From, ways[i].To, share);
    }

    private void Pop()
    {
        KDRCard card = cards[numCardsPopped];
        // Each card gets a depth of its own by its turn, one offset further than the card before.
        card.LocalPosition = card.LocalPosition with { Z = -SuitPiles.CARD_Z_OFFSET * numCardsPopped };
        KDRWinningAnimationBounceTrailCamera.AddTrackingItem(card);
        activeProjectiles.Add(allProjectiles[numCardsPopped++]);
        timeUntilNextPop += TIME_BETWEEN_PROJECTILES;
    }

    private void LayInV()
    {
        // Piles go in pairs, right and left of the middle, each pair one card height above the
        // last. In card sizes, four piles stand at (0.5, -0.5), (-0.5, -0.5), (1, 0.5) and (-1,
        // 0.5). An odd pile would have no partner, so StartSequence asks for an even number.
        for (int i = 0; i < piles.Length; i++)
        {
            int pair = i / 2, side = i % 2 == 0 ? 1 : -1;
            Vector2 place = cardRect.Size * new Vector2(side * (pair + 1) / 2f, (1 - piles.Length / 2) / 2f + pair);
            foreach (KDRCard card in piles[i]) card.LocalPosition = new(place, card.LocalPosition.Z);
        }
    }

    /// <summary>A card near one side is thrown towards the other, and none so slowly that it stays.</summary>
    private float GetXVelocityForCard(KDRCard card)
    {
        float x = card.WorldPosition.X, slowest = SlowestSideways * screenRect.Width, near = NearSide * screenRect.Width;
        if (curMode == BounceTrailMode.SPLIT) return x < screenRect.Centre.X ? -slowest : slowest;
        float left = (screenRect.Left - x) * VELOCITY_X_MODIFIER, right = (screenRect.Right - x) * VELOCITY_X_MODIFIER;
        // With a window from -6 to 6, a card at -5.5 is within 1.5 of the left side, so it gets
        // 1.5 to 9.6, always to the right. One in the middle gets -5 to 5.
        float velocity = Between(left > -near ? near : left, right < near ? -near : right);
        // Keeps the direction and raises only the speed: in that window a draw of -0.4 becomes -2.
        return float.CopySign(Math.Max(Math.Abs(velocity), slowest), velocity);
    }

    /// <summary>
    /// Up by half to one window height a second for the fountain, else down by a quarter to a half.
    /// </summary>
    private float GetYVelocityForCard() => screenRect.Height * (curMode == BounceTrailMode.SPLIT ? Between(0.5f, 1) : -Between(0.25f, 0.5f));
}
