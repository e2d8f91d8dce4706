/*
 * Tests the base classes for deals and statistics through small subclasses: PlainDeal supplies a
 * deck and layout 2, PlainStatistics two records of recent values. The tests cover a seeded
 * shuffle with its saving and loading, the reading of an order from text, and the choice of record
 * keys from a deal's type and layout. xUnit creates the class anew for each test case, so each
 * runs in its own HeadlessGame.
 */
using static Game.CardGame.KDRCard;

namespace Game.Tests.CardGame;

/// <summary>The deal of a game that overrides nothing.</summary>
public sealed class PlainDealTests : IDisposable
{
    private readonly HeadlessGame game = new();

    [Fact]
    public void A_seed_shuffles_the_cards_of_the_deck_in_the_same_way_everywhere()
    {
        var deal = new PlainDeal();
        deal.CreateRandomShuffle(7);
        List<KDRCard> deck = deal.GetDeck().myCards;
        // Seed 7 deals the card at place 9 of the deck first, then the one at 32. A change to the
        // shuffle breaks these numbers and would give players other deals for known seeds.
        Assert.Equal([9, 32, 17, 36, 21, 35], Enumerable.Range(0, 6).Select(place => deck.IndexOf(deal.GetCard(place)!)));
        // Sorted, the 52 dealt cards equal the deck, so none is missing or dealt twice.
        Assert.Equal(deck, Enumerable.Range(0, 52).Select(deal.GetCard).Order());

        var saved = new KDRDictionaryStorage();
        deal.SaveMyData(saved);
        var loaded = new PlainDeal();
        loaded.LoadMyData(saved);
        Assert.Equal(deal.cardOrderList, loaded.cardOrderList);
        Assert.Equal(7, loaded.randomSeed);
    }

    /// <summary>
    /// A rank is followed by a suit: A and 1 both mean ace, while 1 as a suit means spades and 4
    /// hearts. The space is skipped, and an unknown character such as S or q gives None for its own
    /// half only.
    /// </summary>
    [Theory]
    [InlineData("A1 T4", "Ace Spades, Ten Hearts")]
    [InlineData("11K", "Ace Spades")] // half a card is none
    [InlineData("1Sq3", "Ace None, None Clubs")]
    public void An_order_is_read_card_by_card(string text, string cards)
    {
        var deal = new PlainDeal();
        deal.LoadEncodedDealOrder(text);
        Assert.Equal(cards, string.Join(", ", deal.cardOrderList.Select(card => $"{card.rank} {card.suit}")));
    }

    [Theory]
    [InlineData(KDRDealBase.Type.Random, "random")]
    [InlineData(KDRDealBase.Type.Numbered, "winning")]
    public void It_counts_in_the_records_of_its_kind_and_its_layout(KDRDealBase.Type type, string kind)
    {
        var stats = new PlainStatistics();
        string[] keys = stats.GetKeysForDeal(new PlainDeal(type), "last");
        Assert.Equal(["last", $"last_deal_{kind}", "last_layout_2"], keys);

        stats.UpdateRecentValuesRecord(5, keys);
        stats.UpdateRecentValuesRecord(6, keys);
        // Takes the 6 from the layout's record only. After 10 is added, the records hold 15, 16
        // and 15, so the update with 1 gives 16 + 1 = 17 and 15 + 1 = 16.
        stats.RemoveLastRecentValuesRecord(keys[2..]);
        stats.IncrementAllRecentValuesRecord(10, keys);
        Assert.Equal([17, 0, 16], stats.UpdateRecentValuesRecord(1, keys)); // two values are kept, and none for the kind

        stats.CopyRecord("last_layout_2", "last");
        // The copied 15 and 1 survive in the excepted record, while the record they came from is
        // emptied.
        stats.ResetAllRecordsWithExceptions(new HashSet<string> { "last" });
        Assert.Equal(["StatRecord: last = 15, 1, ", "StatRecord: last_layout_2 = "], new[] { keys[0], keys[2] }.Select(key => $"{stats.records[key]}"));
    }

    public void Dispose() => game.Dispose();

    private sealed class PlainDeal : KDRDealBase
    {
        private readonly KDRDeck deck = new();

        public PlainDeal(Type type = Type.Random) : base(type, default)
        {
            layoutId = 2;
            deck.RebuildDeck(allSuits);
        }

        public override KDRDeck GetDeck() => deck;
        public override List<KDRMoveData>? GetSolutionMoves() => null;
        public override int GetNumSolutionMoves() => 0;
        public override string GetAnalyticsNameForLayout() => "Plain";
    }

    private sealed class PlainStatistics : KDRStatistics
    {
        public PlainStatistics()
        {
            Add(new RecentValuesRecord("last", limit: 2));
            Add(new RecentValuesRecord("last_layout_2", limit: 2));
        }

        public override void UpdateGameLostStatistics(KDRDealBase deal, KDRGameLogicState game) { }
        public override KDRGameWonResult UpdateGameWonStatistics(KDRDealBase deal, KDRGameLogicState game, int score) => throw new NotSupportedException();
    }
}
