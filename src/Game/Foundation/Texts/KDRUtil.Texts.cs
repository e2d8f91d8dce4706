using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Game.Foundation;

public static partial class KDRUtil
{
    public const char TRUE_CHAR = 't', FALSE_CHAR = 'f', SEPARATOR_CHAR = '\u0002';

    // the time that a document takes grows with the square of its levels, and of its attributes
    private const int MostXmlLevels = 100, MostXmlLetters = 1 << 22;

    private const string URL_PARAM_REGEX_FORMAT = @"[?&]{0}=([^&#]*?)(?:&|\/?$)";

    /// <summary>Each number is followed by a space.</summary>
    public static string SerializeIntArrayToString(IEnumerable<int>? numbers) =>
        string.Concat((numbers ?? []).Select(number => number.ToString(CultureInfo.InvariantCulture) + " "));

    public static int[] DeserializeStringToIntArray(string? text) =>
        [.. (text ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(part => part.ToInt32())];

    /// <summary>A "1" or "0" for each value.</summary>
    public static string SerializeBoolArrayToString(bool[]? values) =>
        string.Concat((values ?? []).Select(value => value ? '1' : '0'));

    public static bool[] DeserializeStringToBoolArray(string? text) => [.. (text ?? "").Select(letter => letter == '1')];

    /// <summary>Rows of so many numbers each; none when the numbers don't fill their last row.</summary>
    public static List<int[]> ParseListOfIntArraysFromString(string? dataString, int expectedArraySize, char delimiter)
    {
        string[] pieces = (dataString ?? "").Split(delimiter, StringSplitOptions.RemoveEmptyEntries);
        if (expectedArraySize < 1 || pieces.Length % expectedArraySize != 0) return [];
        return [.. pieces.Select(piece => piece.ToInt32()).Chunk(expectedArraySize)];
    }

    public static List<long> ParseListOfLongsFromString(string? dataString, char delimiter) =>
        [.. (dataString ?? "").Split(delimiter, StringSplitOptions.RemoveEmptyEntries).Select(piece => piece.ToLong())];

    /// <summary>The still encoded value of a parameter, whose name may be written in any case; null without it.</summary>
    public static string? GetUrlParamByName(string paramName, string url)
    {
        string pattern = URL_PARAM_REGEX_FORMAT.Replace("{0}", Regex.Escape(paramName));
        Match match = Regex.Match(url, pattern, RegexOptions.IgnoreCase | RegexOptions.CultureInvariant);
        return match.Success ? match.Groups[1].Value : null;
    }

    /// <summary>Document types are skipped, so nothing outside the text is read and no entity can grow. Throws an
    /// <see cref="XmlException"/> for a text that isn't XML, is nested too deeply or too long.</summary>
    public static XDocument LoadDocumentFromXmlString(string text)
    {
        using (XmlReader check = Read())
            while (check.Read())
                if (check.Depth > MostXmlLevels) throw new XmlException($"More than {MostXmlLevels} elements lie in each other");
        using XmlReader reader = Read();
        return XDocument.Load(reader);

        XmlReader Read() => XmlReader.Create(
            new StringReader(text), new() { DtdProcessing = DtdProcessing.Ignore, XmlResolver = null, MaxCharactersInDocument = MostXmlLetters });
    }
}
