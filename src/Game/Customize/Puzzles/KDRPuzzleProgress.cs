namespace Game.Customize;

/// <summary>The pieces of one puzzle that the player has.</summary>
public class KDRPuzzleProgress : KDRISaveable
{
    private const int NUM_INNER_PIECES_TO_UNLOCK_FIRST = 2, NUM_INNER_PIECES_TO_LEAVE_FOR_LAST = 2;
    private const string DescriptorKey = "puzzleDescriptorIdKey", PiecesKey = "completedPieceListKey";

    private readonly List<int> pieces = [];

    // known after InitWithPuzzleDescriptor or LoadMyData
    public KDRPuzzleDescriptor puzzleDescriptor { get; private set; } = null!;

    /// <summary>In the order in which they were earned.</summary>
    public IReadOnlyList<int> completedPieceList => pieces;

    public virtual KDRPuzzleShape puzzleShape => puzzleDescriptor.puzzleShape;

    public virtual void InitWithPuzzleDescriptor(KDRPuzzleDescriptor descriptor, bool setAllPieces = false)
    {
        puzzleDescriptor = descriptor;
        pieces.Clear();
        if (setAllPieces) pieces.AddRange(Enumerable.Range(0, puzzleShape.numPieces));
    }

    public int GetNumPiecesCompleted() => pieces.Count;

    public bool IsCompleted() => pieces.Count >= puzzleShape.numPieces;

    /// <summary>A puzzle begins and ends with inner pieces.</summary>
    public int AwardNewPiece()
    {
        int[] open = [.. Enumerable.Range(0, puzzleShape.numPieces).Except(pieces)];
        int[] edge = Array.FindAll(open, puzzleShape.IsEdgePiece), inner = [.. open.Except(edge)];
        int[] choice = pieces.Count < Math.Min(inner.Length, NUM_INNER_PIECES_TO_UNLOCK_FIRST) || edge.Length == 0 ? inner
            : inner.Length <= NUM_INNER_PIECES_TO_LEAVE_FOR_LAST ? edge
            : open;
        pieces.Add(choice[Stage.Current.Random.Next(choice.Length)]);
        return pieces[^1];
    }

    public virtual void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetInt(DescriptorKey, puzzleDescriptor.uniqueId);
        writer.SetString(PiecesKey, KDRUtil.SerializeIntArrayToString(pieces));
    }

    /// <summary>The puzzle may have had another shape: what lies outside its grid is dropped.</summary>
    public virtual void LoadMyData(KDRIStorageReader reader)
    {
        InitWithPuzzleDescriptor(KDRPuzzleManager.instance!.GetPuzzleDescriptorFromPuzzleId(reader.GetInt(DescriptorKey, 0)));
        pieces.AddRange(KDRUtil.DeserializeStringToIntArray(reader.GetString(PiecesKey, "")).Distinct().Where(piece => piece >= 0 && piece < puzzleShape.numPieces));
    }
}

/// <summary>What one win has brought.</summary>
/// <param name="puzzleProgress">Has the pieces already; it is the same also when they have completed it.</param>
public sealed record KDRPuzzleUpdateResult(KDRPuzzleProgress? puzzleProgress = null, int pieceAddedIndex = 0, int? bonusPieceIndex = null)
{
    public bool pieceAdded => puzzleProgress is not null;

    public bool bonusPieceAdded => bonusPieceIndex is not null;
}
