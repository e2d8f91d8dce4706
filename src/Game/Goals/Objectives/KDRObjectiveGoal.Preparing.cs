/*
 * Checks a level's values and turns those that stand for ranks into card numbers.
 * ValidateStatValues compares them with statConstraints and changes nothing. UpdateStatValues gets
 * a shuffled deck from CreateDeck, lets SelectCardFromDeck pick a card for each value that is
 * treated as one, and writes the numbers back once the picks have worked. These steps are virtual,
 * so a kind of goal can replace them one by one.
 */
using CardRankSuit = Game.CardGame.KDRDealBase.CardRankSuit;

namespace Game.Goals;

// For those who make levels: choosing and checking an objective's values for a deal.
public partial class KDRObjectiveGoal
{
    private const int MostCardPicks = 100;

    /// <summary>
    /// The order counts: the shuffle starts from it, so another order would give other decks for
    /// the same seeds.
    /// </summary>
    private static readonly KDRCard.Suit[] DeckSuits = [KDRCard.Suit.Hearts, KDRCard.Suit.Clubs, KDRCard.Suit.Diamonds, KDRCard.Suit.Spades];

    public sealed record StatValueConstraints(
        int statValueMin = -1, int statValueMax = 999, int secondaryValueMin = -1, int secondaryValueMax = 999, bool allowSameValues = true);

    public StatValueConstraints statConstraints { get; set; } = new();

    /// <summary>The value names a card, 1 to 52.</summary>
    public bool treatValueAsSuitRank { get; set; }

    public bool treatSecondaryValueAsSuitRank { get; set; }

    public bool requiresMetadata { get; set; }

    /// <summary>Empty when the values can be used, else the reason.</summary>
    public virtual string ValidateStatValues(
        int value, int secondaryValue, string textValue, int objectiveType, bool isTutorial, string? runtimeMetadata)
    {
        if (requiresMetadata && string.IsNullOrEmpty(runtimeMetadata)) return "Runtime metadata is required but is not available";
        if (value < statConstraints.statValueMin || value > statConstraints.statValueMax)
            return $"Stat value {value} is outside the acceptable range";
        if (secondaryValue < statConstraints.secondaryValueMin || secondaryValue > statConstraints.secondaryValueMax)
            return $"Secondary stat value {secondaryValue} is outside the acceptable range";
        return value == secondaryValue && !statConstraints.allowSameValues ? "Stat value and secondary stat value are identical" : "";
    }

    /// <summary>Turns ranks into cards where the values name cards. Empty when that worked; else the reason, and the values stay.</summary>
    public virtual string UpdateStatValues(ref int value, ref int secondaryValue, ref string textValue, ref int dealSeed,
        int objectiveType, bool isTutorial, string? dealMetadata)
    {
        // A local function can't capture a ref parameter, so Select uses this copy.
        int seed = dealSeed;
        List<CardRankSuit> deck = CreateDeck(seed);
        CardRankSuit? first = treatValueAsSuitRank ? Select(value) : null, second = null;
        if (treatSecondaryValueAsSuitRank)
        {
            // Picks again while the second card equals the first. The limit ends this when
            // SelectCardFromDeck keeps giving the same card; without a first card one pick is
            // enough.
            for (int pick = 0; pick < MostCardPicks && (second is null || second == first); pick++) second = Select(secondaryValue);
            if (second == first) return "No secondary card differs from the primary card";
        }
        // The values are written only from here on, after the last return with a reason.
        if (first is { } one) value = KDRUtil.MapRankSuitToNumber(one.rank, one.suit);
        if (second is { } other) secondaryValue = KDRUtil.MapRankSuitToNumber(other.rank, other.suit);
        return "";

        CardRankSuit Select(int rank) => SelectCardFromDeck(deck, seed, rank, objectiveType, isTutorial, dealMetadata);
    }

    /// <summary>
    /// Here the value is taken as the rank and the suit is random; the deck isn't looked at.
    /// </summary>
    public virtual CardRankSuit SelectCardFromDeck(
        List<CardRankSuit> deck, int dealSeed, int statValue, int objectiveType, bool isTutorial, string? dealMetadata) =>
        new((KDRCard.Rank)statValue, KDRUtil.GetRandomCardSuit());

    /// <summary>Whether a card is nearer to the target than the best so far: by rank, then by suit.</summary>
    public static bool ShouldSelectCard(CardRankSuit card, CardRankSuit? best, int targetRank, int targetSuit)
    {
        // Without a best card any card wins, and a tie keeps the best. For target rank 7 and suit
        // 2, a card of rank 8 and suit 2 is (1, 0) away and loses to one of rank 7 and suit 0,
        // which is (0, 2) away.
        return best is not { } rival || Distance(card).CompareTo(Distance(rival)) < 0;

        (int, int) Distance(CardRankSuit one) => (Math.Abs((int)one.rank - targetRank), Math.Abs((int)one.suit - targetSuit));
    }

    public virtual List<CardRankSuit> CreateDeck(int dealSeed)
    {
        List<CardRankSuit> deck = [.. DeckSuits.SelectMany(suit => KDRCard.allRanks.Select(rank => new CardRankSuit(rank, suit)))];
        deck.Shuffle(dealSeed);
        return deck;
    }
}
