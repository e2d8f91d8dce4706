/*
 * Holds the values that describe one video, starting with its place and reward, and hands them out
 * as copies, so that what is added for a single event doesn't leak into the next.
 */
namespace Game.Ads;

/// <summary>What goes with every event of one video.</summary>
public interface KDRIAdEventParams
{
    void Add(string key, object? value);

    /// <summary>A copy.</summary>
    Dictionary<string, object?> ToDictionary();
}

public sealed class KDRRewardedAdEventParams(string gameLocation, string rewardType, int rewardAmount) : KDRIAdEventParams
{
    /// <summary>
    /// A reward of 50 "Coins" gives the detail "Coins_50" and the amount 50. Add replaces a value
    /// whose key is already there.
    /// </summary>
    private readonly Dictionary<string, object?> adParams = new()
    {
        ["Entry_Point"] = gameLocation,
        ["Reward_Detail"] = $"{rewardType}_{rewardAmount}",
        ["Gained_Reward"] = rewardAmount,
    };

    public void Add(string key, object? value) => adParams[key] = value;

    public Dictionary<string, object?> ToDictionary() => new(adParams);
}
