/*
 * Gives a dry tape an echo: four feedback delays run side by side, their sum is smeared by two
 * short stages in a row, and the dry sound is laid on top. The result is longer than the input by
 * the given seconds, and the input stays unchanged.
 */
namespace Content.Sounds;

/// <summary>The echo of a small, furnished room, without which bells sound like a machine.</summary>
internal static class Room
{
    /// <summary>
    /// Delays of different lengths, so that their repeats don't pile up into one beat.
    /// </summary>
    private static readonly double[] Walls = [0.0297, 0.0371, 0.0411, 0.0437];
    private static readonly double[] Corners = [0.0050, 0.0017];

    /// <param name="seconds">Until the echo has died away.</param>
    public static Tape In(Tape dry, double seconds, double loudness)
    {
        var echo = new Tape(dry.Seconds + seconds);
        foreach (double wall in Walls) echo.Add(Reflect(dry, wall, seconds));
        foreach (double corner in Corners) Scatter(echo.Samples, Tape.Count(corner));
        return echo.Filter(Filter.HighPass(200)).Gain(loudness / Walls.Length).Add(dry);
    }

    private static Tape Reflect(Tape dry, double delay, double seconds)
    {
        var echo = new Tape(dry.Seconds + seconds);
        int distance = Tape.Count(delay);
        // Chosen so that the passes made within the given seconds multiply to 0.001, or 60
        // decibels down: 0.0297 in 0.5 seconds keeps about 0.66 a pass.
        float kept = (float)Math.Pow(0.001, delay / seconds), soft = 0;
        Span<float> samples = echo.Samples;
        for (int i = distance; i < samples.Length; i++)
        {
            int source = i - distance;
            float arriving = (source < dry.Samples.Length ? dry.Samples[source] : 0) + samples[source] * kept;
            soft += (arriving - soft) * 0.45f; // curtains take the high notes first
            samples[i] = soft;
        }
        return echo;
    }

    /// <summary>
    /// An all-pass stage: it spreads each sample over time but leaves the balance of frequencies
    /// alone. The array is a ring that holds the last distance inputs.
    /// </summary>
    private static void Scatter(Span<float> samples, int distance)
    {
        const float Share = 0.6f;
        var past = new float[distance];
        for (int i = 0; i < samples.Length; i++)
        {
            ref float stored = ref past[i % distance];
            float input = samples[i] + stored * Share;
            samples[i] = stored - input * Share;
            stored = input;
        }
    }
}
