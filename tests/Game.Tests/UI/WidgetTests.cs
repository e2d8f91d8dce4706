/*
 * Checks single widgets inside a running interface: buttons, badges, bars, grids, tabs, swapped
 * pictures and things that follow the window. Most tests put a widget on the overlay canvas
 * through Show, which also runs a frame, then press, resize or set properties and compare boxes,
 * colours or a list of events. The game is a field, made anew for each test because xUnit creates
 * a new instance, and disposed with it.
 */
using Engine.Widgets;
using Game.UI;
using static Game.UI.KDRDynamicGridGroupLayout;

namespace Game.Tests.UI;

public sealed class WidgetTests : IDisposable
{
    private readonly UIGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// With a listener for the long press, 0.5 seconds is still a click and 1.5 seconds is held.
    /// Without one, even 1.5 seconds stays a click.
    /// </summary>
    [Theory]
    [InlineData(0.5f, true, "click")]
    [InlineData(1.5f, true, "held")]
    [InlineData(0.8f, false, "click")]
    [InlineData(1.5f, false, "click")]
    public void A_button_that_is_held_takes_no_click_where_a_long_press_is_awaited(float seconds, bool isAwaited, string expected)
    {
        var heard = new List<string>();
        var button = Show(new KDRLongPressTMPButton { Size = new(400), Clicked = () => heard.Add("click") });
        if (isAwaited) button.onLongPress.Subscribe(() => heard.Add("held"));
        // The second played after the release would bring out a click that came late in addition
        // to "held".
        game.Game.Press(640, 400).Play(seconds).Release().Play(1);
        Assert.Equal([expected], heard);
    }

    [Fact]
    public void A_hidden_element_has_one_badge_too_which_sits_where_the_element_says()
    {
        var target = Show(new Element
        {
            Size = new(400), Active = false, Children = [new KDRBadgeOptions(new(Anchor.BottomLeft, PivotPreset.TopLeft, new(5, 5), scale: 0.5f))],
        });
        // Attached twice on purpose: a single Remove must leave no badge behind, which holds only
        // if the second call made no other one.
        KDRBadge.Attach(target);
        KDRBadge badge = KDRBadge.Attach(target)!;
        // The box of a 400 wide target runs from -200 to 200, so its bottom left corner plus the
        // offset of 5 gives -195. The pivot puts the badge's top left corner there, and the scale
        // of 0.5 halves its height.
        Assert.Equal(new Vector2(-195, -195), new(badge.BoxIn(target).Left, badge.BoxIn(target).Top));
        Assert.Equal(Metrics.BadgeHeight / 2, badge.BoxIn(target).Height, tolerance: 0.01f);
        KDRBadge.Remove(target);
        Assert.Null(target.Find<KDRBadge>());
    }

    [Fact]
    public void A_bar_may_fill_from_the_right_inside_its_track()
    {
        var fill = Show(new KDRHorizontalFill
        {
            Size = new(1020, 40), padding = new(10), minimumWidth = 200, FillAmount = 0.5f,
            fillDirection = KDRHorizontalFill.KDRHorizontalFillDirection.RightToLeft,
        });
        var bar = (Element)fill.Children[^1];
        // The track is 1020 - 2 * 10 = 1000 wide. The bar grows from the minimum of 200, so half
        // full is 200 + 0.5 * 800 = 600. Its right edge is 510 - 10 = 500.
        Assert.Equal((600f, 20f, 500f), (bar.Width, bar.Height, MathF.Round(bar.BoxIn(fill).Right)));
        fill.FillAmount = 0;
        Assert.False(bar.Active);
        // An empty bar is hidden unless this is set; then it shows at the minimum width of 200.
        fill.displayIfZero = true;
        game.Game.RunFrame();
        Assert.Equal((true, 200f), (bar.Active, bar.Width));
    }

    /// <summary>
    /// The room is 320 with gaps of 10. Three columns give (320 - 20) / 3 = 100, but two cells use
    /// only two of them, so each gets (320 - 10) / 2 = 155. Five cells in two rows fill column by
    /// column: the fifth opens the third column at 2 * 110 = 220, in the upper row at 155 + 10 =
    /// 165.
    /// </summary>
    [Theory]
    [InlineData(7, 3, 0, Corner.UpperLeft, 0, 0, 100)]
    [InlineData(7, 3, 0, Corner.LowerRight, 220, 220, 100)]
    [InlineData(2, 3, 0, Corner.UpperLeft, 165, 0, 155)]
    [InlineData(5, 0, 2, Corner.UpperLeft, 220, 165, 100)]
    public void The_cells_of_a_grid_share_its_room(int cells, int columns, int rows, Corner start, float lastLeft, float lastBottom, float width)
    {
        var grid = new KDRDynamicGridGroupLayout { Size = new(320), spacing = new(10), columnConstraint = columns, rowConstraint = rows, startCorner = start };
        Element last = Enumerable.Range(0, cells).Select(_ => grid.Add(new Element())).ToArray()[^1];
        Assert.Equal((new Vector2(lastLeft, lastBottom), width), (last.OffsetMin, last.Width));
        // With one of the two constraints at 0 the grid has no limit and reports -1; with both set
        // it is their product, 4 * 2 = 8.
        Assert.Equal((last.Size, -1), (grid.CalculateCellSize(), grid.maxNumElements));
        (grid.columnConstraint, grid.rowConstraint) = (4, 2);
        Assert.Equal(8, grid.maxNumElements);
    }

    [Fact]
    public void Places_follow_the_window_when_it_turns()
    {
        var turns = new List<string>();
        Show(new KDROrientationChangeEvent { changedToLandscape = () => turns.Add("wide"), changedToPortrait = () => turns.Add("upright") });
        var place = Show(new KDROrientationAnchors { portrait = Anchor.Top, landscape = Anchor.Left, tabletLandscape = Anchor.Right, Size = new(80) });
        var follower = Show(new KDRScrollArea { targetRectTransform = place });
        var corner = game.Game.Add(new KDRAnchorWorldObjectToScreen(game.Game.Add(new Camera())) { position = Vector2.One, offset = new(-10, 0) });
        // The window of 1280 by 800 counts as a tablet, so tabletLandscape wins over landscape.
        Assert.Equal(Anchor.Right, place.Anchor);
        place.SetPortraitOrientation();
        // Updating reads the window again and so undoes the portrait anchor that was set by hand.
        place.UpdateOrientationAnchors();
        Assert.Equal(Anchor.Right, place.Anchor);
        // The first size is still wide and only the second one turns the window, so each direction
        // is heard once.
        game.Game.Resize(1200, 800).Resize(800, 1200);
        Assert.Equal(["wide", "upright"], turns);
        Assert.Equal(Anchor.Top, place.Anchor);
        Assert.InRange(Vector2.Distance(place.ScreenBox.Max, follower.ScreenBox.Max), 0, 0.01f);
        // Half of the 800 by 1200 window is (400, 600), and the offset of -10 makes that (390,
        // 600).
        Assert.InRange(Vector3.Distance(new(390, 600, 0), corner.WorldPosition), 0, 0.01f);
    }

    [Fact]
    public void Tabs_get_their_texts_and_icons_later()
    {
        var tabs = Show(new KDRToggleGroup(asTabs: true) { Size = new(1200, 116) });
        tabs.PopulateDynamicTabs(3, startingIndex: 0);
        Assert.Equal(3, tabs.GetActiveToggleSize());
        KDRToggle tab = tabs.GetToggleAtIndex(2)!;
        // The first icon is for the chosen state and the second for the other. Tab 0 was chosen at
        // the start, so tab 2 shows the plain star until it is clicked.
        tab.InitializeDynamicToggle("Best", "icons/star-full", "icons/star");
        tab.colorTargets[0].UpdateColors(KDRToggleColorTarget.ColorState.InactiveOn, Tones.Error);
        Assert.Equal("icons/star", tab.targetIcon!.Art);
        game.Game.RunFrame().Click("Best").RunFrame();
        Assert.Equal(("icons/star-full", Tones.Error.Now), (tab.targetIcon.Art, tab.label!.Color));
    }

    [Fact]
    public void A_swap_outside_the_bank_changes_nothing()
    {
        var image = new KDRHotSwapImage { bank = new KDRSettingsIconBank() };
        image.SwapTo(SettingsIconType.DarkMode);
        image.SwapTo(9);
        image.SwapTo(-1);
        // The picture and index 7 of the first swap remain, and each of the two refused indices
        // logs one error.
        Assert.Equal(("icons/dark-mode", 7, 2), (image.Art, image.currentHotSwapIndex, game.Game.Log.Errors.Count()));
        // Index 7 does not survive the change to a smaller bank.
        image.bank = new KDRSelectedImageBank("icons/check", "");
        Assert.Equal(2, image.currentHotSwapIndex);

        var pair = new KDRTextGraphicPair();
        new KDRHotSwapTextGraphicPair(pair) { bank = [new("icons/check", new(LocKey.KDR.DONE))] }.SwapTo(0);
        Assert.Equal(("icons/check", "Done"), (pair.image.Art, pair.label.Text));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_mesh_changes_its_texture_alone_or_with_all_that_share_it(bool isShared)
    {
        Material[] materials = [new(), new(), new()];
        var mesh = new MeshNode { Materials = materials };
        Texture gold = new(1, 1);
        KDRHotSwapMeshRendererMaterialBase swapper = isShared ? new KDRHotSwapMeshRendererSharedMaterial(mesh) : new KDRHotSwapMeshRendererMaterial(mesh);
        swapper.bank = new KDRTypedHotSwapTextureBank<SelectedImages>(null, gold);
        swapper.SwapTo(SelectedImages.NotSelected);
        // There are only three materials, so index 10 ends on the last one. The current picture,
        // gold, lands there, and the middle material stays untouched.
        swapper.materialIndex = 10;
        swapper.SwapTo(2); // there is no such entry
        Assert.Equal([gold, null, gold], mesh.Materials.Select(material => material.Texture));
        // The shared kind writes to the very material that was passed in, while the other kind
        // leaves it alone and gives the mesh a different one.
        Assert.Equal(isShared, materials[2].Texture == gold);
    }

    [Fact]
    public void A_shipped_picture_is_loaded_only_while_it_is_shown()
    {
        ((Engine.Files.MemoryFiles)game.Game.Files).AddContent("sign.png", new Texture(3, 2).EncodePng());
        var image = Show(new KDRRawImageResourceLoader { resourceTexture = new("sign") });
        // Kept in a variable, because the test must still ask after hiding whether this texture
        // was destroyed.
        Texture loaded = image.Texture!;
        (image.Active, image.Active) = (false, true);
        // Hiding and showing within one frame must not unload the texture, nor may a name that is
        // not found replace it. The half second after it would reveal a delayed unload.
        image.LoadResourceAsset("missing");
        game.Game.Play(0.5f);
        Assert.Equal((loaded, false), (image.Texture, loaded.Destroyed));
        image.Active = false;
        game.Game.Play(0.5f);
        Assert.True(loaded.Destroyed);
    }

    [Fact]
    public void A_press_is_released_once_also_when_its_button_goes_away()
    {
        var heard = new List<string>();
        var button = Show(new KDRPressReleaseTMPButton { Size = new(400) });
        button.onPress.Subscribe(() => heard.Add("press"));
        button.onRelease.Subscribe(() => heard.Add("release"));
        game.Game.Press(640, 400).Play(0.1f).Release().Play(0.1f).Press(640, 400).Play(0.1f);
        // The second press is still down, so going inactive has to send its release at once,
        // before any frame runs.
        button.Active = false;
        Assert.Equal(["press", "release", "press", "release"], heard);
        // Lifting the pointer afterwards must not send a second release.
        game.Game.Release().Play(0.1f);
        Assert.Equal(4, heard.Count);
    }

    [Fact]
    public void A_picture_that_flashed_is_left_in_its_own_colours()
    {
        var picture = Show(new Image { Size = new(100) });
        var flasher = picture.Add(new KDRImageFlasher(picture));
        flasher.SetVisualParameters(Color.White, new(1, 0, 0, 1), KDRImageFlasher.ColorModificationType.Multiply);
        flasher.SetFlashing(true, flashRuntimeLimit: 1);
        game.Game.Play(0.3f);
        Assert.True(picture.Material!.GetColor("_ColorTint").G < 0.5f);
        // 1.8 seconds have now passed, more than the limit of 1. The tint is back at white, which
        // changes nothing when multiplied.
        game.Game.Play(1.5f);
        Assert.Equal((false, Color.White), (flasher.IsFlashing, picture.Material.GetColor("_ColorTint")));
    }

    /// <summary>
    /// The frame run here starts the node and lays it out, so callers can read its boxes directly
    /// afterwards.
    /// </summary>
    private T Show<T>(T node) where T : Node
    {
        game.UI.overlayCanvas.Add(node);
        game.Game.RunFrame();
        return node;
    }
}
