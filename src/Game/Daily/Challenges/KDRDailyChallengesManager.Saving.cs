namespace Game.Daily;

public abstract partial class KDRDailyChallengesManager
{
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

    private (KDRISaveable Part, string Prefix)[] Parts =>
    [
        (archives, "DailyChallengesArchives"),
        (notificationPrompt, "DailyChallengeNotificationPrompt"),
        (inGameReminder, "DailyChallengeInGameReminder"),
        (stuckPrompt, "DailyChallengeStuckPrompt"),
        (dailyChallengeCampaign, "DailyChallengeCampaign"),
    ];

    public override void SaveMyData(KDRIStorageWriter argWriter)
    {
        base.SaveMyData(argWriter);
        argWriter.SetBool(HasViewedMenuKey, hasViewedDailyChallengeMenu);
        argWriter.SetDateTime(MenuLastShownKey, uiLastShown);
        argWriter.SetBool(IsReplayKey, currentDailyChallengeIsReplay);
        argWriter.SetInt(FailedHintsKey, numConsecutiveFailedHints);
        argWriter.SetBool(ShownStuckPromptKey, hasShownStuckPromptThisDeal);
        argWriter.SetBool(ViewedFirstTrophyKey, hasViewedFirstTrophy);
        argWriter.SetBool(NonJeweledPromptKey, needsToSeeNonJeweledPrompt);
        argWriter.SetBool(PerfectPromptKey, needsToShowNonPerfectPrompt);
        argWriter.SetCalendarTime(LastDealtKey, lastDailyChallengeDealtAtTime);
        argWriter.SetDateTime(LastCalendarViewKey, lastDailyChallengeCalendarViewTime);
        argWriter.SetInt(BadgeRemovedKey, numTimesBadgeRemoved);
        argWriter.SetBool(NotificationsKey, notificationsEnabled);
        argWriter.SetInt(HourKey, notificationHour);
        argWriter.SetInt(MinuteKey, notificationMinute);
        argWriter.SetDateTime(ScheduledDateKey, notificationsScheduledDate);
        foreach ((KDRISaveable part, string prefix) in Parts) argWriter.SaveMyDataWithPrefix(part, prefix);
    }

    public override void LoadMyData(KDRIStorageReader argReader)
    {
        base.LoadMyData(argReader);
        hasViewedDailyChallengeMenu = argReader.GetBool(HasViewedMenuKey, false);
        uiLastShown = argReader.GetDateTime(MenuLastShownKey, default);
        currentDailyChallengeIsReplay = argReader.GetBool(IsReplayKey, false);
        numConsecutiveFailedHints = argReader.GetInt(FailedHintsKey, 0);
        hasShownStuckPromptThisDeal = argReader.GetBool(ShownStuckPromptKey, false);
        hasViewedFirstTrophy = argReader.GetBool(ViewedFirstTrophyKey, false);
        needsToSeeNonJeweledPrompt = argReader.GetBool(NonJeweledPromptKey, false);
        needsToShowNonPerfectPrompt = argReader.GetBool(PerfectPromptKey, doesGameSupportPerfectGames);
        lastDailyChallengeDealtAtTime = argReader.GetDateTime(LastDealtKey, default);
        lastDailyChallengeCalendarViewTime = argReader.GetDateTime(LastCalendarViewKey, default);
        numTimesBadgeRemoved = argReader.GetInt(BadgeRemovedKey, 0);
        notificationsEnabled = argReader.GetBool(NotificationsKey, false);
        notificationHour = argReader.GetIntBetween(HourKey, 0, 23, DEFAULT_NOTIFICATION_HOUR);
        notificationMinute = argReader.GetIntBetween(MinuteKey, 0, 59, DEFAULT_NOTIFICATION_MINUTE);
        notificationsScheduledDate = argReader.GetDateTime(ScheduledDateKey, default);
        dailyChallengeCampaign = new();
        foreach ((KDRISaveable part, string prefix) in Parts) argReader.LoadMyDataWithPrefix(part, prefix);
    }
}
