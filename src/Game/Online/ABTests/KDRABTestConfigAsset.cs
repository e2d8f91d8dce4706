/*
 * Carries a test's settings with defaults for what the makers leave out. The manager copies the
 * name, targets and buckets into a KDRABTest.Config, and keeps consulting this record for the
 * collapse rules and the analytics events.
 */
namespace Game.Online;

/// <summary>A test as the makers write it into the setting "ABTests".</summary>
public sealed record KDRABTestConfigAsset
{
    public string testName { get; set; } = "New AB Test";
    public KDRABTest.UserTypes targetedUserTypes { get; set; } = KDRABTest.UserTypes.All;
    public KDRABTest.UserPlatforms targetedUserPlatforms { get; set; } = KDRABTest.UserPlatforms.All;
    public Bucket[] buckets { get; set; } = [new(0, 0.5f, "A Bucket"), new(1, 0.5f, "B Bucket")];

    public bool shouldCollapseViaAdParams { get; set; } = true;
    public bool shouldCollapseViaLaunchUrl { get; set; } = true;
    public string adParamToCollapse { get; set; } = "ABTestState";
    /// <summary>
    /// By default a parameter of 1 collapses the test to bucket 0, and 2 to bucket 1. A rule for 0
    /// is never reached, as the manager takes 0 for no parameter.
    /// </summary>
    public CollapseConfig[] testCollapseConfig { get; set; } = [new(1, 0), new(2, 1)];

    public AnalyticsServices selectedAnalyticsServices { get; set; } = AnalyticsServices.TreasureData;
    public string bucketSelectedAnalyticEvent { get; set; } = "ab_TestName";
    public string testCollapsedAnalyticEvent { get; set; } = "ab_TestNameCollapse";

    /// <summary>
    /// The first match wins when ids repeat; null when there is none.
    /// </summary>
    public Bucket? FindBucket(int id) => buckets.FirstOrDefault(bucket => bucket.id == id);

    public sealed record Bucket(int id, float weight, string name = "", string nameForAnalytics = "");

    /// <summary>To which bucket a value of the parameter collapses the test.</summary>
    public sealed record CollapseConfig(int adParamValue, int bucketToCollapseTo, bool futureUsersOnly = false, bool collapseImmediately = false);
}
