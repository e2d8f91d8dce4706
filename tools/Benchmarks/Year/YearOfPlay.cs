/*
 * Plays through a number of simulated days and reports what happened; the exit code is 1 if the
 * diary holds a fault. One seed decides the first zone, region, starting date and the draws made
 * here, so a run can be asked for again. Run sets up the computer and the player, and Play goes
 * through the days: NextSitting picks the moment, the player plays, and after each tenth day
 * Measure takes sizes. The true date and the error of the clock are separate fields, which
 * NextSitting and its helpers change and which together give the time the player sees.
 */
using System.Diagnostics;
using System.Globalization;
using Engine.Machine;
using Play.Days;

namespace Benchmarks.Year;

/// <summary>A player's year: his days, his journeys and holidays from the game, and a clock that isn't always right.</summary>
internal sealed class YearOfPlay(Computer computer, Player player, int seed)
{
    public const string Argument = "year";

    private const int DaysOfAYear = 365, DaysBetweenMeasures = 10;

    /// <summary>On these days the program is never closed.</summary>
    private const int LongRunBegins = 120, LongRunEnds = 240;

    private static readonly string[] Regions = ["DE", "US", "JP"];

    private static readonly string[] Zones = ["Europe/Berlin", "America/Los_Angeles", "Pacific/Auckland", "America/Santiago", "Asia/Kolkata", "Pacific/Honolulu"];

    /// <summary>A year without one of these has not tried what it should. Each is the beginning of a line of the diary.</summary>
    private static readonly string[] InEveryYear =
    [
        "won: Winning", "won: Daily", "won: HolidayEvent", "won: TravelEvent", "games lost", "undos", "prompt", "resizes", "killed as the last cards fly",
        "killed in a show", "changes of time zone", "clocks set back", "weeks away",
    ];

    private readonly Random random = new(seed);
    private readonly Growth growth = new(player.Diary);
    /// <summary>
    /// The true date, without the error of the clock.
    /// </summary>
    private DateTime date = computer.Now.Date;
    /// <summary>
    /// The error is in days and is zero or negative: the clock shows the date plus clockError.
    /// </summary>
    private int daysWithWrongClock, clockError;

    /// <param name="options">The seed, the number of days, and a data folder that is to be kept.</param>
    public static int Run(string[] options)
    {
        // The seed must not be negative, because its remainder is an index into Zones and Regions.
        // Text that is no number makes int.Parse throw.
        int seed = Number(0, otherwise: 1), days = Number(1, otherwise: DaysOfAYear);
        string folder = options.ElementAtOrDefault(2) ?? Directory.CreateTempSubdirectory("spider-year").FullName;
        NativeHeap.KeepSmall(); // as the real program does
        Computer.SetTimeZone(Zones[seed % Zones.Length]);
        // Seed 1 starts 37 days into the year, and seed 10 only 5 days, as 370 % 365 is 5.
        var computer = new Computer(folder, new DateTime(2026, 1, 1).AddDays(seed * 37 % 365), Regions[seed % Regions.Length]);
        var player = new Player(computer, seed);
        long start = Stopwatch.GetTimestamp();
        new YearOfPlay(computer, player, seed).Play(days);
        if (options.Length < 3) Directory.Delete(folder, recursive: true);

        foreach ((string what, int times) in player.Diary.Counts) Console.WriteLine($"{times,9} {what}");
        Console.WriteLine($"Earned: {string.Join(", ", player.Ledger.Balance.Select(reward => $"{reward.Value} {reward.Key}"))}");
        Console.WriteLine($"Seed {seed}, {days} days until {computer.Now.LocalDateTime:s}, in {Stopwatch.GetElapsedTime(start).TotalSeconds:0} s"
            + $" ({Environment.CpuUsage.TotalTime.TotalSeconds:0} s of processor time)");
        foreach (string fault in player.Diary.Faults) Console.WriteLine($"FAULT {fault}");
        return player.Diary.Faults.Any() ? 1 : 0;

        int Number(int index, int otherwise) => options.Length > index ? int.Parse(options[index], CultureInfo.InvariantCulture) : otherwise;
    }

    private void Play(int days)
    {
        for (int day = 1; day <= days; day++)
        {
            // The order of Quit and KeepsRunning matters: on day 120 Quit comes before the flag is
            // set, and on day 241 after it is cleared, so that both times it meets a player who
            // may close the program.
            if (day == LongRunBegins) player.Quit();
            player.KeepsRunning = day is >= LongRunBegins and <= LongRunEnds;
            if (day == LongRunEnds + 1) player.Quit();
            DateTimeOffset begin = NextSitting();
            player.Diary.Today = $"day {day}, {begin:yyyy-MM-dd HH:mm} {TimeZoneInfo.Local.Id}";
            // Keen on days 20 to 29, 110 to 119, 200 to 209 and so on. On other days one in four
            // has 2 levels, the rest none.
            bool isKeen = day % 90 is >= 20 and < 30;
            player.PlayDay(begin, levels: isKeen ? 16 : random.Next(4) == 0 ? 2 : 0);
            if (day % DaysBetweenMeasures == 0) Measure();
        }
        player.Quit();
        growth.Judge();
        // Judged only after a full year, since a shorter run may rightly miss some of these.
        foreach (string what in InEveryYear.Where(what => days >= DaysOfAYear && !player.Diary.Counts.Keys.Any(done => done.StartsWith(what))))
            player.Diary.Fault($"Never happened: {what}");
        Console.WriteLine($"Every {DaysBetweenMeasures} days, in the long run and through the year:");
        foreach (string line in growth.Report) Console.WriteLine($"  {line}");
    }

    private DateTimeOffset NextSitting()
    {
        // A sitting may have run past midnight, so the next day is the later of two candidates.
        // Subtracting the error gives back the true date: with clockError -5 and the clock on the
        // 10th, it is the 15th. This has to happen before the error is reset below.
        date = ((DateTime[])[date.AddDays(1), player.Now.LocalDateTime.Date.AddDays(-clockError)]).Max();
        if (random.Next(90) == 0) SkipWeeks();
        if (random.Next(20) == 0 && !player.KeepsRunning) Travel();
        // Counted down before a new error can be drawn, so the day of the draw counts too: a value
        // of 3 spoils today and the next two days. Below zero the counter has no effect.
        if (--daysWithWrongClock <= 0) clockError = 0;
        if (random.Next(40) == 0) SetClockBack();
        // often just before midnight, when days, weeks and months end under his hands
        TimeSpan time = random.Next(4) == 0 ? TimeSpan.FromSeconds(86_400 - random.Next(1, 200)) : TimeSpan.FromMinutes(random.Next(24 * 60));
        DateTimeOffset begin = new(date.AddDays(clockError) + time);
        // Both offsets are taken in the zone that is valid now, so a journey alone doesn't count
        // as a change of summer time.
        if (begin.Offset != TimeZoneInfo.Local.GetUtcOffset(player.Now)) player.Diary.Did("changes of summer time");
        return begin;
    }

    /// <summary>
    /// Adds 7 to 24 days to the day that NextSitting has already moved on.
    /// </summary>
    private void SkipWeeks()
    {
        player.Diary.Did("weeks away");
        date = date.AddDays(random.Next(7, 25));
    }

    /// <summary>A running program keeps the zone with which it began.</summary>
    private void Travel()
    {
        player.Quit();
        player.Diary.Did("changes of time zone");
        // The draw may hit the zone he is already in; the diary counts a change all the same.
        Computer.SetTimeZone(Zones[random.Next(Zones.Length)]);
    }

    /// <summary>
    /// Sets the clock 1 to 39 days back for 1 to 3 days, today included. A second call replaces the
    /// earlier error and doesn't add to it.
    /// </summary>
    private void SetClockBack()
    {
        player.Diary.Did("clocks set back");
        (clockError, daysWithWrongClock) = (-random.Next(1, 40), random.Next(1, 4));
    }

    private void Measure()
    {
        player.Rest();
        // With nothing loaded, this tenth day leaves no measure and no line of progress.
        if (!Sitting.IsLoaded) return;
        growth.MeasureDisk(computer.Folder);
        if (player.KeepsRunning) growth.MeasureProgram(player.Sitting);
        Console.WriteLine($"{player.Diary.Today}: {player.Diary["frames"]} frames, {player.Diary.Faults.Count()} faults");
    }
}
