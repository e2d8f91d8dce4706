namespace Game.Customize;

/// <summary>Cuts a puzzle's picture into pieces. What it hands out draws on any thread, in the given pixels.</summary>
internal sealed class PuzzlePainter(KDRPuzzleDescriptor puzzle)
{
    /// <summary>A cell over a piece with the room for its tabs.</summary>
    public const float pieceOverlapRatio = 2 / 3f;

    private const string Outlines = "puzzles/outlines";
    private const int atlasRows = 5, atlasCols = 5;

    private static readonly Color Tray = Color.Hex("#2B3532");

    private readonly Artwork outlines = Artwork.OfDrawing(Stage.Current.Platform.Files, Outlines);
    private readonly Artwork? picture = KDRPuzzleManager.FindBackground(puzzle)?.LoadDefaultAsset().TakeArtwork();
    private readonly KDRPuzzleShape shape = puzzle.puzzleShape;

    /// <summary>Of the piece with its tabs, within a puzzle from (0, 0) at the lower left to (1, 1).</summary>
    public Rect PlaceOf(int piece)
    {
        (int row, int column) = Math.DivRem(piece, shape.numPuzzlePieceCols);
        var cell = new Vector2(1f / shape.numPuzzlePieceCols, 1f / shape.numPuzzlePieceRows);
        return Rect.Centred(new Vector2(column + 0.5f, shape.numPuzzlePieceRows - row - 0.5f) * cell, cell / pieceOverlapRatio);
    }

    public Picture? DrawWhole(int width, int height) => picture?.Draw(puzzle.UsedPart, width, height);

    public Func<int, int, Picture?> Piece(int piece) => (width, height) => DrawPiece(piece, width, height);

    /// <summary>The tray with these pieces.</summary>
    public Func<int, int, Picture?> Pieces(IEnumerable<int> earned)
    {
        int[] pieces = [.. earned];
        return (width, height) =>
        {
            using var tray = new Collage(width, height, Tray);
            foreach (int piece in pieces)
            {
                Rect place = PlaceOf(piece);
                if (DrawPiece(piece, (int)MathF.Ceiling(place.Width * width), (int)MathF.Ceiling(place.Height * height)) is { } drawn) tray.Add(drawn, place);
            }
            return tray.ToPicture();
        };
    }

    private Picture? DrawPiece(int piece, int width, int height)
    {
        (Rect used, Rect place) = (puzzle.UsedPart, PlaceOf(piece));
        (int row, int column) = Math.DivRem(shape.pieceArray[piece], atlasCols);
        var outline = new Rect((float)column / atlasCols, (atlasRows - 1f - row) / atlasRows, 1f / atlasCols, 1f / atlasRows);
        if (picture?.Draw(new(used.Min + place.Min * used.Size, place.Size * used.Size), width, height) is not { } part
            || outlines.Draw(outline, width, height) is not { } mask)
            return null;
        using var cut = new Collage(width, height);
        return cut.Add(part).Add(mask, Rect.Unit, multiplies: true).ToPicture();
    }
}
