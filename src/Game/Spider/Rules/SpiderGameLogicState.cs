/*
 * Adds two flags to the state of a game, saved with it, read as false where a save lacks them, and
 * cleared on a reset. SpiderGameLogic updates them as it records counted moves.
 */
namespace Game.Spider;

public sealed class SpiderGameLogicState : KDRGameLogicState
{
    private const string NoUsefulMovesKey = "DETECTED_NO_USEFUL_MOVES", StockDrawnFromKey = "STOCK_DRAWN_FROM";

    /// <summary>
    /// Null without a deal or with one of another type, so callers must allow for it.
    /// </summary>
    public SpiderDeal? currDeal => currDealBase as SpiderDeal;

    /// <summary>Comes only with a saved game, and holds until a move helps.</summary>
    public bool detectedNoUsefulMoves { get; private set; }

    /// <summary>A row has been dealt in this game.</summary>
    public bool stockDrawnFrom { get; set; }

    /// <summary>
    /// Called for a counted move that isn't a dealt row; an undo gets here only if the hint manager
    /// has useful moves.
    /// </summary>
    public void ResetNoUsefulMoves() => detectedNoUsefulMoves = false;

    public override void ResetToBeginning()
    {
        base.ResetToBeginning();
        detectedNoUsefulMoves = stockDrawnFrom = false;
    }

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetBool(NoUsefulMovesKey, detectedNoUsefulMoves);
        writer.SetBool(StockDrawnFromKey, stockDrawnFrom);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        base.LoadMyData(reader);
        detectedNoUsefulMoves = reader.GetBool(NoUsefulMovesKey, false);
        stockDrawnFrom = reader.GetBool(StockDrawnFromKey, false);
    }
}
