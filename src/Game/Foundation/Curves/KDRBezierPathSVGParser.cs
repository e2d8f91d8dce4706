using System.Xml;
using System.Xml.Linq;

namespace Game.Foundation;

/// <summary>Reads a path that was drawn as an SVG picture.</summary>
public static class KDRBezierPathSVGParser
{
    private static readonly XNamespace Svg = "http://www.w3.org/2000/svg";

    /// <summary>Takes the first path directly below the picture's root; null, and an error line, when there is none.</summary>
    public static KDRBezierPath? CreateBezierPathFromTextAsset(string svgText, float scaleFactor = 1)
    {
        try
        {
            XElement? picture = KDRUtil.LoadDocumentFromXmlString(svgText).Element(Svg + "svg");
            string? data = picture?.Element(Svg + "path")?.Attribute("d")?.Value;
            if (data is not null) return new SvgPathReader(data, scaleFactor).Read();
            KDRLogger.LogErrorFormat("Error parsing SVG Path: {0}", "there is no path");
        }
        catch (XmlException error)
        {
            KDRLogger.LogErrorFormat("Error parsing SVG Path: {0}", error.Message);
        }
        return null;
    }
}
