namespace Game.Winning;

/// <summary>One card after another comes in at the top and tumbles down from side to side.</summary>
public sealed class KDRWinningAnimationFallZigZag : KDRWinningAnimationPulse
{
    private const int STAGGER_INTERVAL = 4; // pulses between two turns of a card
    private const int PULSE_LAG = 16; // pulses that a card is on the table
    private const float TurnSeconds = 0.5f; // from one turn of a card to the next
    private const float Lean = 25; // degrees, into the direction that the card has left
    private const float ShortestDrop = 0.2f, LongestDrop = 0.4f; // between two turns, in heights of the window

    protected override bool StartsFromPiles => false;

    protected override int pulseCount => cards.Count + PULSE_LAG + STAGGER_INTERVAL - 1;

    /// <summary>Cards that a time limit cuts short need a turn to leave.</summary>
    protected override float pulseDuration => IsLastPulse && HasTimeLimit() ? TurnSeconds : TurnSeconds / STAGGER_INTERVAL;

    public override float GetCancelDuration() => TurnSeconds;

    protected override float ChooseCardScale() => 0.8f;

    protected override void PositionCardsForStartSequence()
    {
        foreach (KDRCard card in cards) card.LocalPosition = new(screenRect.Centre.X, table.OutOfSight.Top, card.LocalPosition.Z);
    }

    protected override void DoPulse()
    {
        int oldest = IsLastPulse ? 0 : currentPulse - PULSE_LAG;
        for (int i = Math.Max(oldest, 0); i <= Math.Min(currentPulse, cards.Count - 1); i++)
        {
            KDRCard card = cards[i];
            bool hasCome = card.LocalPosition.Y < table.OutOfSight.Top; // a time limit spares the others the way
            if (IsLastPulse ? !hasCome : (currentPulse - i) % STAGGER_INTERVAL != 0) continue;
            float y = IsLastPulse || i == oldest ? table.OutOfSight.Bottom - cardRect.Height
                : i == currentPulse ? table.InSight.Top : card.LocalPosition.Y - Between(ShortestDrop, LongestDrop) * screenRect.Height;
            bool goesRight = i == currentPulse ? i % 2 == 0 : card.LocalPosition.X < playfieldRect.Centre.X;
            float x = float.Lerp(playfieldRect.Centre.X, goesRight ? table.InSight.Right : table.InSight.Left, Between(0.2f, 1));
            AnimateCardPosition(card, new Vector2(x, y), TurnSeconds, TweenEasing.Linear);
            AnimateCardAngle(card, goesRight ? Lean : -Lean, TurnSeconds, TweenEasing.QuadOut);
        }
    }
}
