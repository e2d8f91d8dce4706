namespace Game.App;

public abstract partial class KDRGameManagerBase
{
    private const double MIN_SECONDS_BETWEEN_SAVES = 1, MostSecondsUnsaved = 20;
    private const string DataFolder = "";

    private double timeOfLastSave = double.NegativeInfinity;
    private int movesAtLastSave;

    /// <summary>Saves the player's whole state.</summary>
    /// <param name="ignoreMinTimeBetweenSavesRule">Also when the last save was a moment ago.</param>
    public void SavePreferences(bool ignoreMinTimeBetweenSavesRule = false)
    {
        if (!isInitialized) return;
        if (gameLogicBase.IsWaitingOnAnimationForGameWon()) gameLogicBase.OnGameWon(); // saves a won game, not one in progress
        double now = Stage.Time.RealSeconds;
        if (!ignoreMinTimeBetweenSavesRule && now - timeOfLastSave <= MIN_SECONDS_BETWEEN_SAVES) return;

        timeOfLastSave = now;
        movesAtLastSave = gameLogicBase.playerLogicState.movesMade;
        KDRStorageManager storage = KDRStorageManager.instance!;
        SaveMyData(storage.GetAndResetStorageWriter(DataFolder));
        storage.WriteStorageValues(DataFolder);
    }

    /// <summary>Settings, prompts, and every manager that stands below this one in the scene.</summary>
    public void SaveMyData(KDRIStorageWriter writer)
    {
        SaveInstallData(writer);
        SaveRemoteConfig(writer);
        foreach (KDRISaveable part in SavedParts) part.SaveGuarded(writer);
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        LoadInstallData(reader);
        LoadRemoteConfig(reader);
        foreach (KDRISaveable part in SavedParts) part.LoadGuarded(reader);
        if (isFreshInstall) KDRAdManager.RegisterOnAdParamsReadyCB(termsOfServicePrompt.OnFreshInstall);
    }

    private IEnumerable<KDRISaveable> SavedParts => [baseSettings, .. Prompts, .. Children.OfType<KDRISaveable>()];

    /// <summary>A crash must not cost much, also when the player never rests. It takes less than a millisecond.</summary>
    private void SaveNowAndThen()
    {
        bool hasPlayed = gameLogicBase.playerLogicState.movesMade != movesAtLastSave;
        bool isDue = hasPlayed && Stage.Time.RealSeconds - timeOfLastSave >= MostSecondsUnsaved;
        if (isDue && !gameLogicBase.IsWaitingOnAnimationForGameWon()) SavePreferences(); // would end the last run's flight
    }

    private void LoadUserData() => LoadMyData(KDRStorageManager.instance!.GetAndReloadStorageReader(DataFolder));
}
