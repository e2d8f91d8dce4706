namespace Game.Goals;

// Statistics that look at the table as it lies. What a head start has laid there isn't the player's doing: then runs and rows are
// counted from his moves, and the shape of the table says nothing.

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
        if (game.HasHeadStart) return null;
        int empty = 0;
        foreach (SpiderTableauCardStack column in game.tableaus)
            if (column.IsEmpty()) empty++;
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
    protected override int? Measure(SpiderGameLogic game) => game.HasHeadStart ? null : OrderedChains.Of(game).Longest;
}

public class SpiderGoalStatOrderXCardsOnPlayfield : SpiderCounterStat
{
    protected override int? Measure(SpiderGameLogic game) => game.HasHeadStart ? null : OrderedChains.Of(game).Cards;
}

/// <summary>Face-up cards that lie on each other in falling ranks, whatever their suits.</summary>
/// <param name="Cards">In all chains of two or more.</param>
internal readonly record struct OrderedChains(int Longest, int Cards)
{
    public static OrderedChains Of(SpiderGameLogic game)
    {
        int longest = 0, cards = 0;
        foreach (SpiderTableauCardStack column in game.tableaus)
        {
            int length = 0;
            KDRCard.Rank below = KDRCard.Rank.None;
            foreach (KDRCard card in column.cards)
            {
                if (card.sideShown == KDRCard.Side.Back) continue;
                length = card.rank + 1 == below ? length + 1 : 1;
                below = card.rank;
                longest = Math.Max(longest, length);
                if (length >= 2) cards += length == 2 ? 2 : 1;
            }
        }
        return new(longest, cards);
    }
}
