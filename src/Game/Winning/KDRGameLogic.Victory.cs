using Game.Winning;

namespace Game.CardGame;

// The first steps of every show: the banner and the dance of the cards.
public abstract partial class KDRGameLogic
{
    /// <summary>How long a newly collected animation is announced, and how much of that it still plays, in seconds.</summary>
    public const float WINNING_ANIM_COLLECT_TOTAL_LENGTH = 3, WINNING_ANIM_COLLECT_OVERLAP_TIME = 2;

    private const float QUICK_VICTORY_ANIM_DURATION = 5;
    private const float QUICK_VICTORY_SKIP_WINNING_ANIM_DURATION = 4; // for players who skip the cards

    /// <summary>This show announces a newly collected animation.</summary>
    public bool showingCollectionPopupFlag { get; private set; }

    private void AddVictorySequences(List<KDRIWinningSequence> steps, KDRDealBase deal, KDRGameWonResult result)
    {
        bool isQuick = UI.ShouldUseQuickVictoryAnimation();
        KDRWinningAnimationBase? animation = BaseSettings.skipWinningCardAnimations ? null : TakeCardAnimation(isQuick);
        string name = winningAnimations.cachedAnimationName;
        showingCollectionPopupFlag = animation is not null && IsCollectingWinningAnimations()
            && winningAnimations.HandleWinningAnimationPlayed(name) && ShouldShowWinningAnimationPopup();

        steps.Add(victorySequenceInstance = UI.CreateVictorySequence(
            isQuick ? GetQuickVictoryHeader(deal, result) : GetVictoryHeader(result),
            isQuick ? GetQuickVictorySubHeader(deal, result) : GetVictorySubHeader(deal, result),
            ShouldUseAlternateVictoryColor(result), showingCollectionPopupFlag ? name : "", animation?.timeLimit ?? 0));
        if (animation is null)
        {
            if (isQuick) steps.Add(new KDRWinningAnimationEmpty(playfieldBase.deck, QUICK_VICTORY_SKIP_WINNING_ANIM_DURATION));
            return;
        }
        if (animation.ignoreAnimationDelay && victorySequenceInstance is KDRQuickVictoryAnimationSequence quick) quick.cardAnimationDelay = 0;
        steps.Add(animation);
        if (showingCollectionPopupFlag)
            steps.Add(new KDRWinningAnimationEmpty(playfieldBase.deck, WINNING_ANIM_COLLECT_TOTAL_LENGTH - WINNING_ANIM_COLLECT_OVERLAP_TIME));
        winningAnimations.ClearCachedAnimation();
    }

    private KDRWinningAnimationBase TakeCardAnimation(bool isQuick)
    {
        ShowTable table = GetShowTable();
        KDRWinningAnimationBase animation = winningAnimations.cachedAnimation ?? winningAnimations.CreateRandomAnimation(table.foundations);
        animation.Initialize(table);
        if (!isQuick) return animation;
        animation.timeLimit = QUICK_VICTORY_ANIM_DURATION - (animation.ignoreAnimationDelay ? 0 : KDRUIManager.quickVictoryCardAnimationDelay);
        animation.centerOnRectParameters = true;
        return animation;
    }

    /// <summary>The quick banner above the cards goes with them, or holds them.</summary>
    private void SkipCardAnimation()
    {
        if (UI.tapToSkipEnabled) UI.DismissWinAnimationCollectionPopup();
        if (victorySequenceInstance is KDRQuickVictoryAnimationSequence { canBeSkipped: false }) return;
        if (winningSequencesQueue.currWinningSequence is not KDRWinningAnimationEmpty)
            WinningAnalytics.AnimationSkipped(winningAnimations.lastAnimationPlayedDescription);
        CancelVictorySequence();
        winningSequencesQueue.SkipSequence();
    }

    private void CancelVictorySequence()
    {
        victorySequenceInstance?.CancelSequence(performCallback: false, immediate: true);
        victorySequenceInstance = null;
    }
}
