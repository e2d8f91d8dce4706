/*
 * Lays out the panel on which the player sees one photo in two frames, a lying and a standing one,
 * above a note and two buttons. The constructor builds the tree once and keeps the parts that its
 * user must fill or wire up. SetProportions then gives both frames the shape of the window, and a
 * tap on either frame reports its orientation through onRepositionPressed.
 */
namespace Game.Customize;

public sealed class KDRCustomImagePreviewElements : PanelElements
{
    private const float PanelWidth = 1840, MostHeight = 800;

    public KDRCustomImagePreviewElements() => Panel = new()
    {
        BestWidth = PanelWidth,
        Spacing = Metrics.GroupGap,
        Children =
        [
            new Column
            {
                Children =
                [
                    Line(LocKey.KDR.CUSTOMIZE_YOUR_PHOTO, Typography.PanelTitle, Tones.Text),
                    Line(LocKey.KDR.TAP_TO_REPOSITION_IMAGE, Typography.RowValue, Tones.TextSoft),
                ],
            },
            new Row
            {
                Align = Anchor.Centre, Spacing = Metrics.GroupGap,
                Children =
                [
                    Tile(landscapeImage, LocKey.KDR.CUSTOM_IMAGE_WIDE, KDRLayout.LayoutOrientations.Landscape),
                    Tile(portraitImage, LocKey.KDR.CUSTOM_IMAGE_UPRIGHT, KDRLayout.LayoutOrientations.Portrait),
                ],
            },
            darkModeNote = new Label
            {
                Text = KDRLocalization.Get(LocKey.KDR.CUSTOMIZE_ENDS_DARK_MODE), Style = Typography.Body, Tone = Tones.Text, Align = Anchor.Centre, Wraps = true,
            },
            new ButtonRow
            {
                Children =
                [
                    cancelButton = new KDRTMPButton { Text = KDRLocalization.Get(LocKey.KDR.CANCEL) },
                    acceptButton = new KDRTMPButton { Text = KDRLocalization.Get(LocKey.KDR.SET), Look = ButtonLook.Green },
                ],
            },
        ],
    };

    /// <summary>
    /// Both frames are made by property initializers, which run before the constructor body, so
    /// Tile can already place them there.
    /// </summary>
    public KDRCustomImageView portraitImage { get; } = new();
    public KDRCustomImageView landscapeImage { get; } = new();
    public Label darkModeNote { get; }
    public KDRTMPButton cancelButton { get; }
    public KDRTMPButton acceptButton { get; }
    public Action<KDRLayout.LayoutOrientations>? onRepositionPressed { get; set; }

    /// <param name="aspect">The window's long side over its short one.</param>
    public void SetProportions(float aspect)
    {
        // Side by side the frames take height * aspect + height / aspect, so the free width
        // divided by (aspect + 1 / aspect) is the greatest height that fits. With 1800 free and an
        // aspect of 2 that is 1800 / 2.5 = 720, for frames 1440 and 360 wide. The aspect must be
        // above zero.
        float height = Math.Min(MostHeight, (PanelWidth - 2 * Metrics.PanelPadding - Metrics.GroupGap) / (aspect + 1 / aspect));
        landscapeImage.Size = new(height * aspect, height);
        portraitImage.Size = new(height / aspect, height);
    }

    /// <summary>
    /// The click reads onRepositionPressed only when it happens, so the handler may be set after
    /// the panel is built.
    /// </summary>
    private Column Tile(KDRCustomImageView image, LocKey.KDR caption, KDRLayout.LayoutOrientations orientation) => new()
    {
        StretchesAcross = false, Align = Anchor.Top, Spacing = Metrics.TextGap, FlexibleWidth = 0, TakesInput = true,
        Clicked = () => onRepositionPressed?.Invoke(orientation),
        Children = [image, Line(caption, Typography.CaptionBold, Tones.Text)],
    };

    private static Label Line(LocKey.KDR text, TextStyle style, Tone tone) => new() { Text = KDRLocalization.Get(text), Style = style, Tone = tone, Align = Anchor.Centre };
}
