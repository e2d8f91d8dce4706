namespace Game.Foundation;

/// <summary>Values by key, in the order in which they were first written. A value keeps its type: what was written as an
/// int is read as an int.</summary>
public class KDRDictionaryStorage : KDRIStorageReader, KDRIStorageWriter, IDisposable
{
    protected readonly Dictionary<string, object> dictionary = [];
    private string currKeyPrefix = "";

    /// <summary>The full key of the last value that was written.</summary>
    public string lastKeyWrittenTo { get; private set; } = "";

    public bool GetBool(string key, bool defaultValue) => Get(key, defaultValue);
    public float GetFloat(string key, float defaultValue) => Get(key, defaultValue);
    public int GetInt(string key, int defaultValue) => Get(key, defaultValue);
    public uint GetUInt(string key, uint defaultValue) => Get(key, defaultValue);
    public long GetLong(string key, long defaultValue) => Get(key, defaultValue);
    public ulong GetULong(string key, ulong defaultValue) => Get(key, defaultValue);
    public string? GetString(string key, string? defaultValue) => Get(key, defaultValue);

    /// <summary>A missing date is stored with its default, so that "the first time" stays the first time.</summary>
    public DateTime GetDateTime(string key, DateTime defaultValue)
    {
        if (!HasKey(key)) SetDateTime(key, defaultValue);
        try
        {
            DateTime date = DateTime.FromBinary(Get(key, defaultValue.ToBinary()));
            return date.Year <= CheckedReads.LastYear || date == defaultValue ? date : CheckedReads.Refuse(key, defaultValue);
        }
        catch (ArgumentException) // no moment that a calendar has
        {
            return defaultValue;
        }
    }

    public bool HasKey(string key) => dictionary.ContainsKey(GetKeyWithCurrPrefix(key));

    public void LoadMyDataWithPrefix(KDRISaveable objectToLoad, string keyPrefix) =>
        ExecuteWithPrefix(keyPrefix, () => objectToLoad.LoadMyData(this));

    public void SetBool(string key, bool value) => SetValue(key, value);
    public void SetFloat(string key, float value) => SetValue(key, value);
    public void SetInt(string key, int value) => SetValue(key, value);
    public void SetUInt(string key, uint value) => SetValue(key, value);
    public void SetLong(string key, long value) => SetValue(key, value);
    public void SetULong(string key, ulong value) => SetValue(key, value);
    public void SetDateTime(string key, DateTime value) => SetValue(key, value.ToBinary());

    /// <summary>Null leaves what is there.</summary>
    public void SetString(string key, string? value)
    {
        if (value is not null) SetValue(key, value);
    }

    public void SaveMyDataWithPrefix(KDRISaveable objectToSave, string keyPrefix) =>
        ExecuteWithPrefix(keyPrefix, () => objectToSave.SaveMyData(this));

    public void AddKeyPrefix(string prefix) => currKeyPrefix += prefix;

    public void RemoveKeyPrefix(string prefix)
    {
        if (currKeyPrefix.EndsWith(prefix, StringComparison.Ordinal)) currKeyPrefix = currKeyPrefix[..^prefix.Length];
    }

    /// <summary>Afterwards the prefix is what it was, whatever the action did: all that follows keeps its own keys.</summary>
    public void ExecuteWithPrefix(string prefix, Action action)
    {
        string before = currKeyPrefix;
        try
        {
            currKeyPrefix += prefix;
            action();
        }
        finally
        {
            currKeyPrefix = before;
        }
    }

    /// <summary>Takes the full key: the current prefix isn't put in front.</summary>
    public virtual void DeleteKey(string key) => dictionary.Remove(key);

    /// <summary>Starts over, without a prefix.</summary>
    public virtual void DeleteAll()
    {
        dictionary.Clear();
        currKeyPrefix = "";
    }

    /// <summary>The entries themselves, by their full keys.</summary>
    public Dictionary<string, object> GetDictionary() => dictionary;

    public void Dispose() => DeleteAll();

    protected virtual void SetValue(string key, object value)
    {
        if (key is null) throw new ArgumentNullException(nameof(key), "Can not assign a key of null.");
        lastKeyWrittenTo = GetKeyWithCurrPrefix(key);
        dictionary[lastKeyWrittenTo] = value;
    }

    private string GetKeyWithCurrPrefix(string key) => currKeyPrefix + key;

    private T Get<T>(string key, T defaultValue)
    {
        if (!dictionary.TryGetValue(GetKeyWithCurrPrefix(key), out object? stored)) return defaultValue;
        if (stored is T value) return value;

        KDRLogger.LogErrorFormat("Exception while getting key=[{0}]", key);
        return defaultValue;
    }
}
