namespace Game.Customize;

/// <summary>A stock and some short columns, in any look.</summary>
internal sealed class SampleCards : Element
{
    // in widths of a card
    private const float ColumnStep = 1.08f, StockStep = 0.2f, StockRoom = 1.6f, FaceDownStep = 0.18f;
    private const int FaceDownCards = 2;

    private readonly List<Card> faces = [], backs = [];

    public SampleCards(float cardWidth, int faceCount)
    {
        Size = cardWidth * new Vector2(StockRoom + (faceCount - 1) * ColumnStep + 1, CardPicture.HeightOfWidth + FaceDownCards * FaceDownStep);
        for (int i = 0; i < 2; i++) backs.Add(Lay(i * StockStep, 0));
        for (int column = 0; column < faceCount; column++)
        {
            for (int i = 0; i <= FaceDownCards; i++) (i < FaceDownCards ? backs : faces).Add(Lay(StockRoom + column * ColumnStep, i * FaceDownStep));
        }

        Card Lay(float x, float down) => Add(new Card(cardWidth) { Anchor = Anchor.TopLeft, AnchoredPosition = cardWidth * new Vector2(x, -down) });
    }

    public void Show(KDRCardFaceDefinition? face, KDRCardBackDefinition? back, KDRCardShadowDefinition? shadow)
    {
        KDRLayout.LayoutOrientations orientation = KDRUIManager.currentLayout.orientation;
        IReadOnlyList<string> names = face?.GetCustomizationUIAssetNames(orientation) ?? [];
        Artwork? backArtwork = back?.LoadDefaultAsset(KDRCardLayoutDefinition.CARDSIZE_3X).TakeArtwork();
        Artwork? shadowArtwork = shadow?.LoadDefaultAsset().TakeArtwork();
        foreach ((int i, Card card) in faces.Index())
            card.Show(names.Count > 0 ? face!.LoadAsset(names[i % names.Count]).TakeArtwork() : null, shadowArtwork);
        foreach (Card card in backs) card.Show(backArtwork, shadowArtwork);
    }

    public void SetVisibility(bool showFaces, bool showBacks)
    {
        faces.ForEach(card => card.Active = showFaces);
        backs.ForEach(card => card.Active = showBacks);
    }

    private sealed class Card : Element
    {
        private readonly LatePicture shadow, picture;

        public Card(float width)
        {
            Size = new(width, width * CardPicture.HeightOfWidth);
            Children = [shadow = new LatePicture { Size = Size * CardPicture.ShadowOfCard, Sharpness = 0.5f }, picture = new LatePicture { Anchor = Anchor.Fill }];
        }

        public void Show(Artwork? artwork, Artwork? shadowArtwork)
        {
            picture.Show(artwork);
            shadow.Show(artwork is null ? null : shadowArtwork);
        }
    }
}
