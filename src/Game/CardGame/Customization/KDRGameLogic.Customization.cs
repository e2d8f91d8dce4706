namespace Game.CardGame;

// How the player wants the table to look. Screens that show a choice before it is made change the current look, and then
// either keep it or go back to the last saved one.
public abstract partial class KDRGameLogic
{
    private const string
        CURRENT_BACKGROUND_KEY = "KDRGameLogic.CurrentBackgroundID",
        CURRENT_CARD_FACE_KEY = "KDRGameLogic.CurrentCardFaceID",
        CURRENT_CARD_BACK_KEY = "KDRGameLogic.CurrentCardBackID",
        CURRENT_CARD_SPOT_KEY = "KDRGameLogic.CurrentCardSpotID",
        LAST_BACKGROUND_KEY = "KDRGameLogic.LastBackgroundID",
        LAST_CARD_FACE_KEY = "KDRGameLogic.LastCardFaceID",
        LAST_CARD_BACK_KEY = "KDRGameLogic.LastCardBackID";

    private const int NoId = -1, TabletCardFaceId = 1, PhoneCardFaceId = 6;

    public abstract KDRCustomizationOptions playCustomizationOptions { get; }

    // known from the moment when the save is loaded, also when there is none
    public KDRBackgroundDefinition currentBackground { get; private set; } = null!;
    public KDRCardFaceDefinition currentCardFace { get; private set; } = null!;
    public KDRCardBackDefinition currentCardBack { get; private set; } = null!;
    public KDRCardStackBackgroundDefinition currentCardSpot { get; protected set; } = null!;
    public KDRBackgroundDefinition lastSavedBackground { get; private set; } = null!;
    public KDRCardFaceDefinition lastSavedCardFace { get; private set; } = null!;
    public KDRCardBackDefinition lastSavedCardBack { get; private set; } = null!;

    /// <param name="forceReload">Also when the choice is the same: the player's own picture may have changed.</param>
    public void ChangeCardVisuals(KDRCardFaceDefinition face, KDRCardBackDefinition back, bool forceReload = false)
    {
        if (face == currentCardFace && back == currentCardBack && !forceReload) return;
        (currentCardFace, currentCardBack) = (face, back);
        playfieldBase.ChangeCardVisuals(face, back);
    }

    public void ChangeBackground(KDRBackgroundDefinition background)
    {
        currentBackground = background;
        playfieldBase.ChangeBackground(background);
    }

    /// <summary>The player keeps what he sees.</summary>
    public void CacheCurrentCustomizationOptions() =>
        (lastSavedBackground, lastSavedCardFace, lastSavedCardBack) = (currentBackground, currentCardFace, currentCardBack);

    private void SaveCustomizationData(KDRIStorageWriter writer)
    {
        writer.SetInt(CURRENT_BACKGROUND_KEY, currentBackground.UniqueId);
        writer.SetInt(CURRENT_CARD_FACE_KEY, currentCardFace.UniqueId);
        writer.SetInt(CURRENT_CARD_BACK_KEY, currentCardBack.UniqueId);
        writer.SetInt(CURRENT_CARD_SPOT_KEY, currentCardSpot.UniqueId);
        writer.SetInt(LAST_BACKGROUND_KEY, lastSavedBackground.UniqueId);
        writer.SetInt(LAST_CARD_FACE_KEY, lastSavedCardFace.UniqueId);
        writer.SetInt(LAST_CARD_BACK_KEY, lastSavedCardBack.UniqueId);
    }

    private void LoadCustomizationData(KDRIStorageReader reader)
    {
        KDRCustomizationOptions options = playCustomizationOptions;
        int defaultFace = KDRUtil.IsDeviceTablet() ? TabletCardFaceId : PhoneCardFaceId;
        currentBackground = options.GetBackgroundForIdOrDefault(reader.GetInt(CURRENT_BACKGROUND_KEY, 0));
        currentCardFace = options.GetCardFaceForIdOrDefault(reader.GetInt(CURRENT_CARD_FACE_KEY, defaultFace));
        currentCardBack = options.GetCardBackForIdOrDefault(reader.GetInt(CURRENT_CARD_BACK_KEY, 0));
        currentCardSpot = options.GetCardSpotBackgroundForIdOrDefault(reader.GetInt(CURRENT_CARD_SPOT_KEY, 0));
        lastSavedBackground = options.GetBackgroundForId(reader.GetInt(LAST_BACKGROUND_KEY, NoId)) ?? currentBackground;
        lastSavedCardFace = options.GetCardFaceForId(reader.GetInt(LAST_CARD_FACE_KEY, NoId)) ?? currentCardFace;
        lastSavedCardBack = options.GetCardBackForId(reader.GetInt(LAST_CARD_BACK_KEY, NoId)) ?? currentCardBack;
        UpdateDarkModeSettingState();
    }

    // the setting is on only while the whole table is dark
    private void UpdateDarkModeSettingState()
    {
        KDRResourceDefinition[] shown = [currentBackground, currentCardFace, currentCardBack];
        bool isDark = Array.TrueForAll(shown, playCustomizationOptions.IsResourceDefinitionForDarkMode);
        BaseSettings.isDarkModeEnabled &= isDark;
    }
}
