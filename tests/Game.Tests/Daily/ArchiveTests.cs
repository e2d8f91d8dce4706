/*
 * Checks what the archives keep of daily challenges: the best of several results, the merging of
 * records, crowns given back by links, and which days are still open. Most tests use the archives
 * of a ChallengeGame, whose day is 18 December 2026 and whose Crown method records days as
 * completed on time. The expected dates and counts follow from that day, so changing it means
 * working them out again.
 */
using Game.Daily;
using static Game.Daily.KDRDailyChallengeStatus;
using static Game.Tests.Daily.ChallengeGame;

namespace Game.Tests.Daily;

public class ArchiveTests
{
    private const string Secret = "0123456789abcdef0123";

    /// <summary>
    /// Completed on time outranks completed late, whichever comes first.
    /// </summary>
    [Theory]
    [InlineData(CompletedLate, CompletedOnTime, CompletedOnTime)]
    [InlineData(CompletedOnTime, CompletedLate, CompletedOnTime)]
    [InlineData(CompletedLate, CompletedLate, CompletedLate)]
    public void A_day_counts_once_and_keeps_its_best(KDRDailyChallengeStatus first, KDRDailyChallengeStatus second, KDRDailyChallengeStatus kept)
    {
        using var game = new ChallengeGame();
        game.Archives.MarkChallengeViewed(Today);
        game.Archives.SetDataForDay(Today, first, score: 800, time: 300, moves: 120);
        // Better in score and moves but worse in time. Each value is kept on its own, so the day
        // ends with 900, 300 and 110, a mix of both results.
        game.Archives.SetDataForDay(Today, second, score: 900, time: 400, moves: 110);
        // Viewing or attempting a completed day must not lower its status.
        game.Archives.MarkChallengeViewed(Today);
        game.Archives.MarkChallengeAttempted(Today);
        KDRDailyChallengesDayArchive day = game.Archives.GetArchiveForDay(Today)!;
        Assert.Equal((kept, 900, 300, 110, 1), (day.status, day.score, day.time, day.moves, game.Archives.totalChallengesCompleted));
    }

    [Fact]
    public void Open_days_are_searched_a_week_ahead_and_then_back_to_the_start_of_last_month()
    {
        using var game = new ChallengeGame();
        // Crowns 17 to 24 December and 2 November to 14 December. Open are then 25 December, a
        // week ahead, and going back the 16th, the 15th, which is skipped, and 1 November. That is
        // all, although nine were asked for.
        game.Crown(Today.AddDays(-1), 8).Crown(new(2026, 11, 2), 43);
        Assert.Equal([new(2026, 12, 25), new(2026, 12, 16), new(2026, 11, 1)],
            game.Archives.GetNextAvailableDailyChallengeDates(Today, Today.AddHours(12), count: 9, datesToSkip: [new(2026, 12, 15)]));
    }

    [Fact]
    public void Stored_months_are_merged_with_those_in_memory()
    {
        using var game = new ChallengeGame();
        var storage = new KDRDictionaryStorage();
        game.Crown(new(2027, 2, 1), 27).Crown(new(2025, 5, 1), 10).Archives.SaveMyData(storage);
        var other = new KDRDailyChallengesArchives();
        // Set before loading, so that loading has to add to this month instead of replacing it.
        other.SetDataForDay(new(2027, 2, 28), CompletedLate, 1, 1, 1);
        other.LoadMyData(storage);
        // 27 days in February, 10 in May and the late one make 38, of which 37 were on time. With
        // the 28th the month is full and earns gold, late day included; the 10 days of May earn
        // the other trophy.
        Assert.Equal((38, 37, 2), (other.totalChallengesCompleted, other.totalChallengesCompletedOnTime, other.GetTotalNumberOfTrophiesEarned()));
        Assert.Equal(KDRDailyChallengeTrophyType.Gold, other.GetCurrentTrophyForMonth(new(2027, 2, 9)));
    }

    /// <summary>
    /// The open end of the second range is cut at 25 December, a week after today. A range that
    /// runs backwards, a date that does not exist and a wrong hash give nothing.
    /// </summary>
    [Theory]
    [InlineData(2014, 1, 1, 2014, 7, 3, Secret, 3)]
    [InlineData(2026, 12, 1, 9999, 12, 31, Secret, 25)]
    [InlineData(2026, 12, 9, 2026, 12, 8, Secret, 0)]
    [InlineData(2026, 2, 30, 2026, 12, 8, Secret, 0)]
    [InlineData(2026, 12, 1, 2026, 12, 8, "guessed", 0)]
    public void A_link_gives_back_only_crowns_that_can_have_been_won(long year, long month, long day, long lastYear, long lastMonth, long lastDay, string secret, int crowns)
    {
        using var game = new ChallengeGame(settings: new() { ["CrownRestoreSecret"] = Secret });
        // Sixteen bits for the year and eight each for month and day, the first date in the upper
        // half and the last date in the lower. The parameters are long because an int shifted by
        // 48 would shift by only 16.
        long code = year << 48 | month << 40 | day << 32 | lastYear << 16 | lastMonth << 8 | lastDay;
        game.Manager.LaunchUrl($"spider://launch?dccr={code}&dccrh={KDRUtil.CalcMD5(code + secret)}");
        Assert.Equal(crowns, game.Archives.totalChallengesCompletedOnTime);
    }

    [Fact]
    public void A_restored_crown_neither_takes_a_result_away_nor_stands_in_the_way_of_one()
    {
        using var game = new ChallengeGame();
        game.Crown(Today, 1);
        // Today has a result already and tomorrow gets its own afterwards. Both must end with the
        // time and moves of the played result.
        KDRDailyChallengesCrownRestore.RestoreCrownsBetweenDates(game.Archives, Today, Today.AddDays(1));
        game.Crown(Today.AddDays(1), 1);
        Assert.All([Today, Today.AddDays(1)], day => Assert.Equal((300, 100), (game.Archives.GetArchiveForDay(day)!.time, game.Archives.GetArchiveForDay(day)!.moves)));
    }

    /// <summary>
    /// The first row reaches from 2 November to 18 December, the second lacks 2 November, and the
    /// third runs from 1 November to 25 December, which leaves nothing.
    /// </summary>
    [Theory]
    [InlineData(2, 47, true, true)] // up to today; the oldest day doesn't count
    [InlineData(3, 46, false, true)]
    [InlineData(1, 55, true, false)] // with the coming week
    public void What_is_left_to_play_is_told(int firstOfNovember, int days, bool isPastSolved, bool isAnyLeft)
    {
        using var game = new ChallengeGame();
        game.Crown(new(2026, 11, firstOfNovember), days);
        Assert.Equal((isPastSolved, isAnyLeft), (game.Archives.AreAllPlayableDatesCompleted(), game.Challenges.HasUnplayedDailyChallengesAvailable()));

        game.Archives.ClearAllData();
        Assert.Equal((false, false, NeverAttempted), (game.Archives.hasCompletedAnyChallenges, game.Archives.hasPlayedAnyChallenges, game.Archives.GetStatusForDay(Today)));
    }

    [Fact]
    public void Two_records_of_a_day_add_up_their_attempts_and_months_must_be_equally_long()
    {
        using var game = new ChallengeGame();
        KDRDailyChallengesDayArchive viewed = new(), tried = new();
        viewed.Improve(Viewed);
        tried.Improve(Attempted);
        (viewed.attemptedGameTypes[3], tried.attemptedGameTypes[3]) = (1, 2);
        KDRDailyChallengesMonthArchive one = new(30), other = new(30);
        one.SetArchiveForDay(30, viewed);
        other.SetArchiveForDay(30, tried);

        KDRDailyChallengesDayArchive merged = one.Merge(other)!.GetArchiveForDay(30, create: false)!;
        // The attempts add up to 3, and the merge leaves the record it was called with unchanged.
        Assert.Equal((true, 3, false), (merged.hasBeenAttempted, merged.attemptedGameTypes[3], viewed.hasBeenAttempted));
        Assert.Throws<ArgumentOutOfRangeException>(() => one.SetArchiveForDay(31, tried));
        // Months of different length are not merged: the result is null and one error is logged.
        Assert.Null(one.Merge(new(31)));
        Assert.Single(game.Program.Log.Errors);
    }
}
