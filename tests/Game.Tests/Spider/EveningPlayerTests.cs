/*
 * Checks that EveningPlayer decides by visible cards alone and wins about as often as expected.
 * Boards are dealt from fixed seeds, and the player gets a generator with the same seed, so each
 * game can be repeated exactly.
 */
namespace Game.Tests.Spider;

public class EveningPlayerTests
{
    [Fact]
    public void He_plays_the_same_way_whatever_the_hidden_cards_are()
    {
        int different = 0;
        for (int seed = 0; seed < 30; seed++)
        {
            KDRDealBase.CardRankSuit[] order = [.. SpiderDeal.CreateOrder(seed, numSuits: 2, isSpiderette: false)];
            int[] hidden = [.. Enumerable.Range(0, order.Length).Where(i => i >= SpiderRules.Spider.CardsInColumns || !SpiderRules.Spider.PlaceOf(i).IsFaceUp)];
            KDRDealBase.CardRankSuit[] others = [.. order];
            // Reverses the hidden cards among their own places; face-up cards stay where they are.
            for (int i = 0; i < hidden.Length; i++) others[hidden[i]] = order[hidden[^(i + 1)]];

            (SpiderBoard first, SpiderBoard second) = (UntilACardTurns(order, seed), UntilACardTurns(others, seed));
            Assert.Equal(Shape(first), Shape(second));
            if (first.Fingerprint != second.Fingerprint) different++;
        }
        // Guards against an empty proof: in more than 20 of the 30 deals the swapped cards must
        // really have made a different board.
        Assert.True(different > 20);
    }

    [Fact]
    public void He_wins_about_81_of_100_random_deals_with_one_suit() =>
        Assert.InRange(Enumerable.Range(5000, 400).Count(seed => new EveningPlayer(new(seed)).Play(Deal(seed, suits: 1)).Last().IsWon), 300, 348);

    private static SpiderBoard UntilACardTurns(KDRDealBase.CardRankSuit[] order, int seed)
    {
        SpiderBoard deal = SpiderBoard.Deal(SpiderRules.Spider, order);
        // Stops at the first board after a row is dealt or a card is revealed, since from then on
        // hidden cards may rightly change the play.
        return new EveningPlayer(new(seed)).Play(deal).First(board => board.StockCount < SpiderRules.Spider.StockCards || TableCount.Of(board).Revealed > 0);
    }

    private static SpiderBoard Deal(int seed, int suits) => SpiderBoard.Deal(SpiderRules.Spider, SpiderDeal.CreateOrder(seed, suits, isSpiderette: false));

    private static string Shape(SpiderBoard board) => string.Join(" ", Enumerable.Range(0, board.Columns).Select(column => board.Column(column).Length));
}
