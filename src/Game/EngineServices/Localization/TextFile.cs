namespace Game.EngineServices;

/// <summary>One text of a language file.</summary>
public readonly record struct TextLine(LocKey.Type Type, string Name, string Text);

/// <summary>The texts of one language, as translators write them: <c>NAME = text</c>, a line break as <c>\n</c>,
/// notes after <c>#</c> at the start of a line, and the headings <c>[KDR]</c> and <c>[Game]</c> over the two lists.</summary>
public static class TextFile
{
    /// <summary>Throws a <see cref="FormatException"/> that names the line.</summary>
    public static List<TextLine> Read(string content)
    {
        var lines = new List<TextLine>();
        var type = LocKey.Type.KDR;
        foreach (ReadOnlySpan<char> raw in content.AsSpan().EnumerateLines())
        {
            ReadOnlySpan<char> line = raw.Trim();
            if (line.IsEmpty || line[0] == '#') continue;
            if (line[0] == '[')
            {
                if (!Enum.TryParse(line.Trim("[]"), out type)) throw new FormatException($"There is no list {line}");
                continue;
            }
            int equals = line.IndexOf('=');
            if (equals < 0) throw new FormatException($"'{line}' is no text: write NAME = text");
            string text = line[(equals + 1)..].TrimStart().ToString().Replace("\\n", "\n");
            lines.Add(new(type, line[..equals].TrimEnd().ToString(), text));
        }
        return lines;
    }
}
