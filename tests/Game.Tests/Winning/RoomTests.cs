/*
 * Checks that dancing cards keep to the room they have in windows of different shapes. Watch wins
 * a game, begins a dance and tests the corners of the visible cards ten times a second against a
 * rectangle inside the window. The dance inside a cylinder has a camera of its own, so its tests
 * project the cards to the screen first: one looks at cards that come and go, the other at the
 * upper and lower ends of those ahead.
 */
using System.Text;
using Game.Tests.Spider;
using Game.Winning;

namespace Game.Tests.Winning;

public class RoomTests
{
    /// <summary>
    /// In units of the canvas, which Watch turns into pixels by the shorter side of the window.
    /// </summary>
    private const int EdgeMargin = 64, SignHeight = 120;

    /// <summary>In which seconds all cards have arrived and none has left.</summary>
    [Theory]
    [InlineData("KDR_WA_Spider", 1.5f, 1.8f)]
    [InlineData("KDR_WA_PathSquare", 6, 7.9f)]
    [InlineData("KDR_WA_Star", 6, 7.9f)]
    [InlineData("KDR_WA_Fans", 3, 6.9f)]
    [InlineData("KDR_WA_Flag", 3, 6.9f)]
    [InlineData("KDR_WA_Gears", 3, 6.9f)]
    [InlineData("KDR_WA_NestedCircles", 2, 6.9f)]
    [InlineData("KDR_WA_SimpleCastle", 2.5f, 3.4f)]
    [InlineData("KDR_WA_Bounce", 5, 9.9f)]
    [InlineData("KDR_WA_BouncingBalls", 5, 6.9f)]
    [InlineData("KDR_WA_Infinity", 3, 5)]
    [InlineData("KDR_WA_PacMan", 1.5f, 5.8f)]
    [InlineData("KDR_WA_SpaceInvaders", 1.5f, 5.9f)]
    [InlineData("KDR_WA_Breakout", 1.5f, 7.9f)]
    public void Cards_stay_clear_of_the_edges_and_of_the_words_below(string name, float from, float to) => Watch(from, to, game => game.CreateDance(name));

    [Theory]
    [MemberData(nameof(DanceTests.PictureStyles), MemberType = typeof(DanceTests))]
    public void So_does_a_picture_whatever_it_does(KDRWinningAnimationSVG.PerformanceType style) => Watch(from: 3, to: 6.9f, game =>
    {
        string picture = Encoding.UTF8.GetString(game.Program.Files.ReadContent("animations/pictures/cup.svg")!);
        return new KDRWinningAnimationSVG(picture) { performanceType = style };
    });

    [Theory]
    [InlineData(1280, 800)]
    [InlineData(450, 800)]
    [InlineData(2000, 900)]
    public void Inside_the_cylinder_cards_come_and_go_beyond_the_sides_of_the_window(int width, int height)
    {
        using TableGame game = new TableGame(width, height).Choose("KDR_WA_InsideCylinder").Win().PlayBanner();
        game.Program.Play(3);
        var cameras = new List<Camera>();
        game.Program.Stage.Root.FindAll(cameras);
        Camera camera = cameras.Single(one => one.Name == "Model camera");
        HashSet<KDRCard> seen = FindSeen();
        int changes = 0;
        for (int frame = 0; frame < 120; frame++)
        {
            game.Program.RunFrame();
            HashSet<KDRCard> seenNow = FindSeen();
            // Leaves in seen the cards that are in one set but not in both, which are those that
            // appeared or vanished in this frame.
            seen.SymmetricExceptWith(seenNow);
            changes += seen.Count;
            // Neither side of such a card may lie within the window, or it would be seen to pop in
            // or out.
            Assert.All(seen.SelectMany(SidesOf), side => Assert.False(side > 0 && side < width, $"{side}"));
            seen = seenNow;
        }
        // Without any change the loop would have checked nothing.
        Assert.True(changes > 0);

        float[] SidesOf(KDRCard card)
        {
            // The hit rectangle includes the card's normal scale. Dividing by it gives the width
            // in the card's own coordinates, to which ToWorld applies the transform of the dance.
            float half = card.GetHitRect().Width / card.GetNormalScale().X / 2;
            return [camera.WorldToScreen(card.ToWorld(new(-half, 0, 0))).X, camera.WorldToScreen(card.ToWorld(new(half, 0, 0))).X];
        }

        // A card nearer than the camera's near plane, or behind the camera, doesn't count as seen
        // even if it is shown.
        HashSet<KDRCard> FindSeen() =>
            [.. game.Playfield.deck.myCards.Where(card => card.Shown && camera.WorldToScreen(card.WorldPosition).Z >= camera.Near)];
    }

    [Theory]
    [InlineData(1280, 800, true)]
    [InlineData(1280, 800, false)]
    [InlineData(600, 1000, true)]
    public void Inside_the_cylinder_the_highest_and_the_lowest_ring_are_seen(int width, int height, bool isSpiderette)
    {
        using TableGame game = new TableGame(width, height).WinAtOnce(isSpiderette);
        game.Begin(game.CreateDance("KDR_WA_InsideCylinder"));
        game.Program.Play(3);
        var camera = (Camera)game.Program.Stage.Root.FindNamed("Model camera")!;
        KDRCard[] cards = [.. game.Playfield.deck.myCards.Where(card => card.Shown)];
        float top = cards[0].GetHitRect().Height / cards[0].GetNormalScale().Y / 2;
        Vector3[] ends = [.. cards.SelectMany(card => new[] { -top, top }.Select(y => camera.WorldToScreen(card.ToWorld(new(0, y, 0)))))];
        // Keeps what is in front of the camera and in the middle half of the window, from 320 to
        // 960 at a width of 1280.
        Vector3[] ahead = [.. ends.Where(end => end.Z >= camera.Near && Math.Abs(end.X - width / 2f) < width / 4f)];
        // Needed because a check of all elements passes when there are none.
        Assert.NotEmpty(ahead);
        Assert.All(ahead, end => Assert.InRange(end.Y, 0, height));
    }

    private static void Watch(float from, float to, Func<TableGame, KDRWinningAnimationBase> create)
    {
        using var game = new TableGame();
        foreach ((int width, int height) in new[] { (1280, 800), (600, 1000) })
        {
            game.Program.Resize(width, height).Play(0.5f);
            game.WinAtOnce();
            game.Begin(create(game));
            game.Program.Play(from);

            float unit = Math.Min(width, height) / Canvas.ShortSide;
            // The origin is the middle of the window. The lower edge keeps 120 units free and the
            // other three 64; growing by 2 pixels allows for small deviations.
            Rect room = Rect.FromEdges(EdgeMargin * unit - width / 2f, SignHeight * unit - height / 2f, width / 2f - EdgeMargin * unit, height / 2f - EdgeMargin * unit).Grow(2);
            for (float seconds = from; seconds < to; seconds += 0.1f)
            {
                game.Program.Play(0.1f);
                // Cards whose first vertex colour is fully transparent are left out, as they can't
                // be seen wherever they are.
                Assert.All(game.Playfield.deck.myCards.Where(card => card.Shown && card.Mesh!.Colors[0].A > 0).SelectMany(CornersOf),
                    corner => Assert.True(room.Contains(corner), $"{corner} after {seconds} s"));
            }
            // The same game is used for the next window size, so this show has to end before
            // another win.
            game.Logic.ForceCancelWinningSequences(showPlayMenu: false);
        }
    }

    /// <summary>
    /// Gives the corners after the card's own transform, so a turned or enlarged card is measured
    /// as it appears and not by an upright box.
    /// </summary>
    private static IEnumerable<Vector2> CornersOf(KDRCard card) =>
        from x in (float[])[-0.5f, 0.5f]
        from y in (float[])[-0.5f, 0.5f]
        let size = card.GetHitRect().Size / card.GetNormalScale().X
        let corner = card.ToWorld(new(x * size.X, y * size.Y, 0))
        select new Vector2(corner.X, corner.Y);
}
