using System.Diagnostics;
using Game.Services;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Game.Foundation;

public static partial class KDRUtil
{
    /// <summary>In the data folder; it is there only during a query, or after a crash in one.</summary>
    public const string DatabaseCopyFolder = "database-copy";

    private const int EnableViews = 1015; // SQLITE_DBCONFIG_ENABLE_VIEW
    private const int LongestValue = 0, MostBytes = 1 << 12; // SQLITE_LIMIT_LENGTH
    private const int StepsBetweenLooks = 1000;

    private static readonly TimeSpan LongestQuery = TimeSpan.FromSeconds(2);

    /// <summary>What was written last may still lie in the log beside a database.</summary>
    private static readonly string[] DatabaseEndings = ["", "-wal"];

    /// <summary>The rows of a query on a database of the older edition; what is no whole number counts as 0. Null without the database
    /// or without rows; a damaged one throws.</summary>
    public static List<int[]>? GetAndroidDatabaseQueryData(string databaseName, string queryString, int expectedColumnCount)
    {
        IFiles files = Stage.Current.Platform.Files;
        if (!files.Exists(DatabasePath(databaseName))) return null;

        // a copy is opened, since even a reader leaves files beside a database that has a log
        files.Delete(DatabaseCopyFolder);
        DirectoryInfo folder = files.DataFolder is { } data
            ? Directory.CreateDirectory(Path.Combine(data, DatabaseCopyFolder))
            : Directory.CreateTempSubdirectory();
        try
        {
            string copy = Path.Combine(folder.FullName, databaseName);
            foreach (string ending in DatabaseEndings)
                if (files.Read(DatabasePath(databaseName) + ending) is { } bytes) File.WriteAllBytes(copy + ending, bytes);
            return QueryDatabase(copy, queryString, expectedColumnCount);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    public static void DeleteAndroidDatabase(string databaseName)
    {
        string path = DatabasePath(databaseName);
        PersonalFiles.Delete(path, path + "-wal", path + "-shm", path + "-journal");
    }

    private static List<int[]>? QueryDatabase(string file, string query, int columns)
    {
        using var database = new SqliteConnection($"{new SqliteConnectionStringBuilder { DataSource = file, Mode = SqliteOpenMode.ReadOnly, Pooling = false }}");
        database.Open();
        raw.sqlite3_db_config(database.Handle, EnableViews, 0, out _); // a view could call itself without end
        raw.sqlite3_limit(database.Handle, LongestValue, MostBytes); // a computed column could fill the memory, or compare for minutes in one step
        var watch = Stopwatch.StartNew();
        raw.sqlite3_progress_handler(database.Handle, StepsBetweenLooks, _ => watch.Elapsed > LongestQuery ? 1 : 0, null);
        using var command = new SqliteCommand(query, database);
        using SqliteDataReader reader = command.ExecuteReader();
        List<int[]> rows = [];
        while (reader.Read()) rows.Add([.. Enumerable.Range(0, columns).Select(column => $"{reader.GetValue(column)}".ToInt32())]);
        return rows.Count > 0 ? rows : null;
    }

    private static string DatabasePath(string name) => $"{OlderEditionFolder}/databases/{name}";
}
