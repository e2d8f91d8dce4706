/*
 * Represents an unlockable option whose kind and ID are both contained in its key. CreateReward
 * builds the key from an enum value, and ParseRewardKey turns such a key back into an equal
 * reward. Neither checks the values; SetRewardStatus does so when it looks for the option.
 */
namespace Game.Goals;

/// <summary>Any card back, background or card face that an event hands out; its key says which.</summary>
public sealed record KDRDynamicReward(string rewardType, string resourceId)
    : KDRVisualCustomizationReward(string.Join(SPLITTER, SAVE_PREFIX, rewardType, resourceId))
{
    private const string SAVE_PREFIX = "DYNAMICREWARD";
    private const char SPLITTER = '%';

    /// <summary>
    /// Type number 2 with resource 15 gives the key "DYNAMICREWARD%2%15". The enum's number is part
    /// of the key, so renumbering the enum would change what existing keys mean.
    /// </summary>
    public static KDRDynamicReward CreateReward(KDRVisualCustomizationRewardType type, string resourceId) => new($"{(int)type}", resourceId);

    public static bool SupportsRewardKey(string key) => key.StartsWith(SAVE_PREFIX, StringComparison.Ordinal);

    /// <summary>Null, and logged, for a key of another form.</summary>
    public static KDRDynamicReward? ParseRewardKey(string key)
    {
        if (!SupportsRewardKey(key)) KDRLogger.LogError("KDRDynamicReward, save prefix is not present.");
        else if (key.Split(SPLITTER) is [_, var type, var id]) return new(type, id);
        else KDRLogger.LogError("KDRDynamicReward does not have the correct number of params.");
        return null;
    }

    public override void SetRewardStatus(bool isUnlocked)
    {
        if (FindOption() is { } option) option.IsActive = isUnlocked;
    }

    private KDRResourceDefinition? FindOption()
    {
        if (!int.TryParse(rewardType, out int number)) return Refuse("Reward type is not an int.");
        var type = (KDRVisualCustomizationRewardType)number;
        // Any int can be cast to the enum, so the number has to be checked against the defined
        // values.
        if (!Enum.IsDefined(type)) return Refuse("Reward type is not defined.");
        if (!int.TryParse(resourceId, out int id)) return Refuse("only supports int resource ids at this time.");
        return type switch
        {
            KDRVisualCustomizationRewardType.CardBack => Options.GetCardBackForId(id),
            KDRVisualCustomizationRewardType.Background => Options.GetBackgroundForId(id),
            KDRVisualCustomizationRewardType.CardFace => Options.GetCardFaceForId(id),
            _ => Refuse("unsupported reward type."),
        };
    }

    /// <summary>
    /// Returns null so that each failed check in FindOption can log and leave in one expression.
    /// </summary>
    private static KDRResourceDefinition? Refuse(string reason)
    {
        KDRLogger.LogError("KDRDynamicReward, " + reason);
        return null;
    }
}
