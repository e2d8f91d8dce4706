/*
 * Reads numbers from text with the invariant culture, and compares, searches, shortens and cleans
 * strings. The number readers share one pattern: TryParse either succeeds or the caller's default
 * comes back, so null, malformed text and an int or long out of range don't throw. The other
 * methods are independent of each other and keep no state.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Game.Foundation;

/// <summary>Numbers in stored and downloaded texts read the same in every language.</summary>
public static partial class StringExtensions
{
    /// <summary>
    /// " -5 " gives -5, but "1,000" and "2.0" give the default, as NumberStyles.Integer allows
    /// outer spaces and a sign, not separators or a fraction.
    /// </summary>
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

    /// <summary>
    /// A null text matches a null entry, while a null array matches nothing.
    /// </summary>
    public static bool MatchesAny(this string? text, params string?[]? texts) => texts is not null && Array.IndexOf(texts, text) >= 0;

    /// <summary>Where the value begins, from left to right; occurrences don't overlap.</summary>
    public static int[] AllIndicesOf(this string text, string? value) =>
        string.IsNullOrEmpty(value) ? [] : [.. Regex.Matches(text, Regex.Escape(value)).Select(match => match.Index)];

    /// <summary>A text that is too long ends with the appendix instead. A surrogate pair is never cut in two.</summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? Truncate(this string? text, int maxLength, string? appendix = null)
    {
        if (text is null || text.Length <= maxLength) return text;
        // The appendix counts towards maxLength, so it must not be longer than that: "abcdefgh"
        // with 5 and "..." keeps 2 and gives "ab...".
        int kept = maxLength - (appendix?.Length ?? 0);
        // If the last kept char opens a surrogate pair, it goes too, which makes the result one
        // char shorter than maxLength.
        if (kept > 0 && char.IsHighSurrogate(text[kept - 1])) kept--;
        return text[..kept] + appendix;
    }

    public static string RemoveEmojis(this string text) => Emoji().Replace(text, "");

    /// <summary>
    /// .NET matches UTF-16 units, so an emoji above U+FFFF needs the second alternative, which
    /// takes both halves: U+1F600 is D83D DE00.
    /// </summary>
    [GeneratedRegex(@"[\u00A9\u00AE\u203C\u2049\u2122\u2139\u2194-\u21AA\u231A-\u23FA\u24C2\u25AA-\u27BF\u2934\u2935\u2B05-\u2B55\u3030\u303D\u3297\u3299]"
        + @"|[\uD83C-\uD83E][\uDC00-\uDFFF]")]
    private static partial Regex Emoji();
}
