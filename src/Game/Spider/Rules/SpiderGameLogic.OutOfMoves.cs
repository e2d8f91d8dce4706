/*
 * Judges the game stuck when the hint manager knows no useful move and there are no cards to deal,
 * then answers with the toolbar and a tutorial hint, each on its own condition.
 */
namespace Game.Spider;

public partial class SpiderGameLogic
{
    /// <summary>
    /// A stock that an empty column blocks still counts as a way on: only HasCardsToDeal is asked
    /// here, not CanPerformMiniDeal.
    /// </summary>
    public override bool IsOutOfMoves() =>
        IsGameInProgress() && gameState == State.Normal && !IsWaitingOnAnimationForGameWon()
        && !HasCardsToDeal && !hintManager.HasUsefulMoves;

    public override bool CanUserDisableOutOfMovesDetection() => true;

    /// <summary>The way out is the toolbar: Undo, or another deal.</summary>
    protected override void OnOutOfMoves()
    {
        base.OnOutOfMoves();
        if (Settings.outOfMovesDetectionEnabled) SpiderUIManager.gameInstance.SetToolbarShowing(true);
        if (hintManager.ShouldShowTutorialAutoHints()) hintManager.ShowTutorialNoMoreMovesHint();
    }
}
