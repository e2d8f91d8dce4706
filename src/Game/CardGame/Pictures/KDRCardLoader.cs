namespace Game.CardGame;

/// <summary>Gives cards, and what belongs to them, their pictures. All of these lie in one texture, drawn at the size in which
/// the table shows them: so they are sharp, and a whole table is one draw call.</summary>
public sealed partial class KDRCardLoader
{
    private const string BackName = "back", ShadowName = "shadow", GlowName = "glow";
    private static readonly string[] CardSpotNames = ["spot", "spot_dark"];

    // relative to the card
    private static readonly Vector2 ShadowSize = new(1.125f, 1.109f), GlowSize = new(1.213f, 1.143f), SpotSize = new(0.98f);

    // the part of the shadow that its card hides, also when the card is lifted and the shadow lies lower
    private static readonly Rect emptyMiddlePercent = new(0.12f, 0.11f, 0.76f, 0.78f);

    private readonly Mesh sharedShadowMesh = new() { Name = "SharedShadowMesh" };

    /// <summary>Every picture has a new place: who shows one has to ask for it again.</summary>
    public KDREvent onCardAtlasChanged { get; } = new();

    /// <summary>Of everything that shows one of the pictures.</summary>
    public Material cardDefaultMaterial { get; } = new() { CullsBack = true };

    /// <summary>Shows the card's face, its back and its shadow.</summary>
    public void SetCardImages(KDRCard card, MeshNode shadow)
    {
        if (cardAtlas is null) return;
        SetQuadImage(card, KDRCard.Side.Front, KDRCardFaceDefinition.FormatCardFaceName(card.suit, card.rank));
        SetQuadImage(card, KDRCard.Side.Back, BackName);
        shadow.Mesh = sharedShadowMesh;
        shadow.Material = cardDefaultMaterial;
    }

    /// <summary>Shows the light around a card, white: to be tinted.</summary>
    public void SetGlowImage(MeshNode quad)
    {
        SetQuadImage(quad, KDRCard.Side.Front, GlowName);
        SetQuadImage(quad, KDRCard.Side.Back, GlowName);
    }

    /// <summary>Shows one of the atlas's pictures on a side of a quad that <see cref="CardMesh"/> made.</summary>
    public void SetQuadImage(MeshNode quad, KDRCard.Side side, string spriteName)
    {
        quad.Material = cardDefaultMaterial;
        if (cardAtlas?[spriteName] is { } sprite)
            CardMesh.SetPicture(quad.Mesh!, side, sprite.Area.Size / cardSize.Y, sprite.Coordinates);
    }

    /// <summary>The texture and the part of it that shows a card's face; nothing while there is no such picture.</summary>
    public Sprite? GetRawFrontImage(KDRCard.Suit suit, KDRCard.Rank rank) =>
        GetRawCardData(KDRCardFaceDefinition.FormatCardFaceName(suit, rank));

    public Sprite? GetRawBackImage() => GetRawCardData(BackName);

    private void UpdateSharedCardShadowMesh()
    {
        if (cardAtlas?[ShadowName] is { } shadow)
            CardMesh.ShapeFrame(sharedShadowMesh, shadow.Area.Size / cardSize.Y, shadow.Coordinates, emptyMiddlePercent);
    }

    private Sprite? GetRawCardData(string spriteName) =>
        cardAtlas?.ContainsSprite(spriteName) == true ? cardAtlas[spriteName] : null;
}
