/*
 * Cuts a signal into overlapping windows of 1024 samples, 256 apart, and returns the strength of
 * 512 frequencies for each. Samples outside the signal count as zero.
 */
using System.Numerics;

namespace Content.Sounds;

/// <summary>How strong each frequency is, slice by slice.</summary>
internal static class Spectrum
{
    private const int Size = 1024, Step = 256;

    public static double HertzAt(int index) => index * (double)Tape.Rate / Size;

    public static IEnumerable<double[]> Slices(ReadOnlySpan<float> samples)
    {
        var slices = new List<double[]>();
        // Begins half a window early, so slice n is centred on sample 256 * n and the very start
        // is seen too.
        for (int start = -Size / 2; start < samples.Length; start += Step)
        {
            var values = new Complex[Size];
            for (int i = 0; i < Size; i++)
            {
                int at = start + i;
                if (at >= 0 && at < samples.Length) values[i] = samples[at] * (0.5 - 0.5 * Math.Cos(2 * Math.PI * i / Size));
            }
            Transform(values);
            // The upper half mirrors the lower for real input and is dropped. The factor makes up
            // for the window, so a full sine on a bin reads 1.
            slices.Add([.. values.Take(Size / 2).Select(value => value.Magnitude * 4 / Size)]);
        }
        return slices;
    }

    /// <summary>The fast Fourier transform, in place.</summary>
    private static void Transform(Span<Complex> values)
    {
        // Halves the input down to single values, so the length must be a power of two.
        int count = values.Length;
        if (count == 1) return;
        Complex[] even = new Complex[count / 2], odd = new Complex[count / 2];
        for (int i = 0; i < count / 2; i++) (even[i], odd[i]) = (values[2 * i], values[2 * i + 1]);
        Transform(even);
        Transform(odd);
        for (int i = 0; i < count / 2; i++)
        {
            Complex turned = Complex.FromPolarCoordinates(1, -2 * Math.PI * i / count) * odd[i];
            values[i] = even[i] + turned;
            values[i + count / 2] = even[i] - turned;
        }
    }
}
