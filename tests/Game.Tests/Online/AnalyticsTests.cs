/*
 * Checks what four analytics services receive from the game, and when. A test starts an
 * OnlineGame, logs through KDRAnalyticsManager, lets frames or days pass and reads each service's
 * record back with Sent or SentNames. Where several games are started on the same files, both the
 * saved state and the record carry on, so later counts include the earlier runs.
 */
using System.Text.Json;
using Game.Tests.Spider;
using static Game.Online.AnalyticsServices;

namespace Game.Tests.Online;

public class AnalyticsTests
{
    /// <summary>
    /// The order matters: WhoGot lists names in it, and the first two entries are the services that
    /// FlurryAndTD addresses.
    /// </summary>
    private static readonly string[] Services = ["events", "warehouse", "app", "attribution"];

    /// <summary>
    /// Looked up at each use, because a test may start several games one after another.
    /// </summary>
    private static KDRAnalyticsManager Hub => KDRAnalyticsManager.instance!;

    [Theory]
    [InlineData((AnalyticsServices)0, "")]
    [InlineData(FlurryAndTD, "events warehouse")]
    [InlineData(FirebaseAndAppsFlyer, "app attribution")]
    [InlineData(All, "events warehouse app attribution")]
    public void An_event_from_before_the_start_reaches_its_services_and_no_others(AnalyticsServices services, string expected)
    {
        // The event is logged in prepare, before the manager has started, so it has to be held
        // until its services are ready.
        using var game = new OnlineGame(OnlineGame.AnalyticsKeys, prepare: _ => KDRAnalyticsManager.LogEvent(services, "Early"));
        Assert.Empty(game.SentNames("attribution"));
        // The attribution service starts some seconds late, and this one long frame takes the game
        // past that delay.
        game.Program.RunFrame(7.1f);
        Assert.Equal(expected, WhoGot(game, "Early"));
    }

    [Fact]
    public void Each_service_gets_the_parameters_in_its_own_form()
    {
        using var game = new OnlineGame(OnlineGame.AnalyticsKeys);
        // Nine numbers, a truth value and a null make eleven parameters, one more than "events"
        // accepts.
        Dictionary<string, object?> parameters = Enumerable.Range(1, 9).ToDictionary(i => $"p{i}", object? (i) => i);
        (parameters["parameter_own"], parameters["absent"]) = (true, null);
        KDRAnalyticsManager.LogEventWithTypedParameters(FlurryAndTD | Firebase, "Typed", parameters);

        JsonElement flat = game.Sent("events")[^1].GetProperty("parameters"), row = game.Sent("warehouse")[^1];
        // "events" gets ten parameters with their values as text, and "app" gets all eleven. The
        // warehouse keeps numbers and truth values as such, puts "parameter_" before a name that
        // lacks it and leaves out the null.
        Assert.Equal((10, "True"), (flat.GetPropertyCount(), flat.GetProperty("parameter_own").GetString()));
        Assert.Equal(11, game.Sent("app")[^1].GetProperty("parameters").GetPropertyCount());
        Assert.Equal((9, true), (row.GetProperty("parameter_p9").GetInt32(), row.GetProperty("parameter_own").GetBoolean()));
        Assert.False(row.TryGetProperty("parameter_absent", out _));
        Assert.Equal(["Flurry Event has too many parameters!(11) Dropping excess parameters."], game.Errors);
    }

    [Fact]
    public void A_row_has_the_players_settings_statistics_and_last_session()
    {
        var files = PlayedGame.NewFiles();
        string? firstSession;
        using (new OnlineGame(OnlineGame.AnalyticsKeys, files)) firstSession = Hub.GetTreasureDataSessionID();
        using var game = new OnlineGame(OnlineGame.AnalyticsKeys, files);
        game.Manager.gameSettings.numSuitsOptionDesired = 3;
        KDRStatistics.AverageRecord times = game.Manager.gameLogic.statisticsBase.GetRecord<KDRStatistics.AverageRecord>(
            SpiderStatistics.GetStatKeyForSuitNumAndGameMode(2, "avgTime", isSpiderette: true))!;
        // 301 seconds over 2 games give the average 150.5 in the row. The record of four suits is
        // untouched and reads 0.
        times.Combine(301, 2);
        KDRAnalyticsManager.LogEvent(TreasureData, "Row");

        Dictionary<string, string> row = game.Sent("warehouse")[^1].EnumerateObject().ToDictionary(column => column.Name, column => column.Value.ToString());
        Assert.Equal((firstSession, "3", "CCPAOptIn"), (row["previous_session_id"], row["setting_numberOfSuits"], row["data_rights"]));
        Assert.Equal(("150.5", "301", "0"), (row["stat_se_avgtime_2_suit"], row["stat_se_totalwintime_2_suit"], row["stat_shortestwintime_4_suit"]));
        // && binds tighter than ||, so this counts names that begin with "stat_winning_" and those
        // that begin with "stat_" and end in "_suit": 131 columns. A statistic added or lost
        // changes the sum.
        Assert.Equal(15 + 60 + 56, row.Keys.Count(name => name.StartsWith("stat_winning_") || name.StartsWith("stat_") && name.EndsWith("_suit")));
        Assert.DoesNotContain(row.Values, value => value.StartsWith("key-"));
    }

    [Fact]
    public void A_full_file_of_events_makes_room_for_a_new_one()
    {
        using var game = new OnlineGame();
        var events = new EventFile("many");
        // Each text alone has the largest size of a file, so the five events cannot pile up in
        // one. Two files are left after them, and Delete removes both.
        for (int i = 0; i < 5; i++) events.Write(("text", new string('x', EventFile.LargestSize)));
        Assert.Equal(2, game.Files.List(EventFile.Folder).Count);
        events.Delete();
        Assert.Empty(game.Files.List(EventFile.Folder));
    }

    [Fact]
    public void Rows_wait_while_the_game_is_busy()
    {
        using var game = new OnlineGame(OnlineGame.AnalyticsKeys);
        bool isBusy = true;
        // Reads the uploaded record itself. The file must exist by the first call, since a null
        // from Read would throw here.
        bool IsUploaded() => System.Text.Encoding.UTF8.GetString(game.Files.Read("analytics/warehouse.jsonl")!).Contains("Waiting");
        // Time passes in frames of a tenth of a second, so Pass(30) runs 300 of them.
        void Pass(int seconds) => Array.ForEach(new int[seconds * 10], _ => game.Program.RunFrame(0.1f));
        Pass(10);
        // The blocker is a function that is asked again, so setting isBusy to false lifts it
        // without removing it.
        game.Manager.AddFrameRateLimiterBlocker(() => isBusy);
        Pass(1);
        KDRAnalyticsManager.LogEvent(TreasureData, "Waiting");

        // The wait is as long as the one after the blocker is lifted, so only the blocker can
        // explain the different results.
        Pass(30);
        Assert.False(IsUploaded());
        isBusy = false;
        Pass(30);
        Assert.True(IsUploaded());
    }

    [Fact]
    public void The_makers_switch_a_service_off_and_on()
    {
        var files = PlayedGame.NewFiles();
        // The run with the service off must come first: both runs share the files, and a "Start"
        // recorded earlier would still be found.
        foreach ((string treasuredata, bool isOn) in new[] { ("false", false), ("true", true) })
        {
            using var game = new OnlineGame(new Dictionary<string, string>(OnlineGame.AnalyticsKeys) { ["treasuredata"] = treasuredata }, files);
            Assert.Equal(isOn, game.SentNames("warehouse").Contains("Start"));
        }
    }

    [Fact]
    public void After_the_consent_is_revoked_nothing_is_sent_any_more_nor_what_was_waiting()
    {
        using var game = new OnlineGame(OnlineGame.AnalyticsKeys);
        KDRAnalyticsManager.LogEvent(TreasureData | AppsFlyer, "Waiting");
        // "Waiting" has been logged but not sent at this point, so the deletion must also empty
        // the queue. The two long frames below give anything left over time to go out.
        game.Manager.DeleteGameData(allowSaving: false);
        KDRAnalyticsManager.LogEvent(All, "Later");
        game.Program.RunFrame(20).RunFrame(20);

        Assert.Equal(("", ""), (WhoGot(game, "Waiting"), WhoGot(game, "Later")));
    }

    [Fact]
    public void An_event_that_the_disk_refuses_is_sent_later_and_once()
    {
        using var game = new OnlineGame(OnlineGame.AnalyticsKeys);
        game.Files.Full = true;
        KDRAnalyticsManager.LogEvent(FlurryAndTD, "One");
        KDRAnalyticsManager.LogEvent(FlurryAndTD, "Two");
        // This attempt fails on the full disk, and the events have to stay queued. The exact lists
        // below show that neither is lost, doubled or out of order.
        Hub.SendQueuedEvents();
        game.Files.Full = false;

        Assert.All(Services[..2], service => Assert.Equal(["One", "Two"], game.SentNames(service).Where(name => name is "One" or "Two")));
    }

    [Fact]
    public void Milestones_are_told_once_and_only_in_their_time()
    {
        var files = PlayedGame.NewFiles();
        // Days 0.1 and 1.1 repeat the counts 5 and 12 and add nothing. The 15 and 16 deals of days
        // 3 and 14.5 bring no event of their own, nor do the wins after day 2.
        foreach ((double day, int deals) in new[] { (0, 5), (0.1, 5), (0.9, 12), (1.1, 12), (2.1, 14), (3, 15), (14.5, 16) })
        {
            using var game = new OnlineGame(OnlineGame.AnalyticsKeys, files, day);
            Hub.FireGamesPlayedEvent(deals);
            Hub.conversionAnalytics.LogEvent(KDRConversionEventType.GamesDealt, deals);
            if (day > 2) Hub.FireGamesWonEvent();
        }
        using var last = new OnlineGame(OnlineGame.AnalyticsKeys, files, 16);

        Assert.Equal(["games_dealt_med_bucket", "games_dealt_5", "FirstDay", "games_dealt_high_bucket", "games_dealt_12", "games_dealt_14", "ThirdDay"],
            last.SentNames("app").Where(name => name.StartsWith("games_") || name.EndsWith("Day")));
    }

    [Fact]
    public void The_settings_are_told_once_a_day_from_the_second_day_on()
    {
        var files = PlayedGame.NewFiles();
        // The counts add up over the runs, three events at a time. Day 2.0 is only 0.9 days after
        // the telling on day 1.1 and adds none; day 2.2 is 1.1 days after it and adds three.
        foreach ((double day, int told) in new[] { (0, 0), (0.9, 0), (1.1, 3), (2.0, 3), (2.2, 6) })
        {
            using var game = new OnlineGame(OnlineGame.AnalyticsKeys, files, day);
            game.Program.RunFrame(10.1f);
            Assert.Equal(told, game.SentNames("events").Count(name => name.StartsWith("User_Settings_")));
            Assert.NoErrors(game.Errors);
        }
    }

    [Fact]
    public void The_attribution_tells_the_players_id_once_and_from_then_on_starts_without_delay()
    {
        var files = Spider.PlayedGame.NewFiles();
        using (OnlineGame first = Start())
        {
            first.Program.Play(6);
            // After 6 seconds the service is still waiting, and after 7.5 it has started. The
            // second game below finds it started without running a frame.
            Assert.False(KDRAnalyticsManager.instance!.IsAppsFlyerInitialized());
            first.Program.Play(1.5f);
            Assert.Equal("didReceiveConversionData", Assert.Single(first.Sent("attribution-log")).GetProperty("tag").GetString());
        }
        using OnlineGame second = Start();

        Assert.True(KDRAnalyticsManager.instance!.IsAppsFlyerInitialized());
        // The record covers both games, so a single "ZQID_Set" means that the second did not tell
        // the id again.
        Assert.Single(second.SentNames("attribution"), "ZQID_Set");
        Assert.All(second.Sent("attribution"), sent => Assert.Equal("shared", sent.GetProperty("customerUserId").GetString()));

        OnlineGame Start() => new(OnlineGame.AnalyticsKeys, files, prepare: _ => AnalyticsPlayer.Current.WhenCrossAppIdIsKnown = answer => answer("shared"));
    }

    [Fact]
    public void A_pause_ends_the_warehouses_session_and_the_next_one_names_it()
    {
        using var game = new OnlineGame(OnlineGame.AnalyticsKeys);
        KDRAnalyticsManager hub = KDRAnalyticsManager.instance!;
        string? before = hub.GetTreasureDataSessionID();
        // The pause writes "end" and the resume writes "start" under a new id. The popup's row
        // then has to name the session from before the pause.
        hub.OnAppPause();
        hub.OnAppResume();
        KDRAnalyticsManager.FirePopupShownEvent("Any");

        Assert.Equal(["end", "start", "PopupShown"], game.SentNames("warehouse")[^3..]);
        Assert.NotEqual(before, hub.GetTreasureDataSessionID());
        Assert.Equal(before, game.Sent("warehouse")[^1].GetProperty("previous_session_id").GetString());
    }

    private static string WhoGot(OnlineGame game, string name) => string.Join(' ', Services.Where(service => game.SentNames(service).Contains(name)));
}
