/*
 * Tests buttons, toggles and sliders through a HeadlessGame: the tests send pointer input and let
 * time pass, then look at state, colour and calls. What the controls call is written to the log
 * list, so the order and number of calls can be compared. The controls lie around the window's
 * middle at (1024, 1024). xUnit creates the class anew for each test, so game and log start fresh.
 */
using Engine.Layout;
using Engine.Machine;
using Engine.Widgets;

namespace Engine.Tests;

public class ControlTests : IDisposable
{
    /// <summary>
    /// Each state has its own red, and Normal keeps the default of 1, so the tint alone tells which
    /// state is shown.
    /// </summary>
    private static readonly StateColors Colors = new()
    {
        Highlighted = new(0.9f, 0, 0), Pressed = new(0.7f, 0, 0), Selected = new(0.5f, 0, 0), Disabled = new(0.3f, 0, 0), FadeSeconds = 0.2f,
    };

    private readonly HeadlessGame game = new(2048, 2048); // one unit is one pixel
    private readonly List<string> log = [];

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_button_shows_its_state_and_fades_between_two()
    {
        var face = new Image { Anchor = Anchor.Fill };
        var button = new Button { Name = "ok", Size = new(200, 100), Target = face, Colors = Colors, Children = [face] };
        game.Add(new Canvas { Children = [button] });

        // Outside the button, which reaches from 924 to 1124. The 0.3 seconds are longer than the
        // fade of 0.2, so the tint has arrived.
        game.Move(100, 100).Play(0.3f);
        Assert.Equal((ControlState.Normal, 1f), (button.State, face.Tint.R));
        game.Move(1024, 1024).RunFrame(0.1f);
        Assert.InRange(face.Tint.R, 0.91f, 0.99f);
        game.Play(0.3f);
        Assert.Equal((ControlState.Highlighted, 0.9f), (button.State, face.Tint.R));
        game.Press(1024, 1024).Play(0.3f);
        Assert.Equal((ControlState.Pressed, 0.7f), (button.State, face.Tint.R));
        game.Release().Move(100, 100).Play(0.3f);
        Assert.Equal((ControlState.Selected, 0.5f), (button.State, face.Tint.R));
        game.Stage.Pointer.Select(null);
        Assert.Equal(ControlState.Normal, button.State);

        // The parent is locked while it is switched off, so the button comes back in a state it
        // has not shown yet, and one frame must be enough for the full colour.
        button.Parent!.Active = false;
        ((Element)button.Parent).Interactable = false;
        button.Parent.Active = true;
        game.RunFrame();
        Assert.Equal((ControlState.Disabled, 0.3f), (button.State, face.Tint.R)); // at once: nobody saw another one
    }

    [Fact]
    public void A_disabled_button_does_nothing_and_keeps_the_click_from_what_lies_behind()
    {
        var button = new Button { Size = new(200, 100), Clicked = () => log.Add("button") };
        game.Add(new Canvas { Children = [new Element { Size = new(500, 500), TakesInput = true, Clicked = () => log.Add("behind"), Children = [button] }] });
        game.Click(1024, 1024);
        button.Interactable = false;
        game.Click(1024, 1024);
        // The second click reached neither: a locked button still blocks input until BlocksInput
        // is off.
        Assert.Equal(["button"], log);
        button.BlocksInput = false;
        game.Play(0.5f).Click(1024, 1024);
        Assert.Equal(["button", "behind"], log);
    }

    [Fact]
    public void A_button_that_appears_under_a_resting_pointer_is_highlighted()
    {
        game.Move(1024, 1024);
        var button = new Button { Size = new(200, 100) };
        game.Add(new Canvas { Children = [button] });
        // The pointer sends nothing new, so the highlight has to come from the frames alone.
        game.RunFrame().RunFrame();
        Assert.Equal(ControlState.Highlighted, button.State);
        button.AnchoredPosition = new(500, 0);
        game.RunFrame().RunFrame();
        Assert.Equal(ControlState.Normal, button.State);
    }

    [Fact]
    public void A_lifted_finger_highlights_nothing()
    {
        var button = new Button { Size = new(200, 100), Clicked = () => log.Add("clicked") };
        game.Add(new Canvas { Children = [button] });
        foreach (InputKind kind in (InputKind[])[InputKind.PointerDown, InputKind.PointerUp])
        {
            game.Window.Send(new(kind) { Position = new(1024, 1024), IsTouch = true });
            game.RunFrame();
        }
        game.Stage.Mark();
        game.RunFrame().RunFrame();
        Assert.Equal(["clicked"], log);
        // The last touch was on the button, but no finger rests there now, so it is not
        // Highlighted.
        Assert.Equal(ControlState.Selected, button.State);
    }

    [Fact]
    public void A_toggle_calls_only_for_changes()
    {
        var mark = new Image();
        var toggle = new Toggle { Size = new(100, 100), Mark = mark, Changed = on => log.Add($"{on}"), Children = [mark] };
        game.Add(new Canvas { Children = [toggle] });
        Assert.False(mark.Active);

        game.Click(1024, 1024);
        toggle.IsOn = true;
        Assert.Equal(["True"], log);
        Assert.True(mark.Active);
        // The mark follows without a call, and the next line then finds the toggle already off.
        toggle.SetSilently(false);
        toggle.IsOn = false;
        Assert.Single(log);
        Assert.False(mark.Active);
    }

    [Fact]
    public void A_slider_follows_the_pointer_without_jumping_under_it()
    {
        Element fill, knob;
        var slider = new Slider { Size = new(1000, 100), Changed = value => log.Add($"{value:0.00}") };
        slider.Add(fill = new Image { Anchor = Anchor.Fill });
        slider.Add(knob = new Image { Anchor = Anchor.Left, Pivot = new(0.5f), Size = new(60, 60) });
        (slider.Fill, slider.Knob) = (fill, knob);
        game.Add(new Canvas { Children = [slider] });
        Assert.Equal(0, fill.Width);

        slider.Value = 0.5f;
        Assert.Equal(500, fill.Width);
        // The knob's middle is at 1024 and it is taken 20 to the right. That distance is kept, so
        // 1144 puts the middle at 1124, and (1124 - 524) / 1000 gives 0.60.
        game.Press(1024 + 20, 1024).Move(1024 + 120, 1024).Release(); // taken at its side
        Assert.Equal(["0.50", "0.60"], log);
        // Beside the knob the press itself moves it: 624 gives 0.10. The pointer then goes far
        // beyond the left end, where the value stops at 0.
        game.Press(1024 - 400, 1024).Move(0, 1024).Release();
        Assert.Equal(["0.50", "0.60", "0.10", "0.00"], log);
        Assert.Equal(0, fill.Width);
    }
}
