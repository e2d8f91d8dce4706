/*
 * Drives an InputField through a headless window and compares its text, its caret and the reported
 * changes. Each test gets a new game whose field, 400 by 112, lies around pixel (1024, 1024) and
 * so spans 824 to 1224 across. Most tests focus the field by a click or Focus, send keys or text
 * and read the result. SetSilently gives a starting text that doesn't show up in the list of
 * changes.
 */
using Engine.Layout;
using Engine.Machine;
using Engine.Widgets;

namespace Engine.Tests;

public class InputFieldTests : IDisposable
{
    private readonly HeadlessGame game = new(2048, 2048); // one unit is one pixel
    private readonly List<string> changes = [];
    /// <summary>
    /// Built in the constructor because its Changed handler writes to the list above.
    /// </summary>
    private readonly InputField field;

    public InputFieldTests()
    {
        field = new InputField { Size = new(400, 112), Padding = new(20, 0), Changed = changes.Add };
        field.Placeholder.Text = "Deal number";
        game.Add(new Canvas { Children = [field] });
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void It_is_written_in_after_a_press_until_another_widget_is_pressed()
    {
        // Covers 1524 to 1724 across, well clear of the field, with its centre at 1624.
        var button = new Button { Size = new(200, 200), AnchoredPosition = new(600, 0), Interactable = false };
        game.Add(new Canvas { Children = [button] });
        // The "x" comes before the click, when the field doesn't have the keys yet, so it must be
        // lost.
        game.Type("x").Click(1024, 1024).Type("12").Type("3");
        Assert.Equal("123", field.Text);
        Assert.Equal(["12", "123"], changes);
        Assert.False(field.Placeholder.Active);
        Assert.True(game.Window.TextInput);

        // While the field has the keys, the rest of the game must not see them as pressed.
        game.Press(Key.U);
        Assert.False(game.Stage.Keyboard.WentDown(Key.U));
        // Neither empty space nor a button that can't be used takes the keys away, so the "4"
        // still arrives.
        game.Click(100, 100).Click(1624, 1024).Type("4");
        Assert.Equal("1234", field.Text);
        button.Interactable = true;
        game.Click(1624, 1024).Type("5");
        Assert.Equal("1234", field.Text);
        Assert.False(game.Window.TextInput);
    }

    [Fact]
    public void A_double_click_on_what_has_opened_it_leaves_it_the_keys()
    {
        var other = new Button { Size = new(200, 200), AnchoredPosition = new(600, 0), Active = false };
        // Lies exactly where the other button appears. The first click opens that button and
        // focuses the field, so the second one hits the button, which would normally take the
        // keys.
        var opener = new Element { Size = other.Size, AnchoredPosition = other.AnchoredPosition, TakesInput = true, Clicked = Open };
        game.Add(new Canvas { Children = [opener, other] });
        game.Click(1624, 1024).Click(1624, 1024).Type("1");
        Assert.Equal("1", field.Text);
        // After a second's pause the click no longer belongs to a double click, so the button
        // takes the keys and "2" is lost.
        game.Play(1).Click(1624, 1024).Type("2");
        Assert.Equal("1", field.Text);

        void Open()
        {
            other.Active = true;
            field.Focus();
        }
    }

    [Fact]
    public void Keys_move_select_and_delete_whole_letters_and_words()
    {
        field.SetSilently("one two 👍🏽three");
        field.Focus();
        // The caret jumps to the start of the last word, before the emoji. Delete must remove
        // thumb and skin tone together, four UTF-16 units, as one letter.
        game.Press(Key.Left, control: true).Press(Key.Delete);
        Assert.Equal("one two three", field.Text);
        // Selects "two " backwards from the caret, deletes it and writes "2 " in its place.
        game.Press(Key.Left, control: true, shift: true).Press(Key.Backspace).Type("2 ");
        Assert.Equal("one 2 three", field.Text);
        game.Press(Key.Home).Press(Key.Right, shift: true).Type("O").Press(Key.End).Press(Key.Backspace);
        Assert.Equal("One 2 thre", field.Text);
    }

    [Fact]
    public void Letters_that_an_input_method_still_puts_together_are_in_the_text_already()
    {
        field.SetSilently("old");
        field.Focus();
        // With everything selected, the first unfinished letter replaces "old", so the first
        // change is that letter alone.
        game.Press(Key.A, control: true);
        // The empty text takes the letter back just before it is written for good. The field keeps
        // it in between, so the changes show no step without it.
        Compose("ㅎ", "한", "").Type("한");
        Compose("ㄱ", "글").Type("글");
        Compose("", "ㅇ", "");
        Assert.Equal("한글ㅇ", field.Text); // may still be written, and Enter mustn't miss it
        game.Play(0.1f); // whoever has deleted it may press Enter next
        Assert.Equal("한글", field.Text);
        Assert.Equal(["ㅎ", "한", "한ㄱ", "한글", "한글ㅇ", "한글"], changes);
    }

    [Fact]
    public void A_letter_that_was_deleted_while_the_program_is_held_up_does_not_come_back_with_Enter()
    {
        field.Focus();
        Compose("한").Type("한");
        Compose("ㄱ", "");
        game.Window.Send(new(InputKind.KeyDown) { Key = Key.Enter });
        string? taken = null;
        game.Stage.Post(() => taken = field.Text); // after the frame's input, before its updates
        // One long frame takes in both Enter and the posted read. The read comes before this
        // frame's updates, so the withdrawn letter must be gone without their help.
        game.RunFrame(0.2f);
        Assert.Equal("한", taken);
    }

    /// <summary>
    /// A press inside the field to the right of the text, a loss of the window's focus and a
    /// shortcut: after each of them the field still has the keys.
    /// </summary>
    public static TheoryData<InputEvent[]> Distractions => new(
        [new(InputKind.PointerDown) { Position = new(1190, 1024) }, new(InputKind.PointerUp) { Position = new(1190, 1024) }],
        [new(InputKind.FocusLost), new(InputKind.FocusGained)],
        [new(InputKind.KeyDown) { Key = Key.C, Control = true }]);

    /// <summary>Some input methods say nothing more about the letters, others take them back or write them.</summary>
    [Theory]
    [MemberData(nameof(Distractions))]
    public void Letters_that_an_input_method_still_puts_together_stay_once_when_the_player_turns_to_something_else(InputEvent[] distraction)
    {
        game.Add(new Canvas { Children = [new Button { Size = new(200, 200), AnchoredPosition = new(600, 0) }] });
        field.Focus();
        Compose("한");
        Distract();
        Compose("글");
        Distract();
        // The method takes back and then writes a letter that the distraction has already settled,
        // which must not double it. The next line composes and writes the same letter anew, and
        // that one does count.
        Compose("").Type("글");
        Compose("글").Type("글");
        // The click gives the keys to the button while a letter is unfinished. It stays in the
        // text, and writing it afterwards adds nothing.
        Compose("자").Click(1624, 1024).Type("자");
        Assert.Equal("한글글자", field.Text);

        void Distract()
        {
            foreach (InputEvent input in distraction) game.Window.Send(input);
            game.Play(1);
        }
    }

    [Fact]
    public void An_input_method_learns_where_the_caret_is()
    {
        game.Click(1024, 1024).Type("12");
        game.RunFrame();
        (Rect place, float first) = game.Window.TextPlace;
        // The field without its padding: 824 + 20 = 844, 400 - 40 = 360, and 1024 - 56 = 968.
        Assert.Equal(new Rect(844, 968, 360, 112), place);
        game.Type("345");
        game.RunFrame();
        // Digits are about equally wide, so the caret after five stands 5 / 2 = 2.5 times as far
        // as after two.
        Assert.Equal(2.5f, game.Window.TextPlace.Caret / first, 0.05f);
    }

    [Fact]
    public void The_clipboard_goes_both_ways()
    {
        field.Text = "Spider";
        field.Focus();
        game.Press(Key.A, control: true).Press(Key.X, control: true);
        Assert.Equal(("", "Spider"), (field.Text, game.Window.Clipboard));
        // Copying with nothing selected must leave the clipboard alone, or the two pastes would
        // add nothing.
        game.Press(Key.C, control: true).Press(Key.V, control: true).Press(Key.V, control: true);
        Assert.Equal("SpiderSpider", field.Text);
        Assert.Equal(["Spider", "", "Spider", "SpiderSpider"], changes);
    }

    [Fact]
    public void Only_what_is_allowed_comes_in()
    {
        field.Check = InputField.WholeNumber;
        field.MostCharacters = 4;
        field.Focus();
        // The letters, the second minus and the line break are refused, and "-123" has reached the
        // four characters when 4 and 5 come.
        game.Type("a-1b-2\n345");
        Assert.Equal("-123", field.Text);
        game.Press(Key.A, control: true).Type("67890");
        // The selected text makes room first, then "67890" is cut after four characters.
        Assert.Equal("6789", field.Text);
        field.Interactable = false;
        game.Press(Key.Backspace);
        Assert.Equal("6789", field.Text);
    }

    [Fact]
    public void The_pointer_places_the_caret_and_selects()
    {
        field.SetSilently("iiii wwww");
        game.RunFrame();
        float left = field.Label.ScreenBox.Left, width = field.Label.Width;
        // The press near the right end sets the caret behind the last letter, and dragging back to
        // 30 pixels from the left selects all but the first letters, which "-" replaces.
        game.Press(left + width - 1, 1024).Move(left + width - 30, 1024).Move(left + 30, 1024).Release().Type("-");
        // Holds only if "-" is the last character: length minus index is then 1.
        Assert.Equal(2, field.Text.Length - field.Text.IndexOf('-') + 1);
        Assert.StartsWith("ii", field.Text);

        field.SetSilently("iiii wwww");
        // The double click selects the word under the pointer, so "x" replaces all of "wwww".
        game.Click(left + width - 40, 1024).Click(left + width - 40, 1024).Type("x");
        Assert.Equal("iiii x", field.Text);
    }

    [Fact]
    public void The_caret_stays_in_sight_in_a_text_that_is_longer_than_the_field()
    {
        field.Focus();
        game.Type(new string('w', 40)).RunFrame();
        Rect caret = field.Caret.BoxIn(field);
        // Half the width less the padding, 200 - 20 = 180, is the right edge of the visible text.
        Assert.InRange(caret.Right, 175, 180.1f);
        game.Press(Key.Home).RunFrame();
        Assert.Equal(-180, field.Caret.BoxIn(field).Left, 0.1f);
        Assert.Equal(-180, field.Label.BoxIn(field).Left, 0.1f);
    }

    /// <summary>
    /// Sends the states of an unfinished letter one after the other within one frame; an empty
    /// string means that the method has withdrawn it.
    /// </summary>
    private HeadlessGame Compose(params string[] letters)
    {
        foreach (string some in letters) game.Window.Send(new(InputKind.Composing) { Text = some });
        return game.RunFrame();
    }
}
