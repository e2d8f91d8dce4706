namespace Game.Winning;

/// <summary>Chooses the animation with which a won game ends, and remembers which ones the player has collected: pack by
/// pack, with a new one for certain after some wins without any.</summary>
public sealed class KDRWinningAnimations : KDRISaveable
{
    private const string UNLOCKED_WINNING_ANIMATIONS_KEY = "UNLOCKED_WINNING_ANIMATIONS";
    private const char UNLOCKED_WINNING_ANIMATIONS_DELIMITER = ',';
    private const string NUM_WINS_SINCE_LAST_WINNING_ANIMATION_UNLOCK_KEY = "NUM_WINS_SINCE_LAST_WINNING_ANIMATION_UNLOCK";
    private const int DefaultGuarantee = 10, AlwaysNew = -1;

    private readonly OrderedSet<string> unlockedWinningAnimations = new();
    private int numWinsSinceLastWinningAnimationUnlock;
    private KDRWinningAnimationsList? list;

    /// <summary>Read when the first game has been won.</summary>
    public KDRWinningAnimationsList winningAnimationsList
    {
        get => list ??= KDRWinningAnimationsList.Load();
        init => list = value;
    }

    /// <summary>Negative for never.</summary>
    private static int numWinsToGuaranteeNewWinningAnimationUnlock =>
        KDRAdManager.GetAdParamInt("WinAnimCollectionGuarantee", DefaultGuarantee);

    private List<KDRWinningAnimationPack> Packs => winningAnimationsList.winningAnimationPacks;

    public bool HasWinningAnimationBeenCollected(string name) => unlockedWinningAnimations.Contains(name);

    /// <summary>The first pack that isn't complete, or else the last one. Without any pack it is 0.</summary>
    public int GetCurrentWinningAnimationPackIndex()
    {
        int incomplete = Packs.FindIndex(pack => pack.winningAnimations.Exists(IsNew));
        return incomplete >= 0 ? incomplete : Math.Max(0, Packs.Count - 1);
    }

    /// <summary>Null only when there is none at all.</summary>
    public KDRWinningAnimationObject? ChooseAnimation()
    {
        KDRWinningAnimationPack[] reached = [.. Packs.Take(GetCurrentWinningAnimationPackIndex() + 1)];
        KDRWinningAnimationObject[] newOnes = [.. reached.TakeLast(1).SelectMany(pack => pack.winningAnimations).Where(IsNew)];
        if (newOnes.Length == 0) return winningAnimationsList.winningAnimationObjects.GetRandomItem();
        if (IsNewOneDue()) return newOnes.SelectRandom();
        return reached.SelectMany(pack => pack.winningAnimations).ToArray().SelectRandom();
    }

    /// <summary>Answers whether the animation is new in the collection.</summary>
    public bool HandleWinningAnimationPlayed(string name)
    {
        bool isNew = unlockedWinningAnimations.Add(name);
        numWinsSinceLastWinningAnimationUnlock = isNew ? 0 : numWinsSinceLastWinningAnimationUnlock + 1;
        return isNew;
    }

    public void SaveMyData(KDRIStorageWriter writer)
    {
        string names = string.Concat(unlockedWinningAnimations.Select(name => name + UNLOCKED_WINNING_ANIMATIONS_DELIMITER));
        writer.SetString(UNLOCKED_WINNING_ANIMATIONS_KEY, names);
        writer.SetInt(NUM_WINS_SINCE_LAST_WINNING_ANIMATION_UNLOCK_KEY, numWinsSinceLastWinningAnimationUnlock);
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        unlockedWinningAnimations.Clear();
        string names = reader.GetString(UNLOCKED_WINNING_ANIMATIONS_KEY, "") ?? "";
        foreach (string name in names.Split(UNLOCKED_WINNING_ANIMATIONS_DELIMITER, StringSplitOptions.RemoveEmptyEntries))
            unlockedWinningAnimations.Add(name);
        numWinsSinceLastWinningAnimationUnlock = reader.GetInt(NUM_WINS_SINCE_LAST_WINNING_ANIMATION_UNLOCK_KEY, 0);
    }

    private bool IsNew(KDRWinningAnimationObject animation) => !HasWinningAnimationBeenCollected(animation.name);

    private bool IsNewOneDue()
    {
        int wins = numWinsSinceLastWinningAnimationUnlock, guarantee = numWinsToGuaranteeNewWinningAnimationUnlock;
        return wins == AlwaysNew || guarantee >= 0 && wins >= guarantee;
    }
}
