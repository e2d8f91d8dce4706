/*
 * Builds the panel of an event's prompt once and refills it for each prompt. Show sets texts,
 * picture, buttons, badge and the two optional labels, and whatever a prompt lacks is switched
 * off, since the same elements served the one before. The countdown row is only made visible here;
 * its text comes from the controller through SetTimeLeftString.
 */
using Game.EventArt;

namespace Game.Events;

public class KDREventsPromptElements : PanelElements
{
    private const float SmallPictureHeight = 300;

    private readonly Element pictureArea, countdownRow;
    private readonly EventImage picture;
    private readonly Banner banner;
    private readonly Pill yearLabel;
    private readonly Label titleText, mainText, textCountdownTimer;

    public KDREventsPromptElements() => Panel = new()
    {
        BestWidth = Metrics.QuestionWidth,
        Children =
        [
            pictureArea = new Element
            {
                Children =
                [
                    // a landscape reaches the panel's edges
                    banner = new Banner
                    {
                        Anchor = Anchor.Fill, TopCorner = Metrics.PanelCorner,
                        Inset = new(-Metrics.PanelPadding, Metrics.GroupGap, -Metrics.PanelPadding, -Metrics.PanelPadding),
                    },
                    picture = new EventImage { Anchor = Anchor.Fill, Inset = new(0, Metrics.GroupGap, 0, 0) },
                    yearLabel = new Pill { Anchor = Anchor.Bottom, Pivot = new(0.5f), AnchoredPosition = new(0, Metrics.GroupGap - Metrics.BadgeOutside) },
                ],
            },
            titleText = new Label { Style = Typography.PanelTitle, Tone = Tones.Text, Align = Anchor.Centre, Wraps = true },
            mainText = new Label { Style = Typography.Body, Tone = Tones.TextSoft, Align = Anchor.Centre, Wraps = true },
            countdownRow = new Row
            {
                Align = Anchor.Centre, Spacing = Metrics.RowInset,
                Children =
                [
                    new Icon { Art = "icons/clock", Size = new(Metrics.Icon), Tone = Tones.Text },
                    textCountdownTimer = new Label { Style = Typography.RowTitle, Tone = Tones.Text },
                ],
            },
            new ButtonRow
            {
                Padding = new(0, 0, 0, Metrics.RowGap),
                Children = [closeButton = new KDRTMPButton(), playButton = new KDRTMPButton { Look = ButtonLook.Green }],
            },
        ],
    };

    /// <summary>
    /// The controller reads its Active to decide about the back key and calls its Clicked for a
    /// click beside the panel.
    /// </summary>
    public KDRTMPButton closeButton { get; }

    public KDRTMPButton playButton { get; }

    public void Show(EventPrompt prompt)
    {
        (titleText.Text, mainText.Text) = (prompt.Title, prompt.Text);
        SetIcon(prompt.Picture);
        SetUpButton(playButton, prompt.PlayText, prompt.OnPlay);
        SetUpButton(closeButton, prompt.CloseText, prompt.OnClose);
        // The badge stays on the button until it is removed, so a prompt without a video has to
        // take it off.
        if (prompt.HasPlayButtonDecoration) KDRBadge.Attach(playButton, useDefaultText: false, KDRBadge.Kind.RewardedVideo);
        else KDRBadge.Remove(playButton);
        countdownRow.Active = prompt.ShowsTimer;
        // The year in which the event starts, also when it runs on into the next. Without an event
        // this is null, which hides the label.
        SetYear(prompt.ShowsYear ? prompt.Event?.GetEventStartTime().Year : null);
    }

    public void SetYear(int? year) => (yearLabel.Active, yearLabel.Text) = (year is not null, $"{year}");

    public void SetTimeLeftString(string text) => textCountdownTimer.Text = text;

    private void SetIcon(EventPicture? sprite)
    {
        bool isLandscape = sprite is { IsScenery: true };
        (isLandscape ? banner : picture).Picture = sprite;
        (pictureArea.Active, banner.Active) = (sprite is not null, isLandscape);
        // A landscape gets its height from Banner.Measure. Any other picture needs a fixed one:
        // the gap added here is taken off again by the picture's inset, which leaves it the full
        // 300.
        pictureArea.MinHeight = isLandscape ? -1 : SmallPictureHeight + Metrics.GroupGap;
    }

    /// <summary>
    /// Clicked is assigned and not added to, so a press can't also run the action of an earlier
    /// prompt.
    /// </summary>
    private static void SetUpButton(KDRTMPButton button, string text, Action? action) =>
        (button.Text, button.Active, button.Clicked) = (text, text.Length > 0, action);

    /// <summary>All of it is seen, also where a small window makes the panel wider.</summary>
    private sealed class Banner : EventImage
    {
        /// <summary>
        /// Asks for no width and derives the height from the width it was given: if InPrompt were 2
        /// by 1, a width of 600 would give a height of 300.
        /// </summary>
        protected override Wish Measure(int axis) => axis == 0 ? default : new(SizeOn(0) * EventBanners.InPrompt.Y / EventBanners.InPrompt.X);
    }
}
