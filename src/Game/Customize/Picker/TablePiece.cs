namespace Game.Customize;

/// <summary>A piece of the player's table in any look. In a wide window it is as high as its columns need.</summary>
public sealed class TablePiece : Element
{
    private const float Edge = 60, RowHeight = 440;

    private readonly BackgroundPicture table = new() { Anchor = Anchor.Fill, Corner = Metrics.GroupCorner };
    private readonly AspectFitter place = new() { Anchor = Anchor.Fill, Padding = new(Edge) };
    private SampleCards cards;
    private bool isWide;
    private KDRBackgroundDefinition? shownBackground;
    private KDRCardFaceDefinition? shownFace;
    private KDRCardBackDefinition? shownBack;

    public TablePiece()
    {
        Children =
        [
            new Box { Anchor = Anchor.Fill, Radius = Metrics.GroupCorner, Tone = Tones.Sunk }, // until the picture is there
            table, place,
        ];
        cards = LayCards();
    }

    /// <summary>At once: the earlier look stays until the new one is drawn.</summary>
    public void Show(KDRBackgroundDefinition background, KDRCardFaceDefinition face, KDRCardBackDefinition back)
    {
        if (background != shownBackground) table.Show(background);
        if (face != shownFace) cards.ShowFaces(face);
        if (back != shownBack) cards.ShowBacks(back);
        (shownBackground, shownFace, shownBack) = (background, face, back);
    }

    /// <summary>A choice may have other pictures now.</summary>
    public void Forget() => (shownBackground, shownFace, shownBack) = (null, null, null);

    protected override Wish Measure(int axis) => new(axis == 0 ? 0 : isWide ? (Width - 2 * Edge) / cards.Aspect + 2 * Edge : RowHeight);

    protected override void Update(float seconds)
    {
        if (isWide == GroupColumns.IsWindowWide) return;
        cards.DestroyNow();
        cards = LayCards();
        cards.ShowFaces(shownFace);
        cards.ShowBacks(shownBack);
    }

    private SampleCards LayCards()
    {
        isWide = GroupColumns.IsWindowWide;
        SampleCards laid = place.Add(isWide ? SampleCards.InColumns() : SampleCards.InRow(columns: 4, faceDownCards: 0));
        place.Aspect = laid.Aspect;
        laid.ShowShadow(KDRGameManagerBase.instance!.gameLogicBase.currentCardShadow);
        return laid;
    }
}
