/*
 * Walks a Proofreader through the screens of puzzles, the weekly event, the community event and
 * the leagues. Each tour runs on the stage that the Games table builds for it. Most screens go
 * through Visit, which clears the views, opens one, reads it and closes it; a bare table is read
 * from uiRoot instead. The steps of a tour share one running game, so a clock or flag changed by
 * one step stays changed for those after it.
 */
using Game.Competition;
using Game.Customize;
using Game.Screens;
using Game.Weekly;

namespace Game.Tests.Languages;

public partial class EveryScreenTests
{
    private static void TourPuzzles(Proofreader reader)
    {
        SpiderUIManager ui = reader.UI;
        KDRPuzzleManager puzzles = KDRPuzzleManager.instance!;
        reader.Visit("first piece", () => puzzles.AttemptToShowFirstPieceEarnedExplanationPopup());
        reader.Visit("puzzle reminders", puzzles.ShowOpenOSNotificationPagePrompt);
        reader.Visit("puzzles", () => ui.ShowPuzzleGallery(""));
        reader.Visit("puzzle", () => ui.ShowPuzzleGalleryDetail(
            reader.Logic.playCustomizationOptions.GetBackgroundForId(puzzles.GetCustomizationIDForInProgressPuzzle())!, null, null));
        // ReadWin wins whatever deal is on the table, so one is dealt first; the fixed seed keeps
        // it the same in each run.
        reader.Logic.DealNewRandomGameWithSeed(8);
        ReadWin(reader, "last piece");
    }

    private static void TourWeeklyEvent(Proofreader reader)
    {
        SpiderUIManager ui = reader.UI;
        reader.Visit("new week", () => ui.ShowWeeklyEventsNewEventPrompt());
        reader.Visit("week ends", () => ui.ShowWeeklyEventsEndingSoonPopup());
        reader.Visit("week is coming", ui.ShowWeeklyEventsComingSoonPopup);
        reader.Visit("week's blocked level", () => ui.ShowWeeklyEventSagaMapBlockerPopup(10));
        reader.Visit("week's map", () => ui.ShowWeeklyEventSagaMap(unlockNextLevel: false));
        reader.Visit("weeks' badges", ui.ShowWeeklyEventsBadgeScreen);
        reader.Wait(3).Read("week's table", ui.uiRoot);
        // The week is skipped last, because the screens above are read while the event still runs;
        // the wait lets frames pass at the new time before the popup is asked for.
        reader.Program.Clock.Now += TimeSpan.FromDays(7);
        reader.Wait(1.2f).Visit("week has ended", () => ui.ShowEndEventPopup());
    }

    private static void TourCommunityEvent(Proofreader reader)
    {
        KDRCommunityEventManager community = reader.Manager.Find<KDRCommunityEventManager>()!;
        KDRCommunityEventData data = community.activeEvent!;
        Visit(KDRCommunityEventPopupType.Choice);
        // Chosen between the popups, so that those after the choice are read with a variant set.
        community.OnVariantChosen("Seaside");
        Visit(KDRCommunityEventPopupType.StartingSoon);
        Visit(KDRCommunityEventPopupType.TimeToPlay);
        data.hasShownEventStartPopup = true;
        reader.Wait(1).Read("community's table", reader.UI.uiRoot);
        ReadWin(reader, "community's win");
        // Set before the last three popups, which are read with this progress.
        data.serverData.cachedCommunityProgress = 3;
        Visit(KDRCommunityEventPopupType.RewardUnlocked);
        Visit(KDRCommunityEventPopupType.Hub);
        Visit(KDRCommunityEventPopupType.End);

        void Visit(KDRCommunityEventPopupType type) =>
            reader.Visit($"community {type}", () => reader.UI.ShowView(community.catalogue!.InstantiatePopup(type, community, data)!));
    }

    private static void TourLeagues(Proofreader reader)
    {
        ZRKLeaguesUIManager screens = ZRKLeaguesManager.instance!.uiManager;
        reader.Visit("league invitation", () => ZRKLeaguesUIManager.ShowLeagueModePopup(null));
        reader.Visit("league declined", () => ZRKLeaguesUIManager.ShowLeagueModeDonePopup(null));
        reader.Visit("leagues explained", () => screens.ShowLeaguesHubUI());
        // The same call as the line before: its first opening is read as the explanation, its
        // second as the league itself.
        reader.Visit("league", () => screens.ShowLeaguesHubUI());
        reader.Visit("promotion", () =>
        {
            screens.ShowLeaguesPromotedPopup();
            // Visit reads as soon as the top view stays the same, so the popup gets its three
            // seconds inside the opening action.
            reader.Wait(3);
        });
        reader.Visit("league's play menu", () => reader.UI.ShowPlayMenu());
        reader.Visit("giving up", () => ZRKUIManager.ZRKInstance!.ShowForfeitConfirmationDialog(_ => { }));
        reader.Visit("avatar", () => ZRKGameManager.zrkInstance!.GetSubManager<ZRKIAvatarManager>()!.ShowAvatarSelectorView());
        reader.Visit("countdown", () =>
        {
            KDRCountdownView countdown = reader.UI.uiRoot.Add(new KDRCountdownView());
            reader.UI.ShowView(countdown);
            countdown.StartCountdown(1, null);
            // Four frames of 0.2 seconds, and AwaitScreen adds at least four more before the view
            // is read.
            reader.Wait(0.8f);
        });
        reader.Visit("plain avatar", () =>
        {
            KDRAvatarSelectorController selector = reader.UI.InstantiateMultiLayoutUI(() => new KDRAvatarSelectorController());
            selector.LoadWithAvatarDefinitions(SampleAvatars.Create());
            reader.UI.ShowView(selector);
        });
    }
}
