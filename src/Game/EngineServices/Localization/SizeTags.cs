using System.Text.RegularExpressions;

namespace Game.EngineServices;

/// <summary>Tags such as &lt;size=40&gt;. A label keeps the sizes of its first text, whatever a translation asks for.</summary>
internal static partial class SizeTags
{
    public static bool Has(string text) => text.Contains("<size=", StringComparison.OrdinalIgnoreCase);

    public static List<string> Find(string text) => [.. Tag().Matches(text).Select(match => match.Value)];

    /// <summary>The first tag becomes the first of the others, and so on; those that are left over stay.</summary>
    public static string Replace(string text, List<string> others)
    {
        int next = 0;
        return Tag().Replace(text, match => next < others.Count ? others[next++] : match.Value);
    }

    [GeneratedRegex("<size=[^>]*>", RegexOptions.IgnoreCase)]
    private static partial Regex Tag();
}
