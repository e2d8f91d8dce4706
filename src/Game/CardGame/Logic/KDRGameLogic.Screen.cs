namespace Game.CardGame;

public abstract partial class KDRGameLogic
{
    /// <summary>Fits the table to the window. Cards on their way are at once where they belong; those that are still to be
    /// dealt wait below the window again.</summary>
    public virtual void HandleScreenSizeChanged()
    {
        playfieldBase.UpdatePlayfield();
        hintManagerBase.UpdateHintCardDimensions();
        FitShow();
        if (!IsGameInProgress()) return;
        if (cardsWaitingToAnimate)
        {
            playfieldBase.GatherCardsForDeal();
            return;
        }
        if (gameState == State.Dealing) HandleDealFinished();
        playfieldBase.PositionAllCards();
        if (IsGameBeingReplayed()) replayer.SkipToNextMove();
        CountPendingWin();
    }

    /// <summary>For screens that have changed the room that is left for the table.</summary>
    public void UpdateLayout() => HandleScreenSizeChanged();

    protected override void Destroying() => Stage.Resized -= HandleScreenSizeChanged;
}
