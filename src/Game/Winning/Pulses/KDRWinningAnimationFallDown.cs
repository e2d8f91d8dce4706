namespace Game.Winning;

/// <summary>The cards line up along the top, and fall, each at its own pace.</summary>
public sealed class KDRWinningAnimationFallDown : KDRWinningAnimationPulse
{
    private const float SlowestFall = 0.1f, FastestFall = 0.7f; // heights of the window in a pulse

    protected override int pulseCount => 6;

    protected override float pulseDuration => 1;

    protected override float ChooseCardScale() => 0.8f;

    protected override void DoPulse()
    {
        for (int i = 0; i < cards.Count; i++)
        {
            KDRCard card = cards[i];
            if (currentPulse == 1)
            {
                AnimateCardPosition(card, new Vector2(Between(table.InSight.Left, table.InSight.Right), table.InSight.Top), pulseDuration, TweenEasing.IOSEaseInOut);
                continue;
            }
            float y = IsLastPulse ? table.OutOfSight.Bottom : card.LocalPosition.Y - screenRect.Height * (SlowestFall + Between(0, FastestFall) * i / cards.Count);
            AnimateCardPosition(card, new Vector2(card.LocalPosition.X, y), pulseDuration, TweenEasing.Linear);
        }
    }
}
