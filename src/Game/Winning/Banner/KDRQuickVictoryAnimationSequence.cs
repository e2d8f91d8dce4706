using Game.Goals;

namespace Game.Winning;

/// <summary>Congratulates above the cards, which dance already: the next step begins long before this one has left.</summary>
/// <param name="animCollectionName">Of the animation that follows, if it is new in the collection; else empty.</param>
/// <param name="animCollectionDelay">The time limit of that animation.</param>
public sealed class KDRQuickVictoryAnimationSequence(KDRQuickVictoryAnimation victoryUI, string headerText, string subHeaderText,
    bool gotNewRecord, FontSizes standardFontSize, FontSizes smallFontSize, string animCollectionName, float animCollectionDelay)
    : KDRIWinningSequence
{
    private const float MAX_SEQUENCE_TIME = 10;

    private readonly List<KDRTimerBase> timers = [];
    private KDRTweenerBase? clipTweener;
    private ExperienceAward? award;
    private bool hideProgressionUIAfterAnimation = true;

    /// <summary>Fills the experience bar; null for a win without experience.</summary>
    public uint? xpEarned { get; set; }

    /// <summary>Until the next step begins, in seconds.</summary>
    public float cardAnimationDelay { get; set; }

    /// <summary>Players who have never seen an animation join the collection shall not miss the first one.</summary>
    public bool canBeSkipped => !AnnouncesAnimation || UI.tapToSkipEnabled
        || KDRGameManagerBase.instance!.gameLogicBase.winningAnimations.hasShownWinningAnimationCollectionPopup;

    public bool canBeAutoSkipped => true;

    private bool AnnouncesAnimation => animCollectionName.Length > 0;

    private static KDRUIManager UI => KDRUIManager.instance!;

    /// <summary>A new level is announced next.</summary>
    public void PreventProgressionUIFromHiding() => hideProgressionUIAfterAnimation = false;

    public void StartSequence(Action? onComplete)
    {
        ShowVictoryUI();
        if (xpEarned is { } experience) ShowExperienceUI(experience);
        Play(VictoryClips.QuickIntro);
        After(KDRQuickVictoryAnimation.outroTimerDuration, () => Play(VictoryClips.QuickOutro, OnOutroComplete));
        victoryUI.ShowForFullAnimations();
        if (AnnouncesAnimation) ScheduleAnnouncement();
        if (cardAnimationDelay > 0) After(cardAnimationDelay, onComplete);
        else onComplete?.Invoke();
    }

    /// <summary>Also after it has reported its end, which it never does from here.</summary>
    public void CancelSequence(bool performCallback, bool immediate)
    {
        victoryUI.StopFanfare();
        clipTweener?.Remove(tweenValueToEnd: true, callOnComplete: false);
        foreach (KDRTimerBase timer in timers) timer.Stop();
        if (AnnouncesAnimation) UI.DismissWinAnimationCollectionPopup();
        OnOutroComplete();
    }

    public void SkipSequence() { }

    public float GetDuration() =>
        victoryUI.victoryAnimation.DefaultClip!.Length + (AnnouncesAnimation ? KDRGameLogic.WINNING_ANIM_COLLECT_TOTAL_LENGTH : 0);

    private void ShowVictoryUI()
    {
        KDRVictoryAnimation.VictoryColor color = KDRVictoryAnimation.ColorFor(gotNewRecord);
        bool hasHeader = headerText.Length > 0;
        victoryUI.Show();
        victoryUI.SetHeaderActive(hasHeader);
        victoryUI.SetHeaderText(headerText, color, standardFontSize);
        victoryUI.SetSubheaderText(subHeaderText, hasHeader ? smallFontSize : standardFontSize);
    }

    private void ShowExperienceUI(uint experience)
    {
        (award = new()).Start(victoryUI.particleSpawnPos, experience);
        UI.progressionBarController?.ShowShortenedAnimationGradient(withAnimation: true);
    }

    private void OnOutroComplete()
    {
        award?.End(hideProgressionUIAfterAnimation);
        if (award is not null) UI.progressionBarController?.HideShortenedAnimationGradient(withAnimation: true);
        victoryUI.Hide();
    }

    /// <summary>The popup comes while the cards still dance. The show takes it away; should it not, a timer does.</summary>
    private void ScheduleAnnouncement()
    {
        After(cardAnimationDelay + animCollectionDelay - KDRGameLogic.WINNING_ANIM_COLLECT_OVERLAP_TIME,
            () => UI.ShowWinAnimationCollectionPopup(animCollectionName));
        After(MAX_SEQUENCE_TIME, UI.DismissWinAnimationCollectionPopup);
    }

    private void Play(AnimationClip clip, KDRTweenerBase.OnTweenCompletedCallback? onComplete = null)
    {
        clipTweener = new KDRClipAnimationTweener(victoryUI.victoryAnimation, clip, onComplete: onComplete);
        clipTweener.Start();
    }

    private void After(float seconds, Action? action) => timers.Add(new KDRCountdownTimer(seconds, _ => action?.Invoke()).Start());
}
