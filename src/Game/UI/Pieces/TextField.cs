/*
 * Stacks an input field over an error label. The field carries two rings of the same shape: one is
 * handed to it as its focus ring, the other is switched together with the error label. Error sets
 * the message and shows or hides both by its length, while ShowsError switches them and leaves the
 * text alone.
 */
namespace Game.UI;

/// <summary>One line that the player writes, with a place for what is wrong with it below.</summary>
public sealed class TextField : Column
{
    private readonly Label error;
    private readonly Box errorRing;

    public TextField()
    {
        Spacing = Metrics.TextGap / 2;
        Add(field = new InputField
        {
            PreferredHeight = Metrics.InputHeight, Padding = new(Metrics.RowPadding, 0),
            Background = new Box { Anchor = Anchor.Fill, Radius = Metrics.ButtonCorner, Tone = Tones.Sunk },
        });
        field.FocusRing = field.Add(new Box
        {
            Anchor = Anchor.Fill, Radius = Metrics.ButtonCorner, Tone = Tones.Clear,
            BorderTone = ButtonLook.Blue.Normal, BorderWidth = Metrics.FocusRing,
        });
        errorRing = field.Add(new Box
        {
            Anchor = Anchor.Fill, Radius = Metrics.ButtonCorner, Tone = Tones.Clear, BorderTone = Tones.Error, BorderWidth = Metrics.FocusRing,
            Active = false,
        });
        (field.Label.Style, field.Label.Tone) = (Typography.Input, Tones.Text);
        (field.Placeholder.Style, field.Placeholder.Tone) = (Typography.Input, Tones.TextSoft);
        field.Caret.Tone = Tones.Text;
        Add(error = new Label
        {
            Active = false, Style = Typography.CaptionBold, Tone = Tones.Error, Wraps = true, Margins = new(Metrics.RowPadding, 0),
        });
    }

    public InputField field { get; }

    /// <summary>Empty when nothing is wrong.</summary>
    public string Error
    {
        get => error.Text;
        set
        {
            error.Text = value;
            // An empty text hides label and ring together; null isn't allowed, as the length is
            // read.
            ShowsError = value.Length > 0;
        }
    }

    public bool ShowsError { get => error.Active; set => error.Active = errorRing.Active = value; }

    /// <summary>Earlier listeners stay.</summary>
    public void Listen(KDRMessageBoxController.ContentType contentType, Action<string>? onChanged)
    {
        // Other content types leave the field's check as it is.
        if (contentType == KDRMessageBoxController.ContentType.WholeNumber) field.Check = InputField.WholeNumber;
        // Adding null to a delegate changes nothing, so a caller without a listener can still set
        // the content type.
        field.Changed += onChanged;
    }

    /// <param name="isReported">The listeners hear it, also when it is the same as before.</param>
    public void SetText(string text, bool isReported)
    {
        field.SetSilently(text);
        // Passes on the text read back from the field, so the listeners hear what it holds now.
        if (isReported) field.Changed?.Invoke(field.Text);
    }
}
