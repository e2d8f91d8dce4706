/*
 * Checks the choice of tables, card faces and card backs: their ids and drawings, the fallback
 * when a choice is gone, sizes and proportions, the dark mode, the player's photos and downloaded
 * tables. Definitions come from SpiderCustomizationOptions or are made by hand. Tests that span
 * several starts share one set of files; the helper Play builds the game over them, hands the test
 * its manager and options, and saves at the end. Chosen reads the ids in use as table, face and
 * back. The dark look is 9, 5, 8 and a new player's is 0, 1, 0.
 */
using Engine.Drawing.Art;
using Engine.Files;
using Engine.Widgets;
using Game.Tests.Spider;
using Game.UI;
using static Game.CardGame.KDRBackgroundDefinition;
using static Game.Customize.KDRCustomizePreviewController;

namespace Game.Tests.CardGame;

public class CustomizationTests
{
    [Fact]
    public void All_choices_have_ids_of_their_own_and_drawings_that_can_be_read()
    {
        using var game = new HeadlessGame();
        var options = new SpiderCustomizationOptions();
        Assert.Distinct(options.runTimeCardFaces.Select(face => face.UniqueId));
        Assert.Distinct(options.runTimeCardBacks.Select(back => back.UniqueId));
        Assert.Distinct(options.runTimeBackgrounds.Select(table => table.UniqueId));

        // A set, because the same path can come from several definitions and sizes.
        var drawings = new HashSet<string>();
        // One size on each side of the width at which large print begins, so that both sets of
        // drawings are looked for.
        foreach (Vector2 size in new Vector2[] { new(50, 74), new(200, 298) })
            foreach (KDRCardDefinition cards in (KDRCardDefinition[])[.. options.runTimeCardFaces, .. options.runTimeCardBacks[..^1]])
                drawings.UnionWith(cards.GetResourceFileNames().Select(name => cards.GetPath(name, size)));
        // The last table is the player's own photo, which has no drawing in the library, so ..^1
        // leaves it out.
        drawings.UnionWith(options.runTimeBackgrounds[..^1].Select(table => table.GetPath()));
        foreach (KDRCardFaceDefinition face in options.runTimeCardFaces)
            drawings.UnionWith(face.GetCustomizationUIAssetNames(KDRLayout.LayoutOrientations.Portrait));
        foreach (KDRResourceDefinition other in (KDRResourceDefinition[])[.. options.cardspotBackgrounds, .. options.cardShadows])
            drawings.UnionWith(other.GetCustomizationUIAssetNames(KDRLayout.LayoutOrientations.Portrait));
        Assert.All(drawings, path => Assert.NotNull(game.Stage.Shared<ArtLibrary>().Find(path)));
    }

    [Theory]
    [InlineData(69, "cards/large/classic/s1")]
    [InlineData(71, "cards/classic/s1")]
    [InlineData(230, "cards/classic/s1")]
    public void Small_cards_have_large_print(float width, string expected)
    {
        using var game = new HeadlessGame();
        KDRCardFaceDefinition classic = new SpiderCustomizationOptions().GetCardFaceForId(1)!;
        // The limit lies between the widths 69 and 71: below it the path goes through the folder
        // with large print. The height just follows from the proportions of a card.
        Assert.Equal(expected, classic.GetPath("s1", new(width, width * 1.49f)));
    }

    [Theory]
    [InlineData(1, "cards/classic/s13")]
    [InlineData(4, "cards/four/s13")]
    [InlineData(1002, "cards/petal/s13")]
    public void Cards_on_panels_keep_their_faces_in_small_windows(int face, string expected)
    {
        // In a window this narrow the cards on the table may be small, but the picture on a panel
        // is 200 wide and must not take the large print.
        using var game = new TableGame(450, 800);
        game.Logic.ChangeCardVisuals(game.Logic.playCustomizationOptions.GetCardFaceForId(face)!, game.Logic.currentCardBack);
        // The last child is the icon that carries the face, and its Art is the path that was
        // chosen.
        Assert.Equal(expected, ((Icon)game.Program.Add(new CardPicture("s13", width: 200)).Children[^1]).Art);
    }

    [Theory]
    [InlineData("a*! b* c", 9, "b")] // a default, but not the special one
    [InlineData("a! b c", 9, "b")] // without one the first that isn't special
    [InlineData("a! b!", 9, "a")]
    [InlineData("a* b c", 2, "c")]
    [InlineData("a* b c-", 2, "a")] // what isn't active can't be chosen
    public void A_choice_that_is_gone_falls_back_to_a_default(string choices, int id, string expected)
    {
        using var game = new HeadlessGame();
        // Each word is a definition whose id is its position: * marks a default, ! a special one
        // and - one that isn't active. In "a* b c-" the id 2 belongs to c, but c is inactive, so
        // the default a is taken. In "a! b!" there is neither a default nor an ordinary one, so
        // the first has to do.
        KDRBackgroundDefinition[] definitions = [.. choices.Split(' ').Select((text, i) => new KDRBackgroundDefinition
        {
            UniqueId = i, name = text[..1],
            IsDefault = text.Contains('*'), IsSpecialOption = text.Contains('!'), IsActive = !text.Contains('-'),
        })];
        Assert.Equal(expected, KDRCustomizationOptions.GetDefinitionForIdOrDefault(definitions, id).name);
    }

    [Theory]
    [InlineData(1.5f, BgPortraitCropMode.Center, 0, 0.1667f, 1, 0.6667f)]
    [InlineData(0.5f, BgPortraitCropMode.Center, 0.25f, 0, 0.5f, 1)]
    [InlineData(0.5f, BgPortraitCropMode.Right, 0.5f, 0, 0.5f, 1)]
    public void A_window_shows_the_part_of_the_table_with_its_proportions(
        float aspect, BgPortraitCropMode side, float x, float y, float width, float height)
    {
        var table = new KDRBackgroundDefinition { UniqueId = 0, name = "", horizontalJustification = side };
        // The result is in parts of the whole picture. A window of 150 by 100 shows the full width
        // and 1 / 1.5 = 0.6667 of the height, with (1 - 0.6667) / 2 = 0.1667 left out above. One
        // of 50 by 100 shows half the width, from 0.25 if centred or from 0.5 if kept to the
        // right.
        Rect part = table.GetUVRectForBackground(100 * aspect, 100);
        Assert.Equal((x, y, width, height), (MathF.Round(part.X, 4), MathF.Round(part.Y, 4), MathF.Round(part.Width, 4), MathF.Round(part.Height, 4)));
    }

    [Fact]
    public void The_choice_is_there_at_the_next_start_and_dark_mode_ends_with_a_light_card()
    {
        MemoryFiles files = Spider.PlayedGame.NewFiles();
        Play(files, (manager, options) =>
        {
            Assert.Equal((0, 1, 0), Chosen(manager));
            // The flag and the look are separate, so the test sets both, as a player in the dark
            // mode has them.
            manager.gameSettings.isDarkModeEnabled = true;
            manager.gameLogic.ChangeBackground(options.GetDarkModeBackgroundDefinition());
            manager.gameLogic.ChangeCardVisuals(options.GetDarkModeCardFaceDefinition(), options.GetDarkModeCardBackDefinition());
        });
        Play(files, (manager, options) =>
        {
            Assert.True(manager.gameSettings.isDarkModeEnabled);
            Assert.Equal((9, 5, 8), Chosen(manager));
            Assert.Equal(0, manager.gameLogic.lastSavedBackground.UniqueId); // he only looked at the dark one
            // Light cards on the dark table are enough to end the mode. The next start finds the
            // flag off while table 9 is still in use.
            manager.gameLogic.ChangeCardVisuals(options.GetCardFaceForIdOrDefault(2), options.GetCardBackForIdOrDefault(3));
        });
        Play(files, (manager, _) =>
        {
            Assert.False(manager.gameSettings.isDarkModeEnabled);
            Assert.Equal((9, 2, 3), Chosen(manager));
        });
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void After_the_dark_mode_the_table_is_as_the_player_himself_has_chosen_it(int seed)
    {
        MemoryFiles files = PlayedGame.NewFiles();
        // A fixed seed repeats the same steps, so a failure can be run again.
        var random = new Random(seed);
        int[][] choices = [[0, 4, 9], [1, 2, 5], [0, 3, 8]]; // of tables, faces and backs; the last ones are those of the dark mode
        // The test's own model: own is what the player has picked himself, look is what the table
        // should show now. Both live outside the loop over the starts, so each new run is measured
        // against what the earlier ones left.
        int[] own = [0, 1, 0], look = [0, 1, 0];
        for (int start = 0; start < 3; start++)
        {
            using var game = new TableGame(files: files);
            for (int i = 0; i < 12; i++)
            {
                // Asked of the game at each step and not kept in the model, because choosing a
                // light card can end the mode by itself.
                bool isDark = game.Settings.isDarkModeEnabled;
                if (random.Next(2) == 0)
                {
                    game.Manager.ChooseDarkMode(!isDark);
                    // Leaving the dark mode brings back the player's own three; entering it
                    // changes the look but leaves own alone.
                    look = isDark ? [.. own] : [9, 5, 8];
                }
                else
                {
                    int kind = random.Next(3);
                    // The current look is one of the three ids in its row, so the filter leaves
                    // two and the index 0 or 1 fits. A pick made during the dark mode belongs to
                    // the player's own choices, too.
                    own[kind] = look[kind] = choices[kind].Where(id => id != look[kind]).ElementAt(random.Next(2));
                    KDRUIManager.instance!.ShowCustomizePreviewer(PreviewType.Background, look[0], look[1], look[2]);
                }
                // Both branches lead to the previewer, and "Set" makes its look the real one.
                game.Program.Play(0.5f).Click("Set").Play(1);
                Assert.Equal((look[0], look[1], look[2]), Chosen(game.Manager));
            }
        }
    }

    [Fact]
    public void Dark_mode_ends_on_a_light_table_when_the_players_photos_are_gone()
    {
        MemoryFiles files = Spider.PlayedGame.NewFiles();
        string[] photos = ["CustomBackground_ls.jpg", "CustomBackground_por.jpg", "CustomBack.png"];
        foreach (string photo in photos) files.Write(photo, [1]);
        Play(files, (manager, options) =>
        {
            manager.gameLogic.ChangeLook(options.GetCustomBackground(), options.GetCardFaceForIdOrDefault(2), options.GetCustomCardBack());
            // Has to come before the dark look, as it remembers the current choice as the one to
            // return to.
            manager.gameLogic.CacheCurrentCustomizationOptions();
            manager.gameLogic.ChangeToDarkLook();
            manager.gameSettings.isDarkModeEnabled = true;
        });
        foreach (string photo in photos) files.Delete(photo);
        Play(files, (manager, _) =>
        {
            SpiderGameLogic logic = manager.gameLogic;
            Assert.Equal((9, 5, 8), Chosen(manager));
            // The table and the back were photos that are gone, so both fall back to id 0. The
            // face, 2, still exists and is kept.
            Assert.Equal((0, 2, 0), (logic.lastSavedBackground.UniqueId, logic.lastSavedCardFace.UniqueId, logic.lastSavedCardBack.UniqueId));
        });
    }

    [Fact]
    public void Downloaded_tables_replace_those_with_their_id_or_follow_the_players_own()
    {
        using var game = new HeadlessGame();
        var options = new SpiderCustomizationOptions { backgrounds = [Table(1, "a"), Table(5, "b")] };
        // The list was replaced after the options were made, so the run-time list has to be built
        // again. This also puts the player's own table at its end.
        options.LoadRuntimeDefinitions();
        // Id 5 exists, so x takes the place of b where it stood. Id 99 is new and goes behind the
        // player's own table.
        options.AddDynamicBackgrounds([Table(5, "x"), Table(99, "y")]);
        Assert.Equal(["a", "x", "CustomBackground", "y"], options.runTimeBackgrounds.Select(table => table.name));

        // The run-time definitions are copies: locking one must not reach the list it was made
        // from.
        options.runTimeBackgrounds[0].IsLocked = true;
        Assert.False(options.backgrounds[0].IsLocked);

        static KDRBackgroundDefinition Table(int id, string name) => new() { UniqueId = id, name = name };
    }

    [Theory]
    [InlineData(102, 152, "2x/deck/old_h_12")]
    [InlineData(150, 224, "3x/deck/old_h_12")]
    [InlineData(60, 90, "1x/deck/old_h_12")]
    public void Folders_may_tell_their_size_by_their_names_and_faces_have_a_pattern(float width, float height, string expected)
    {
        using var game = new HeadlessGame();
        // The pattern takes the card's name apart: "h12" gives h for {0} and 12 for {1}. The
        // folders state no size but their names, and the widths 60, 102 and 150 lead to 1x, 2x and
        // 3x.
        var face = new KDRCardFaceDefinition
        {
            UniqueId = 0, name = "", assetBundleName = "deck", resourceName = "old_{0}_{1}", cardList = new("h12"),
            definitions = [new("1x"), new("2x"), new("3x")],
        };
        Assert.Equal(expected, face.GetDefaultAssetName(new(width, height)));
    }

    [Fact]
    public void A_choice_loads_its_drawing_and_a_photo_anew_when_the_window_has_turned()
    {
        using var game = new TableGame();
        Picture drawn = game.Logic.currentCardBack.LoadDefaultAsset().TakeArtwork()!.Draw(Rect.Unit, 40, 60)!;
        Assert.Equal((40, 60), (drawn.Width, drawn.Height));

        var photo = new KDRCustomBackgroundDefinition();
        // A real picture, wider than high, since this one is read and drawn below.
        game.Program.Files.Write(KDRCustomBackgroundDefinition.GetLandscapeName(), new Texture(8, 5).EncodeJpeg());
        Assert.Equal(8, photo.LoadDefaultAsset()!.asset!.Draw(Rect.Unit, 8, 5)!.Width);
        // For a file that isn't there a result still comes back, and only its asset is null.
        Assert.Null(photo.LoadAsset(KDRCustomBackgroundDefinition.GetLandscapeThumbnailName())!.asset);
        Assert.False(photo.ShouldReloadBackground());
        // Makes the window higher than wide. The photo was loaded for the other orientation, so it
        // asks to be loaded again.
        game.Program.Resize(800, 1280);
        Assert.True(photo.ShouldReloadBackground());
    }

    [Fact]
    public void Card_dimensions_are_those_for_the_screen_or_else_the_last_ones()
    {
        KDRCardDimensionsDefinition phone = new(0.6f, 1, 1, new(KDRLayout.LayoutDevices.Phone)), tablet = new(0.7f, 1, 1, new(KDRLayout.LayoutDevices.Tablet));
        Assert.Same(phone, new KDRCardGraphicsDefinition([], [], [], [phone, tablet]).GetCardDimensionsForLayout(phone.targetLayout));
        // Neither entry is for a phone, so the last one is taken; its ratio of 0.5 tells it from
        // the first.
        Assert.Equal(0.5f, new KDRCardGraphicsDefinition([], [], [], [tablet, tablet with { cardWidthHeightRatio = 0.5f }])
            .GetCardDimensionsForLayout(phone.targetLayout).cardWidthHeightRatio);
    }

    [Fact]
    public void A_face_is_found_by_its_name_only_while_it_is_offered()
    {
        using var game = new HeadlessGame();
        var options = new SpiderCustomizationOptions();
        KDRCardFaceDefinition petal = options.GetCardFaceWithName("Petal")!;
        petal.IsActive = false;
        // The search by name passes over what isn't active, while the one by id still finds it.
        Assert.Equal((null, petal), (options.GetCardFaceWithName("Petal"), options.GetCardFaceForId(petal.UniqueId)));
    }

    private static (int Background, int Face, int Back) Chosen(SpiderGameManager manager) => (
        manager.gameLogic.currentBackground.UniqueId,
        manager.gameLogic.currentCardFace.UniqueId,
        manager.gameLogic.currentCardBack.UniqueId);

    private static void Play(MemoryFiles files, Action<SpiderGameManager, KDRCustomizationOptions> play)
    {
        using var game = new HeadlessGame(files: files);
        SpiderGameManager manager = GameScene.Build(game.Stage);
        // The first frame completes the manager's start, so the test sees the choices as they were
        // loaded.
        game.RunFrame();
        play(manager, manager.gameLogic.playCustomizationOptions);
        // Forces the save even if the last one was a moment ago; without it the next Play could
        // miss what the test has changed.
        manager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
    }
}
