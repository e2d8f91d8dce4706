/*
 * Lays out the panel in which a nickname is typed: title, description, text field and two buttons.
 * The popup controller works with the abstract base, while the dialog takes the sealed class for
 * its labels and its field as well. The constructor fills in default texts; owners then add their
 * callbacks, which run on a click or, for the update button, on Enter too. A change of the text
 * clears the warning and is passed on through nicknameStringUpdated.
 */
namespace Game.Competition;

/// <summary>What a layout of the nickname popup must offer.</summary>
public abstract class KDRNicknamePopupElementsBase : PanelElements
{
    /// <summary>With the new text, whoever has changed it.</summary>
    public Action<string>? nicknameStringUpdated { get; set; }

    public abstract float GetHeight();

    public abstract void DisableInteractions();

    public abstract void SetDescription(string text);

    /// <summary>Empty when nothing is wrong.</summary>
    public abstract void SetWarningText(string text);

    /// <summary>What is no valid name leaves the field empty.</summary>
    public abstract void SetNicknameText(string? name);

    /// <summary>Earlier listeners stay, here and for the other button.</summary>
    public abstract void SetCancelButtonCallback(Action action);

    public abstract void SetUpdateButtonCallback(Action action);
}

public sealed class KDRNicknamePopupElement : KDRNicknamePopupElementsBase
{
    private const int LongestName = 24;

    private readonly Panel nicknameFrame;
    private readonly Label titleLabel, descriptionLabel;
    private readonly TextField input;
    private readonly KDRTMPButton cancelButton, updateNicknameButton;

    public KDRNicknamePopupElement()
    {
        // Building the tree also fills the fields for the labels, the input and the buttons, so it
        // has to come before SetLabels and the lines after it, which use them.
        Panel = nicknameFrame = new()
        {
            BestWidth = Metrics.QuestionWidth, Spacing = Metrics.GroupGap,
            Children =
            [
                new Column
                {
                    Spacing = Metrics.TextGap,
                    Children =
                    [
                        titleLabel = new Label { Style = Typography.PanelTitle, Tone = Tones.Text, Align = Anchor.Centre, Wraps = true },
                        descriptionLabel = new Label { Style = Typography.Body, Tone = Tones.TextSoft, Align = Anchor.Centre, Wraps = true },
                    ],
                },
                input = new TextField(),
                new ButtonRow { Children = [cancelButton = new KDRTMPButton(), updateNicknameButton = new KDRTMPButton { Look = ButtonLook.Green }] },
            ],
        };
        SetLabels(KDRLocalization.Get(LocKey.KDR.EDIT_NAME), KDRLocalization.Get(LocKey.KDR.NAME_PROMPT_TEXTFIELD_PLACEHOLDER),
            KDRLocalization.Get(LocKey.KDR.CANCEL), KDRLocalization.Get(LocKey.KDR.OK));
        SetDescription(KDRLocalization.Get(LocKey.KDR.NAME_PROMPT_DESCRIPTION));
        input.field.MostCharacters = LongestName;
        input.field.Changed = OnTextChanged;
    }

    public InputField nicknameTmpInputField => input.field;

    public void SetLabels(string title, string placeholder, string cancelText, string okText) =>
        (titleLabel.Text, input.field.Placeholder.Text, cancelButton.Text, updateNicknameButton.Text) = (title, placeholder, cancelText, okText);

    public override float GetHeight() => nicknameFrame.Height;

    /// <summary>
    /// The popup controller calls this when its view is about to be dismissed; nothing here
    /// switches the controls on again.
    /// </summary>
    public override void DisableInteractions() => input.field.Interactable = cancelButton.Interactable = updateNicknameButton.Interactable = false;

    public override void SetDescription(string text) => descriptionLabel.Text = text;

    public override void SetWarningText(string text) => input.Error = text;

    public override void SetNicknameText(string? name) => input.field.Text = KDRNickname.HasValidNickname(name) ? name : "";

    public override void SetCancelButtonCallback(Action action) => cancelButton.Clicked += action;

    public override void SetUpdateButtonCallback(Action action) => updateNicknameButton.Clicked += action;

    protected override void Started() => input.field.Focus();

    /// <summary>
    /// Makes Enter work as a click on the update button, provided the field has the focus and holds
    /// more than white space. A click on the button itself isn't held back by an empty field: its
    /// listeners get to judge that.
    /// </summary>
    protected override void Update(float seconds)
    {
        if (!input.field.HasFocus || !Stage.Keyboard.WentDown(Key.Enter)) return;
        if (string.IsNullOrWhiteSpace(input.field.Text)) return; // Enter and Space also skip the show after a win, which the question follows
        updateNicknameButton.Clicked?.Invoke();
    }

    /// <summary>
    /// The warning was about the earlier text, so it goes first, and a listener may then set a new
    /// one. Text set by code comes through here too, which is how the popup controller learns the
    /// stored name that it puts in the field.
    /// </summary>
    private void OnTextChanged(string text)
    {
        SetWarningText("");
        nicknameStringUpdated?.Invoke(text);
    }
}
