/*
 * Saves and loads the player's progress together with the game in progress, and lays that game on
 * the table again. Loading happens in two stages: LoadMyData only reads the game into
 * savedGameState, and ResumeSavedGame later moves its cards and moves onto the table. Until then a
 * save writes savedGameState back instead of describing the table. A game whose deal, cards or
 * layout can't be used is dropped by clearing gameInProgress, while the other data stays loaded.
 */
namespace Game.CardGame;

public abstract partial class KDRGameLogic
{
    private const string CURR_DEAL_PREFIX_KEY = "CurrDeal";
    private const string LAST_GAME_SCORE_INFO_KEY = "LastGameScoreInfo";

    /// <summary>The game in progress as it was read, until it lies on the table again.</summary>
    private KDRGameState? savedGameState;

    public virtual void SaveMyData(KDRIStorageWriter writer)
    {
        statisticsBase.SaveMyData(writer);
        writer.SetString(LAST_GAME_SCORE_INFO_KEY, lastGameScoreInfo);
        writer.SetInt(NUM_PROMPTS_TO_USER, numHoldUndoPromptsShown);
        writer.SetBool(OfferedNicknameKey, hasOfferedNickname);
        SaveTapToSkips(writer);
        SaveCustomizationData(writer);
        winningAnimations.SaveMyData(writer);
        // Taken from playerLogicState, because currDealBase would give the deal of a solution that
        // is being shown. The deal is written even when its game is over.
        if (playerLogicState.currDealBase is { } deal) writer.SaveMyDataWithPrefix(deal, CURR_DEAL_PREFIX_KEY);
        if (playerLogicState.gameInProgress && !IsSpecialGameDealt()) SaveGameInProgress(writer);
    }

    public virtual void LoadMyData(KDRIStorageReader reader)
    {
        statisticsBase.LoadMyData(reader);
        lastGameScoreInfo = reader.GetString(LAST_GAME_SCORE_INFO_KEY, "") ?? "";
        numHoldUndoPromptsShown = reader.GetInt(NUM_PROMPTS_TO_USER, 0);
        hasOfferedNickname = reader.GetBool(OfferedNicknameKey, false);
        LoadTapToSkips(reader);
        LoadCustomizationData(reader);
        winningAnimations.LoadMyData(reader);
        // Must come before the deal is checked: this sets gameInProgress from the save, and the
        // check below can only turn it off.
        playerLogicState.LoadMyData(reader);
        KDRDealBase deal = CreateEmptyDeal();
        reader.LoadMyDataWithPrefix(deal, CURR_DEAL_PREFIX_KEY);
        playerLogicState.currDealBase = deal.IsValidDeal() ? deal : null;
        playerLogicState.gameInProgress &= deal.IsValidDeal();
        if (playerLogicState.gameInProgress) LoadGameInProgress(reader);
    }

    /// <summary>Lays the saved game on the table; false when there is none or it can't be laid.</summary>
    protected virtual bool ResumeSavedGame()
    {
        KDRGameState? saved = savedGameState;
        // Cleared before anything is laid, so from here on saves describe the table and a second
        // call returns false.
        savedGameState = null;
        if (saved is null || !IsGameInProgress()) return false;
        if (!LoadCardsIntoStacks(saved))
        {
            KDRLogger.LogError("Error loading saved game cards into stacks");
            playerLogicState.gameInProgress = false;
            // Loading may have failed halfway, with some cards already in their stacks.
            playfieldBase.ClearAllStacks();
            return false;
        }
        // Only after the cards, since the moves are checked against the stacks of the layout that
        // has just been set.
        ResumeMoves(saved);
        playfieldBase.PositionAllCards();
        AdjustGameplayTimerForResumedFocus();
        hintManagerBase.ScheduleAutoHints();
        CheckOutOfMoves();
        UI.ShowDailyChallengeToast();
        KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, KDRAnalyticsKeys.GAME_RESUMED);
        return true;
    }

    /// <summary>
    /// Before the game is resumed the table doesn't show it yet, so the state that was read is
    /// written again; describing the table then would lose the game.
    /// </summary>
    protected virtual void SaveGameInProgress(KDRIStorageWriter writer)
    {
        (savedGameState ?? CreateEmptyGameState().PopulateFromCurrentGame(playerLogicState, playfieldBase)).SaveMyData(writer);
        playerLogicState.SaveMyData(writer);
    }

    protected virtual void LoadGameInProgress(KDRIStorageReader reader)
    {
        savedGameState = CreateEmptyGameState();
        savedGameState.LoadMyData(reader);
        if (!savedGameState.loadingError) return;
        playerLogicState.gameInProgress = false;
        savedGameState = null;
    }

    protected abstract KDRDealBase CreateEmptyDeal();

    protected abstract KDRGameState CreateEmptyGameState();

    /// <summary>Moves that don't fit the cards cost the player the undo, but not the game.</summary>
    private void ResumeMoves(KDRGameState saved)
    {
        if (!saved.CanMovesBeUndone(playfieldBase))
        {
            KDRLogger.LogError("Saved moves don't fit the saved cards");
            return;
        }
        // The arrays run oldest first, so pushing in that order leaves the newest move on top: A,
        // B, C gives C as the first to undo.
        foreach (KDRMoveData move in saved.movesStack) playerLogicState.moveDataStack.Push(move);
        foreach (KDRMoveData move in saved.totalMovesStack) playerLogicState.totalMovesDataStack.Push(move);
    }

    /// <summary>
    /// Returns false at the first thing that doesn't fit and leaves the table as it is then; the
    /// caller clears it.
    /// </summary>
    private bool LoadCardsIntoStacks(KDRGameState saved)
    {
        if (saved.layoutId != currDealBase?.layoutId) return false;
        playfieldBase.ChangeLayout(saved.layoutId);
        playfieldBase.ClearAllStacks();
        playfieldBase.deck.ResetInitializingCardMapping();
        // Sorted by height over all stacks at once, which still fills each stack from the bottom:
        // cards saved with indexes 2, 0, 1 are added as 0, 1, 2.
        foreach (KDRGameState.GameStateCard place in saved.cards.OrderBy(card => card.indexInStack))
        {
            KDRCard? card = playfieldBase.deck.GetCardFromInitializingCardMapping(place.rank, place.suit);
            if (card is null || playfieldBase.GetCardStackAtIndex(place.stackIndex) is not { } stack) return false;
            card.FlipToSide(place.sideShowing, animate: false);
            stack.AddAlways(card, handleCardVisibility: false);
        }
        // Catches a save that lacks cards: 51 places for a deck of 52 were all laid, yet the game
        // is refused.
        return saved.cards.Length == playfieldBase.deck.myCards.Count;
    }
}
