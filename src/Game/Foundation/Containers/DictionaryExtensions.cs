/*
 * Small helpers for dictionaries that overwrite, pick out, clean up or print entries, of which
 * only SafeAdd and RemoveNullValues change the dictionary they are called on.
 */
namespace Game.Foundation;

/// <summary>
/// Allowed keys that the dictionary lacks are skipped, but a present key listed twice makes
/// ToDictionary throw.
/// </summary>
public static class DictionaryExtensions
{
    /// <summary>Adds or overwrites.</summary>
    public static void SafeAdd<TKey, TValue>(this IDictionary<TKey, TValue> dictionary, TKey key, TValue value) => dictionary[key] = value;

    /// <summary>A copy of the named entries, in the order of their names.</summary>
    public static Dictionary<TKey, TValue>? DictionaryWithAllowedKeys<TKey, TValue>(
        this IDictionary<TKey, TValue>? dictionary, TKey[]? allowedKeys) where TKey : notnull =>
        dictionary is null ? null : (allowedKeys ?? []).Where(dictionary.ContainsKey).ToDictionary(key => key, key => dictionary[key]);

    public static void RemoveNullValues<TKey, TValue>(this IDictionary<TKey, TValue> dictionary)
    {
        // ToArray finishes the search before the first removal, so the dictionary is not changed
        // while it is being enumerated.
        foreach (KeyValuePair<TKey, TValue> entry in dictionary.Where(entry => entry.Value is null).ToArray()) dictionary.Remove(entry.Key);
    }

    /// <summary>"dictionary: (a=1) (b=null)".</summary>
    public static string ToDetailedString<TKey, TValue>(this IDictionary<TKey, TValue> dictionary) =>
        "dictionary:" + string.Concat(dictionary.Select(entry => $" ({entry.Key}={entry.Value?.ToString() ?? "null"})"));
}
