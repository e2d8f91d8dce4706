namespace Game.Winning;

/// <summary>The cards swarm from one place to another, and then vanish slowly into the middle.</summary>
public sealed class KDRWinningAnimationRandomZoomOut : KDRWinningAnimationPulse
{
    protected override int pulseCount => 3;

    protected override float pulseDuration => IsLastPulse ? 5 : 2;

    protected override void DoPulse()
    {
        foreach (KDRCard card in cards)
        {
            AnimateCardPosition(card, IsLastPulse ? Vector2.Zero : Somewhere(table.InSight), pulseDuration, TweenEasing.IOSEaseInOut);
            if (IsLastPulse) AnimateCardScale(card, Vector3.Zero, pulseDuration, TweenEasing.IOSEaseInOut);
        }
    }
}
