namespace Game.Screens;

/// <summary>A piece of the table on which cards show a move. They are named from the top down, such as "s13".</summary>
internal sealed class CardExample : Box
{
    private const float GroundHeight = 600, CardWidth = 180, CardHeight = CardWidth * CardPicture.HeightOfWidth;
    private const float FaceUpStep = 0.28f, FaceDownStep = 0.12f, StockStep = 0.2f; // of a card's length
    private const int CardsInLine = 7;
    private const float LineCardWidth = 144, LineGap = 8;
    private static readonly Vector2 GlowSize = new(CardWidth * 1.213f, CardHeight * 1.143f);

    private readonly Row row;

    public CardExample()
    {
        (FlexibleWidth, PreferredHeight, Radius) = (1, GroundHeight, Metrics.GroupCorner);
        this.Tone = Tones.Felt;
        row = Add(new Row { Align = Anchor.Top, Spacing = Metrics.RowPadding, FitsWidth = true, FitsHeight = true });
    }

    /// <param name="moving">How many cards at its end are about to move, or have just done so.</param>
    public CardExample Column(int moving, params string[] cards)
    {
        var column = row.Add(new Element { Width = CardWidth });
        float top = 0;
        for (int i = 0; i < cards.Length; i++)
        {
            var card = column.Add(new CardPicture(cards[i], CardWidth) { Anchor = Anchor.Top, AnchoredPosition = new(0, -top) });
            if (i >= cards.Length - moving) card.Insert(1, new Icon { Art = "cards/glow", Size = GlowSize, Tone = Tones.Glow });
            column.Height = top + CardHeight;
            top += CardHeight * (cards[i] == CardPicture.Back ? FaceDownStep : FaceUpStep);
        }
        return this;
    }

    public CardExample EmptyColumn() => With(new Icon { Art = "cards/spot", Size = new(CardWidth, CardHeight) });

    /// <summary>All cards of a suit, in order, each seen whole.</summary>
    public CardExample Run(KDRCard.Suit suit) => With(new Grid
    {
        Cell = new(LineCardWidth, LineCardWidth * CardPicture.HeightOfWidth), Columns = CardsInLine, Spacing = new(LineGap), Align = Anchor.Top,
        FitsWidth = true, FitsHeight = true,
        Children = [.. KDRCard.allRanks.OrderDescending().Select(rank =>
            new CardPicture(KDRCardFaceDefinition.FormatCardFaceName(suit, rank), LineCardWidth))],
    });

    /// <summary>Between what was and what follows.</summary>
    public CardExample Arrow() => With(new Element
    {
        Size = new(Metrics.ToolbarIcon, CardHeight),
        Children = [new Icon { Art = "icons/next", Size = new(Metrics.ToolbarIcon), Tone = Tones.OnFelt }],
    });

    public CardExample Stock(int count)
    {
        var place = new Element { Size = new(CardWidth * (1 + (count - 1) * StockStep), CardHeight) };
        for (int i = 0; i < count; i++)
            place.Add(new CardPicture(CardPicture.Back, CardWidth) { Anchor = Anchor.Left, AnchoredPosition = new(i * CardWidth * StockStep, 0) });
        return With(place);
    }

    private CardExample With(Element next)
    {
        row.Add(next);
        return this;
    }
}
