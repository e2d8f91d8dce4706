/*
 * Checks that the card atlas for the window's other orientation is drawn ahead of time, saved, and
 * read back when the window turns. The picture tests run a PicturedGame over in-memory files, use
 * Rest to let drawing and saving finish, and then look at which atlas files exist.
 * DifferenceAfterResize tells from the pixels whether a card matches its drawing. The test of
 * predicted card sizes needs no display and compares numbers only.
 */
using System.Text;
using Engine.Files;
using Game.Tests.Spider;
using static Game.UI.KDRLayout;

namespace Game.Tests.CardGame;

public class TurnedWindowTests
{
    private const string Portrait = "CardAtlasPortrait.png", Landscape = "CardAtlasLandscape.png", Shared = "CardAtlas.png";
    private const string Drawings = "cards/large/classic";

    /// <summary>
    /// Shared by the games of one test, so a second game finds what the first one saved.
    /// </summary>
    private readonly MemoryFiles files = PicturedGame.NewFiles();

    private IEnumerable<string> Atlases => new[] { Portrait, Landscape, Shared }.Where(files.Exists);

    [Theory]
    [InlineData(1280, 800, false)]
    [InlineData(1281, 801, true)]
    [InlineData(401, 642, false)]
    [InlineData(3440, 1440, false)]
    [InlineData(1080, 2340, true)]
    [InlineData(900, 900, false)]
    public void The_table_knows_how_large_its_cards_will_be_when_the_window_has_turned(int width, int height, bool isSpiderette)
    {
        using var game = new HeadlessGame(width, height, PlayedGame.NewFiles());
        SpiderPlayfield table = GameScene.Build(game.Stage).gameLogic.playfield;
        game.RunFrame();
        table.ChangeLayout(SpiderRules.GetLayoutId(isSpiderette));
        Rect seen = table.GetCameraRect();
        Vector2 now = Ask(width, height), turned = Ask(height, width);
        // Asking about either orientation must leave the camera as it was.
        Assert.Equal((Vector2.Round(table.GetCurrentCardRect().Size), seen), (now, table.GetCameraRect()));
        Assert.Equal(now.X, now.Y * table.GetCardWidthHeightRatio(), 0.5f);

        game.Resize(height, width);
        Assert.Equal(Vector2.Round(table.GetCurrentCardRect().Size), turned);

        // A square window counts as landscape, both as it is and turned.
        Vector2 Ask(int across, int up) =>
            Vector2.Round(table.GetCardSizePixelsForOrientation(across < up ? LayoutOrientations.Portrait : LayoutOrientations.Landscape));
    }

    [Fact]
    public void The_other_orientation_is_drawn_in_advance_and_read_when_the_window_turns()
    {
        using var game = new PicturedGame(640, 400, files);
        game.FinishSaving();
        Assert.Equal([Landscape], Atlases); // not during the start
        Rest(game);
        Assert.Equal([Portrait, Landscape], Atlases);

        // a black picture tells whether the file or the drawings are shown
        byte[] prepared = files.Read(Portrait)!;
        var black = new Texture(1, 1);
        Assert.True(black.Load(prepared));
        // A pixel has four bytes; the fourth, its opacity, is left alone.
        for (int i = 0; i < black.Pixels!.Length; i++) if (i % 4 < 3) black.Pixels[i] = 0;
        files.Write(Portrait, black.EncodePng());
        // Black cards prove that the turned window read the file. The landscape file is untouched,
        // so turning back gives the right picture again.
        Assert.InRange(DifferenceAfterResize(game, 400, 640), 200, 255);
        Assert.InRange(DifferenceAfterResize(game, 640, 400), 0, 2);

        files.Write(Portrait, prepared);
        Assert.InRange(DifferenceAfterResize(game, 400, 640), 0, 2);
        // Cut off after 500 bytes, the picture cannot be decoded, so correct cards must come from
        // the drawings.
        files.Write(Landscape, prepared.AsSpan(0, 500));
        Assert.InRange(DifferenceAfterResize(game, 640, 400), 0, 2);
    }

    [Fact]
    public void Nothing_is_drawn_while_the_window_is_dragged_and_nothing_twice_when_it_rests()
    {
        using var game = new PicturedGame(640, 400, files);
        int shown = 0;
        game.Loader.onCardAtlasChanged.Subscribe(() => shown++);
        // Goes from 640x400 to 360x640 in 20 steps, 3.6 seconds in all, with no pause long enough
        // to start a drawing.
        for (int step = 1; step <= 20; step++)
        {
            game.Program.Window.Resize(640 - 14 * step, 400 + 12 * step);
            game.Program.Play(0.18f); // just long enough for the table to follow
            Assert.Equal(game.Program.Window.Size, game.Logic.playfield.GetCameraRect().Size);
        }
        game.FinishSaving();
        Assert.Equal(0, shown);
        Assert.Equal([Landscape], Atlases);

        Rest(game);
        Assert.Equal(1, shown);
        Task saved = game.Loader.loaderLogic.LastSave;
        Rest(game);
        // The window rested at 360x640, so the atlas for 640x360 is already prepared and turning
        // must not start another save.
        Assert.InRange(DifferenceAfterResize(game, 640, 360), 0, 2);
        Rest(game);
        Assert.Same(saved, game.Loader.loaderLogic.LastSave);
    }

    [Fact]
    public void What_was_being_prepared_for_the_old_look_is_never_kept()
    {
        using var game = new PicturedGame(640, 400, files);
        // Preparation holds the completed task until work begins; the limit of 300 frames keeps
        // the loop from running for ever.
        for (int frame = 0; frame < 300 && game.Loader.loaderLogic.Preparation == Task.CompletedTask; frame++) game.Program.RunFrame();
        game.FinishPreparing();
        // The preparation is finished, but no frame has run since. Its result belongs to the old
        // look and must not reach the files.
        game.Logic.ChangeToDarkLook();
        game.Program.Play(1);
        game.FinishSaving();
        Assert.Equal([Landscape], Atlases);

        Rest(game);
        Assert.Contains($"-{game.Logic.currentCardFace.UniqueId}-{game.Logic.currentCardBack.UniqueId}-", ReadList(Portrait));
    }

    [Fact]
    public void Cards_that_are_equally_large_both_ways_have_one_atlas()
    {
        // At 570 by 500 the cards come out equally large in both orientations, so one shared file
        // serves both.
        const int Longer = 570, Shorter = 500;
        using (var game = new PicturedGame(Longer, Shorter, files))
        {
            Rest(game);
            Assert.Equal([Shared], Atlases);
            Vector2 size = Vector2.Round(game.Logic.playfield.GetCurrentCardRect().Size);
            // The list names the card size with one pixel added each way.
            Assert.Contains($"-{size.X + 1}x{size.Y + 1}", ReadList(Shared));

            Texture before = game.Loader.GetRawBackImage()!.Texture;
            Assert.InRange(DifferenceAfterResize(game, Shorter, Longer), 0, 2);
            Assert.Same(before, game.Loader.GetRawBackImage()!.Texture);
        }

        using var next = new PicturedGame(Shorter, Longer, files);
        Assert.Same(Task.CompletedTask, next.Loader.loaderLogic.LastSave); // it was read
        next.Loader.loaderLogic.DeleteAllSaveFiles();
        next.FinishSaving();
        Assert.Empty(Atlases);
    }

    private static void Rest(PicturedGame game)
    {
        game.Program.Play(4.5f); // a drawing may take a second of it
        game.FinishPreparing();
        // This frame lets the game act on the finished preparation, so that a save it starts is
        // covered by the next wait.
        game.Program.RunFrame();
        game.FinishSaving();
    }

    private static int DifferenceAfterResize(PicturedGame game, int width, int height)
    {
        game.Program.Resize(width, height).Play(1.5f);
        return game.DifferenceFromDrawing(game.Logic.tableaus[3].GetTopCard()!, Drawings);
    }

    /// <summary>
    /// Latin-1 turns each byte into one character, so text can be found even among bytes that are
    /// not text.
    /// </summary>
    private string ReadList(string atlas) => Encoding.Latin1.GetString(files.Read(Path.ChangeExtension(atlas, ".dat"))!);
}
