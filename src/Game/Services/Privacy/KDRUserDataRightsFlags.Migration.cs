/*
 * Carries the consent stored by the older Android edition over into the present preferences, in
 * two steps that each set a mark and are skipped once it is set. PerformOneTimeNativeDataMigration
 * copies the old keys, and PerformGDPRConsentLogicMigration works out the accepted flag from them,
 * so SettleDesignation calls them in this order. DeleteNativeData clears the old store.
 */
namespace Game.Services;

// What the player has answered in the older edition still counts.
public static partial class KDRUserDataRightsFlags
{
    private const string USER_DATA_RIGHTS_GDPR_CONSENT_EVER_ACCEPTED = "UserDataRightsConsentEverAccepted";
    private const string USER_DATA_RIGHTS_GDPR_CONSENT_REVOKED = "UserDataRightsConsentRevoked";
    private const string USER_DATA_RIGHTS_GDPR_CONSENT_LOGIC_MIGRATION = "UserDataRightsConsentGDPRMigration";
    private const string NATIVE_ANDROID_MIGRATION_PERFORMED = "UserDataRightsAndroidMigrationPerformed";
    private const string NATIVE_ANDROID_USER_DATA_RIGHTS_PREFS = "UserDataRightsPref";

    public static void PerformOneTimeNativeDataMigration()
    {
        if (IsSet(NATIVE_ANDROID_MIGRATION_PERFORMED)) return;
        try
        {
            var older = new KDRAndroidSharedPreferencesReader(NATIVE_ANDROID_USER_DATA_RIGHTS_PREFS);
            string[] keys = [USER_DATA_RIGHTS_GDPR_CONSENT_EVER_ACCEPTED, USER_DATA_RIGHTS_GDPR_CONSENT_REVOKED, USER_DATA_RIGHTS_GDPR_CONSENT_ACKNOWLEDGED];
            // Keys that the old store lacks stay unset here rather than becoming false, because
            // the next migration reads an absent revoked key as revoked.
            foreach (string key in keys.Where(older.Contains)) Set(key, older.GetBool(key, false));
        }
        catch (Exception error) // the player is simply asked again
        {
            KDRLogger.LogException(nameof(KDRUserDataRightsFlags), "Exception during migration", error);
        }
        // Outside the try, so a failed copy is marked as done too and isn't tried again.
        Set(NATIVE_ANDROID_MIGRATION_PERFORMED, true);
    }

    /// <summary>Both marks reach the disk with the player's answer, or with the privacy string when he isn't asked.</summary>
    public static void PerformGDPRConsentLogicMigration()
    {
        if (IsSet(USER_DATA_RIGHTS_GDPR_CONSENT_LOGIC_MIGRATION)) return;
        // Ever accepted = 1 with revoked = 0 gives accepted. With the revoked key absent,
        // whenAbsent makes it count as revoked, and the result is false.
        Set(USER_DATA_RIGHTS_GDPR_CONSENT_ACCEPTED,
            IsSet(USER_DATA_RIGHTS_GDPR_CONSENT_EVER_ACCEPTED) && !IsSet(USER_DATA_RIGHTS_GDPR_CONSENT_REVOKED, whenAbsent: true));
        Set(USER_DATA_RIGHTS_GDPR_CONSENT_LOGIC_MIGRATION, true);
    }

    public static void DeleteNativeData()
    {
        KDRUtil.ClearAndroidSharedPreferences(NATIVE_ANDROID_USER_DATA_RIGHTS_PREFS);
        KDRUtil.ClearAndroidDefaultSharedPreferences();
    }
}
