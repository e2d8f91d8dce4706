using Engine.Files;

namespace Game.Tests.Spider;

/// <summary>The whole program without a window. Moves go through the real controller, on a clock moved by hand.</summary>
internal sealed class PlayedGame : IDisposable
{
    private readonly HeadlessGame program;

    /// <param name="files">The player's files; the same ones again are the program's next start.</param>
    /// <param name="settings">What the makers have tuned.</param>
    /// <param name="prepare">Changes the scene before its first frame.</param>
    public PlayedGame(IFiles? files = null, Func<SpiderGameLogic>? createLogic = null, Dictionary<string, string>? settings = null,
        bool hasGoals = false, Action<SpiderGameManager>? prepare = null)
    {
        program = new(files: files ?? NewFiles(), facts: new() { Version = "1.0.0", Settings = settings ?? [], HasNetwork = () => true });
        Manager = GameScene.Build(program.Stage, createLogic?.Invoke());
        if (!hasGoals) Manager.WithoutGoals();
        prepare?.Invoke(Manager);
        program.RunFrame();
        Settings.isAudioEnabled = false; // or every deal would wait for the shuffling
        Assert.True(Manager.isInitialized, string.Join("\n", program.Log.Errors));
        Manager.KnowTheGame();
    }

    /// <summary>Those of a player who starts for the first time, but without the tutorial: the table is empty.</summary>
    public static MemoryFiles NewFiles() => RealGame.NewFiles();

    public SpiderGameManager Manager { get; }

    public SpiderGameLogic Logic => Manager.gameLogic;

    public SpiderUserSettings Settings => Manager.gameSettings;

    public IEnumerable<string> Errors => program.Log.Errors;

    public PlayedGame Click(string text)
    {
        program.Click(text);
        return Wait(1);
    }

    public PlayedGame Press(Key key)
    {
        program.Press(key);
        return Wait(1);
    }

    public bool IsShown(string text) => program.FindShown(text) is not null;

    public PlayedGame Deal(int seed, int suits = 1, bool isSpiderette = false)
    {
        Settings.numSuitsOptionDesired = suits;
        Settings.selectedGameModeIsSpiderette = isSpiderette;
        Logic.DealNewRandomGameWithSeed(seed);
        return Wait(3); // until the last card lies
    }

    public PlayedGame Play(params IEnumerable<SpiderMove> moves)
    {
        foreach (SpiderMove move in moves)
        {
            Logic.Make(move);
            Wait(2);
        }
        return this;
    }

    public PlayedGame Wait(float seconds, float frame = 0.1f)
    {
        for (float waited = 0; waited < seconds - frame / 2; waited += frame) program.RunFrame(frame);
        return this;
    }

    /// <summary>Every card with its place and side, as the saved game writes it.</summary>
    public string Cards() => string.Join("\n", Logic.playfield.allStacks.Select(stack =>
        string.Join(" ", stack.cards.Select(card => $"{card.rank}{card.suit}{card.sideShown}"))));

    public void Dispose() => program.Dispose();
}
