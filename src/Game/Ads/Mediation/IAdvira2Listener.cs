/*
 * Carries a mediator's answers to the game: the interface is what a client calls, and the records
 * are the arguments in which such answers travel on as events. The records hold plain values that
 * can't be reassigned after creation, which suits answers that pass from one thread to another.
 */
namespace Game.Ads;

/// <summary>What a mediator tells, on a thread of its own.</summary>
public interface IAdvira2Listener
{
    void FireAdDismissed();
    void FireAdRewarded(int errCode);
    void FireFirstInterstitialLoaded();
    void FireAdBannerReady();
    void FireAdParamsReady();
    void FireAdDisplayTimeout();
    /// <summary>
    /// The value comes before the key. Both are strings, so the compiler won't notice a swap.
    /// </summary>
    void FireAdCrashData(string? value, string? key);
    void FireLogAdData(string json);
    void FireLogEvent(string eventName, string json);
    void FireAdClick(string adSource, string adNet, string placement);
    void FireRequestError();
    void FireRequestSuccess();
    void FireOfferwallCredits(int credits, int totalCredits);
    void FireOnZQIDReceived(string zqid);
}

/// <param name="errCode">0 is rewarded, 1 skipped, any other a failure.</param>
public sealed record AdRewardEventArgs(int errCode);

public sealed record AdCrashDataEventArgs(string? value, string? key);

public sealed record OfferwallCreditsEventArgs(int credits, int totalCredits);

public sealed record ZQIDRecievedEventArgs(string zqid);

public sealed record AdDataEventArgs(string json);

public sealed record EventEventArgs(string eventName, string json);

public sealed record AdClickEventArgs(string adSource, string adNet, string placement);
