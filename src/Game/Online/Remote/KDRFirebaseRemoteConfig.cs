/*
 * Keeps a copy of the last activated remote values that outlives the program. Activation replaces
 * fallbackCache, SaveMyData writes it as one JSON text and LoadMyData brings it back at a later
 * start. The other overrides report a failed start and values that can't be read.
 */
using System.Text.Json.Nodes;

namespace Game.Online;

/// <summary>The game's remote values. The last ones are saved, for a start at which the service isn't there.</summary>
public sealed class KDRFirebaseRemoteConfig : FirebaseRemoteConfig, KDRISaveable
{
    private const string FIREBASE_REMOTE_CONFIG_INIT_FAIL_EVENT_NAME = "FirebaseRemoteConfigInitFail";
    private const string FIREBASE_REMOTE_CONFIG_INIT_FAIL_ERROR_KEY = "FirebaseRemoteConfigError";
    private const string FIREBASE_REMOTE_CONFIG_FALLBACK_CACHE_KEY = "FirebaseRemoteConfigFallbackCache";

    /// <summary>
    /// Keys already logged as unreadable. They aren't saved, so a new run logs them again.
    /// </summary>
    private readonly HashSet<string> unreadableKeys = [];

    public static KDRFirebaseRemoteConfig Current => Stage.Current.Shared<KDRFirebaseRemoteConfig>();

    /// <summary>All values in one line, for the support.</summary>
    public string GetFirebaseRemoteConfigInfo() => string.Concat(AllValues.Select(pair => $"({pair.Key}={pair.Value})"));

    public void SaveMyData(KDRIStorageWriter writer)
    {
        var cache = new JsonObject();
        foreach ((string key, string value) in fallbackCache) cache[key] = value;
        writer.SetString(FIREBASE_REMOTE_CONFIG_FALLBACK_CACHE_KEY, cache.ToJsonString());
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        string? text = reader.GetString(FIREBASE_REMOTE_CONFIG_FALLBACK_CACHE_KEY, "");
        // An absent, empty or unreadable text leaves the present cache as it is. Distinct is
        // needed because ToDictionary throws on a key that comes twice; a null value becomes an
        // empty text.
        if (text is not (null or "" or "{}") && KDRUtil.DeserializeJSonStringToDictionary(text) is { } cache)
            fallbackCache = cache.GetKeys().Distinct().ToDictionary(key => key, key => cache.TryGetString(key) ?? "");
    }

    protected override void OnFirebaseRemoteConfigInitFailed(string reason)
    {
        KDRLogger.LogError(reason);
        KDRAnalyticsManager.LogEvent(
            AnalyticsServices.TreasureData, FIREBASE_REMOTE_CONFIG_INIT_FAIL_EVENT_NAME, (FIREBASE_REMOTE_CONFIG_INIT_FAIL_ERROR_KEY, reason));
    }

    protected override void OnGetValueExceptionsCaught(string key, Exception error)
    {
        if (unreadableKeys.Add(key))
            KDRLogger.LogError($"[Firebase] Remote Config Exception Caught when trying to get key: {key} {error.Message}");
    }

    protected override void OnFirebaseRemoteConfigValuesActivated(IReadOnlyDictionary<string, string> values)
    {
        base.OnFirebaseRemoteConfigValuesActivated(values);
        // The whole set is replaced, not merged, so a key that the service has dropped leaves the
        // cache too. It reaches the storage with the next SaveMyData.
        fallbackCache = values;
    }
}
