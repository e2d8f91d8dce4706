using Engine.Layout;
using Engine.Machine;

namespace Engine.Widgets;

public partial class InputField
{
    private const float BlinkSeconds = 0.5f;
    private const float LateLettersSeconds = 0.05f; // a hand takes longer to delete a letter and then press Enter

    private float sinceTyped;
    private Pointer.Moment? lastPress;
    private string? kept; // by KeepComposed, until the next key
    private double? lettersEndAt; // see EndLetters

    protected internal override PointerInterest Interest => base.Interest | PointerInterest.Drag;

    protected internal override void OnPressed(PointerEvent pointer)
    {
        base.OnPressed(pointer);
        if (!HasFocus) return;
        KeepComposed();
        int place = PlaceAt(pointer);
        bool again = place == edit.Caret && Stage.Pointer.Repeats(lastPress);
        lastPress = Stage.Pointer.LastPress;
        edit.MoveTo(place, selecting: false);
        if (again) edit.SelectWord();
        ShowText();
    }

    protected internal override void OnDragged(PointerEvent pointer)
    {
        base.OnDragged(pointer);
        if (!HasFocus) return;
        edit.MoveTo(PlaceAt(pointer), selecting: true);
        ShowText();
    }

    protected internal override void OnSelected()
    {
        base.OnSelected();
        if (InteractableInTree) SetFocus(true);
    }

    protected internal override void OnDeselected()
    {
        base.OnDeselected();
        if (!HasFocus) return;
        KeepComposed();
        SetFocus(false);
    }

    private void SetFocus(bool focus)
    {
        HasFocus = focus;
        Stage.Keyboard.Focus = focus ? Take : null;
        Stage.Platform.Window.TextInput = focus;
        if (FocusRing is not null) FocusRing.Active = focus;
        if (!focus) Label.AnchoredPosition = default; // others see the beginning of a long text
        ShowText();
    }

    /// <summary>All keys but those that leave the field, so that no letter is taken for a shortcut.</summary>
    private bool Take(InputEvent input)
    {
        if (input.Kind is not (InputKind.Text or InputKind.Composing)) EndLateLetters();
        if (!InteractableInTree || input.Key is Key.Escape or Key.Enter or Key.Tab or >= Key.F1) return false;
        string before = edit.Text;
        string? written = kept;
        if (input.Kind == InputKind.KeyDown || input.Text is { Length: > 0 }) kept = null;
        if (input.Kind == InputKind.Text && input.Text == written) return true; // some input methods write what they have to forget
        if (input.Kind == InputKind.FocusLost || input is { Control: true, Key: not Key.None }) KeepComposed();
        if (input.Kind is InputKind.KeyDown or InputKind.Composing) EndLetters();
        if (input.Kind == InputKind.Text) Write(input.Text ?? "");
        else if (input is { Kind: InputKind.Composing, Text.Length: > 0 }) edit.Compose(input.Text);
        else if (input.Kind == InputKind.Composing && edit.IsComposing) lettersEndAt = Stage.Time.RealSeconds + LateLettersSeconds;
        else if (input.Kind == InputKind.KeyDown) Edit(input);
        ShowText();
        if (edit.Text != before) Changed?.Invoke(edit.Text);
        return true;
    }

    /// <summary>The player turns to something else: letters that an input method still puts together stay, and it has to forget them.</summary>
    private void KeepComposed()
    {
        EndLateLetters();
        if (!edit.IsComposing) return;
        kept = edit.Selected;
        edit.MoveTo(edit.Caret, selecting: false);
        Stage.Platform.Window.TextInput = false;
        Stage.Platform.Window.TextInput = true;
    }

    private void Write(string letters)
    {
        lettersEndAt = null;
        edit.Insert(letters);
    }

    /// <summary>An input method takes its letters away and then writes them for good. That can come after the Enter key which ends the text, so
    /// they stay for a moment.</summary>
    private void EndLetters()
    {
        if (lettersEndAt is null) return;
        lettersEndAt = null;
        edit.Compose("");
    }

    /// <summary>Before each input, too: after a long frame the player may press Enter on a text that no longer has them.</summary>
    private void EndLateLetters()
    {
        if (Stage.Time.RealSeconds >= lettersEndAt) Take(new(InputKind.Composing));
    }

    private void Edit(InputEvent input)
    {
        bool word = input.Control, selecting = input.Shift;
        switch (input.Key)
        {
            case Key.Left: edit.Step(-1, word, selecting); break;
            case Key.Right: edit.Step(1, word, selecting); break;
            case Key.Home or Key.Up: edit.MoveTo(0, selecting); break;
            case Key.End or Key.Down: edit.MoveTo(edit.Text.Length, selecting); break;
            case Key.Backspace: edit.Delete(-1, word); break;
            case Key.Delete: edit.Delete(1, word); break;
            case Key.A when input.Control: edit.SelectAll(); break;
            case Key.C when input.Control: Copy(); break;
            case Key.X when input.Control && Copy(): edit.Delete(1, word: false); break;
            case Key.V when input.Control: edit.Insert(Stage.Platform.Window.Clipboard); break;
        }
    }

    private bool Copy()
    {
        if (edit.Selected.Length == 0) return false;
        Stage.Platform.Window.Clipboard = edit.Selected;
        return true;
    }

    private int PlaceAt(PointerEvent pointer) => Label.CharacterAt(Label.ScreenToLocal(pointer.Position).X - Label.Rect.Left);

    private void ShowText()
    {
        Label.Text = edit.Text;
        Placeholder.Active = edit.Text.Length == 0;
        sinceTyped = 0;
        Caret.Active = HasFocus;
        Selection.Active = HasFocus && edit.First != edit.Last;
    }

    /// <summary>Keeps the caret in sight; a text that is longer than the field moves under it.</summary>
    private void ShowCaret(float seconds)
    {
        EndLateLetters();
        sinceTyped += seconds;
        Caret.Opacity = sinceTyped % (2 * BlinkSeconds) < BlinkSeconds ? 1 : 0;

        float caret = Label.DistanceTo(edit.Caret), room = window.Width - Caret.Width, end = Label.DistanceTo(edit.Text.Length);
        float left = Math.Clamp(-Label.AnchoredPosition.X, caret - room, caret);
        left = Math.Clamp(left, 0, Math.Max(0, end - room));
        Label.AnchoredPosition = new(-left, 0);

        Caret.Height = Selection.Height = Label.Height;
        Caret.AnchoredPosition = new(caret - left, 0);
        float first = Label.DistanceTo(edit.First);
        Selection.AnchoredPosition = new(first - left, 0);
        Selection.Width = Label.DistanceTo(edit.Last) - first;

        Rect field = window.ScreenBox;
        Stage.Platform.Window.TextPlace = (field, Caret.ScreenBox.Left - field.Left);
    }
}
