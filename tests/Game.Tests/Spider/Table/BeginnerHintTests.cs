/*
 * Checks the hints that appear when no ordinary move from card to card can be shown, and the
 * sentences that guide a player through the tutorial. Tutorial or a plain deal sets up the table,
 * and LeaveOnlyAces then changes it by force until only the stock or an empty column is of use.
 * Hints are started either by asking or by a short automatic delay, time is played, and the result
 * is read from the texts shown and from Glows. Cards have to be put in their places again after
 * each forced change, because the glows are compared by position.
 */
using Game.Screens;

namespace Game.Tests.Spider;

/// <summary>Hints that are no move from card to card, and those in words for players who have never won.</summary>
public class BeginnerHintTests
{
    private const int HopelessSeed = 104; // with four suits, all rows dealt and one move made, nothing is left to do

    [Fact]
    public void In_the_tutorial_the_best_move_is_told_in_words_until_a_card_is_moved()
    {
        using TableGame game = Tutorial(KnownGame.Seed, suits: 1);
        KDRMoveData best = game.Logic.hintManager.GetUsefulMovesList()[0];
        // Built before the move is made, since RankOnTop reads the cards that lie on top at that
        // moment.
        string text = $"Move the {RankOnTop(best.fromStackIdx)} to the {RankOnTop(best.toStackIdx)}";
        // The sentence comes between 6 and 9 seconds after the deal has been played out.
        Assert.Null(game.Program.Play(6).FindShown(text));
        Assert.NotNull(game.Program.Play(3).FindShown(text));

        game.Logic.HandleMoveMade(best);
        Assert.Null(game.Program.Play(0.5f).FindShown(text));

        string RankOnTop(int column) => KDRCard.GetCardRankName(game.Playfield.GetTopCardOnStack(column)!.rank);
    }

    [Fact]
    public void A_dead_end_in_the_tutorial_is_explained_until_the_player_takes_a_move_back()
    {
        using TableGame game = Tutorial(HopelessSeed, suits: 4);
        string text = KDRLocalization.Get(LocKey.Game.TUTORIAL_NO_MOVES);
        for (int row = 0; row < 5; row++)
        {
            game.Logic.PerformMiniDeal();
            // Gives each row time to land before the next one is dealt.
            game.Program.Play(2);
        }
        game.Logic.HandleMoveMade(game.Logic.hintManager.GetUsefulMovesList()[0]);
        Assert.NotNull(game.Program.Play(6).FindShown(text));

        game.Logic.PerformUndo();
        Assert.Null(game.Program.Play(0.5f).FindShown(text));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Without_a_move_the_stock_glows(bool isAsked)
    {
        using TableGame game = Tutorial(KnownGame.Seed, suits: 1);
        LeaveOnlyAces(game, columns: 10);
        // Both ways have to lead to the same hint. The delay of 0.1 seconds replaces the usual
        // long wait, so that 0.6 seconds of play are enough.
        if (isAsked) game.Logic.PerformHints();
        else game.Logic.hintManager.ScheduleAutoHintsWithDelay(0.1f);

        Assert.NotNull(game.Program.Play(0.6f).FindShown("Click the stock to deal more cards"));
        Assert.Equal([game.Logic.stock.GetTopCard()!.GetHitRect()], Glows(game));
    }

    [Theory]
    [InlineData(true, "Move any card to the empty column")]
    [InlineData(false, null)]
    public void For_a_move_to_an_empty_column_all_of_them_glow(bool isAsked, string? text)
    {
        using TableGame game = new TableGame().Deal();
        LeaveOnlyAces(game, columns: 8);
        if (isAsked) game.Logic.PerformHints();
        else game.Logic.hintManager.ScheduleAutoHintsWithDelay(0.1f);
        game.Program.Play(0.6f);

        // Columns 8 and 9 are the empty ones. Their centres are compared as a sequence, so there
        // must be one glow for each, in the order of the columns.
        Assert.Equal(game.Logic.tableaus[8..].Select(column => column.GetHitRect().Centre), Glows(game).Select(glow => glow.Centre));
        // Null means that the case makes no claim about the text.
        if (text is not null) Assert.NotNull(game.Program.FindShown(text));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void With_an_empty_stock_the_card_is_shown_that_helps_in_an_empty_column(bool isAsked)
    {
        using TableGame game = new TableGame().Deal();
        LeaveOnlyAces(game, columns: 8);
        KDRCardStack.TransferAllCardsAlways(game.Logic.stock, game.Playfield.unusedCards);
        // The moves are asked for only now, with the stock empty, because that is the state in
        // which the hint has to choose a certain card.
        KDRCard best = game.Logic.tableaus[game.Logic.hintManager.GetUsefulMovesList()[0].fromStackIdx].GetTopCard()!;
        if (isAsked) game.Logic.PerformHints();
        else game.Logic.hintManager.ScheduleAutoHintsWithDelay(0.1f);

        Assert.Null(game.Program.Play(0.6f).FindShown("Move any card to the empty column"));
        Assert.Contains(best.GetHitRect(), Glows(game));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Where_the_stock_refuses_the_empty_columns_glow_that_have_to_be_filled_first(bool isAsked)
    {
        using TableGame game = Tutorial(KnownGame.Seed, suits: 1);
        game.Settings.unrestrictedDealOption = false;
        LeaveOnlyAces(game, columns: 9);
        // Each of the nine columns is cut down to an ace on a two of the same suit. Such a column
        // is a single run and gains nothing in the empty column, so no useful move is left and
        // only dealing remains, which the empty column forbids.
        foreach (SpiderTableauCardStack column in game.Logic.tableaus[..9])
        {
            while (column.cards.Count > 2) column.RemoveAlways(column.cards[0], handleCardVisibility: true);
            column.cards[0].SetRankAndSuit(KDRCard.Rank.Two, KDRCard.Suit.Spades);
            // The card may have been lying face down, and a hidden card would not be part of the
            // run.
            column.cards[0].FlipToSide(KDRCard.Side.Front, animate: false);
        }
        game.Playfield.PositionAllCards();
        if (isAsked) game.Logic.PerformHints();
        else game.Logic.hintManager.ScheduleAutoHintsWithDelay(0.1f);

        Assert.NotNull(game.Program.Play(0.6f).FindShown("Fill every empty column before you deal"));
        Assert.Equal(game.Logic.tableaus[9].GetHitRect().Centre, Assert.Single(Glows(game)).Centre);
    }

    [Fact]
    public void The_arrow_points_at_the_column_that_the_best_move_fills()
    {
        using TableGame game = new TableGame().Deal();
        game.Settings.emphasizedHints = true;
        LeaveOnlyAces(game, columns: 8);
        game.Logic.hintManager.ScheduleAutoHintsWithDelay(0.1f);
        game.Program.Play(1);
        HintArrow arrow = SpiderUIManager.gameInstance.emphasizedHintsArrow;
        KDRCardStack target = game.Logic.tableaus[game.Logic.hintManager.GetUsefulMovesList()[0].toStackIdx];
        // Only the horizontal place tells the columns apart; the height of the arrow is left open.
        Assert.Equal(target.WorldPosition.X, arrow.WorldPosition.X, 1f);
    }

    private static TableGame Tutorial(int seed, int suits)
    {
        var game = new TableGame();
        // A tutorial deal takes its cards as a text, so the order that belongs to the seed is
        // encoded first.
        string order = string.Concat(SpiderDeal.CreateOrder(seed, suits, isSpiderette: false).Select(card => card.ToEncodedString()));
        game.Logic.DealGame(SpiderDeal.CreateTutorialDeal(order), isReplay: false);
        // Lets the cards land, since no hints are shown while they are being dealt.
        game.Program.Play(2.5f);
        return game;
    }

    /// <summary>No card fits on an ace. The columns after these are emptied.</summary>
    private static void LeaveOnlyAces(TableGame game, int columns)
    {
        // Only the top cards get a new face; what lies below them stays as it was dealt.
        foreach (SpiderTableauCardStack column in game.Logic.tableaus[..columns]) column.GetTopCard()!.SetRankAndSuit(KDRCard.Rank.Ace, KDRCard.Suit.Spades);
        foreach (SpiderTableauCardStack column in game.Logic.tableaus[columns..]) KDRCardStack.TransferAllCardsAlways(column, game.Playfield.unusedCards);
        game.Playfield.PositionAllCards();
    }

    private static IEnumerable<Rect> Glows(TableGame game)
    {
        var copies = new List<KDRHintCard>();
        game.Playfield.FindAll(copies, withInactive: false);
        // A hint card counts as glowing above half strength, which leaves out those that are still
        // fading in or almost gone. The query runs when the caller reads it, so it has to be read
        // before time goes on.
        return copies.Where(copy => copy.hintGlow.Strength > 0.5f).Select(copy => copy.GetHitRect());
    }
}
