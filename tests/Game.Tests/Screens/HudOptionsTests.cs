/*
 * Checks options of header, toolbar, play menu and results view, among them badges, replaced
 * buttons and pictures, locks and listeners. The test framework creates a new instance of the
 * class for every test, so the field gives each a freshly dealt table and Dispose closes it
 * afterwards. UI and Bar reach that table through a static instance. Tests that expect a complaint
 * compare the whole error log, so an extra error fails them too.
 */
using Engine.Widgets;
using Game.Screens;
using Game.Tests.Spider;
using Game.UI;

namespace Game.Tests.Screens;

/// <summary>What header, toolbar and play menu offer beyond what Spider asks of them.</summary>
public sealed class HudOptionsTests : IDisposable
{
    private readonly TableGame game = new TableGame().Deal();

    private static SpiderUIManager UI => SpiderUIManager.gameInstance;

    private static KDRToolbarElements Bar => UI.toolBar.currentlyDisplayedElement;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Each_badge_belongs_to_one_button_and_that_of_Play_goes_with_a_press()
    {
        UI.toolBar.AttachBadgeToSettings();
        UI.toolBar.AttachBadgeToGoalsButton();
        UI.toolBar.AttachBadgeToPlayButton();
        UI.ShowPlayMenuBadge();
        // Badged goes through the buttons in the order of their parent's children, so the order is
        // compared as well.
        Assert.Equal([Bar.settingsButton, Bar.goalsButton, Bar.playButton], Badged());
        UI.toolBar.RemoveBadgeFromGoalsButton();
        Assert.Equal([Bar.settingsButton, Bar.playButton], Badged());
        UI.toolBar.RemoveBadgeFromSettings();
        // Pressing Play takes its badge away without a call to remove it.
        game.Program.Click("Play");
        Assert.Empty(Badged());

        static ToolbarButton[] Badged() => [.. Bar.buttonParent.Children.OfType<ToolbarButton>().Where(button => button.Find<KDRBadge>() is not null)];
    }

    [Fact]
    public void A_button_that_replaces_another_takes_its_place_and_its_orders()
    {
        (Rect place, int presses) = (Bar.hintButton.ScreenBox, 0);
        Bar.SetToolbarButton(KDRToolbarButtons.Hint, new() { Art = "icons/star", Text = "Peek" });
        UI.toolBar.SetToolbarButtonCallback(KDRToolbarButtons.Hint, () => presses++);
        // The new button needs a frame to be laid out before it can be clicked and before its box
        // can be compared with the old one.
        game.Program.RunFrame().Click("Peek");
        Assert.Equal((1, place), (presses, Bar.hintButton.ScreenBox));
        Assert.Null(game.Program.FindShown("Hint"));

        UI.SetToolBarButtonInteraction(KDRToolbarButtons.Hint, false);
        // A locked button is still there, so being active and being interactable are two separate
        // answers.
        Assert.Equal((true, false), (Bar.GetToolbarButtonObjectIsActive(KDRToolbarButtons.Hint), Bar.GetToolbarButtonIsInteractable(KDRToolbarButtons.Hint)));
        // A button that isn't shown gives false for both and causes no exception.
        Assert.Equal((false, false), (Bar.GetToolbarButtonObjectIsActive(KDRToolbarButtons.Winning), Bar.GetToolbarButtonIsInteractable(KDRToolbarButtons.Winning)));
    }

    [Fact]
    public void Play_may_have_another_picture_and_another_light()
    {
        UI.toolBar.SetPlayButtonSprite("icons/star");
        UI.toolBar.SetPlayButtonGlowVisualParameters(Color.Clear, new(1, 0, 0, 0), KDRImageFlasher.ColorModificationType.Add);
        UI.StartPlayButtonGlow();
        game.Program.Play(0.3f);
        KDRImageFlasher light = Bar.playButton.Flasher;
        Assert.Equal(("icons/star", 1f, 0f), (Bar.playButton.Art, light.Color.R, light.Color.G));
        // The second colour has 0 as its last component, yet the light is more than half visible:
        // its strength comes from the flashing and not from that component. After 0.3 seconds it
        // hasn't reached its full strength.
        Assert.InRange(light.Opacity, 0.5f, 0.7f);
    }

    [Fact]
    public void The_toolbar_may_fade_on_its_way_and_a_disabled_one_leaves_its_clicks_to_the_table()
    {
        // Taken while the toolbar is in place, because the same point is tested again after it has
        // been moved and disabled.
        Vector2 play = Bar.playButton.ScreenBox.Centre;
        Bar.fadeInAndOut = true;
        UI.ToggleToolbar();
        // Stops halfway through the toggle, where a fading bar is neither fully visible nor gone.
        // The opacity is set on the parent of the container and not on the container itself.
        game.Program.Play(KDRToolbarController.TOGGLE_ANIMATION_DURATION / 2);
        Assert.InRange(((Element)Bar.toolbarContainerRect.Parent!).Opacity, 0.1f, 0.9f);
        UI.ToggleToolbar();
        game.Program.Play(1);
        Assert.True(UI.IsScreenPointBlockedByUI(play));

        UI.toolBar.DisableToolbar();
        // The table gets its clicks back after one frame, with no animation to wait for.
        game.Program.RunFrame();
        Assert.False(UI.IsScreenPointBlockedByUI(play));
    }

    [Fact]
    public void The_button_for_the_deal_can_be_marked_and_locked_alone()
    {
        KDRHeaderController header = UI.inGameHeader;
        KDRHeaderElements elements = header.currentlyDisplayedElement;
        header.SetBadgeVisibleForDealTypeButton(true);
        header.SetDealTypeButtonInteraction(false);
        Assert.Equal((true, false), (elements.buttonDealType.Find<KDRBadge>() is not null, elements.buttonDealType.Interactable));
        // The settings button is compared too, since an order for one button must not spill over
        // to the other.
        Assert.Equal((false, true), (elements.buttonSettings.Find<KDRBadge>() is not null, elements.buttonSettings.Interactable));
        header.SetBadgeVisibleForDealTypeButton(false);
        Assert.Null(elements.buttonDealType.Find<KDRBadge>());
    }

    [Fact]
    public void The_header_tells_what_it_and_the_windows_edges_take_from_the_table()
    {
        KDRHeaderController header = UI.inGameHeader;
        game.Program.Window.SafeInsets = new(100, 0, 50, 25); // a pixel is 2.56 units
        game.Program.Play(0.1f);
        // The insets are in pixels and the sizes in units: 100 x 2.56 = 256 on the left, 50 x 2.56
        // = 128 on the right, and 25 x 2.56 = 64 at the top, where the header adds its own 112.
        // The width is 1280 x 2.56 = 3276.8, rounded to 3277.
        Assert.Equal([256, 128, 64 + 112, 3277], Rounded(header.GetLeftPanelSize(), header.GetRightPanelSize(), header.GetTopPanelSize(), header.GetWidth()));
        header.currentlyDisplayedElement.configuration = KDRHeaderElements.Configuration.Floating;
        // A floating header takes no strip of the table, so only the inset of 64 is left.
        Assert.Equal([64], Rounded(header.GetTopPanelSize()));

        static float[] Rounded(params float[] lengths) => [.. lengths.Select(length => MathF.Round(length))];
    }

    [Fact]
    public void An_overlay_for_a_button_that_the_header_lacks_shows_only_its_text()
    {
        KDRHeaderFTUEOverlayController overlay = UI.InstantiateMultiLayoutUI(() => new KDRHeaderFTUEOverlayController());
        // 7 names no overlay, which costs one logged error but must not stop the view from
        // opening.
        overlay.EnableSpecificOverlay((KDRHeaderFTUEOverlayElements.OverlayType)7);
        overlay.SetText("Look here");
        UI.ShowView(overlay);
        // With no button to stand beside, the text is centred: 640 is half the window's width.
        Assert.Equal(640, game.Program.Play(1).FindShown("Look here")!.ScreenBox.Centre.X, 1f);
        Assert.Null(overlay.Find<RoundButton>(withInactive: false));
        Assert.Equal(["No FTUE overlay defined for: 7"], game.Program.Log.Errors);
    }

    [Fact]
    public void A_row_of_the_play_menu_can_be_locked_and_get_another_picture()
    {
        game.Settings.winningDealsAmount = 0;
        game.Program.Click("Play").Play(1);
        KDRPlayMenuElements menu = UI.playMenu.currentlyDisplayedElement;
        Assert.Equal(6, menu.GetNumButtonsVisible());
        UI.playMenu.SetPlayMenuButtonInteraction(PlayMenuButtons.ReplayDeal, false);
        menu.SetPlayMenuButtonSprite(PlayMenuButtons.ReplayDeal, "icons/lock");
        game.Program.Click(menu.replayDealButton.Title).Play(1);
        // The locked row ignores the click, so the menu is still open for the next one.
        Assert.Equal((true, "icons/lock"), (UI.IsViewDisplayed(UI.playMenu), menu.replayDealButton.Find<Icon>()!.Art));

        game.Program.Click(menu.winningDealButton.Title);
        // The winning deal arrives in its own time, so frames run until it is in play. The game's
        // clock stands still meanwhile, and the wait fails after 60 real seconds.
        game.Program.WaitUntil(() => game.Logic.currDeal!.type == KDRDealBase.Type.Winning);
    }

    [Fact]
    public void A_tab_is_marked_in_every_header_of_its_place_until_all_are_taken_away()
    {
        const string Place = KDRPlayMenuHeaderManager.PLAY_MENU_HEADER, Tab = SpiderPlayMenuHeaderManager.SPIDERETTE_BUTTON_NAME;
        KDRPlayMenuHeaderManager tabs = KDRPlayMenuHeaderManager.instance!;
        // Two headers share one place and the third has another, so the badge must appear in the
        // first two and not in the third.
        KDRPlayMenuHeaderElements[] headers =
            [.. new[] { Place, Place, SpiderPlayMenuHeaderManager.STATISTICS_MENU_HEADER }.Select(place => tabs.AttachPlayMenuHeaderButtonIfNeeded(UI.uiRoot, place)!)];
        tabs.SetButtonBadgeShowing(Tab, true, Place);
        Assert.Equal([true, true, false], headers.Select(header => header.GetSpecificButton(Tab)!.Find<KDRBadge>() is not null));
        tabs.SetButtonBadgeShowing(Tab, false, Place);
        Assert.All(headers, header => Assert.Null(header.Find<KDRBadge>()));

        Assert.Null(headers[0].GetSpecificButton("Other"));
        // An unknown name gives null and exactly one error.
        Assert.Equal(["Could not find KDRPlayMenuHeaderButton with name: Other"], game.Program.Log.Errors);
        tabs.DetachAllPlayMenuHeaders();
        Assert.DoesNotContain(headers, header => header.Live());
    }

    [Fact]
    public void The_results_ask_again_whether_their_further_buttons_are_wanted()
    {
        bool isWanted = true;
        KDRResultsController results = UI.ShowResultsUI(performNewRecordAnimations: false);
        results.SetInfoDescriptionText("A second line");
        results.currentlyDisplayedElement.additionalButtonsContainer.Add(new KDRTMPButton { Text = "Share" });
        // The function reads the local variable each time it is called, so the change below needs
        // no new assignment, only another refresh.
        results.wantsAdditionalButtons = () => isWanted;
        UI.RefreshResultsView();
        Assert.NotNull(game.Program.Play(1).FindShown("Share"));
        isWanted = false;
        UI.RefreshResultsView();
        // The button is gone as soon as the refresh returns, with no frame played.
        Assert.Null(game.Program.FindShown("Share"));
        Assert.NotNull(game.Program.FindShown("A second line"));
    }

    [Fact]
    public void A_listener_for_the_badge_of_the_goals_hears_nothing_of_the_settings()
    {
        List<bool> heard = [];
        // Set before the listener is added, which therefore hears true as the present state. If
        // the settings badge reached it as well, the list would hold three entries.
        UI.BadgeGoalsButton(true);
        UI.AddGoalsBadgeListener(heard.Add);
        UI.SetSettingsButtonBadgeVisible(true);
        UI.BadgeGoalsButton(false);
        Assert.Equal([true, false], heard);
    }
}
