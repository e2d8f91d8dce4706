using System.Text;
using System.Xml.Linq;
using Game.Services;

namespace Game.Foundation;

public static partial class KDRUtil
{
    /// <summary>Below the data folder, and normally absent; docs/older-edition.md tells its form.</summary>
    public const string OlderEditionFolder = "older-edition";

    public static string GetAndroidFilesDir() => $"{OlderEditionFolder}/files";

    /// <summary>The entries of a preference file of the older edition, by their keys.</summary>
    public static Dictionary<string, XElement> GetAndroidSharedPreferences(string preferencesName)
    {
        Dictionary<string, XElement> entries = [];
        if (Stage.Current.Platform.Files.Read(SharedPreferencesPath(preferencesName)) is not { } file) return entries;
        foreach (XElement entry in LoadDocumentFromXmlString(Encoding.UTF8.GetString(file).TrimStart('\uFEFF')).Elements("map").Elements())
            if (entry.Attribute("name") is { } name) entries[name.Value] = entry;
        return entries;
    }

    public static void ClearAndroidSharedPreferences(string preferencesName) => PersonalFiles.Delete(SharedPreferencesPath(preferencesName));

    /// <summary>The preferences without a name are this edition's own.</summary>
    public static void SetAndroidDefaultSharedPreferencesString(string keyName, string keyValue)
    {
        if (EnginePreferences.Current.GetString(keyName) != keyValue) EnginePreferences.Current.SetString(keyName, keyValue);
    }

    public static void ClearAndroidDefaultSharedPreferences() => EnginePreferences.Current.DeleteAll();

    private static string SharedPreferencesPath(string name) => $"{OlderEditionFolder}/shared_prefs/{name}.xml";
}
