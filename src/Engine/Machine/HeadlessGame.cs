using System.Globalization;
using System.Numerics;
using Engine.Files;
using Engine.Layout;
using Engine.Scene;

namespace Engine.Machine;

/// <summary>The real game without a window: same tree, layout and events, on a clock that is moved by hand.
/// Points are pixels from the window's top-left corner, as a person would point at the screen.</summary>
public sealed class HeadlessGame : IDisposable
{
    private const float FrameSeconds = 1 / 60f;

    /// <param name="display">Draws real pictures, see <see cref="Desktop.OffscreenGraphics"/>; the game disposes it.</param>
    /// <param name="worksInBackground">As the real program does; then no two runs are alike.</param>
    public HeadlessGame(int width = 1280, int height = 800, IFiles? files = null, SystemFacts? facts = null, IGraphics? display = null,
        bool worksInBackground = false)
    {
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture; // as the program does
        string program = AppContext.BaseDirectory;
        Window = new(new(width, height));
        Files = files ?? new MemoryFiles(content: new DiskFiles(Path.Combine(program, "content"), dataFolder: program));
        Stage = new(new Platform(Window, display ?? Graphics, new SilentSound(), Files, Clock, Log, facts ?? new SystemFacts())
        {
            WorksInBackground = worksInBackground,
        });
    }

    public Stage Stage { get; }
    public HeadlessWindow Window { get; }
    public HeadlessGraphics Graphics { get; } = new();
    public ManualClock Clock { get; } = new();
    public MemoryLog Log { get; } = new();
    public IFiles Files { get; }

    public T Add<T>(T node) where T : Node => Stage.Root.Add(node);

    public HeadlessGame RunFrame(float seconds = FrameSeconds)
    {
        Clock.Advance(seconds);
        Stage.RunFrame();
        return this;
    }

    public HeadlessGame Play(float seconds)
    {
        for (float played = 0; played < seconds - FrameSeconds / 2; played += FrameSeconds) RunFrame();
        return this;
    }

    public HeadlessGame Press(float x, float y) => Send(InputKind.PointerDown, x, y);

    public HeadlessGame Move(float x, float y) => Send(InputKind.PointerMove, x, y);

    public HeadlessGame Release() => Send(new(InputKind.PointerUp) { Position = Stage.Pointer.Position });

    public HeadlessGame Click(float x, float y) => Move(x, y).Press(x, y).Release();

    /// <summary>Clicks the middle of what a player would click: the element with this name, or the one that shows this text.</summary>
    public HeadlessGame Click(string nameOrText)
    {
        Vector2 middle = (FindShown(nameOrText) ?? throw new ArgumentException($"Nothing on the screen is called '{nameOrText}'")).ScreenBox.Centre;
        return Click(middle.X, Window.Size.Y - middle.Y);
    }

    public HeadlessGame Wheel(float notches) => Send(new(InputKind.Wheel) { Position = new(0, notches) });

    public HeadlessGame Type(string text) => Send(new(InputKind.Text) { Text = text });

    public HeadlessGame Press(Key key, bool control = false, bool shift = false) =>
        Send(new(InputKind.KeyDown) { Key = key, Control = control, Shift = shift }).Send(new(InputKind.KeyUp) { Key = key });

    public HeadlessGame Resize(int width, int height)
    {
        Window.Resize(width, height);
        return Play(0.3f);
    }

    /// <summary>The active element with this name, or the one that shows this text.</summary>
    public Element? FindShown(string nameOrText) => Stage.FindShown(nameOrText);

    /// <summary>Writes a PNG file of what a player would see. Needs a display that draws.</summary>
    public HeadlessGame SavePicture(string path)
    {
        File.WriteAllBytes(path, Stage.Painter.TakePicture().EncodePng());
        return this;
    }

    public void Dispose()
    {
        Stage.Dispose();
        Stage.Platform.Graphics.Dispose();
    }

    private HeadlessGame Send(InputKind kind, float x, float y) => Send(new(kind) { Position = new(x, Window.Size.Y - y) });

    private HeadlessGame Send(InputEvent input)
    {
        Window.Send(input);
        return RunFrame();
    }
}
