/*
 * Keeps a sliding window of values in a list, oldest first, at most maxValuesAllowed long. Changes
 * to its length end in UpdateValuesToLimit, which trims the front and sets hasValidData. Saving
 * writes a count and then each value under its index, and loading relies on that order to find the
 * newest ones.
 */
namespace Game.CardGame;

public partial class KDRStatistics
{
    /// <summary>The last few values; the oldest one makes room for a new one.</summary>
    public sealed class RecentValuesRecord(string key, int limit) : Record(key)
    {
        private const string CountSuffix = "NUM_VALUES_SAVED", ValueSuffix = "VALUES";

        private readonly List<int> kept = [];

        /// <summary>Oldest first.</summary>
        public IReadOnlyList<int> values => kept;

        public int maxValuesAllowed { get; private set; } = Math.Max(1, limit);

        /// <summary>Their sum.</summary>
        public int value => unchecked((int)kept.Sum(one => (long)one));

        public float averageValue => hasValidData ? (float)value / kept.Count : 0;

        /// <summary>Answers the new sum.</summary>
        public int Update(int newValue)
        {
            kept.Add(newValue);
            UpdateValuesToLimit();
            return value;
        }

        public void SetMaxValuesAllowed(int newLimit)
        {
            // A limit of zero or less is ignored; a smaller one drops the oldest values at once.
            if (newLimit > 0) maxValuesAllowed = newLimit;
            UpdateValuesToLimit();
        }

        public void IncrementAll(int delta)
        {
            for (int i = 0; i < kept.Count; i++) kept[i] += delta;
        }

        public void RemoveLast()
        {
            // Takes away the newest value; one that was pushed out earlier does not come back.
            if (hasValidData) kept.RemoveAt(kept.Count - 1);
            UpdateValuesToLimit();
        }

        public override string ValueString() => string.Concat(kept.Select(one => $"{one}, "));

        public override void Reset() => Set([]);

        public override void Copy(Record? source)
        {
            if (source is not RecentValuesRecord other) return;
            // The limit has to be taken over before Set, which trims to it: with an old limit of
            // 3, five copied values would shrink to 3.
            maxValuesAllowed = other.maxValuesAllowed;
            Set([.. other.kept]);
        }

        public override void SaveMyData(KDRIStorageWriter writer)
        {
            if (!hasValidData) return;
            writer.SetInt(GetStorageKey() + CountSuffix, kept.Count);
            for (int i = 0; i < kept.Count; i++) writer.SetInt(GetStorageKey() + ValueSuffix + i, kept[i]);
        }

        public override void LoadMyData(KDRIStorageReader reader)
        {
            // When more values were saved than now fit, the newest are read: 10 saved with a limit
            // of 4 gives count 4 and the indexes 6 to 9.
            int saved = Math.Max(0, reader.GetInt(GetStorageKey() + CountSuffix, 0)), count = Math.Min(saved, maxValuesAllowed);
            Set([.. Enumerable.Range(saved - count, count).Select(i => reader.GetInt(GetStorageKey() + ValueSuffix + i, 0))]);
        }

        private void Set(int[] newValues)
        {
            kept.Clear();
            kept.AddRange(newValues);
            UpdateValuesToLimit();
        }

        private void UpdateValuesToLimit()
        {
            // The oldest values lie at the front; the inner Max makes this remove nothing while
            // the list is within its limit.
            kept.RemoveRange(0, Math.Max(0, kept.Count - maxValuesAllowed));
            hasValidData = kept.Count > 0;
        }
    }
}
