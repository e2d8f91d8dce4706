namespace Game.CardGame;

/// <summary>Plays a known solution in front of the player, move by move.</summary>
public abstract class KDRDealReplayer(KDRGameLogic gameLogic)
{
    /// <summary>Game time before each move, by speed.</summary>
    private static readonly float[] REPLAY_WAIT_TIME = [1, 0.5f, 0.25f];

    private float waitTime; // in seconds of game time, until the next move
    private float flightTime; // until all cards have landed; nothing shortens it

    public enum ReplayState { Stopped, WaitingForDeal, WaitingForTimer, WaitingForMove, WaitingToEnd }

    public enum ReplaySpeed { Normal = 1, Double, Triple }

    public ReplayState currentState { get; private set; }

    public ReplaySpeed currentSpeed { get; private set; } = ReplaySpeed.Double;

    public bool isPaused { get; private set; }

    public KDRDealBase? dealBeingReplayed { get; private set; }

    protected List<KDRMoveData>? replayMoves { get; private set; }

    /// <summary>Of the next move.</summary>
    protected int moveIndex { get; set; }

    private float WaitBetweenMoves => REPLAY_WAIT_TIME[(int)currentSpeed - 1];

    /// <summary>What the makers learn about each solution that is shown.</summary>
    public Dictionary<string, string> analyticsEventArgs { get; } = [];

    public bool IsActive() => currentState != ReplayState.Stopped;

    public bool IsReplayingMoves() => currentState is ReplayState.WaitingForTimer or ReplayState.WaitingForMove;

    public bool IsDoneReplayingMoves() => currentState == ReplayState.WaitingToEnd;

    public void ReplaySolution(KDRDealBase deal)
    {
        EndReplay();
        isPaused = false;
        KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, KDRAnalyticsKeys.SMHTW, analyticsEventArgs);
        currentState = ReplayState.WaitingForDeal; // from here on the game works on the replay's state
        dealBeingReplayed = deal;
        replayMoves = deal.GetSolutionMoves();
        gameLogic.SetLastKnownEntryPoint(DealEntryPoint.ShowMeHowToWin);
        gameLogic.DealGame(deal, isReplay: true);
        gameLogic.ShowSpecialEventPlayfieldUI(false);
    }

    public void DoUpdate(KDRTimeVals timeVals)
    {
        if (currentState == ReplayState.WaitingForDeal && gameLogic.gameState == KDRGameLogic.State.Normal) ResetForNextMove();
        if (currentState != ReplayState.WaitingForTimer) return;
        flightTime -= timeVals.deltaGameTime;
        if (isPaused) return;
        waitTime -= timeVals.deltaGameTime;
        if (waitTime <= 0 && flightTime <= 0) PerformNextMove();
    }

    /// <summary>Pauses; when paused already, plays a single move, unless cards are still on their way.</summary>
    public void PauseReplay()
    {
        if (!isPaused) isPaused = true;
        else if (currentState == ReplayState.WaitingForTimer && flightTime <= 0) PerformNextMove();
    }

    public void ResumeReplay() => isPaused = false;

    public void ResumeAtSpeed(ReplaySpeed speed)
    {
        ResumeReplay();
        currentSpeed = speed;
        waitTime = Math.Min(waitTime, WaitBetweenMoves);
    }

    public void StopReplay() => OnReplayComplete(wasStopped: true);

    /// <summary>The move's animation was cut short by a change of the layout.</summary>
    public void SkipToNextMove()
    {
        if (currentState == ReplayState.WaitingForMove) OnMovePerformed();
    }

    /// <summary>The solution can't be played.</summary>
    public virtual void HandleSHMTWFailue() => OnReplayComplete(wasStopped: false);

    public void EndReplay()
    {
        currentState = ReplayState.Stopped;
        currentSpeed = ReplaySpeed.Double;
        dealBeingReplayed = null;
        replayMoves = null;
        moveIndex = 0;
    }

    protected abstract void PerformNextMove();

    protected void PerformMove(KDRMoveData move)
    {
        currentState = ReplayState.WaitingForMove;
        moveIndex++;
        gameLogic.HandleMoveMade(move, OnMovePerformed);
    }

    /// <summary>The next move follows when the cards that are flying now have landed.</summary>
    protected void WaitForFlight(float seconds)
    {
        waitTime = 0;
        flightTime = seconds;
    }

    protected void OnReplayComplete(bool wasStopped)
    {
        if (currentState is ReplayState.Stopped or ReplayState.WaitingToEnd) return;
        currentState = ReplayState.WaitingToEnd;
        gameLogic.OnReplayCompleted(wasStopped);
    }

    private void OnMovePerformed()
    {
        if (currentState == ReplayState.WaitingForMove) ResetForNextMove();
    }

    private void ResetForNextMove()
    {
        waitTime = WaitBetweenMoves;
        flightTime = 0;
        currentState = ReplayState.WaitingForTimer;
    }
}
