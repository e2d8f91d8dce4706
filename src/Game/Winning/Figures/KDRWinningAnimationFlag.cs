namespace Game.Winning;

/// <summary>A flag of four rows, through which waves run from left to right.</summary>
public sealed class KDRWinningAnimationFlag : KDRWinningAnimationCascade
{
    private const int FLAG_ROW_COUNT = 4, FLAG_COL_COUNT = 13;
    private const float ColumnsInRadian = 3, Pace = 30;
    private const float Amplitude = 0.25f, WidestStep = 1.06f; // in heights and in widths of a card

    public KDRWinningAnimationFlag() => autoAdjustCoordScale = false;

    /// <summary>In a very wide window the flag stays in one piece.</summary>
    private float spaceBetweenColumns => Math.Min((playfieldRect.Width - cardRect.Width) / (FLAG_COL_COUNT - 1), WidestStep * cardRect.Width);

    protected override void AddDestinations()
    {
        for (int i = 0; i < FLAG_ROW_COUNT * FLAG_COL_COUNT; i++)
        {
            (int row, int column) = Math.DivRem(i, FLAG_COL_COUNT);
            float x = playfieldRect.Centre.X + spaceBetweenColumns * (column - (FLAG_COL_COUNT - 1) / 2f);
            AddDestination(cards[i], $"Row{row}Col{column}", new(x, playfieldRect.Centre.Y + cardRect.Height * ((FLAG_ROW_COUNT - 1) / 2f - row), 0));
        }
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        float speed = Pace * ColumnsInRadian * spaceBetweenColumns / playfieldRect.Width;
        for (int i = 0; i < cardDestinations.Count; i++)
        {
            float phase = speed * elapsedPerformanceTime - i % FLAG_COL_COUNT / ColumnsInRadian;
            if (phase <= 0) continue; // the wave hasn't come so far yet
            float wave = Amplitude * cardRect.Height * MathF.Sin(phase);
            cardDestinations[i].destination.LocalPosition = cardDestinations[i].position + new Vector3(0, wave, 0);
        }
    }

    protected override void MoveCardToEndPosition(KDRWinningAnimationCardDestination place, int index) =>
        MoveBy(place.card, new(Alternate(index / FLAG_COL_COUNT) * screenRect.Width, 0), endDuration);
}
