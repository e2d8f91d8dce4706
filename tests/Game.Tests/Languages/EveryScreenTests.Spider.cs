/*
 * Tours the main Spider game, from the table and settings to goals, challenges and events.
 * TourSpider runs the tours one after another on a single Proofreader, so they share its deal,
 * clock and progress, and their order counts. Views go through Visit; the table, the hint banner,
 * the toast and the progression bar are read with Read after a wait. Where the game shows one text
 * out of several, TextsOf, WinAllLevels or a list of names supplies the others, and each is tried
 * in the same label.
 */
using Game.Competition;
using Game.Daily;
using Game.Events;
using Game.Goals;
using Game.LevelMap;
using Game.Screens;
using Game.Services;
using Game.UI;
using static Game.Customize.KDRCustomizePickerController;
using static Game.Customize.KDRCustomizePreviewController;

namespace Game.Tests.Languages;

public partial class EveryScreenTests
{
    /// <summary>
    /// The tours that move the clock come last: TourRareQuestions goes on by some hours and
    /// TourEndOfEvents passes the end of the journey, which TourEvents needs running.
    /// </summary>
    private static void TourSpider(Proofreader reader)
    {
        TourTable(reader);
        TourSettings(reader);
        TourThemes(reader);
        TourGoals(reader);
        TourChallenges(reader);
        TourEvents(reader);
        TourQuestions(reader);
        TourRareQuestions(reader);
        TourEndOfEvents(reader);
    }

    private static void TourTable(Proofreader reader)
    {
        SpiderUIManager ui = reader.UI;
        reader.Logic.DealNewRandomGameWithSeed(8);
        reader.Wait(3).Read("table", ui.uiRoot);
        reader.Visit("play menu", () => ui.ShowPlayMenu());
        reader.Visit("rules", () => ui.ShowTutorialView());
        reader.Visit("toolbar tip", () => ui.ShowVXToolbarFTUE().SetScreenDarkeningHeight(ui.GetCanvasSize().Y / 2));
        reader.Visit("calendar tip", () => ui.ShowHeaderFTUECalendarOverlayView(null));
        reader.Visit("leaderboard tip", () => ui.ShowHeaderFTUELeaderboardOverlayView(null));
        reader.Logic.hintManager.ShowUnrestrictedMovesMessage();
        // The hint is a banner and not a view, so it is read directly. The message shown must
        // equal one of these texts; the rest are then tried in its label.
        reader.Wait(0.6f).Read("hint", ui.hintBanner, TextsOf<LocKey.Game>("HINT_", "UNRESTRICTED_DEAL_ERROR"));
    }

    private static void TourSettings(Proofreader reader)
    {
        SpiderUIManager ui = reader.UI;
        reader.Visit("settings", ui.ShowSettingsMenu);
        reader.Visit("statistics", () => ui.ShowStatisticsMenu(animate: false));
        // Gets a fixed value and a setter that does nothing, so reading the menu changes no
        // setting.
        reader.Visit("winning deals", () => ui.ShowWinningDealsSettingMenu(() => 0.5f, _ => { }));
        reader.Visit("personal boards", ui.ShowLocalLeaderboardsSettings);
        reader.Visit("animations", () => ui.ShowAnimationCollectionMenu());
        reader.Visit("help", reader.Manager.ShowHelpDeskFromSettings);
        reader.Visit("legal", ui.ShowLegalSettings);
        reader.Visit("data rights", ui.ShowUserDataRightsSettings);
        reader.Visit("privacy policy", LegalPage.PrivacyPolicy.Open);
        reader.Visit("terms", LegalPage.TermsOfService.Open);
        reader.Visit("opting out", () => ui.ShowView(ui.CreateUserDataRightsCaliforniaRightsPopup()));
        // The articles come from the help's own list, so a new one is read without a new line
        // here. Long ones are scrolled through by Read.
        foreach (Faq.Article article in Faq.Sections.SelectMany(section => section.Articles))
            reader.Visit($"answer {article.Id}", () => new LocalHelpDeskClient().ShowFaqPage(article.Id, []));
    }

    private static void TourThemes(Proofreader reader)
    {
        SpiderUIManager ui = reader.UI;
        // One picker page with three contents; the type is part of the name, so that faults and
        // pictures can be told apart.
        foreach (CustomizationType type in (CustomizationType[])[CustomizationType.CardFace, CustomizationType.CardBack, CustomizationType.Backgrounds])
            reader.Visit($"themes {type}", () => ui.ShowThemesPickerMenu(CustomizationPage.BasicCustomization, type));
        reader.Visit("theme choice", () => ui.CreateAndShowThemeSelector());
        reader.Visit("theme preview", () => ui.ShowCustomizePreviewer(PreviewType.Background, 0, 0, 0));
        reader.Visit("dark mode preview", () => ui.AttemptToEnableDarkMode(null, null));
        reader.Visit("photo", () => ui.ShowCustomImageRepositioner());
        reader.Visit("new cards", () => ui.ShowNewCardFacePopup(reader.Logic.playCustomizationOptions.GetCardFaceForId(2)!, isFourColor: true));
    }

    private static void TourGoals(Proofreader reader)
    {
        SpiderUIManager ui = reader.UI;
        // Clears toasts left by the earlier tours, both waiting and on show, so that the goal's
        // toast needn't queue behind them.
        ui.toastManager.DequeueAllPendingToasts();
        ui.DismissCurrentToast(forceEarlyDismissal: true);
        // Only one toast is shown, so it gets the description with the most characters in the
        // current language, as the likeliest to be cut.
        string longest = KDRGoalsManager.instance!.goalLibrary.allGoals.Select(goal => goal.GetGoalDisplayDescription()).MaxBy(text => text.Length)!;
        ui.EnqueueToast(KDRToastManager.ToastType.GoalProgress, new KDRGoalProgressToastConfig(KDRLocalization.Get(LocKey.KDR.GOALS_PROGRESS_TOAST, longest), 1, null, 3));
        // A toast isn't a view that AwaitScreen would return, so it is looked for in the whole
        // tree, and then given a second to come in.
        reader.WaitUntil(() => reader.Program.Stage.Root.Find<KDRGoalProgressToastController>(withInactive: false) is not null);
        reader.Wait(1).Read("goal's toast", reader.Program.Stage.Root.Find<KDRGoalProgressToastController>(withInactive: false)!);
        reader.Visit("goals explained", () => ui.ShowGoalsTutorialPopup());
        // One goal's description must be on the screen; those of the whole library are then tried
        // in its label.
        reader.Visit("goals", () => ui.ShowGoalsUI(), KDRGoalsManager.instance!.goalLibrary.allGoals.Select(goal => goal.GetGoalDisplayDescription()));
        reader.Visit("level up", () => ui.ShowLevelUpDialog(12, null, () => { }));
        reader.Visit("form of titles", () => ui.ShowGenderPickerDialog(() => { }));
        // The bar must be up before its displayed element is taken in the next line.
        ui.ShowProgressionUI(withInteraction: true);
        KDRProgressionElements bar = ui.progressionBarController!.currentlyDisplayedElement;
        reader.Wait(0.6f);
        bar.ShowTitlesView(withAnimation: false);
        reader.Wait(0.4f).Read("titles", bar);
        bar.HideTitlesView(withAnimation: false);
        // The titles are hidden first, so that the bar is read in its other state. The player's
        // title may come from either set of keys, hence both lists.
        reader.Wait(0.4f).Read("experience", bar, [.. TextsOf<LocKey.KDR>("TITLE_"), .. TextsOf<LocKey.Game>("TITLE_")]);
        // The bar was put up outside Visit, so it is taken down by hand before the next tour.
        ui.HideProgressionUI();
    }

    private static void TourChallenges(Proofreader reader)
    {
        SpiderUIManager ui = reader.UI;
        KDRDailyChallengesManager challenges = KDRDailyChallengesManager.instance!;
        challenges.hasViewedDailyChallengeMenu = true;
        // Enters yesterday as solved in time, before the calendar and the trophies are opened, so
        // that they have a result to show.
        challenges.archives.SetDataForDay(Proofreader.Today.AddDays(-1), KDRDailyChallengeStatus.CompletedOnTime, 900, 300, 100);
        reader.Visit("calendar", () => ui.ShowDailyChallengesUI());
        reader.Visit("challenges explained", () => ui.ShowDailyChallengeFTUE(openToLastPage: false));
        reader.Visit("trophies", () => ui.ShowTrophyRoom(challenges.archives));
        reader.Visit("late crown", challenges.ShowNonJeweledCrownPrompt);
        reader.Visit("imperfect crown", challenges.ShowNonPerfectCrownPrompt);
        reader.Visit("reminder question", challenges.notificationPrompt.Show);
        reader.Visit("reminder", challenges.inGameReminder.Show);
        reader.Visit("challenge invitation", new KDRDailyChallengesIntroPrompter().ShowDailyChallengeIntroPrompt);
        reader.Visit("month ends", new KDRDailyChallengeMonthExpirationNotification().Show);
        reader.Visit("personal board", () => ui.ShowLocalLeaderboard(0, ["1", "2", "3"]));
        reader.Visit("nickname", () => KDRNicknameConfig.Show());
        // Dealt before the last two visits, so that the leaderboard and the stuck prompt are
        // opened with a challenge on the table.
        reader.Logic.DealDailyChallenge(Proofreader.Today.Date);
        reader.Wait(3).Read("challenge table", ui.uiRoot);
        reader.Visit("leaderboard", () => ui.OnWinningDealsLeaderboardButtonPressed());
        reader.Visit("stuck", () => challenges.stuckPrompt.Show(KDRDailyChallengeStuckPrompt.Trigger.Hint));
    }

    private static void TourEvents(Proofreader reader)
    {
        KDREventsHubManager hub = KDREventsHubManager.instance!;
        KDRHolidayEventsManager holidays = KDRHolidayEventsManager.instance!;
        SpiderTravelEventsManager journeys = SpiderTravelEventsManager.gameInstance!;
        // Holds the names of holidays and journeys together, in the current language. Which event
        // runs depends on the date, so a screen that shows one name is checked with the others
        // too. A visit that is given this list fails if none of the names stands on the screen as
        // a label's whole text.
        string[] names = [.. holidays.GetEventDefinitions().Concat(journeys.GetEventDefinitions()).Select(known => known.GetEventName().Get())];
        reader.Visit("new features", reader.UI.ShowNewFeaturesPopup);
        reader.Visit("new journey", () => journeys.AttemptToShowNewEventPrompt(), names);
        reader.Visit("new holiday", () => holidays.AttemptToShowNewEventPrompt());
        reader.Visit("events", () => hub.ShowEventsHub(showInstantly: true), names);
        reader.Visit("badges", () => hub.ShowEventsRewardCollection());
        reader.Visit("holiday map", () => holidays.ShowSagaMap(shouldUnlockNextLevel: false), names);
        reader.Visit("veteran's map", () =>
        {
            holidays.ShowSagaMap(shouldUnlockNextLevel: false);
            // The map has to stand before its progression element can be found, so the action
            // waits for it itself. Init then swaps in the Veteran, whose title must be among the
            // choices below.
            reader.AwaitScreen()!.Find<KDRSagaMapProgressionElement>(withInactive: false)!.Init(new Veteran());
        }, [.. TextsOf<LocKey.KDR>("TITLE_"), .. TextsOf<LocKey.Game>("TITLE_")]);
        reader.Visit("journey map", () => journeys.ShowSagaMap(shouldUnlockNextLevel: false));
        reader.Visit("blocked level", () => holidays.ShowEventSagaMapBlockerPopup(10));
        holidays.DealNextEventGame();
        // Dealing takes some frames; the play menu and the failure prompts are read only once the
        // cards can be touched.
        reader.WaitUntil(reader.Logic.CanCardsBeTouchedRightNow);
        reader.Visit("level's play menu", () => reader.UI.ShowPlayMenu());
        reader.Visit("level failed", holidays.levels.ShowEventFailedPopup);
        reader.Visit("level out of reach", () => reader.UI.ShowMessageBox(holidays.levels.ShowEventSoftFailPopup("")));
        // WinAllLevels is lazy: Read first checks the table as it is, and only then runs through
        // the levels while collecting the choices. The objective on the table must be one of them.
        // Afterwards the levels are won, which the badges in the next visit rely on.
        reader.Wait(1).Read("level table", reader.UI.uiRoot, WinAllLevels(holidays.levels));
        reader.Visit("earned badges", () => hub.ShowEventsRewardCollection(), names);
    }

    /// <summary>Gives their objectives.</summary>
    private static IEnumerable<string> WinAllLevels(ObjectiveFlow levels)
    {
        // Goes through the levels without playing cards: each pass deals, takes the objective's
        // text and completes the deal. Completion comes after the yield, so the last level is won
        // only if the caller reads to the end. The loop ends because completed deals use up the
        // levels.
        while (levels.HasLevelsLeft)
        {
            levels.OnEventGameDealt();
            levels.AssignNextDealObjective();
            yield return levels.GetDealObjectiveText();
            levels.OnDealComplete();
        }
    }

    private static void TourQuestions(Proofreader reader)
    {
        SpiderUIManager ui = reader.UI;
        // Replaces the event level that TourEvents left on the table with an ordinary deal, which
        // the questions below refer to.
        reader.Logic.DealNewRandomGameWithSeed(8);
        reader.Wait(3);
        reader.Visit("forfeit", () => ui.ShowDealForfeitPopup(null, goalsRedeal: true));
        reader.Visit("out of moves", () => reader.Logic.ShowOutOfMovesMessageWithGameOverYesAction(null));
        reader.Visit("no network", () => ui.ShowDailyChallengeNetworkNotAvailableMessageBox(null, null));
        reader.Visit("privacy notice", () => new KDRPrivacyPolicy().ShowPrivacyPolicyMessageBox(null));
        reader.Visit("rating", reader.Manager.appRater.ShowMessageBox);
        reader.Visit("new animation", () => ui.ShowWinAnimationCollectionPopup("KDR_WA_Fans"));
        reader.Visit("animations announced", ui.ShowWinningAnimationCollectionNewFeaturePrompt);
        reader.Visit("animations skipped", ui.ShowDisableSkipWinningAnimationsPrompt);
    }

    private static void TourEndOfEvents(Proofreader reader)
    {
        SpiderTravelEventsManager journeys = SpiderTravelEventsManager.gameInstance!;
        journeys.DealNextEventGame();
        reader.WaitUntil(reader.Logic.CanCardsBeTouchedRightNow);
        reader.Wait(1).Read("journey table", reader.UI.uiRoot);
        // Leaves one hour of the journey. With 30 hours remaining the clock moves 29 on, and the
        // two hours added below then put it one hour past the end.
        reader.Program.Clock.Now += journeys.activeEvent!.GetTimeRemainingInEvent() - TimeSpan.FromHours(1);
        reader.Wait(1.2f).Visit("journey ends", () => journeys.AttemptToShowEventEndingSoonPrompt());
        // The action opens nothing itself: it only moves the clock and runs frames. The screen has
        // to come up by itself, or Visit notes that it doesn't open.
        reader.Visit("journey has ended", () =>
        {
            reader.Program.Clock.Now += TimeSpan.FromHours(2);
            reader.Wait(1.2f);
        });
    }

    /// <summary>
    /// Gives the texts of the keys whose names start with one of the beginnings, looked up when the
    /// result is enumerated and so in the language set then. TKey must be LocKey.Game or
    /// LocKey.KDR; the cast through object throws for another enum.
    /// </summary>
    private static IEnumerable<string> TextsOf<TKey>(params string[] beginnings) where TKey : struct, Enum => Enum.GetValues<TKey>()
        .Where(key => beginnings.Any(key.ToString().StartsWith))
        .Select(key => key is LocKey.Game own ? KDRLocalization.Get(own) : KDRLocalization.Get((LocKey.KDR)(object)key));
}
