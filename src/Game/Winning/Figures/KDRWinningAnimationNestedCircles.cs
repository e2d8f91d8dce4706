/*
 * Sets 52 cards in two rings of 26, each place worked out from the card's index and the seconds
 * gone by. AddDestinations lays the rings out as they are at second 0, and
 * PositionCardsForBeginning shrinks the cards to nothing in the middle. Each update then calls
 * Place afresh with the total time, so uneven frames add up no error.
 */
namespace Game.Winning;

/// <summary>Two rings grow out of the middle and turn against each other.</summary>
public sealed class KDRWinningAnimationNestedCircles : KDRWinningAnimationCascade
{
    private const int CIRCLE_COUNT = 2, CardsInCircle = 26;
    private const float CIRCLE_ROTATION_SPEED = 57.29578f; // degrees in a second
    private const float Gap = 0.04f, LeavingSeconds = 0.75f; // of a card's height, and seconds

    /// <summary>
    /// The right side is evaluated first, so the performance gains the old beginDuration before
    /// that becomes 0.
    /// </summary>
    public KDRWinningAnimationNestedCircles()
    {
        (autoAdjustCoordScale, useDestinationZFor2DAnimation) = (false, true);
        (beginDuration, performanceDuration) = (0, beginDuration + performanceDuration);
    }

    protected override bool StartsFromPiles => false;

    protected override float ChooseCardScale() => 0.8f;

    protected override void AddDestinations()
    {
        for (int i = 0; i < CIRCLE_COUNT * CardsInCircle; i++)
        {
            AddDestination(cards[i], $"Card{i % CardsInCircle}", new(0, 0, i));
            Place(i, seconds: 0);
        }
    }

    protected override void PositionCardsForBeginning()
    {
        foreach (KDRCard card in cards) (card.LocalPosition, card.LocalScale) = (new(playfieldRect.Centre, card.LocalPosition.Z), Vector3.Zero);
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        for (int i = 0; i < cardDestinations.Count; i++) Place(i, elapsedPerformanceTime).MoveNode();
    }

    protected override void MoveCardToEndPosition(KDRWinningAnimationCardDestination place, int index)
    {
        // The card's own upward direction after its turn, so the angle reached by then decides
        // where it flies.
        Vector2 outwards = Vector2.Transform(Vector2.UnitY, place.card.LocalRotation);
        MoveBy(place.card, outwards * screenRect.Size.Length() / 2, LeavingSeconds, 0, TweenEasing.IOSEaseInOut);
    }

    private KDRWinningAnimationCardDestination Place(int index, float seconds)
    {
        (int circle, int card) = Math.DivRem(index, CardsInCircle);
        // If the smaller side measures 10 card heights, the outer radius is 4.5 and the inner one
        // 4.5 - 1.04 = 3.46.
        float radius = (playfieldRect.SmallerDimension() - cardRect.Height) / 2 - circle * (1 + Gap) * cardRect.Height;
        float angle = 360f * card / CardsInCircle + Alternate(circle) * CIRCLE_ROTATION_SPEED * seconds;
        return cardDestinations[index].PlaceOnCircle(playfieldRect.Centre, radius, angle);
    }
}
