using Game.Winning;

namespace Game.CardGame;

// The first steps of every show: the banner and the dance of the cards.
public abstract partial class KDRGameLogic
{
    /// <summary>How long a newly collected animation is announced, and how much of that it still plays, in seconds.</summary>
    public const float WINNING_ANIM_COLLECT_TOTAL_LENGTH = 3, WINNING_ANIM_COLLECT_OVERLAP_TIME = 2;

    private const float QUICK_VICTORY_ANIM_DURATION = 5;
    private const float QUICK_VICTORY_SKIP_WINNING_ANIM_DURATION = 4; // for players who skip the cards

    private const float ClearingSeconds = 0.3f;

    private KDRTweenerBase? clearing;

    /// <summary>This show announces a newly collected animation.</summary>
    public bool showingCollectionPopupFlag { get; private set; }

    private void AddVictorySequences(List<KDRIWinningSequence> steps, KDRDealBase deal, KDRGameWonResult result)
    {
        bool isQuick = UI.ShouldUseQuickVictoryAnimation();
        KDRWinningAnimationBase? animation = BaseSettings.skipWinningCardAnimations ? null : TakeCardAnimation(isQuick);
        string name = winningAnimations.cachedAnimationName;
        showingCollectionPopupFlag = animation is not null && Collect(name) && ShouldShowWinningAnimationPopup()
            && winningAnimations.GetWinningAnimationPackIndexWithAnimation(name) >= 0;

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
        if (showingCollectionPopupFlag) AddAnnouncement(steps, name, isQuick);
        winningAnimations.ClearCachedAnimation();
    }

    /// <summary>Answers whether the animation is new. The win was saved before it was chosen.</summary>
    private bool Collect(string name)
    {
        if (!IsCollectingWinningAnimations() || !winningAnimations.HandleWinningAnimationPlayed(name)) return false;
        GameManager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
        return true;
    }

    /// <summary>A pause in which the popup is seen. The quick banner brings it while the cards still dance; else it follows them.</summary>
    private void AddAnnouncement(List<KDRIWinningSequence> steps, string name, bool isQuick)
    {
        if (!isQuick) steps.Add(new KDRSequenceableAction(ShowPopup, null, canBeSkipped: true, canBeAutoSkipped: true));
        float secondsSeenBefore = isQuick ? WINNING_ANIM_COLLECT_OVERLAP_TIME : 0;
        steps.Add(new KDRWinningAnimationEmpty(playfieldBase.deck, WINNING_ANIM_COLLECT_TOTAL_LENGTH - secondsSeenBefore));

        void ShowPopup(Action done)
        {
            UI.ShowWinAnimationCollectionPopup(name);
            done();
        }
    }

    private KDRWinningAnimationBase TakeCardAnimation(bool isQuick)
    {
        ShowTable table = GetShowTable();
        KDRWinningAnimationBase animation = winningAnimations.cachedAnimation ?? winningAnimations.CreateRandomAnimation(table.foundations);
        animation.Initialize(table);
        if (isQuick) animation.timeLimit = QUICK_VICTORY_ANIM_DURATION - (animation.ignoreAnimationDelay ? 0 : KDRUIManager.quickVictoryCardAnimationDelay);
        return animation;
    }

    /// <summary>The quick banner above the cards goes with them, or holds them.</summary>
    private void SkipCardAnimation()
    {
        if (victorySequenceInstance is KDRQuickVictoryAnimationSequence { canBeSkipped: false }) return;
        UI.DismissWinAnimationCollectionPopup();
        if (winningSequencesQueue.currWinningSequence is not KDRWinningAnimationEmpty)
            WinningAnalytics.AnimationSkipped(winningAnimations.lastAnimationPlayedDescription);
        CancelVictorySequence();
        winningSequencesQueue.SkipSequence();
    }

    /// <summary>Cards that the dance doesn't take from their piles fade with the banner before it.</summary>
    private KDRGenericTweener ClearTable(KDRIWinningSequence banner)
    {
        KDRWinningAnimationBase? dance = winningSequencesQueue.GetSequenceOfType<KDRWinningAnimationBase>();
        KDRCard[] leaving = [.. playfieldBase.deck.myCards.Where(card => card.Shown && dance?.TakesFromPile(card) != true)];
        float seconds = banner is KDRQuickVictoryAnimationSequence quick ? quick.cardAnimationDelay : banner.GetDuration();
        var fade = new KDRGenericTweener(Fade, ClearingSeconds, Math.Max(0, seconds - ClearingSeconds));
        fade.Start();
        return fade;

        void Fade(float share)
        {
            foreach (KDRCard card in leaving) card.SetVertexColor(Color.White.Fade(1 - share));
        }
    }

    private void CancelVictorySequence()
    {
        clearing?.Remove(tweenValueToEnd: false, callOnComplete: false);
        victorySequenceInstance?.CancelSequence(performCallback: false, immediate: true);
        victorySequenceInstance = null;
    }
}
