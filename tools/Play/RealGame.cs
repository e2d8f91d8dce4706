/*
 * Runs the game frame by frame in a headless program, so that code can deal, play moves and read
 * the outcome. The constructor builds the scene, runs one frame and then fixes the settings; a
 * caller deals through Logic and hands the moves to Play. Wins does all this for one deal, with
 * fresh files.
 */
using Engine.Files;
using Engine.Machine;
using Game.App;
using Game.Spider;
using Game.UI;

namespace Play;

/// <summary>The real game without a window, with restricted dealing, for playing solutions. It saves nothing.</summary>
public sealed class RealGame : IDisposable
{
    private const float PatienceSeconds = 20;

    private readonly HeadlessGame program;
    private readonly SpiderGameManager manager;

    /// <param name="prepare">Before the first frame.</param>
    public RealGame(MemoryFiles files, DateTime? now = null, Action<SpiderGameManager>? prepare = null)
    {
        program = new(files: files);
        // Set before the scene is built, so that building it already sees the chosen date.
        if (now is { } start) program.Clock.Now = new(start);
        manager = GameScene.Build(program.Stage);
        prepare?.Invoke(manager);
        program.RunFrame();
        // By now prepare has run, so whatever it chose for the settings below is overwritten.
        manager.SetSavingIsAllowed(false);
        Settings.isAudioEnabled = false;
        Settings.isReducedAnimationsEnabled = true;
        Settings.unrestrictedDealOption = false;
    }

    public SpiderGameLogic Logic => manager.gameLogic;

    public SpiderUserSettings Settings => manager.gameSettings;

    public IEnumerable<string> Errors => program.Log.Errors;

    public static MemoryFiles NewFiles()
    {
        var files = new MemoryFiles(new DiskFiles(Path.Combine(AppContext.BaseDirectory, "content"), AppContext.BaseDirectory));
        files.AddContent("deals/tutorial.txt", []); // or it would be dealt first
        return files;
    }

    public static bool Wins(SpiderDeal deal, IEnumerable<SpiderMove> moves)
    {
        using var game = new RealGame(NewFiles());
        game.Logic.DealGame(deal, isReplay: false);
        return game.Play(moves) && game.Logic.HasGameBeenWon();
    }

    /// <summary>Plays the game that was just dealt until it is over, and tells whether it was won.</summary>
    public bool Play(IEnumerable<SpiderMove> moves, float secondsOfThought = 0)
    {
        Logic.FinishDealAnimationImmediately();
        KDRUIManager.instance!.DismissAllViewsImmediately();
        foreach (SpiderMove move in moves)
        {
            // A won game may still be animating: moves left over are then skipped, not counted as
            // a failure.
            if (!Logic.IsGameInProgress() || Logic.IsWaitingOnAnimationForGameWon()) break;
            if (move.IsDeal && !Logic.CanPerformMiniDeal()) return false;
            Logic.Make(move);
            if (secondsOfThought > 0) program.RunFrame(secondsOfThought);
            // A timeout isn't checked here: after 20 seconds of game time the next move is tried
            // all the same.
            program.PlayUntil(() => !Logic.isPlayfieldLocked, PatienceSeconds);
        }
        program.PlayUntil(() => !Logic.IsGameInProgress(), PatienceSeconds);
        // A logged error spoils even a won game.
        return Logic.gameWonResult is not null && !Errors.Any();
    }

    public void Dispose() => program.Dispose();
}
