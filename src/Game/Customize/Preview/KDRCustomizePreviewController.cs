/*
 * Runs the preview of a background, card faces and a card back in each layout of its view.
 * Configure stores the choices as an action, draws them and wires the buttons; a turn of the
 * window runs that action again. The buttons and a click on the dimmer end in onCancelCB or
 * onSetCB, which the owner supplies.
 */
namespace Game.Customize;

/// <summary>Shows a table, card faces and a card back together before the player takes them.</summary>
public sealed class KDRCustomizePreviewController() : ViewController<KDRCustomizePreviewElements>(() => new())
{
    /// <summary>The occasion; analytics get its name.</summary>
    public enum PreviewType { Background, CardBack, CardFace, HolidayTheme, SpecialTheme, CommunityEvent, DarkModeTheme, None }

    private Action? showChoices;
    private bool isPortrait = KDRUIManager.isPortrait;

    public PreviewType currentMode { get; private set; }
    public Action? onCancelCB { get; set; }
    public Action? onSetCB { get; set; }

    public override bool clickingDimmerDismissesView => true;

    /// <summary>Also while it is shown. What is null is left out.</summary>
    public void Configure(PreviewType mode, KDRBackgroundDefinition? background, KDRCardFaceDefinition? cardFace, KDRCardBackDefinition? cardBack)
    {
        currentMode = mode;
        KDRGameManagerBase game = KDRGameManagerBase.instance!;
        // The shadow is read inside the action, so a later redraw uses the shadow that is current
        // by then.
        showChoices = () => ForEachLayout(elements =>
            elements.LoadPreviewForChoices(background, cardFace, cardBack, game.gameLogicBase.currentCardShadow));
        showChoices();
        ForEachLayout(elements =>
        {
            // The note that dark mode will end is left out when the preview is for the dark mode
            // theme itself.
            elements.darkModeNote.Active = game.baseSettings.isDarkModeEnabled && mode != PreviewType.DarkModeTheme;
            elements.cancelButton.Clicked = OnCancelButtonPressed;
            elements.setButton.Clicked = OnSetButtonPressed;
        });
    }

    /// <summary>
    /// Changes what is seen, not what is loaded. A redraw in which the face or the back is null
    /// sets the visibility of the cards again.
    /// </summary>
    public void SetPreviewElementsVisibility(bool background, bool cardFaces, bool cardBack) =>
        ForEachLayout(elements => elements.SetPreviewElementsVisibility(background, cardFaces, cardBack));

    public void OnCancelButtonPressed() => onCancelCB?.Invoke();

    public void OnSetButtonPressed() => onSetCB?.Invoke();

    /// <summary>A choice may have other pictures for upright windows.</summary>
    public override void HandleScreenSizeChanged(KDRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        // Resizing without a turn needs no new pictures. Before Configure there is no action yet,
        // so a turn then does nothing more.
        if (isPortrait == KDRUIManager.isPortrait) return;
        isPortrait = KDRUIManager.isPortrait;
        showChoices?.Invoke();
    }

    public override void ViewDismissedByClickingDimmer() => OnCancelButtonPressed();

    public override void ViewWasShown() => CustomizeAnalytics.PreviewShown(currentMode);
}
