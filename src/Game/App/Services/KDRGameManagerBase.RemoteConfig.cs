/*
 * Carries two switches for the remote configuration, on or off and local defaults only, from one
 * run to the next. LoadRemoteConfig has to come before SetupFirebaseRemoteConfig, which starts
 * Firebase with the loaded values. The ad parameters then change the properties, and
 * SaveRemoteConfig stores them for the next start.
 */
using static Game.Online.FirebaseRemoteConfig;

namespace Game.App;

// The makers can switch the remote configuration off. That is heard with the parameters, and holds from the next start.
public abstract partial class KDRGameManagerBase
{
    public KDRFirebaseRemoteConfig firebaseRemoteConfig => KDRFirebaseRemoteConfig.Current;

    public bool firebaseRemoteConfigEnabled { get; private set; } = true;

    public bool firebaseRemoteConfigUseLocalDefaults { get; private set; }

    /// <summary>
    /// The switches are copied first and the copies handed to Firebase, since the parameters may
    /// arrive before Firebase is ready and must not change the present run.
    /// </summary>
    private void SetupFirebaseRemoteConfig()
    {
        (bool isEnabled, bool useLocalDefaults) = (firebaseRemoteConfigEnabled, firebaseRemoteConfig.useLocalDefaults);
        KDRAdManager.RegisterOnAdParamsReadyCB(ReadRemoteConfigSwitches);
        KDRFirebaseHandler.Initialize();
        KDRFirebaseHandler.WhenInitialized(() => firebaseRemoteConfig.Initialize(KDRFirebaseHandler.firebaseApp, isEnabled, useLocalDefaults));
    }

    private void ReadRemoteConfigSwitches()
    {
        // The present value serves as the default, so a parameter that isn't there leaves its
        // switch alone.
        firebaseRemoteConfigEnabled = KDRAdManager.GetAdParamBool(FIREBASE_REMOTE_CONFIG_KILLSWITCH_KEY, firebaseRemoteConfigEnabled);
        firebaseRemoteConfigUseLocalDefaults = KDRAdManager.GetAdParamBool(FIREBASE_REMOTE_CONFIG_USE_LOCAL_DEFAULTS_KEY, firebaseRemoteConfigUseLocalDefaults);
    }

    private void SaveRemoteConfig(KDRIStorageWriter writer)
    {
        writer.SetBool(FIREBASE_REMOTE_CONFIG_KILLSWITCH_KEY, firebaseRemoteConfigEnabled);
        writer.SetBool(FIREBASE_REMOTE_CONFIG_USE_LOCAL_DEFAULTS_KEY, firebaseRemoteConfigUseLocalDefaults);
        firebaseRemoteConfig.SaveMyData(writer);
    }

    private void LoadRemoteConfig(KDRIStorageReader reader)
    {
        firebaseRemoteConfigEnabled = reader.GetBool(FIREBASE_REMOTE_CONFIG_KILLSWITCH_KEY, firebaseRemoteConfigEnabled);
        // Switched off means local defaults, whatever the second stored switch says. With false
        // stored for both, this gives true, and the saved configuration below isn't loaded.
        firebaseRemoteConfigUseLocalDefaults =
            !firebaseRemoteConfigEnabled || reader.GetBool(FIREBASE_REMOTE_CONFIG_USE_LOCAL_DEFAULTS_KEY, firebaseRemoteConfigUseLocalDefaults);
        firebaseRemoteConfig.useLocalDefaults = firebaseRemoteConfigUseLocalDefaults;
        if (!firebaseRemoteConfigUseLocalDefaults) firebaseRemoteConfig.LoadMyData(reader);
    }
}
