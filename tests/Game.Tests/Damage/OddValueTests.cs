/*
 * Gives the game saved values and server settings far outside their range and expects one log line
 * for each, with play going on. The save test starts a program three times on one save, damaging
 * it after the first start. The settings test leaves files behind from one game and opens them in
 * a second with an enormous duration.
 */
using Engine.Files;
using Game.Events;
using Game.Tests.App;
using Game.Tests.Online;
using Game.Tests.Spider;
using Game.Tests.Weekly;

namespace Game.Tests.Damage;

public sealed class OddValueTests
{
    /// <summary>Each of these once froze the game, filled the memory, or threw.</summary>
    public static TheoryData<string, object> OddValues => new()
    {
        { "HolidayEventsNumExpired", int.MaxValue },
        { "HolidayEventsActive_0NumberOfNodes", int.MaxValue },
        { "HolidayEventsActive_0BlockerDistance", int.MaxValue },
        { "HolidayEventsActive_0BlockerExclusionLevels", "2,2000000000;" },
        { "HolidayEventsLatestDateTimeEver", DateTime.MaxValue.Ticks },
        { "HolidayEventsArchive_0EventProgress", int.MaxValue },
        { "WeeklyEventRefresh", 1L },
        { "TutorialEndDate", -1L },
        { "SPI_WDM_DEAL_0ScoreTableNumEntries", int.MaxValue },
        { "SPI_WDM_DEAL_0Type", (int)KDRDealBase.Type.Daily },
        { "WeeklyLeaderboard_8_NumEntries", int.MaxValue },
        { "DailyChallengeNotificationTime_Hour", int.MaxValue },
        { "numMediumGoalsSkipped", int.MaxValue },
    };

    [Theory(Timeout = 120_000)]
    [MemberData(nameof(OddValues))]
    public Task A_saved_value_that_the_game_never_wrote_costs_one_log_line(string key, object value) => Task.Run(() =>
    {
        using var program = new StartedProgram();
        program.Start(day: 4);
        program.Manager.gameLogic.DealNewRandomGameWithSeed(8);
        program.ChangeSave(save =>
        {
            // One archived event is added so that the archive key in the list belongs to an
            // existing entry. The odd value is written last and adds the key if the save lacks it.
            save.SetInt("HolidayEventsNumArchives", 1);
            save.SetInt("HolidayEventsArchive_0EventDefinition", 1);
            save.GetDictionary()[key] = value;
        });

        HeadlessGame game = program.Start(day: 4);
        Assert.Equal(8, program.Manager.gameLogic.currDeal!.randomSeed);
        program.Manager.gameLogic.DealNewRandomGameWithSeed(9);
        Assert.EndsWith("is out of range", Assert.Single(game.Play(0.5f).Log.Errors));
        // The odd value must not survive in the save, or this third start would complain again.
        Assert.NoErrors(program.Start(day: 4).Log.Errors);
    });

    /// <summary>
    /// int.MaxValue hours are about 245,000 years, while DateTime ends with the year 9999, so
    /// adding such a duration to a date would overflow.
    /// </summary>
    [Theory]
    [InlineData("ComeBackDoubleXPDays", false)]
    [InlineData("sagamap_blocker_duration_hours", false)]
    [InlineData("sagamap_blocker_duration_hours", true)]
    public void A_duration_that_no_calendar_has_costs_one_log_line(string setting, bool isWeekly)
    {
        MemoryFiles files = PlayedGame.NewFiles();
        // The first game exists only to leave its files for the second, which opens them 20 days
        // later.
        new OnlineGame(files: files).Dispose();
        using var game = new OnlineGame(new Dictionary<string, string> { [setting] = $"{int.MaxValue}" }, files, daysLater: 20,
            variant: isWeekly ? new WeeklyGames.WithoutHub() : null);
        game.Program.Play(0.5f);

        DateTime unblocked = isWeekly ? WeeklyGames.Week.GetNextUnblockTime() : KDRHolidayEventsManager.instance!.GetNextUnblockTime();
        // With the odd duration refused, the unblock time lies 24 hours ahead; the tolerance of
        // 0.1 hours allows six minutes for the test itself.
        Assert.Equal(24, (unblocked - KDRDateTime.Now).TotalHours, tolerance: 0.1);
        Assert.Contains(setting, Assert.Single(game.Errors));
    }
}
