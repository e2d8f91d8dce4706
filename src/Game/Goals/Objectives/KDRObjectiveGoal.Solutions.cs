/*
 * Reads a stored solution and reduces it to the moves that count. FilterMoveData reports a bad
 * list with a FormatException, which ParseSolutionFromMetadata turns into a logged null.
 */
using System.Text.Json;

namespace Game.Goals;

public partial class KDRObjectiveGoal
{
    /// <param name="metadata">A JSON array of short moves.</param>
    /// <returns>Null, and logged, when it can't be read.</returns>
    public virtual List<KDRMoveData>? ParseSolutionFromMetadata(string metadata, int dealSeed)
    {
        try
        {
            List<KDRMiniMoveData>? moves = JsonSerializer.Deserialize(metadata, KDRMiniMoveData.MiniMovesJson.Default.ListKDRMiniMoveData);
            // A missing list or a null entry takes the same way out as broken JSON.
            return FilterMoveData(moves is null || moves.Contains(null!) ? throw new FormatException("A move is missing") : moves);
        }
        catch (Exception failure) when (failure is JsonException or FormatException)
        {
            KDRLogger.LogError($"Unable to parse solution from deal metadata for seed {dealSeed} and objective ID {goalID}. Reason: {failure.Message}");
            return null;
        }
    }

    /// <summary>Without the moves that were taken back.</summary>
    public virtual List<KDRMoveData> FilterMoveData(List<KDRMiniMoveData> miniMoves)
    {
        var kept = new Stack<KDRMoveData>();
        foreach (KDRMoveData move in miniMoves.Select(mini => mini.ToMoveData()))
        {
            // An undo removes the latest move that is still kept: A, B, undo, C leaves A, C.
            if (!move.isUndo) kept.Push(move);
            else if (!kept.TryPop(out _)) throw new FormatException("An undo has no move to take back");
        }
        // A stack is read from its top, the last move first, so it is turned round.
        return [.. kept.Reverse()];
    }
}
