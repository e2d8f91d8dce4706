namespace Game.Online;

/// <summary>A test as the makers write it into the setting "ABTests".</summary>
public sealed record KDRABTestConfigAsset
{
    public string testName { get; init; } = "New AB Test";
    public KDRABTest.UserTypes targetedUserTypes { get; init; } = KDRABTest.UserTypes.All;
    public KDRABTest.UserPlatforms targetedUserPlatforms { get; init; } = KDRABTest.UserPlatforms.All;
    public Bucket[] buckets { get; init; } = [new(0, 0.5f, "A Bucket"), new(1, 0.5f, "B Bucket")];

    public bool shouldCollapseViaAdParams { get; init; } = true;
    public bool shouldCollapseViaLaunchUrl { get; init; } = true;
    public string adParamToCollapse { get; init; } = "ABTestState";
    public CollapseConfig[] testCollapseConfig { get; init; } = [new(1, 0), new(2, 1)];

    public AnalyticsServices selectedAnalyticsServices { get; init; } = AnalyticsServices.TreasureData;
    public string bucketSelectedAnalyticEvent { get; init; } = "ab_TestName";
    public string testCollapsedAnalyticEvent { get; init; } = "ab_TestNameCollapse";

    public Bucket? FindBucket(int id) => buckets.FirstOrDefault(bucket => bucket.id == id);

    public sealed record Bucket(int id, float weight, string name = "", string nameForAnalytics = "");

    /// <summary>To which bucket a value of the parameter collapses the test.</summary>
    public sealed record CollapseConfig(int adParamValue, int bucketToCollapseTo, bool futureUsersOnly = false, bool collapseImmediately = false);
}
