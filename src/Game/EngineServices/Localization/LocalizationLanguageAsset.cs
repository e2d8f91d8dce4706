using System.Text;

namespace Game.EngineServices;

/// <summary>The texts of one language by key id.</summary>
public sealed class LocalizationLanguageAsset
{
    private static readonly Dictionary<string, int> KdrIds = Ids<LocKey.KDR>();
    private static readonly Dictionary<string, int> GameIds = Ids<LocKey.Game>();

    private LocalizationLanguageAsset(string language) => this.language = language;

    public string language { get; }

    /// <summary>For the letters that the game's own font lacks.</summary>
    public FontFamily? fallbackFont => ShippedLanguage.Find(language)?.FontLanguage is { } name ? new(name) : null;

    public Dictionary<int, string> translationValues { get; } = [];

    /// <summary>Null when the game ships no such language, or only a broken file.</summary>
    public static LocalizationLanguageAsset? Load(string language)
    {
        byte[]? content = Stage.Current.Platform.Files.ReadContent($"texts/{language}.txt");
        if (content is null) return null;

        try
        {
            var asset = new LocalizationLanguageAsset(language);
            foreach (TextLine line in TextFile.Read(Encoding.UTF8.GetString(content)))
            {
                var ids = line.Type == LocKey.Type.KDR ? KdrIds : GameIds;
                if (ids.TryGetValue(line.Name, out int id)) asset.translationValues[id] = line.Text;
            }
            return asset;
        }
        catch (FormatException error)
        {
            KDRLogger.LogException("BrokenTexts", $"texts/{language}.txt", error);
            return null;
        }
    }

    /// <summary>Empty when there is none, which is logged once for each text.</summary>
    public string GetTranslation(int id)
    {
        if (translationValues.TryGetValue(id, out string? text)) return text;
        translationValues[id] = "";
        string message =
            $"There was no translation for {id} in the {language} language. Make sure your localization is up-to-date";
        if (language == KDRLocalization.ENGLISH_LANGUAGE_CODE) KDRLogger.LogError(message);
        else KDRLogger.LogWarning(message); // the player reads it in English
        return "";
    }

    private static Dictionary<string, int> Ids<T>() where T : struct, Enum
    {
        string[] names = Enum.GetNames<T>();
        int[] ids = (int[])Enum.GetValuesAsUnderlyingType<T>();
        var found = new Dictionary<string, int>(names.Length);
        for (int i = 0; i < names.Length; i++) found[names[i]] = ids[i];
        return found;
    }
}
