namespace Game.Winning;

/// <summary>A little game that plays itself, in which rows of small cards at the top are knocked out from below.
/// Its speeds are pixels in a step.</summary>
public abstract class ShootingGallery : KDRWinningAnimationCascade
{
    protected const float ENEMY_SCALE = 0.6f;
    private const float Spacing = 1.2f;
    private const int FewestRows = 2;

    private readonly FixedSteps steps = new();

    protected ShootingGallery() => (autoAdjustCoordScale, beginDuration, endDuration) = (false, 1, 0.5f);

    public int enemyRowCount { get; private set; }

    public int enemyColCount { get; private set; }

    protected int EnemyCount => enemyRowCount * enemyColCount;

    protected Vector2 SpaceBetweenEnemies => cardRect.Size * ENEMY_SCALE * Spacing;

    protected Vector2 BlockSize => SpaceBetweenEnemies * new Vector2(enemyColCount, enemyRowCount);

    /// <summary>Of the block, at the beginning.</summary>
    protected Vector2 BlockCentre => new(playfieldRect.Centre.X, TopRow - BlockSize.Y / 2);

    private float TopRow => playfieldRect.Top - ENEMY_SCALE * cardRect.Height / 2;

    protected static bool IsOut(Node node) => node.LocalScale == Vector3.Zero;

    protected static void TakeOut(Node node) => node.LocalScale = Vector3.Zero;

    /// <summary>The block fills that share of the table's width, as long as that leaves cards for two rows.</summary>
    protected void MeasureBlock(float shareOfWidth, int mostRows, int mostEnemies)
    {
        enemyColCount = Math.Min((int)(shareOfWidth * playfieldRect.Width / SpaceBetweenEnemies.X), mostEnemies / FewestRows);
        enemyRowCount = Math.Min(mostRows, mostEnemies / Math.Max(1, enemyColCount));
    }

    /// <summary>They are the first destinations, row by row from the top.</summary>
    protected void SetUpEnemies()
    {
        float firstX = playfieldRect.Centre.X - (BlockSize.X - SpaceBetweenEnemies.X) / 2;
        for (int i = 0; i < EnemyCount; i++)
        {
            (int row, int column) = Math.DivRem(i, enemyColCount);
            Vector2 place = new Vector2(firstX, TopRow) + SpaceBetweenEnemies * new Vector2(column, -row);
            AddDestination(cards[i], $"Row{row}Col{column}", new(place, 0), ENEMY_SCALE);
        }
    }

    /// <summary>Takes out the leftmost enemy within reach, in the row at that height; false when there is none.</summary>
    /// <param name="height">Above the block's lower edge.</param>
    protected bool TryHit(float x, float height, float reach)
    {
        int row = enemyRowCount - 1 - (int)(height / SpaceBetweenEnemies.Y);
        for (int column = 0; height > 0 && row >= 0 && column < enemyColCount; column++)
        {
            Node enemy = cardDestinations[row * enemyColCount + column].destination;
            if (IsOut(enemy) || Math.Abs(enemy.WorldPosition.X - x) >= reach) continue;
            TakeOut(enemy);
            return true;
        }
        return false;
    }

    protected abstract void Step();

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        for (int due = steps.Take(deltaTime); due > 0; due--) Step();
    }

    protected override void MoveCardToEndPosition(KDRWinningAnimationCardDestination place, int index) =>
        MoveBy(place.card, new(2 * screenRect.Width * Alternate(enemyColCount == 0 ? 0 : index / enemyColCount), 0), endDuration);
}
