using Game.Winning;

namespace Game.CardGame;

// The show after a won game: one step after another, until the results come.
public abstract partial class KDRGameLogic
{
    private const int FirstWin = 1; // ends in an animation of its own, which is not there yet

    private readonly KDRWinningSequenceQueue _winningSequencesQueue = new();

    public KDRWinningAnimations winningAnimations { get; } = new();

    public bool IsDoingWinningSequence() => _winningSequencesQueue.IsSequencePlaying();

    /// <summary>Ends what is playing, as far as it can be skipped.</summary>
    public void CancelWinningAnimations() => _winningSequencesQueue.SkipSequence();

    /// <summary>Names what the player did best in the game.</summary>
    public abstract string GetGameWonMessage(bool forCongratsScreen, KDRGameWonResult result);

    private void QueueWinningSequences(KDRGameWonResult result)
    {
        _winningSequencesQueue.CancelAllSequences(performComplete: false);
        _winningSequencesQueue.Enqueue(GetWinningSequences(result));
        _winningSequencesQueue.BeginSequences(OnWinningSequencesCompleted);
    }

    private IEnumerable<KDRIWinningSequence> GetWinningSequences(KDRGameWonResult result)
    {
        LocKey.KDR header = result.newPersonalBest ? LocKey.KDR.NEW_BEST_ANIM_HEADER : LocKey.KDR.CONGRATULATIONS_HEADER;
        string subheader = GetGameWonMessage(forCongratsScreen: false, result);
        yield return UI.CreateVictorySequence(KDRLocalization.Get(header), subheader, result.newPersonalBest);
        if (!BaseSettings.skipWinningCardAnimations) yield return CreateCardAnimation();
    }

    private KDRWinningAnimationBase CreateCardAnimation()
    {
        KDRWinningAnimationObject? chosen = winningAnimations.ChooseAnimation();
        if (chosen is not null && statisticsBase.numGamesEverWon > FirstWin) winningAnimations.HandleWinningAnimationPlayed(chosen.name);
        KDRWinningAnimationBase animation = chosen?.GetWinningAnimation() ?? new KDRWinningAnimationPathShape(sideCount: 3, skipCount: 1);
        animation.Initialize(playfieldBase.deck, playfieldBase.GetCameraRect(), playfieldBase.GetCurrentCardRect());
        return animation;
    }
}
