namespace Game.Foundation;

/// <summary>The time between two moments, and the calendar days between their dates.</summary>
public readonly struct KDRTimeSpan(DateTime argStartDate, DateTime argEndDate)
{
    public readonly TimeSpan spanBetweenTimes = argEndDate - argStartDate;
    public readonly TimeSpan spanBetweenDates = argEndDate.Date - argStartDate.Date;
}
