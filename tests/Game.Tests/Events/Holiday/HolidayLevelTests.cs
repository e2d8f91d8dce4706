/*
 * Plays holiday levels through the whole program and checks objectives, header, toolbar, retries
 * and endings. A level line names the deal, the goal's id, its value and a second amount, which is
 * -1 for goals without one. HolidayGame puts a given line in place of every level except the easy
 * one, which stays deal 9, so the deal number tells which kind was dealt. DealLevel waits until
 * the cards can be touched, Play follows the deal's known solution and SitOutTheShow skips to the
 * next choice. Tests about intros or single steps call the game's logic directly instead.
 */
using Engine.Widgets;
using Game.EventArt;
using Game.Events;
using Game.Goals;
using Game.Screens;
using Game.Tests.Online;
using Game.Tests.Spider;

namespace Game.Tests.Events;

public class HolidayLevelTests
{
    /// <summary>
    /// The first asks for eight runs within three moves, which cannot be done and so forces a
    /// failure. The second asks for a win within 300 seconds, for tests that need a level which
    /// stays open.
    /// </summary>
    private const string EightRunsInThreeMoves = "4 5007 3 8", WinInTime = "4 5012 300 -1";

    [Fact]
    public void A_whole_holiday_is_played_to_its_last_badge()
    {
        // No line is given, so the levels come from the game's own list and every one of them must
        // be solvable by its known solution.
        using var game = new HolidayGame();
        game.Manager.gameSettings.isReducedAnimationsEnabled = true;
        game.Manager.SetSavingIsAllowed(false);
        HashSet<int> goals = [];
        // The first Play Level button is on this map. Later rounds find it there again, because a
        // won level leads back to it.
        game.Holidays.ShowSagaMap(shouldUnlockNextLevel: false);
        for (int level = 1; level <= 50; level++)
        {
            game.Click($"Play Level {level}").Until(game.Logic.CanCardsBeTouchedRightNow);
            goals.Add(game.Holidays.levels.Goal!.goalID);
            game.Play().SitOutTheShow();
            Assert.Equal(level, game.Holidays.LevelsWon);
            // The rank is the number of thresholds reached: at level 25 these are 3, 13 and 25,
            // which makes 3.
            Assert.Equal(new[] { 3, 13, 25, 40, 50 }.Count(badge => badge <= level), game.Holidays.activeEvent!.rewardsStatus.Rank);
        }

        Assert.True(goals.Count >= 8);
        // The click lands in a corner after the last badge has appeared, and must not close the
        // collection.
        game.Until(() => game.UI.GetTopDisplayedView() is KDREventsRewardCollectionController).Program.Play(0.3f).Click(10, 10); // one click too many
        Assert.IsType<KDREventsRewardCollectionController>(game.Wait(1).UI.GetTopDisplayedView());
        // All fifty levels are won, so there is nothing left to deal.
        Assert.False(game.Logic.DealEventGame(KDRDealBase.Type.HolidayEvent));
    }

    [Fact]
    public void The_header_follows_moves_undo_and_a_restart()
    {
        using HolidayGame game = new HolidayGame("4 5003 10 -1").DealLevel().Play(moves: 1);
        // The first move of deal 4 turns one card over.
        Assert.True(game.IsShown("Turn over 10 cards") && game.IsShown("1/10"));

        Assert.True(game.Restart().Wait(1).IsShown("1/10"));
        // The undo comes after a restart, so the saved game must bring back its moves as well as
        // the count.
        game.Logic.PerformUndo();
        Assert.True(game.IsShown("0/10"));

        game.Logic.DealNewRandomGame();
        Assert.False(game.Wait(1).IsShown("0/10"));
        Assert.True(game.IsShown("Score"));
    }

    /// <summary>Every card that lies face up is a beginning.</summary>
    [Fact]
    public void The_header_counts_what_lies_in_order_from_the_deal_on()
    {
        using HolidayGame game = new HolidayGame("4 5005 6 -1").DealLevel();
        Assert.True(game.IsShown("1/6"));
        // Move and undo, restart, and replay all lead back to the dealt position, and each must
        // give the same count as the deal itself.
        game.Play(moves: 1).Logic.PerformUndo();
        Assert.True(game.Wait(1).IsShown("1/6"));
        Assert.True(game.Restart().Wait(1).IsShown("1/6"));
        game.Logic.DealReplay();
        Assert.True(game.Until(game.Logic.CanCardsBeTouchedRightNow).IsShown("1/6"));
    }

    /// <summary>There the letters take more of a line that is as wide as before.</summary>
    [Fact]
    public void The_sprigs_beside_an_objective_leave_when_an_upright_window_becomes_small()
    {
        using HolidayGame game = new HolidayGame().DealLevel();
        // The last window equals the first, which shows that the pictures return and are not lost
        // for good.
        Assert.Equal([4, 2, 4], new[] { (1440, 2560), (480, 800), (1440, 2560) }.Select(window =>
        {
            game.Program.Resize(window.Item1, window.Item2);
            List<EventImage> pictures = [];
            game.Wait(0.4f).UI.inGameHeader.objectiveHeaderElements.FindAll(pictures);
            return pictures.Count(picture => picture.ActiveInTree);
        }));
    }

    [Fact]
    public void A_level_that_was_begun_is_played_to_its_end_before_those_of_a_new_list()
    {
        using HolidayGame game = new HolidayGame("4 5003 10 -1").DealLevel().Play(moves: 3);

        // The new list is in the files at this start, but the level in progress keeps its own
        // objective. The replay below must not switch to the new list either.
        Assert.True(game.ReplaceLevels("8 5002 1 -1").Restart().Wait(1).IsShown("Turn over 10 cards"));
        game.Logic.DealReplay();
        game.Until(game.Logic.CanCardsBeTouchedRightNow).Play().SitOutTheShow();
        Assert.Equal((4, 1), (game.Logic.currDeal!.gameId, game.Holidays.LevelsWon));

        // Only the next level is taken from the new list.
        Assert.Equal((8, 5002), (game.DealLevel().Logic.currDeal!.gameId, game.Holidays.levels.Goal!.goalID));
    }

    [Fact]
    public void A_level_that_was_saved_while_its_run_was_being_completed_is_paid_in_full_at_the_next_start()
    {
        using HolidayGame game = new HolidayGame($"{KnownGame.Seed} 5002 1 -1").DealLevel();
        // The condition is checked before each move, so playing stops right after the one that
        // completes a run, while the run still lies in its column.
        foreach (SpiderMove move in KnownGame.Moves.TakeWhile(_ => !game.Logic.tableaus.Any(SpiderGameLogic.SpiderRunIsPossible)))
        {
            // The wait stands before the move and not behind it. Waiting after the last one would
            // let the run be cleared and the level be won before the restart.
            game.Until(() => !game.Logic.isPlayfieldLocked);
            game.Logic.Make(move);
        }
        Assert.Equal(0, game.Holidays.LevelsWon);

        // Counts from the next start on. The win is thus found and paid by the restart, experience
        // included.
        game.KeepsGoals = true;
        Assert.Equal(1, game.Restart().Holidays.LevelsWon);
        Assert.NotEqual(0ul, KDRProgressionManager.instance!.GetTotalPlayerExp());
    }

    [Theory]
    [InlineData(KDRHeaderElements.Configuration.TopBar, true)]
    [InlineData(KDRHeaderElements.Configuration.Floating, false)]
    public void The_toolbar_leaves_a_level_only_where_it_would_hide_the_objective(KDRHeaderElements.Configuration header, bool staysInSight)
    {
        using var game = new HolidayGame(WinInTime);
        // The layout has to be set before the deal, because dealing decides whether the toolbar
        // stays.
        game.UI.inGameHeader.currentlyDisplayedElement.configuration = header;
        game.Logic.DealHolidayEventGame();
        Assert.Equal(staysInSight, game.UI.toolBar.IsToolbarShowing());
    }

    [Fact]
    public void Header_and_toolbar_stay_away_between_a_won_level_and_its_map()
    {
        using HolidayGame game = new HolidayGame("4 5003 2 -1").DealLevel().Play();
        // Cancels the show without the play menu and calls the congratulations by hand, which
        // gives the moment when the map has just replaced the game.
        game.Until(game.Logic.IsDoingWinningSequence).Logic.ForceCancelWinningSequences(showPlayMenu: false);
        game.Logic.ShowCongrats(game.Logic.gameWonResult);
        Assert.True(game.Holidays.IsSagaMapActive);
        Assert.False(game.UI.IsHUDSetToShow);

        // Closing the map is what allows header and toolbar to return.
        game.SitOutTheShow().Holidays.DismissSagaMap();
        Assert.True(game.Wait(1).UI.IsHUDSetToShow);
        KDRHeaderElements header = game.UI.inGameHeader.currentlyDisplayedElement;
        Assert.Equal(("0", "0:00", "0"), (header.parentScore.Value, header.parentTime.Value, header.parentMoves.Value)); // the level showed none
    }

    [Fact]
    public void A_failed_level_is_tried_again_and_then_eased()
    {
        using HolidayGame game = new HolidayGame(EightRunsInThreeMoves).DealLevel().Play(moves: 3);
        // The third move uses up the limit but does not exceed it; only the fourth fails the
        // level.
        Assert.True(game.Logic.IsGameInProgress());

        game.Play(moves: 1).Click("Try Again").Until(game.Logic.CanCardsBeTouchedRightNow);
        // The first retry brings the same deal, with its moves counted from zero.
        Assert.Equal(4, game.Logic.currDeal!.gameId);
        Assert.True(game.IsShown("0/3"));

        // The restart shows that the failure is remembered. The second one offers a new deal,
        // which is the easy level 9.
        game.Restart().Play(moves: 4).Click("New Deal").Until(game.Logic.CanCardsBeTouchedRightNow);
        Assert.Equal(9, game.Logic.currDeal!.gameId);
        // The easing has happened with this deal and is not announced for another.
        Assert.False(game.Holidays.levels.WillNextDealEase());
        Assert.Equal(1, game.Play().SitOutTheShow().Holidays.LevelsWon);
        // Failing a level twice adds no lost game to the statistics.
        Assert.Equal(0, game.Logic.stats.numGamesEverLost);
    }

    /// <summary>
    /// The third number is seconds for goal 5009 and moves for goal 5008; the fourth is the amount.
    /// 60 and 1 give singular words, 120 and 2 plural ones.
    /// </summary>
    [Theory]
    [InlineData("4 5009 60 1", "Complete 1 run within 1 minute")]
    [InlineData("4 5009 120 2", "Complete 2 runs within 2 minutes")]
    [InlineData("4 5008 30 2", "Have 2 empty columns within 30 moves")]
    public void An_objective_counts_in_correct_words(string level, string text)
    {
        using HolidayGame game = new HolidayGame(level).DealLevel();
        Assert.Equal(text, game.Holidays.levels.GetDealObjectiveText());
    }

    [Fact]
    public void Time_runs_out_between_the_moves_but_not_behind_a_screen()
    {
        using HolidayGame game = new HolidayGame("4 5009 60 8").DealLevel().Play(moves: 1).Wait(1);
        // The 70 seconds behind the menu exceed the limit of 60 and would end the level if they
        // counted.
        game.UI.ShowPlayMenu();
        game.Wait(70).UI.DismissPlayMenu();
        Assert.True(game.Wait(50).Logic.IsGameInProgress());

        // About 51 seconds have counted so far; 13 more pass the limit.
        Assert.True(game.Wait(13).IsShown("Not this time"));
        Assert.False(game.Logic.IsGameInProgress());
    }

    [Fact]
    public void The_frames_of_a_level_with_a_limit_of_time_allocate_nothing_between_its_seconds()
    {
        using HolidayGame game = new HolidayGame(WinInTime).DealLevel().Play(moves: 1).Wait(12);
        // Starts well inside a second, because the text of the remaining time may change at its
        // edge and a new string would be an allocation.
        game.Until(() => game.Logic.gameplayTime % 1 is > 0.25f and < 0.5f);

        long before = GC.GetAllocatedBytesForCurrentThread();
        // Only the holidays manager is updated, not the whole frame, so the measured bytes are its
        // own. The counter covers this thread alone.
        for (int frame = 0; frame < 20; frame++) game.Holidays.DoUpdate(new(deltaGameTime: 0.1f, deltaRealTime: 0.1f));

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void A_level_without_a_stock_deals_no_row_and_can_get_stuck()
    {
        using HolidayGame game = new HolidayGame("4 5001 44 -1").DealLevel();
        Assert.False(game.Logic.CanPerformMiniDeal());
        // The stock is moved beyond the right edge of the view. A later random game has to bring
        // it back.
        Assert.True(game.Logic.stock.LocalPosition.X > game.Logic.playfield.GetCameraRect().Right);
        // Follows the first useful hint until none is left. The bound of 100 keeps a circle of
        // moves from running forever.
        for (int i = 0; i < 100 && game.Logic.hintManager.GetUsefulMovesList() is [var move, ..]; i++)
        {
            game.Logic.HandleMoveMade(move);
            game.Wait(0.6f);
        }

        game.Until(() => game.IsShown("Out of reach")).Click("Keep Playing");
        // Keep Playing takes back one move, since the position itself offers no way on.
        Assert.Equal(1, game.Logic.totalUndosUsed);

        game.Logic.DealNewRandomGame();
        Assert.True(game.Logic.stock.LocalPosition.X < game.Logic.playfield.GetCameraRect().Right);
    }

    /// <summary>
    /// The limit dealt differs from the listed one and depends on the player's average; 612
    /// seconds, for instance, become 615. Zero stands for a player without a useful average.
    /// </summary>
    [Theory]
    [InlineData(1, 300, 0, 540)]
    [InlineData(1, 300, 612, 615)]
    [InlineData(4, 120, 0, 570)]
    [InlineData(1, 120, 100, 60)]
    public void A_limit_of_time_fits_the_player_and_stays_so(int suits, int listed, int average, int limit)
    {
        // the deal's own number makes every replay a replacement
        using var game = new HolidayGame($"4 5012 {listed} -1", new() { [$"replaceObjectiveDealNumber{Math.Min(suits, 2)}Suit_4"] = "4" });
        // Four suits can be asked for, but a level is dealt with two at most, as the last check
        // shows.
        game.Manager.gameSettings.numSuitsOptionDesired = suits;
        game.Logic.stats.GetRecord<KDRStatistics.AverageRecord>("avgTime_spider_1_suit")!.Update(average);

        Assert.Equal(limit, game.DealLevel().Holidays.levels.Goal!.GetProgressMaxValue());
        // A limit that has been fitted is saved with the level. Fitting it again at the restart or
        // the replay would move it away from the first value.
        game.Restart().Logic.DealReplay();
        Assert.Equal(limit, game.Holidays.levels.Goal!.GetProgressMaxValue());
        Assert.Equal(Math.Min(suits, 2), game.Logic.currDeal!.numSuits);
    }

    [Fact]
    public void A_game_can_fit_the_text_of_a_level_to_the_player_again_and_again()
    {
        using var game = new HolidayGame(WinInTime);
        var level = new KDRHolidayEventDealObjective { goalId = 5012, statValue = 300, statStringValue = "hard" };
        var flow = new Praising(game.Holidays);

        for (int time = 0; time < 2; time++)
        {
            // Without a backing goal the flow has to build it again, and with it the text. The
            // second round must start from the plain word, or the praise would be added twice.
            level.backingGoal = null;
            flow.RetrieveBackingGoal(level, updateStatValue: true);
        }

        Assert.Equal("hard, well done", level.statStringValue);
    }

    /// <summary>
    /// The key names the number of suits and the deal to replace. One suit is played here, so the
    /// key for two changes nothing. JSON without a deal number gives deal 0, while an unusable goal
    /// or broken JSON keeps the listed level.
    /// </summary>
    [Theory]
    [InlineData("replaceObjectiveDealNumber1Suit_4", "77", 77, 5012)]
    [InlineData("replaceObjectiveDealNumber2Suit_4", "77", 4, 5012)]
    [InlineData("replaceObjectiveDealJSON1Suit_4", """{"dealNumber":8,"goalId":5002,"statValue":2}""", 8, 5002)]
    [InlineData("replaceObjectiveDealJSON1Suit_4", """{"goalId":5002,"statValue":2}""", 0, 5002)]
    [InlineData("replaceObjectiveDealJSON1Suit_4", """{"dealNumber":8,"goalId":1}""", 4, 5012)]
    [InlineData("replaceObjectiveDealJSON1Suit_4", "[1", 4, 5012)]
    public void The_makers_can_replace_a_level(string key, string value, int deal, int goal)
    {
        using HolidayGame game = new HolidayGame(WinInTime, new() { [key] = value }).DealLevel();

        Assert.Equal((deal, goal), (game.Logic.currDeal!.gameId, game.Holidays.levels.Goal!.goalID));
        // An error is logged exactly where JSON was given and rejected, which leaves deal 4 in
        // place.
        Assert.Equal(key.Contains("JSON") && deal == 4, game.Program.Log.Errors.Any());
        // Disposing the game fails on logged errors, so the expected one has to be removed first.
        game.Program.Log.Clear();
    }

    [Theory]
    [InlineData(5010, true)]
    [InlineData(5012, false)]
    public void A_level_completes_by_itself_unless_its_goal_is_one_that_the_player_must_finish(int finishedByHand, bool completes)
    {
        using HolidayGame game = new HolidayGame(WinInTime).DealLevel();
        // The level's goal is 5012. Listing 5010 therefore has no effect on it, while listing 5012
        // leaves the finish to the player.
        var data = new ListedObjectivesData<KDRHolidayEventDealObjective>("Holiday") { objectiveGoalsWithoutAutoComplete = [finishedByHand] };
        // Looks up no listed levels, so the current objective is borrowed from the running game.
        var flow = new ListedObjectiveFlow<KDRHolidayEventDealObjective>(game.Holidays, KDRDealBase.Type.HolidayEvent, data, findListed: (_, _) => null)
        {
            currentDealObjective = game.Holidays.levels.currentDealObjective,
        };

        Assert.Equal(completes, flow.ShouldAutoCompleteForCurrDealObjective());
    }

    [Fact]
    public void A_level_that_is_out_of_reach_but_not_lost_offers_to_go_back_and_gives_no_help()
    {
        using HolidayGame game = new HolidayGame(WinInTime, OnlineGame.AnalyticsKeys).DealLevel().Play(moves: 2);
        ObjectiveFlow levels = game.Holidays.levels;
        KDRCard card = game.Logic.tableaus[0].cards[^1];
        // Help is available at first, which makes its absence below the effect of the obstacle.
        Assert.True(levels.ShouldQuickPlayForCurrDealObjective(game.Logic, card));

        var obstacle = new OutOfReach();
        levels.Goal!.stats.Add(obstacle);
        // False means that the evaluation counts as the result of a move.
        levels.EvaluateDealObjective(notTriggeredByMove: false);
        Assert.False(levels.ShouldAutoCompleteForCurrDealObjective() || levels.ShouldQuickPlayForCurrDealObjective(game.Logic, card));
        Assert.Contains(OnlineGame.Sent(game.Program.Files, "events"), line => $"{line}".Contains("TryAgain_ObjectiveIncomplete"));

        // Removed before the answer, so that the position after the undo is not judged out of
        // reach again.
        levels.Goal.stats.Remove(obstacle);
        game.Click(KDRLocalization.Get(LocKey.KDR.GAME_OVER_NO));
        // This answer goes one move back instead of ending the level.
        Assert.Equal((true, 1), (game.Logic.IsGameInProgress(), game.Logic.logicState.undosUsed));
    }

    [Fact]
    public void The_play_menu_promises_the_same_cards_only_when_they_come()
    {
        using HolidayGame game = new HolidayGame(WinInTime).DealLevel();
        // The order matters: the first replay repeats deal 4, and having used it makes the second
        // bring the easy deal 9.
        Assert.Equal(4, Replay("Replay This Deal", "Start again with the same cards"));
        Assert.Equal(9, Replay("Try Again", "Try this level with other cards"));

        game.Logic.LoseGame(isReplay: false);
        // Whatever the start shows is cleared away, so that the texts below can only come from the
        // play menu.
        game.Restart().Wait(1).UI.DismissAllViewsImmediately();
        game.UI.ShowPlayMenu();
        Assert.True(game.IsShown("New Deal"));
        Assert.False(game.IsShown("Start again with the same cards")); // the level is over

        // Clicks the caption instead of the title, waits for the deal and returns its number.
        int Replay(string title, string caption)
        {
            game.UI.ShowPlayMenu();
            Assert.True(game.IsShown(title));
            return game.Click(caption).Until(game.Logic.CanCardsBeTouchedRightNow).Logic.currDeal!.gameId;
        }
    }

    [Fact]
    public void A_click_hurries_the_intro_and_a_new_size_ends_it()
    {
        using var game = new HolidayGame(WinInTime);
        // DealLevel would wait until the intro is over, so the deal is started directly.
        game.Holidays.DealNextEventGame();
        game.Until(game.UI.inGameHeader.IsObjectiveHeaderAnimationPlaying).Wait(1);
        Assert.False(game.Logic.CanCardsBeTouchedRightNow());
        game.Program.Click(100, 400);
        Assert.True(game.Wait(1.2f).Logic.CanCardsBeTouchedRightNow());

        game.Logic.DealReplay();
        // Resizing one second into the intro must end it at once: a moment later cards can be
        // touched and the banner is at its resting place.
        game.Until(game.UI.inGameHeader.IsObjectiveHeaderAnimationPlaying).Wait(1).Program.Resize(800, 1200);
        KDRObjectiveHeaderElements banner = game.Wait(0.2f).UI.inGameHeader.objectiveHeaderElements;
        Assert.True(game.Logic.CanCardsBeTouchedRightNow());
        Assert.Equal(default, banner.objectiveContainer.AnchoredPosition);
    }

    [Fact]
    public void A_new_size_during_the_celebration_does_not_stop_the_show()
    {
        using HolidayGame game = new HolidayGame().DealLevel().Play();
        // The size changes while the celebration is on screen. The show must still run on to the
        // map with the next level.
        game.Until(() => game.IsShown("Objective reached")).Program.Resize(800, 1200);

        Assert.True(game.SitOutTheShow().IsShown("Play Level 2"));
    }

    [Fact]
    public void The_objective_is_written_only_once_while_it_goes_to_the_header_and_comes_back()
    {
        using var game = new HolidayGame("4 5003 1 -1");
        game.Holidays.DealNextEventGame();
        // The first watch follows the objective to the header after the deal, the second its way
        // back after the win.
        Watch();
        game.Until(game.Logic.CanCardsBeTouchedRightNow).Play();
        Watch();

        void Watch()
        {
            game.Until(game.UI.inGameHeader.IsObjectiveHeaderAnimationPlaying);
            List<Label> labels = [];
            game.UI.inGameHeader.objectiveHeaderElements.FindAll(labels);
            Label[] written = [.. labels.Where(label => label.ActiveInTree && label.Text == game.Holidays.levels.GetDealObjectiveText())];
            // Header and banner each have a label with this text. Without both, the check below
            // would pass without proving anything.
            Assert.Equal(2, written.Length);
            // Checked in every frame of the animation: at most one of the two may be visible, and
            // there may be a moment with none.
            for (; game.UI.inGameHeader.IsObjectiveHeaderAnimationPlaying(); game.Program.RunFrame())
                Assert.InRange(written.Count(label => OpacityOf(label) > 0), 0, 1);
        }

        // A label is only as visible as its parents allow, so the opacities are multiplied up to
        // the root. One at 1 inside a container at 0 gives 0.
        static float OpacityOf(Element element) => element.Opacity * (element.Parent is Element above ? OpacityOf(above) : 1);
    }

    /// <summary>
    /// Uses the manager's own data but finds no listed level, so the level passed in by the test is
    /// the only one involved.
    /// </summary>
    private sealed class Praising(KDRHolidayEventsManager holidays)
        : ListedObjectiveFlow<KDRHolidayEventDealObjective>(holidays, KDRDealBase.Type.HolidayEvent, holidays.holidayEventsData, (_, _) => null)
    {
        /// <summary>
        /// The result depends on the text it receives, which reveals whether an already changed
        /// text is handed in again.
        /// </summary>
        protected override string UpdateDealObjectiveStringValue(KDRObjectiveGoal goal, string text) => $"{text}, well done";
    }

    /// <summary>
    /// A stat that rules out success in any position, added to a goal to make a level unreachable
    /// without playing it into a dead end.
    /// </summary>
    private sealed class OutOfReach : KDRGoalStatWinHolidayEventGame
    {
        public override bool CanBeAchievedThisDeal(KDRGameLogic game) => false;
    }
}
