/*
 * Gives each card a place in a pile and a random throw, then moves all the throws in each update
 * of the performance. AddDestinations prepares both before anything is seen to move. The
 * performance follows without a pause, since the beginning lasts 0 s, and at the end the container
 * sinks with all the cards in it.
 */
namespace Game.Winning;

/// <summary>The cards spring from four piles, bounce until they lie on the floor, and sink away.</summary>
public sealed class KDRWinningAnimationBounce : KDRWinningAnimationCascade
{
    private const float TIME_BETWEEN_PROJECTILES = 0.08f, TOTAL_BOUNCE_ANIM_DURATION = 10;
    private const float MIN_VELOCITY_HEIGHT_MODIFIER = 0.25f, MAX_VELOCITY_HEIGHT_MODIFIER = 5 / 6f, VELOCITY_X_MODIFIER = 5 / 6f;
    private const float END_MOVE_Y_MULTIPLIER = 4, GatheringSeconds = 0.3f;

    private Projectile[] activeProjectiles = [];

    public KDRWinningAnimationBounce()
    {
        (autoAdjustCoordScale, useDestinationZFor2DAnimation) = (false, true);
        (beginDuration, performanceDuration) = (0, TOTAL_BOUNCE_ANIM_DURATION);
    }

    protected override void AddDestinations()
    {
        // Lay moves the cards only so that their places can be read as destinations; these are the
        // positions to go back to.
        Vector3[] lying = [.. deck.myCards.Select(card => card.LocalPosition)];
        KDRCard[][] piles = SuitPiles.Of(deck);
        SuitPiles.Lay(piles, table);
        UseCards(SuitPiles.FromTheTop(piles));
        for (int i = 0; i < cards.Count; i++)
            AddDestination(cards[i], $"Card{i}", cards[i].LocalPosition with { Z = SuitPiles.CARD_Z_OFFSET * i });
        for (int i = 0; i < lying.Length; i++) deck.myCards[i].LocalPosition = lying[i]; // until the banner has gone
        activeProjectiles = [.. cardDestinations.Select(Throw)];
    }

    /// <summary>The piles gather while the first cards spring from them.</summary>
    protected override void BeginAnimation()
    {
        foreach (KDRCard card in cards) AnimateCard(card, Vector3.Zero, Vector3.Zero, GatheringSeconds, 0);
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        foreach (Projectile projectile in activeProjectiles) projectile.BounceInWindow(deltaTime, table);
    }

    protected override void DoEndAnimation()
    {
        // A card at height 0 ends with its upper edge four card heights below the window, so cards
        // lying higher sink out of sight too.
        float depth = screenRect.Bottom - (0.5f + END_MOVE_Y_MULTIPLIER) * cardRect.Height;
        MoveBy(containerObject, new(0, depth), endDuration, 0, TweenEasing.SineOut);
    }

    private Projectile Throw(KDRWinningAnimationCardDestination place, int index)
    {
        // Aims at a random point between the window's sides, so a card at the edge is thrown
        // inwards. From x = 3 towards -3 the speed is -5.
        float sideways = VELOCITY_X_MODIFIER * (Between(screenRect.Left, screenRect.Right) - place.position.X);
        float down = screenRect.Height * Between(MIN_VELOCITY_HEIGHT_MODIFIER, MAX_VELOCITY_HEIGHT_MODIFIER);
        // Cards start one after another: the one with index 51 waits 4.08 s.
        return new(place.destination, new(sideways, -down), TIME_BETWEEN_PROJECTILES * index);
    }
}
