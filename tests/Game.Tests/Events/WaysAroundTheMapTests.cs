using Game.Events;
using Game.LevelMap;
using Game.Screens;
using Game.Tests.Online;

namespace Game.Tests.Events;

/// <summary>What leads to the hub and the maps, and away from them.</summary>
public class WaysAroundTheMapTests
{
    [Theory]
    [InlineData("holiday", "HolidaySagaMap")]
    [InlineData("travel", "TravelSagaMap")]
    public void A_link_opens_its_map_whose_settings_say_where_they_were_opened(string destination, string entryPoint)
    {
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
        KDRAudioManager.instance!.DestroyNow();
        var audio = game.Program.Add(new Listener { settings = new() { isAudioEnabled = true } });

        game.Holidays.ShowSagaMap(shouldUnlockNextLevel: false);
        game.Wait(1).Holidays.DismissSagaMap();

        Assert.Equal([audio.coreAudioHooks.sagaMapOpen], audio.Heard);
    }

    private sealed class Listener : KDRAudioManager
    {
        public List<KDRAudioHook> Heard { get; } = [];

        public override KDRCoreAudioHooks coreAudioHooks { get; } = new();

        protected override void DoPlayRequest(KDRAudioRequest request) => Heard.Add(request.requestedHook!);
    }
}
