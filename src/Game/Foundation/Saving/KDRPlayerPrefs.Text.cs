using System.Globalization;
using System.Text;

namespace Game.Foundation;

// The save text is one line: "key : value : System.Int32 ; key : value : System.String". A backslash stands before each
// separator and each backslash of a key or value.
public sealed partial class KDRPlayerPrefs
{
    private const string PARAMETERS_SEPERATOR = " ; ";
    private const string KEY_VALUE_SEPERATOR = " : ";
    private const string ChecksumKey = "Checksum" + KEY_VALUE_SEPERATOR;

    private static readonly UTF8Encoding StrictUtf8 = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    public string Serialize() => Serialize(dictionary);

    /// <summary>Adds the entries of a save text. Throws when one of them is damaged.</summary>
    public void Deserialize(string serializedString)
    {
        string lastKey = "";
        int index = 0;
        foreach (string entry in serializedString.Split(PARAMETERS_SEPERATOR, StringSplitOptions.RemoveEmptyEntries))
        {
            string[] parts = entry.Split(KEY_VALUE_SEPERATOR);
            if (parts.Length != 3)
            {
                LogFailure("DeserializeFail", $"PlayerPrefs::Deserialize() parameterContent has {parts.Length} elements"
                    + $" | Length: {entry.Length} | Index: {index} | LastKey: {lastKey}", null);
            }
            else if (GetTypeValue(parts[2], DeEscapeNonSeperators(parts[1])) is { } value)
            {
                lastKey = DeEscapeNonSeperators(parts[0]);
                dictionary.Add(lastKey, value);
            }
            index++;
        }
    }

    /// <summary>The form in which the save text is stored. Half a surrogate pair becomes the replacement character.</summary>
    public static string Encrypt(string originalString) =>
        originalString.Length == 0 ? "" : Convert.ToBase64String(SaveKey.Cipher.Encrypt(Encoding.UTF8.GetBytes(originalString)));

    public string SerializeAndEncrypt() => Encrypt(Serialize());

    /// <summary>Null when the text is no Base64; throws when it can't be deciphered.</summary>
    public static string? Decrypt(string cryptedString)
    {
        if (cryptedString.Length == 0) return "";
        try
        {
            return StrictUtf8.GetString(SaveKey.Cipher.Decrypt(Convert.FromBase64String(cryptedString)));
        }
        catch (FormatException error)
        {
            KDRLogger.LogError("There was an error with loading the file. The file is corrupt, defaulting back to secondary file."
                + $"\nError: {error.GetType()}\nMessage: {error.Message}\nLength: {cryptedString.Length}");
            return null;
        }
    }

    /// <summary>False when there was no save in it; throws when it holds a damaged one.</summary>
    public bool DecryptAndDeserialize(string encryptedString)
    {
        if (Decrypt(encryptedString) is not { Length: > 0 } text) return false;
        Deserialize(WithoutChecksum(text));
        return true;
    }

    /// <summary>As the first entry. The cipher alone lets some damage through: it garbles only the block that was hit.</summary>
    private static string WithChecksum(string text) => text.Length == 0 ? "" : ChecksumEntry(text) + text;

    /// <summary>Saves of earlier versions have none.</summary>
    private static string WithoutChecksum(string text)
    {
        if (!text.StartsWith(ChecksumKey, StringComparison.Ordinal)) return text;
        return text.Split(PARAMETERS_SEPERATOR, 2) is [_, var entries] && text.StartsWith(ChecksumEntry(entries), StringComparison.Ordinal)
            ? entries
            : throw new InvalidDataException("The save doesn't fit its checksum");
    }

    private static string ChecksumEntry(string text)
    {
        uint sum = uint.MaxValue;
        foreach (byte one in Encoding.UTF8.GetBytes(text)) sum = BitOperations.Crc32C(sum, one);
        return $"{ChecksumKey}{sum}{KEY_VALUE_SEPERATOR}{typeof(uint).FullName}{PARAMETERS_SEPERATOR}";
    }

    private static string Serialize(IEnumerable<KeyValuePair<string, object>> entries)
    {
        var text = new StringBuilder();
        foreach (var (key, value) in entries)
        {
            if (text.Length > 0) text.Append(PARAMETERS_SEPERATOR);
            text.Append(EscapeNonSeperators(key)).Append(KEY_VALUE_SEPERATOR);
            if (value is string words) text.Append(EscapeNonSeperators(words));
            else if (value is float number) text.Append(CultureInfo.InvariantCulture, $"{number:G7}");
            else text.Append(CultureInfo.InvariantCulture, $"{value}");
            text.Append(KEY_VALUE_SEPERATOR).Append(value.GetType().FullName);
        }
        return text.ToString();
    }

    private static string EscapeNonSeperators(string text) => text.Replace(@"\", @"\\").Replace(";", @"\;").Replace(":", @"\:");

    private static string DeEscapeNonSeperators(string text) => text.Replace(@"\;", ";").Replace(@"\:", ":").Replace(@"\\", @"\");

    private static object? GetTypeValue(string typeName, string text)
    {
        CultureInfo culture = CultureInfo.InvariantCulture;
        switch (typeName)
        {
            case "System.String": return text;
            case "System.Int32": return int.Parse(text, culture);
            case "System.UInt32": return uint.Parse(text, culture);
            case "System.Boolean": return bool.Parse(text);
            case "System.Single": return float.Parse(text, culture);
            case "System.Int64": return long.Parse(text, culture);
            case "System.UInt64": return ulong.Parse(text, culture);
            default:
                KDRLogger.LogError("Unsupported type: " + typeName);
                return null;
        }
    }

    private static class SaveKey
    {
        private const string Letters = "7vQm2xKe";
        private static readonly int[] Order = [2, 1, 3, 7, 4, 0, 6, 5];

        // the key itself stands nowhere in the program
        public static readonly DesCipher Cipher = new([.. Order.Select(place => (byte)Letters[place])]);
    }
}
