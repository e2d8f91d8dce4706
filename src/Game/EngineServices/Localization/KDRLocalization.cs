using System.Globalization;

namespace Game.EngineServices;

/// <summary>Every text that a player reads, by its key.</summary>
public static class KDRLocalization
{
    public static LocalizationLanguageAsset? englishStrings => Texts._englishLanguageStrings;

    public static string GetTranslatedValue(LocKey.KDR key) => GetTranslatedValue((int)key);

    public static string GetTranslatedValue(LocKey.Game key) => GetTranslatedValue((int)key);

    public static string GetEnglishString(LocKey.KDR key) => GetEnglishString((int)key);

    public static string GetEnglishString(LocKey.Game key) => GetEnglishString((int)key);

    /// <summary>The text in the player's language, its placeholders filled.</summary>
    public static string Get(LocKey.KDR key, params object?[] args) => Fill(GetTranslatedValue(key), args);

    public static string Get(LocKey.Game key, params object?[] args) => Fill(GetTranslatedValue(key), args);

    private static State Texts => Stage.Current.Shared<State>();

    private static string GetTranslatedValue(int id) => GetEnglishString(id);

    private static string GetEnglishString(int id) => englishStrings?.GetTranslation(id) ?? "";

    private static string Fill(string text, object?[] args) =>
        args.Length == 0 ? text : string.Format(CultureInfo.InvariantCulture, text, args);

    private sealed class State
    {
        public LocalizationLanguageAsset? _englishLanguageStrings = LocalizationLanguageAsset.Load("EN");
    }
}
