/*
 * Saves and loads the manager's own few values, next to what the base class keeps. SaveMyData and
 * LoadMyData use the same keys, so a value added to one needs its counterpart in the other. Values
 * missing from storage, as on a first start, come back as NoVersion or false.
 */
using Game.Competition;

namespace Game.App;

public partial class SpiderGameManager
{
    private const string LAST_SHOWN_NEW_FEATURES_PROMPT_KEY = "LastShownNewFeaturesPrompt";
    private const string HAS_SHOWN_SPECIAL_WINNING_ANIM = "hasShownSpecialWinningAnimation";

    /// <summary>The one that only the first win gets.</summary>
    public bool hasShownSpecialWinningAnimation { get; private set; }

    /// <summary>
    /// Changes memory only; the flag reaches storage with the next SaveMyData.
    /// </summary>
    public void SetHasShownSpecialWinningAnimation() => hasShownSpecialWinningAnimation = true;

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetString(LAST_SHOWN_NEW_FEATURES_PROMPT_KEY, lastSeenNewFeaturesPromptVersion);
        writer.SetBool(HAS_SHOWN_SPECIAL_WINNING_ANIM, hasShownSpecialWinningAnimation);
        writer.SetBool(HAS_DELETED_ANDROID_NOTIFICATION_CHANNELS, hasDeletedAndroidNotificationChannels);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        // The leaderboards are registered before the base class loads, so they are known by the
        // time anything stored is read.
        foreach (SpiderLocalLeaderboardType type in Enum.GetValues<SpiderLocalLeaderboardType>()) KDRLocalLeaderboardsManager.instance?.RegisterLeaderboard((int)type);
        base.LoadMyData(reader);
        lastSeenNewFeaturesPromptVersion = reader.GetString(LAST_SHOWN_NEW_FEATURES_PROMPT_KEY, null) ?? NoVersion;
        hasShownSpecialWinningAnimation = reader.GetBool(HAS_SHOWN_SPECIAL_WINNING_ANIM, false);
        hasDeletedAndroidNotificationChannels = reader.GetBool(HAS_DELETED_ANDROID_NOTIFICATION_CHANNELS, false);
    }
}
