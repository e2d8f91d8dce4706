namespace Game.Spider;

/// <summary>Plays solutions of Spider: a row from the stock and a completed run take many of a solution's moves but happen
/// in one go.</summary>
public sealed class SpiderDealReplayer(SpiderGameLogic spider) : KDRDealReplayer(spider)
{
    private const string SMHTW_ERROR = "SMHTW_Error";

    private readonly SpiderGameLogic logic = spider;

    public override void HandleSHMTWFailue()
    {
        if (!IsActive()) return;
        KDRAnalyticsManager.LogEvent(AnalyticsServices.TreasureData, SMHTW_ERROR, ("GameID", dealBeingReplayed?.gameId));
        base.HandleSHMTWFailue();
    }

    protected override void PerformNextMove()
    {
        try
        {
            PerformStep();
        }
        catch (Exception error) // a solution comes from outside
        {
            HandleSHMTWFailue();
            KDRLogger.LogError("An exception occurred while attempting to make a SMHTW move: " + error);
        }
    }

    private void PerformStep()
    {
        if (replayMoves is null) HandleSHMTWFailue();
        else if (moveIndex >= replayMoves.Count) OnReplayComplete(wasStopped: false);
        else if (logic.stock.stackIndex == replayMoves[moveIndex].fromStackIdx) HandleMiniDeal();
        else if (logic.playfield.GetCardStackAtIndex(replayMoves[moveIndex].toStackIdx) is SpiderFoundationCardStack) HandleFoundationRun();
        else PerformMove(replayMoves[moveIndex]);
    }

    private void HandleMiniDeal()
    {
        int cards = Math.Min(logic.tableaus.Length, logic.stock.cards.Count);
        logic.PerformMiniDeal();
        moveIndex += Math.Max(1, cards);
        WaitForFlight(SpiderGameLogic.GetSecondsOfRow(cards));
    }

    // the game sends a completed run away by itself
    private void HandleFoundationRun()
    {
        moveIndex += SpiderRules.NUM_CARDS_IN_RUN;
        WaitForFlight(SpiderGameLogic.SecondsOfRun);
    }
}
