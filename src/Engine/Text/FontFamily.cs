using System.Collections.Concurrent;
using SkiaSharp;

namespace Engine.Text;

/// <summary>Fonts of the system that serve one language. The same Chinese character looks different in Japanese and in
/// both Chinese scripts, so the language decides.</summary>
/// <param name="Language">Such as "ko", "ja", "zh-Hans" or "zh-Hant"; empty for all others.</param>
public sealed record FontFamily(string Language)
{
    public static readonly FontFamily System = new("");

    // system fonts are large: each is opened once for all games, and stays open
    private static readonly ConcurrentDictionary<nint, FontFace> Opened = new();

    internal FontFace? FaceFor(int character, FontWeight weight)
    {
        var style = new SKFontStyle(Weight(weight), (int)SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);
        string[]? languages = Language.Length == 0 ? null : [Language];
        SKTypeface? match = SKFontManager.Default.MatchCharacter(null, style, languages, character);
        return match is null ? null : Opened.GetOrAdd(match.Handle, static (_, typeface) => new(typeface), match);
    }

    private static int Weight(FontWeight weight) => weight switch
    {
        FontWeight.Regular => 400,
        FontWeight.SemiBold => 600,
        FontWeight.Bold => 700,
        _ => 800,
    };
}
