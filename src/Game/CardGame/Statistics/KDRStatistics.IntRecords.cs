/*
 * Builds the records that hold one whole number on a shared base, which stores, copies and loads
 * it. Derived records differ in how a new value meets the old one: it replaces it, is added to it,
 * or has to beat it. Emptiness lives in hasValidData while the game runs, and in storage as one of
 * two reserved numbers.
 */
namespace Game.CardGame;

public partial class KDRStatistics
{
    /// <summary>A whole number; 0 for as long as there is none.</summary>
    public abstract class SingleIntRecord(string key) : Record(key)
    {
        // how "no value" is stored, by the kind of the record
        protected const int NoMinimum = int.MaxValue;
        protected const int NoMaximum = int.MinValue;

        private int stored;

        public int value => hasValidData && stored is not (NoMinimum or NoMaximum) ? stored : 0;

        protected virtual int EmptyValue => 0;

        public void SetValue(int newValue) => (stored, hasValidData) = (newValue, true);

        public override string ValueString() => value.ToDelimitedString();

        /// <summary>
        /// The old number stays in stored, but value and SaveMyData look at hasValidData first.
        /// </summary>
        public override void Reset() => hasValidData = false;

        public override void Copy(Record? source)
        {
            if (source is SingleIntRecord other) (stored, hasValidData) = (other.stored, other.hasValidData);
        }

        /// <summary>
        /// An empty minimum or maximum writes its reserved number and loads as empty again; the
        /// other kinds write 0, which loads as a valid 0.
        /// </summary>
        public override void SaveMyData(KDRIStorageWriter writer) => writer.SetInt(GetStorageKey(), hasValidData ? stored : EmptyValue);

        public override void LoadMyData(KDRIStorageReader reader)
        {
            // An absent key yields NoMinimum for each kind of record, which the next line takes as
            // empty.
            stored = reader.GetInt(GetStorageKey(), NoMinimum);
            hasValidData = stored is not (NoMinimum or NoMaximum);
        }
    }

    /// <summary>The last value that it was given.</summary>
    public sealed class IntRecord(string key) : SingleIntRecord(key);

    public class CumulativeRecord(string key) : SingleIntRecord(key), ICombinableRecord<CumulativeRecord>
    {
        /// <summary>Answers the new total.</summary>
        public int Update(int amount)
        {
            // An empty record has value 0, so the first amount becomes the total.
            SetValue(value + amount);
            return value;
        }

        public void Combine(CumulativeRecord other)
        {
            if (other.hasValidData) Update(other.value);
        }
    }

    /// <summary>The best value in one direction.</summary>
    public abstract class MinMaxRecord(string key) : SingleIntRecord(key), ICombinableRecord<MinMaxRecord>
    {
        /// <summary>True for the first value and for one that is strictly better.</summary>
        public bool Update(int newValue)
        {
            // An empty record must skip the comparison: its value is 0, and a first time of 90
            // would not count as a minimum, since 90 < 0 is false.
            if (hasValidData && !IsBetter(newValue)) return false;
            SetValue(newValue);
            return true;
        }

        public void Combine(MinMaxRecord other)
        {
            // Without this check an empty record would offer its 0, which beats any positive
            // minimum.
            if (other.hasValidData) Update(other.value);
        }

        protected abstract bool IsBetter(int newValue);
    }

    public class MinimumRecord(string key) : MinMaxRecord(key)
    {
        protected override int EmptyValue => NoMinimum;

        protected override bool IsBetter(int newValue) => newValue < value;
    }

    public class MaximumRecord(string key) : MinMaxRecord(key)
    {
        protected override int EmptyValue => NoMaximum;

        protected override bool IsBetter(int newValue) => newValue > value;
    }
}
