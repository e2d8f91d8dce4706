namespace Game.CardGame;

// Copies of cards lie over the real ones, or travel to where those could go.
public abstract partial class KDRHintManager
{
    private const float HINT_CARD_Z = 5; // in front of all stacks

    private readonly Stack<KDRHintCard> pooledHintCards = [];
    private readonly List<KDRHintCard> activeHintCards = [];

    /// <summary>The cards have other pictures.</summary>
    public void UpdateHintCardVisuals()
    {
        foreach (KDRHintCard card in activeHintCards) card.ShowPictures(gameLogicBase.playfieldBase.cardLoader);
    }

    /// <param name="order">Counts the cards of a run from the lowest one.</param>
    protected KDRHintCard FetchHintCard(KDRCard source, int order = 0)
    {
        KDRPlayfield table = gameLogicBase.playfieldBase;
        if (!pooledHintCards.TryPop(out KDRHintCard? card)) card = table.Add(new KDRHintCard());
        card.Active = true;
        card.Imitate(source, table.cardLoader, order, HINT_CARD_Z);
        activeHintCards.Add(card);
        return card;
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
        new(factor => card.GlowStrength = fadesOut ? 1 - factor : factor, seconds, delay, TweenEasing.IOSEaseInOut);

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
