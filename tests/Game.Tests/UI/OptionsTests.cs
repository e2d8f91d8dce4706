/*
 * Exercises settings of the widgets one by one: radio rows, headers, locked buttons, materials,
 * toasts, sliding panels, tweens, scalers, badges and banks of definitions. Each test puts its
 * piece into the shared UIGame, plays some time and reads the state or the place on the screen.
 * Sizes are given in canvas units and ScreenBox in pixels, so the expected numbers depend on the
 * default window of 1280 by 800.
 */
using Engine.Widgets;
using Game.UI;
using static Game.UI.KDRToggleableContainer;

namespace Game.Tests.UI;

/// <summary>What the pieces of the interface offer beyond what the game's own screens ask of them.</summary>
public sealed class OptionsTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test and disposes of it afterwards, so no test sees
    /// the interface of another.
    /// </summary>
    private readonly UIGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Radio_rows_exclude_each_other_and_rows_can_be_told_anew()
    {
        string chosen = "Left";
        KDRListViewController menu = null!; // the rows need it only when they are clicked
        menu = game.UI.CreateAndShowSettingsMenu("Hand", [Radio("Left"), new KDRListViewEntryModelSpacer(), Radio("Right")], onClose: null);
        menu.UpdateEntrySettingDescription("Right", "As most players");
        // The new description must be clickable like the name. The second click hits a radio
        // button that is already on and must not switch it off, which would leave "nothing" as the
        // choice.
        game.Game.Play(1).Click("As most players").Click("Right");

        Assert.Equal(("Right", false, true), (chosen, Button("Left").IsOn, Button("Right").IsOn));
        Assert.Equal(Metrics.RowGap, menu.Find<KDRListViewEntryViewSpacer>()!.Height);

        RadioButton Button(string id) => menu.GetAllListViewEntriesForID(id).Single().Find<RadioButton>()!;

        KDRListViewEntryModelToggle Radio(string id) => new()
        {
            ID = id, name = id, displayAsRadioButton = true, getCheckBoxValue = () => chosen == id,
            setCheckBoxValue = isOn =>
            {
                chosen = isOn ? id : "nothing";
                // The rows do not know of each other. Reading all values again is what turns the
                // other button off.
                menu.Refresh();
            },
        };
    }

    [Fact]
    public void A_second_piece_under_the_title_of_a_menu_takes_the_first_one_away()
    {
        KDRListViewElements menu = game.UI.CreateAndShowSettingsMenu("Menu", [], onClose: null).currentlyDisplayedElement;
        menu.AttachUIAtBottomOfHeader(new Label { Text = "First" });
        // Seeing the first piece here is what gives its absence further down a meaning.
        Assert.NotNull(game.Game.Play(1).FindShown("First"));
        menu.AttachUIAtBottomOfHeader(new Label { Text = "Second" });
        Assert.Null(game.Game.RunFrame().FindShown("First") ?? game.Game.FindShown("Second"));
    }

    [Fact]
    public void A_box_can_hide_and_lock_its_buttons()
    {
        List<string> pressed = [];
        KDRMessageBoxController box = game.UI.CreateMessageBox()
            .SetButton1("One", () => pressed.Add("one"), KDRMessageBoxController.ButtonColor.Grey)
            .SetButton2("Two", () => pressed.Add("two"), KDRMessageBoxController.ButtonColor.Blue);
        box.SetButton1Active(false);
        box.SetButton2Interactable(false);
        game.UI.ShowMessageBox(box);
        // Escape may not press a locked button either, and the hidden one must not be found, so
        // the list stays empty.
        Assert.Null(game.Game.Play(1).Click("Two").Press(Key.Escape).FindShown("One"));

        box.SetButton1Active(true);
        box.SetButton2Active(false);
        // Now the first button is the only one left, and Escape presses it.
        game.Game.RunFrame().Press(Key.Escape);
        Assert.Equal(["one"], pressed);
    }

    [Fact]
    public void A_material_reaches_the_picture_of_a_box_and_the_bar_of_a_track()
    {
        Material grey = new(), gold = new();
        // The material is set before there is a picture, so the box has to remember it. The next
        // call replaces it on a picture that exists.
        KDRMessageBoxController box = game.UI.CreateMessageBox().SetImageMaterial(grey).SetImage(new Texture(4, 4));
        Assert.Same(grey, box.Find<RawImage>()!.Material);
        Assert.Same(gold, box.SetImageMaterial(gold).Find<RawImage>()!.Material);

        var fill = new KDRHorizontalFill();
        fill.ApplyMaterialToBar(gold);
        // Of the two parts just the second takes the material; the first stays without one.
        Assert.Equal([null, gold], fill.Children.Select(part => ((Box)part).Material));
    }

    [Fact]
    public void Pages_turn_back_and_a_locked_close_button_keeps_Escape_away()
    {
        List<string> heard = [];
        KDRFTUEHelpController pages = game.UI.InstantiateMultiLayoutUI(
            () => new KDRFTUEHelpController(() => new(new() { pageText = "One" }, new() { pageText = "Two" })));
        pages.SetOnPreviousButtonPressed(() => heard.Add($"back to {pages.GetCurrentPageIndex()}"));
        pages.SetOnCloseButtonPressed(() => heard.Add("closed"));
        // Starts on the second page, because there is no way back from the first.
        pages.ShowPage(1);
        // With the button hidden, the drag below has to turn the page by itself.
        pages.currentlyDisplayedElement.SetPrevButtonActive(false);
        game.UI.ShowView(pages);
        Vector2 page = game.Game.Play(1).FindShown("Two")!.ScreenBox.Centre;

        // A drag of 60 pixels to the right leads back one page. The callback reports 0, so the
        // index must have changed before it is called.
        game.Game.Press(page.X, 800 - page.Y).Move(page.X + 30, 800 - page.Y).Move(page.X + 60, 800 - page.Y).Release().Play(1);
        pages.SetCloseButtonInteractable(false);
        game.Game.Press(Key.Escape);
        Assert.Equal(["back to 0"], heard);
        Assert.False(pages.currentlyDisplayedElement.prevButton.ActiveInTree);
    }

    [Fact]
    public void The_spinner_and_the_blocker_of_clicks_can_be_switched_by_hand()
    {
        KDRLoadingIndicator indicator = game.UI.loadingIndicator;
        game.UI.StartLoading();
        game.Game.Play(0.5f);
        indicator.SetVisualsActive(false);
        // Hiding the visuals removes the Cancel button but not the blocking. The two switches are
        // independent, and the next call lifts the blocking.
        Assert.Equal((null, true), (game.Game.FindShown("Cancel"), game.UI.IsScreenPointBlockedByUI(new(10, 400))));
        indicator.SetInputBlockerActive(false);
        Assert.False(game.UI.IsScreenPointBlockedByUI(new(10, 400)));
    }

    [Fact]
    public void Waiting_toasts_can_all_be_dropped_while_the_shown_one_stays()
    {
        foreach (string text in (string[])["One", "Two", "Three"]) game.UI.EnqueueToast(KDRToastManager.ToastType.DealInfo, new(text, showDuration: 1));
        game.Game.Play(0.5f);
        // The first toast has left the queue by now, so it stays while the two that wait are
        // dropped.
        game.UI.DequeueAllPendingToasts();
        Assert.NotNull(game.Game.RunFrame().FindShown("One"));
        // Longer than the one second of the first toast, so the second would be visible if it were
        // still in the queue.
        Assert.Null(game.Game.Play(1.5f).FindShown("Two"));
    }

    [Fact]
    public void A_view_of_lines_shows_only_those_it_had_when_it_came()
    {
        KDRTextScrollViewController view = game.UI.InstantiateMultiLayoutUI(() => new KDRTextScrollViewController());
        view.AddEntry("Old");
        view.ClearEntries();
        view.AddEntry("New");
        game.UI.ShowView(view);
        // Added once the view is on show, so this line must not appear in it.
        view.AddEntry("Late");
        game.Game.Play(1);
        Assert.Equal(["New"], ((string[])["Old", "New", "Late"]).Where(text => game.Game.FindShown(text) is not null));
    }

    [Theory]
    [InlineData(ConstraintType.Unconstrained, 1280, 800)]
    [InlineData(ConstraintType.Horizontal, 1280, 500)]
    [InlineData(ConstraintType.Vertical, 740, 800)]
    public void A_container_slides_only_along_its_axis_and_leaves_the_other_to_whoever_moves_it(ConstraintType constraint, float right, float top)
    {
        KDRToggleableContainer panel = game.UI.uiRoot.Add(new KDRToggleableContainer
        {
            Size = new(256), showParameters = new(PivotPreset.TopRight, PivotPreset.TopRight, constraint), hideParameters = new(),
        });
        game.Game.RunFrame();
        panel.SetVisibility(true);
        // Moved while the panel slides. 2048 units fill the height of 800 pixels, so 128 are 50
        // pixels and the panel is 100 wide. A free axis therefore ends at 400 + 50 + 50 = 500 or
        // 640 + 50 + 50 = 740; a sliding axis ends at the edge.
        panel.AnchoredPosition = new(128); // 50 pixels
        game.Game.Play(1);
        Assert.True(Vector2.Distance(new(right, top), panel.ScreenBox.Max) < 1, $"{panel.ScreenBox}");
    }

    [Theory]
    [InlineData(KDRAnchor.Bottom, false, 0, -1224, 0.5f)]
    [InlineData(KDRAnchor.Left | KDRAnchor.Right, false, -2038.4f, 0, 0.5f)]
    [InlineData(KDRAnchor.Top | KDRAnchor.Right, true, 2038.4f, 1224, 0.25f)]
    public void A_view_slides_in_from_beyond_an_edge_and_may_follow_a_curve(KDRAnchor from, bool hasCurve, float x, float y, float wayAtHalfTime)
    {
        Element view = game.UI.uiRoot.Add(new Element { Size = new(600, 300) });
        // This curve has covered a quarter of the way at half time, where a linear one has covered
        // half.
        var late = new Curve(new CurveKey(0, 0), new CurveKey(0.5f, 0.25f), new CurveKey(1, 1));
        game.UI.CreateTweener(view, hasCurve ? new(1, late, from, KDRAnchor.Center) : new(1, KDRTweenerBase.TweenEasing.Linear, from, KDRAnchor.Center))!.Start();
        game.Game.Play(0.5f);
        // The start lies wholly outside: half the canvas and half the view make 1638.4 + 300 =
        // 1938.4 across, and 100 more are expected. With Left and Right both given, Left wins. At
        // half time a linear view still has 612 of its 1224 units to go.
        Assert.InRange(Vector2.Distance(new Vector2(x, y) * (1 - wayAtHalfTime), view.LocalPosition.AsVector2()), 0, 40); // a frame's way
        game.Game.Play(1);
        Assert.Equal(Vector3.Zero, view.LocalPosition);
    }

    [Theory]
    [InlineData(1000, 300, 1.5f)]
    [InlineData(200, 1000, 0.5f)]
    public void A_scaler_just_fits_into_its_parent(float width, float height, float scale)
    {
        var scaler = new KDRAspectRatioScaler { Size = new(400, 200) };
        Element room = game.UI.uiRoot.Add(new Element { Size = new(400), Children = [scaler] });
        game.Game.RunFrame();
        // The parent changes after the first layout, so the scaler must follow it. The smaller
        // ratio counts: 1000 / 400 = 2.5 against 300 / 200 = 1.5 gives 1.5. Its own size stays as
        // it was.
        room.Size = new(width, height);
        game.Game.RunFrame();
        Assert.Equal((scale, new Vector2(400, 200)), (scaler.LocalScale.X, scaler.Size));
    }

    [Fact]
    public void What_moves_above_everything_keeps_its_place_in_a_window_that_is_measured_in_inches()
    {
        Element piece = game.UI.uiRoot.Add(new Element { Anchor = Anchor.TopLeft, AnchoredPosition = new(100, -50), Size = new(200), TakesInput = true });
        // Lies above the piece at first. The hit test below reaches the piece only because that
        // has been moved over the box.
        game.UI.ShowMessageBox(game.UI.CreateMessageBox());
        game.Game.Play(1);
        Rect before = piece.ScreenBox;
        game.UI.MoveUIToOverlayCanvas(piece);
        game.Game.RunFrame();
        Assert.Equal((before, piece), (piece.ScreenBox, game.Game.Stage.Pointer.Hit(before.Centre)));

        game.Game.Window.DotsPerInch = 160;
        // 1280 / 160 is 8 inches and 800 / 160 is 5.
        Assert.Equal(new(8, 5), game.UI.GetScreenDimensionsInInches());
        Assert.Equal(1.6f, game.UI.GetTargetScreenSizeFactor(), 0.001f);
    }

    [Fact]
    public void Beside_a_view_that_covers_only_the_safe_area_the_window_turns_black()
    {
        game.Game.Window.SafeInsets = new(60, 0, 0, 0);
        game.Game.RunFrame();
        KDRMessageBoxController box = game.UI.CreateMessageBox();
        // Must be set before the view is shown. The dimmer then turns fully opaque and black
        // instead of letting the table shine through.
        box.currentlyDisplayedElement.isCovering = true;
        game.UI.ShowView(box);
        game.Game.Play(1);
        Assert.Equal((Color.Black, 1), (box.dimmer.target.Color, box.dimmer.target.Opacity));
    }

    [Fact]
    public void A_badge_without_its_content_is_a_dot()
    {
        KDRBadge badge = KDRBadge.Attach(game.UI.uiRoot.Add(new Element { Size = new(200) }))!;
        // A new badge shows "1" by itself, without being given any content.
        Assert.NotNull(game.Game.Play(0.5f).FindShown("1"));
        badge.RemoveContent();
        Assert.Null(game.Game.RunFrame().FindShown("1"));
        Assert.Equal(new(Metrics.DotBadge), badge.Size);
    }

    [Fact]
    public void A_typed_bank_has_an_entry_for_each_value_and_state_colours_tint_a_control()
    {
        KDRTextGraphicDefinition yes = new("icons/check", new(LocKey.KDR.YES)), no = new("icons/close", new(LocKey.KDR.NO));
        // The entries follow the order of the enum's values, so NotSelected finds the second one.
        Assert.Same(no, new KDRTypedHotSwapTextGraphicDefinitionBank<SelectedImages>(yes, no)[SelectedImages.NotSelected]);
        // One entry too few is refused on construction and not at the first lookup.
        Assert.Throws<ArgumentException>(() => new KDRTypedHotSwapTextGraphicDefinitionBank<SelectedImages>(yes));

        StateColors colors = new KDRStateColors(Tones.Text, Tones.Glow, Tones.Disabled);
        // The colours are compared with what the tones yield at this moment, through Now.
        Assert.Equal((Tones.Text.Now, Tones.Glow.Now, Tones.Disabled.Now), (colors.Normal, colors.Highlighted, colors.Disabled));
    }
}
