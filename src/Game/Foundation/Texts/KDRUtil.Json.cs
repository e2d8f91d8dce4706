using System.Text.Json;

namespace Game.Foundation;

public static partial class KDRUtil
{
    /// <summary>Null for a text that isn't a JSON object.</summary>
    public static JSonObjectDictionary? DeserializeJSonStringToDictionary(string? text)
    {
        try
        {
            using JsonDocument document = JsonDocument.Parse(text ?? "");
            return ReadJsonValue(document.RootElement) as JSonObjectDictionary;
        }
        catch (Exception error) when (error is JsonException or ArgumentException or InvalidOperationException)
        {
            return null; // the last two: half a surrogate pair in the text or in a key
        }
    }

    private static object? ReadJsonValue(JsonElement element) => element.ValueKind switch
    {
        JsonValueKind.String => ReadJsonString(element),
        JsonValueKind.True or JsonValueKind.False => element.GetBoolean(),
        JsonValueKind.Number => element.TryGetInt64(out long whole) ? (object)whole : element.GetDouble(),
        JsonValueKind.Array => element.EnumerateArray().Select(ReadJsonValue).ToList(),
        JsonValueKind.Object => ReadJsonObject(element),
        _ => null,
    };

    private static JSonObjectDictionary ReadJsonObject(JsonElement element)
    {
        var values = new Dictionary<string, object?>();
        foreach (JsonProperty property in element.EnumerateObject()) values[property.Name] = ReadJsonValue(property.Value);
        return new(values);
    }

    private static string? ReadJsonString(JsonElement element)
    {
        try
        {
            return element.GetString();
        }
        catch (InvalidOperationException) // half a surrogate pair costs only this value
        {
            return null;
        }
    }

    /// <summary>Reads a JSON object value by value. Values are long, double, bool, string, <see cref="JSonObjectDictionary"/> and
    /// lists of objects. What is missing or of another kind answers the default, or throws a <see cref="FormatException"/> when
    /// asked to.</summary>
    public sealed class JSonObjectDictionary(Dictionary<string, object?> objectDictionary)
    {
        /// <summary>In the order in which they stand in the text.</summary>
        public IEnumerable<string> GetKeys() => objectDictionary.Keys;

        public IEnumerable<object?> GetValues() => objectDictionary.Values;

        /// <summary>A whole number is never a double, and a number with a point never a long.</summary>
        public T TryGetValue<T>(string? key, bool throwException, T defaultValue)
        {
            if (string.IsNullOrEmpty(key)) return Fail("Null or empty key used", throwException, defaultValue);
            if (!objectDictionary.TryGetValue(key, out object? stored))
                return Fail($"Key '{key}' is not in dictionary", throwException, defaultValue);
            if (stored is T value) return value;
            return Fail($"Dictionary value for '{key}' is of type '{stored?.GetType().Name ?? "null"}', not of type '{typeof(T).Name}'",
                throwException, defaultValue);
        }

        /// <summary>Whole numbers only, cut to 32 bits.</summary>
        public int TryGetInt(string? key, bool throwException = false, int defaultValue = 0) =>
            unchecked((int)TryGetValue<long>(key, throwException, defaultValue));

        public bool TryGetBool(string? key, bool throwException = false, bool defaultValue = false) =>
            TryGetValue(key, throwException, defaultValue);

        public string? TryGetString(string? key, bool throwException = false, string? defaultValue = null) =>
            TryGetValue(key, throwException, defaultValue);

        public object? TryGetObject(string? key, bool throwException = false, object? defaultValue = null) =>
            TryGetValue(key, throwException, defaultValue);

        public JSonObjectDictionary? TryGetObjectDictionary(string? key, bool throwException = false) =>
            TryGetValue<JSonObjectDictionary?>(key, throwException, null);

        /// <summary>A date written as "12/31/2024".</summary>
        public DateTime TryGetDate(string? key, bool throwException = false, DateTime defaultValue = default)
        {
            string? text = TryGetString(key, throwException);
            if (string.IsNullOrEmpty(text))
                return Fail($"Date string for '{key}' is empty or null", throwException, defaultValue);
            DateTime date = DateFromMonthDayYearString(text);
            return date != default ? date : Fail($"Date string not in correct format for key '{key}'", throwException, defaultValue);
        }

        public List<T>? TryGetList<T>(string? key, bool throwException = false, List<T>? defaultValue = null)
        {
            if (TryGetValue<List<object?>?>(key, throwException, null) is not { Count: > 0 } items)
                return Fail($"List for '{key}' is empty or null", throwException, defaultValue);
            return items.TrueForAll(static item => item is T) ? [.. items.Cast<T>()]
                : Fail($"List for '{key}' has an item of an incorrect type", throwException, defaultValue);
        }

        public List<int> TryGetListOfInt(string? key, bool throwException = false, List<int>? defaultValue = null) =>
            TryGetList<long>(key, throwException)?.ConvertAll(number => unchecked((int)number)) ?? [.. defaultValue ?? []];

        public List<JSonObjectDictionary>? TryGetListOfDictionary(string? key, bool throwException = false) =>
            TryGetList<JSonObjectDictionary>(key, throwException);

        private static T Fail<T>(string reason, bool throwException, T defaultValue) =>
            throwException ? throw new FormatException(reason) : defaultValue;
    }
}
