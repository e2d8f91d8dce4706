namespace Game.Foundation;

public enum KDRHandedness { Left = -1, Right = 1 }

public enum KDRScreenOrientation { Portrait, Landscape, Auto }

public enum KDRTapToMoveOption { Auto, Off, On }

/// <summary>What the player has chosen, as far as every card game has it.</summary>
public class KDRUserSettings : KDRISaveable
{
    // in the save
    private const string HANDEDNESS_KEY = "Handedness";
    private const string SHOW_RESULTS_SCREEN_KEY = "ShowResultsScreen";
    private const string REDUCED_ANIMS_ENABLED_KEY = "fewerAnimations";
    private const string REDUCED_AUDIO_ENABLED_KEY = "reducedAudioEnabled";
    private const string STATUS_BAR_KEY = "statusBar";
    private const string OUT_OF_MOVES_DETECTION_ENABLED = "OutOfMovesDetectionEnabled";
    private const string AUDIO_ENABLED_KEY = "audioEnabled";
    private const string TAP_TO_MOVE_OPTION_KEY = "tapToMoveOption";
    private const string CARD_DRAGGING_ENABLED_KEY = "cardDraggingEnabled";
    private const string SWIPE_TO_TOGGLE_TOOLBAR = "swipeToToggleToolbar";
    private const string SPECIAL_EVENTS_ENABLED = "SpecialEventsEnabled";
    private const string AUTO_HINTS_ENABLED_KEY = "autoHintsEnabled";
    private const string DARK_MODE_ENABLED_KEY = "darkModeEnabled";
    private const string EMPHASIZED_HINTS_KEY = "emphasizedHintsKey";
    private const string SKIP_WINNING_CARD_ANIMATIONS = "skipWinningCardAnimations";
    private const string GAME_MODE_HEADER_COLLAPSED_KEY = "gameModeHeaderCollapsed";
    private const string PREFERENCES_HEADER_COLLAPSED_KEY = "preferencesHeaderCollapsed";
    private const string VISUAL_STYLES_HEADER_COLLAPSED_KEY = "visualStylesHeaderCollapsed";
    private const string INFORMATION_HEADER_COLLAPSED_KEY = "informationHeaderCollapsed";

    // in the preferences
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
        writer.SetInt(HANDEDNESS_KEY, (int)handedness.value);
        writer.SetBool(SHOW_RESULTS_SCREEN_KEY, showResultsScreen);
        writer.SetBool(REDUCED_ANIMS_ENABLED_KEY, isReducedAnimationsEnabled);
        writer.SetBool(REDUCED_AUDIO_ENABLED_KEY, isReducedAudioEnabled);
        writer.SetBool(STATUS_BAR_KEY, isStatusBarEnabled); // the game manager reads it
        writer.SetBool(OUT_OF_MOVES_DETECTION_ENABLED, outOfMovesDetectionEnabled);
        writer.SetBool(AUDIO_ENABLED_KEY, isAudioEnabled);
        writer.SetInt(TAP_TO_MOVE_OPTION_KEY, (int)tapToMoveOption);
        writer.SetBool(CARD_DRAGGING_ENABLED_KEY, cardDraggingEnabled);
        writer.SetBool(SWIPE_TO_TOGGLE_TOOLBAR, swipeToToggleToolbar);
        writer.SetBool(SPECIAL_EVENTS_ENABLED, eventsEnabled);
        writer.SetBool(AUTO_HINTS_ENABLED_KEY, isAutoHintsEnabled);
        writer.SetBool(DARK_MODE_ENABLED_KEY, isDarkModeEnabled);
        writer.SetBool(EMPHASIZED_HINTS_KEY, emphasizedHints);
        writer.SetBool(SKIP_WINNING_CARD_ANIMATIONS, skipWinningCardAnimations);
        writer.SetBool(GAME_MODE_HEADER_COLLAPSED_KEY, gameModeHeaderCollapsed);
        writer.SetBool(PREFERENCES_HEADER_COLLAPSED_KEY, preferencesHeaderCollapsed);
        writer.SetBool(VISUAL_STYLES_HEADER_COLLAPSED_KEY, visualStylesHeaderCollapsed);
        writer.SetBool(INFORMATION_HEADER_COLLAPSED_KEY, informationHeaderCollapsed);
        SaveEnginePreferenceValues();
    }

    public virtual void LoadMyData(KDRIStorageReader reader)
    {
        handedness.value = (KDRHandedness)reader.GetInt(HANDEDNESS_KEY, (int)KDRHandedness.Right);
        showResultsScreen = reader.GetBool(SHOW_RESULTS_SCREEN_KEY, true);
        isReducedAnimationsEnabled = reader.GetBool(REDUCED_ANIMS_ENABLED_KEY, false);
        isReducedAudioEnabled = reader.GetBool(REDUCED_AUDIO_ENABLED_KEY, false);
        outOfMovesDetectionEnabled = reader.GetBool(OUT_OF_MOVES_DETECTION_ENABLED, outOfMovesDetectionDefaultValue);
        isAudioEnabled = reader.GetBool(AUDIO_ENABLED_KEY, true);
        tapToMoveOption = (KDRTapToMoveOption)reader.GetInt(TAP_TO_MOVE_OPTION_KEY, (int)KDRTapToMoveOption.Auto);
        cardDraggingEnabled = reader.GetBool(CARD_DRAGGING_ENABLED_KEY, true);
        swipeToToggleToolbar = reader.GetBool(SWIPE_TO_TOGGLE_TOOLBAR, false);
        eventsEnabled = reader.GetBool(SPECIAL_EVENTS_ENABLED, true);
        isAutoHintsEnabled = reader.GetBool(AUTO_HINTS_ENABLED_KEY, true);
        isDarkModeEnabled = reader.GetBool(DARK_MODE_ENABLED_KEY, false);
        emphasizedHints = reader.GetBool(EMPHASIZED_HINTS_KEY, false);
        skipWinningCardAnimations = reader.GetBool(SKIP_WINNING_CARD_ANIMATIONS, false);
        gameModeHeaderCollapsed = reader.GetBool(GAME_MODE_HEADER_COLLAPSED_KEY, false);
        preferencesHeaderCollapsed = reader.GetBool(PREFERENCES_HEADER_COLLAPSED_KEY, false);
        visualStylesHeaderCollapsed = reader.GetBool(VISUAL_STYLES_HEADER_COLLAPSED_KEY, false);
        informationHeaderCollapsed = reader.GetBool(INFORMATION_HEADER_COLLAPSED_KEY, false);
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
