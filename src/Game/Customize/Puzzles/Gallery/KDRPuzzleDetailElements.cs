/*
 * Lays out the detail page and fills it for one puzzle. PrepareToDisplay tells three states apart:
 * in progress with a piece to be won now, in progress but waiting, and completed. Texts, toggle
 * and buttons follow from that state. It relies on the marks and amounts that
 * KDRPuzzleGalleryElements has put on the definition, so these must be set before the page is
 * shown.
 */
using static Game.EngineServices.LocKey.KDR;

namespace Game.Customize;

public sealed class KDRPuzzleDetailElements : PanelElements
{
    /// <summary>
    /// Just the height is given; the width follows from frame.Aspect, which changes with the
    /// puzzle.
    /// </summary>
    private const float PictureHeight = 920;

    private readonly Label viewTitleText = Line(Typography.PanelTitle, Tones.Text), puzzleTitleText = Line(Typography.Value, Tones.AccentText);
    private readonly Label puzzleMainText = Line(Typography.Body, Tones.Text);
    private readonly AspectFitter frame;

    /// <summary>
    /// Property initializers run before the constructor's body, so picture, toggle and buttons
    /// exist by the time the panel takes them in.
    /// </summary>
    public KDRPuzzleDetailElements() => Panel = new()
    {
        BestWidth = Metrics.ListWidth,
        Children =
        [
            viewTitleText,
            frame = new AspectFitter { PreferredHeight = PictureHeight, Children = [puzzleImage] },
            puzzleTitleText,
            puzzleMainText,
            puzzleNotificationToggle,
            new ButtonRow { Children = [backButton, playButton, previewButton] },
        ],
    };

    public LatePicture puzzleImage { get; } = new() { Name = "Puzzle", Corner = Metrics.PictureCorner, TakesInput = true };
    public CheckBoxRow puzzleNotificationToggle { get; } = new() { Text = KDRLocalization.Get(PUZZLE_PIECE_NOTIFICATION_GALLERY_TOGGLE) };
    public KDRTMPButton backButton { get; } = new() { Text = KDRLocalization.Get(BACK) };
    public KDRTMPButton playButton { get; } = new() { Text = KDRLocalization.Get(PLAY), Look = ButtonLook.Green };
    public KDRTMPButton previewButton { get; } = new() { Text = KDRLocalization.Get(PREVIEW), Look = ButtonLook.Green };

    public void PrepareToDisplay(KDRResourceDefinition definition)
    {
        KDRPuzzleManager puzzles = KDRPuzzleManager.instance!;
        KDRPuzzleDescriptor puzzle = puzzles.GetPuzzleDescriptorFromResourceId(definition.UniqueId);
        // Being able to win a piece counts for the open puzzle alone; on a completed one canEarn
        // stays false.
        bool isOpen = definition.IsInProgress, canEarn = isOpen && puzzles.CanAwardNewPieceNow();
        frame.Aspect = puzzle.puzzleShape.Aspect;
        // Without bevels a completed puzzle is one whole picture, while the one in progress still
        // shows just its pieces.
        puzzleImage.Show(KDRPuzzleProgressView.ConvertPuzzleToRenderTexture(definition, showsBevels: false));
        viewTitleText.Text = KDRLocalization.Get(isOpen ? PUZZLE_IN_PROGRESS : PUZZLE_COMPLETED);
        // The amounts are those last written on the definition, not read from the progress here.
        puzzleTitleText.Text = isOpen
            ? KDRLocalization.Get(PUZZLE_NUM_PIECES_EARNED, definition.currProgressAmount, definition.fullProgressAmount)
            : puzzle.puzzleDescription.Get();
        // As canEarn implies isOpen, the middle text means waiting. To win now shows Play, waiting
        // shows the reminder toggle, and completed shows Preview.
        puzzleMainText.Text = KDRLocalization.Get(canEarn ? PUZZLE_AVAILABLE_MESSAGE : isOpen ? PUZZLE_UNAVAILABLE_MESSAGE : PUZZLE_SET_AS_BACKGROUND_PROMPT);
        (puzzleNotificationToggle.Active, playButton.Active, previewButton.Active) = (isOpen && !canEarn, canEarn, !isOpen);
    }

    private static Label Line(TextStyle style, Tone tone) => new() { Style = style, Tone = tone, Align = Anchor.Centre, Wraps = true };
}
