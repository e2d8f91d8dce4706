using System.Globalization;

namespace Engine.Text;

/// <summary>Whether a new line may begin before a letter: <see cref="InClause"/> where a Chinese or Japanese word may begin,
/// <see cref="BehindKana"/> where a Japanese one mostly does.</summary>
internal enum LineBreak : byte { None, InClause, BehindKana, Allowed, Always }

internal static class LineBreaks
{
    private const string NeverFirst = "、。，．・：；？！゛゜ヽヾゝゞ々ー」』）〕］｝〉》】’”%‰ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ,.!?:;)]}–—";
    private const string Pauses = "、。，：；？！";
    private const string NeverLast = "「『（〔［｛〈《【‘“([{";

    private const int ShortestPart = 5;

    /// <summary>Behind spaces and the hyphens of long words, and between the characters of Chinese and Japanese where they may begin a word.</summary>
    public static LineBreak Before(string text, int index)
    {
        if (index == 0) return LineBreak.None;
        char before = text[index - 1], next = text[index];
        if (next == ' ' || NeverFirst.Contains(next)) return LineBreak.None;
        if (before == ' ' && index > 1) return BehindSpace(text[index - 2], next);
        if (before is ' ' or '\t' or '\u200B' or '–' or '—') return LineBreak.Allowed;
        if (before == '-') return IsLongPart(text, index - 2, -1) && IsLongPart(text, index, 1) ? LineBreak.Allowed : LineBreak.None;
        if (NeverLast.Contains(before) || GoesOn(before, next)) return LineBreak.None;
        if (!IsIdeograph(before) && !IsIdeograph(next)) return LineBreak.None;
        return Pauses.Contains(before) ? LineBreak.Allowed : IsHiragana(before) ? LineBreak.BehindKana : LineBreak.InClause;
    }

    // "voulez-vous" and "e-mail" stay whole, "Spider-Partie" may break
    private static bool IsLongPart(string text, int from, int step)
    {
        for (int i = 0; i < ShortestPart; i++, from += step)
            if (from < 0 || from >= text.Length || !char.IsLetter(text[from])) return false;
        return true;
    }

    // Chinese sets numbers and foreign words apart from its own
    private static LineBreak BehindSpace(char before, char next) => IsIdeograph(before) == IsIdeograph(next) ? LineBreak.Allowed
        : char.IsAsciiDigit(before) ? LineBreak.None : LineBreak.InClause;

    // hiragana mostly end a word, katakana write a whole one, and a number belongs to what it counts
    private static bool GoesOn(char before, char next) => char.GetUnicodeCategory(before) != UnicodeCategory.OtherPunctuation
        && (IsHiragana(next) || IsKatakana(before) && IsKatakana(next) || char.IsAsciiDigit(before));

    private static bool IsHiragana(char letter) => letter is >= '\u3041' and <= '\u309F';

    private static bool IsKatakana(char letter) => letter is >= '\u30A1' and <= '\u30FF';

    // Korean is written with spaces and breaks only there
    private static bool IsIdeograph(char letter) => letter is (>= '\u2E80' and <= '\u9FFF') or (>= '\uF900' and <= '\uFAFF')
        or (>= '\uFF00' and <= '\uFFEF');
}
