namespace Game.Weekly;

/// <summary>Times are seconds.</summary>
public sealed class KDRCommunityEventServerConfiguration
{
    public KDRPlatformStrings baseURL { get; init; } = new("CommunityBaseUrl");
    public KDRPlatformStrings requestUrl { get; init; } = new("CommunityPath");
    public KDRPlatformStrings salt { get; init; } = new("CommunitySalt");

    /// <summary>This game's number on the server.</summary>
    public int gameId { get; init; } = 1;

    public int timeOutSeconds { get; init; } = 5;
    public int requestFailureRetrySeconds { get; init; } = 300;
    public int minimumRequestCycleSeconds { get; init; } = 3600;
}

/// <summary>What the server has last said of an event.</summary>
public sealed class KDRCommunityEventServerData : KDRISaveable
{
    private const string EVENT_SERVER_LAST_RECORDED = "ServerLastRecorded", EVENT_SERVER_LAST_SEEN = "ServerLastSeen";
    private const string EVENT_SERVER_LAST_REQUEST_TIME = "ServerLastRequestTime";

    private DateTime lastRequestTime;

    /// <summary>The community's total.</summary>
    public int cachedCommunityProgress { get; set; }

    /// <summary>The total that the player has last seen.</summary>
    public int lastViewedCommunityProgress { get; private set; }

    public void DidViewLatestCommunityValue() => lastViewedCommunityProgress = cachedCommunityProgress;

    public void DidMakeServerRequest() => lastRequestTime = KDRDateTime.Now;

    public double GetSecondsSinceLastRequest() => (KDRDateTime.Now - lastRequestTime).TotalSeconds;

    public void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetInt(EVENT_SERVER_LAST_RECORDED, cachedCommunityProgress);
        writer.SetInt(EVENT_SERVER_LAST_SEEN, lastViewedCommunityProgress);
        writer.SetDateTime(EVENT_SERVER_LAST_REQUEST_TIME, lastRequestTime);
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        cachedCommunityProgress = reader.GetInt(EVENT_SERVER_LAST_RECORDED, 0);
        lastViewedCommunityProgress = reader.GetInt(EVENT_SERVER_LAST_SEEN, 0);
        lastRequestTime = reader.GetDateTime(EVENT_SERVER_LAST_REQUEST_TIME, default);
    }
}
