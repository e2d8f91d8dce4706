namespace Game.CardGame;

/// <summary>Everything among which the player can choose the look of the table. His own pictures are the last card back
/// and the last background.</summary>
public abstract class KDRCustomizationOptions
{
    public required KDRCardFaceDefinition[] runTimeCardFaces { get; init; }

    public required KDRCardBackDefinition[] runTimeCardBacks
    {
        get;
        init => field = [.. value, new KDRCustomCardBackDefinition()];
    }

    public required KDRBackgroundDefinition[] runTimeBackgrounds
    {
        get;
        init => field = [.. value, new KDRCustomBackgroundDefinition()];
    }

    public required KDRCardStackBackgroundDefinition[] cardspotBackgrounds { get; init; }

    public required KDRDarkModeDefinition darkModeDefinition { get; init; }

    public readonly record struct KDRDarkModeDefinition(int darkModeCardFaceID, int darkModeCardBackID, int darkModeBackgroundID);

    public KDRCardFaceDefinition? GetCardFaceForId(int id) => GetDefinitionForId(runTimeCardFaces, id);

    public KDRCardBackDefinition? GetCardBackForId(int id) => GetDefinitionForId(runTimeCardBacks, id);

    public KDRBackgroundDefinition? GetBackgroundForId(int id) => GetDefinitionForId(runTimeBackgrounds, id);

    public KDRCardFaceDefinition GetCardFaceForIdOrDefault(int id) => GetDefinitionForIdOrDefault(runTimeCardFaces, id);

    public KDRCardBackDefinition GetCardBackForIdOrDefault(int id) => GetDefinitionForIdOrDefault(runTimeCardBacks, id);

    public KDRBackgroundDefinition GetBackgroundForIdOrDefault(int id) => GetDefinitionForIdOrDefault(runTimeBackgrounds, id);

    public KDRCardStackBackgroundDefinition GetCardSpotBackgroundForIdOrDefault(int id) =>
        GetDefinitionForIdOrDefault(cardspotBackgrounds, id);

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

    private static bool IsCandidate(KDRResourceDefinition definition) =>
        !definition.IsSpecialOption && definition.IsOptionAvailableForDeviceType();

    private static T? GetDefinitionForId<T>(T[] definitions, int id) where T : KDRResourceDefinition =>
        Array.Find(definitions, definition => definition.UniqueId == id);
}
