using Engine.Drawing;
using Engine.Layout;

namespace Engine.Widgets;

/// <summary>One line of text that the player can write. It has the keyboard while it is selected.</summary>
public partial class InputField : Control
{
    private readonly TextEdit edit = new();
    private readonly Element window;

    public InputField()
    {
        window = Add(new Element { Anchor = Anchor.Fill, Clips = true });
        Selection = window.Add(new Image { Anchor = Anchor.Left, Color = Color.Hex("#2B63A6", 0.3f), Active = false });
        Placeholder = window.Add(new Label { Anchor = Anchor.FillWidth });
        Label = window.Add(new Label { Anchor = Anchor.Left, ReadsTags = false, SmallestSize = 0 });
        Caret = window.Add(new Image { Anchor = Anchor.Left, Width = 4, Active = false });
    }

    /// <summary>Shows the text. Only its looks are meant to be changed from outside, as with the three below.</summary>
    public Label Label { get; }

    /// <summary>Shown while there is no text.</summary>
    public Label Placeholder { get; }

    public Image Caret { get; }

    public Image Selection { get; }

    /// <summary>Between the field's edges and its text.</summary>
    public Padding Padding { get => window.Inset; set => window.Inset = value; }

    /// <summary>Becomes the lowest child, and shows the field's state.</summary>
    public Graphic Background
    {
        init
        {
            Insert(0, value);
            Target = value;
        }
    }

    /// <summary>Seen only while the field has the keyboard.</summary>
    public Element? FocusRing
    {
        get;
        set
        {
            field = value;
            if (value is not null) value.Active = HasFocus;
        }
    }

    /// <summary>A change calls <see cref="Changed"/>, also when code makes it.</summary>
    public string Text
    {
        get => edit.Text;
        set
        {
            string before = edit.Text;
            SetSilently(value);
            if (edit.Text != before) Changed?.Invoke(edit.Text);
        }
    }

    public Action<string>? Changed { get; set; }

    /// <summary>0 allows any number.</summary>
    public int MostCharacters { get => edit.MostCharacters; set => edit.MostCharacters = value; }

    /// <summary>Asked for each typed character with the text and the place in it. It returns the character that is written,
    /// or '\0' to refuse it.</summary>
    public Func<string, int, char, char>? Check { get => edit.Check; set => edit.Check = value; }

    public bool HasFocus { get; private set; }

    /// <summary>A <see cref="Check"/> for whole numbers.</summary>
    public static char WholeNumber(string text, int place, char typed) =>
        char.IsAsciiDigit(typed) || typed == '-' && place == 0 && !text.StartsWith('-') ? typed : '\0';

    public void SetSilently(string text)
    {
        edit.SetText(text);
        ShowText();
    }

    /// <summary>Takes the keyboard, as a press on the field does.</summary>
    public void Focus() => Stage.Pointer.Select(this);

    protected override void LateUpdate(float seconds)
    {
        base.LateUpdate(seconds);
        if (HasFocus) ShowCaret(seconds);
    }
}
