/*
 * Runs the game on an offscreen display with a deal on the table, so that tests can compare
 * rendered pixels with the card drawings. The constructor builds the scene, runs the frame that
 * initializes it, deals if no game is in progress and lets time pass. Preparing and saving run as
 * tasks, which tests wait for through the Finish methods.
 */
using Engine.Desktop;
using Engine.Drawing.Art;
using Engine.Files;
using Game.Tests.Spider;

namespace Game.Tests.CardGame;

/// <summary>The game with a display, after a deal.</summary>
internal sealed class PicturedGame : IDisposable
{
    private static readonly string ProgramFolder = AppContext.BaseDirectory;

    public PicturedGame(int width = 640, int height = 400, IFiles? files = null)
    {
        Program = new(width, height, files ?? NewFiles(), display: new OffscreenGraphics());
        Manager = GameScene.Build(Program.Stage);
        Program.RunFrame();
        Assert.True(Manager.isInitialized, string.Join("\n", Program.Log.Errors));
        Manager.KnowTheGame();
        // A game already in progress is kept; otherwise seed 8 gives the same deal in each run.
        if (!Logic.IsGameInProgress()) Logic.DealNewRandomGameWithSeed(8);
        Program.Play(2.5f);
    }

    public HeadlessGame Program { get; }

    public SpiderGameManager Manager { get; }

    public SpiderGameLogic Logic => Manager.gameLogic;

    public KDRCardLoader Loader => Logic.playfield.cardLoader;

    public static MemoryFiles NewFiles() => new(new DiskFiles(Path.Combine(ProgramFolder, "content"), ProgramFolder));

    public void FinishSaving() => Loader.loaderLogic.LastSave.Wait();

    public void FinishPreparing() => Loader.loaderLogic.Preparation.Wait();

    public Texture TakePicture() => Program.Stage.Painter.TakePicture();

    /// <summary>The largest difference of a colour between a card on the screen and its drawing, from 0 to 255.</summary>
    public int DifferenceFromDrawing(KDRCard card, string folder)
    {
        Rect area = card.GetHitRect();
        int width = (int)MathF.Round(area.Width), height = (int)MathF.Round(area.Height);
        string name = KDRCardFaceDefinition.FormatCardFaceName(card.suit, card.rank);
        Assert.True(VectorArt.TryRead(Program.Files.ReadContent($"art/{folder}/{name}.svg")!, out VectorArt? art));
        byte[] drawing = art.Draw(width, height).Pixels;

        Texture screen = TakePicture();
        // Card positions count from the middle of the screen, pixels from its edge: on a screen
        // 640 wide, a card 50 wide centred at 0 starts at 320 - 25 = 295.
        int left = screen.Width / 2 + (int)MathF.Round(area.Centre.X - width / 2f);
        int bottom = screen.Height / 2 + (int)MathF.Round(area.Centre.Y - height / 2f);
        int largest = 0;
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                int from = (y * width + x) * 4, at = ((bottom + y) * screen.Width + left + x) * 4;
                if (drawing[from + 3] < 255) continue; // the table shines through
                for (int i = 0; i < 3; i++) largest = Math.Max(largest, Math.Abs(drawing[from + i] - screen.Pixels![at + i]));
            }
        return largest;
    }

    public void Dispose()
    {
        // Waits first, so that no save is still running when the program it belongs to is
        // disposed.
        FinishSaving();
        Program.Dispose();
    }
}
