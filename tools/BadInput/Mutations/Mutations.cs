/*
 * Supplies the random damage that the rounds do to their input, as extensions of Random, so the
 * same seed gives the same damage. MutateFile decides between text and bytes; MutateText first
 * tries to change a JSON or XML document in its form through TreeMutations, and otherwise replaces
 * words or cuts the text. Numbers found on the way go through MutateNumber. TreeMutations calls
 * back into MutateText for the strings inside a document, so a document within a string is changed
 * in its form too.
 */
using System.Text.RegularExpressions;

namespace BadInput;

/// <summary>Damages bytes and texts. Most changes keep the form, so that they get past the parser to whoever uses the values.</summary>
internal static partial class Mutations
{
    private static readonly long[] OddNumbers =
    [
        0, 1, -1, 2, -2, 3, 5, 7, 10, 13, 18, 19, 32, 60, 99, 104, 255, 1000, 9999, 10000, 65536, 1_000_000, -1_000_000, 100_000_000,
        int.MaxValue, int.MaxValue - 1, int.MinValue, uint.MaxValue, 253_402_300_799, long.MaxValue, long.MinValue,
    ];

    private static readonly string[] OddTexts =
    [
        "", " ", "null", "true", "NaN", "Infinity", "-Infinity", "1e38", "1e999", "-0.5", "0.0000001", "[]", "{}", "[null]", "[[]]", "{0}", "{9", "%", "%00",
        "../../outside", "/etc/outside", @"C:\outside", "file:///outside", "http://", "http://elsewhere.invalid/../a", "local://deals", "\0", "\n", "\ud800",
        "<b><size=1e9><color=", "<link=", "<size=-5>a", "\u202e\U0001F0A1\u0663", " ; a : b : ", "\\", "0001-01-01T00:00:00", "9999-12-31T23:59:59",
        "1/1/0001", "12/31/9999", "2/30/2026", new('W', 3000), new('[', 300),
    ];

    /// <summary>
    /// The list must hold something: Next(0) gives 0, and reading the first item of an empty list
    /// throws.
    /// </summary>
    public static T Pick<T>(this Random random, IReadOnlyList<T> choices) => choices[random.Next(choices.Count)];

    public static bool OneIn(this Random random, int times) => random.Next(times) == 0;

    /// <summary>
    /// Half of the results are odd numbers, and the rest stay related to the given one. The shift
    /// comes before the exclusive or, so one bit is flipped: 12 with bit 3 becomes 4. Negating
    /// long.MinValue gives the same number again.
    /// </summary>
    public static long MutateNumber(this Random random, long number) => random.Next(6) switch
    {
        0 => number + random.Next(-3, 4),
        1 => -number,
        2 => number ^ 1L << random.Next(random.OneIn(2) ? 8 : 32),
        _ => random.Pick(OddNumbers),
    };

    public static byte[] MutateBytes(this Random random, byte[] bytes)
    {
        // An empty file can only grow, and the picks below need at least one byte.
        if (bytes.Length == 0) return [(byte)random.Next()];
        // The start lies inside the file and the end after it, so the range has at least one byte.
        // In a file of 1000 bytes, start 900 and length 512 end at 1000.
        int at = random.Next(bytes.Length), end = Math.Min(bytes.Length, at + random.Pick<int>([1, 4, 32, 512, 4096]));
        // In order: cut off, cut at a multiple of 512 (700 becomes 512, and less than 512 leaves
        // nothing), leave the range out, repeat it, fill it with zeros, fill it with bytes drawn
        // from the file. The remaining two cases of eight flip one bit.
        return random.Next(8) switch
        {
            0 => bytes[..at],
            1 => bytes[..(at / 512 * 512)],
            2 => [.. bytes[..at], .. bytes[end..]],
            3 => [.. bytes[..end], .. bytes[at..]],
            4 => [.. bytes[..at], .. new byte[end - at], .. bytes[end..]],
            5 => [.. bytes[..at], .. random.GetItems<byte>(bytes, end - at), .. bytes[end..]],
            _ => [.. bytes[..at], (byte)(bytes[at] ^ 1 << random.Next(8)), .. bytes[(at + 1)..]],
        };
    }

    /// <summary>Whatever a file or a reply holds, in a few places.</summary>
    public static byte[] MutateFile(this Random random, byte[] file)
    {
        // A zero byte marks a file as binary even when it is valid UTF-8, so that it gets byte
        // damage and not changed words.
        bool isText = System.Text.Unicode.Utf8.IsValid(file) && !file.Contains((byte)0);
        // The kind is decided once, for the undamaged file. If a byte change breaks the UTF-8, the
        // next text change decodes it with replacement characters and goes on.
        for (int left = random.Pick<int>([1, 1, 2, 4]); left > 0; left--)
            file = isText && !random.OneIn(12) ? Encoding.UTF8.GetBytes(random.MutateText(Encoding.UTF8.GetString(file))) : random.MutateBytes(file);
        return file;
    }

    public static string MutateText(this Random random, string text)
    {
        // Nine times in ten a document is changed in its form. Both attempts give null for other
        // text, or for a document that is already broken, and the plain changes below take over.
        if (!random.OneIn(10) && (random.TryMutateJson(text) ?? random.TryMutateXml(text)) is { } inItsForm) return inItsForm;
        // Empty text must end here, as the code below reads a character at a random place. Text
        // under 40 characters is replaced whole half the time, longer text one time in eight.
        if (text.Length == 0 || random.OneIn(text.Length < 40 ? 2 : 8)) return random.OneIn(4) ? $"{random.Pick(OddNumbers)}" : random.Pick(OddTexts);

        MatchCollection words = Words().Matches(text);
        int at = random.Next(text.Length);
        // These cuts take no notice of words; they also serve text that has none, such as "{}".
        if (words.Count == 0 || random.OneIn(3))
        {
            int end = Math.Min(text.Length, at + random.Next(1, 30));
            return random.Next(4) switch
            {
                0 => text[..at],
                1 => text[..at] + text[end..],
                2 => text[..end] + text[at..],
                _ => text[..at] + text[random.Next(text.Length)] + text[(at + 1)..],
            };
        }
        Match word = random.Pick(words);
        // The word gives way to another from the same text, to a changed number if it is one, or
        // to an odd text. So "score=120" can become "score=-120" or "score=score". Digits too long
        // for a long count as no number.
        string other = random.OneIn(4) ? random.Pick(words).Value
            : long.TryParse(word.Value, out long number) && !random.OneIn(8) ? $"{random.MutateNumber(number)}"
            : random.Pick(OddTexts);
        return text[..word.Index] + other + text[(word.Index + word.Length)..];
    }

    /// <summary>No file can hold half a surrogate pair.</summary>
    public static string AsInFile(string text) => Encoding.UTF8.GetString(Encoding.UTF8.GetBytes(text));

    /// <summary>The damaged file from shortly before its first change on.</summary>
    public static string Difference(byte[] file, byte[] damaged)
    {
        const int Before = 40;
        // With the first change at byte 100 the text starts at byte 60; for a file that was only
        // cut short it is the last 40 bytes left. Line ends become blanks, so that a note stays on
        // one line.
        return Encoding.UTF8.GetString(damaged.AsSpan(Math.Max(0, file.AsSpan().CommonPrefixLength(damaged) - Before))).ReplaceLineEndings(" ");
    }

    /// <summary>
    /// Digits and letters are separate words, so in "day14" the number can change while the name
    /// stays.
    /// </summary>
    [GeneratedRegex(@"\d+|[A-Za-z_]+")]
    private static partial Regex Words();
}
