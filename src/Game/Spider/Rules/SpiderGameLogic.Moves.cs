namespace Game.Spider;

public partial class SpiderGameLogic
{
    /// <summary>The type of a record that opens a chain of others, which are undone with it in one step.</summary>
    public const int CHAINED_MOVE_TYPE = 1;

    private const float FRAME_LIMIT_CARD_PARTICLE_TIME = 1.75f; // until everything that a move sets off has come to rest

    /// <summary>No card can be touched while a row from the stock lands, or the card that completes a run: what follows from
    /// them must be recorded before the next move.</summary>
    public bool isPlayfieldLocked
    {
        get
        {
            bool hasDealtRow = FindLastAction()?.fromStackIdx == stock.stackIndex;
            return tableaus.Any(column => column.GetTopCard()?.IsChangingStack() == true && (hasDealtRow || SpiderRunIsPossible(column)));
        }
    }

    public override bool CanMoveBeMade(KDRMoveData move)
    {
        KDRCardStack? from = playfield.GetCardStackAtIndex(move.fromStackIdx), to = playfield.GetCardStackAtIndex(move.toStackIdx);
        if (from is null || to is null) return false;
        if (from == stock) return true;
        if (move.numCards <= 0)
        {
            KDRLogger.LogError("Logic is trying to move zero cards");
            return false;
        }
        KDRCard? lowest = from[from.cards.Count - move.numCards];
        return from is SpiderTableauCardStack && lowest is not null && (debugAllowAllMoves || from.CanRemove(lowest) && to.CanAdd(lowest));
    }

    /// <summary>Moves the cards at once; their pictures follow.</summary>
    /// <param name="fromTop">The top card goes first.</param>
    /// <param name="whenArrived">Called when the cards have landed.</param>
    /// <returns>The seconds until all are on their way.</returns>
    public float MoveCardsBetweenStacks(
        KDRCardStack from, KDRCardStack to, int numCards, bool fromTop, Action? whenArrived = null)
    {
        int firstIndex = from.cards.Count - numCards;
        List<KDRCard> moved = from.cards.GetRange(firstIndex, numCards);
        if (fromTop) moved.Reverse();
        foreach (KDRCard card in moved)
        {
            from.RemoveAlways(card, handleCardVisibility: false);
            to.AddAlways(card, handleCardVisibility: false);
            card.SetVisibility(true, alsoSetShadowVisibility: true);
        }
        if (to is SpiderTableauCardStack column) SpiderHintManager.SetSingleTableauGroup(column); // decides where the cards fly
        eFoundationTweenStyle style = ChooseFoundationTweenStyle();
        for (int i = 0; i < moved.Count; i++)
        {
            int originIndex = firstIndex + (fromTop ? numCards - 1 - i : i);
            AnimateCardMoveBetweenStacks(moved[i], originIndex, from, to, style, i == moved.Count - 1 ? Arrived : null);
        }
        bool followEachOther = to is SpiderFoundationCardStack && style is eFoundationTweenStyle.Snake or eFoundationTweenStyle.Curve;
        return followEachOther ? numCards * FOUNDATION_TWEEN_DELAY : 0;

        void Arrived()
        {
            if (IsGameInProgress()) to.SetMaxCardsVisible(); // else the show has the cards already
            whenArrived?.Invoke();
        }
    }

    protected override void RecordMoveMade(KDRMoveData move, bool countAsMove)
    {
        bool counts = countAsMove && !IsMoveAestheticOnly(move);
        base.RecordMoveMade(move, counts);
        if (counts) NoteCountedMove(move);
        hintManager.ClearHints(forceClearTutorialHints: move.isUndo || move.fromStackIdx != stock.stackIndex);
        hintManager.ScheduleAutoHints();
    }

    protected override void PerformMoveMade(KDRMoveData move, Action? onMoveAttempted)
    {
        if (move.type == CHAINED_MOVE_TYPE)
        {
            PlayRowSound(Math.Min(stock.cards.Count, tableaus.Length));
            return;
        }

        KDRCardStack from = playfield.allStacks[move.fromStackIdx], to = playfield.allStacks[move.toStackIdx];
        bool mayCompleteRun = from != stock && from.GetTopCard()!.rank == KDRCard.Rank.Ace;
        MoveCardsBetweenStacks(from, to, move.numCards, fromTop: from == stock, () =>
        {
            onMoveAttempted?.Invoke();
            if (mayCompleteRun && to is SpiderTableauCardStack target) HandlePossibleSpiderRunComplete(target);
            if (gameWonPendingAnim && HasGameBeenWon()) OnGameWon();
        });
        if (from is SpiderTableauCardStack column)
        {
            FlipFaceDownCard(column);
            PlayCardMoveSound();
        }
        UpdateSingleTableau(from);
        UpdateSingleTableau(to);
        GameManager.ResetFrameRateLimiterTimer(FRAME_LIMIT_CARD_PARTICLE_TIME);
        ScheduleOutOfMovesCheck();
        if (from != stock) JudgeTheTable(); // a row is judged as a whole
    }

    private void NoteCountedMove(KDRMoveData move)
    {
        if (move.fromStackIdx == stock.stackIndex) logicState.stockDrawnFrom = true;
        else if (logicState.detectedNoUsefulMoves && (!move.isUndo || hintManager.HasUsefulMoves)) logicState.ResetNoUsefulMoves();
    }

    /// <summary>What changes nothing doesn't count as a move: the single cards of a dealt row, and a whole column that
    /// goes to an empty one.</summary>
    private bool IsMoveAestheticOnly(KDRMoveData move)
    {
        (int fromIndex, int toIndex) = move.isUndo ? (move.toStackIdx, move.fromStackIdx) : (move.fromStackIdx, move.toStackIdx);
        KDRCardStack from = playfield.allStacks[fromIndex], to = playfield.allStacks[toIndex];
        if (from == stock) return move.type != CHAINED_MOVE_TYPE;
        bool isBetweenColumns = from is SpiderTableauCardStack && to is SpiderTableauCardStack;
        return isBetweenColumns && to.IsEmpty() && move.numCards == from.cards.Count;
    }

    private void FlipFaceDownCard(SpiderTableauCardStack column, float delay = 0)
    {
        if (column.GetTopCard() is not { sideShown: KDRCard.Side.Back } top) return;
        top.FlipToSide(KDRCard.Side.Front, animate: !Settings.isReducedAnimationsEnabled, delay);
        var flip = new KDRMoveData(column, column, 1, gameplayTime);
        logicStateBase.moveDataStack.Push(flip);
        logicStateBase.totalMovesDataStack.Push(flip);
        score.AdjustScoreForFlippedTableauCard(isUndo: false);
    }

    /// <summary>Finds the run at the top of a column, and moves its cards together or apart.</summary>
    public void UpdateSingleTableau(KDRCardStack stack)
    {
        if (stack is not SpiderTableauCardStack column) return;
        hintManager.SetSingleTableauHighlights(column);
        playfield.ScrunchSingleTableau(column.stackIndex, skipAnimation: false);
    }
}
