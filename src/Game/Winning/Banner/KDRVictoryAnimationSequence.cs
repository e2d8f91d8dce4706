/*
 * Plays the banner as one step of the show and reports when its clip has run. StartSequence keeps
 * the callback, fills the banner and calls StartAnimation, which a derived class can replace to
 * leave out the sparks. The clip's tweener leads to OnAnimationComplete, which hides the banner
 * and hands control on, while CancelSequence takes the banner away without that report.
 */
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
    public void CancelSequence(bool performCallback, bool immediate)
    {
        // Must come before Hide, because StopFanfare does nothing once the banner is inactive.
        victoryUI.StopFanfare();
        sequenceTweener?.Remove(tweenValueToEnd: true, callOnComplete: false);
        victoryUI.Hide();
    }

    public void SkipSequence() { }

    public float GetDuration() => victoryUI.victoryAnimation.DefaultClip!.Length;

    private void ShowVictoryUI()
    {
        KDRVictoryAnimation.VictoryColor color = KDRVictoryAnimation.ColorFor(gotNewRecord);
        victoryUI.Show();
        victoryUI.ShowEmblem(color);
        victoryUI.SetHeaderText(headerText, color, standardFontSize);
        victoryUI.SetSubheaderText(subheaderText, smallFontSize);
    }

    protected virtual void StartAnimation()
    {
        // The sparks keep the width of the words free, so the texts must be set by now.
        victoryUI.ShowForFullAnimations();
        PlayClip();
    }

    protected void PlayClip()
    {
        sequenceTweener = new KDRClipAnimationTweener(victoryUI.victoryAnimation, onComplete: OnAnimationComplete);
        sequenceTweener.Start();
    }

    private void OnAnimationComplete()
    {
        victoryUI.Hide();
        Action? onComplete = onSequenceComplete;
        // Emptied before the call, or a callback that starts this sequence again would lose the
        // one just stored.
        onSequenceComplete = null;
        onComplete?.Invoke();
    }
}
