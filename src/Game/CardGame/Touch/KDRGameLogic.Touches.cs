namespace Game.CardGame;

public abstract partial class KDRGameLogic
{
    // dragged cards are in front of everything, in their order
    private const float TOUCH_CARD_Z = 3;
    private const float CARDS_Z_ORDER_OFFSET = 0.1f;

    private const float FullFrameRateSeconds = 1;

    /// <summary>Is called when a card of the deck has turned, at the end of the animation if there is one.</summary>
    public Action<KDRCard>? onCardFlipped { get; set; }

    /// <summary>For developers: dropped cards go wherever they are dropped.</summary>
    public bool debugAllowAllMoves { get; set; }

    public void OnTouchStarted()
    {
        if (!AdvancePuzzlePieceAwardSequence(isScreenSizeChange: false)) SkipWinningStepByTap();
        UI.inGameHeader.HurryObjectiveAnimation();
        hintManagerBase.ScheduleCancelHints();
        UI.DismissCurrentToast();
        GameManager.ResetFrameRateLimiterTimer(FullFrameRateSeconds);
    }

    public void OnTouch() => GameManager.ResetFrameRateLimiterTimer(FullFrameRateSeconds);

    public void OnTouchEnded() => GameManager.ResetFrameRateLimiterTimer(FullFrameRateSeconds);

    public void BringCardGroupToFront(KDRTouchCardGroup group)
    {
        for (int i = 0; i < group.cards.Count; i++)
        {
            group.cards[i].LocalPosition = group.cards[i].LocalPosition with { Z = TOUCH_CARD_Z - CARDS_Z_ORDER_OFFSET * i };
            group.cards[i].Lift();
        }
    }
}
