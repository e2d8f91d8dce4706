namespace Game.CardGame;

/// <summary>The pictures of the suits that can stand in a text. Texts learn of them when the first one is named.</summary>
internal sealed class SuitSigns
{
    public const string Outlined = "FontSuits2Color", Gold = "FontSuitsGold";

    public SuitSigns()
    {
        TextTags tags = Stage.Current.Shared<TextTags>();
        foreach (KDRCard.Suit suit in KDRCard.allSuits)
        {
            string name = KDRCard.GetCardSuitTMPSpriteName(suit);
            tags.SetPicture(name, new(Drawing(suit)));
            tags.SetPicture(name, new(Drawing(suit, "outlined/"), TakesColor: false), Outlined);
            tags.SetPicture(name, new(Drawing(suit, "gold/"), TakesColor: false), Gold);
        }
    }

    public static string NameOf(KDRCard.Suit suit)
    {
        Stage.Current.Shared<SuitSigns>();
        return KDRCard.GetCardSuitTMPSpriteName(suit);
    }

    /// <param name="folder">Without one the drawing is white, to be tinted.</param>
    public static string Drawing(KDRCard.Suit suit, string folder = "") => $"cards/suits/{folder}{char.ToLowerInvariant(suit.ToString()[0])}";
}
