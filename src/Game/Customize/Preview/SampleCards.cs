/*
 * Lays out sample cards from a list of spots and shows any faces, back and shadow on them. InRow
 * and InColumns make the spots; the constructor turns them into anchors relative to the whole, so
 * the group scales with its size. Each face has its own picture, while backs and shadows are
 * copies of one hidden picture each. New looks come in through Show or the three methods it calls,
 * without a new layout.
 */
namespace Game.Customize;

/// <summary>Some cards as they lie on the table, in any look.</summary>
internal sealed class SampleCards : Element
{
    // across in widths of a card, down in its heights
    private const float ColumnStep = 1.08f, WideColumnStep = 1.136f, StockStep = 0.2f, StockRoom = 1.6f, StockGap = 0.06f, StockStepDown = 0.057f;
    private const float FaceDownStep = 0.12f, FaceUpStep = 0.28f;
    private const int StockCards = 2, WideStockCards = 4;

    /// <summary>
    /// Grows the card's area evenly about its centre. A factor of 1.2, for example, would give
    /// anchors from -0.1 to 1.1.
    /// </summary>
    private static readonly Anchor ShadowPlace = new((Vector2.One - CardPicture.ShadowOfCard) / 2, (Vector2.One + CardPicture.ShadowOfCard) / 2);

    private readonly List<(LatePicture Picture, Element Card, Func<KDRCardFaceDefinition, string> PathIn)> faces = [];
    private readonly List<Element> backs = [];
    private readonly LatePicture back, shadow; // drawn once for all cards
    private readonly Vector2 extent; // in widths of a card

    private SampleCards(List<Spot> spots)
    {
        // The furthest spot plus one card gives the whole. Four columns with two face-down cards
        // reach X = 1.6 + 3 * 1.08 = 4.84 and Down = 0.24, so the extent is 5.84 widths by 1.24
        // heights.
        extent = new(spots.Max(spot => spot.X) + 1, (spots.Max(spot => spot.Down) + 1) * CardPicture.HeightOfWidth);
        // One card as a share of the whole, in that example about 0.171 across and 0.806 down.
        Vector2 size = new Vector2(1, CardPicture.HeightOfWidth) / extent;
        back = new LatePicture { Anchor = Anchor.Fill };
        shadow = new LatePicture { Anchor = ShadowPlace, Sharpness = 0.5f };
        // The shared pictures sit in an unseen element of exactly one card's size, so that the
        // copies match them in size.
        Add(new Element { Anchor = new(Vector2.Zero, size), Opacity = 0, Children = [back, shadow] });
        foreach (Spot spot in spots)
        {
            // Down counts from the top but anchors count from the bottom, hence the 1 minus. Down
            // = 0 ends at the top edge, and the lowest spot starts at 0.
            var corner = new Vector2(spot.X / extent.X, 1 - (spot.Down + 1) * size.Y);
            // Cards are added in the order of the spots, so a later spot covers an earlier one.
            // The shadow goes in first, below the card's picture.
            Element card = Add(new Element { Anchor = new(corner, corner + size), Children = [new PictureCopy(shadow) { Anchor = ShadowPlace }] });
            if (spot.PathIn is { } path) faces.Add((card.Add(new LatePicture { Anchor = Anchor.Fill }), card, path));
            else
            {
                card.Add(new PictureCopy(back) { Anchor = Anchor.Fill });
                backs.Add(card);
            }
        }
    }

    public float Aspect => extent.X / extent.Y;

    /// <summary>The stock, and beside it the cards that stand for a set of faces.</summary>
    public static SampleCards InRow(int columns, int faceDownCards, float cardWidth = 0)
    {
        List<Spot> spots = [.. Enumerable.Range(0, StockCards).Select(i => new Spot(i * StockStep, 0))];
        // The stock takes 1.2 widths, so StockRoom leaves a gap of 0.4 before the first column.
        // The loop variable is copied to index because the lambda runs later, when column would
        // already have its final value.
        for (int column = 0; column < columns; column++)
        {
            (float x, int index) = (StockRoom + column * ColumnStep, column);
            for (int i = 0; i < faceDownCards; i++) spots.Add(new(x, i * FaceDownStep));
            spots.Add(new(x, faceDownCards * FaceDownStep, face => PreviewPath(face, index)));
        }
        var cards = new SampleCards(spots);
        // With the default width of 0 the size is zero, and the caller has to size the cards, as
        // TablePiece does by their aspect.
        cards.Size = cardWidth * cards.extent;
        return cards;
    }

    /// <summary>One column for each suit, which end with king, queen, jack and ten, and the stock.</summary>
    public static SampleCards InColumns()
    {
        List<Spot> spots = [];
        KDRCard.Suit[] suits = [KDRCard.Suit.Spades, KDRCard.Suit.Hearts, KDRCard.Suit.Clubs, KDRCard.Suit.Diamonds];
        foreach ((int column, KDRCard.Suit suit) in suits.Index())
        {
            // Each column has five cards: the first has 4 face down and 1 face up, the last 1 and
            // 4. The last is the deepest, at 0.12 + 3 * 0.28 = 0.96 heights.
            int faceDownCards = suits.Length - column;
            for (int i = 0; i < faceDownCards; i++) spots.Add(new(column * WideColumnStep, i * FaceDownStep));
            for (int i = 0; i <= column; i++)
            {
                string card = KDRCardFaceDefinition.FormatCardFaceName(suit, KDRCard.Rank.King - i);
                spots.Add(new(column * WideColumnStep, faceDownCards * FaceDownStep + i * FaceUpStep, face => face.GetPathOfCard(card, KDRCardLayoutDefinition.CARDSIZE_3X)));
            }
        }
        for (int i = 0; i < WideStockCards; i++) spots.Add(new(suits.Length * WideColumnStep + StockGap, i * StockStepDown));
        return new(spots);
    }

    public void Show(KDRCardFaceDefinition? face, KDRCardBackDefinition? back, KDRCardShadowDefinition? shadow)
    {
        ShowFaces(face);
        ShowBacks(back);
        ShowShadow(shadow);
        // With both given, the visibility is left alone, so what SetVisibility chose lasts through
        // a redraw.
        if (face is null || back is null) SetVisibility(face is not null, back is not null);
    }

    public void ShowFaces(KDRCardFaceDefinition? face)
    {
        foreach (var (picture, _, pathIn) in faces) picture.ShowNext(face?.LoadAsset(pathIn(face)).TakeArtwork());
    }

    /// <summary>
    /// One call changes all the backs, since the cards hold copies of this picture.
    /// </summary>
    public void ShowBacks(KDRCardBackDefinition? back) =>
        this.back.ShowNext(back?.LoadDefaultAsset(KDRCardLayoutDefinition.CARDSIZE_3X).TakeArtwork());

    public void ShowShadow(KDRCardShadowDefinition? shadow) => this.shadow.ShowNext(shadow?.LoadDefaultAsset().TakeArtwork());

    public void SetVisibility(bool showFaces, bool showBacks)
    {
        faces.ForEach(face => face.Card.Active = showFaces);
        backs.ForEach(card => card.Active = showBacks);
    }

    private static string PreviewPath(KDRCardFaceDefinition face, int index)
    {
        IReadOnlyList<string> names = face.GetCustomizationUIAssetNames(KDRUIManager.currentLayout.orientation);
        // Names repeat when there are fewer than columns: with 3 names the fourth column shows the
        // first again. The count is checked first because a remainder by zero would throw.
        return names.Count > 0 ? names[index % names.Count] : "";
    }

    /// <param name="X">In widths of a card.</param>
    /// <param name="Down">In its heights.</param>
    /// <param name="PathIn">The picture in a set of faces; null for a card that shows its back.</param>
    private readonly record struct Spot(float X, float Down, Func<KDRCardFaceDefinition, string>? PathIn = null);
}
