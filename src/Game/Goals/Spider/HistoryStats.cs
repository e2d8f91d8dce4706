namespace Game.Goals;

// Statistics that read the moves of the deal anew each time, so undo and a restart need no care of their own.

public class SpiderGoalStatRevealXCards : SpiderCounterStat
{
    protected override int? Measure(SpiderGameLogic game) => MoveHistory.Count(game, MoveKind.TurnOver);
}

/// <summary>Moves in a row that each led to something. A row from the stock is one move. The newest streak that reaches the
/// target counts, or else the one that is running.</summary>
public abstract class BackToBackStat : SpiderCounterStat
{
    private protected abstract MoveKind Outcome { get; }

    protected override int? Measure(SpiderGameLogic game)
    {
        MoveKind outcome = Outcome;
        int streak = 0;
        int? runningStreak = null;
        bool hasLedToOutcome = false;
        foreach ((MoveKind kind, _) in new MoveHistory(game))
        {
            if (kind == outcome)
            {
                hasLedToOutcome = true;
                streak++;
            }
            else if (kind is MoveKind.ColumnMove or MoveKind.RowMarker)
            {
                if (!hasLedToOutcome)
                {
                    if (streak >= Target) return streak;
                    runningStreak ??= streak;
                    streak = 0;
                }
                hasLedToOutcome = false;
            }
        }
        return runningStreak ?? streak;
    }
}

public class SpiderGoalStatCompleteXRunsBackToBack : BackToBackStat
{
    private protected override MoveKind Outcome => MoveKind.RunMarker;
}

public class SpiderGoalStatFlipXFaceDownCardsBackToBack : BackToBackStat
{
    private protected override MoveKind Outcome => MoveKind.TurnOver;
}

/// <summary>The cards that the last move carried, if it completed a run.</summary>
public class SpiderGoalStatMoveXCardStackToCompleteRun : SpiderCounterStat
{
    protected override int? Measure(SpiderGameLogic game)
    {
        bool hasCompletedRun = false;
        foreach ((MoveKind kind, int cards) in new MoveHistory(game))
        {
            if (kind is MoveKind.ColumnMove or MoveKind.RowCard) return hasCompletedRun ? cards : null;
            hasCompletedRun |= kind == MoveKind.RunMarker;
        }
        return null;
    }
}

/// <summary>The fewest moves between a row from the stock and a run. It starts above the target and only falls, so its template
/// must ignore the highest value.</summary>
public class SpiderGoalStatRunWithinMovesOfStockpile : SpiderCounterStat
{
    protected override int? Measure(SpiderGameLogic game)
    {
        int fewest = Target + 1;
        int? movesUntilRun = null;
        foreach ((MoveKind kind, _) in new MoveHistory(game))
        {
            if (kind == MoveKind.RunMarker) movesUntilRun = 0;
            else if (kind == MoveKind.ColumnMove) movesUntilRun++;
            else if (kind == MoveKind.RowCard && movesUntilRun is { } moves)
            {
                fewest = Math.Min(fewest, moves);
                movesUntilRun = null;
            }
        }
        return fewest;
    }
}

/// <summary>Rows from the stock with no move between them. A run that leaves doesn't break the streak.</summary>
public class SpiderGoalStatStockStreak : SpiderCounterStat
{
    protected override int? Measure(SpiderGameLogic game)
    {
        int streak = 0, best = 0;
        foreach ((MoveKind kind, _) in new MoveHistory(game))
        {
            if (kind is MoveKind.ColumnMove or MoveKind.TurnOver) streak = 0;
            if (kind != MoveKind.RowMarker) continue;
            best = Math.Max(best, ++streak);
            if (best >= Target) break;
        }
        return best;
    }
}
