/*
 * Plays one scripted first visit and compares all that the analytics services receive with a fixed
 * list. Visit starts the program, deals a known game, opens the settings and plays the moves to
 * the win. Describe turns each record into an event name and a text of its parameters, which the
 * first test groups, sorts and compares with Expected. The second test makes the same visit
 * without settings and expects no traffic.
 */
using System.Text.Json;
using Game.Goals;
using Game.Tests.Services;
using Game.Tests.Spider;

namespace Game.Tests.Online;

/// <summary>A first start, a deal, a win and a look at the settings, as the outside world learns of them.</summary>
public class FirstVisitTests
{
    /// <summary>
    /// Used in the warehouse's columns of both "Game dealt" and "Game won". The names stand in the
    /// order in which they are sent, because Describe does not sort them.
    /// </summary>
    private const string GoalTotals = "progression_goalscompletedeasy progression_goalscompletedmedium progression_goalscompletedhard "
        + "progression_goalscompletedextra progression_goalsreplaced progression_goalscompletedtotal setting_goalanimations "
        + "setting_goalnotifications progression_goalsxp progression_goalscompletedbonus";

    // each kind of event once: its name, then each service with the parameters that it gets
    private const string Expected = $"""
        AdParamsLoaded: warehouse(adParamsLoadTimeSeconds)
        BonusCompleted: events(progression_goalscompletedbonus); warehouse(progression_goalscompletedbonus)
        Game dealt: events(orientation shuffle suits unrestrictedDeal unrestrictedUndo GameId parameter_game_mode); warehouse(orientation shuffle suits unrestrictedDeal unrestrictedUndo GameId game_mode {GoalTotals} deal_entry_point)
        Game first move: events(); warehouse()
        Game won: events(orientation shuffle suits unrestrictedDeal unrestrictedUndo GameId Undos Hints deal_time); warehouse(orientation shuffle suits unrestrictedDeal unrestrictedUndo GameId Undos Hints deal_time progression_currentlevel progression_currentxp progression_gamesxp progression_titlesunlocked {GoalTotals} deal_entry_point totalDailyChallengeJeweledCrowns)
        Games Won: 1: events(); warehouse()
        GoalAssigned: events(Goal ID Difficulty progression_goaleasetype); warehouse(Goal ID Difficulty progression_goaleasetype)
        GoalCompleted: events(Goal ID Difficulty progression_goaleasetype goal_games); warehouse(Goal ID Difficulty progression_goaleasetype goal_games)
        GoalsResetWith0Completed: events(); warehouse()
        InstalledGameCheck: warehouse(nogames)
        LoadingScreenDismissed: warehouse(adParamsReceivedBeforeTimeOut)
        RewardReceived: events(reward total); warehouse(reward total)
        SettingsEnter: warehouse(settings_entry_point)
        Start: events(Games); warehouse(Games)
        StartRegion: events(Region)
        ToolbarSettings: events()
        bonus_completed_1: app(); attribution()
        games_dealt_3: app(); attribution()
        games_won_bin: app(games_won_bin); attribution(games_won_bin)
        goal_completed_1: app(); attribution()
        goal_completed_2: app(); attribution()
        goal_completed_3: app(); attribution()
        newUserInstall: warehouse()
        start: warehouse()
        """;

    [Fact]
    public void With_keys_each_service_gets_exactly_its_events()
    {
        using HeadlessGame program = Visit(OnlineGame.AnalyticsKeys);
        // Repeated events with the same parameters fall together through Distinct. If a service
        // gets one event with differing parameters, both texts appear and the comparison fails.
        IEnumerable<string> events =
            from service in (string[])["events", "warehouse", "app", "attribution"]
            from sent in OnlineGame.Sent(program.Files, service)
            let told = Describe(service, sent)
            group told.Text by told.Name into kind
            select $"{kind.Key}: {string.Join("; ", kind.Distinct())}";

        // Ordinal order puts capitals before small letters, so "ToolbarSettings" comes before
        // "bonus_completed_1". New lines in Expected must follow it.
        string actual = string.Join('\n', events.Order(StringComparer.Ordinal));
        // The message carries the whole actual list, so a deliberate change can be checked against
        // Expected at a glance.
        Assert.True(actual == Expected, $"The services have got:\n{actual}");
    }

    [Fact]
    public void As_shipped_nothing_is_asked_and_nothing_written()
    {
        using HeadlessGame program = Visit([]);
        // Forces out whatever might be queued, so that an empty result cannot come from a wait
        // that has not ended.
        KDRAnalyticsManager.instance!.SendQueuedEvents();

        Assert.Equal(0, program.Stage.Platform.Web.RequestsMade);
        Assert.False(program.Files.Exists(EventFile.Folder));
    }

    /// <summary>
    /// Hands over the running program, which the caller must dispose. The win and the absence of
    /// errors are checked here, so a broken visit fails before any lists are compared.
    /// </summary>
    private static HeadlessGame Visit(Dictionary<string, string> settings)
    {
        var program = new HeadlessGame(files: PlayedGame.NewFiles(), facts: new() { Settings = settings, Region = "US" });
        // The fixed seed repeats the same random choices in each run, which a fixed list of events
        // relies on.
        program.Stage.Random = new(1);
        void Wait(int seconds) => Array.ForEach(new int[seconds * 10], _ => program.RunFrame(0.1f));
        program.StartWithConsent();
        Wait(2);

        SpiderGameManager manager = SpiderGameManager.AsGM!;
        manager.KnowTheGame();
        KDRGoalsManager goals = KDRGoalsManager.instance!;
        // Must come before the reset, which hands out the starter goals. With this goal among
        // them, the single win of the visit can complete it.
        goals.goalLibrary.starterGoals.hardGoals[0] = Array.Find(goals.goalLibrary.allGoals, goal => goal.name == "WinAGame"); // for the bonus
        goals.ResetToStarterGoals();
        Game.UI.KDRUIManager.instance!.DismissPlayMenu();
        // The known moves fit only the deal of this seed.
        manager.gameLogic.DealNewRandomGameWithSeed(KnownGame.Seed);
        Wait(5);
        program.Click("Settings");
        Wait(1);
        manager.DismissSettingsMenu();
        foreach (SpiderMove move in KnownGame.Moves)
        {
            Wait(2);
            manager.gameLogic.Make(move);
        }
        Wait(3);
        Assert.Equal(1, manager.gameLogic.stats.numGamesEverWon);
        Assert.NoErrors(program.Log.Errors);
        return program;
    }

    /// <summary>
    /// In the warehouse's rows the prefix "parameter_" is cut off, so "parameter_suits" reads
    /// "suits". The other services' names stay whole, which is why "Game dealt" lists
    /// parameter_game_mode for one and game_mode for the other.
    /// </summary>
    private static (string Name, string Text) Describe(string service, JsonElement sent)
    {
        // Parameters that are not an object, such as a null, count as none.
        IEnumerable<string> Names(JsonElement values) => values.ValueKind == JsonValueKind.Object ? values.EnumerateObject().Select(value => value.Name) : [];
        if (service != "warehouse") return (sent.GetProperty("name").ToString(), $"{service}({string.Join(' ', Names(sent.GetProperty("parameters")))})");

        // the columns of the event come before its name, those of the player after it
        IEnumerable<string> own = Names(sent).TakeWhile(name => name != KDRAnalyticsManager.EventNameColumn).Select(name => name["parameter_".Length..]);
        return (sent.GetProperty(KDRAnalyticsManager.EventNameColumn).ToString(), $"{service}({string.Join(' ', own)})");
    }
}
