namespace Game.CardGame;

// A tap moves a card at once, or chooses it for the next tap, as the player likes it.
public abstract partial class KDRTouchInputManager
{
    private KDRTouchCardGroup? selectedCardGroup;
    private KDRCard? lastCardTouched;
    private Pointer.Moment? lastCardTouchedAt;

    protected virtual KDRTapToMoveOption GetCurrTapToMoveOption() => KDRTapToMoveOption.Auto;

    /// <summary>A second tap on a top card; true when that moved it.</summary>
    protected virtual bool OnDoubleTapToFoundation(KDRCard card) => false;

    /// <summary>A tap where a stack shows no card: on an empty stock, or anywhere when taps move cards by themselves.</summary>
    protected virtual void OnEmptyStackTapped(KDRCardStack stack) { }

    /// <summary>A tap on the bare table.</summary>
    protected virtual void OnTouchEndedOnPlayfield(Vector2 worldPoint) { }

    /// <summary>The pointer was moved over the bare table.</summary>
    protected virtual void OnDragEndedOnPlayfield(Vector2 startScreenPoint, Vector2 endScreenPoint) { }

    protected virtual bool IsLegalTouchEnd(KDRCard? curCard, KDRCard? startCard) => curCard is not null && curCard == startCard;

    private void EndTap(Vector2 point, KDRTouchCardGroup group)
    {
        KDRCard? card = GetCardHitByTouch(point);
        if (!IsLegalTouchEnd(card, currTouchStartCardHit) || IsRestOfDoubleClick()) return;

        if (ActsAtOnce(group.sourceStack!))
        {
            OnCardsTapped(group);
            ClearSelectedCardGroup();
        }
        else if (IsDoubleTap(card!) && OnDoubleTapToFoundation(card!)) ClearSelectedCardGroup();
        else if (GetCurrTapToMoveOption() == KDRTapToMoveOption.On) TapToSelect(group);

        if (card!.sideShown == KDRCard.Side.Front) (lastCardTouched, lastCardTouchedAt) = (card, Stage.Pointer.LastPress);
    }

    private void EndTouchWithoutCards(Vector2 screenPoint)
    {
        Vector2 point = Stage.ScreenToWorld(screenPoint);
        if (touchingEmptyStack is { } stack)
        {
            if (stack.GetHitRect().Contains(point)) TapEmptyStack(stack);
        }
        else if (hasTouchBegunOnTable && !KDRUIManager.instance!.IsScreenPointBlockedByUI(screenPoint))
        {
            if (HasLeftItsPlace(screenPoint)) OnDragEndedOnPlayfield(currTouchStartPos, screenPoint);
            else if (!IsRestOfDoubleClick()) OnTouchEndedOnPlayfield(point);
        }
        touchingEmptyStack = null;
        ClearSelectedCardGroup();
    }

    private void TapEmptyStack(KDRCardStack stack)
    {
        if (ActsAtOnce(stack)) OnEmptyStackTapped(stack);
        else if (GetCurrTapToMoveOption() == KDRTapToMoveOption.On && selectedCardGroup is { } selected) OnAttemptMoveSelectedCardGroup(selected, stack);
    }

    private bool ActsAtOnce(KDRCardStack tapped) =>
        tapped.type == KDRCardStack.StackType.STOCK || GetCurrTapToMoveOption() == KDRTapToMoveOption.Auto;

    private bool IsDoubleTap(KDRCard card) =>
        card == lastCardTouched && card == card.myStack?.GetTopCard() && Stage.Pointer.Repeats(lastCardTouchedAt);

    /// <summary>The first click of a double click has sent a card away: the second one doesn't mean the card that lay below,
    /// nor the bare table. The card can be dragged at once.</summary>
    private bool IsRestOfDoubleClick() => lastCardTouched != currTouchStartCardHit && Stage.Pointer.Repeats(lastCardTouchedAt);

    /// <summary>The first tap chooses cards, the second one the stack to which they go.</summary>
    private void TapToSelect(KDRTouchCardGroup tapped)
    {
        KDRTouchCardGroup? selected = selectedCardGroup;
        ClearSelectedCardGroup();
        if (selected is not null && selected.sourceStack != tapped.sourceStack) OnAttemptMoveSelectedCardGroup(selected, tapped.sourceStack!);
        else if (selected?.cards.Count != tapped.cards.Count) OnSelectCardGroup(tapped);
    }

    protected virtual void OnSelectCardGroup(KDRTouchCardGroup group)
    {
        if (!group.sourceStack!.CanRemove(group)) return;
        selectedCardGroup = group;
        foreach (KDRCard card in group.cards) card.SetSelected(true);
    }

    protected virtual void ClearSelectedCardGroup()
    {
        if (selectedCardGroup is null) return;
        foreach (KDRCard card in selectedCardGroup.cards) card.SetSelected(false);
        selectedCardGroup = null;
    }
}
