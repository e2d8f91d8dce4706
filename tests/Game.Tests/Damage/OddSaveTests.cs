/*
 * Puts one impossible value into a real save and checks that the game survives it. The program is
 * started three times on one save: to create it, to read the damaged value, and to show that the
 * damage is gone. The second start must bring back the deal with seed 8 and log a single line.
 */
using Game.Tests.App;

namespace Game.Tests.Damage;

public sealed class OddSaveTests
{
    /// <summary>Each of these once froze the game, filled the memory, or threw.</summary>
    public static TheoryData<string, object> OddValues => new()
    {
        { "HolidayEventsNumExpired", int.MaxValue },
        { "HolidayEventsActive_0NumberOfNodes", int.MaxValue },
        { "HolidayEventsLatestDateTimeEver", DateTime.MaxValue.Ticks },
        { "SPI_WDM_DEAL_0ScoreTableNumEntries", int.MaxValue },
        { "WeeklyLeaderboard_8_NumEntries", int.MaxValue },
        { "DailyChallengeNotificationTime_Hour", int.MaxValue },
        { "numMediumGoalsSkipped", int.MaxValue },
    };

    /// <summary>
    /// A huge count could keep a loop running almost forever, so the test has a time limit, which
    /// needs a test that returns a task.
    /// </summary>
    [Theory(Timeout = 120_000)]
    [MemberData(nameof(OddValues))]
    public Task A_saved_value_that_the_game_never_wrote_costs_one_log_line(string key, object value) => Task.Run(() =>
    {
        using var program = new StartedProgram();
        program.Start(day: 4);
        program.Manager.gameLogic.DealNewRandomGameWithSeed(8);
        program.ChangeSave(save =>
        {
            // Proves that the key was really saved and with this type; a misspelled key would
            // otherwise test nothing.
            Assert.IsType(value.GetType(), save.GetDictionary()[key]);
            save.DeleteKey(key);
            save.GetDictionary()[key] = value;
        });

        HeadlessGame game = program.Start(day: 4);
        Assert.Equal(8, program.Manager.gameLogic.currDeal!.randomSeed);
        program.Manager.gameLogic.DealNewRandomGameWithSeed(9);
        Assert.EndsWith("is out of range", Assert.Single(game.Play(0.5f).Log.Errors));
        Assert.Empty(program.Start(day: 4).Log.Errors);
    });
}
