using System.Text;

namespace Game.Foundation;

public static class StringBuilderExtensions
{
    /// <summary>The texts one after another, and a line feed on every system.</summary>
    public static StringBuilder AppendLine(this StringBuilder builder, params string[] texts) => builder.AppendJoin("", texts).Append('\n');

    /// <summary>-1 when the text isn't there in full.</summary>
    public static int IndexOf(this StringBuilder builder, string? value, int startIndex, bool ignoreCase)
    {
        if (string.IsNullOrEmpty(value) || startIndex >= builder.Length) return -1;
        return builder.ToString().IndexOf(value, startIndex, ignoreCase ? StringComparison.OrdinalIgnoreCase : StringComparison.Ordinal);
    }
}
