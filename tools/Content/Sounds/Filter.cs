/*
 * Splits a signal, one sample at a time, into its low, high or middle part. Two running states
 * carry over from call to call, so an instance belongs to one signal; a second one sent through it
 * would start from what the first left behind. Tune changes the coefficient alone and keeps those
 * states, which lets a sweep run on without a break.
 */
namespace Content.Sounds;

/// <summary>Second-order filters. Their frequency may be moved while they run.</summary>
public sealed class Filter
{
    private enum Kind { Low, High, Band }

    private readonly Kind kind;
    private readonly double damping;
    private double tuning, first, second;

    private Filter(Kind kind, double hertz, double quality)
    {
        this.kind = kind;
        damping = 1 / quality;
        Tune(hertz);
    }

    public static Filter LowPass(double hertz, double quality = 0.707) => new(Kind.Low, hertz, quality);

    public static Filter HighPass(double hertz, double quality = 0.707) => new(Kind.High, hertz, quality);

    /// <summary>Leaves the middle frequency as loud as it is.</summary>
    public static Filter BandPass(double hertz, double quality) => new(Kind.Band, hertz, quality);

    /// <summary>
    /// Capped at 14400 hertz for the rate of 32000, because the tangent grows without bound towards
    /// 16000.
    /// </summary>
    public void Tune(double hertz) => tuning = Math.Tan(Math.PI * Math.Min(hertz, Tape.Rate * 0.45) / Tape.Rate);

    public double Next(double input)
    {
        double band = (tuning * (input - second) + first) / (1 + tuning * (tuning + damping));
        double low = second + tuning * band;
        first = 2 * band - first;
        second = 2 * low - second;
        return kind switch
        {
            Kind.Low => low,
            Kind.Band => band * damping,
            _ => input - low - damping * band,
        };
    }
}
