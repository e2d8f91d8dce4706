namespace Game.CardGame;

/// <summary>The faces of all 52 cards.</summary>
public sealed class KDRCardFaceDefinition : KDRCardDefinition
{
    /// <summary>Clubs and diamonds have colours of their own.</summary>
    public bool is4ColorCardFace { get; init; }

    protected override IReadOnlyList<string> PreviewNames => ["s13", "h12", "c11", "d10"];

    public override IReadOnlyList<string> GetResourceFileNames() =>
        [.. from suit in KDRCard.allSuits from rank in KDRCard.allRanks select FormatCardFaceName(suit, rank)];

    /// <summary>"s1" is the ace of spades, "h13" the king of hearts.</summary>
    public static string FormatCardFaceName(KDRCard.Suit suit, KDRCard.Rank rank) =>
        $"{char.ToLowerInvariant(suit.ToString()[0])}{(int)rank}";
}
