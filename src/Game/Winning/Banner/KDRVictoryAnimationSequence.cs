namespace Game.Winning;

/// <summary>Congratulates the player with a banner across the table.</summary>
public class KDRVictoryAnimationSequence(string headerText, string subheaderText, bool gotNewRecord) : KDRIWinningSequence
{
    private Action? onSequenceComplete;
    private KDRTweenerBase? sequenceTweener;
    private KDRVictoryAnimation? victoryUI;

    public bool canBeSkipped => true;

    public bool canBeAutoSkipped => true;

    public void StartSequence(Action? onComplete)
    {
        onSequenceComplete = onComplete;
        var color = gotNewRecord ? KDRVictoryAnimation.VictoryColor.Blue : KDRVictoryAnimation.VictoryColor.Golden;
        victoryUI = KDRUIManager.instance!.uiRoot.Add(new KDRVictoryAnimation(headerText, subheaderText, color));
        StartAnimation(victoryUI);
    }

    public virtual void CancelSequence(bool performCallback, bool immediate)
    {
        sequenceTweener?.Remove(tweenValueToEnd: false, callOnComplete: false);
        victoryUI.OrNull()?.DestroyNow();
    }

    public void SkipSequence() { }

    public float GetDuration() => VictoryClip.Length;

    protected virtual void StartAnimation(KDRVictoryAnimation banner)
    {
        banner.ShowForFullAnimations();
        sequenceTweener = new KDRClipAnimationTweener(banner.victoryAnimation, onComplete: OnAnimationComplete);
        sequenceTweener.Start();
    }

    protected void OnAnimationComplete()
    {
        victoryUI.OrNull()?.DestroyNow();
        ReportCompletion();
    }

    protected void ReportCompletion()
    {
        Action? onComplete = onSequenceComplete;
        onSequenceComplete = null;
        onComplete?.Invoke();
    }
}
