using System.Text;
using Engine.Files;
using Game.Events;
using Game.Tests.Spider;
using Game.UI;

namespace Game.Tests.Events;

/// <summary>The whole program in a holiday week, started again and again over the same files.</summary>
internal sealed class HolidayGame : IDisposable
{
    /// <summary>In the holiday with the id 9.</summary>
    public static readonly DateTime Wednesday = new(2024, 3, 6, 10, 0, 0, DateTimeKind.Local);

    private readonly MemoryFiles files = PlayedGame.NewFiles();
    private readonly Dictionary<string, string> settings;
    private int errorsTaken;

    /// <param name="level">Takes the place of all levels, as a line of their file. The easy ones turn cards over in deal 9.</param>
    public HolidayGame(string? level = null, Dictionary<string, string>? settings = null, DateTime? now = null, GameVariant? variant = null)
    {
        Variant = variant;
        this.settings = settings ?? [];
        if (level is not null) ReplaceLevels(level);
        Start(now ?? Wednesday);
    }

    public HeadlessGame Program { get; private set; } = null!;

    /// <summary>For the next start.</summary>
    public GameVariant? Variant { get; set; }

    /// <summary>From the next start on; only then does a start bring its prompts.</summary>
    public bool HasBootScreen { get; set; }

    /// <summary>From the next start on, and with them the experience.</summary>
    public bool KeepsGoals { get; set; }

    public SpiderGameManager Manager => SpiderGameManager.AsGM!;

    public SpiderGameLogic Logic => Manager.gameLogic;

    public KDRHolidayEventsManager Holidays => KDRHolidayEventsManager.instance!;

    public KDRUIManager UI => KDRUIManager.instance!;

    public DateTime Now
    {
        get => KDRDateTime.Now;
        set => Program.Clock.Now = new(value);
    }

    /// <summary>From the next start on.</summary>
    public HolidayGame ReplaceLevels(string level)
    {
        string week = string.Concat(Enumerable.Repeat(level + "\n", 50)), list = $"50\n[tutorial]\n{week}[easy]\n9 5003 10 -1\n[all]\n{week}";
        for (int suits = 1; suits <= 2; suits++) files.AddContent(SpiderHolidayEventsManager.GetLevelsFile(suits), Encoding.UTF8.GetBytes(list));
        return this;
    }

    public HolidayGame Restart(DateTime? now = null)
    {
        DateTime then = now ?? Now;
        Manager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
        Dispose();
        Start(then);
        return this;
    }

    public bool IsShown(string text) => Program.FindShown(text) is not null;

    public HolidayGame Click(string text)
    {
        Wait(1).Program.Click(text);
        return Wait(0.6f);
    }

    public HolidayGame DealLevel()
    {
        Holidays.DealNextEventGame();
        return Until(Logic.CanCardsBeTouchedRightNow);
    }

    /// <summary>Along the deal's known solution, as long as the game goes on.</summary>
    public HolidayGame Play(int moves = int.MaxValue)
    {
        string start = $"{Logic.currDeal!.gameId} ";
        string book = Encoding.UTF8.GetString(files.ReadContent(SpiderWinnableDeal.GetFileName(SpiderRules.Spider, Logic.currDeal.numSuits))!);
        foreach (SpiderMove move in SpiderWinnableDeal.TryParse(book.Split('\n').First(line => line.StartsWith(start)))!.moves.Skip(Logic.logicState.movesMade).Take(moves))
        {
            if (!Logic.IsGameInProgress() || Logic.IsWaitingOnAnimationForGameWon()) break;
            Logic.Make(move);
            Until(() => !Logic.isPlayfieldLocked);
        }
        return this;
    }

    /// <summary>Until the player can choose again.</summary>
    public HolidayGame SitOutTheShow() => Until(() => !Logic.IsGameInProgress()).Until(() =>
    {
        Logic.AttemptToSkipEndGameAnimations();
        return !Logic.IsDoingWinningSequence() && Program.Stage.Pointer.Enabled;
    });

    public HolidayGame Until(Func<bool> isDone)
    {
        bool hasHappened = Program.PlayUntil(isDone, seconds: 60);
        Assert.True(hasHappened, $"It never happens; on top is {KDRUIManager.instance?.GetTopmostUI()}. {string.Join("\n", Program.Log.Errors)}");
        return this;
    }

    public HolidayGame Wait(float seconds)
    {
        for (float waited = 0; waited < seconds; waited += 0.2f) Program.RunFrame(0.2f);
        return this;
    }

    /// <summary>What has been logged since the last call; any other error fails the test.</summary>
    public string[] TakeErrors()
    {
        string[] errors = [.. Program.Log.Errors.Skip(errorsTaken)];
        errorsTaken += errors.Length;
        return errors;
    }

    public void Dispose()
    {
        string[] errors = TakeErrors();
        errorsTaken = 0;
        Program.Dispose();
        Assert.Empty(errors);
    }

    private void Start(DateTime now)
    {
        Program = new(files: files, facts: new() { Settings = settings });
        Now = now;
        if (HasBootScreen) Program.Stage.Root.Add(GameScene.CreateBootScreen(Build));
        else Build();
        Program.RunFrame();
        Until(() => SpiderGameManager.AsGM is { isInitialized: true });
        Manager.gameSettings.isAudioEnabled = false;
        Manager.KnowTheGame();

        void Build()
        {
            SpiderGameManager game = GameScene.Build(Program.Stage, variant: Variant);
            if (!KeepsGoals) game.WithoutGoals();
        }
    }
}
