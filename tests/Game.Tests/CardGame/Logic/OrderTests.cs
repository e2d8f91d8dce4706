/*
 * Pins the order in which the game's steps run on a deal, a shown solution, a win and a loss.
 * RecordingGameLogic keeps a list of step names, and RecordingStat adds to the same list when
 * goals are evaluated. Tests bring the game to the wanted point, clear the list if earlier steps
 * would disturb, act once and compare. A step that moves, vanishes or comes twice therefore fails
 * a test.
 */
using Game.Goals;
using Game.Tests.Goals;
using Game.Tests.Spider;

namespace Game.Tests.CardGame;

/// <summary>Features rely on what has happened before their step.</summary>
public sealed class OrderTests : IDisposable
{
    private readonly PlayedGame game;

    public OrderTests()
    {
        game = new(createLogic: () => new RecordingGameLogic(), settings: new() { ["DC2"] = "true" }, hasGoals: true, prepare: manager =>
        {
            // The manager that came with the game goes first, then one takes its place whose sole
            // goal is the recording one, so goal steps do not depend on the real goals.
            KDRGoalsManager.instance!.DestroyNow();
            var library = new KDRGoalLibrary { allGoals = [GoalsGame.Goal(101, new RecordingStat())], starterGoals = new([], [], []) };
            manager.Add(new SpiderGoalsManager { goalLibrary = library });
        });
        // Drops what was recorded while the game started up.
        Steps.Clear();
    }

    private List<string> Steps => ((RecordingGameLogic)game.Logic).Steps;

    [Fact]
    public void A_deal_over_a_game_in_play()
    {
        game.Deal(KnownGame.Seed).Play(KnownGame.Moves[..2]).Wait(6);
        Steps.Clear();
        game.Deal(1);
        Assert.Equal(
        [
            "CheckForLostGame", "OnGameLost", "SendDealCollectionReport", "GoalLost",
            "PrepareGameLogicForNewDeal", "StopAutoComplete", "PrepareUIForNewDeal", "PreparePlayfieldForNewDeal",
            "LogStatisticsForNewDeal", "LogAnalyticsForNewDeal", "onNewDeal", "ShouldShowAdForDeal", "ShowPromptForDeal", "ResumeDeal",
            "GoalDealt", "SaveMyData", "AnimateCardsIntoDealPosition", "HandleDealFinished",
        ], Steps);
    }

    [Fact]
    public void A_shown_solution_is_neither_counted_nor_announced()
    {
        // Unlike the ordinary deal above, this leaves out LogStatisticsForNewDeal,
        // LogAnalyticsForNewDeal and onNewDeal, though goals still hear of the deal.
        game.Logic.ReplaySolutionForDeal(KnownGame.WinnableDeal());
        Assert.Equal(
        [
            "CheckForLostGame", // the player's own game
            "CheckForLostGame", "PrepareGameLogicForNewDeal", "StopAutoComplete", "PrepareUIForNewDeal", "PreparePlayfieldForNewDeal",
            "ShouldShowAdForDeal", "ShowPromptForDeal", "ResumeDeal", "GoalDealt", "ShowSpecialEventPlayfieldUI",
        ], Steps);
    }

    [Fact]
    public void A_win_which_counts_once()
    {
        // Stops one move short of the win, so that the list holds nothing but what the last move
        // sets off.
        game.Deal(KnownGame.Seed).Play(KnownGame.Moves[..^1]).Wait(6);
        Steps.Clear();
        game.Play(KnownGame.Moves[^1]);
        int score = game.Logic.CalculateGameScore();
        // The win has already been handled; this second call must add no step and leave the score
        // as it was.
        game.Logic.OnGameWon();
        Assert.Equal(
        [
            "PlayVictorySound", "HandleDataForGameWon", "GetGameWonResults", "UpdateWinningDealLeaderboardOnGameWon",
            "UpdateLocalLeaderboardsOnGameWon", "GetGameWonDailyChallengeResults", "GoalWon after the experience",
            "ShouldAttemptToAwardPuzzlePieces", "SaveMyData", "ReportGameWonAnalytics", "ReportNewDealOrSolution",
            "SendDealCollectionReport", "StopAutoComplete", "HandleUIForGameWon", "FillCache", "QueueWinningSequences",
            "SaveMyData", // for the first animation of the collection
        ], Steps);
        Assert.Equal((score, $"Won: {score}"), (game.Logic.CalculateGameScore(), game.Logic.lastGameScoreInfo));
        Assert.NotNull(game.Logic.currGameWonDateTime);
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void A_win_with_help_or_under_another_rule_is_no_news(bool wasDebugWin, bool changedRule)
    {
        game.Deal(KnownGame.Seed);
        (game.Logic.wasDebugWin, game.Logic.unrestrictedDealWasChangedThisDeal) = (wasDebugWin, changedRule);
        game.Play(KnownGame.Moves);
        Assert.Contains("QueueWinningSequences", Steps);
        Assert.DoesNotContain("ReportNewDealOrSolution", Steps);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(250, false)]
    public void A_known_deal_is_news_only_when_it_was_won_in_a_shorter_way(int lengthOfSolution, bool isNews)
    {
        SpiderDeal deal = KnownGame.WinnableDeal();
        // Zero leaves the stored solution whole, and the known moves are shorter than it. Cut to
        // 250 characters, it is shorter than those moves, so the same win is no news.
        if (lengthOfSolution > 0) deal.solution = deal.solution[..lengthOfSolution];
        game.Logic.DealGame(deal, isReplay: false);
        game.Wait(3).Play(KnownGame.Moves);
        Assert.Contains("QueueWinningSequences", Steps);
        Assert.Equal(isNews, Steps.Contains("ReportNewDealOrSolution"));
    }

    /// <summary>
    /// Giving up for a replay leaves out just OnGameLost; the report, the goals and the data are
    /// handled either way.
    /// </summary>
    [Theory]
    [InlineData(false, "CheckForLostGame OnGameLost SendDealCollectionReport GoalLost HandleDataForGameLost")]
    [InlineData(true, "CheckForLostGame SendDealCollectionReport GoalLost HandleDataForGameLost")]
    public void A_game_that_is_given_up(bool isReplay, string expected)
    {
        game.Deal(KnownGame.Seed).Play(KnownGame.Moves[..2]);
        Steps.Clear();
        game.Logic.LoseGame(isReplay);
        Assert.Equal(expected, string.Join(' ', Steps));
        Assert.False(game.Logic.IsGameInProgress());
    }

    public void Dispose() => game.Dispose();

    /// <summary>Writes down when a goal hears of a deal, a win and a loss; it is never achieved.</summary>
    private sealed class RecordingStat : KDRGoalStatBase
    {
        public override void EvaluateGameDealt() => Note("GoalDealt");

        public override bool EvaluateGameLoss(KDRGameLogic game) => Note("GoalLost");

        /// <summary>
        /// The name of the step tells whether the experience had been worked out by then, which
        /// makes that order visible in the list.
        /// </summary>
        public override bool EvaluateGameWin(KDRGameLogic game) =>
            Note(game.gameWonResultBase?.expResult is null ? "GoalWon" : "GoalWon after the experience");

        private static bool Note(string step)
        {
            // Needs a running game made by the constructor above, since another kind of logic
            // would fail the cast.
            List<string> steps = ((RecordingGameLogic)RunningGame!).Steps;
            // Only neighbours are merged: three copies in a row leave one GoalDealt, but the same
            // step after a different one is written again.
            if (steps.LastOrDefault() != step) steps.Add(step); // each of the day's goals has a copy
            return false;
        }
    }
}
