/*
 * Parts a tagged string into the characters to show and a list of looks by their place among them.
 * Read copies the text character by character and offers what stands between '<' and '>' to
 * TryTag, which changes the counters, stacks and link that hold the open tags. Begin then turns
 * that state into a look that starts at the present length of the plain text. ShapedText later
 * lets each look run to the start of the next.
 */
using System.Globalization;
using System.Text;
using Engine.Drawing;

namespace Engine.Text;

/// <summary>What tags say about a part of a text. Null and 0 leave it to the label.</summary>
internal readonly record struct Look(Color? Color, float Size, bool Bold, bool Underlined, string? Link, TextPicture? Picture);

/// <summary>A text without its tags, and where which look begins. A tag left open holds to the end; what isn't a known
/// tag stays text.</summary>
internal sealed class MarkedText
{
    private const char PicturePlace = '\uFFFC';

    private readonly StringBuilder plain = new();
    private readonly Stack<Color?> colors = new();
    private readonly Stack<float> sizes = new();
    private readonly TextTags tags;
    private int bold, underlined;
    private string? link;

    public MarkedText(string text, bool readsTags, TextTags tags)
    {
        this.tags = tags;
        // Must stand before Read: Begin looks at the last entry, and ShapedText makes glyphs only
        // from looks, so a text without tags needs this one.
        Looks.Add((0, default));
        if (readsTags && text.Contains('<')) Read(text);
        else plain.Append(text);
        // A tag that was taken leaves nothing or a single character behind, so equal lengths mean
        // that none was and the string itself can serve.
        Plain = plain.Length == text.Length ? text : plain.ToString();
    }

    public string Plain { get; }

    /// <summary>From this character of <see cref="Plain"/> on; the first begins at 0.</summary>
    public List<(int Start, Look Look)> Looks { get; } = [];

    private void Read(string text)
    {
        for (int i = 0; i < text.Length; i++)
        {
            // A refused tag loses nothing: only its '<' is copied and reading goes on right behind
            // it, so in "1 < 2 <b>x" the later tag still counts.
            int end = text[i] == '<' ? text.IndexOf('>', i) : -1;
            if (end > 0 && TryTag(text.AsSpan(i + 1, end - i - 1))) i = end;
            else plain.Append(text[i]);
        }
    }

    private bool TryTag(ReadOnlySpan<char> tag)
    {
        int nameEnd = tag.IndexOfAny('=', ' ');
        ReadOnlySpan<char> name = nameEnd < 0 ? tag : tag[..nameEnd];
        ReadOnlySpan<char> value = nameEnd < 0 ? default : Value(tag, name);
        // The longest known name has 6 letters. ToLowerInvariant gives -1 for a name that doesn't
        // fit and 0 for an empty one.
        Span<char> lower = stackalloc char[8];
        if (name.ToLowerInvariant(lower) < 1) return false;
        switch (lower[..name.Length])
        {
            case "b": bold++; break;
            case "/b": bold = Math.Max(0, bold - 1); break;
            case "u": underlined++; break;
            case "/u": underlined = Math.Max(0, underlined - 1); break;
            case "color" when tags.TryColor(value.ToString(), out Color color): colors.Push(color); break;
            case "/color": colors.TryPop(out _); break;
            case "size" when float.TryParse(value, CultureInfo.InvariantCulture, out float size) && size > 0: sizes.Push(size); break;
            case "/size": sizes.TryPop(out _); break;
            case "link" when value.Length > 0: link = value.ToString(); break;
            case "/link": link = null; break;
            case "sprite": return TryPicture(tag);
            default: return false;
        }
        Begin(null);
        return true;
    }

    private bool TryPicture(ReadOnlySpan<char> tag)
    {
        string sheet = Value(tag, "sprite").ToString(), name = Value(tag, "name").ToString();
        if (tags.FindPicture(sheet, name) is not { } picture) return false;
        // The look begins before its one character is appended and the next one right after, so
        // the picture's own colour touches nothing else.
        Look around = Begin(picture);
        if (tags.TryColor(Value(tag, "color").ToString(), out Color color)) Looks[^1] = (plain.Length, around with { Color = color });
        plain.Append(PicturePlace);
        Begin(null);
        return true;
    }

    private Look Begin(TextPicture? picture)
    {
        // An open colour tag wins over the colour of links; with neither, null stays.
        if (!colors.TryPeek(out Color? color) && link is not null && tags.TryColor("link", out Color blue)) color = blue;
        sizes.TryPeek(out float size);
        var look = new Look(color, size, bold > 0, underlined > 0 || link is not null, link, picture);
        // Tags in a row share one start, so "<b><u>x" leaves a single look at 0 and starts keep
        // rising.
        if (Looks[^1].Start == plain.Length) Looks.RemoveAt(Looks.Count - 1);
        Looks.Add((plain.Length, look));
        return look;
    }

    /// <summary>What stands behind "key=", with or without quotes.</summary>
    private static ReadOnlySpan<char> Value(ReadOnlySpan<char> tag, ReadOnlySpan<char> key)
    {
        for (int at = 0; at + key.Length < tag.Length; at++)
        {
            // Keeps "name" from being found inside "filename=".
            bool starts = at == 0 || tag[at - 1] == ' ';
            if (!starts || tag[at + key.Length] != '=' || !tag[at..].StartsWith(key, StringComparison.OrdinalIgnoreCase)) continue;
            ReadOnlySpan<char> rest = tag[(at + key.Length + 1)..];
            char closing = rest.Length > 0 && rest[0] is '"' or '\'' ? rest[0] : ' ';
            if (closing != ' ') rest = rest[1..];
            int end = rest.IndexOf(closing);
            return end < 0 ? rest : rest[..end];
        }
        return default;
    }
}
