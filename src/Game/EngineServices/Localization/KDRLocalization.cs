/*
 * Finds a text by the number of its key, first in the current table of the running game's
 * GameLanguage, then in the English one. Both key enumerations end in the same lookup by number,
 * so an id must not stand for different texts in the two. Get passes the text on to Fill, which
 * puts the arguments in; LocString and KDRLocalizationFormatPair use Fill as well.
 */
using System.Globalization;

namespace Game.EngineServices;

/// <summary>Every text that a player reads, by its key and in the language of the running game.</summary>
public static partial class KDRLocalization
{
    /// <summary>The text in the player's language, else in English, else the empty text.</summary>
    public static string GetTranslatedValue(LocKey.KDR key) => GetTranslatedValue((int)key);

    public static string GetTranslatedValue(LocKey.Game key) => GetTranslatedValue((int)key);

    public static string GetEnglishString(LocKey.KDR key) => GetEnglishString((int)key);

    public static string GetEnglishString(LocKey.Game key) => GetEnglishString((int)key);

    /// <summary>The translated text with its placeholders filled.</summary>
    public static string Get(LocKey.KDR key, params object?[] args) => Fill(GetTranslatedValue(key), currentCulture, args);

    public static string Get(LocKey.Game key, params object?[] args) => Fill(GetTranslatedValue(key), currentCulture, args);

    [Obsolete("Texts are found by their LocKey.")]
    public static string Get(string key)
    {
        KDRLogger.LogError("Localization via string is deprecated. Use the LocKey enums: " + key);
        return "";
    }

    [Obsolete("Texts are written into content/texts.")]
    public static void Add(Dictionary<string, string> texts) => KDRLogger.LogError("Adding to the localization at runtime is not supported!");

    public static LocString GetLocString(LocKey.KDR key) => new(key);

    public static LocString GetLocString(LocKey.Game key) => new(key);

    /// <summary>
    /// Without arguments the text comes back as it is, braces included. A | calls for
    /// CountFormatter, which in English makes "3 cards" of {0:card|cards} and 3; otherwise the
    /// culture alone formats.
    /// </summary>
    internal static string Fill(string text, CultureInfo culture, object?[] args) =>
        args.Length == 0 ? text : string.Format(text.Contains('|') ? new CountFormatter(culture) : culture, text, args);

    private static string GetTranslatedValue(int id)
    {
        LocalizationLanguageAsset? current = Language.currentLanguageStrings;
        // Null only when the English table is missing too. An empty translation counts as none,
        // and a current table that is the English one is left to the last line, which asks it
        // anyway.
        if (current is null) KDRLogger.LogWarning("Current Language strings are not initialized: " + currentLanguageMode);
        else if (current != englishStrings && current.GetTranslation(id) is { Length: > 0 } text) return text;
        return GetEnglishString(id);
    }

    private static string GetEnglishString(int id)
    {
        if (englishStrings is { } english) return english.GetTranslation(id);
        KDRLogger.LogError("English strings are not initialized");
        return "";
    }
}
