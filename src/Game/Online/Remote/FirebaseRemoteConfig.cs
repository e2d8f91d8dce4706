using Values = System.Collections.Generic.IReadOnlyDictionary<string, string>;

namespace Game.Online;

/// <summary>Starts the client of the remote configuration, has its values fetched and activated, and tells when they are there.</summary>
public partial class FirebaseRemoteConfig(ulong fetchTimeoutInMs = 30_000, ulong minimumFetchIntervalInMs = 43_200_000)
{
    public const string FIREBASE_INSTALLATION_USER_ID_KEY = "GFBInstallationID";
    public const string GENERIC_ABTEST_BUCKET_KEY = "abtest_bucket", GENERIC_ABTESTX_BUCKET_KEY = "abtest{0}_bucket";
    public const string FIREBASE_REMOTE_CONFIG_KILLSWITCH_KEY = "firebaseRemoteConfig";
    public const string FIREBASE_REMOTE_CONFIG_USE_LOCAL_DEFAULTS_KEY = "firebaseRemoteConfigUseLocalDefaults";

    private IRemoteConfigClient? remoteConfigInstance;
    private Action<Values>? onInitialized, onValuesActivated;

    public bool isInitialized { get; private set; }

    public bool remoteConfigInstanceAvailable => remoteConfigInstance is not null;

    /// <summary>Every read answers its caller's default.</summary>
    public bool useLocalDefaults { get; set; }

    public string? firebaseInstallationId { get; private set; }

    public string? firebaseAuthToken { get; private set; }

    /// <summary>The values that were active last; they answer while there is no client.</summary>
    protected Values fallbackCache { get; set; } = new Dictionary<string, string>();

    protected Values AllValues => remoteConfigInstance?.AllValues ?? fallbackCache;

    public void Initialize(IAppServices? app, bool enabled, bool useLocalDefaults)
    {
        this.useLocalDefaults = useLocalDefaults;
        if (enabled && app is not null) remoteConfigInstance = app.RemoteConfig;
        if (app is null) OnFirebaseRemoteConfigInitFailed("[Firebase] Firebase app is not yet initialized.");
        else if (remoteConfigInstance is null) OnFirebaseRemoteConfigInitFailed("[Firebase] Failed to obtain Firebase Remote Config instance.");
        else remoteConfigInstance.Configure(
            TimeSpan.FromMilliseconds(fetchTimeoutInMs), TimeSpan.FromMilliseconds(minimumFetchIntervalInMs), OnConfigured);
    }

    /// <summary>The listener hears when the first values of this run are there; at once, too, if the client has started.</summary>
    public void SetOnRemoteConfigManagerInitialized(Action<Values> listener)
    {
        onInitialized += listener;
        if (isInitialized) listener(AllValues);
    }

    public void SetOnRemoteConfigManagerValuesActivated(Action<Values> listener)
    {
        onValuesActivated += listener;
        if (isInitialized) listener(AllValues);
    }

    public void FetchAndActivateValues(Action? onComplete, Action? onFail) =>
        Fetch(immediately: false, () => ActivateValues(onComplete, onFail), onFail);

    public void FetchAndActivateValuesImmediately(Action? onComplete, Action? onFail) =>
        Fetch(immediately: true, () => ActivateValues(onComplete, null), onFail);

    public void ActivateValues(Action? onComplete, Action? onFail)
    {
        if (!isInitialized) onFail?.Invoke();
        else remoteConfigInstance?.Activate(error =>
        {
            if (error is null) OnFirebaseRemoteConfigValuesActivated(AllValues);
            (error is null ? onComplete : onFail)?.Invoke();
        });
    }

    /// <summary>Nobody is called when the id is known already.</summary>
    public void GetFirebaseInstallationId(Action<string> onComplete, Action? onFail)
    {
        if (firebaseInstallationId is not null) return;
        if (remoteConfigInstance is null) onFail?.Invoke();
        else remoteConfigInstance.GetInstallationId((id, error) =>
        {
            if (error is null)
            {
                onComplete(id);
                return;
            }
            onFail?.Invoke();
            OnFirebaseRemoteConfigInitFailed($"[Firebase] Could not obtain firebase installation id: {error}");
        });
    }

    /// <summary>Nobody is called when the token is known already.</summary>
    public void GetAuthToken(Action<string> onComplete, Action? onFail)
    {
        if (firebaseAuthToken is not null) return;
        if (remoteConfigInstance is null) onFail?.Invoke();
        else remoteConfigInstance.GetAuthToken((token, error) =>
        {
            if (error is null) onComplete(token);
            else onFail?.Invoke();
        });
    }

    protected virtual void OnFirebaseRemoteConfigInitFailed(string reason) { }

    protected virtual void OnFirebaseRemoteConfigValuesActivated(Values values) => onValuesActivated?.Invoke(values);

    private void OnConfigured(Exception? error)
    {
        if (error is null) GetFirebaseInstallationId(OnInstallationId, null);
        else OnFirebaseRemoteConfigInitFailed($"[Firebase] Could not configure remote configuration settings: {error}");
    }

    // without a new fetch, what an earlier run has fetched still becomes active
    private void OnInstallationId(string id)
    {
        (firebaseInstallationId, isInitialized) = (id, true);
        FetchAndActivateValues(Announce, onFail: () => ActivateValues(Announce, Announce));
        GetAuthToken(token => firebaseAuthToken = token, null);
    }

    private void Announce() => onInitialized?.Invoke(AllValues);

    // whether the service can be reached is the client's to say: ours needs no network
    private void Fetch(bool immediately, Action onFetched, Action? onFail)
    {
        if (!isInitialized) onFail?.Invoke();
        else remoteConfigInstance?.Fetch(immediately, error => (error is null ? onFetched : onFail)?.Invoke());
    }
}
