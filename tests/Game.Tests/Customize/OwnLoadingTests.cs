/*
 * Checks, by counting pixels in the rendered frame, that preview, picker and table get their
 * pictures from the definition objects themselves. The constructor swaps three painted definitions
 * into the game's options; their overridden load methods return a one-pixel picture in a flat
 * colour taken from a Paint. The tests then open a screen and look for those colours, in most
 * cases once more after a turn of the window. The table's colour depends on the orientation at the
 * moment of loading, so a table that isn't loaded anew after a turn fails the count.
 */
using Engine.Drawing.Art;
using Game.Customize;
using Game.Tests.CardGame;
using Game.UI;
using static Game.Customize.KDRCustomizePickerController;

namespace Game.Tests.Customize;

/// <summary>Table, backs and faces of a theme whose definitions load pictures of their own. The table has another colour in upright
/// windows.</summary>
public sealed class OwnLoadingTests : IDisposable
{
    /// <summary>
    /// FewPixels is a bound both ways: a colour counts as shown from 50 pixels up, and the table's
    /// colour for the other orientation may have 50 at most.
    /// </summary>
    private const int Theme = 1000, FewPixels = 50;

    private static readonly Paint
        TablePaint = new(Color.Hex("#00C0C0"), Color.Hex("#007070")), BackPaint = new(Color.Hex("#C000C0")), FacePaint = new(Color.Hex("#C0C000"));

    private readonly PicturedGame game = new(640, 400);
    private readonly KDRCustomizationOptions options;

    public OwnLoadingTests()
    {
        options = game.Logic.playCustomizationOptions;
        KDRCardLayoutDefinition[] anywhere = [new("")];
        // A shipped definition with the same id is left out first, so that a lookup by 1000 can't
        // find it instead of the painted one.
        options.backgrounds = [.. options.backgrounds.Where(IsOther), new PaintedTable { UniqueId = Theme, name = "Own" }];
        options.cardBacks = [.. options.cardBacks.Where(IsOther), new PaintedBack { UniqueId = Theme, name = "Own", definitions = anywhere }];
        options.cardFaces = [.. options.cardFaces.Where(IsOther), new PaintedFace { UniqueId = Theme, name = "Own", definitions = anywhere }];
        // Comes after the three lists are replaced, so that it works on the painted definitions.
        options.LoadRuntimeDefinitions();

        static bool IsOther(KDRResourceDefinition shipped) => shipped.UniqueId != Theme;
    }

    private static KDRUIManager UI => KDRUIManager.instance!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Preview_and_table_ask_the_definitions_also_after_the_window_has_turned()
    {
        UI.ShowCustomizePreviewer(KDRCustomizePreviewController.PreviewType.SpecialTheme, Theme, Theme, Theme);
        AssertShown(TablePaint, BackPaint, FacePaint);
        Turn();
        AssertShown(TablePaint, BackPaint, FacePaint);

        // The window is upright here, 400 by 640, and the last turn brings back 640 by 400. No
        // view may be left on top, or the count would measure the preview instead of the table.
        game.Program.Click("Set").Play(2);
        Assert.Null(UI.GetTopmostUI());
        AssertShown(TablePaint, BackPaint, FacePaint);
        Turn();
        AssertShown(TablePaint, BackPaint, FacePaint);
    }

    [Theory]
    [InlineData(CustomizationType.Backgrounds)]
    [InlineData(CustomizationType.CardBack)]
    [InlineData(CustomizationType.CardFace)]
    public void The_picker_asks_the_definitions_also_after_the_window_has_turned(CustomizationType type)
    {
        Paint paint = type switch { CustomizationType.CardBack => BackPaint, CustomizationType.CardFace => FacePaint, _ => TablePaint };
        UI.ShowThemesPickerMenu(CustomizationPage.BasicCustomization, type)!.ScrollToItemWithId(Theme);
        AssertShown(paint);
        Turn();
        UI.GetShowingUI<KDRCustomizePickerController>()!.ScrollToItemWithId(Theme);
        AssertShown(paint);
    }

    [Fact]
    public void The_piece_of_table_shows_the_choice_under_the_pointer_and_else_the_present_one()
    {
        KDRCustomizePickerController picker = UI.ShowThemesPickerMenu(CustomizationPage.BasicCustomization, CustomizationType.CardBack)!;
        picker.ScrollToItemWithId(Theme);
        game.Program.Play(1);
        KDRCustomizeItem own = picker.currentlyDisplayedElement.activeViews.Single(cell => cell.Model?.UniqueId == Theme);
        Rect place = own.ScreenBox;
        Assert.Equal(0, OnPiece());
        // ScreenBox measures from the bottom of the window and the pointer from the top: a centre
        // at y 150 is pointed at with 400 - 150 = 250.
        game.Program.Move(place.Centre.X, 400 - place.Centre.Y);
        Assert.InRange(OnPiece(), FewPixels, int.MaxValue);
        game.Program.Move(320, 5);
        Assert.Equal(0, OnPiece());

        int OnPiece() => Count(BackPaint.Now, picker.currentlyDisplayedElement.tablePiece.ScreenBox);
    }

    [Fact]
    public void A_table_that_wants_to_be_loaded_again_is_when_the_table_is_laid_out()
    {
        var table = (PaintedTable)options.GetBackgroundForId(Theme)!;
        game.Logic.ChangeBackground(table);
        AssertShown(TablePaint);
        // Null differs from either colour, so ShouldReloadBackground answers true.
        // LoadDefaultAsset sets Loaded and LoadAsset doesn't, so a value afterwards proves that
        // the default picture was asked for again.
        table.Loaded = null;
        game.Logic.UpdateLayout();
        game.Program.Play(1);
        Assert.NotNull(table.Loaded);
    }

    private void Turn()
    {
        Vector2 size = game.Program.Stage.WindowSize;
        game.Program.Resize((int)size.Y, (int)size.X);
    }

    private void AssertShown(params Paint[] paints)
    {
        game.Program.Play(1);
        var window = new Rect(Vector2.Zero, game.Program.Stage.WindowSize);
        Assert.All(paints, paint =>
        {
            Assert.InRange(Count(paint.Now, window), FewPixels, int.MaxValue);
            // Looks for the colour of the other orientation, which would mean a stale picture: in
            // a wide window Now is #00C0C0 and the search is for #007070.
            if (paint.Upright is { } upright) Assert.InRange(Count(paint.Now == upright ? paint.Wide : upright, window), 0, FewPixels); // shadows have some
        });
    }

    /// <summary>
    /// Counts exact matches, so blended or shaded pixels don't count. Pictures are finished before
    /// the shot, or one still under way could be missed. The area isn't clipped and must lie inside
    /// the window.
    /// </summary>
    private int Count(Color color, Rect area)
    {
        game.Program.Play(1);
        game.Program.Stage.Painter.FinishPictures();
        Texture picture = game.TakePicture();
        int found = 0;
        // Rows run from the bottom as in ScreenBox, with four bytes a pixel: at a width of 640, x
        // 10 and y 2 are found at (2 * 640 + 10) * 4 = 5160.
        for (int y = (int)area.Bottom; y < (int)area.Top; y++)
            for (int x = (int)area.Left; x < (int)area.Right; x++)
                if (BitConverter.ToUInt32(picture.Pixels!, (y * picture.Width + x) * 4) == color.Packed) found++;
        return found;
    }

    private sealed record Paint(Color Wide, Color? Upright = null)
    {
        public Color Now => KDRUIManager.isPortrait ? Upright ?? Wide : Wide;

        /// <summary>
        /// The colour is fixed when Load is called, not when the picture is encoded, so an asset
        /// loaded before a turn keeps the old colour.
        /// </summary>
        public KDRAsset<Artwork> Load()
        {
            var picture = new Texture(1, 1, BitConverter.GetBytes(Now.Packed));
            return new KDRRuntimeAsset<Artwork>(new("own.png", _ => picture.EncodePng()));
        }
    }

    private sealed class PaintedTable : KDRBackgroundDefinition
    {
        public PaintedTable() => rotationMode = BgRotationMode.RotateInLandscape;

        public Color? Loaded { get; set; }

        public override KDRAsset<Artwork>? LoadDefaultAsset(Vector2 pixels = default)
        {
            Loaded = TablePaint.Now;
            return TablePaint.Load();
        }

        public override KDRAsset<Artwork>? LoadAsset(string? path) => TablePaint.Load();

        public override bool ShouldReloadBackground() => Loaded != TablePaint.Now;
    }

    private sealed class PaintedBack : KDRCardBackDefinition
    {
        public PaintedBack() => resourceName = "own";

        public override KDRAsset<Artwork>? LoadAsset(string? path) => BackPaint.Load();
    }

    private sealed class PaintedFace : KDRCardFaceDefinition
    {
        public override KDRAsset<Artwork>? LoadAsset(string? path) => FacePaint.Load();
    }
}
