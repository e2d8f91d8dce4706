using Game.Events;
using Game.Spider;

namespace Content.Levels;

/// <summary>One kind of objective: how much of what, and within which limit.</summary>
/// <param name="Hardest">How far along the path it comes, from 0 to 1.</param>
internal sealed record LevelKind(int GoalId, Aim Aim, int Least, int Most, LevelLimit? Limit = null, double Hardest = 1)
{
    private const int None = ListedObjective.NoValue;
    private const int AllRuns = 8;

    public static readonly LevelKind WithoutStock = new(5001, Aim.RevealWithoutStock, 4, 16);
    public static readonly LevelKind Runs = new(5002, Aim.Runs, 1, 6);
    public static readonly LevelKind Reveal = new(5003, Aim.Reveal, 10, 40);
    public static readonly LevelKind EmptyColumns = new(5004, Aim.EmptyColumns, 1, 3);
    public static readonly LevelKind OrderColumn = new(5005, Aim.OrderColumn, 6, 12);
    public static readonly LevelKind OrderTable = new(5006, Aim.OrderTable, 18, 60);
    public static readonly LevelKind RunsInMoves = new(5007, Aim.Runs, 1, 4, LevelLimit.Moves);
    public static readonly LevelKind EmptyColumnsInMoves = new(5008, Aim.EmptyColumns, 1, 2, LevelLimit.Moves);
    public static readonly LevelKind RunsInTime = new(5009, Aim.Runs, 1, 3, LevelLimit.Time, Hardest: 0.6); // people differ in their pace
    public static readonly LevelKind Win = new(5010, Aim.Runs, AllRuns, AllRuns);
    public static readonly LevelKind WinInMoves = new(5011, Aim.Runs, AllRuns, AllRuns, LevelLimit.Moves);
    public static readonly LevelKind WinInTime = new(SpiderHolidayEventsManager.WinInTimeGoalId, Aim.Runs, AllRuns, AllRuns, LevelLimit.FittedTime);

    /// <summary>In the order in which they alternate: no two neighbours count the same thing.</summary>
    public static readonly LevelKind[] Short = [Reveal, Runs, OrderColumn, EmptyColumnsInMoves, WithoutStock, RunsInMoves, OrderTable, EmptyColumns, RunsInTime];

    public static readonly LevelKind[] WholeGames = [Win, WinInMoves, WinInTime];

    public bool IsWholeGame => Least == AllRuns;

    public static LevelKind Of(ListedObjective level) => Short.Concat(WholeGames).First(kind => kind.GoalId == level.goalId);

    /// <summary>The values of a level, for how much it asks and within which limit.</summary>
    public (int Value, int SecondaryValue) ValuesFor(int wanted, int limit) =>
        Limit is null ? (IsWholeGame ? None : wanted, None) : (limit, IsWholeGame ? None : wanted);

    /// <summary>How many moves a limit leaves to the simulated player.</summary>
    public double GetMostMoves(int limit, int suits) => Limit?.ToMoves(limit, suits) ?? double.PositiveInfinity;

    /// <summary>What he has to do in a level of this kind.</summary>
    public LevelTask Read(ListedObjective level, int suits) => new(
        SpiderBoard.Deal(SpiderRules.Spider, SpiderDeal.CreateOrder(level.dealNumber, suits, isSpiderette: false)), Aim,
        IsWholeGame ? AllRuns : Limit is null ? level.statValue : level.statSecondaryValue, GetMostMoves(level.statValue, suits));
}
