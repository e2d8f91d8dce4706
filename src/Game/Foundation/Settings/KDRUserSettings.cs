/*
 * Holds the player's choices and moves them to and from two stores. SaveMyData writes the save and
 * also sets the engine preferences, which hold what is needed before a save is loaded. LoadMyData
 * reads the save alone; the preferences come back through LoadEnginePreferenceValues or
 * LoadSupportedOrientation, which can run earlier. Most switches pass through KeepValues, one list
 * that serves both saving and loading.
 */
namespace Game.Foundation;

/// <summary>
/// Stored as its number, so changing a value would change what existing saves mean.
/// </summary>
public enum KDRHandedness { Left = -1, Right = 1 }

/// <summary>
/// The preferences hold the position in this list (Auto is 2), so a new member belongs at the end.
/// </summary>
public enum KDRScreenOrientation { Portrait, Landscape, Auto }

/// <summary>
/// Stored by position too. Auto is 0, so a fresh tapToMoveOption already equals the default that
/// LoadMyData uses.
/// </summary>
public enum KDRTapToMoveOption { Auto, Off, On }

/// <summary>What the player has chosen, as far as every card game has it.</summary>
public class KDRUserSettings : KDRISaveable
{
    // in the save
    private const string HANDEDNESS_KEY = "Handedness";
    private const string STATUS_BAR_KEY = "statusBar";
    private const string TAP_TO_MOVE_OPTION_KEY = "tapToMoveOption";

    // in the preferences
    private const string SUPPORTED_ORIENTATIONS_KEY = "SupportedUserOrientations";
    private const string ANDROID_FULLSCREEN_KEY = "AndroidFullscreen";
    private const string DARK_MODE_AT_START_KEY = "DarkModeAtStart";

    public KDRWatchedValue<KDRHandedness> handedness = new(KDRHandedness.Right);

    /// <summary>
    /// Saved here but not set by LoadMyData.
    /// </summary>
    public bool isStatusBarEnabled;
    public bool showResultsScreen = true;
    public bool isReducedAudioEnabled;
    public bool isReducedAnimationsEnabled;
    public bool isAudioEnabled = true;
    /// <summary>
    /// The false it starts with doesn't survive a load: LoadMyData first puts
    /// outOfMovesDetectionDefaultValue here.
    /// </summary>
    public bool outOfMovesDetectionEnabled;
    public KDRTapToMoveOption tapToMoveOption;
    public bool cardDraggingEnabled = true;
    public bool swipeToToggleToolbar;
    public bool eventsEnabled = true;
    public bool isAutoHintsEnabled = true;
    /// <summary>
    /// Stored twice: in the save, which LoadMyData reads, and in the preferences, for
    /// wasDarkModeEnabled.
    /// </summary>
    public bool isDarkModeEnabled;
    public bool emphasizedHints;
    public bool skipWinningCardAnimations;
    public bool gameModeHeaderCollapsed;
    public bool preferencesHeaderCollapsed;
    public bool visualStylesHeaderCollapsed;
    public bool informationHeaderCollapsed;

    // needed for the window, before the save is loaded
    public KDRScreenOrientation supportedOrientation = KDRScreenOrientation.Auto;
    /// <summary>
    /// This start value is also the fallback when the preference is missing.
    /// </summary>
    public bool androidFullscreenSetting = true;

    /// <summary>For what is seen before the save is loaded.</summary>
    public static bool wasDarkModeEnabled => EnginePreferences.Current.GetInt(DARK_MODE_AT_START_KEY) != 0;

    /// <summary>
    /// A game overrides this to choose what holds when the save has no such key.
    /// </summary>
    protected virtual bool outOfMovesDetectionDefaultValue => true;

    public virtual void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetInt(HANDEDNESS_KEY, (int)handedness.value);
        writer.SetInt(TAP_TO_MOVE_OPTION_KEY, (int)tapToMoveOption);
        writer.SetBool(STATUS_BAR_KEY, isStatusBarEnabled); // the game manager reads it
        // Given a writer, each Keep only writes, and the fields stay unchanged.
        KeepValues(new(writer));
        SaveEnginePreferenceValues();
    }

    public virtual void LoadMyData(KDRIStorageReader reader)
    {
        handedness.value = (KDRHandedness)reader.GetInt(HANDEDNESS_KEY, (int)KDRHandedness.Right);
        tapToMoveOption = (KDRTapToMoveOption)reader.GetInt(TAP_TO_MOVE_OPTION_KEY, (int)KDRTapToMoveOption.Auto);
        // Must come before KeepValues, where Keep takes the field's current value as the default.
        // Without the key in the save, this value remains; with it, the saved one replaces it. The
        // other switches in the list have no such reset and keep what they held before the load.
        outOfMovesDetectionEnabled = outOfMovesDetectionDefaultValue;
        KeepValues(new(reader));
    }

    /// <summary>They reach the disk with the next save.</summary>
    public void SaveEnginePreferenceValues()
    {
        EnginePreferences.Current.SetInt(SUPPORTED_ORIENTATIONS_KEY, (int)supportedOrientation);
        EnginePreferences.Current.SetInt(ANDROID_FULLSCREEN_KEY, androidFullscreenSetting ? 1 : 0);
        EnginePreferences.Current.SetInt(DARK_MODE_AT_START_KEY, isDarkModeEnabled ? 1 : 0);
    }

    public void LoadEnginePreferenceValues()
    {
        // The current setting goes in as the default, so a missing preference changes nothing.
        // Orientation differs: without its key it becomes Auto, whatever it was.
        int whenMissing = androidFullscreenSetting ? 1 : 0;
        androidFullscreenSetting = EnginePreferences.Current.GetInt(ANDROID_FULLSCREEN_KEY, whenMissing) != 0;
        LoadSupportedOrientation();
    }

    public void LoadSupportedOrientation() =>
        supportedOrientation = (KDRScreenOrientation)EnginePreferences.Current.GetInt(
            SUPPORTED_ORIENTATIONS_KEY, (int)KDRScreenOrientation.Auto);

    /// <summary>What a game adds to the list is saved and loaded with it.</summary>
    protected virtual void KeepValues(KeptValues values)
    {
        values.Keep("ShowResultsScreen", ref showResultsScreen);
        // The keys are what existing saves contain, and some differ from their fields. Rename a
        // field freely, but not its key, or the stored choice is no longer found.
        values.Keep("fewerAnimations", ref isReducedAnimationsEnabled);
        values.Keep("reducedAudioEnabled", ref isReducedAudioEnabled);
        values.Keep("OutOfMovesDetectionEnabled", ref outOfMovesDetectionEnabled);
        values.Keep("audioEnabled", ref isAudioEnabled);
        values.Keep("cardDraggingEnabled", ref cardDraggingEnabled);
        values.Keep("swipeToToggleToolbar", ref swipeToToggleToolbar);
        values.Keep("SpecialEventsEnabled", ref eventsEnabled);
        values.Keep("autoHintsEnabled", ref isAutoHintsEnabled);
        values.Keep("darkModeEnabled", ref isDarkModeEnabled);
        values.Keep("emphasizedHintsKey", ref emphasizedHints);
        values.Keep("skipWinningCardAnimations", ref skipWinningCardAnimations);
        values.Keep("gameModeHeaderCollapsed", ref gameModeHeaderCollapsed);
        values.Keep("preferencesHeaderCollapsed", ref preferencesHeaderCollapsed);
        values.Keep("visualStylesHeaderCollapsed", ref visualStylesHeaderCollapsed);
        values.Keep("informationHeaderCollapsed", ref informationHeaderCollapsed);
    }
}
