using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Game.Foundation;

public static partial class KDRUtil
{
    /// <summary>32 lower-case hexadecimal digits over the text's ASCII bytes, as the servers check them.</summary>
    public static string CalcMD5(string? text) => Convert.ToHexStringLower(MD5.HashData(Encoding.ASCII.GetBytes(text ?? "")));

    /// <summary>Empty when the player has no such file, or it can't be read.</summary>
    public static string CalcMD5FromFile(string? path)
    {
        if (path is null) return "";
        try
        {
            return Stage.Current.Platform.Files.Read(path) is { } bytes ? Convert.ToHexStringLower(MD5.HashData(bytes)) : "";
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return "";
        }
    }

    /// <summary>Signs the parameters of a request, sorted by key, either as "key=value&amp;..." or as the bare values.</summary>
    public static string CalcServerSignatureFromDictionary(
        IReadOnlyDictionary<string, object?> dict, bool includeEncodedValues, string? salt = null)
    {
        var text = new StringBuilder();
        foreach (var (i, key) in dict.Keys.Order(StringComparer.Ordinal).Index())
        {
            if (dict[key] is { } value)
            {
                if (includeEncodedValues) text.Append(i > 0 ? "&" : "").Append(key).Append('=');
                text.Append(Uri.EscapeDataString(Convert.ToString(value, CultureInfo.InvariantCulture)!));
            }
            else if (includeEncodedValues)
            {
                KDRLogger.LogErrorFormat(
                    "The following dictionary value for the Server Signature is null and cannot be encoded: {0}", key);
            }
        }
        return CalcMD5(text.Append(salt).ToString());
    }
}
