/*
 * Plays a known deal to its win and follows the show after it: experience bar, level popups, goals
 * and the question about reminders. A test makes its GoalsGame first, because Player,
 * GoalsGame.Goals and KDRUIManager.instance are static and are read here for the running game.
 * Time passes in Wait and Play, so each check comes after the seconds that its step needs. The
 * experience is booked at the win and the show tells of it afterwards, so clicks and keys may
 * shorten the show but must not change the pay.
 */
using Engine.Widgets;
using Game.Goals;
using Game.Screens;
using Game.Tests.Spider;
using Game.UI;
using static Game.Goals.KDRGoal;
using static Game.Tests.Goals.GoalsGame;

namespace Game.Tests.Goals;

public class AwardShowTests
{
    private const string LevelButton = "Great", GoalsButton = "Done", ReminderButton = "No Thanks";

    /// <summary>
    /// Twelve cases, two kinds of banner times six rhythms. At 99 seconds the table isn't clicked
    /// at all, as no stretch of the show is waited for longer than 30.
    /// </summary>
    public static IEnumerable<object[]> Rhythms =>
        from isQuick in (bool[])[false, true] from seconds in (float[])[0.1f, 0.7f, 1.3f, 2.1f, 3.4f, 99] select new object[] { isQuick, seconds };

    [Theory]
    [MemberData(nameof(Rhythms))]
    public void However_the_show_is_clicked_through_it_pays_the_same_and_waits_for_its_buttons(bool isQuick, float secondsBetweenClicks)
    {
        using GoalsGame game = WithTheLongestShow(isQuick).PlayKnownGame();
        // Read before any time passes, so the whole sum must be there already: 250 for the win,
        // the reward of each goal and 300 as the bonus for all of them. The same number is
        // compared again when the show is over.
        ulong paid = Player.GetTotalPlayerExp();
        Assert.Equal(250ul + (ulong)GoalsGame.Goals.GetActiveGoals().Sum(goal => goal.Reward) + 300, paid);

        ClickTheTableFor(30);
        Assert.True(game.IsShown("You reached level 2") && game.IsShown("New title") && game.IsShown("Curious Newcomer"));
        // The delta of the win itself has been told by now. What is left fits three goals and one
        // bonus, and both queues must have the same object in front, or the popups and the
        // player's level would drift apart.
        Assert.Equal(4, GoalsGame.Goals.goalsProgressionDeltas.Count);
        Assert.Same(GoalsGame.Goals.goalsProgressionDeltas.Peek(), Player.PeekProgressionDeltaQueue());
        game.Click(LevelButton);

        ClickTheTableFor(30);
        Assert.True(game.IsShown($"You reached level {Player.GetPlayerLevel()}"));
        game.Click(LevelButton);
        if (game.Wait(1).IsShown(ReminderButton)) game.Click(ReminderButton); // a show that is cut short doesn't ask

        ClickTheTableFor(10);
        Assert.True(game.Logic.IsDoingWinningSequence());
        // Awarded alone would mean paid but not yet shown. The show has to move each goal on to
        // this state and use up the player's queue before its last button is clicked.
        Assert.All(GoalsGame.Goals.GetActiveGoals(), goal => Assert.Equal(GoalState.AwardedAndSeen, goal.currentGoalState));
        Assert.Null(Player.PeekProgressionDeltaQueue());
        game.Click(GoalsButton);

        Assert.False(game.Logic.IsDoingWinningSequence());
        Assert.False(game.IsShown("Experience bar"));
        Assert.Equal(paid, Player.GetTotalPlayerExp());
        Assert.Equal(Player.titles.GetNewestTitleForLevel(Player.GetPlayerLevel())!.titleID, Player.GetSelectedTitleID());
        Assert.NoErrors(game.Errors);

        void ClickTheTableFor(float seconds)
        {
            // The last wait takes what is left of the time and no click follows it, so the buttons
            // checked next are met untouched. With 30 seconds and a click every 3.4 there are
            // eight clicks, then a wait of 2.8.
            for (float left = seconds; left > 0; left -= secondsBetweenClicks)
            {
                game.Wait(Math.Min(left, secondsBetweenClicks));
                if (left > secondsBetweenClicks) game.Program.Click(20, 400);
            }
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_bar_has_a_shade_behind_it_for_as_long_as_the_quick_banner_stays(bool isSkipped)
    {
        using GoalsGame game = new GoalsGame(settings: new() { ["quick_victory"] = "true" }).PlayKnownGame().Wait(1);
        // Fetched while the banner is up and kept, so that the later check reads this very shade,
        // whatever the controller displays by then.
        EdgeShade shade = KDRUIManager.instance!.progressionBarController!.currentlyDisplayedElement.Children.OfType<EdgeShade>().Single();
        Assert.Equal(1, shade.Opacity);
        if (isSkipped) game.Program.Click(20, 400);
        // A click has to clear the shade within half a second. Without one it gets four seconds,
        // as the banner must first run out by itself.
        game.Wait(isSkipped ? 0.5f : 4);
        Assert.Equal(0, shade.Opacity);
    }

    [Fact]
    public void A_new_players_first_win_tells_of_one_level_and_the_goals_and_asks_nothing()
    {
        using GoalsGame game = new GoalsGame().PlayKnownGame().Wait(40);
        Assert.True(game.IsShown("You reached level 2"));
        // The second click comes 0.45 seconds after the first, when the goals have hardly
        // appeared, and must not count as having read them.
        game.Program.Click(LevelButton).Play(0.45f).Click(GoalsButton);
        Assert.True(game.Wait(2).IsShown("Goals")); // one click too many closes nothing unread
        game.Click(GoalsButton).Wait(5);
        Assert.IsType<KDRResultsController>(KDRUIManager.instance!.GetTopmostUI(), exactMatch: false);
    }

    [Fact]
    public void The_coins_of_a_goal_fly_in_front_of_the_goals()
    {
        using var game = new GoalsGame(WinGoals(each: 1, wins: 1));
        Player.levelData.levelData = [0, 0, 100_000]; // a new level would take the bar away before
        game.PlayKnownGame();
        KDRUIManager ui = KDRUIManager.instance!;
        // The range is walked lazily and the search ends at the first hit, so this plays up to 60
        // seconds in steps of 0.1 and stops while the coins are flying. The order of the layers
        // below is thus compared at that moment.
        Assert.Contains(Enumerable.Range(0, 600), _ =>
            game.Wait(0.1f).IsShown("Goals") && ui.progressionBarController!.currentlyDisplayedElement.isAnimating);
        // The sibling with the higher index is drawn later and so lies in front.
        Assert.True(ui.progressionBarController!.SiblingIndex > ui.goalController!.SiblingIndex);
    }

    [Fact]
    public void The_last_coins_before_a_new_level_fade_away_when_a_click_cuts_them_short()
    {
        using GoalsGame game = new GoalsGame(WinGoals(each: 1, wins: 1)).PlayKnownGame();
        KDRUIManager ui = KDRUIManager.instance!;
        // Stops as soon as the level popup is first in the queue, then goes half a second into it,
        // so that the click falls into the change from the goals to the popup.
        Assert.True(game.Program.PlayUntil(() => ui.goalController?.sequencesQueue.GetWinningSequences().First?.Value is KDRLevelUpSequence, seconds: 60));
        game.Program.Play(0.5f);
        // Copied into an array, since the children of the canvas change with the click and the
        // comparison needs the state before it.
        Node[] before = [.. ui.overlayCanvas.Children];
        game.Program.Press(20, 400);
        Assert.Single(ui.overlayCanvas.Children.Except(before)); // the old picture, which fades
    }

    [Fact]
    public void The_question_about_reminders_does_not_offer_to_skip()
    {
        using var game = new GoalsGame(WinGoals(each: 1, wins: 1));
        Player.levelData.levelData = [0, 0, 100_000]; // a new level would take the sign away
        game.PlayKnownGame();
        Assert.Contains(Enumerable.Range(0, 60), _ => game.Wait(1).IsShown(ReminderButton));
        Assert.False(game.IsShown("Click to skip"));
    }

    [Fact]
    public void The_header_is_not_seen_beside_the_experience_bar_and_returns_after_it()
    {
        using var game = new GoalsGame();
        // The element is held from the start, so the same one is looked at while the bar is up and
        // after it is closed.
        Element values = KDRUIManager.instance!.inGameHeader.currentlyDisplayedElement.middle;
        game.Wait(4).Click("Play");
        Assert.Equal(0, values.Opacity);
        game.Click("Close");
        Assert.Equal(1, values.Opacity);
    }

    [Theory]
    [InlineData(Key.Escape)]
    [InlineData(Key.Space)]
    [InlineData(Key.Enter)]
    public void A_key_skips_the_celebration_and_escape_leaves_the_goals_when_their_buttons_work(Key key)
    {
        using GoalsGame game = WithTheLongestShow().PlayKnownGame().Wait(30).Click(LevelButton).Wait(1);
        Assert.False(game.IsShown(LevelButton));
        game.Program.Press(key).Play(1);
        Assert.True(game.IsShown("Goals") && game.IsShown(LevelButton));

        game.Program.Click(LevelButton).Play(0.5f).Click(ReminderButton);
        Assert.True(game.Wait(1).IsShown(ReminderButton)); // a second, impatient click doesn't answer it
        game.Click(ReminderButton).Wait(1);
        // Escape is pressed here in all three cases, as the key of the case was meant for
        // skipping. In the Escape case the same key therefore does both jobs, one after the other.
        game.Program.Press(Key.Escape).Play(1);
        Assert.False(game.IsShown("Goals"));
        Assert.False(game.Logic.IsDoingWinningSequence());
    }

    [Fact]
    public void The_toast_that_asks_for_a_win_leaves_with_the_win_and_the_next_one_waits()
    {
        using GoalsGame game = new GoalsGame().PlayKnownGame(KnownGame.Moves.Length - 1).Wait(5);
        KDRGoal goal = GoalsGame.Goals.GetActiveGoalAtIndex(0)!;
        // The event is raised by hand, so the toast appears whether or not the goal has really
        // been reached.
        GoalsGame.Goals.onGoalWasAchieved.Trigger(goal);
        string toast = $"Goal reached: {goal.GetGoalDisplayDescription()}";
        Assert.True(game.Wait(0.5f).IsShown(toast));
        KDRUIManager.instance!.EnqueueToast(KDRToastManager.ToastType.DealInfo, new("The next toast"));

        SpiderMove last = KnownGame.Moves[^1];
        game.Logic.Make(last);
        game.Logic.CountPendingWin();
        Assert.False(game.Wait(1).IsShown(toast));
        Assert.False(game.IsShown("The next toast")); // it waits for the end of the show
    }

    [Fact]
    public void A_goal_that_the_winning_move_reaches_asks_for_no_win()
    {
        KDRGoal allRuns = Goal(101, new SpiderGoalStatRuns { backingLogicalOp = GoalMaking.AtLeast(8) });
        // The goal is judged after a move, and the move that completes the eighth run also wins
        // the game. Being reached and being paid fall together, so there is no win left to ask
        // for.
        allRuns.onlyEvaluatePostMovePerformed = true;
        using GoalsGame game = new GoalsGame([allRuns]).PlayKnownGame(KnownGame.Moves.Length - 1).Wait(5);
        string toast = $"Goal reached: {GoalsGame.Goals.GetActiveGoalAtIndex(0)!.GetGoalDisplayDescription()}";
        SpiderMove last = KnownGame.Moves[^1];
        game.Logic.Make(last);
        // Looks every 0.1 seconds for five seconds, because a toast that came and went in between
        // would escape a single look at the end.
        for (int frame = 0; frame < 50; frame++) Assert.False(game.Wait(0.1f).IsShown(toast));
        Assert.Equal(GoalState.Awarded, GoalsGame.Goals.GetActiveGoalAtIndex(0)!.currentGoalState);
    }

    [Fact]
    public void Who_does_without_goal_animations_is_paid_without_a_popup()
    {
        using GoalsGame game = WithTheLongestShow();
        GoalsGame.Goals.SetGoalAnimationsEnabled(false);
        game.PlayKnownGame().Wait(30);
        Assert.False(game.Logic.IsDoingWinningSequence());
        Assert.Equal(3, GoalsGame.Goals.numTotalGoalsWon);
        // With no popup to move it on, the level that the show tells of must still have caught up
        // with the real one.
        Assert.Equal(Player.GetPlayerLevel(), Player.GetDeltaCurrentLevel());
    }

    [Fact]
    public void An_award_without_a_bar_on_screen_is_over_at_once()
    {
        using var game = new GoalsGame();
        KDRUIManager ui = KDRUIManager.instance!;
        int ended = 0;
        ui.StartProgressionAnimation(new Element(), 100, () => ended++);
        ui.ShowProgressionUI(withInteraction: false);
        ui.HideProgressionUI();
        // Covers a bar that was shown and hidden again, after one that was not shown yet. No time
        // passes in this test, so both calls must report their end before they return, or whoever
        // waits for the callback would hang.
        ui.StartProgressionAnimation(new Element(), 100, () => ended++);
        Assert.Equal(2, ended);
    }

    [Fact]
    public void The_goals_screen_explains_itself_once_exchanges_a_goal_and_deals_its_game()
    {
        using var game = new GoalsGame(daysLater: 2); // no event ends in the night, which would close all screens
        game.Wait(1).Click("Goals button").Wait(1).Click("Next").Click("Next").Click("Let's Go");
        KDRGoal skipped = GoalsGame.Goals.GetActiveGoalAtIndex(2)!;
        // Buttons count from one and slots from zero, so goal 3 is index 2. The skip takes effect
        // after the question is answered with Yes.
        game.Click("Skip goal 3").Click("Yes").Wait(1);
        KDRGoal goal = GoalsGame.Goals.GetActiveGoalAtIndex(2)!;
        Assert.False(game.IsShown(skipped.GetGoalDisplayDescription()));
        Assert.True(game.IsShown(goal.GetGoalDisplayDescription()));

        game.Click("Play goal 3").Wait(3);
        Assert.True(GoalsGame.Goals.IsCurrentGameValidForGoalAtIndex(2));
        Assert.True(GoalsGame.Goals.IsGoalsDealInProgress());
        // The callback stands for leaving. It fails the test if it runs, since the deal of a goal
        // must be protected by a question, which is then cancelled.
        KDRUIManager.instance!.AskToLeaveGame(() => Assert.Fail("It was left without a question"));
        game.Wait(1).Click("Cancel");
        Assert.False(game.Click("Goals button").Wait(1).IsShown("Next"));

        // The day changes while the goals screen is open. The screen has to swap its texts for the
        // new goals without being closed and opened again.
        game.Program.Clock.Now += TimeSpan.FromDays(1);
        game.Wait(15);
        Assert.False(game.IsShown(goal.GetGoalDisplayDescription()));
        Assert.All(GoalsGame.Goals.GetActiveGoals(), one => Assert.True(game.IsShown(one.GetGoalDisplayDescription())));
        Assert.False(game.Click(GoalsButton).IsShown("About goals"));
        Assert.NoErrors(game.Errors);
    }

    /// <summary>The first win reaches all three goals, and a level before and after them.</summary>
    private static GoalsGame WithTheLongestShow(bool isQuick = false)
    {
        KDRGoal[] goals = WinGoals(each: 1, wins: 1);
        foreach (KDRGoal goal in goals) goal.xpAwarded = 100;
        var game = new GoalsGame(goals, settings: new() { ["quick_victory"] = $"{isQuick}" });
        // With 200 at index 2 the 250 of the win reach level 2 before the goals are shown. Goals
        // and bonus add 600, which carries the total of 850 past the next step, so a second popup
        // follows them.
        Player.levelData.levelData = [0, 0, 200, 300];
        return game;
    }
}
