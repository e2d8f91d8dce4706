/*
 * Keeps the definitions by id and rebuilds them from their texts. LoadMyData fills the dictionary
 * from the shipped events and the saved ids, and HandleAdParamsAndReturnNewEvents adds or replaces
 * entries from the present parameters. Loading clears the dictionary, so parameters have to be
 * applied after it. The id list and each event's texts are saved, not the parsed values, so
 * loading parses and checks them again.
 */
using System.Text.Json;

namespace Game.Weekly;

/// <summary>All community events that the game knows: the shipped ones, then those that the makers have announced.</summary>
public sealed class KDRCommunityEventDefinitionLibrary(params KDRCommunityEventDefinitionSO[] shipped) : KDRISaveable
{
    private const string EVENT_IDS_KEY = "CommunityEvent_DynamicKeys";

    private string lastAdParamsDynamicKeys = "";

    /// <summary>By id.</summary>
    public OrderedDictionary<string, KDRCommunityEventDefinition> eventDefinitions { get; } = [];

    public List<KDRCommunityEventDefinition> HandleAdParamsAndReturnNewEvents()
    {
        string text = KDRAdManager.GetAdParamString(EVENT_IDS_KEY, "");
        List<KDRCommunityEventDefinition> added = [];
        foreach (string id in ReadIds(text, "ad params has been set up incorrectly"))
        {
            // Set only when the list holds an id, so an empty or unreadable parameter leaves the
            // earlier list for the next save.
            lastAdParamsDynamicKeys = text;
            // It starts from a blank definition, so both texts must come from the parameters; if
            // that fails, an entry already stored under this id stays.
            if (new KDRCommunityEventDefinition { eventId = id }.AttemptToGetAdParamsUpdatedDefinition(tryUpdateVariants: true, useAdParams: true) is not { } read)
                continue;
            // Asked before the entry is stored: a known id is replaced but not reported as new.
            if (!eventDefinitions.ContainsKey(id)) added.Add(read);
            eventDefinitions[id] = read;
        }
        return added;
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        lastAdParamsDynamicKeys = reader.GetString(EVENT_IDS_KEY, "") ?? "";
        eventDefinitions.Clear();
        foreach (KDRCommunityEventDefinition definition in shipped.Select(asset => asset.GetDefinition()).Where(definition => definition.IsValid()))
            eventDefinitions[definition.eventId] = WithKeptTexts(definition, tryUpdateVariants: false) ?? definition;
        // Runs after the shipped events, so a kept event with the same id replaces the shipped
        // one.
        foreach (string id in ReadIds(lastAdParamsDynamicKeys, "possibly due to save data corruption"))
            if (WithKeptTexts(new() { eventId = id }, tryUpdateVariants: true) is { } kept) eventDefinitions[id] = kept;

        KDRCommunityEventDefinition? WithKeptTexts(KDRCommunityEventDefinition definition, bool tryUpdateVariants)
        {
            // Has to come first, as it fills the kept texts that the next call parses.
            reader.LoadMyDataWithPrefix(definition, definition.GetSaveLoadPrefix());
            return definition.AttemptToGetAdParamsUpdatedDefinition(tryUpdateVariants, useAdParams: false);
        }
    }

    public void SaveMyData(KDRIStorageWriter writer)
    {
        if (lastAdParamsDynamicKeys != "") writer.SetString(EVENT_IDS_KEY, lastAdParamsDynamicKeys);
        foreach (KDRCommunityEventDefinition definition in eventDefinitions.Values) writer.SaveMyDataWithPrefix(definition, definition.GetSaveLoadPrefix());
    }

    /// <summary>Entries that are no texts are passed over.</summary>
    private static List<string> ReadIds(string text, string likelyCause)
    {
        if (text == "") return [];
        try
        {
            // The list is built inside the try, so errors during enumeration are caught too. An
            // array of "a", 5, "" and "b" gives a and b; a root that is no array throws
            // InvalidOperationException.
            return [.. JsonElement.Parse(text).EnumerateArray().Where(id => id.ValueKind == JsonValueKind.String).Select(id => $"{id}").Where(id => id != "")];
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or ArgumentException)
        {
            KDRLogger.LogError($"Failure to deserialize ID Array string to array, {likelyCause}- Exception: {error.Message} \nArray String: {text}");
            return [];
        }
    }
}
