namespace Content.Sounds;

/// <summary>Numbers for what an ear would judge.</summary>
/// <param name="Peak">The largest sample; 1 is as loud as a file can hold.</param>
/// <param name="Loudness">Of the loudest twentieth of a second, in decibels, weighted as ears do.</param>
/// <param name="Centre">The middle of the spectrum in hertz: the higher, the sharper.</param>
/// <param name="Ends">The larger of the first and the last sample: more than nothing clicks.</param>
internal readonly record struct Meter(double Peak, double Loudness, double Centre, double Ends)
{
    private const double Window = 0.05;

    public static Meter Read(Tape tape)
    {
        ReadOnlySpan<float> samples = tape.Samples;
        double peak = 0;
        foreach (float sample in samples) peak = Math.Max(peak, Math.Abs(sample));
        double ends = samples.Length == 0 ? 0 : Math.Max(Math.Abs(samples[0]), Math.Abs(samples[^1]));
        return new(peak, 10 * Math.Log10(LoudestPower(samples) + 1e-12), CentreOf(samples), ends);
    }

    /// <summary>Ears hear little below 100 hertz, and the range of speech a little better than the rest.</summary>
    private static double LoudestPower(ReadOnlySpan<float> samples)
    {
        Filter low = Filter.HighPass(100), speech = Filter.HighPass(1500);
        int window = Tape.Count(Window);
        var powers = new double[samples.Length];
        double sum = 0, loudest = 0;
        for (int i = 0; i < samples.Length; i++)
        {
            double heard = low.Next(samples[i]);
            heard += 0.58 * speech.Next(heard);
            sum += powers[i] = heard * heard;
            if (i >= window) sum -= powers[i - window];
            loudest = Math.Max(loudest, sum / window);
        }
        return loudest;
    }

    private static double CentreOf(ReadOnlySpan<float> samples)
    {
        double weighted = 0, total = 0;
        foreach (double[] slice in Spectrum.Slices(samples))
            for (int i = 0; i < slice.Length; i++)
            {
                weighted += slice[i] * slice[i] * Spectrum.HertzAt(i);
                total += slice[i] * slice[i];
            }
        return total == 0 ? 0 : weighted / total;
    }
}
