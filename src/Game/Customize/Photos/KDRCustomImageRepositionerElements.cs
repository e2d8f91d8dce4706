/*
 * Builds the screen on which a photo is moved, zoomed and turned inside a frame, with an optional
 * hint and, for a card back, a card's outline in the middle. Configure must run first, as it
 * supplies the photo and the framing that the other methods work on. After that each gesture asks
 * the current framing for a changed one and passes it to Show, which stores and draws it. Result
 * reads the stored framing when the player is done.
 */
using static Game.Customize.KDRCustomImageRepositionerController;

namespace Game.Customize;

public sealed class KDRCustomImageRepositionerElements : KDRMultiLayoutElementBase
{
    private const float CardOfFrame = 0.72f, HintSeconds = 0.25f, RoomForButtons = 272, ShadeWidth = 4000;

    private readonly AspectFitter fitter;
    private readonly KDRCustomImageView customImage;
    private readonly Element customCardBackFrame;
    private readonly Box ftueView;
    private PhotoFraming framing;
    private Texture? photo;
    /// <summary>
    /// True as well when no hint was asked for, so that presses then start no fade.
    /// </summary>
    private bool hasDismissedFTUEView;

    public KDRCustomImageRepositionerElements()
    {
        (isCovering, presentationParams) = (true, Presentations.Screen);
        Image beside;
        Children =
        [
            beside = new Image { Anchor = Anchor.Fill, Tone = Tones.ChromeSolid, TakesInput = true },
            fitter = new AspectFitter
            {
                Anchor = Anchor.Fill, Padding = new(Metrics.ScreenMargin, RoomForButtons, Metrics.ScreenMargin, Metrics.ScreenMargin),
                Children = [customImage = new KDRCustomImageView()],
            },
            ftueView = new Box
            {
                Anchor = Anchor.Top, AnchoredPosition = new(0, -2 * Metrics.ScreenMargin),
                Size = new(Metrics.ListWidth + 2 * Metrics.RowPadding, Metrics.MainButtonHeight),
                Radius = Metrics.ToastCorner, Tone = Tones.ChromeSolid.Fade(0.85f),
            },
            new FloatingBar(
                darkModeNote = FloatingBar.Note(LocKey.KDR.CUSTOMIZE_ENDS_DARK_MODE),
                cancelButton = new KDRTMPButton { Text = KDRLocalization.Get(LocKey.KDR.CANCEL) },
                new KDRTMPButton { Text = KDRLocalization.Get(LocKey.KDR.CUSTOM_IMAGE_TURN), Art = "icons/rotate", Clicked = OnRotateButtonPressed },
                doneButton = new KDRTMPButton { Text = KDRLocalization.Get(LocKey.KDR.DONE), Look = ButtonLook.Green }),
        ];
        Label hint = ftueView.Add(FloatingBar.Note(LocKey.KDR.CUSTOM_IMAGE_PICKER_INSTRUCTIONS));
        (hint.Anchor, hint.SizeDelta) = (Anchor.Fill, new(-2 * Metrics.RowPadding, 0));
        customCardBackFrame = customImage.Add(CreateCardFrame());
        // The handlers are copied to the surroundings below, so SetCallbacks has to come first, or
        // nothing would be copied. A drag beside the photo is still measured against the photo's
        // frame, because the copied handler divides by that frame's own box.
        customImage.SetCallbacks(amount => Show(framing.Scale(amount)), way => Show(framing.Pan(way)), DismissFTUEView);

        // fingers that make a photo smaller begin far apart, and its frame may be narrow
        (beside.Pressed, beside.Dragged, beside.Pinched, beside.WheelTurned) =
            (customImage.Pressed, customImage.Dragged, customImage.Pinched, customImage.WheelTurned);
    }

    public Label darkModeNote { get; }
    public KDRTMPButton cancelButton { get; }
    public KDRTMPButton doneButton { get; }

    /// <summary>
    /// The card outline's Active flag doubles as the record of the mode: when it is on, the framing
    /// is converted to the card's area, otherwise it is returned as it stands for the whole frame.
    /// </summary>
    public KDRImagePickerCropTransformation Result => customCardBackFrame.Active ? framing.Within(CardSize) : framing.Working;

    /// <summary>
    /// Computed from the framing's size at each call, so it is only meaningful once a framing has
    /// been shown.
    /// </summary>
    private Vector2 CardSize => new Rect(Vector2.Zero, framing.Size * CardOfFrame).Fit(new(1, CardPicture.HeightOfWidth)).Size;

    public void Configure(RepositionerType mode, Texture texture, PhotoFraming start, bool showHint)
    {
        (photo, ftueView.Active, hasDismissedFTUEView) = (texture, showHint, !showHint);
        // Has to precede the lines below, because CardSize reads the size from the stored framing.
        Show(start);
        fitter.Aspect = start.Size.X / start.Size.Y;
        // Half the card as a share of the frame, for anchors around the middle. A card 300 wide in
        // a frame 1000 wide gives 0.15, so it reaches from 0.35 to 0.65 and keeps its place when
        // the frame is scaled.
        Vector2 half = CardSize / start.Size / 2;
        customCardBackFrame.Anchor = new(new Vector2(0.5f) - half, new Vector2(0.5f) + half);
        customCardBackFrame.Active = mode == RepositionerType.CardBack;
    }

    private void OnRotateButtonPressed()
    {
        DismissFTUEView();
        Show(framing.Rotate());
    }

    private void Show(PhotoFraming changed)
    {
        framing = changed;
        customImage.Show(photo, framing.Working);
    }

    private void DismissFTUEView()
    {
        // Each press on the photo or beside it comes here, and without this check each would start
        // the fade anew.
        if (hasDismissedFTUEView) return;
        hasDismissedFTUEView = true;
        // The screen may be gone before the fade ends, hence the OrNull in the callback.
        new KDRCanvasGroupAlphaTweener(1, 0, ftueView, HintSeconds, onComplete: () => ftueView.OrNull()?.Active = false).Start();
    }

    /// <summary>The card's rim, and a shade over all that lies outside it.</summary>
    private static Element CreateCardFrame() => new()
    {
        Children =
        [
            Shade(Anchor.FillLeft, new(1, 0.5f), new(ShadeWidth)), Shade(Anchor.FillRight, new(0, 0.5f), new(ShadeWidth)),
            Shade(Anchor.FillTop, new(0.5f, 0), new(0, ShadeWidth)), Shade(Anchor.FillBottom, new(0.5f, 1), new(0, ShadeWidth)),
            new Icon { Anchor = Anchor.Fill, Art = "cards/photo_corners", Tone = Tones.Dim },
            new Icon { Anchor = Anchor.Fill, Art = PhotoFiles.CardFrame },
        ],
    };

    /// <summary>
    /// The pivot puts the shade's inner edge on the card's edge, so it grows outwards. The left and
    /// right shades also reach above and below the card, while the top and bottom ones are just as
    /// wide as it, so none overlap and the tone is nowhere laid on twice.
    /// </summary>
    private static Image Shade(Anchor edge, Vector2 pivot, Vector2 size) => new() { Anchor = edge, Pivot = pivot, SizeDelta = size, Tone = Tones.Dim };
}
