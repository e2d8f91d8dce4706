namespace Game.Winning;

/// <summary>The cards swarm from one place to another, and at last shrink or fade.</summary>
public sealed class KDRWinningAnimationRandomPoints(bool shrinkAtEnd) : KDRWinningAnimationPulse
{
    protected override int pulseCount => 4;

    protected override float pulseDuration => IsLastPulse ? 1 : 2;

    protected override void DoPulse()
    {
        foreach (KDRCard card in cards)
        {
            AnimateCardPosition(card, Somewhere(table.InSight), pulseDuration, TweenEasing.IOSEaseInOut);
            if (!IsLastPulse) continue;
            if (shrinkAtEnd) AnimateCardScale(card, Vector3.Zero, pulseDuration, TweenEasing.IOSEaseInOut);
            else AnimateCardVertexColor(card, Color.White.Fade(0), pulseDuration, TweenEasing.IOSEaseInOut);
        }
    }
}
