/*
 * Drives winning animations beat by beat. StartSequence makes four glides for each card and begins
 * the first beat; DoUpdate then moves the glides on and calls OnPulse whenever a beat runs out,
 * and OnPulse counts up and lets the subclass set new goals in DoPulse. The last beat sends the
 * cards away, and when it is over Cleanup follows. A cancel that isn't immediate goes straight to
 * that last beat. Goals can be set only after StartSequence has made the glides.
 */
namespace Game.Winning;

/// <summary>Goes on in beats: each of them gives some cards a new goal. The last one sends them away.</summary>
public abstract class KDRWinningAnimationPulse : KDRWinningAnimationBase
{
    private const float ResizeSeconds = 0.5f, SwarmTilt = 40; // seconds and degrees

    private Dictionary<KDRCard, (CardGlide<Vector3> Position, CardGlide<Vector3> Scale, CardGlide<Quaternion> Rotation, CardGlide<Color> Color)> glidesOfCards = [];
    private CardGlide[] glides = [];
    private float untilPulse;
    /// <summary>
    /// Stays true through the last beat, when isRunning is already false, so that DoUpdate still
    /// moves the cards that leave.
    /// </summary>
    private bool isBeating;

    /// <summary>Cards that are cut short jump to their goals.</summary>
    protected bool fastForwardTweenersOnCancel { get; init; }

    /// <summary>The one that began last, counted from 1.</summary>
    protected int currentPulse { get; private set; }

    protected abstract int pulseCount { get; }

    /// <summary>Of the current pulse, in seconds.</summary>
    protected abstract float pulseDuration { get; }

    protected bool IsLastPulse => currentPulse >= pulseCount;

    public override void StartSequence(Action? onComplete)
    {
        if (isRunning) return;
        base.StartSequence(onComplete);
        isRunning = isBeating = true;
        FlipAllCardsToFront();
        // Must come before the first goal is set: the AnimateCard methods look their card up here,
        // and a card without an entry throws.
        glidesOfCards = cards.ToDictionary(card => card, card =>
            (CardGlide.OfPosition(card), CardGlide.OfScale(card), CardGlide.OfRotation(card), CardGlide.OfColor(card)));
        glides = [.. glidesOfCards.Values.SelectMany(all => new CardGlide[] { all.Position, all.Scale, all.Rotation, all.Color })];
        PositionCardsForStartSequence();
        foreach (KDRCard card in cardScale == 1 ? [] : cards)
            AnimateCardScale(card, card.GetNormalScale() * new Vector3(cardScale, cardScale, 1), ResizeSeconds, TweenEasing.IOSEaseInOut);
        currentPulse = 0;
        OnPulse();
    }

    /// <summary>A pulse falls between two frames, and there may be several in one.</summary>
    public override void DoUpdate(KDRTimeVals timeVals)
    {
        for (float left = timeVals.deltaGameTime; isBeating && left > 0;)
        {
            // No step goes past a beat, so new goals start from where the cards are at that very
            // moment. With 0.1 seconds left, beats of 0.125 and a frame of 0.3, the steps are 0.1,
            // 0.125 and 0.075.
            float step = Math.Min(left, untilPulse);
            foreach (CardGlide glide in glides) glide.Advance(step);
            left -= step;
            untilPulse -= step;
            if (untilPulse <= 0) OnPulse();
        }
    }

    public override void CancelSequence(bool performCallback, bool immediate)
    {
        foreach (CardGlide glide in glides) glide.End(fastForwardTweenersOnCancel);
        // During the last beat isRunning is false, so another cancel cleans up at once even if it
        // isn't immediate.
        if (immediate || !isRunning)
        {
            Cleanup(performCallback);
            return;
        }
        // One short of the last, because OnPulse counts up first: with 4 pulses this gives 3, and
        // beat 4 begins.
        currentPulse = pulseCount - 1;
        OnPulse();
    }

    /// <summary>
    /// Takes the current pulse's length for all of them; a subclass whose beats differ can override
    /// it.
    /// </summary>
    public override float GetDuration() => pulseDuration * pulseCount;

    protected virtual void PositionCardsForStartSequence() { }

    protected abstract void DoPulse();

    /// <summary>Each card goes anywhere on the table, but no two to the same part of it: so there are neither heaps nor holes.</summary>
    protected void Swarm()
    {
        Rect room = table.InSight;
        // Splits the table into nearly square parts, at least one for each card. 52 cards in a
        // room of 16 to 9 give 10 columns and 6 rows; part 37 is then column 7, row 3, and its
        // card lands at a random point in there.
        int columns = Math.Max(1, (int)MathF.Round(MathF.Sqrt(cards.Count * room.Width / room.Height))), rows = (cards.Count + columns - 1) / columns;
        int[] parts = [.. Enumerable.Range(0, cards.Count)];
        Random.Shuffle(parts);
        for (int i = 0; i < cards.Count; i++)
        {
            Vector2 part = new(parts[i] % columns + Random.NextSingle(), parts[i] / columns + Random.NextSingle());
            AnimateCardPosition(cards[i], room.Min + part / new Vector2(columns, rows) * room.Size, pulseDuration, TweenEasing.IOSEaseInOut);
            AnimateCardAngle(cards[i], Between(-SwarmTilt, SwarmTilt), pulseDuration, TweenEasing.IOSEaseInOut);
        }
    }

    /// <summary>The card keeps its depth.</summary>
    protected void AnimateCardPosition(KDRCard card, Vector2 place, float duration, TweenEasing easing, bool fastForwardPreviousTweener = false) =>
        AnimateCardPosition(card, new Vector3(place, card.LocalPosition.Z), duration, easing, fastForwardPreviousTweener);

    protected void AnimateCardPosition(KDRCard card, Vector3 place, float duration, TweenEasing easing, bool fastForwardPreviousTweener = false) =>
        glidesOfCards[card].Position.Start(place, duration, easing, fastForwardPreviousTweener);

    protected void AnimateCardScale(KDRCard card, Vector3 scale, float duration, TweenEasing easing, bool fastForwardPreviousTweener = false) =>
        glidesOfCards[card].Scale.Start(scale, duration, easing, fastForwardPreviousTweener);

    /// <param name="angle">In degrees, anticlockwise.</param>
    protected void AnimateCardAngle(KDRCard card, float angle, float duration, TweenEasing easing) =>
        glidesOfCards[card].Rotation.Start(Angles.FromEuler(new(0, 0, angle)), duration, easing, fastForwardPrevious: false);

    protected void AnimateCardVertexColor(KDRCard card, Color color, float duration, TweenEasing easing, bool fastForwardPreviousTweener = false) =>
        glidesOfCards[card].Color.Start(color, duration, easing, fastForwardPreviousTweener);

    protected override void Cleanup(bool performCallback)
    {
        // Ends the loop in DoUpdate, even in the middle of a frame.
        isBeating = false;
        base.Cleanup(performCallback);
    }

    private void OnPulse()
    {
        if (++currentPulse > pulseCount)
        {
            // A show that runs to its end takes the same way out as a cancelled one, so overrides
            // of CancelSequence run here, too.
            CancelSequence(performCallback: true, immediate: true);
            return;
        }
        isRunning = !IsLastPulse;
        DoPulse();
        // Read after the count has gone up, since subclasses give the last beat a length of its
        // own.
        untilPulse = pulseDuration;
    }
}
