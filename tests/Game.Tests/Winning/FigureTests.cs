/*
 * Checks where the dances put their cards, and how two of them move once they are played. Lay
 * initializes a dance with a fixed area and card size, so that its destinations can be compared
 * with literal numbers. The readers of pictures, models and texture coordinates get short inputs
 * instead and are judged by what they make of them. xUnit creates a new instance of the class for
 * each case, so the table is dealt afresh and disposed of afterwards.
 */
using Game.Tests.Spider;
using Game.Winning;

namespace Game.Tests.Winning;

public sealed class FigureTests : IDisposable
{
    private static readonly Rect Area = Rect.Centred(Vector2.Zero, new(1100, 1400)), Card = Rect.Centred(Vector2.Zero, new(100, 140));

    /// <summary>
    /// Four suits, since the tests below name cards of hearts and diamonds that are looked up in
    /// this deck.
    /// </summary>
    private readonly TableGame game = new TableGame().Deal(suits: 4);

    private KDRDeck Deck => game.Playfield.deck;

    /// <summary>
    /// The root declares the xlink prefix. Without it, xlink:href in the images would use an
    /// undeclared namespace.
    /// </summary>
    public static string Svg(string images) =>
        $"""<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink">{images}</svg>""";

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_invaders_stand_in_the_middle_half_of_the_table()
    {
        KDRWinningAnimationSpaceInvaders invaders = Lay(new KDRWinningAnimationSpaceInvaders());
        Assert.Equal((7, 4, 80), (invaders.enemyColCount, invaders.enemyRowCount, invaders.cardDestinations.Count));
        // The middle half of an area 1100 wide reaches from -275 to 275, and the first invader
        // begins at -216.
        AssertNear(new(-216, 623.625f, 0), invaders.cardDestinations[0].position);
    }

    [Theory]
    [InlineData(1600)]
    [InlineData(4000)]
    public void The_little_games_have_rows_to_shoot_at_however_wide_the_window_is(float width)
    {
        // The height stays at 800 in both cases, so only the width can change the number of rows.
        Rect wide = Rect.Centred(Vector2.Zero, new(width, 800));
        Assert.All<ShootingGallery>([new KDRWinningAnimationBreakout(), new KDRWinningAnimationSpaceInvaders()], little =>
        {
            little.Initialize(new([], Deck, wide, wide, Card));
            Assert.InRange(little.enemyRowCount, 2, 4);
        });
    }

    [Fact]
    public void The_castle_is_seven_cards_wide_and_high_over_a_narrower_wall()
    {
        List<KDRWinningAnimationCardDestination> places = Lay(new KDRWinningAnimationSimpleCastle()).cardDestinations;
        Assert.Equal(46, places.Count);
        AssertNear(new(-300, 435.04f, 0), places[0].position);
        AssertNear(new(650f / 3, -404.96f, 0), places[^1].position);
    }

    [Fact]
    public void The_walls_of_the_house_meet_at_their_tops()
    {
        // Destinations come in threes. The first of a group isn't compared; the other two lean
        // against each other.
        foreach (KDRWinningAnimationCardDestination[] triangle in Lay(new KDRWinningAnimationHouseOfCards()).cardDestinations.Chunk(3))
            AssertNear(TopOf(triangle[1]), TopOf(triangle[2]));

        // Goes from the middle of the card half its height, 70, along its own turned upward axis.
        // A wrong position and a wrong rotation therefore both show up here.
        static Vector3 TopOf(KDRWinningAnimationCardDestination wall) => wall.position + Vector3.Transform(new Vector3(0, Card.Height / 2, 0), wall.rotation);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void The_little_games_are_as_fast_on_any_display(int framesInSecond)
    {
        game.WinAtOnce();
        KDRWinningAnimationSpaceInvaders invaders = Lay(new KDRWinningAnimationSpaceInvaders());
        game.Logic.winningSequencesQueue.Enqueue(invaders);
        game.Logic.winningSequencesQueue.BeginSequences(null);
        // Plays one and a half seconds in either case: 45 frames at 30 a second, 216 at 144.
        for (int i = 0; i < 1.5f * framesInSecond; i++) game.Program.RunFrame(1f / framesInSecond);
        // The expected place is -216 + 171.875 = -44.125 at both rates. The tolerance of 14 is
        // less than a tenth of the way covered, so a speed that depended on the number of frames
        // would fail.
        Assert.Equal(-216 + 30 * 1031.25f / 180f, invaders.cardDestinations[0].destination.WorldPosition.X, 14f);
    }

    [Fact]
    public void The_spider_sets_out_without_a_jerk()
    {
        const float beforeItWalks = 1.5f, farthest = 30; // seconds, and pixels in a frame
        game.WinAtOnce();
        game.Begin(game.CreateDance(KDRWinningAnimationSpider.Name));
        game.Program.Play(beforeItWalks);
        for (int frame = 0; frame < 60; frame++)
        {
            // Copied into an array before the frame runs. A lazy query would read the places
            // afterwards and find no movement at all.
            Vector3[] before = [.. Deck.myCards.Select(card => card.WorldPosition)];
            game.Program.RunFrame();
            // Takes the card that moved farthest, so a single one that jumps is enough to fail.
            Assert.InRange(Deck.myCards.Zip(before, (card, place) => Vector3.Distance(card.WorldPosition, place)).Max(), 0, farthest);
        }
    }

    /// <summary>
    /// Angles grow anticlockwise from the top: 90 lies to the left, at x = -1. As the radius is 1,
    /// the same x and y also give the direction in which the card's upper edge must point.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(90, -1, 0)]
    [InlineData(-90, 1, 0)]
    public void Places_on_a_circle_begin_at_the_top_and_turn_outwards(float angle, float x, float y)
    {
        var place = new KDRWinningAnimationCardDestination { card = Deck.myCards[0] };
        place.PlaceOnCircle(new(10, 20), radius: 1, angle);
        AssertNear(new(10 + x, 20 + y, 0), place.position);
        AssertNear(new(x, y, 0), Vector3.Transform(Vector3.UnitY, place.rotation));
    }

    /// <summary>
    /// An SVG's y axis points down and the table's points up, so an image of 43 by 64 at the origin
    /// has its middle at (21.5, -32). A matrix that shifts by (100, 50) makes that (121.5, -82).
    /// The quarter turn takes (21.5, 32) to (-32, 21.5), which is y = -21.5 here and an angle of
    /// 270. With rotate(45) the card is expected where it lies without a transform.
    /// </summary>
    [Theory]
    [InlineData("""width="43" height="64" """, 21.5f, -32, 1, 0)]
    [InlineData("""x="10" width="86" height="128" """, 63, -64, 2, 0)]
    [InlineData("""width="43" height="64" transform="matrix(1,0,0,1,100,50)" """, 121.5f, -82, 1, 0)]
    [InlineData("""width="43" height="64" transform="matrix(0,1,-1,0,0,0)" """, -32, -21.5f, 1, 270)]
    [InlineData("""width="43" height="64" transform="rotate(45)" """, 21.5f, -32, 1, 0)]
    public void An_image_of_a_picture_places_its_card(string attributes, float x, float y, float scale, float angle)
    {
        string picture = Svg($"""<g><image {attributes} xlink:href="cards/2X/L12d@2x.png"/></g>""");
        KDRWinningAnimationCardDestination place = Assert.Single(KDRWinningAnimationSVGParser.ParseShape(picture, Deck, Card)!);
        Assert.True(place.card.Equals(KDRCard.Rank.Queen, KDRCard.Suit.Diamonds));
        AssertNear(new(x, y, 0), place.position);
        // A scale of 1 stands for an image of 43 by 64, which is then related to the card's own
        // 100 by 140.
        AssertNear(new(scale * 43 / 100, scale * 64 / 140, 1), place.scale);
        AssertNear(new(0, 0, angle), Angles.ToEuler(place.rotation));
    }

    [Theory]
    [InlineData("""<image xlink:href="2x/l1H@2x.png"/>""")]
    [InlineData("""<image xlink:href="2x/l14h@2x.png"/>""")]
    [InlineData("""<image xlink:href="x"/>""")]
    [InlineData("""<image transform="matrix(1,0)" xlink:href="2x/l1h@2x.png"/>""")]
    [InlineData("<image/>")]
    public void A_picture_ends_where_it_cannot_be_read(string broken)
    {
        const string good = """<image xlink:href="2x/l1h@2x.png"/>""";
        // Readable images stand before and after the broken one. A single result means that the
        // first is kept and that nothing behind the fault is read.
        Assert.Single(KDRWinningAnimationSVGParser.ParseShape(Svg(good + broken + good), Deck, Card)!);
        Assert.Contains("Error parsing SVG", Assert.Single(game.Program.Log.Errors));
    }

    [Fact]
    public void A_model_is_read_with_its_third_axis_up_until_a_line_is_broken()
    {
        // The word abc stands in the place of a number and counts as 0, and what follows the ninth
        // value is ignored. The empty line is what stops the reading, so the well-formed ace of
        // spades below it doesn't appear.
        const string model = "  10h 1 2 3 abc 0 -1.5707963 4 5 6 more\r\n\r\n1s 0 0 0 0 0 0 1 1 1";
        KDRWinningAnimationCardDestination place = Assert.Single(KDRWinningAnimationModel3DParser.ParseModel(model, Deck)!);
        Assert.True(place.card.Equals(KDRCard.Rank.Ten, KDRCard.Suit.Hearts));
        // The second and third numbers change places, in the position as in the scale: 1 2 3
        // becomes (1, 3, 2).
        Assert.Equal((new Vector3(1, 3, 2), new Vector3(4, 6, 5)), (place.position, place.scale));
        AssertNear(new(0, 90, 0), Angles.ToEuler(place.rotation));
        Assert.Contains("Error parsing Model3D", Assert.Single(game.Program.Log.Errors));
    }

    /// <summary>
    /// The first two rows differ by 0.05 in u alone: the face remains 10 while x goes from 0 to 1.
    /// </summary>
    [Theory]
    [InlineData(0, 0.1f, 10, 0, 1)]
    [InlineData(0.05f, 0.1f, 10, 1, 1)]
    [InlineData(0.1f, 0, 0, 0, 0)]
    public void The_texture_coordinates_of_a_rigged_model_name_a_corner_of_a_card(float u, float v, int face, float x, float y) =>
        Assert.Equal((face, new Vector2(x, y)), (FaceCode.Read(u, v).Face, FaceCode.Read(u, v).PlaceInPicture));

    private T Lay<T>(T animation) where T : KDRWinningAnimationBase
    {
        animation.Initialize(new([], Deck, Area, Area, Card));
        return animation;
    }

    private static void AssertNear(Vector3 expected, Vector3 actual) => Assert.True(Vector3.Distance(expected, actual) < 0.01f, $"{actual} isn't {expected}");
}
