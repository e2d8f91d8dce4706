using System.Globalization;
using Engine.Text;

namespace Engine.Widgets;

// places between the letters of a text in one line, counted from its left end
public partial class Label
{
    /// <summary>In front of a character; letters that were joined into one are divided evenly.</summary>
    internal float DistanceTo(int character)
    {
        TextBlock line = Block;
        List<Glyph> glyphs = line.Text.Glyphs;
        float distance = 0;
        for (int i = 0; i < glyphs.Count && glyphs[i].Character < character; i++)
        {
            int end = i + 1 < glyphs.Count ? glyphs[i + 1].Character : text.Length;
            float share = end <= character ? 1 : (character - glyphs[i].Character) / (float)(end - glyphs[i].Character);
            distance += glyphs[i].Advance * share;
        }
        return distance * line.Scale;
    }

    /// <summary>The character in front of which a place lies most closely.</summary>
    internal int CharacterAt(float distance)
    {
        for (int character = 0; character < text.Length;)
        {
            int next = character + StringInfo.GetNextTextElementLength(text, character);
            if (distance < (DistanceTo(character) + DistanceTo(next)) / 2) return character;
            character = next;
        }
        return text.Length;
    }
}
