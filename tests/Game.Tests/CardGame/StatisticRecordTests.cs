/*
 * Tests how statistic records compute, print, save and load their values, and how SpiderStatistics
 * takes over figures saved under older keys. Values pass through a KDRDictionaryStorage, whose
 * keys are "KDRStat." followed by the record's name and, for records with several parts, a suffix.
 * The last test loads twice to show that old figures are carried over only once.
 */
using Game.Tests.Spider;
using static Game.CardGame.KDRStatistics;

namespace Game.Tests.CardGame;

public class StatisticRecordTests
{
    [Fact]
    public void Recent_values_forget_the_oldest_and_come_back_after_a_restart()
    {
        using var program = new HeadlessGame();
        RecentValuesRecord record = new("recent", limit: 3), loaded = new("recent", limit: 3);
        // Update returns the sum of the values kept: 5, 11, 18, then 6 + 7 + 8 = 21 once the 5 has
        // dropped out.
        Assert.Equal([5, 11, 18, 21], new[] { 5, 6, 7, 8 }.Select(record.Update));
        var saved = new KDRDictionaryStorage();
        record.SaveMyData(saved);
        // Each value has its own numbered key, with the oldest one kept at 0.
        Assert.Equal((3, 6), (saved.GetInt("KDRStat.recentNUM_VALUES_SAVED", 0), saved.GetInt("KDRStat.recentVALUES0", 0)));

        loaded.LoadMyData(saved);
        Assert.Equal(7, loaded.averageValue);
        loaded.IncrementAll(10);
        // The values are now 16, 17 and 18; the limit of 2 drops 16, and RemoveLast then drops 18.
        loaded.SetMaxValuesAllowed(2);
        loaded.RemoveLast();
        Assert.Equal("17, ", loaded.ValueString());
    }

    /// <summary>
    /// A record without values must print zero rather than fail on a division by its count.
    /// </summary>
    [Theory]
    [InlineData(new int[0], "0.00", "0")]
    [InlineData(new[] { 1234, 1235 }, "1,234.50", "1,234")] // halves go to the even neighbour
    [InlineData(new[] { 1235, 1236 }, "1,235.50", "1,236")]
    public void An_average_is_written_with_decimals_or_as_a_whole_number(int[] values, string exact, string whole)
    {
        using var program = new HeadlessGame();
        var record = new AverageRecord("average");
        foreach (int value in values) record.Update(value);
        Assert.Equal((exact, whole), (record.ValueString(), record.IntValueString()));
    }

    [Fact]
    public void Statistics_of_an_older_edition_are_added_up_and_count_as_spider_once()
    {
        using var game = new PlayedGame();
        // Set before LoadMyData, which carries the old keys over.
        game.Manager.isMigratedNativeUser = true;
        var saved = new KDRDictionaryStorage();
        foreach ((string key, int value) in new[] { ("wins_1_suit", 3), ("wins_4_suit", 2), ("bestTime_1_suit", 90), ("bestTime_2_suit", 0) })
            saved.SetInt("KDRStat." + key, value);
        saved.SetLong("KDRStat.averageMoves_1_suitSum", 300);
        saved.SetInt("KDRStat.averageMoves_1_suitCount", 3);
        saved.SetLong("KDRStat.averageMoves_4_suitSum", 700);
        saved.SetInt("KDRStat.averageMoves_4_suitCount", 2);

        var stats = new SpiderStatistics();
        stats.LoadMyData(saved);
        Assert.Equal((5, 5, 2, 0), (stats.numGamesEverWon, Value("wins_spider"), Value("wins_spider_4_suit"), Value("wins_spiderette")));
        // The 0 saved for two suits means no time yet and must not win as the smallest.
        Assert.Equal(90, Value("bestTime_spider"));
        // (300 + 700) / (3 + 2) = 200, which weighs the games rather than averaging 100 and 350.
        Assert.Equal(200, stats.GetRecord<AverageRecord>("averageMoves_spider")!.value);

        stats.UpdateCumulativeRecord(1, ["wins", "wins_spiderette"]);
        stats.SaveMyData(saved);
        stats.LoadMyData(saved);
        // The second load must not carry wins over again: wins_spider stays 5 although wins is now
        // 6.
        Assert.Equal((6, 5), (Value("wins"), Value("wins_spider")));

        int Value(string key) => stats.GetRecord<SingleIntRecord>(key)!.value;
    }
}
