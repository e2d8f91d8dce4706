/*
 * Plays challenges from dealing to crown, trophy and goal, and checks what happens when the deal
 * service fails. The first tests use ChallengeGame, which starts on Today, 18 December 2026,
 * unless given another day, and crowns days in advance with Crown. The later ones use OnlineGame
 * with a failing, unreadable or late reply. Where a restart matters, two games use the same
 * MemoryFiles one after the other.
 */
using Engine.Files;
using Game.Daily;
using Game.Goals;
using Game.Tests.Online;
using Game.Tests.Spider;
using Game.UI;
using Server;
using static Game.Tests.Daily.ChallengeGame;

namespace Game.Tests.Daily;

public class ChallengeTests
{
    [Fact]
    public void A_newcomer_wins_todays_crown_and_still_has_it_after_a_restart()
    {
        MemoryFiles files = PlayedGame.NewFiles();
        using (var game = new ChallengeGame(files: files))
        {
            // The newcomer's button has no arrow, and a click on it deals today's challenge
            // directly. After the restart, with a crown earned, it has one.
            Assert.False(IsAnnouncedAsScreen(game));
            game.Wait(1).Click("Daily Challenge");
            Assert.True(game.IsShown("Challenge for 18 Dec"));
            game.Wait(3).Play().SkipTo<KDRCrownVictoryAnimationSequence>().Wait(1.5f);
            KDRDailyChallengeDayIcon cell = game.UI.dailyChallengeVictoryAnimation.calendarController.currentlyDisplayedElement.calendar.GetDayIconForDate(Today);
            // One and a half seconds into the sequence the crown hasn't reached its day yet, so
            // both cell and counter show the old state. Five seconds in, both must have changed.
            Assert.Equal((false, true), (cell.HasCrown, game.IsShown("0/31")));
            game.Wait(3.5f);
            Assert.Equal((true, true), (cell.HasCrown, game.IsShown("1/31")));

            var storage = new KDRDictionaryStorage();
            game.Challenges.SaveMyData(storage);
            // Key and number are written out to pin the saved form: renaming the key or
            // renumbering the statuses would fail here.
            Assert.Equal(3, storage.GetInt("DailyChallengesArchives2432317STATUS", 0));
            Assert.True(game.Challenges.CacheContainsDate(Today.AddDays(1)));
            game.Wait(6);
            Assert.True(game.UI.IsShowingUI<Game.Screens.KDRResultsController>());
            game.UI.DismissAllViewsImmediately();
            game.Logic.DealNextGame();
            Assert.Equal(Today.AddDays(1), game.Wait(1).Logic.currDeal!.date);
            Assert.NoErrors(game.Program.Log.Errors);
        }
        using var next = new ChallengeGame(Today.AddDays(2), files);
        Assert.True(IsAnnouncedAsScreen(next));
        Assert.Equal(KDRDailyChallengeStatus.CompletedOnTime, next.Archives.GetStatusForDay(Today));
        Assert.Equal(Today.AddDays(1), next.OpenCalendar().Calendar.selectedDay); // it is still on the table

        static bool IsAnnouncedAsScreen(ChallengeGame game)
        {
            game.UI.ShowPlayMenu();
            return game.UI.playMenu.currentlyDisplayedElement.dailyChallengeButton.HasArrow;
        }
    }

    [Theory]
    [InlineData(0, KDRDailyChallengeStatus.CompletedOnTime)]
    [InlineData(1, KDRDailyChallengeStatus.CompletedLate)]
    public void The_day_of_dealing_decides_about_the_jewels(int dealtDaysLate, KDRDailyChallengeStatus crown)
    {
        // The clock moves a day after dealing in both rows. Dealt on the 18th and won on the 19th
        // is on time; dealt on the 19th and won on the 20th is late.
        using var game = new ChallengeGame(Today.AddDays(dealtDaysLate));
        game.Deal(Today).Program.Clock.Now += TimeSpan.FromDays(1);
        Assert.Equal(new(crown, KDRDailyChallengeTrophyType.None), game.Play().Logic.dailyChallengeResults);
        Assert.Equal(dealtDaysLate > 0, game.Challenges.AttemptToShowLateCrownPrompt(Today));
        game.UI.DismissAllViewsImmediately();
        // The day has its crown already, so winning it again earns none.
        Assert.False(game.Deal(Today).Play().Logic.dailyChallengeResults.DidEarnCrown);
    }

    [Fact]
    public void A_game_that_is_left_for_a_challenge_tried_before_is_lost_but_not_one_that_is_begun_anew()
    {
        MemoryFiles files = PlayedGame.NewFiles();
        using (var game = new ChallengeGame(files: files)) game.Deal(Today).Play(moves: 2);
        using var next = new ChallengeGame(files: files);
        // The challenge left after two moves is dealt again: this counts as a replay, not as a
        // lost game.
        Assert.Equal((0, true), (next.Deal(Today).Logic.stats.numGamesEverLost, next.Logic.IsCurrGameReplay()));
        // Leaving today's challenge for tomorrow's loses one game, and leaving tomorrow's for
        // today's loses the second, although today's was tried before.
        next.Play(moves: 2).Deal(Today.AddDays(1)).Play(moves: 2).Deal(Today);
        Assert.Equal((2, true), (next.Logic.stats.numGamesEverLost, next.Logic.IsCurrGameReplay()));
    }

    /// <summary>
    /// The moments of skipping are spread over the crown sequence, so that it is cut off in
    /// different stages of its animation.
    /// </summary>
    [Theory]
    [InlineData(0.5f)]
    [InlineData(1.6f)]
    [InlineData(3.6f)]
    [InlineData(5)]
    [InlineData(7)]
    public void Nothing_of_a_skipped_crown_disturbs_the_trophy_of_the_tenth(float skippedAfter)
    {
        using var game = new ChallengeGame();
        // Nine crowns from 1 to 9 December and today's make ten, which is what bronze takes.
        game.Crown(new(2026, 12, 1), 9).Deal(Today).Play().SkipTo<KDRCrownVictoryAnimationSequence>().Wait(skippedAfter);
        // Makes sure that the skip really hits the crown; if its sequence were over, the row would
        // test nothing.
        Assert.IsType<KDRCrownVictoryAnimationSequence>(game.Logic.winningSequencesQueue.currWinningSequence);
        game.Logic.AttemptToSkipEndGameAnimations();
        game.Wait(2.7f);
        KDRDailyChallengeVictoryAnimation banner = game.UI.dailyChallengeVictoryAnimation;
        Assert.True(game.IsShown("New Trophy!") && game.IsShown("Bronze"));
        // A leftover of the crown's animation would show here: the calendar back on screen, or the
        // icon scaled or faded.
        Assert.Equal((false, true, 1f, 1f), (banner.calendarController.Active, banner.iconRoot.Active, banner.iconRoot.Scale, banner.Opacity));
        Assert.False(game.Wait(2).Logic.IsDoingWinningSequence());
    }

    [Fact]
    public void A_trophy_is_a_goal_only_when_one_crown_is_missing()
    {
        using var game = new ChallengeGame();
        var goal = new KDRGoalStatEarnTrophy { trophyToEarn = KDRDailyChallengeTrophyType.Bronze };
        Assert.False(goal.RequirementsForAllowingGoalMet());
        game.Crown(new(2026, 12, 1), 9).Deal(Today);
        // At nine crowns the goal may be given but isn't reached; after the win it is reached and
        // may no longer be given.
        Assert.Equal((true, false), (goal.RequirementsForAllowingGoalMet(), goal.EvaluateGameWin(game.Logic)));
        game.Play();
        Assert.Equal((false, true), (goal.RequirementsForAllowingGoalMet(), goal.EvaluateGameWin(game.Logic)));
    }

    [Fact]
    public void The_goal_of_a_trophy_deals_a_day_of_its_own_month()
    {
        using var game = new ChallengeGame(new(2026, 12, 30));
        // Ten days from the 22nd fill December to its end, so the 21st is the latest one open.
        game.Crown(new(2026, 12, 22), 10);
        KDRGoal goal = KDRGoalLibrary.ReadShipped().CreateGoalInstanceForName("EarnBronzeTrophy")!;
        game.Logic.DealGameForDealDescriptions(goal.GetRequiredDealDescriptions());
        game.WaitUntil(() => game.Logic.currDeal is not null);
        Assert.Equal(new(2026, 12, 21), game.Logic.currDeal!.date);
    }

    [Fact]
    public void A_failing_server_is_asked_once_for_a_challenge_and_a_random_deal_is_offered()
    {
        using var server = new StandInServer();
        using var game = new OnlineGame(server.Settings, usesDealServer: true);
        // The stock has to be full before the fault is set; otherwise its own requests would fail
        // too.
        game.WaitUntil(KDRDailyChallengesManager.instance!.IsCacheFull);
        server.Fault = Fault.Status500;
        var answers = new List<bool>();
        game.Manager.gameLogic.DealDailyChallenge(new(2020, 2, 3), answers.Add);
        game.WaitUntil(KDRUIManager.instance!.IsShowingUI<KDRMessageBoxController>);
        game.Program.Play(1).Click("Yes");
        // Exactly one request for this date shows that the failure isn't followed by another try.
        Assert.Single(server.Requests, request => request.Query.Contains("&statTabs=3&c=2020-02-03&signature="));
        // The caller hears once, and with success, since the player accepted the random deal in
        // place of the challenge.
        Assert.Equal((true, KDRDealBase.Type.Random), (Assert.Single(answers), game.Manager.gameLogic.currDeal!.type));
    }

    [Fact]
    public void An_unreadable_reply_takes_a_short_line_of_the_log()
    {
        var settings = new Dictionary<string, string> { ["DealsBaseUrl"] = "local://busy", ["DealsPath"] = "deal" };
        // The reply is 100,000 lines of 13 characters, some 1.3 million in all, and each error may
        // take at most 500 of them.
        using var game = new OnlineGame(settings, usesDealServer: true, prepare: _ =>
            LocalServices.Current.Add("busy", _ => Task.FromResult<string?>(string.Concat(Enumerable.Repeat("<p>busy</p>\r\n", 100_000)))));
        game.Await<KDRDealBase?>(answer => KDRDailyChallengesManager.instance!.GetChallengeForDay(new(2020, 2, 3), answer.Invoke));
        Assert.All(game.Errors, error => Assert.InRange(error.Length, 1, 500));
        Assert.Contains(game.Errors, error => error.Contains("could not be parsed"));
    }

    [Fact]
    public void A_reply_for_other_suits_than_the_chosen_ones_is_dropped()
    {
        using var game = new OnlineGame();
        Assert.Null(game.Await<KDRDealBase?>(answer =>
        {
            KDRDailyChallengesManager.instance!.GetChallengeForDay(new(2020, 2, 3), answer.Invoke);
            // The suits change after the request has gone out and before its reply is used. The
            // caller then gets null, without an error in the log.
            game.Manager.gameSettings.numSuitsOptionDesired = 4;
        }));
        Assert.NoErrors(game.Errors);
    }
}
