/*
 * Follows single kings through dances in which the cards travel along a path. One test notes the
 * corners at which a card turns and looks for the expected order among them. The other checks that
 * the gap between two cards stays the same when frames take unequal time.
 */
using Game.Tests.Spider;

namespace Game.Tests.Winning;

public class PathTests
{
    [Theory]
    [InlineData("KDR_WA_PathZ", "upper right, lower left, lower right, lower left, upper right, upper left, upper right")]
    [InlineData("KDR_WA_PathSquare", "upper left, upper right, lower right, lower left")]
    public void Cards_go_from_corner_to_corner(string animation, string expected)
    {
        using TableGame game = new TableGame().Choose(animation).Win().PlayBanner();
        KDRCard first = game.Playfield.deck.myCards.First(card => card.rank == KDRCard.Rank.King);
        var visited = new List<string>();
        Vector2 last = default, way = default;
        while (game.Logic.IsDoingWinningSequence())
        {
            game.Program.RunFrame();
            Vector2 place = new(first.WorldPosition.X, first.WorldPosition.Y), step = place - last;
            // A cosine below 0.99 is a turn of more than about 8 degrees. While the card stands
            // still, normalizing gives NaN, the comparison is false and no turn is noted.
            bool hasTurned = Vector2.Dot(Vector2.Normalize(step), Vector2.Normalize(way)) < 0.99f;
            if (hasTurned && NameOf(place) != visited.LastOrDefault()) visited.Add(NameOf(place));
            (last, way) = (place, step);
        }
        Assert.Contains(expected, string.Join(", ", visited));
    }

    private static string NameOf(Vector2 place) => $"{(place.Y > 0 ? "upper" : "lower")} {(place.X > 0 ? "right" : "left")}";

    [Fact]
    public void Cards_keep_their_distance_whatever_the_frame_rate_does()
    {
        using TableGame game = new TableGame().Choose("KDR_WA_PathSquare").Win().PlayBanner();
        KDRCard[] kings = [.. game.Playfield.deck.myCards.Where(card => card.rank == KDRCard.Rank.King)];
        var distances = new List<float>();
        for (int i = 0; i < 300; i++)
        {
            game.Program.RunFrame(i % 3 == 0 ? 0.025f : 0.008f);
            Vector3 way = kings[0].LocalPosition - kings[4].LocalPosition; // both began at the same corner
            // Measures only while both kings are on the same side of the square; around a corner
            // the straight distance is shorter.
            if (i > 60 && (way.X == 0 || way.Y == 0)) distances.Add(way.Length());
        }
        Assert.True(distances.Count > 100);
        // About 94.66 pixels.
        Assert.Equal(0.65f * 728.125f * 4 * 0.05f, distances.Min(), 0.1f);
        Assert.Equal(distances.Min(), distances.Max(), 0.1f);
    }
}
