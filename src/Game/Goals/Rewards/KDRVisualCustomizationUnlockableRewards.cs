/*
 * Maps each reward key to whether the reward is earned, and passes that flag on to the reward
 * itself through SetRewardStatus. Loading fills the map from the save, reads the card back
 * definitions from a file, and then applies the flags to both the definitions and the dynamic
 * rewards named in the map. Lookups by key search the definitions, so they find nothing until
 * LoadMyData has run.
 */
namespace Game.Goals;

/// <summary>Which card backs, backgrounds and card faces the player has earned. Nothing is ever locked again.</summary>
public class KDRVisualCustomizationUnlockableRewards : KDRISaveable
{
    private const string UNLOCKABLE_REWARDS_KEY = "KDRVisualCustomizationUnlockableRewards";
    private const string RewardsFile = "UnlockableRewards/card-backs.json";

    /// <summary>
    /// Keys keep the order in which they were first added, and the saved text follows it.
    /// </summary>
    private readonly OrderedDictionary<string, bool> unlockableRewards = [];
    private KDRVisualCustomizationReward[] rewardDefinitions = [];

    public bool IsRewardUnlocked(KDRVisualCustomizationReward reward) => unlockableRewards.GetValueOrDefault(reward.rewardKey);

    public void UnlockReward(KDRVisualCustomizationReward reward)
    {
        unlockableRewards[reward.rewardKey] = true;
        reward.SetRewardStatus(true);
    }

    public void AttemptToUnlockDynamicReward(KDRVisualCustomizationRewardType type, string resourceId) =>
        UnlockReward(KDRDynamicReward.CreateReward(type, resourceId));

    public bool AttemptToUnlockCardBackReward(string rewardKey, bool showMessage) =>
        AttemptToUnlockCardBackReward(GetRewardDefinition<KDRCardBackReward>(rewardKey), showMessage);

    /// <summary>False when there is no such reward, or the player has it already.</summary>
    public bool AttemptToUnlockCardBackReward(KDRCardBackReward? reward, bool showMessage)
    {
        if (reward is null || IsRewardUnlocked(reward)) return false;
        if (showMessage) reward.ShowCardBackRewardMessagebox();
        UnlockReward(reward);
        return true;
    }

    public T? GetRewardDefinition<T>(string rewardKey) where T : KDRVisualCustomizationReward =>
        rewardDefinitions.OfType<T>().FirstOrDefault(reward => reward.rewardKey == rewardKey);

    public virtual void SaveMyData(KDRIStorageWriter writer) =>
        writer.SetString(UNLOCKABLE_REWARDS_KEY, string.Join(',', unlockableRewards.Select(pair => $"{pair.Key}={(pair.Value ? 1 : 0)}")));

    /// <summary>Also hides what hasn't been earned, so it comes before the player's chosen look is loaded.</summary>
    public virtual void LoadMyData(KDRIStorageReader reader)
    {
        // Comes first, because the loop over the definitions asks IsRewardUnlocked, which reads
        // the map filled here.
        ParseRewards(reader.GetString(UNLOCKABLE_REWARDS_KEY, null));
        rewardDefinitions = GoalFiles.Read(RewardsFile, GoalFiles.Json.Default.KDRCardBackRewardArray) ?? [];
        foreach (KDRVisualCustomizationReward reward in rewardDefinitions) reward.SetRewardStatus(IsRewardUnlocked(reward));
        // Dynamic rewards are not looked up in the definitions; each is rebuilt from its saved
        // key.
        foreach ((string key, bool isUnlocked) in unlockableRewards)
            if (KDRDynamicReward.SupportsRewardKey(key)) KDRDynamicReward.ParseRewardKey(key)?.SetRewardStatus(isUnlocked);
    }

    private void ParseRewards(string? text)
    {
        // From "a=1,b=0,c" come a as earned and b as not, while c is dropped for want of '='. An
        // empty save yields one empty piece, which is dropped too. TryAdd leaves a key that is
        // already in the map as it is, so the first of two duplicates counts.
        foreach (string piece in (text ?? "").Split(','))
            if (piece.Split('=', 2) is [{ Length: > 0 } key, var flag]) unlockableRewards.TryAdd(key, flag.ToInt32() == 1);
    }
}
