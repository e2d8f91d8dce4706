/*
 * Checks what wins, events, days in a row, links and merges do to experience, levels, titles and
 * card backs. Tests start a GoalsGame or OnlineGame and then mostly act through the static Player.
 * Where something must outlast the program, several games run one after another over the same
 * MemoryFiles, each disposed before the next, with daysLater moving the clock. Level changes pass
 * through a queue of deltas, and the title results depend on whether a delta was dequeued or is
 * still waiting.
 */
using System.Globalization;
using Engine.Files;
using Game.Goals;
using Game.Tests.Online;
using Game.Tests.Spider;
using Server;
using static Game.Tests.Goals.GoalsGame;

namespace Game.Tests.Goals;

public class ProgressionTests
{
    private const string Secret = "0123456789abcdef";

    private static uint ExperienceOfLevelThree => (uint)Player.levelData.GetTotalExperiencePointsNeededForLevel(3);

    /// <summary>
    /// The table's entry at index n is the cost of rising to level n. With 60 points already there,
    /// 700 more make 760: 100 leads to level 2, 150 to level 3, 200 to level 4 and 200 again to
    /// level 5, leaving 110.
    /// </summary>
    [Theory]
    [InlineData(39, 1, 99)]
    [InlineData(40, 2, 0)]
    [InlineData(300, 3, 110)]
    [InlineData(700, 5, 110)] // the last threshold holds for all that follow
    public void Experience_crosses_any_number_of_levels_in_one_change(uint added, uint level, uint left)
    {
        using var game = new GoalsGame();
        Player.levelData = new() { levelData = [0, 0, 100, 150, 200] };
        // Added without a delta, so the queue holds only the second change; the null at the end
        // shows that several levels crossed at once make one entry.
        Player.AddExpToPlayer(60, doQueueDelta: false);
        Player.AddExpToPlayer(added);
        Assert.Equal(new(added, 1, 60, level, left), Player.DequeueProgressionDeltaQueue());
        Assert.Null(Player.DequeueProgressionDeltaQueue());
    }

    /// <summary>
    /// A win pays 150, plus 100 as the first, fifth or tenth of its day. The second start plays
    /// wins 4 to 11, which puts its 250s at places 2 and 7; a count held only in memory would pay
    /// the first bonus again.
    /// </summary>
    [Fact]
    public void The_first_fifth_and_tenth_win_of_a_day_pay_more_however_often_the_game_is_started()
    {
        MemoryFiles files = PlayedGame.NewFiles();
        Assert.Equal([250, 150, 150], Wins(3, day: 0));
        Assert.Equal([150, 250, 150, 150, 150, 150, 250, 150], Wins(8, day: 0));
        Assert.Equal([250, 150], Wins(2, day: 1));

        uint[] Wins(int count, int day)
        {
            using var game = new GoalsGame(files: files, daysLater: day);
            // The spread runs the query to its end before the game is disposed; a lazy sequence
            // would add the wins too late.
            return [.. Enumerable.Range(0, count).Select(_ => Player.AddExpForGameWon(null).GetTotalExpApplied())];
        }
    }

    /// <summary>
    /// The day's first win is worth 250. A factor of 1.5 makes it 375, and the doubling for a
    /// return after 15 days makes that 750. A factor that can't be read in invariant form, or NaN,
    /// counts as 1.
    /// </summary>
    [Theory]
    [InlineData(" 1.5 ", 0, true, 375)]
    [InlineData("1.5", 15, true, 750)]
    [InlineData("0.5", 0, true, 125)]
    [InlineData("1,5", 0, true, 250)]
    [InlineData("NaN", 0, true, 250)]
    [InlineData("1.5", 15, false, 500)] // without the server's date only the return counts
    public void An_event_and_a_return_multiply_a_win(string multiplier, int daysAway, bool hasServer, uint paid)
    {
        MemoryFiles files = PlayedGame.NewFiles();
        // This first start leaves files behind, without which the later one couldn't be recognised
        // as a return.
        new OnlineGame(files: files).Dispose();
        using var server = new StandInServer();
        Dictionary<string, string> settings = Event("spring", new(2000, 1, 1), new(2999, 1, 1));
        settings["PE_XPMultiplier"] = multiplier;
        foreach ((string name, string value) in server.Settings) settings[name] = value;
        server.Fault = hasServer ? Fault.None : Fault.Status500;
        using var game = new OnlineGame(settings, files, daysAway);
        if (hasServer) game.WaitUntil(() => KDRServerTimeManager.instance!.lastRequestSucceeded);

        Assert.Equal(paid, Player.AddExpForGameWon(null).GetTotalExpApplied());
        Assert.Equal(paid, Player.GetTotalPlayerExp());
    }

    /// <summary>
    /// The second start earns the doubling and the third has an earlier clock. Falling back from
    /// day 3650 to day 1 ends the reward, while a step of 0.3 days, from 15 to 14.7, still leaves
    /// it in force.
    /// </summary>
    [Theory]
    [InlineData(3650, 1, 250)] // the clock was wrong for one start
    [InlineData(15, 14.7, 500)] // a flight westwards
    public void The_reward_for_a_return_ends_although_the_clock_goes_back(double daysAway, double daysAfterwards, uint paid)
    {
        MemoryFiles files = PlayedGame.NewFiles();
        new GoalsGame(files: files).Dispose();
        new GoalsGame(files: files, daysLater: daysAway).Dispose();
        using var game = new GoalsGame(files: files, daysLater: daysAfterwards);
        Assert.Equal(paid, Player.AddExpForGameWon(null).GetTotalExpApplied());
    }

    /// <summary>
    /// A win recorded seven days ahead still withholds the first-win bonus once the clock is back,
    /// so 150 is paid. At eight days ahead it no longer does, and the full 250 comes again.
    /// </summary>
    [Theory]
    [InlineData(7, 150)]
    [InlineData(8, 250)]
    public void A_win_under_a_clock_ahead_keeps_the_days_bonus_back_only_when_that_may_have_been_right(int daysAhead, uint paid)
    {
        MemoryFiles files = PlayedGame.NewFiles();
        using (new GoalsGame(files: files, daysLater: daysAhead)) Player.AddExpForGameWon(null);
        using var game = new GoalsGame(files: files);
        Assert.Equal(paid, Player.AddExpForGameWon(null).GetTotalExpApplied());
    }

    [Fact]
    public void An_events_factor_is_read_the_same_in_every_culture()
    {
        Dictionary<string, string> settings = Event("spring", new(2000, 1, 1), new(2999, 1, 1));
        settings["PE_XPMultiplier"] = "1.5";
        using var game = new GoalsGame(settings: settings);
        var spring = new KDRProgressionEvent();
        CultureInfo usual = CultureInfo.CurrentCulture;
        try
        {
            // German puts the comma before decimals and the point between groups of digits, so
            // parsing by the current culture would turn 1.5 into 15.
            CultureInfo.CurrentCulture = new("de-DE");
            spring.DoFirstUpdate();
        }
        finally
        {
            CultureInfo.CurrentCulture = usual;
        }
        Assert.Equal(1.5f, spring.currentXPMultiplier);
    }

    [Fact]
    public void The_short_report_of_a_win_names_the_deal_and_the_level()
    {
        using GoalsGame game = new GoalsGame(WinGoals(each: 1, wins: 9)).PlayKnownGame();
        Dictionary<string, string> report = game.Logic.GetParamsForGameWonAnalyticEvent(game.Logic.currDeal!, game.Logic.gameWonResult!);
        Assert.Equal(("Random", "1", "250"), (report["shuffle"], report["progression_currentlevel"], report["progression_currentxp"]));
    }

    /// <summary>
    /// The event runs from day 3 to day 5 with two days of notice, so day 0 is too early and day 6
    /// too late. Days 2 and 4 and the second start on day 5 stay silent because their phase was
    /// already announced. Another event id is remembered separately, so summer still announces its
    /// ending.
    /// </summary>
    [Fact]
    public void Each_phase_of_an_event_is_announced_once()
    {
        MemoryFiles files = PlayedGame.NewFiles();
        DateTime first;
        using (new GoalsGame(files: files)) first = KDRDateTime.Today.AddDays(3);
        Assert.Equal(["", "Soon", "", "Now", "", "Last", "", ""], new[] { 0, 1, 2, 3, 4, 5, 5, 6 }.Select(day => Announced("spring", day)));
        Assert.Equal("Last", Announced("summer", day: 5));

        string Announced(string id, int day)
        {
            using var game = new GoalsGame(files: files, daysLater: day, settings: Event(id, first, first.AddDays(2)));
            Player.progressionEvent.AttemptToShowEventMessage();
            game.Wait(1);
            return string.Concat(((string[])["Soon", "Now", "Last"]).Where(game.IsShown));
        }
    }

    /// <summary>
    /// The hash covers the level followed by the key; an unsigned row hashes the level alone. A
    /// valid link to level 2 leaves a player at level 3 unchanged without an error, while 0 and
    /// 2000000000 are refused despite a matching hash.
    /// </summary>
    [Theory]
    [InlineData("40", true, 40, false)]
    [InlineData("9999", true, 9999, false)]
    [InlineData("2", true, 3, false)]
    [InlineData("40", false, 3, true)]
    [InlineData("0", true, 3, true)]
    [InlineData("2000000000", true, 3, true)]
    public void A_signed_link_raises_the_player_to_a_level_that_can_be_reached(string level, bool isSigned, uint reached, bool isRefused)
    {
        using var game = new OnlineGame(new Dictionary<string, string> { ["LevelRestoreSecret"] = Secret });
        Player.SetTitleGenderSelected(KDRGender.Female);
        Player.AddExpToPlayer(ExperienceOfLevelThree, doQueueDelta: false);
        game.Launch($"spider://launch?prgrst={level}&prgrsth={KDRUtil.CalcMD5(level + (isSigned ? Secret : ""))}");

        Assert.Equal((reached, 0u), (Player.GetPlayerLevel(), Player.GetExpForCurrentPlayerLevel()));
        Assert.Equal(isRefused, game.Errors.Any());
        Assert.Equal(reached > 3 ? 0 : 2, Player.GetNumNewTitles());
    }

    /// <summary>
    /// The selected title stays 0 while the delta waits and becomes 2 when it is dequeued. Once the
    /// older title 1 is chosen, further levels keep it and at most add a Roman numeral.
    /// </summary>
    [Fact]
    public void The_newest_title_follows_the_level_once_that_has_been_shown_and_an_older_one_stays()
    {
        using var game = new GoalsGame();
        Player.AddExpToPlayer(ExperienceOfLevelThree);
        Assert.Equal(0, Player.GetSelectedTitleID());
        Player.DequeueProgressionDeltaQueue();
        Assert.Equal(2, Player.GetSelectedTitleID());

        Player.SetSelectedTitleID(1);
        string title = Player.GetPlayerTitleWithLevel();
        Player.AddExpToPlayer(1000, doQueueDelta: false);
        Assert.Equal(title, Player.GetPlayerTitleWithLevel());
        Player.AddExpToPlayer(1_000_000);
        Assert.Matches($"^{title} [IVXLC]+$", Player.GetPlayerTitleWithLevel());
    }

    [Fact]
    public void A_title_follows_a_level_that_was_never_shown_because_the_program_ended()
    {
        MemoryFiles files = PlayedGame.NewFiles();
        using (var game = new GoalsGame(files: files))
        {
            Player.AddExpToPlayer(ExperienceOfLevelThree);
            // Saved while the delta is still queued, so the next start has to settle the title
            // although nobody dequeued it.
            game.Manager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
        }
        using (new GoalsGame(files: files)) Assert.Equal(2, Player.GetSelectedTitleID());
    }

    /// <summary>
    /// The bonus is 25 and grows by 15 with each consecutive day, to 40 and 55. A second start on
    /// day 0 gets nothing, and because day 3 is left out, day 4 begins at 25 again.
    /// </summary>
    [Fact]
    public void The_login_bonus_grows_with_each_day_in_a_row()
    {
        MemoryFiles files = PlayedGame.NewFiles();
        Assert.Equal([25, null, 40, 55, 25], new[] { 0, 0, 1, 2, 4 }.Select(day =>
        {
            using var game = new GoalsGame(files: files, daysLater: day);
            return (int?)Player.AwardLoginBonusIfAvailable()?.expAdded;
        }));
    }

    /// <summary>
    /// The other device went from 50 points to level three plus 10, a gain of level three minus 40.
    /// With the 100 already here that makes level three plus 60; adding its whole total would count
    /// the earlier 50 again.
    /// </summary>
    [Fact]
    public void Another_device_adds_only_what_it_has_gained_since_the_last_merge()
    {
        using var game = new GoalsGame();
        Player.AddExpToPlayer(100, doQueueDelta: false);
        KDRPlayerProfile before = new() { progressionExp = 50 };
        KDRPlayerProfile now = new() { progressionLevel = 3, progressionExp = 10, progressionTitleID = 1, progressionTitleGender = KDRGender.Female };
        game.Manager.playerProfile.MergeNewDataFromCloud(now.Saved(), before.Saved());
        Assert.Equal((ExperienceOfLevelThree + 60ul, 1, KDRGender.Female), (Player.GetTotalPlayerExp(), Player.GetSelectedTitleID(), Player.GetTitleGenderSelected()));
    }

    /// <summary>
    /// Ids 20 to 23 are the four backs under test. One is unlocked by name and becomes 21, the
    /// other by its number 23, and both must still be active after a new start.
    /// </summary>
    [Fact]
    public void A_card_back_is_hidden_until_it_is_earned_and_then_for_ever_there()
    {
        MemoryFiles files = PlayedGame.NewFiles();
        Dictionary<string, string> apps = new() { ["RubyWebApp"] = "a", ["SeaWavesApp"] = "b", ["EmeraldLatticeApp"] = "c", ["GoldenRaysApp"] = "d" };
        using (var game = new GoalsGame(files: files, settings: apps))
        {
            KDRVisualCustomizationUnlockableRewards rewards = game.Manager.visualCustomizationUnlockableRewards;
            Assert.Empty(Earned(game));
            Assert.True(rewards.AttemptToUnlockCardBackReward("SeaWaves", showMessage: true));
            Assert.False(rewards.AttemptToUnlockCardBackReward("SeaWaves", showMessage: true));
            rewards.AttemptToUnlockDynamicReward(KDRVisualCustomizationRewardType.CardBack, "23");
            Assert.True(game.Wait(1).IsShown("You earned a new card back"));
        }
        using var next = new GoalsGame(files: files, settings: apps);
        Assert.Equal([21, 23], Earned(next));
        Assert.NoErrors(next.Errors);

        static IEnumerable<int> Earned(GoalsGame game) => Enumerable.Range(20, 4).Where(id => game.Logic.playCustomizationOptions.GetCardBackForId(id)!.IsActive);
    }

    private static Dictionary<string, string> Event(string id, DateTime first, DateTime last) => new()
    {
        ["PE_EventID"] = id, ["PE_PriorDays"] = "2", ["PE_TitlePrior"] = "Soon", ["PE_TitleDuring"] = "Now", ["PE_TitleEnding"] = "Last",
        ["PE_StartDate"] = first.ToString("d", CultureInfo.InvariantCulture), ["PE_EndDate"] = last.ToString("d", CultureInfo.InvariantCulture),
    };
}
