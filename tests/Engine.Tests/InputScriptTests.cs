/*
 * Plays InputScripts against a headless game. The constructor reads all lines and throws on a
 * wrong one; Play is then called with the clock before each frame until Ended. Commands that wait
 * for something on the screen are tried on Screen, whose dialog covers the button they want.
 */
using Engine.Layout;
using Engine.Machine;
using Engine.Widgets;

namespace Engine.Tests;

public class InputScriptTests
{
    [Fact]
    public void Lines_are_played_at_their_time_or_one_after_the_other()
    {
        using var game = new HeadlessGame(1000, 800);
        var log = new List<string>();
        void Note(string what) => log.Add($"{game.Stage.Time.RealSeconds:0.0} {what}");
        game.Add(new Canvas
        {
            Children =
            [
                new Element
                {
                    Anchor = Anchor.Fill, TakesInput = true,
                    Pressed = pointer => Note($"press {pointer.Position.X} {pointer.Position.Y}"), Released = _ => Note("release"),
                    WheelTurned = pointer => Note($"wheel {pointer.Movement.Y}"),
                },
            ],
        });
        game.Stage.Resized += () => Note($"size {game.Stage.WindowSize.X}");
        game.Stage.Keyboard.Focus = input =>
        {
            if (input.Text is { } text) Note(text);
            return true;
        };

        // A script counts y from the top and the stage from the bottom, so 100 in a window 800
        // high arrives as 700. "at" is a time on the clock, while "wait" counts from the command
        // before: the wheel turns at 0.6 and the text comes at 1.1, with its double space kept.
        var script = new InputScript(["# a comment", "at 0.5 press 300 100", "release", "wheel -2", "wait 0.5", "text a b  c", "resize 400 900", "wait 0.5", "quit"]);
        while (!script.Ended)
        {
            script.Play(game.Clock.Seconds, game.Stage);
            game.RunFrame();
        }
        Assert.Equal(["0.5 press 300 700", "0.5 release", "0.6 wheel -2", "1.1 a b  c", "1.2 size 400"], log);
        Assert.True(game.Stage.QuitRequested);
    }

    /// <summary>
    /// The label holds tags and a line break, which the pattern must see past; its * covers the 2.
    /// </summary>
    [Theory]
    [InlineData("click New Deal")]
    [InlineData("until Level * of 3")]
    [InlineData("gone Question")]
    public void A_command_waits_until_the_dialog_above_is_gone(string line)
    {
        using var game = new HeadlessGame();
        var screen = game.Add(new Screen());
        var script = new InputScript([line]);
        Play(script, game, seconds: 3);
        Assert.Equal((false, 0), (script.Ended, screen.Deals));

        screen.Dialog.Active = false;
        Play(script, game, seconds: 1);
        // Only the click raises Deals; the other two commands just look.
        Assert.Equal((true, line.StartsWith("click") ? 1 : 0), (script.Ended, screen.Deals));
        Assert.NoErrors(game.Log.Errors);
    }

    [Fact]
    public void What_never_comes_is_logged_with_what_the_screen_shows_and_ends_the_script()
    {
        using var game = new HeadlessGame();
        game.Add(new Screen());
        var script = new InputScript(["until Question", "click New Deal", "quit"]);
        // Longer than the script's patience. "until Question" is met at once, but the dialog is
        // never closed, so the click gives up and "quit" is not reached.
        Play(script, game, seconds: 130);
        Assert.EndsWith("Line 2 of the script: 'New Deal' can't be clicked. The screen shows: Question", Assert.Single(game.Log.Errors));
        Assert.True(script.Ended);
        Assert.False(game.Stage.QuitRequested);
    }

    [Fact]
    public void An_interruption_is_clicked_away_each_time()
    {
        using var game = new HeadlessGame();
        var screen = game.Add(new Screen());
        // The dialog is open at the start and comes back after the first deal, so it has to be
        // clicked away before each of the two clicks.
        Play(new InputScript(["whenever Question", "click New Deal", "click New Deal"]), game, seconds: 10);
        Assert.Equal(2, screen.Deals);
    }

    [Theory]
    [InlineData("jump")]
    [InlineData("press 3")]
    [InlineData("press 3 x")]
    [InlineData("key nothing")]
    [InlineData("at soon quit")]
    [InlineData("at 3")]
    [InlineData("until")]
    [InlineData("drag all Left Right")]
    public void A_wrong_line_is_named(string line)
    {
        // The valid first line shows that the right line is named, and that the error comes before
        // anything is played.
        var error = Assert.Throws<FormatException>(() => new InputScript(["quit", line]));
        Assert.Contains("Line 2", error.Message);
    }

    /// <summary>
    /// A sign makes the time relative: +1.02:00 is a day and two hours on from the clock's start at
    /// noon, -00:30 half an hour back.
    /// </summary>
    [Theory]
    [InlineData("time 2026-03-31T23:59Z", "2026-03-31T23:59Z")]
    [InlineData("time +1.02:00", "2026-03-15T14:00")]
    [InlineData("time -00:30", "2026-03-14T11:30")]
    public void The_wall_clock_jumps_and_no_time_passes_in_the_game(string line, string expected)
    {
        using var game = new HeadlessGame();
        new InputScript([line]).Play(0, game.Stage);
        Assert.Equal((DateTimeOffset.Parse(expected), 0), (game.Clock.Now, game.Clock.Seconds));
    }

    private static void Play(InputScript script, HeadlessGame game, int seconds)
    {
        // Counts 60 frames to a second, so 130 seconds are 7800 frames. It doesn't stop when the
        // script has ended.
        for (int frame = 0; frame < 60 * seconds; frame++)
        {
            script.Play(game.Clock.Seconds, game.Stage);
            game.RunFrame();
        }
    }

    /// <summary>A button behind a dialog, which each of its clicks brings back.</summary>
    private sealed class Screen : Canvas
    {
        public Screen()
        {
            Add(new Element { Name = "New Deal", Size = new(200, 100), TakesInput = true, Clicked = Deal });
            Add(new Label { Text = "Level <b>2</b>\nof 3" });
            // Added last, so it lies over the button and the label and takes their clicks.
            Add(Dialog).Clicked = () => Dialog.Active = false;
        }

        /// <summary>
        /// The initializer runs before the constructor's body, which can therefore add the dialog.
        /// </summary>
        public Element Dialog { get; } = new() { Anchor = Anchor.Fill, TakesInput = true, Children = [new Label { Text = "Question" }] };

        public int Deals { get; private set; }

        private void Deal() => (Deals, Dialog.Active) = (Deals + 1, true);
    }
}
