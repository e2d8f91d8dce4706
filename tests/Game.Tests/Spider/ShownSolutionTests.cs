/*
 * Each test starts a replay, moves the clock and steers the replayer by pausing, resuming,
 * stopping or dealing anew. What counts is what the replay leaves behind: the statistics, the
 * current deal, the message at the end and a table that the player can use. Timing matters,
 * because the replayer answers differently while the cards are still being dealt.
 */
namespace Game.Tests.Spider;

/// <summary>The game plays a known solution in front of the player.</summary>
public class ShownSolutionTests
{
    [Fact]
    public void The_known_solution_is_shown_and_counts_for_nothing()
    {
        using var game = new PlayedGame();
        SpiderDeal deal = KnownGame.WinnableDeal();
        game.Logic.DealGame(deal, isReplay: false);
        game.Wait(3);
        game.Logic.ReplaySolutionForDeal(deal);
        Assert.True(game.Logic.IsGameBeingReplayed());

        // At most 200 seconds of game time pass, so a replay that hangs fails at the next line.
        for (int i = 0; i < 2000 && game.Logic.IsGameBeingReplayed(); i++) game.Wait(0.1f);
        Assert.False(game.Logic.IsGameBeingReplayed());
        Assert.True(game.Logic.HasGameBeenWon());
        Assert.Equal(0, game.Logic.stats.numGamesEverWon);
        // The one game more comes from DealGame above; the replay adds none, just as its win isn't
        // counted.
        Assert.Equal(ExperiencedPlayer.Games + 1, game.Logic.stats.numGamesEverStarted);
        Assert.Same(deal, game.Logic.currDeal);

        // Accepting the offer deals the same cards to the player, this time marked as a replay.
        game.Wait(1).Click("Yes");
        Assert.True(game.Logic.playerLogicState.isCurrGameReplay);
        Assert.Equal("ShowMeHowToWin", deal.dealEntryPoint);
        Assert.NoErrors(game.Errors);
    }

    [Fact]
    public void Whoever_likes_it_gets_the_deal_that_was_shown()
    {
        using var game = new PlayedGame();
        SpiderDeal deal = KnownGame.WinnableDeal();
        // A different deal lies on the table first, so the deal that is current at the end can
        // only have come from the replay.
        game.Deal(seed: 1, suits: 4).Logic.ReplaySolutionForDeal(deal);
        game.Wait(5).Logic.replayer.StopReplay();
        game.Wait(1).Click("Yes").Wait(3).Play(KnownGame.Moves);
        Assert.Same(deal, game.Logic.currDeal);
        Assert.Equal(1, game.Logic.stats.numGamesEverWon);
    }

    [Fact]
    public void A_paused_solution_goes_on_step_by_step_but_not_while_cards_are_dealt()
    {
        using var game = new PlayedGame();
        SpiderDeal deal = KnownGame.WinnableDeal();
        game.Logic.ReplaySolutionForDeal(deal);
        KDRDealReplayer replayer = game.Logic.replayer;
        // While cards are dealt, pausing makes no move, however often it is called.
        for (int i = 0; i < 3; i++) replayer.PauseReplay();
        Assert.Equal(0, game.Logic.logicStateBase.movesMade);

        // After four seconds the cards lie, and from now on each PauseReplay plays one move if the
        // last one has finished.
        game.Wait(4);
        replayer.PauseReplay();
        replayer.PauseReplay(); // too early for the next one
        Assert.Equal(1, game.Logic.logicStateBase.movesMade);
        game.Wait(2);
        // Two more seconds changed nothing: a paused replay doesn't go on by itself.
        Assert.Equal(1, game.Logic.logicStateBase.movesMade);
        replayer.PauseReplay();
        Assert.Equal(2, game.Logic.logicStateBase.movesMade);

        Assert.Equal((true, false), (replayer.IsReplayingMoves(), replayer.IsDoneReplayingMoves()));
        replayer.StopReplay();
        Assert.False(replayer.IsReplayingMoves());
        Assert.False(game.Logic.IsGameBeingReplayed());
        Assert.False(game.Logic.IsGameInProgress());
        Assert.True(game.Wait(1).IsShown("That's how it's done"));
    }

    [Fact]
    public void A_new_deal_ends_the_solution_that_is_shown()
    {
        using var game = new PlayedGame();
        game.Logic.ReplaySolutionForDeal(KnownGame.WinnableDeal());
        // Five seconds reach past the dealing, so the new deal interrupts moves that are being
        // shown. The win below counts because the player makes those moves.
        game.Wait(5).Deal(KnownGame.Seed);
        Assert.False(game.Logic.IsGameBeingReplayed());
        game.Play(KnownGame.Moves);
        Assert.Equal(1, game.Logic.stats.numGamesEverWon);
    }

    /// <summary>
    /// All four moments come before the last card lies, from the very start to shortly before the
    /// end.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.1f)]
    [InlineData(1)]
    [InlineData(1.8f)]
    public void It_can_be_stopped_while_its_cards_are_dealt(float seconds)
    {
        using var game = new PlayedGame();
        game.Logic.ReplaySolutionForDeal(KnownGame.WinnableDeal());
        game.Wait(seconds);
        game.Logic.replayer.StopReplay();
        game.Wait(0.5f);
        Assert.Equal(KDRGameLogic.State.Normal, game.Logic.gameState);
        Assert.DoesNotContain(game.Logic.playfield.deck.myCards, card => card.GetVisibility());
    }

    [Theory]
    [InlineData(KDRDealReplayer.ReplaySpeed.Normal, 3)]
    [InlineData(KDRDealReplayer.ReplaySpeed.Double, 5)]
    [InlineData(KDRDealReplayer.ReplaySpeed.Triple, 8)]
    public void Its_speed_is_the_wait_between_two_moves(KDRDealReplayer.ReplaySpeed speed, int moves)
    {
        using var game = new PlayedGame();
        game.Logic.DealGame(KnownGame.WinnableDeal(), isReplay: false);
        game.Wait(3).Logic.ReplaySolutionForCurentDeal();
        KDRDealReplayer replayer = game.Logic.replayer;
        replayer.PauseReplay();
        // The cards are still being dealt, so no moves are being replayed yet.
        Assert.False(replayer.IsReplayingMoves());

        game.Wait(3);
        replayer.ResumeAtSpeed(speed);
        // The wait between moves ends on a frame, so frames of 0.01 seconds keep the rounding too
        // small to change how many moves fit into four seconds.
        game.Wait(4, frame: 0.01f);
        Assert.Equal((true, moves), (replayer.IsReplayingMoves(), game.Logic.logicState.movesMade));
    }

    /// <summary>
    /// A move takes three characters: 431Z has one left over after 431, while 431001 can be read
    /// and fails only when it is played.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("431Z")]
    [InlineData("431001")] // the rules refuse the second move
    public void One_that_cannot_be_played_says_so_and_leaves_the_table_to_the_player(string solution)
    {
        using var game = new PlayedGame();
        SpiderDeal deal = KnownGame.WinnableDeal();
        deal.solution = solution;
        game.Logic.ReplaySolutionForDeal(deal);
        Assert.False(game.Wait(6).Logic.IsGameBeingReplayed());
        Assert.True(game.IsShown("Can't show the solution"));
        // Once the message is closed, the player can choose what to play.
        Assert.True(game.Click("OK").IsShown("Play"));
    }
}
