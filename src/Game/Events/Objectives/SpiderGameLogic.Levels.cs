using Game.Events;

namespace Game.Spider;

public partial class SpiderGameLogic
{
    /// <summary>Some levels are played with the cards of the columns alone.</summary>
    public bool IsPlayedWithoutStock => eventLevel?.IsEventRunWithoutAStockpile == true;

    public bool HasCardsToDeal => !stock.IsEmpty() && !IsPlayedWithoutStock;

    protected override KDRDealBase CreateEventDeal(ObjectiveFlow flow, int seed) =>
        SpiderDeal.CreateEventDeal(flow.dealType, seed, SpiderLevels.GetNumberOfSuitsForEvent(flow.owner));

    /// <summary>The last step of a move, a row, a run or an undo: a level that fails here leaves the table at once.</summary>
    private void JudgeTheTable()
    {
        eventLevel?.EvaluateDealObjective(notTriggeredByMove: true);
        NoteCertainWin();
    }

    /// <summary>The cards that come back don't report their landing, so a level that they win is won at once.</summary>
    private void JudgeAfterUndo()
    {
        eventLevel?.EvaluateDealObjective(notTriggeredByMove: true);
        if (IsDealObjectiveMet) OnGameWon();
    }
}
