namespace Game.Goals;

// Statistics that look at the table as it lies. What a head start has laid there isn't the player's doing, and doesn't count.

/// <summary>Columns that are empty at the same time.</summary>
public class SpiderGoalClearXColumns : SpiderCounterStat
{
    public override void GetDescriptionFormatParams(List<string> parameters)
    {
        base.GetDescriptionFormatParams(parameters);
        parameters.Add(GetNoun(LocKey.Game.DEAL_OBJECTIVE_COLUMN, LocKey.Game.DEAL_OBJECTIVE_COLUMNS));
    }

    protected override int? Measure(SpiderGameLogic game)
    {
        int empty = 0;
        foreach (SpiderTableauCardStack column in game.tableaus)
            if (column.IsEmpty() && !(game.HasHeadStart && HeadStart.WasEmpty(game, column))) empty++;
        return empty;
    }
}

public class SpiderGoalStatRuns : SpiderCounterStat
{
    /// <summary>For the objective of the level itself.</summary>
    public bool includesHeadStart { get; set; }

    public override void GetDescriptionFormatParams(List<string> parameters)
    {
        base.GetDescriptionFormatParams(parameters);
        parameters.Add(GetNoun(LocKey.Game.DEAL_OBJECTIVE_RUN, LocKey.Game.DEAL_OBJECTIVE_RUNS));
    }

    protected override int? Measure(SpiderGameLogic game) =>
        game.HasHeadStart && !includesHeadStart ? MoveHistory.Count(game, MoveKind.RunMarker) : game.GetNumberOfRunsCompletedThisGame();
}

/// <summary>Full rows that have left the stock; Spiderette's short last one isn't among them.</summary>
public class SpiderGoalStatStockFlips : SpiderCounterStat
{
    protected override int? Measure(SpiderGameLogic game) =>
        game.HasHeadStart ? MoveHistory.Count(game, MoveKind.RowMarker) : (game.Rules.StockCards - game.stock.cards.Count) / game.Rules.Columns;
}

public class SpiderGoalStatLongestOrderedCardsInStack : SpiderCounterStat
{
    protected override int? Measure(SpiderGameLogic game) => OrderedChains.Of(game).Longest;
}

public class SpiderGoalStatOrderXCardsOnPlayfield : SpiderCounterStat
{
    protected override int? Measure(SpiderGameLogic game) => OrderedChains.Of(game).Cards;
}
