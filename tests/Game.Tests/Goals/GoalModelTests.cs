/*
 * Tests the rules of goals without their screens: how statistics add up, fail, suspend and save,
 * how objectives choose and check their values, and what the shipped library offers. Most tests
 * turn a template into a running copy with InProgress, play moves of KnownGame in the PlayedGame
 * that the fixture owns, and pass its logic to the goal's Process methods. The goals hear of
 * nothing by themselves here, so the order of those calls is part of each test.
 */
using Game.Goals;
using Game.Tests.Spider;
using static Game.Goals.KDRGoal;
using static Game.Tests.Goals.GoalMaking;

namespace Game.Tests.Goals;

public sealed class GoalModelTests : IDisposable
{
    private readonly PlayedGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Wins_add_up_only_when_the_condition_before_them_holds_and_the_deal_is_new()
    {
        var template = new KDRGoal
        {
            stats =
            [
                new KDRGoalStatUndos { backingLogicalOp = AtMost(0) },
                new KDRGoalStatWinCount { backingLogicalOp = AtLeast(3), isProgressive = true, requireUniqueDeals = true },
            ],
        };
        KDRGoal goal = InProgress(template);
        // The second win has an undo, which breaks AtMost(0), and the third repeats seed 1, so
        // both leave the count at 1. Seed 2 still counts in the fourth, because the spoilt win did
        // not use it up.
        Assert.Equal([1, 1, 1, 2], new[] { Win(seed: 1), Win(seed: 2, undos: 1), Win(seed: 1), Win(seed: 2) });

        KDRDictionaryStorage saved = goal.Saved();
        Assert.Equal(2, saved.GetInt("STAT1.StoredValue", 0));
        // The condition on undos belongs to a single game and leaves nothing in the save, while
        // the progressive count does.
        Assert.False(saved.HasKey("STAT0.StoredValue"));
        (goal = InProgress(template)).LoadMyData(saved);
        // The fresh copy knows from the save that seed 2 was won, so only seed 3 brings the count
        // to 3 and achieves the goal.
        Assert.Equal([2, 3], new[] { Win(seed: 2), Win(seed: 3) });
        Assert.Equal(GoalState.Achieved, goal.currentGoalState);
        // Would be above 0 if the copies wrote their progress into the template's statistics.
        Assert.Equal(0, template.GetProgressCurValue());

        // Reads the captured variable goal at each call, so after the reload it plays for the
        // loaded copy. The undos are set after the deal and before the win is judged.
        int Win(int seed, int undos = 0)
        {
            game.Deal(seed).Logic.playerLogicState.undosUsed = undos;
            goal.ProcessGameDealt();
            goal.ProcessGameWon(game.Logic);
            return goal.GetProgressCurValue();
        }
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void A_streak_survives_a_second_try_but_not_another_deal(bool isReplaying, int streak)
    {
        KDRGoal goal = InProgress(new KDRGoalStatWinStreak { backingLogicalOp = AtLeast(3), isProgressive = true });
        goal.ProcessGameWon(game.Deal(1).Logic);
        // The loss follows a win that made the streak 1. Only the replay flag decides whether that
        // 1 is kept or falls to 0.
        goal.ProcessGameLost(game.Logic, isReplaying);
        Assert.Equal(streak, goal.GetProgressCurValue());
    }

    [Fact]
    public void A_limit_that_is_passed_fails_and_an_achieved_goal_keeps_its_values()
    {
        KDRObjectiveGoal early = Objective(), late = Objective();
        int changes = 0;
        early.onGoalStateChanged.Subscribe(_ => changes++);
        // Early is judged at two moves, inside the limit of four, and is achieved there. Late
        // hears of the game for the first time at five moves, when the limit is already passed.
        early.ProcessCurrentGameState(game.Deal(KnownGame.Seed).Play(KnownGame.Moves[..2]).Logic, notTriggeredByMove: false);
        game.Play(KnownGame.Moves[2..5]);
        foreach (KDRGoal goal in new[] { early, late }) goal.ProcessCurrentGameState(game.Logic, notTriggeredByMove: false);

        // The state changed once, at two moves. The achieved goal now reports its limit of 4, and
        // with alwaysReturnCurrentValue the 2 it had when it was achieved, not the 5 of the game.
        Assert.Equal((1, 4, 2), (changes, early.GetProgressCurValue(), early.GetProgressCurValue(alwaysReturnCurrentValue: true)));
        // Passing the limit marks the statistic as failed for this deal but leaves the goal in
        // progress, so another deal can still achieve it.
        Assert.Equal((GoalState.InProgress, true, false), (late.currentGoalState, late.AreAnyStatsFailed(), late.CanBeAchievedThisDeal(game.Logic)));

        static KDRObjectiveGoal Objective()
        {
            var moves = new SpiderGoalStatMoves
            {
                backingLogicalOp = AtMost(0), useStatProgress = true, statValueToUse = KDRGoalStatBase.StatValueSelection.Secondary,
            };
            KDRObjectiveGoal goal = InProgress(new SpiderObjectiveGoal { stats = [moves] });
            // Secondary picks the 4 out of the pair 99 and 4, and this replaces the AtMost(0)
            // given above.
            goal.ImportStatValues(99, 4, "", 0);
            Assert.Equal(0, moves.progressMaxVal);
            return goal;
        }
    }

    [Fact]
    public void A_suspended_game_counts_once()
    {
        KDRGoal goal = InProgress(new KDRGoalStatMoves { backingLogicalOp = AtLeast(99), isProgressive = true });
        goal.ProcessCurrentGameState(game.Deal(KnownGame.Seed).Play(KnownGame.Moves[..3]).Logic, notTriggeredByMove: false);
        goal.stats[0].SuspendGoalProgressIfNeeded();
        goal.stats[0].ResumeSuspendedGoalProgressIfNeeded();
        goal.ProcessCurrentGameState(game.Play(KnownGame.Moves[3]).Logic, notTriggeredByMove: false);
        // Three moves before the pause and one after it make 4. Counting the resumed game from its
        // start on top of the stored three would give 7.
        Assert.Equal(4, goal.GetProgressCurValue());
    }

    [Fact]
    public void Two_cards_of_an_objective_differ_and_a_choice_that_cannot_differ_ends()
    {
        for (int i = 0; i < 20; i++)
        {
            (int first, int second, string problem) = Choose(new SpiderObjectiveGoal());
            // A remainder of 12 by 13 means that both values kept the rank asked for. They can
            // then differ only by a multiple of 13, as 12 and 25 do.
            Assert.Equal((12, 12, ""), (first % 13, second % 13, problem));
            Assert.NotEqual(first, second);
        }
        // With only one card ever on offer the second can't differ from the first, so the search
        // has to give up with a problem text instead of going on forever.
        Assert.NotEqual("", Choose(new AlwaysSpades()).Problem);

        static (int, int, string Problem) Choose(KDRObjectiveGoal goal)
        {
            goal.treatValueAsSuitRank = goal.treatSecondaryValueAsSuitRank = true;
            (int first, int second, string text, int seed) = (12, 12, "", 1);
            string problem = goal.UpdateStatValues(ref first, ref second, ref text, ref seed, 0, false, null);
            return (first, second, problem);
        }
    }

    /// <summary>
    /// The first row passes, so -1 is an accepted value while -2 is not. The rows after it break
    /// one rule each, and those that test the values carry metadata, since its absence is a reason
    /// of its own.
    /// </summary>
    [Theory]
    [InlineData(-1, 5, "x", "")]
    [InlineData(1, 5, "", "Runtime metadata is required but is not available")]
    [InlineData(1000, 5, "x", "Stat value 1000 is outside the acceptable range")]
    [InlineData(1, -2, "x", "Secondary stat value -2 is outside the acceptable range")]
    [InlineData(5, 5, "x", "Stat value and secondary stat value are identical")]
    public void An_objective_says_why_it_refuses_values(int value, int secondary, string metadata, string reason)
    {
        var goal = new SpiderObjectiveGoal { requiresMetadata = true, statConstraints = new(allowSameValues: false) };
        Assert.Equal(reason, goal.ValidateStatValues(value, secondary, "", 0, false, metadata));
    }

    /// <summary>
    /// Both ends belong to the window: 100 and 500 are offered, 99 and 501 are not. The library
    /// holds a single goal, so null means that this one was refused.
    /// </summary>
    [Theory]
    [InlineData(99, false)]
    [InlineData(100, true)]
    [InlineData(500, true)]
    [InlineData(501, false)]
    public void A_goal_is_offered_inside_its_window_of_experience(uint experience, bool isOffered)
    {
        var library = new KDRGoalLibrary { allGoals = [new() { minExpRequired = 100, maxExpRequired = 500 }] };
        Assert.Equal(isOffered, library.RollGoal(GoalDifficulty.Easy, 0, experience, null) is not null);
    }

    [Fact]
    public void Every_shipped_goal_has_a_name_and_id_of_its_own_and_a_text_that_is_filled()
    {
        KDRGoalLibrary library = KDRGoalLibrary.ReadShipped();
        KDRGoal[] all = WithStarters(library);
        Assert.NoErrors(game.Errors);
        Assert.Distinct(all.Select(goal => goal.name));
        Assert.Distinct(all.Select(goal => goal.goalID));
        // A placeholder that was not filled, such as {0}, leaves a brace in the text and fails the
        // pattern, as does a text of fewer than ten characters.
        Assert.All(all, goal => Assert.Matches(@"^[^{}]{10,}$", library.CreateGoalInstanceForName(goal.name)!.GetGoalDisplayDescription()));
    }

    [Fact]
    public void No_shipped_goal_is_achieved_by_giving_up_after_one_move()
    {
        KDRGoal[] goals = [.. KDRGoalLibrary.ReadShipped().allGoals.Select(InProgress)];
        game.Deal(KnownGame.Seed).Play(KnownGame.Moves[0]);
        foreach (KDRGoal goal in goals)
        {
            goal.ProcessCurrentGameState(game.Logic, notTriggeredByMove: false);
            // Conditions such as "at most so many moves" hold after one move, so a goal that took
            // the end of any game for a win would be achieved here.
            goal.ProcessGameLost(game.Logic, isReplayingSameDeal: false);
        }
        Assert.Empty(goals.Where(goal => goal.currentGoalState != GoalState.InProgress).Select(goal => goal.name));
    }

    [Fact]
    public void The_bar_of_a_shipped_goal_that_asks_for_one_game_shows_this_game_as_it_is_now()
    {
        KDRGoal[] templates = [.. WithStarters(KDRGoalLibrary.ReadShipped()).Where(goal => goal is { showProgressBar: true, isProgressive: false })];
        KDRGoal[] goals = [.. templates.Select(InProgress)];
        // Without this the loops below would pass with nothing to compare.
        Assert.NotEmpty(goals);
        game.Deal(KnownGame.Seed);
        // The last move is left out because it completes the game, and the bars are compared only
        // while it is being played.
        foreach (SpiderMove move in KnownGame.Moves[..^1])
        {
            game.Play(move);
            // The newcomers see only the present position, whereas the older goals were told of
            // each move. Equal values show that nothing adds up from move to move.
            KDRGoal[] newcomers = [.. templates.Select(InProgress)];
            foreach (KDRGoal goal in goals.Concat(newcomers)) goal.ProcessCurrentGameState(game.Logic, notTriggeredByMove: false);
            // A goal that has ended holds its values, so only those in progress are compared. The
            // name stands on both sides just to appear in the message of a failure.
            foreach ((KDRGoal goal, KDRGoal newcomer) in goals.Zip(newcomers))
                if (goal.currentGoalState == GoalState.InProgress)
                    Assert.Equal((goal.name, newcomer.GetProgressCurValue()), (goal.name, goal.GetProgressCurValue()));
        }
    }

    [Fact]
    public void Whatever_was_skipped_each_difficulty_has_goals_left_for_every_player()
    {
        const int MostExcluded = 3 + 4; // skipped today, and in the slots
        KDRGoalLibrary library = KDRGoalLibrary.ReadShipped();
        for (int suits = 1; suits <= 4; suits++)
        {
            // The offer is computed again for each number of suits, as the setting has a part in
            // which goals may be offered.
            game.Settings.numSuitsOptionDesired = suits;
            KDRGoal[] offered = library.GetGoalsForFilter(goal => KDRGoalLibrary.CanBeOffered(goal, gamesWon: 0, experience: 0, null));
            // Strictly more than seven, so at least one goal is left even if all the excluded ones
            // are of the same difficulty.
            foreach (GoalDifficulty difficulty in Enum.GetValues<GoalDifficulty>())
                Assert.True(offered.Count(goal => goal.difficulty == difficulty) > MostExcluded, $"{difficulty} with {suits} suits");
        }
    }

    [Fact]
    public void Starter_goals_remain_until_the_last_list_has_run_out_and_a_set_is_whole_only_with_three()
    {
        var starters = new KDRStarterGoalsController(new([new()], [new()], [new()]));
        KDRGoalSet set = new(), next = new();
        foreach (GoalDifficulty difficulty in Enum.GetValues<GoalDifficulty>())
        {
            // Checked before each goal is taken: the starters still have one, and the set with
            // none, one or two goals doesn't count as filled.
            Assert.Equal((true, false), (starters.HasAnyRemainingGoals(), next.HasValues()));
            next.goals[(int)difficulty] = starters.GetNextGoal(difficulty);
        }
        set.TransitionToNewSet(next);
        // Emptying the source must not empty the set that took its goals over, or HasValues would
        // be false for both.
        next.ResetToEmpty();
        Assert.Equal((false, true, false), (starters.HasAnyRemainingGoals(), set.HasValues(), next.HasValues()));
    }

    [Fact]
    public void No_goal_is_exported_with_a_comma_that_would_split_its_field()
    {
        KDRGoal[] withCommas = [.. KDRGoalLibrary.ReadShipped().allGoals.Where(goal => goal.locDisplayFormatString.GetEnglish().Contains(','))];
        Assert.NotEmpty(withCommas);
        // The replacement text must still have ten characters or more, so dropping the whole
        // description would fail too.
        Assert.All(withCommas, goal => Assert.Matches("^[^,]{10,}$", goal.GetDisplayFormatForExporting()));
    }

    private static KDRGoal[] WithStarters(KDRGoalLibrary library)
    {
        KDRStarterGoalLibrary starters = library.starterGoals;
        return [.. library.allGoals, .. starters.easyGoals!, .. starters.mediumGoals!, .. starters.hardGoals!];
    }

    private sealed class AlwaysSpades : KDRObjectiveGoal
    {
        /// <summary>
        /// Ignores the deck and the seed, so the same rank asked for twice gives the same card
        /// twice.
        /// </summary>
        public override KDRDealBase.CardRankSuit SelectCardFromDeck(
            List<KDRDealBase.CardRankSuit> deck, int dealSeed, int statValue, int objectiveType, bool isTutorial, string? dealMetadata) =>
            new((KDRCard.Rank)statValue, KDRCard.Suit.Spades);
    }
}
