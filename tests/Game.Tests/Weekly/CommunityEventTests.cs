using Engine.Widgets;
using Game.Tests.Events;
using Game.Tests.Online;
using Game.Weekly;
using Server;
using static Game.Weekly.KDRCommunityEventRewardItemView;

namespace Game.Tests.Weekly;

public partial class CommunityEventTests
{
    /// <summary>
    /// The tiers lie at totals of 100, 200 and 300, and the numbers in the tests are chosen around
    /// these. The helper tiers are deliberately out of order.
    /// </summary>
    private const string Config = """
        {"startDate": "3/7/2024", "endDate": "3/14/2024", "tierRequirements": [100, 200, 300], "helperThresholds": [2, 5], "helperTiers": [1000, 500000, 10000]}
        """;

    // the card backs from 20 on are hidden until they are earned
    private const string Variants = """
        {"a": {"ID": "gems", "name": "Gems", "rewards": [[{"resourceID": 20, "resourceType": 0}], [{"resourceID": 21, "resourceType": 0}], [{"resourceID": 22, "resourceType": 0}]]},
         "b": {"ID": "gold", "name": "Gold", "rewards": [[{"resourceID": 23, "resourceType": 0}], [{"resourceID": 1, "resourceType": 1}], [{"resourceID": 2, "resourceType": 2}]]}}
        """;

    /// <summary>
    /// Ten o'clock on the start date of Config; the tests count their days from here.
    /// </summary>
    private static readonly DateTime FirstDay = new(2024, 3, 7, 10, 0, 0);

    private static KDRTimedEventLibraryManager Library => KDRTimedEventLibraryManager.instance!;

    /// <summary>
    /// Looked up at each use and not kept, so a test gets the current manager after a Restart too.
    /// </summary>
    private static KDRCommunityEventManager Community => Library.GetManager<KDRCommunityEventManager>()!;

    /// <summary>
    /// Needs an event in the list, and throws when there is none.
    /// </summary>
    private static KDRCommunityEventData Event => Community.eventList[0];

    [Fact]
    public void An_event_runs_from_its_announcement_to_its_end_with_the_totals_of_the_server()
    {
        using var server = new StandInServer();
        var totals = server.Find<CommunityService>().Totals;
        Dictionary<string, string> settings = Announced(server);
        using HolidayGame game = Start(settings);
        Assert.True(game.Wait(1).IsShown("See what all players win together"));
        Assert.True(Library.ShowStartupPrompts());
        game.Click("Gold").Program.Press(Key.Escape).Play(1); // doesn't choose
        game.Click("Gems").Click("Choose").Program.Press(Key.Escape).Play(1); // nor does it close
        Assert.False(game.Click("Done").UI.IsViewDisplayed());
        // Before the event starts, neither joining nor choosing asks the server for anything.
        Assert.Empty(server.Requests);

        // The announcement and the config are withdrawn, so from here on the event has to run on
        // what the game saved.
        settings.Remove("CommunityEvent_DynamicKeys");
        settings.Remove("CommunityEvent_spring_Config");
        // One short of the first tier at 100, so that the single win below reaches it.
        totals[(5, 1)] = 99;
        WaitFor(game.Restart(FirstDay), total: 99);
        Assert.True(Library.ShowStartupPrompts());
        Assert.True(game.Click("See Progress").IsShown(KDRCommunityEventData.FormatProgressPercentage(0.99f)));

        game.Click("Done").Logic.DealNewWinningGame();
        // Waits until the cards may be touched, since the new deal has to be finished before the
        // game is declared won.
        game.Until(game.Logic.CanCardsBeTouchedRightNow).Logic.OnGameWon();
        WaitFor(game, total: 100).SitOutTheShow().Wait(3);
        KDRCommunityEventRewardGroupView track = game.Program.Stage.Root.Find<KDRCommunityEventRewardGroupView>()!;
        // A total of 100 completes the first tier, makes the second the current one and leaves the
        // third locked. Card back 20 is the reward of the first.
        Assert.Equal([TierState.Completed, TierState.InProgress, TierState.Locked], track.rewardItems.Select(item => item.curState));
        Assert.Equal([20], EarnedBacks(game));
        foreach (bool hasPreview in new[] { false, true })
        {
            track.SetRewardPreviewEnabled(hasPreview);
            // The preview switch is followed by a refresh before the items are read. Only the
            // completed tier can then be pressed, and only with previews on.
            track.Refresh();
            Assert.Equal([hasPreview, false, false], track.rewardItems.Select(item => item.Interactable));
        }

        // Past the second tier at 200 and short of the third at 300, so one reward is left.
        totals[(5, 1)] = 250;
        WaitFor(game.Restart(), total: 250);
        Assert.True(game.Restart().Wait(1).IsShown("Gems: one reward to go"));
        game.UI.timedEventToolbar!.currentlyDisplayedElement.timedEventPlayfieldButton.Clicked!();
        // Closes the popup for the new reward and puts it to use, which makes 21, the card back of
        // the second tier, the current one.
        game.Click("Close").Click("Use It").Click("Set").Wait(2);
        Assert.Equal((21, false), (game.Logic.currentCardBack.UniqueId, game.UI.IsViewDisplayed()));

        // Twenty days after the start lies well past the end on the 14th, so the results are due.
        game.Restart(FirstDay.AddDays(20));
        Assert.True(Library.ShowStartupPrompts());
        Assert.True(game.Wait(1).IsShown("We did it"));
        game.Click("Close").Restart();
        // At the end all four backs are given, also 22, whose tier at 300 was not reached with
        // 250, and 23, which belongs to the variant not chosen.
        Assert.Equal([20, 21, 22, 23], EarnedBacks(game));
        Assert.False(Library.HasActiveEvent() || game.UI.timedEventToolbar is not null);
    }

    [Fact]
    public void A_total_never_falls_and_a_wrong_signature_counts_nothing()
    {
        using var server = new StandInServer();
        var totals = server.Find<CommunityService>().Totals;
        totals[(5, 1)] = 150;
        Dictionary<string, string> settings = Announced(server);
        using HolidayGame game = WaitFor(Start(settings, FirstDay), total: 150);

        totals[(5, 1)] = 10;
        // The server adds the win to its 10 and answers 11. That is below the cached 150, so the
        // post counts as not taken and the cache stays.
        Assert.False(Post(game));
        Assert.Equal((11, 150), (totals[(5, 1)], Event.serverData.cachedCommunityProgress));

        settings["CommunitySalt"] = "guessed";
        // The changed salt is used after the restart and spoils the signature. The server refuses
        // the win, and its total stays at 11.
        Assert.False(Post(game.Restart()));
        Assert.Equal(11, totals[(5, 1)]);
    }

    [Fact]
    public void A_server_that_has_not_answered_is_asked_again_after_five_minutes_and_then_hourly()
    {
        using var server = new StandInServer { Fault = Fault.Silent };
        server.Find<CommunityService>().Totals[(5, 1)] = 40;
        using HolidayGame game = Start(Announced(server), FirstDay);
        // The first request must have arrived while the server is silent; otherwise the later
        // answer would not prove a second attempt.
        game.Program.WaitUntil(() => !server.Requests.IsEmpty);
        game.Wait(6);

        server.Fault = Fault.None;
        // Five minutes after the unanswered request the game asks again and gets 40. Another half
        // hour is too short for the hourly request that follows a success.
        game.Now += TimeSpan.FromMinutes(5);
        WaitFor(game, total: 40).Now += TimeSpan.FromMinutes(30);

        game.Wait(1);
        // Had the game asked again after the jump, this would be near 0 and not near 1800.
        Assert.InRange(Event.serverData.GetSecondsSinceLastRequest(), 1800, 1810);
    }

    /// <summary>
    /// Days count from the 7th: -1 is the 6th, the day before the start, and 6 is the 13th, the
    /// last day but one. The 15th comes after play, and on the 16th the event has elapsed.
    /// </summary>
    [Theory]
    [InlineData(-2, KDRTimedEventStatus.NotStarted)]
    [InlineData(-1, KDRTimedEventStatus.BeforePlayable)]
    [InlineData(6, KDRTimedEventStatus.Playable)]
    [InlineData(8, KDRTimedEventStatus.AfterPlayable)]
    [InlineData(9, KDRTimedEventStatus.Elapsed)]
    public void The_calendar_moves_the_status_only_forward(int day, KDRTimedEventStatus status)
    {
        using HolidayGame game = Start(Announced(), FirstDay.AddDays(day));

        // Setting the clock back by a month must not lead an event back to an earlier status.
        game.Now = FirstDay.AddDays(-30);
        Event.SetTimedEventStatus();

        Assert.Equal((status, day is -1 or 6), (Event.currentEventStatus, Library.HasActiveEvent()));
    }

    [Fact]
    public void An_event_that_a_wrong_clock_puts_before_its_start_comes_back()
    {
        Dictionary<string, string> settings = Announced();
        using HolidayGame game = Start(settings, FirstDay);
        Community.OnVariantChosen("gems");
        // Without the announcement, the event can come back only from the saved data.
        settings.Remove("CommunityEvent_DynamicKeys");

        // Sixty days early the event is not active, but it must not be thrown away, since the next
        // restart expects it with its variant.
        game.Restart(FirstDay.AddDays(-60));
        Assert.False(Library.HasActiveEvent());
        game.Restart(FirstDay);

        Assert.True(Library.HasActiveEvent());
        Assert.Equal("gems", Event.variantSelected);
    }

    [Fact]
    public void A_popup_that_could_not_open_is_still_due()
    {
        using HolidayGame game = Start(Announced(), FirstDay);
        Community.OnVariantChosen("gems");

        // Without a catalogue the popup cannot open: the call returns false and logs one error.
        // The popup must not be marked as shown by that, or the second attempt would find nothing
        // due.
        Community.catalogue = null;
        Assert.False(Library.ShowStartupPrompts());
        Assert.Single(game.TakeErrors());

        Community.catalogue = new();
        Assert.True(Library.ShowStartupPrompts() && game.Wait(1).IsShown("It's time to play"));
    }

    [Fact]
    public void The_results_open_with_the_events_own_sound_alone()
    {
        using HolidayGame game = Start(Announced(), FirstDay);
        Community.OnVariantChosen("gems");
        // Sound has to be on before the results open. Which sounds were used is then read from
        // which clips are loaded.
        game.Manager.gameSettings.isAudioEnabled = true;

        Community.ConfigureResultsScreen(new KDRGameWonResult(false, 500, 60, 100, 0, 0, false, false, false), game.UI.ShowResultsUI(performNewRecordAnimations: false));

        KDRCoreAudioHooks sounds = KDRAudioManager.instance!.coreAudioHooks;
        Assert.Equal((true, false), (sounds.crownAppear.IsClipLoaded(), sounds.windowInSound.IsClipLoaded()));
    }

    [Fact]
    public void Who_joins_late_is_not_told_of_old_tiers_and_ranks_by_his_own_wins()
    {
        using HolidayGame game = Start(Announced(), FirstDay.AddDays(3));
        // Set before the variant is chosen, so the tiers at 100 and 200 count as reached before
        // the player joined.
        Event.serverData.cachedCommunityProgress = 200;

        Community.OnVariantChosen("gems");
        for (int win = 0; win < 3; win++) Library.OnGameWon();

        Assert.False(Event.ShouldShowUnlockedPopup());
        // 200 is exactly a tier, so nothing is done towards 300 yet, but the value is 0.001 and
        // not 0. Three wins lie between the thresholds 2 and 5, which gives the middle helper tier
        // by size, 10,000.
        Assert.Equal((0.001f, "10,000"), (Event.GetProgressTowardsNextTierPercentageValue(false), Event.GetHelperRankingTopPlayersNumberText(false)));
    }

    [Fact]
    public void Tiers_that_the_makers_add_to_a_running_event_are_told_like_the_others()
    {
        using HolidayGame game = Start(Announced(), FirstDay);
        Community.OnVariantChosen("gems");
        // Works on a copy, so that the event receives a new definition and its current one is not
        // changed from under it.
        KDRCommunityEventDefinition longer = Event.eventDefinition.Copy();
        longer.tierRequirements = [.. longer.tierRequirements, new(400), new(500)];

        Event.SetTimedEventDefinition(longer);
        Event.serverData.cachedCommunityProgress = 400;
        // A total of 400 reaches four of the five tiers. With the popups of tiers 0 to 2 marked as
        // shown, index 3 is the next one, and one reward is left.
        for (int tier = 0; tier < 3; tier++) Event.MarkUnlockPopupShown(tier);

        Assert.Equal(3, Event.GetTierForNextUnlockPopup());
        // Takes two messages, because the toolbar has more than one to tell and either may come
        // first.
        Assert.Contains("Gems: one reward to go", new[] { Event.TakeToolbarMessage(), Event.TakeToolbarMessage() });
    }

    [Fact]
    public void A_reward_is_the_players_as_soon_as_he_is_told_of_it()
    {
        using HolidayGame game = Start(Announced(), FirstDay);
        Community.OnVariantChosen("gems");
        Event.serverData.cachedCommunityProgress = 100;
        // Reaching the total alone does not give the reward; opening the popup for it does.
        Assert.Empty(EarnedBacks(game));

        Assert.True(Community.ShowNextUnlockedPopupIfNeeded());

        Assert.Equal([20], EarnedBacks(game));
    }

    [Fact]
    public void The_strip_rests_behind_a_screen_and_stays_away_with_the_toolbar()
    {
        using HolidayGame game = Start(Announced(), FirstDay);
        Node strip = game.UI.timedEventToolbar!;

        game.UI.ShowDailyChallengesUI();
        game.Wait(1);
        // A full screen view puts the strip to rest, and dismissing it brings the strip back.
        Assert.False(strip.Active);
        game.UI.DismissAllViewsImmediately();
        game.Wait(1);
        Assert.True(strip.Active);

        // With the HUD switched off, the strip has to stay away when the play menu opens.
        game.UI.ShowHUD(false);
        game.UI.ShowPlayMenu();
        game.Wait(1);
        Assert.False(strip.Active);
    }

    [Fact]
    public void The_analytics_hear_of_the_popups_their_buttons_and_the_choice()
    {
        using HolidayGame game = Start(new(Announced().Concat(OnlineGame.AnalyticsKeys)));
        Library.HandleToolbarButtonClicked();
        // The clock moves to the first day only after the choice, so the next press of the toolbar
        // button opens the popup of the start.
        game.Click("Gems").Click("Choose").Click("Done").Now = FirstDay;
        Library.HandleToolbarButtonClicked();
        game.Click("See Progress").Click("Done");
        // The button has already shown this popup; resetting the flag makes it due once more after
        // a game.
        Event.hasShownEventStartPopup = false;
        Library.ShowAfterGamePrompts();
        game.Click("Close");

        // Names are compared by what follows "CommunityEvent", and events without that word are
        // left out. The space at the end of "TimeToPlayPrompt " belongs to the name that is sent.
        Assert.Equal(["ButtonPress", "FirstPrompt", "ConfirmPress", "ButtonPress", "TimeToPlayPrompt ", "TTPHubPress", "HubShown", "TimeToPlayPrompt ", "TTPClosePress"],
            OnlineGame.Sent(game.Program.Files, "events").Select(line => $"{line.GetProperty("name")}".Split("CommunityEvent"))
                .Where(parts => parts.Length > 1).Select(parts => parts[1]));
        Assert.Equal("gems", OnlineGame.Sent(game.Program.Files, "warehouse")[^1].GetProperty("CommunityEventChoice").GetString());
    }

    [Theory]
    [InlineData(KDRCommunityEventPopupType.StartingSoon, true)]
    [InlineData(KDRCommunityEventPopupType.RewardUnlocked, false)]
    [InlineData(KDRCommunityEventPopupType.None, false)]
    public void The_catalogue_opens_a_popup_only_when_it_has_something_to_show(KDRCommunityEventPopupType type, bool opens)
    {
        using HolidayGame game = Start(Announced());
        Community.OnVariantChosen("gems");
        // Clears away what the choice opened, so that the topmost view at the end can only come
        // from the catalogue.
        game.Wait(1).UI.DismissAllViewsImmediately();
        KDRICommunityEventController? made = null;

        Assert.Equal(opens, Community.catalogue!.ShowPopup(type, Community, Event, onInstantiate: popup => made = popup));

        Assert.Equal(opens, made is not null);
        // This holds in both cases: the popup that was made is on top, or both sides are null
        // because none was made.
        Assert.Same(made, game.UI.GetTopmostUI());
    }

    [Fact]
    public void The_time_left_is_right_at_once_when_the_computer_has_slept()
    {
        using HolidayGame game = Start(Announced());
        Community.OnVariantChosen("gems");
        game.Wait(1).UI.DismissAllViewsImmediately();
        Community.catalogue!.ShowPopup(KDRCommunityEventPopupType.StartingSoon, Community, Event);
        Label shown = game.Wait(1).Program.Stage.Root.Find<KDRTimedEventCountdownTimer>()!.Find<Label>()!;
        Assert.Contains("13:59", shown.Text);
        // The clock jumps two hours while little more than a second is played. A timer that
        // subtracted played time would still show about 13:59, so the rest has to be worked out
        // from the clock.
        game.Now = game.Now.AddHours(2);
        game.Wait(1.2f);
        Assert.Contains("11:59", shown.Text);
    }

    /// <summary>
    /// Copies the server's own Community settings first; the entries below then add to them or
    /// replace those with the same key. Without a server only these entries remain.
    /// </summary>
    private static Dictionary<string, string> Announced(StandInServer? server = null) =>
        new(server?.Settings.Where(setting => setting.Key.StartsWith("Community")) ?? [])
        {
            ["CommunityEvent_DynamicKeys"] = """["spring"]""", ["CommunityEvent_spring_Config"] = Config, ["CommunityEvent_spring_Variants"] = Variants,
            ["RubyWebApp"] = "a", ["SeaWavesApp"] = "b", ["EmeraldLatticeApp"] = "c", ["GoldenRaysApp"] = "d", // or the rewards wouldn't be hidden
        };

    private static HolidayGame Start(Dictionary<string, string> settings, DateTime? now = null) => new(settings: settings, now: now, variant: new WithLibrary());

    /// <summary>
    /// Asks for the four backs that start out hidden, 20 to 23, and returns the ids of those that
    /// are active, in rising order.
    /// </summary>
    private static IEnumerable<int> EarnedBacks(HolidayGame game) =>
        Enumerable.Range(20, 4).Where(id => game.Logic.playCustomizationOptions.GetCardBackForId(id)!.IsActive);

    /// <summary>
    /// Watches the cached total and not the server's, so the answer has arrived and been stored
    /// when this returns. The total must match exactly. The game is returned for chaining.
    /// </summary>
    private static HolidayGame WaitFor(HolidayGame game, int total)
    {
        game.Program.WaitUntil(() => Event.serverData.cachedCommunityProgress == total);
        return game;
    }

    private static bool Post(HolidayGame game)
    {
        // Null means that no answer has come yet, which keeps waiting apart from a refusal, where
        // the answer is false.
        bool? isTaken = null;
        Community.serverManager.PostStatsToCommunity(Event, 1, answer => isTaken = answer);
        game.Program.WaitUntil(() => isTaken is not null);
        return isTaken == true;
    }

    /// <summary>
    /// Gives the game a library with the community manager as its only child, so no other timed
    /// event takes part in the prompts or the toolbar.
    /// </summary>
    private sealed class WithLibrary : GameVariant
    {
        public override Node[] CreateEventManagers() => [new KDRTimedEventLibraryManager { Children = [new KDRCommunityEventManager(new())] }];
    }
}
