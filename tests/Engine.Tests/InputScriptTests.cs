using Engine.Layout;
using Engine.Machine;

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

        var script = new InputScript(["# a comment", "at 0.5 press 300 100", "release", "wheel -2", "wait 0.5", "text a b  c", "resize 400 900", "wait 0.5", "quit"]);
        while (!script.Ended)
        {
            script.Play(game.Clock.Seconds, game.Stage);
            game.RunFrame();
        }
        Assert.Equal(["0.5 press 300 700", "0.5 release", "0.6 wheel -2", "1.1 a b  c", "1.2 size 400"], log);
        Assert.True(game.Stage.QuitRequested);
    }

    [Fact]
    public void Things_are_clicked_by_name_and_what_is_not_there_is_logged()
    {
        using var game = new HeadlessGame();
        int clicks = 0;
        game.Add(new Canvas { Children = [new Element { Name = "New Deal", Size = new(200, 100), TakesInput = true, Clicked = () => clicks++ }] });
        var script = new InputScript(["click New Deal", "click Nothing"]);
        for (int i = 0; i < 5; i++)
        {
            script.Play(game.Clock.Seconds, game.Stage);
            game.RunFrame();
        }
        Assert.Equal(1, clicks);
        Assert.Contains("Line 2", Assert.Single(game.Log.Errors));
    }

    [Theory]
    [InlineData("jump")]
    [InlineData("press 3")]
    [InlineData("press 3 x")]
    [InlineData("key nothing")]
    [InlineData("at soon quit")]
    [InlineData("at 3")]
    public void A_wrong_line_is_named(string line)
    {
        var error = Assert.Throws<FormatException>(() => new InputScript(["quit", line]));
        Assert.Contains("Line 2", error.Message);
    }

    [Theory]
    [InlineData("time 2026-03-31T23:59Z", "2026-03-31T23:59Z")]
    [InlineData("time +1.02:00", "2026-03-15T14:00Z")]
    [InlineData("time -00:30", "2026-03-14T11:30Z")]
    public void The_wall_clock_jumps_and_no_time_passes_in_the_game(string line, string expected)
    {
        using var game = new HeadlessGame();
        new InputScript([line]).Play(0, game.Stage);
        Assert.Equal((DateTimeOffset.Parse(expected), 0), (game.Clock.Now, game.Clock.Seconds));
    }
}
