namespace Game.Winning;

/// <summary>A paddle keeps a ball in the air, which knocks the bricks out of a wall.</summary>
public sealed class KDRWinningAnimationBreakout : ShootingGallery
{
    private const float BALL_SCALE = 0.5f;
    private const int MostRows = 3, MostBricks = 20;

    // what the first hits do to the ball's way to the side
    private static readonly int[] ballDirections = [1, -1, 1, -1, 1, 1, -1, 1];

    private float ballSpeedHorizontal, playerSpeed;
    private bool moveUp = true;
    private int hits;

    private Node Paddle => cardDestinations[^2].destination;

    private Node Ball => cardDestinations[^1].destination;

    /// <summary>Half the sizes of ball and paddle together. Both lie on their sides.</summary>
    private Vector2 Contact => new Vector2(cardRect.Height, cardRect.Width) * (1 + BALL_SCALE) / 2;

    private float UsualSpeed => playfieldRect.Width / 180;

    protected override void AddDestinations()
    {
        MeasureBlock(MostRows, MostBricks);
        float firstOfCentredWall = playfieldRect.Centre.X - (BlockSize.X - SpaceBetweenEnemies.X) / 2; // further right in a wide window
        SetUpEnemies(Math.Max(playfieldRect.Left + 0.75f * cardRect.Width + BlockSize.X / 2, firstOfCentredWall));
        SetUpGameCard(EnemyCount + 1, scale: 1);
        SetUpGameCard(EnemyCount + 2, BALL_SCALE);
        int side = Alternate(Random.Next(2));
        float nudge = Between(-0.5f, 0.5f);
        ballSpeedHorizontal = side * UsualSpeed + nudge;
        playerSpeed = side * (nudge + ballSpeedHorizontal);
    }

    protected override void Step()
    {
        UpdateBall();
        Paddle.LocalPosition += new Vector3(Paddle.LocalPosition.X < Ball.LocalPosition.X ? playerSpeed : -playerSpeed, 0, 0);
    }

    protected override void MoveCardToEndPosition(KDRWinningAnimationCardDestination place, int index)
    {
        if (place.destination == Paddle) MoveBy(place.card, new(playfieldRect.Width + 2 * cardRect.Width, 0), endDuration);
        else if (place.destination == Ball) MoveBy(place.card, new(0, playfieldRect.Height + 2 * cardRect.Height), endDuration);
        else base.MoveCardToEndPosition(place, index);
    }

    private void SetUpGameCard(int cardNum, float scale) =>
        AddDestination(cards[cardNum], $"Card# {cardNum}", new(playfieldRect.Centre.X, playfieldRect.Bottom + cardRect.Width, 0), scale)
            .rotation = Angles.FromEuler(new(0, 0, -90));

    private void UpdateBall()
    {
        Ball.LocalPosition += new Vector3(ballSpeedHorizontal, (moveUp ? 1 : -1) * playfieldRect.Height / 60, 0);
        Vector3 fromPaddle = Ball.LocalPosition - Paddle.LocalPosition;
        if (fromPaddle.Y < Contact.Y && Math.Abs(fromPaddle.X) < Contact.X) moveUp = true;
        if (fromPaddle.Y < -cardRect.Height) ResetBall();

        (Vector3 ball, float halfWidth) = (Ball.LocalPosition, BALL_SCALE * cardRect.Height / 2);
        if (ball.X + halfWidth > playfieldRect.Right) ballSpeedHorizontal = -Math.Abs(ballSpeedHorizontal);
        if (ball.X - halfWidth < playfieldRect.Left) ballSpeedHorizontal = Math.Abs(ballSpeedHorizontal);
        if (ball.Y + BALL_SCALE * cardRect.Width / 2 > playfieldRect.Top) moveUp = false;
        if (ball.Y < playfieldRect.Bottom) moveUp = true;
        if (TryHit(ball.X, ball.Y - (BlockCentre.Y - BlockSize.Y / 2), cardRect.Width)) Rebound();
    }

    private void Rebound()
    {
        moveUp = false;
        if (hits < ballDirections.Length) ballSpeedHorizontal *= ballDirections[hits++];
        float nudge = Between(-0.25f, 0.25f);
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
