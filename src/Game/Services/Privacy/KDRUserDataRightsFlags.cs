namespace Game.Services;

/// <summary>Which privacy rules hold for the player, and what he has answered. The answers lie in the preferences, since they are
/// needed before the save is loaded.</summary>
public static partial class KDRUserDataRightsFlags
{
    public enum UserDataRightsDesignation { NONE, GDPR, CCPA }

    public const string USER_DATA_RIGHTS_CCPA_IAB_US_PRIVACY_STRING = "IABUSPrivacy_String";

    private const string USER_DATA_RIGHTS_GDPR_CONSENT_ACCEPTED = "UserDataRightsConsentAccepted";
    private const string USER_DATA_RIGHTS_GDPR_CONSENT_ACKNOWLEDGED = "UserDataRightsConsentAcknowledged";
    private const string USER_DATA_RIGHTS_CCPA_CONSENT_ACCEPTED = "CCPA_UserDataRightsConsentAccepted";
    private const string USER_DATA_RIGHTS_CCPA_CONSENT_ACKNOWLEDGED = "CCPA_UserDataRightsConsentAcknowledged";
    private const string USER_DATA_RIGHTS_CCPA_OPT_OUT = "CCPA_UserDataRightsOptOut";

    /// <summary>Settled by the boot screen, anew at each start.</summary>
    public static UserDataRightsDesignation currentUserDataRightsDesignation
    {
        get => Stage.Current.Shared<RunState>().Designation;
        set => Stage.Current.Shared<RunState>().Designation = value;
    }

    public static bool IsGDPR => currentUserDataRightsDesignation == UserDataRightsDesignation.GDPR;

    public static bool IsCCPA => currentUserDataRightsDesignation == UserDataRightsDesignation.CCPA;

    /// <summary>In this run the player has declined before he accepted.</summary>
    public static bool didShowInitialRevokePopup
    {
        get => Stage.Current.Shared<RunState>().HasDeclined;
        set => Stage.Current.Shared<RunState>().HasDeclined = value;
    }

    private static string AcceptedKey => IsGDPR ? USER_DATA_RIGHTS_GDPR_CONSENT_ACCEPTED : USER_DATA_RIGHTS_CCPA_CONSENT_ACCEPTED;

    private static string AcknowledgedKey => IsGDPR ? USER_DATA_RIGHTS_GDPR_CONSENT_ACKNOWLEDGED : USER_DATA_RIGHTS_CCPA_CONSENT_ACKNOWLEDGED;

    /// <summary>The first step of a start. Every country outside Europe gets the Californian rules; an unknown one counts as European.</summary>
    public static void SettleDesignation()
    {
        PerformOneTimeNativeDataMigration();
        PerformGDPRConsentLogicMigration();
        currentUserDataRightsDesignation = KDRUtil.IsCountryInEU(defaultReturn: true) ? UserDataRightsDesignation.GDPR : UserDataRightsDesignation.CCPA;
        AnalyticsPlayer.Current.IsUnderCCPA = () => IsCCPA;
        AnalyticsPlayer.Current.HasOptedOutOfDataSale = CCPA_HasUserOptedOut;
    }

    public static bool HasUserConsented() => IsSet(AcceptedKey);

    /// <summary>The data-rights service has heard of the consent.</summary>
    public static bool HasUserConsentBeenAcknowledged() => IsSet(AcknowledgedKey);

    /// <summary>Also while he hasn't chosen.</summary>
    public static bool CCPA_HasUserOptedOut() => IsCCPA && IsSet(USER_DATA_RIGHTS_CCPA_OPT_OUT, whenAbsent: true);

    public static void UserConsentApproved()
    {
        Set(AcceptedKey, true);
        Set(AcknowledgedKey, false);
        SetIABUSPrivacyString(flush: true);
    }

    /// <summary>In a running game this deletes all data and ends the saving.</summary>
    public static void UserConsentRevoked()
    {
        KDRGameManagerBase.instance?.DeleteGameData(allowSaving: false);
        Set(AcceptedKey, false);
        Set(AcknowledgedKey, false);
        Flush();
    }

    public static void UserConsentAcknowledged()
    {
        Set(AcknowledgedKey, true);
        Flush();
    }

    public static void CCPA_UserOptIn() => SetOptOut(false);

    public static void CCPA_UserOptOut() => SetOptOut(true);

    public static void CCPA_ResetServerConsentAcknowledgement()
    {
        Set(USER_DATA_RIGHTS_CCPA_CONSENT_ACKNOWLEDGED, false);
        Flush();
    }

    /// <summary>Where advertising and analytics look for it: version, notice given, opted out, limited service provider.</summary>
    public static void SetIABUSPrivacyString(bool flush)
    {
        string privacy = !IsCCPA ? "1---" : CCPA_HasUserOptedOut() ? "1YYN" : "1YNN";
        KDRUtil.SetAndroidDefaultSharedPreferencesString(USER_DATA_RIGHTS_CCPA_IAB_US_PRIVACY_STRING, privacy);
        if (flush) Flush();
    }

    private static void SetOptOut(bool hasOptedOut)
    {
        Set(USER_DATA_RIGHTS_CCPA_OPT_OUT, hasOptedOut);
        SetIABUSPrivacyString(flush: true);
    }

    private static bool IsSet(string key, bool whenAbsent = false) => EnginePreferences.Current.GetInt(key, whenAbsent ? 1 : 0) == 1;

    private static void Set(string key, bool isSet) => EnginePreferences.Current.SetInt(key, isSet ? 1 : 0);

    // an answer that can't be kept holds for this run
    private static void Flush() => EnginePreferences.Current.FlushOrWarn();

    private sealed class RunState
    {
        public UserDataRightsDesignation Designation;
        public bool HasDeclined;
    }
}
