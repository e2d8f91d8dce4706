using Game.Tests.Spider;

namespace Game.Tests.Screens;

public class TwoSuitInvitationTests
{
    [Fact]
    public void Who_wins_with_one_suit_is_invited_to_try_two_and_asked_afterwards()
    {
        using TableGame game = new TableGame().Deal(suits: 1);
        EndWonGame(game, winsBefore: 2);
        Assert.Null(game.Program.FindShown("Ready for two suits?"));
        game.Program.Click("Close").Play(0.5f);

        EndWonGame(game, winsBefore: 1);
        game.Program.Click("Try Now").Play(3);
        Assert.Equal((2, 1), (game.Logic.currDeal!.numSuits, game.Settings.numSuitsOptionDesired));
        Assert.Null(game.Program.FindShown("How was it?"));

        game.Logic.DealNextGame();
        game.Program.Play(3).Click("Yes").Play(3);
        Assert.Equal((2, 2), (game.Logic.currDeal!.numSuits, game.Settings.numSuitsOptionDesired));
        game.Program.Click("Got It").Play(0.5f);

        EndWonGame(game, winsBefore: 1);
        Assert.Null(game.Program.FindShown("Ready for two suits?"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_question_after_the_trial_waits_for_a_deal_that_shows_nothing_else(bool isSolution)
    {
        using TableGame game = new TableGame().Deal(suits: 1);
        EndWonGame(game, winsBefore: 3);
        game.Program.Click("Try Now").Play(3);
        game.Logic.shouldShowFTUELeaderboardOverlay = true;

        if (isSolution) game.Logic.ReplaySolutionForDeal(KnownGame.WinnableDeal());
        else game.Logic.DealGame(KnownGame.WinnableDeal(), isReplay: false);
        Assert.Null(game.Program.Play(1).FindShown("How was it?"));

        Game.Screens.SpiderUIManager.gameInstance.DismissAllViewsImmediately();
        game.Program.Play(3);
        game.Logic.DealNewRandomGame();
        Assert.NotNull(game.Program.Play(1).FindShown("How was it?"));
    }

    private static void EndWonGame(TableGame game, int winsBefore)
    {
        for (int i = 0; i < winsBefore; i++) game.Logic.stats.UpdateGameWonStatistics(game.Logic.currDeal!, game.Logic.logicStateBase, 500);
        game.Logic.OnResultsScreenSkipped(showPlayMenu: true);
        game.Program.Play(1.5f);
    }
}
