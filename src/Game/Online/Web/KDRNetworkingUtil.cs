using System.Collections.Specialized;
using System.Web;

namespace Game.Online;

public static class KDRNetworkingUtil
{
    /// <summary>The value takes the place of all that the name has, in any case of letters; a new name comes last.</summary>
    public static string SetQueryParameter(string urlString, string parameterName, string value)
    {
        var address = new UriBuilder(new Uri(urlString));
        NameValueCollection query = HttpUtility.ParseQueryString(address.Query);
        query[parameterName] = value;
        address.Query = string.Join('&', query.AllKeys.SelectMany(name => query.GetValues(name) ?? [], Encode));
        return address.Uri.AbsoluteUri;
    }

    private static string Encode(string? name, string value) =>
        name is null ? Uri.EscapeDataString(value) : $"{Uri.EscapeDataString(name)}={Uri.EscapeDataString(value)}";
}
