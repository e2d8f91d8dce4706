/*
 * Keeps the whole save as one text in the engine preferences, as one place of the chain.
 * AttemptSave stores the text and a marker that names this place, then flushes both; AttemptLoad
 * hands the text to KDRPlayerPrefs to decrypt. The static methods look for that text or delete it,
 * and need no instance.
 */
namespace Game.Foundation;

/// <summary>The way out when neither save file can be written: the preferences hold the whole save.</summary>
public sealed class KDRPlayerPrefsSaveLoad : KDRSaveLoadChain
{
    private const string PLAYER_PREFS_SAVE_KEY = "PlayerPrefsStorage";
    private const string PLAYER_PREFS_METHOD_VALUE = "EnginePlayerPrefsSave";

    public static bool DoesPlayerPrefsSaveDataExist() => EnginePreferences.Current.GetString(PLAYER_PREFS_SAVE_KEY).Length > 0;

    /// <summary>
    /// Looks at the marker alone. ForgetSave leaves it in place, so true doesn't prove that a save
    /// is there.
    /// </summary>
    public bool WasUsedLast => EnginePreferences.Current.GetString(LAST_SAVE_METHOD_KEY) == PLAYER_PREFS_METHOD_VALUE;

    /// <summary>For when a file holds a newer save. The caller flushes the preferences.</summary>
    public static void ForgetSave() => EnginePreferences.Current.DeleteKey(PLAYER_PREFS_SAVE_KEY);

    /// <summary>Deletes all preferences, whoever wrote them.</summary>
    public static void DeleteKnownPlayerDataFromPlayerPrefs()
    {
        EnginePreferences.Current.DeleteAll();
        try
        {
            EnginePreferences.Current.Flush();
        }
        catch (IOException error)
        {
            KDRLogger.LogException(error);
        }
    }

    public override bool AttemptLoad(KDRPlayerPrefs playerPrefs)
    {
        // Having no save here is no failure, so it isn't logged.
        if (!DoesPlayerPrefsSaveDataExist()) return false;
        Exception? cause = null;
        try
        {
            if (playerPrefs.DecryptAndDeserialize(EnginePreferences.Current.GetString(PLAYER_PREFS_SAVE_KEY))) return true;
        }
        catch (Exception error)
        {
            cause = error;
        }
        // Reached in two ways: the text was refused, and cause is null, or reading it threw, and
        // cause holds the exception.
        KDRPlayerPrefs.LogFailure("PlayerPrefsLoadException", "Unknown exception thrown when loading from PlayerPrefs", cause);
        return false;
    }

    public override bool AttemptSave(string saveData)
    {
        try
        {
            EnginePreferences.Current.SetString(PLAYER_PREFS_SAVE_KEY, saveData);
            EnginePreferences.Current.SetString(LAST_SAVE_METHOD_KEY, PLAYER_PREFS_METHOD_VALUE);
            // True may be returned only after this, since it promises that the save is on the
            // disk.
            EnginePreferences.Current.Flush();
            return true;
        }
        catch (IOException error)
        {
            ReportSaveFailure("PlayerPrefsSaveException", "The preferences could not be written.", error);
            return false;
        }
    }
}
