/*
 * Saves and restores the manager's own values under fixed keys, and then its parts, each under a
 * prefix. SaveMyData and LoadMyData mirror each other: a new value needs a line in both, with the
 * same key and a default for saves that don't have it. Both walk through Parts, so a part added
 * there is saved and loaded alike. Loading resets the campaign and the archives before their data
 * is read.
 */
namespace Game.Daily;

public abstract partial class KDRDailyChallengesManager
{
    /// <summary>
    /// These texts are the names in players' saves. Changing one makes the stored value
    /// unreachable, and the default is loaded in its place.
    /// </summary>
    private const string
        HasViewedMenuKey = "HasViewedDailyChallengeMenu",
        MenuLastShownKey = "DailyChallengeMenuLastShown",
        IsReplayKey = "DailyChallengeCurrentDealIsReplay",
        FailedHintsKey = "DailyChallengeNumConsecutiveFailedHints",
        ShownStuckPromptKey = "DailyChallengeHasShownStuckPromptThisDeal",
        ViewedFirstTrophyKey = "DailyChallengeHasViewedFirstTrophy",
        NonJeweledPromptKey = "DailyChallengeNeedToSeeNonJeweledPrompt",
        PerfectPromptKey = "DailyChallengeNeedToSeePerfectPrompt",
        LastDealtKey = "DailyChallengeLastDealtAtTime",
        LastCalendarViewKey = "DailyChallengeLastCalendarViewTime",
        BadgeRemovedKey = "DailyChallengeBadgeRemovedCount",
        NotificationsKey = "DailyChallengeNotificationsEnabled",
        HourKey = "DailyChallengeNotificationTime_Hour",
        MinuteKey = "DailyChallengeNotificationTime_Minute",
        ScheduledDateKey = "DailyChallengeNotificationScheduledDate";

    /// <summary>
    /// Built anew at each use and not kept in a field, because LoadMyData replaces the campaign: a
    /// stored array would go on pointing to the old one.
    /// </summary>
    private (KDRISaveable Part, string Prefix)[] Parts =>
    [
        (archives, "DailyChallengesArchives"),
        (notificationPrompt, "DailyChallengeNotificationPrompt"),
        (inGameReminder, "DailyChallengeInGameReminder"),
        (stuckPrompt, "DailyChallengeStuckPrompt"),
        (dailyChallengeCampaign, "DailyChallengeCampaign"),
    ];

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetBool(HasViewedMenuKey, hasViewedDailyChallengeMenu);
        writer.SetDateTime(MenuLastShownKey, uiLastShown);
        writer.SetBool(IsReplayKey, currentDailyChallengeIsReplay);
        writer.SetInt(FailedHintsKey, numConsecutiveFailedHints);
        writer.SetBool(ShownStuckPromptKey, hasShownStuckPromptThisDeal);
        writer.SetBool(ViewedFirstTrophyKey, hasViewedFirstTrophy);
        writer.SetBool(NonJeweledPromptKey, needsToSeeNonJeweledPrompt);
        writer.SetBool(PerfectPromptKey, needsToShowNonPerfectPrompt);
        writer.SetCalendarTime(LastDealtKey, lastDailyChallengeDealtAtTime);
        writer.SetDateTime(LastCalendarViewKey, lastDailyChallengeCalendarViewTime);
        writer.SetInt(BadgeRemovedKey, numTimesBadgeRemoved);
        writer.SetBool(NotificationsKey, notificationsEnabled);
        writer.SetInt(HourKey, notificationHour);
        writer.SetInt(MinuteKey, notificationMinute);
        writer.SetDateTime(ScheduledDateKey, notificationsScheduledDate);
        // The prefixes keep the parts' keys apart, so they have to stay distinct and unchanged,
        // like the keys above.
        foreach ((KDRISaveable part, string prefix) in Parts) writer.SaveMyDataWithPrefix(part, prefix);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        base.LoadMyData(reader);
        hasViewedDailyChallengeMenu = reader.GetBool(HasViewedMenuKey, false);
        // A time missing from the save becomes the first day of year 1, which lies before any real
        // date and so counts as long ago.
        uiLastShown = reader.GetDateTime(MenuLastShownKey, default);
        currentDailyChallengeIsReplay = reader.GetBool(IsReplayKey, false);
        numConsecutiveFailedHints = reader.GetInt(FailedHintsKey, 0);
        hasShownStuckPromptThisDeal = reader.GetBool(ShownStuckPromptKey, false);
        hasViewedFirstTrophy = reader.GetBool(ViewedFirstTrophyKey, false);
        needsToSeeNonJeweledPrompt = reader.GetBool(NonJeweledPromptKey, false);
        // The default depends on the game: where perfect games exist, a player without a saved
        // value still has the prompt to come.
        needsToShowNonPerfectPrompt = reader.GetBool(PerfectPromptKey, doesGameSupportPerfectGames);
        lastDailyChallengeDealtAtTime = reader.GetDateTime(LastDealtKey, default);
        lastDailyChallengeCalendarViewTime = reader.GetDateTime(LastCalendarViewKey, default);
        numTimesBadgeRemoved = reader.GetInt(BadgeRemovedKey, 0);
        notificationsEnabled = reader.GetBool(NotificationsKey, false);
        // Read within the bounds of a time of day, hours 0 to 23 and minutes 0 to 59, since a
        // reminder is planned with them.
        notificationHour = reader.GetIntBetween(HourKey, 0, 23, DEFAULT_NOTIFICATION_HOUR);
        notificationMinute = reader.GetIntBetween(MinuteKey, 0, 59, DEFAULT_NOTIFICATION_MINUTE);
        notificationsScheduledDate = reader.GetDateTime(ScheduledDateKey, default);
        // A fresh campaign carries nothing over from before the load. It saves its period but not
        // its number of months, which stands at NUM_VIEWABLE_MONTHS until DoFirstUpdate reads the
        // parameters.
        dailyChallengeCampaign = new();
        // Emptied and not replaced, because the calendar menu is given this very object when it is
        // built. This must come before the loop, or it would wipe what was just read.
        archives.ClearAllData();
        foreach ((KDRISaveable part, string prefix) in Parts) reader.LoadMyDataWithPrefix(part, prefix);
    }
}
