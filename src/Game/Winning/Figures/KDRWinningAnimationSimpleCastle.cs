/*
 * Builds a tower from 46 cards, column by column, with two wide rows on top of a narrower wall.
 * AddDestinations records the row and column of each card in slots, in the order of the
 * destinations, and MoveCardToEndPosition looks them up by the same index. It also sets
 * spaceBetweenColumns, which the hop divides by.
 */
namespace Game.Winning;

/// <summary>A tower with battlements. A hop runs through it, and it is taken apart from the top.</summary>
public class KDRWinningAnimationSimpleCastle : KDRWinningAnimationCascade
{
    private const int CASTLE_ROW_COUNT = 7, CASTLE_COL_COUNT = 7;
    private const int RowsOfTop = 2, TurnedBattlement = 2;
    private const float WallShare = 2 / 3f, ShareOfTable = 0.85f;
    private const float HopHeight = 0.3f, HopSeconds = 0.4f, SecondsBetweenHops = 0.2f; // from column to column

    private readonly List<(int Row, int Column)> slots = [];
    private float spaceBetweenColumns;

    public KDRWinningAnimationSimpleCastle() => (autoAdjustCoordScale, performanceDuration, endDuration) = (false, 2, 2);

    /// <summary>So that a wall of whole cards leaves some table above and below it.</summary>
    protected override float ChooseCardScale() =>
        Math.Min(1, ShareOfTable * Math.Min(playfieldRect.Height / (CASTLE_ROW_COUNT * cardRect.Height), playfieldRect.Width / (CASTLE_COL_COUNT * cardRect.Width)));

    protected override void AddDestinations()
    {
        (float w, float h) = (cardRect.Width, cardRect.Height);
        Vector2 size = Vector2.Min(playfieldRect.Size, new(CASTLE_COL_COUNT * w, CASTLE_ROW_COUNT * h));
        // The top rows and the first wall row keep whole card heights, and the other four share
        // what is left: at a height of 7h that is (7h - 3h) / 4 = h.
        float spaceBetweenRows = (size.Y - (RowsOfTop + 1) * h) / (CASTLE_ROW_COUNT - RowsOfTop - 1);
        spaceBetweenColumns = (size.X - w) / (CASTLE_COL_COUNT - 1);
        // The count picks the card below, so entries left from an earlier pass would shift the
        // cards and run past the start of the list.
        slots.Clear();
        for (int column = 0; column < CASTLE_COL_COUNT; column++)
        {
            // Odd columns begin at row 1, which leaves the gaps between the battlements: 4 * 7 + 3
            // * 6 = 46 cards.
            for (int row = column % 2; row < CASTLE_ROW_COUNT; row++)
            {
                float x = playfieldRect.Centre.X + w / 2 + (row < RowsOfTop ? 1 : WallShare) * (spaceBetweenColumns * column - size.X / 2);
                float y = playfieldRect.Centre.Y + (size.Y - h) / 2 - h * Math.Min(row, RowsOfTop) - spaceBetweenRows * Math.Max(row - RowsOfTop, 0);
                AddDestination(cards[KDRDeck.NUM_CARDS_IN_STANDARD_DECK - 1 - slots.Count], $"Row{row}Col{column}", new(x, y, 0));
                slots.Add((row, column));
            }
        }
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        float first = cardDestinations[0].position.X;
        foreach (KDRWinningAnimationCardDestination place in cardDestinations)
        {
            // Timed by distance from the leftmost card, not by column number, as the wall is
            // narrower. A top card three spaces along starts at 0.6 s, peaks at 0.8 and lands at
            // 1.0.
            float share = (elapsedPerformanceTime - SecondsBetweenHops * (place.position.X - first) / spaceBetweenColumns) / HopSeconds;
            float height = share is > 0 and < 1 ? HopHeight * cardRect.Height * MathF.Sin(MathF.PI * share) : 0;
            place.destination.LocalPosition = place.position + new Vector3(0, height, 0);
        }
    }

    protected override void MoveCardToEndPosition(KDRWinningAnimationCardDestination place, int index)
    {
        (int row, int column) = slots[index];
        // Row 0 has only even columns, which would all leave to one side, so one battlement is
        // turned round.
        int side = (row, column) == (0, TurnedBattlement) ? -Alternate(column) : Alternate(column);
        MoveBy(place.card, new(side * 2 * screenRect.Width, 0), endDuration / 5, delay: 0.2f * row + 0.05f * column);
    }
}
