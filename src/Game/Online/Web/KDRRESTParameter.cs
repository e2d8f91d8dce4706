/*
 * Describes one piece of a web request: a name, a value and the place it goes to. The static
 * methods choose that place, and Text gives the value as a string.
 */
using System.Globalization;

namespace Game.Online;

public enum KDRRESTMethod { GET, POST, PUT, DELETE, HEAD, OPTIONS, PATCH, MERGE }

/// <param name="name">For a body, its content type.</param>
public sealed record KDRRESTParameter(string name, object? value, KDRRESTParameter.KDRParameterType type)
{
    public enum KDRParameterType { HttpHeader, UploadData, QueryString }

    /// <summary>
    /// Null gives an empty string, and 1.5 stays "1.5" where the player's language writes a comma.
    /// </summary>
    public string Text => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    public static KDRRESTParameter Header(string name, object? value) => new(name, value, KDRParameterType.HttpHeader);

    public static KDRRESTParameter Query(string name, object? value) => new(name, value, KDRParameterType.QueryString);

    public static KDRRESTParameter Body(string contentType, object? value) => new(contentType, value, KDRParameterType.UploadData);

    /// <summary>Without the value, which may be a secret.</summary>
    public override string ToString() => $"{type} {name}";
}
