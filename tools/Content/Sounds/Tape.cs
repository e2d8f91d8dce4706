namespace Content.Sounds;

/// <summary>A recording in the making: one channel that grows with what is laid onto it.</summary>
public sealed class Tape
{
    public const int Rate = 32000;

    private float[] samples;

    public Tape(double seconds = 0) => samples = new float[Count(seconds)];

    public Span<float> Samples => samples;

    public double Seconds => samples.Length / (double)Rate;

    public static int Count(double seconds) => (int)Math.Round(seconds * Rate);

    /// <summary>Fills the tape from the time in seconds.</summary>
    public static Tape Of(double seconds, Func<double, double> sample)
    {
        var tape = new Tape(seconds);
        for (int i = 0; i < tape.samples.Length; i++) tape.samples[i] = (float)sample(i / (double)Rate);
        return tape;
    }

    /// <summary>Lays another recording onto this one.</summary>
    public Tape Add(Tape other, double at = 0, double gain = 1)
    {
        int start = Count(at);
        if (samples.Length < start + other.samples.Length) Array.Resize(ref samples, start + other.samples.Length);
        for (int i = 0; i < other.samples.Length; i++) samples[start + i] += (float)(other.samples[i] * gain);
        return this;
    }

    public Tape Gain(double gain)
    {
        foreach (ref float sample in Samples) sample *= (float)gain;
        return this;
    }

    /// <summary>Multiplies by a shape over the time in seconds.</summary>
    public Tape Shape(Func<double, double> envelope)
    {
        for (int i = 0; i < samples.Length; i++) samples[i] *= (float)envelope(i / (double)Rate);
        return this;
    }

    public Tape Filter(Filter filter)
    {
        foreach (ref float sample in Samples) sample = (float)filter.Next(sample);
        return this;
    }

    /// <summary>Cuts off what nobody hears any more, and lets both ends begin and close at zero.</summary>
    public Tape Trim()
    {
        const double Inaudible = 0.006, FadeIn = 0.0005, FadeOut = 0.08; // a share of the peak, and seconds
        float peak = 0;
        foreach (float sample in samples) peak = Math.Max(peak, Math.Abs(sample));
        int end = samples.Length;
        while (end > 1 && Math.Abs(samples[end - 1]) < peak * Inaudible) end--;
        Array.Resize(ref samples, end);

        int fadeIn = Count(FadeIn), fadeOut = Math.Min(Count(FadeOut), end / 12);
        for (int i = 0; i < fadeIn && i < end; i++) samples[i] *= i / (float)fadeIn;
        for (int i = 0; i < fadeOut; i++) samples[end - 1 - i] *= i / (float)fadeOut;
        return this;
    }
}
