namespace Game.Winning;

/// <summary>The cards swarm from one place to another, and then vanish into the middle.</summary>
public sealed class KDRWinningAnimationRandomZoomOut : KDRWinningAnimationPulse
{
    protected override int pulseCount => 3;

    protected override float pulseDuration => IsLastPulse ? 3 : 2;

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
