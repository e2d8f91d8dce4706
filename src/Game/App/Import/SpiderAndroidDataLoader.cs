/*
 * Builds a save for this edition from the older edition's preferences, database and files.
 * LoadAllData runs the steps in order; they share older as their source and data as their target,
 * and data is returned at the end. Guarded turns a step's exception into a report, so the steps
 * after it still run. The small readers below it turn missing values into false or null, which
 * lets callers skip what was not stored. An instance fills one data object, so each import needs a
 * new loader.
 */
using System.Globalization;
using static Game.App.SpiderNativeDataMigrator;

namespace Game.App;

/// <summary>Reads the older edition's data, and writes it under the keys that this edition's managers load. What can't be read in one
/// step is reported, and doesn't keep the others.</summary>
public sealed partial class SpiderAndroidDataLoader
{
    private const string MainPreferences = "ZQSpider", RaterPreferences = "apprater", Database = "gamedb";
    private const string CurrDeal = "CurrDeal";

    private readonly KDRAndroidSharedPreferencesReader older = new(MainPreferences);
    private readonly KDRPlayerPrefs data = new(KDRUtil.GetPersistentDataPath());
    private KDRDealBase.Type dealType = KDRDealBase.Type.Random;

    /// <summary>Throws when the preferences can't be read.</summary>
    public static bool HasGameData()
    {
        var preferences = new KDRAndroidSharedPreferencesReader(MainPreferences);
        // Either key is enough. By the numbering in LoadStatistics, wins1 is the counter of wins
        // with two suits.
        return preferences.Contains("CurrentScore") || preferences.Contains("wins1");
    }

    public static void DeleteNativeData()
    {
        KDRUtil.ClearAndroidSharedPreferences(MainPreferences);
        KDRUtil.ClearAndroidSharedPreferences(RaterPreferences);
        KDRUtil.DeleteAndroidDatabase(Database);
        SpiderNativeDataLoader.DeleteNativeFiles();
    }

    /// <summary>Throws when the preferences or one of the older edition's files can't be read at all.</summary>
    public KDRPlayerPrefs LoadAllData()
    {
        if (!HasGameData()) throw new InvalidDataException("The older edition's preferences hold no game");
        LoadSharedPreferences();
        Guarded("statistics", LoadStatistics);
        LoadDatabaseData();
        LoadMiscFileData();
        // Comes after the loading steps, so the flags are set on a filled save. It is not guarded:
        // an exception here reaches the caller and fails the import.
        KDRGameManagerBase.instance!.SetOnNativeMigrationFlags(data);
        return data;
    }

    /// <summary>The older edition counts months from 0.</summary>
    public static DateTime? GetDateTimeFromDailyDateString(string? text)
    {
        if (string.IsNullOrEmpty(text)) return null;
        string numbers = SpiderNativeDataLoader.SanitizeDailyDateString(text);
        try
        {
            int[] parts = Array.ConvertAll(numbers.Split(' '), part => int.Parse(part, CultureInfo.InvariantCulture));
            // The numbers come as year, month, day: "2015 0 31" is 31 January 2015 and month 11 is
            // December. Month 12 or a day that the month lacks throws, as do fewer than three
            // numbers, and each ends in a report and null.
            return new DateTime(parts[0], parts[1] + 1, parts[2]);
        }
        catch (Exception error) when (error is FormatException or OverflowException or IndexOutOfRangeException or ArgumentOutOfRangeException)
        {
            OnMigrationError($"An exception occurred while attempting to convert a DailyDate string [{numbers}]", error);
            return null;
        }
    }

    private void LoadSharedPreferences()
    {
        Action[] groups =
        [
            LoadIdentity, LoadDailyChallengeSettings, LoadDailyChallengePrompts, LoadCurrentDeal, LoadGameInProgress, LoadReminders,
            LoadSettings, LoadLook, LoadAppState, LoadAnalyticsState,
        ];
        // Each group has its own guard, so a bad value costs only the rest of its own group.
        foreach (Action group in groups) Guarded("shared preferences", group);
        data.SetInt("GameStateLayoutId", SpiderRules.SPIDER_LAYOUT_ID);
    }

    /// <summary>
    /// Nothing is rolled back: keys written before the exception stay in data, and the last of them
    /// is named in the report to show how far the step came.
    /// </summary>
    private void Guarded(string subject, Action step)
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            OnMigrationError($"An exception occurred while migrating {subject}, last key saved before exception was [{data.lastKeyWrittenTo}]", error);
        }
    }

    /// <summary>
    /// A missing key reads as false. Callers that must keep the default in that case ask Contains
    /// first.
    /// </summary>
    private bool Flag(string olderKey) => older.GetBool(olderKey, false);

    /// <summary>
    /// Empty text counts as missing, so callers need to test for null only.
    /// </summary>
    private string? Text(string olderKey) => older.GetString(olderKey, null) is { Length: > 0 } text ? text : null;

    private DateTime? Day(string olderKey) => GetDateTimeFromDailyDateString(Text(olderKey));

    /// <summary>From milliseconds since 1970; null when none was noted.</summary>
    private DateTime? Moment(string olderKey) => older.GetLong(olderKey, 0) is > 0 and var time ? KDRUtil.DateFromJavaTimestamp(time) : null;

    /// <summary>
    /// Without a date the key stays unset, and no default date gets into the save.
    /// </summary>
    private void SetDate(string key, DateTime? date)
    {
        if (date is { } known) data.SetDateTime(key, known);
    }
}
