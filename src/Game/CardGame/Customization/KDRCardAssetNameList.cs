namespace Game.CardGame;

/// <summary>Cards, each named by the letter of its suit and the number of its rank.</summary>
public sealed class KDRCardAssetNameList(params string[] cardAssetNames)
{
    /// <summary>The pattern for drawings that are called as the cards are.</summary>
    public const string PlainNames = "{0}{1}";

    public static readonly KDRCardAssetNameList StandardDeck =
        new([.. from suit in KDRCard.allSuits from rank in KDRCard.allRanks select KDRCardFaceDefinition.FormatCardFaceName(suit, rank)]);

    public IReadOnlyList<string> cardAssetNames { get; } = cardAssetNames;

    /// <param name="format">{0} stands for the suit's letter, {1} for the rank.</param>
    public string[] GetCardAssetNames(string format) => [.. cardAssetNames.Select(card => Format(card, format))];

    public static string Format(string card, string format) =>
        string.Format(format, card.First(letter => !char.IsDigit(letter)), int.Parse(string.Concat(card.Where(char.IsDigit))));
}
