/*
 * Knows the seasons of the year and which of them the player has already been offered. Setting
 * themeEventSpecs builds one period per season; lookups by date go through these periods, and the
 * dictionary leads from a period's title back to its look. The specs have to be set before
 * LoadMyData, which fills in the handled years of periods that exist by then. Setting them again
 * builds new periods with no handled years.
 */
namespace Game.Customize;

/// <summary>Suggests the look of a season, once a year.</summary>
public sealed partial class KDRThemeEvents : KDRISaveable
{
    private const string THEME_EVENTS_HANDLED_KEY_PREFIX = "KDRThemeEvents_Handled_";
    private const string ReminderKey = "KDRCustomizationReminderScheduledDateKey", EnabledKey = "KDRThemeEvents_EnableInGameNotificationKey";

    private readonly Dictionary<string, KDRThemeEventSpecification> themeEventSpecsDict = [];
    private readonly List<KDREventPeriod> eventPeriods = [];
    private DateTime reminderScheduledTime = DateTime.MaxValue;

    /// <summary>One title that is empty or comes twice switches all seasons off.</summary>
    public KDRThemeEventSpecifications? themeEventSpecs
    {
        get;
        set => BuildPeriods((field = value)?.themeEventSpecifications ?? []);
    }

    /// <summary>Until the player asks for no more suggestions.</summary>
    public bool inGameNotificationsEnabled { get; private set; } = true;

    /// <summary>
    /// The title is part of the save key, so renaming a season makes it count as never handled.
    /// </summary>
    public static string EventHandledKeyForEventPeriod(KDREventPeriod period) => THEME_EVENTS_HANDLED_KEY_PREFIX + period.title;

    /// <summary>
    /// Stores the year in which the occurrence began: for a period from 28 December to 3 January, a
    /// date on 2 January 2001 gives 2000, so the turn of the year doesn't bring the suggestion
    /// twice.
    /// </summary>
    public static void MarkEventAsHandledForDate(KDREventPeriod period, DateTime date) => period.yearLastHandled = period.GetStartYearForDate(date);

    public KDREventPeriod? GetThemeEventForDate(DateTime date) => eventPeriods.Find(period => period.ContainsDate(date));

    /// <summary>
    /// A season handled in 2000 is due again once its start year is 2001.
    /// </summary>
    public KDREventPeriod? GetUnhandledThemeEventForDate(DateTime date) =>
        GetThemeEventForDate(date) is { } period && period.yearLastHandled < period.GetStartYearForDate(date) ? period : null;

    /// <summary>
    /// Table and card back must both match; a title without a specification gives false.
    /// </summary>
    public bool IsThemeCurrentlySet(KDREventPeriod period) => themeEventSpecsDict.TryGetValue(period.title, out KDRThemeEventSpecification? season)
        && Game.gameLogicBase.currentBackground.UniqueId == season.backgroundCustomizationId
        && Game.gameLogicBase.currentCardBack.UniqueId == season.cardBackCustomizationId;

    public void SaveMyData(KDRIStorageWriter writer)
    {
        // Without specs nothing is written, not even the reminder or the player's choice.
        if (themeEventSpecs is null) return;
        // Periods that were never handled hold 0, which is also what loading gives for a missing
        // key.
        foreach (KDREventPeriod period in eventPeriods.Where(period => period.yearLastHandled >= 1))
            writer.SetInt(EventHandledKeyForEventPeriod(period), period.yearLastHandled);
        writer.SetDateTime(ReminderKey, reminderScheduledTime);
        writer.SetBool(EnabledKey, inGameNotificationsEnabled);
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        foreach (KDREventPeriod period in eventPeriods) period.yearLastHandled = reader.GetInt(EventHandledKeyForEventPeriod(period), 0);
        reminderScheduledTime = reader.GetDateTime(ReminderKey, DateTime.MaxValue);
        inGameNotificationsEnabled = reader.GetBool(EnabledKey, true);
    }

    private void BuildPeriods(KDRThemeEventSpecification[] seasons)
    {
        themeEventSpecsDict.Clear();
        eventPeriods.Clear();
        // Stops at the first bad title. Those added before it have to go again; the periods are
        // still empty here.
        if (!Array.TrueForAll(seasons, TryAdd))
        {
            themeEventSpecsDict.Clear();
            return;
        }
        eventPeriods.AddRange(seasons.Select(season =>
            new KDREventPeriod((int)season.startMonth, season.startDay, (int)season.endMonth, season.endDay) { title = season.title }));
        // A period that lies within another is embedded in it and wins on its days: with one from
        // 1 to 31 December and one from 24 to 26, the 25th belongs to the shorter, wherever it
        // stands in the list.
        foreach (KDREventPeriod outer in eventPeriods)
        {
            // of two with the same days the first one wins, since it is found first
            foreach (KDREventPeriod inner in eventPeriods.Where(other => (other.startDate, other.endDate) != (outer.startDate, outer.endDate)))
                if (outer.ContainsEventPeriod(inner)) outer.AddEmbeddedPeriod(inner);
        }
    }

    /// <summary>
    /// Adds to the dictionary as it checks, which is how a repeated title is noticed.
    /// </summary>
    private bool TryAdd(KDRThemeEventSpecification season)
    {
        if (season.title.Length == 0)
            KDRLogger.LogErrorFormat("Theme Event from {0}/{1} to {2}/{3} does not have a title", season.startMonth, season.startDay, season.endMonth, season.endDay);
        else if (themeEventSpecsDict.TryAdd(season.title, season)) return true;
        else KDRLogger.LogErrorFormat("Multiple Theme Events with title {0}. Theme event titles must be unique", season.title);
        return false;
    }
}
