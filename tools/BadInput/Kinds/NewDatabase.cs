/*
 * Runs an SQL script on a temporary SQLite file and returns the file's bytes, so that a test can
 * hold a database in memory.
 */
using Microsoft.Data.Sqlite;

namespace BadInput;

public static class NewDatabase
{
    /// <summary>The bytes of its file.</summary>
    public static byte[] FilledBy(string script)
    {
        string file = Path.GetTempFileName();
        // Without pooling, disposing of the connection closes the file, which must happen before
        // it is read and deleted below.
        using (var database = new SqliteConnection($"Data Source={file};Pooling=False"))
        {
            database.Open();
            using var command = new SqliteCommand("pragma synchronous = off;" + script, database);
            command.ExecuteNonQuery();
        }
        byte[] bytes = File.ReadAllBytes(file);
        File.Delete(file);
        return bytes;
    }
}
