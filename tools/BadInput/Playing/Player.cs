/*
 * Runs the game frame by frame on a simulated computer and reports to that computer's round. The
 * constructor builds the game and brings it to its table; from then on Wait and WaitUntil let time
 * pass, in frames of a fixed length. RunFrame times a frame, waits for the servers' replies and
 * then reads the log, where errors become notes or faults. Dispose hands the clock back to the
 * computer, so that the next player there goes on from the same moment.
 */
using System.Diagnostics;
using Engine.Desktop;
using Engine.Scene;
using Game.Screens;
using Game.Spider;

namespace BadInput;

/// <summary>One run of the whole game without a window, from its boot screen on. Whatever goes wrong in it fails the round.</summary>
internal sealed partial class Player : IDisposable
{
    private const float FrameSeconds = 0.2f;
    /// <summary>
    /// Readings of the log in a row that may hold the same error before it counts as a fault.
    /// </summary>
    private const int MostRepetitions = 20;

    /// <summary>Log lines by which the game tells, with an exception's text, that it has refused some input.</summary>
    private static readonly string[] Refusals =
    [
        "PreferencesUnreadable", "FileDecryptionException", "PlayerPrefsLoadException", "NativeMigration",
        "Exception during migration", "KDRMultiplayerManager.ReadMatches",
    ];

    private readonly Computer computer;
    private readonly HeadlessGame game;
    /// <summary>
    /// For each error of the last reading, in how many readings in a row it has appeared.
    /// </summary>
    private Dictionary<string, int> framesOfError = [];
    /// <summary>
    /// Requests given up after a wait, taken off the open ones so that later frames don't wait for
    /// them again.
    /// </summary>
    private int lostRequests;

    /// <param name="onLoaded">Is called when the game has taken its save, before the player does anything.</param>
    public Player(Computer computer, Action? onLoaded = null)
    {
        this.computer = computer;
        Round.Games++;
        Round.Note($"{computer.Edition.Name} starts at {computer.Now:s}");
        game = new((int)computer.WindowSize.X, (int)computer.WindowSize.Y, new WatchedFiles(computer.Files, Round.Fail),
            new() { Settings = computer.Settings, Region = "DE", InstallationId = computer.InstallationId, IsTablet = true, HasNetwork = () => true },
            computer.DrawsPictures ? new OffscreenGraphics { SkipsFrames = true } : null);
        try
        {
            Start(onLoaded);
        }
        catch
        {
            // When a constructor throws, the caller gets no object to dispose of, so the game is
            // closed here.
            Dispose();
            throw;
        }
    }

    public Stage Stage => game.Stage;

    public static SpiderGameManager Manager => SpiderGameManager.AsGM!;

    private static SpiderGameLogic Logic => Manager.gameLogic;

    private static SpiderUIManager UI => SpiderUIManager.gameInstance;

    private Round Round => computer.Round;

    private Random Random => Round.Random;

    public void MustHave(Progress? kept)
    {
        // With nothing kept there is nothing to compare, and the call does nothing.
        if (kept is { } earlier && !Progress.Now.HasAllOf(earlier)) Round.Fail($"Progress is lost: {earlier} has become {Progress.Now}");
    }

    public void Wait(float seconds)
    {
        // Half a frame of tolerance absorbs the rounding of added floats: 0.4 seconds run two
        // frames, at 0 and 0.2, and never a third.
        for (float waited = 0; waited < seconds - FrameSeconds / 2; waited += FrameSeconds) RunFrame();
    }

    public bool WaitUntil(Func<bool> isDone, float seconds = 20)
    {
        // The condition is tested before each frame and once more at the end, since the last frame
        // may have fulfilled it. It must therefore bear being called repeatedly.
        for (float waited = 0; waited < seconds && !isDone(); waited += FrameSeconds) RunFrame();
        return isDone();
    }

    public void Dispose()
    {
        computer.Now = game.Clock.Now.LocalDateTime;
        game.Dispose();
        // Read after the game is closed, so that errors logged while closing count as well.
        ReadLog();
    }

    private void Start(Action? onLoaded)
    {
        // Clock, random numbers and network are set before the edition is built, so that the game
        // has them from its first step.
        game.Clock.Now = computer.Now;
        Stage.Random = new(Random.Next());
        if (computer.Servers is { } servers) servers.Connect(game);
        else Stage.Platform.Web.Handler = new NoNetwork();
        computer.Edition.Build(Stage);
        // The condition also acts: it presses Accept whenever that is shown, as the game might
        // otherwise wait there until the time runs out.
        bool hasStarted = WaitUntil(() =>
        {
            if (game.FindShown("Accept") is not null) game.Click("Accept");
            return SpiderGameManager.AsGM is { isInitialized: true };
        });
        // Comes between the manager's start and the end of the loading screen, so the callback
        // sees the save before any further frame.
        if (hasStarted) onLoaded?.Invoke();
        if (!hasStarted || !WaitUntil(() => KDRLoadingScreenController.instance is null)) throw new TimeoutException("The game never gets to its table");
        Wait(0.4f);
    }

    private void RunFrame()
    {
        long start = Stopwatch.GetTimestamp();
        game.RunFrame(FrameSeconds);
        if (Stopwatch.GetElapsedTime(start) is var spent && spent > Round.LongestFrame) Round.LongestFrame = spent;
        AwaitReplies();
        ReadLog();
    }

    /// <summary>So that a reply comes in the same frame, however busy the computer is.</summary>
    private void AwaitReplies()
    {
        if (computer.Servers is not { } servers || Open() <= 0) return;
        // Waits in real time, not game time, and for two seconds at most.
        for (var waited = Stopwatch.StartNew(); Open() > 0 && waited.Elapsed.TotalSeconds < 2;) Thread.Sleep(1);
        // With 5 requests made and 4 answered, one is written off and Open() is 0 again.
        lostRequests += Open(); // never sent, for a header that can't be
        Thread.Sleep(1);

        int Open() => Stage.Platform.Web.RequestsMade - servers.Answered - lostRequests;
    }

    private void ReadLog()
    {
        // An empty log still has to be worked through while errors are being counted, or their
        // counts would not end.
        if (framesOfError.Count == 0 && game.Log.Lines.Count == 0) return;
        // Copied before the log is cleared. Distinct makes an error count once per reading, and
        // ToDictionary would throw on a duplicate.
        string[] errors = [.. game.Log.Errors.Distinct()];
        game.Log.Clear();
        // Errors missing from this reading drop out: one seen twice, then not, starts again at 1.
        framesOfError = errors.ToDictionary(error => error, error => framesOfError.GetValueOrDefault(error) + 1);
        foreach ((string error, int frames) in framesOfError)
        {
            if (frames == 1) Round.Note($"  logged: {error}");
            // Tested for equality, so a lasting error is reported once and not in each later
            // frame.
            if (frames == MostRepetitions) Round.Fail($"Is logged in every frame: {error}");
            // The text "   at " marks a stack trace, thus an exception. Those with one of the
            // Refusals in them are the game's answer to bad input and no fault.
            if (error.Contains("   at ") && !Refusals.Any(error.Contains)) Round.Fail(error);
        }
    }

    private sealed class NoNetwork : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel) => throw new HttpRequestException("No network");
    }
}
