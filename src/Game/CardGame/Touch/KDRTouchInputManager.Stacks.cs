namespace Game.CardGame;

// Which card lies under the pointer, and which stack under the dragged cards.
public abstract partial class KDRTouchInputManager
{
    private const float ReturnSeconds = 0.25f;

    private readonly record struct KDRCardStackIntersection(KDRCardStack cardStack, float area);

    /// <summary>The card that a touch on this card means; null when it can't be touched.</summary>
    protected abstract KDRCard? GetCardHit(KDRCard touched);

    /// <summary>The stacks under the dragged cards, the one that they cover most first.</summary>
    protected IEnumerable<KDRCardStack> GetOverlappingCardStacksList(KDRTouchCardGroup group)
    {
        Rect dragged = group.GetHitRect();
        return playfield.allStacks
            .Where(stack => stack != group.sourceStack)
            .Select(stack => new KDRCardStackIntersection(stack, stack.GetHitRect().Intersect(dragged).Area()))
            .Where(overlap => overlap.area > 0)
            .OrderByDescending(overlap => overlap.area)
            .Select(overlap => overlap.cardStack);
    }

    /// <summary>The cards fly back to where they were taken.</summary>
    protected static void ReturnCards(KDRTouchCardGroup group)
    {
        foreach (KDRCard card in group.cards)
        {
            Vector3 slot = card.GetLocalPositionAfterAnimationCompletes();
            card.Fly(new KDRPositionTweener(card.LocalPosition, slot with { Z = card.LocalPosition.Z }, card, tweenInWorldSpace: false,
                ReturnSeconds, easing: TweenEasing.QuadOut, onComplete: () => card.LocalPosition = slot));
        }
    }

    private KDRCard? GetCardHitByTouch(Vector2 point)
    {
        KDRCard? nearest = null;
        foreach (KDRCard card in playfield.deck.myCards)
        {
            if (!card.IsTouchable() || !card.Contains(point) || nearest?.WorldPosition.Z <= card.WorldPosition.Z) continue;
            if (GetCardHit(card) is not null) nearest = card;
        }
        return nearest is null ? null : GetCardHit(nearest);
    }

    /// <summary>The card and all that lie on it.</summary>
    private static KDRTouchCardGroup? CreateCardGroupForCardTouched(KDRCard? card) =>
        card?.myStack is { } stack ? new(stack.cards.Skip(stack.GetCardIndex(card))) : null;
}
