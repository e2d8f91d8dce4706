/*
 * Shows one choice as a picture with marks, and is filled again and again by CustomizeItemPool
 * instead of being built anew. After a cell is fetched, either LoadViewForData or
 * LoadCreateCustomButton fills it; both begin with ResetView, which hides every optional part, so
 * that nothing of the previous choice stays. Clicks go to the download while its asset is missing
 * and to itemClicked otherwise, and changes of the pointer's state go to pointedAt.
 */
namespace Game.Customize;

/// <summary>One cell of a grid of choices: its picture, and marks for what is special about it.</summary>
public sealed partial class KDRCustomizeItem : Button
{
    private const float MarkSize = 64, MarkGap = 12, MarkOutside = 22, HoverScale = 1.03f;

    private readonly Icon dropShadow;
    private readonly Box ground, customView, specialOptionIcon, darkModeIcon, puzzlePieceIcon, lockedIcon, progressCountImage;
    private readonly Label progressCountText;
    private readonly Row marks;

    public KDRCustomizeItem()
    {
        // The order matters where parts overlap: the ground lies under the picture that will cover
        // it, while the lock, the download overlay and the marks come after the picture.
        Children =
        [
            dropShadow = new Icon { Art = "cards/shadow", Anchor = new(new(-0.0625f, -0.0545f), new(1.0625f, 1.0545f)) },
            ground = new Box { Anchor = Anchor.Fill, Radius = Metrics.PictureCorner, Tone = Tones.Sunk },
            targetImage = new LatePicture { Anchor = Anchor.Fill },
            customView = CreateCustomView(),
            lockedIcon = new Box
            {
                Anchor = Anchor.Fill, Radius = Metrics.PictureCorner, Tone = Tones.ChromeSolid.Fade(0.8f),
                Children = [new Icon { Art = "icons/lock", Size = new(Metrics.ToolbarIcon), Tone = Tones.OnFelt }],
            },
            parentDownloadingOverlay = CreateDownloadOverlay(),
            marks = new Row
            {
                Anchor = Anchor.Fill, Align = Anchor.TopRight, Spacing = MarkGap,
                Children = [specialOptionIcon = Mark("star-full"), darkModeIcon = Mark("dark-mode"), puzzlePieceIcon = Mark("puzzle")],
            },
            progressCountImage = new Box
            {
                Anchor = Anchor.Bottom, AnchoredPosition = new(0, MarkGap), Size = new(3 * MarkSize, MarkSize), Radius = MarkSize, Tone = Tones.ChromeSolid,
                Children = [progressCountText = new Label { Anchor = Anchor.Fill, Align = Anchor.Centre, Style = Typography.CaptionBold, Tone = Tones.OnFelt }],
            },
        ];
        Clicked = OnPointerClick;
    }

    public LatePicture targetImage { get; }

    /// <summary>Null for the cell that asks for a photo.</summary>
    public KDRResourceDefinition? Model { get; private set; }

    /// <summary>
    /// Has to be set before LoadViewForData, which reads it to place the marks; the pool sets it
    /// back to false at each fetch.
    /// </summary>
    public bool IsLastItemInRow { get; set; }

    public Action<KDRCustomizeItem>? itemClicked { get; set; }

    /// <summary>With whether the pointer is over it.</summary>
    public Action<KDRCustomizeItem, bool>? pointedAt { get; set; }

    /// <param name="assetName">The path of its picture.</param>
    public void LoadViewForData(KDRResourceDefinition definition, string assetName, CustomizationLayoutParams layout)
    {
        // Comes first because it also ends the old subscription: after FollowDownload has replaced
        // dlcModel, the former download could no longer be unsubscribed.
        ResetView();
        Model = definition;
        KDRCustomizationOptions options = KDRGameManagerBase.instance!.gameLogicBase.playCustomizationOptions;
        // In a row several cells stand for the same choice, so the star and the dark mode mark
        // appear on its last cell alone. Where each cell is clicked by itself, each may carry
        // them.
        bool carriesMarks = !layout.selectRow || IsLastItemInRow;
        // The negative padding pushes the marks beyond the cell: by 22 in a plain grid, and by the
        // row's edge as well where the frame lies around the whole row.
        marks.Padding = new(-MarkOutside - (layout.selectRow ? KDRCustomizeRowItem.Edge : 0)); // on the corner of the frame, and on no card's index
        specialOptionIcon.Active = carriesMarks && definition.IsSpecialOption && KDRGameManagerBase.ShouldShowGemIcons;
        darkModeIcon.Active = carriesMarks && options.IsDarkModeAvailable() && options.IsResourceDefinitionForDarkMode(definition);
        puzzlePieceIcon.Active = definition is { IsPuzzleUnlockOption: true, IsPuzzleGalleryPuzzle: false };
        progressCountImage.Active = definition.IsInProgress;
        progressCountText.Text = $"{definition.currProgressAmount}/{definition.fullProgressAmount}";
        lockedIcon.Active = definition.IsLocked;
        dropShadow.Active = layout.selectRow;
        ground.Active = layout.cropImageForView || layout.selectRow; // until the picture is there
        // Other definitions need no call, since ResetView has already hidden the overlay.
        if (definition is KDRIDownloadableDefinition download) FollowDownload(download);
        LoadImage(definition, assetName, layout);
    }

    /// <summary>
    /// Model stays null here, so a search by id never finds this cell and the selector can't land
    /// on it that way.
    /// </summary>
    public void LoadCreateCustomButton()
    {
        ResetView();
        customView.Active = true;
    }

    /// <summary>
    /// Runs before each filling and when the cell goes back to the pool. It leaves the name, the
    /// callbacks and the cell's own Active to the pool. A new optional part belongs in the list
    /// below, or it would stay visible on the next choice.
    /// </summary>
    public void ResetView()
    {
        Model = null;
        StopFollowingDownload();
        UnloadAssets();
        Node[] parts = [dropShadow, ground, customView, specialOptionIcon, darkModeIcon, puzzlePieceIcon, lockedIcon, progressCountImage, parentDownloadingOverlay];
        foreach (Node part in parts) part.Active = false;
    }

    /// <summary>Shows something else than the choice's own picture.</summary>
    public void ReplaceImageTexture(Func<int, int, Picture?> draw) => targetImage.Show(draw);

    public void UnloadAssets() => targetImage.Clear();

    /// <summary>Lays the marks over the frame of the chosen one, which lies around the cell or the tile that holds it.</summary>
    public void BringMarksToFront()
    {
        marks.MoveToFront();
        // In a row the selector is a child of the row, beside the container of the cells, so
        // raising the marks within their cell isn't enough: the container has to rise too. A cell
        // outside a row holds the selector itself, and FindAbove gives null.
        FindAbove<KDRCustomizeRowItem>()?.cells.MoveToFront();
    }

    public void OnPointerClick()
    {
        // A choice that still needs its main asset is fetched, not chosen. While it is downloading
        // StartDownload returns at once, so the click has no effect. With no download followed,
        // dlcModel is null and the click goes on to itemClicked.
        if (dlcModel is { needsMainAssetDownload: true } or { isDownloading: true }) StartDownload(dlcModel);
        else itemClicked?.Invoke(this);
    }

    protected override void ShowState(ControlState state, bool instantly)
    {
        Scale = state is ControlState.Highlighted or ControlState.Pressed ? HoverScale : 1; // one that shrank under the pointer would lose a click at its edge
        // Pressed counts as pointed at, so that a press doesn't tell the listener that the pointer
        // has left.
        pointedAt?.Invoke(this, state is ControlState.Highlighted or ControlState.Pressed);
    }

    /// <summary>
    /// Otherwise the definition's event would keep a reference to the destroyed cell and go on
    /// calling it.
    /// </summary>
    protected override void Destroying() => StopFollowingDownload();

    private void LoadImage(KDRResourceDefinition definition, string path, CustomizationLayoutParams layout)
    {
        Artwork? artwork = definition.LoadAsset(path).TakeArtwork();
        // Null for card faces and card backs, which are then drawn whole by Rect.Unit. A
        // background in a cropped layout is asked for the part that suits the width and height
        // being drawn.
        KDRBackgroundDefinition? cropped = layout.cropImageForView ? definition as KDRBackgroundDefinition : null;
        targetImage.Corner = layout.cropImageForView ? Metrics.PictureCorner : 0;
        // The drawing is handed over as a function of the size, so the crop is worked out for the
        // size that is asked for. Without artwork it gives null.
        targetImage.Show(
            (width, height) => artwork?.Draw(cropped?.GetUVRectForThumbnails(width, height) ?? Rect.Unit, width, height),
            () => KDRLogger.LogErrorFormat(
                "KDRCustomizeItem - Unable to load the image {0} from AssetBundlePath {1}", path, definition.GetRelativeAssetBundlePath()));
    }

    /// <summary>
    /// The ring is added on both sides, so that the mark within it keeps its 64 units.
    /// </summary>
    private static Box Mark(string icon) => new()
    {
        Size = new(MarkSize + 2 * Metrics.FocusRing), Radius = MarkSize, Tone = ButtonLook.Gold.Normal,
        BorderTone = Tones.Surface, BorderWidth = Metrics.FocusRing,
        Children = [new Icon { Art = $"icons/{icon}", Size = new(Metrics.ArrowIcon), Tone = ButtonLook.Gold.Text }],
    };

    private static DashedBox CreateCustomView() => new()
    {
        Anchor = Anchor.Fill, Radius = Metrics.PictureCorner, Tone = Tones.Surface, BorderTone = Tones.TextSoft, BorderWidth = Metrics.FrameWidth,
        Children =
        [
            new Column
            {
                Anchor = Anchor.Fill, Align = Anchor.Centre, StretchesAcross = false, Padding = new(Metrics.GroupInset), Spacing = Metrics.GroupInset,
                Children =
                [
                    new Icon { Art = "icons/add-picture", Size = new(Metrics.Icon), Tone = Tones.TextSoft },
                    new Label
                    {
                        Text = KDRLocalization.Get(LocKey.KDR.CUSTOMIZE_YOUR_PHOTO), Style = Typography.CaptionBold, Tone = Tones.TextSoft,
                        Align = Anchor.Centre, Wraps = true,
                    },
                ],
            },
        ],
    };
}
