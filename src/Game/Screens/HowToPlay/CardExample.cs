namespace Game.Screens;

/// <summary>A piece of the table on which cards show a move. They are named from the top down, such as "s13".</summary>
internal sealed class CardExample : Box
{
    private const float GroundHeight = 600, CardWidth = 168, CardHeight = CardWidth * CardPicture.HeightOfWidth;
    private const float SmallCardWidth = 136;
    private const float FaceUpStep = 0.28f, FaceDownStep = 0.12f, StockStep = 0.2f, RunStep = 0.58f; // of a card's length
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
            if (i >= cards.Length - moving) card.Insert(0, new Icon { Art = "cards/glow", Size = GlowSize, Tone = Tones.Glow });
            column.Height = top + CardHeight;
            top += CardHeight * (cards[i] == CardPicture.Back ? FaceDownStep : FaceUpStep);
        }
        return this;
    }

    public CardExample EmptyColumn() => With(new Icon { Art = "cards/spot", Size = new(CardWidth, CardHeight) });

    public CardExample Stock(int count) => Overlapping(CardWidth, StockStep, Enumerable.Repeat(CardPicture.Back, count));

    /// <summary>All cards of a suit, in order.</summary>
    public CardExample Run(KDRCard.Suit suit) => Overlapping(SmallCardWidth, RunStep,
        KDRCard.allRanks.OrderDescending().Select(rank => KDRCardFaceDefinition.FormatCardFaceName(suit, rank)));

    /// <summary>Between what was and what follows.</summary>
    public CardExample Arrow() => With(new Element
    {
        Size = new(Metrics.ToolbarIcon, CardHeight),
        Children = [new Icon { Art = "icons/next", Size = new(Metrics.ToolbarIcon), Tone = Tones.OnFelt }],
    });

    private CardExample Overlapping(float width, float step, IEnumerable<string> cards)
    {
        var place = new Element { Height = width * CardPicture.HeightOfWidth };
        foreach (string card in cards)
        {
            float left = place.Children.Count * width * step;
            place.Add(new CardPicture(card, width) { Anchor = Anchor.Left, AnchoredPosition = new(left, 0) });
            place.Width = left + width;
        }
        return With(place);
    }

    private CardExample With(Element next)
    {
        row.Add(next);
        return this;
    }
}
