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
        Add(new Icon { Art = FindDrawing(card), Size = Size });
    }

    /// <summary>The kings and queens keep their faces in any size: the large signs are for the table alone.</summary>
    private static string FindDrawing(string card)
    {
        KDRGameLogic? game = KDRGameManagerBase.instance?.gameLogicBase;
        if (card != Back) return $"cards/{game?.currentCardFace.assetBundleName ?? "classic"}/{card}";
        return game?.currentCardBack is { } back and not KDRCustomCardBackDefinition // whose photo is no drawing
            ? back.GetPath(back.resourceName, KDRCardLayoutDefinition.CARDSIZE_3X) : "cards/backs/web";
    }
}
