/*
 * Deals the cards out to balls of thirteen, each with a node on which its cards' nodes hang.
 * AddDestinations lays the places folded, and BeginAnimation groups them into the balls that the
 * later methods share. DoPerformanceUpdate passes each ball whose turn has come to Open until its
 * FanAmount is 1, and from then on to Roll. DoEndAnimation folds the balls and drops them below
 * the window.
 */
namespace Game.Winning;

/// <summary>Wheels of thirteen cards open in the middle, one after another, and roll and bounce about.</summary>
public sealed class KDRWinningAnimationBouncingBall : KDRWinningAnimationCascade
{
    private const int CARDS_PER_BALL = 13;
    private const float BALL_CARD_RADIUS_RATIO = 1.4f, BallsInSecond = 2, OpeningsInSecond = 1.5f, FlightSeconds = 0.4f, END_TWEEN_DURATION = 0.5f;
    private const float BOUNCE_Y_DECAY = 0.95f, BOUNCE_X_DECAY = 0.92f;
    private const float GRAVITY_FACTOR = 5; // heights of the table in a second squared
    private const float LowestThrow = 0.6f; // compared with one that reaches the upper edge

    private Ball[] balls = [];

    /// <summary>
    /// The right side is read before anything is assigned, so the performance gets 1.5 + 5.5 = 7
    /// seconds and the total stays the same.
    /// </summary>
    public KDRWinningAnimationBouncingBall()
    {
        (autoAdjustCoordScale, useDestinationZFor2DAnimation) = (false, true);
        (beginDuration, performanceDuration) = (0, beginDuration + performanceDuration);
    }

    private float ballRadius => BALL_CARD_RADIUS_RATIO * cardRect.Height;

    /// <summary>To the corners of its cards.</summary>
    private float Reach => float.Hypot(ballRadius, cardRect.Width / 2);

    protected override float ChooseCardScale() => 0.65f;

    protected override void AddDestinations()
    {
        // Cards beyond the last full thirteen get no place, so Open can count on thirteen in each
        // ball.
        for (int i = 0; i < cards.Count - cards.Count % CARDS_PER_BALL; i++)
            PlaceInBall(AddDestination(cards[i], $"Card{i % CARDS_PER_BALL}", new(0, 0, i)), angle: 180); // folded
    }

    /// <summary>Cards stay on the table until it is their ball's turn.</summary>
    protected override void BeginAnimation()
    {
        float side = playfieldRect.SmallerDimension();
        // From v² = 2gh, with h the room above a ball in the middle: a height of 1000 and a reach
        // of 200 give √(2 · 5000 · 300) ≈ 1732. The 0 keeps the root real on a low table.
        float highest = MathF.Sqrt(2 * GRAVITY_FACTOR * playfieldRect.Height * Math.Max(playfieldRect.Height / 2 - Reach, 0));
        balls = [.. cardDestinations.Chunk(CARDS_PER_BALL).Select((places, i) => new Ball(Join($"Ball{i}", playfieldRect.Centre, places), places)
        {
            Velocity = new(Between(-side, side), highest * Between(LowestThrow, 1)),
        })];
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        // Ball i starts after (i + 1) / 2 seconds: the first at 0.5, the fourth at 2.
        for (int i = 0; i < Math.Min((int)(BallsInSecond * elapsedPerformanceTime), balls.Length); i++)
        {
            if (balls[i].FanAmount < 1) Open(balls[i], deltaTime);
            else Roll(balls[i], deltaTime);
        }
    }

    /// <summary>Each ball folds its cards together at its lowest point, and drops.</summary>
    protected override void DoEndAnimation()
    {
        foreach (Ball ball in balls)
        {
            foreach (KDRWinningAnimationCardDestination place in ball.Places)
            {
                // The ball's node keeps its turn, so the place makes up for it: with the node at
                // -30 the card goes to 210, and together they point straight down.
                PlaceInBall(place, 180 - ball.Node.LocalEuler.Z);
                AnimateToRotation(place.destination.LocalEuler, Angles.ToEuler(place.rotation), place.destination, END_TWEEN_DURATION);
                AnimateToPosition(place.destination.LocalPosition, place.position, place.destination, END_TWEEN_DURATION);
                if (ball.FanAmount == 0) AnimateCard(place.card, Vector3.Zero, Vector3.Zero, END_TWEEN_DURATION, 0); // its turn never came
            }
            AnimateToPosition(ball.Node.LocalPosition, ball.Node.LocalPosition with { Y = screenRect.Bottom - ballRadius }, ball.Node, END_TWEEN_DURATION);
        }
    }

    private void Open(Ball ball, float seconds)
    {
        // The flights start while FanAmount is still 0, so this must come before it is raised.
        foreach (KDRWinningAnimationCardDestination place in ball.FanAmount == 0 ? ball.Places : [])
            AnimateCard(place.card, Vector3.Zero, Vector3.Zero, FlightSeconds, 0);
        ball.FanAmount = Math.Min(1, ball.FanAmount + OpeningsInSecond * seconds);
        for (int i = 0; i < CARDS_PER_BALL; i++)
        {
            KDRWinningAnimationCardDestination place = ball.Places[i];
            // The last card stays at 180 and the others fan out from it; fully open, card 0 is at
            // 180 - 332.3 = -152.3, one step of 27.7 from the last.
            PlaceInBall(place, 180 - 360f * (CARDS_PER_BALL - 1 - i) / CARDS_PER_BALL * ball.FanAmount).MoveNode();
        }
    }

    private void Roll(Ball ball, float seconds)
    {
        Rect room = playfieldRect.Grow(-Reach);
        ball.Velocity.Y -= GRAVITY_FACTOR * playfieldRect.Height * seconds; // first, so that no throw rises above the height reckoned for it
        Vector3 place = ball.Node.LocalPosition + new Vector3(ball.Velocity * seconds, 0);
        // Rolls without slipping: the way divided by the radius is the angle in radians, taken off
        // because moving right turns the ball clockwise.
        ball.Node.LocalEuler -= new Vector3(0, 0, float.RadiansToDegrees(ball.Velocity.X * seconds / ballRadius));
        if (place.X < room.Left) (place.X, ball.Velocity.X) = (room.Left, Math.Abs(ball.Velocity.X));
        if (place.X > room.Right) (place.X, ball.Velocity.X) = (room.Right, -Math.Abs(ball.Velocity.X));
        if (place.Y < room.Bottom) (place.Y, ball.Velocity) = (room.Bottom, ball.Velocity * new Vector2(BOUNCE_X_DECAY, -BOUNCE_Y_DECAY));
        ball.Node.LocalPosition = place;
    }

    /// <summary>
    /// The radius is that of the card's middle, so its outer edge lies at ballRadius. Only the
    /// layout changes here; the node follows through MoveNode or a tween.
    /// </summary>
    private KDRWinningAnimationCardDestination PlaceInBall(KDRWinningAnimationCardDestination place, float angle) =>
        place.PlaceOnCircle(Vector2.Zero, ballRadius - cardRect.Height / 2, angle);

    private sealed record Ball(Node Node, KDRWinningAnimationCardDestination[] Places)
    {
        public Vector2 Velocity;

        /// <summary>From 0 while it waits to 1 when it is open.</summary>
        public float FanAmount;
    }
}
