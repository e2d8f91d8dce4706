namespace Game.Foundation;

/// <summary>An object that keeps its state under fixed keys.</summary>
public interface KDRISaveable
{
    void SaveMyData(KDRIStorageWriter writer);

    void LoadMyData(KDRIStorageReader reader);
}

/// <summary>Reads what was saved; a missing key answers the default.</summary>
public interface KDRIStorageReader
{
    bool GetBool(string key, bool defaultValue);
    float GetFloat(string key, float defaultValue);
    int GetInt(string key, int defaultValue);
    uint GetUInt(string key, uint defaultValue);
    long GetLong(string key, long defaultValue);
    ulong GetULong(string key, ulong defaultValue);
    string? GetString(string key, string? defaultValue);
    DateTime GetDateTime(string key, DateTime defaultValue);
    bool HasKey(string key);

    /// <summary>The object loads itself; all its keys get the prefix.</summary>
    void LoadMyDataWithPrefix(KDRISaveable objectToLoad, string keyPrefix);
}

public interface KDRIStorageWriter
{
    void SetBool(string key, bool value);
    void SetFloat(string key, float value);
    void SetInt(string key, int value);
    void SetUInt(string key, uint value);
    void SetLong(string key, long value);
    void SetULong(string key, ulong value);
    void SetString(string key, string? value);
    void SetDateTime(string key, DateTime value);
    void SaveMyDataWithPrefix(KDRISaveable objectToSave, string keyPrefix);
}
