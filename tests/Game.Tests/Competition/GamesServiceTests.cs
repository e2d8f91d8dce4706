/*
 * Tests KDRSocialManager against a games service that exists only in memory. Apart from the test
 * of the shipped setup, each test calls Connect, which replaces the game's manager with one whose
 * platform leads to FakeService. That service writes whatever reaches it into Reports, so a test
 * can check what was sent, in which order, and what was held back. Saved achievements go in and
 * out through a KDRDictionaryStorage.
 */
using Game.Competition;
using Game.UI;

namespace Game.Tests.Competition;

public sealed class GamesServiceTests : IDisposable
{
    private readonly Dictionary<string, string> settings = new() { ["GPGLoginEnabled"] = "true" };
    private readonly FakeService service = new();
    private readonly HeadlessGame program;
    private readonly SpiderGameManager game;
    /// <summary>
    /// Read through the HasNetwork callback, so a test can cut the connection midway.
    /// </summary>
    private bool isOnline = true;

    public GamesServiceTests()
    {
        program = new(files: Spider.PlayedGame.NewFiles(), facts: new() { Settings = settings, HasNetwork = () => isOnline });
        game = GameScene.Build(program.Stage);
    }

    public void Dispose() => program.Dispose();

    [Fact]
    public void The_shipped_game_answers_not_signed_in_also_before_its_first_update()
    {
        List<bool> answers = [];
        // Asked before a frame has run, so the manager must cope with a request that comes ahead
        // of its first update.
        KDRSocialManager.instance!.AuthenticateUser(answers.Add, silent: true);
        program.Play(0.1f);
        game.onLaunchAuthentication.Subscribe(answers.Add);
        game.AuthenticateUserIfScheduled(authenticateFromLaunch: true, delay: 0.5f);
        // The delay of 0.5 is still running after 0.4, so only the first answer is there; the next
        // 0.2 brings the second.
        program.Play(0.4f);
        Assert.Single(answers);
        program.Play(0.2f);
        Assert.Equal([false, false], answers);
        Assert.NoErrors(program.Log.Errors);
    }

    [Fact]
    public void Only_progress_is_reported_and_only_to_a_service_that_can_hear_it()
    {
        KDRSocialManager social = Connect();
        social.AuthenticateUser((Action<bool>?)null, silent: false);
        // Social features are not enabled yet, so this progress goes unreported.
        social.SetAchievementProgress("wins", 10);
        social.SetSocialEnabled(true, _ => { });
        // 8 of 10 is reported as 80. The later 5 of 10 would be a step back and is left out, as is
        // the definition with an empty id.
        foreach (int wins in new[] { 8, 5 }) social.SetAchievementsProgress(wins, [new("wins", 10), new("", 1)]);
        isOnline = false;
        social.IncrementAchievementProgress("wins", 5);
        isOnline = true;
        social.SetAchievementCompleted("wins");
        // The achievement is already complete, so the second call reports nothing.
        social.SetAchievementCompleted("wins");
        // A value of 5 completes fast, where staying under 10 is good, but falls short of the 10
        // that many asks for.
        social.SetAchievementsCompleted(5, [new("fast", 10, smallIsBetter: true), new("many", 10)]);
        Assert.Equal(["wins 80", "wins 100", "fast 100"], service.Reports);
        Assert.True(social.IsAchievementCompleted("fast"));
    }

    [Fact]
    public void Saved_progress_that_the_service_lacks_is_reported_at_the_sign_in()
    {
        KDRSocialManager social = Connect();
        var save = new KDRDictionaryStorage();
        // Each entry is an id, U+001F, a percentage and U+001E. The empty entry and broken, which
        // has no percentage, are skipped on loading.
        save.SetString("SOCIAL_MANAGER_ACTIVE_ACHIEVEMENTS", "ahead\u001F60.5\u001E\u001Ebroken\u001Ebehind\u001F10\u001Eunknown\u001F5\u001E");
        social.LoadMyData(save);
        social.DoFirstUpdate();
        // The service knows 20 and 30. The saved 60.5 is ahead and gets reported, while the saved
        // 10 is behind and is raised to 30. The service does not know the third id, so its 5 is
        // reported too.
        service.Known = [new Achievement(service) { id = "ahead", percentCompleted = 20, lastReportedDate = DateTime.UnixEpoch },
            new Achievement(service) { id = "behind", percentCompleted = 30, lastReportedDate = DateTime.UnixEpoch }];
        // Subscribed before the sign-in, because FakeService answers within the call and a later
        // subscriber would miss it.
        social.onAuthenticationPerformed.Subscribe(social.UpdateNicknameWithSocialAlias);
        social.AuthenticateUser((bool _) => { }, silent: true);

        Assert.Equal(["ahead 60.5", "unknown 5"], service.Reports);
        Assert.Equal("Ada", game.GetPlayerAlias());
        social.SaveMyData(save);
        Assert.Equal("ahead\u001F60.5\u001Ebehind\u001F30\u001Eunknown\u001F5\u001E", save.GetString("SOCIAL_MANAGER_ACTIVE_ACHIEVEMENTS", null));
        long score = 0;
        social.LoadPlayersLeaderboardScore("best", (_, value) => score = value);
        Assert.Equal(1200, score);
    }

    [Fact]
    public void Scores_statistics_and_the_services_own_screens_wait_for_the_sign_in()
    {
        KDRSocialManager social = Connect();
        game.gameLogic.stats.GetRecord<KDRStatistics.MaximumRecord>("bestScore_2_suit")!.Update(600);
        // Requests made before the sign-in are dropped, not queued: the list checked at the end
        // holds each report once.
        AskForEverything();
        Assert.Empty(service.Reports);

        social.SetSocialEnabled(true, _ => { });
        AskForEverything();
        // 600 of 1000 makes 60 percent of thousand, and 600 passes the 500 of five-hundred. The
        // attempt to complete thousand reports nothing, since 600 is too little.
        Assert.Equal(["best 600", "thousand 60", "five-hundred 100", "achievements", "leaderboards"], service.Reports);

        void AskForEverything()
        {
            social.ReportLeaderboardScore("best", 600);
            game.gameLogic.stats.SetIntStatisticAchievementProgress("bestScore_2_suit", [new("thousand", 1000)]);
            game.gameLogic.stats.SetIntStatisticAchievementCompleted("bestScore_2_suit", new("five-hundred", 500), new("thousand", 1000));
            social.ShowAchievementsUI();
            social.ShowLeaderboardsUI();
        }
    }

    /// <summary>
    /// Only a clear yes empties the saved achievements; a refusal and a missing answer both leave
    /// them at 100 percent.
    /// </summary>
    [Theory]
    [InlineData(true, "")]
    [InlineData(false, "wins\u001F100\u001E")]
    [InlineData(null, "wins\u001F100\u001E")]
    public void Achievements_are_forgotten_only_when_the_service_has_forgotten_them(bool? answer, string saved)
    {
        KDRSocialManager social = Connect(new ResettingPlatform(service, answer));
        social.SetSocialEnabled(true, _ => { });
        social.SetAchievementCompleted(new KDRSocialAchievementDefinition("wins", 10));

        social.ResetAllAchievements();

        var save = new KDRDictionaryStorage();
        social.SaveMyData(save);
        Assert.Equal(saved, save.GetString("SOCIAL_MANAGER_ACTIVE_ACHIEVEMENTS", ""));
    }

    /// <summary>
    /// Without a text of its own, the closing button says Done.
    /// </summary>
    [Theory]
    [InlineData(null, "Done")]
    [InlineData("Leave", "Leave")]
    public void The_menu_of_a_service_leads_to_its_entries_and_is_gone_once_it_is_closed(string? buttonText, string button)
    {
        KDRSocialManager social = Connect();
        social.SetSocialEnabled(true, _ => { });
        KDRUIManager ui = KDRUIManager.instance!;
        KDRListViewController menu = ui.CreateGamesServiceMenu("Service",
            [new KDRListViewEntryModelLink { name = "Achievements", onSelected = social.ShowAchievementsUI }], () => ui.DismissView(ui.GetTopDisplayedView()!), buttonText);

        ui.ShowView(menu);
        // A second of play before and after each click gives the view time to appear or go before
        // the next step.
        program.Play(1).Click("Achievements").Play(1).Click(button).Play(1);

        Assert.Equal(["achievements"], service.Reports);
        Assert.False(menu.Live());
    }

    private KDRSocialManager Connect(KDRSocialPlatform? platform = null)
    {
        program.Play(0.1f);
        // The game's own manager is destroyed first, so that the one added next takes its place.
        KDRSocialManager.instance!.DestroyNow();
        return program.Add(new KDRSocialManager { currentPlatform = platform ?? new KDREngineSocialPlatform(service) });
    }

    /// <param name="answer">Null for none.</param>
    private sealed class ResettingPlatform(IGamesService service, bool? answer) : KDREngineSocialPlatform(service)
    {
        public override void ResetAllAchievements(Action<bool>? callback)
        {
            // With a null answer the callback is not called, as with a service that does not
            // respond.
            if (answer is { } hasForgotten) callback?.Invoke(hasForgotten);
        }
    }

    private sealed class Achievement(FakeService service) : IAchievement
    {
        public string id { get; set; } = "";
        public double percentCompleted { get; set; }
        public bool completed => percentCompleted >= 100;
        public DateTime lastReportedDate { get; set; }

        public void ReportProgress(Action<bool>? callback)
        {
            // A fixed date keeps the result independent of the clock.
            lastReportedDate = DateTime.UnixEpoch;
            service.ReportProgress(id, percentCompleted, callback);
        }
    }

    private sealed class FakeService : IGamesService, ILocalUser
    {
        public List<string> Reports { get; } = [];
        public IAchievement[] Known { get; set; } = [];
        public ILocalUser localUser => this;
        public string id => "7";
        public string userName => "Ada";
        public bool authenticated { get; private set; }

        /// <summary>
        /// Signs in and answers within the call, so tests need no frames between asking and
        /// checking.
        /// </summary>
        public void Authenticate(ILocalUser? user, Action<bool, string?>? callback) => callback?.Invoke(authenticated = true, null);
        public IAchievement CreateAchievement() => new Achievement(this);
        public void LoadAchievements(Action<IAchievement[]?>? callback) => callback?.Invoke(Known);
        /// <summary>
        /// Invariant formatting writes 60.5 with a point whatever the culture of the machine. The
        /// report is only recorded; the callback is not called.
        /// </summary>
        public void ReportProgress(string achievementId, double percentage, Action<bool>? callback) => Reports.Add(FormattableString.Invariant($"{achievementId} {percentage}"));
        public SocialLeaderboard CreateLeaderboard() => new();
        public void ReportScore(long score, string leaderboardId, Action<bool>? callback) => Reports.Add($"{leaderboardId} {score}");
        public void ShowAchievementsUI() => Reports.Add("achievements");
        public void ShowLeaderboardUI() => Reports.Add("leaderboards");

        public void LoadScores(SocialLeaderboard board, Action<bool>? callback)
        {
            board.localUserScore = new(id, 1200);
            // Reports success only for the board named best, asked for this user alone and over
            // all time, so a request filled in differently counts as failed.
            callback?.Invoke(board is { id: "best", userFilter: ["7"], timeScope: SocialLeaderboard.TimeScope.AllTime });
        }

        /// <summary>
        /// These members throw, so a test notices when the game begins to rely on them.
        /// </summary>
        public void LoadUsers(string[] userIds, Action<IUserProfile[]?>? callback) => throw new NotSupportedException();
        public void LoadFriends(ILocalUser? user, Action<bool>? callback) => throw new NotSupportedException();
        public void LoadAchievementDescriptions(Action<AchievementDescription[]?>? callback) => throw new NotSupportedException();
        public void LoadScores(string leaderboardId, Action<SocialScore[]?>? callback) => throw new NotSupportedException();
        public bool GetLoading(SocialLeaderboard board) => throw new NotSupportedException();
    }
}
