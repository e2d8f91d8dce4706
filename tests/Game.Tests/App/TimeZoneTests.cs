/*
 * Moves the player between time zones, or through days on which the clock changes, and checks that
 * challenges, weekly events, goals and the first win of the day keep to the right calendar day.
 * The tests of a flight play and save in one zone, switch with Computer.SetTimeZone, go on from
 * that save in the other and compare. The remaining ones set a clock near an awkward midnight and
 * measure the time left. The zone is set before the game and its clock are made, and Dispose puts
 * back the one the process had.
 */
using System.Globalization;
using Engine.Files;
using Game.Daily;
using Game.Goals;
using Game.Tests.Daily;
using Game.Tests.Events;
using Game.Tests.Spider;
using Game.Tests.Weekly;
using Game.Weekly;
using Play.Days;

namespace Game.Tests.App;

/// <summary>The zone belongs to the process, so no other test may run meanwhile.</summary>
[CollectionDefinition(nameof(TimeZoneTests), DisableParallelization = true), Collection(nameof(TimeZoneTests))]
public sealed class TimeZoneTests : IDisposable
{
    /// <summary>
    /// Auckland is ten to twelve hours ahead of Berlin, so the same moment often has two dates: a
    /// flight west can bring yesterday back, and one east can skip ahead.
    /// </summary>
    private const string East = "Pacific/Auckland", West = "Europe/Berlin";

    /// <summary>
    /// Read while the object is made, before a test changes the zone; null if the variable isn't
    /// set.
    /// </summary>
    private readonly string? home = Environment.GetEnvironmentVariable("TZ");

    public void Dispose() => Computer.SetTimeZone(home);

    [Theory]
    [InlineData(East, West)]
    [InlineData(West, East)]
    public void A_challenge_that_is_finished_in_another_zone_crowns_its_own_day_on_time(string from, string to)
    {
        MemoryFiles files = PlayedGame.NewFiles();
        Computer.SetTimeZone(from);
        // The block ends this game before the zone changes, so the deal is left in the files for
        // the next one.
        using (var before = new ChallengeGame(ChallengeGame.Today.AddHours(6), files)) before.Deal(ChallengeGame.Today);

        Computer.SetTimeZone(to);
        // The clock already shows the next day when the deal is won. The win must still go to the
        // day it was dealt for, and count as on time.
        using var game = new ChallengeGame(ChallengeGame.Today.AddDays(1), files);
        AlmostWonGame.Lay(game.Logic);
        AlmostWonGame.Win(game.Logic);
        game.Wait(4);
        Assert.Equal(KDRDailyChallengeStatus.CompletedOnTime, game.Archives.GetStatusForDay(ChallengeGame.Today));
    }

    [Fact]
    public void A_flight_to_the_west_brings_neither_the_weeks_journey_nor_the_days_first_win_again()
    {
        Computer.SetTimeZone(East);
        using var player = new Traveller();
        player.DealLevel().WinLevel().WatchTheShow();
        // Saves now, whatever time has passed since the last save; after that saving is shut off,
        // so the old run can't write over this state later.
        player.Manager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
        player.Manager.SetSavingIsAllowed(false); // that run has ended before the flight

        Computer.SetTimeZone(West);
        player.Restart(Traveller.Wednesday.AddHours(12));
        Assert.False(KDRProgressionManager.instance!.QualifiesForFirstWinOfTheDay());
        player.SetClock(Traveller.Wednesday.AddHours(24 + 12));
        Assert.Equal(1, player.Journey.GetEventProgress());
    }

    [Theory]
    [InlineData(East, West)]
    [InlineData(West, East)]
    public void The_weekly_event_keeps_its_badge_and_its_wins_after_a_flight(string from, string to)
    {
        Computer.SetTimeZone(from);
        using HolidayGame game = WeeklyGames.Start();
        WeeklyGames.Skip(5);
        var before = (WeeklyGames.Week.GetCurrentBadgeStatus(), 5);
        // Without a badge before the flight, finding the same status afterwards would prove
        // little.
        Assert.NotEqual(KDRWeeklyEventBadgeStatus.NONE, before.Item1);
        game.Manager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
        game.Manager.SetSavingIsAllowed(false);

        Computer.SetTimeZone(to);
        game.Restart(HolidayGame.Wednesday.AddDays(1));
        Assert.Equal(before, (WeeklyGames.Week.GetCurrentBadgeStatus(), WeeklyGames.Week.dealsCompleted));
    }

    [Fact]
    public void A_window_that_stayed_open_during_a_flight_shows_the_day_of_its_new_place()
    {
        Computer.SetTimeZone(East);
        using var game = new ChallengeGame(ChallengeGame.Today.AddHours(-6));
        game.OpenCalendar();
        // .NET keeps the local zone it has read until its cache is cleared, so changing the
        // variable alone leaves the old zone in force. The focus event below is what makes the
        // game look again.
        Environment.SetEnvironmentVariable("TZ", West);
        game.Program.Window.Send(new(InputKind.FocusGained));
        Assert.Equal(ChallengeGame.Today.AddDays(-1), game.Wait(0.2f).Calendar.selectedDay);
    }

    [Theory]
    [InlineData(West, 3, 31, 23)]
    [InlineData(West, 10, 27, 25)]
    [InlineData("Atlantic/Azores", 10, 26, 24)] // midnight comes twice
    [InlineData("America/Santiago", 9, 7, 24)] // never
    [InlineData("America/Santiago", 4, 6, 25)]
    public void An_event_has_as_much_time_left_as_the_day_has_hours(string zone, int month, int day, int hours)
    {
        Computer.SetTimeZone(zone);
        var start = new DateTime(2024, month, day);
        using var program = new HeadlessGame();
        // DateTimeOffset takes the offset of the local zone for such a time, so the zone has to be
        // set first. Subtracting the plain dates would give 24 hours for each case; on 31 March
        // Berlin skips one and has 23.
        program.Clock.Now = new(start);
        var today = new DailyEvents.Instance(new DailyEvents.Definition(day)) { endTime = start.AddDays(1) };
        Assert.Equal(hours, today.GetTimeRemainingInEvent().TotalHours);
    }

    /// <summary>The countdown of the goals, seen five minutes before they are renewed.</summary>
    [Theory]
    [InlineData("Africa/Cairo", "2026-10-29T21:55Z")] // 23:55 for the second time
    [InlineData("Atlantic/Azores", "2026-10-24T23:55Z")] // midnight comes twice
    [InlineData("America/Nuuk", "2027-03-28T00:55Z")] // 22:55, and the next hour is left out
    public void The_last_minutes_of_a_day_are_counted_right_where_the_clock_changes_at_midnight(string zone, string now)
    {
        Computer.SetTimeZone(zone);
        using var program = new HeadlessGame();
        program.Clock.Now = DateTimeOffset.Parse(now, CultureInfo.InvariantCulture);
        // In Nuuk it is 22:55, which looks like 65 minutes before midnight. The hour from 23 on is
        // left out, so the day ends in five.
        Assert.Equal(5, KDRDateTime.Until(KDRDateTime.Today.AddDays(1)).TotalMinutes);
    }

    [Fact]
    public void A_look_at_the_next_day_does_not_bring_the_days_first_win_again()
    {
        using var player = new Traveller();
        Assert.True(WinsBonus());
        player.Restart(Traveller.Wednesday.AddDays(1));
        // Looking at Thursday has emptied the count. Back on Wednesday, the empty count mustn't
        // pass for a day without a win.
        Assert.Equal(0, KDRProgressionManager.instance!.numWinsForCurrentDay);
        player.Restart(Traveller.Wednesday.AddHours(1));
        Assert.False(WinsBonus());

        // Not a mere question: each call books a won game and then looks for the bonus in its
        // result.
        static bool WinsBonus() => KDRProgressionManager.instance!.AddExpForGameWon(null).HasBonusType(KDRGameWonExpResult.BonusType.FirstWinOfTheDay);
    }
}
