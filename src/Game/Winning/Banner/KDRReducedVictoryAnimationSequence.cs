namespace Game.Winning;

/// <summary>The same words, without any motion.</summary>
public sealed class KDRReducedVictoryAnimationSequence(string headerText, string subheaderText, bool gotNewRecord)
    : KDRVictoryAnimationSequence(headerText, subheaderText, gotNewRecord)
{
    private KDRTimerBase? countdownTimer;

    public override void CancelSequence(bool performCallback, bool immediate)
    {
        countdownTimer?.Stop();
        base.CancelSequence(performCallback, immediate);
    }

    protected override void StartAnimation(KDRVictoryAnimation banner)
    {
        banner.ShowForReducedAnimations();
        countdownTimer = new KDRCountdownTimer(GetDuration(), _ => OnAnimationComplete()).Start();
    }
}
