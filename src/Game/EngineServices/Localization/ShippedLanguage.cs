using static Game.EngineServices.KDRLocalization;

namespace Game.EngineServices;

/// <summary>One language of the game. Its texts are in content/texts.</summary>
/// <param name="Name">In English.</param>
/// <param name="Culture">For numbers, dates and percentages; otherwise that of the language in the player's country.</param>
/// <param name="FontLanguage">Asks the system for its font, where ours lacks the letters. It draws many characters in the way of that language.</param>
internal sealed record ShippedLanguage(string Code, string Name, string? Culture = null, string? FontLanguage = null)
{
    public static readonly ShippedLanguage[] All =
    [
        new(ENGLISH_LANGUAGE_CODE, "English"),
        new(GERMAN_LANGUAGE_CODE, "German"),
        new(SPANISH_LANGUAGE_CODE, "Spanish"),
        new(FRENCH_LANGUAGE_CODE, "French"),
        new(ITALIAN_LANGUAGE_CODE, "Italian"),
        new(PORTUGUESE_LANGUAGE_CODE, "Portuguese"),
        new(RUSSIAN_LANGUAGE_CODE, "Russian"),
        new(KOREAN_LANGUAGE_CODE, "Korean", FontLanguage: "ko"),
        new(JAPANESE_LANGUAGE_CODE, "Japanese", FontLanguage: "ja"),
        new(CHINESE_SIMPLIFIED_LANGUAGE_CODE, "Chinese Simplified", Culture: "zh-CN", FontLanguage: "zh-Hans"),
        new(CHINESE_TRADITIONAL_LANGUAGE_CODE, "Chinese Traditional", Culture: "zh-HK", FontLanguage: "zh-Hant"),
        new(DUTCH_LANGUAGE_CODE, "Dutch"),
        new(SWEDISH_LANGUAGE_CODE, "Swedish"),
        new(NORWEGIAN_LANGUAGE_CODE, "Norwegian"),
        new(DANISH_LANGUAGE_CODE, "Danish"),
    ];

    public static ShippedLanguage? Find(string code) => Array.Find(All, language => language.Code == code);
}
