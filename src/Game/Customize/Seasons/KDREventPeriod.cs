namespace Game.Customize;

/// <summary>A day of every year.</summary>
public readonly record struct KDRDayMonth(int day, int month)
{
    public KDRDayMonth(DateTime date) : this(date.Day, date.Month) { }

    /// <summary>Grows through the year.</summary>
    public int Value => day + 32 * month;
}

/// <summary>Some days of every year, the first and the last included. It may run across the year's end.</summary>
public sealed class KDREventPeriod(int startMonth, int startDay, int endMonth, int endDay)
{
    private readonly List<KDREventPeriod> embedded = [];

    public string title { get; init; } = "";

    /// <summary>In which the last occurrence that was handled began; 0 for never.</summary>
    public int yearLastHandled { get; set; }

    public KDRDayMonth startDate { get; } = new(startDay, startMonth);
    public KDRDayMonth endDate { get; } = new(endDay, endMonth);

    /// <summary>Shorter ones, within which this one doesn't count.</summary>
    public KDREventPeriod[] embeddedPeriods => [.. embedded];

    public bool ContainsDayMonth(KDRDayMonth day, bool ignoreEmbeddedPeriods = false)
    {
        if (!ignoreEmbeddedPeriods && embedded.Exists(period => period.ContainsDayMonth(day))) return false;
        bool hasBegun = day.Value >= startDate.Value, lasts = day.Value <= endDate.Value;
        return endDate.Value < startDate.Value ? hasBegun || lasts : hasBegun && lasts;
    }

    public bool ContainsDate(DateTime date, bool ignoreEmbeddedPeriods = false) => ContainsDayMonth(new(date), ignoreEmbeddedPeriods);

    public bool ContainsEventPeriod(KDREventPeriod other) => ContainsDayMonth(other.startDate) && ContainsDayMonth(other.endDate);

    /// <summary>Refused for one in which this one is embedded: neither would ever know its days.</summary>
    public void AddEmbeddedPeriod(KDREventPeriod other)
    {
        if (!other.Holds(this)) embedded.Add(other);
    }

    /// <summary>1 for a date outside the period.</summary>
    public int GetStartYearForDate(DateTime date) => !ContainsDate(date) ? 1 : date.Month < startDate.month ? date.Year - 1 : date.Year;

    private bool Holds(KDREventPeriod other) => other == this || embedded.Exists(period => period.Holds(other));
}
