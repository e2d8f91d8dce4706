using Game.Winning;

namespace Game.Daily;

/// <summary>A step of the show on the challenges' banner. All that it waits for is a tweener of its own, so that nothing of it
/// runs after a cancel.</summary>
public abstract class KDRDailyChallengeVictoryAnimationSequence(KDRDealBase completedDeal, KDRDailyChallengeVictoryAnimation victoryUI)
    : KDRIWinningSequence, KDRITapToSkip
{
    private readonly List<KDRTweenerBase> sequenceTweeners = [];
    private Action? onSequenceComplete;

    public bool canBeSkipped => false;

    public bool canBeAutoSkipped => false;

    protected DateTime Day => completedDeal.date;

    protected KDRDailyChallengeVictoryAnimation victoryUI { get; } = victoryUI;

    protected static KDRDailyChallengesArchives Archives => KDRDailyChallengesManager.instance!.archives;

    protected static KDRUIManager UI => KDRUIManager.instance!;

    protected static KDRCoreAudioHooks? Sounds => KDRCoreAudioHooks.instance;

    public virtual void StartSequence(Action? onComplete)
    {
        onSequenceComplete = onComplete;
        victoryUI.Show();
    }

    public virtual void CancelSequence(bool performCallback, bool immediate)
    {
        if (!performCallback) onSequenceComplete = null;
        OnAnimationComplete();
    }

    public void SkipSequence() { }

    public virtual float GetDuration() => victoryUI.victoryAnimation.DefaultClip!.Length;

    public bool PerformTapToSkip()
    {
        CancelSequence(performCallback: true, immediate: true);
        return true;
    }

    /// <summary>The next step may use the banner, so it is left first.</summary>
    protected virtual void OnAnimationComplete()
    {
        foreach (KDRTweenerBase tweener in sequenceTweeners.FindAll(tweener => tweener.tweenRunning)) tweener.Remove(tweenValueToEnd: false, callOnComplete: false);
        sequenceTweeners.Clear();
        victoryUI.Hide();
        Action? onComplete = onSequenceComplete;
        onSequenceComplete = null;
        onComplete?.Invoke();
    }

    protected void Run(KDRTweenerBase tweener)
    {
        Own(tweener);
        tweener.Start();
    }

    /// <summary>For one that has been started already.</summary>
    protected void Own(KDRTweenerBase tweener) => sequenceTweeners.Add(tweener);

    protected void After(float seconds, KDRTweenerBase.OnTweenCompletedCallback next) => Run(new KDRGenericTweener(seconds, next));

    protected void Play(ClipPlayer player, AnimationClip clip, KDRTweenerBase.OnTweenCompletedCallback? next = null) =>
        Run(new KDRClipAnimationTweener(player, clip, onComplete: next));
}
