namespace Game.Foundation;

/// <summary>For stored numbers that the game indexes, loops or reckons with. One that it can't have written is told in the log.</summary>
public static class CheckedReads
{
    /// <summary>More than anybody plays, and little enough to be added up.</summary>
    public const int LargestCount = 100_000_000;

    /// <summary>Of an event. Far more than any has, and few enough for its map to be laid out.</summary>
    public const int MostLevels = 1000;

    /// <summary>They leave every date rule room to go back and forth.</summary>
    public const int FirstYear = 1000, LastYear = 9000;

    extension(KDRIStorageReader reader)
    {
        public int GetIntBetween(string key, int least, int most, int defaultValue)
        {
            int value = reader.GetInt(key, defaultValue);
            return value >= least && value <= most || value == defaultValue ? value : Refuse(key, defaultValue);
        }

        /// <summary>How often something has happened.</summary>
        public int GetCount(string key) => reader.GetIntBetween(key, 0, LargestCount, 0);

        /// <summary>Null when none is stored.</summary>
        public DateTime? GetDateFromTicks(string key)
        {
            long ticks = reader.GetLong(key, 0);
            if (ticks == 0) return null;
            return ticks >= new DateTime(FirstYear, 1, 1).Ticks && ticks <= new DateTime(LastYear, 1, 1).Ticks ? new(ticks) : Refuse<DateTime?>(key, null);
        }

        /// <summary>A list is no longer than the items that are stored.</summary>
        /// <param name="keyOfItem">One of the keys that the item with this index has.</param>
        public int GetLength(string key, Func<int, string> keyOfItem)
        {
            int length = reader.GetInt(key, 0), stored = 0;
            if (length == 0 || length > 0 && reader.HasKey(keyOfItem(length - 1))) return length;
            while (reader.HasKey(keyOfItem(stored))) stored++;
            return Refuse(key, stored);
        }
    }

    public static T Refuse<T>(string key, T instead)
    {
        KDRLogger.LogError($"The saved value of {key} is out of range");
        return instead;
    }
}
