using static Game.CardGame.CardLook;

namespace Game.CardGame;

/// <summary>Gives cards, and what belongs to them, their pictures. All of these lie in one texture, drawn at the size in which
/// the table shows them: so they are sharp, and a whole table is one draw call.</summary>
public sealed class KDRCardLoader
{
    /// <summary>A card can be touched in an area that is so many times as wide and as high as its picture.</summary>
    public const float colliderScaleFactor = 1.17f;

    /// <summary>The table tells it what the cards look like, and how large they are.</summary>
    public KDRCardAtlasLoaderLogic loaderLogic { get; } = new();

    /// <summary>Multiplies the colours of all cards.</summary>
    public Color Tint { set => loaderLogic.cardDefaultMaterial.Color = value; }

    public KDREvent onCardAtlasChanged => loaderLogic.onCardAtlasChanged;

    public void SetTargetPixelSize(Vector2 portrait, Vector2 landscape) => loaderLogic.SetCardTagetPixelSize(portrait, landscape);

    /// <summary>Shows the card's face, its back and its shadow.</summary>
    public void SetCardImages(KDRCard card, MeshNode shadow)
    {
        if (loaderLogic.Look is null) return;
        SetQuadImage(card, KDRCard.Side.Front, KDRCardFaceDefinition.FormatCardFaceName(card.suit, card.rank));
        SetQuadImage(card, KDRCard.Side.Back, BackName);
        (shadow.Mesh, shadow.Material) = (loaderLogic.sharedShadowMesh, loaderLogic.cardDefaultMaterial);
    }

    /// <summary>Shows the light around a card, white: to be tinted.</summary>
    public void SetGlowImage(MeshNode quad)
    {
        SetQuadImage(quad, KDRCard.Side.Front, GlowName);
        SetQuadImage(quad, KDRCard.Side.Back, GlowName);
    }

    public void SetQuadImage(MeshNode quad, KDRCard.Side side, string spriteName) => loaderLogic.SetQuadImage(quad, side, spriteName);

    /// <summary>Shows the look's <see cref="CardLook.CustomImage"/>, until the card gets its usual pictures again.</summary>
    public void SetCardImageWithResourceName(KDRCard card, KDRCard.Side side, KDRCardDefinition definition) =>
        SetQuadImage(card, side, definition.resourceName);

    /// <summary>The texture and the part of it that shows a card's face; nothing while there is no such picture.</summary>
    /// <param name="face">Null for whichever the table shows.</param>
    public Sprite? GetRawFrontImage(KDRCard.Suit suit, KDRCard.Rank rank, KDRCardFaceDefinition? face = null) =>
        face is null || face == loaderLogic.Look?.Face ? loaderLogic.GetRawCardData(KDRCardFaceDefinition.FormatCardFaceName(suit, rank)) : null;

    public Sprite? GetRawBackImage(KDRCardBackDefinition? back = null) =>
        back is null || back == loaderLogic.Look?.Back ? loaderLogic.GetRawCardData(BackName) : null;
}
