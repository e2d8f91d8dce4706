/*
 * Follows a player's photo from the file on disk through choosing, framing and saving to the table
 * or card back, and checks the messages when a step fails. Choose writes the bytes to a temporary
 * file, queues its path as the answer of the file dialog and clicks through the picker; Answer
 * clicks a button and waits for background work; Read decodes what the game stored in its
 * in-memory files. Most test pictures are blue with one red quarter, so a turn or a zoom can be
 * read off single pixels. A few tests call the reading and framing code directly, without the
 * screens.
 */
using System.Buffers.Binary;
using System.Diagnostics;
using Engine.Desktop;
using Engine.Drawing.Art;
using Engine.Files;
using Game.Customize;
using Game.Tests.Spider;
using Game.UI;
using static Game.Customize.KDRCustomizePickerController;

namespace Game.Tests.Customize;

public sealed class PhotoTests : IDisposable
{
    private const string Unreadable = "This file can't be opened as a picture. It may be damaged or too large. Please choose another one.";
    private const string NotSaved = "The picture couldn't be saved. Is the disk full?";

    /// <summary>
    /// A real file, because photos are read from disk by path, while the game's own files are kept
    /// in memory. GetTempFileName already creates it, so Dispose has to delete it in tests that
    /// never write to it, too.
    /// </summary>
    private readonly string file = Path.GetTempFileName();
    private readonly TableGame game = new TableGame().Deal();

    private static KDRUIManager UI => KDRUIManager.instance!;

    private MemoryFiles Files => (MemoryFiles)game.Program.Files;

    /// <summary>
    /// The test with the damaged photo disposes of the game itself, so the game has to bear a
    /// second Dispose here.
    /// </summary>
    public void Dispose()
    {
        game.Dispose();
        File.Delete(file);
    }

    [Theory]
    [InlineData(4000, 3000, 2048, 2732, 1.78f, 1)]
    [InlineData(4000, 3000, 256, 256, 1.33f, 1)]
    [InlineData(9000, 1000, 2732, 2048, 6.75f, 1)]
    [InlineData(1000, 9000, 2048, 2732, 1, 6.75f)]
    public void The_best_fit_leaves_no_band_empty(int width, int height, int displayWidth, int displayHeight, float x, float y)
    {
        // The scale is the photo's size relative to the display, with the tighter side at 1 and
        // the other reaching beyond it. For 4000 by 3000 on 2048 by 2732 that is (4000 / 3000) /
        // (2048 / 2732) = 1.78 across.
        Vector2 scale = KDRImagePickerHandler.GetBestFitCropTransformation(new(displayWidth, displayHeight), new(width, height)).scale;
        Assert.Equal(x, scale.X, 0.01f);
        Assert.Equal(y, scale.Y, 0.01f);
    }

    [Fact]
    public void Turning_and_zooming_never_distort_and_stay_within_their_limits()
    {
        Vector2 frame = new(2048, 2732), card = new(600, 893);
        KDRImagePickerCropTransformation fit = KDRImagePickerHandler.GetBestFitCropTransformation(frame, new(4000, 3000));
        var framing = new PhotoFraming(frame, fit, fit);
        for (int turn = 0; turn < 4; turn++)
        {
            // Each round goes on from the framing the last one left. The zoom of 100 or -100 is
            // far out of range, so it must stop at 2.5 times or 0.01 times the best fit.
            framing = framing.Rotate().Scale(turn % 2 == 0 ? 100 : -100).Pan(new(0.1f, 0));
            float longSide = Side(framing.Working, frame, Vector2.UnitX);
            // The best fit makes the photo 2732 high and so 2732 * 4 / 3 = 3643 long; the two
            // limits turn that into 9107 and 36.4 pixels.
            Assert.Equal(2732 * 4 / 3f * (turn % 2 == 0 ? 2.5f : 0.01f), longSide, 0.1f);
            Assert.Equal(longSide * 3 / 4, Side(framing.Working, frame, Vector2.UnitY), 0.1f);
            // The card has other proportions than the frame, yet the photo must keep its size in
            // pixels when the same framing is applied to it.
            Assert.Equal(longSide, Side(framing.Within(card), card, Vector2.UnitX), 0.1f);
        }

        // Sends one side of the photo through the matrix and converts it from fractions of the
        // frame to pixels. TransformNormal leaves out the shift, and a length doesn't depend on
        // the angle, so neither Pan nor Rotate may change the result.
        static float Side(KDRImagePickerCropTransformation crop, Vector2 size, Vector2 side) => (Vector2.TransformNormal(side, crop.ToMatrix()) * size).Length();
    }

    [Fact]
    public void A_photo_lies_on_the_table_as_it_was_turned_and_the_original_stays()
    {
        byte[] original = Png(400, 400);
        Choose(original, CustomizationType.Backgrounds);
        // Only the framing for wide windows is turned, so the upright picture serves as the
        // comparison.
        game.Program.Click("In a wide window").Play(0.2f).Click("Turn").Click("Done").Play(0.2f);
        Answer("Set");

        Assert.IsType<KDRCustomBackgroundDefinition>(game.Logic.currentBackground);
        Assert.False(UI.IsViewDisplayed());
        Picture wide = Read("CustomBackground_ls.jpg"), upright = Read("CustomBackground_por.jpg");
        Assert.Equal((1728, 1080, 1080, 1728), (wide.Width, wide.Height, upright.Width, upright.Height));
        // A y of 0.9 is near the top, as rows run from the bottom. The upright picture keeps its
        // red at the upper left, and in the wide one the turn has brought it to the upper right.
        Assert.Equal((true, false), (IsRed(upright, 0.1f, 0.9f), IsRed(upright, 0.9f, 0.9f)));
        Assert.Equal((false, true), (IsRed(wide, 0.1f, 0.9f), IsRed(wide, 0.9f, 0.9f)));
        Assert.Equal(original, File.ReadAllBytes(file));
        Assert.DoesNotContain(Files.List(""), name => name.Contains("temp"));
    }

    [Theory]
    [InlineData("In a wide window", "CustomBackground_ls.jpg", 200)]
    [InlineData("In an upright window", "CustomBackground_por.jpg", 300)] // they come down beside its narrow frame
    public void Two_fingers_zoom_a_photo_and_move_it_no_further(string frame, string name, int apart)
    {
        Choose(Png(400, 400), CustomizationType.Backgrounds);
        game.Program.Click(frame).Play(0.5f);
        Vector2 middle = game.Program.Stage.WindowSize / 2;
        Touch(InputKind.PointerDown, 0, -apart);
        Touch(InputKind.PointerDown, 1, apart);
        // With 200 the fingers go to 200, 150 and 100 pixels from the middle, which halves their
        // distance; with 300 they end at 200, two thirds of it. The first step moves nothing.
        for (int place = apart; place > apart - 150; place -= 50)
        {
            Touch(InputKind.PointerMove, 0, -place);
            Touch(InputKind.PointerMove, 1, place);
        }
        Touch(InputKind.PointerUp, 1, apart - 100);
        Touch(InputKind.PointerUp, 0, 100 - apart);
        game.Program.Click("Done").Play(0.2f);
        Answer("Set");
        Picture table = Read(name);
        // The smaller photo no longer reaches the first place with its red corner. The other two
        // lie close to either side of the middle, where red and blue meet, and so reveal even a
        // small shift.
        Assert.Equal((false, true, false), (IsRed(table, 0.1f, 0.9f), IsRed(table, 0.48f, 0.52f), IsRed(table, 0.52f, 0.48f)));

        void Touch(InputKind kind, int finger, float place)
        {
            // A frame runs after each event, so the fingers are handled one at a time. Between the
            // two moves of a step their midpoint is 25 pixels off, and this must not add up.
            game.Program.Window.Send(new(kind) { Pointer = finger, IsTouch = true, Position = middle + new Vector2(place, 0) });
            game.Program.RunFrame();
        }
    }

    [Fact]
    public void A_table_keeps_the_proportions_of_its_preview_when_the_window_is_resized_meanwhile()
    {
        Choose(Png(400, 400), CustomizationType.Backgrounds);
        // The window becomes taller than wide between choosing and setting. The saved wide picture
        // must still have 1728 / 1080 = 1.6, not the proportions of the new window.
        game.Program.Resize(900, 1000).Play(1);
        Answer("Set");
        Picture wide = Read("CustomBackground_ls.jpg");
        Assert.Equal((1728, 1080), (wide.Width, wide.Height));
    }

    [Theory]
    [InlineData(CustomizationType.Backgrounds, "Set", "SETTINGS_CUSTOMIZE_BACKGROUND")]
    [InlineData(CustomizationType.CardBack, "Done", "SETTINGS_CUSTOMIZE_CARD_BACK")]
    public void The_row_in_the_settings_shows_the_photo(CustomizationType type, string answer, string rowID)
    {
        Choose(Png(40, 30), type);
        Answer(answer);
        game.Program.Click("Settings").Play(1);
        List<LatePicture> photos = [];
        UI.settingsMenu!.FindAll(photos, withInactive: false);
        // Goes from each picture shown in the settings up to the row that holds it, since the
        // model with the ID belongs to the row. A picture outside a row would end the test with an
        // exception.
        IEnumerable<KDRListViewEntryModelLink> rows = photos.Select(photo => (KDRListViewEntryModelLink)photo.FindAbove<KDRListViewEntryBase>()!.dataModel!);
        Assert.Equal(rowID, Assert.Single(rows, row => Path.HasExtension(row.getPicture!())).ID); // drawings have none
    }

    [Fact]
    public void Escape_gives_up_the_photo_and_its_copy()
    {
        Choose(Png(40, 30), CustomizationType.Backgrounds);
        game.Program.Press(Key.Escape).Play(1);
        Assert.IsType<KDRCustomizePickerController>(UI.GetTopmostUI());
        Assert.Null(Files.Read("picked/temp_raw_image.png"));
    }

    [Theory]
    [InlineData("tiny", 1, 1)]
    [InlineData("panorama", 4096, 41)]
    [InlineData("turned", 30, 60)]
    [InlineData("transparent", 50, 50)]
    public void Odd_photos_become_a_card_back(string kind, int width, int height)
    {
        // The expected sizes are those of the working copy. The panorama is reduced to a width of
        // 4096, which leaves 100 * 0.4096 = 41 rows; the turned photo has its sides swapped by its
        // camera tag.
        Choose(kind switch
        {
            "tiny" => Png(1, 1),
            "panorama" => Png(10_000, 100),
            "turned" => Turned(PictureFile.ToJpeg(60, 30, new byte[60 * 30 * 4])),
            _ => PictureFile.ToPng(50, 50, new byte[50 * 50 * 4]),
        }, CustomizationType.CardBack);
        Picture copy = Read("picked/temp_raw_image.png");
        Assert.Equal((width, height), (copy.Width, copy.Height));
        Answer("Done");
        Assert.IsType<KDRCustomCardBackDefinition>(game.Logic.currentCardBack);
        Picture back = Read("CustomBack.png");
        // Compares the alpha of the first pixel with that of the middle one. The middle must be
        // opaque even for the photo whose pixels are all transparent.
        Assert.Equal((0, 255), (back.Pixels[3], back.Pixels[(back.Height / 2 * back.Width + back.Width / 2) * 4 + 3])); // a round corner; no hole
    }

    [Fact]
    public void A_file_larger_than_any_photo_is_not_read_into_the_memory()
    {
        File.WriteAllBytes(file, Png(4, 4));
        Assert.True(PictureFile.TryReadPhoto(file, 4, out _));
        // One byte more than 512 MiB, while the start remains the valid picture that was read just
        // before. The refusal can therefore only come from the length.
        using (FileStream stream = File.OpenWrite(file)) stream.SetLength((1 << 29) + 1);
        Assert.False(PictureFile.TryReadPhoto(file, 4, out _));
    }

    [Fact]
    public async Task A_pipe_that_nobody_writes_into_is_refused_at_once()
    {
        if (OperatingSystem.IsWindows()) return;
        DirectoryInfo folder = Directory.CreateTempSubdirectory();
        string pipe = Path.Combine(folder.FullName, "pipe"), link = Path.Combine(folder.FullName, "link");
        using (var make = Process.Start("mkfifo", pipe)) await make.WaitForExitAsync();
        File.CreateSymbolicLink(link, pipe);
        // Opening a pipe for reading normally blocks until someone writes. The attempt runs on
        // another thread with a limit of 30 seconds, so that a hang becomes a failure. The link
        // checks that its target is examined, not just the link.
        foreach (string path in (string[])[pipe, link])
            Assert.False(await Task.Run(() => PictureFile.TryReadPhoto(path, 4, out _)).WaitAsync(TimeSpan.FromSeconds(30)));
        folder.Delete(recursive: true);
    }

    [Theory]
    [InlineData("cut off")]
    [InlineData("text")]
    [InlineData("huge")]
    [InlineData("bitmap with its pixels far away")]
    [InlineData("icon that is larger than it says")]
    public void What_is_no_picture_gets_a_message(string kind)
    {
        byte[] jpeg = PictureFile.ToJpeg(400, 400, Pixels(400, 400));
        // In a JPEG the height and width follow five bytes after the start of the FF C0 marker,
        // two bytes each with the high one first. Both become 60,000, which claims 3.6 billion
        // pixels for a small file.
        if (kind == "huge") BinaryPrimitives.WriteUInt32BigEndian(jpeg.AsSpan(jpeg.AsSpan().IndexOf<byte>([0xFF, 0xC0]) + 5), 60_000u << 16 | 60_000);
        // The bitmap states its true length, 14 + 40 + 16 = 70 bytes, but places its pixels beyond
        // 2 GB, an offset that turns negative in a signed 32-bit number. The icon announces 48 by
        // 36, while the bitmap inside it claims a width of 4144 with just 64 bytes behind its
        // header.
        Choose(kind switch
        {
            "cut off" => jpeg[..(jpeg.Length / 2)],
            "text" => [.. "Dear Ada"u8],
            "huge" => jpeg,
            "bitmap with its pixels far away" => [.. "BM"u8, .. Numbers(70, 0, 0x8000_0036), .. BitmapHeader(2, 2), .. new byte[16]],
            _ => [0, 0, 1, 0, 1, 0, 48, 36, 0, 0, 1, 0, 24, 0, .. Numbers(40 + 64, 22), .. BitmapHeader(4144, 2 * 19016), .. new byte[64]],
        }, CustomizationType.Backgrounds);
        Assert.NotNull(game.Program.FindShown(Unreadable));
    }

    [Fact]
    public void Without_a_file_dialog_the_player_is_told_and_a_cancelled_one_says_nothing()
    {
        KDRCustomizePickerController picker = PickerTests.Open(game, CustomizationType.Backgrounds);
        // A queued null is a dialog that the player cancels. The first click uses it up, so the
        // second finds an empty queue, which stands for a system without a dialog.
        game.Program.Stage.Platform.ChosenFiles.Enqueue(null);
        Answer("Your photo");
        Assert.Same(picker, UI.GetTopmostUI());
        Answer("Your photo");
        Assert.NotNull(game.Program.FindShown("This computer has no dialog for choosing a file."));
    }

    [Fact]
    public void A_system_without_a_picker_says_so_and_leaves_no_spinner()
    {
        KDRImagePickerHandler.Logic = new KDRUnsupportedImagePickerLogic();
        PickerTests.Open(game, CustomizationType.CardBack);
        // A file is waiting in the queue, so the message has to come from the picker logic and not
        // from a missing answer of the platform.
        game.Program.Stage.Platform.ChosenFiles.Enqueue(file);
        Answer("Your photo");
        Assert.NotNull(game.Program.FindShown("This computer has no dialog for choosing a file."));
    }

    [Fact]
    public void The_spinner_waits_a_moment_for_the_photo()
    {
        File.WriteAllBytes(file, Png(4000, 3000)); // which takes longer to read than these few frames
        PickerTests.Open(game, CustomizationType.Backgrounds);
        game.Program.Stage.Platform.ChosenFiles.Enqueue(file);
        // Clicks directly, because Answer would wait until the photo is read. The screen must be
        // blocked at once, but the spinner isn't shown yet after 0.05 seconds.
        game.Program.Click("Your photo").Play(0.05f);
        Assert.True(UI.loadingIndicator.BlocksTheScreen);
        Assert.False(UI.IsShowingUI<KDRLoadingIndicator>());
    }

    [Fact]
    public void A_full_disk_leaves_the_earlier_picture_the_picker_and_the_dark_mode()
    {
        Files.Write("CustomBackground_ls.jpg", [1, 2, 3]);
        game.Manager.SetDarkModeOption(true);
        Choose(Png(40, 30), CustomizationType.Backgrounds);
        // Set only after the photo is chosen, because choosing writes a working copy into the same
        // files and would fail earlier than intended.
        Files.Full = true;
        Answer("Set");
        Assert.NotNull(game.Program.FindShown(NotSaved));
        Assert.True(UI.IsShowingUI<KDRCustomizePickerController>() && game.Settings.isDarkModeEnabled);
        Assert.Equal([1, 2, 3], Files.Read("CustomBackground_ls.jpg")!);
        Assert.Equal(0, game.Logic.currentBackground.UniqueId);
    }

    [Theory]
    [InlineData(CustomizationType.Backgrounds)]
    [InlineData(CustomizationType.CardBack)]
    public void A_photo_says_that_it_ends_the_dark_mode(CustomizationType type)
    {
        string note = KDRLocalization.Get(LocKey.KDR.CUSTOMIZE_ENDS_DARK_MODE);
        Choose(Png(40, 30), type);
        Assert.Null(game.Program.FindShown(note));
        // The first Escape closes the preview and the second the picker, so that the second Choose
        // starts from the table again.
        game.Program.Press(Key.Escape).Play(1).Press(Key.Escape).Play(1);
        game.Manager.SetDarkModeOption(true);
        Choose(Png(40, 30), type);
        Assert.NotNull(game.Program.FindShown(note));
    }

    [Fact]
    public void A_photo_that_has_been_damaged_gives_way_to_the_standard_table_and_the_player_is_told()
    {
        Choose(Png(40, 30), CustomizationType.Backgrounds);
        Answer("Set");
        // The next game learns of the custom table from these preferences, so they are saved
        // despite the minimum time between saves.
        game.Manager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
        // Keeps the first 400 bytes, so the file exists and begins properly but can't be read to
        // its end.
        Files.Write("CustomBackground_ls.jpg", Files.Read("CustomBackground_ls.jpg")![..400]);
        game.Dispose();

        // Starts a second game on the same files once the first is disposed of, as a restart
        // would. Files still goes through the disposed game here.
        using var next = new TableGame(files: Files, display: new OffscreenGraphics());
        Assert.NotNull(next.Program.Play(1).FindShown("Picture not found"));
        Assert.Equal(0, next.Logic.currentBackground.UniqueId);
        Assert.NotNull(next.Playfield.background.Material);
    }

    private void Choose(byte[] photo, CustomizationType type)
    {
        // The file is written and queued before the click, since the click is what asks for it.
        File.WriteAllBytes(file, photo);
        PickerTests.Open(game, type);
        game.Program.Stage.Platform.ChosenFiles.Enqueue(file);
        Answer("Your photo");
    }

    /// <summary>Clicks, and waits for the other threads.</summary>
    private void Answer(string button)
    {
        // The spinner appears only after a moment. Without the first 0.3 seconds the wait could
        // end before it is shown, while the photo is still being read.
        game.Program.Click(button).Play(0.3f);
        game.Program.WaitUntil(() => !UI.IsShowingUI<KDRLoadingIndicator>());
        game.Program.Play(1);
    }

    private Picture Read(string name) => PictureFile.TryRead(Files.Read(name), out Picture? picture) ? picture : throw new InvalidDataException(name);

    /// <summary>
    /// x and y are fractions from the lower left corner and must stay below 1. The first of the
    /// four bytes is red, and the threshold of 128 leaves room for the losses of JPEG.
    /// </summary>
    private static bool IsRed(Picture picture, float x, float y) => picture.Pixels[((int)(y * picture.Height) * picture.Width + (int)(x * picture.Width)) * 4] > 128;

    private static byte[] Png(int width, int height) => PictureFile.ToPng(width, height, Pixels(width, height));

    /// <summary>How a bitmap of 24 bits a pixel begins, in a file of its own as in an icon.</summary>
    private static byte[] BitmapHeader(uint width, uint height) => Numbers(40, width, height, 24 << 16 | 1, 0, 0, 0, 0, 0, 0);

    /// <summary>
    /// Gives four bytes a number with the lowest first on little-endian machines, as bitmaps and
    /// icons need them: 70 becomes 70, 0, 0, 0.
    /// </summary>
    private static byte[] Numbers(params uint[] numbers) => [.. numbers.SelectMany(BitConverter.GetBytes)];

    /// <summary>Blue, with a red upper left quarter.</summary>
    private static byte[] Pixels(int width, int height)
    {
        byte[] pixels = new byte[width * height * 4];
        // Rows run from the bottom, so the upper half has the higher indices: at 4 by 4, pixel 8
        // is red and pixel 10 blue. A single pixel is blue, because 0 < 1 / 2 is false in whole
        // numbers.
        for (int i = 0; i < width * height; i++)
            pixels[i * 4 + 3] = pixels[i * 4 + (i % width < width / 2 && i / width >= height / 2 ? 0 : 2)] = 255;
        return pixels;
    }

    /// <summary>With the tag of a camera that was held upright.</summary>
    private static byte[] Turned(byte[] jpeg) =>
        [.. jpeg[..2], 0xFF, 0xE1, 0, 34, .. "Exif\0\0MM\0*"u8, 0, 0, 0, 8, 0, 1, 1, 0x12, 0, 3, 0, 0, 0, 1, 0, 6, 0, 0, 0, 0, 0, 0, .. jpeg[2..]];
}
