using System.Numerics;
using Game.Foundation;
using static Content.Animations.AnimationTool;

namespace Content.Animations;

/// <summary>Line drawings whose lines are rows of cards. Each stroke runs from one corner to the next.</summary>
internal static class CardPictures
{
    public static IEnumerable<(string, string)> All() =>
    [
        Draw("heart", "hdsc", cardHeight: 92,
            both: ["M 0 -150 C 60 -310 310 -290 310 -90 C 310 60 120 180 0 300"], once: []),
        Draw("spade", "schd", cardHeight: 84,
            both: ["M 0 -330 C 100 -200 280 -110 280 40 C 280 200 90 220 0 90", "M 0 120 Q 20 240 100 310"], once: ["M -110 315 L 110 315"]),
        Draw("crown", "dhcs", cardHeight: 86,
            both: ["M 0 -250 L 135 20", "M 135 20 L 320 -170", "M 320 -170 L 245 170"], once: ["M -260 170 L 260 170", "M -260 240 L 260 240"]),
        Draw("cup", "dhsc", cardHeight: 80,
            both: ["M 185 -290 C 190 -60 130 50 0 80", "M 205 -225 C 370 -250 350 -50 165 -20", "M 0 170 Q 30 240 120 260"],
            once: ["M -200 -290 L 200 -290", "M 0 80 L 0 190", "M -170 300 L 170 300"]),
    ];

    /// <param name="both">Strokes of the right half, which are mirrored.</param>
    private static (string, string) Draw(string name, string suits, float cardHeight, string[] both, string[] once)
    {
        (KDRBezierPath Path, int[] Sides)[] strokes =
            [.. both.Select(data => (ReadPath(data), new[] { 1, -1 })), .. once.Select(data => (ReadPath(data), new[] { 1 }))];
        int[] counts = ShareOut(strokes);
        List<string> images = [];
        foreach ((int s, (KDRBezierPath path, int[] sides)) in strokes.Index())
        {
            foreach (int side in sides)
            {
                foreach ((Vector2 place, Vector2 way) in Along(path, counts[s], margin: 0.4f * cardHeight))
                    images.Add(Image(CardName(images.Count, suits), place with { X = side * place.X }, way with { X = side * way.X }, cardHeight));
            }
        }
        return ($"pictures/{name}.svg", Svg(string.Join("\n", images)));
    }

    /// <summary>Each card goes to the stroke that has the widest gaps, as long as the deck lasts.</summary>
    private static int[] ShareOut((KDRBezierPath Path, int[] Sides)[] strokes)
    {
        int[] counts = new int[strokes.Length];
        for (int left = Cards; ;)
        {
            int widest = Enumerable.Range(0, strokes.Length).MaxBy(i => strokes[i].Path.totalCurveLength / (counts[i] + 0.01f));
            left -= strokes[widest].Sides.Length;
            if (left < 0) return counts;
            counts[widest]++;
        }
    }

    /// <summary>At equal distances, which a curve's own time doesn't give.</summary>
    private static IEnumerable<(Vector2 Place, Vector2 Way)> Along(KDRBezierPath path, int count, float margin)
    {
        Vector2[] points = [.. Enumerable.Range(0, 1001).Select(i => path.GetPointOnPath(i / 1000f).AsVector2())];
        float gone = 0, gap = (path.totalCurveLength - 2 * margin) / Math.Max(1, count - 1);
        for (int i = 1, placed = 0; i < points.Length && placed < count; i++)
        {
            gone += Vector2.Distance(points[i - 1], points[i]);
            if (gone < margin + gap * placed) continue;
            placed++;
            yield return (points[i], Vector2.Normalize(points[i - 1] - points[i])); // the next card covers its foot, not its index
        }
    }

    /// <param name="up">Where the card's top points; like the place with y upwards.</param>
    private static string Image(string card, Vector2 place, Vector2 up, float height)
    {
        up *= height / 64;
        string matrix = string.Join(",", Rounded(up.Y, up.X, -up.X, up.Y, place.X, -place.Y));
        return $"<image x=\"-21.5\" y=\"-32\" width=\"43\" height=\"64\" transform=\"matrix({matrix})\" xlink:href=\"2x/l{card}@2x.png\"/>";
    }
}
