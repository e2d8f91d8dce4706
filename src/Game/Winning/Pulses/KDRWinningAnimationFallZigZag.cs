namespace Game.Winning;

/// <summary>One card after another comes in at the top and tumbles down from side to side.</summary>
public sealed class KDRWinningAnimationFallZigZag : KDRWinningAnimationPulse
{
    private const int STAGGER_INTERVAL = 4; // pulses between two turns of a card
    private const int PULSE_LAG = 16; // pulses that a card is on the table
    private const float DELTA_Y_MAX_SCREEN_PERCENT = 0.1f;

    protected override int pulseCount => cards.Count + PULSE_LAG + STAGGER_INTERVAL - 1;

    protected override float pulseDuration => 0.125f;

    protected override void PositionCardsForStartSequence()
    {
        foreach (KDRCard card in cards) card.LocalPosition = new(screenRect.Centre.X, table.OutOfSight.Top, card.LocalPosition.Z);
    }

    protected override void DoPulse()
    {
        int oldest = IsLastPulse ? 0 : currentPulse - PULSE_LAG;
        float longestDrop = Math.Max(screenRect.Width, screenRect.Height) * DELTA_Y_MAX_SCREEN_PERCENT * STAGGER_INTERVAL;
        for (int i = Math.Max(oldest, 0); i <= Math.Min(currentPulse, cards.Count - 1); i++)
        {
            if (!IsLastPulse && (currentPulse - i) % STAGGER_INTERVAL != 0) continue;
            float y = IsLastPulse || i == oldest ? table.OutOfSight.Bottom
                : i == currentPulse ? table.InSight.Top : cards[i].LocalPosition.Y - Between(0, longestDrop);
            AnimateCardPosition(cards[i], new Vector2(Between(table.InSight.Left, table.InSight.Right), y), STAGGER_INTERVAL * pulseDuration, TweenEasing.Linear);
        }
    }
}
