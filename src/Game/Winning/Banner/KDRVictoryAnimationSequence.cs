namespace Game.Winning;

/// <summary>Congratulates the player with a banner across the table.</summary>
public class KDRVictoryAnimationSequence(KDRVictoryAnimation victoryUI, string headerText, string subheaderText, bool gotNewRecord,
    FontSizes standardFontSize, FontSizes smallFontSize) : KDRIWinningSequence
{
    private Action? onSequenceComplete;
    private KDRTweenerBase? sequenceTweener;

    public bool canBeSkipped => true;

    public bool canBeAutoSkipped => true;

    protected KDRVictoryAnimation victoryUI { get; } = victoryUI;

    public void StartSequence(Action? onComplete)
    {
        onSequenceComplete = onComplete;
        ShowVictoryUI();
        StartAnimation();
    }

    /// <summary>Never reports its end.</summary>
    public virtual void CancelSequence(bool performCallback, bool immediate)
    {
        sequenceTweener?.Remove(tweenValueToEnd: true, callOnComplete: false);
        victoryUI.Hide();
    }

    public void SkipSequence() { }

    public virtual float GetDuration() => victoryUI.victoryAnimation.DefaultClip!.Length;

    protected virtual void ShowVictoryUI()
    {
        KDRVictoryAnimation.VictoryColor color = KDRVictoryAnimation.ColorFor(gotNewRecord);
        victoryUI.Show();
        victoryUI.SetHeaderText(headerText, color, standardFontSize);
        victoryUI.SetSubheaderText(subheaderText, color, smallFontSize);
    }

    protected virtual void StartAnimation()
    {
        victoryUI.ShowForFullAnimations();
        sequenceTweener = new KDRClipAnimationTweener(victoryUI.victoryAnimation, onComplete: OnAnimationComplete);
        sequenceTweener.Start();
    }

    protected virtual void OnAnimationComplete()
    {
        victoryUI.Hide();
        Action? onComplete = onSequenceComplete;
        onSequenceComplete = null;
        onComplete?.Invoke();
    }
}
