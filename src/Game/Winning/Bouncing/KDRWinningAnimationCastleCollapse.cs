/*
 * Adds a ball of six cards to the castle, flies it in fixed steps from the lower right, and turns
 * every place into a Projectile once it reaches the middle. The switch is activeProjectiles: while
 * it is null DoPerformanceUpdate flies the ball, and afterwards it moves the projectiles. At the
 * end MoveCardToEndPosition lets the cards fall.
 */
namespace Game.Winning;

/// <summary>A cannonball of six cards hits the castle, which bursts.</summary>
public sealed class KDRWinningAnimationCastleCollapse : KDRWinningAnimationSimpleCastle
{
    private const int CardsInBall = 6;
    private const float BallRadius = 0.1f, DegreesBetweenCards = 30, DepthAfterHit = 50;
    private static readonly Vector2 VelocityAfterHit = new(-200, 0);

    private readonly FixedSteps steps = new();
    private Node? cannonballObject;
    private Vector2 cannonballVelocity, cannonballSlowing; // for one step
    private Projectile[]? activeProjectiles; // from the hit on

    public KDRWinningAnimationCastleCollapse() => (performanceDuration, endDuration) = (4, 0.5f);

    private Vector2 cannonballPosition => playfieldRect.Size * new Vector2(2, -2);

    protected override void AddDestinations()
    {
        base.AddDestinations();
        // These go in after the castle's, as BeginAnimation takes the last six places for the
        // ball.
        for (int i = 0; i < CardsInBall; i++)
            AddDestination(cards[i], $"CannonballCard{i}").PlaceOnCircle(cannonballPosition, BallRadius, DegreesBetweenCards * i);

        // it reaches the middle with its sixtieth step, at the top of its arc
        cannonballVelocity = (playfieldRect.Centre - cannonballPosition) * new Vector2(8 / 420f, 2 / 60f);
        // Sideways, sixty steps add up to 60 - 1770 / 240 ≈ 52.6 times the first, and 52.6 · 8 /
        // 420 ≈ 1.002 of the way; upwards the speed has then sunk to 0.
        cannonballSlowing = cannonballVelocity / new Vector2(240, 60);
    }

    protected override void BeginAnimation()
    {
        base.BeginAnimation();
        cannonballObject = Join("Cannonball", cannonballPosition, cardDestinations[^CardsInBall..]);
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        // The hit ends the loop even if steps are left, and the projectiles start in the same
        // frame.
        for (int due = steps.Take(deltaTime); due > 0 && activeProjectiles is null; due--) FlyCannonball(cannonballObject!);
        foreach (Projectile projectile in activeProjectiles ?? []) projectile.BounceInWindow(deltaTime, table);
    }

    protected override void MoveCardToEndPosition(KDRWinningAnimationCardDestination place, int index) =>
        MoveBy(place.card, new(0, -2 * playfieldRect.Height), endDuration, 0, TweenEasing.QuadIn);

    private void FlyCannonball(Node ball)
    {
        ball.LocalPosition += new Vector3(cannonballVelocity, 0);
        cannonballVelocity -= cannonballSlowing;
        if (ball.WorldPosition.X > playfieldRect.Centre.X) return;
        ball.LocalPosition += new Vector3(0, 0, DepthAfterHit);
        activeProjectiles = [.. cardDestinations.Select(place => Burst(place.destination))];
    }

    /// <summary>What is near the middle goes first and fastest.</summary>
    private Projectile Burst(Node node)
    {
        Vector2 away = new Vector2(node.LocalPosition.X, node.LocalPosition.Y) - playfieldRect.Centre;
        // The 0.1 keeps the division below finite. With a width of 1000, a share of 0.1 gives 1000
        // pixels a second on each axis after 0.05 seconds, and a share of 1 gives 100 after 0.5.
        float distance = Math.Clamp(2 * away.Length() / Math.Max(playfieldRect.Width, playfieldRect.Height), 0.1f, 1);
        Vector2 outwards = new Vector2(away.X < 0 ? -1 : 1, away.Y < 0 ? -1 : 1) * playfieldRect.Width / (10 * distance);
        return new(node, node.Parent == cannonballObject ? VelocityAfterHit : outwards, popDelay: distance / 2);
    }
}
