using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Machine;
using Engine.Scene;

namespace Engine.Sound;

/// <summary>Sums up everything that sounds. Its clock counts the samples that the output has taken.</summary>
public sealed class Mixer
{
    // up to here the sum is left as it is; beyond, it bends towards 1 instead of being cut
    private const float Loud = 0.7f;

    private readonly List<Voice> voices = [];
    private readonly ILog log = Stage.Current.Platform.Log;
    private readonly int samplesPerSecond = Stage.Current.Platform.Sound.SamplesPerSecond;
    private long time;

    public Mixer() => Stage.Current.Platform.Sound.Start(Fill);

    /// <summary>The one of the running game. The sound device is opened when it is first asked for.</summary>
    public static Mixer Current => Stage.Current.Shared<Mixer>();

    public double Seconds => (double)Interlocked.Read(ref time) / samplesPerSecond;

    /// <summary>The sample at which a time of this clock falls.</summary>
    internal long SampleAt(double seconds) => (long)Math.Round(seconds * samplesPerSecond);

    internal void Add(Voice voice)
    {
        lock (voices) voices.Add(voice);
    }

    private void Fill(Span<float> output)
    {
        Span<Vector2> samples = MemoryMarshal.Cast<float, Vector2>(output);
        samples.Clear();
        lock (voices)
        {
            for (int i = voices.Count - 1; i >= 0; i--)
            {
                Mix(voices[i], samples);
                if (voices[i].Ended) voices.RemoveAt(i);
            }
            Interlocked.Add(ref time, samples.Length);
        }
        foreach (ref float sample in output)
            if (MathF.Abs(sample) > Loud) sample = MathF.CopySign(Bend(MathF.Abs(sample)), sample);
    }

    private static float Bend(float loudness) => Loud + (1 - Loud) * MathF.Tanh((loudness - Loud) / (1 - Loud));

    private void Mix(Voice voice, Span<Vector2> samples)
    {
        try
        {
            voice.Mix(samples, time, samplesPerSecond);
        }
        catch (Exception error)
        {
            voice.End();
            log.Write(LogLevel.Error, $"A sound ended early: {error.Message}");
        }
    }
}
