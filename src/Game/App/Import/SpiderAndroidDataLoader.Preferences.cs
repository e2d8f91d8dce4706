/*
 * Translates the older edition's preferences into this edition's keys, a method for each subject.
 * Values change their form on the way: milliseconds become seconds, timestamps become dates, and
 * several flags are turned into their opposite. LoadCurrentDeal must precede LoadGameInProgress,
 * which reads the dealType it settles. Most results go to data, but the session values in
 * LoadAnalyticsState go straight to EnginePreferences.
 */
using Game.Services;

namespace Game.App;

// Who the player is, what he has been asked, and the numbers of his game.
public sealed partial class SpiderAndroidDataLoader
{
    private static readonly (string Older, string Title)[] Seasons =
    [
        ("Sports", "SPORTS"), ("Summer", "SUMMER"), ("Fall", "FALL"), ("Halloween", "HALLOWEEN"), ("NewYears", "NEW_YEARS"),
        ("Winter", "WINTER"), ("Valentines", "VALENTINE"), ("Spring", "SPRING"), ("Rain", "RAINY_DAY"),
    ];

    private void LoadIdentity()
    {
        // The length is checked after control characters are removed, so an alias made only of
        // those counts as empty. Without either id no nickname is written, as the two keys belong
        // together.
        if (older.GetStringSanitized("Alias", null) is { Length: > 0 } alias and not "." && (Text("Alias_UUID") ?? Text("UUID")) is { } id)
        {
            data.SetString("Nickname", alias);
            data.SetString("Nickname_UUID", id);
        }
        bool hasRefusedRating = new KDRAndroidSharedPreferencesReader(RaterPreferences).GetBool("dontshowagain", false);
        data.SetBool(KDRAppRater.DONT_SHOW_AGAIN_KEY, hasRefusedRating);
        // The older file is asked only for the refusal, not for its date, so the present moment
        // stands in as the last prompt.
        if (hasRefusedRating) data.SetDateTime(KDRAppRater.LAST_PROMPT_SHOWN_DATE_KEY, KDRDateTime.Now);
    }

    private void LoadCurrentDeal() => data.ExecuteWithPrefix(CurrDeal, () =>
    {
        data.SetInt("Type", (int)dealType); // a deal whose origin can't be read is still played on
        if (!Flag("PlayingAWinner")) return;
        DateTime? day = Day("DeckDate");
        SetDate("Date", day);
        SetDate("date", day);
        data.SetInt("GameId", (Text("GID") ?? "").ToInt32());
        data.SetString("CardOrderList", Text("Deck"));
        data.SetString("Solution", Text("Solution"));
        // A deck with a date is a daily challenge, one without is a winning deal. The type written
        // at the top is then out of date, hence the second write.
        dealType = day is null ? KDRDealBase.Type.Winning : KDRDealBase.Type.Daily;
        data.SetInt("Type", (int)dealType);
    });

    private void LoadGameInProgress()
    {
        data.SetBool("GameInProgress", Flag("GameInProgress"));
        data.SetInt("MovesMade", older.GetInt("Moves", 0));
        // Milliseconds to seconds: 90500 becomes 90.5.
        data.SetFloat("GameplayTimer", older.GetLong("Elapsed", 0) / 1000f);
        data.SetInt("ScoreValue", older.GetInt("CurrentScore", 0));
        // The replay flag is enough by itself. Otherwise the deal must be other than random and
        // FirstPlay stored as false; a missing FirstPlay counts as a first play.
        data.SetBool("IsCurrGameReplay", Flag("Replay") || dealType != KDRDealBase.Type.Random && !older.GetBool("FirstPlay", true));
    }

    private void LoadReminders()
    {
        if (Flag("BgCbReminder")) SetDate("KDRCustomizationReminderScheduledDateKey", Moment("BgCbReminderTime"));
        // Seasons pairs each older key with the ending of the new one: NewYears is stored under
        // the ending NEW_YEARS, and as 0 if it was absent.
        foreach ((string olderKey, string title) in Seasons) data.SetInt($"KDRThemeEvents_Handled_SPD_EVENT_{title}", older.GetInt(olderKey, 0));
        data.SetString("LastUsedBadgeID", Text("TrayBadgeViewedID") ?? "");
    }

    private void LoadAppState()
    {
        data.SetDateTime("FreshInstallTime", KDRDateTime.Now); // without one he would count as a new player
        // Must follow the line above, or the present moment would replace the real date of
        // installation.
        SetDate("FreshInstallTime", Moment("NewInstallTimestamp"));
        data.SetString("LastAppVersionRan", Text("LastRunVersionName"));
        data.SetString("OldestAppVersionRan", Text("LastRunVersionName") ?? "4.2.2");
        data.SetString(KDRUserDataRightsManager.PREFS_KEY_PORTABILITY_REQUEST_CLAIM_CODE, Text("PortabilityRequestClaimCode"));
        SetDate(KDRUserDataRightsManager.PREFS_KEY_PORTABILITY_REQUEST_DATE_TIME, Moment("PortabilityRequestDateTime"));
        // The older edition kept a bare number, so 57 becomes "57.0" and a missing one "0.0".
        data.SetString("UpdatePromptVersionNumber", $"{older.GetInt("UpdateVersionPromptVersion", 0)}.0");
        data.SetInt("UpdatePromptCount", older.GetInt("UpdateVersionPromptCount", 0));
        data.SetDateTime("UpdatePromptFutureDate", KDRUtil.DateFromJavaTimestamp(older.GetLong("UpdateVersionPromptFutureDate", 0)));
        // The older flag says that the message is still to be shown, so it is negated; if it is
        // missing, the policy counts as not yet seen.
        bool knowsPrivacyPolicy = !older.GetBool("ShowPrivacyPolicyMessage", true);
        data.SetBool(KDRPrivacyPolicy.SHOWN_KEY, knowsPrivacyPolicy);
        data.SetBool("ADMANAGER_demo_ads_enabled", knowsPrivacyPolicy);
        data.SetString("PreviousDealDescription", Text("LastGamePlayedInfo") ?? "");
        data.SetString("LastGameScoreInfo", $"?: {older.GetInt("LastGamePlayedScore", 0)}");
    }

    private void LoadAnalyticsState()
    {
        SetDate("FlurrySettingsLastDateSent", Day("UserSettingsLastDate")?.ToUniversalTime());
        EnginePreferences.Current.SetString("treasureDataPreviousSessionID", Text("treasureDataPreviousSessionID") ?? "");
        // Dates are stored as text holding their ticks; a key without a usable time is left
        // untouched.
        foreach (string key in (string[])["treasureDataPreviousSessionDate", "treasureDataFirstSessionDate"])
            if (FromSeconds(key) is { } session) EnginePreferences.Current.SetString(key, $"{session.Ticks}");
        SetDate("DailyChallengeLastDealtAtTime", FromSeconds("treasureDataLastDailyChallengeDate"));
        // Negated as well: the older flag means still to be sent, the new one is true once that is
        // over, and a missing flag gives false.
        data.SetBool("KOCHAVA_RETENTION_FirstDay", !older.GetBool("ShouldSendfirstDayRetention", true));
        data.SetBool("KOCHAVA_RETENTION_ThirdDay", !older.GetBool("ShouldSendsevenDayRetention", true));

        // These times are in seconds, unlike the milliseconds elsewhere; zero, negative and
        // missing ones give null.
        DateTime? FromSeconds(string key) => older.GetLong(key, 0) is > 0 and var time ? KDRUtil.DateFromUnixTimestamp(time) : null;
    }
}
