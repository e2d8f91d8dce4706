using System.Diagnostics.CodeAnalysis;
using static Game.UI.KDRLayout;

namespace Game.Spider;

/// <summary>What is shipped. Ids are saved as the player's choice, so they never change their meaning.</summary>
public sealed class SpiderCustomizationOptions : KDRCustomizationOptions
{
    public const int CardSpotLight = 1, CardSpotDark = 2, CardSpotOff = 3;

    private const int NightFace = 5, NightBack = 8, NightTable = 9;

    // where both exist, cards change from one to the other at a width of 70 pixels
    private static readonly KDRCardLayoutDefinition
        Detailed = new("cards", new(160, 238)),
        Large = new("cards/large", new(40, 60)),
        LargeOnPhones = Large with { targetLayout = new(LayoutDevices.Phone) };

    [SetsRequiredMembers]
    public SpiderCustomizationOptions()
    {
        KDRCardLayoutDefinition[] byWidth = [OnTablets(Detailed), OnTablets(Large)];
        runTimeCardFaces =
        [
            new() { UniqueId = 1, name = "Classic", assetBundleName = "classic", definitions = byWidth, IsDefault = true },
            new() { UniqueId = 2, name = "Classic, four colours", assetBundleName = "four", definitions = byWidth, is4ColorCardFace = true },
            new() { UniqueId = 3, name = "Large print", assetBundleName = "classic", definitions = [OnTablets(Large)] },
            new() { UniqueId = 4, name = "Large print, four colours", assetBundleName = "four", definitions = [OnTablets(Large)], is4ColorCardFace = true },
            new() { UniqueId = NightFace, name = "Night", assetBundleName = "night", definitions = [Detailed, Large], IsSpecialOption = true },
            new() { UniqueId = 6, name = "Large print", assetBundleName = "classic", definitions = [LargeOnPhones], IsDefault = true },
            new() { UniqueId = 7, name = "Large print, four colours", assetBundleName = "four", definitions = [LargeOnPhones], is4ColorCardFace = true },
        ];
        runTimeCardBacks =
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
        ];
        runTimeBackgrounds =
        [
            Background(0, "Evening green", "evening-green"),
            Background(1, "Moss", "moss"),
            Background(2, "Lake blue", "lake-blue"),
            Background(3, "Ink blue", "ink-blue"),
            Background(4, "Walnut", "walnut"),
            Background(5, "Claret", "claret"),
            Background(6, "Oak", "oak"),
            Background(7, "Dusk", "dusk"),
            Background(8, "Leaves", "leaves"),
            Background(NightTable, "Night", "night"),
        ];
        cardspotBackgrounds =
        [
            new() { UniqueId = CardSpotLight, name = "Light", resourceName = "spot", IsDefault = true },
            new() { UniqueId = CardSpotDark, name = "Dark", resourceName = "spot_dark" },
            new() { UniqueId = CardSpotOff, name = "Off" },
        ];
        darkModeDefinition = new(NightFace, NightBack, NightTable);
    }

    private static KDRCardLayoutDefinition OnTablets(KDRCardLayoutDefinition definition) => definition with { targetLayout = new(LayoutDevices.Tablet) };

    private static KDRCardBackDefinition Back(int id, string name, string drawing) => new()
    {
        UniqueId = id, name = name, assetBundleName = "backs", resourceName = drawing, definitions = [Detailed], IsDefault = id == 0, IsSpecialOption = id == NightBack,
    };

    private static KDRBackgroundDefinition Background(int id, string name, string drawing) => new()
    {
        UniqueId = id, name = name, assetBundleName = "backgrounds", resourceName = drawing, IsDefault = id == 0, IsSpecialOption = id == NightTable,
    };
}
