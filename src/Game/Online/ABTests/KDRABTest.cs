/*
 * Keeps one player's state in one test: whether he was placed, his own bucket, and the bucket the
 * test collapses to. LoadMyData must run before Init, which either places a new player or carries
 * out a collapse that was noted earlier. GetBucket then prefers the collapsed bucket to the
 * player's own. SaveMyData keeps the state between runs under keys that start with the test's
 * name.
 */
namespace Game.Online;

/// <summary>Decides once whether the player takes part and in which bucket. When the makers have made up their minds, the test
/// collapses to one bucket. A test whose configuration is faulty does nothing.</summary>
public sealed partial class KDRABTest : KDRISaveable
{
    /// <summary>
    /// Null when Check found a fault; Init then returns at once and the bucket lookups find
    /// nothing.
    /// </summary>
    private readonly Config? config;
    private bool initialized, dataLoaded, collapseForFutureUsersOnly;
    private Bucket? userBucket, collapsedBucket;
    private CollapseSource collapseSource;

    private KDRABTest(Config? config) => this.config = Check(config);

    public bool IsValid => config is not null;

    public string testName => config?.testName ?? "";

    public bool HasInitialTestPlacementHappened { get; private set; }

    public bool IsUserInTest { get; private set; }

    public bool IsCollapsed { get; private set; }

    public static KDRABTest CreateNew(Config? config) => new(config);

    /// <summary>The one that applies to the player.</summary>
    public Bucket? GetBucket() => GetCollapsedBucket() ?? GetUserBucket();

    /// <summary>
    /// A collapse that is noted but not yet carried out has its bucket set while IsCollapsed is
    /// still false, so it doesn't show here.
    /// </summary>
    public Bucket? GetCollapsedBucket() => IsCollapsed ? collapsedBucket : null;

    public Bucket? GetUserBucket() => IsUserInTest ? userBucket : null;

    public string GetBucketName()
    {
        string name = GetBucket()?.name ?? "";
        if (name.Length == 0) KDRLogger.LogError("AB Test Bucket is null or has an empty name string");
        return name;
    }

    public Bucket? GetBucketWithID(int id) => config?.buckets.Find(bucket => bucket.id == id);

    public Bucket? GetBucketWithName(string name) => config?.buckets.Find(bucket => bucket.name == name);

    /// <summary>
    /// Loading overwrites this, so it has to come after LoadMyData. When it comes before Init,
    /// Place keeps the bucket and neither draws one nor calls the delegate. An unknown id clears
    /// the bucket.
    /// </summary>
    public void SetUserBucket(int id) => userBucket = GetBucketWithID(id);

    /// <summary>Once in each run, after loading.</summary>
    public void Init(bool isNewUser, Bucket? forcedBucket = null)
    {
        if (config is null || initialized) return;
        if (!dataLoaded)
        {
            KDRLogger.LogError("KDRABTest().Init() called without LoadMyData() being called");
            return;
        }
        // Placement happens once in the player's life, as the flag is saved. In later runs a
        // collapse noted before is carried out here, unless it is meant for future users only.
        if (!HasInitialTestPlacementHappened) Place(isNewUser, forcedBucket);
        else if (IsUserInTest && collapsedBucket is not null && !collapseForFutureUsersOnly) Collapse();
        initialized = true;
    }

    /// <param name="collapseImmediately">For everybody, now; otherwise for those in the test, when it is next initialised.</param>
    public void CollapseToBucket(int bucketId, bool futureUsersOnly, bool collapseImmediately, CollapseSource source)
    {
        (collapsedBucket, collapseSource, collapseForFutureUsersOnly) = (GetBucketWithID(bucketId), source, futureUsersOnly);
        if (collapseImmediately) Collapse();
    }

    /// <summary>A link never overrules the parameters.</summary>
    public void LaunchURLCollapse(int bucketId, bool futureUsersOnly, bool collapseImmediately)
    {
        // Before Init an immediate collapse is only noted, because Init has yet to place the
        // player and applies the noted bucket itself.
        if (!IsCollapsed || collapseSource != CollapseSource.AdParams)
            CollapseToBucket(bucketId, futureUsersOnly, collapseImmediately && initialized, CollapseSource.LaunchURL);
    }

    /// <summary>
    /// A renamed test finds none of its saved values and starts afresh.
    /// </summary>
    public string GetUniqueKey(string key) => $"{testName}.{key}";

    public void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetBool(GetUniqueKey("InitialTestPlacement"), HasInitialTestPlacementHappened);
        writer.SetBool(GetUniqueKey("IsUserInTest"), IsUserInTest);
        // The player's bucket is written only when there is one, and the key's absence tells the
        // loader so; an id of 0 is a real bucket and can't serve as the sign.
        if (GetUserBucket() is { } own) writer.SetInt(GetUniqueKey("UserBucketID"), own.id);
        writer.SetBool(GetUniqueKey("IsCollapsed"), IsCollapsed);
        writer.SetInt(GetUniqueKey("CollapseSource"), (int)collapseSource);
        if (collapsedBucket is null) return;
        writer.SetInt(GetUniqueKey("CollapsedBucket"), collapsedBucket.id);
        writer.SetBool(GetUniqueKey("CollapseForFutureUsersOnly"), collapseForFutureUsersOnly);
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        HasInitialTestPlacementHappened = reader.GetBool(GetUniqueKey("InitialTestPlacement"), false);
        IsUserInTest = reader.GetBool(GetUniqueKey("IsUserInTest"), false);
        // An id that the configuration no longer holds gives null, as does a missing key.
        userBucket = ReadBucket(GetUniqueKey("UserBucketID"));
        IsCollapsed = reader.GetBool(GetUniqueKey("IsCollapsed"), false);
        collapseSource = (CollapseSource)reader.GetInt(GetUniqueKey("CollapseSource"), 0);
        collapsedBucket = ReadBucket(GetUniqueKey("CollapsedBucket"));
        collapseForFutureUsersOnly = reader.GetBool(GetUniqueKey("CollapseForFutureUsersOnly"), false);
        dataLoaded = true;

        Bucket? ReadBucket(string key) => reader.HasKey(key) ? GetBucketWithID(reader.GetInt(key, 0)) : null;
    }

    private void Place(bool isNewUser, Bucket? forcedBucket)
    {
        IsUserInTest = ShouldUserBeInTest(isNewUser);
        HasInitialTestPlacementHappened = true;
        if (!IsUserInTest) return;
        // A player placed after the collapse was decided goes straight to the collapsed bucket,
        // whether or not it is for future users only. He gets no bucket of his own, and neither
        // delegate is called.
        if (collapsedBucket is not null) IsCollapsed = true;
        else if (userBucket is null && (userBucket = forcedBucket ?? PickRandomBucketForUser()) is not null)
            config?.onUserBucketAssignedDelegate?.Invoke(userBucket);
    }

    private void Collapse()
    {
        if (IsCollapsed) return;
        IsCollapsed = true;
        // For a player in bucket 1, a collapse to 1 changes nothing and stays silent, while one to
        // 0 is reported. A player without a bucket counts as having a different one. IsCollapsed
        // is set first, so GetBucket already gives the new bucket inside the delegate.
        if (collapsedBucket != userBucket) config?.onTestCollapsedDelegate?.Invoke(collapsedBucket);
    }
}
