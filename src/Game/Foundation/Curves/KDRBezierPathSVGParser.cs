using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Game.Foundation;

/// <summary>Reads a path that was drawn as an SVG picture.</summary>
public static partial class KDRBezierPathSVGParser
{
    private static readonly XNamespace Svg = "http://www.w3.org/2000/svg";

    /// <summary>Takes the first path directly below the picture's root; null, and an error line, when there is none.</summary>
    public static KDRBezierPath? CreateBezierPathFromTextAsset(string svgText, float scaleFactor = 1) =>
        ParsePathPoints(svgText) is { } tokens ? CreateBezierPathFromPathPoints(tokens, scaleFactor) : null;

    public static KDRBezierPath CreateBezierPathFromPathPoints(IReadOnlyList<string> tokens, float scaleFactor = 1) =>
        new SvgPathReader([.. tokens.Where(token => token.Length > 0)], scaleFactor).Read();

    /// <summary>The path's commands and numbers.</summary>
    public static List<string>? ParsePathPoints(string svgText)
    {
        try
        {
            XElement? picture = KDRUtil.LoadDocumentFromXmlString(svgText).Element(Svg + "svg");
            string? data = picture?.Element(Svg + "path")?.Attribute("d")?.Value;
            if (data is not null) return [.. Tokens().Matches(data).Select(match => match.Value)];
            KDRLogger.LogErrorFormat("Error parsing SVG Path: {0}", "there is no path");
        }
        catch (XmlException error)
        {
            KDRLogger.LogErrorFormat("Error parsing SVG Path: {0}", error.Message);
        }
        return null;
    }

    // a number, or a command
    [GeneratedRegex(@"[-+]?(?:\d+\.?\d*|\.\d+)(?:[eE][-+]?\d+)?|[A-Za-z]")]
    private static partial Regex Tokens();
}
