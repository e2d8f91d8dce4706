using System.Text;
using System.Text.RegularExpressions;
using Game.EngineServices;

namespace Content.Texts;

/// <summary>Finds mistakes in language files that a player would stumble over.</summary>
public static partial class TextCheck
{
    /// <summary>Missing texts, and names or ids that two texts share.</summary>
    public static IEnumerable<string> FindInEnglish(IReadOnlyList<TextLine> english)
    {
        foreach (TextLine line in english)
        {
            if (line.Text.Length == 0) yield return $"{line.Name} has no text";
            if (!CanBeFilled(line.Text)) yield return $"{line.Name} has a stray brace";
        }
        foreach (var same in english.GroupBy(line => KeyWriter.Id(line.Type, line.Name)).Where(group => group.Count() > 1))
            yield return $"{string.Join(" and ", same.Select(line => line.Name))} have the same id";
    }

    /// <summary>Names that English doesn't have or that stand twice, and placeholders or tags that differ from the English ones.</summary>
    public static IEnumerable<string> FindInTranslation(IReadOnlyList<TextLine> translation, IReadOnlyList<TextLine> english)
    {
        var originals = english.ToDictionary(line => (line.Type, line.Name), line => line.Text);
        HashSet<(LocKey.Type, string)> seen = [];
        foreach (TextLine line in translation)
        {
            if (!seen.Add((line.Type, line.Name)))
                yield return $"{line.Name} stands twice";
            else if (!originals.TryGetValue((line.Type, line.Name), out string? original))
                yield return $"{line.Name} is unknown";
            else if (!CanBeFilled(line.Text))
                yield return $"{line.Name} has a stray brace";
            else if (!Marks(line.Text).SetEquals(Marks(original)))
                yield return $"{line.Name} needs the same {{0}} and <tags> as '{original}'";
        }
    }

    /// <summary>Texts that a player of this language would read in English.</summary>
    public static IEnumerable<string> FindUntranslated(IReadOnlyList<TextLine> translation, IReadOnlyList<TextLine> english)
    {
        var translated = translation.Where(line => line.Text.Length > 0).Select(line => (line.Type, line.Name)).ToHashSet();
        return english.Where(line => !translated.Contains((line.Type, line.Name))).Select(line => $"{line.Name} has no text");
    }

    private static bool CanBeFilled(string text)
    {
        try
        {
            CompositeFormat.Parse(text);
            return true;
        }
        catch (FormatException)
        {
            return false;
        }
    }

    private static HashSet<string> Marks(string text) => [.. Mark().Matches(text).Select(match => match.Value)];

    // a placeholder with its format, unless that lists the forms of a word
    [GeneratedRegex(@"\{\d+(:[^|}]*\})?|<[^>]+>")]
    private static partial Regex Mark();
}
