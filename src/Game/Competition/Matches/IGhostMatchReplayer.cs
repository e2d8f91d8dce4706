using Game.Winning;

namespace Game.Competition;

/// <summary>Plays the opponent's part of a ghost match beside the player's game.</summary>
public interface IGhostMatchReplayer : KDRIUpdatable
{
    /// <summary>The match has begun, and its time isn't up.</summary>
    bool IsPlayingMatch { get; }

    /// <summary>The show with which it celebrates a match.</summary>
    KDRWinningSequenceQueue endGameSequences { get; }

    void SkipAnimationSequence();

    bool CanCardsBeTouchedRightNow();

    void HandlePlayerMove(KDRMoveData move);

    void OnMultiplayerMatchForfeited();

    void OnAppPause();

    void OnAppResume();
}
