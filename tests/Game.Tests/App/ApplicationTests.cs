/*
 * Runs a headless game frame by frame, feeds it touches, keys, wheel turns and window events, and
 * checks how the application around the cards answers: target frame rate, redrawing, full screen,
 * cameras, the play clock and the start of a deal. A test makes its own game, lets simulated time
 * pass with Play or RunFrame, and then reads the state. KDRUIManager.instance is static, so it is
 * used only once a game has been made.
 */
using Game.Tests.Spider;
using Game.UI;

namespace Game.Tests.App;

public class ApplicationTests
{
    [Fact]
    public void The_frame_rate_drops_while_nothing_happens_and_is_back_with_the_next_touch()
    {
        using var game = new TableGame();
        // Without automatic hints it is the input sent below that wakes the stage, not something
        // the game starts by itself.
        game.Settings.isAutoHintsEnabled = false;
        game.Deal().Program.Play(3);
        Stage stage = game.Program.Stage;
        Assert.Equal(30, stage.TargetFrameRate);

        game.Program.Press(640, 500);
        Assert.Equal(60, stage.TargetFrameRate);
        game.Program.Release().Play(0.9f);
        Assert.Equal(60, stage.TargetFrameRate);
        // The hold after a release ends somewhere between 0.9 s, checked above, and 0.9 + 0.5 =
        // 1.4 s, checked here.
        game.Program.Play(0.5f);
        Assert.Equal(30, stage.TargetFrameRate);
    }

    [Fact]
    public void A_text_that_glides_on_after_the_wheel_and_a_waiting_sign_keep_the_full_rate()
    {
        using var game = new TableGame();
        game.Settings.isAutoHintsEnabled = false;
        Stage stage = game.Program.Stage;
        // A hundred lines make the text longer than the window, so that the wheel has something to
        // move.
        KDRUIManager.instance!.ShowTextBlockMenu("Title", string.Join('\n', Enumerable.Repeat("Line", 100)));
        game.Program.Move(640, 400).Play(4);
        Assert.Equal(30, stage.TargetFrameRate);
        game.Program.Wheel(-3).Play(0.1f);
        Assert.Equal(60, stage.TargetFrameRate);
        game.Program.Play(3);
        Assert.Equal(30, stage.TargetFrameRate);

        uint waiting = KDRUIManager.instance.StartLoading();
        game.Program.Play(3);
        Assert.Equal(60, stage.TargetFrameRate);
        KDRUIManager.instance.StopLoading(waiting);
        game.Program.Play(3);
        Assert.Equal(30, stage.TargetFrameRate);
    }

    [Fact]
    public void The_full_rate_holds_while_somebody_needs_it_and_as_long_as_was_promised()
    {
        using var game = new HeadlessGame();
        // This limiter is updated by hand in RatesAfter. The game runs no frame here and only
        // lends the stage whose rate is read.
        var limiter = new KDRFrameRateLimiter();
        bool isBusy = true;
        Func<bool> test = () => isBusy;
        limiter.AddFrameRateLimiterBlocker(test);
        limiter.ResetTimer(1);
        limiter.ResetTimer(0.1f); // never shortens a promise
        Assert.Equal([60, 60, 60], RatesAfter(0.2f, 0.2f, 0.2f));
        isBusy = false;
        // The promise of 1 s is still whole at this point: 0.4 s and 0.8 s lie within it, 1.2 s is
        // past it.
        Assert.Equal([60, 60, 30], RatesAfter(0.4f, 0.4f, 0.4f)); // the time stood still while it was busy

        int[] RatesAfter(params float[] seconds) => [.. seconds.Select(second =>
        {
            limiter.DoUpdate(new(second, second));
            return game.Stage.TargetFrameRate;
        })];
    }

    [Fact]
    public void A_resting_table_is_not_drawn_again()
    {
        using var game = new TableGame();
        game.Deal().Program.Play(2);
        int before = game.Program.Graphics.PicturesDrawn;
        game.Program.Play(5);
        Assert.Equal(before, game.Program.Graphics.PicturesDrawn);
    }

    [Fact]
    public void F11_switches_full_screen_and_the_next_start_remembers()
    {
        using var game = new TableGame();
        Assert.False(game.Program.Window.FullScreen);
        game.Program.Press(Key.F11);
        Assert.True(game.Program.Window.FullScreen);
        // A fresh settings object knows nothing of the key press, so a true value can only have
        // come through the stored engine preferences.
        var next = new SpiderUserSettings();
        next.LoadEnginePreferenceValues();
        Assert.True(next.androidFullscreenSetting);
    }

    [Fact]
    public void F11_works_at_once_after_the_desktop_has_ended_the_full_screen()
    {
        using var game = new TableGame();
        game.Program.Press(Key.F11).Resize(1920, 1080);
        // Set on the window itself, past the game, which has to notice it with the resize that
        // follows. If its setting stayed on, the next F11 would switch off instead of on.
        game.Program.Window.FullScreen = false;
        game.Program.Resize(1280, 800);
        Assert.False(game.Manager.GetAndroidFullscreenSetting());
        game.Program.Press(Key.F11);
        Assert.True(game.Program.Window.FullScreen);
    }

    [Fact]
    public void The_switch_in_the_open_settings_follows_F11()
    {
        using TableGame game = new TableGame().Deal();
        game.Program.Click("Settings").Play(1).Press(Key.F11).Play(1);
        // Starts as false, so the test also fails if no row has this ID and the callback never
        // runs.
        bool isOn = false;
        KDRUIManager.instance!.settingsMenu!.ForEachEntryWithID("AndroidFullscreen", row => isOn = row.Find<Switch>()!.IsOn);
        Assert.True(isOn);
    }

    [Fact]
    public void A_further_camera_sees_as_much_as_the_tables_own()
    {
        using TableGame game = new TableGame().Deal();
        var camera = new Camera();
        game.Manager.supportGameCameras.Add(camera);
        game.Playfield.SetCameraOrthographicSize(game.Playfield.gameCamera, 300);
        Assert.Equal(300, camera.HalfHeight);
    }

    /// <summary>
    /// The last two rows leave for two reasons and come back in either order, so the clock may
    /// depend neither on the order nor on a single event.
    /// </summary>
    [Theory]
    [InlineData(new[] { InputKind.Minimised }, new[] { InputKind.Restored })]
    [InlineData(new[] { InputKind.FocusLost }, new[] { InputKind.FocusGained })]
    [InlineData(new[] { InputKind.FocusLost, InputKind.Minimised }, new[] { InputKind.FocusGained, InputKind.Restored })]
    [InlineData(new[] { InputKind.FocusLost, InputKind.Minimised }, new[] { InputKind.Restored, InputKind.FocusGained })]
    public void The_clock_stands_still_while_the_player_is_away(InputKind[] leaving, InputKind[] returning)
    {
        using var game = new TableGame();
        game.Deal().DragMove(new(4, 3, 1)).Program.Play(1);
        SendEach(leaving);
        game.Program.Play(5);
        float time = game.Logic.gameplayTime;
        SendEach(returning);
        game.Program.Play(1);
        Assert.InRange(time, 0.9f, 1.1f);
        // One second before and one after make about 2 s. If the five seconds away were added on
        // the return, it would be about 7 s.
        Assert.InRange(game.Logic.gameplayTime, 1.9f, 3.1f);

        void SendEach(InputKind[] events)
        {
            foreach (InputKind kind in events)
            {
                game.Program.Window.Send(new(kind));
                // A frame after each event makes the game handle them one by one.
                game.Program.RunFrame();
            }
        }
    }

    [Fact]
    public void It_stands_still_in_a_menu_too_even_if_the_window_was_minimised_meanwhile()
    {
        using var game = new TableGame();
        game.Deal().DragMove(new(4, 3, 1)).Program.Play(1);
        game.Program.Click("Settings").Play(1);
        float time = game.Logic.gameplayTime;
        // The open menu already stops the clock, so the restored window must not set it going
        // again.
        game.Program.Window.Send(new(InputKind.Minimised));
        game.Program.RunFrame();
        game.Program.Window.Send(new(InputKind.Restored));
        game.Program.Play(3);
        Assert.Equal(time, game.Logic.gameplayTime);
    }

    [Fact]
    public void A_window_that_changes_before_the_cards_fly_doesnt_end_the_deal()
    {
        using var game = new TableGame();
        game.Settings.isAudioEnabled = true; // the cards are shuffled first
        game.Logic.DealNewRandomGameWithSeed(8);
        game.Program.Resize(700, 1000);
        Assert.Equal(KDRGameLogic.State.Dealing, game.Logic.gameState);
        // The resize lays the table out anew in the middle of the deal; cards that have not flown
        // yet must still wait below the visible table.
        Assert.All(game.Playfield.deck.myCards, card => Assert.True(card.LocalPosition.Y < -500, "seen too early"));
        game.Program.Play(5);
        Assert.True(game.Logic.CanCardsBeTouchedRightNow());
    }
}
