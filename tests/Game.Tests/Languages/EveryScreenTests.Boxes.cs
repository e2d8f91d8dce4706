/*
 * Opens one message box after another and hands each to the Proofreader under a name of its own.
 * TourBoxes goes through play, notices and goals in turn, and all three work on the reader's one
 * running game, so a deal made in one part is still there in the next. Boxes without a public way
 * in are opened through Call, which finds the hidden method by its name at run time; renaming such
 * a method therefore breaks the tour only when it runs.
 */
using System.Reflection;
using Game.Competition;
using Game.Customize;
using Game.Goals;
using Game.Screens;
using Game.Services;
using static Game.Customize.KDRCustomizePickerController;

namespace Game.Tests.Languages;

// Message boxes that wait for a rare moment. Their features' tests check when they come; here they are only opened.
public partial class EveryScreenTests
{
    private static void TourBoxes(Proofreader reader)
    {
        TourBoxesOfPlay(reader);
        TourNotices(reader);
        TourBoxesOfGoals(reader);
    }

    private static void TourBoxesOfPlay(Proofreader reader)
    {
        SpiderGameLogic logic = reader.Logic;
        // A fixed seed gives the same deal each time. Several visits below pass on logic.currDeal,
        // so the cards must be dealt first.
        logic.DealNewRandomGameWithSeed(8);
        reader.Wait(3);
        reader.Visit("another deal", () => reader.UI.ShowDealForfeitPopup(null, goalsRedeal: false));
        reader.Visit("two suits", () => Call(logic, "ShowTwoSuitPopup"));
        reader.Visit("two suits again", () => Call(logic, "ShowTwoSuitFollowupPopup"));
        reader.Visit("two suits answered", () => Call(logic, "ShowTwoSuitDonePopup"));
        reader.Visit("dealing rule", () => Call(reader.Manager, "ShowDealingRuleWarning", true));
        reader.Visit("completing", () => Call(logic, "OnAutoCompleteReady"));
        // One call of the check needn't open the box, so it is repeated until a view is displayed.
        reader.Visit("holding undo", () => reader.WaitUntil(() =>
        {
            Call(logic, "CheckHoldUndoMessage");
            return reader.UI.IsViewDisplayed();
        }));
        reader.Visit("clicking moves", () =>
        {
            var prompt = new KDRTapMovePrompt(reader.Manager.gameSettings);
            prompt.StartTrackingIfNeeded();
            // Four deals are reported to the prompt before it is asked to appear, because it goes
            // by the games it has tracked.
            for (int deal = 0; deal < 4; deal++) prompt.TrackGameDealt();
            prompt.AttemptToShow();
        });
        reader.Visit("solution shown", () => Call(logic, "ShowEndOfReplay", true));
        reader.Visit("solution broken", () => Call(logic, "ShowEndOfReplay", false));
        reader.Visit("no solution", () => reader.UI.OnSMHTWButtonPressed(new KDRLeaderboardController(), logic.currDeal!));
        reader.Visit("coming days", () => Call(logic, "OfferFutureDays", logic.currDeal));
        reader.Visit("tenth win", () => Call(logic, "AskForReminders", KDRNotificationManager.instance));
        reader.Visit("opponent has left", () => new MatchReplayer(seconds: 90).DisplayDisconnectedMessage(null));
    }

    private static void TourBoxesOfGoals(Proofreader reader)
    {
        KDRGoalsManager goals = KDRGoalsManager.instance!;
        goals.OnGoalsTutorialWasShown();
        reader.Visit("skipping a goal", () => SkipFirstGoal(KDRGoal.GoalState.InProgress), TextsOf<LocKey.KDR>("GOAL_SKIP_MESSAGE_UNLIMITED"));
        // One goal is really skipped between the two visits, so that the second asks about
        // skipping in a different situation from the first.
        goals.SkipGoalAtIndex(1);
        reader.Visit("skipping progress", () => SkipFirstGoal(KDRGoal.GoalState.Achieved), TextsOf<LocKey.KDR>("GOAL_SKIP_IN_PROGRESS_MESSAGE"));
        reader.Visit("earned back", new KDRCardBackReward("RubyWeb", 20, "img_messagebox_new_features",
            new(LocKey.KDR.CARD_BACK_REWARD_HEADER), new(LocKey.KDR.CARD_BACK_REWARD_TEXT)).ShowCardBackRewardMessagebox);

        var experience = new KDRProgressionEvent();
        experience.DoFirstUpdate();
        // Takes the day before the start, the start itself and the day after. The same event
        // object is moved from one status to the next, and the status becomes part of the visit's
        // name.
        for (int day = -1; day <= 1; day++)
        {
            experience.SetCurrentEventStatus(Proofreader.ExperienceEventStart.AddDays(day));
            reader.Visit($"more experience {experience.currentEventStatus}", () => experience.AttemptToShowEventMessage());
        }

        // The state is changed after the screen has opened and just before its button handler
        // runs, so the handler meets the state wanted for the box. Index 0 is the same goal in
        // both calls.
        void SkipFirstGoal(KDRGoal.GoalState state)
        {
            reader.UI.ShowGoalsUI();
            Node screen = reader.AwaitScreen()!;
            goals.GetActiveGoalAtIndex(0)!.currentGoalState = state;
            Call(screen, "HandleSkipButtonClicked", 0);
        }
    }

    private static void TourNotices(Proofreader reader)
    {
        SpiderUIManager ui = reader.UI;
        reader.Visit("update", () => Call(new KDRUpdateAppPrompt(), "Show"));
        reader.Visit("new terms", () => Call(new KDRTermsOfServiceUpdatePrompt(), "Show", "2"));
        reader.Visit("no help", () => Call(reader.Manager, "ShowHelpDeskInactiveWarning"));
        reader.Visit("failed request", () => Call(KDRUserDataRightsManager.instance!, "ShowProcessError"));
        reader.Visit("offline", () => ui.ShowNetworkNotAvailableMessageBox(null));
        reader.Visit("programs are ended", () => ui.ShowDisableDontKeepActivitiesPrompt(null));
        reader.Visit("refused nickname", () => KDRNicknameConfig.AttemptToSetNickname(""), TextsOf<LocKey.KDR>(
            "NO_TEXT_INVALID_ENTRY_MESSAGE", "SELECT_ANOTHER_NICKNAME_MESSAGE", "DUPLICATE_NICKNAME_MESSAGE", "SERVER_ERROR_MESSAGE", "NO_INTERNET_ERROR_MESSAGE"));
        reader.Visit("failed download", () =>
        {
            ui.ShowThemesPickerMenu(CustomizationPage.BasicCustomization, CustomizationType.Backgrounds);
            Call(new KDRDynamicContentBackgroundDefinition(imageCache: null!) { UniqueId = 0, name = "" }, "HandleFailure"); // it reads no picture
        }, TextsOf<LocKey.KDR>("CUSTOMIZATION_DOWNLOAD_FAILED_BODY"));
        // Starts from today's challenge, so that stepping 30 days on from its leaderboard lands on
        // a day that is still to come.
        reader.Logic.DealDailyChallenge(Proofreader.Today.Date);
        reader.Wait(3).Visit("no other leaderboard", () =>
        {
            ui.OnWinningDealsLeaderboardButtonPressed();
            Call(reader.AwaitScreen()!, "Step", 30, LocKey.KDR.DAILY_CHALLENGE_LEADERBOARD_FUTURE_DAY);
        }, TextsOf<LocKey.KDR>("DAILY_CHALLENGE_LEADERBOARD_FUTURE_DAY", "DAILY_CHALLENGE_NO_PAST_MONTH"));
    }

    /// <summary>A method that isn't public, of the object's class or of one above it.</summary>
    private static void Call(object owner, string name, params object?[] arguments)
    {
        // Public methods are left out and so aren't found. Static ones are included, as Invoke
        // ignores the owner for them.
        const BindingFlags Hidden = BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;
        MethodInfo? method = null;
        // Reflection doesn't return a base class's private methods when asked on the derived type,
        // so each class is searched in turn. The nearest match wins, and the loop ends with null
        // above object.
        for (Type? type = owner.GetType(); method is null && type is not null; type = type.BaseType) method = type.GetMethod(name, Hidden);
        // Names the class and the missing method, where a null reference would say neither.
        Assert.True(method is not null, $"{owner.GetType().Name} has no {name}");
        // Arguments must match the parameters in number and type, optional ones included. An
        // exception from the method arrives wrapped in a TargetInvocationException.
        method.Invoke(owner, arguments);
    }
}
