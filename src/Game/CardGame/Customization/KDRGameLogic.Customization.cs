using Game.Customize;

namespace Game.CardGame;

// How the player wants the table to look. The last saved look is the one that comes back when the dark mode ends.
public abstract partial class KDRGameLogic
{
    private const string
        CURRENT_BACKGROUND_CHOICE = "KDRGameLogic.CurrentBackgroundID",
        CURRENT_CARD_FACE_CHOICE = "KDRGameLogic.CurrentCardFaceID",
        CURRENT_CARD_BACK_CHOICE = "KDRGameLogic.CurrentCardBackID",
        CURRENT_CARDSPOT_CHOICE = "KDRGameLogic.CurrentCardSpotID",
        LAST_BACKGROUND_CHOICE = "KDRGameLogic.LastBackgroundID",
        LAST_CARD_FACE_CHOICE = "KDRGameLogic.LastCardFaceID",
        LAST_CARD_BACK_CHOICE = "KDRGameLogic.LastCardBackID";

    private const int DEFAULT_TABLET_FACE_ID = 1, DEFAULT_PHONE_FACE_ID = 6;

    public abstract KDRCustomizationOptions playCustomizationOptions { get; }

    // known from the moment when the save is loaded, also when there is none
    public KDRBackgroundDefinition currentBackground { get; private set; } = null!;
    public KDRCardFaceDefinition currentCardFace { get; private set; } = null!;
    public KDRCardBackDefinition currentCardBack { get; private set; } = null!;
    public KDRCardStackBackgroundDefinition currentCardSpot { get; protected set; } = null!;
    public KDRBackgroundDefinition lastSavedBackground { get; private set; } = null!;
    public KDRCardFaceDefinition lastSavedCardFace { get; private set; } = null!;
    public KDRCardBackDefinition lastSavedCardBack { get; private set; } = null!;

    public bool darkModeAvailable => playCustomizationOptions.IsDarkModeAvailable();

    /// <summary>The background that the player had chosen is gone.</summary>
    public bool revertedBgToDefault { get; private set; }

    /// <param name="forceReload">Also when the choice is the same: the player's own picture may have changed.</param>
    public void ChangeCardVisuals(KDRCardFaceDefinition face, KDRCardBackDefinition back, bool forceReload = false)
    {
        if (face == currentCardFace && back == currentCardBack && !forceReload) return;
        (currentCardFace, currentCardBack) = (face, back);
        playfieldBase.ChangeCardVisuals(CurrentCardLook);
    }

    public void ChangeBackground(KDRBackgroundDefinition background)
    {
        currentBackground = background;
        playfieldBase.ChangeBackground(background);
    }

    public void ChangeLook(KDRBackgroundDefinition background, KDRCardFaceDefinition face, KDRCardBackDefinition back)
    {
        ChangeBackground(background);
        ChangeCardVisuals(face, back);
    }

    /// <summary>Without a preview.</summary>
    public void ChangeToDarkLook()
    {
        KDRCustomizationOptions options = playCustomizationOptions;
        ChangeLook(options.GetDarkModeBackgroundDefinition(), options.GetDarkModeCardFaceDefinition(), options.GetDarkModeCardBackDefinition());
    }

    /// <summary>Before the table gets a look that the player has chosen. What he leaves as it is may still lie there from a dark mode.</summary>
    public void RememberChoices(KDRBackgroundDefinition background, KDRCardFaceDefinition face, KDRCardBackDefinition back)
    {
        if (background != currentBackground) lastSavedBackground = background;
        if (face != currentCardFace) lastSavedCardFace = face;
        if (back != currentCardBack) lastSavedCardBack = back;
    }

    /// <summary>Before the dark mode takes the table. Dark pieces of the player's own choice are remembered already.</summary>
    public void CacheCurrentCustomizationOptions()
    {
        KDRCustomizationOptions options = playCustomizationOptions;
        if (!options.IsResourceDefinitionForDarkMode(currentBackground)) lastSavedBackground = currentBackground;
        if (!options.IsResourceDefinitionForDarkMode(currentCardFace)) lastSavedCardFace = currentCardFace;
        if (!options.IsResourceDefinitionForDarkMode(currentCardBack)) lastSavedCardBack = currentCardBack;
    }

    /// <summary>A photo's file may be there, but damaged.</summary>
    protected void ReplaceBrokenBackground()
    {
        KDRBackgroundDefinition standard = playCustomizationOptions.GetBackgroundForIdOrDefault(0);
        if (currentBackground == standard) return;
        ChangeBackground(standard);
        UI.ShowCustomizationOptionsReset(KDRCustomizePickerController.CustomizationType.Backgrounds);
    }

    private void SaveCustomizationData(KDRIStorageWriter writer)
    {
        writer.SetInt(CURRENT_BACKGROUND_CHOICE, currentBackground.UniqueId);
        writer.SetInt(CURRENT_CARD_FACE_CHOICE, currentCardFace.UniqueId);
        writer.SetInt(CURRENT_CARD_BACK_CHOICE, currentCardBack.UniqueId);
        writer.SetInt(CURRENT_CARDSPOT_CHOICE, currentCardSpot.UniqueId);
        writer.SetInt(LAST_BACKGROUND_CHOICE, lastSavedBackground.UniqueId);
        writer.SetInt(LAST_CARD_FACE_CHOICE, lastSavedCardFace.UniqueId);
        writer.SetInt(LAST_CARD_BACK_CHOICE, lastSavedCardBack.UniqueId);
    }

    private void LoadCustomizationData(KDRIStorageReader reader)
    {
        KDRCustomizationOptions options = playCustomizationOptions;
        int defaultFace = KDRUtil.IsDeviceTablet() ? DEFAULT_TABLET_FACE_ID : DEFAULT_PHONE_FACE_ID;
        KDRBackgroundDefinition? background = LoadBackground(reader.GetInt(CURRENT_BACKGROUND_CHOICE, 0));
        revertedBgToDefault = background is null;
        currentBackground = background ?? options.GetBackgroundForIdOrDefault(0);
        currentCardFace = options.GetCardFaceForIdOrDefault(reader.GetInt(CURRENT_CARD_FACE_CHOICE, defaultFace));
        currentCardBack = options.GetCardBackForIdOrDefault(reader.GetInt(CURRENT_CARD_BACK_CHOICE, 0));
        currentCardSpot = options.GetCardSpotBackgroundForIdOrDefault(reader.GetInt(CURRENT_CARDSPOT_CHOICE, 0));
        lastSavedBackground = LoadBackground(reader.GetInt(LAST_BACKGROUND_CHOICE, 0)) ?? options.GetBackgroundForIdOrDefault(0);
        lastSavedCardFace = options.GetCardFaceForIdOrDefault(reader.GetInt(LAST_CARD_FACE_CHOICE, defaultFace));
        lastSavedCardBack = options.GetCardBackForIdOrDefault(reader.GetInt(LAST_CARD_BACK_CHOICE, 0));
        UpdateDarkModeSettingState();
    }

    private KDRBackgroundDefinition? LoadBackground(int id) =>
        playCustomizationOptions.GetBackgroundForId(id) is { IsActive: true } shipped and not KDRIDownloadableDefinition ? shipped
        : KDRDynamicContentManager.instance?.GetBackgroundForId(id);

    // the setting is on only while the whole table is dark
    private void UpdateDarkModeSettingState()
    {
        KDRResourceDefinition[] shown = [currentBackground, currentCardFace, currentCardBack];
        bool isDark = Array.TrueForAll(shown, playCustomizationOptions.IsResourceDefinitionForDarkMode);
        BaseSettings.isDarkModeEnabled &= isDark;
    }
}
