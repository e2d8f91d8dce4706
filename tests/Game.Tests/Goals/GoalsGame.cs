using Engine.Files;
using Game.Goals;
using Game.Tests.Online;
using Game.Tests.Spider;
using static Game.Goals.KDRGoal;
using static Game.Tests.Goals.GoalMaking;

namespace Game.Tests.Goals;

/// <summary>The whole game with goals of the test's choice.</summary>
internal sealed class GoalsGame : IDisposable
{
    private readonly OnlineGame game;

    /// <param name="goals">Null for those that the game comes with.</param>
    public GoalsGame(IEnumerable<KDRGoal>? goals = null, MemoryFiles? files = null, double daysLater = 0, bool hasExtraGoal = false,
        Dictionary<string, string>? settings = null, KDRStarterGoalLibrary? starters = null)
    {
        game = new(settings, files, daysLater, prepare: _ =>
        {
            if (goals is null) return;
            KDRGoalsManager.instance!.DestroyNow();
            var library = new KDRGoalLibrary { allGoals = [.. goals], starterGoals = starters ?? new([], [], []) };
            SpiderGameManager.AsGM!.Add(new SpiderGoalsManager { goalLibrary = library, isExtraGoalEnabled = hasExtraGoal });
        });
        Manager.gameSettings.isAudioEnabled = false;
        Manager.KnowTheGame();
    }

    public static KDRGoalsManager Goals => KDRGoalsManager.instance!;

    public static KDRProgressionManager Player => KDRProgressionManager.instance!;

    public HeadlessGame Program => game.Program;

    public MemoryFiles Files => game.Files;

    public SpiderGameManager Manager => game.Manager;

    public SpiderGameLogic Logic => Manager.gameLogic;

    public IEnumerable<string> Errors => game.Errors;

    /// <summary>So many of each difficulty, with the ids 101, 201 and 301 for the first ones. Each asks for so many wins.</summary>
    public static KDRGoal[] WinGoals(int each, int wins) =>
    [
        .. Enum.GetValues<GoalDifficulty>().SelectMany(difficulty => Enumerable.Range(1, each).Select(number =>
            Goal(100 * ((int)difficulty + 1) + number, new KDRGoalStatWinCount { backingLogicalOp = AtLeast(wins), isProgressive = true }))),
    ];

    /// <param name="id">Its hundreds say how hard it is.</param>
    public static KDRGoal Goal(int id, KDRGoalStatBase stat) => new()
    {
        name = $"Goal{id}", goalID = id, difficulty = (GoalDifficulty)(id / 100 - 1), stats = [stat], canBeExtraGoal = true,
        onlyEvaluateOnGameOver = stat is KDRGoalStatWinCount, locDisplayFormatString = new(LocKey.Game.GOAL_WIN_DEAL),
    };

    /// <summary>The first moves of the known game; with all of them, the last run has just landed.</summary>
    public GoalsGame PlayKnownGame(int moves = int.MaxValue)
    {
        Logic.DealNewRandomGameWithSeed(KnownGame.Seed);
        Wait(3);
        foreach (SpiderMove move in KnownGame.Moves.Take(moves))
        {
            Logic.Make(move);
            for (int i = 0; i < 20 && Logic.IsGameInProgress(); i++) Program.RunFrame(0.1f);
        }
        return this;
    }

    public GoalsGame Wait(float seconds)
    {
        for (float waited = 0; waited < seconds; waited += 0.1f) Program.RunFrame(0.1f);
        return this;
    }

    public GoalsGame Click(string nameOrText)
    {
        Program.Click(nameOrText);
        return Wait(1);
    }

    public bool IsShown(string nameOrText) => Program.FindShown(nameOrText) is not null;

    public void Dispose() => game.Dispose();
}
