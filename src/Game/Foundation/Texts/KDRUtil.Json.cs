using System.Text.Json;

namespace Game.Foundation;

public static partial class KDRUtil
{
    /// <summary>Null for a text that isn't a JSON object.</summary>
    public static JSonObjectDictionary? DeserializeJSonStringToDictionary(string? text)
    {
        try
        {
            JsonElement root = JsonSerializer.Deserialize<JsonElement>(text ?? "");
            return root.ValueKind == JsonValueKind.Object ? new(root) : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Reads a JSON object value by value. What is missing or of another kind answers the default, or throws a
    /// <see cref="FormatException"/> when asked to.</summary>
    public sealed class JSonObjectDictionary(JsonElement json)
    {
        /// <summary>In the order in which they stand in the text.</summary>
        public IEnumerable<string> GetKeys() => json.EnumerateObject().Select(property => property.Name);

        /// <summary>Whole numbers only, cut to 32 bits.</summary>
        public int TryGetInt(string key, bool throwException = false, int defaultValue = 0) =>
            unchecked((int)TryGetValue<long>(key, throwException, defaultValue));

        public bool TryGetBool(string key, bool throwException = false, bool defaultValue = false) =>
            TryGetValue(key, throwException, defaultValue);

        public string? TryGetString(string key, bool throwException = false, string? defaultValue = null) =>
            TryGetValue(key, throwException, defaultValue);

        public JSonObjectDictionary? TryGetObjectDictionary(string key, bool throwException = false) =>
            TryGetValue<JSonObjectDictionary?>(key, throwException, null);

        /// <summary>A date written as "12/31/2024".</summary>
        public DateTime TryGetDate(string key, bool throwException = false, DateTime defaultValue = default)
        {
            string? text = TryGetString(key, throwException);
            if (string.IsNullOrEmpty(text))
                return Fail($"Date string for '{key}' is empty or null", throwException, defaultValue);
            return TryReadMonthDayYear(text, out DateTime date) ? date
                : Fail($"Date string not in correct format for key '{key}'", throwException, defaultValue);
        }

        public List<int> TryGetListOfInt(string key, bool throwException = false, List<int>? defaultValue = null) =>
            TryGetList<long>(key, throwException)?.ConvertAll(number => unchecked((int)number)) ?? [.. defaultValue ?? []];

        /// <summary>Takes lists of long, double, bool, string and <see cref="JSonObjectDictionary"/>.</summary>
        public List<T>? TryGetList<T>(string key, bool throwException = false, List<T>? defaultValue = null)
        {
            if (!json.TryGetProperty(key, out JsonElement array)
                || array.ValueKind != JsonValueKind.Array || array.GetArrayLength() == 0)
                return Fail($"List for '{key}' is empty or null", throwException, defaultValue);

            var list = new List<T>();
            foreach (JsonElement element in array.EnumerateArray())
            {
                if (Read(element) is not T value)
                    return Fail($"List for '{key}' has an item of an incorrect type", throwException, defaultValue);
                list.Add(value);
            }
            return list;
        }

        private T TryGetValue<T>(string key, bool throwException, T defaultValue)
        {
            if (!json.TryGetProperty(key, out JsonElement element))
                return Fail($"Key '{key}' is not in dictionary", throwException, defaultValue);
            if (Read(element) is T value) return value;
            return Fail($"Dictionary value for '{key}' is of type '{element.ValueKind}', not of type '{typeof(T).Name}'",
                throwException, defaultValue);
        }

        private static object? Read(JsonElement element) => element.ValueKind switch
        {
            JsonValueKind.String => element.GetString(),
            JsonValueKind.True or JsonValueKind.False => element.GetBoolean(),
            JsonValueKind.Number => element.TryGetInt64(out long whole) ? (object)whole : element.GetDouble(),
            JsonValueKind.Object => new JSonObjectDictionary(element),
            _ => null,
        };

        private static T Fail<T>(string reason, bool throwException, T defaultValue) =>
            throwException ? throw new FormatException(reason) : defaultValue;
    }
}
