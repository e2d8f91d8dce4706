namespace Game.CardGame;

public abstract partial class KDRGameLogic
{
    /// <summary>From the last move to the test, and from a failed test to the message.</summary>
    protected const float OUT_OF_MOVES_CHECK_DELAY = 5;

    private KDRTimerBase? outOfMovesCheckTimer;

    public abstract bool IsOutOfMoves();

    /// <summary>Tests whether the game can go on when the player has done nothing for a while.</summary>
    protected void ScheduleOutOfMovesCheck() => StartOutOfMovesTimer(CheckOutOfMoves);

    protected void CheckOutOfMoves()
    {
        if (IsOutOfMoves()) OnOutOfMoves();
    }

    protected void CancelOutOfMovesCheckTimer()
    {
        outOfMovesCheckTimer?.Stop();
        outOfMovesCheckTimer = null;
    }

    protected virtual void OnOutOfMoves() { }

    private void StartOutOfMovesTimer(Action then)
    {
        CancelOutOfMovesCheckTimer();
        outOfMovesCheckTimer = new KDRCountdownTimer(OUT_OF_MOVES_CHECK_DELAY, _ => then()).Start();
    }
}
