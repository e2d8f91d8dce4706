/*
 * Lists the card faces, backs, tables, card spots and shadow that the player can choose from, and
 * names the three that make up dark mode. The constructor fills the base class's lists through one
 * small factory method for each kind, then sets dark mode and loads the runtime definitions. Ids
 * need to be unique within their own list only: 5 is a face, a back and a table. The factories
 * derive defaults and flags from the id or folder, so adding an entry may also mean looking there.
 */
using static Game.EngineServices.LocKey.Game;
using static Game.UI.KDRLayout;

namespace Game.Spider;

/// <summary>What is shipped. Ids are saved as the player's choice, so they never change their meaning. A table and a
/// back of the same id from 500 on belong to a season; from 1000 on they make a theme, with the faces of that id.</summary>
public sealed class SpiderCustomizationOptions : KDRCustomizationOptions
{
    /// <summary>
    /// Public names for the ids in the list of card spots; the light ones are the default.
    /// </summary>
    public const int LIGHT_CARD_SPOTS_ID = 1, DARK_CARD_SPOTS_ID = 2, NO_CARD_SPOTS_ID = 3;

    /// <summary>
    /// Used both for the entries in the lists and for dark mode, so that the two can't drift apart.
    /// Other faces, backs and tables must keep clear of 5, 8 and 9 in their respective lists.
    /// </summary>
    private const int NightFace = 5, NightBack = 8, NightTable = 9;

    // where both exist, cards change from one to the other at a width of 70 pixels
    private static readonly KDRCardLayoutDefinition
        Detailed = new("cards", new(160, 238)),
        Large = new("cards/large", new(40, 60)) { ReadableShare = 0.25f },
        LargeOnPhones = Large with { targetLayout = new(LayoutDevices.Phone) };

    // its middle stays hidden also when the card is lifted and the shadow lies lower
    private static readonly KDRShadowLayoutDefinition SoftShadow = new("cards", new(1.125f, 1.109f), new(0.12f, 0.11f, 0.76f, 0.78f));

    public SpiderCustomizationOptions()
    {
        // The first two sets are bound to tablets and the third to phones. Faces that use Detailed
        // and Large directly name no device.
        KDRCardLayoutDefinition[] byWidth = [OnTablets(Detailed), OnTablets(Large)], large = [OnTablets(Large)], onPhones = [LargeOnPhones];
        // Large print is listed twice with the same title and drawings: 3 and 4 are for tablets, 6
        // and 7 for phones. They keep separate ids because the definitions differ in their target.
        cardFaces =
        [
            Face(1, "Classic", CARD_FACE_CLASSIC, "classic", byWidth),
            Face(2, "Classic, four colours", CARD_FACE_FOUR_COLOURS, "four", byWidth),
            Face(3, "Large print", CARD_FACE_LARGE, "classic", large),
            Face(4, "Large print, four colours", CARD_FACE_LARGE_FOUR_COLOURS, "four", large),
            Face(6, "Large print", CARD_FACE_LARGE, "classic", onPhones),
            Face(7, "Large print, four colours", CARD_FACE_LARGE_FOUR_COLOURS, "four", onPhones),
            Face(1000, "Parchment", CARD_FACE_PARCHMENT, "parchment", [Detailed, Large]),
            Face(1001, "Porcelain", CARD_FACE_PORCELAIN, "porcelain", [Detailed, Large]),
            Face(1002, "Petal", CARD_FACE_PETAL, "petal", [Detailed, Large]),
            Face(NightFace, "Night", CARD_FACE_NIGHT, "night", [Detailed, Large]),
        ];
        // The place in the array is independent of the id: 102 stands before 101, and 8 comes
        // last. Backs 20 to 23 are rewards and start inactive. A new season or theme needs its id
        // here and among the tables, and a theme among the faces too.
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
            Back(20, "Ruby web", "ruby-web", isReward: true),
            Back(21, "Sea waves", "sea-waves", isReward: true),
            Back(22, "Emerald lattice", "emerald-lattice", isReward: true),
            Back(23, "Golden rays", "golden-rays", isReward: true),
            Back(102, "Blue lattice", "blue-lattice"),
            Back(101, "Red lattice", "red-lattice"),
            Back(111, "Black web", "black-web"),
            Back(112, "Indigo waves", "indigo-waves"),
            Back(113, "Violet rays", "violet-rays"),
            Back(117, "Red stars", "red-stars"),
            Back(120, "Autumn garden", "autumn-garden"),
            Back(122, "Green suits", "green-suits"),
            Back(1000, "Gilt", "gilt"),
            Back(1001, "Seaside", "seaside"),
            Back(1002, "Blossom", "blossom"),
            Back(125, "Fox", "fox"),
            Back(126, "Owl", "owl"),
            Back(127, "Panda", "panda"),
            Back(128, "Penguin", "penguin"),
            Back(129, "Butterfly", "butterfly"),
            Back(130, "Teapot", "teapot"),
            Back(131, "Whale", "whale"),
            Back(132, "Balloon", "balloon"),
            Back(133, "Sunflower", "sunflower"),
            Back(137, "Robin", "robin"),
            Back(140, "Lighthouse", "lighthouse"),
            Back(500, "Winter", "winter"),
            Back(501, "Valentine", "valentine"),
            Back(502, "Spring", "spring"),
            Back(503, "Summer", "summer"),
            Back(504, "Fall", "fall"),
            Back(505, "Halloween", "halloween"),
            Back(506, "New year", "new-year"),
            Back(507, "Rain", "rain"),
            Back(508, "Sports", "sports"),
            Back(NightBack, "Night web", "night"),
        ];
        // Tables 500 to 508 pair with the seasonal backs, and 1000 to 1002 with the themes' backs
        // and faces, by id alone; names may differ, as with "Gilt" and "Library".
        backgrounds =
        [
            Background(0, "Evening green", "evening-green"),
            Background(1, "Moss", "moss"),
            Background(2, "Lake blue", "lake-blue"),
            Background(15, "Teal", "teal"),
            Background(3, "Ink blue", "ink-blue"),
            Background(5, "Claret", "claret"),
            Background(10, "Plum", "plum"),
            Background(11, "Slate", "slate"),
            Background(4, "Walnut", "walnut"),
            Background(6, "Oak", "oak"),
            Background(19, "Cherry", "cherry"),
            Background(1000, "Library", "library"),
            Background(1002, "Blossom", "blossom"),
            Background(12, "Waves", "waves"),
            Background(8, "Leaves", "leaves"),
            Background(7, "Dusk", "dusk"),
            Background(1001, "Seaside", "seaside"),
            Background(500, "Winter", "winter"),
            Background(501, "Valentine", "valentine"),
            Background(502, "Spring", "spring"),
            Background(503, "Summer", "summer"),
            Background(504, "Fall", "fall"),
            Background(505, "Halloween", "halloween"),
            Background(506, "New year", "new-year"),
            Background(507, "Rain", "rain"),
            Background(508, "Sports", "sports"),
            Background(NightTable, "Night", "night"),
        ];
        // "Off" passes no drawings, which gives an empty array and not null.
        cardspotBackgrounds =
        [
            CardSpots(LIGHT_CARD_SPOTS_ID, "Light", "spot", "spot_runs"),
            CardSpots(DARK_CARD_SPOTS_ID, "Dark", "spot_dark", "spot_dark_runs"),
            CardSpots(NO_CARD_SPOTS_ID, "Off"),
        ];
        cardShadows = [new() { UniqueId = 1, name = "Soft", resourceName = "shadow", definitions = [SoftShadow], IsDefault = true }];
        // Takes ids, not definitions, so they must match entries in the lists above.
        darkModeDefinition = new(darkModeAvailable: true, NightFace, NightBack, NightTable);
        // Comes last, when the shipped lists and dark mode are already set.
        LoadRuntimeDefinitions();
    }

    /// <summary>
    /// Makes a changed copy, so the shared definition stays free of a device for the themes that
    /// use it.
    /// </summary>
    private static KDRCardLayoutDefinition OnTablets(KDRCardLayoutDefinition definition) =>
        definition with { targetLayout = new(LayoutDevices.Tablet) };

    /// <summary>
    /// The four-colour flag hangs on the folder name: faces 2, 4 and 7 get it, and a four-colour
    /// set in another folder would not. There are two defaults, 1 for tablets and 6 for phones, as
    /// neither is made for the other device.
    /// </summary>
    private static KDRCardFaceDefinition Face(int id, string name, LocKey.Game title, string folder, KDRCardLayoutDefinition[] drawings) => new()
    {
        UniqueId = id, name = name, title = new(title), assetBundleName = folder, definitions = drawings, is4ColorCardFace = folder == "four",
        IsDefault = id is 1 or 6,
    };

    /// <summary>
    /// A reward is marked as special and begins inactive; the other backs are active from the
    /// start. Backs have just the detailed drawing, without a large version for narrow cards.
    /// </summary>
    private static KDRCardBackDefinition Back(int id, string name, string drawing, bool isReward = false) => new()
    {
        UniqueId = id, name = name, assetBundleName = "backs", resourceName = drawing, definitions = [Detailed],
        IsDefault = id == 0, IsSpecialOption = isReward, IsActive = !isReward,
    };

    /// <summary>
    /// Takes the drawings in the order given, the plain spot before the one for runs.
    /// </summary>
    private static KDRCardStackBackgroundDefinition CardSpots(int id, string name, params string[] drawings) => new()
    {
        UniqueId = id, name = name, backgroundAssetNames = drawings, definitions = [new("cards", new(0.98f))],
        IsDefault = id == LIGHT_CARD_SPOTS_ID,
    };

    /// <summary>
    /// Table 0 is the default, so that id has to stay in the list.
    /// </summary>
    private static KDRBackgroundDefinition Background(int id, string name, string drawing) => new()
    {
        UniqueId = id, name = name, assetBundleName = "backgrounds", resourceName = drawing,
        IsDefault = id == 0,
    };
}
