using System.Security.Cryptography;
using System.Text;

namespace Server;

public static class Signatures
{
    /// <summary>Whether one parameter is the MD5 of all others, sorted by name, and the salt.</summary>
    /// <param name="withNames">They are joined as "name=value&amp;…", not as their bare values.</param>
    public static bool IsSigned(IQueryCollection query, string salt, bool withNames, string signatureName = "signature")
    {
        IEnumerable<string> parts = query.Where(pair => pair.Key != signatureName).OrderBy(pair => pair.Key, StringComparer.Ordinal)
            .Select(pair => (withNames ? pair.Key + "=" : "") + Uri.EscapeDataString(pair.Value.ToString()));
        return query[signatureName] == Convert.ToHexStringLower(MD5.HashData(Encoding.ASCII.GetBytes(string.Join(withNames ? "&" : "", parts) + salt)));
    }
}
