/*
 * Checks cards, tables and toolbar by the pixels they leave on the screen, along with the atlas
 * that holds the card pictures. A test usually builds a PicturedGame, changes a look or the
 * window, lets the program play until fades and redraws are over, and then compares with the
 * drawings or reads single points. ColorAt and Photo share one convention, that rows of pixels run
 * from the bottom up, and places on the screen are counted from its centre. Where draw calls or
 * timing matter, a HeadlessGame takes the place of the PicturedGame.
 */
using Engine.Drawing.Art;
using Engine.Files;
using Game.UI;

namespace Game.Tests.CardGame;

public partial class CardPictureTests
{
    [Theory]
    [InlineData(1280, 800, "cards/classic")]
    [InlineData(1281, 801, "cards/classic")]
    [InlineData(642, 401, "cards/large/classic")]
    public void Cards_show_every_pixel_of_their_drawings_also_after_a_resize(int width, int height, string folder)
    {
        using var game = new PicturedGame(width, height);
        Assert.InRange(game.DifferenceFromDrawing(game.Logic.tableaus[3].GetTopCard()!, folder), 0, 2);

        game.Program.Resize(width + 137, height + 86).Play(1.5f);
        Assert.InRange(game.DifferenceFromDrawing(game.Logic.tableaus[3].GetTopCard()!, folder), 0, 2);
    }

    [Fact]
    public void A_missing_drawing_gives_a_blank_card_and_an_atlas_that_is_not_kept()
    {
        using var game = new PicturedGame();
        game.Logic.ChangeCardVisuals(game.Logic.currentCardFace, new() { UniqueId = 9999, name = "Gone", resourceName = "gone", definitions = [new("cards")] });
        game.Program.Play(1);
        Assert.Equal(["The card picture 'cards/gone' is missing or broken"], game.Program.Log.Errors);
        // A blank back is white, so the green at the middle of the stock is at its maximum.
        Assert.Equal(255, ColorAt(game.TakePicture(), game.Logic.stock.GetTopCard()!.GetHitRect().Centre).G);
        game.FinishSaving();
        // FinishSaving comes first, or the file might be absent only because saving was not done
        // yet.
        Assert.False(game.Program.Files.Exists("CardAtlasLandscape.png"));
    }

    [Fact]
    public void Who_wants_a_picture_right_after_a_resize_gets_sharp_cards()
    {
        using var game = new PicturedGame();
        game.Program.Resize(1280, 800);
        // The test plays no frames after the resize, so whatever is still waiting to be drawn has
        // to be finished here.
        game.Program.Stage.Painter.FinishPictures();
        Assert.InRange(game.DifferenceFromDrawing(game.Logic.tableaus[3].GetTopCard()!, "cards/classic"), 0, 2);
    }

    [Fact]
    public void Shadows_beside_a_column_do_not_add_up()
    {
        using var game = new PicturedGame(1280, 800);
        KDRCardStack column = game.Logic.tableaus[9];
        Rect top = column.GetTopCard()!.GetHitRect(), bottom = column.cards[0].GetHitRect();
        Texture screen = game.TakePicture();
        // Measured beside the front card, where a single shadow falls, as the yardstick for the
        // strip above it.
        int besideOne = ColorAt(screen, new(top.Right + 1, top.Bottom + 30)).G;
        // y grows upwards: the loop climbs from the upper edge of the front card to just under
        // that of the rearmost, past the overlapped ones. With 90 beside one card, 60 is the
        // darkest value allowed.
        for (float y = top.Top; y < bottom.Top - 10; y++) Assert.InRange(ColorAt(screen, new(top.Right + 1, y)).G, besideOne * 2 / 3, 255);
    }

    [Fact]
    public void All_cards_shadows_and_empty_places_are_one_draw_call()
    {
        var display = new CallCounter();
        using var program = new HeadlessGame(display: display);
        SpiderGameLogic logic = GameScene.Build(program.Stage).gameLogic;
        program.RunFrame();
        logic.DealNewRandomGameWithSeed(8);
        program.Play(3);
        // 104 cards at four triangles make 416; more than that shows that the single call really
        // holds the cards.
        Assert.Equal((1, true), (display.CardCalls, display.CardTriangles > 104 * 4));
    }

    /// <summary>
    /// Takes the place of the graphics and counts instead of drawing. Each Draw overwrites the
    /// counts, so they describe the last list drawn; Read throws because there are no pixels to
    /// return.
    /// </summary>
    private sealed class CallCounter : IGraphics
    {
        public string Name => "none";
        public int LargestTexture => 8192;
        public int CardCalls { get; private set; }
        public int CardTriangles { get; private set; }

        public void Draw(DrawList list, RenderTarget? target = null)
        {
            DrawCall[] cards = [.. list.Calls.ToArray().Where(call => call.Material?.Texture?.Name == "cards")];
            (CardCalls, CardTriangles) = (cards.Length, cards.Sum(call => call.IndexCount / 3));
        }

        public byte[] Read(RenderTarget? target = null) => throw new NotSupportedException();
        public void Forget(Texture texture) { }
        public void Dispose() { }
    }

    [Fact]
    public void A_blank_atlas_is_drawn_again_three_times_and_the_last_time_later()
    {
        using var game = new HeadlessGame();
        var watch = new BlankAtlasWatch();
        var retries = new List<int>();
        // Both pixels have colour but an alpha of 0, which counts as invisible.
        Assert.True(watch.CheckForInvisibleCards(new(2, 1, [9, 9, 9, 0, 9, 9, 9, 0])));
        for (int second = 1; second <= 12; second++)
        {
            game.RunFrame(1.01f);
            if (!watch.CheckIfShouldRetryGeneratingAtlasToFixInvisibleCards()) continue;
            retries.Add(second);
            // Each retry is answered with another blank atlas. The retries come after 1, 1 and 3
            // seconds, and none follows up to second 12.
            watch.CheckForInvisibleCards(new(1, 1));
        }
        Assert.Equal([1, 2, 5], retries);
        // A single pixel with an alpha of 1 is enough to count as visible, and it ends the series
        // with a report of three retries.
        Assert.False(watch.CheckForInvisibleCards(new(2, 1, [0, 0, 0, 0, 0, 0, 0, 1])));
        Assert.Contains("Fixed Invisible Cards: retries 3.", game.Log.Errors);

        var gone = new Texture(1, 1, [9, 9, 9, 9]);
        gone.Destroy();
        // Its pixel was visible, but a destroyed texture counts as blank all the same.
        Assert.True(watch.CheckForInvisibleCards(gone));
    }

    [Fact]
    public void Another_shadow_and_one_more_picture_come_into_the_atlas()
    {
        using var game = new PicturedGame();
        KDRCard card = game.Logic.tableaus[9].GetTopCard()!;
        var beside = new Vector2(card.GetHitRect().Centre.X, card.GetHitRect().Bottom - 12);
        int before = ColorAt(game.TakePicture(), beside).G;
        game.Logic.ChangeCardShadow(new()
        {
            UniqueId = 2, name = "Long", resourceName = "shadow", definitions = [new("cards", Vector2.One, new(0.5f, 0.5f, 0, 0), new(0, -0.5f))],
        });
        game.Program.Play(1);
        // The long shadow has to take more than a fifth of the light from a point 12 below the
        // card's lower edge.
        Assert.True(ColorAt(game.TakePicture(), beside).G < before * 0.8);

        var joker = new KDRCustomCardImageDefinition { UniqueId = 0, name = "Joker", resourceName = "s1", definitions = [new("cards/night")] };
        game.Loader.loaderLogic.Configure(game.Loader.loaderLogic.Look! with { CustomImage = joker }, frames: 0);
        game.Loader.loaderLogic.FinishDrawing();
        game.Loader.SetCardImageWithResourceName(card, KDRCard.Side.Front, joker);
        Assert.InRange(ColorAt(game.TakePicture(), new(card.GetHitRect().Centre.X, card.GetHitRect().Bottom + 3)).G, 0, 90);
    }

    [Fact]
    public void A_card_on_a_screen_follows_the_atlas_of_the_table()
    {
        using var game = new PicturedGame();
        var back = Game.UI.KDRUIManager.instance!.overlayCanvas.Add(new Game.UI.KDRRawImageCardAsset { side = KDRCard.Side.Back });
        KDRCardBackDefinition before = game.Logic.currentCardBack;
        game.Logic.ChangeCardVisuals(game.Logic.currentCardFace, game.Logic.playCustomizationOptions.GetCardBackForIdOrDefault(3));
        game.Program.Play(1);
        Sprite shown = game.Loader.GetRawBackImage(game.Logic.currentCardBack)!;
        Assert.Equal((shown.Texture, shown.Coordinates), (back.Texture, back.Part));
        // The back that was replaced is no longer in the atlas, so asking for it gives null.
        Assert.Null(game.Loader.GetRawBackImage(before));
    }

    [Fact]
    public void A_table_that_is_broken_is_tried_once_and_the_one_before_stays()
    {
        using var game = new PicturedGame();
        KDRBackgroundDefinition before = game.Logic.currentBackground;
        game.Logic.ChangeBackground(new() { UniqueId = 99, name = "Gone", resourceName = "nothing" });
        // Time and a resize both give occasion to load the table again; one error in the log shows
        // that it was tried just once.
        game.Program.Play(1).Resize(700, 420).Play(1.5f);
        Assert.Single(game.Program.Log.Errors);
        Assert.Same(before, game.Logic.playfield.background.bgDefinition);
    }

    [Fact]
    public void What_a_table_leaves_free_while_the_window_is_resized_has_its_colour()
    {
        using var game = new PicturedGame();
        game.Logic.ChangeBackground(game.Logic.playCustomizationOptions.GetDarkModeBackgroundDefinition());
        game.Program.Play(1);
        (byte r, byte g, byte b) = ColorAt(game.TakePicture(), new(-315, 0));
        Color free = game.Logic.playfield.gameCamera.Background!.Value;
        // Bytes are divided by 255 to match the colour's range of 0 to 1; the distance of 0.03
        // allows nearly 8 steps out of 255.
        Assert.InRange(Vector3.Distance(new(free.R, free.G, free.B), new Vector3(r, g, b) / 255), 0, 0.03f);
    }

    [Fact]
    public void In_dark_mode_a_dimmed_card_can_be_read()
    {
        using var game = new PicturedGame(1600, 1000);
        game.Manager.SetDarkModeOption(true);
        game.Logic.ChangeToDarkLook();
        game.Manager.gameSettings.numSuitsOptionDesired = 2;
        game.Logic.DealNewRandomGameWithSeed(8);
        game.Program.Play(4);
        game.Logic.PerformMiniDeal();
        game.Program.Play(2);
        // The row just dealt covers cards, and a dimmed one is known by a vertex colour other than
        // white.
        KDRCard dimmed = game.Logic.playfield.deck.myCards.First(card => card.suit == KDRCard.Suit.Hearts && card.GetLeftVertexColor() != Color.White);
        Rect area = dimmed.GetHitRect();
        Assert.True(ContrastAlong(game, area.Left + 5, area.Right - 5, area.Top - area.Height * 0.12f) >= 4.5);
    }

    [Fact]
    public void On_the_lightest_table_the_number_of_a_deal_can_be_read()
    {
        using var game = new PicturedGame(1600, 1000);
        game.Logic.ChangeBackground(game.Logic.playCustomizationOptions.backgrounds.First(table => table.name == "Winter"));
        game.Logic.DealNumberedGame(12);
        Rect number = game.Program.Play(3).FindShown("Deal 12")!.ScreenBox;
        // ScreenBox counts from the window's lower left corner and ColorAt from the centre, hence
        // minus half of 1600 and of 1000.
        Assert.True(ContrastAlong(game, number.Left - 800, number.Right - 800, number.Centre.Y - 500) >= 4.5);
    }

    [Fact]
    public void The_players_own_photos_lie_on_the_table()
    {
        MemoryFiles files = PicturedGame.NewFiles();
        using var game = new PicturedGame(files: files);
        KDRCustomizationOptions options = game.Logic.playCustomizationOptions;
        Assert.Equal(0, options.GetBackgroundForIdOrDefault(KDRCustomBackgroundDefinition.CUSTOM_BACKGROUND_ID).UniqueId); // none yet

        (byte R, byte G, byte B) red = (200, 0, 0), blue = (0, 0, 200), green = (0, 200, 0), white = (200, 200, 200);
        files.Write(KDRCustomCardBackDefinition.CUSTOM_CARD_BACK_FILE_NAME, Photo(102, 152, above: red, below: blue));
        files.Write(KDRCustomBackgroundDefinition.GetLandscapeName(), Photo(64, 40, above: green, below: white));
        // All blue, so a portrait photo shown in this wide window by mistake would not pass for
        // the landscape one.
        files.Write(KDRCustomBackgroundDefinition.GetPortraitName(), Photo(40, 64, above: blue, below: blue));
        game.Logic.ChangeBackground(options.GetBackgroundForIdOrDefault(KDRCustomBackgroundDefinition.CUSTOM_BACKGROUND_ID));
        game.Logic.ChangeCardVisuals(game.Logic.currentCardFace, options.GetCardBackForIdOrDefault(KDRCustomCardBackDefinition.CUSTOM_CARD_BACK_ID));
        game.Program.Play(1);

        Texture screen = game.TakePicture();
        Rect back = game.Logic.stock.GetTopCard()!.GetHitRect();
        Assert.Equal(red, ColorAt(screen, back.Centre + new Vector2(0, back.Height / 4)));
        Assert.Equal(blue, ColorAt(screen, back.Centre - new Vector2(0, back.Height / 4)));
        Assert.Equal((0, 150, 0), ColorAt(screen, new(0, 20))); // a little darker, for the white texts on it
        Assert.Equal((150, 150, 150), ColorAt(screen, new(0, -20)));
    }

    [Fact]
    public void The_toolbar_keeps_the_tone_of_the_table_while_cards_are_dealt_behind_it()
    {
        using var game = new PicturedGame();
        game.Logic.ChangeBackground(game.Logic.playCustomizationOptions.GetBackgroundForIdOrDefault(2));
        game.Program.Play(1);
        (byte R, byte G, byte B) before = ColorOfToolbar();
        game.Logic.DealNewRandomGameWithSeed(9);
        game.Program.Play(0.3f);
        Assert.Equal(KDRGameLogic.State.Dealing, game.Logic.gameState);
        (byte R, byte G, byte B) now = ColorOfToolbar();
        // Subtracting bytes gives whole numbers that may be negative, so each channel may drift by
        // 6 either way.
        Assert.All([now.R - before.R, now.G - before.G, now.B - before.B], difference => Assert.InRange(difference, -6, 6));

        (byte, byte, byte) ColorOfToolbar()
        {
            Rect bar = KDRUIManager.instance!.toolBar.currentlyDisplayedElement.toolbarContainerRect.ScreenBox;
            return ColorAt(game.TakePicture(), new Vector2(bar.Left + 6, bar.Centre.Y) - game.Program.Window.Size / 2);
        }
    }

    /// <summary>
    /// Gives a PNG of two flat halves. The first half of the pixels takes the lower colour because
    /// rows start at the bottom: at 102 by 152 those are pixels 0 to 7751.
    /// </summary>
    private static byte[] Photo(int width, int height, (byte R, byte G, byte B) above, (byte R, byte G, byte B) below)
    {
        byte[] pixels = new byte[width * height * 4];
        for (int i = 0; i < width * height; i++)
        {
            (byte r, byte g, byte b) = i < width * height / 2 ? below : above;
            (pixels[i * 4], pixels[i * 4 + 1], pixels[i * 4 + 2], pixels[i * 4 + 3]) = (r, g, b, 255);
        }
        return PictureFile.ToPng(width, height, pixels);
    }

    /// <summary>Between the lightest and the darkest point of a line on the screen.</summary>
    private static double ContrastAlong(PicturedGame game, float left, float right, float y)
    {
        Texture screen = game.TakePicture();
        double[] line = [.. Enumerable.Range(0, (int)(right - left)).Select(x => Luminance(ColorAt(screen, new(left + x, y))))];
        // This is the contrast ratio of the WCAG: white on black comes to about 20.7 here, and the
        // tests demand 4.5 for text.
        return (line.Max() + 0.05) / (line.Min() + 0.05);

        static double Luminance((byte R, byte G, byte B) color) => 0.2126 * Linear(color.R) + 0.7152 * Linear(color.G) + 0.0722 * Linear(color.B);
        // The sRGB curve turns a stored byte back into linear light, because the weights of the
        // luminance apply to light and not to stored values.
        static double Linear(byte value) => Math.Pow((value / 255.0 + 0.055) / 1.055, 2.4);
    }

    /// <summary>
    /// Reads the colour at a place counted from the centre, x to the right and y upwards. On a
    /// screen of 640 by 400, (0, 0) is row 200 and column 320, which gives (200 * 640 + 320) * 4 =
    /// 513280. Fractions are cut off towards zero. The place must lie on the screen, since an x
    /// beyond the edge would read from a neighbouring row.
    /// </summary>
    private static (byte R, byte G, byte B) ColorAt(Texture screen, Vector2 place)
    {
        int at = ((screen.Height / 2 + (int)place.Y) * screen.Width + screen.Width / 2 + (int)place.X) * 4;
        return (screen.Pixels![at], screen.Pixels[at + 1], screen.Pixels[at + 2]);
    }

    [Fact]
    public void Another_look_fades_in_over_the_old_one()
    {
        using var game = new PicturedGame();
        KDRCustomizationOptions options = game.Logic.playCustomizationOptions;
        KDRCard card = game.Logic.tableaus[3].GetTopCard()!;

        game.Logic.ChangeBackground(options.GetDarkModeBackgroundDefinition());
        game.Logic.ChangeCardVisuals(options.GetDarkModeCardFaceDefinition(), options.GetDarkModeCardBackDefinition());
        // Right after the change the old look must still be there in full.
        int last = game.DifferenceFromDrawing(card, "cards/large/classic");
        Assert.InRange(last, 0, 2);
        for (int frame = 0; frame < 50; frame++)
        {
            game.Program.RunFrame();
            int now = game.DifferenceFromDrawing(card, "cards/large/classic");
            // The difference from the old drawing may only grow, and by no more than 25 in a
            // frame: no flicker back and no jump.
            Assert.InRange(now, last, last + 25);
            last = now;
        }
        game.Program.Play(0.3f);
        Assert.InRange(game.DifferenceFromDrawing(card, "cards/large/night"), 0, 2);
    }
}
