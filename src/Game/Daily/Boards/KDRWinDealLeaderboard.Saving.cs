/*
 * Stores the board's settings and entries and reads them back under the same keys, giving each
 * entry's keys its index as a prefix, such as "0." for the best.
 */
namespace Game.Daily;

public sealed partial class KDRWinDealLeaderboard : KDRISaveable
{
    public void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetInt("NumSlots", numSlots);
        writer.SetInt("SortedValue", (int)sortedValue);
        writer.SetInt("SortedDir", (int)sortedDir);
        writer.SetInt("LeaderboardType", (int)leaderboardType);
        writer.SetInt("NumEntries", entries.Count);
        for (int i = 0; i < entries.Count; i++) writer.SaveMyDataWithPrefix(entries[i], $"{i}.");
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        numSlots = reader.GetInt("NumSlots", numSlots);
        sortedValue = (SortedValue)reader.GetInt("SortedValue", (int)sortedValue);
        sortedDir = (SortedDir)reader.GetInt("SortedDir", (int)sortedDir);
        leaderboardType = (LeaderboardType)reader.GetInt("LeaderboardType", (int)leaderboardType);
        int count = reader.GetLength("NumEntries", index => $"{index}.Score");
        for (int i = 0; i < count; i++)
        {
            // Entries are appended in stored order, neither sorted nor cleared first, so entries
            // already on the board would stay in front of the loaded ones.
            entries.Add(new());
            reader.LoadMyDataWithPrefix(entries[^1], $"{i}.");
        }
    }
}
