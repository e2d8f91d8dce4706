/*
 * Plays 32 looping sounds at once on a headless game and measures the time and memory for
 * advancing them by 20 seconds.
 */
using System.Diagnostics;
using Engine.Files;
using Engine.Machine;
using Engine.Sound;

namespace Benchmarks;

/// <summary>How much of a processor's time 32 sounds at once take.</summary>
internal static class SoundBenchmark
{
    private const int Sounds = 32, Seconds = 20;

    public static void Run()
    {
        var files = new DiskFiles(Path.Combine(AppContext.BaseDirectory, "content"), Path.GetTempPath());
        using var game = new HeadlessGame(files: new MemoryFiles(files));
        var sources = new List<SoundSource>();
        for (int i = 0; i < Sounds; i++)
        {
            // Looping keeps them sounding to the end; the pitches run from 0.9 to 1.21.
            sources.Add(new SoundSource { Clip = new("sounds/victory.wav"), Loop = true, Pitch = 0.9f + i * 0.01f });
            sources[^1].Play();
        }
        // The first second is not measured, so what happens only at the start stays out of the
        // result.
        game.Stage.Platform.Sound.Advance(1);
        long memory = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
        game.Stage.Platform.Sound.Advance(Seconds);
        // Half a second of work for 20 seconds of sound is 2.5 %.
        double share = Stopwatch.GetElapsedTime(start).TotalSeconds / Seconds;
        Console.WriteLine($"{Sounds} sounds: {share:P1} of one processor, {(GC.GetAllocatedBytesForCurrentThread() - memory) / Seconds} bytes a second");
    }
}
