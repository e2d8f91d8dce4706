namespace Game.Foundation;

public static partial class KDRUtil
{
    /// <summary>The folder of the player's data. All files of the game are named relative to it, so it is "".</summary>
    public static string GetPersistentDataPath() => "";
}
