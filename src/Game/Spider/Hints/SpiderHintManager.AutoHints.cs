/*
 * Picks out moves[0] for a hint that comes without being asked for, and words it for tutorial
 * players. PerformAutoHint lets the cards or empty columns glow, or points to the stock when there
 * is no move. The two tutorial flags mark texts that stay until they are cleared. ClearHints
 * lowers both, so a flag is raised only after that call.
 */
namespace Game.Spider;

// After a while without activity the best move glows in place. Players who have never won are also told in words.
public sealed partial class SpiderHintManager
{
    private const float AUTO_HINT_FADE_IN_TIME = 0.5f;
    private const float AUTO_HINT_ARROW_TIME = 0.5f;
    private const float AUTO_HINT_RUN_TIME = 8;
    private const float AUTO_HINT_TUTORIAL_CARD_GLOW = 5;
    private const float AUTO_HINT_DELAY_STANDARD = 15;
    private const float AUTO_HINT_DELAY_TUTORIAL_NEWBIE = 5;
    private const float AUTO_HINT_DELAY_TUTORIAL_EXPERIENCED = 8;

    private bool tutorialStandardHintShowing, tutorialNoMoreMovesHintShowing;

    public bool ShouldShowTutorialAutoHints() => gameLogic.IsTutorialDeal() && gameLogic.stats.numGamesEverWon < 1;

    public void ShowTutorialNoMoreMovesHint()
    {
        if (!AreAutoHintsEnabled()) return;
        // Clearing has to come first: it would take down the new text and lower the flag again.
        ClearHints();
        ShowHintText(KDRLocalization.Get(LocKey.Game.TUTORIAL_NO_MOVES), float.PositiveInfinity);
        tutorialNoMoreMovesHintShowing = true;
    }

    public override void ClearHints()
    {
        base.ClearHints();
        tutorialStandardHintShowing = tutorialNoMoreMovesHintShowing = false;
    }

    /// <summary>A row dealt from the stock leaves the texts for beginners standing.</summary>
    public void ClearHints(bool forceClearTutorialHints)
    {
        // One raised flag keeps everything on show, glows included, unless the call is forced.
        if (forceClearTutorialHints || !tutorialStandardHintShowing && !tutorialNoMoreMovesHintShowing) ClearHints();
    }

    /// <summary>
    /// Only the text about no more moves holds back further automatic hints; the one naming a move
    /// lets the next replace it.
    /// </summary>
    protected override bool CanShowAutoHints() => base.CanShowAutoHints() && !tutorialNoMoreMovesHintShowing;

    protected override float GetAutoHintDelay() =>
        !ShouldShowTutorialAutoHints() ? AUTO_HINT_DELAY_STANDARD
        : gameLogic.IsFirstDeal() ? AUTO_HINT_DELAY_TUTORIAL_NEWBIE
        : AUTO_HINT_DELAY_TUTORIAL_EXPERIENCED;

    protected override void PerformAutoHint(KDRMoveData[] moves)
    {
        bool isTutorial = ShouldShowTutorialAutoHints();
        if (moves.Length == 0)
        {
            // With nothing to deal either, the automatic hint stays silent, where ShowStockHint
            // says that no useful moves were found.
            if (gameLogic.IsPlayedWithoutStock || gameLogic.stock.GetTopCard() is not { } top) return;
            if (isTutorial) ShowHintText(WayToDeal, float.PositiveInfinity);
            ShowWayToDeal(top);
            return;
        }
        ClearHints();
        autoHintsActive = true;
        List<KDRHintCard> cards = FetchAutoHintCards(moves[0]);
        // Glow and arrow get the same delay, so they stay in step; the tutorial text doesn't wait
        // for them.
        float delay = isTutorial ? AUTO_HINT_TUTORIAL_CARD_GLOW : 0;
        foreach (KDRHintCard card in cards) FadeCardGlowInAndOut(card, AUTO_HINT_FADE_IN_TIME, delay, AUTO_HINT_RUN_TIME);
        SpiderTableauCardStack target = gameLogic.tableaus[moves[0].toStackIdx];
        // The arrow points at an empty target itself, otherwise at the top card of the run to
        // move. The list holds at least one card, as a move takes one or more.
        if (KDRGameManagerBase.instance!.baseSettings.emphasizedHints) ShowAutoHintArrow(target.IsEmpty() ? target : cards[^1], delay);
        if (!isTutorial) return;
        tutorialStandardHintShowing = true;
        ShowHintText(GetTutorialHintTextForCurrentDraw(moves[0]), float.PositiveInfinity);
    }

    private void ShowAutoHintArrow(Node target, float delay)
    {
        HintArrow arrow = SpiderUIManager.gameInstance.emphasizedHintsArrow;
        (KDRTweenerBase fade, KDRTweenerBase bounce) = arrow.ShowHintArrow(target, AUTO_HINT_ARROW_TIME, delay, AUTO_HINT_RUN_TIME);
        StartHintTweener(fade);
        StartHintTweener(bounce);
    }

    /// <summary>The cards to move, or all empty columns when any card may go there.</summary>
    private List<KDRHintCard> FetchAutoHintCards(KDRMoveData move)
    {
        if (IsForAnyCard(gameLogic.tableaus[move.toStackIdx])) return [.. gameLogic.tableaus.Where(column => column.IsEmpty()).Select(FetchGlowOn)];
        return [.. gameLogic.tableaus[move.fromStackIdx].cards.TakeLast(move.numCards).Select(FetchCopy)];
    }

    /// <summary>It hides the card, which may be chosen.</summary>
    private KDRHintCard FetchCopy(KDRCard card, int order)
    {
        KDRHintCard copy = FetchHintCard(card, order);
        // The copy covers the card, so with another colour a dimmed card would seem to change when
        // the hint appears.
        copy.SetVertexColor(card.GetLeftVertexColor());
        return copy;
    }

    private string GetTutorialHintTextForCurrentDraw(KDRMoveData move)
    {
        List<KDRCard> cards = gameLogic.tableaus[move.fromStackIdx].cards;
        // Counted from the end, this is the lowest card of the run and its highest rank: for 7, 6,
        // 5 with numCards 3 it is the 7, which goes on an 8.
        string card = KDRCard.GetCardRankName(cards[^move.numCards].rank);
        string place = gameLogic.tableaus[move.toStackIdx].GetTopCard() is { } top
            ? KDRCard.GetCardRankName(top.rank) : KDRLocalization.Get(LocKey.KDR.TABLEAU);
        return KDRLocalization.Get(LocKey.Game.TUTORIAL_VALID_MOVE, card, place);
    }
}
