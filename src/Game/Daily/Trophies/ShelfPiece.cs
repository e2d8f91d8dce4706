namespace Game.Daily;

/// <summary>A piece of a shelf: the niche in which cups stand, and below it the front of the board, which grows with what is
/// written on it.</summary>
public class ShelfPiece : Column
{
    public const float BoardHeight = 116, EdgeHeight = 10, ShadeDepth = 26;

    private const float DiscSize = 430, DiscSunk = 6; // a little of it is hidden by the board
    private const float RoomBelowFoot = 0.0775f; // in the drawing of a cup, as a share of its side

    public ShelfPiece()
    {
        Niche = Add(new Image
        {
            FlexibleHeight = 1, Tone = Tones.Niche,
            Children = [new Image { Anchor = Anchor.FillTop, Height = ShadeDepth, Tone = Tones.ShelfShade }],
        });
        Board = Add(new Image
        {
            MinHeight = BoardHeight, Tone = Tones.Wood,
            Children = [new Image { Anchor = Anchor.FillTop, Height = EdgeHeight, Tone = Tones.WoodEdge }],
        });
    }

    public Element Niche { get; }

    public Element Board { get; }

    /// <param name="at">The middle of the disc, as a share of the width.</param>
    public Box AddDisc(float at = 0.5f) => Niche.Add(new Box
    {
        Anchor = Anchor.At(at, 0), Pivot = new(0.5f, 0), AnchoredPosition = new(0, -DiscSunk), Size = new(DiscSize), Radius = DiscSize, Tone = Tones.NicheDisc,
    });

    /// <summary>Stands a cup on the board.</summary>
    public T AddCup<T>(T cup, float side, float at = 0.5f) where T : Element
    {
        (cup.Anchor, cup.Pivot, cup.Size) = (Anchor.At(at, 0), new(0.5f, 0), new(side));
        cup.AnchoredPosition = new(0, -side * RoomBelowFoot);
        return Niche.Add(cup);
    }
}
