namespace Game.CardGame;

/// <summary>Turns the pointer into card gestures: a short touch is a tap, a longer way is a drag that the cards follow.
/// What a tap or a drop does, the derived class says.</summary>
public abstract partial class KDRTouchInputManager : KDRSingletonManagerBehaviour<KDRTouchInputManager>
{
    /// <summary>In inches.</summary>
    public const float DRAG_TAP_DIST_THRESHOLD = 0.0920245f;

    private bool isCurrTouchADrag;
    private bool isTouchValid; // an invalid touch is ignored until its release
    private bool hasTouchBegunOnTable; // and not on a button, a panel or a message, which may be gone at its end
    private Pointer.Moment? messageTouchedAt; // it leaves at the first half of a double click
    private Vector2 currTouchStartPos; // in pixels of the window
    private Vector3 lastWorldTouchPos;
    private KDRCard? currTouchStartCardHit;
    private KDRTouchCardGroup? touchingCardGroup;
    private KDRCardStack? touchingEmptyStack;

    protected abstract KDRGameLogic gameLogicBase { get; }

    protected KDRPlayfield playfield => gameLogicBase.playfieldBase;

    public bool IsTouchingCardGroup() => touchingCardGroup is not null;

    public bool IsTouchingCard(KDRCard card) => touchingCardGroup?.cards.Contains(card) == true;

    public bool IsDraggingCardGroup() => touchingCardGroup is not null && isCurrTouchADrag;

    /// <summary>In canvas units from the window's lower left corner. Touches don't ask: the hit test keeps them off the cards.</summary>
    public virtual Rect GetUntouchableHeaderRect() => default;

    /// <inheritdoc cref="GetUntouchableHeaderRect"/>
    public virtual Rect GetUntouchableFooterRect() => default;

    public override void DoFirstUpdate() => Stage.Resized += CancelTouchingCardGroup;

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        Pointer pointer = Stage.Pointer;
        switch (KDRAdManager.instance?.ShouldIgnoreInputBelowAd() == true ? PointerPhase.None : pointer.Phase)
        {
            case PointerPhase.Began:
                StartTouch(pointer.PressPosition);
                HoldTouch(pointer.Position);
                break;
            case PointerPhase.Held:
                HoldTouch(pointer.Position);
                break;
            case PointerPhase.Cancelled:
                BreakTouchOff();
                OnNoTouch();
                break;
            case PointerPhase.Ended:
                HoldTouch(pointer.Position); // a quick hand moves and lets go in one frame
                EndTouch(pointer.Position);
                OnNoTouch();
                break;
            default:
                OnNoTouch();
                break;
        }
    }

    /// <summary>Gives the held and the chosen cards up; dragged ones are at once back in their stack.</summary>
    public virtual void CancelTouchingCardGroup()
    {
        if (touchingCardGroup is { sourceStack: { } source } group && isCurrTouchADrag)
        {
            foreach (KDRCard card in group.cards)
            {
                card.CancelAllAnimations();
                card.LocalPosition = source.GetPositionForCard(card);
            }
        }
        touchingCardGroup = null;
        ClearSelectedCardGroup();
    }

    protected override void Destroying() => Stage.Resized -= CancelTouchingCardGroup;

    protected virtual bool IsCardDraggingEnabled() => true;

    protected virtual void OnCardsDragStarted(KDRTouchCardGroup group)
    {
        foreach (KDRCard card in group.cards) card.CancelAllAnimations(callOnComplete: true);
    }

    protected virtual void OnCardsDragMoved(KDRTouchCardGroup group) { }

    /// <summary>In every frame that ends without a touch.</summary>
    protected virtual void OnNoTouch() { }

    /// <summary>Cards on their way can't be caught.</summary>
    protected virtual bool CanCardsBeMoved(KDRTouchCardGroup group) => !group.cards.Exists(card => card.IsMoving());

    protected virtual void BringCardGroupToFront(KDRTouchCardGroup group) => gameLogicBase.BringCardGroupToFront(group);

    private void StartTouch(Vector2 screenPoint)
    {
        currTouchStartPos = screenPoint;
        isTouchValid = true;
        isCurrTouchADrag = false;
        touchingCardGroup = null; // whatever happened to the last touch
        touchingEmptyStack = null;
        currTouchStartCardHit = null;
        lastWorldTouchPos = ToTable(screenPoint);
        bool areCardsMeant = !KDRUIManager.instance!.IsScreenPointBlockedByUI(screenPoint) && !Stage.Pointer.RepeatsClick;
        bool isOnMessage = KDRUIManager.instance.IsMessageAt(screenPoint) || Stage.Pointer.Repeats(messageTouchedAt);
        messageTouchedAt = isOnMessage ? Stage.Pointer.LastPress : null;
        hasTouchBegunOnTable = areCardsMeant && !isOnMessage;
        if (gameLogicBase.CanCardsBeTouchedRightNow() && areCardsMeant) TakeCards(Stage.ScreenToWorld(screenPoint));
        gameLogicBase.OnTouchStarted();
    }

    private void TakeCards(Vector2 point)
    {
        currTouchStartCardHit = GetCardHitByTouch(point);
        touchingCardGroup = CreateCardGroupForCardTouched(currTouchStartCardHit);
        if (touchingCardGroup is null) touchingEmptyStack = Array.Find(playfield.allStacks, stack => stack.GetHitRect().Contains(point));
        else if (!CanCardsBeMoved(touchingCardGroup)) IgnoreTouch();
    }

    private void HoldTouch(Vector2 screenPoint)
    {
        KDRAdManager.instance?.OnTouchCheckCancelAdShowing();
        Vector3 point = ToTable(screenPoint);
        if (touchingCardGroup is { } group && isTouchValid)
        {
            if (!isCurrTouchADrag && HasLeftItsPlace(screenPoint)) StartDrag(group);
            if (isCurrTouchADrag)
            {
                group.MoveDraggedCards(point);
                OnCardsDragMoved(group);
            }
        }
        gameLogicBase.OnTouch();
        lastWorldTouchPos = point;
    }

    /// <summary>Further than a hand trembles.</summary>
    private bool HasLeftItsPlace(Vector2 screenPoint)
    {
        float threshold = IsCardDraggingEnabled() ? DRAG_TAP_DIST_THRESHOLD : 2 * DRAG_TAP_DIST_THRESHOLD;
        return KDRUtil.GetScreenVectorLengthInches(screenPoint - currTouchStartPos) > threshold;
    }

    private void StartDrag(KDRTouchCardGroup group)
    {
        if (!IsCardDraggingEnabled() || group.sourceStack is not { } source || !source.CanRemove(group))
        {
            IgnoreTouch();
            return;
        }
        isCurrTouchADrag = true;
        group.SetDragPositions(lastWorldTouchPos); // where the pointer was: so the cards don't jump
        OnCardsDragStarted(group);
        BringCardGroupToFront(group);
        ClearSelectedCardGroup();
    }

    private void EndTouch(Vector2 screenPoint)
    {
        bool wasValid = isTouchValid;
        isTouchValid = false;
        KDRTouchCardGroup? group = touchingCardGroup;
        if (!wasValid) return;
        if (group is null) EndTouchWithoutCards(screenPoint);
        else if (isCurrTouchADrag) OnCardsDragEnded(group);
        else EndTap(Stage.ScreenToWorld(screenPoint), group);
        touchingCardGroup = null;
        gameLogicBase.OnTouchEnded();
    }

    /// <summary>Nobody has let go, so nothing is dropped or tapped: dragged cards fly back.</summary>
    private void BreakTouchOff()
    {
        if (isCurrTouchADrag && touchingCardGroup is { sourceStack: { } source } group) MoveCardGroupToDestStack(group, source);
        IgnoreTouch();
        gameLogicBase.OnTouchEnded();
    }

    private void IgnoreTouch()
    {
        isTouchValid = false;
        touchingCardGroup = null;
        touchingEmptyStack = null;
    }

    private Vector3 ToTable(Vector2 screenPoint) => new(Stage.ScreenToWorld(screenPoint), 0);
}
