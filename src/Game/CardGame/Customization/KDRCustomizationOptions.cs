namespace Game.CardGame;

/// <summary>Everything among which the player can choose the look of the table. A game lists what it ships; the run-time lists
/// hold copies of that, then the player's own pictures, then what was downloaded.</summary>
public abstract class KDRCustomizationOptions
{
    public KDRCardFaceDefinition[] cardFaces { get; set; } = [];
    public KDRCardBackDefinition[] cardBacks { get; set; } = [];
    public KDRBackgroundDefinition[] backgrounds { get; set; } = [];
    public KDRCardStackBackgroundDefinition[] cardspotBackgrounds { get; init; } = [];
    public KDRCardShadowDefinition[] cardShadows { get; init; } = [];

    public KDRCardFaceDefinition[] runTimeCardFaces { get; private set; } = [];
    public KDRCardBackDefinition[] runTimeCardBacks { get; private set; } = [];
    public KDRBackgroundDefinition[] runTimeBackgrounds { get; private set; } = [];

    /// <summary>Menus show the preview cards of a face from the last to the first.</summary>
    public bool reverseCardFaceOrder { get; init; }

    // whether the player may take photos of his own
    public bool customBackgroundImageSelectionEnabled { get; init; } = true;
    public bool customCardBackImageSelectionEnabled { get; init; } = true;

    public KDRDarkModeDefinition darkModeDefinition { get; init; }

    public readonly record struct KDRDarkModeDefinition(
        bool darkModeAvailable, int darkModeCardFaceID, int darkModeCardBackID, int darkModeBackgroundID);

    /// <summary>Makes the run-time lists anew from what is shipped.</summary>
    public void LoadRuntimeDefinitions()
    {
        runTimeCardFaces = [.. Copies(cardFaces)];
        if (runTimeCardFaces.Length == 0)
            KDRLogger.LogError("CRITICAL ERROR - cardFaceDefinitions on GameLogic is empty - there are no card faces to work with!");
        runTimeCardBacks = [.. Copies(cardBacks), new KDRCustomCardBackDefinition()];
        runTimeBackgrounds = [.. Copies(backgrounds), new KDRCustomBackgroundDefinition()];
    }

    /// <summary>Each takes the place of the one with its id, or comes last.</summary>
    public void AddDynamicBackgrounds(IEnumerable<KDRBackgroundDefinition> added)
    {
        List<KDRBackgroundDefinition> all = [.. runTimeBackgrounds];
        foreach (KDRBackgroundDefinition definition in added)
        {
            int index = all.FindIndex(known => known.UniqueId == definition.UniqueId);
            if (index < 0) all.Add(definition);
            else all[index] = definition;
        }
        runTimeBackgrounds = [.. all];
    }

    public KDRCardFaceDefinition? GetCardFaceWithName(string name) => Array.Find(runTimeCardFaces, face => face.IsActive && face.name == name);

    /// <summary>The default while the player has no picture of his own.</summary>
    public KDRCardBackDefinition GetCustomCardBack() => GetCardBackForIdOrDefault(KDRCustomCardBackDefinition.CUSTOM_CARD_BACK_ID);

    public KDRBackgroundDefinition GetCustomBackground() => GetBackgroundForIdOrDefault(KDRCustomBackgroundDefinition.CUSTOM_BACKGROUND_ID);

    public KDRCardFaceDefinition? GetCardFaceForId(int id) => GetDefinitionForId(runTimeCardFaces, id);

    public KDRCardBackDefinition? GetCardBackForId(int id) => GetDefinitionForId(runTimeCardBacks, id);

    public KDRBackgroundDefinition? GetBackgroundForId(int id) => GetDefinitionForId(runTimeBackgrounds, id);

    public KDRCardStackBackgroundDefinition? GetCardSpotBackgroundForId(int id) => GetDefinitionForId(cardspotBackgrounds, id);

    public KDRCardFaceDefinition GetCardFaceForIdOrDefault(int id) => GetDefinitionForIdOrDefault(runTimeCardFaces, id);

    public KDRCardBackDefinition GetCardBackForIdOrDefault(int id) => GetDefinitionForIdOrDefault(runTimeCardBacks, id);

    public KDRBackgroundDefinition GetBackgroundForIdOrDefault(int id) => GetDefinitionForIdOrDefault(runTimeBackgrounds, id);

    public KDRCardStackBackgroundDefinition GetCardSpotBackgroundForIdOrDefault(int id) =>
        GetDefinitionForIdOrDefault(cardspotBackgrounds, id);

    public bool IsDarkModeAvailable() => darkModeDefinition.darkModeAvailable;

    public KDRCardFaceDefinition GetDarkModeCardFaceDefinition() =>
        GetCardFaceForIdOrDefault(darkModeDefinition.darkModeCardFaceID);

    public KDRCardBackDefinition GetDarkModeCardBackDefinition() =>
        GetCardBackForIdOrDefault(darkModeDefinition.darkModeCardBackID);

    public KDRBackgroundDefinition GetDarkModeBackgroundDefinition() =>
        GetBackgroundForIdOrDefault(darkModeDefinition.darkModeBackgroundID);

    public bool IsResourceDefinitionForDarkMode(KDRResourceDefinition definition) =>
        definition == GetDarkModeBackgroundDefinition() || definition == GetDarkModeCardFaceDefinition()
        || definition == GetDarkModeCardBackDefinition();

    /// <summary>The active choice with the id; else a default for this screen, else any that fits it, else the first.</summary>
    public static T GetDefinitionForIdOrDefault<T>(T[] definitions, int id) where T : KDRResourceDefinition =>
        Array.Find(definitions, definition => definition.IsActive && definition.UniqueId == id)
        ?? Array.Find(definitions, definition => definition.IsDefault && IsCandidate(definition))
        ?? Array.Find(definitions, IsCandidate)
        ?? definitions[0];

    private static IEnumerable<T> Copies<T>(T[] definitions) where T : KDRResourceDefinition => definitions.Select(definition => definition.Clone<T>());

    private static bool IsCandidate(KDRResourceDefinition definition) =>
        !definition.IsSpecialOption && definition.IsOptionAvailableForDeviceType();

    private static T? GetDefinitionForId<T>(T[] definitions, int id) where T : KDRResourceDefinition =>
        Array.Find(definitions, definition => definition.UniqueId == id);
}
