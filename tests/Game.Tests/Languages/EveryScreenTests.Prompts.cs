/*
 * Tours the prompts that hang on dates, errors, consent or a finished game, mostly by calling the
 * methods that raise them instead of bringing about their conditions. ReadWin wins the current
 * deal and steps through what follows until the results appear; the puzzle and community tours use
 * it too. Answer opens a screen and clicks a button on it, so that Visit reads whatever the click
 * brings up.
 */
using Engine.Widgets;
using Game.Customize;
using Game.Daily;
using Game.Goals;
using Game.Screens;
using Game.Services;
using Game.UI;

namespace Game.Tests.Languages;

public partial class EveryScreenTests
{
    private static void TourRareQuestions(Proofreader reader)
    {
        SpiderUIManager ui = reader.UI;
        // Has its own specifications and is handed a date, so the season's box doesn't depend on
        // the game's clock. That date must lie within one of the theme events.
        var seasons = new KDRThemeEvents { themeEventSpecs = KDRThemeEventSpecifications.Shipped };
        reader.Visit("season", () => seasons.ShowThemeEventMessageboxForEventPeriod(seasons.GetThemeEventForDate(new(2024, 3, 20))!, null));
        reader.Visit("season's reminder", seasons.ShowCustomizationReminderMessagebox);
        reader.Visit("theme is gone", () => ui.ShowCustomizationOptionsReset(KDRCustomizePickerController.CustomizationType.CardBack));
        reader.Visit("unreadable photo", () => ui.OnImagePickerFailed(""));
        reader.Visit("forbidden photo", ui.OnImagePickerPermissionsFailed);
        reader.Visit("photo as table", () => ui.ShowCustomBackgroundImagePreview(new(default, new Texture(4, 3)), null));
        reader.Visit("other nickname", () => ui.ShowNicknameUpdate());
        reader.Visit("deal by number", () => ui.ShowView(ui.InstantiateMultiLayoutUI(() => new KDRNumberedDealSelectorController())));
        reader.Visit("other suits", () => reader.Manager.SetNumSuitsOption(4, userInitiated: true));
        // Back to one suit for the steps that follow; it isn't marked as the user's doing and no
        // screen is awaited.
        reader.Manager.SetNumSuitsOption(1, userInitiated: false);
        // Visit reads the box that the reset button opens. Its warning must equal one of the
        // RESET_WARNING texts; the others are then put into the same label and checked there.
        reader.Visit("reset", () => Answer(reader, () => ui.ShowStatisticsMenu(animate: false), LocKey.KDR.RESET), TextsOf<LocKey.KDR>("RESET_WARNING"));
        reader.Visit("goal reminder", () => new KDRDailyGoalsNotificationPrompt().AttemptToShow(null));
        // The status is part of the name, which tells the faults apart and keeps the saved
        // pictures from overwriting each other.
        foreach (int status in (int[])[0, 1, 2])
            reader.Visit($"more months {status}", () => KDRDailyChallengesManager.instance!.dailyChallengeCampaign.DebugForceShowCampaignMessage(status));
        reader.Visit("survey", reader.Manager.surveyPrompter.DebugForceShowSurveyPrompt);
        reader.Visit("more games", KDRGameManagerBase.ShowMoreGamesPopup);
        reader.Visit("tracking", new KDRUserTrackingPopup().ShowPrePopup);
        reader.Visit("network error", () => ui.ShowGenericNetworkErrorMessageBox(null));
        reader.Visit("no ad", () => KDRAdManager.ShowAdNotAvailableMessage());
        reader.Visit("skipped ad", () => KDRAdManager.ShowNoSkippingAdMessage());
        reader.Visit("light mode", () => new KDRDisableDarkModePrompt().AttemptShowDisableDarkModeMessageBox(true, true, true));
        // The Proofreader starts at ten in the morning, so this moves the clock to about nine in
        // the evening. TourEndOfEvents still works afterwards, as it reckons its own jump from the
        // time that the journey has left.
        reader.Program.Clock.Now += TimeSpan.FromHours(11);
        reader.Visit("dark mode", () => new KDRDarkModePrompt().AttemptToShowDarkModeMessageBox(true, true));
    }

    /// <summary>
    /// Wins an ordinary deal, the challenge of the day and another ordinary deal in one game, so
    /// progress made by one win carries over to the next. ReadWin uses up its deal, hence the new
    /// one before each call.
    /// </summary>
    private static void TourWinsAndPrivacy(Proofreader reader)
    {
        SpiderUIManager ui = reader.UI;
        reader.Logic.DealNewRandomGameWithSeed(8);
        ReadWin(reader, "win");
        // Shows the results directly with made-up figures: score and time are new records and the
        // moves are not, so both forms are on one screen.
        reader.Visit("records", () => reader.Logic.ShowCongrats(new(false, 1234, 754, 123, 4, 5, newBestScore: true, newBestTime: true, newBestMoves: false)));
        reader.Logic.DealDailyChallenge(Proofreader.Today.Date);
        ReadWin(reader, "challenge");
        reader.Logic.DealNewRandomGameWithSeed(9);
        ReadWin(reader, "third win");
        TourPrivacy(reader);
    }

    /// <summary>All that follows the last move: banner, experience, crown, results and the questions before and after them.</summary>
    private static void ReadWin(Proofreader reader, string name)
    {
        SpiderUIManager ui = reader.UI;
        reader.WinAtOnce();
        // At most nineteen rounds, so a screen that won't go away ends in a fault and not in an
        // endless loop.
        for (int step = 1; step < 20; step++)
        {
            // Reads the banners that fly by until some view is displayed; if none comes within 60
            // seconds, the test fails there.
            reader.WatchShows($"{name} show {step}", () => ui.IsViewDisplayed());
            // The view may be gone again once the wait is over; the round then counts, and the
            // next one watches anew.
            if (reader.AwaitScreen() is not { } screen) continue;
            // The button may not be active yet when the puzzle stands, and the press below needs
            // one.
            if (screen is KDRPuzzleViewController) reader.WaitUntil(() => screen.Find<KDRTMPButton>(withInactive: false) is not null);
            reader.Read($"{name} {step}", screen);
            if (screen is KDRResultsController) return;
            // These screens are left through their first active button, whose handler is called
            // directly; the rest close with Escape.
            if (screen is KDRLevelUpController or KDRGenderPickerController or KDRMessageBoxController or KDRPuzzleViewController)
                screen.Find<KDRTMPButton>(withInactive: false)!.Clicked!();
            else reader.Program.Press(Key.Escape);
            reader.Wait(0.6f);
        }
        // Reached only when the rounds run out, since the results return from inside the loop.
        reader.Faults.Add($"{name} has no results; on top is {ui.GetTopmostUI()}");
    }

    private static void TourPrivacy(Proofreader reader)
    {
        KDRUserDataRightsManager rights = KDRUserDataRightsManager.instance!;
        Action nothing = () => { };
        foreach (ConsentPopup popup in (ConsentPopup[])
        [
            new KDRUserDataRightsGDPRConsentPopup(nothing, nothing), new KDRUserDataRightsConsentRevokedPopup(nothing),
            new KDRUserDataRightsOptOutPopup(nothing, nothing), new KDRUserDataRightsCCPAConsentPopup(nothing, nothing),
        ])
        {
            // Put on the overlay canvas by hand and not through ShowView, so Visit isn't used
            // here. Each popup is destroyed before the next is added, or their texts would be on
            // the canvas together.
            reader.UI.overlayCanvas.Add(popup);
            reader.Wait(0.2f).Read(popup.GetType().Name, popup);
            popup.DestroyNow();
        }
        reader.Visit("opted out", rights.OnCaliforniaRightsSettingChanged);
        reader.Visit("deletion", rights.StartDeleteMyDataFlow);
        // The flow is visited twice: above for its first screen, here for the one behind the
        // continue button.
        reader.Visit("deletion's word", () => Answer(reader, rights.StartDeleteMyDataFlow, LocKey.KDR.GDPR_RTBF_CONTINUE));
        reader.Visit("revocation", rights.StartRevocationFlow);
        reader.Visit("revocation's word", () => Answer(reader, rights.StartRevocationFlow, LocKey.KDR.GDPR_RTBF_CONTINUE));
        reader.Visit("export's word", rights.StartPortabilityRequestFlow);
        // The status is set to the ready text, which is among the choices, so Visit finds its
        // label and tries the other statuses in it. A text that isn't among the choices would fail
        // the test.
        reader.Visit("export's status", () =>
        {
            KDRUserDataRightsRequestStatusController status = reader.UI.CreateUserDataRightsRequestStatusPopup();
            status.SetStatusText(KDRLocalization.Get(LocKey.KDR.GDPR_PORTABILITY_STATUS_READY));
            status.SetClaimCode("0123-4567-89AB");
            reader.UI.ShowView(status);
        }, TextsOf<LocKey.KDR>("GDPR_PORTABILITY_STATUS_READY", "GDPR_PORTABILITY_STATUS_IN_PROGRESS", "GDPR_PORTABILITY_STATUS_RECEIVED"));
        // One controller serves two endings: it opens with the text for revoked consent, and the
        // text for deleted data is tried in the same label.
        reader.Visit("farewell", () =>
        {
            KDRUserDataRightsRevokedController farewell = reader.UI.CreateUserDataRightsRevokedPopup();
            farewell.SetTitleText(KDRLocalization.Get(LocKey.KDR.GDPR_SETTINGS_REVOKE_CONSENT_TITLE));
            farewell.SetMainText(KDRLocalization.Get(LocKey.KDR.GDPR_REVOKED_FINAL_BODY));
            reader.UI.ShowView(farewell);
        }, TextsOf<LocKey.KDR>("GDPR_REVOKED_FINAL_BODY", "GDPR_RTBF_FINAL_BODY"));
    }

    /// <summary>Opens a screen and presses one of its buttons.</summary>
    private static void Answer(Proofreader reader, Action open, LocKey.KDR button)
    {
        open();
        // AwaitScreen is needed even where there is no list, because it runs the frames in which
        // the screen fades in.
        if (reader.AwaitScreen()?.Find<ScrollView>(withInactive: false) is { } list) list.Offset = list.Hidden; // the button may lie below it
        // The button is found by its text in the current language, so the same call works in each
        // of them.
        reader.Wait(0.2f).Program.Click(KDRLocalization.Get(button));
    }
}
