namespace Game.UI;

/// <summary>A card with its shadow, drawn as on the player's own table.</summary>
public sealed class CardPicture : Element
{
    /// <summary>Instead of the name of a face, such as "s13".</summary>
    public const string Back = "back";

    public const float HeightOfWidth = 280f / 188;
    public static readonly Vector2 ShadowOfCard = new(1.125f, 1.109f);

    public CardPicture(string card, float width)
    {
        Size = new(width, width * HeightOfWidth);
        Add(new Icon { Art = "cards/shadow", Size = Size * ShadowOfCard, Sharpness = 0.5f });
        Add(new Icon { Art = FindDrawing(card, Size), Size = Size });
    }

    private static string FindDrawing(string card, Vector2 size)
    {
        KDRGameLogic? game = KDRGameManagerBase.instance?.gameLogicBase;
        Vector2 pixels = size * (Stage.Current.WindowSize / ScreenFit.CanvasSize);
        if (card != Back) return game?.currentCardFace.GetPathOfCard(card, pixels) ?? $"cards/classic/{card}";
        return game?.currentCardBack is { } back and not KDRCustomCardBackDefinition // whose photo is no drawing
            ? back.GetPath(back.resourceName, pixels) : "cards/backs/web";
    }
}
