namespace Game.Spider;

/// <summary>What touches mean in Spider: a tap on the stock deals a row, a tap on a card sends it to its best place, and a
/// dragged run goes to the column that it covers most.</summary>
public sealed partial class SpiderInputManager(SpiderGameLogic gameLogic) : KDRTouchInputManager
{
    public static SpiderInputManager? gameInstance => instance as SpiderInputManager;

    protected override KDRGameLogic gameLogicBase => gameLogic;

    private static SpiderUserSettings Settings => SpiderGameManager.AsGM!.gameSettings;

    public override Rect GetUntouchableHeaderRect()
    {
        Vector2 canvas = ScreenFit.CanvasSize;
        return Rect.FromEdges(0, canvas.Y - KDRUIManager.safeAreaTopOffset - TableEdges.Current.HeaderHeight, canvas.X, canvas.Y);
    }

    public override Rect GetUntouchableFooterRect() => new(0, 0, ScreenFit.CanvasSize.X, KDRUIManager.instance!.GetBottomBarHeight());

    protected override KDRTapToMoveOption GetCurrTapToMoveOption() => Settings.tapToMoveOption;

    protected override bool IsCardDraggingEnabled() => Settings.cardDraggingEnabled;

    /// <summary>Wherever the stock or a foundation is touched, its top card is meant. Cards on their way there don't cover the columns.</summary>
    protected override KDRCard? GetCardHit(List<KDRCard> cardsFrontFirst)
    {
        if (gameLogic.isPlayfieldLocked) return null;
        KDRCard? touched = cardsFrontFirst.Find(card => card.myStack is SpiderTableauCardStack
            || card.myStack is SpiderStockCardStack or SpiderFoundationCardStack && !card.HasTakenOff());
        return touched?.myStack is SpiderTableauCardStack ? touched : touched?.myStack?.GetTopCard();
    }

    protected override bool IsLegalTouchEnd(KDRCard? curCard, KDRCard? startCard) =>
        startCard is not null && curCard?.myStack is not (null or SpiderFoundationCardStack) && !gameLogic.isPlayfieldLocked;

    protected override void OnCardsTapped(KDRTouchCardGroup group)
    {
        if (group.sourceStack is SpiderStockCardStack) TapStock();
        else if (group.sourceStack is SpiderTableauCardStack column) TapColumn(column, group);
    }

    protected override void OnCardsDragStarted(KDRTouchCardGroup group)
    {
        base.OnCardsDragStarted(group);
        gameLogic.hintManager.CancelHints();
    }

    protected override void OnCardsDragEnded(KDRTouchCardGroup group)
    {
        if (GetOverlappingCardStacksList(group).FirstOrDefault(stack => gameLogic.debugAllowAllMoves || stack.CanAdd(group)) is { } target)
            Move(group, target);
        else MoveCardGroupToDestStack(group, group.sourceStack!);
    }

    protected override void OnAttemptMoveSelectedCardGroup(KDRTouchCardGroup group, KDRCardStack destStack)
    {
        if (group.sourceStack!.CanRemove(group) && destStack.CanAdd(group)) Move(group, destStack);
    }

    private void Move(KDRTouchCardGroup group, KDRCardStack target) =>
        gameLogic.HandleMoveMade(new(group.sourceStack!, target, group.cards.Count, gameLogic.gameplayTime));

    private void TapStock()
    {
        if (gameLogic.CanPerformMiniDeal())
        {
            gameLogic.LogMiniDeal();
            gameLogic.PerformMiniDeal();
        }
        else gameLogic.hintManager.ShowUnrestrictedMovesMessage();
    }

    /// <summary>Cards that can't go anywhere shake; below the run at the top, a long column is pressed together instead.</summary>
    private void TapColumn(SpiderTableauCardStack column, KDRTouchCardGroup group)
    {
        KDRCard card = group.GetBottomCard()!;
        if (column.CanRemove(card) && gameLogic.hintManager.GetBestMove(card) is { } move) gameLogic.HandleMoveMade(move);
        else if (card.sideShown == KDRCard.Side.Back) return;
        else if (column.CardIsInGroup(column.GetCardIndex(card)) || !column.CanManuallyScrunchRightNow()) gameLogic.ShakeCards(column, group.cards.Count);
        else playfield.ToggleTableauManualScrunch(column.stackIndex);
    }

    private new SpiderPlayfield playfield => gameLogic.playfield;
}
