namespace Game.Customize;

/// <param name="uniqueId">Saved.</param>
/// <param name="imageCustomizationId">The background that is its picture, and its prize.</param>
public sealed record KDRPuzzleDescriptor(int uniqueId, int imageCustomizationId, KDRPuzzleShape puzzleShape, LocString puzzleDescription)
{
    /// <summary>The height of the part that is used, as a share of the picture's.</summary>
    public float cropSize { get; init; } = 1;

    public Vector2 cropCenterPosition { get; init; } = new(0.5f);

    public Rect UsedPart => Rect.Centred(cropCenterPosition, new(cropSize * puzzleShape.Aspect, cropSize));
}

/// <param name="pieceArray">For each piece, row by row from the top, its outline in "puzzles/outlines".</param>
public sealed record KDRPuzzleShape(int numPuzzlePieceRows, int numPuzzlePieceCols, int[] pieceArray)
{
    public int numPieces => numPuzzlePieceRows * numPuzzlePieceCols;

    /// <summary>Width over height: pieces are square.</summary>
    public float Aspect => (float)numPuzzlePieceCols / numPuzzlePieceRows;

    /// <summary>Tabs and blanks take turns. At least two rows and two columns.</summary>
    public static KDRPuzzleShape Jigsaw(int rows, int columns)
    {
        return new(rows, columns,
        [
            .. from row in Enumerable.Range(0, rows)
               from column in Enumerable.Range(0, columns)
               select (row + column) % 2 * 9 + Kind(row, rows) * 3 + Kind(column, columns),
        ]);

        static int Kind(int place, int count) => place == 0 ? 0 : place == count - 1 ? 2 : 1;
    }

    public bool IsEdgePiece(int index)
    {
        (int row, int column) = Math.DivRem(index, numPuzzlePieceCols);
        return row == 0 || column == 0 || row == numPuzzlePieceRows - 1 || column == numPuzzlePieceCols - 1;
    }
}
