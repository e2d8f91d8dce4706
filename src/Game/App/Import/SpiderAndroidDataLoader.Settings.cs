/*
 * Translates the older edition's options and table look into this edition's keys and ids.
 * LoadSettings and LoadLook run as separate guarded steps of LoadSharedPreferences, so an
 * exception ends only the step it happens in, and what that step had already written stays in
 * data. Both read from older and write to data, except for the orientation, which goes to the
 * engine preferences. An option missing from older is skipped.
 */
namespace Game.App;

// The player's choices. One that he never made keeps this edition's default.
public sealed partial class SpiderAndroidDataLoader
{
    public const string BackgroundKey = "KDRGameLogic.CurrentBackgroundID", CardBackKey = "KDRGameLogic.CurrentCardBackID";

    private const string NumSuitsKey = "numSuitsDesiredOption", UnrestrictedDealKey = "unrestrictedDealOption";

    /// <summary>
    /// These booleans mean the same in both editions and are copied unchanged. Options whose sense
    /// or type differs have their own lines in LoadSettings.
    /// </summary>
    private static readonly (string Older, string Key)[] Switches =
    [
        ("AutoHints", "autoHintsEnabled"), ("HighlightMovableCards", "cardHighlightingEnabled"), ("LandscapeOffset", "landscapeOffset"),
        ("Sounds", "audioEnabled"), ("TimeMoves", "showTimeMovesText"), ("UnresDeal", UnrestrictedDealKey), ("UnresUndo", "unrestrictedUndoOption"),
    ];

    private static readonly Dictionary<int, int> Backgrounds = new()
    {
        [1] = 15, [2] = 19, [3] = KDRCustomBackgroundDefinition.CUSTOM_BACKGROUND_ID,
        [4] = 503, [5] = 504, [6] = 505, [7] = 500, [8] = 501, [9] = 502, [10] = 506, [11] = 507, [12] = 508,
    };

    private static readonly Dictionary<int, int> CardBacks = new()
    {
        [0] = 102, [1] = 102, [2] = 111, [3] = 113, [5] = 130, [6] = 129, [7] = 128, [8] = 127, [9] = 131, [12] = 126, [13] = 140,
        [14] = 133, [17] = 120, [19] = 122, [23] = 117, [25] = 137, [27] = 112, [29] = 132, [30] = 125, [31] = 101,
        [32] = 503, [33] = 504, [34] = 505, [35] = 500, [36] = 501, [37] = 502, [38] = 506, [39] = 507, [40] = 508,
        [999] = KDRCustomCardBackDefinition.CUSTOM_CARD_BACK_ID,
    };

    private void LoadSettings()
    {
        foreach ((string olderKey, string key) in Switches)
            if (older.Contains(olderKey)) data.SetBool(key, Flag(olderKey));
        // One number feeds two switches: 0 turns both on, any other value turns both off.
        if (Number("AnimationsAndSounds") is { } liveliness)
        {
            data.SetBool("fewerAnimations", liveliness == 0);
            data.SetBool("reducedAudioEnabled", liveliness == 0);
        }
        if (older.Contains("Congrats")) data.SetBool("ShowResultsScreen", !Flag("Congrats"));
        if (older.Contains("RightHand")) data.SetInt("Handedness", (int)(Flag("RightHand") ? KDRHandedness.Right : KDRHandedness.Left));
        if (older.Contains("TapMove")) data.SetInt("tapToMoveOption", (int)(Flag("TapMove") ? KDRTapToMoveOption.Auto : KDRTapToMoveOption.Off));
        if (Number("NumSuits") is { } suits) data.SetInt(NumSuitsKey, suits);
        if (Number("Score") is { } scoring) data.SetBool("showScoreText", scoring != 0);
        // Leaves the method when no orientation was stored, so a setting added below this line
        // would be skipped for such players.
        if (Number("Orientation") is not { } orientation) return;
        EnginePreferences.Current.SetInt("SupportedUserOrientations",
            (int)(orientation switch { 1 => KDRScreenOrientation.Portrait, 2 => KDRScreenOrientation.Landscape, _ => KDRScreenOrientation.Auto }));
    }

    private void LoadLook()
    {
        // A negative number leaves the key unset, while a number without an entry is stored as 0:
        // 4 becomes 503, but 13 becomes 0.
        if (Number("Background") is >= 0 and int background) data.SetInt(BackgroundKey, Backgrounds.GetValueOrDefault(background));
        if (Number("CardBacks") is >= 0 and int back) data.SetInt(CardBackKey, CardBacks.GetValueOrDefault(back));
        // Missing or unknown text gives null, and the key then stays unset.
        int? faces = Text("cfValue") switch
        {
            "STD" => 1,
            "STD_BOLD" => KDRUIManager.instance!.isTablet ? 3 : 5,
            "CLS" or "CLS_BOLD" => 2,
            "MODERN" => 6,
            _ => null,
        };
        if (faces is { } id) data.SetInt("KDRGameLogic.CurrentCardFaceID", id);
    }

    /// <summary>
    /// Null keeps a missing key apart from a stored 0, which is a real choice for
    /// AnimationsAndSounds and Score.
    /// </summary>
    private int? Number(string olderKey) => older.Contains(olderKey) ? older.GetInt(olderKey, 0) : null;
}
