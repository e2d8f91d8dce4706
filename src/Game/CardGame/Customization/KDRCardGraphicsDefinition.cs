namespace Game.CardGame;

/// <summary>All pictures of one kind of cards, and their proportions on different screens.</summary>
public sealed record KDRCardGraphicsDefinition(
    KDRCardFaceDefinition[] cardFaces, KDRCardBackDefinition[] cardBacks, KDRCardShadowDefinition[] shadows,
    KDRCardDimensionsDefinition[] cardDimensionDefinitions)
{
    /// <summary>The last one when none is meant for the screen.</summary>
    public KDRCardDimensionsDefinition GetCardDimensionsForLayout(KDRLayout layout) =>
        Array.Find(cardDimensionDefinitions, definition => KDRLayout.IsMatch(definition.targetLayout, layout)) ?? cardDimensionDefinitions[^1];
}

/// <param name="cardShadowHeight">In heights of a card.</param>
public sealed record KDRCardDimensionsDefinition(
    float cardWidthHeightRatio, float cardShadowHeight, float cardShadowWidthHeightRatio, KDRLayout targetLayout);
