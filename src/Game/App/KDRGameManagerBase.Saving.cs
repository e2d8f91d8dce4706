using Game.Competition;
using Game.Customize;
using Game.Services;

namespace Game.App;

public abstract partial class KDRGameManagerBase
{
    private const double MIN_SECONDS_BETWEEN_SAVES = 1, MostSecondsUnsaved = 1.5;
    private const string PLAYFIELD_BANNER_AD_ENABLED_KEY = "PlayfieldBannerAdEnabled";
    private const string HAS_EVER_PERFORMED_ATT_PROMPT_STARTUP_DELAY_KEY = "HasEverWaitedForAdParams";

    private readonly StorageNotices storageNotices = new();
    private bool savingIsAllowed = true;
    private double timeOfLastSave = double.NegativeInfinity;
    private double timeWhenAllWasSaved;
    private int movesAtLastSave;
    private bool hasClickedSinceLastSave;
    private Task<bool>? lastWrite;
    private KDRIStorageReader? defaultStorageReader;

    /// <summary>What is saved and is no node, in the order of loading. The managers follow in the order of the scene.</summary>
    protected virtual IEnumerable<KDRISaveable?> OwnedSaveables =>
    [
        baseSettings,
        surveyPrompter,
        termsOfServicePrompt,
        privacyPolicyPrompt,
        darkModePrompt,
        disableDarkModePrompt,
        updateAppPrompt,
        userTrackingPopup,
        dailyChallengesIntroPrompter,
        dailyChallengeMonthExpirationNotification,
        nicknameManager,
        LeaderboardTabMemory.Current,
        playerProfile,
        visualCustomizationUnlockableRewards,
        frameRateLimiter,
        tapMovePrompt,
        appRater,
        themeEvents,
    ];

    private IEnumerable<KDRISaveable> SavedParts => [.. OwnedSaveables.OfType<KDRISaveable>(), .. Children.OfType<KDRISaveable>()];

    private static KDRStorageManager Storage => KDRStorageManager.instance!;

    /// <summary>Saves the player's whole state. The disk is written in the background.</summary>
    /// <param name="ignoreMinTimeBetweenSavesRule">Also when the last save was a moment ago.</param>
    /// <param name="ignoreInitializedRule">Also before the first update has succeeded.</param>
    public void SavePreferences(bool ignoreMinTimeBetweenSavesRule = false, bool ignoreInitializedRule = false)
    {
        if (!savingIsAllowed || !isInitialized && !ignoreInitializedRule) return;
        gameLogicBase.CountPendingWin(); // saves a won game, not one in progress
        double now = Stage.Time.RealSeconds;
        if (!ignoreMinTimeBetweenSavesRule && now - timeOfLastSave <= MIN_SECONDS_BETWEEN_SAVES) return;

        timeOfLastSave = timeWhenAllWasSaved = now;
        movesAtLastSave = gameLogicBase.playerLogicState.movesMade;
        hasClickedSinceLastSave = false;
        SaveMyData(Storage.GetAndResetStorageWriter(KDRUtil.GetPersistentDataPath()));
        lastWrite = Storage.WriteStorageValues(KDRUtil.GetPersistentDataPath());
    }

    public void SetSavingIsAllowed(bool allowSaving) => savingIsAllowed = allowSaving;

    public virtual void SaveMyData(KDRIStorageWriter writer)
    {
        SaveInstallData(writer);
        writer.SetBool(HAS_EVER_PERFORMED_ATT_PROMPT_STARTUP_DELAY_KEY, hasEverPerformedATTPromptStartupDelay);
        writer.SetBool(PLAYFIELD_BANNER_AD_ENABLED_KEY, playfieldBannerAdEnabledByAdParams);
        SaveRemoteConfig(writer);
        foreach (KDRISaveable part in SavedParts) part.SaveGuarded(writer);
    }

    public virtual void LoadMyData(KDRIStorageReader reader)
    {
        LoadInstallData(reader);
        playfieldBannerAdEnabledByAdParams = reader.GetBool(PLAYFIELD_BANNER_AD_ENABLED_KEY, true);
        baseSettings.isStatusBarEnabled = reader.GetBool("statusBar", false);
        hasEverPerformedATTPromptStartupDelay = reader.GetBool(HAS_EVER_PERFORMED_ATT_PROMPT_STARTUP_DELAY_KEY, false);
        LoadRemoteConfig(reader);
        foreach (KDRISaveable part in SavedParts) part.LoadGuarded(reader);
        if (isFreshInstall) termsOfServicePrompt.OnFreshInstall();
        UnlockCardBacksWithoutApp();
    }

    /// <summary>Deletes all that is kept of the player. What is in memory stays, so saving is usually ended with it.</summary>
    public virtual void DeleteGameData(bool allowSaving)
    {
        savingIsAllowed = allowSaving;
        Stage.Platform.Files.DropsWrites = !allowSaving; // nor may a cache, a log or the preferences bring anything back
        KDRNetworkingManager.instance?.IsSilent = !allowSaving; // nor may a server hear of him again
        KDRFileSaveLoad.DeleteAllFilesOnDiskInKnownDirectories();
        KDRImagePickerHandler.DeleteCustomImages();
        KDRPlayerPrefsSaveLoad.DeleteKnownPlayerDataFromPlayerPrefs();
        KDRUserDataRightsFlags.DeleteNativeData();
        KDRNotificationManager.instance?.CancelAllLocalNotifications();
        KDRNotificationManager.instance?.ClearAllLocalNotifications();
        DeleteThirdPartyData();
        PersonalFiles.DeleteAll();
    }

    protected virtual void DeleteThirdPartyData() => KDRAnalyticsManager.instance?.StopAllServices();

    protected virtual void LoadPreferences(KDRIStorageReader reader) => LoadMyData(reader);

    /// <summary>A save has reached the disk.</summary>
    protected virtual void OnSavePreferencesCompleted() { }

    protected KDRIStorageReader GetDefaultStorageReader() =>
        defaultStorageReader ??= Storage.GetAndReloadStorageReader(KDRUtil.GetPersistentDataPath());

    private void LoadUserData()
    {
        if (!AttemptToImport()) LoadPreferences(GetDefaultStorageReader());
        defaultStorageReader = null;
        if (Storage.hasLoadFailed) storageNotices.ReportLostProgress();
    }

    /// <summary>A crash must not cost more than the last move or two, nor a setting or an answer given before them.</summary>
    private void SaveSoonAfterInput()
    {
        double now = Stage.Time.RealSeconds;
        hasClickedSinceLastSave |= Stage.Pointer.Phase == PointerPhase.Ended;
        if (!hasClickedSinceLastSave && gameLogicBase.playerLogicState.movesMade == movesAtLastSave) timeWhenAllWasSaved = now;
        bool isDue = now - timeWhenAllWasSaved >= MostSecondsUnsaved;
        if (isDue && !gameLogicBase.IsWaitingOnAnimationForGameWon()) SavePreferences(); // would end the last run's flight
    }

    private void FollowLastSave()
    {
        if (lastWrite is { IsCompleted: true, Result: var isOnDisk })
        {
            lastWrite = null;
            if (isOnDisk) OnSavePreferencesCompleted();
            else storageNotices.ReportFailedSave();
        }
        if (dismissLoadingScreen && !gameLogicBase.IsDoingWinningSequence()) storageNotices.ShowNext();
    }
}
