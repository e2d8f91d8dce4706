/*
 * Keeps the names of the collected animations and the number of wins since the last new one, and
 * derives from them how far the player has come. Nothing stores the current pack: it is found anew
 * from the names, so a changed list takes effect at once. HandleWinningAnimationPlayed records
 * what a win has shown, and CreateRandomAnimation reads the same two fields to choose the next
 * one. SaveMyData and LoadMyData carry them over between sessions.
 */
namespace Game.Winning;

/// <summary>The animations that the player has collected: pack by pack, one with a win.</summary>
/// <param name="isCollecting">Without it animations are chosen by weight alone, and nothing is saved.</param>
public partial class KDRWinningAnimations(bool isCollecting) : KDRISaveable
{
    /// <summary>
    /// Saving and loading meet at these keys. If one changes, the value saved under the old key is
    /// no longer found and its default applies.
    /// </summary>
    private const string UNLOCKED_WINNING_ANIMATIONS_KEY = "UNLOCKED_WINNING_ANIMATIONS";
    private const char UNLOCKED_WINNING_ANIMATIONS_DELIMITER = ',';
    private const string NUM_WINS_SINCE_LAST_WINNING_ANIMATION_UNLOCK_KEY = "NUM_WINS_SINCE_LAST_WINNING_ANIMATION_UNLOCK";
    private const string HAS_SHOWN_NEW_FEATURE_PROMPT_KEY = "HAS_SHOWN_WINNING_ANIMATION_COLLECTION_NEW_FEATURE_PROMPT";
    private const string HAS_SHOWN_POPUP_KEY = "HAS_SHOWN_WINNING_ANIMATION_COLLECTION_POPUP";

    /// <summary>
    /// Names are loaded without a look at the list, so a collected one is kept even when the list
    /// no longer has it.
    /// </summary>
    private readonly OrderedSet<string> unlockedWinningAnimations = new();
    /// <summary>
    /// At 10 wins, the default guarantee, the next choice is made among new animations alone, if
    /// the open packs have any. -1 asks for that at once.
    /// </summary>
    private int numWinsSinceLastWinningAnimationUnlock;

    /// <summary>The program's own is read when it is first needed.</summary>
    public KDRWinningAnimationsList winningAnimationsList { get => field ??= KDRWinningAnimationsList.Load(); set; }

    public List<KDRWinningAnimationPack> winningAnimationPacks => winningAnimationsList.winningAnimationPacks;

    public KDRWeightedList<KDRWinningAnimationObject> weightedWinningAnimations => winningAnimationsList.winningAnimationObjects;

    public bool hasShownWinningAnimationCollectionNewFeaturePrompt { get; set; }

    public bool hasShownWinningAnimationCollectionPopup { get; set; }

    public bool HasWinningAnimationBeenCollected(string name) => unlockedWinningAnimations.Contains(name);

    /// <summary>The first pack that isn't complete, or else the last one. Without any pack it is 0.</summary>
    public int GetCurrentWinningAnimationPackIndex()
    {
        // An empty pack has nothing new and counts as complete. With packs that are complete,
        // empty and half collected, the answer is 2.
        int incomplete = winningAnimationPacks.FindIndex(pack => pack.winningAnimations.Exists(IsNew));
        return incomplete >= 0 ? incomplete : Math.Max(0, winningAnimationPacks.Count - 1);
    }

    /// <summary>A pack opens when those before it are complete. One that is complete itself stays open when packs are rearranged.</summary>
    public bool IsPackOpen(int index) => index <= GetCurrentWinningAnimationPackIndex() || !winningAnimationPacks[index].winningAnimations.Exists(IsNew);

    /// <summary>-1 when it is in none.</summary>
    public int GetWinningAnimationPackIndexWithAnimation(string name) =>
        winningAnimationPacks.FindIndex(pack => pack.winningAnimations.Exists(animation => animation.name == name));

    /// <summary>-1 when there is none.</summary>
    public int GetPackIndexForPackName(string packName) => winningAnimationPacks.FindIndex(pack => pack.packName == packName);

    public string GetAnimationPacksCollectedDescription() => $"{GetCurrentWinningAnimationPackIndex() + 1}/{winningAnimationPacks.Count}";

    public string GetWinningAnimationsCollectedDescription() => $"{unlockedWinningAnimations.Count}/{weightedWinningAnimations.Count}";

    /// <summary>Answers whether the animation is new in the collection.</summary>
    public bool HandleWinningAnimationPlayed(string name)
    {
        // The name is empty once the cached animation has been cleared. Such a win collects
        // nothing but still counts towards the guarantee.
        bool isNew = name.Length > 0 && unlockedWinningAnimations.Add(name);
        numWinsSinceLastWinningAnimationUnlock = isNew ? 0 : numWinsSinceLastWinningAnimationUnlock + 1;
        // Comes after Add, so the reported count includes this animation.
        if (isNew) WinningAnalytics.AnimationCollected(name, unlockedWinningAnimations.Count, AnimationsOfFirstPacks(1).Length);
        return isNew;
    }

    /// <summary>
    /// Names already collected stay as they are, and the count of wins isn't touched.
    /// </summary>
    public void RestoreAllAnimsUpToPack(int packCount)
    {
        foreach (KDRWinningAnimationObject animation in AnimationsOfFirstPacks(packCount)) unlockedWinningAnimations.Add(animation.name);
    }

    public virtual void SaveMyData(KDRIStorageWriter writer)
    {
        if (!isCollecting) return;
        // Each name is followed by the delimiter, as in "A,B,", and loading drops the empty piece
        // at the end. A name must not contain a comma, or it would come back as two.
        string names = string.Concat(unlockedWinningAnimations.Select(name => name + UNLOCKED_WINNING_ANIMATIONS_DELIMITER));
        writer.SetString(UNLOCKED_WINNING_ANIMATIONS_KEY, names);
        writer.SetInt(NUM_WINS_SINCE_LAST_WINNING_ANIMATION_UNLOCK_KEY, numWinsSinceLastWinningAnimationUnlock);
        writer.SetBool(HAS_SHOWN_NEW_FEATURE_PROMPT_KEY, hasShownWinningAnimationCollectionNewFeaturePrompt);
        writer.SetBool(HAS_SHOWN_POPUP_KEY, hasShownWinningAnimationCollectionPopup);
    }

    public virtual void LoadMyData(KDRIStorageReader reader)
    {
        // Loading replaces the collection instead of adding to it, so the set is emptied even when
        // nothing is read afterwards.
        unlockedWinningAnimations.Clear();
        if (!isCollecting) return;
        string names = reader.GetString(UNLOCKED_WINNING_ANIMATIONS_KEY, "") ?? "";
        foreach (string name in names.Split(UNLOCKED_WINNING_ANIMATIONS_DELIMITER, StringSplitOptions.RemoveEmptyEntries))
            unlockedWinningAnimations.Add(name);
        numWinsSinceLastWinningAnimationUnlock = reader.GetInt(NUM_WINS_SINCE_LAST_WINNING_ANIMATION_UNLOCK_KEY, 0);
        hasShownWinningAnimationCollectionNewFeaturePrompt = reader.GetBool(HAS_SHOWN_NEW_FEATURE_PROMPT_KEY, false);
        hasShownWinningAnimationCollectionPopup = reader.GetBool(HAS_SHOWN_POPUP_KEY, false);
    }

    private bool IsNew(KDRWinningAnimationObject animation) => !HasWinningAnimationBeenCollected(animation.name);

    /// <summary>
    /// Takes a count, not an index: for the pack at index 1 and those before it, pass 2. A count
    /// beyond the last pack gives all of them, 0 gives none.
    /// </summary>
    private KDRWinningAnimationObject[] AnimationsOfFirstPacks(int count) =>
        [.. winningAnimationPacks.Take(count).SelectMany(pack => pack.winningAnimations)];
}
