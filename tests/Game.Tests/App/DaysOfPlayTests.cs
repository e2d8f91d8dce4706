/*
 * Lets a simulated player live through five days on a real temporary folder, with crashes, and
 * checks that the diary notes no faults.
 */
using Play.Days;

namespace Game.Tests.App;

public sealed class DaysOfPlayTests : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("spider-days");

    public void Dispose() => folder.Delete(recursive: true);

    /// <summary>The benchmarks play a whole year in this way.</summary>
    [Fact]
    public void Some_days_from_the_first_start_with_crashes_a_clock_set_back_and_weeks_away()
    {
        // The fourth date lies before the third: that is the clock set back. Almost four weeks
        // away follow.
        DateTime[] days = [new(2026, 3, 25, 9, 0, 0), new(2026, 3, 28, 23, 59, 0), new(2026, 3, 31, 23, 58, 0), new(2026, 3, 26, 21, 0, 0), new(2026, 4, 22, 7, 0, 0)];
        using var player = new Player(new(folder.FullName, days[0], region: "DE"), seed: 1) { Crashes = 0.6 };
        foreach (DateTime day in days)
        {
            player.Diary.Today = $"{day:s}";
            player.PlayDay(new(day), levels: 2);
        }
        player.Quit();

        Assert.True(!player.Diary.Faults.Any(), string.Join("\n", player.Diary.Faults));
        // Trophies and badges may stay at zero; each other reward in the ledger must have moved.
        Assert.All(player.Ledger.Balance.ExceptBy([Ledger.Trophies, Ledger.Badges], reward => reward.Key), reward => Assert.NotEqual(0, reward.Value));
        Assert.Contains(player.Diary.Counts.Keys, what => what.StartsWith("killed"));
    }
}
