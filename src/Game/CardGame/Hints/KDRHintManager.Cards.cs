namespace Game.CardGame;

// Copies of cards lie over the real ones, or travel to where those could go.
public abstract partial class KDRHintManager
{
    private const float HINT_CARD_Z = 5, LowHintCardZ = 7; // in front of all stacks
    private const float HINT_CARDS_Z_ORDER_OFFSET = 0.1f;
    private const float ShadowOverGlow = 0.4f; // a full one would dull the frame

    private readonly Stack<KDRHintCard> pooledHintCards = [];
    private readonly List<KDRHintCard> activeHintCards = [];

    private KDRCardLoader cardLoader => gameLogicBase.playfieldBase.cardLoader;

    /// <summary>The cards have other pictures.</summary>
    public virtual void UpdateHintCardVisuals()
    {
        foreach (KDRHintCard card in activeHintCards) card.ShowPictures(cardLoader);
        foreach (KDRHintCardGlow glow in highlightedCards.Values) cardLoader.SetGlowImage(glow);
    }

    /// <summary>A copy that lies where the card rests.</summary>
    /// <param name="order">Counts the cards of a run from the lowest one. Lower ones lie deeper, but the glow lies behind all.</param>
    /// <param name="isLow">Lies below all other copies, so that those can travel over it.</param>
    protected virtual KDRHintCard FetchHintCard(KDRCard source, int order = 0, bool isLow = false)
    {
        if (pooledHintCards.TryPop(out KDRHintCard? card)) card.Imitate(source);
        else card = KDRHintCard.CreateHintCardFromSource(source);
        PrepareHintCard(card, source, order, isLow ? LowHintCardZ : HINT_CARD_Z);
        activeHintCards.Add(card);
        return card;
    }

    protected virtual void PrepareHintCard(KDRHintCard card, KDRCard source, int order, float depth)
    {
        (card.Active, card.NextOfRun) = (true, null);
        card.SetVisibility(true, alsoSetShadowVisibility: false);
        card.SetShadowVisibility(false); // the card below has one already
        card.SetShadowVertColor(Color.White.Fade(ShadowOverGlow));
        card.LocalPosition = source.GetLocalPositionAfterAnimationCompletes() with { Z = depth - order * HINT_CARDS_Z_ORDER_OFFSET };
        float behind = (order + 0.5f) * HINT_CARDS_Z_ORDER_OFFSET;
        card.hintGlow.LocalPosition = new(0, 0, card.sideShown == KDRCard.Side.Front ? behind : -behind);
        card.hintGlow.Strength = 0;
        cardLoader.SetGlowImage(card.hintGlow);
    }

    protected void FadeCardIn(KDRHintCard card, float seconds) => StartHintTweener(GlowTweener(card, seconds, 0, fadesOut: false));

    protected void FadeCardOut(KDRHintCard card, float seconds, float delay)
    {
        var fade = new KDRVertexColorTweener(Color.White, Color.White.Fade(0), card.Mesh!, seconds, delay, TweenEasing.IOSEaseInOut);
        fade.onTweenBegan += () => card.SetShadowVisibility(false); // all cards share it, so it can't fade
        StartHintTweener(fade);
        StartHintTweener(GlowTweener(card, seconds, delay, fadesOut: true));
    }

    /// <summary>The glow comes and goes until the time is over.</summary>
    protected void FadeCardGlowInAndOut(KDRHintCard card, float seconds, float delay, float runtimeLimit)
    {
        KDRTweenerBase pulse = GlowTweener(card, seconds, delay, fadesOut: false);
        pulse.style = PlayStyle.PingPong;
        pulse.runtimeLimit = runtimeLimit;
        pulse.blockFrameRateLimiter = false; // a resting table may go slowly
        StartHintTweener(pulse);
    }

    /// <summary>The card travels above the table, as if a hand held it.</summary>
    protected void MoveCardToDestination(KDRHintCard card, Vector2 destination, float seconds, float delay)
    {
        var flight = new KDRPositionTweener(card.LocalPosition, new(destination, card.LocalPosition.Z), card,
            tweenInWorldSpace: false, seconds, delay, TweenEasing.IOSEaseInOut);
        flight.onTweenBegan += () =>
        {
            card.SetShadowVisibility(true);
            card.Lift();
        };
        StartHintTweener(flight);
    }

    private static KDRGenericTweener GlowTweener(KDRHintCard card, float seconds, float delay, bool fadesOut) =>
        new(factor => card.hintGlow.Strength = fadesOut ? 1 - factor : factor, seconds, delay, TweenEasing.IOSEaseInOut);

    private void ReturnHintCards()
    {
        foreach (KDRHintCard card in activeHintCards)
        {
            card.Active = false;
            pooledHintCards.Push(card);
        }
        activeHintCards.Clear();
    }
}
