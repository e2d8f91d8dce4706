using System.Collections.Concurrent;
using System.Diagnostics;
using System.Numerics;
using Engine.Drawing;
using Engine.Layout;

namespace Engine.Machine;

/// <summary>A window that nobody sees. Tests put input into its queue.</summary>
public sealed class HeadlessWindow(Vector2 size) : IWindow
{
    private readonly Queue<InputEvent> inputs = new();

    public Vector2 Size { get; private set; } = size;
    public float DotsPerInch { get; set; } = 96;
    public Insets SafeInsets { get; set; }
    public bool FullScreen { get; set; }
    public bool TextInput { get; set; }
    public (Rect Field, float Caret) TextPlace { get; set; }
    public string Clipboard { get; set; } = "";

    /// <summary>What the program wanted to open, oldest first.</summary>
    public List<string> OpenedAddresses { get; } = [];

    /// <summary>What the desktop would show, oldest first.</summary>
    public List<(string Title, string Text, string Data)> Notifications { get; } = [];

    public void ShowNotification(string title, string text, string data) => Notifications.Add((title, text, data));

    public void RemoveNotifications() => Notifications.Clear();

    public void Send(InputEvent input) => inputs.Enqueue(input);

    public void Resize(int width, int height) => Size = new(width, height);

    public WindowShape Shape
    {
        get;
        set
        {
            field = value;
            if (value == WindowShape.Upright && Size.X >= Size.Y || value == WindowShape.Wide && Size.X < Size.Y) Size = new(Size.Y, Size.X);
        }
    }

    public bool TryRead(out InputEvent input) => inputs.TryDequeue(out input);

    public void Present() { }

    public void WaitForInput(double seconds) { }

    public bool OpenAddress(string address)
    {
        if (!Addresses.MayOpen(address)) return false;
        OpenedAddresses.Add(address);
        return true;
    }

    public void Dispose() { }
}

/// <summary>Draws nothing, but keeps the last picture's triangles for tests to look at.</summary>
public sealed class HeadlessGraphics : IGraphics
{
    public string Name => "none";
    public int LargestTexture => 8192;
    public bool DrawsPictures => false;

    /// <summary>What the window would show.</summary>
    public DrawList? Shown { get; private set; }

    public int PicturesDrawn { get; private set; }

    public void Draw(DrawList list, RenderTarget? target = null)
    {
        if (target is not null) return;
        Shown = list;
        PicturesDrawn++;
    }

    public byte[] Read(RenderTarget? target = null) =>
        throw new NotSupportedException("A machine without a display has no pixels to read");

    public void Forget(Texture texture) { }

    public void Dispose() { }
}

/// <summary>Plays into the void, in time with the frames.</summary>
public sealed class SilentSound : ISoundOutput
{
    private readonly float[] buffer = new float[4096];
    private FillSamples? fill;
    private double owed;

    public int SamplesPerSecond => 48000;

    public void Start(FillSamples fill) => this.fill = fill;

    public void Advance(double seconds)
    {
        if (fill is null) return;
        owed += seconds * SamplesPerSecond;
        while (owed >= 1)
        {
            int count = (int)Math.Min(owed, buffer.Length / 2);
            fill(buffer.AsSpan(0, count * 2));
            owed -= count;
        }
    }

    public void Dispose() { }
}

/// <summary>A clock that a test or an input script moves by hand.</summary>
public sealed class ManualClock(DateTimeOffset? start = null) : IClock
{
    public double Seconds { get; private set; }
    public DateTimeOffset Now { get; set; } = start ?? new DateTime(2026, 3, 14, 12, 0, 0, DateTimeKind.Local); // noon in every zone

    public void Advance(double seconds)
    {
        Seconds += seconds;
        Now = Now.AddSeconds(seconds);
    }
}

/// <param name="wanted">What the wall clock shows at the start, instead of the real time.</param>
public sealed class SystemClock(DateTimeOffset? wanted = null) : IClock
{
    private readonly long start = Stopwatch.GetTimestamp();
    private readonly TimeSpan shift = wanted - DateTimeOffset.Now ?? TimeSpan.Zero;

    public double Seconds => Stopwatch.GetElapsedTime(start).TotalSeconds;
    public DateTimeOffset Now => DateTimeOffset.Now + shift;
}

/// <summary>Keeps what was logged.</summary>
public sealed class MemoryLog : ILog
{
    private readonly ConcurrentQueue<(LogLevel Level, string Text)> lines = new();

    public IReadOnlyCollection<(LogLevel Level, string Text)> Lines => lines;

    public IEnumerable<string> Errors => lines.Where(line => line.Level == LogLevel.Error).Select(line => line.Text);

    public void Write(LogLevel level, string text) => lines.Enqueue((level, text));

    public void Clear() => lines.Clear();
}
