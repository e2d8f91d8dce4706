using System.Numerics;
using Engine.Drawing;
using Engine.Layout;
using Engine.Machine;

namespace Engine.Scene;

/// <summary>One running game: its tree, its time and its frame. Everything "global" hangs on it, so that several
/// games can run side by side.</summary>
public sealed partial class Stage : IDisposable
{
    // flows into the tasks and threads that the game starts, and into nothing else
    private static readonly AsyncLocal<Stage?> Running = new();

    private readonly Dictionary<Type, object> shared = [];
    private readonly Queue<Action> posted = new();
    private readonly FrameList updating = new();
    private readonly FrameList updatingLate = new();
    private readonly List<Node> starting = [];
    private readonly List<Node> destroying = [];
    private readonly int thread = Environment.CurrentManagedThreadId;
    private readonly GarbageCollection? garbage;
    private bool changed = true;

    public Stage(Platform platform)
    {
        if (Running.Value is not null) throw new InvalidOperationException("Another stage runs here already");
        Running.Value = this;
        Platform = platform;
        garbage = platform.WorksInBackground ? new() : null; // games on a hand-moved clock share their process
        Routines = new(this);
        Reminders = new(this);
        Time.Begin(platform.Clock.Seconds);
        (WindowSize, WindowScale) = (platform.Window.Size, platform.Window.DotsPerInch / UsualDotsPerInch);
        Root = new Node { Name = "Root" };
        Pointer = new(this);
        Painter = new(this);
        Root.BecomeRoot();
    }

    /// <summary>The game that runs the calling code, also when that runs on another thread of the game.</summary>
    public static Stage Current => Running.Value ?? throw new InvalidOperationException("No stage runs here");

    public static bool Exists => Running.Value is not null;

    public Platform Platform { get; }

    public Node Root { get; }

    public StageTime Time { get; } = new();

    public Pointer Pointer { get; }

    public Painter Painter { get; }

    public Keyboard Keyboard { get; } = new();

    /// <summary>For everything that may differ from run to run; a test can put a seeded one here.</summary>
    public Random Random { get; set; } = new();

    /// <summary>Updates a second when no input comes, 10 to 60. Input is always answered at once.</summary>
    public int TargetFrameRate { get; set => field = Math.Clamp(value, 10, 60); } = 60;

    /// <summary>Off leaves the pictures out, for runs that nobody watches. Sizes, places and clicks are right all the same.</summary>
    public bool Paints { get; set; } = true;

    public bool OnMainThread => Environment.CurrentManagedThreadId == thread;

    public bool QuitRequested { get; private set; }

    /// <summary>Before the loop ends, whoever asked for it.</summary>
    public event Action? Quitting;

    internal int LookVersion { get; private set; } = 1;
    internal int SizeVersion { get; private set; } = 1;
    internal int PlaceVersion { get; private set; } = 1;
    internal Routines Routines { get; }

    /// <summary>The one instance of a class that this game shares, made when first asked for.
    /// Callable from any thread of the game.</summary>
    public T Shared<T>() where T : class, new()
    {
        lock (shared)
        {
            if (shared.TryGetValue(typeof(T), out object? found)) return (T)found;
            var made = new T();
            shared[typeof(T)] = made;
            return made;
        }
    }

    /// <summary>Runs an action on the stage's thread at the start of the next frame. Callable from any thread.</summary>
    public void Post(Action action)
    {
        lock (posted) posted.Enqueue(action);
    }

    public void Quit() => QuitRequested = true;

    /// <summary>One turn of the loop; true when something was drawn.</summary>
    public bool RunFrame(bool mayDraw = true)
    {
        Time.NextFrame(Platform.Clock.Seconds);
        Keyboard.NextFrame();
        ReadInput();
        FollowWindow();
        Reminders.ShowDue();
        RunPosted();
        StartNew();
        for (int i = 0; i < updating.Count; i++) Guard(updating[i], static (node, seconds) => node.CallUpdate(seconds));
        Routines.Advance(endOfFrame: false);
        for (int i = 0; i < updatingLate.Count; i++) Guard(updatingLate[i], static (node, seconds) => node.CallLateUpdate(seconds));
        Routines.Advance(endOfFrame: true);
        updating.Tidy();
        updatingLate.Tidy();
        DestroyMarked();
        Platform.Sound.Advance(Time.FrameSeconds);
        if (!mayDraw) return false;
        bool drew = Draw();
        garbage?.AfterFrame(drew);
        return drew;
    }

    /// <summary>Says that the next frame must be drawn though no property changed.</summary>
    public void Mark(Change change = Change.Look)
    {
        changed = true;
        LookVersion++;
        if ((change & Change.Size) == Change.Size) SizeVersion++;
        if ((change & Change.Place) == Change.Place) PlaceVersion++;
    }

    public void Report(Exception error, Node? node = null) =>
        Platform.Log.Write(LogLevel.Error, node is null ? error.ToString() : $"{node.Name}: {error}");

    /// <summary>Screen points are pixels from the window's bottom-left corner, the world's origin is its middle.</summary>
    public Vector2 ScreenToWorld(Vector2 point) => point - WindowSize / 2;

    public Vector2 WorldToScreen(Vector3 point) => new Vector2(point.X, point.Y) + WindowSize / 2;

    public void Dispose()
    {
        if (Running.Value != this) return;
        Call(Quitting);
        Root.DestroyNow();
        Platform.Web.Dispose();
        Running.Value = null;
    }

    /// <summary>The time since the last frame was a pause and doesn't count.</summary>
    internal void SkipTime() => Time.Begin(Platform.Clock.Seconds);

    internal void Enter(Node node, NodeHooks hooks, bool started)
    {
        if (!started && hooks.HasFlag(NodeHooks.Started)) starting.Add(node);
        if (hooks.HasFlag(NodeHooks.Update)) updating.Add(node);
        if (hooks.HasFlag(NodeHooks.LateUpdate)) updatingLate.Add(node);
    }

    internal void Leave(Node node, NodeHooks hooks)
    {
        if (hooks.HasFlag(NodeHooks.Update)) updating.Remove(node);
        if (hooks.HasFlag(NodeHooks.LateUpdate)) updatingLate.Remove(node);
    }

    internal void Forget(Node node) => Pointer.Forget(node);

    internal void DestroyLater(Node node) => destroying.Add(node);

    private void RunPosted()
    {
        while (true)
        {
            Action? action;
            lock (posted)
                if (!posted.TryDequeue(out action)) return;
            Call(action);
        }
    }

    private void StartNew()
    {
        for (int i = 0; i < starting.Count; i++) starting[i].CallStarted(); // hooks may add more
        starting.Clear();
    }

    private void DestroyMarked()
    {
        for (int i = 0; i < destroying.Count; i++) destroying[i].DestroyNow();
        destroying.Clear();
    }

    private bool Draw()
    {
        if (!changed || !Paints) return false;
        changed = false;
        try
        {
            DrawList picture = Painter.Paint();
            changed = false; // what was made while painting, letters for instance, is in this picture already
            Platform.Graphics.Draw(picture);
        }
        catch (Exception error)
        {
            Report(error);
        }
        return true;
    }

    private void Guard(Node? node, Action<Node, float> hook)
    {
        if (node is null) return;
        try
        {
            hook(node, Time.FrameSeconds);
        }
        catch (Exception error)
        {
            Report(error, node);
        }
    }

    /// <summary>Each listener hears of it, even when another one fails.</summary>
    private void Call(Action<bool>? listeners, bool now)
    {
        foreach (Action<bool> one in Delegate.EnumerateInvocationList(listeners)) Call(() => one(now));
    }

    private void Call(Action? action)
    {
        foreach (Action one in Delegate.EnumerateInvocationList(action))
        {
            try
            {
                one();
            }
            catch (Exception error)
            {
                Report(error);
            }
        }
    }
}
