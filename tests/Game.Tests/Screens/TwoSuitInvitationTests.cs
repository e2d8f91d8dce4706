/*
 * Checks the invitation to try two suits after wins with one, and the question after that trial
 * whether to keep them. EndWonGame brings a game to the point where the invitation may come;
 * accepting it deals a trial game with two suits, and the question waits for a later deal. The
 * tests then vary that deal, to see when the question must hold back and what a Yes does to the
 * game on the table.
 */
using Game.Tests.Spider;

namespace Game.Tests.Screens;

public class TwoSuitInvitationTests
{
    [Fact]
    public void Who_wins_with_one_suit_is_invited_to_try_two_and_asked_afterwards()
    {
        using TableGame game = new TableGame().Deal(suits: 1);
        // Two wins are not enough for the invitation. The next call adds one, and with three it
        // comes.
        EndWonGame(game, winsBefore: 2);
        Assert.Null(game.Program.FindShown("Ready for two suits?"));
        game.Program.Click("Close").Play(0.5f);

        EndWonGame(game, winsBefore: 1);
        game.Program.Click("Try Now").Play(3);
        // The trial has two suits, but the player's setting stays at one until he answers the
        // question.
        Assert.Equal((2, 1), (game.Logic.currDeal!.numSuits, game.Settings.numSuitsOptionDesired));
        Assert.Null(game.Program.FindShown("How was it?"));

        game.Logic.DealNextGame();
        game.Program.Play(3).Click("Yes").Play(3);
        // Yes changes the setting, and the game on the table has two suits as well.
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
        // Gives the coming deal something else to show, so that the question has to stand back.
        game.Logic.shouldShowFTUELeaderboardOverlay = true;

        if (isSolution) game.Logic.ReplaySolutionForDeal(KnownGame.WinnableDeal());
        else game.Logic.DealGame(KnownGame.WinnableDeal(), isReplay: false);
        Assert.Null(game.Program.Play(1).FindShown("How was it?"));

        Game.Screens.SpiderUIManager.gameInstance.DismissAllViewsImmediately();
        game.Program.Play(3);
        game.Logic.DealNewRandomGame();
        // The question was put off and not dropped: the next plain deal brings it.
        Assert.NotNull(game.Program.Play(1).FindShown("How was it?"));
    }

    [Fact]
    public void The_question_after_the_trial_does_not_come_over_the_objective_of_a_level()
    {
        using TableGame game = new TableGame().Deal(suits: 1);
        EndWonGame(game, winsBefore: 3);
        game.Program.Click("Try Now").Play(3);
        // A level shows its objective after the deal, where the question would cover it.
        game.Logic.DealGame(SpiderDeal.CreateEventDeal(KDRDealBase.Type.HolidayEvent, seed: 31, numSuits: 1), isReplay: false);
        Assert.Null(game.Program.Play(3).FindShown("How was it?"));
        game.Logic.DealNewRandomGame();
        Assert.NotNull(game.Program.Play(1).FindShown("How was it?"));
    }

    [Theory]
    [InlineData(KDRDealBase.Type.Daily)]
    [InlineData(KDRDealBase.Type.Numbered)]
    [InlineData(null)]
    public void Who_keeps_two_suits_keeps_the_challenge_numbered_deal_or_second_try_that_he_has_just_dealt(KDRDealBase.Type? chosenType)
    {
        using TableGame game = new TableGame().Deal(suits: 1);
        EndWonGame(game, winsBefore: 3);
        game.Program.Click("Try Now").Play(3);
        if (chosenType == KDRDealBase.Type.Daily) game.Logic.DealDailyChallenge(game.Program.Clock.Now.Date);
        else if (chosenType == KDRDealBase.Type.Numbered) game.Logic.DealNumberedGame(863);
        else game.Logic.DealReplay();
        SpiderDeal chosen = game.Logic.currDeal!;
        game.Program.Play(3).Click("Yes").Play(1).Click("Got It").Play(1);
        // Yes stores the two suits but must not replace the deal that the player chose himself.
        Assert.Equal((chosen, 2), (game.Logic.currDeal, game.Settings.numSuitsOptionDesired));
        Assert.True(game.Logic.CanCardsBeTouchedRightNow());
    }

    /// <summary>
    /// Plays no game: it adds wins for the present deal to those already counted, then runs the
    /// flow that follows skipped results. Since the wins go to the number of suits of that deal,
    /// the deal has to be made first.
    /// </summary>
    private static void EndWonGame(TableGame game, int winsBefore)
    {
        for (int i = 0; i < winsBefore; i++) game.Logic.stats.UpdateGameWonStatistics(game.Logic.currDeal!, game.Logic.logicStateBase, 500);
        game.Logic.OnResultsScreenSkipped(showPlayMenu: true);
        game.Program.Play(1.5f);
    }
}
