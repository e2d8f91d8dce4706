/*
 * Follows the player's ways into the hub and the event maps and out again: by link, map node, Done
 * button, preview screen and prompt. Most tests start a HolidayGame, close what is open where it
 * would be in the way, open a map or the hub and then look at which view or map is active. The
 * last test runs one scenario for the holiday, the journey and the weekly event, with the Gates
 * variant supplying managers whose first gate stands before the same level. Listener takes the
 * place of the audio manager and notes the sounds asked for.
 */
using Game.Ads;
using Game.Events;
using Game.LevelMap;
using Game.Screens;
using Game.Tests.Online;
using Game.Weekly;
using static Game.Tests.Weekly.WeeklyGames;

namespace Game.Tests.Events;

/// <summary>What leads to the hub and the maps, and away from them.</summary>
public class WaysAroundTheMapTests
{
    [Theory]
    [InlineData("holiday", "HolidaySagaMap")]
    [InlineData("travel", "TravelSagaMap")]
    public void A_link_opens_its_map_whose_settings_say_where_they_were_opened(string destination, string entryPoint)
    {
        // The keys switch on the analytics whose sent rows are searched below for the place the
        // settings were opened from.
        using var game = new HolidayGame(settings: OnlineGame.AnalyticsKeys);
        game.Wait(8).UI.DismissAllViewsImmediately(); // the services have started by then

        game.Manager.OnDeepLinkActivated($"spider://launch?{destination}");
        game.Click("Settings");

        Assert.Contains(OnlineGame.Sent(game.Program.Files, "warehouse"), row => $"{row}".Contains($"\"{entryPoint}\""));
    }

    [Fact]
    public void The_map_makes_way_for_the_previews_of_animations_and_comes_back()
    {
        using var game = new HolidayGame();
        game.Holidays.ShowSagaMap(shouldUnlockNextLevel: false);
        // The map object is kept, so the checks show that this very map is hidden and comes back,
        // not that a new one is built.
        KDREventsHubSagaMapWorldSpaceController map = game.Wait(1).Holidays.sagaMapWorldSpaceController;

        game.UI.ShowAnimationCollectionMenu();
        game.Wait(1);
        Assert.False(map.ActiveInTree);

        game.Click("Done");
        Assert.True(map.ActiveInTree);
        Assert.True(game.IsShown("Play Level 1"));
    }

    [Fact]
    public void Only_the_node_of_the_level_to_play_deals()
    {
        using var game = new HolidayGame();
        game.Holidays.ShowSagaMap(shouldUnlockNextLevel: false);

        // Level 1 is the one to play, so a click on node 2 leaves the map open and deals nothing.
        game.Wait(1).Holidays.OnSagaMapNodeClicked(2);
        Assert.True(game.Wait(1).Holidays.IsSagaMapActive);

        game.Holidays.OnSagaMapNodeClicked(1);
        game.Until(game.Logic.CanCardsBeTouchedRightNow);
        Assert.Equal((false, true), (game.Holidays.IsSagaMapActive, KDREventsHubManager.instance!.IsPlayingEvent()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_hub_is_left_for_the_game_in_progress_or_else_for_the_play_menu(bool isPlaying)
    {
        using var game = new HolidayGame();
        game.DealLevel();
        // Losing the game leaves none in progress, so Done has to lead to the play menu. In the
        // other case no view may remain over the cards.
        if (!isPlaying) game.Logic.LoseGame(isReplay: false);
        game.Wait(2).UI.DismissAllViewsImmediately();
        KDREventsHubManager.instance!.ShowEventsHub(showInstantly: true);

        game.Click("Done");

        Assert.Equal((!isPlaying, !isPlaying), (game.UI.IsViewDisplayed(), game.UI.GetTopmostUI() is KDRPlayMenuController));
    }

    [Fact]
    public void A_map_opens_with_its_own_sound_and_without_that_of_a_window()
    {
        using var game = new HolidayGame();
        game.Wait(1).UI.DismissAllViewsImmediately();
        // The usual audio manager has to go before the listener is added, so that the requests
        // reach the listener.
        KDRAudioManager.instance!.DestroyNow();
        var audio = game.Program.Add(new Listener { settings = new() { isAudioEnabled = true } });

        game.Holidays.ShowSagaMap(shouldUnlockNextLevel: false);
        game.Wait(1).Holidays.DismissSagaMap();

        // The list must hold this one sound, so neither a window's sound nor one from closing the
        // map may have been added.
        Assert.Equal([audio.coreAudioHooks.sagaMapOpen], audio.Heard);
    }

    /// <summary>
    /// The journey ends at midnight after the 7th, two days before the last day of the other two.
    /// </summary>
    [Theory]
    [InlineData("holiday", 9)]
    [InlineData("journey", 7)]
    [InlineData("week", 9)]
    public void Play_Now_on_the_last_day_leads_past_a_gate_by_way_of_a_video_and_the_gate_stays_open(string kind, int lastDay)
    {
        var settings = new Dictionary<string, string> { ["AdvertisingEnabled"] = "true", ["weekly_events_play_from_popup"] = "true" };
        using var game = new HolidayGame(settings: settings, now: new(2024, 3, lastDay, 10, 0, 0), variant: new Gates(hasHub: kind != "week"));
        KDRWeeklyEventsManager.instance?.ForceDelayedStartHasPassed();
        // Completes four levels, which leaves the gate before level 5 next. Find is called anew
        // each time, because the restart below replaces the managers.
        for (int level = 1; level < Gates.Level; level++) Find().Event.OnDealComplete();
        Assert.True(Find().Map.IsLevelBlocked(Gates.Level) && Find().AttemptToShowPrompt());

        game.Click("Play Now").Wait(StandInAdPanel.VideoSeconds).Program.Click("Collect Reward");
        // The gate opens shortly after the reward is collected; playing stops at once then, so
        // that the save below catches this state.
        game.Program.PlayUntil(() => !Find().Map.IsLevelBlocked(Gates.Level), seconds: 1);
        // The order matters: the pending saves are finished while files still take writes, and
        // only then are writes dropped. The open gate is thus stored, but nothing of the level
        // dealt afterwards.
        SaveWriter.Current.Finish();
        game.Program.Files.DropsWrites = true; // the next start follows a program that was killed here
        game.Until(game.Logic.CanCardsBeTouchedRightNow);
        Assert.True(game.Logic.eventLevel!.IsPlayingEventDeal());

        // Writes stay off during the restart, so that leaving the old program cannot store
        // anything more either.
        game.Restart().Program.Files.DropsWrites = false;
        // Four levels won and an open gate: the video's reward has outlived the killed program
        // although level 5 was never finished.
        Assert.Equal((Gates.Level - 1, false), (Find().Event.LevelsWon, Find().Map.IsLevelBlocked(Gates.Level)));

        (IObjectiveEvent Event, KDREventsHubSagaMapWorldSpaceController Map, Func<bool> AttemptToShowPrompt) Find() => kind switch
        {
            "holiday" => (game.Holidays, game.Holidays.sagaMapWorldSpaceController, game.Holidays.AttemptToShowEventEndingSoonPrompt),
            "journey" when KDRTravelEventsManager.instance is { } journeys => (journeys, journeys.sagaMapWorldSpaceController, journeys.AttemptToShowEventEndingSoonPrompt),
            _ => (Week, Week.sagaMapWorldSpaceController, Week.AttemptToShowWeeklyEventsEndingSoonPopup),
        };
    }

    /// <summary>
    /// Sets up either the hub with holiday and journey or the weekly event alone, with the first
    /// gate at the same level in each.
    /// </summary>
    private sealed class Gates(bool hasHub) : GameVariant
    {
        public const int Level = 5;

        /// <summary>
        /// A distance of 4 puts the first gate before level 5. Each read makes a new object, so the
        /// two managers do not share one.
        /// </summary>
        private static KDRSagaMapBlockerDefinition Rule => new() { blockerLevelsDistance = Level - 1 };

        public override Node[] CreateEventManagers() => hasHub
            ?
            [
                new SpiderEventsHubManager(), new SpiderHolidayEventsManager { defaultMapValues = new(50, [50], [], Rule) },
                new SpiderTravelEventsManager { defaultBlockerDefinition = Rule },
            ]
            : [new SpiderWeeklyEventsManager { sagaMapDefinitions = new() { blockerLevelsDistance = Level - 1, excludedBlockerLevels = [new(1, 2)] } }];
    }

    /// <summary>
    /// Notes each requested sound in order instead of playing it, and has its own set of hooks for
    /// the test to compare with.
    /// </summary>
    private sealed class Listener : KDRAudioManager
    {
        public List<KDRAudioHook> Heard { get; } = [];

        public override KDRCoreAudioHooks coreAudioHooks { get; } = new();

        protected override void DoPlayRequest(KDRAudioRequest request) => Heard.Add(request.requestedHook!);
    }
}
