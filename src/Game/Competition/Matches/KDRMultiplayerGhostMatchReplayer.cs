namespace Game.Competition;

/// <summary>Runs one recorded match at a time: the opponent's moves come by the clock while the player plays the same deal.
/// A game derives it, says what the moves are worth, and deals the match when it enters
/// <see cref="MultiplayerMatchState.WaitingForMatchDeal"/>.</summary>
public abstract partial class KDRMultiplayerGhostMatchReplayer : IGhostMatchReplayer
{
    public const float MIN_MOVE_DURATION = 0.1f;

    /// <summary>For a game's results.</summary>
    public const string EMPTY_RESULT_STRING = "---";

    private Action? onMatchEnded, onMultiplayerEnded;
    private float currentOpponentMoveTimer;
    private double timeAtPause;

    public enum MultiplayerMatchState { WaitingForMatchStart, WaitingForMatchDeal, PlayingMatch, MatchEnded, MatchEndedWaitingForAnimations }

    public MultiplayerMatchState currentMatchState { get; protected set; }

    public KDRMultiplayerGhostMatches ghostMatches { get; private set; } = new();

    public KDRMultiplayerGhostMatch ghostMatch { get; private set; } = new();

    public int currentOpponentMoveIndex { get; private set; }

    /// <summary>In seconds.</summary>
    public float matchTime { get; private set; }

    public bool IsPlayingMatch => currentMatchState == MultiplayerMatchState.PlayingMatch;

    protected static KDRGameLogic gameLogic => KDRGameManagerBase.instance!.gameLogicBase;

    protected static KDRUIManager UI => KDRUIManager.instance!;

    /// <param name="matchEnded">After each match.</param>
    /// <param name="ended">When the player wants no further one.</param>
    public virtual void InitializeReplayer(KDRMultiplayerGhostMatches matches, Action? matchEnded, Action? ended)
    {
        (ghostMatches, onMatchEnded, onMultiplayerEnded) = (matches, matchEnded, ended);
        gameLogic.winningAnimations.ClearCachedAnimation();
    }

    /// <summary>A match must remain in the list.</summary>
    public virtual void DealNextMatch() => DoDealNextMatch();

    public virtual void DoUpdate(KDRTimeVals timeVals)
    {
        if (currentMatchState == MultiplayerMatchState.WaitingForMatchDeal && gameLogic.gameState == KDRGameLogic.State.Normal) OnMatchDealt();
        if (currentMatchState == MultiplayerMatchState.MatchEnded) endGameSequences.DoUpdate(timeVals);
        if (!IsPlayingMatch) return;
        float seconds = Math.Min(timeVals.deltaGameTime, GetTimeLeft()); // what the opponent did in a long pause still counts
        matchTime = Math.Min(matchTime + timeVals.deltaGameTime, GetMultiplayerMatchDuration());
        UpdateGhostMoves(seconds);
        if (IsPlayingMatch && HasMatchTimedOut()) HandleMatchTimedOut();
    }

    /// <summary>Seconds from the move before.</summary>
    public virtual float GetWaitTimeForMove(KDRMultiplayerGhostMatch match, int index)
    {
        List<KDRMoveData> moves = match.opponentMoves ?? [];
        float gap = (moves.GetIndexOrDefault(index)?.gameplayTimestamp ?? 0) - (moves.GetIndexOrDefault(index - 1)?.gameplayTimestamp ?? 0);
        return Math.Max(MIN_MOVE_DURATION, gap * match.timeScale);
    }

    public abstract void HandlePlayerMove(KDRMoveData move);

    public abstract KDRMultiplayerPlayerState GetPlayerState();

    /// <summary>In seconds.</summary>
    public abstract float GetMultiplayerMatchDuration();

    public virtual float GetTimeLeft() => GetMultiplayerMatchDuration() - matchTime;

    public bool HasMatchTimedOut() => matchTime >= GetMultiplayerMatchDuration();

    public virtual bool CanCardsBeTouchedRightNow() => IsPlayingMatch;

    public virtual bool HasMatchEnded() => currentMatchState == MultiplayerMatchState.MatchEnded;

    public void OnAppPause() => timeAtPause = Stage.Current.Time.RealSeconds;

    /// <summary>The opponent has played on meanwhile.</summary>
    public void OnAppResume() => DoUpdate(new((float)(Stage.Current.Time.RealSeconds - timeAtPause), deltaRealTime: 0));

    protected virtual void DoDealNextMatch()
    {
        ghostMatch = ghostMatches.DequeueMatch() ?? throw new InvalidOperationException($"All {ghostMatches.numTotalMatches} matches have been played");
        (currentOpponentMoveIndex, matchTime, currentOpponentMoveTimer) = (0, 0, GetWaitTimeForMove(ghostMatch, 0));
        currentMatchState = MultiplayerMatchState.WaitingForMatchStart;
        UI.StopPlayButtonGlow();
    }

    protected virtual void OnMatchDealt()
    {
        currentMatchState = MultiplayerMatchState.PlayingMatch;
        gameLogic.StartGameplayTimerIfNeeded();
    }

    protected abstract void HandleOpponentMove(KDRMoveData move);

    /// <summary>Several moves may fall into one frame; what is left of it counts towards the next one.</summary>
    protected virtual void UpdateGhostMoves(float seconds)
    {
        while (seconds > 0 && IsPlayingMatch && ghostMatch.opponentMoves.GetIndexOrDefault(currentOpponentMoveIndex) is { } move)
        {
            if (seconds < currentOpponentMoveTimer)
            {
                currentOpponentMoveTimer -= seconds;
                return;
            }
            seconds -= currentOpponentMoveTimer;
            currentOpponentMoveTimer = GetWaitTimeForMove(ghostMatch, ++currentOpponentMoveIndex);
            HandleOpponentMove(move);
        }
    }
}
