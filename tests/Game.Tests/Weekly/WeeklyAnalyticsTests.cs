/*
 * Drives the weekly event through clicks, clock changes and direct calls, then checks the
 * analytics found in the program's files. Two channels are read: "events", which Events flattens
 * to a name followed by parameter values, and "warehouse", whose rows carry columns about the
 * player's progress. Each test starts its game with the analytics keys in the settings and reads
 * the channels after acting. NextRow provokes a fresh row by logging a probe, and Values picks
 * columns from it.
 */
using System.Text.Json;
using Engine.Widgets;
using Game.Ads;
using Game.Tests.Events;
using Game.Tests.Online;
using Game.Weekly;
using static Game.Tests.Weekly.WeeklyGames;

namespace Game.Tests.Weekly;

public class WeeklyAnalyticsTests
{
    [Fact]
    public void The_way_from_the_prompt_through_a_failed_and_a_won_level_is_reported()
    {
        using HolidayGame game = Start(settings: OnlineGame.AnalyticsKeys);
        Week.AttemptToShowStartupPrompt();
        game.Click("Play Now").Click("Play Level 1").Until(game.Logic.CanCardsBeTouchedRightNow);
        // Fails the level by calling the handler directly, with no need to play to a loss. "Try
        // Again" then deals it again, and Play wins it.
        Week.levels.OnDealObjectiveFailed();
        game.Click("Try Again").Until(game.Logic.CanCardsBeTouchedRightNow).Play().SitOutTheShow().Click("Badges").Click("Done");
        Week.OnSagaMapNodeClicked(2);
        // The button's handler opens the map over the running level, and Escape closes it again,
        // which is reported as ObjectiveEventMapClickMenu.
        game.Until(game.Logic.CanCardsBeTouchedRightNow).UI.weeklyEventsPlayfieldButton!.currentlyDisplayedElement.playfieldButton.Clicked!();
        game.Wait(1).Program.Press(Key.Escape);
        game.Wait(1).Now = NextSunday;
        game.Wait(1).Click("Not Now");

        // The filter drops lines that start with "Game" or "Deal" and keeps the others that
        // mention "Objective". The comparison is exact, so an extra, missing or reordered event
        // among these fails the test.
        Assert.Equal(
        [
            "PopupShown ObjectiveEventFirstPrompt", "PopupClicked ObjectiveEventFirstPrompt PlayNow", "ObjectiveEventMapShown", "ObjectiveEventMapClickPlay False",
            "PopupShown EventObjectiveFailed", "PopupClicked EventObjectiveFailed Retry",
            "ObjectiveEventProgress", "ObjectiveEventMapShown", "ObjectiveEventBadgesButtonClick", "ClickedObjectiveEventCurrentLevelNode False",
            "ObjectiveEventButtonInGameClick", "ObjectiveEventMapShown", "ObjectiveEventMapClickMenu",
            "PopupShown ObjectiveEventHasEnded", "PopupClicked ObjectiveEventHasEnded NotNow",
        ], Events(game).Where(line => line.Contains("Objective") && !line.StartsWith("Game") && !line.StartsWith("Deal")));
    }

    [Fact]
    public void The_prompt_about_the_end_is_reported_at_once_and_tells_of_the_new_week_when_that_begins_under_it()
    {
        using HolidayGame game = Start(settings: OnlineGame.AnalyticsKeys);
        game.Now = NextSunday.AddMinutes(-5);
        // Clears whatever opened by itself, so that the prompt shown below is the last event
        // logged.
        game.Wait(8).UI.DismissAllViewsImmediately();

        game.UI.ShowWeeklyEventsEndingSoonPopup();
        // No Wait comes before this check, so the event has to be logged within the call that
        // shows the prompt.
        Assert.Equal("PopupShown ObjectiveEventEndingSoon", Events(game).Last());

        KDRWeeklyEventsPromptController prompt = game.Wait(1).UI.GetShowingUI<KDRWeeklyEventsPromptController>()!;
        game.Now = NextSunday.AddMinutes(1);
        game.Wait(2);
        List<Label> labels = [];
        prompt.FindAll(labels);
        Assert.Contains(labels, label => label.Text.Contains(Week.GetCurrentEventDefinition()!.GetEventLocationName()));
    }

    [Fact]
    public void A_row_has_the_past_weeks_always_and_the_level_only_while_it_is_played()
    {
        using HolidayGame game = Start(settings: OnlineGame.AnalyticsKeys);
        // Five levels earn one badge, and the restart on Sunday turns them into last week's
        // result: 1 badge, 5 levels in all, 5 last week, 0 the week before, no level in play, 50
        // objectives in the new week.
        Skip(5);
        JsonElement idle = NextRow(game.Restart(NextSunday));
        Assert.Equal("1 5 5 0 NONE 50", Values(idle, "stat_badges stat_totalobjectivedealscompleted parameter_last_one_event_objs_completed "
            + "parameter_last_two_event_objs_completed parameter_objective_event_status parameter_num_objectives_in_event"));
        Assert.False(idle.TryGetProperty("parameter_current_event", out _));

        Skip(2);
        // With two levels counted, the dealt one is number 3 and 50 - 2 = 48 are left. The restart
        // happens while it is in play, hence MIDWAY.
        JsonElement playing = NextRow(game.DealWeeklyLevel().Restart());

        Assert.Equal($"{Week.GetCurrentEventDefinition()!.GetEnglishEventLocationName()}-2024 Week 10 3 48 MIDWAY False", Values(playing,
            "parameter_current_event parameter_current_event_week parameter_objective_event_deal_number parameter_objective_event_deals_available "
            + "parameter_objective_event_status parameter_is_weekly_event_tutorial_deal"));
        // Under the same key this method gives 10, where the row above has 3, so neither source
        // can stand in for the other.
        Assert.Equal(10, Week.GetWeeklyEventsRVAnalyticsData()["parameter_objective_event_deal_number"]);
    }

    [Fact]
    public void A_blocker_reports_its_prompt_and_from_where_its_video_was_asked_for()
    {
        using HolidayGame game = Start(settings: new(OnlineGame.AnalyticsKeys) { ["AdvertisingEnabled"] = "true", ["saga_map_blocker_level_distance"] = "10" });
        // With a blocker distance of 10, ten finished levels put level 11 behind the blocker.
        Skip(10);
        game.UI.ShowWeeklyEventsPopup();
        game.Wait(1);

        Week.OnSagaMapNodeClicked(11);
        // The first video is skipped and unlocks nothing. The second is asked for from the map and
        // runs its full length, so the reward can be collected.
        game.Click("Watch Video").Click("Skip Video").Click("Close").Click("Watch Video to Unlock").Wait(StandInAdPanel.VideoSeconds).Click("Collect Reward");

        string rows = string.Join('\n', OnlineGame.Sent(game.Program.Files, "warehouse"));
        Assert.All(["object_event_more_deals_prompt", "object_event_level_start", "free_object_event_deals"], text => Assert.Contains(text, rows));
        // The first set is the one that must be contained in the second, so other events may be
        // sent as well.
        Assert.Superset(
            new HashSet<string> { "ClickedObjectiveEventCurrentLevelNode True", "PopupClicked NoAvailableObjectiveLevel UnlockLevels", "ClickedUnlockEventsButton" },
            Events(game).ToHashSet());
    }

    /// <summary>Each with the values of its parameters.</summary>
    private static IEnumerable<string> Events(HolidayGame game) => OnlineGame.Sent(game.Program.Files, "events").Select(line =>
        line.GetProperty("parameters") is { ValueKind: JsonValueKind.Object } parameters
            ? string.Join(' ', parameters.EnumerateObject().Select(parameter => parameter.Value).Prepend(line.GetProperty("name")))
            : $"{line.GetProperty("name")}");

    private static JsonElement NextRow(HolidayGame game)
    {
        game.Wait(8); // the services have started by then
        // The probe forces a row to be written now, which makes the last row in the channel the
        // one that describes the present state.
        KDRAnalyticsManager.LogEvent(AnalyticsServices.TreasureData, "Probe");
        return OnlineGame.Sent(game.Program.Files, "warehouse")[^1];
    }

    /// <summary>
    /// GetProperty throws for a missing column, so an absent value fails the test and can't pass as
    /// an empty one.
    /// </summary>
    private static string Values(JsonElement row, string columns) => string.Join(' ', columns.Split(' ').Select(column => row.GetProperty(column)));
}
