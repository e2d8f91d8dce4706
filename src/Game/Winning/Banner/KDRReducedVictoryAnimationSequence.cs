namespace Game.Winning;

/// <summary>The same words, without any motion.</summary>
public sealed class KDRReducedVictoryAnimationSequence(KDRVictoryAnimation banner, string headerText, string subheaderText,
    bool gotNewRecord, FontSizes standardFontSize, FontSizes smallFontSize)
    : KDRVictoryAnimationSequence(banner, headerText, subheaderText, gotNewRecord, standardFontSize, smallFontSize)
{
    private KDRTimerBase? countdownTimer;

    public override void CancelSequence(bool performCallback, bool immediate)
    {
        countdownTimer?.Stop();
        base.CancelSequence(performCallback, immediate);
    }

    protected override void ShowVictoryUI()
    {
        victoryUI.ShowForReducedAnimations();
        base.ShowVictoryUI();
    }

    protected override void StartAnimation() => countdownTimer = new KDRCountdownTimer(GetDuration(), _ => OnAnimationComplete()).Start();
}
