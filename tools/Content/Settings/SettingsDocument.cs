/*
 * Rebuilds the tables of the settings document line by line, without parsing the JSON. Everything
 * up to the marker is kept as it stands and everything after it is replaced, so text written by
 * hand belongs above it. The layout of the JSON matters, as its indentation tells groups from
 * settings.
 */
using System.Text;
using System.Text.RegularExpressions;

namespace Content.Settings;

/// <summary>Writes the tables of docs/settings.md from the lines of content/settings.json.</summary>
public static partial class SettingsDocument
{
    private const string Path = "docs/settings.md", TablesBegin = "<!-- made from content/settings.json -->\n";

    public static void Write()
    {
        string old = File.ReadAllText(Path);
        var text = new StringBuilder(old[..(old.IndexOf(TablesBegin, StringComparison.Ordinal) + TablesBegin.Length)]);
        string section = "";
        foreach (string line in File.ReadLines("content/settings.json"))
        {
            if (Group().Match(line) is { Success: true } group)
            {
                text.Append($"\n## \"{group.Groups[1]}\"\n\n| | name | default | meaning |\n|---|---|---|---|\n");
            }
            else if (line.StartsWith("    // ", StringComparison.Ordinal))
            {
                // Held for the next setting only; the rows after that leave the first column empty
                // until another such comment.
                section = line.TrimStart(' ', '/');
            }
            else if (Setting().Match(line) is { Success: true, Groups: var parts })
            {
                text.Append($"| {section} | `{parts[1]}` | `{parts[2]}` | {parts[3].Value.Replace("|", "\\|")} |\n");
                section = "";
            }
        }
        File.WriteAllText(Path, text.ToString());
    }

    [GeneratedRegex("""^  "(\w+)": \{$""")]
    private static partial Regex Group();

    /// <summary>
    /// The value ends at a comma followed by a comment or the line's end, so commas within it are
    /// kept. A line without that comma gets no row.
    /// </summary>
    [GeneratedRegex("""^    "([^"]+)": (.*?),(?: // (.*))?$""")]
    private static partial Regex Setting();
}
