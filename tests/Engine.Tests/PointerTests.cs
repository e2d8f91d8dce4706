/*
 * Feeds presses, moves, touches and wheel-free clicks to a headless game and checks which element
 * reacts. Most tests lay out a few buttons whose handlers write to a shared log, send input, run
 * frames and compare the log. Input sent through the window only waits there until a frame takes
 * it, while the game's own Press, Move, Release and Click can be chained. Several tests hide the
 * upper of two buttons on its click, to see whether a quick second click falls through to the
 * lower.
 */
using Engine.Layout;
using Engine.Machine;

namespace Engine.Tests;

public class PointerTests
{
    /// <summary>
    /// xUnit makes a new instance for each test, so the log starts empty.
    /// </summary>
    private readonly List<string> log = [];

    [Fact]
    public void The_topmost_element_is_hit_and_a_click_needs_release_over_it()
    {
        using var game = new HeadlessGame(1000, 1000);
        game.Add(new Canvas
        {
            Children =
            [
                Button("below", 0),
                Button("above", 100),
                new Element { TakesInput = true, BlocksInput = false, Anchor = Anchor.Fill },
            ],
        });
        // Both buttons lie under 520; the later child is on top. The element that fills the canvas
        // lies above them, but lets input through because it does not block.
        game.Click(520, 500);
        Assert.Equal(["above"], log);
        game.Press(480, 500).Move(900, 900).Release();
        Assert.Equal(["above"], log);
        // Only "below" reaches this far left: it covers about 451 to 549, and "above" starts at
        // about 500.
        game.Click(455, 500);
        Assert.Equal(["above", "below"], log);
    }

    [Fact]
    public void The_second_half_of_a_double_click_is_not_for_what_has_appeared_meanwhile()
    {
        using var game = new HeadlessGame(1000, 1000);
        Element below = Button("below", 0), above = Button("above", 0);
        // Runs after the handler that writes to the log, so the count includes the present click:
        // the button stays after the first and goes after the second.
        above.Clicked += () => above.Active = log.Count < 2;
        game.Add(new Canvas { Children = [below, above] });
        game.Click(500, 500).Click(500, 500).Click(500, 500);
        Assert.Equal(["above", "above"], log); // the same button takes quick clicks
        game.Play(0.5f).Click(500, 500);
        Assert.Equal(["above", "above", "below"], log);
    }

    [Fact]
    public void The_second_half_of_a_double_tap_may_land_beside_the_first()
    {
        using var game = new HeadlessGame(1000, 1000);
        Element below = Button("below", 0), above = Button("above", 0);
        above.Clicked += () => above.Active = false;
        game.Add(new Canvas { Children = [below, above] });
        // 15 pixels apart and 0.1 seconds between them. The second tap would hit "below", which is
        // uncovered by then, but still belongs to the first.
        foreach (float place in (float[])[500, 515])
        {
            foreach (InputKind kind in (InputKind[])[InputKind.PointerDown, InputKind.PointerUp])
                game.Window.Send(new(kind) { Position = new(place, 500), IsTouch = true });
            game.Play(0.1f);
        }
        Assert.Equal(["above"], log);
    }

    [Theory]
    [InlineData(0.1f, 2, 1)] // seconds after the first click, and how long the program is held up then
    [InlineData(1, 0.1f, 2)]
    public void A_double_click_stays_one_while_the_program_is_held_up(float rest, float heldUp, int expected)
    {
        using var game = new HeadlessGame(1000, 1000);
        Element below = Button("below", 0), above = Button("above", 0);
        above.Clicked += () => above.Active = false;
        game.Add(new Canvas { Children = [below, above] });
        game.Click(500, 500).Play(rest).Window.Send(new(InputKind.PointerDown) { Position = new(500, 500) });
        // The press was sent before this long frame, so its time of arrival has to count. After a
        // rest of 0.1 seconds it is still a double click, though the frame takes 2; after a rest
        // of 1 second it is a new click and reaches "below".
        game.RunFrame(heldUp).Release();
        Assert.Equal(expected, log.Count);
    }

    [Fact]
    public void A_double_click_stays_one_while_the_program_is_held_up_between_its_first_press_and_release()
    {
        using var game = new HeadlessGame(1000, 1000);
        Element below = Button("below", 0), above = Button("above", 0);
        above.Clicked += () => above.Active = false;
        game.Add(new Canvas { Children = [below, above] });
        game.Press(500, 500);
        foreach (InputKind kind in (InputKind[])[InputKind.PointerUp, InputKind.PointerDown, InputKind.PointerUp])
            game.Window.Send(new(kind) { Position = new(500, 500) });
        // A release and a press are not taken in the same frame, so the rest of the queue is
        // handled only after the 2 seconds. That delay must not turn the second press into a new
        // click.
        game.RunFrame(2).Play(0.1f);
        Assert.Equal(["above"], log);
    }

    [Fact]
    public void A_click_on_a_screen_that_has_been_seen_counts_also_while_older_input_waits()
    {
        using var game = new HeadlessGame(1000, 1000);
        Element opener = Button("opener", 0), row = Button("row", 200);
        opener.Clicked += () => (opener.Active, game.Stage.Pointer.HasNewScreen) = (false, true);
        game.Add(new Canvas { Children = [opener, row] });
        game.Click(500, 500);
        Send(500, InputKind.PointerDown, InputKind.PointerUp); // a habit; the first picture takes a second
        Send(600, InputKind.PointerMove);
        game.RunFrame(1).RunFrame(0.3f);
        // Sent after two frames have run with the row in place, so this pair counts, unlike the
        // pair at 500. The row covers about 549 to 646, so only 600 hits it.
        Send(600, InputKind.PointerDown, InputKind.PointerUp);
        game.RunFrame(0.3f).RunFrame(0.3f);
        Assert.Equal(["opener", "row"], log);

        void Send(float x, params InputKind[] kinds) => Array.ForEach(kinds, kind => game.Window.Send(new(kind) { Position = new(x, 500) }));
    }

    [Fact]
    public void A_parent_that_takes_a_drag_cancels_the_click_of_the_child()
    {
        using var game = new HeadlessGame(1000, 1000);
        Element button = Button("clicked", 0);
        game.Add(new Canvas
        {
            Children =
            [
                new Element { Anchor = Anchor.Fill, TakesInput = true, Dragged = pointer => log.Add($"{pointer.Movement.X}"), Children = [button] },
            ],
        });
        game.Press(500, 500).Move(504, 500);
        Assert.Empty(log);
        // The 4 pixels before were too few for a drag. Once it starts, the movement is counted
        // from the last place, 514 - 504 = 10, not from the press, and the release clicks nothing.
        game.Move(514, 500).Move(520, 500).Release();
        Assert.Equal(["10", "6"], log);
    }

    [Fact]
    public void A_second_finger_of_which_a_left_window_hears_no_more_zooms_nothing()
    {
        using var game = new HeadlessGame(1000, 1000);
        game.Add(new Canvas
        {
            Children = [new Element { Anchor = Anchor.Fill, TakesInput = true, Dragged = _ => log.Add("drag"), Pinched = pixels => log.Add($"{pixels}") }],
        });
        Touch(InputKind.PointerDown, 0, 500);
        Touch(InputKind.PointerDown, 1, 600);
        Touch(InputKind.PointerMove, 0, 480);
        // Only finger 0 is named, and finger 1 never sends a release. Both must be forgotten: with
        // finger 1 still at 600, the last move would pinch by -20 instead of dragging.
        Touch(InputKind.PointerCancel, 0, 480);
        Touch(InputKind.PointerDown, 0, 500);
        Touch(InputKind.PointerMove, 0, 520);
        Assert.Equal(["20", "drag"], log);

        void Touch(InputKind kind, int finger, float x)
        {
            game.Window.Send(new(kind) { Pointer = finger, IsTouch = true, Position = new(x, 500) });
            game.RunFrame();
        }
    }

    [Fact]
    public void Clipped_and_turned_elements_are_hit_where_they_are_seen()
    {
        using var game = new HeadlessGame(2048, 2048);
        Element turned = new() { Size = new(400, 20), TakesInput = true, LocalEuler = new(0, 0, 90), Clicked = () => log.Add("turned") };
        game.Add(new Canvas
        {
            Children = [new Element { Size = new(100, 200), Clips = true, Children = [turned] }],
        });
        // One unit is one pixel here. Turned, the element is 20 wide and 400 high, and its parent
        // cuts it to 100 above and below the centre. So 90 hits, 40 to the side misses, and 150 is
        // clipped away.
        game.Click(1024, 1024 + 90);
        Assert.Equal(["turned"], log);
        game.Click(1024 + 40, 1024);
        game.Click(1024, 1024 + 150);
        Assert.Single(log);
    }

    [Fact]
    public void Down_and_up_in_one_frame_are_both_seen()
    {
        using var game = new HeadlessGame();
        game.Window.Send(new(InputKind.PointerDown));
        game.Window.Send(new(InputKind.PointerUp));
        // One frame takes one change of phase, so the release waits for the next frame and a fast
        // click is not lost.
        game.RunFrame();
        Assert.Equal(PointerPhase.Began, game.Stage.Pointer.Phase);
        game.RunFrame();
        Assert.Equal(PointerPhase.Ended, game.Stage.Pointer.Phase);
        game.RunFrame();
        Assert.Equal(PointerPhase.None, game.Stage.Pointer.Phase);
    }

    /// <summary>
    /// In a window of 1000 pixels a canvas unit is 1000 / 2048 of a pixel: the button is about 98
    /// pixels wide, and an x of 100 moves it by about 49.
    /// </summary>
    private Element Button(string name, float x) =>
        new() { Size = new(200, 200), AnchoredPosition = new(x, 0), TakesInput = true, Clicked = () => log.Add(name) };
}
