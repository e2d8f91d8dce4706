namespace Game.Events;

/// <summary>The latest time that an event calendar has seen. It doesn't go back with the computer's clock, so no week is repeated.
/// But a clock that was once far ahead was wrong, and must not lock the events until that day.</summary>
internal static class CalendarClock
{
    private const int MostDaysAhead = 7;

    public static DateTime Follow(DateTime latest) =>
        KDRDateTime.Now is var now && (now > latest || latest > now.AddDays(MostDaysAhead)) ? now : latest;
}
