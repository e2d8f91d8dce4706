namespace Game.CardGame;

public partial class KDRStatistics
{
    /// <summary>A record that can take in the games of another one of its kind. An empty one adds nothing.</summary>
    public interface ICombinableRecord<in T>
    {
        void Combine(T other);
    }

    /// <summary>One number that the player's games have led to.</summary>
    public abstract class Record(string key) : KDRISaveable
    {
        public const string KEY_PREFIX = "KDRStat.";

        public string key { get; } = key;

        /// <summary>Whether any game has counted yet.</summary>
        public bool hasValidData { get; protected set; }

        /// <summary>As players read it.</summary>
        public abstract string ValueString();

        public abstract void Reset();

        /// <summary>A source that holds another kind of value changes nothing.</summary>
        public abstract void Copy(Record? source);

        public abstract void SaveMyData(KDRIStorageWriter writer);

        public abstract void LoadMyData(KDRIStorageReader reader);

        public override string ToString() => $"StatRecord: {key} = {ValueString()}";

        protected string GetStorageKey() => KEY_PREFIX + key;
    }
}
