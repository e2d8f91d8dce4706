using Game.Events;

namespace Content.Levels;

/// <summary>One kind of objective, and how much it asks at each point of the path.</summary>
/// <param name="FindValues">For a deal, its number of suits and a hardness from 0 to 1; null when the deal doesn't suit.</param>
internal sealed record LevelKind(int GoalId, Func<KnownWay, int, double, (int Value, int SecondaryValue)?> FindValues)
{
    private const int None = ListedObjective.NoValue;
    private const double ShareOfWay = 0.8; // what is only reached as the last cards fall is no objective of its own

    public static readonly LevelKind WithoutStock = new(5001, (way, suits, hardness) =>
    {
        int wanted = Between(5, suits == 1 ? 13 : 10, hardness), spare = 2; // the solver sees the hidden cards
        return way.MovesUntil(step => !step.HasUsedStock && step.Revealed >= wanted + spare) is null ? null : (wanted, None);
    });

    public static readonly LevelKind Runs = Reach(5002, 1, 6, 4, step => step.Runs, shareOfWay: 1);
    public static readonly LevelKind Reveal = Reach(5003, 10, 40, 34, step => step.Revealed);
    public static readonly LevelKind EmptyColumns = Reach(5004, 1, 3, 3, step => step.EmptyColumns);
    public static readonly LevelKind OrderColumn = Reach(5005, 6, 12, 12, step => step.LongestChain);
    public static readonly LevelKind OrderTable = Reach(5006, 18, 42, 42, step => step.OrderedCards);
    public static readonly LevelKind RunsInMoves = InMoves(5007, 1, 4, step => step.Runs);
    public static readonly LevelKind EmptyColumnsInMoves = InMoves(5008, 1, 2, step => step.EmptyColumns);

    public static readonly LevelKind RunsInTime = new(5009, (way, suits, hardness) =>
    {
        int runs = Between(1, 3, hardness), secondsForMove = Between(7, 5, hardness) + 2 * (suits - 1);
        return way.MovesUntil(step => step.Runs >= runs) is { } moves ? (RoundUp(90 + moves * secondsForMove, 60), runs) : null;
    });

    public static readonly LevelKind Win = new(5010, (_, _, _) => (None, None));
    public static readonly LevelKind WinInMoves = new(5011, (way, _, hardness) => (MovesWithRoom(way.Steps.Count, hardness), None));

    /// <summary>For the average player, who wins in 300 or 450 seconds; the game adds how much longer this one takes.</summary>
    public static readonly LevelKind WinInTime = new(SpiderHolidayEventsManager.WinInTimeGoalId, (_, suits, hardness) =>
        (RoundUp((suits == 1 ? 300 : 450) + Between(300, 120, hardness) * suits, 30), None));

    /// <summary>In the order in which they alternate: no two neighbours count the same thing.</summary>
    public static readonly LevelKind[] Short = [Reveal, Runs, OrderColumn, EmptyColumnsInMoves, WithoutStock, RunsInMoves, OrderTable, EmptyColumns, RunsInTime];

    public static readonly LevelKind[] WholeGames = [Win, WinInMoves, WinInTime];

    private static LevelKind Reach(int goalId, int least, int mostInOneSuit, int mostInTwo, Func<KnownWay.Step, int> count, double shareOfWay = ShareOfWay) =>
        new(goalId, (way, suits, hardness) =>
        {
            int wanted = Between(least, suits == 1 ? mostInOneSuit : mostInTwo, hardness);
            return way.MovesUntil(step => count(step) >= wanted) <= shareOfWay * way.Steps.Count ? (wanted, None) : null;
        });

    private static LevelKind InMoves(int goalId, int least, int most, Func<KnownWay.Step, int> count) => new(goalId, (way, _, hardness) =>
    {
        int wanted = Between(least, most, hardness);
        return way.MovesUntil(step => count(step) >= wanted) is { } moves ? (MovesWithRoom(moves, hardness), wanted) : null;
    });

    /// <summary>A player sees no hidden card, and his undos count as moves.</summary>
    private static int MovesWithRoom(int moves, double hardness) => RoundUp(15 + (int)(moves * double.Lerp(2, 1.6, hardness)), 5);

    private static int Between(int easiest, int hardest, double hardness) => (int)Math.Round(double.Lerp(easiest, hardest, hardness));

    private static int RoundUp(int value, int step) => (value + step - 1) / step * step;
}
