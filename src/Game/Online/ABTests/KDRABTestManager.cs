/*
 * Builds the tests from the setting "ABTests" on the first LoadMyData, lets them read their saved
 * state, and places the player in InitializeTests. Collapses come in two ways: from advertising
 * parameters, for which DoFirstUpdate registers HandleAdParams, and from links through
 * HandleLaunchUrl. A link that arrives before loading waits in pendingLinkCollapse until
 * InitializeTests. The tests' delegates lead back here to log the analytics events.
 */
namespace Game.Online;

/// <summary>Owns the tests that the settings describe, and collapses them when a parameter or a link says so.</summary>
public class KDRABTestManager : KDRSingletonManagerBehaviour<KDRABTestManager>, IPlayerDataSource
{
    private const int RemoteBucketCount = 5;

    /// <summary>
    /// Keeps the order of the settings, which is also the order of the bucket names in the
    /// analytics column.
    /// </summary>
    private readonly OrderedDictionary<string, KDRABTest> activeABTests = [];
    private KDRABTestConfigAsset[] configAssets = [];
    private bool hasLoadedData;
    /// <summary>
    /// Holds one link; a later one that also comes before loading replaces it.
    /// </summary>
    private (string Test, string Bucket)? pendingLinkCollapse;

    public KDRABTest? this[string testName] => GetTestByName(testName);

    /// <summary>
    /// A test whose name matches no asset is left out, so one that a subclass adds through
    /// CreateABTest isn't collapsed by parameter or link.
    /// </summary>
    private IEnumerable<(KDRABTest Test, KDRABTestConfigAsset Asset)> ConfiguredTests =>
        from test in activeABTests.Values let asset = GetConfigAssetForTest(test.testName) where asset is not null select (test, asset);

    public KDRABTest? GetTestByName(string testName) => activeABTests.GetValueOrDefault(testName);

    public KDRABTest[] GetActiveABTests() => [.. activeABTests.Values];

    public KDRABTestConfigAsset? GetConfigAssetForTest(string testName) => configAssets.FirstOrDefault(asset => asset.testName == testName);

    public void SetUserBucketForTest(string testName, int bucketId) => GetTestByName(testName)?.SetUserBucket(bucketId);

    public virtual string GetBucketNameForAnalytics(KDRABTest test, KDRABTest.Bucket bucket) =>
        GetConfigAssetForTest(test.testName)?.FindBucket(bucket.id)?.nameForAnalytics ?? "";

    public virtual void InitializeTests(bool isNewUser)
    {
        // This must precede Init: the link's collapse is then already noted when the player is
        // placed, and takes effect in the same run.
        if (pendingLinkCollapse is var (test, bucket)) HandleLaunchUrl(test, bucket);
        foreach (KDRABTest one in activeABTests.Values) one.Init(isNewUser);
    }

    /// <param name="testName">The name of the test's parameter, or of the event of its collapse.</param>
    public virtual void HandleLaunchUrl(string testName, string bucketName)
    {
        if (!hasLoadedData) pendingLinkCollapse = (testName, bucketName);
        foreach ((KDRABTest test, KDRABTestConfigAsset asset) in ConfiguredTests)
        {
            if (!IsNamed(testName, asset.testCollapsedAnalyticEvent, asset.adParamToCollapse)) continue;
            // The first test of that name for which the player isn't eligible, or which links may
            // not collapse, ends the search; one that merely lacks a fitting rule lets the next be
            // tried.
            if (!test.IsUserEligibleForTest() || !asset.shouldCollapseViaLaunchUrl) return;
            // The link names a bucket, not a parameter value, so the rule is found through the
            // bucket it leads to. With the default asset "b bucket" finds the second rule and thus
            // bucket 1, as case doesn't count. A bucket to which no rule leads can't be reached.
            KDRABTestConfigAsset.CollapseConfig? rule = asset.testCollapseConfig.FirstOrDefault(
                one => asset.FindBucket(one.bucketToCollapseTo) is { } bucket && IsNamed(bucketName, bucket.nameForAnalytics, bucket.name));
            if (rule is null) continue;
            // The rule's own futureUsersOnly isn't used: a link is for the player who opened it.
            test.LaunchURLCollapse(rule.bucketToCollapseTo, futureUsersOnly: false, rule.collapseImmediately);
            return;
        }
    }

    public virtual void PopulatePlayerData(Dictionary<string, object?> columns)
    {
        string[] names = [.. from test in activeABTests.Values let bucket = test.GetBucket() where bucket is not null select GetBucketNameForAnalytics(test, bucket)];
        if (names.Length > 0) columns[FirebaseRemoteConfig.GENERIC_ABTEST_BUCKET_KEY] = string.Join(',', names);
        for (int i = 1; i <= RemoteBucketCount; i++)
        {
            // The first key has no number, the others end in 2 to 5 where the format puts them.
            // TryAdd leaves a column alone that is already filled.
            string key = string.Format(FirebaseRemoteConfig.GENERIC_ABTESTX_BUCKET_KEY, i == 1 ? "" : i);
            if (KDRFirebaseRemoteConfig.Current.GetRemoteConfigValueString(key, null) is { Length: > 0 } bucket) columns.TryAdd(key, bucket);
        }
    }

    public override void DoFirstUpdate() => KDRAdManager.RegisterOnAdParamsReadyCB(HandleAdParams);

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        foreach (KDRABTest test in activeABTests.Values) test.SaveMyData(writer);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        // Later loads read into the same tests, so references to them stay good.
        if (!hasLoadedData) CreateABTests();
        foreach (KDRABTest test in activeABTests.Values) test.LoadMyData(reader);
        hasLoadedData = true;
    }

    protected virtual void CreateABTests()
    {
        configAssets = SettingsFile.Current.GetList<KDRABTestConfigAsset>("ABTests") ?? [];
        // One null entry discards the whole list, since the code below and the collapse handlers
        // use each bucket and rule without a check.
        if (configAssets.Any(asset => asset.buckets.Contains(null) || asset.testCollapseConfig.Contains(null)))
        {
            SettingsFile.Current.ReportWrongKind("ABTests", "a list of the documented form");
            configAssets = [];
        }
        // The asset has no choice of devices, so the configuration keeps its default of all. Each
        // delegate holds its own asset, and so logs with that test's services and event names.
        foreach (KDRABTestConfigAsset asset in configAssets)
            CreateABTest(new()
            {
                testName = asset.testName,
                targetedUserTypes = asset.targetedUserTypes,
                targetedUserPlatforms = asset.targetedUserPlatforms,
                buckets = [.. asset.buckets.Select(bucket => new KDRABTest.Bucket(bucket.id, bucket.weight, bucket.name))],
                onUserBucketAssignedDelegate = _ => HandleUserBucketSelected(asset),
                onTestCollapsedDelegate = _ => HandleAbTestCollapsed(asset),
            });
    }

    protected virtual void CreateABTest(KDRABTest.Config config)
    {
        // The first test of a name stays and the second is dropped. One with a faulty
        // configuration isn't kept either; its faults are logged while it is created.
        if (activeABTests.ContainsKey(config.testName)) KDRLogger.LogError("Trying to override existing A/B test: " + config.testName);
        else if (KDRABTest.CreateNew(config) is { IsValid: true } test) activeABTests[config.testName] = test;
    }

    protected virtual void HandleAdParams()
    {
        foreach ((KDRABTest test, KDRABTestConfigAsset asset) in ConfiguredTests)
        {
            if (!asset.shouldCollapseViaAdParams || !test.IsUserEligibleForTest()) continue;
            int value = KDRAdManager.GetAdParamInt(asset.adParamToCollapse, 0);
            // With the default rules a value of 2 notes a collapse to bucket 1; as that rule isn't
            // immediate, a test already initialised shows it only after Init in a later run. A
            // value without a rule changes nothing.
            if (value != 0 && asset.testCollapseConfig.FirstOrDefault(one => one.adParamValue == value) is { } rule)
                test.CollapseToBucket(rule.bucketToCollapseTo, rule.futureUsersOnly, rule.collapseImmediately, KDRABTest.CollapseSource.AdParams);
        }
    }

    protected virtual void HandleUserBucketSelected(KDRABTestConfigAsset asset) =>
        KDRAnalyticsManager.LogEvent(asset.selectedAnalyticsServices, asset.bucketSelectedAnalyticEvent);

    protected virtual void HandleAbTestCollapsed(KDRABTestConfigAsset asset) =>
        KDRAnalyticsManager.LogEvent(asset.selectedAnalyticsServices, asset.testCollapsedAnalyticEvent);

    private static bool IsNamed(string wanted, params string[] names) => names.Contains(wanted, StringComparer.OrdinalIgnoreCase);
}

public sealed class SpiderABTestManager : KDRABTestManager
{
    public static SpiderABTestManager? gameInstance => instance as SpiderABTestManager;

    /// <summary>
    /// The bucket is checked too, because a saved id may no longer be in the configuration, which
    /// leaves the player in the test with no bucket.
    /// </summary>
    public bool IsUserInTest(string testName) => GetTestByName(testName) is { IsUserInTest: true } test && test.GetBucket() is not null;
}
