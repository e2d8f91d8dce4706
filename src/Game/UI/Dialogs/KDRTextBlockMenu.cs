/*
 * Shows a title and a block of text in a popup. The controller writes the same content into the
 * elements of each layout. The done button, wired in Init, and a tap on the dimmer both end in
 * OnDoneButtonPressed, which dismisses the popup and then runs the caller's callback.
 */
using System.Text.RegularExpressions;

namespace Game.UI;

/// <summary>A title, a block of text, and a button that closes it.</summary>
public sealed class KDRTextBlockMenuElements : PanelElements
{
    public KDRTextBlockMenuElements() => Panel = new()
    {
        Spacing = Metrics.GroupGap,
        Children =
        [
            titleLabel = new Label { Style = Typography.PanelTitle, Tone = Tones.Text, Align = Anchor.Centre, Wraps = true },
            descriptionLabel = new ScrollingText(),
            doneButton = new KDRTMPButton { Text = KDRLocalization.Get(LocKey.KDR.DONE), Look = ButtonLook.Green },
        ],
    };

    public Label titleLabel { get; }
    public ScrollingText descriptionLabel { get; }
    public KDRTMPButton doneButton { get; }
}

public sealed partial class KDRTextBlockMenuController() : PopupController<KDRTextBlockMenuElements>(() => new())
{
    /// <summary>
    /// Stays set after a press until it is replaced; while it is null, the button only dismisses.
    /// </summary>
    private Action? onDoneButtonPressed;

    /// <summary>
    /// Matches the space before the last word of each line, because Multiline lets $ match before
    /// every line break. In "one two three" only the space before "three" becomes a no-break space,
    /// so "two three" wraps as one.
    /// </summary>
    [GeneratedRegex(@" (?=[^ \n]+$)", RegexOptions.Multiline)]
    private static partial Regex LastSpacesOfParagraphs();

    public override bool clickingDimmerDismissesView => KDRUIManager.instance!.isTablet;

    public override bool backKeyDismissesView => true;

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(elements => elements.doneButton.Clicked = OnDoneButtonPressed);
    }

    /// <summary>No paragraph ends with a single word on its last line.</summary>
    public void PopulateText(string title, string description) => ForEachLayout(elements =>
    {
        elements.titleLabel.Text = title;
        elements.descriptionLabel.Text = LastSpacesOfParagraphs().Replace(description, "\u00A0");
    });

    /// <summary>When the menu has begun to leave.</summary>
    public void SetOnDoneButtonPressed(Action onDoneButtonPressed) => this.onDoneButtonPressed = onDoneButtonPressed;

    public override void ViewDismissedByClickingDimmer() => OnDoneButtonPressed();

    public void OnDoneButtonPressed()
    {
        Dismiss();
        onDoneButtonPressed?.Invoke();
    }
}
