namespace Game.Daily;

/// <summary>A wall of equal pieces of shelf, filled row by row from the top left. It is only as high as the months need: the empty
/// pieces below them fill whatever is seen of it.</summary>
internal sealed class ShelfWall : Group
{
    public const float PieceHeight = 590;

    public int PiecesInRow { get; set => Set(ref field, value, Change.Size); } = 4;

    protected override Wish Measure(int axis) => axis == 0 ? default : new(RowOf(Placed.OfType<KDRTrophyMonthButton>().Count() - 1) * PieceHeight + PieceHeight);

    protected override void Arrange(int axis)
    {
        float width = Width / PiecesInRow;
        for (int i = 0; i < Placed.Count; i++)
        {
            if (axis == 0) Place(Placed[i], axis, i % PiecesInRow * width, width);
            else Place(Placed[i], axis, Height - (RowOf(i) + 1) * PieceHeight, PieceHeight);
        }
    }

    private int RowOf(int piece) => piece / PiecesInRow;
}
