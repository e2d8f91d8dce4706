namespace Game.Screens;

/// <summary>A piece of the table on which cards show a move. They are named from the top down, such as "s13".</summary>
internal sealed class CardExample : Box
{
    public const string EmptyColumn = "";

    private const float GroundHeight = 600, CardWidth = 168, SmallCardWidth = 136;
    private const float FaceUpStep = 0.28f, FaceDownStep = 0.12f, StockStep = 0.2f, RunStep = 0.58f; // of a card's length
    private static readonly Vector2 GlowOfCard = new(1.213f, 1.143f);

    private readonly Row row;

    public CardExample()
    {
        (FlexibleWidth, PreferredHeight, Radius) = (1, GroundHeight, Metrics.GroupCorner);
        this.Tone = Tones.Felt;
        row = Add(new Row { Anchor = Anchor.Centre, Align = Anchor.Top, Spacing = Metrics.RowPadding, FitsWidth = true, FitsHeight = true });
    }

    /// <param name="moving">How many cards at its end are about to move, or have just done so.</param>
    public CardExample Column(int moving, params string[] cards)
    {
        var column = row.Add(new Element { Width = CardWidth });
        float cardHeight = CardWidth * CardPicture.HeightOfWidth, top = 0;
        for (int i = 0; i < cards.Length; i++)
        {
            Element card = column.Add<Element>(cards[i] == EmptyColumn ? new Icon { Art = "cards/spot", Size = new(CardWidth, cardHeight) } : new CardPicture(cards[i], CardWidth));
            if (i >= cards.Length - moving) card.Insert(0, new Icon { Art = "cards/glow", Size = card.Size * GlowOfCard, Tone = Tones.Glow });
            (card.Anchor, card.AnchoredPosition) = (Anchor.Top, new(0, -top));
            column.Height = top + cardHeight;
            top += cardHeight * (cards[i] == CardPicture.Back ? FaceDownStep : FaceUpStep);
        }
        return this;
    }

    public CardExample Stock(int count) => Overlapping(CardWidth, StockStep, Enumerable.Repeat(CardPicture.Back, count));

    /// <summary>All cards of a suit, in order.</summary>
    public CardExample Run(KDRCard.Suit suit) =>
        Overlapping(SmallCardWidth, RunStep, KDRCard.allRanks.OrderDescending().Select(rank => KDRCardFaceDefinition.FormatCardFaceName(suit, rank)));

    /// <summary>Between what was and what follows.</summary>
    public CardExample Arrow()
    {
        row.Add(new Element
        {
            Size = new(Metrics.ToolbarIcon, CardWidth * CardPicture.HeightOfWidth),
            Children = [new Icon { Art = "icons/next", Size = new(Metrics.ToolbarIcon), Tone = Tones.OnFelt }],
        });
        return this;
    }

    private CardExample Overlapping(float width, float step, IEnumerable<string> cards)
    {
        var place = row.Add(new Element { Height = width * CardPicture.HeightOfWidth });
        foreach (string card in cards)
        {
            float left = place.Children.Count * width * step;
            place.Add(new CardPicture(card, width) { Anchor = Anchor.Left, AnchoredPosition = new(left, 0) });
            place.Width = left + width;
        }
        return this;
    }
}
