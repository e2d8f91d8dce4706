/*
 * Sends the player to the parts of the game that use loaded or downloaded data, so that bad values
 * come to light there. RunErrands is the way in: it clicks about in whatever the last errand left
 * open, goes back to the table, picks an errand, notes its name and runs it. GetBackToTable sets
 * the state that errands start from, and gives up with an exception when the game stays blocked.
 * Errands are built anew at each use and act through the game's own logic, menus and managers.
 */
using System.Runtime.CompilerServices;
using Game.CardGame;
using Game.Competition;
using Game.Customize;
using Game.Daily;
using Game.Events;
using Game.Services;
using Game.Weekly;
using static Game.Customize.KDRCustomizePickerController;

namespace BadInput;

// The places where what was loaded or downloaded is used.
internal sealed partial class Player
{
    private const float LongestWaitSeconds = 70; // a request's time has run out by then

    /// <summary>
    /// Only for errands in a running game, as the manager is taken to exist.
    /// </summary>
    private static KDRDailyChallengesManager Challenges => KDRDailyChallengesManager.instance!;

    /// <summary>
    /// The conditions and random numbers stand inside the lambdas, so they are worked out when an
    /// errand runs and not when the list is built. Managers that an edition may lack are asked with
    /// ?., which makes the errand do nothing there. VisitOwnFeature is in here twice, once by way
    /// of ErrandsOfServers, and so comes up twice as often as the others.
    /// </summary>
    private Errand[] Errands =>
    [
        new(() => Move(3)),
        new(Undo),
        new(Win),
        new(WatchSolution),
        new(LeaveAndComeBack),
        new(() => game.Press(Key.H)),
        new(() => game.Window.Resize(Random.Next(400, 700), Random.Next(400, 700))),
        new(() => Deal(Logic.DealNextGame)),
        new(() => Deal(() => Logic.DealNumberedGame(Random.Next(1, 100)))),
        new(() => Deal(Logic.DealHolidayEventGame, KDRHolidayEventsManager.instance?.activeEvent is not null)),
        new(() => Deal(Logic.DealTravelEventGame, SpiderTravelEventsManager.gameInstance?.activeEvent is not null)),
        new(() => UI.ShowPlayMenu()),
        new(UI.ShowSettingsMenu),
        new(() => UI.ShowStatisticsMenu(animate: false)),
        new(() => UI.ShowLocalLeaderboard(Random.Next(4), ["1", "2", "3", "4"])),
        new(() => UI.ShowAnimationCollectionMenu()),
        new(() => UI.ShowThemesPickerMenu(CustomizationPage.BasicCustomization, Random.OneIn(2) ? CustomizationType.Backgrounds : CustomizationType.CardBack)),
        new(() => UI.ShowGoalsUI()),
        new(() => UI.ShowProgressionUI(withInteraction: true)),
        new(() => UI.ShowDailyChallengesUI()),
        new(() => UI.ShowTrophyRoom(Challenges.archives)),
        new(() => KDREventsHubManager.IfEnabled?.ShowEventsHub(showInstantly: true)),
        new(() => KDREventsHubManager.IfEnabled?.ShowEventsRewardCollection()),
        new(() => FollowLink(Random.Pick<string>(["holiday", "travel", "weekly"]))),
        new(Manager.ShowCustomerSupportEmail),
        new(VisitOwnFeature),
        .. ErrandsOfServers,
    ];

    /// <summary>
    /// These ask servers for something, or use what they sent. They are also part of Errands, so a
    /// round that isn't about servers runs them too.
    /// </summary>
    private Errand[] ErrandsOfServers =>
    [
        new(() => Deal(Logic.DealNewWinningGame)),
        new(() => Deal(Logic.DealNewWinningSpideretteGame)),
        new(() => Deal(() => Logic.DealDailyChallenge(KDRDateTime.Today.AddDays(-Random.Next(3))))),
        new(ShowBoards),
        new(() => KDRNicknameConfig.AttemptToSetNickname($"Ada{Random.Next(100)}")),
        new(ExportData),
        new(() => Game.Online.KDRServerTimeManager.instance!.FetchLatestTime()),
        new(VisitOwnFeature),
    ];

    public void RunErrands(int count, bool mostlyOfServers = false)
    {
        for (int i = 0; i < count; i++)
        {
            // Up to two clicks go to views that the last errand opened, before GetBackToTable
            // closes them; otherwise their buttons would hardly be tried.
            for (int clicks = Random.Next(3); clicks > 0 && UI.IsViewDisplayed() && ClickAnything(); clicks--) Wait(0.6f);
            GetBackToTable();
            // With mostlyOfServers three errands in four come from the short list, and the fourth
            // from the full one, which may still give one that uses servers.
            Errand errand = Random.Pick(mostlyOfServers && !Random.OneIn(4) ? ErrandsOfServers : Errands);
            // The name is noted before the run, so that the notes end with the errand that failed.
            Round.Note($"  {errand.Name}");
            errand.Run();
            Wait(0.8f);
        }
    }

    public void Deal(Action deal, bool isOffered = true)
    {
        // An event's game is dealt only while the event is active; at other times the errand is
        // over at once.
        if (!isOffered) return;
        deal();
        // Some time has to pass first, since the cards of the game before could still be touchable
        // and end the wait below too early.
        Wait(0.6f);
        // A view also ends the wait, because a deal may open a question or a message in place of
        // touchable cards.
        WaitUntil(() => Logic.CanCardsBeTouchedRightNow() || UI.IsViewDisplayed(), seconds: 4);
    }

    public void GetBackToTable()
    {
        // The winning sequence and the replay are stopped first, as both run on their own and
        // would get in the way of the next errand.
        if (Logic.IsDoingWinningSequence()) Logic.ForceCancelWinningSequences(showPlayMenu: false);
        if (Logic.IsGameBeingReplayed()) Logic.StopReplay();
        // Each pass waits for at most about one second, so the counter stands for the seconds
        // spent.
        for (int seconds = 0; UI.loadingIndicator.BlocksTheScreen || IsDealing(); seconds++)
        {
            // The limit is longer than a request may take, so a slow server alone doesn't fail the
            // round, while a screen that stays blocked does.
            if (seconds > LongestWaitSeconds) throw new TimeoutException($"The player is kept waiting: {Logic.gameState}, on top is {UI.GetTopmostUI()}");
            if (!ClickAnything()) game.Press(Key.Escape); // a deal waits for its question, or for the end of an advertisement
            WaitUntil(() => !IsDealing() && !UI.loadingIndicator.BlocksTheScreen, seconds: 1);
        }
        // This comes last, because the loop may need the open views to answer what the deal is
        // waiting for.
        UI.DismissAllViewsImmediately();

        static bool IsDealing() => Logic.IsGameInProgress() && Logic.gameState == KDRGameLogic.State.Dealing;
    }

    public void VisitOwnFeature()
    {
        // The branches are tried in order and only the first that fits is taken, by the kind of
        // game or by the manager that exists. An edition without any of them gets the weekly game
        // if it has no events hub, or else the button for more games when it is shown.
        if (Logic is MatchGame matches)
        {
            // A match that is still open is left first, so that the request starts a new one; the
            // wait gives the servers' replies time to arrive and be played out.
            matches.LeaveMatches();
            matches.RequestMultiplayerMatch();
            Wait(12);
        }
        else if (ZRKLeaguesManager.instance is { } leagues) leagues.OpenLeaguesFromPlayMenu();
        else if (KDRPuzzleManager.instance is not null) UI.ShowPuzzleGallery("gallery");
        else if (KDRTimedEventLibraryManager.instance is { } events) events.HandleToolbarButtonClicked();
        else if (KDRDynamicContentManager.instance is { } downloads)
        {
            // The table is found only if the list of downloads has arrived and still names it, so
            // a damaged list can leave nothing to start.
            if (downloads.GetBackgroundForId(Server.ContentService.TableId) is { } table) downloads.StartDownload(table);
        }
        else if (KDREventsHubManager.IfEnabled is null) Deal(Logic.DealWeeklyEventGame);
        else if (game.FindShown("More Games") is not null) game.Click("More Games");
    }

    /// <summary>
    /// The launch is only queued here; the wait after the errand in RunErrands gives the game time
    /// to take it up.
    /// </summary>
    private void FollowLink(string place) => Stage.Launches.Enqueue(new($"spider://launch?{place}=1"));

    private static void ShowBoards()
    {
        // Without a current deal the comparison with true is false, and no board is opened.
        if (Logic.currDeal?.CanViewShowMeHowToWin() == true) UI.OnWinningDealsLeaderboardButtonPressed();
    }

    private void ExportData()
    {
        // Exporting needs the service as well as the manager, so the errand ends here when either
        // is missing.
        if (KDRUserDataRightsManager.instance is not { HasService: true } rights) return;
        rights.StartPortabilityRequestFlow();
        Wait(1.2f);
        // The request is confirmed by typing a word, but only if the dialog asks for it; after a
        // damaged reply it may not be there.
        if (game.FindShown("COPY") is not null) game.Type("copy").Click("Confirm");
    }

    /// <summary>
    /// Name is filled in with the source text of the first argument, so notes read "Undo" or "()
    /// =&gt; Move(3)" without a label for each errand.
    /// </summary>
    private sealed record Errand(Action Run, [CallerArgumentExpression(nameof(Run))] string Name = "");
}
