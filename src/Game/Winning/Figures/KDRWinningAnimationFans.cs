namespace Game.Winning;

/// <summary>Four fans of thirteen cards, each as large as its quarter of the table, which open further and further.</summary>
public sealed class KDRWinningAnimationFans : KDRWinningAnimationCascade
{
    private const int FAN_COUNT = 4, FAN_CARD_COUNT = 13;
    private const float SpreadAtFirst = 180, SpreadAdded = 60; // degrees
    private const float Gap = 0.15f, WidestGap = 1; // between two fans, in heights of a card

    public KDRWinningAnimationFans() => (autoAdjustCoordScale, useDestinationZFor2DAnimation) = (false, true);

    protected override void AddDestinations()
    {
        for (int i = 0; i < FAN_COUNT * FAN_CARD_COUNT; i++)
        {
            AddDestination(cards[i], $"Fan{i / FAN_CARD_COUNT}Card{i % FAN_CARD_COUNT}", new(0, 0, i));
            Place(i, SpreadAtFirst);
        }
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        float spread = SpreadAtFirst + SpreadAdded * elapsedPerformanceTime / performanceDuration;
        for (int i = 0; i < cardDestinations.Count; i++) Place(i, spread).MoveNode();
    }

    private KDRWinningAnimationCardDestination Place(int index, float spread)
    {
        (int fan, int card) = Math.DivRem(index, FAN_CARD_COUNT);
        (Vector2 quarter, float w, float h) = (playfieldRect.Size / 2, cardRect.Width, cardRect.Height);
        float below = (h + MathF.Sqrt(3) * w) / 4; // what the outermost cards of the open fan need under their middles
        float radius = Math.Min((quarter.X - Gap * h - h) / 2, (quarter.Y - Gap * h - h / 2 - below) / 1.5f);
        // where the table is much higher or wider than the fans, they stay together instead of leaving its middle empty
        Vector2 apart = Vector2.Min(quarter, new(2 * radius + h + WidestGap * h, 1.5f * radius + h / 2 + below + WidestGap * h));
        Vector2 middle = playfieldRect.Centre + apart / 2 * new Vector2(fan % 2 == 0 ? 1 : -1, fan < 2 ? -1 : 1);
        Vector2 centre = middle - new Vector2(0, (radius / 2 + h / 2 - below) / 2);
        return cardDestinations[index].PlaceOnCircle(centre, radius, spread * card / (FAN_CARD_COUNT - 1) - spread / 2);
    }
}
