/*
 * Turns SVG text into destinations for cards. ParseShape and ParseCardSize both go through
 * ReadImages, which loads the document, hands the image elements to a callback and logs malformed
 * input instead of throwing. For each image CalculateFinalCardTransform builds one matrix, from
 * which place, turn and scale are then read. SVG counts y downwards and the table upwards, so
 * signs change on the way.
 */
using System.Xml;
using System.Xml.Linq;

namespace Game.Winning;

/// <summary>Reads a picture made of cards: an SVG text in which each "image" is one card, named by its link, as in
/// "2x/l12d@2x.png". Groups and all transforms but "matrix" are ignored.</summary>
public static class KDRWinningAnimationSVGParser
{
    /// <summary>A card of scale 1, in the picture's units.</summary>
    public const float SVG_CARD_WIDTH = 43, SVG_CARD_HEIGHT = 64;

    private const string Marker = "2x/l";

    private static readonly XName Image = XName.Get("image", "http://www.w3.org/2000/svg");
    private static readonly XName Link = XName.Get("href", "http://www.w3.org/1999/xlink");
    private static readonly Vector2 CardSize = new(SVG_CARD_WIDTH, SVG_CARD_HEIGHT);

    /// <summary>The first image that can't be read is logged and ends the picture. Null when the deck lacks cards.</summary>
    public static List<KDRWinningAnimationCardDestination>? ParseShape(string svgShapeXmlString, KDRDeck deck, Rect cardRect)
    {
        if (ModelDeck.Of(deck) is not { } modelCards)
        {
            KDRLogger.LogErrorFormat("A full deck of cards was not generated and this should be fixed for winning animation: {0}", svgShapeXmlString);
            return null;
        }
        List<KDRWinningAnimationCardDestination> destinations = [];
        // The list lives outside the callback, so cards read before an error are kept and
        // returned.
        ReadImages(svgShapeXmlString, images =>
        {
            foreach (XElement image in images) destinations.Add(CreateDestination(image, modelCards, cardRect));
        });
        return destinations;
    }

    /// <summary>The scale of the first image; zero without one.</summary>
    public static Vector3 ParseCardSize(string svgXmlString, Rect cardRect)
    {
        Vector3 scale = Vector3.Zero;
        // Select is lazy, so only the first image is measured, and faulty later ones don't matter
        // here.
        ReadImages(svgXmlString, images => scale = images.Select(image => ScaleOf(CalculateFinalCardTransform(image), cardRect)).FirstOrDefault());
        return scale;
    }

    private static void ReadImages(string text, Action<IEnumerable<XElement>> read)
    {
        try
        {
            // The callback runs inside the try, so a FormatException from a single image is caught
            // as well.
            read(KDRUtil.LoadDocumentFromXmlString(text).Descendants(Image));
        }
        catch (Exception error) when (error is XmlException or FormatException)
        {
            KDRLogger.LogErrorFormat("Error parsing SVG: {0}", error.Message);
        }
    }

    private static KDRWinningAnimationCardDestination CreateDestination(XElement image, ModelDeck modelCards, Rect cardRect)
    {
        Matrix3x2 transform = CalculateFinalCardTransform(image);
        if (image.Attribute(Link)?.Value is not { Length: > 0 } link) throw new FormatException("'href' is null or empty");
        string card = link[Math.Min(link.Length, link.IndexOf(Marker, StringComparison.OrdinalIgnoreCase) + Marker.Length)..];
        // For a plain turn the matrix's second row is (-sin, cos), which is why the angle is taken
        // from -M21 and M22.
        return new()
        {
            name = link,
            card = modelCards.Find(card, rankLength: card is [_, _, '@', ..] ? 1 : 2),
            position = new(transform.Translation, 0),
            rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(-transform.M21, transform.M22)),
            scale = ScaleOf(transform, cardRect),
        };
    }

    /// <summary>With y up. The image's size scales its place, too.</summary>
    private static Matrix3x2 CalculateFinalCardTransform(XElement image)
    {
        Vector2 middle = new Vector2(Number("x"), Number("y")) + CardSize / 2;
        // The leftmost matrix acts first. An image at 0, 0 that is 86 wide and 64 high has its
        // middle moved from (21.5, -32) to (43, -32); its own transform comes last.
        return Matrix3x2.CreateTranslation(middle.X, -middle.Y)
            * Matrix3x2.CreateScale(new Vector2(Number("width"), Number("height")) / CardSize)
            * ConvertTransformFunctionToMatrix(image.Attribute("transform")?.Value ?? "");

        float Number(string name) => ModelDeck.NumberOrZero(image.Attribute(name)?.Value);
    }

    private static Matrix3x2 ConvertTransformFunctionToMatrix(string transformFunction)
    {
        string[] parts = transformFunction.Split(' ', '[', '(', ')', ',', ']');
        if (parts[0] != "matrix") return Matrix3x2.Identity;
        // "matrix(1 0 0 1 5 6)" splits into the word, six numbers and an empty end, which the
        // pattern lets pass. Negating b, c and f turns the matrix from y down to y up.
        return Array.ConvertAll(parts, ModelDeck.NumberOrZero) is [_, var a, var b, var c, var d, var e, var f, ..]
            ? new(a, -b, -c, d, e, -f) : throw new FormatException($"'{transformFunction}' has fewer than six numbers");
    }

    /// <summary>
    /// The lengths of the rows are the scales along width and height, however the card is turned.
    /// CardSize / cardRect.Size converts them: with a cardRect 86 wide, an image 43 wide gets 0.5.
    /// </summary>
    private static Vector3 ScaleOf(Matrix3x2 transform, Rect cardRect) =>
        new(new Vector2(float.Hypot(transform.M11, transform.M12), float.Hypot(transform.M21, transform.M22)) * CardSize / cardRect.Size, 1);
}
