/*
 * Renders a tape into a bitmap and saves it as a PNG, creating the folder if needed. Both halves
 * share one time axis that stretches the whole tape over the width, so pictures of different
 * sounds have different scales. The time lines come last, because they are translucent and must
 * lie over wave and spectrum.
 */
using SkiaSharp;

namespace Content.Sounds;

/// <summary>Draws a sound: its wave above, its spectrum up to 8 kHz below, 100 milliseconds a line.</summary>
internal static class SoundPicture
{
    private const int Width = 900, WaveHeight = 160, SpectrumHeight = 240;
    private const double HighestHertz = 8000, FaintestDecibels = -90;

    public static void Write(string path, Tape tape)
    {
        using var bitmap = new SKBitmap(Width, WaveHeight + SpectrumHeight);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Black);
            DrawWave(canvas, tape);
            DrawSpectrum(bitmap, tape);
            using var line = new SKPaint { Color = new(255, 255, 255, 60) };
            for (double t = 0; t < tape.Seconds; t += 0.1)
                canvas.DrawLine((float)(t / tape.Seconds * Width), 0, (float)(t / tape.Seconds * Width), bitmap.Height, line);
        }
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using SKData png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(path, png.ToArray());
    }

    private static void DrawWave(SKCanvas canvas, Tape tape)
    {
        using var paint = new SKPaint { Color = SKColors.LightGreen };
        for (int x = 0; x < Width; x++)
        {
            // The product is taken as a long, since an int would overflow for tapes beyond about
            // 74 seconds. Below 900 samples from and to can be equal, and the slice is then
            // widened to one sample.
            int from = (int)((long)x * tape.Samples.Length / Width), to = (int)((x + 1L) * tape.Samples.Length / Width);
            float low = 0, high = 0;
            foreach (float sample in tape.Samples[from..Math.Max(to, from + 1)]) (low, high) = (Math.Min(low, sample), Math.Max(high, sample));
            canvas.DrawLine(x, (1 - high) * WaveHeight / 2, x, (1 - low) * WaveHeight / 2 + 1, paint);
        }
    }

    private static void DrawSpectrum(SKBitmap bitmap, Tape tape)
    {
        List<double[]> slices = [.. Spectrum.Slices(tape.Samples)];
        for (int x = 0; x < Width; x++)
        {
            double[] slice = slices[x * slices.Count / Width];
            for (int y = 0; y < SpectrumHeight; y++)
            {
                double hertz = HighestHertz * (1 - (double)y / SpectrumHeight);
                // A bin is 31.25 hertz wide, so the top row reads bin 256 of 512. The small addend
                // keeps the logarithm finite in silence.
                double decibels = 20 * Math.Log10(slice[(int)(hertz / Spectrum.HertzAt(1))] + 1e-9);
                // Maps 0 decibels to 255, -45 to 127, and -90 or less to black.
                byte light = (byte)(255 * Math.Clamp(1 - decibels / FaintestDecibels, 0, 1));
                // Blue follows the light below 55 and then stays at 60, so faint parts look grey
                // and strong ones turn yellow.
                bitmap.SetPixel(x, WaveHeight + y, new(light, (byte)(light * light / 255), (byte)(255 - light > 200 ? light : 60)));
            }
        }
    }
}
