using System.Globalization;

namespace Game.EngineServices;

public static partial class KDRLocalization
{
    public const string SYSTEM_LANGUAGE_CODE = "SYSTEM";
    public const string DEBUG_LONGEST_CODE = "LONGEST";
    public const string ENGLISH_LANGUAGE_CODE = "EN";
    public const string GERMAN_LANGUAGE_CODE = "DE";
    public const string SPANISH_LANGUAGE_CODE = "ES";
    public const string FRENCH_LANGUAGE_CODE = "FR";
    public const string ITALIAN_LANGUAGE_CODE = "IT";
    public const string PORTUGUESE_LANGUAGE_CODE = "PT-BR";
    public const string RUSSIAN_LANGUAGE_CODE = "RU";
    public const string KOREAN_LANGUAGE_CODE = "KO";
    public const string JAPANESE_LANGUAGE_CODE = "JA";
    public const string CHINESE_SIMPLIFIED_LANGUAGE_CODE = "ZH-HANS";
    public const string CHINESE_TRADITIONAL_LANGUAGE_CODE = "ZH-HANT";
    public const string DUTCH_LANGUAGE_CODE = "NL";
    public const string SWEDISH_LANGUAGE_CODE = "SV";
    public const string NORWEGIAN_LANGUAGE_CODE = "NO";
    public const string DANISH_LANGUAGE_CODE = "DA";

    /// <summary>For numbers, dates and percentages that a player reads.</summary>
    public static CultureInfo currentCulture => Language.currentCulture;

    /// <summary>What was chosen: a code or "SYSTEM".</summary>
    public static string currentLanguageMode => Language.currentLanguageMode;

    /// <summary>The code of the table in use.</summary>
    public static string currentLoadedLanguage => Language.currentLoadedLanguage;

    public static LocalizationLanguageAsset? englishStrings => Language.englishStrings;

    public static KDREvent LanguageWillChange => Language.LanguageWillChange;

    public static KDREvent LanguageChanged => Language.LanguageChanged;

    private static GameLanguage Language => Stage.Current.Shared<GameLanguage>();

    public static string[] GetSupportedLanguageCodes() => [SYSTEM_LANGUAGE_CODE, DEBUG_LONGEST_CODE, .. ShippedLanguage.All.Select(language => language.Code)];

    /// <summary>In the order of the codes, and in English.</summary>
    public static string[] GetSupportedLanguageStrings() =>
        ["Use System Language", "DEBUG - Longest Language", .. ShippedLanguage.All.Select(language => $"{language.Name} ({language.Code})")];

    public static bool IsLanguageEnglish() => currentLoadedLanguage == ENGLISH_LANGUAGE_CODE;

    /// <summary>Takes a language code or "SYSTEM", and keeps the choice for the next start.</summary>
    public static void SetLanguage(string language, bool save = true) => Language.Set(language, save);

    /// <summary>The game's language for a culture of the device; English when it has none.</summary>
    public static string ConvertSystemLanguageToLocalization(string cultureName)
    {
        string[] parts = cultureName.ToLowerInvariant().Split('-', '_');
        return parts[0] switch
        {
            "zh" when parts.Any(part => part is "hant" or "tw" or "hk" or "mo") => CHINESE_TRADITIONAL_LANGUAGE_CODE,
            "zh" => CHINESE_SIMPLIFIED_LANGUAGE_CODE,
            "nb" or "nn" or "no" => NORWEGIAN_LANGUAGE_CODE,
            "pt" => PORTUGUESE_LANGUAGE_CODE,
            _ => ShippedLanguage.Find(parts[0].ToUpperInvariant())?.Code ?? ENGLISH_LANGUAGE_CODE,
        };
    }
}
