using Game.Competition;
using Game.Goals;

namespace Game.CardGame;

// A ghost match is played against the recorded moves of another player. A game that offers them has a source of such
// records, and starts a replayer with them.
public abstract partial class KDRGameLogic
{
    /// <summary>Null in a game without ghost matches.</summary>
    public IGhostMatchSource? multiplayerManager { get; set; }

    /// <summary>Exists only during a match.</summary>
    public IGhostMatchReplayer? multiplayerReplayer { get; protected set; }

    public virtual bool IsPlayingMultiplayerMatch() => multiplayerReplayer is not null;

    public virtual void RequestMultiplayerMatch()
    {
        if (multiplayerManager is null) KDRLogger.LogError("Requesting a multiplayer match with a NULL manager");
        else multiplayerManager.RequestMultiplayerMatch(OnMultiplayerMatchRequestCompleted);
    }

    public virtual void OnMultiplayerMatchEnded()
    {
        logicStateBase.gameInProgress = false;
        StopAutoComplete();
    }

    /// <summary>The player wants no further match.</summary>
    public virtual void OnMultiplayerEnded()
    {
        multiplayerReplayer = null;
        multiplayerManager?.ClearCachedMatches();
        KDRAdManager.instance?.DisplayAd();
    }

    public virtual void OnMultiplayerMatchForfeited()
    {
        if (multiplayerReplayer is null) return;
        multiplayerReplayer.OnMultiplayerMatchForfeited();
        OnGameLost();
        logicStateBase.EndGame(); // or the next deal would count it as lost again
        multiplayerReplayer = null;
    }

    /// <summary>Null without a deal.</summary>
    public virtual KDRMultiplayerGhostMatch? GetGhostMatchFromCurrentGame() => logicStateBase.ToGhostMatch();

    /// <summary>The steps of a match's show that tell of experience and goals.</summary>
    public List<KDRIWinningSequence> GetAwardSequences(KDRGameWonExpResult? experience, KDRIWinningSequence? victory)
    {
        List<KDRIWinningSequence> steps = [.. GetProgressionWinningSequences(experience, victory)];
        AddGoalWinningSequences(steps);
        return steps;
    }

    /// <summary>An opponent doesn't wait while the window is minimised.</summary>
    public void OnPause() => multiplayerReplayer?.OnAppPause();

    public void OnResume() => multiplayerReplayer?.OnAppResume();

    protected virtual void OnMultiplayerMatchRequestCompleted(KDRMultiplayerGhostMatches? matches)
    {
        if (matches is null) UI.ShowNetworkNotAvailableMessageBox(null);
        else DoStartMultiplayerMatch(matches);
    }

    /// <summary>The place where a game sets its <see cref="multiplayerReplayer"/>.</summary>
    protected virtual void DoStartMultiplayerMatch(KDRMultiplayerGhostMatches matches) { }
}
