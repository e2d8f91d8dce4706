/*
 * Carries the Close and Preview buttons that KDRPuzzleProgressView uses once a puzzle is complete.
 * The controller passes actions and visibility on to each layout, and Update in the elements fades
 * the bar towards the wanted state frame by frame.
 */
namespace Game.Customize;

/// <summary>Dims the table behind the puzzle, and has the buttons for a completed one.</summary>
public sealed class KDRPuzzleViewController() : PopupController<KDRPuzzleViewElements>(() => new())
{
    /// <summary>
    /// Actions add up, so calling this twice on one view would run both.
    /// </summary>
    public void SetCancelButtonAction(Action action) => ForEachLayout(elements => elements.cancelButton.Clicked += action);

    public void SetPreviewButtonAction(Action action) => ForEachLayout(elements => elements.previewButton.Clicked += action);

    public void SetButtonsVisiblity(bool isVisible) => ForEachLayout(elements => elements.ShowsButtons = isVisible);
}

public sealed class KDRPuzzleViewElements : KDRMultiLayoutElementBase
{
    private readonly FloatingBar buttonsContainer;

    public KDRPuzzleViewElements()
    {
        presentationParams = Presentations.Screen;
        buttonsContainer = Add(new FloatingBar(
            new Label { Active = false },
            cancelButton = new KDRTMPButton { Text = KDRLocalization.Get(LocKey.KDR.CLOSE) },
            previewButton = new KDRTMPButton { Text = KDRLocalization.Get(LocKey.KDR.PREVIEW), Look = ButtonLook.Green })
        {
            Opacity = 0, Active = false,
        });
    }

    public KDRTMPButton cancelButton { get; }
    public KDRTMPButton previewButton { get; }
    public bool ShowsButtons { get; set; }

    protected override void Update(float seconds)
    {
        // A full fade takes Motion.PanelIn seconds. If ShowsButtons changes half way, the fade
        // turns round from the opacity it has reached, without a jump.
        buttonsContainer.Opacity = Math.Clamp(buttonsContainer.Opacity + (ShowsButtons ? seconds : -seconds) / Motion.PanelIn, 0, 1);
        buttonsContainer.Active = buttonsContainer.Opacity > 0;
        // Follows the wanted state and not the opacity, so it changes as soon as the fade begins.
        buttonsContainer.BlocksInput = ShowsButtons;
    }
}
