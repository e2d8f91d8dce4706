namespace Game.Foundation;

public enum KDRHandedness { Left = -1, Right = 1 }

public enum KDRScreenOrientation { Portrait, Landscape, Auto }

public enum KDRTapToMoveOption { Auto, Off, On }

/// <summary>What the player has chosen, as far as every card game has it.</summary>
public class KDRUserSettings : KDRISaveable
{
    private const string SUPPORTED_ORIENTATIONS_KEY = "SupportedUserOrientations";
    private const string ANDROID_FULLSCREEN_KEY = "AndroidFullscreen";
    private const string DARK_MODE_AT_START_KEY = "DarkModeAtStart";

    public KDRWatchedValue<KDRHandedness> handedness = new(KDRHandedness.Right);

    public bool isStatusBarEnabled;
    public bool showResultsScreen = true;
    public bool isReducedAudioEnabled;
    public bool isReducedAnimationsEnabled;
    public bool isAudioEnabled;
    public bool outOfMovesDetectionEnabled;
    public KDRTapToMoveOption tapToMoveOption;
    public bool cardDraggingEnabled;
    public bool swipeToToggleToolbar;
    public bool eventsEnabled;
    public bool isAutoHintsEnabled;
    public bool isDarkModeEnabled;
    public bool emphasizedHints;
    public bool skipWinningCardAnimations;
    public bool gameModeHeaderCollapsed;
    public bool preferencesHeaderCollapsed;
    public bool visualStylesHeaderCollapsed;
    public bool informationHeaderCollapsed;

    // needed for the window, before the save is loaded
    public KDRScreenOrientation supportedOrientation = KDRScreenOrientation.Auto;
    public bool androidFullscreenSetting = true;

    /// <summary>For what is seen before the save is loaded.</summary>
    public static bool wasDarkModeEnabled => EnginePreferences.Current.GetInt(DARK_MODE_AT_START_KEY) != 0;

    protected virtual bool outOfMovesDetectionDefaultValue => true;

    public virtual void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetInt("Handedness", (int)handedness.value);
        writer.SetBool("ShowResultsScreen", showResultsScreen);
        writer.SetBool("fewerAnimations", isReducedAnimationsEnabled);
        writer.SetBool("reducedAudioEnabled", isReducedAudioEnabled);
        writer.SetBool("statusBar", isStatusBarEnabled); // the game manager reads it
        writer.SetBool("OutOfMovesDetectionEnabled", outOfMovesDetectionEnabled);
        writer.SetBool("audioEnabled", isAudioEnabled);
        writer.SetInt("tapToMoveOption", (int)tapToMoveOption);
        writer.SetBool("cardDraggingEnabled", cardDraggingEnabled);
        writer.SetBool("swipeToToggleToolbar", swipeToToggleToolbar);
        writer.SetBool("SpecialEventsEnabled", eventsEnabled);
        writer.SetBool("autoHintsEnabled", isAutoHintsEnabled);
        writer.SetBool("darkModeEnabled", isDarkModeEnabled);
        writer.SetBool("emphasizedHintsKey", emphasizedHints);
        writer.SetBool("skipWinningCardAnimations", skipWinningCardAnimations);
        writer.SetBool("gameModeHeaderCollapsed", gameModeHeaderCollapsed);
        writer.SetBool("preferencesHeaderCollapsed", preferencesHeaderCollapsed);
        writer.SetBool("visualStylesHeaderCollapsed", visualStylesHeaderCollapsed);
        writer.SetBool("informationHeaderCollapsed", informationHeaderCollapsed);
        SaveEnginePreferenceValues();
    }

    public virtual void LoadMyData(KDRIStorageReader reader)
    {
        handedness.value = (KDRHandedness)reader.GetInt("Handedness", (int)KDRHandedness.Right);
        showResultsScreen = reader.GetBool("ShowResultsScreen", true);
        isReducedAnimationsEnabled = reader.GetBool("fewerAnimations", false);
        isReducedAudioEnabled = reader.GetBool("reducedAudioEnabled", false);
        outOfMovesDetectionEnabled = reader.GetBool("OutOfMovesDetectionEnabled", outOfMovesDetectionDefaultValue);
        isAudioEnabled = reader.GetBool("audioEnabled", true);
        tapToMoveOption = (KDRTapToMoveOption)reader.GetInt("tapToMoveOption", (int)KDRTapToMoveOption.Auto);
        cardDraggingEnabled = reader.GetBool("cardDraggingEnabled", true);
        swipeToToggleToolbar = reader.GetBool("swipeToToggleToolbar", false);
        eventsEnabled = reader.GetBool("SpecialEventsEnabled", true);
        isAutoHintsEnabled = reader.GetBool("autoHintsEnabled", true);
        isDarkModeEnabled = reader.GetBool("darkModeEnabled", false);
        emphasizedHints = reader.GetBool("emphasizedHintsKey", false);
        skipWinningCardAnimations = reader.GetBool("skipWinningCardAnimations", false);
        gameModeHeaderCollapsed = reader.GetBool("gameModeHeaderCollapsed", false);
        preferencesHeaderCollapsed = reader.GetBool("preferencesHeaderCollapsed", false);
        visualStylesHeaderCollapsed = reader.GetBool("visualStylesHeaderCollapsed", false);
        informationHeaderCollapsed = reader.GetBool("informationHeaderCollapsed", false);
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
        int whenMissing = androidFullscreenSetting ? 1 : 0;
        androidFullscreenSetting = EnginePreferences.Current.GetInt(ANDROID_FULLSCREEN_KEY, whenMissing) != 0;
        LoadSupportedOrientation();
    }

    public void LoadSupportedOrientation() =>
        supportedOrientation = (KDRScreenOrientation)EnginePreferences.Current.GetInt(
            SUPPORTED_ORIENTATIONS_KEY, (int)KDRScreenOrientation.Auto);
}
