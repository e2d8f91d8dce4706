using System.Globalization;

namespace Game.Foundation;

/// <summary>Numbers in stored and downloaded texts read the same in every language.</summary>
public static class StringExtensions
{
    public static int ToInt32(this string? text, int defaultValue = 0) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) ? value : defaultValue;

    public static long ToLong(this string? text, long defaultValue = 0) =>
        long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out long value) ? value : defaultValue;

    public static float ToFloat(this string? text, float defaultValue = 0) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float value) ? value : defaultValue;

    public static double ToDouble(this string? text, double defaultValue = 0) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out double value) ? value : defaultValue;

    public static string Reverse(this string text) =>
        string.Create(text.Length, text, static (reversed, text) =>
        {
            text.CopyTo(reversed);
            reversed.Reverse();
        });
}
