/*
 * Keeps a game's language mode, text tables and cultures in step with each other. The constructor
 * loads the English table, which stands in for the others, and passes the stored choice to Set.
 * Set turns a mode into a language code, then changes table, fallback font and culture between two
 * events, so that subscribers find the old language at the first and the new one at the second.
 * KDRLocalization reads the results from here.
 */
using System.Globalization;

namespace Game.EngineServices;

/// <summary>The language of one running game: its texts and its culture.</summary>
internal sealed class GameLanguage
{
    private const string LANGUAGE_SAVE_KEY = "LANG";

    public GameLanguage()
    {
        // Comes first, because Set falls back on this table when another is missing.
        englishStrings = LoadLocalizationAsset(KDRLocalization.ENGLISH_LANGUAGE_CODE);
        string stored = EnginePreferences.Current.GetString(LANGUAGE_SAVE_KEY);
        // Case doesn't matter, since Set turns the code into capitals. Anything but a supported
        // code starts as SYSTEM.
        bool isKnown = KDRLocalization.GetSupportedLanguageCodes().Contains(stored, StringComparer.OrdinalIgnoreCase);
        Set(isKnown ? stored : KDRLocalization.SYSTEM_LANGUAGE_CODE, save: true);
    }

    public KDREvent LanguageWillChange { get; } = new() { logMultipleSubscribes = false };
    public KDREvent LanguageChanged { get; } = new() { logMultipleSubscribes = false };
    public LocalizationLanguageAsset? englishStrings { get; }
    public LocalizationLanguageAsset? currentLanguageStrings { get; private set; }
    public CultureInfo currentCulture { get; private set; } = CultureInfo.InvariantCulture;
    public NumberFormatInfo percentFormat { get; private set; } = NumberFormatInfo.InvariantInfo;
    public string currentLanguageMode { get; private set; } = "";
    public string currentLoadedLanguage { get; private set; } = "";

    public void Set(string mode, bool save)
    {
        mode = mode.ToUpperInvariant();
        // LONGEST gets past this each time, as it is kept as SYSTEM below.
        if (mode == currentLanguageMode) return;
        LanguageWillChange.Trigger();

        bool followsDevice = mode is KDRLocalization.SYSTEM_LANGUAGE_CODE or KDRLocalization.DEBUG_LONGEST_CODE;
        string code = followsDevice
            ? KDRLocalization.ConvertSystemLanguageToLocalization(Stage.Current.Platform.Facts.Language)
            : mode;
        // Only when the device decides: a language picked by its own code stays even without its
        // font.
        if (followsDevice && ShippedLanguage.Find(code)?.FontLanguage is { } font && !new FontFamily(font).IsInstalled)
            code = KDRLocalization.ENGLISH_LANGUAGE_CODE; // better than buttons without a word
        if (followsDevice) Stage.Current.Platform.Log.Write(LogLevel.Info, $"Converted System language to {code}");
        currentLanguageMode = followsDevice ? KDRLocalization.SYSTEM_LANGUAGE_CODE : mode;
        currentLanguageStrings = LoadLocalizationAsset(code);
        ChangeFallbackFont(currentLanguageStrings?.fallbackFont);
        // Has to be set before ChooseCulture, which compares it with the code to see whether
        // English stood in.
        currentLoadedLanguage = currentLanguageStrings?.language ?? KDRLocalization.ENGLISH_LANGUAGE_CODE;
        currentCulture = ChooseCulture(code);
        ReadDateFormat(currentCulture);
        // A copy, because a culture from GetCultureInfo is read-only and ToPercent writes the
        // number of decimals into this format at each call.
        percentFormat = (NumberFormatInfo)currentCulture.NumberFormat.Clone();
        percentFormat.PercentPositivePattern = 1; // the sign follows the number without a space
        if (save) EnginePreferences.Current.SetString(LANGUAGE_SAVE_KEY, currentLanguageMode);
        LanguageChanged.Trigger();
    }

    /// <summary>The system takes its time for the names of days and months: the play menu shouldn't wait for them.</summary>
    private static void ReadDateFormat(CultureInfo culture)
    {
        if (Stage.Current.Platform.WorksInBackground) Task.Run(() => culture.DateTimeFormat);
    }

    private static void ChangeFallbackFont(FontFamily? font)
    {
        var fonts = Stage.Current.Shared<Fonts>();
        while (fonts.Fallbacks.Count > 0) fonts.RemoveFallback(fonts.Fallbacks[0]);
        if (font is not null) fonts.AddFallback(font);
    }

    /// <summary>English when the language has no table; null when English is missing too.</summary>
    private LocalizationLanguageAsset? LoadLocalizationAsset(string code)
    {
        // Hands out the same object, by which KDRLocalization can tell that the current table is
        // the English one.
        if (code == englishStrings?.language) return englishStrings;
        if (LocalizationLanguageAsset.Load(code) is { } found) return found;

        KDRLogger.LogWarning(
            $"Found nothing when loading the localization files for {code} language! Attempting to fallback to English.");
        if (englishStrings is null)
        {
            KDRLogger.LogError(
                "Was not able to find the English Localization file for English! Localization is likely not initialized");
        }
        return englishStrings;
    }

    private CultureInfo ChooseCulture(string wantedCode)
    {
        // Where English stands in for a missing table, numbers follow en-GB. Otherwise the
        // language's fixed culture counts, such as zh-CN for ZH-HANS, and null leads on to the
        // device's region.
        string? fixedName = currentLoadedLanguage == wantedCode ? ShippedLanguage.Find(wantedCode)?.Culture : "en-GB";
        if (fixedName is not null) return CultureInfo.GetCultureInfo(fixedName);
        try
        {
            // DE in the region AT gives de-AT. A pair that the system doesn't know throws, and the
            // language's default culture is taken.
            return CultureInfo.GetCultureInfo($"{wantedCode}-{Stage.Current.Platform.Facts.Region}", predefinedOnly: true);
        }
        catch (CultureNotFoundException)
        {
            return CultureInfo.CreateSpecificCulture(wantedCode);
        }
    }
}
