using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Game.Foundation;

public static partial class KDRUtil
{
    private const string URL_PARAM_REGEX_FORMAT = @"[?&]{0}=([^&#]*)(?:&|\/?$)";

    /// <summary>Each number is followed by a space.</summary>
    public static string SerializeIntArrayToString(IEnumerable<int>? numbers) =>
        string.Concat((numbers ?? []).Select(number => number.ToString(CultureInfo.InvariantCulture) + " "));

    public static int[] DeserializeStringToIntArray(string? text) =>
        [.. (text ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(part => part.ToInt32())];

    /// <summary>A "1" or "0" for each value.</summary>
    public static string SerializeBoolArrayToString(bool[]? values) =>
        string.Concat((values ?? []).Select(value => value ? '1' : '0'));

    public static bool[] DeserializeStringToBoolArray(string? text) => [.. (text ?? "").Select(letter => letter == '1')];

    /// <summary>The still encoded value of a parameter, whose name may be written in any case; null without it.</summary>
    public static string? GetUrlParamByName(string paramName, string url)
    {
        string pattern = URL_PARAM_REGEX_FORMAT.Replace("{0}", Regex.Escape(paramName));
        Match match = Regex.Match(url, pattern, RegexOptions.IgnoreCase | RegexOptions.CultureInvariant);
        return match.Success ? match.Groups[1].Value : null;
    }

    /// <summary>Document types are skipped, so nothing outside the text is read and no entity can grow. Throws an
    /// <see cref="XmlException"/> for a text that isn't XML.</summary>
    public static XDocument LoadDocumentFromXmlString(string text)
    {
        using var reader = XmlReader.Create(
            new StringReader(text), new XmlReaderSettings { DtdProcessing = DtdProcessing.Ignore, XmlResolver = null });
        return XDocument.Load(reader);
    }
}
