/*
 * Keeps an average as a sum and a count and divides only when it is read, so that two averages
 * merge without loss. Sum 30 of 2 games and sum 60 of 1 game make 90 / 3 = 30, where the mean of
 * 15 and 60 would be 37.5. New values, merging, copying, loading and resetting end in Set, which
 * keeps hasValidData in step with the count.
 */
namespace Game.CardGame;

public partial class KDRStatistics
{
    public class AverageRecord(string key) : Record(key), ICombinableRecord<AverageRecord>
    {
        public long sum { get; private set; }

        public int count { get; private set; }

        public float value => hasValidData ? (float)sum / count : 0;

        /// <summary>Halves go to the even neighbour.</summary>
        public int intValue => (int)MathF.Round(value);

        /// <summary>Answers the new average.</summary>
        public float Update(int newValue)
        {
            Combine(newValue, 1);
            return value;
        }

        public void Combine(AverageRecord other) => Combine(other.sum, other.count);

        public void Combine(long otherSum, int otherCount)
        {
            if (otherCount > 0) Set(sum + otherSum, count + otherCount);
        }

        public override string ValueString() => value.ToString("n2", KDRLocalization.currentCulture);

        /// <summary>Without decimals.</summary>
        public virtual string DecimalValueString() => value.ToString("n0", KDRLocalization.currentCulture);

        public virtual string IntValueString() => intValue.ToDelimitedString();

        public override void Reset() => Set(0, 0);

        public override void Copy(Record? source)
        {
            if (source is AverageRecord other) Set(other.sum, other.count);
        }

        public override void SaveMyData(KDRIStorageWriter writer)
        {
            if (!hasValidData) return;
            writer.SetLong(GetStorageKey() + "Sum", sum);
            writer.SetInt(GetStorageKey() + "Count", count);
        }

        public override void LoadMyData(KDRIStorageReader reader) =>
            Set(reader.GetLong(GetStorageKey() + "Sum", 0), reader.GetInt(GetStorageKey() + "Count", 0));

        /// <summary>
        /// A count of zero or less clears all three fields, so value cannot divide by zero and a
        /// record without stored keys loads as empty.
        /// </summary>
        private void Set(long newSum, int newCount) => (sum, count, hasValidData) = newCount > 0 ? (newSum, newCount, true) : (0, 0, false);
    }
}
