/*
 * Drives one run of the game without a window: inputs go in through Send, time passes through
 * Wait, and both end in RunFrame. After a frame it reads the log, lets the ledger audit, counts
 * games and checks a new top view, so code that ran the program's frames directly would miss these
 * checks. Player finds buttons through Look or FindButtons and clicks them. Dispose ends the run,
 * and Kill called before it makes that end a crash.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Files;
using Engine.Layout;
using Engine.Machine;
using Engine.Widgets;
using Game.App;
using Game.CardGame;
using Game.Foundation;
using Game.LevelMap;
using Game.UI;

namespace Play.Days;

/// <summary>One run of the real program, from its boot screen to its end. Every frame is watched for errors, for prompts
/// that lie on each other, and for what it pays.</summary>
public sealed class Sitting : IDisposable
{
    /// <summary>The longest frame that the game doesn't cut short.</summary>
    public const float LongFrame = 0.2f;

    /// <summary>
    /// Game time, not real time: about 300 long frames.
    /// </summary>
    private const float PatienceSeconds = 60;

    private readonly Diary diary;
    private readonly Ledger ledger;
    private KDRIPresentableUIView? topView;
    /// <summary>
    /// Null until the first loaded frame, which only sets the starting point.
    /// </summary>
    private (int Begun, int Lost)? games;

    public Sitting(Computer computer, bool drawsPictures, int seed, Diary diary, Ledger ledger)
    {
        (this.diary, this.ledger) = (diary, ledger);
        var files = new DiskFiles(Path.Combine(AppContext.BaseDirectory, "content"), computer.Folder);
        Program = new(computer.Window.Width, computer.Window.Height, files, computer.Facts, Display = new(drawsPictures));
        // Clock and random numbers are set before the scene starts, so that its start already uses
        // them.
        Program.Clock.Now = computer.Now;
        Program.Stage.Random = new(seed);
        Program.Stage.Paints = false;
        GameScene.Start(Program.Stage);
    }

    public HeadlessGame Program { get; }

    public TextureCounter Display { get; }

    public static bool IsLoaded => Engine.Scene.Stage.Exists && KDRGameManagerBase.instance is { isInitialized: true };

    public void Wait(float seconds = LongFrame)
    {
        // Splits the time into frames: 0.5 seconds become 0.2, 0.2 and 0.1. The small threshold
        // swallows the rounding rest of repeated subtraction, and zero runs no frame.
        for (; seconds > 0.001f; seconds -= LongFrame) RunFrame(Math.Min(seconds, LongFrame));
    }

    /// <param name="what">Is awaited in vain.</param>
    public void WaitUntil(Func<bool> isDone, string what)
    {
        for (float waited = 0; !isDone(); waited += LongFrame)
        {
            if (waited > PatienceSeconds) throw new StuckException($"Waited in vain for {what}");
            RunFrame(LongFrame);
        }
    }

    /// <summary>Waits until there is something to click, and tells all that a click would reach.</summary>
    public List<Element> Look()
    {
        List<Element> buttons = [];
        // The condition itself fills the list, and only when no view is moving. A missing manager
        // counts as not moving, so this works on the boot screen too.
        WaitUntil(() => KDRUIManager.instance?.IsViewAnimating() != true && (buttons = FindButtons()).Count > 0, "anything to click");
        Paint();
        return buttons;
    }

    /// <summary>One picture, in a run that draws any.</summary>
    public void Paint()
    {
        if (!Display.DrawsPictures) return;
        Program.Stage.Paints = true;
        // Painting is on for this frame alone. It passes no time, but still goes through the
        // checks in RunFrame.
        RunFrame(0);
        Program.Stage.Paints = false;
    }

    /// <param name="thenWait">Seconds; as many as keep the next one from making it a double click.</param>
    public void Click(Element button, float thenWait = 3 * LongFrame)
    {
        // One null answer is kept ready in case the click opens a file chooser; the queue is
        // topped up only when empty.
        Queue<string?> files = Program.Stage.Platform.ChosenFiles;
        if (files.Count == 0) files.Enqueue(null); // he has no photos
        diary.Count("clicks");
        diary.Note($"click {Describe(button)}");
        Click(button.ScreenBox.Centre);
        Wait(thenWait);
    }

    /// <summary>In pixels from the bottom-left corner, as all points here.</summary>
    public void Click(Vector2 point) => Drag(point, point);

    public void Drag(Vector2 from, Vector2 to)
    {
        // Press and release go into separate frames. A click takes two frames, a drag to another
        // point three.
        Send(new(InputKind.PointerMove) { Position = from }, new(InputKind.PointerDown) { Position = from });
        if (to != from) Send(new InputEvent(InputKind.PointerMove) { Position = to });
        Send(new InputEvent(InputKind.PointerUp) { Position = to });
    }

    public void Escape(float thenWait = LongFrame)
    {
        diary.Did("escapes");
        Send(new(InputKind.KeyDown) { Key = Key.Escape }, new(InputKind.KeyUp) { Key = Key.Escape });
        Wait(thenWait);
    }

    /// <summary>
    /// Inputs of one call arrive in the same frame; those that must be seen apart need calls of
    /// their own.
    /// </summary>
    public void Send(params InputEvent[] inputs)
    {
        foreach (InputEvent input in inputs) Program.Window.Send(input);
        RunFrame(1 / 60f);
    }

    /// <summary>What was handed to the disk gets there; nothing else does.</summary>
    public void Kill()
    {
        // Must come first, or writes already handed over could be dropped with the later ones.
        SaveWriter.Current.Finish();
        Program.Files.DropsWrites = true;
    }

    public void Dispose()
    {
        // The ledger has to look while the game is still loaded; after Program.Dispose it would be
        // too late.
        if (IsLoaded) ledger.NoteEndOfProgram();
        if (IsLoaded && !Program.Files.DropsWrites) Program.Stage.Quitting += ledger.Audit; // the last save counts a pending win
        Program.Dispose();
        // Read once more, so that errors logged while closing are recorded.
        ReadLog();
    }

    /// <summary>
    /// The centre must lie in the window, and what the pointer hits there must be the button or a
    /// part whose nearest control is the button. A label on the button passes; a prompt lying over
    /// it doesn't.
    /// </summary>
    public bool CanReach(Element button) =>
        Program.Stage.Pointer.Enabled && button is { ActiveInTree: true, InteractableInTree: true }
        && new Rect(Vector2.Zero, Program.Stage.WindowSize).Contains(button.ScreenBox.Centre)
        && Program.Stage.Pointer.Hit(button.ScreenBox.Centre) is { } hit && (hit == button || hit.FindAbove<Control>() == button);

    public List<Element> FindButtons()
    {
        List<Element> buttons = [];
        // Starts from what would be painted, so hidden and fully transparent things drop out
        // before the costlier hit test.
        foreach (PaintItem item in Program.Stage.Painter.Collect())
            if (item is { TakesInput: true, Opacity: > 0, Node: Control or KDRWorldSpaceButton2D }) buttons.Add((Element)item.Node);
        return buttons.FindAll(CanReach);
    }

    private void RunFrame(float seconds)
    {
        Program.RunFrame(seconds);
        diary.Count("frames");
        // Read before the check for loading, so that errors of the boot screen count too.
        ReadLog();
        if (!IsLoaded) return;
        ledger.AuditAfterFrame();
        CountGames(SpiderGameManager.AsGM!.gameLogic.statisticsBase);
        KDRIPresentableUIView? top = KDRUIManager.instance!.GetTopDisplayedView();
        // The top view is remembered even when it is null, so a view that closes and opens again
        // is checked twice.
        if (top != topView && (topView = top) is not null) Prompts.Check(top!, diary);
    }

    private void CountGames(KDRStatistics statistics)
    {
        (int Begun, int Lost) now = (statistics.numGamesEverStarted, statistics.numGamesEverLost);
        // A comparison with null is false, so games from earlier runs aren't counted. Going from 3
        // to 4 adds one; a number that falls adds nothing.
        if (now.Begun > games?.Begun) diary.Count("games begun");
        if (now.Lost > games?.Lost) diary.Count("games lost");
        games = now;
    }

    private void ReadLog()
    {
        if (Program.Log.Lines.Count == 0) return;
        // The first line names the fault, and the whole text goes along as its detail.
        foreach (string error in Program.Log.Errors) diary.Fault($"Logged: {error.Split('\n')[0]}", error);
        foreach ((LogLevel level, string text) in Program.Log.Lines)
            if (level == LogLevel.Warning) diary.Count($"warning: {string.Concat(text.Where(letter => !char.IsDigit(letter)).Take(80))}");
        // Without this the next frame would report the same lines again.
        Program.Log.Clear();
    }

    private static string Describe(Element button) =>
        button.Find<IShowsText>(withInactive: false)?.Text ?? button.FindAbove<KDRListViewEntryBase>()?.dataModel?.ID ?? button.Name;
}
