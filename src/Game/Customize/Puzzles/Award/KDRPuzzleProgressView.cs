/*
 * Shows an award as layers: the finished picture, over it a snapshot of the earlier pieces, and
 * the new pieces as elements of their own that can move. Build fills the layers from the award's
 * result and leaves the puzzle invisible for the animations to reveal. FitToWindow gives sizes and
 * positions, PutInPlace hands a landed piece over to pieceLayer, and PerformCleanup empties the
 * view. Build adds to newPieces without clearing it, so a cleanup has to come between two awards.
 * ConvertPuzzleToRenderTexture needs no view and serves other screens.
 */
namespace Game.Customize;

/// <summary>A puzzle over everything else: one picture of the pieces that were there, and the new ones, which move.</summary>
public sealed partial class KDRPuzzleProgressView : Element
{
    /// <summary>
    /// The first two are shares of the canvas; the border is a share of the puzzle's height.
    /// </summary>
    private const float puzzleHeightRelativeToScreenHeight = 0.62f, puzzleWidthRelativeToScreenWidthMax = 0.8f, puzzleBorderSize = 0.01f;
    private const float puzzleNameTextHeightRatio = 0.1f, awardTextYOffsetRatio = 0.4f, piecePopInEndScale = 3;

    private readonly Element puzzleContainer, pieceLayer;
    private readonly Box border, nameBand;
    private readonly LatePicture snapshot, completePicture;
    private readonly Label awardText, puzzleNameText;
    private readonly List<NewPiece> newPieces = [];
    private KDRPuzzleProgress puzzleProgress = new();

    public KDRPuzzleProgressView()
    {
        (Anchor, BlocksInput, Active) = (Anchor.Fill, false, false);
        // The order counts: completePicture lies beneath pieceLayer, so fading that layer out
        // uncovers the finished picture.
        Children =
        [
            puzzleCompleteLoopParticleSystem,
            puzzleContainer = new Element
            {
                Children =
                [
                    border = new Box { Anchor = Anchor.Fill, Tone = Tones.Victory, Shadow = Shadows.Panel },
                    completePicture = new LatePicture { Anchor = Anchor.Fill, Material = Flash() },
                    pieceLayer = new Element { Anchor = Anchor.Fill, Children = [snapshot = new LatePicture { Anchor = Anchor.Fill }] },
                    nameBand = new Box
                    {
                        Anchor = new(Vector2.Zero, new(1, puzzleNameTextHeightRatio)), Tone = Tones.Chrome,
                        Children = [puzzleNameText = new Label { Anchor = Anchor.Fill, Align = Anchor.Centre, Style = Typography.ScreenTitle, Tone = Tones.OnFelt }],
                    },
                ],
            },
            pieceAwardParticleSystem,
            pieceAwardLandingParticleSystem,
            puzzleCompleteParticleSystem,
            awardText = new Label
            {
                Anchor = Anchor.FillWidth, Height = 2 * Metrics.RowHeight, Margins = new(Metrics.ScreenMargin, 0), Align = Anchor.Centre,
                Style = Typography.BannerSecond, Tone = Tones.Victory,
            },
        ];
    }

    private Vector2 PuzzleSize => puzzleContainer.Size;

    /// <summary>What a new piece grows to: half the puzzle's height.</summary>
    private float PoppedScale => piecePopInEndScale / 6 * puzzleProgress.puzzleShape.numPuzzlePieceRows * PuzzlePainter.pieceOverlapRatio;

    /// <summary>For a screen: the puzzle in progress with its pieces, any other one complete.</summary>
    /// <param name="showsBevels">A complete one is still seen to be made of pieces.</param>
    public static Func<int, int, Picture?> ConvertPuzzleToRenderTexture(KDRResourceDefinition definition, bool showsBevels)
    {
        KDRPuzzleManager puzzles = KDRPuzzleManager.instance!;
        KDRPuzzleDescriptor puzzle = puzzles.GetPuzzleDescriptorFromResourceId(definition.UniqueId);
        var painter = new PuzzlePainter(puzzle);
        // Here currPuzzleProgress must not be null, which holds as long as the manager names a
        // puzzle in progress only when it has one.
        if (definition.UniqueId == puzzles.GetCustomizationIDForInProgressPuzzle()) return painter.Pieces(puzzles.currPuzzleProgress!.completedPieceList);
        return showsBevels ? painter.Pieces(Enumerable.Range(0, puzzle.puzzleShape.numPieces)) : painter.DrawWhole;
    }

    private void Build(KDRPuzzleUpdateResult result)
    {
        puzzleProgress = result.puzzleProgress!;
        var painter = new PuzzlePainter(puzzleProgress.puzzleDescriptor);
        // One index, or two when the award came with a bonus piece.
        int[] added = result.bonusPieceIndex is { } bonus ? [result.pieceAddedIndex, bonus] : [result.pieceAddedIndex];
        // The progress already counts the new pieces, so they are taken out of the snapshot. With
        // 0, 1, 2 and 5 completed and 5 just won, it shows 0, 1 and 2.
        snapshot.Show(painter.Pieces(puzzleProgress.completedPieceList.Except(added)));
        if (puzzleProgress.IsCompleted()) completePicture.Show(painter.DrawWhole);
        foreach (int index in added)
        {
            // A new piece starts invisible and outside pieceLayer. Its own material lets it flash
            // alone. Sharpness is the scale it will grow to: with 4 rows, 3 / 6 * 4 = 2 times
            // pieceOverlapRatio.
            var piece = new NewPiece(painter.PlaceOf(index)) { Material = Flash(), Sharpness = PoppedScale, Opacity = 0 };
            piece.Show(painter.Piece(index));
            newPieces.Add(Add(piece));
        }
        puzzleNameText.Text = puzzleProgress.puzzleDescriptor.puzzleDescription.Get();
        (Active, puzzleContainer.Opacity, pieceLayer.Opacity, nameBand.Opacity, awardText.Opacity) = (true, 0, 1, 0, 0);
        awardText.Text = KDRLocalization.Get(result.bonusPieceAdded ? LocKey.KDR.PUZZLE_PIECES_EARNED_MESSAGE : LocKey.KDR.PUZZLE_PIECE_EARNED_MESSAGE);
        // Comes last, because it needs the puzzle's shape, the text and the filled newPieces.
        FitToWindow();
    }

    private void FitToWindow()
    {
        // The puzzle takes the largest size of its own aspect that fits the room. A canvas of 1000
        // by 1000 leaves 800 by 620; at aspect 1.5 the width is the limit, which gives 800 by 533.
        Vector2 room = ScreenFit.CanvasSize * new Vector2(puzzleWidthRelativeToScreenWidthMax, puzzleHeightRelativeToScreenHeight);
        puzzleContainer.Size = new Rect(Vector2.Zero, room).Fit(new(puzzleProgress.puzzleShape.Aspect, 1)).Size;
        // A negative inset lets the border stick out around the picture.
        border.Inset = new(-puzzleBorderSize * PuzzleSize.Y);
        bool isAbove = awardAnimStage == AwardAnimStage.OUTRO_COMPLETE;
        // For a puzzle 600 high the offset is 240, which lies over the picture, but 300 plus a
        // button's height in the completed outro, which is beyond its edge.
        awardText.AnchoredPosition = new(0, isAbove ? PuzzleSize.Y / 2 + Metrics.MainButtonHeight : awardTextYOffsetRatio * PuzzleSize.Y);
        foreach (NewPiece piece in newPieces)
        {
            piece.Size = piece.Area.Size * PuzzleSize;
            // A piece still in flight gets its position from its animation, so just those already
            // in pieceLayer are moved.
            if (piece.Parent == pieceLayer) piece.AnchoredPosition = HomeOf(piece);
        }
    }

    /// <summary>
    /// Area is measured from the puzzle's corner, the position from its centre. A piece centred at
    /// (0.75, 0.5) in a puzzle of 600 by 400 belongs at (150, 0).
    /// </summary>
    private Vector2 HomeOf(NewPiece piece) => (piece.Area.Centre - new Vector2(0.5f)) * PuzzleSize;

    private void PutInPlace(NewPiece piece)
    {
        // The parent comes first, since HomeOf is a place within pieceLayer. From then on the
        // piece follows FitToWindow and fades together with the layer.
        piece.SetParent(pieceLayer);
        (piece.AnchoredPosition, piece.Scale, piece.Opacity) = (HomeOf(piece), 1, 1);
        Lighten(piece, 0);
    }

    private void PerformCleanup()
    {
        // Goes first, because running tweens may still write to the pieces that are destroyed
        // below.
        CancelCurrentAwardTweeners();
        StopLoop();
        pieceAwardParticleSystem.Stop(clear: true);
        pieceAwardLandingParticleSystem.Stop(clear: true);
        newPieces.ForEach(piece => piece.Destroy());
        newPieces.Clear();
        snapshot.Clear();
        completePicture.Clear();
        // The picture and its material outlive the award, so a flash cut short must not show up in
        // the next one.
        Lighten(completePicture, 0);
        Active = false;
    }

    /// <summary>
    /// Makes a new material at each call, so that lightening one picture leaves the others as they
    /// are.
    /// </summary>
    private static Material Flash() => new() { Shader = "flash" };

    /// <summary>
    /// The picture must have been given a material from Flash(); snapshot has none. An amount of 0
    /// takes the lightening away.
    /// </summary>
    private static void Lighten(Graphic picture, float amount) => picture.Material!.Set("_ColorAdd", new Color(amount, amount, amount, 0));

    /// <param name="area">Within the puzzle, from (0, 0) to (1, 1).</param>
    private sealed class NewPiece(Rect area) : LatePicture
    {
        public Rect Area => area;
    }
}
