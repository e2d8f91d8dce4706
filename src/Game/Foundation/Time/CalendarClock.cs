namespace Game.Foundation;

/// <summary>The latest time that a calendar has seen. It doesn't go back with the computer's clock, so no day and no week pays twice.
/// But a clock that was once far ahead was wrong, and must not lock anything until that day.</summary>
public static class CalendarClock
{
    public const int MostDaysAhead = 7;

    public static DateTime Follow(DateTime latest) =>
        KDRDateTime.Now is var now && (now > latest || latest > now.AddDays(MostDaysAhead)) ? now : latest;
}
