/*
 * Places cards as a globe and as a pyramid and writes each figure as text, one line for a card.
 * Globe and Pyramid describe every card as if it stood on the near side, and Write turns it about
 * the upright axis and converts axes, angles and size. CardName knows 52 cards, so no figure may
 * have more.
 */
using System.Numerics;
using Engine.Scene;
using static Content.Animations.AnimationTool;

namespace Content.Animations;

/// <summary>Figures in space, within 87.5 units.</summary>
internal static class CardModels
{
    public static IEnumerable<(string, string)> All() => [Write("globe", Globe()), Write("pyramid", Pyramid())];

    private static IEnumerable<Card> Globe()
    {
        const float Radius = 46;
        (float Latitude, int Count, float Height)[] rings = [(73, 3, 20), (45, 9, 23), (15, 14, 24)];
        // The rings and their mirror images use the deck up exactly: 2 * (3 + 9 + 14) = 52.
        foreach ((float latitude, int count, float height) in rings.Concat(rings.Reverse().Select(ring => ring with { Latitude = -ring.Latitude })))
        {
            for (int i = 0; i < count; i++)
                yield return new(new(0, Radius * Towards(latitude).Y, -Radius * Towards(latitude).X), latitude, 360f * i / count, height);
        }
    }

    private static IEnumerable<Card> Pyramid()
    {
        const int Rows = 4;
        const float HalfBase = 36, Height = 70, CardHeight = 19.2f, Step = 14;
        float lean = float.RadiansToDegrees(MathF.Atan2(HalfBase, Height));
        for (int row = 0; row < Rows; row++)
        {
            float up = (row + 0.5f) / Rows;
            // The lowest row has cards at -21, -7, 7 and 21, the top row one at 0; that makes 10 a
            // side and 40 in all.
            for (int side = 0; side < 4; side++)
                for (int i = 0; i < Rows - row; i++)
                    yield return new(new(Step * (i - (Rows - row - 1) / 2f), Height * (up - 0.45f), HalfBase * (0.9f * up - 0.9f) - 1), lean - 2.4f, 90 * side, CardHeight);
        }
    }

    private static (string, string) Write(string name, IEnumerable<Card> cards) => ($"models/{name}.txt", string.Join("\n", cards.Select((card, i) =>
    {
        Vector3 place = Vector3.Transform(card.Place, Angles.FromEuler(new(0, card.Turn, 0)));
        float scale = card.Height / 64;
        // Y and z change places in the file. Such a swap reverses the sense of rotation, hence the
        // negative angles.
        float[] numbers = Rounded(place.X, place.Z, place.Y, -float.DegreesToRadians(card.Lean), 0, -float.DegreesToRadians(card.Turn), scale, scale, scale);
        return $"{CardName(i, "hsdc")} {string.Join(" ", numbers)}";
    })));

    /// <summary>A card of the figure's near side, which leans back, and is then turned about the figure's axis.</summary>
    private readonly record struct Card(Vector3 Place, float Lean, float Turn, float Height);
}
