namespace Game.CardGame;

/// <summary>Shapes the meshes of cards after their pictures. The derived class knows where those come from.</summary>
public abstract class KDRCardLoaderLogic
{
    /// <summary>Every picture has a new place: who shows one has to ask for it again.</summary>
    public KDREvent onCardAtlasChanged { get; } = new();

    /// <summary>Of everything that shows one of the pictures.</summary>
    public Material cardDefaultMaterial { get; } = new() { CullsBack = true };

    public Mesh sharedShadowMesh { get; } = new() { Name = "SharedShadowMesh" };

    /// <summary>What the pictures show; null before the first ones are there.</summary>
    public CardLook? Look { get; private set; }

    /// <summary>Of a card in the pictures, in pixels.</summary>
    private Vector2 CardSize { get; set; }

    /// <summary>The sizes in which the table shows cards, when the window is upright and when it is wide.</summary>
    public abstract void SetCardTagetPixelSize(Vector2 portrait, Vector2 landscape);

    /// <summary>Shows the cards at once.</summary>
    public abstract void LoadForLayout(CardLook cards);

    /// <summary>Makes all pictures anew, and shows them after so many frames at the latest.</summary>
    public abstract void Configure(CardLook cards, int frames);

    /// <summary>Null when there is no such picture.</summary>
    public abstract Sprite? GetRawCardData(string spriteName);

    /// <summary>Shows a picture on a side of a quad that <see cref="CardMesh"/> made.</summary>
    public virtual void SetQuadImage(MeshNode quad, KDRCard.Side side, string spriteName)
    {
        quad.Material = cardDefaultMaterial;
        if (GetExpectedSprite(spriteName) is { } sprite) CardMesh.SetPicture(quad.Mesh!, side, InCardHeights(sprite), sprite.Coordinates);
    }

    /// <summary>Tells the log when it is missing.</summary>
    protected abstract Sprite? GetExpectedSprite(string spriteName);

    /// <param name="pictures">Holds all of them.</param>
    protected void ShowPictures(Texture pictures, CardLook cards, Vector2 cardSize)
    {
        (cardDefaultMaterial.Texture, Look, CardSize) = (pictures, cards, cardSize);
        UpdateSharedCardShadowMesh(cards.ShadowLayout);
        onCardAtlasChanged.Trigger();
    }

    private void UpdateSharedCardShadowMesh(KDRShadowLayoutDefinition layout)
    {
        if (GetExpectedSprite(CardLook.ShadowName) is not { } shadow) return;
        CardMesh.ShapeFrame(sharedShadowMesh, Rect.Centred(layout.posOffset, InCardHeights(shadow)), shadow.Coordinates, layout.emptyMiddlePercent);
    }

    private Vector2 InCardHeights(Sprite sprite) => sprite.Area.Size / CardSize.Y;
}
