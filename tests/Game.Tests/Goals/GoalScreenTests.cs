/*
 * Tests what the player sees of goals: the toast of new ones and its badge, the goals screen with
 * its skip and play buttons, the show after a win, and the experience bar. Most tests build a
 * GoalsGame from a small library of their own, so that they know which goal lies in which slot,
 * and then click by name and let frames run. The toast tests use a ToastGame variant instead,
 * started by StartAtRest so that no earlier toast or badge is left.
 */
using Engine.Widgets;
using Game.Goals;
using Game.Screens;
using Game.Tests.Online;
using Game.Tests.Spider;
using Game.UI;
using static Game.Goals.KDRGoal;
using static Game.Tests.Goals.GoalMaking;
using static Game.Tests.Goals.GoalsGame;

namespace Game.Tests.Goals;

public class GoalScreenTests
{
    private const string NewGoalsToast = "Your new goals are here";

    private static KDRUIManager UI => KDRUIManager.instance!;

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, false)]
    [InlineData(true, true)]
    public void The_toast_of_new_goals_leaves_a_badge_on_their_button_unless_a_screen_comes_between(bool isButtonInHeader, bool opensMenu)
    {
        using OnlineGame game = StartAtRest(new ToastGame(isAnimated: true, isButtonInHeader));
        GoalsGame.Goals.RefreshGoalsIfNeeded(force: true);
        // The toast must be up before the menu is opened, or the case with the menu would prove
        // nothing.
        Assert.NotNull(game.Program.Play(2.5f).FindShown(NewGoalsToast));
        if (opensMenu) UI.ShowPlayMenu();
        game.Program.Play(5);

        // The badge sits on the settings button when the goals are reached through the header, and
        // on the toolbar's own goals button otherwise.
        Element button = isButtonInHeader ? UI.inGameHeader.GetSettingsButton() : UI.toolBar.currentlyDisplayedElement.GetToolbarButton(KDRToolbarButtons.Goals)!;
        List<KDRBadge> badges = [];
        button.FindAll(badges);
        Assert.Equal(!opensMenu, badges.Exists(badge => badge.Active));
        Assert.NoErrors(game.Errors);
    }

    [Fact]
    public void A_plain_toast_of_new_goals_opens_them()
    {
        using OnlineGame game = StartAtRest(new ToastGame(isAnimated: false, isButtonInHeader: true));
        GoalsGame.Goals.RefreshGoalsIfNeeded(force: true);
        game.Program.Play(2.5f).Click(NewGoalsToast).Play(1);
        Assert.True(UI.IsShowingUI<KDRGoalsController>());
    }

    [Fact]
    public void On_the_first_visit_the_goals_come_after_their_explanation_and_do_not_flash_up_before()
    {
        using GoalsGame game = new GoalsGame(WinGoals(each: 1, wins: 9)).PlayKnownGame(moves: 2);
        game.Program.Click("Goals button");
        for (int frame = 0; frame < 60; frame++)
        {
            // The screen may exist under the explanation but has to stay nearly invisible in every
            // one of the 60 frames. A check at the end alone would miss a short flash.
            Assert.InRange(UI.goalController!.Opacity, 0, 0.2f);
            if (frame == 30) game.Program.Click("Next"); // it answers at once: the player has asked for it
            else game.Program.RunFrame();
        }
        game.Click("Next").Click("Let's Go").Wait(1);
        Assert.Equal((1, true), (UI.goalController!.Opacity, UI.goalController.currentlyDisplayedElement.AreButtonsInteractable));
    }

    [Fact]
    public void After_the_first_skip_only_a_goal_with_progress_is_asked_about()
    {
        // The two moves played give this easy goal a progress of 2. It is the only one in its
        // difficulty, so it is sure to lie in the first slot.
        KDRGoal moves = Goal(101, new KDRGoalStatMoves { backingLogicalOp = AtLeast(99), useStatProgress = true });
        KDRGoal[] soonAfterDealing = [.. Enumerable.Range(201, 4).Select(id =>
            Goal(id, new SpiderGoalStatRunWithinMovesOfStockpile { backingLogicalOp = AtMost(15), ignoreMaxValue = true }))];
        using GoalsGame game = Open(new GoalsGame([moves, .. soonAfterDealing, .. WinGoals(each: 4, wins: 9).Skip(8)]).PlayKnownGame(moves: 2));
        // The first skip asks and needs a Yes. The second counts without a question, which the
        // total of 2 shows.
        game.Click("Skip goal 3").Click("Yes").Click("Skip goal 2");
        Assert.Equal(2, GoalsGame.Goals.numTotalGoalsSkipped);

        Assert.True(game.Click("Skip goal 1").IsShown("You have already started"));
        game.Click("Cancel");
        // Cancel must change neither the number of skips nor the goal in the slot, which still has
        // its two moves.
        Assert.Equal((2, 2), (GoalsGame.Goals.numTotalGoalsSkipped, GoalsGame.Goals.GetActiveGoalAtIndex(0)!.GetProgressCurValue()));
        game.Click("Skip goal 1").Click("Exchange");
        Assert.Equal(3, GoalsGame.Goals.numTotalGoalsSkipped);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_game_in_play_ends_for_a_goal_only_with_the_players_consent(bool hasOwnQuestion)
    {
        using GoalsGame game = Open(new GoalsGame(WinGoals(each: 1, wins: 9)).PlayKnownGame(moves: 2));
        Action? deal = null;
        // The screen hands the deal over as an action and leaves it to this delegate whether and
        // when to run it.
        if (hasOwnQuestion) UI.goalController!.delCreateCustomForfeitDialog = action => deal = action;
        game.Click("Play goal 1");
        // Until the player agrees the old game stands with its two moves, and the built-in
        // question appears only when no other was set.
        Assert.Equal((2, !hasOwnQuestion), (game.Logic.playerLogicState.movesMade, game.IsShown("New Deal")));

        if (hasOwnQuestion) deal!();
        else game.Click("New Deal");
        // No moves made shows that a new game was dealt, and the entry point that it was dealt for
        // the goal.
        Assert.Equal((0, DealEntryPoint.Goal), (game.Wait(3).Logic.playerLogicState.movesMade, game.Logic.currDeal!.dealEntryPoint));
        Assert.False(UI.IsViewDisplayed());
    }

    [Fact]
    public void Goals_that_are_renewed_while_the_screen_comes_in_are_turned_over_before_it_can_be_left()
    {
        using GoalsGame game = Open(new GoalsGame(WinGoals(each: 2, wins: 9))).Wait(3).Click("Done").Wait(1);
        UI.ShowGoalsUI();
        // Comes right after the screen was opened, so the views were filled with the old goals and
        // have to change while the entrance is still running.
        GoalsGame.Goals.RefreshGoalsIfNeeded(force: true);
        KDRGoalsElements screen = UI.goalController!.currentlyDisplayedElement;
        // Stops as soon as the buttons answer, because the new goals must be in the views by that
        // moment. The bound of 300 frames keeps a screen that never answers from hanging the test.
        for (int frame = 0; frame < 300 && !screen.AreButtonsInteractable; frame++) game.Program.RunFrame();

        Assert.Equal(GoalsGame.Goals.GetActiveGoals(), screen.goalViews.Select(view => view.model));
        Assert.NoErrors(game.Click("Done").Wait(2).Errors);
    }

    [Fact]
    public void Goals_that_come_at_midnight_under_the_open_screen_know_the_game_in_play()
    {
        // Two goals of each difficulty, so that each slot has another goal to change to at
        // midnight.
        KDRGoal[] library = [.. WinGoals(each: 2, wins: 9).Select(goal => Goal(goal.goalID, new KDRGoalStatMoves { backingLogicalOp = AtLeast(99), useStatProgress = true }))];
        using GoalsGame game = Open(new GoalsGame(library, daysLater: 2).PlayKnownGame(moves: 2)); // no event ends in that night
        KDRGoal?[] yesterdays = ShownGoals();
        game.Program.Clock.Now += TimeSpan.FromDays(1);
        game.Wait(5);
        Assert.Empty(yesterdays.Intersect(ShownGoals()));
        // No move is made after midnight, so a progress of 2 can only come from judging the new
        // goals against the game in play.
        Assert.All(ShownGoals(), goal => Assert.Equal(2, goal!.GetProgressCurValue()));

        static KDRGoal?[] ShownGoals() => [.. UI.goalController!.currentlyDisplayedElement.goalViews.Select(view => view.model)];
    }

    [Fact]
    public void The_extra_goal_is_celebrated_with_its_own_bonus_and_fills_no_cell_also_when_the_window_changes()
    {
        KDRGoal[] library = WinGoals(each: 1, wins: 9);
        // Goal makes each one fit for the extra slot. Taking that away leaves only goal 102 for
        // it.
        foreach (KDRGoal goal in library) goal.canBeExtraGoal = false;
        KDRGoal extra = Goal(102, new KDRGoalStatWinCount());
        (extra.xpAwarded, extra.extraXpBonus) = (30, 7);
        // One goal in each starter list fills the three ordinary slots, since the library itself
        // holds nothing but the extra goal.
        KDRGoal[][] starters = [.. library.Select(goal => new[] { goal })];
        using var game = new GoalsGame([extra], hasExtraGoal: true, starters: new(starters[0], starters[1], starters[2]));
        Player.levelData.levelData = [0, 0, 200]; // the show waits at a new level before it comes to the goals
        game.PlayKnownGame().Wait(30).Program.Click("Great");
        // The window changes while the show is still running, so the screen has to be laid out
        // again without losing its place.
        game.Wait(1).Program.Resize(700, 1000);
        game.Wait(8);

        Assert.True(game.IsShown("Extra goal") && game.IsShown("37") && game.IsShown("Play goal 1"));
        Assert.Equal(GoalState.AwardedAndSeen, GoalsGame.Goals.GetActiveGoalAtIndex(KDRGoalsManager.EXTRA_GOAL_INDEX)!.currentGoalState);
        // The 37 is the goal's 30 and its own bonus of 7, on top of the 250 from the rest of the
        // win. The bonus for a full set isn't counted.
        Assert.Equal((250 + 37ul, 0), (Player.GetTotalPlayerExp(), GoalsGame.Goals.numTimesBonusEarned));
        Assert.Null(Player.PeekProgressionDeltaQueue());
        Assert.False(game.Click("Done").Logic.IsDoingWinningSequence());
    }

    [Fact]
    public void The_bar_can_lie_lower_without_its_ground_and_offer_no_choice_of_form()
    {
        using var game = new GoalsGame();
        UI.ShowProgressionUI(withInteraction: true);
        KDRProgressionController bar = UI.progressionBarController!;
        Element strip = game.Wait(1).Program.FindShown("Experience bar")!;
        bar.currentlyDisplayedElement.SetHeaderOffset(200, useTopSafeArea: false);
        bar.currentlyDisplayedElement.SetProgressionBarBackground(useDefault: false);
        bar.SetGenderSelectionAvailable(false);
        // An offset of 200 downwards is -200 here, as Y grows upwards.
        Assert.Equal((-200, false), (strip.AnchoredPosition.Y, strip.Children.OfType<Box>().Single().Active));

        game.Wait(1).Click("Experience bar");
        Assert.True(game.IsShown($"Level {Player.titles.GetAllTitles()[1].levelEarned}"));
        Assert.False(game.IsShown(KDRLocalization.Get(LocKey.KDR.PROGRESSION_FEMALE)));
    }

    private static GoalsGame Open(GoalsGame game)
    {
        // Marks the explanation as seen. Otherwise the click would bring that up first and the
        // goals only after it.
        GoalsGame.Goals.OnGoalsTutorialWasShown();
        return game.Click("Goals button").Wait(1);
    }

    /// <summary>On the table, with the first day's toast gone and its badge taken off.</summary>
    private static OnlineGame StartAtRest(GameVariant variant)
    {
        var game = new OnlineGame(variant: variant);
        game.Manager.KnowTheGame();
        game.Manager.gameLogic.DealNewRandomGameWithSeed(KnownGame.Seed);
        // Fifteen seconds of game time, enough for the first toast to leave. The badge it leaves
        // behind is then taken off by hand.
        for (int frame = 0; frame < 150; frame++) game.Program.RunFrame(0.1f);
        UI.BadgeGoalsButton(false);
        return game;
    }

    private sealed class ToastGame(bool isAnimated, bool isButtonInHeader) : GameVariant
    {
        public override SpiderUIManager CreateUIManager() => new ToastUI(isAnimated, isButtonInHeader);
    }

    private sealed class ToastUI(bool isAnimated, bool isButtonInHeader) : SpiderUIManager
    {
        public override bool isNewGoalsToastAnimated => isAnimated;

        protected override bool isGoalButtonInHeader => isButtonInHeader;
    }
}
