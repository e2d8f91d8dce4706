namespace Game.Winning;

/// <summary>The cards swarm from one place to another, and then vanish into the middle.</summary>
public sealed class KDRWinningAnimationRandomZoomOut : KDRWinningAnimationPulse
{
    private const float SwarmSeconds = 2, ZoomSeconds = 5;

    protected override int pulseCount => 3;

    protected override float pulseDuration => Pace * (IsLastPulse ? ZoomSeconds : SwarmSeconds);

    /// <summary>A time limit makes it quicker. Otherwise the cards would vanish on their way.</summary>
    private float Pace => HasTimeLimit() ? Math.Min(1, timeLimit / (2 * SwarmSeconds + ZoomSeconds)) : 1;

    protected override float ChooseCardScale() => 0.6f;

    protected override void DoPulse()
    {
        if (!IsLastPulse) Swarm();
        foreach (KDRCard card in IsLastPulse ? cards : [])
        {
            AnimateCardPosition(card, playfieldRect.Centre, pulseDuration, TweenEasing.IOSEaseInOut);
            AnimateCardScale(card, Vector3.Zero, pulseDuration, TweenEasing.IOSEaseInOut);
        }
    }
}
