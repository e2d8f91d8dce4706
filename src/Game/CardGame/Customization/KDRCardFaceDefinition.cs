namespace Game.CardGame;

/// <summary>The faces of all cards.</summary>
public class KDRCardFaceDefinition : KDRCardDefinition
{
    public KDRCardFaceDefinition() => resourceName = KDRCardAssetNameList.PlainNames;

    /// <summary>What menus call the set.</summary>
    public LocString? title { get; init; }

    public KDRCardAssetNameList cardList { get; init; } = KDRCardAssetNameList.StandardDeck;

    /// <summary>Those that menus show.</summary>
    public KDRCardAssetNameList previewCards { get; init; } = new("s13", "h12", "c11", "d10");

    /// <summary>Clubs and diamonds have colours of their own.</summary>
    public bool is4ColorCardFace { get; init; }

    protected override IReadOnlyList<string> PreviewNames => previewCards.GetCardAssetNames(resourceName);

    public override IReadOnlyList<string> GetResourceFileNames() => cardList.GetCardAssetNames(resourceName);

    /// <summary>The path of the drawing of a card such as "s1".</summary>
    public string GetPathOfCard(string card, Vector2 pixels) => GetPath(KDRCardAssetNameList.Format(card, resourceName), pixels);

    /// <summary>"s1" is the ace of spades, "h13" the king of hearts.</summary>
    public static string FormatCardFaceName(KDRCard.Suit suit, KDRCard.Rank rank) =>
        $"{char.ToLowerInvariant(suit.ToString()[0])}{(int)rank}";
}
