using static Game.UI.KDRLayout;

namespace Game.Spider;

/// <summary>What is shipped. Ids are saved as the player's choice, so they never change their meaning.</summary>
public sealed class SpiderCustomizationOptions : KDRCustomizationOptions
{
    public const int LIGHT_CARD_SPOTS_ID = 1, DARK_CARD_SPOTS_ID = 2, NO_CARD_SPOTS_ID = 3;

    private const int NightFace = 5, NightBack = 8, NightTable = 9;

    // where both exist, cards change from one to the other at a width of 70 pixels
    private static readonly KDRCardLayoutDefinition
        Detailed = new("cards", new(160, 238)),
        Large = new("cards/large", new(40, 60)),
        LargeOnPhones = Large with { targetLayout = new(LayoutDevices.Phone) };

    // its middle stays hidden also when the card is lifted and the shadow lies lower
    private static readonly KDRShadowLayoutDefinition SoftShadow = new("cards", new(1.125f, 1.109f), new(0.12f, 0.11f, 0.76f, 0.78f));

    public SpiderCustomizationOptions()
    {
        KDRCardLayoutDefinition[] byWidth = [OnTablets(Detailed), OnTablets(Large)], large = [OnTablets(Large)], onPhones = [LargeOnPhones];
        cardFaces =
        [
            Face(1, "Classic", "classic", byWidth),
            Face(2, "Classic, four colours", "four", byWidth),
            Face(3, "Large print", "classic", large),
            Face(4, "Large print, four colours", "four", large),
            Face(NightFace, "Night", "night", [Detailed, Large]),
            Face(6, "Large print", "classic", onPhones),
            Face(7, "Large print, four colours", "four", onPhones),
        ];
        cardBacks =
        [
            Back(0, "Web", "web"),
            Back(1, "Waves", "waves"),
            Back(2, "Lattice", "lattice"),
            Back(3, "Moon", "moon"),
            Back(4, "Suits", "suits"),
            Back(5, "Rays", "rays"),
            Back(6, "Garden", "garden"),
            Back(7, "Stars", "stars"),
            Back(NightBack, "Night web", "night"),
            // hidden by the rewards until they are earned
            Back(20, "Ruby web", "ruby_web"),
            Back(21, "Sea waves", "sea_waves"),
            Back(22, "Emerald lattice", "emerald_lattice"),
            Back(23, "Golden rays", "golden_rays"),
        ];
        backgrounds =
        [
            Background(0, "Evening green", "evening-green"),
            Background(1, "Moss", "moss"),
            Background(2, "Lake blue", "lake-blue"),
            Background(3, "Ink blue", "ink-blue"),
            Background(5, "Claret", "claret"),
            Background(10, "Plum", "plum"),
            Background(11, "Slate", "slate"),
            Background(4, "Walnut", "walnut"),
            Background(6, "Oak", "oak"),
            Background(12, "Waves", "waves"),
            Background(8, "Leaves", "leaves"),
            Background(7, "Dusk", "dusk"),
            Background(NightTable, "Night", "night"),
        ];
        cardspotBackgrounds =
        [
            new() { UniqueId = LIGHT_CARD_SPOTS_ID, name = "Light", resourceName = "spot", IsDefault = true },
            new() { UniqueId = DARK_CARD_SPOTS_ID, name = "Dark", resourceName = "spot_dark" },
            new() { UniqueId = NO_CARD_SPOTS_ID, name = "Off" },
        ];
        cardShadows = [new() { UniqueId = 1, name = "Soft", resourceName = "shadow", definitions = [SoftShadow], IsDefault = true }];
        darkModeDefinition = new(darkModeAvailable: true, NightFace, NightBack, NightTable);
        LoadRuntimeDefinitions();
    }

    private static KDRCardLayoutDefinition OnTablets(KDRCardLayoutDefinition definition) =>
        definition with { targetLayout = new(LayoutDevices.Tablet) };

    private static KDRCardFaceDefinition Face(int id, string name, string folder, KDRCardLayoutDefinition[] drawings) => new()
    {
        UniqueId = id, name = name, assetBundleName = folder, definitions = drawings, is4ColorCardFace = folder == "four",
        IsDefault = id is 1 or 6, IsSpecialOption = id == NightFace,
    };

    private static KDRCardBackDefinition Back(int id, string name, string drawing) => new()
    {
        UniqueId = id, name = name, assetBundleName = "backs", resourceName = drawing, definitions = [Detailed],
        IsDefault = id == 0, IsSpecialOption = id == NightBack,
    };

    private static KDRBackgroundDefinition Background(int id, string name, string drawing) => new()
    {
        UniqueId = id, name = name, assetBundleName = "backgrounds", resourceName = drawing,
        IsDefault = id == 0, IsSpecialOption = id == NightTable,
    };
}
