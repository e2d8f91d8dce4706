namespace Game.Winning;

/// <summary>A fan of thirteen cards in each corner, which opens further and further.</summary>
public sealed class KDRWinningAnimationFans : KDRWinningAnimationCascade
{
    private const int FAN_COUNT = 4, FAN_CARD_COUNT = 13;
    private const float SpreadAtFirst = 180, SpreadAdded = 60; // degrees

    public KDRWinningAnimationFans() => (autoAdjustCoordScale, useDestinationZFor2DAnimation) = (false, true);

    public override bool centerOnRectParameters => false;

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
        float fromEdge = cardRect.Height;
        Vector2 centre = new(
            fan % 2 == 0 ? playfieldRect.Right - fromEdge : playfieldRect.Left + fromEdge,
            fan < 2 ? playfieldRect.Bottom + fromEdge : playfieldRect.Top - fromEdge);
        return cardDestinations[index].PlaceOnCircle(centre, cardRect.Height / 2, spread * card / (FAN_CARD_COUNT - 1) - spread / 2);
    }
}
