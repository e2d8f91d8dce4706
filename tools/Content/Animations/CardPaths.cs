using System.Numerics;
using static Content.Animations.AnimationTool;

namespace Content.Animations;

/// <summary>Closed curves, so that no card has to jump back to the beginning. A card is 43 by 64 on them.</summary>
internal static class CardPaths
{
    public static IEnumerable<(string, string)> All() =>
    [
        Draw("infinity", 48, share => new Vector2(1, 1.25f * float.SinPi(2 * share)) * 270 * float.CosPi(2 * share) / (1 + MathF.Pow(float.SinPi(2 * share), 2))),
        Draw("wave", 96, Wave),
        Draw("spiral", 160, Spiral),
    ];

    /// <summary>To the right along the upper wave, round a bend, and back along the lower one.</summary>
    private static Vector2 Wave(float share)
    {
        const float Half = 280, Apart = 110, Height = 75, Straight = 0.8f;
        float along = 2 * share % 1, side = share % 1 < 0.5f ? 1 : -1;
        if (along > Straight) return new Vector2(side * Half, Height) + side * Apart * Towards(90 - 180 * (along - Straight) / (1 - Straight));
        return new(side * Half * (2 * along / Straight - 1), side * Apart + Height * float.CosPi(4 * along / Straight));
    }

    /// <summary>In along one arm, through the middle, out along the other, and round a bend that joins them.</summary>
    private static Vector2 Spiral(float share)
    {
        const float Apart = 72, Inwards = 3, Outwards = 4, Bend = 0.5f; // the last three in half turns
        float turns = share % 1 * (Inwards + Outwards + Bend) - Inwards;
        if (turns < Outwards) return Apart * turns * Towards(180 * Math.Abs(turns));
        return new Vector2(Apart * (Inwards + Outwards) / 2, 0) + Apart / 2 * Towards(180 * (turns - Outwards) / Bend);
    }

    /// <summary>Short smooth pieces through points of the curve.</summary>
    private static (string, string) Draw(string name, int pieces, Func<float, Vector2> curve)
    {
        IEnumerable<string> commands = Enumerable.Range(0, pieces).Select(i => $"C {Text(Point(i) + Pull(i))} {Text(Point(i + 1) - Pull(i + 1))} {Text(Point(i + 1))}");
        return ($"paths/{name}.svg", Svg($"""
            <path d="M {Text(Point(0))} {string.Join(" ", commands)}" fill="none" stroke="black"/>
            <image width="43" height="64" xlink:href="2x/l1s@2x.png"/>
            """));

        Vector2 Point(int i) => curve((float)(i + pieces) % pieces / pieces);

        Vector2 Pull(int i) => (Point(i + 1) - Point(i - 1)) / 6;

        static string Text(Vector2 point) => $"{MathF.Round(point.X, 1) + 0},{MathF.Round(-point.Y, 1) + 0}";
    }
}
