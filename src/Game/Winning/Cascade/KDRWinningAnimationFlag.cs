/*
 * Spreads the first 52 cards over four rows of thirteen columns and lets a sine wave run through
 * them. AddDestinations sets the places, DoPerformanceUpdate then works out their height afresh
 * from the elapsed time, and MoveCardToEndPosition sends the rows off sideways. All three read an
 * index the same way: index / 13 is the row, index % 13 the column.
 */
namespace Game.Winning;

/// <summary>A flag of four rows, through which waves run from left to right.</summary>
public sealed class KDRWinningAnimationFlag : KDRWinningAnimationCascade
{
    private const int FLAG_ROW_COUNT = 4, FLAG_COL_COUNT = 13;
    private const float ColumnsInRadian = 3, Pace = 30;
    private const float Amplitude = 0.2f; // of a card's height

    public KDRWinningAnimationFlag() => autoAdjustCoordScale = false;

    /// <summary>
    /// Thirteen columns have twelve gaps; taking off one card's width lets the outer cards end at
    /// the edges of the playfield.
    /// </summary>
    private float spaceBetweenColumns => (playfieldRect.Width - cardRect.Width) / (FLAG_COL_COUNT - 1);

    protected override void AddDestinations()
    {
        const int count = FLAG_ROW_COUNT * FLAG_COL_COUNT;
        for (int i = 0; i < count; i++)
        {
            float x = playfieldRect.Left + cardRect.Width / 2 + spaceBetweenColumns * (i % FLAG_COL_COUNT);
            cardDestinations.Add(new() { card = cards[i], position = new(x, GetRowPlace(i), count - i) });
        }
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        float speed = Pace * ColumnsInRadian * spaceBetweenColumns / playfieldRect.Width;
        for (int i = 0; i < cardDestinations.Count; i++)
        {
            // Each column lags a third of a radian behind its left neighbour, so column 12 rests
            // until column 0 has gone through 4 radians.
            float phase = speed * elapsedPerformanceTime - i % FLAG_COL_COUNT / ColumnsInRadian;
            float wave = phase > 0 ? Amplitude * cardRect.Height * MathF.Sin(phase) : 0; // it hasn't come so far yet
            cardDestinations[i].position = cardDestinations[i].position with { Y = GetRowPlace(i) + wave };
        }
    }

    /// <summary>The rows leave to the right and to the left in turn.</summary>
    protected override CardFlight MoveCardToEndPosition(KDRCard card, int index)
    {
        float way = index / FLAG_COL_COUNT % 2 == 0 ? playfieldRect.Width : -playfieldRect.Width;
        return new(card, deck, card.WorldPosition + new Vector3(way, 0, 0), delay: 0, endDuration) { KeepsPose = true };
    }

    /// <summary>
    /// The whole-number division gives the row; its factors 1.5, 0.5, -0.5 and -1.5 lay the rows
    /// evenly around 0.
    /// </summary>
    private float GetRowPlace(int index) => cardRect.Height * ((FLAG_ROW_COUNT - 1) / 2f - index / FLAG_COL_COUNT);
}
