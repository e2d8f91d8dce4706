namespace Game.CardGame;

public partial class KDRStatistics
{
    /// <summary>One number that the player's games have led to.</summary>
    public abstract class Record(string key) : KDRISaveable
    {
        private const string KEY_PREFIX = "KDRStat.";

        public string key { get; } = key;

        /// <summary>Whether any game has counted yet.</summary>
        public bool hasValidData { get; protected set; }

        protected string GetStorageKey() => KEY_PREFIX + key;

        /// <summary>As players read it.</summary>
        public abstract string ValueString();

        public abstract void Reset();

        public abstract void SaveMyData(KDRIStorageWriter writer);

        public abstract void LoadMyData(KDRIStorageReader reader);
    }

    /// <summary>A whole number; 0 for as long as there is none.</summary>
    public class IntRecord(string key, bool isTime = false) : Record(key)
    {
        // how "no value" is stored, by the kind of the record
        protected const int NoMinimum = int.MaxValue;
        protected const int NoMaximum = int.MinValue;

        private int stored;

        public int value => hasValidData ? stored : 0;

        protected virtual int EmptyValue => 0;

        public void SetValue(int newValue)
        {
            stored = newValue;
            hasValidData = true;
        }

        public override string ValueString() =>
            isTime ? KDRLocalization.ToTimeString(value) : value.ToDelimitedString();

        public override void Reset() => hasValidData = false;

        public override void SaveMyData(KDRIStorageWriter writer) => writer.SetInt(GetStorageKey(), hasValidData ? stored : EmptyValue);

        public override void LoadMyData(KDRIStorageReader reader)
        {
            stored = reader.GetInt(GetStorageKey(), NoMinimum);
            hasValidData = stored is not (NoMinimum or NoMaximum);
        }
    }

    public sealed class CumulativeRecord(string key, bool isTime = false) : IntRecord(key, isTime)
    {
        public int Update(int amount)
        {
            SetValue(value + amount);
            return value;
        }
    }

    /// <summary>The best value in one direction.</summary>
    public abstract class MinMaxRecord(string key, bool isTime) : IntRecord(key, isTime)
    {
        /// <summary>True for the first value and for one that is strictly better.</summary>
        public bool Update(int newValue)
        {
            if (hasValidData && !IsBetter(newValue)) return false;
            SetValue(newValue);
            return true;
        }

        protected abstract bool IsBetter(int newValue);
    }

    public sealed class MinimumRecord(string key, bool isTime = false) : MinMaxRecord(key, isTime)
    {
        protected override int EmptyValue => NoMinimum;

        protected override bool IsBetter(int newValue) => newValue < value;
    }

    public sealed class MaximumRecord(string key, bool isTime = false) : MinMaxRecord(key, isTime)
    {
        protected override int EmptyValue => NoMaximum;

        protected override bool IsBetter(int newValue) => newValue > value;
    }

    public sealed class AverageRecord(string key, bool isTime = false) : Record(key)
    {
        private long sum;

        public int count { get; private set; }

        public float value => hasValidData ? (float)sum / count : 0;

        public int intValue => (int)MathF.Round(value);

        public void Update(int newValue)
        {
            sum += newValue;
            count++;
            hasValidData = true;
        }

        public override string ValueString() =>
            isTime ? KDRLocalization.ToTimeString(intValue) : value.ToString("n2", KDRLocalization.currentCulture);

        /// <summary>Rounded to a whole number.</summary>
        public string DecimalValueString() => isTime ? ValueString() : value.ToString("n0", KDRLocalization.currentCulture);

        public override void Reset()
        {
            sum = count = 0;
            hasValidData = false;
        }

        public override void SaveMyData(KDRIStorageWriter writer)
        {
            if (!hasValidData) return;
            writer.SetLong(GetStorageKey() + "Sum", sum);
            writer.SetInt(GetStorageKey() + "Count", count);
        }

        public override void LoadMyData(KDRIStorageReader reader)
        {
            sum = reader.GetLong(GetStorageKey() + "Sum", 0);
            count = reader.GetInt(GetStorageKey() + "Count", 0);
            hasValidData = count > 0;
        }
    }
}
