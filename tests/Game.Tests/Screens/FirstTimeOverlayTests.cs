/*
 * Checks the explanations laid over toolbar and header for a new player, and the feature buttons
 * that the header can show. Each test opens a TableGame, clicks at window positions and plays some
 * time so that views can come and go before it looks at the result. Clicks count their height from
 * the top of the window while ScreenBox counts from the bottom, so a box's centre must be turned
 * over before it is clicked.
 */
using Game.Screens;
using Game.Tests.Spider;
using Game.UI;

namespace Game.Tests.Screens;

public class FirstTimeOverlayTests
{
    [Fact]
    public void The_toolbar_is_explained_once_and_the_clock_runs_on_afterwards()
    {
        using var game = new TableGame();
        KDRToolbarController toolbar = SpiderUIManager.gameInstance.toolBar;
        game.Deal().DragMove(new(4, 3, 1)).Program.Play(1);
        game.Logic.shouldShowFTUEToolbarLandscape = true;
        // The flag was set in a running game; the explanation comes up with this change of the
        // window's size.
        game.Program.Resize(1200, 800).Play(1);
        float time = game.Logic.gameplayTime;
        // This click doesn't close the explanation: half a second later the clock still stands at
        // the same time. The second click below does.
        game.Program.Click(600, 600).Play(0.5f);
        Assert.False(toolbar.IsToolbarShowing());
        Assert.False(game.Logic.shouldShowFTUEToolbarLandscape);
        Assert.Equal(time, game.Logic.gameplayTime);

        game.Program.Click(600, 600).Play(2);
        Assert.True(toolbar.IsToolbarShowing());
        Assert.False(SpiderUIManager.gameInstance.IsViewDisplayed());
        // Two seconds were played, of which closing may take a part, so more than one has to be on
        // the clock.
        Assert.True(game.Logic.gameplayTime > time + 1);
        // A further resize must not bring back an explanation that has been seen.
        game.Program.Resize(1280, 800);
        Assert.False(SpiderUIManager.gameInstance.IsViewDisplayed());
    }

    [Fact]
    public void Features_have_their_buttons_in_the_header_on_the_side_of_the_players_hand()
    {
        using var game = new TableGame();
        KDRHeaderController header = SpiderUIManager.gameInstance.inGameHeader;
        KDRHeaderElements elements = header.currentlyDisplayedElement;
        var pressed = new List<string>();
        header.SetSettingsButtonCallback(() => pressed.Add("goals"));
        header.SetDealTypeButtonCallback(() => pressed.Add("calendar"));
        header.SetDealTypeButtonImage(WinningDealImages.Daily);
        // Callbacks and a picture alone don't show a button, so clicks in both corners reach
        // nothing.
        game.Program.Click(20, 20).Click(1260, 20);
        Assert.Empty(pressed);

        header.SetSettingsButtonVisible(true);
        header.SetDealTypeButtonVisible(true);
        game.Program.Click(30, 20).Click(1250, 20);
        game.Settings.handedness.value = KDRHandedness.Left;
        game.Program.Click(30, 20).Click(1250, 20);
        // The first two presses go from left to right for the right hand. With the left hand the
        // same two positions answer in reverse.
        Assert.Equal(["goals", "calendar", "calendar", "goals"], pressed);

        header.SetBadgeVisibleForSettingsButton(true);
        // Asking twice must still leave one badge, or the single removal below would leave one
        // behind.
        header.SetBadgeVisibleForSettingsButton(true);
        Assert.Single(elements.buttonSettings.Children.OfType<KDRBadge>());
        header.SetBadgeVisibleForSettingsButton(false);
        Assert.Empty(elements.buttonSettings.Children.OfType<KDRBadge>());
    }

    [Fact]
    public void A_button_of_the_header_is_lit_in_its_place_also_in_another_window()
    {
        using var game = new TableGame();
        SpiderUIManager ui = SpiderUIManager.gameInstance;
        ui.inGameHeader.SetSettingsButtonVisible(true);
        ui.inGameHeader.SetDealTypeButtonVisible(true);
        game.Program.Play(0.1f);
        int dismissed = 0;
        KDRHeaderFTUEOverlayController overlay = ui.ShowHeaderFTUELeaderboardOverlayView(() => dismissed++);
        game.Program.Click(600, 600).Play(0.5f); // was meant for the table
        Assert.Equal(0, dismissed);
        game.Program.Resize(900, 1000).Play(0.5f);
        // The overlay lights a copy of the button. It is looked up only after the resize, and must
        // cover the real button in the new layout exactly.
        RoundButton copy = overlay.currentlyDisplayedElement.Children.OfType<RoundButton>().Single();
        Assert.Equal(ui.inGameHeader.currentlyDisplayedElement.buttonDealType.ScreenBox, copy.ScreenBox);
        Assert.True(overlay.currentlyDisplayedElement.ftueLabel.ScreenBox.Right < copy.ScreenBox.Right);

        // 1000 is the window's height, which turns the box's upward Y into the click's downward
        // one.
        game.Program.Click(copy.ScreenBox.Centre.X, 1000 - copy.ScreenBox.Centre.Y).Play(0.5f);
        Assert.Equal((1, false), (dismissed, ui.IsViewDisplayed()));
    }

    [Fact]
    public void A_long_explanation_stays_inside_a_narrow_window()
    {
        using var game = new TableGame(500, 900);
        SpiderUIManager.gameInstance.inGameHeader.SetDealTypeButtonVisible(true);
        KDRHeaderFTUEOverlayController overlay = SpiderUIManager.gameInstance.ShowHeaderFTUECalendarOverlayView(null);
        // Twelve words make 167 characters, far too many for one line in 500 pixels, so the label
        // has to wrap.
        overlay.SetText(string.Join(" ", Enumerable.Repeat("Kalenderblatt", 12)));
        game.Program.Play(0.5f);
        Assert.True(overlay.currentlyDisplayedElement.ftueLabel.ScreenBox is { Left: > 0, Right: < 500, Height: > 40 });
    }
}
