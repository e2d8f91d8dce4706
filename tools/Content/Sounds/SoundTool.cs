/*
 * Renders each recipe, filters it, brings it to its loudness, trims it and writes it as a wave
 * file, with a line of measurements for each. Recipes with HasQuiet are made a second time for the
 * "quiet" folder. Paths are relative, so Run stops with 1 unless the current folder contains
 * "content".
 */
using System.Globalization;

namespace Content.Sounds;

/// <summary>Makes all sounds of the game from noise and tones, and writes them to content/sounds.</summary>
internal static class SoundTool
{
    private const double LoudestPeak = 0.7;

    /// <param name="pictures">A folder for a picture of each sound, or null.</param>
    public static int Run(string? pictures)
    {
        string folder = Path.Combine("content", "sounds");
        if (!Directory.Exists("content"))
        {
            Console.Error.WriteLine("Run this in the project's folder");
            return 1;
        }
        long bytes = 0;
        Console.WriteLine("sound              seconds    peak  loudness  centre");
        foreach (Recipe recipe in CardRecipes.All.Concat(OtherRecipes.All))
        {
            for (int take = 1; take <= recipe.Takes; take++)
            {
                string name = take == 1 ? recipe.Name : $"{recipe.Name}-{take}";
                bytes += Write(Path.Combine(folder, name), Finish(recipe.Make(take), recipe.Loudness), pictures);
                // Filter, Gain and Trim change a tape in place, so the quiet version calls Make
                // again instead of reusing the finished tape.
                if (recipe.HasQuiet) bytes += Write(Path.Combine(folder, "quiet", name), Soften(recipe, take), pictures);
            }
        }
        Console.WriteLine($"{bytes / 1024} KB");
        return 0;
    }

    private static Tape Soften(Recipe recipe, int take) => Finish(recipe.Make(take).Filter(Filter.LowPass(1400, 0.6)), recipe.Loudness - 8);

    /// <summary>Takes the rumble and the edge off, and sets the loudness.</summary>
    private static Tape Finish(Tape tape, double loudness)
    {
        // Filtered before measuring, so that the gain fits what will be heard.
        tape.Filter(Filter.HighPass(70)).Filter(Filter.LowPass(12000));
        Meter raw = Meter.Read(tape);
        // The smaller gain wins. From -20 to -26 decibels takes about 0.5, but a raw peak of 1.6
        // allows only 0.44, and the sound then stays softer than asked.
        return tape.Gain(Math.Min(Math.Pow(10, (loudness - raw.Loudness) / 20), LoudestPeak / raw.Peak)).Trim();
    }

    private static long Write(string path, Tape tape, string? pictures)
    {
        byte[] file = WaveFile.Write(tape);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path + ".wav", file);

        Meter meter = Meter.Read(tape);
        string name = Path.GetRelativePath(Path.Combine("content", "sounds"), path);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{name,-18} {tape.Seconds,7:0.00} {meter.Peak,7:0.00} {meter.Loudness,9:0.0} {meter.Centre,7:0}"));
        // Flattens the path, so "quiet" and "tap" become quiet-tap.png beside the others.
        if (pictures is not null) SoundPicture.Write(Path.Combine(pictures, name.Replace(Path.DirectorySeparatorChar, '-') + ".png"), tape);
        return file.Length;
    }
}
