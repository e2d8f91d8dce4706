namespace Game.Spider;

public partial class SpiderGameLogic
{
    /// <summary>With restricted dealing, Spider's columns must all hold cards, if there are enough. Spiderette and the levels of
    /// events always deal.</summary>
    public bool CanPerformMiniDeal() =>
        HasCardsToDeal
        && (currDeal is { isSpiderette: true } or { IsEventLevel: true } || Settings.unrestrictedDealOption
            || !tableaus.Any(column => column.IsEmpty()) || !CanFillAllColumns());

    /// <summary>Deals one card from the stock to each column, as far as it goes. Ask <see cref="CanPerformMiniDeal"/> first.</summary>
    public void PerformMiniDeal()
    {
        HandleMoveMade(new(stock, stock, 0, gameplayTime, CHAINED_MOVE_TYPE));
        foreach (SpiderTableauCardStack column in tableaus)
        {
            if (stock.IsEmpty()) break;
            HandleMoveMade(new(stock, column, 1, gameplayTime), () => HandlePossibleSpiderRunComplete(column));
        }
        stock.SetMaxCardsVisible();
        JudgeTheTable();
    }

    private bool CanFillAllColumns() => tableaus.Sum(column => column.cards.Count) >= tableaus.Length;
}
