namespace Game.Goals;

// The support can give a lost level back by a link.
public partial class KDRProgressionManager
{
    private const int HighestRestoredLevel = 9999;

    private static readonly RestoreLink LevelLink = new("prgrst", "LevelRestoreSecret");

    /// <summary>The player ends at the start of that level; nobody is ever lowered.</summary>
    public void AttemptRestoreFromUrl(string levelText, string hash)
    {
        if (!LevelLink.IsGenuine(levelText, hash))
        {
            KDRLogger.LogError($"Progression restore hash code does not match. Restore level = {levelText}, restore hash = {hash}.");
            return;
        }
        int level = levelText.ToInt32(-1);
        if (level is < 1 or > HighestRestoredLevel)
        {
            KDRLogger.LogError($"Progression restore level is out of range. Restore level = {level}.");
            return;
        }
        if (GetPlayerLevel() >= level) return;
        ulong wanted = levelData.GetTotalExperiencePointsNeededForLevel((uint)level);
        while (GetTotalPlayerExp() < wanted) AddExpToPlayer(uint.CreateSaturating(wanted - GetTotalPlayerExp()), doQueueDelta: false);
        MarkAllTitlesAsSeen();
    }
}
