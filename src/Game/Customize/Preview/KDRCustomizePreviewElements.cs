/*
 * Builds the full-window preview from back to front: felt, background picture, sample cards and
 * the floating bar with note and buttons. The controller loads the choices through
 * LoadPreviewForChoices, hides parts through SetPreviewElementsVisibility, and sets the click
 * handlers on the exposed buttons.
 */
namespace Game.Customize;

/// <summary>The whole window as a table, with a few cards on it.</summary>
public sealed class KDRCustomizePreviewElements : KDRMultiLayoutElementBase
{
    private const float CardWidth = 320;

    private readonly SampleCards cards = SampleCards.InRow(columns: 4, faceDownCards: 2, CardWidth);

    public KDRCustomizePreviewElements()
    {
        (isCovering, presentationParams) = (true, Presentations.Screen);
        // The order matters, since later children lie over earlier ones. The felt is what shows
        // where the background is hidden.
        Children =
        [
            new Image { Anchor = Anchor.Fill, Tone = Tones.Felt, TakesInput = true },
            backgroundImage = new BackgroundPicture { Anchor = Anchor.Fill },
            cards,
            new FloatingBar(
                darkModeNote = FloatingBar.Note(LocKey.KDR.CUSTOMIZE_ENDS_DARK_MODE),
                cancelButton = new KDRTMPButton { Text = KDRLocalization.Get(LocKey.KDR.CANCEL) },
                setButton = new KDRTMPButton { Text = KDRLocalization.Get(LocKey.KDR.SET), Look = ButtonLook.Green }),
        ];
        // Heights count upwards, so 0.6 puts the cards a little above the middle, away from the
        // bar at the bottom.
        cards.Anchor = Anchor.At(0.5f, 0.6f);
    }

    public BackgroundPicture backgroundImage { get; }
    public Label darkModeNote { get; }
    public KDRTMPButton cancelButton { get; }
    public KDRTMPButton setButton { get; }

    public void LoadPreviewForChoices(
        KDRBackgroundDefinition? background, KDRCardFaceDefinition? cardFace, KDRCardBackDefinition? cardBack, KDRCardShadowDefinition? shadow)
    {
        backgroundImage.Show(background);
        cards.Show(cardFace, cardBack, shadow);
    }

    /// <summary>
    /// The background is switched as one element, while faces and backs are told apart within the
    /// sample cards.
    /// </summary>
    public void SetPreviewElementsVisibility(bool background, bool cardFaces, bool cardBack)
    {
        backgroundImage.Active = background;
        cards.SetVisibility(cardFaces, cardBack);
    }
}
