/*
 * Checks that orders given to the HUD through SpiderUIManager and its toolbar, header and hint
 * banner still hold after the game has run on, been resized or been covered by another view. Each
 * test opens a TableGame, mostly with a deal, gives its orders and plays some time before it
 * compares, as animations need frames to end. UI and Bar read the running game's static instance,
 * so they are usable only while a TableGame is alive. Strip is a small toolbar companion that
 * notes what it is told.
 */
using Game.Screens;
using Game.Tests.Spider;
using Game.UI;

namespace Game.Tests.Screens;

/// <summary>What features ask of header and toolbar holds, whatever the game does in the frames after.</summary>
public class HubOrdersTests
{
    private static SpiderUIManager UI => SpiderUIManager.gameInstance;

    /// <summary>
    /// Asked for anew at each use, so that after a change of layout it gives the elements on screen
    /// and not those of the layout before.
    /// </summary>
    private static KDRToolbarElements Bar => UI.toolBar.currentlyDisplayedElement;

    [Fact]
    public void Locked_buttons_stay_locked_and_a_glow_waits_for_them()
    {
        using TableGame game = new TableGame().Deal().DragMove(new(4, 3, 1));
        UI.toolBar.AttachBadgeToSettings();
        UI.SetUIButtonInteraction(false);
        UI.StartPlayButtonGlow();
        // None of the three clicks may count: the one move made stays, no hint is used and no
        // settings open.
        game.Program.Play(1).Click("Undo").Click("Hint").Click("Settings").Play(1);
        Assert.Equal((1, 0, false), (game.Logic.playerLogicState.movesMade, game.Logic.playerLogicState.hintsUsed, UI.IsViewDisplayed()));
        // A badge attached before the lock is still there but inactive as long as the lock lasts.
        Assert.Equal((false, false), (Bar.playButton.Flasher.IsFlashing, Bar.settingsButton.Badge!.Active));

        // Unlocking is enough: the glow asked for during the lock starts without a second call,
        // and the badge comes back.
        UI.SetUIButtonInteraction(true);
        game.Program.Play(1);
        Assert.Equal((true, true, true), (Bar.undoButton.IsEnabled, Bar.playButton.Flasher.IsFlashing, Bar.settingsButton.Badge.Active));
    }

    [Fact]
    public void A_button_that_looks_disabled_can_answer_otherwise()
    {
        using var game = new TableGame();
        List<string> log = [];
        UI.toolBar.SetToolbarButtonCallback(KDRToolbarButtons.Help, () => log.Add("on"));
        UI.toolBar.SetToolbarButtonDisabledCallback(KDRToolbarButtons.Help, () => log.Add("off"));
        // The same button is pressed first while it looks disabled and then while enabled, and
        // each state has its own callback.
        foreach (bool isOn in (bool[])[false, true])
        {
            UI.SetToolBarButtonInteraction(KDRToolbarButtons.Help, isOn);
            game.Program.Click("Help");
        }
        Assert.Equal(["off", "on"], log);
    }

    [Fact]
    public void The_last_wish_for_the_HUD_counts_also_after_a_covering_screen()
    {
        using TableGame game = new TableGame().Deal();
        // Both wishes fall into the same frame, so the hiding must not win by finishing late.
        UI.ShowHUD(false);
        UI.ShowHUD(true);
        game.Program.Play(1);
        Assert.True(UI.toolBar.Active && UI.inGameHeader.Active && game.Program.FindShown("Undo") is not null);

        // Closing the settings brings the HUD back only if it was wanted before, and here it
        // wasn't.
        UI.ShowHUD(false);
        UI.ShowSettingsMenu();
        game.Program.Play(1).Press(Key.Escape).Play(1);
        Assert.False(UI.toolBar.Active || UI.inGameHeader.Active);
    }

    [Fact]
    public void A_hidden_toolbar_leaves_a_handle_and_an_empty_table_keeps_its_toolbar()
    {
        using var game = new TableGame();
        // With no cards dealt, a click on the table doesn't hide the toolbar. After the deal
        // below, the same click does.
        game.Program.Click(300, 600).Play(0.5f);
        Assert.True(UI.toolBar.IsToolbarShowing());

        game.Deal().Program.Click(300, 600).Play(0.5f);
        Assert.True(Bar.handle.ActiveInTree);
        // The handle lies at the lower edge of the window; pressing it brings the toolbar back and
        // puts the handle away.
        game.Program.Click(640, 792).Play(0.5f);
        Assert.Equal((true, false), (UI.toolBar.IsToolbarShowing(), Bar.handle.Active));
    }

    [Fact]
    public void Banners_and_strips_push_the_table_and_what_floats_above_the_toolbar()
    {
        using TableGame game = new TableGame(1024, 1366).Deal();
        (float card, float bar, float hint) = Places();
        var strip = new Strip();
        UI.SetBannerSpace(headerHeight: 200, toolbarHeight: 100);
        UI.AddToolbarCompanion(strip);
        game.Program.Play(0.5f);
        (float cardNow, float barNow, float hintNow) = Places();
        Assert.Equal(-100, cardNow - card, 1f); // a pixel is two units
        // The 100 units under the toolbar are 50 pixels.
        Assert.Equal(50, barNow - bar, 1f);
        // The hint banner rises by those 50 pixels and by another 40 for the strip, whose height
        // is 80 units.
        Assert.Equal(90, hintNow - hint, 1f);

        // CanInteract starts as true and no frame is played, so the lock has to reach the strip
        // within the call.
        UI.SetUIButtonInteraction(false);
        UI.ShowHUD(false);
        Assert.Equal((false, false), (strip.CanInteract, strip.IsToolbarShowing));

        (float, float, float) Places() => (game.Logic.stock.cards[0].LocalPosition.Y, Bar.toolbarContainerRect.ScreenBox.Top,
            UI.hintBanner.currentlyDisplayedElement.hintBanner.ScreenBox.Top);
    }

    [Fact]
    public void A_floating_header_has_its_buttons_on_the_table_and_its_values_while_the_toolbar_is_away()
    {
        using TableGame game = new TableGame().Deal();
        KDRHeaderElements header = UI.inGameHeader.currentlyDisplayedElement;
        header.configuration = KDRHeaderElements.Configuration.Floating;
        UI.inGameHeader.SetDealTypeButtonVisible(true);
        UI.inGameHeader.SetSettingsButtonVisible(false);
        UI.inGameHeader.SetFloatingButtonPosition(new(1000, 600), PivotPreset.TopRight);
        // Max is the upper right corner of the box, the one that the TopRight pivot puts on the
        // given point.
        Assert.True(Vector2.Distance(new(1000, 600), header.buttonDealType.ScreenBox.Max) < 1);
        // The values are hidden while the toolbar is up and appear once it has been toggled away.
        Assert.Equal(0, header.statsContainer.Opacity);
        UI.ToggleToolbar();
        game.Program.Play(0.5f);
        Assert.Equal(1, header.statsContainer.Opacity);
    }

    [Fact]
    public void Buttons_keep_to_the_safe_area()
    {
        using var game = new TableGame(600, 900);
        // The first and third insets are those of the left and right edges, so in a window 600
        // wide the pieces must lie between 80 and 600 - 40 = 560.
        game.Program.Window.SafeInsets = new(80, 0, 40, 0);
        UI.inGameHeader.SetSettingsButtonVisible(true);
        UI.inGameHeader.SetDealTypeButtonVisible(true);
        game.Program.Play(0.1f);
        Assert.All((Element[])[Bar.toolbarContainerRect, UI.inGameHeader.GetSettingsButton(), UI.inGameHeader.currentlyDisplayedElement.buttonDealType],
            piece => Assert.True(piece.ScreenBox is { Left: >= 80, Right: <= 560 }, $"{piece} {piece.ScreenBox}"));
    }

    [Fact]
    public void The_deals_number_leaves_with_the_HUD()
    {
        using var game = new TableGame();
        KDRToggleableContainer label = UI.gameNumberText.currentlyDisplayedElement.toggleContainer;
        UI.ShowHUD(false);
        // The new size has the HUD laid out again, which must not show the number once more.
        game.Program.Play(0.5f).Resize(600, 900).Play(0.5f);
        Assert.False(label.isShowing);
    }

    [Fact]
    public void A_new_text_in_the_hint_banner_ends_the_fading_of_the_old_one()
    {
        using TableGame game = new TableGame().Deal();
        var faded = new List<string>();
        UI.hintBanner.ShowBannerWithText("First", 0.2f, 1, 0.2f, () => faded.Add("first"));
        game.Program.Play(0.5f);
        // The second text comes at 0.5 seconds, while the first is still up. It needs 0.2 + 2 +
        // 0.2 = 2.4 seconds: after 1.5 it is fully visible, although the first would have faded by
        // then, and after 3 it is gone. The first text's callback never runs, as its fading was
        // cut off.
        UI.hintBanner.ShowBannerWithText("Second", 0.2f, 2, 0.2f, () => faded.Add("second"));
        Assert.NotNull(game.Program.Play(1.5f).FindShown("Second"));
        Assert.Equal(1, UI.hintBanner.Opacity);
        game.Program.Play(1.5f);
        Assert.Equal(0, UI.hintBanner.Opacity);
        Assert.Equal(["second"], faded);
    }

    [Fact]
    public void A_badge_listener_hears_the_present_state_and_each_change_once()
    {
        using TableGame game = new TableGame().Deal();
        var heard = new List<bool>();
        UI.SetSettingsButtonBadgeVisible(true);
        UI.AddSettingsBadgeListener(heard.Add);
        // Each registration is answered with the present state, which gives two times true. The
        // listener is still kept once, so the change gives a single false.
        UI.AddSettingsBadgeListener(heard.Add);
        UI.SetSettingsButtonBadgeVisible(false);
        Assert.Equal([true, true, false], heard);
    }

    [Fact]
    public void A_toolbar_button_takes_the_spot_of_another()
    {
        using TableGame game = new TableGame().Deal();
        // Taken before the move, because the hint button may lose this spot to the settings.
        Vector2 spot = Bar.hintButton.ScreenBox.Centre;
        UI.toolBar.MoveToolbarButtonToSpot(KDRToolbarButtons.Settings, KDRToolbarButtons.Hint);
        game.Program.Play(0.5f);
        Assert.Equal(spot.X, Bar.settingsButton.ScreenBox.Centre.X, 1f);
    }

    [Fact]
    public void Prompts_about_the_network_and_the_device_tell_when_they_are_closed()
    {
        using TableGame game = new TableGame().Deal();
        int closed = 0;
        UI.ShowGenericNetworkErrorMessageBox(() => closed++);
        game.Program.Play(1.5f).Click("OK").Play(1);
        UI.ShowDisableDontKeepActivitiesPrompt(() => closed++);
        // The prompt needs time to open before its button can be pressed, and time to close before
        // the check for open views.
        game.Program.Play(1.5f).Click("OK").Play(1);
        Assert.Equal((2, false), (closed, UI.IsViewDisplayed()));
    }

    [Fact]
    public void The_tutorial_is_dismissed_only_when_it_is_on_top()
    {
        using TableGame game = new TableGame().Deal();
        game.Program.Click("Settings").Play(1);
        UI.ShowTutorialView();
        game.Program.Play(1);
        Assert.True(UI.IsTutorialViewShowing());
        UI.DismissTutorialView();
        game.Program.Play(1);
        // The settings are now on top. This second call must leave them open.
        UI.DismissTutorialView();
        game.Program.Play(1);
        Assert.Equal((false, true), (UI.IsTutorialViewShowing(), UI.IsViewDisplayed()));
    }

    [Fact]
    public void Hint_glows_only_when_it_can_be_pressed()
    {
        using TableGame game = new TableGame().Deal();
        UI.SetUIButtonInteraction(false);
        UI.toolBar.StartHintButtonGlow();
        Assert.False(Bar.hintButton.Flasher.IsFlashing);

        UI.SetUIButtonInteraction(true);
        game.Program.Play(0.5f);
        // Asked for again now that the button can be pressed; the earlier request fell into the
        // lock.
        UI.toolBar.StartHintButtonGlow();
        game.Program.Play(1);
        Assert.True(Bar.hintButton.Flasher.IsFlashing);
        UI.toolBar.StopHintButtonGlow();
        Assert.False(Bar.hintButton.Flasher.IsFlashing);
    }

    [Theory]
    [InlineData(700, 1200, true)]
    [InlineData(1280, 800, false)]
    public void Header_buttons_that_are_swapped_for_portrait_change_sides_only_there(int width, int height, bool changesSides)
    {
        using TableGame game = new TableGame().Deal();
        game.Program.Resize(width, height).Play(1);
        UI.inGameHeader.SetSettingsButtonVisible(true);
        // The side is noted before the swap, so the test doesn't depend on where the button
        // starts.
        bool wasLeft = IsLeft();
        UI.inGameHeader.SwapPortraitButtonPositions();
        Assert.Equal(changesSides, IsLeft() != wasLeft);

        bool IsLeft() => UI.inGameHeader.GetSettingsButton().ScreenBox.Centre.X < width / 2f;
    }

    [Fact]
    public void Without_a_number_the_toast_names_the_deal_in_play()
    {
        using TableGame game = new TableGame().Deal();
        // A number of -1 stands for none given, and the toast then takes the random seed of the
        // current deal.
        UI.ShowDealNumberToast(-1);
        Assert.NotNull(game.Program.Play(1).FindShown(KDRLocalization.Get(LocKey.KDR.DEAL_NUMBER, game.Logic.currDealBase!.randomSeed)));
    }

    /// <summary>
    /// Keeps the last thing it was told about locking and about the toolbar, and ignores the rest.
    /// </summary>
    private sealed class Strip : IToolbarCompanion
    {
        public bool CanInteract = true, IsToolbarShowing;

        public float HeightAboveToolbar => 80;

        public void SetButtonsInteraction(bool canInteract) => CanInteract = canInteract;

        public void OnToolbarToggled(bool isShowing) => IsToolbarShowing = isShowing;

        public void RefreshVisibility() { }

        public void HandleScreenSizeChanged(KDRLayout currentLayout) { }

        public void DoUpdate(KDRTimeVals timeVals) { }
    }
}
