namespace Game.Winning;

/// <summary>Congratulates above the cards, which dance already: the next step begins before this one has left.</summary>
public sealed class KDRQuickVictoryAnimationSequence(string headerText, bool gotNewRecord)
    : KDRVictoryAnimationSequence(headerText, subheaderText: "", gotNewRecord)
{
    /// <summary>Until the next step begins, in seconds.</summary>
    public const float cardAnimationDelay = 0.5f;

    private KDRTimerBase? cardAnimationDelayTimer;

    public override void CancelSequence(bool performCallback, bool immediate)
    {
        cardAnimationDelayTimer?.Stop();
        base.CancelSequence(performCallback, immediate);
    }

    protected override void StartAnimation(KDRVictoryAnimation banner)
    {
        banner.ShowAboveDance();
        base.StartAnimation(banner);
        cardAnimationDelayTimer = new KDRCountdownTimer(cardAnimationDelay, _ => ReportCompletion()).Start();
    }
}
