namespace Game.Winning;

/// <summary>The cards swarm from one place to another, and at last shrink or fade.</summary>
public sealed class KDRWinningAnimationRandomPoints(bool shrinkAtEnd) : KDRWinningAnimationPulse
{
    protected override int pulseCount => 4;

    protected override float pulseDuration => IsLastPulse ? 1 : 2;

    protected override float ChooseCardScale() => 0.6f;

    protected override void DoPulse()
    {
        Swarm();
        foreach (KDRCard card in IsLastPulse ? cards : [])
        {
            if (shrinkAtEnd) AnimateCardScale(card, Vector3.Zero, pulseDuration, TweenEasing.IOSEaseInOut);
            else AnimateCardVertexColor(card, Color.White.Fade(0), pulseDuration, TweenEasing.IOSEaseInOut);
        }
    }
}
