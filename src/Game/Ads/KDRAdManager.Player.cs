/*
 * Passes the player's choices to the mediator and reads back what it knows of him. Gender, age
 * range and version are kept from the first answer that isn't null. The shared id may come late,
 * so GetZQXID starts a fetch that a timer repeats until the id arrives or the tries run out, and
 * then onZQXIDCached is raised either way.
 */
namespace Game.Ads;

// What the mediator is told about the player, and what it knows of him.
public partial class KDRAdManager
{
    private const int ZQXIDTries = 10;
    private const float zqxIDCacheTimerInterval = 1;

    private string? cachedAdviraGender, cachedAdviraAge, cachedAdviraVersion;
    private string cachedZQXID = "";
    private KDRTimerBase? zqxIDCacheTimer;
    private int zqxIDTriesMade;
    private Action? onTrackingPopupCompleteCB;

    /// <summary>With the id that the makers' games share, or with "" when it didn't come.</summary>
    public event Action<string>? onZQXIDCached;

    public bool demoAdsEnabled { get; private set; }

    public void SetCCPAOptOutStatus(bool hasOptedOut)
    {
        // Without a mediator the choice goes nowhere, so InitializeAds calls this again once one
        // may have been made.
        if (adFacade is null || !AnalyticsPlayer.Current.IsUnderCCPA()) return;
        if (hasOptedOut) adFacade.optOutCCPA();
        else adFacade.optInCCPA();
    }

    public void EnableDemographicAds(bool isAllowed)
    {
        // Kept even while advertising is off: StartMediation hands it to the next mediator, and
        // SaveMyData stores it.
        demoAdsEnabled = isAllowed;
        if (isAllowed && AreAdsEnabled()) adFacade?.allowDemographicAds();
    }

    public void SetAdAudioEnabled(bool isEnabled)
    {
        if (AreAdsEnabled(requireFacade: false)) adFacade?.setSound(isEnabled);
    }

    /// <summary>
    /// Before the ad parameters arrive nothing is cached and the answer is "", so a later call asks
    /// again. After that the first answer stays, even an empty one.
    /// </summary>
    public string GetDemographicGender() => (cachedAdviraGender ??= adParamsReceived ? adFacade?.getGender() : null) ?? "";

    public string GetDemographicAgeRange() => (cachedAdviraAge ??= adParamsReceived ? adFacade?.getAgeRange() : null) ?? "";

    public string GetAdviraVersion() => (cachedAdviraVersion ??= adFacade?.getVersion()) ?? "";

    public string GetCachedAdInfo() => adFacade?.getCachedAdInfo() ?? "";

    public string? GetLastAdNets() => adFacade?.getLastAdNets();

    public int GetTrackingAuthorizationStatus() => Advira.TrackingAuthorizationStatus;

    /// <summary>
    /// Taken out before it is added, so a callback registered twice still runs once.
    /// </summary>
    public void RegisterOnTrackingPopupCompleteCB(Action callback) => onTrackingPopupCompleteCB = onTrackingPopupCompleteCB - callback + callback;

    /// <summary>A desktop has no such question, so it ends at once: nobody is left waiting for it.</summary>
    public void ShowTrackingPopup() => OnTrackingPopupComplete(this, EventArgs.Empty);

    /// <summary>Empty while it isn't known, and without advertising.</summary>
    public string GetZQXID()
    {
        // A timer that isn't null means a fetch is under way; callers get "" meanwhile and don't
        // start a second one.
        if (cachedZQXID.Length == 0 && adFacade is not null && zqxIDCacheTimer is null) FetchZQXID();
        return cachedZQXID;
    }

    private void FetchZQXID()
    {
        zqxIDCacheTimer = null;
        cachedZQXID = adFacade?.getZQXGlobalID() ?? "";
        // The first read is followed by at most 10 more, one second apart: the eleventh finds 10 <
        // 10 false and reports "". The count is then reset, so a later GetZQXID can start a new
        // round.
        if (cachedZQXID.Length == 0 && zqxIDTriesMade++ < ZQXIDTries)
        {
            zqxIDCacheTimer = KDRTimerManager.instance!.StartCountdownTimer(zqxIDCacheTimerInterval, _ => FetchZQXID());
            return;
        }
        zqxIDTriesMade = 0;
        onZQXIDCached?.Invoke(cachedZQXID);
    }

    private void WhenZQXIDIsKnown(Action<string> answer)
    {
        // GetZQXID may find the id at once, so cachedZQXID is read after it. With advertising off
        // the answer is given immediately, possibly as "".
        if (GetZQXID().Length == 0 && AreAdsEnabled()) onZQXIDCached += answer;
        else answer(cachedZQXID);
    }

    private void OnTrackingPopupComplete(object? sender, EventArgs data) => KDRThreadManager.ExecuteOnMainThread(() =>
    {
        Action? waiting = onTrackingPopupCompleteCB;
        // Emptied before the call, so a callback that registers again waits for the next
        // completion.
        onTrackingPopupCompleteCB = null;
        waiting?.Invoke();
    });
}
