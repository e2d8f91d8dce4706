namespace Game.CardGame;

// Where cards go, for games that need no record of their moves; others override the three gestures.
public abstract partial class KDRTouchInputManager
{
    private readonly record struct KDRCardStackIntersection(KDRCardStack cardStack, float area);

    /// <summary>The stacks under the dragged cards, the one that they cover most first.</summary>
    public IEnumerable<KDRCardStack> GetOverlappingCardStacksList(KDRTouchCardGroup group)
    {
        Rect dragged = group.GetHitRect();
        return playfield.allStacks
            .Where(stack => stack != group.sourceStack)
            .Select(stack => new KDRCardStackIntersection(stack, stack.GetHitRect().Intersect(dragged).Area()))
            .Where(overlap => overlap.area > 0)
            .OrderByDescending(overlap => overlap.area)
            .Select(overlap => overlap.cardStack);
    }

    /// <summary>The cards belong to the stack at once, and fly after it. With their own stack they go back to their places.</summary>
    public void MoveCardGroupToDestStack(KDRTouchCardGroup group, KDRCardStack destStack)
    {
        bool isReturning = group.sourceStack is not { } source || source == destStack || !destStack.CanAdd(group);
        if (!isReturning)
        {
            group.sourceStack!.RemoveAlways(group);
            destStack.AddAlways(group);
        }
        KDRGameManagerBase game = KDRGameManagerBase.instance!;
        foreach (KDRCard card in group.cards)
        {
            Vector3 aboveSlot = card.GetLocalPositionAfterAnimationCompletes() with { Z = card.LocalPosition.Z };
            card.Fly(new KDRPositionTweener(card.LocalPosition, aboveSlot, card, tweenInWorldSpace: false,
                game.cardDragTweeningDuration, easing: game.cardDragTweeningMethod), isReturning);
        }
    }

    /// <summary>The cards go to the stack that takes them and that they cover most, or back.</summary>
    protected virtual void OnCardsDragEnded(KDRTouchCardGroup group) =>
        MoveCardGroupToDestStack(group, GetOverlappingCardStacksList(group).FirstOrDefault(stack => stack.CanAdd(group)) ?? group.sourceStack!);

    /// <summary>A tap that shall do something by itself: the cards go to the first stack that takes them.</summary>
    protected virtual void OnCardsTapped(KDRTouchCardGroup group)
    {
        if (group.sourceStack!.CanRemove(group) && gameLogicBase.eventLevel?.Goal?.AttemptOverrideTapToMoveLogic(gameLogicBase, group) == true) return;
        if (Array.Find(playfield.allStacks, stack => stack != group.sourceStack && stack.CanAdd(group)) is { } target) SendCards(group, target);
    }

    protected virtual void OnAttemptMoveSelectedCardGroup(KDRTouchCardGroup group, KDRCardStack destStack) => SendCards(group, destStack);

    private void SendCards(KDRTouchCardGroup group, KDRCardStack target)
    {
        if (!group.sourceStack!.CanRemove(group) || !target.CanAdd(group)) return;
        BringCardGroupToFront(group);
        MoveCardGroupToDestStack(group, target);
    }
}
