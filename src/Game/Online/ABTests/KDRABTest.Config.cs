/*
 * Describes a test by its buckets and target groups, and answers whether a player belongs in it
 * and which bucket chance gives him. The constructor passes the configuration through Check, which
 * logs each fault and answers null for a faulty one; ShouldUserBeInTest then says no and
 * PickRandomBucketForUser gives null.
 */
namespace Game.Online;

// What a test is, and whom it is for.
public sealed partial class KDRABTest
{
    private const int Everybody = 0x0FFFFFFF;

    [Flags]
    public enum UserTypes { Invalid = 0, New = 1, Existing = 2, All = Everybody }

    [Flags]
    public enum UserPlatforms { Invalid = 0, iOS = 1, Android = 2, All = Everybody }

    [Flags]
    public enum UserDevices { Invalid = 0, Phone = 1, Tablet = 2, All = Everybody }

    /// <summary>
    /// Saved as its number, so the order of the values must stay as it is.
    /// </summary>
    public enum CollapseSource { NotCollapsed, Debug, AdParams, LaunchURL }

    public bool ShouldUserBeInTest(bool isNewUser) => config is not null
        && config.targetedUserTypes.HasFlag(isNewUser ? UserTypes.New : UserTypes.Existing)
        && config.targetedUserPlatforms.HasFlag(KDRUtil.GetCompiledPlatform() == StorePlatform.Android ? UserPlatforms.Android : UserPlatforms.iOS)
        && config.targetedUserDevices.HasFlag(KDRUtil.IsDeviceTablet() ? UserDevices.Tablet : UserDevices.Phone)
        && (config.targetedUserAdditionalCheck?.Invoke() ?? true);

    /// <summary>
    /// Before placement the answer is worked out from the fresh-install flag; without a game
    /// manager the player counts as an existing one.
    /// </summary>
    public bool IsUserEligibleForTest() => IsUserInTest || ShouldUserBeInTest(KDRGameManagerBase.instance is { isFreshInstall: true });

    public Bucket? PickRandomBucketForUser()
    {
        if (config is null) return null;
        // A point on the line of all weights laid end to end. With weights 1 and 3 and a draw of
        // 0.5 it is 2: past the first bucket, 1 is left, which is below 3, so the second is taken.
        double rest = config.buckets.Sum(bucket => (double)bucket.weight) * Stage.Current.Random.NextDouble();
        foreach (Bucket bucket in config.buckets)
        {
            if (rest < bucket.weight) return bucket;
            rest -= bucket.weight;
        }
        // Reached when no weight exceeds the rest, as when all weights are zero.
        return config.buckets[0];
    }

    private static Config? Check(Config? config)
    {
        List<string> faults = [];
        if (config is null) faults.Add("null config");
        if (config is { testName: null or "" }) faults.Add("invalid test name");
        if (config is { buckets: null or { Count: < 2 } }) faults.Add("invalid number of buckets");
        if (config is { targetedUserTypes: 0 } or { targetedUserPlatforms: 0 } or { targetedUserDevices: 0 }) faults.Add("invalid targeted users");
        foreach (string fault in faults) KDRLogger.LogError($"KDRABTest() initialized with {fault}");
        return faults.Count == 0 ? config : null;
    }

    /// <param name="weight">Relative to the others.</param>
    public sealed record Bucket(int id, float weight, string name);

    /// <summary>
    /// User types and platforms start at 0, which Check refuses, so they must be set; devices may
    /// be left alone.
    /// </summary>
    public sealed class Config
    {
        public string testName = "";
        public List<Bucket> buckets = [];
        public UserTypes targetedUserTypes;
        public UserPlatforms targetedUserPlatforms;
        public UserDevices targetedUserDevices = UserDevices.All;
        public Func<bool>? targetedUserAdditionalCheck;
        public Action<Bucket>? onUserBucketAssignedDelegate;

        /// <summary>Only when the player had another bucket.</summary>
        public Action<Bucket?>? onTestCollapsedDelegate;
    }
}
