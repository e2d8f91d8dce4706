/*
 * Prints a line for each event and number of suits. Run reads the levels of the chosen weeks and
 * of the journeys, and Report has each one tried 25 times, in parallel but kept in order. From the
 * share of wins and the moves of each level it works out expected moves and minutes, then scales
 * the averages to the length of one event.
 */
using System.Globalization;

namespace Content.Levels;

/// <summary>Sends the simulated player through the shipped levels of whole events, and tells how he fares.</summary>
internal static class EventTrials
{
    private const int Tries = 25;
    /// <summary>
    /// More levels are measured than one journey has, so Report multiplies averages by 30 instead
    /// of adding up.
    /// </summary>
    private const int LevelsOfJourney = 30, MeasuredLevelsOfJourneys = 120;
    private const int MovesOfEasyLevel = 20; // comes after two failures

    private static readonly int[] UsualWeeks = [52, 1, 9, 43, 20, 30];

    public static void Run(string[] weeks)
    {
        Console.WriteLine("event        suits  first tries won  at the end  moves  hours  minutes to the last badge but one  never won");
        foreach (int week in weeks.Length == 0 ? UsualWeeks : weeks.Select(week => int.Parse(week, CultureInfo.InvariantCulture)))
            for (int suits = 1; suits <= 2; suits++) Report($"holiday {week}", suits, HolidayLevels.ReadTasks(week, suits), levels: 50, badge: 40);
        for (int suits = 1; suits <= 2; suits++) Report("journey", suits, TravelLevels.ReadTasks(MeasuredLevelsOfJourneys, suits), LevelsOfJourney, badge: 20);
    }

    private static void Report(string name, int suits, IEnumerable<LevelTask> tasks, int levels, int badge)
    {
        (double Share, double Moves)[] tried = [.. tasks.AsParallel().AsOrdered().Select(task => task.Try(Tries, luck: 1))];
        // Stays in the order of the levels, since the time to the badge is taken from the front:
        // for a journey the first 20 * 120 / 30 = 80 levels, whose average is then multiplied by
        // 20.
        double[] minutes = [.. tried.Select(MinutesFor)];
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name,-11}  {suits,5}  {tried.Average(level => level.Share) * levels,12:0.0}/{levels}"
            + $"  {tried[^10..].Average(level => level.Share),10:0%}  {tried.Average(MovesFor),5:0}  {minutes.Average() * levels / 60,5:0.0}"
            + $"  {minutes.Take(badge * minutes.Length / levels).Average() * badge,34:0}  {tried.Count(level => level.Share == 0),9}"));

        // One break for the first game and one more for each expected failure: a share of 0.6
        // gives 1.4 breaks.
        double MinutesFor((double Share, double Moves) level) =>
            (MovesFor(level) * EveningPace.SecondsForMove(suits) + (2 - level.Share) * EveningPace.SecondsBetweenGames) / 60;
    }

    /// <summary>With those of a second try and of an easier deal, if he needs them.</summary>
    private static double MovesFor((double Share, double Moves) level)
    {
        // With a share of 0.6 and 50 moves, the second try adds 0.4 * 50 = 20, and the easy level
        // after two failures 0.4 * 0.4 * 20 = 3.2, together 73.2.
        double failure = 1 - level.Share;
        return level.Moves * (1 + failure) + failure * failure * MovesOfEasyLevel;
    }
}
