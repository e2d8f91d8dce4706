/*
 * Plays a brick game by itself with the winning cards. AddDestinations lays out the bricks first,
 * then the paddle and last the ball, an order that the Paddle and Ball properties rely on. Each
 * step moves the ball, settles its bounces and hits, and only then lets the paddle follow the
 * ball's new place. Random nudges to both speeds make the games differ.
 */
namespace Game.Winning;

/// <summary>A paddle keeps a ball in the air, which knocks the bricks out of a wall.</summary>
public sealed class KDRWinningAnimationBreakout : ShootingGallery
{
    private const float BALL_SCALE = 0.4f, StepsToTop = 32;
    private const int MostRows = 3, CardsInGame = 3;

    // what the first hits do to the ball's way to the side
    private static readonly int[] ballDirections = [1, -1, 1, -1, 1, 1, -1, 1];

    private float ballSpeedHorizontal, playerSpeed;
    private bool moveUp = true;
    private int hits;

    public KDRWinningAnimationBreakout() => performanceDuration = 7;

    private Node Paddle => cardDestinations[^2].destination;

    private Node Ball => cardDestinations[^1].destination;

    /// <summary>Half the sizes of ball and paddle together. Both lie on their sides.</summary>
    private Vector2 Contact => new Vector2(cardRect.Height, cardRect.Width) * (1 + BALL_SCALE) / 2;

    private float UsualSpeed => playfieldRect.Width / 180;

    protected override void AddDestinations()
    {
        // Holding back three cards keeps the ball's index, EnemyCount + 2, inside the list: 52
        // cards leave at most 49 for bricks.
        MeasureBlock(shareOfWidth: 1, MostRows, cards.Count - CardsInGame);
        SetUpEnemies();
        SetUpGameCard(EnemyCount + 1, scale: 1);
        SetUpGameCard(EnemyCount + 2, BALL_SCALE);
        int side = Alternate(Random.Next(2));
        float nudge = Between(-0.5f, 0.5f);
        ballSpeedHorizontal = side * UsualSpeed + nudge;
        // Side cancels out, which leaves the usual speed plus 2 * side * nudge. With a usual speed
        // of 5, side -1 and nudge 0.4, the ball gets -4.6 and the paddle 4.2. Step adds the
        // paddle's direction itself.
        playerSpeed = side * (nudge + ballSpeedHorizontal);
    }

    protected override void Step()
    {
        UpdateBall();
        // The paddle lies on its side, so half its length is half a card's height.
        Rect room = playfieldRect.Grow(-cardRect.Height / 2);
        float x = Paddle.LocalPosition.X + (Paddle.LocalPosition.X < Ball.LocalPosition.X ? playerSpeed : -playerSpeed);
        Paddle.LocalPosition = Paddle.LocalPosition with { X = Math.Clamp(x, room.Left, room.Right) };
    }

    protected override void MoveCardToEndPosition(KDRWinningAnimationCardDestination place, int index)
    {
        if (place.destination == Paddle) MoveBy(place.card, new(screenRect.Width + 2 * cardRect.Width, 0), endDuration);
        else if (place.destination == Ball) MoveBy(place.card, new(0, screenRect.Height + 2 * cardRect.Height), endDuration);
        else base.MoveCardToEndPosition(place, index);
    }

    private void SetUpGameCard(int cardNum, float scale) =>
        AddDestination(cards[cardNum], $"Card# {cardNum}", new(playfieldRect.Centre.X, playfieldRect.Bottom + cardRect.Width / 2, 0), scale)
            .rotation = Angles.FromEuler(new(0, 0, -90));

    private void UpdateBall()
    {
        Rect room = playfieldRect.Grow(-BALL_SCALE * cardRect.Height / 2);
        Vector3 moved = Ball.LocalPosition + new Vector3(ballSpeedHorizontal, (moveUp ? 1 : -1) * playfieldRect.Height / StepsToTop, 0);
        Ball.LocalPosition = Vector3.Clamp(moved, new(room.Min, moved.Z), new(room.Max, moved.Z));
        Vector3 fromPaddle = Ball.LocalPosition - Paddle.LocalPosition;
        if (fromPaddle.Y < Contact.Y && Math.Abs(fromPaddle.X) < Contact.X) moveUp = true;
        if (fromPaddle.Y < -cardRect.Height) ResetBall();

        Vector3 ball = Ball.LocalPosition;
        // The clamp above stops the ball exactly on the edge, so these tests must include
        // equality. They set the direction instead of flipping it, so a ball that is still on the
        // edge a step later does not turn back into it.
        if (ball.X >= room.Right) ballSpeedHorizontal = -Math.Abs(ballSpeedHorizontal);
        if (ball.X <= room.Left) ballSpeedHorizontal = Math.Abs(ballSpeedHorizontal);
        if (ball.Y >= room.Top) moveUp = false;
        if (ball.Y <= room.Bottom) moveUp = true;
        // Height is counted from the wall's lower edge, and the reach is half a brick's width plus
        // half the ball's length. Cards of 100 by 140 give (60 + 56) / 2 = 58.
        if (TryHit(ball.X, ball.Y - (BlockCentre.Y - BlockSize.Y / 2), (ENEMY_SCALE * cardRect.Width + BALL_SCALE * cardRect.Height) / 2)) Rebound();
    }

    private void Rebound()
    {
        moveUp = false;
        // The table steers the first eight hits; after that only the nudge changes the sideways
        // speed.
        if (hits < ballDirections.Length) ballSpeedHorizontal *= ballDirections[hits++];
        float nudge = Between(-0.25f, 0.25f);
        // The ball's speed has a sign. With the ball at -5 and the paddle at 5, a nudge of 0.2
        // gives -4.8 and 5.2, so the same nudge can slow one and hasten the other.
        ballSpeedHorizontal += nudge;
        playerSpeed += nudge;
    }

    private void ResetBall()
    {
        moveUp = true;
        ballSpeedHorizontal = playerSpeed = UsualSpeed + Between(-0.5f, 0.5f);
        Ball.LocalPosition = new(playfieldRect.Centre.X, Paddle.LocalPosition.Y + 2 * Contact.Y, Ball.LocalPosition.Z);
    }
}
