using System.Globalization;

namespace Game.Online;

public interface KDRITimeProvider
{
    DateTime currentTime { get; }
}

/// <summary>The clock that the player can't set: the server's last answer, and the time that has passed since. Without a time
/// service the computer's own clock answers.</summary>
public class KDRServerTimeManager : KDRSingletonManagerBehaviour<KDRServerTimeManager>, KDRITimeProvider
{
    private const string OpeningTag = "<string>", ClosingTag = "</string>";
    private const long LatestSecond = 200_000_000_000; // leaves every date rule room below the year 9999

    private readonly KDRPlatformStrings baseURL = new("TimeBaseUrl"), getTimeURL = new("TimePath");
    private DateTime serverTime;
    private double lastServerRequestTime;
    private bool isLocal;

    public delegate void TimeRequestCompleted(DateTime time, bool requestSucceeded);

    /// <summary>The computer's time where the game has no server clock.</summary>
    public static DateTime Now => instance?.currentTime ?? KDRDateTime.Now;

    public bool lastRequestSucceeded { get; private set; }

    public bool hasEverReceivedServerTime => serverTime != default;

    public virtual DateTime currentTime => hasEverReceivedServerTime && !isLocal
        ? serverTime.ToUniversalTime().AddSeconds(Stage.Time.RealSeconds - lastServerRequestTime).ToLocalTime()
        : KDRDateTime.Now;

    /// <summary>After a failure the callback gets the last good answer, or the zero date.</summary>
    public void FetchLatestTime(TimeRequestCompleted? callback = null) => GetCurrentTimeAsynch(response =>
    {
        HandleTimeRequestRESTResponse(response);
        callback?.Invoke(serverTime, lastRequestSucceeded);
    });

    public void FetchLatestTimeIfNeeded()
    {
        if (!lastRequestSucceeded) FetchLatestTime();
    }

    /// <summary>At once while the clock is good, otherwise after a request.</summary>
    public void PerformTimeDependentAction(TimeRequestCompleted action)
    {
        if (lastRequestSucceeded) action(currentTime, true);
        else FetchLatestTime((_, succeeded) => action(succeeded ? currentTime : default, succeeded));
    }

    public KDRRESTRequest? GetCurrentTimeAsynch(KDRNetworkingManager.RESTResponseHandler handler) => KDRNetworkingManager.ExecuteAsyncRESTRequest(
        KDRRESTMethod.GET, isLocal ? LocalServices.Current.Add("time", AnswerLocally) : baseURL.platformValue, getTimeURL.platformValue, handler);

    public void HandleTimeRequestRESTResponse(KDRRESTResponse response)
    {
        long? seconds = response.responseStatus == KDRResponseStatus.Completed ? ReadSeconds(response.content) : null;
        lastRequestSucceeded = seconds is not null;
        if (seconds is not null) (serverTime, lastServerRequestTime) = (KDRUtil.DateFromUnixTimestamp(seconds.Value), Stage.Time.RealSeconds);
    }

    protected override void Created()
    {
        base.Created();
        isLocal = !baseURL.IsSet;
        if (isLocal) (serverTime, lastRequestSucceeded) = (KDRDateTime.Now, true); // a first request would slow the start
        Stage.FocusChanged += OnFocusChanged;
        FetchLatestTimeIfNeeded();
    }

    protected override void Destroying() => Stage.FocusChanged -= OnFocusChanged;

    // the computer may have slept, and that time isn't counted
    private void OnFocusChanged(bool hasFocus)
    {
        if (hasFocus) FetchLatestTime();
    }

    private static Task<string?> AnswerLocally(WebCall call) => Task.FromResult<string?>(OpeningTag + KDRDateTime.UtcNow.SecondsSinceEpoch() + ClosingTag);

    private static long? ReadSeconds(string content)
    {
        int opening = content.IndexOf(OpeningTag, StringComparison.Ordinal), closing = content.IndexOf(ClosingTag, StringComparison.Ordinal);
        if (opening < 0 || closing < opening) return null;
        ReadOnlySpan<char> number = content.AsSpan()[(opening + OpeningTag.Length)..closing];
        return long.TryParse(number, NumberStyles.Integer, CultureInfo.InvariantCulture, out long seconds) && seconds is >= 0 and <= LatestSecond ? seconds : null;
    }
}
