using static Game.CardGame.CardLook;

namespace Game.CardGame;

/// <summary>Gives cards, and what belongs to them, their pictures. All of these lie in one texture, drawn at the size in which
/// the table shows them: so they are sharp, and a whole table is one draw call.</summary>
public sealed partial class KDRCardLoader
{
    /// <summary>A card can be touched in an area that is so many times as wide and as high as its picture.</summary>
    public const float colliderScaleFactor = 1.17f;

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

    /// <summary>Shows the look's <see cref="CardLook.CustomImage"/>, until the card gets its usual pictures again.</summary>
    public void SetCardImageWithResourceName(KDRCard card, KDRCard.Side side, KDRCardDefinition definition) =>
        SetQuadImage(card, side, definition.resourceName);

    /// <summary>The texture and the part of it that shows a card's face; nothing while there is no such picture.</summary>
    /// <param name="face">Null for whichever the table shows.</param>
    public Sprite? GetRawFrontImage(KDRCard.Suit suit, KDRCard.Rank rank, KDRCardFaceDefinition? face = null) =>
        face is null || face == look?.Face ? GetRawCardData(KDRCardFaceDefinition.FormatCardFaceName(suit, rank)) : null;

    public Sprite? GetRawBackImage(KDRCardBackDefinition? back = null) => back is null || back == look?.Back ? GetRawCardData(BackName) : null;

    private void UpdateSharedCardShadowMesh()
    {
        if (cardAtlas?[ShadowName] is not { } shadow) return;
        KDRShadowLayoutDefinition layout = look!.ShadowLayout;
        CardMesh.ShapeFrame(sharedShadowMesh, Rect.Centred(layout.posOffset, shadow.Area.Size / cardSize.Y), shadow.Coordinates, layout.emptyMiddlePercent);
    }

    private Sprite? GetRawCardData(string spriteName) =>
        cardAtlas?.ContainsSprite(spriteName) == true ? cardAtlas[spriteName] : null;
}
