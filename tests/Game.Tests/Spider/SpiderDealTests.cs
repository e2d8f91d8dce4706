/*
 * These tests cover the order of a deal's cards: how a seed makes it and how it is read back from
 * text. An order has 104 entries, each written as rank and suit in two characters.
 * LoadEncodedDealOrder fills cardOrderList from such a text and logs an error when it can't use
 * it. The text of a solution and the date of a saved challenge are tested as well.
 */
using System.Security.Cryptography;
using System.Text;

namespace Game.Tests.Spider;

public class SpiderDealTests
{
    /// <summary>
    /// Deals are stored by their seed, so if this fails, the stored seeds stand for other cards
    /// than before. The start makes a difference readable, and the digest covers all 104 cards.
    /// </summary>
    [Theory]
    [InlineData(1, "3161K11191T16171K171", "57b7c5d7a0f37ebd8d74ebae5408d1e1")]
    [InlineData(4, "3162K41493T26373K274", "f6d7e841d54a4429bfc504a765726472")]
    public void A_seed_gives_the_same_cards_for_ever(int suits, string start, string digest)
    {
        string text = string.Concat(SpiderDeal.CreateOrder(1, suits, isSpiderette: false).Select(card => card.ToEncodedString()));
        Assert.StartsWith(start, text);
        Assert.Equal(digest, Convert.ToHexStringLower(MD5.HashData(Encoding.ASCII.GetBytes(text))));
    }

    [Fact]
    public void Spiderette_shuffles_and_plays_only_the_first_half()
    {
        List<KDRDealBase.CardRankSuit> order = SpiderDeal.CreateOrder(5, 4, isSpiderette: true);
        // The first 52 entries are one full pack. The rest stays in its unshuffled order, from the
        // ace of hearts at 52 to the king of spades at 103.
        Assert.Equal(52, order.Take(52).Distinct().Count());
        Assert.Equal(new(KDRCard.Rank.Ace, KDRCard.Suit.Hearts), order[52]);
        Assert.Equal(new(KDRCard.Rank.King, KDRCard.Suit.Spades), order[103]);
    }

    [Fact]
    public void Orders_are_read_in_all_their_forms()
    {
        using var game = new HeadlessGame();
        List<KDRDealBase.CardRankSuit> order = SpiderDeal.CreateOrder(3, 2, isSpiderette: false);
        string two = string.Concat(order.Select(card => card.ToEncodedString()));
        string three = string.Concat(order.Select(card => card.ToEncodedString() + "x"));
        string spaced = string.Join(" ", order.Select(card => card.ToEncodedString()));
        var deal = new SpiderDeal(KDRDealBase.Type.Random, default, SpiderRules.SPIDER_LAYOUT_ID, 2, isUnrestricted: true);
        // Aces are replaced card by card, before joining: in the joined text, 31 followed by 14
        // would also contain 11.
        string withLetterA = string.Concat(order.Select(card => card.ToEncodedString().Replace("11", "A1").Replace("14", "A4")));
        foreach (string text in new[] { two, three, spaced, withLetterA })
        {
            deal.LoadEncodedDealOrder(text);
            Assert.Equal(order, deal.cardOrderList);
        }
        // A hundred characters are only 50 of the 104 cards. The single error also shows that the
        // four forms above were read without one.
        deal.LoadEncodedDealOrder(two[..100]);
        Assert.False(deal.IsValidDeal());
        Assert.Single(game.Log.Errors);
    }

    [Fact]
    public void A_bad_Spiderette_order_becomes_a_Spiderette_deal_of_the_same_suits()
    {
        using var game = new HeadlessGame();
        var deal = new SpiderDeal(KDRDealBase.Type.Winning, default, SpiderRules.SPIDERETTE_LAYOUT_ID, 3, isUnrestricted: false);
        // A Spiderette deal is unrestricted even when the constructor is told otherwise.
        Assert.True(deal.isUnrestricted);

        // The text holds just the 52 cards in play; loading adds the other half, so the result
        // equals the full order.
        string good = string.Concat(SpiderDeal.CreateOrder(9, 3, isSpiderette: true).Take(52).Select(card => card.ToEncodedString()));
        deal.LoadEncodedDealOrder(good);
        Assert.Equal(SpiderDeal.CreateOrder(9, 3, isSpiderette: true), deal.cardOrderList);
        Assert.NoErrors(game.Log.Errors);

        // The first five cards become the same ace, more than a pack of 52 has. The deal then
        // falls back to the order of seed 0, keeping its layout and its three suits.
        deal.LoadEncodedDealOrder("1111111111" + good[10..]);
        Assert.Equal(SpiderDeal.CreateOrder(0, 3, isSpiderette: true), deal.cardOrderList);
        Assert.Single(game.Log.Errors);
    }

    [Fact]
    public void A_solution_names_every_card_that_moves()
    {
        SpiderBoard board = SpiderBoard.Deal(SpiderRules.Spider, SpiderDeal.CreateOrder(KnownGame.Seed, 1, isSpiderette: false));
        string text = SpiderSolution.Write(board, KnownGame.Moves);
        Assert.StartsWith("431" + "411", text);

        List<KDRMoveData> moves = SpiderSolution.Read(text, SpiderRules.Spider)!;
        // Index 18 is the stock, which gives out 50 cards one by one. Indexes 10 to 17 are the
        // eight foundations, each of which takes 13 cards, while a move between columns is one
        // entry, however many cards it takes.
        Assert.Equal(50, moves.Count(move => move.fromStackIdx == 18));
        Assert.Equal(8 * 13, moves.Count(move => move.toStackIdx is >= 10 and <= 17));
        Assert.Equal(KnownGame.Moves.Count(move => !move.IsDeal), moves.Count(move => move.toStackIdx < 10 && move.fromStackIdx < 10));
        // The first text lacks its third character, the second has a letter that is no column, and
        // the third names column 8, where Spiderette has only 0 to 6.
        Assert.Null(SpiderSolution.Read("43", SpiderRules.Spider));
        Assert.Null(SpiderSolution.Read("4I1", SpiderRules.Spider));
        Assert.Null(SpiderSolution.Read("481", SpiderRules.Spiderette));
    }

    [Theory]
    [InlineData("2026-12-18", KDRDealBase.Type.Daily)]
    [InlineData("0001-01-02", KDRDealBase.Type.Winning)] // its leaderboard would look for days before that
    public void A_challenge_saved_with_a_date_that_it_never_had_is_an_ordinary_deal(string date, KDRDealBase.Type expected)
    {
        using var game = new HeadlessGame();
        var saved = new KDRDictionaryStorage();
        new SpiderDeal(KDRDealBase.Type.Daily, DateTime.Parse(date), SpiderRules.SPIDER_LAYOUT_ID, 1, isUnrestricted: true).SaveMyData(saved);
        // This deal starts without a date, so the type it ends up with depends on what it loads.
        var deal = new SpiderDeal(KDRDealBase.Type.Daily, default, SpiderRules.SPIDER_LAYOUT_ID, 1, isUnrestricted: true);
        deal.LoadMyData(saved);
        Assert.Equal(expected, deal.type);
    }
}
