/*
 * Lets a mouth made of two cards clear a grid of small cards, row by row in alternating
 * directions. AddDestinations places the dots first and the two halves after them, and
 * BeginAnimation joins the halves under one parent. Each update moves that parent by the elapsed
 * time, chews in fixed steps and then eats what the mouth has reached in the present row.
 */
namespace Game.Winning;

/// <summary>A mouth of two cards runs along five rows of small ones, from the lowest up, and eats them.</summary>
public sealed class KDRWinningAnimationPacMan : KDRWinningAnimationCascade
{
    private const int ROW_COUNT = 5, FewestColumns = 5, MostColumns = 9;
    private const float DOT_SCALE = 0.5f, PACMAN_SCALE = 0.65f, MouthReach = 1.1f; // the last in heights of one of its cards, from the middle
    private const float MOUTH_SPEED = 4, MOUTH_OPEN_ANGLE = 30; // degrees in a step, and degrees

    private readonly FixedSteps steps = new();
    private Node? pacmanParent;
    private float pacmanSpeed, currentMouthAngle = MOUTH_OPEN_ANGLE;
    private int columns, row = ROW_COUNT - 1, direction = 1, eatenDots;
    private bool mouthOpening;

    public KDRWinningAnimationPacMan()
    {
        autoAdjustCoordScale = false;
        (beginDuration, performanceDuration, endDuration) = (1, 5.1f, 0.1f);
        (beginCardDuration, beginInBetweenCardDelay) = (0.3f, 0.01f);
    }

    private int DotCount => ROW_COUNT * columns;

    /// <summary>From where to where the mouth runs.</summary>
    private Rect Track => playfieldRect.Grow(-MouthReach * PACMAN_SCALE * cardRect.Height);

    private Vector2 StartingPlace => new(Track.Left, HeightOf(ROW_COUNT - 1));

    protected override void AddDestinations()
    {
        // A playfield of 1600 by 900 gives 8 columns and an upright one 5. The lower limit also
        // keeps the division by columns - 1 valid, and the upper one limits the need to 45 dots
        // and two halves.
        columns = Math.Clamp((int)(playfieldRect.Width / playfieldRect.Height * ROW_COUNT), FewestColumns, MostColumns);
        for (int i = 0; i < DotCount; i++)
        {
            (int dotRow, int column) = Math.DivRem(i, columns);
            float x = Track.Left + column * Track.Width / (columns - 1);
            AddDestination(cards[i], $"Row{dotRow}Col{column}", new(x, HeightOf(dotRow), 0), DOT_SCALE);
        }
        AddHalf("PacmanJaw", side: -1);
        AddHalf("PacmanFace", side: 1);

        void AddHalf(string name, int side)
        {
            Vector2 place = StartingPlace + new Vector2(0, side * cardRect.Height * PACMAN_SCALE / 4);
            // The number of destinations so far serves as the next card's index, so the halves
            // take the two cards after the dots.
            AddDestination(cards[cardDestinations.Count], name, new(place, 0), PACMAN_SCALE)
                .rotation = Angles.FromEuler(new(0, 0, 90 + side * MOUTH_OPEN_ANGLE));
        }
    }

    protected override void BeginAnimation()
    {
        base.BeginAnimation();
        // One track width a second is the least, which brings five rows into the usual 5.1
        // seconds. With only 2 seconds available it becomes 2.5 widths a second.
        pacmanSpeed = Track.Width * Math.Max(1, ROW_COUNT / Math.Max(availablePerformanceDuration, 1));
        pacmanParent = Join("Pacman", StartingPlace, cardDestinations[DotCount..]);
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        float x = pacmanParent!.LocalPosition.X + direction * pacmanSpeed * deltaTime;
        if (direction > 0 ? x > Track.Right : x < Track.Left)
        {
            (row, direction) = (row - 1, -direction);
            if (eatenDots == DotCount) pacmanParent.LocalScale = Vector3.Zero;
        }
        pacmanParent.LocalPosition = new(x, HeightOf(row), 0);
        for (int due = steps.Take(deltaTime); due > 0; due--) Chew();
        Eat(x);
    }

    protected override void MoveCardToEndPosition(KDRWinningAnimationCardDestination place, int index) =>
        MoveBy(place.card, new(screenRect.Width * (index < DotCount ? 2 * Alternate(index / columns) : direction), 0), endDuration);

    private float HeightOf(int row) => Track.Top - row * Track.Height / (ROW_COUNT - 1);

    /// <summary>The halves change places on the way back, so that the mouth opens to the other side.</summary>
    private void Chew()
    {
        // Uses the angle from before this step. At 30 degrees the halves stand half their scaled
        // height from the middle, at 0 a quarter.
        float apart = cardRect.Height * PACMAN_SCALE / 2 * (currentMouthAngle / 60 + 0.5f);
        currentMouthAngle += mouthOpening ? MOUTH_SPEED : -MOUTH_SPEED;
        for (int half = 0; half < 2; half++)
        {
            (Node node, int side) = (cardDestinations[DotCount + half].destination, -Alternate(half));
            node.LocalEuler = new(0, 0, 90 + side * currentMouthAngle);
            node.LocalPosition = new(0, side * direction * apart, 0);
        }
        // The turn comes one step past the limit: from 30 the angle falls by fours to -2, then
        // climbs to 34.
        if (mouthOpening ? currentMouthAngle > MOUTH_OPEN_ANGLE : currentMouthAngle < 0) mouthOpening = !mouthOpening;
    }

    private void Eat(float x)
    {
        for (int column = 0; row >= 0 && column < columns; column++)
        {
            Node dot = cardDestinations[row * columns + column].destination;
            // Only dots more than half a card's width ahead are spared. Those already passed are
            // eaten too, so a long frame that jumps over several leaves none of them behind.
            if (dot.LocalScale == Vector3.Zero || direction * (dot.WorldPosition.X - x) > cardRect.Width / 2) continue;
            dot.LocalScale = Vector3.Zero;
            eatenDots++;
        }
    }
}
