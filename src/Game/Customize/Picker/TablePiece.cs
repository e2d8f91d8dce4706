namespace Game.Customize;

/// <summary>A piece of the player's table in any look. In a wide window it is as high as its columns need.</summary>
public sealed class TablePiece : Element
{
    private const float Edge = 60, RowHeight = 440;

    private readonly BackgroundPicture table = new() { Anchor = Anchor.Fill, Corner = Metrics.GroupCorner };
    private readonly SampleCards columns = SampleCards.InColumns(), row = SampleCards.InRow(columns: 4, faceDownCards: 0);
    private (KDRBackgroundDefinition?, KDRCardFaceDefinition?, KDRCardBackDefinition?) shown;

    public TablePiece() => Children =
    [
        new Box { Anchor = Anchor.Fill, Radius = Metrics.GroupCorner, Tone = Tones.Sunk }, // until the picture is there
        table, Fitted(columns), Fitted(row),
    ];

    /// <summary>At once: the earlier look stays until the new one is drawn.</summary>
    public void Show(KDRBackgroundDefinition background, KDRCardFaceDefinition face, KDRCardBackDefinition back)
    {
        (KDRBackgroundDefinition? oldBackground, KDRCardFaceDefinition? oldFace, KDRCardBackDefinition? oldBack) = shown;
        shown = (background, face, back);
        if (background != oldBackground) table.Show(background);
        foreach (SampleCards cards in (SampleCards[])[columns, row])
        {
            if (oldFace is null) cards.Show(face, back, KDRGameManagerBase.instance!.gameLogicBase.currentCardShadow);
            if (face != oldFace) cards.ShowFaces(face);
            if (back != oldBack) cards.ShowBacks(back);
        }
    }

    /// <summary>A choice may have other pictures now.</summary>
    public void Forget() => shown = default;

    protected override Wish Measure(int axis) => new(axis == 0 ? 0 : GroupColumns.IsWindowWide ? (Width - 2 * Edge) / columns.Aspect + 2 * Edge : RowHeight);

    protected override void Update(float seconds) => (columns.Parent!.Active, row.Parent!.Active) = (GroupColumns.IsWindowWide, !GroupColumns.IsWindowWide);

    private static AspectFitter Fitted(SampleCards cards) => new() { Anchor = Anchor.Fill, Padding = new(Edge), Aspect = cards.Aspect, Children = [cards] };
}
