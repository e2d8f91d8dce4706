/*
 * Plays a shooting game by itself with the winning cards. The destinations run enemies, bullets,
 * wings, body, and both the moves and the ending pick cards by that order. Each step marches the
 * block, moves the ship with the bullets still waiting, and then advances the fired ones against
 * the block's new height. The firedBullets count divides flying bullets from waiting ones and only
 * grows.
 */
namespace Game.Winning;

/// <summary>A ship of two cards wanders along the bottom and shoots at a block of cards that marches to and fro.</summary>
public sealed class KDRWinningAnimationSpaceInvaders : ShootingGallery
{
    private const float PLAYER_SCALE = 0.8f, BULLET_SCALE = 0.2f, PLAYER_SHOOT_TIME_OFFSET = 0.15f;
    private const float enemyYSpeed = 0.1f, enemyXSpeedDelta = 0.001f;
    private const int MostRows = 4, MostEnemies = 30, MostBullets = 50, CardsInShip = 2;
    private const float LongestSeconds = 5;

    private Node? enemyContainer;
    private float enemyXSpeed, playerCenter, playerDestination, timeSinceLastShot;
    private int enemyDirection = 1, playerDirection = 1, numBullets, firedBullets;

    public KDRWinningAnimationSpaceInvaders() => (beginInBetweenCardDelay, beginCardDuration) = (0.01f, 0.3f);

    // the block turns where its middle passes them
    private float enemyContainerLeftBorder => playfieldRect.Left + BlockSize.X / 2;

    private float enemyContainerRightBorder => playfieldRect.Right - BlockSize.X / 2;

    protected override void AddDestinations()
    {
        MeasureBlock(shareOfWidth: 0.5f, MostRows, MostEnemies);
        SetUpEnemies();
        enemyXSpeed = playfieldRect.Width / 180;
        // With 52 cards and 28 enemies, 22 are left for bullets, and at 0.15 seconds a shot the
        // show lasts 3.3 seconds.
        numBullets = Math.Min(cards.Count - EnemyCount - CardsInShip, MostBullets);
        performanceDuration = Math.Min(PLAYER_SHOOT_TIME_OFFSET * numBullets, LongestSeconds);

        playerCenter = playfieldRect.Centre.X;
        for (int i = 0; i < numBullets; i++)
            AddDestination(cards[EnemyCount + CardsInShip + i], $"Bullet{i}", AboveBottom(0.75f * cardRect.Height), BULLET_SCALE);
        // The ship must come after the bullets: UpdatePlayer moves everything from the first
        // waiting bullet to the end of the list.
        AddDestination(cards[EnemyCount + 1], "PlayerWings", AboveBottom(PLAYER_SCALE * cardRect.Width / 2), PLAYER_SCALE)
            .rotation = Angles.FromEuler(new(0, 0, 90));
        AddDestination(cards[EnemyCount], "PlayerBody", AboveBottom(PLAYER_SCALE * cardRect.Height / 2), PLAYER_SCALE);
        ChooseTurningPoint();

        Vector3 AboveBottom(float height) => new(playerCenter, playfieldRect.Bottom + height, 0);
    }

    protected override void BeginAnimation()
    {
        base.BeginAnimation();
        // With the enemies under one node, moving that node marches them all. Hits therefore
        // compare world positions.
        enemyContainer = Join("enemyContainer", BlockCentre, cardDestinations[..EnemyCount]);
    }

    protected override void Step()
    {
        UpdateEnemy(enemyContainer!);
        UpdatePlayer();
        UpdateBullets(blockBottom: enemyContainer!.LocalPosition.Y - BlockSize.Y / 2);
    }

    protected override void MoveCardToEndPosition(KDRWinningAnimationCardDestination place, int index)
    {
        int bullet = index - EnemyCount;
        // With 28 enemies, 22 bullets and 10 of them fired, indices 0 to 27 leave with their rows,
        // 28 to 37 fly up, 38 to 49 vanish, and the ship at 50 and 51 flies up.
        if (bullet < 0) base.MoveCardToEndPosition(place, index);
        else if (bullet >= firedBullets && bullet < numBullets) TakeOut(place.card);
        else MoveBy(place.card, new(0, screenRect.Height + 2 * cardRect.Height), endDuration);
    }

    private void UpdateEnemy(Node block)
    {
        block.LocalPosition += new Vector3(enemyXSpeed * enemyDirection, -enemyYSpeed, 0);
        if (block.LocalPosition.X > enemyContainerRightBorder) enemyDirection = -1;
        if (block.LocalPosition.X < enemyContainerLeftBorder) enemyDirection = 1;
        enemyXSpeed += enemyXSpeedDelta;
    }

    /// <summary>Bullets that wait ride on the ship.</summary>
    private void UpdatePlayer()
    {
        playerCenter += playerDirection * playfieldRect.Width / 120;
        for (int i = EnemyCount + firedBullets; i < cardDestinations.Count; i++)
            cardDestinations[i].destination.LocalPosition = cardDestinations[i].position with { X = playerCenter };
        if ((playerCenter - playerDestination) * playerDirection < 0) return;
        // Turned before the choice, because ChooseTurningPoint takes its sign from
        // playerDirection.
        playerDirection = -playerDirection;
        ChooseTurningPoint();
    }

    private void ChooseTurningPoint() => playerDestination = playerDirection * Between(0, enemyContainerRightBorder - playfieldRect.Centre.X);

    private void UpdateBullets(float blockBottom)
    {
        for (int i = 0; i < firedBullets; i++)
        {
            Node bullet = cardDestinations[EnemyCount + i].destination;
            if (IsOut(bullet)) continue;
            bullet.LocalPosition += new Vector3(0, playfieldRect.Height / 60, 0);
            // Measured from 0.3 of a card's height below the bullet's middle, so the bullet goes a
            // little way into a row before it can hit.
            float height = bullet.LocalPosition.Y + (BULLET_SCALE - 0.5f) * cardRect.Height - blockBottom;
            // Above the block the first test already ends the bullet, and TryHit is not asked. A
            // spent bullet keeps its index and is passed over from then on.
            if (height > BlockSize.Y || TryHit(bullet.WorldPosition.X, height, (0.5f + BULLET_SCALE) * cardRect.Width)) TakeOut(bullet);
        }
        timeSinceLastShot += FixedSteps.Seconds;
        // A new shot first flies in the next step. UpdatePlayer then no longer moves it, so it
        // rises from where the ship stood.
        if (timeSinceLastShot > PLAYER_SHOOT_TIME_OFFSET && firedBullets < numBullets) (firedBullets, timeSinceLastShot) = (firedBullets + 1, 0);
    }
}
