namespace Game.CardGame;

/// <summary>The choices from which the card atlas is drawn.</summary>
/// <param name="CardSpots">All on offer: they are few, and the player can change between them without a new atlas.</param>
public sealed record CardLook(
    KDRCardFaceDefinition Face, KDRCardBackDefinition Back, KDRCardShadowDefinition Shadow,
    IReadOnlyList<KDRCardStackBackgroundDefinition> CardSpots, KDRCustomCardImageDefinition? CustomImage = null)
{
    internal const string BackName = "back", ShadowName = "shadow", GlowName = "glow";

    private static readonly Vector2 GlowSize = new(1.34f, 1.229f); // relative to the card

    internal KDRShadowLayoutDefinition ShadowLayout => Shadow.GetLayoutForType(KDRUIManager.currentLayout, default);

    /// <param name="size">Of a card, in pixels.</param>
    internal CardDrawing[] ListDrawings(Vector2 size)
    {
        List<CardDrawing> all =
        [
            .. Face.cardList.cardAssetNames.Select(card => Part(card, Face, Face.GetPathOfCard(card, size), Vector2.One)),
            Main(BackName, Back, Vector2.One),
            .. from spots in CardSpots
               from name in spots.backgroundAssetNames
               select Part(name, spots, spots.GetPath(name, size), spots.GetLayoutForType(KDRUIManager.currentLayout, size).resourceDimensions),
            Main(ShadowName, Shadow, ShadowLayout.size),
            Drawing(GlowName, $"cards/{GlowName}", Artwork.OfDrawing(Stage.Current.Platform.Files, $"cards/{GlowName}"), GlowSize),
        ];
        if (CustomImage is { } image) all.Add(Main(image.resourceName, image, Vector2.One));
        return [.. all];

        CardDrawing Main(string name, KDRResourceDefinition choice, Vector2 relativeSize) =>
            Drawing(name, choice.GetDefaultAssetName(size), choice.LoadDefaultAsset(size).TakeArtwork(), relativeSize);

        CardDrawing Part(string name, KDRResourceDefinition choice, string path, Vector2 relativeSize) =>
            Drawing(name, path, choice.LoadAsset(path).TakeArtwork(), relativeSize);

        CardDrawing Drawing(string name, string? path, Artwork? artwork, Vector2 relativeSize) =>
            new(name, path ?? "", artwork, Length(size.X, relativeSize.X), Length(size.Y, relativeSize.Y));

        // what lies around a card is larger by the same number of pixels on both sides, or one of the two would be blurred
        static int Length(float card, float share) => (int)card + 2 * (int)MathF.Round(card * (share - 1) / 2);
    }
}
