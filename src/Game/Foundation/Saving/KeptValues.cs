namespace Game.Foundation;

/// <summary>Saves a flat list of values or loads it, so that each has its key in one place. A value that the save lacks stays as it is.</summary>
public readonly struct KeptValues
{
    private readonly KDRIStorageWriter? writer;
    private readonly KDRIStorageReader? reader;

    public KeptValues(KDRIStorageWriter writer) => this.writer = writer;

    public KeptValues(KDRIStorageReader reader) => this.reader = reader;

    public void Keep(string key, ref bool value)
    {
        writer?.SetBool(key, value);
        if (reader is not null) value = reader.GetBool(key, value);
    }

    public void Keep(string key, ref int value)
    {
        writer?.SetInt(key, value);
        if (reader is not null) value = reader.GetInt(key, value);
    }

    public void Keep(string key, ref float value)
    {
        writer?.SetFloat(key, value);
        if (reader is not null) value = reader.GetFloat(key, value);
    }
}
