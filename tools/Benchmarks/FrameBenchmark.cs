using System.Diagnostics;
using Engine.Desktop;
using Engine.Drawing;
using Engine.Machine;
using SDL;

namespace Benchmarks;

/// <summary>What a full frame costs, beside a bare loop that draws the same triangles.</summary>
internal static class FrameBenchmark
{
    private const int Width = 1280, Height = 800, Frames = 300;

    public static void Run()
    {
        SDL3.SDL_setenv_unsafe("LP_NUM_THREADS"u8, "0"u8, 1); // threads of a software renderer would wait for each other
        using var withoutDrawing = new HeadlessGame(Width, Height);
        withoutDrawing.Add(new TableScene());
        var own = Measure(() => withoutDrawing.RunFrame());
        DrawList picture = withoutDrawing.Graphics.Shown!;
        withoutDrawing.Dispose();

        using var window = new SdlWindow("", new(Width, Height), visible: false);
        var bareLoop = new BareLoop(picture);
        var bare = Measure(() => Show(bareLoop.Draw, window));
        Console.WriteLine($"104 moving cards and a screen of text: {bareLoop.Quads} quads in {bareLoop.Calls} draw calls");
        Console.WriteLine($"  bare loop       {bare.Milliseconds:0.000} ms a frame");

        using var game = new HeadlessGame(Width, Height, display: new GlGraphics(window));
        game.Add(new TableScene());
        var whole = Measure(() => Show(() => game.RunFrame(), window));
        Console.WriteLine($"  the engine      {whole.Milliseconds:0.000} ms a frame, {whole.Milliseconds / bare.Milliseconds:0.00} times as long; {whole.Bytes:0.##} bytes");
        Console.WriteLine($"  without drawing {own.Milliseconds:0.000} ms a frame; {own.Bytes:0.##} bytes");
        Limit.SteadyDrawing.Compare(whole.Milliseconds / bare.Milliseconds, "104 moving cards");
        Limit.SteadyMemory.Compare(whole.Bytes, "104 moving cards");
    }

    public static void Show(Action draw, IWindow window)
    {
        draw();
        window.Present();
    }

    /// <summary>Counts the time of all processors: unlike the clock's it hardly depends on what else the computer does.</summary>
    public static (double Milliseconds, double Bytes) Measure(Action frame, int frames = Frames)
    {
        for (int i = 0; i < frames; i++) frame(); // the compiler needs a while to see what matters
        Thread.Sleep(200);
        for (int i = 0; i < frames; i++) frame();
        using var process = Process.GetCurrentProcess();
        TimeSpan start = process.TotalProcessorTime;
        long memory = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < frames; i++) frame();
        long bytes = GC.GetAllocatedBytesForCurrentThread() - memory;
        process.Refresh();
        return ((process.TotalProcessorTime - start).TotalMilliseconds / frames, (double)bytes / frames);
    }
}
