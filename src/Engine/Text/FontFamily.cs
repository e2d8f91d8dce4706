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

    /// <summary>False where the system has no font for the language.</summary>
    public bool IsInstalled => FaceFor(Language == "ko" ? '가' : '一', FontWeight.Regular) is not null;

    internal FontFace? FaceFor(int character, FontWeight weight)
    {
        var style = new SKFontStyle(Weight(weight), (int)SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);
        string[]? languages = Language.Length == 0 ? null : [Language];
        SKTypeface? match = Regional(style, character) ?? SKFontManager.Default.MatchCharacter(null, style, languages, character);
        return match is null ? null : Opened.GetOrAdd(match.Handle, static (_, typeface) => new(typeface), match);
    }

    /// <summary>Linux offers any font that has the language's characters, even one that draws them as in another country.</summary>
    private SKTypeface? Regional(SKFontStyle style, int character)
    {
        string? region = Language switch { "ja" => "JP", "ko" => "KR", "zh-Hans" => "SC", "zh-Hant" => "TC", _ => null };
        if (region is null || !OperatingSystem.IsLinux()) return null;
        if (SKFontManager.Default.MatchFamily($"Noto Sans CJK {region}", style) is not { } typeface) return null;
        using var font = new SKFont(typeface);
        return font.ContainsGlyph(character) ? typeface : null;
    }

    private static int Weight(FontWeight weight) => weight switch
    {
        FontWeight.Regular => 400,
        FontWeight.SemiBold => 600,
        FontWeight.Bold => 700,
        _ => 800,
    };
}
