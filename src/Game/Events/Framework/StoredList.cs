namespace Game.Events;

/// <summary>The keys of a list in the save: one for its length, and a numbered prefix for each item.</summary>
internal readonly record struct StoredList(string CountKey, string ItemName)
{
    public void Save<T>(KDRIStorageWriter writer, List<T> items) where T : KDRISaveable
    {
        writer.SetInt(CountKey, items.Count);
        for (int i = 0; i < items.Count; i++) writer.SaveMyDataWithPrefix(items[i], $"{ItemName}_{i}");
    }

    public void Load<T>(KDRIStorageReader reader, List<T> items, Func<T> create) where T : KDRISaveable
    {
        items.Clear();
        for (int i = 0, count = reader.GetLength(CountKey, DefinitionKey); i < count; i++)
        {
            T item = create();
            reader.LoadMyDataWithPrefix(item, $"{ItemName}_{i}");
            items.Add(item);
        }
    }

    private string DefinitionKey(int index) => $"{ItemName}_{index}EventDefinition";
}
