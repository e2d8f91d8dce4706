namespace Game.Foundation;

/// <summary>The time between two moments, and the calendar days between their dates.</summary>
public readonly struct KDRTimeSpan(DateTime startDate, DateTime endDate)
{
    public readonly TimeSpan spanBetweenTimes = endDate - startDate;
    public readonly TimeSpan spanBetweenDates = endDate.Date - startDate.Date;
}
