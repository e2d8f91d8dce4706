/*
 * Tests the gap between the winning move and the moment its win is booked, while the last cards
 * are still flying. AfterFinalMove plays a known winnable deal to its end and stops a chosen time
 * after the last move; the tests then interrupt, hide the cards, click or wait, and check
 * statistics, cards or screens. One test needs no full game: WonInThreeMoves replaces the rule for
 * winning, so three moves do.
 */
using Game.Screens;
using Game.Tests.Spider;

namespace Game.Tests.CardGame;

/// <summary>Between the move that decides a game and the landing of its last card.</summary>
public class PendingWinTests
{
    [Theory]
    [InlineData("deal", 0.1f)] // the cards of the move are flying
    [InlineData("deal", 0.5f)] // their run is
    [InlineData("solution", 0.1f)]
    [InlineData("solution", 0.5f)]
    [InlineData("save", 0.1f)]
    [InlineData("give up", 0.1f)]
    public void Nothing_turns_it_into_a_loss_or_costs_its_last_run(string interruption, float seconds)
    {
        using PlayedGame game = AfterFinalMove(seconds);
        SpiderGameLogic logic = game.Logic;
        // Taken before the interruption, because a new deal or a solution may replace currDeal and
        // the best results are looked up by the deal that was won.
        SpiderDeal deal = logic.currDeal!;
        var expected = new SpiderScore(numSuits: 1);
        // A name without a case of its own, such as "give up", ends in LoseGame.
        switch (interruption)
        {
            case "deal": logic.DealNewRandomGameWithSeed(1); break;
            case "solution": logic.ReplaySolutionForDeal(KnownGame.WinnableDeal()); break;
            case "save": game.Manager.SavePreferences(); break;
            default: logic.LoseGame(isReplay: false); break;
        }
        game.Wait(3);

        const int turnedCards = 44, runs = 8;
        expected.AdjustScoreForGameWon(logic.stats.GetBestMoves(deal), logic.stats.GetBestTime(deal));
        Assert.Equal((1, 0), (logic.stats.numGamesEverWon, logic.stats.numGamesEverLost));
        // With 44 turned cards and 8 runs this adds 440 + 1040 = 1480 to expected.value, so a last
        // run that went uncounted would leave the best score 130 short.
        Assert.Equal(expected.value + 10 * turnedCards + 130 * runs, logic.stats.GetBestScore(deal));
        Assert.NoErrors(game.Errors);
    }

    [Fact]
    public void A_run_that_lands_when_the_show_is_over_already_stays_out_of_sight()
    {
        using PlayedGame game = AfterFinalMove(0.3f);
        game.Manager.SavePreferences(); // as when the window is left
        game.Logic.ForceCancelWinningSequences(showPlayMenu: false);
        game.Logic.playfield.SetCardVisibility(false);
        game.Wait(3);
        Assert.DoesNotContain(game.Logic.playfield.deck.myCards, card => card.Shown);
    }

    [Fact]
    public void The_toolbar_takes_no_click()
    {
        using PlayedGame game = AfterFinalMove(0);
        game.Click("Play");
        Assert.False(SpiderUIManager.gameInstance.IsShowingUI<KDRPlayMenuController>());
    }

    [Fact]
    public void A_goal_of_its_own_wins_a_game_with_cards_on_the_table()
    {
        using var game = new PlayedGame(createLogic: () => new WonInThreeMoves());
        game.Deal(KnownGame.Seed).Play(KnownGame.Moves[..2]);
        Move(game, KnownGame.Moves[2]);
        Assert.True(game.Logic.IsWaitingOnAnimationForGameWon());
        Assert.False(game.Logic.CanCardsBeTouchedRightNow() || game.Logic.CanPerformUndo());
        // The move alone is enough to block touches and undo, but there is no result until the
        // animation has ended.
        Assert.Null(game.Logic.gameWonResult);

        game.Wait(0.5f);
        Assert.Equal(3, game.Logic.gameWonResult?.moves);
        Assert.False(game.Logic.IsWaitingOnAnimationForGameWon());
        Assert.True(game.Wait(30).IsShown("Menu"));
        Assert.NoErrors(game.Errors);
    }

    [Fact]
    public void A_deal_from_elsewhere_closes_the_results_and_can_be_played()
    {
        using PlayedGame game = AfterFinalMove(0).Wait(30);
        Assert.True(SpiderUIManager.gameInstance.IsResultsUIShowing());
        game.Deal(KnownGame.Seed).Play(KnownGame.Moves[0]);
        Assert.True(game.Logic.CanCardsBeTouchedRightNow());
        Assert.Equal(1, game.Click("Undo").Logic.totalUndosUsed);
    }

    private static PlayedGame AfterFinalMove(float seconds)
    {
        PlayedGame game = new PlayedGame().Deal(KnownGame.Seed).Play(KnownGame.Moves[..^1]);
        Move(game, KnownGame.Moves[^1]);
        // Guards the premise: had the win been booked within these seconds, the tests would
        // interrupt nothing.
        Assert.True(game.Wait(seconds).Logic.IsGameInProgress());
        return game;
    }

    private static void Move(PlayedGame game, SpiderMove move) => game.Logic.Make(move);

    private sealed class WonInThreeMoves : SpiderGameLogic
    {
        public override bool HasGameBeenWon() => logicState.movesMade >= 3;
    }
}
