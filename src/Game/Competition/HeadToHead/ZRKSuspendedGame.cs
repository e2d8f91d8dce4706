/*
 * Holds one leagues game as key-value pairs in memory, next to a flag that tells whether there is
 * one. SuspendCurrentGame fills the storage, ResumeCurrentGame empties it into a data object, and
 * SaveMyData and LoadMyData carry it to and from the save. The data object knows the keys, so each
 * transfer passes through one.
 */
namespace Game.Competition;

/// <summary>Keeps a leagues game while the player plays another one. The game chooses the keys; they are saved beside all others.</summary>
public abstract class ZRKSuspendedGame : KDRISaveable
{
    private const string HAS_SUSPENDED_GAME_KEY = "HasSuspendedGame";

    private readonly KDRDictionaryStorage suspendedGamesDictionaryStorage = new();
    private bool hasSuspendedGame;

    public interface ZRKISuspendedGameData
    {
        void SaveSuspendedGameVariables(KDRIStorageWriter writer);

        void RetrieveSuspendedGameVariables(KDRIStorageReader reader);
    }

    public bool HasSuspendedGameSaved() => hasSuspendedGame;

    public void SuspendCurrentGame(ZRKISuspendedGameData data)
    {
        // Clears the previous game first, so that no key of it remains which the new one doesn't
        // write.
        DeleteData();
        hasSuspendedGame = true;
        data.SaveSuspendedGameVariables(suspendedGamesDictionaryStorage);
        UpdateSuspendedGameData(data);
    }

    /// <summary>Hands the game back and forgets it; null when there is none.</summary>
    public ZRKISuspendedGameData? ResumeCurrentGame()
    {
        if (!hasSuspendedGame) return null;
        ZRKISuspendedGameData data = GetSuspendedGameData();
        data.RetrieveSuspendedGameVariables(suspendedGamesDictionaryStorage);
        // Only after the variables have been read, since this empties the storage they come from.
        DeleteData();
        return data;
    }

    public void DeleteData()
    {
        hasSuspendedGame = false;
        suspendedGamesDictionaryStorage.DeleteAll();
    }

    public virtual void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetBool(HAS_SUSPENDED_GAME_KEY, hasSuspendedGame);
        // Without a game only the flag is written, and LoadMyData then looks for no other keys.
        if (hasSuspendedGame) TransferLeaguesGameVariableBetweenDictionaries(suspendedGamesDictionaryStorage, writer);
    }

    public virtual void LoadMyData(KDRIStorageReader reader)
    {
        hasSuspendedGame = reader.GetBool(HAS_SUSPENDED_GAME_KEY, false);
        if (hasSuspendedGame) TransferLeaguesGameVariableBetweenDictionaries(reader, suspendedGamesDictionaryStorage);
    }

    /// <summary>
    /// The returned object is overwritten from storage at once, during saving and loading as well
    /// as on resuming, so it must not hold the state of a game in play.
    /// </summary>
    protected abstract ZRKISuspendedGameData GetSuspendedGameData();

    protected abstract void UpdateSuspendedGameData(ZRKISuspendedGameData data);

    /// <summary>
    /// Keys aren't copied one by one: the data object reads its variables from the source and
    /// writes them to the destination. A variable handled in only one of its two methods is lost
    /// here.
    /// </summary>
    private void TransferLeaguesGameVariableBetweenDictionaries(KDRIStorageReader source, KDRIStorageWriter destination)
    {
        ZRKISuspendedGameData data = GetSuspendedGameData();
        data.RetrieveSuspendedGameVariables(source);
        data.SaveSuspendedGameVariables(destination);
    }
}
