using Game.Ads;

namespace Game.CardGame;

/// <summary>Runs the game on the table: deals, moves, undo, saving, and its end. The rules come from the derived class.
/// A move changes the model at once; pictures follow, and what depends on them runs on the stepped clock too.</summary>
public abstract partial class KDRGameLogic : Node, KDRIUpdatable, KDRISaveable
{
    public enum State
    {
        Normal,

        /// <summary>From the start of a deal until its last card lies.</summary>
        Dealing,
    }

    public abstract KDRPlayfield playfieldBase { get; }

    public abstract KDRStatistics statisticsBase { get; }

    public abstract KDRGameLogicState playerLogicState { get; }

    /// <summary>While a solution is shown, the game works on this one; nothing of it is counted or saved.</summary>
    public abstract KDRGameLogicState replayLogicState { get; }

    /// <summary>The game on the table: the player's, or the one that is being shown.</summary>
    public KDRGameLogicState logicStateBase => IsGameBeingReplayed() ? replayLogicState : playerLogicState;

    public KDRDealBase? currDealBase => logicStateBase.currDealBase;

    public State gameState { get; private set; }

    public string currDealDescription => logicStateBase.GetCurrentDealDescription();

    public string previousDealDescription => logicStateBase.previousDealDescription;

    public bool IsGameInProgress() => logicStateBase.gameInProgress;

    /// <summary>The same deal was played before.</summary>
    public bool IsCurrGameReplay() => logicStateBase.isCurrGameReplay;

    /// <summary>A solution is shown, or a ghost match played: neither is saved or celebrated.</summary>
    public bool IsSpecialGameDealt() => IsGameBeingReplayed() || IsPlayingMultiplayerMatch();

    /// <summary>Goals count what the player does, never what a solution shows.</summary>
    public KDRGameLogicState GetLogicStateForGoal() => playerLogicState;

    public abstract int CalculateGameScore();

    protected static KDRUIManager UI => KDRUIManager.instance!;

    protected static KDRGameManagerBase GameManager => KDRGameManagerBase.instance!;

    private static KDRUserSettings BaseSettings => GameManager.baseSettings;

    public virtual void DoFirstUpdate()
    {
        Stage.Resized += HandleScreenSizeChanged;
        playfieldBase.cardLoader.onCardAtlasChanged.Subscribe(hintManagerBase.UpdateHintCardVisuals);
        KDRNativeAdsDisplay.SetupNativeAd();
    }

    public virtual void DoUpdate(KDRTimeVals timeVals)
    {
        StartWaitingDealAnimation();
        playfieldBase.DoUpdate(timeVals);
        hintManagerBase.DoUpdate();
        winningSequencesQueue.DoUpdate(timeVals);
        replayer.DoUpdate(timeVals);
        multiplayerReplayer?.DoUpdate(timeVals);
        UpdateUndoButton(timeVals);
    }

    /// <summary>Whether the player may pick up cards.</summary>
    public virtual bool CanCardsBeTouchedRightNow() =>
        gameState == State.Normal && IsGameInProgress() && !IsWaitingOnAnimationForGameWon()
        && !IsGameBeingReplayed() && multiplayerReplayer?.CanCardsBeTouchedRightNow() != false
        && !UI.IsViewDisplayed() && !isAutoCompleteRunning && !UI.inGameHeader.IsObjectiveHeaderAnimationPlaying();

    protected virtual void SetGameState(State state) => gameState = state;
}
