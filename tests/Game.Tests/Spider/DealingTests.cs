/*
 * Tests when a deal is accepted, when the one before it counts as lost, and when another row may
 * be dealt. Most tests deal the known game of seed 8 on a PlayedGame and then work on its Logic
 * directly, with KnownGame.Moves to bring the table into a certain state. Where time matters, they
 * wait for the animations before they look.
 */
namespace Game.Tests.Spider;

public class DealingTests
{
    [Fact]
    public void A_refused_deal_leaves_the_game_in_play_alone()
    {
        using var game = new PlayedGame();
        game.Deal(KnownGame.Seed).Play(KnownGame.Moves[..3]);
        string cards = game.Cards();
        string order = game.Logic.currDeal!.GetEncodedDealOrder();
        // Four orders that can't be dealt: an empty one, one cut to 104 characters, and two whose
        // first or last two characters are replaced.
        foreach (string bad in new[] { "", order[..104], "T1" + order[2..], order[..^2] + "14" })
        {
            var deal = new SpiderDeal(KDRDealBase.Type.Winning, default, SpiderRules.SPIDER_LAYOUT_ID, 1, isUnrestricted: true);
            deal.LoadEncodedDealOrder(bad);
            game.Logic.DealGame(deal, isReplay: false);
            game.Wait(1);
            Assert.Equal(cards, game.Cards());
        }
        // Only the good deal at the beginning was counted as started, and the refused ones made no
        // loss of it. Playing the remaining moves to the win shows that more than the cards was
        // left intact.
        Assert.Equal((ExperiencedPlayer.Games + 1, 0), (game.Logic.stats.numGamesEverStarted, game.Logic.stats.numGamesEverLost));
        game.Play(KnownGame.Moves[3..]);
        Assert.NotNull(game.Logic.gameWonResult);
    }

    [Fact]
    public void Only_a_game_that_was_played_can_be_lost()
    {
        using var game = new PlayedGame();
        // The first deal is replaced without a single move and so isn't lost. Below, two moves
        // followed by a replay count as a replay, and two moves followed by another deal count as
        // a loss.
        game.Deal(1).Deal(KnownGame.Seed);
        Assert.Equal(0, game.Logic.stats.numGamesEverLost);

        game.Play(KnownGame.Moves[..2]);
        game.Logic.DealReplay();
        game.Wait(1);
        Assert.Equal((0, 1L), (game.Logic.stats.numGamesEverLost, game.Logic.stats.numGamesReplayed));

        game.Play(KnownGame.Moves[..2]).Deal(3);
        Assert.Equal(1, game.Logic.stats.numGamesEverLost);
        Assert.StartsWith("Lost: ", game.Logic.lastGameScoreInfo);
    }

    [Fact]
    public void Spider_wants_no_empty_column_when_dealing_is_restricted()
    {
        using var game = new PlayedGame();
        game.Deal(KnownGame.Seed);
        game.Settings.unrestrictedDealOption = false;
        foreach (SpiderMove move in KnownGame.Moves)
        {
            bool hasEmptyColumn = game.Logic.tableaus.Any(column => column.IsEmpty());
            Assert.Equal(!hasEmptyColumn && !game.Logic.stock.IsEmpty(), game.Logic.CanPerformMiniDeal());
            game.Play(move);
        }
    }

    [Fact]
    public void Who_has_too_few_cards_left_for_all_columns_can_deal()
    {
        using var game = new PlayedGame();
        game.Deal(KnownGame.Seed);
        game.Settings.unrestrictedDealOption = false;
        SpiderTableauCardStack[] columns = game.Logic.tableaus;
        // Two columns of six cards remain, and twelve cards are enough to fill ten columns, so
        // dealing stays forbidden. With one column of six that can't be done, and dealing is
        // allowed despite the empty columns.
        foreach (SpiderTableauCardStack column in columns[2..]) column.RemoveAllCards();
        Assert.False(game.Logic.CanPerformMiniDeal());
        columns[1].RemoveAllCards();
        Assert.True(columns[0].cards.Count < columns.Length && game.Logic.CanPerformMiniDeal());
    }

    [Fact]
    public void Nobody_can_touch_a_card_before_the_whole_row_lies_even_if_it_completes_a_run()
    {
        using var game = new PlayedGame();
        game.Deal(KnownGame.Seed);
        const int column = 2;
        SpiderTableauCardStack target = game.Logic.tableaus[column];
        // Builds a face-up run from King to Two on the column, with cards taken from the other
        // columns only, so that none already placed is taken again.
        for (KDRCard.Rank rank = KDRCard.Rank.King; rank > KDRCard.Rank.Ace; rank--)
        {
            KDRCard card = game.Logic.tableaus.Where(other => other != target).SelectMany(other => other.cards).First(card => card.rank == rank);
            card.myStack!.RemoveAlways(card, handleCardVisibility: false);
            card.FlipToSide(KDRCard.Side.Front, animate: false);
            target.AddAlways(card, handleCardVisibility: false);
        }
        List<KDRCard> stock = game.Logic.stock.cards;
        // A row is dealt from the end of the stock, beginning with column 0. With 50 cards column
        // 2 gets the one at index 47, and an ace is swapped into that place to complete the run.
        int ace = stock.FindIndex(card => card.rank == KDRCard.Rank.Ace), dealtHere = stock.Count - 1 - column;
        (stock[ace], stock[dealtHere]) = (stock[dealtHere], stock[ace]);

        game.Logic.PerformMiniDeal();
        // At this moment the run has already gone to its foundation, but the row is still being
        // dealt, so the lock must hold.
        game.Wait(0.45f, frame: 0.05f);
        Assert.Equal(1, game.Logic.currentEmptyFoundationIdx);
        Assert.True(game.Logic.isPlayfieldLocked);
        game.Wait(0.5f);
        Assert.False(game.Logic.isPlayfieldLocked);
    }
}
