/*
 * Tests the card atlas that is kept in the data folder as a picture and a list and read again at
 * the next start. The tests damage, replace or block these files before a start and then look at
 * the pixels on the screen, which show whether the kept picture or fresh drawings were used. One
 * set of MemoryFiles, passed from game to game, plays the disk.
 */
using System.Text;
using Engine.Files;

namespace Game.Tests.CardGame;

// The cards' pictures that wait in the data folder for the next start.
public partial class CardPictureTests
{
    private const string Picture = "CardAtlasLandscape.png", List = "CardAtlasLandscape.dat";

    [Fact]
    public void The_next_start_shows_what_was_kept_unless_it_is_damaged_or_made_for_something_else()
    {
        MemoryFiles files = PicturedGame.NewFiles();
        new PicturedGame(files: files).Dispose();
        byte[] list = files.Read(List)!, picture = files.Read(Picture)!;

        // a black picture tells whether the file or the drawings are shown
        var black = new Texture(1, 1);
        Assert.True(black.Load(picture));
        // Clears red, green and blue and leaves each fourth byte, the alpha, so the cards keep
        // their shape.
        for (int i = 0; i < black.Pixels!.Length; i++) if (i % 4 < 3) black.Pixels[i] = 0;
        Assert.True(ShowsKept(list, black.EncodePng()));

        Assert.False(ShowsKept(list, black.EncodePng()[..^500]));
        Assert.False(ShowsKept(list, null));
        Assert.False(ShowsKept(list, Photo(50, 50, above: default, below: default))); // a whole picture, but not this one
        Assert.False(ShowsKept(list[..^5], black.EncodePng()));
        Assert.False(ShowsKept(null, black.EncodePng()));
        Assert.False(ShowsKept(With(list, "0.0.0", "0.0.1"), black.EncodePng()));
        Assert.False(ShowsKept(With(list, "shadow", "ground"), black.EncodePng())); // the program has other pictures now

        // Starts a game on the given two files, null meaning that a file is absent, and says
        // whether black cards appeared. When they did not, both files must again hold the bytes of
        // the first start, so a rejected pair also has to be replaced.
        bool ShowsKept(byte[]? keptList, byte[]? keptPicture)
        {
            Put(List, keptList);
            Put(Picture, keptPicture);
            using var game = new PicturedGame(files: files);
            bool isBlack = game.DifferenceFromDrawing(game.Logic.tableaus[3].GetTopCard()!, "cards/large/classic") > 200;
            game.FinishSaving();
            if (!isBlack) Assert.True(files.Read(List)!.SequenceEqual(list) && files.Read(Picture)!.SequenceEqual(picture));
            return isBlack;
        }

        void Put(string name, byte[]? bytes)
        {
            if (bytes is null) files.Delete(name);
            else files.Write(name, bytes);
        }
    }

    [Fact]
    public void A_new_photo_on_the_back_is_shown_at_the_next_start_in_the_other_orientation_too()
    {
        MemoryFiles files = PicturedGame.NewFiles();
        (byte R, byte G, byte B) red = (200, 0, 0), blue = (0, 0, 200);
        ChoosePhoto(400, 640, red);
        ChoosePhoto(640, 400, blue);
        // Red was chosen in an upright window and blue later in a wide one, so blue here shows
        // that the older upright atlas was not used again.
        using var upright = new PicturedGame(400, 640, files);
        Assert.Equal(blue, ColorAt(upright.TakePicture(), upright.Logic.stock.GetTopCard()!.GetHitRect().Centre));

        void ChoosePhoto(int width, int height, (byte, byte, byte) color)
        {
            using var game = new PicturedGame(width, height, files);
            files.Write(KDRCustomCardBackDefinition.GetCustomCardBackFilePath(), Photo(102, 152, color, color));
            game.Logic.ChangeCardVisuals(game.Logic.currentCardFace, game.Logic.playCustomizationOptions.GetCustomCardBack(), forceReload: true);
            game.Program.Play(1);
            game.Manager.SavePreferences(true);
        }
    }

    [Fact]
    public void Without_room_on_the_disk_the_cards_are_drawn_and_the_game_goes_on()
    {
        MemoryFiles files = PicturedGame.NewFiles();
        // Set before the start, so the first attempt to keep the atlas already fails; the log then
        // has to name the picture.
        files.Full = true;
        using var game = new PicturedGame(files: files);
        game.FinishSaving();
        Assert.InRange(game.DifferenceFromDrawing(game.Logic.tableaus[3].GetTopCard()!, "cards/large/classic"), 0, 2);
        Assert.Contains(game.Program.Log.Lines, line => line.Text.Contains(Picture));
    }

    /// <summary>
    /// Latin1 maps each byte to one character and back, so binary parts survive the replacement.
    /// Words of equal length, as used here, keep the file's length.
    /// </summary>
    private static byte[] With(byte[] file, string part, string other) =>
        Encoding.Latin1.GetBytes(Encoding.Latin1.GetString(file).Replace(part, other, StringComparison.Ordinal));
}
