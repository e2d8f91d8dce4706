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
        string? backPath = back?.GetCustomizationUIAssetNames(orientation)[0], shadowPath = shadow?.GetDefaultAssetName();
        foreach ((int i, Card card) in faces.Index()) card.Show(names.Count > 0 ? names[i % names.Count] : null, shadowPath);
        foreach (Card card in backs) card.Show(backPath, shadowPath);
    }

    public void SetVisibility(bool showFaces, bool showBacks)
    {
        faces.ForEach(card => card.Active = showFaces);
        backs.ForEach(card => card.Active = showBacks);
    }

    private sealed class Card : Element
    {
        private readonly Icon shadow;
        private readonly LatePicture picture;

        public Card(float width)
        {
            Size = new(width, width * CardPicture.HeightOfWidth);
            Children = [shadow = new Icon { Size = Size * CardPicture.ShadowOfCard }, picture = new LatePicture { Anchor = Anchor.Fill }];
        }

        public void Show(string? path, string? shadowPath)
        {
            picture.Show(path);
            shadow.Art = path is null ? "" : shadowPath ?? "";
        }
    }
}
