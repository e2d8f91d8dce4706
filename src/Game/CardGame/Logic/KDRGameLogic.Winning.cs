using Game.Winning;

namespace Game.CardGame;

// The show after a won game: one step after another, until the results come.
public abstract partial class KDRGameLogic
{
    private const int FirstWin = 1; // will have an animation of its own, so nothing else is collected with it
    private const float QUICK_VICTORY_ANIM_DURATION = 5;
    private const float QUICK_VICTORY_SKIP_WINNING_ANIM_DURATION = 4; // for players who skip the cards

    private readonly KDRWinningSequenceQueue _winningSequencesQueue = new();
    private KDRVictoryAnimationSequence? victorySequenceInstance; // may still be seen when it is no longer the current step

    public KDRWinningAnimations winningAnimations { get; } = new();

    public bool IsDoingWinningSequence() => _winningSequencesQueue.IsSequencePlaying();

    /// <summary>Ends what is playing, as far as it can be skipped.</summary>
    public void CancelWinningAnimations()
    {
        if (!IsDoingWinningSequence()) return;
        playfieldBase.FadeFromPresentLook();
        victorySequenceInstance?.CancelSequence(performCallback: false, immediate: true);
        _winningSequencesQueue.SkipSequence();
    }

    /// <summary>Names what the player did best in the game.</summary>
    public abstract string GetGameWonMessage(bool forCongratsScreen, KDRGameWonResult result);

    private void QueueWinningSequences(KDRGameWonResult result)
    {
        _winningSequencesQueue.Enqueue(GetWinningSequences(result));
        _winningSequencesQueue.BeginSequences(OnWinningSequencesCompleted);
    }

    private void EndShow()
    {
        victorySequenceInstance?.CancelSequence(performCallback: false, immediate: true);
        _winningSequencesQueue.CancelAllSequences(performComplete: false);
    }

    private IEnumerable<KDRIWinningSequence> GetWinningSequences(KDRGameWonResult result)
    {
        bool isQuick = KDRUIManager.ShouldUseQuickVictoryAnimation();
        string header = isQuick ? GetQuickVictoryHeader(result) : GetVictoryHeader(result);
        string subheader = GetGameWonMessage(forCongratsScreen: false, result);
        yield return victorySequenceInstance = UI.CreateVictorySequence(header, subheader, result.newPersonalBest);

        if (!BaseSettings.skipWinningCardAnimations) yield return CreateCardAnimation(isQuick);
        else if (isQuick) yield return new KDRSequencableTimer(QUICK_VICTORY_SKIP_WINNING_ANIM_DURATION, canBeSkipped: true, canBeAutoSkipped: true);
    }

    private static string GetVictoryHeader(KDRGameWonResult result) =>
        KDRLocalization.Get(result.newPersonalBest ? LocKey.KDR.NEW_BEST_ANIM_HEADER : LocKey.KDR.CONGRATULATIONS_HEADER);

    private string GetQuickVictoryHeader(KDRGameWonResult result) => result.newPersonalBest
        ? GetGameWonMessage(forCongratsScreen: true, result) : KDRLocalization.Get(LocKey.KDR.CONGRATULATIONS_YOU_WON);

    private KDRWinningAnimationBase CreateCardAnimation(bool isQuick)
    {
        KDRWinningAnimationObject? chosen = winningAnimations.ChooseAnimation();
        bool isCollected = statisticsBase.numGamesEverWon > FirstWin;
        if (chosen is not null && isCollected) winningAnimations.HandleWinningAnimationPlayed(chosen.name);

        KDRWinningAnimationBase animation = chosen?.GetWinningAnimation() ?? new KDRWinningAnimationPathShape(3, 1);
        if (isQuick) animation.timeLimit = QUICK_VICTORY_ANIM_DURATION - KDRQuickVictoryAnimationSequence.cardAnimationDelay;
        animation.Initialize(playfieldBase.deck, playfieldBase.GetCameraRect(), playfieldBase.GetCurrentCardRect());
        return animation;
    }
}
