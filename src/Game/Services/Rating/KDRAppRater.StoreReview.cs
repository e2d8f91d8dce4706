/*
 * Runs the store's review as a coroutine and turns to the game's question when that fails.
 * PreloadGooglePlayReviewIfNeeded can fetch the request ahead of time; ShowStoreReview waits for
 * it, uses it up and launches it.
 */
namespace Game.Services;

// The store's own review, with the game's question to fall back on.
public sealed partial class KDRAppRater
{
    private const string GOOGLE_PLAY_IN_APP_REVIEWS_DISABLE_ADPARAM = "DisableGPReviewSDK";
    private const int ANDROID_GOOGLE_REVIEW_VERSION = 21, SecondsBetweenPreparations = 30;

    private bool isGoogleReviewsEnabledByAdParams = true;
    private Task<ReviewFlow>? googlePlayReviewRequestFlowResult;
    private DateTime googlePlayReviewRequestTime;

    public IStoreReview ReviewClient { get => field ??= new StorePageReview(ShowMessageBox); set; }

    /// <summary>
    /// The parameter disables, so it is inverted; when it is absent the default of false leaves
    /// reviews enabled.
    /// </summary>
    public void OnAdParamsReady() => isGoogleReviewsEnabledByAdParams = !KDRAdManager.GetAdParamBool(GOOGLE_PLAY_IN_APP_REVIEWS_DISABLE_ADPARAM, false);

    public bool IsGoogleReviewsSupported() => isGoogleReviewsEnabledByAdParams && KDRUtil.GetAndroidSDKVersionInt() >= ANDROID_GOOGLE_REVIEW_VERSION;

    public void PreloadGooglePlayReviewIfNeeded()
    {
        // The time starts at the earliest DateTime, so the first request is never too soon. After
        // one at second 0, second 30 is still refused and second 31 is not.
        bool isTooSoon = (KDRDateTime.UtcNow - googlePlayReviewRequestTime).TotalSeconds <= SecondsBetweenPreparations;
        if (!IsGoogleReviewsSupported() || googlePlayReviewRequestFlowResult is not null || isTooSoon) return;
        googlePlayReviewRequestTime = KDRDateTime.UtcNow;
        googlePlayReviewRequestFlowResult = ReviewClient.RequestReviewFlow();
    }

    private IEnumerator<Wait?> ShowStoreReview()
    {
        PreloadGooglePlayReviewIfNeeded();
        // Still missing if reviews are unsupported, or if the last request was used up within the
        // past 30 seconds.
        if (googlePlayReviewRequestFlowResult is not { } request)
        {
            FallBack("Google In-App rater request missing!");
            yield break;
        }
        while (!request.IsCompleted) yield return null;
        // Cleared before the result is examined, so that a failed or used request is not offered
        // again.
        googlePlayReviewRequestFlowResult = null;
        if (request.Result.Error is { } requestError)
        {
            FallBack($"Error requesting Google In-App Rater: {requestError}");
            yield break;
        }
        Task<string?> launch = ReviewClient.LaunchReviewFlow(request.Result);
        while (!launch.IsCompleted) yield return null;
        if (launch.Result is { } launchError) FallBack($"Unable to Launch Google In-App Rater: {launchError}");
    }

    private void FallBack(string reason)
    {
        KDRLogger.LogError($"{reason}. Running fallback.");
        ShowMessageBox();
    }
}
