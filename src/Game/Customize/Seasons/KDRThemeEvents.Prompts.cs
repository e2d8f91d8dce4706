/*
 * Shows the message boxes that suggest a season's look and, later, remind the player of
 * customization. AttemptToShowThemeEventMessageBox picks what is due: an unhandled season goes
 * first, and the reminder is considered when there is none. Closing the suggestion schedules a
 * reminder for a day later, and cancelling the preview shows it at once. The reminder stays due
 * until its button unschedules it.
 */
using static Game.Online.KDRAnalyticsKeys;
using static Game.UI.KDRMessageBoxController;

namespace Game.Customize;

public sealed partial class KDRThemeEvents
{
    private static KDRGameManagerBase Game => KDRGameManagerBase.instance!;

    private static KDRUIManager UI => KDRUIManager.instance!;

    /// <summary>
    /// True when a box was asked for. A season whose look is already set is marked as handled
    /// without one and gives false.
    /// </summary>
    public bool AttemptToShowThemeEventMessageBox()
    {
        if (Game.isFreshInstall) return false;
        // Read once, so that finding the season and marking it use the same day even around
        // midnight.
        DateTime now = KDRDateTime.Now;
        if (GetUnhandledThemeEventForDate(now) is not { } period)
        {
            if (!ShouldShowCustomizationReminder()) return false;
            ShowCustomizationReminderMessagebox();
            return true;
        }
        // Leaves the season unmarked, since nothing was suggested.
        if (!inGameNotificationsEnabled) return false;
        bool isSet = IsThemeCurrentlySet(period);
        if (isSet) CustomizeAnalytics.Season(IAM_ALREADY_SET, themeEventSpecsDict[period.title]);
        else ShowThemeEventMessageboxForEventPeriod(period, onClose: null);
        MarkEventAsHandledForDate(period, now);
        return !isSet;
    }

    public void ShowThemeEventMessageboxForEventPeriod(KDREventPeriod period, Action? onClose)
    {
        // For an unknown title nothing is shown and onClose isn't called.
        if (!themeEventSpecsDict.TryGetValue(period.title, out KDRThemeEventSpecification? season))
        {
            KDRLogger.LogErrorFormat("Unable to locate Theme Event specification for event \"{0}\"", period.title);
            return;
        }
        KDRMessageBoxController box = UI.CreateMessageBox();
        UI.ShowMessageBox(box
            .SetTitle(KDRLocalization.Get(LocKey.KDR.NEW_THEME_TITLE))
            .SetMainText(season.messageBoxTextKey is { } text && text.IsValid()
                ? text.Get().Replace("{0}", Game.GetAppTitle()) // a stray brace does no harm this way
                : KDRLocalization.Get(LocKey.KDR.NEW_THEME_MESSAGE))
            .SetImage(season.messageBoxImage)
            .SetCheckBox(KDRLocalization.Get(LocKey.KDR.DONT_SHOW_AGAIN), isChecked: false)
            .First(LocKey.KDR.CLOSE, ButtonColor.Grey, Close)
            .Second(LocKey.KDR.PREVIEW, ButtonColor.Blue, () => MessageboxPreviewThemeFromSpec(season)));
        CustomizeAnalytics.Season(IAM_BACKGROUND, season);

        // The check box is read here alone, so choosing the preview leaves suggestions on whatever
        // it says.
        void Close()
        {
            CustomizeAnalytics.Season(IAM_LATER, season);
            if (box.IsChecked())
            {
                inGameNotificationsEnabled = false;
                CustomizeAnalytics.SeasonsSwitchedOff();
            }
            onClose?.Invoke();
            ScheduleCustomizationReminder();
        }
    }

    public void MessageboxPreviewThemeFromSpec(KDRThemeEventSpecification? season)
    {
        if (season is null) return;
        UI.ShowCustomizePreviewer(KDRCustomizePreviewController.PreviewType.HolidayTheme,
            season.backgroundCustomizationId, Game.gameLogicBase.currentCardFace.UniqueId, season.cardBackCustomizationId,
            () => CustomizeAnalytics.Season(IAM_SET, season), ShowCustomizationReminderMessagebox);
        CustomizeAnalytics.Season(IAM_PREVIEW, season);
    }

    /// <summary>
    /// DateTime.MaxValue stands for no reminder, as the current time doesn't reach it.
    /// </summary>
    public bool ShouldShowCustomizationReminder() => reminderScheduledTime <= KDRDateTime.Now;

    public void ShowCustomizationReminderMessagebox()
    {
        Ask(LocKey.KDR.REMINDER_THEME_TITLE, LocKey.KDR.REMINDER_THEME_MESSAGE, MessageBoxPictures.Table)
            .First(LocKey.KDR.AWESOME, ButtonColor.Blue, UnscheduleCustomizationReminder)
            .Show();
        CustomizeAnalytics.ReminderShown();
    }

    /// <summary>
    /// A full 24 hours, not the next midnight: closed at 20:00, it is due at 20:00 tomorrow.
    /// </summary>
    public void ScheduleCustomizationReminder() => reminderScheduledTime = KDRDateTime.Now.AddDays(1);

    public void UnscheduleCustomizationReminder() => reminderScheduledTime = DateTime.MaxValue;
}
