using System.Numerics;

namespace Engine.Sound;

/// <summary>One clip that sounds, at any speed. The mixer's thread runs it; the settings may change meanwhile.</summary>
internal sealed class Voice(ISamples samples, long startAt, long position)
{
    // soft enough that neither a stop nor a change of volume clicks
    private const float SecondsToFollowVolume = 0.005f;
    private const float Silence = 0.0005f;

    private readonly Vector2[] buffer = new Vector2[256];
    private int bufferAt, buffered;
    private long readAt = position;
    private Vector2 before, now, next, afterNext;
    private float between;
    private float gain = -1;
    private bool primed;

    public float Volume, Pitch = 1;
    public bool Loops, Paused, Released;

    /// <summary>The sample that sounds now.</summary>
    public long Position { get; private set; } = position;

    public bool Ended { get; private set; }

    public void End() => Ended = true;

    /// <summary>Adds the voice to an output whose first sample has the given time.</summary>
    public void Mix(Span<Vector2> output, long time, int samplesPerSecond)
    {
        if (Released && !primed) Ended = true;
        if (Ended || startAt >= time + output.Length) return;
        if (startAt > time) output = output[(int)(startAt - time)..];
        if (!primed) Prime();

        float step = Pitch * samples.SamplesPerSecond / samplesPerSecond;
        float follow = 1 - MathF.Exp(-1 / (SecondsToFollowVolume * samplesPerSecond));
        float wanted = Paused || Released ? 0 : Volume;
        if (gain < 0) gain = wanted;
        for (int i = 0; i < output.Length && !Ended; i++)
        {
            if (wanted == 0 && gain < Silence && (Paused || Released))
            {
                Ended = Released;
                return;
            }
            gain += (wanted - gain) * follow;
            output[i] += Interpolate() * gain;
            for (between += step; between >= 1; between--) Advance();
        }
    }

    private void Prime()
    {
        primed = true;
        now = Pull();
        next = Pull();
        afterNext = Pull();
    }

    private void Advance()
    {
        (before, now, next, afterNext) = (now, next, afterNext, Pull());
        if (++Position < samples.Count) return;
        Position = 0;
        Ended |= !Loops;
    }

    private Vector2 Pull()
    {
        if (bufferAt == buffered)
        {
            bufferAt = 0;
            buffered = samples.Read(readAt, buffer);
            if (buffered == 0 && Loops) buffered = samples.Read(readAt = 0, buffer);
            if (buffered == 0) return Vector2.Zero;
            readAt += buffered;
        }
        return buffer[bufferAt++];
    }

    /// <summary>A smooth curve through the four samples around the place.</summary>
    private Vector2 Interpolate()
    {
        Vector2 slope = (next - before) / 2, nextSlope = (afterNext - now) / 2, rise = next - now;
        Vector2 cube = slope + nextSlope - 2 * rise, square = 3 * rise - 2 * slope - nextSlope;
        return ((cube * between + square) * between + slope) * between + now;
    }
}
